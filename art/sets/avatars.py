"""The founders and rivals: twelve men and twelve women, each with a face, hair and dress of their own."""
import math

from forms import at, ball, box, curve, cyl, disc, dome, lathe, panel, puff, ring, rounded, sheet, star, tube
from parts import CREAM, DARK, GOLD, RED, SILVER, WHITE, YELLOW, BROWN
from stage import backdrop, frame_view

FOLDER = "avatars"
SAMPLES = 12


TALL = {"m7", "m10", "m11", "f3", "f4"}  # hair or hats that need more room above


def frame(key):
    high = key in TALL
    frame_view(384, 384, (0.02, 0, -0.08 if high else -0.31), 3.95 if high else 3.45, 5, 10)


PALE, FAIR, TAN, OLIVE, BRONZE, UMBER, EBONY = ("#f6d3bd", "#efc09c", "#dda278", "#c98f62", "#a9683f", "#7e4a2c",
                                                "#5a3422")


def _head(skin, jaw=1.0, nose=1.0, eye="#5b3a22", brow=BROWN, brow_tilt=0, lips=None, smile=1.0, lashes=False,
          lines=False):
    """The bare head: skull, jaw, ears and all that makes an expression."""
    puff(0, 0, 0.06, 1.66, 1.7, 2.0, skin, 0.95, 0.95)
    puff(0, -0.08, -0.42, 1.34 * jaw, 1.36, 1.22, skin, 0.85, 0.85)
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
    wide = 0.24 + 0.04 * smile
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


def _mix(a, b, share):
    parts = [round(int(a[i:i + 2], 16) * (1 - share) + int(b[i:i + 2], 16) * share) for i in (1, 3, 5)]
    return "#%02x%02x%02x" % tuple(parts)


def _shade(skin):
    return _mix(skin, "#6b2a22", 0.5)


def _cap(paint, x=0.0, y=0.2, z=0.28, w=1.88, d=1.84, h=1.98):
    """Hair close to the skull; where it lies further back it leaves more forehead free."""
    puff(x, y, z, w, d, h, paint, 0.95, 0.95)


# Hair. Each style takes its colour.


def _short(paint):
    _cap(paint)
    with at(0.12, -0.42, 0.92, roll=9):
        puff(0, 0, 0, 1.35, 0.82, 0.4, paint, 0.8, 0.8)


def _quiff(paint):
    _cap(paint, h=1.9)
    for i in range(5):
        with at(-0.5 + 0.25 * i, -0.48, 0.98 + 0.06 * math.sin(i * 1.6), tilt=-24):
            puff(0, 0, 0.06, 0.4, 0.62, 0.52, paint, 0.9, 0.9)


def _buzz(paint):
    _cap(paint, y=0.13, z=0.2, w=1.74, d=1.72, h=1.86)


def _bald(paint):
    for hand in (-1, 1):
        puff(0.72 * hand, 0.28, 0.05, 0.42, 1.0, 0.72, paint, 0.9, 0.9)
    puff(0, 0.6, 0.0, 1.5, 0.7, 0.9, paint, 0.9, 0.9)


def _curls(paint, size=0.27, spread=1.0):
    _cap(paint)
    for i in range(46):
        up = 0.98 - 0.022 * i
        a = 2.4 * i
        r = math.sqrt(max(0, 1 - up * up))
        x, y, z = 0.9 * r * math.cos(a) * spread, 0.2 + 0.88 * r * math.sin(a) * spread, 0.3 + 0.96 * up * spread
        if y < -0.38 and z < 0.78:
            continue
        ball(x, y, z, size, paint, sides=14)


def _afro(paint):
    _cap(paint)
    ball(0, 0.66, 0.55, 1.26, paint, 0.98, 36)
    for i in range(60):
        up = 1 - i / 34
        a = 2.4 * i
        r = math.sqrt(max(0, 1 - up * up))
        if up > -0.6:
            ball(1.16 * r * math.cos(a), 0.66 + 1.16 * r * math.sin(a),
                 0.55 + 1.16 * up, 0.22, paint, sides=10)


def _long(paint, down=1.5, wave=0.0):
    _cap(paint)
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


def _bob(paint):
    _cap(paint)
    puff(0, 0.3, -0.2, 2.1, 1.15, 1.6, paint, 0.6, 0.75)
    for hand in (-1, 1):
        puff(0.84 * hand, -0.06, -0.14, 0.5, 1.0, 1.75, paint, 0.7, 0.8)
    puff(0, -0.56, 0.75, 1.32, 0.52, 0.46, paint, 0.6, 0.7)


def _bun(paint):
    _cap(paint)
    ball(0, 0.3, 1.42, 0.44, paint)
    ring(0, 0.28, 1.12, 0.3, 0.08, GOLD)
    with at(0.3, -0.5, 0.86, roll=24):
        puff(0, 0, 0, 0.9, 0.55, 0.26, paint, 0.85, 0.85)
    with at(-0.35, -0.5, 0.85, roll=-26):
        puff(0, 0, 0, 0.75, 0.55, 0.26, paint, 0.85, 0.85)


def _ponytail(paint):
    _cap(paint)
    tube(curve([(0.5, 0.75, 1.0), (1.05, 0.6, 1.05), (1.25, 0.35, 0.3), (1.12, 0.2, -0.7)]), 0.3, paint, sides=18,
         taper=0.35)
    ring(0.72, 0.72, 1.05, 0.22, 0.09, RED, True)
    with at(-0.1, -0.54, 0.87, roll=-10):
        puff(0, 0, 0, 1.3, 0.5, 0.32, paint, 0.85, 0.85)


def _braids(paint):
    _cap(paint)
    for hand in (-1, 1):
        for i in range(8):
            ball((0.9 + 0.05 * math.sin(i)) * hand, -0.12 - 0.03 * i, 0.1 - 0.24 * i, 0.2 - 0.008 * i, paint, 0.85, 16)
        ring(0.93 * hand, -0.35, -1.62, 0.14, 0.06, YELLOW)
    for i in range(7):
        a = math.radians(-54 + 18 * i)
        tube(curve([(0.75 * math.sin(a), -0.62 * math.cos(a) + 0.05, 0.86), (0.6 * math.sin(a), -0.15, 1.2),
                    (0.5 * math.sin(a), 0.5, 1.22)]), 0.1, paint)


def _pixie(paint):
    _cap(paint)
    for i in range(5):
        with at(-0.5 + 0.24 * i, -0.6, 0.84 - 0.04 * i, roll=32):
            puff(0, 0, 0, 0.62, 0.4, 0.24, paint, 0.9, 0.9)
    for hand in (-1, 1):
        puff(0.84 * hand, -0.08, 0.18, 0.2, 0.42, 0.75, paint, 0.8, 0.8)


def _waves(paint):
    _long(paint, 1.5, 0.13)
    for hand in (-1, 1):
        for i in range(5):
            ball((1.04 + 0.08 * (i % 2)) * hand, 0.0, 0.35 - 0.42 * i, 0.3, paint, sides=18)


def _scarf(paint):
    _cap(paint, z=0.2, w=1.96, d=1.9, h=2.08)
    for hand in (-1, 1):
        puff(0.82 * hand, -0.1, -0.25, 0.5, 1.15, 1.7, paint, 0.7, 0.8)
    puff(0, 0.05, -1.14, 1.85, 1.55, 0.72, paint, 0.8, 0.9)
    puff(0, -0.5, 0.82, 1.28, 0.62, 0.3, paint, 0.9, 0.9)
    tube(curve([(-0.72, -0.66, -0.98), (0, -0.82, -1.25), (0.78, -0.6, -0.85)]), 0.08, _mix(paint, "#000000", 0.12))


def _turban(paint):
    _cap(paint, z=0.5, h=1.6, w=1.98, d=1.95)
    for i in range(5):
        with at(0, 0.1, 0.72 + 0.14 * i, roll=18 - 9 * i, tilt=12):
            ring(0, 0, 0, 0.92 - 0.1 * i, 0.2, paint if i % 2 else _mix(paint, "#ffffff", 0.16))
    ball(0, -0.84, 1.0, 0.11, GOLD, sides=16)


def _beanie(paint):
    _cap("#3a2a20", z=0.1, h=1.8)
    with at(0, 0.1, 0.55, tilt=-8):
        dome(0, 0, 0, 0.98, paint, 0.95)
        ring(0, 0, 0.05, 0.95, 0.17, _mix(paint, "#ffffff", 0.2))


# What the face wears.


def _beard(paint, full=True):
    """A beard that leaves the mouth free."""
    for hand in (-1, 1):
        tube(curve([(0.8 * hand, -0.14, -0.02), (0.72 * hand, -0.4, -0.42), (0.44 * hand, -0.64, -0.8),
                    (0, -0.7, -0.95)]), 0.17 if full else 0.11, paint,
             sides=16)
        if full:
            puff(0.36 * hand, -0.5, -0.82, 0.75, 0.62, 0.5, paint, 0.9, 0.9)
    _moustache(paint)
    puff(0, -0.66, -0.86, 0.72, 0.42, 0.42, paint, 0.9, 0.9)


def _moustache(paint):
    for hand in (-1, 1):
        with at(0.17 * hand, -0.83, -0.4, roll=hand * 16):
            puff(0, 0, 0, 0.42, 0.16, 0.15, paint, 0.9, 0.9)


def _goatee(paint):
    puff(0, -0.7, -0.85, 0.42, 0.36, 0.42, paint, 0.9, 0.9)
    _moustache(paint)


def _glasses(paint=DARK, round_=True, glass=None):
    for hand in (-1, 1):
        with at(0.33 * hand, -0.98, 0.09):
            outline = disc(0.27, 28) if round_ else rounded(0.56, 0.42, 0.12)
            tube([(x, 0, z) for x, z in outline], 0.034, paint, True)
            if glass:
                panel(outline, -0.01, 0.03, glass, 0.0)
        tube([(0.6 * hand, -0.96, 0.12), (0.84 * hand, -0.7, 0.12), (0.9 * hand, 0.1, 0.1)], 0.032, paint)
    tube([(-0.08, -0.99, 0.12), (0.08, -0.99, 0.12)], 0.034, paint)


def _earrings(paint=GOLD):
    for hand in (-1, 1):
        ball(0.88 * hand, -0.12, -0.28, 0.08, paint, 1.3, 14)


# Dress. The body is one soft shape; what lies on its chest leans with it.


def _body(paint, skin, neck=None, wide=2.9):
    cyl(0, 0.08, -1.6, 0.4, 0.9, neck or skin, 0.36)
    puff(0, 0.16, -2.18, wide, 1.5, 1.95, paint, 0.7, 0.8)


def _on_chest(z=-1.46):
    return at(0, -0.46, z, tilt=24)


def _suit(paint, shirt=WHITE, tie=RED, skin=FAIR, bow=False):
    _body(paint, skin, shirt)
    ring(0, 0.06, -1.2, 0.38, 0.1, shirt)
    with _on_chest():
        panel([(-0.34, 0.32), (0.34, 0.32), (0.1, -0.95), (-0.1, -0.95)], -0.16, 0.3, shirt, 0.03)
        if tie and not bow:
            panel([(-0.1, 0.2), (0.1, 0.2), (0.07, 0.05), (-0.07, 0.05)], -0.24, 0.14, tie, 0.03)
            panel([(-0.07, 0.05), (0.07, 0.05), (0.13, -0.8), (-0.13, -0.8)], -0.23, 0.12, tie, 0.03)
        if bow:
            for hand in (-1, 1):
                panel([(0.03 * hand, 0.03), (0.3 * hand, 0.16), (0.3 * hand, -0.12)], -0.26, 0.14, tie, 0.04, z=0.08)
        for hand in (-1, 1):
            panel([(0.28 * hand, 0.44), (0.66 * hand, 0.06), (0.1 * hand, -0.95)], -0.22, 0.2,
                  _mix(paint, "#ffffff", 0.14), 0.04)


def _blouse(paint, skin, collar=WHITE, chain=None):
    _body(paint, skin, wide=2.6)
    with _on_chest():
        panel([(-0.36, 0.34), (0.36, 0.34), (0.0, -0.42)], -0.14, 0.3, skin, 0.05)
        for hand in (-1, 1):
            panel([(0.32 * hand, 0.42), (0.62 * hand, 0.16), (0.36 * hand, -0.12), (0.0, -0.46)], -0.2, 0.18, collar,
                  0.04)
    if chain:
        tube(curve([(-0.36, -0.3, -1.2), (-0.2, -0.52, -1.36), (0, -0.62, -1.46), (0.2, -0.52, -1.36),
                    (0.36, -0.3, -1.2)]), 0.035, chain)
        ball(0, -0.67, -1.5, 0.08, chain, sides=14)


def _jumper(paint, skin, neck=True, stripe=None, wide=2.9):
    _body(paint, skin, wide=wide)
    ring(0, 0.05, -1.28, 0.42, 0.15 if neck else 0.08, _mix(paint, "#ffffff", 0.15))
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


def _hoodie(paint, skin):
    _body(paint, skin, WHITE)
    ring(0, 0.2, -1.18, 0.68, 0.22, _mix(paint, "#000000", 0.12))
    for hand in (-1, 1):
        tube([(0.16 * hand, -0.66, -1.5), (0.18 * hand, -0.8, -2.0)], 0.035, WHITE)


def _wall(paint):
    """A plain ground behind the head."""
    backdrop(paint)


def m1():
    """The clean-cut founder in navy."""
    _wall("#bcd9ef")
    _head(FAIR, eye="#3f7fb8", brow="#4a3020", smile=1.3)
    _short("#5a3a26")
    _suit("#2c4a7c", tie=RED, skin=FAIR)


def m2():
    """Bearded and broad, in a chequered green."""
    _wall("#f3d7b0")
    _head(PALE, 1.08, 1.1, eye="#4f8a5c", brow="#b0622c")
    _quiff("#c9713a")
    _beard("#c9713a")
    _jumper("#4a8a5e", PALE, stripe=CREAM)


def m3():
    """A cheerful man with close-cropped hair."""
    _wall("#ffd98a")
    _head(UMBER, 1.02, 1.15, eye="#2d1c12", brow="#1c1512", smile=1.5)
    _buzz("#1f1815")
    _suit("#e9e4da", shirt="#3a7fc0", tie=None, skin=UMBER)


def m4():
    """Silver hair, moustache, and decades of deals."""
    _wall("#c9d4c4")
    _head(FAIR, 1.0, 1.2, eye="#5f7f94", brow="#c5c9cc", smile=0.6)
    _short("#dfe2e4")
    _moustache("#d3d6d8")
    _glasses("#8a6a3a metal", False)
    _suit("#4c525c", tie="#8a2f3a", skin=FAIR)


def m5():
    """The engineer: black hair, round glasses, a hoodie."""
    _wall("#c5e7dc")
    _head("#f0c79c", 0.98, 0.9, eye="#2d2018", brow="#1b1a1e")
    _quiff("#23232a")
    _glasses()
    _hoodie("#2fa08f", "#f0c79c")


def m6():
    """Bald, with a black goatee and a bow tie."""
    _wall("#e3c9ee")
    _head(BRONZE, 1.08, 1.15, eye="#38241a", brow="#1f1714", brow_tilt=4)
    _goatee("#1f1714")
    _suit("#5b3a7d", tie=YELLOW, skin=BRONZE, bow=True)


def m7():
    """A turban in saffron and a full beard."""
    _wall("#b9dcf4")
    _head(OLIVE, 1.0, 1.1, eye="#3a2416", brow="#1d1715")
    _beard("#221b19")
    _turban("#f0892a")
    _suit("#28405e", shirt="#f4ead8", tie=None, skin=OLIVE)


def m8():
    """Golden curls and freckles, in a striped jumper."""
    _wall("#f4c3bd")
    _head(PALE, 0.96, 0.85, eye="#4a9ac0", brow="#b98a3c", smile=1.5)
    _curls("#e8b84c")
    for i in range(10):
        ball(-0.42 + 0.094 * i, -0.83 + 0.11 * abs(i - 4.5) / 4.5, -0.16 - 0.05 * (i % 3), 0.022, "#c98a5c", sides=8)
    _jumper("#2f62b0", PALE, stripe=WHITE)


def m9():
    """The old hand: bald above white sides, small glasses."""
    _wall("#dccfb8")
    _head(PALE, 1.04, 1.35, eye="#6a7f8f", brow="#eceae6", smile=0.9)
    _bald("#f0efec")
    _glasses("#c9973a metal")
    _jumper("#8a4a3a", PALE, neck=False)
    with _on_chest(-1.4):
        panel([(-0.34, 0.2), (0.34, 0.2), (0, -0.3)], -0.16, 0.3, WHITE, 0.03)


def m10():
    """A great afro and a yellow shirt."""
    _wall("#9fdcd8")
    _afro("#2a1d18")
    _head(EBONY, 0.98, 1.15, eye="#21140e", brow="#150f0d", smile=1.4)
    _cap("#2a1d18")
    _suit("#f2b52c", shirt=WHITE, tie=None, skin=EBONY)


def m11():
    """A beanie, stubble and a denim jacket."""
    _wall("#d4dbe2")
    _head(TAN, 1.0, 1.0, eye="#6b8a4c", brow="#3a2a20", smile=0.5)
    _beard("#4a382c", False)
    _beanie("#d8453a")
    _suit("#4d78b0", shirt="#e9e6df", tie=None, skin=TAN)


def m12():
    """Dark glasses, slick black hair and a white suit."""
    _wall("#f0a9b8")
    _head(OLIVE, 1.0, 1.05, eye="#2a1a12", brow="#17130f", smile=0.9)
    _cap("#1c1a1f")
    for i in range(4):
        tube(curve([(-0.42 + 0.28 * i, -0.5, 0.9), (-0.4 + 0.27 * i, -0.1, 1.24), (-0.36 + 0.24 * i, 0.5, 1.22)]),
             0.19, "#1c1a1f")
    _glasses("#17181c", False, "#20252e gloss")
    _suit("#f4f1ea", shirt="#1f2530", tie=GOLD, skin=OLIVE)


def f1():
    """Long dark hair and a magenta jacket."""
    _wall("#f5d3e2")
    _head(TAN, 0.92, 0.8, eye="#4a2c1a", brow="#2c1d17", lips="#c23a55", smile=1.0, lashes=True)
    _long("#33231d")
    _blouse("#c43a86", TAN, "#d95a9f", GOLD)


def f2():
    """A red bob and green eyes."""
    _wall("#cfe8c4")
    _head(PALE, 0.92, 0.8, eye="#3f9a5c", brow="#a84a26", lips="#d0453f", lashes=True)
    _bob("#d9542c")
    _blouse("#2f7f6a", PALE, CREAM)


def f3():
    """An afro with a band, and gold earrings."""
    _wall("#ffd07a")
    _afro("#241814")
    _head(UMBER, 0.94, 0.95, eye="#2a170e", brow="#16100d", lips="#b5304a", smile=1.0, lashes=True)
    _cap("#241814")
    with at(0, 0.12, 0.78, tilt=-16):
        ring(0, 0, 0, 0.84, 0.12, RED)
    _earrings()
    _blouse("#f4f0e6", UMBER, WHITE, GOLD)


def f4():
    """Silver hair in a bun, pearls and a plum dress."""
    _wall("#d6cde8")
    _head(FAIR, 0.94, 0.9, eye="#5f86a8", brow="#b9bcc2", lips="#b8455a", lashes=True, smile=0.8)
    _bun("#dcdfe4")
    _glasses("#8a3f6a")
    _blouse("#7a3f78", FAIR, "#8d5090")
    for i in range(11):
        a = math.radians(200 + 14 * i)
        ball(0.46 * math.cos(a), -0.1 + 0.46 * math.sin(a), -1.27 + 0.1 * math.sin(a), 0.07, "#ffffff gloss", sides=14)


def f5():
    """Black hair cut straight, a teal polo neck."""
    _wall("#bfe0f2")
    _head("#f4cda6", 0.92, 0.75, eye="#241a16", brow="#17161b", lips="#d0505a", lashes=True, smile=0.9)
    _bob("#1d1d25")
    _jumper("#16858c", "#f4cda6", wide=2.6)


def f6():
    """A headscarf in deep rose."""
    _wall("#e6dcc6")
    _head(OLIVE, 0.92, 0.85, eye="#4a2e1c", brow="#2a1c16", lips="#b5485a", lashes=True, smile=1.0)
    _scarf("#d0506f")
    _body("#3b4a72", OLIVE, wide=2.6)
    puff(0, 0.05, -1.2, 1.7, 1.45, 0.7, "#d0506f", 0.8, 0.9)


def f7():
    """Golden waves and a sky-blue dress."""
    _wall("#fbe3a6")
    _head(PALE, 0.9, 0.75, eye="#3f8fc8", brow="#b0853f", lips="#e0506a", smile=1.4, lashes=True)
    _waves("#f0c455")
    _blouse("#58a9e0", PALE, WHITE)


def f8():
    """Two braids and a yellow hoodie."""
    _wall("#a9e0c9")
    _head(BRONZE, 0.93, 0.95, eye="#2e1a10", brow="#1d1411", lips="#a83a48", smile=1.4, lashes=True)
    _braids("#2a1c17")
    _hoodie("#f4b92e", BRONZE)


def f9():
    """Short platinum hair and a black jacket."""
    _wall("#c9c6e6")
    _head(FAIR, 0.92, 0.85, eye="#6a8fa0", brow="#8a8078", brow_tilt=4, lips="#b02a3f", lashes=True, smile=0.6)
    _pixie("#f1ead6")
    _earrings(SILVER)
    _suit("#2b2e38", shirt="#f4f1ea", tie=None, skin=FAIR)


def f10():
    """A chestnut ponytail, freckles and a sports jacket."""
    _wall("#ffc9a3")
    _head(FAIR, 0.93, 0.8, eye="#5a7a3a", brow="#6a3a22", lips="#d0605a", smile=1.5, lashes=True)
    _ponytail("#8a4a2a")
    for i in range(8):
        ball(-0.4 + 0.114 * i, -0.83 + 0.1 * abs(i - 3.5) / 3.5, -0.17 - 0.05 * (i % 2), 0.02, "#c07f52", sides=8)
    _jumper("#e0503c", FAIR, stripe=WHITE, wide=2.6)


def f11():
    """Dark curls and red glasses."""
    _wall("#b5d5f5")
    _head(TAN, 0.92, 0.9, eye="#3a2418", brow="#2a1b15", lips="#c0404f", smile=1.0, lashes=True)
    _curls("#3b261d", 0.32, 1.08)
    for hand in (-1, 1):
        for i in range(5):
            ball((1.0 + 0.07 * (i % 2)) * hand, 0.05, 0.2 - 0.28 * i, 0.3, "#3b261d", sides=16)
    _glasses("#d8342f", False)
    _blouse("#6a8f3a", TAN, "#f4efdf")


def f12():
    """Violet hair, sharp brows and a leather jacket."""
    _wall("#9be0e8")
    _head("#f2cfb2", 0.9, 0.78, eye="#7a5ac0", brow="#4a2f78", brow_tilt=5, lips="#8a2f78", smile=0.6, lashes=True)
    _long("#8a55d0", 0.7)
    _suit("#25262e", shirt="#f25a8f", tie=None, skin="#f2cfb2")
