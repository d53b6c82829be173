"""What a founder wears, and what he keeps because others could not."""
import math
import random

import things
from forms import at, ball, box, canvas, curve, cyl, disc, lathe, panel, prism, puff, ring, rounded, soft, star, tube
from creatures import flesh
from parts import CREAM, RED, WHITE
from people import mix
from stage import frame_piece, studio
from treasures import BRONZE, COPPER, GOLD, PLATINUM, SATIN_GOLD, SILVER, STEEL, facing, standing

FOLDER = "luxuries_modern"


def frame(_key):
    studio()
    frame_piece(400, 16, 22)


def _jacket(x, paint, shirt, tie, turn=0):
    """A suit on a tailor's bust."""
    with at(x, 0, 0, turn=turn):
        lathe(0, 0, 0, [(0, 0), (0.42, 0), (0.4, 0.08), (0.09, 0.16), (0.08, 0.7), (0, 0.7)], GOLD)
        with at(0, 0, 0.66, scale=(1, 0.66, 1)):
            lathe(0, 0, 0, soft([(0, 0), (0.58, 0.0), (0.56, 0.35), (0.48, 0.7), (0.62, 1.15), (0.6, 1.42), (0.3, 1.62),
                                 (0, 1.66)]), paint, 40)
        with at(0, -0.36, 2.12, tilt=9):
            panel([(-0.2, 0), (0.2, 0), (0, -0.78)], -0.09, 0.1, shirt, 0.01)
            panel([(-0.05, 0), (0.05, 0), (0.08, -0.5), (0, -0.64), (-0.08, -0.5)], -0.14, 0.06, tie, 0.015)
            for hand in (-1, 1):
                panel([(0.17 * hand, 0.04), (0.38 * hand, -0.16), (0.3 * hand, -0.36), (0.02 * hand, -0.86)], -0.14,
                      0.08,
                      mix(paint, "#ffffff", 0.15), 0.02)
            panel(rounded(0.17, 0.06, 0.01), -0.12, 0.06, tie, 0.0, x=0.36, z=-0.42)
        for hand in (-1, 1):
            flesh([(0.54 * hand, 0, 2.0), (0.7 * hand, 0, 1.6), (0.7 * hand, -0.05, 1.05)], (0.17, 0.15, 0.13), paint)
        cyl(0, 0, 2.26, 0.13, 0.16, CREAM, sides=20)
        ball(0, 0, 2.46, 0.1, GOLD, sides=16)


def suits():
    """Three suits that open doors."""
    _jacket(1.4, "#7a7f88", "#f4f6ff", "#7a1f3a", 6)
    _jacket(-1.4, "#a8825a", WHITE, "#2a5f4a", -6)
    with at(0, -0.5):
        _jacket(0, "#22386b", WHITE, "#d8a02a")


def _lens(hand, grow=0.0, count=150):
    """The outline of one lens: broad at the brow, rounder towards the cheek."""
    way = []
    for i in range(count + 1):
        a = 2 * math.pi * i / count
        c, s = math.cos(a), math.sin(a)
        way.append((hand * (0.8 + (0.6 + 0.07 * s + grow) * math.copysign(abs(c) ** 0.82, c)),
                    (0.5 + grow) * math.copysign(abs(s) ** 0.82, s) + 0.07 * c))
    return way


def sunglasses():
    """Tortoiseshell and green glass, slightly too large."""
    def bowed(x, z, out=0.0):
        return x, 0.12 * x * x - out, z

    def shell(u, v, seed=0.0):
        blot = (math.sin(23 * u + 4 * math.sin(9 * v + seed)) + math.sin(31 * u + 7 * v + 2 * seed)
                + math.sin(11 * u - 5 * v + seed))
        return mix("#c9772a", "#34170d", min(1, max(0, round(0.45 + 0.4 * blot, 1)))) + " gloss"

    with at(0, 0, 0.66, turn=-24, tilt=-7):
        for hand in (-1, 1):
            inner, outer = _lens(hand), _lens(hand, 0.15)
            count, middle = len(inner) - 1, (0.8 * hand, 0.02)

            def rim(u, v):
                i, a = round(u * count), 2 * math.pi * v
                far = 0.5 - 0.5 * math.copysign(abs(math.cos(a)) ** 0.6, math.cos(a))
                x, z = (p + (q - p) * far for p, q in zip(inner[i], outer[i]))
                return bowed(x, z, 0.075 * math.sin(a))

            def glass(u, v, out=0.03):
                x, z = (m + (p - m) * 1.04 * v for m, p in zip(middle, inner[round(u * count)]))
                return bowed(x, z, out * (1 - v * v))

            canvas(rim, lambda u, v: shell(u, v, 2.0 * hand), count, 20)
            canvas(glass, lambda u, v: mix("#5aa880", "#0f3529", round(
                min(1, max(0, 0.48 + 1.0 * v * math.sin(2 * math.pi * u))), 2)) + " gloss", count, 24)
            for left, wide in ((-0.24, 0.13), (-0.04, 0.045)):  # what the lens mirrors
                canvas(lambda u, v: bowed(middle[0] + left + wide * u + 0.34 * (v - 0.5), middle[1] + 0.62 * (v - 0.5),
                                          0.05), lambda u, v: "#a9d9c0 enamel", 2, 10)
            way = curve([(1.5 * hand, 0.22, 0.3), (1.57 * hand, 0.4, 0.3), (1.52 * hand, 1.5, 0.26),
                         (1.46 * hand, 2.15, 0.2), (1.4 * hand, 2.5, -0.22)], 30)

            def arm(u, v):
                (x, y, z), a = way[round(u * (len(way) - 1))], 2 * math.pi * v
                return x + 0.045 * math.cos(a), y, z + (0.12 - 0.045 * min(1.0, 2 * u)) * math.sin(a)

            canvas(arm, lambda u, v: shell(1.6 * u, 0.2 * v, 5 + hand), len(way) - 1, 18)
            for dz in (-0.04, 0.04):
                ball(1.48 * hand, 0.16, 0.3 + dz, 0.026, GOLD, sides=12)
        tube([bowed(x, z) for x, z, _ in curve([(-0.24, 0.14, 0), (-0.1, 0.24, 0), (0.1, 0.24, 0), (0.24, 0.14, 0)])],
             0.075, "#7a3a18 gloss")


def pens():
    """Fountain pens in a stand, and the ink that stains."""
    box(0, 0, 0, 2.7, 1.1, 0.3, "#4a2416 gloss", 0.08)
    box(0, 0, 0.28, 2.5, 0.9, 0.05, GOLD, 0.02)
    cyl(-0.95, 0.05, 0.3, 0.34, 0.42, "#1d3f8a glass")
    cyl(-0.95, 0.05, 0.7, 0.2, 0.16, GOLD)
    for i, paint in enumerate(("#17181d gloss", "#a3142c gloss", "#0f5a48 gloss", "#22386b gloss")):
        with at(-0.35 + 0.42 * i, 0.1, 0.3, roll=6 + 6 * i, tilt=-10):
            lathe(0, 0, 0.0, [(0, 0), (0.07, 0.0), (0.12, 0.36), (0.13, 1.1), (0.14, 1.12), (0.14, 1.9), (0.08, 2.05),
                              (0, 2.06)],
                  paint, 24)
            ring(0, 0, 1.12, 0.14, 0.035, GOLD)
            tube([(0.15, -0.04, 1.95), (0.17, -0.04, 1.35)], 0.03, GOLD)
    with at(-0.1, -0.75, 0.1, turn=8, roll=90):
        lathe(0, 0, -0.9, [(0, 0), (0.1, 0.02), (0.13, 0.3), (0.13, 1.1), (0.1, 1.3), (0, 1.32)], "#f0e2c0 gloss", 24)
        ring(0, 0, 0.2, 0.13, 0.03, GOLD)
        panel([(-0.08, 0.4), (0.08, 0.4), (0.06, 0.62), (0, 0.9), (-0.06, 0.62)], -0.03, 0.05, GOLD, 0.01)


def _trunk(x, y, z, w, d, h, paint="#8a4f2a", trim="#d8a25a"):
    box(x, y, z, w, d, h, f"{paint} gloss", 0.08)
    for dx in (-0.3, 0.3):
        box(x + dx * w, y, z - 0.005, 0.13, d + 0.05, h + 0.03, trim, 0.03)
    box(x, y, z + 0.58 * h, w + 0.04, d + 0.04, 0.05, GOLD, 0.015)
    for a in (-1, 1):
        for c in (0, 1):
            box(x + a * (w / 2 - 0.07), y - d / 2 + 0.06, z + c * (h - 0.14), 0.2, 0.2, 0.15, GOLD, 0.03)
    box(x, y - d / 2 - 0.03, z + 0.48 * h, 0.2, 0.1, 0.2, GOLD, 0.03)
    tube(curve([(x - 0.2, y - d / 2 - 0.05, z + 0.34 * h), (x, y - d / 2 - 0.16, z + 0.26 * h),
                (x + 0.2, y - d / 2 - 0.05, z + 0.34 * h)]), 0.04, "#5a2f18")


def leather():
    """A tower of matching luggage; the top one is for hats."""
    _trunk(0, 0, 0, 2.5, 1.2, 1.1)
    _trunk(-0.15, 0, 1.13, 1.9, 1.0, 0.7)
    cyl(-0.25, 0, 1.86, 0.52, 0.5, "#8a4f2a gloss")
    cyl(-0.25, 0, 2.26, 0.55, 0.14, "#a8683a gloss")
    ring(-0.25, 0, 2.2, 0.55, 0.025, GOLD)
    with at(1.2, -0.75, 0, turn=-14):
        _trunk(0, 0, 0, 1.15, 0.5, 0.85, "#a8683a")
        tube(curve([(-0.25, 0, 0.85), (0, 0, 1.1), (0.25, 0, 0.85)]), 0.06, "#5a2f18")


def _handbag(x, y, paint, kind, s=1.0, turn=0):
    """A bag: boxy, quilted or round."""
    with at(x, y, 0, turn=turn, scale=s):
        if kind == "round":
            with at(0, 0, 0.72):
                panel(disc(0.72, 40), -0.2, 0.4, f"{paint} gloss", 0.1)
                ring(0, -0.2, 0, 0.6, 0.03, GOLD, True)
        else:
            panel([(-0.82, 0), (0.82, 0), (0.68, 1.06), (-0.68, 1.06)], -0.3, 0.6, f"{paint} gloss", 0.1)
            panel([(-0.7, 1.08), (0.7, 1.08), (0.66, 0.62), (0.3, 0.48), (-0.3, 0.48), (-0.66, 0.62)], -0.36, 0.12,
                  f"{mix(paint, '#ffffff', 0.1)} gloss", 0.04)
            if kind == "quilt":
                for i in range(-3, 4):
                    for lean in (-1, 1):
                        tube([(0.2 * i - 0.2 * lean, -0.315, 0.06), (0.2 * i + 0.1 * lean, -0.315, 0.5)], 0.014,
                             mix(paint, "#000000", 0.3))
        ball(0, -0.4, 0.56 if kind != "round" else 0.72, 0.1, GOLD, sides=16)
        high = 1.0 if kind != "round" else 1.3
        for depth in (-0.14, 0.14):
            tube(curve([(-0.38, depth, high), (-0.34, depth, high + 0.5), (0, depth, high + 0.66),
                        (0.34, depth, high + 0.5),
                        (0.38, depth, high)]), 0.05, GOLD if kind == "quilt" else mix(paint, "#000000", 0.25))


def handbags():
    """Three of the bags that the waiting list was for."""
    _handbag(-0.95, 0.35, "#e07a2c", "box", 1.1, -8)
    _handbag(1.0, 0.35, "#1f8a78", "round", 1.0, 8)
    _handbag(0.1, -0.7, "#e0508f", "quilt", 1.0, 0)


def _sneaker(paint, trim, sole=WHITE):
    """A high shoe that looks left."""
    flesh([(-1.05, 0, 0.34), (-0.6, 0, 0.4), (0.0, 0, 0.52), (0.6, 0, 0.5), (0.85, 0, 0.45)],
          (0.22, 0.31, 0.36, 0.36, 0.3),
          paint, 0.95)
    flesh([(0.5, 0, 0.5), (0.6, 0, 0.9), (0.62, 0, 1.2)], (0.34, 0.31, 0.3), paint, 0.85)
    prism([(0.99 * x, y) for x, y in rounded(2.5, 0.74, 0.36, 8)], 0, 0.22, sole, 0.07, -0.08)
    prism(rounded(2.52, 0.76, 0.36, 8), 0.08, 0.05, trim, 0.01, -0.08)
    ring(0.62, 0, 1.32, 0.23, 0.08, trim)
    for i in range(5):
        x = -0.42 + 0.17 * i
        tube(curve([(x, -0.2, 0.66 + 0.06 * i), (x + 0.02, 0, 0.86 + 0.07 * i), (x, 0.2, 0.66 + 0.06 * i)]), 0.035,
             WHITE)
    for hand in (-1, 1):
        with at(0.18, 0.34 * hand, 0.48, roll=18):
            panel([(-0.4, -0.05), (0.45, -0.12), (0.3, 0.1), (-0.2, 0.04)], -0.03, 0.06, trim, 0.02)


def sneakers():
    """A pair that has never met a pavement, on its box."""
    box(0, 0, 0, 2.9, 1.9, 0.85, "#f07a2c", 0.05)
    box(0, 0, 0.72, 3.0, 2.0, 0.26, "#fff3e0", 0.05)
    with at(0, 0.42, 0.98, turn=-4):
        _sneaker("#e0303a gloss", "#17181d gloss")
    with at(0.02, -0.5, 0.98, turn=6):
        _sneaker("#e0303a gloss", "#17181d gloss")


def cards():
    """Five trading cards, one of them gold."""
    paints = (("#2f6fd8", "#ffd23e"), ("#d8303a", "#ffffff"), ("#8a4fd0", "#7be0e8"), ("#1f9a58", "#ffe08a"))
    with standing(0, 0, 0):
        for i, (ground, mark) in enumerate((*paints, ("#f5b52e satin", "#fff3c8"))):
            with at(0, -0.6, 0.07 * i, turn=44 - 22 * i):
                with at(0, 1.55, 0):
                    prism(rounded(1.3, 1.85, 0.1), 0, 0.05, "#fffdf6 gloss", 0.015)
                    prism(rounded(1.12, 1.3, 0.05), 0.03, 0.035, ground, 0.0, 0, 0.17)
                    prism(disc(0.2, 20), 0.05, 0.03, "#e8b48c", 0.0, 0, 0.42)
                    prism([(-0.42, -0.42), (0.42, -0.42), (0.34, 0.08), (0.12, 0.2), (-0.12, 0.2), (-0.34, 0.08)], 0.05,
                          0.025,
                          mark, 0.0)
                    for hand in (-1, 1):
                        prism([(0.28 * hand, 0.08), (0.4 * hand, 0.0), (0.54 * hand, 0.52), (0.42 * hand, 0.56)], 0.05,
                              0.025,
                              mark, 0.0)
                    for k in range(3):
                        prism(star(5, 0.08, 0.035), 0.05, 0.03, "#e09a1c", 0.0, -0.24 + 0.24 * k, -0.7)


def comics():
    """A first issue: someone in a cape, catching a planet."""
    for i, (turn, paint) in enumerate(((-14, "#2f8fd8"), (-5, "#f0b02e"))):
        with standing(0.12 * i - 0.3, 0.2 - 0.1 * i, 1.25, turn=0):
            with at(turn=turn):
                prism(rounded(1.75, 2.4, 0.03), 0, 0.07, paint, 0.01)
    with standing(0.15, -0.05, 1.25):
        with at(turn=5):
            prism(rounded(1.75, 2.4, 0.03), 0, 0.08, "#d8242c gloss", 0.01)
            prism([(1.24 * x, 1.24 * y) for x, y in star(14, 0.66, 0.44)], 0.07, 0.02, "#ffd92e", 0.0, 0, -0.1)
            prism(rounded(1.6, 0.36, 0.03), 0.07, 0.02, "#ffffff", 0.0, 0, 0.95)
            for i in range(5):
                prism(star(5, 0.13, 0.06), 0.085, 0.02, "#d8242c", 0.0, -0.6 + 0.3 * i, 0.95)
            prism([(-0.1, 0.1), (0.2, 0.2), (0.75, -0.5), (0.3, -0.75), (0.0, -0.3)], 0.09, 0.02, "#8a1fd0", 0.0)
            prism([(-0.16, 0.16), (0.16, 0.16), (0.1, -0.4), (0.2, -0.9), (0.05, -0.9), (0, -0.5), (-0.08, -0.9),
                   (-0.24, -0.9),
                   (-0.12, -0.4)], 0.1, 0.03, "#1f5fd8", 0.0)
            for hand in (-1, 1):
                prism([(0.1 * hand, 0.14), (0.17 * hand, 0.05), (0.36 * hand, 0.42), (0.26 * hand, 0.46)], 0.1, 0.03,
                      "#1f5fd8",
                      0.0)
            prism(disc(0.12, 18), 0.11, 0.03, "#efb98c", 0.0, 0, 0.28)
            prism(disc(0.34, 28), 0.1, 0.05, "#1fae9a gloss", 0.02, 0, 0.68)


def _guitar(paint, plate):
    """An electric guitar, upright, its foot at the origin."""
    way = []
    for i in range(60):
        t = 2 * math.pi * i / 60
        r = 0.62 + 0.1 * math.cos(2 * t) + 0.1 * math.sin(t) * math.cos(t) - 0.12 * math.exp(-((t - 1.57) / 0.36) ** 2)
        way.append((r * math.cos(t) * (1.0 - 0.1 * math.sin(t)), 0.74 + 1.12 * r * math.sin(t)))
    panel(way, -0.1, 0.22, f"{paint} gloss", 0.06)
    panel([(0.62 * x + 0.06, 0.72 + 0.62 * (z - 0.72)) for x, z in way], -0.13, 0.06, plate, 0.015)
    box(0, -0.1, 1.1, 0.19, 0.12, 2.0, "#e0b070 gloss", 0.03)
    box(0, -0.17, 1.1, 0.17, 0.05, 1.95, "#3a2016", 0.01)
    for k in range(9):
        box(0, -0.2, 1.3 + 0.19 * k, 0.17, 0.02, 0.02, STEEL, 0.0)
    panel([(-0.1, 3.05), (0.1, 3.05), (0.2, 3.6), (-0.05, 3.72), (-0.16, 3.5)], -0.12, 0.1, "#e0b070 gloss", 0.02)
    for k in range(6):
        hand = 1 if k % 2 else -1
        ball(0.22 * hand, -0.06, 3.2 + 0.14 * (k // 2), 0.05, STEEL, sides=10)
    for z in (0.62, 0.86):
        box(0, -0.17, z, 0.36, 0.06, 0.1, STEEL, 0.02)
    box(0, -0.18, 0.38, 0.34, 0.08, 0.12, GOLD, 0.02)
    for k in range(4):
        tube([(0.04 * (k - 1.5), -0.23, 0.42), (0.035 * (k - 1.5), -0.2, 3.05)], 0.008, STEEL, sides=6)
    for x, z in ((0.36, 0.34), (0.46, 0.52)):
        cyl(x, -0.12, z, 0.05, 0.05, GOLD, sides=12)


def guitars():
    """Two guitars, crossed; the red one was thrown."""
    for roll, paint, plate, y in ((-24, "#1fa8b8", "#fff6e4", 0.25), (24, "#e0303a", "#17181d", -0.05)):
        with at(math.copysign(0.95, roll), y, 0.1, roll=-roll):
            _guitar(paint, plate)


def stamps():
    """A stamp whose aeroplane flies upside down."""
    for turn, x, y, z, s, ground, ink in ((12, -0.75, 0.2, 1.05, 0.62, "#3f9a6a", "#fff3d0"),
                                          (0, 0.25, -0.1, 1.25, 1.0, "#d8404a", "#2a4fa0")):
        with standing(x, y, z):
            with at(turn=turn, scale=s):
                edge = []
                for side, (w, h) in enumerate(((2.0, 2.4), (2.4, 2.0), (2.0, 2.4), (2.4, 2.0))):
                    count = 10 if side % 2 == 0 else 12
                    for i in range(count * 4):
                        t = -w / 2 + w * (i + 0.5) / (count * 4)
                        dip = 0.07 * max(0.0, math.sin(2 * math.pi * (i + 0.5) / 4 + 0.4))
                        c, q = ((1, 0), (0, 1), (-1, 0), (0, -1))[side]
                        a, b = t, -h / 2 + dip
                        edge.append((a * c - b * q, a * q + b * c))
                prism(edge, 0, 0.08, "#fffaf0", 0.0)
                prism(rounded(1.62, 2.02, 0.03), 0.06, 0.03, ground, 0.0)
                prism(rounded(1.36, 1.72, 0.02), 0.08, 0.02, "#fff3e0", 0.0)
                with at(0, 0.1, 0.1, turn=170):
                    prism([(0.6 * math.cos(a), 0.11 * math.sin(a)) for a in [2 * math.pi * k / 24 for k in range(24)]],
                          0, 0.04,
                          ink, 0.01)
                    for y2 in (-0.2, 0.22):
                        prism(rounded(0.28, 0.86, 0.08), 0.0 + 0.1 * y2, 0.04, ink, 0.01, -0.14, y2 * 0.3)
                    prism([(0.42, 0), (0.62, 0.32), (0.5, 0.0)], 0.02, 0.04, ink, 0.0)
                    box(-0.62, 0, 0.01, 0.04, 0.5, 0.04, ink, 0.0)
                prism(disc(0.12, 18), 0.1, 0.03, ground, 0.0, -0.5, -0.66)


def books():
    """First editions in leather, and one of them open."""
    for i, (paint, w, h, turn) in enumerate((("#7a1f2c", 2.2, 0.4, 3), ("#1f4a3c", 2.0, 0.34, -6),
                                             ("#22386b", 2.1, 0.42, 5),
                                             ("#a8682a", 1.8, 0.32, -3))):
        with at(0, 0, sum((0.4, 0.34, 0.42)[:i]), turn=turn):
            box(0, 0, 0, w, 1.5, h, f"{paint} gloss", 0.05)
            box(0.06, 0.0, 0.05, w - 0.02, 1.44, h - 0.1, "#f4e6c8", 0.02)
            for x in (-0.36, 0.0, 0.36):
                box(x * w, -0.74, 0.0, 0.06, 0.08, h, GOLD, 0.02)
            box(0, -0.76, 0.3 * h, 0.3 * w, 0.05, 0.4 * h, GOLD, 0.01)
    with at(0.05, -0.05, 1.5, turn=-6):
        for hand in (-1, 1):
            with at(roll=-8 * hand):
                box(0.55 * hand, 0, 0, 1.1, 1.4, 0.07, "#5a2a16 gloss", 0.02)
                box(0.53 * hand, 0, 0.06, 1.0, 1.3, 0.1, "#fff6e0", 0.03)
                for k in range(6):
                    box(0.54 * hand, 0.46 - 0.18 * k, 0.155, 0.72 - 0.2 * (k == 5), 0.035, 0.01, "#8a7a66", 0.0)
        box(0.15, -0.45, 0.16, 0.12, 0.9, 0.02, RED, 0.0)


def moonrock():
    """Small, grey and far from home, under a lamp of its own."""
    lathe(0, 0, 0, [(0, 0), (1.0, 0), (1.0, 0.14), (0.86, 0.24), (0, 0.24)], "#1d2128 gloss", 48)
    ring(0, 0, 0.2, 0.92, 0.04, GOLD)
    for i in range(3):
        a = 2 * math.pi * i / 3 + 0.5
        tube(curve([(0.3 * math.cos(a), 0.3 * math.sin(a), 0.2), (0.36 * math.cos(a), 0.36 * math.sin(a), 0.55),
                    (0.62 * math.cos(a), 0.62 * math.sin(a), 0.86)]), 0.045, GOLD)
    chance = random.Random(4)
    ball(0, 0, 1.3, 0.76, "#83878f", 0.9)
    for _ in range(15):  # lumps first, then the craters between them
        out = [chance.uniform(-1, 1) for _ in range(3)]
        far = 0.6 / math.hypot(*out)
        ball(far * out[0], far * out[1], 1.3 + far * out[2], 0.22, chance.choice(("#8f939a", "#7b7f87")), 0.9, 14)
    for x, z, r in ((-0.3, 0.35, 0.19), (0.3, 0.1, 0.15), (-0.12, -0.25, 0.13), (0.25, 0.55, 0.1), (-0.6, -0.05, 0.1)):
        out = (x, -math.sqrt(1 - x * x - z * z), z)
        with facing(0.79 * out[0], 0.79 * out[1], 1.3 + 0.73 * out[2], out):
            ring(0, 0, 0, r, 0.035, "#a4a8ae")
            prism(disc(r, 24), -0.08, 0.1, "#565a62", 0.0)


def fossil():
    """The head that people agree beneath."""
    bone, dark = "#e2cfa4", "#5a4530"
    box(0.2, 0, 0, 1.9, 1.0, 0.24, "#2a2420 gloss", 0.05)
    tube([(0.55, 0, 0.2), (0.5, 0, 1.2)], 0.07, "#2a2420 gloss")
    flesh([(1.15, 0, 1.9), (0.7, 0, 1.98), (0.1, 0, 1.9), (-0.6, 0, 1.72), (-1.25, 0, 1.55)],
          (0.3, 0.5, 0.42, 0.33, 0.2), bone,
          0.72)
    flesh([(1.0, 0, 1.42), (0.3, 0, 1.0), (-0.4, 0, 0.88), (-1.05, 0, 0.94)], (0.2, 0.2, 0.16, 0.12), bone, 1.5)
    for hand in (-1, 1):
        ball(0.42, 0.28 * hand, 2.06, 0.19, dark, sides=18)
        ring(0.42, 0.33 * hand, 2.06, 0.2, 0.05, bone, True)
        flesh([(-0.3, 0.24 * hand, 1.84), (-0.08, 0.28 * hand, 1.88)], (0.1, 0.11), dark, 0.6)
        ball(-1.12, 0.15 * hand, 1.66, 0.06, dark, sides=10)
        flesh([(0.95, 0.3 * hand, 1.8), (1.05, 0.3 * hand, 1.3)], (0.12, 0.14), bone)
        for i in range(9):
            x = -1.2 + 0.185 * i
            size = 0.17 + 0.12 * math.sin(2.3 * i) ** 2
            with at(x, 0.2 * hand, 1.46 + 0.02 * i, tilt=180):
                lathe(0, 0, 0, [(0, 0), (0.065, 0), (0.04, 0.6 * size), (0, size * 1.5)], "#fff6e0", 10)
            lathe(x + 0.08, 0.2 * hand, 1.0 + 0.018 * i, [(0, 0), (0.055, 0), (0.03, 0.5 * size), (0, size * 1.2)],
                  "#fff6e0", 10)


def coffee_rare():
    """Enough for ten cups, in a jar with a golden lid."""
    lathe(0, 0, 0, soft([(0, 0), (0.72, 0.0), (0.82, 0.14), (0.82, 1.2), (0.6, 1.42), (0.56, 1.5)]), "#6b3a1e gloss",
          40)
    cyl(0, 0, 1.46, 0.64, 0.3, GOLD, edge=0.06)
    ball(0, 0, 1.82, 0.12, GOLD, sides=16)
    with standing(0, -0.8, 0.7):
        prism(rounded(0.94, 0.7, 0.1), -0.06, 0.1, "#fff3dc", 0.02)
        prism([(0.26 * math.cos(a), 0.18 * math.sin(a)) for a in [2 * math.pi * i / 24 for i in range(24)]], 0.02, 0.06,
              "#8a4a24 gloss", 0.02)
        tube(curve([(-0.2, -0.02, 0.09), (0, 0.04, 0.09), (0.2, 0.0, 0.09)]), 0.02, "#3a1c0e")
    chance = random.Random(2)
    for i in range(26):
        a = chance.uniform(math.pi * 0.95, math.pi * 2.15)
        r = chance.uniform(0.95, 1.5)
        with at(r * math.cos(a), r * math.sin(a), 0.1, turn=chance.uniform(0, 180)):
            puff(0, 0, 0, 0.3, 0.2, 0.18, ("#7a4020 gloss", "#5a2c14 gloss")[i % 2], 0.9, 0.9, 14)
            box(0, 0, 0.07, 0.26, 0.025, 0.03, "#2f160a", 0.0)


def espresso():
    """It hisses, it leaks, it closes deals."""
    box(0, 0, 0, 1.9, 1.4, 0.24, "#3a2016 gloss", 0.06)
    box(0, 0, 0.22, 1.7, 1.2, 0.1, SATIN_GOLD, 0.03)
    cyl(0, 0.1, 0.3, 0.5, 1.5, COPPER)
    for z in (0.42, 1.05, 1.68):
        ring(0, 0.1, z, 0.51, 0.05, GOLD)
    lathe(0, 0.1, 1.78, soft([(0.54, 0), (0.5, 0.2), (0.3, 0.46), (0.1, 0.56), (0, 0.58)]), COPPER, 48)
    lathe(0, 0.1, 2.32, [(0, 0), (0.1, 0), (0.05, 0.12), (0.13, 0.26), (0, 0.42)], GOLD)
    for x in (-0.62, 0.62):
        tube([(0.4 * math.copysign(1, x), 0, 1.3), (x, -0.3, 1.3)], 0.08, GOLD)
        cyl(x, -0.32, 1.08, 0.17, 0.26, GOLD)
        tube([(x, -0.34, 1.12), (x, -0.95, 1.05)], 0.06, "#2a1a14 gloss")
        tube([(x, -0.32, 1.32), (x, -0.32, 1.9)], 0.045, GOLD)
        ball(x, -0.32, 1.95, 0.1, "#b8142c gloss", sides=16)
        with at(x, -0.35, 0.32, scale=0.22):
            things.cup(saucer=True)
    with standing(0, -0.42, 1.4):
        cyl(0, 0, -0.04, 0.19, 0.1, GOLD)
        cyl(0, 0, 0.04, 0.15, 0.04, WHITE, sides=24)
        box(0.03, 0.03, 0.08, 0.02, 0.14, 0.02, RED, 0.0)


def cigars():
    """An open humidor of cedar."""
    box(0, 0, 0, 2.6, 1.6, 0.75, "#6b2f16 gloss", 0.06)
    box(0, 0, 0.66, 2.36, 1.36, 0.12, "#d89a5a", 0.02)
    for i in range(9):
        with at(-0.98 + 0.245 * i, -0.58, 0.84, tilt=-90):
            cyl(0, 0, 0, 0.115, 1.16, "#7a4a26", edge=0.06, sides=20)
            cyl(0, 0, 0.72, 0.122, 0.16, ("#d8242c", GOLD)[i % 2], edge=0.0, sides=20)
    with at(0, 0.8, 0.76, tilt=-14):
        box(0, 0.1, 0, 2.6, 0.2, 1.4, "#6b2f16 gloss", 0.06)
        box(0, -0.02, 0.12, 2.3, 0.06, 1.15, "#d89a5a", 0.02)
        panel(disc(0.3, 28), -0.1, 0.08, GOLD, 0.02, z=0.7)
        panel(disc(0.22, 28), -0.13, 0.06, WHITE, 0.0, z=0.7)
    box(0, -0.84, 0.4, 0.3, 0.1, 0.24, GOLD, 0.04)


def coins_rare():
    """Coins that have retired from being spent, on velvet."""
    with at(0, 0, 0.1, tilt=32):
        box(0, 0, 0, 3.0, 2.1, 0.24, "#4a2416 gloss", 0.06)
        box(0, 0, 0.2, 2.8, 1.9, 0.06, "#22305f", 0.02)
        for i in range(12):
            x, y = -0.99 + 0.66 * (i % 4), 0.6 - 0.6 * (i // 4)
            metal = (GOLD, PLATINUM, BRONZE, GOLD, COPPER, GOLD, PLATINUM, GOLD, GOLD, BRONZE, GOLD, PLATINUM)[i]
            cyl(x, y, 0.25, 0.25, 0.06, metal, edge=0.02, sides=10 + 6 * (i % 3))
            ring(x, y, 0.31, 0.2, 0.018, metal, sides=6)
            with at(x, y, 0.3, scale=0.12):
                prism((star(5), disc(0.8, 6), star(8, 1, 0.6),
                       [(-0.7, -0.8), (0.7, -0.8), (0.9, 0.7), (0.35, 0.1), (0, 0.95),
                                                               (-0.35, 0.1), (-0.9, 0.7)])[i % 4], 0, 0.35, metal, 0.0)


def silver_vault():
    """Bankers go in to look and come out kinder."""
    steel = "#6f7a86 satin"
    box(0, 0.4, 0, 2.6, 1.5, 2.5, steel, 0.1)
    box(0, -0.32, 0.2, 2.1, 0.12, 2.1, "#1d2430", 0.03)
    box(0, -0.36, 1.2, 2.1, 0.1, 0.08, STEEL, 0.02)
    for i in range(5):
        for k in range(3 - i % 2):
            box(-0.78 + 0.39 * i, -0.42, 0.22 + 0.26 * k, 0.34, 0.2, 0.22, SILVER, 0.04)
    for x, h in ((-0.6, 0.7), (0.6, 0.7)):
        lathe(x, -0.46, 1.28, [(0, 0), (0.2, 0), (0.05, 0.1), (0.05, 0.3), (0.22, 0.46), (0.24, h), (0.2, h), (0, 0.5)],
              SILVER, 28)
    lathe(0, -0.46, 1.28, soft([(0, 0), (0.24, 0.02), (0.3, 0.3), (0.16, 0.52), (0, 0.62)]), SILVER, 28)
    tube(curve([(0.22, -0.46, 1.5), (0.42, -0.46, 1.7), (0.4, -0.46, 1.9)]), 0.05, SILVER)
    with at(1.3, -0.35, 0, turn=52):
        box(1.15, 0, 0.1, 2.2, 0.3, 2.3, steel, 0.08)
        with standing(1.15, -0.2, 1.25):
            ring(0, 0, 0, 0.42, 0.06, GOLD)
            for turn in (0, 60, 120):
                with at(turn=turn):
                    tube([(-0.42, 0, 0), (0.42, 0, 0)], 0.045, GOLD)
            cyl(0, 0, -0.05, 0.14, 0.14, GOLD, sides=24)


def coll_cellar():
    """A cask, its bottles, and no sommelier."""
    with at(0.5, 0.4, 1.0, tilt=90):
        lathe(0, 0, -1.0, soft([(0, 0), (0.74, 0.0), (0.96, 0.6), (1.0, 1.0), (0.96, 1.4), (0.74, 2.0), (0, 2.0)]),
              "#a8642f", 40)
        for z, r in ((-0.82, 0.83), (-0.42, 0.97), (0.42, 0.97), (0.82, 0.83)):
            cyl(0, 0, z - 0.06, r, 0.12, "#3a3f46 satin", edge=0.02)
        cyl(0, 0, 0.94, 0.68, 0.08, "#c98a4c", edge=0.02)
        cyl(0, -0.3, 1.0, 0.09, 0.3, GOLD, sides=16)
    for x in (0.0, 1.0):
        box(x, 0.4, 0, 0.26, 1.6, 0.34, "#5a3018", 0.04)
    for x, y, glass, label in ((-1.0, 0.2, "#1f4a2c glass", "#fff3dc"), (-0.62, -0.5, "#5a1420 glass", "#f0c860"),
                               (-1.35, -0.55, "#22301c glass", "#ffffff")):
        lathe(x, y, 0, soft([(0, 0), (0.24, 0.0), (0.26, 0.1), (0.26, 1.0), (0.1, 1.3), (0.09, 1.7), (0.12, 1.74),
                             (0, 1.76)]), glass,
              28)
        cyl(x, y, 0.35, 0.268, 0.42, label, edge=0.0, sides=28)
        cyl(x, y, 1.42, 0.115, 0.34, "#a3142c gloss", edge=0.02, sides=20)
    with at(0.45, -1.05, 0, scale=0.62):
        lathe(0, 0, 0, [(0, 0), (0.42, 0), (0.06, 0.08), (0.05, 0.8), (0.3, 1.0), (0.5, 1.4), (0.44, 1.95), (0, 1.5)],
              "#d8e8ee gloss",
              32)
        lathe(0, 0, 1.0, [(0, 0), (0.28, 0.05), (0.46, 0.42), (0.45, 0.6), (0, 0.6)], "#8a1428 gloss", 32)
