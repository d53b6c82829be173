"""People: faces, hair and dress for the portraits, and the small figures of the scenes, who wear the same heads.

A head is about two units wide and high, centred on the origin, and looks to -y; the body hangs below it.
"""
import math

from forms import at, ball, curve, cyl, disc, dome, lathe, panel, puff, ring, rounded, soft, tube
from parts import BROWN, DARK, GOLD, RED, WHITE, YELLOW

PALE, FAIR, TAN, OLIVE, BRONZE, UMBER, EBONY = ("#f6d3bd", "#efc09c", "#dda278", "#c98f62", "#a9683f", "#7e4a2c",
                                                "#5a3422")


def head(skin, jaw=1.0, nose=1.0, eye="#5b3a22", brow=BROWN, brow_tilt=0, lips=None, smile=1.0, lashes=False):
    """The bare head: skull, jaw, ears and all that makes an expression."""
    puff(0, 0, 0.02, 1.68, 1.7, 2.1, skin, 0.86, 0.92, low=0.83 * jaw)
    for hand in (-1, 1):
        puff(0.84 * hand, 0.05, -0.02, 0.24, 0.34, 0.46, skin, 0.9, 0.9)
        x = 0.31 * hand
        ball(x, -0.665, 0.1, 0.185, "#ffffff gloss", 1.05, 24)
        panel(disc(0.112, 24), -0.865, 0.05, eye, 0.01, x=x * 0.98, z=0.09)
        panel(disc(0.06, 18), -0.88, 0.05, "#15181d", 0.01, x=x * 0.98, z=0.09)
        panel(disc(0.026, 12), -0.89, 0.03, "#ffffff glow", 0.0, x=x * 0.98 - 0.035, z=0.135)
        with at(x, -0.655, 0.135, tilt=-14):
            puff(0, 0, 0.06, 0.42, 0.4, 0.3, skin, 0.9, 0.9)
        if lashes:
            tube(curve([(x - 0.18, -0.83, 0.12), (x, -0.885, 0.2), (x + 0.18, -0.83, 0.12)]), 0.027, "#1d1a1c")
            tube([(x + 0.17 * hand, -0.83, 0.13), (x + 0.25 * hand, -0.8, 0.2)], 0.024, "#1d1a1c")
        with at(0.33 * hand, -0.79, 0.4, roll=hand * (brow_tilt - 4)):
            puff(0, 0, 0, 0.4, 0.12, 0.085 if lashes else 0.12, brow, 0.8, 0.8)
    puff(0, -0.87, -0.12, 0.2 * nose, 0.26 * nose, 0.34, skin, 0.9, 0.9)
    puff(0, -0.9, -0.2, 0.27 * nose, 0.24 * nose, 0.18, skin, 1, 1)
    wide = 0.24 + 0.04 * abs(smile)
    path = curve([(-wide, -0.735, -0.5 + 0.05 * smile), (-wide / 2, -0.79, -0.55 - 0.01 * smile),
                  (0, -0.805, -0.565 - 0.015 * smile),
                  (wide / 2, -0.79, -0.55 - 0.01 * smile), (wide, -0.735, -0.5 + 0.05 * smile)])
    if smile > 1.2:
        outline = [(-wide, 0.06), (wide, 0.06), (wide * 0.7, -0.09), (0, -0.15), (-wide * 0.7, -0.09)]
        panel(outline, -0.8, 0.1, "#8d2f34", 0.02, z=-0.5)
        panel([(-wide * 0.8, 0.05), (wide * 0.8, 0.05), (wide * 0.7, -0.02), (-wide * 0.7, -0.02)], -0.82, 0.08, WHITE,
              0.01, z=-0.5)
    tube(path, 0.05 if lips else 0.035, lips or _shade(skin))
    if lips:
        puff(0, -0.79, -0.6, 0.26, 0.1, 0.08, lips, 1, 1)


def mix(a, b, share):
    parts = [round(int(a[i:i + 2], 16) * (1 - share) + int(b[i:i + 2], 16) * share) for i in (1, 3, 5)]
    return "#%02x%02x%02x" % tuple(parts)


def _shade(skin):
    return mix(skin, "#6b2a22", 0.5)


def close_hair(paint, x=0.0, y=0.2, z=0.28, w=1.88, d=1.84, h=1.98):
    """Hair close to the skull; where it lies further back it leaves more forehead free."""
    puff(x, y, z, w, d, h, paint, 0.95, 0.95)


# Hair. Each style takes its colour.


def short_hair(paint):
    close_hair(paint)
    with at(0.12, -0.42, 0.92, roll=9):
        puff(0, 0, 0, 1.35, 0.82, 0.4, paint, 0.8, 0.8)


def quiff(paint):
    close_hair(paint, h=1.9)
    for i in range(5):
        with at(-0.5 + 0.25 * i, -0.48, 0.98 + 0.06 * math.sin(i * 1.6), tilt=-24):
            puff(0, 0, 0.06, 0.4, 0.62, 0.52, paint, 0.9, 0.9)


def buzz_cut(paint):
    close_hair(paint, y=0.13, z=0.2, w=1.74, d=1.72, h=1.86)


def bald(paint):
    for hand in (-1, 1):
        puff(0.72 * hand, 0.28, 0.05, 0.42, 1.0, 0.72, paint, 0.9, 0.9)
    puff(0, 0.6, 0.0, 1.5, 0.7, 0.9, paint, 0.9, 0.9)


def curls(paint, size=0.27, spread=1.0):
    close_hair(paint)
    for i in range(46):
        up = 0.98 - 0.022 * i
        a = 2.4 * i
        r = math.sqrt(max(0, 1 - up * up))
        x, y, z = 0.9 * r * math.cos(a) * spread, 0.2 + 0.88 * r * math.sin(a) * spread, 0.3 + 0.96 * up * spread
        if y < -0.38 and z < 0.78:
            continue
        ball(x, y, z, size, paint, sides=14)


def afro(paint):
    close_hair(paint)
    ball(0, 0.66, 0.55, 1.26, paint, 0.98, 36)
    for i in range(60):
        up = 1 - i / 34
        a = 2.4 * i
        r = math.sqrt(max(0, 1 - up * up))
        if up > -0.6:
            ball(1.16 * r * math.cos(a), 0.66 + 1.16 * r * math.sin(a),
                 0.55 + 1.16 * up, 0.22, paint, sides=10)


def long_hair(paint, down=1.5, wave=0.0):
    close_hair(paint)
    puff(0, 0.42, -0.35, 2.05, 0.95, 1.9 + down * 0.5, paint, 0.7, 0.8)
    for hand in (-1, 1):
        path = [(0.6 * hand, -0.5, 0.78), (0.92 * hand, -0.26, 0.25), ((0.98 + wave) * hand, -0.12, -0.4),
                ((0.92 - wave) * hand, -0.2, -0.9),
                ((0.95 + wave) * hand, -0.3, -0.8 - 0.6 * down)]
        tube(curve(path), 0.25, paint, sides=18, taper=0.75)
    with at(-0.28, -0.52, 0.88, roll=-24):
        puff(0, 0, 0, 0.95, 0.6, 0.32, paint, 0.85, 0.85)
    with at(0.36, -0.52, 0.86, roll=28):
        puff(0, 0, 0, 0.8, 0.6, 0.32, paint, 0.85, 0.85)


def bob(paint):
    close_hair(paint)
    puff(0, 0.3, -0.2, 2.1, 1.15, 1.6, paint, 0.6, 0.75)
    for hand in (-1, 1):
        puff(0.84 * hand, -0.06, -0.14, 0.5, 1.0, 1.75, paint, 0.7, 0.8)
    puff(0, -0.56, 0.75, 1.32, 0.52, 0.46, paint, 0.6, 0.7)


def bun(paint):
    close_hair(paint)
    ball(0, 0.3, 1.42, 0.44, paint)
    ring(0, 0.28, 1.12, 0.3, 0.08, GOLD)
    with at(0.3, -0.5, 0.86, roll=24):
        puff(0, 0, 0, 0.9, 0.55, 0.26, paint, 0.85, 0.85)
    with at(-0.35, -0.5, 0.85, roll=-26):
        puff(0, 0, 0, 0.75, 0.55, 0.26, paint, 0.85, 0.85)


def ponytail(paint):
    close_hair(paint)
    tube(curve([(0.5, 0.75, 1.0), (1.05, 0.6, 1.05), (1.25, 0.35, 0.3), (1.12, 0.2, -0.7)]), 0.3, paint, sides=18,
         taper=0.35)
    ring(0.72, 0.72, 1.05, 0.22, 0.09, RED, True)
    with at(-0.1, -0.54, 0.87, roll=-10):
        puff(0, 0, 0, 1.3, 0.5, 0.32, paint, 0.85, 0.85)


def braids(paint):
    close_hair(paint)
    for hand in (-1, 1):
        for i in range(8):
            ball((0.9 + 0.05 * math.sin(i)) * hand, -0.12 - 0.03 * i, 0.1 - 0.24 * i, 0.2 - 0.008 * i, paint, 0.85, 16)
        ring(0.93 * hand, -0.35, -1.62, 0.14, 0.06, YELLOW)
    for i in range(7):
        a = math.radians(-54 + 18 * i)
        tube(curve([(0.75 * math.sin(a), -0.62 * math.cos(a) + 0.05, 0.86), (0.6 * math.sin(a), -0.15, 1.2),
                    (0.5 * math.sin(a), 0.5, 1.22)]), 0.1, paint)


def pixie(paint):
    close_hair(paint)
    for i in range(5):
        with at(-0.5 + 0.24 * i, -0.6, 0.84 - 0.04 * i, roll=32):
            puff(0, 0, 0, 0.62, 0.4, 0.24, paint, 0.9, 0.9)
    for hand in (-1, 1):
        puff(0.84 * hand, -0.08, 0.18, 0.2, 0.42, 0.75, paint, 0.8, 0.8)


def waves(paint):
    long_hair(paint, 1.5, 0.13)
    for hand in (-1, 1):
        for i in range(5):
            ball((1.04 + 0.08 * (i % 2)) * hand, 0.0, 0.35 - 0.42 * i, 0.3, paint, sides=18)


def headscarf(paint):
    close_hair(paint, z=0.2, w=1.96, d=1.9, h=2.08)
    for hand in (-1, 1):
        puff(0.82 * hand, -0.1, -0.25, 0.5, 1.15, 1.7, paint, 0.7, 0.8)
    puff(0, 0.05, -1.14, 1.85, 1.55, 0.72, paint, 0.8, 0.9)
    puff(0, -0.5, 0.82, 1.28, 0.62, 0.3, paint, 0.9, 0.9)
    tube(curve([(-0.72, -0.66, -0.98), (0, -0.82, -1.25), (0.78, -0.6, -0.85)]), 0.08, mix(paint, "#000000", 0.12))


def turban(paint):
    close_hair(paint, z=0.5, h=1.6, w=1.98, d=1.95)
    for i in range(5):
        with at(0, 0.1, 0.72 + 0.14 * i, roll=18 - 9 * i, tilt=12):
            ring(0, 0, 0, 0.92 - 0.1 * i, 0.2, paint if i % 2 else mix(paint, "#ffffff", 0.16))
    ball(0, -0.84, 1.0, 0.11, GOLD, sides=16)


def beanie(paint):
    close_hair("#3a2a20", z=0.1, h=1.8)
    with at(0, 0.1, 0.55, tilt=-8):
        dome(0, 0, 0, 0.98, paint, 0.95)
        ring(0, 0, 0.05, 0.95, 0.17, mix(paint, "#ffffff", 0.2))


# What the face wears.


def beard(paint, full=True):
    """A beard that leaves the mouth free."""
    for hand in (-1, 1):
        tube(curve([(0.8 * hand, -0.14, -0.02), (0.72 * hand, -0.4, -0.42), (0.44 * hand, -0.64, -0.8),
                    (0, -0.7, -0.95)]), 0.17 if full else 0.11, paint,
             sides=16)
        if full:
            puff(0.36 * hand, -0.5, -0.82, 0.75, 0.62, 0.5, paint, 0.9, 0.9)
    moustache(paint)
    puff(0, -0.66, -0.86, 0.72, 0.42, 0.42, paint, 0.9, 0.9)


def moustache(paint):
    for hand in (-1, 1):
        with at(0.17 * hand, -0.83, -0.4, roll=hand * 16):
            puff(0, 0, 0, 0.42, 0.16, 0.15, paint, 0.9, 0.9)


def goatee(paint):
    puff(0, -0.7, -0.85, 0.42, 0.36, 0.42, paint, 0.9, 0.9)
    moustache(paint)


def glasses(paint=DARK, round_=True, glass=None):
    for hand in (-1, 1):
        with at(0.33 * hand, -0.98, 0.09):
            outline = disc(0.27, 28) if round_ else rounded(0.56, 0.42, 0.12)
            tube([(x, 0, z) for x, z in outline], 0.034, paint, True)
            if glass:
                panel(outline, -0.01, 0.03, glass, 0.0)
        tube([(0.6 * hand, -0.96, 0.12), (0.84 * hand, -0.7, 0.12), (0.9 * hand, 0.1, 0.1)], 0.032, paint)
    tube([(-0.08, -0.99, 0.12), (0.08, -0.99, 0.12)], 0.034, paint)


def earrings(paint=GOLD):
    for hand in (-1, 1):
        ball(0.88 * hand, -0.12, -0.28, 0.08, paint, 1.3, 14)


# Dress. The body is one soft shape; what lies on its chest leans with it.


def body(paint, skin, neck=None, wide=2.9):
    cyl(0, 0.08, -1.6, 0.4, 0.9, neck or skin, 0.36)
    puff(0, 0.16, -2.18, wide, 1.5, 1.95, paint, 0.7, 0.8)


def on_chest(z=-1.46):
    return at(0, -0.46, z, tilt=24)


def suit(paint, shirt=WHITE, tie=RED, skin=FAIR, bow=False):
    body(paint, skin, shirt)
    ring(0, 0.06, -1.2, 0.38, 0.1, shirt)
    with on_chest():
        panel([(-0.34, 0.32), (0.34, 0.32), (0.1, -0.95), (-0.1, -0.95)], -0.16, 0.3, shirt, 0.03)
        if tie and not bow:
            panel([(-0.1, 0.2), (0.1, 0.2), (0.07, 0.05), (-0.07, 0.05)], -0.24, 0.14, tie, 0.03)
            panel([(-0.07, 0.05), (0.07, 0.05), (0.13, -0.8), (-0.13, -0.8)], -0.23, 0.12, tie, 0.03)
        if bow:
            for hand in (-1, 1):
                panel([(0.03 * hand, 0.03), (0.3 * hand, 0.16), (0.3 * hand, -0.12)], -0.26, 0.14, tie, 0.04, z=0.08)
        for hand in (-1, 1):
            panel([(0.28 * hand, 0.44), (0.66 * hand, 0.06), (0.1 * hand, -0.95)], -0.22, 0.2,
                  mix(paint, "#ffffff", 0.14), 0.04)


def blouse(paint, skin, collar=WHITE, chain=None):
    body(paint, skin, wide=2.6)
    with on_chest():
        panel([(-0.36, 0.34), (0.36, 0.34), (0.0, -0.42)], -0.14, 0.3, skin, 0.05)
        for hand in (-1, 1):
            panel([(0.32 * hand, 0.42), (0.62 * hand, 0.16), (0.36 * hand, -0.12), (0.0, -0.46)], -0.2, 0.18, collar,
                  0.04)
    if chain:
        tube(curve([(-0.36, -0.3, -1.2), (-0.2, -0.52, -1.36), (0, -0.62, -1.46), (0.2, -0.52, -1.36),
                    (0.36, -0.3, -1.2)]), 0.035, chain)
        ball(0, -0.67, -1.5, 0.08, chain, sides=14)


def jumper(paint, skin, neck=True, stripe=None, wide=2.9):
    body(paint, skin, wide=wide)
    ring(0, 0.05, -1.28, 0.42, 0.15 if neck else 0.08, mix(paint, "#ffffff", 0.15))
    if stripe:
        for z in (-1.62, -1.86):
            tube([_chest(math.radians(a), z, wide) for a in range(180, 361, 6)], 0.075, stripe)


def _chest(turn, z, wide):
    """A point on the body's skin at a height, by the angle round it."""
    up = math.asin(min(1.0, (abs(z + 2.18) / 0.975) ** (1 / 0.7)))
    reach = math.cos(up) ** 0.7
    x, y = math.cos(turn), math.sin(turn)
    return (wide / 2 * reach * math.copysign(abs(x) ** 0.8, x), 0.16 + 0.75 * reach * math.copysign(abs(y) ** 0.8, y),
            z)


def hoodie(paint, skin):
    body(paint, skin, WHITE)
    ring(0, 0.2, -1.18, 0.68, 0.22, mix(paint, "#000000", 0.12))
    for hand in (-1, 1):
        tube([(0.16 * hand, -0.66, -1.5), (0.18 * hand, -0.8, -2.0)], 0.035, WHITE)


# Small figures. Each is 2 units high, stands on z = 0 and faces -y.

CAST = {  # who: dress, skin, hair, its style, and what else they wear
    "founder": ("#2c4a7c", FAIR, "#5a3a26", short_hair, {"tie": RED}),
    "partner": ("#d9418f", BRONZE, "#2a1c17", long_hair, {}),
    "engineer": ("#21a396", "#f0c79c", "#23232a", quiff, {"specs": DARK}),
    "banker": ("#4c525c", PALE, "#dfe2e4", short_hair, {"tie": "#8a2f3a"}),
    "builder": ("#ee8430", UMBER, "#1f1815", buzz_cut, {}),
    "artist": ("#7d55c7", PALE, "#d9542c", bob, {}),
    "trader": ("#3f9f4a", TAN, "#33231d", bun, {}),
    "driver": ("#f6bd2f", OLIVE, "#2a1c16", curls, {}),
    "creator": ("#ffc93c", TAN, "#c2456f", long_hair, {}),
    "officer": ("#39414f", FAIR, "#3a3036", pixie, {"tie": "#5f86a8", "specs": DARK}),
}


def person(who, x, y, z=0.0, s=1.0, turn=0, arms=(15, 15), smile=1.3, seated=False):
    """One of the cast; `arms` tells how far each arm is raised, in degrees, the left one of the picture first."""
    dress, skin, hair, style, more = CAST[who]
    legs, shoes = "#2f3d5c", "#3a2a22"
    with at(x, y, z, turn=turn, scale=s):
        for hand in (-1, 1):
            foot = -0.4 if seated else 0.0
            cyl(0.14 * hand, foot, 0.07, 0.13, 0.6, legs, 0.14, sides=16)
            if seated:
                tube([(0.14 * hand, 0, 0.6), (0.14 * hand, foot, 0.6)], 0.14, legs)
                ball(0.14 * hand, foot, 0.6, 0.145, legs, sides=14)
            puff(0.14 * hand, foot - 0.06, 0.08, 0.25, 0.4, 0.17, shoes, 0.8, 0.9)
        with at(0, 0, 0.52, scale=(1, 0.8, 1)):
            lathe(0, 0, 0, soft([(0, 0), (0.27, 0.02), (0.32, 0.2), (0.3, 0.45), (0.19, 0.68), (0, 0.74)]), dress, 28)
        for hand, lift in zip((-1, 1), arms):
            with at(0.24 * hand, 0, 1.08, roll=-hand * lift):
                with at(tilt=-12):
                    ball(0, 0, 0.01, 0.1, dress, sides=14)
                    tube([(0, 0, 0.02), (0.03 * hand, 0, -0.26), (0.03 * hand, -0.05, -0.46)], 0.095, dress)
                    ball(0.03 * hand, -0.07, -0.53, 0.1, skin, sides=14)
        if "tie" in more:
            with at(0, -0.2, 1.02, tilt=12):
                panel([(-0.13, 0.16), (0.13, 0.16), (0, -0.3)], -0.08, 0.1, WHITE, 0.01)
                panel([(-0.045, 0.12), (0.045, 0.12), (0.055, -0.24), (0, -0.32), (-0.055, -0.24)], -0.11, 0.06,
                      more["tie"], 0.01)
        with at(0, 0, 1.58, scale=0.38):
            head(skin, brow=mix(hair, "#000000", 0.25), smile=smile)
            style(hair)
            if "specs" in more:
                glasses(more["specs"])
