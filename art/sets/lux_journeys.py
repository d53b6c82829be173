"""Weeks that one talks about for years, and what lies beyond the sky."""
import math
import random

from creatures import flesh, lion_head
from forms import (at, ball, box, canvas, curve, cyl, disc, dome, lathe, panel, prism, puff, ring, rounded, sheet,
                   soft, tube)
from parts import DARK, RED, WHITE, pine, tree
from people import mix
from stage import frame_piece, studio
from treasures import COPPER, GOLD, STEEL, standing

FOLDER = "luxuries_modern"


def frame(_key):
    studio()
    frame_piece(400, 14, 16)


def exp_safari():
    """A lion looked at you for one second."""
    coat = "#dca04a"
    flesh([(-0.55, 0, 0.98), (0.1, 0, 0.94), (0.75, 0, 0.92)], (0.36, 0.33, 0.3), coat, 0.85)
    for x, y in ((-0.6, -0.18), (-0.52, 0.2), (0.72, -0.18), (0.8, 0.18)):
        flesh([(x, 0.7 * y, 0.95), (x + 0.05, y, 0.5), (x, y, 0.1)], (0.2, 0.12, 0.1), coat, 0.9, 14)
        puff(x - 0.06, y, 0.07, 0.3, 0.22, 0.15, coat, 0.9, 0.9)
    tube(curve([(0.98, 0, 1.0), (1.3, 0, 0.9), (1.42, 0, 0.5), (1.6, 0, 0.45)]), 0.045, coat)
    ball(1.64, 0, 0.46, 0.1, "#7a4218", sides=12)
    with at(-0.85, -0.12, 1.42, turn=-38, scale=0.56):
        lion_head(coat, "#8f4f1c")
    flesh([(-0.4, 0, 1.3), (-0.7, 0, 1.1)], (0.4, 0.42), "#8f4f1c", 0.85)


def _night_sky(u, v):
    """The colours of an arctic night: green curtains of light that fade upwards into violet."""
    colour = mix(mix("#2b4d86", "#1b2358", min(1, 1.6 * v)), "#141238", max(0.0, 1.6 * v - 0.8))
    for k, (foot, tall, tint, tip) in enumerate(((0.3, 0.5, "#3dffa2", "#7d5cf0"), (0.5, 0.42, "#59f0d0", "#c05cf0"))):
        low = foot + 0.09 * math.sin(7.0 * u + 2.6 * k) + 0.04 * math.sin(15 * u + k)
        rise = (v - low) / (tall * (0.8 + 0.2 * math.sin(9 * u + 3 * k)))
        if -0.07 < rise < 1:
            folds = 0.72 + 0.28 * math.sin(34 * u + 5 * math.sin(6 * u + k))
            strength = (1 + rise / 0.07 if rise < 0 else (1 - rise) ** 1.3) * folds
            colour = mix(colour, mix(tint, tip, max(0.0, rise) ** 0.8), round(0.95 * strength, 2))
    return colour + " glow"


def exp_aurora():
    """The sky turned green, and nobody asked the price."""
    chance = random.Random(5)
    snow = "#eef5ff"

    def sky(u, v, off=0.0):
        a = math.radians(192 - 204 * u)
        top = 0.55 + 2.1 * math.sin(math.pi * min(1.0, max(0.0, u))) ** 0.55
        return (1.72 + off) * math.cos(a), (1.18 + off) * math.sin(a), 0.1 + v * top

    canvas(sky, _night_sky, 190, 110)
    canvas(lambda u, v: sky(1 - u, v, 0.1), lambda u, v: "#2a3a72", 60, 4)
    tube([sky(0, 0, 0.05), *(sky(i / 80, 1, 0.05) for i in range(81)), sky(1, 0, 0.05)], 0.075, "#e9eef6 gloss")
    for _ in range(34):
        x, y, z = sky(chance.uniform(0.12, 0.88), chance.uniform(0.5, 0.96), -0.02)
        ball(x, y, z, chance.choice((0.012, 0.016, 0.024)), "#fffbe6 glow", sides=6)
    lathe(0, 0, -0.16, [(0, 0), (1.72, 0), (1.9, 0.1), (1.9, 0.24), (1.8, 0.32), (0, 0.36)], snow, 64)
    for x, y, w in ((-1.05, 0.45, 1.3), (0.95, 0.6, 1.5)):
        puff(x, y, 0.16, w, 0.7, 0.5, snow, 0.9, 1)
    dome(-0.42, -0.25, 0.16, 0.72, "#f8fbff", 0.88)  # an igloo, its blocks marked by thin joints
    for z, r in ((0.33, 0.705), (0.51, 0.6), (0.67, 0.42)):
        ring(-0.42, -0.25, z, r, 0.012, "#a9c3e4", sides=6)
    for row, (z, r, high) in enumerate(((0.17, 0.72, 0.16), (0.33, 0.69, 0.18), (0.51, 0.59, 0.16))):
        for i in range(11):
            a = 2 * math.pi * (i + 0.5 * (row % 2)) / 11
            c, s = math.cos(a), math.sin(a)
            tube([(-0.42 + r * c, -0.25 + r * s, z), (-0.42 + (r - 0.08 * row) * c, -0.25 + (r - 0.08 * row) * s,
                                                      z + high)], 0.01, "#a9c3e4", sides=6)
    arch = lambda r, tall: [(r * math.cos(math.radians(a)), tall * math.sin(math.radians(a))) for a in range(0, 181, 9)]
    with at(-0.42, -0.9, 0.16):
        panel(arch(0.36, 0.48), -0.22, 0.5, "#f1f6ff", 0.05)
        panel(arch(0.25, 0.36), -0.235, 0.1, "#ffb648 glow", 0.0)
    pine(0.98, 0.1, 0.18, 0.52, "#2c6a5c", "#f4faff")
    pine(1.34, -0.2, 0.14, 0.36, "#2c6a5c", "#f4faff")
    pine(-1.38, 0.0, 0.16, 0.4, "#2c6a5c", "#f4faff")
    with at(0.62, -0.82, 0.17, turn=-14):  # a sledge with a red blanket
        for y in (-0.13, 0.13):
            tube(curve([(0.34, y, 0.03), (-0.26, y, 0.03), (-0.42, y, 0.1), (-0.42, y, 0.2)]), 0.02, "#9a5f34")
        box(0.02, 0, 0.1, 0.6, 0.32, 0.04, "#b97a48", 0.01)
        puff(0.08, 0, 0.18, 0.4, 0.3, 0.14, "#d83a3a", 0.5, 0.4)


def exp_gp():
    """So close that your guests still smell of tyres."""
    paint = "#e0242c gloss"
    flesh([(-2.0, 0, 0.3), (-1.2, 0, 0.42), (-0.3, 0, 0.52), (0.6, 0, 0.6), (1.4, 0, 0.5)], (0.1, 0.2, 0.34, 0.34, 0.2),
          paint, 1.0)
    for hand in (-1, 1):
        flesh([(-0.2, 0.45 * hand, 0.36), (0.5, 0.5 * hand, 0.36), (1.1, 0.36 * hand, 0.36)], (0.16, 0.24, 0.12), paint,
              0.9)
        for x, r, w in ((-1.3, 0.36, 0.3), (1.3, 0.41, 0.38)):
            with at(x, 0.82 * hand, r):
                panel(disc(r, 32), -w / 2, w, "#1d1f24", 0.07)
                ring(0, -w / 2 * 1.0, 0, 0.72 * r, 0.025, "#ffd23e", True)
                panel(disc(0.45 * r, 20), -w / 2 - 0.02, w + 0.04, STEEL, 0.02)
            tube([(x, 0.2 * hand, r + 0.06), (x, 0.7 * hand, r)], 0.03, DARK)
    box(-2.0, 0, 0.14, 0.42, 1.7, 0.06, WHITE, 0.02)
    box(1.75, 0, 0.95, 0.4, 1.35, 0.07, WHITE, 0.02)
    for hand in (-1, 1):
        box(-2.0, 0.85 * hand, 0.12, 0.46, 0.05, 0.26, paint, 0.01)
        box(1.75, 0.68 * hand, 0.55, 0.46, 0.05, 0.55, paint, 0.01)
    ball(0.0, 0, 0.95, 0.2, "#ffd23e gloss", sides=20)
    box(-0.13, 0, 0.93, 0.16, 0.28, 0.09, "#17181d gloss", 0.03)
    ring(-0.05, 0, 0.98, 0.36, 0.03, DARK, part=(20, 340))
    panel([(0.2, 0.75), (0.9, 0.75), (0.4, 1.2), (0.2, 1.2)], -0.08, 0.16, paint, 0.04)


def exp_final():
    """The best view in the stadium, and everyone faced the buffet."""
    def oval(w, d):
        return [(w * math.copysign(abs(math.cos(a)) ** 0.8, math.cos(a)),
                 d * math.copysign(abs(math.sin(a)) ** 0.8, math.sin(a))) for a in
                [2 * math.pi * i / 56 for i in range(56)]]
    chance = random.Random(4)
    with at(tilt=26):
        prism(oval(1.75, 1.3), 0, 0.3, "#e4e8ec", 0.05)
        for row in range(5):
            w, d, z = 1.12 + 0.16 * row, 0.72 + 0.14 * row, 0.3 + 0.16 * row
            for i in range(64):
                a = 2 * math.pi * i / 64
                x, y = w * math.copysign(abs(math.cos(a)) ** 0.8,
                                         math.cos(a)), d * math.copysign(abs(math.sin(a)) ** 0.8,
                                                                                                  math.sin(a))
                if y < -0.4 * d and row > 1:
                    continue
                with at(x, y, z - 0.05, turn=math.degrees(math.atan2(y / d, x / w))):
                    box(0, 0, 0, 0.2, 0.17, 0.16, ("#d8303a", "#ffffff", "#2f6fd8")[chance.randrange(3)], 0.04)
        prism(oval(1.05, 0.66), 0.28, 0.06, "#4fb04a", 0.0)
        for i in range(4):
            box(-0.66 + 0.44 * i, 0, 0.33, 0.22, 1.06, 0.015, "#66c45e", 0.0)
        tube([(x, y, 0.35) for x, y in rounded(1.7, 0.96, 0.02)], 0.014, WHITE, True, 6)
        ring(0, 0, 0.35, 0.17, 0.014, WHITE, sides=6)
        box(0, 0, 0.34, 0.02, 0.96, 0.015, WHITE, 0.0)
        tube([(2.0 * math.cos(math.radians(a)), 1.5 * math.sin(math.radians(a)), 1.5) for a in range(-20, 201, 8)],
             0.09,
             "#f4f6f8")
        for a in range(-10, 191, 25):
            c, s = math.cos(math.radians(a)), math.sin(math.radians(a))
            tube([(1.78 * c, 1.34 * s, 0.1), (2.0 * c, 1.5 * s, 1.5), (1.5 * c, 1.12 * s, 1.36)], 0.04, "#f4f6f8")
        for x in (-1.75, 1.75):
            tube([(x, -0.9, 0.1), (x, -0.9, 1.7)], 0.05, STEEL)
            box(x, -0.9, 1.7, 0.5, 0.1, 0.3, "#fff6c8 glow", 0.03)


def exp_cruise():
    """Forty ports and one dance partner."""
    hull = [(-2.2, 0.75), (-1.75, 0.0), (1.75, 0.0), (2.0, 0.75)]
    panel(hull, -0.42, 0.84, "#1d3a6b gloss", 0.12)
    panel([(-2.2, 0.82), (-2.14, 0.66), (1.97, 0.66), (2.0, 0.82)], -0.44, 0.88, WHITE, 0.03)
    for k, (a, b) in enumerate(((-1.5, 1.75), (-1.3, 1.6), (-1.1, 1.4), (-0.85, 1.0))):
        box((a + b) / 2, 0, 0.8 + 0.24 * k, b - a, 0.8 - 0.1 * k, 0.22, "#fbfaf6", 0.04)
        for i in range(int((b - a) / 0.19)):
            box(a + 0.14 + 0.19 * i, -0.4 + 0.05 * k, 0.87 + 0.24 * k, 0.11, 0.06, 0.09,
                ("#ffd98a glow", "#3f7fb5")[(i + k) % 3 == 0], 0.0)
    for x in (0.1, 0.7):
        with at(x, 0, 1.72, roll=10):
            cyl(0, 0, 0, 0.2, 0.52, "#e0303a gloss", 0.18)
            cyl(0, 0, 0.42, 0.195, 0.14, "#17181d", 0.185, edge=0.01)
    for i in range(6):
        puff(-0.9 + 0.42 * i, -0.46, 0.74, 0.3, 0.14, 0.13, "#ff8a2a", 0.8, 0.8, 14)
    for i in range(9):
        panel([(-0.06, 0), (0.06, 0), (0, -0.14)], -0.01, 0.02, ("#ffd23e", "#e0303a", "#35a8e0")[i % 3], 0.0,
              x=-1.9 + 0.22 * i, z=1.1 + 0.13 * i)
    tube([(-2.05, 0, 0.95), (0.1, 0, 2.3)], 0.01, DARK, sides=5)
    puff(0, 0, -0.02, 4.4, 1.5, 0.26, "#35a8d8 gloss", 0.8, 1)
    for x in (-1.9, -1.4, 1.9):
        puff(x, -0.5, 0.08, 0.6, 0.26, 0.14, "#f4fcff", 0.9, 0.9)


def exp_everest():
    """You stood on top of the world and thought about soup."""
    rock, snow = ("#7d8aa0", "#65718a", "#93a0b4"), ("#ffffff", "#e4eefa", "#f4f9ff")
    chance = random.Random(6)
    for x, y, r, h in ((0.95, 0.35, 0.95, 1.45), (-0.98, 0.3, 0.9, 1.2), (0, 0, 1.35, 2.5)):
        count = 9
        rims = [[(x + r * s * math.cos(a + 0.3 * k) * chance.uniform(0.86, 1.12),
                  y + 0.8 * r * s * math.sin(a + 0.3 * k) *
                  chance.uniform(0.86, 1.12), h * z + chance.uniform(-0.05, 0.05) * (k > 0))
                  for a in [2 * math.pi * i / count for i in range(count)]]
                for k, (s, z) in enumerate(((1.0, 0.0), (0.7, 0.3), (0.42, 0.6), (0.2, 0.82)))]
        top = (x, y, h)
        for k, (low, high) in enumerate(zip(rims, rims[1:])):
            for i in range(count):
                j = (i + 1) % count
                tones = rock if k < 1 or (k == 1 and i % 2) else snow
                sheet((low[i], low[j], high[i]), ((0, 1, 2),), tones[(i + k) % 3])
                sheet((low[j], high[j], high[i]), ((0, 1, 2),), tones[(i + k + 1) % 3])
        for i in range(count):
            sheet((rims[-1][i], rims[-1][(i + 1) % count], top), ((0, 1, 2),), snow[i % 3])
    tube([(0, 0, 2.4), (0, 0, 3.05)], 0.03, DARK)
    panel([(0.02, 2.7), (0.56, 2.84), (0.02, 3.03)], -0.02, 0.05, RED, 0.0)
    for x, z in ((-0.16, 2.14), (-0.36, 1.72), (-0.2, 1.3)):
        ball(x, -0.42 + 0.1 * (2.5 - z) - 0.32 * (2.3 - z), z, 0.055,
             ("#ff8a2a", "#ffd23e", "#e0303a")[int(z * 10) % 3], 1.6, 10)
    with at(0.35, -0.95, 0.22):
        panel([(-0.24, 0), (0.24, 0), (0, 0.34)], -0.2, 0.4, "#ff8a2a", 0.02)


def exp_deepsea():
    """Ten kilometres down, where a shrimp took no notice."""
    paint = "#ffc62e gloss"
    flesh([(-0.7, 0, 1.05), (0.1, 0, 1.1), (0.95, 0, 1.0), (1.4, 0, 0.95)], (0.66, 0.74, 0.5, 0.2), paint, 0.95)
    with at(-0.92, 0, 1.05, turn=-90):
        ball(0, 0, 0, 0.56, "#7fd8f4 glass", sides=32)
        ring(0, 0.02, 0, 0.58, 0.09, STEEL, True)
        for i in range(10):
            a = 2 * math.pi * i / 10
            ball(0.58 * math.cos(a), -0.08, 0.58 * math.sin(a), 0.035, GOLD, sides=8)
    cyl(0.1, 0, 1.7, 0.3, 0.36, paint)
    cyl(0.1, 0, 2.04, 0.34, 0.08, STEEL)
    tube(curve([(0.3, 0, 2.0), (0.32, 0, 2.4), (0.1, 0, 2.45)]), 0.045, STEEL)
    for x in (-0.15, 0.45):
        with at(x, -0.68, 1.15):
            panel(disc(0.17, 24), -0.06, 0.1, "#bff0ff glow", 0.0)
            ring(0, -0.03, 0, 0.18, 0.045, STEEL, True)
    for hand in (-1, 1):
        tube([(-0.6, 0.45 * hand, 0.28), (0.9, 0.45 * hand, 0.28)], 0.09, "#e0303a gloss")
        for x in (-0.3, 0.6):
            tube([(x, 0.45 * hand, 0.28), (x, 0.35 * hand, 0.7)], 0.045, STEEL)
        with at(-1.0, 0.42 * hand, 1.62, roll=-90):
            cyl(0, 0, 0, 0.13, 0.22, DARK, sides=20)
            cyl(0, 0, 0.2, 0.115, 0.05, "#fff6c0 glow", sides=20)
        panel([(1.1, 1.0), (1.6, 1.5), (1.6, 1.1)], 0.1 * hand, 0.06, "#e0303a gloss", 0.02)
    tube(curve([(-0.6, -0.5, 0.45), (-1.2, -0.6, 0.3), (-1.5, -0.5, 0.5)]), 0.05, STEEL)
    with at(1.5, 0, 0.95, turn=90):
        for k in range(3):
            with at(roll=120 * k):
                puff(0, 0, 0.22, 0.16, 0.06, 0.4, GOLD, 0.9, 0.9)
    with at(-1.75, -0.5, 0.62, scale=0.8):
        tube(curve([(0.12, 0, 0.14), (-0.06, 0, 0.2), (-0.18, 0, 0.05), (-0.1, 0, -0.1)]), 0.07, "#ff7a6a gloss",
             taper=0.5)


def _earth(r):
    ball(0, 0, 0, r, "#2f7fe0 gloss", sides=40)
    for turn, up, w, h in ((10, 0.35, 0.9, 0.6), (-40, -0.1, 0.55, 0.8), (60, 0.1, 0.7, 0.7), (-75, 0.45, 0.6, 0.4),
                           (30, -0.5, 0.5, 0.4),
                           (110, -0.2, 0.7, 0.6), (0, 0.8, 0.5, 0.3)):
        with at(turn=turn, tilt=-math.degrees(math.asin(up))):
            puff(0, -0.87 * r, 0, w * r, 0.3 * r, h * r, "#5cb850", 1, 1, 20)
    for turn, up, w in ((-15, 0.1, 0.7), (45, 0.55, 0.6), (-60, -0.4, 0.6), (20, -0.25, 0.4)):
        with at(turn=turn, tilt=-math.degrees(math.asin(up))):
            puff(0, -1.0 * r, 0, w * r, 0.1 * r, 0.14 * r, "#ffffff", 1, 1, 16)


def exp_space():
    """The whole planet in one window."""
    with at(0.1, 0.7, 1.1):
        _earth(1.15)
    with at(-0.5, -0.75, 0.75, roll=-32):
        lathe(0, 0, 0, [(0, 0), (0.72, 0.02), (0.78, 0.12), (0.4, 0.86), (0.3, 0.96), (0, 0.98)], "#f4f4f0 gloss", 40)
        lathe(0, 0, -0.1, [(0, 0), (0.6, 0.0), (0.76, 0.12), (0, 0.12)], "#5a3a2a", 40)
        ring(0, 0, 0.14, 0.77, 0.04, GOLD)
        for turn in (-32, 24):
            with at(turn=turn):
                with at(0, -0.58, 0.46, tilt=-27):
                    panel(rounded(0.24, 0.28, 0.08), -0.05, 0.08, "#ffd98a glow", 0.0)
                    tube([(x, -0.04, z) for x, z in rounded(0.28, 0.32, 0.09)], 0.03, STEEL, True, 8)
        cyl(0, 0, 0.96, 0.16, 0.12, STEEL)


def _astronaut():
    white, grey = "#f7f8fa gloss", "#c3cad2"
    puff(0, 0, 0, 0.86, 0.62, 0.98, white, 0.7, 0.8)
    box(0, 0.36, -0.42, 0.78, 0.34, 0.95, grey, 0.1)
    panel(rounded(0.44, 0.26, 0.05), -0.36, 0.1, "#5d6b7a", 0.02, z=0.05)
    for i, paint in enumerate(("#e0303a", "#35b8ff", "#ffd23e")):
        ball(-0.12 + 0.12 * i, -0.38, 0.05, 0.035, f"{paint} glow", sides=8)
    ball(0, 0, 0.76, 0.46, white)
    puff(0, -0.2, 0.77, 0.66, 0.6, 0.54, "#e8a52a polish", 0.8, 0.8)
    for hand, reach in ((-1, ((-0.4, 0, 0.3), (-0.85, -0.1, 0.42), (-1.05, -0.2, 0.85))),
                        (1, ((0.4, 0, 0.3), (0.82, -0.1, 0.05), (1.0, -0.35, -0.2)))):
        flesh(reach, (0.2, 0.17, 0.15), white)
        ball(*reach[-1], 0.17, grey, sides=16)
        leg = ((0.22 * hand, 0, -0.4), (0.34 * hand, -0.25, -0.85), (0.3 * hand, 0.1 * hand, -1.3))
        flesh(leg, (0.22, 0.19, 0.17), white)
        puff(leg[-1][0], leg[-1][1] - 0.06, -1.42, 0.34, 0.48, 0.24, grey, 0.7, 0.8)
        ring(*leg[1], 0.19, 0.03, "#e0303a")


def exp_station():
    """Sixteen sunrises a day, from a bunk without a down."""
    with standing(0, 0.5, 1.5):
        lathe(0, 0, -0.2, [(0, 0), (1.6, 0), (1.66, 0.1), (1.62, 0.3), (1.36, 0.34), (1.3, 0.22), (0, 0.2)],
              "#dfe4ea gloss", 64)
        cyl(0, 0, -0.05, 1.3, 0.08, "#0c1030", edge=0.0, sides=56)
        for r, paint in ((1.3, "#2f7fe0"), (1.16, "#54b0f4")):
            cut = [(r * math.cos(math.radians(a)), r * math.sin(math.radians(a))) for a in range(200, 341, 7)]
            prism(cut, 0.03, 0.03, f"{paint} haze", 0.0)
        prism(disc(0.2, 24), 0.04, 0.03, "#fff0a0 glow", 0.0, -0.75, -0.2)
        chance = random.Random(3)
        for _ in range(20):
            a, far = chance.uniform(0.1, 3.0), chance.uniform(0.3, 1.2)
            prism(disc(0.02, 8), 0.035, 0.02, "#ffffff glow", 0.0, far * math.cos(a), far * math.sin(a))
        for i in range(12):
            a = 2 * math.pi * i / 12
            cyl(1.48 * math.cos(a), 1.48 * math.sin(a), 0.1, 0.06, 0.06, STEEL, sides=12)
    with at(0.25, -0.35, 1.5, roll=18, scale=0.86):
        _astronaut()


def _solar(x, y, z, w, h, rows=3, cols=6):
    """A solar wing in the x-z plane."""
    box(x, y, z - h / 2, w, 0.05, h, "#d8b04a satin", 0.01)
    for i in range(cols):
        for k in range(rows):
            box(x - w / 2 + w * (i + 0.5) / cols, y - 0.02, z - h / 2 + h * (k + 0.08) / rows, 0.86 * w / cols, 0.06,
                0.84 * h / rows,
                ("#2348a8 gloss", "#2f5cc8 gloss")[(i + k) % 2], 0.0)


def satellite():
    """Passes over every ninety minutes and says the lights are on."""
    with at(0, 0, 1.2, roll=-14):
        box(0, 0, -0.5, 0.8, 0.8, 1.0, "#f0b43a polish", 0.06)
        box(0, -0.41, -0.3, 0.5, 0.05, 0.34, "#24272d gloss", 0.02)
        for hand in (-1, 1):
            tube([(0.4 * hand, 0, 0), (0.75 * hand, 0, 0)], 0.05, STEEL)
            _solar(1.5 * hand, 0, 0, 1.5, 0.82)
        with at(0, -0.2, 0.62, tilt=38):
            lathe(0, 0, 0, [(0, 0.0), (0.3, 0.06), (0.56, 0.24), (0.54, 0.27), (0.28, 0.1), (0, 0.05)], "#f4f6f8 gloss",
                  40)
            tube([(0, 0, 0.04), (0, 0, 0.42)], 0.025, STEEL)
            ball(0, 0, 0.44, 0.06, RED, sides=12)
        tube([(0.2, 0, -0.5), (0.3, -0.1, -1.0)], 0.02, STEEL)


def lunar():
    """Quiet neighbourhood, low gravity, long commute."""
    chance = random.Random(9)
    ground, dark = "#b9bdc6", "#8f949f"
    lathe(0, 0, -0.5, soft([(0, 0), (1.1, 0.0), (1.75, 0.2), (2.12, 0.42), (2.02, 0.5), (0, 0.52)]), ground, 72)
    for x, y, r in ((-1.45, -0.62, 0.27), (1.5, 0.42, 0.24), (-0.42, -1.45, 0.2), (0.5, 1.5, 0.3), (-1.55, 0.5, 0.17)):
        lathe(x, y, 0, [(1.35 * r, 0), (1.1 * r, 0.07), (0.92 * r, 0.075), (0.7 * r, 0.0)], "#cdd1d8", 30)
        cyl(x, y, 0.0, 0.8 * r, 0.022, dark, edge=0.0, sides=24)
    for _ in range(26):
        a, r = chance.uniform(0, 6.28), chance.uniform(1.3, 1.95)
        ball(r * math.cos(a), r * math.sin(a), 0.01, chance.uniform(0.02, 0.07), "#9da2ad", 0.8, 8)
    white, trim = "#f5f7fa gloss", "#ef7d2a gloss"
    with at(-0.25, 0.3, 0):  # the garden under glass: one sees the frame, and green behind it
        cyl(0, 0, 0, 1.0, 0.2, white, edge=0.05, sides=56)
        ring(0, 0, 0.2, 0.97, 0.035, trim)
        cyl(0, 0, 0.18, 0.92, 0.04, "#5faf4a", edge=0.0, sides=40)
        for x, y, s in ((-0.3, 0.2, 0.34), (0.3, 0.35, 0.3), (0.1, -0.28, 0.24), (-0.55, -0.22, 0.17),
                        (0.56, -0.12, 0.2)):
            tree(x, y, 0.2, s, ("#4fa94a", "#74bd4c")[round(10 * s) % 2])
        for turn in range(0, 180, 30):
            with at(0, 0, 0.2, turn=turn + 8):
                ring(0, 0, 0, 0.96, 0.02, "#e8eef5 metal", True, part=(0, 180))
        for up in (26, 54):
            ring(0, 0, 0.2 + 0.96 * math.sin(math.radians(up)), 0.96 * math.cos(math.radians(up)), 0.016,
                 "#e8eef5 metal")
        ball(0, 0, 1.16, 0.07, trim, sides=16)
    with at(0.98, -0.62, 0):  # where people sleep
        with at(0, 0, 0.36, roll=90, turn=-18):
            lathe(0, 0, -0.62, soft([(0, 0), (0.3, 0.02), (0.34, 0.2), (0.34, 1.04), (0.3, 1.22), (0, 1.24)]), white,
                  40)
            for z in (-0.36, 0.36):
                ring(0, 0, z, 0.345, 0.025, trim)
        with at(turn=-18):
            for x in (-0.2, 0.02, 0.24):
                panel(disc(0.075, 20), -0.355, 0.05, "#ffd27a glow", 0.0, x=x, z=0.4)
            for x in (-0.4, 0.4):
                box(x, 0, 0, 0.09, 0.5, 0.16, "#8c95a1", 0.02)
    tube([(0.2, -0.35, 0.14), (0.72, -0.55, 0.24)], 0.15, white)
    with at(1.1, 0.72, 0, scale=0.62):  # the way home
        for a in (20, 140, 260):
            c, s = math.cos(math.radians(a)), math.sin(math.radians(a))
            tube([(0.25 * c, 0.25 * s, 0.6), (0.62 * c, 0.62 * s, 0.05)], 0.045, "#aab3bd metal")
            cyl(0.62 * c, 0.62 * s, 0, 0.12, 0.05, "#aab3bd metal", sides=16)
        lathe(0, 0, 0.3, soft([(0, 0), (0.22, 0.02), (0.36, 0.3), (0.44, 0.9), (0.36, 1.7), (0.16, 2.3),
                               (0, 2.5)]), white, 40)
        lathe(0, 0, 2.16, soft([(0.262, 0), (0.17, 0.38), (0.05, 0.62), (0, 0.67)]), trim, 32)
        panel(disc(0.15, 24), -0.46, 0.1, "#3d6f9c glass", 0.02, z=1.62)
        ring(0, -0.45, 1.62, 0.155, 0.03, "#aab3bd metal", True)
        ring(0, 0, 0.84, 0.425, 0.03, trim)
    with at(-1.0, -1.02, 0, turn=24):  # a rover under its own sun sail
        for x in (-0.22, 0.0, 0.22):
            for y in (-0.17, 0.17):
                with at(x, y, 0.09):
                    panel(disc(0.09, 18), -0.04, 0.08, "#3a4049", 0.02)
        box(0, 0, 0.12, 0.56, 0.28, 0.12, white, 0.03)
        box(0.08, 0, 0.36, 0.42, 0.36, 0.025, "#2f5fb0 gloss", 0.005)
        tube([(0.08, 0, 0.2), (0.08, 0, 0.36)], 0.02, STEEL)
        tube([(-0.2, 0, 0.2), (-0.2, 0, 0.44)], 0.015, STEEL)
        ball(-0.2, 0, 0.46, 0.05, trim, sides=12)


def rocket():
    """It comes back and lands on its feet, unlike most ventures."""
    white = "#f7f8fa gloss"
    for i in range(4):
        a = math.radians(45 + 90 * i)
        tube([(0.34 * math.cos(a), 0.34 * math.sin(a), 0.85), (0.95 * math.cos(a), 0.95 * math.sin(a), 0.08)], 0.055,
             "#2b2f36")
        tube([(0.34 * math.cos(a), 0.34 * math.sin(a), 0.45), (0.95 * math.cos(a), 0.95 * math.sin(a), 0.08)], 0.04,
             "#2b2f36")
        cyl(0.95 * math.cos(a), 0.95 * math.sin(a), 0, 0.15, 0.08, "#2b2f36", sides=20)
    for i in range(5):
        a = 2 * math.pi * i / 5
        lathe(0.2 * math.cos(a), 0.2 * math.sin(a), 0.2, [(0.14, 0), (0.08, 0.26), (0, 0.26)], COPPER, 20)
    lathe(0, 0, 0.42, soft([(0, 0), (0.4, 0.0), (0.46, 0.1), (0.48, 1.0), (0.48, 2.2), (0.42, 2.7), (0.2, 3.2),
                            (0, 3.4)]), white, 48)
    cyl(0, 0, 1.5, 0.488, 0.3, "#17181d gloss", edge=0.0, sides=48)
    cyl(0, 0, 1.84, 0.488, 0.07, GOLD, edge=0.0, sides=48)
    with at(0, -0.47, 2.36):
        panel(disc(0.14, 24), -0.03, 0.08, "#7fd8f4 glow", 0.0)
        ring(0, -0.02, 0, 0.15, 0.035, GOLD, True)
    for i in range(4):
        with at(0, 0, 2.02, turn=90 * i + 30):
            box(0.52, 0, 0, 0.2, 0.3, 0.26, "#2b2f36", 0.03)


def station():
    """Nobody drops in."""
    with at(0, 0, 1.4, tilt=26, roll=-8):
        ring(0, 0, 0, 1.35, 0.2, "#f4f6f8 gloss", sides=20)
        for i in range(28):
            a = 2 * math.pi * i / 28
            with at(1.55 * math.cos(a), 1.55 * math.sin(a), 0, turn=math.degrees(a) + 90):
                panel(rounded(0.15, 0.12, 0.03), -0.03, 0.05, ("#ffd98a glow", "#8fe6ff glow")[i % 4 == 0], 0.0)
        for i in range(4):
            with at(turn=90 * i + 20):
                tube([(0.2, 0, 0), (1.2, 0, 0)], 0.08, STEEL)
        cyl(0, 0, -0.7, 0.34, 1.4, "#dfe4ea gloss")
        cyl(0, 0, 0.68, 0.24, 0.3, GOLD)
        dome(0, 0, 0.96, 0.22, "#7fd8f4 glass")
        cyl(0, 0, -1.0, 0.2, 0.34, STEEL)
        for hand in (-1, 1):
            tube([(0, 0, -0.85), (0.5 * hand, 0, -0.85)], 0.04, STEEL)
            _solar(1.2 * hand, 0, -0.86, 1.4, 0.5, 2, 6)


def pres_seat():
    """One of nine chairs, and it has just come free."""
    wood, leather = "#4a2416 gloss", "#7a1424 gloss"
    for x in (-0.62, 0.62):
        for y in (-0.55, 0.5):
            lathe(x, y, 0, soft([(0, 0), (0.1, 0), (0.07, 0.14), (0.13, 0.36), (0.09, 0.6), (0, 0.6)]), wood, 20)
    box(0, 0, 0.56, 1.6, 1.4, 0.2, wood, 0.05)
    puff(0, -0.06, 0.86, 1.4, 1.25, 0.34, leather, 0.45, 0.35)
    back = [(-0.78, 0), (0.78, 0), (0.84, 1.5), (0.5, 1.86), (0, 2.02), (-0.5, 1.86), (-0.84, 1.5)]
    panel(back, 0.44, 0.2, wood, 0.06, z=0.72)
    panel([(0.84 * x, 0.14 + 0.84 * z) for x, z in back], 0.34, 0.18, leather, 0.08, z=0.72)
    for row in range(4):
        for i in range(4 - row % 2):
            ball(-0.42 + 0.28 * i + 0.14 * (row % 2), 0.32, 1.22 + 0.28 * row, 0.04, GOLD, sides=12)
    tube([(0.93 * x, 0.4, 0.72 + 0.08 + 0.93 * z) for x, z in back[1:] + back[:1]], 0.035, GOLD)
    for hand in (-1, 1):
        flesh([(0.8 * hand, 0.45, 1.42), (0.86 * hand, -0.1, 1.4), (0.86 * hand, -0.6, 1.34)], (0.09, 0.1, 0.13), wood)
        tube([(0.82 * hand, -0.5, 0.7), (0.84 * hand, -0.5, 1.34)], 0.07, wood)
        ball(0.78 * hand, 0.52, 2.4, 0.13, GOLD, sides=20)
    with standing(0, 0.48, 2.68):
        prism([(-0.3, 0), (0.3, 0), (0.4, 0.36), (0.15, 0.18), (0, 0.44), (-0.15, 0.18), (-0.4, 0.36)], -0.08, 0.14,
              GOLD, 0.03)
