"""Watches, part by part: cases, bezels, dials, hands and straps, drawn flat with twelve o'clock at +y.

The case measures 1.3 in radius and the dial 1.0; the dial's face lies at the height `FACE`.
"""
import math

from forms import at, ball, box, curve, cyl, lathe, prism, ring, rounded, star, tube
from people import mix
from treasures import COPPER, GOLD, PLATINUM, SATIN_GOLD, SATIN_STEEL, STEEL, gem, strip

FACE = 0.12
INK, IVORY, NIGHT = "#20242c", "#fbf3e2", "#16244f"


def around(hour, r=1.0):
    """The point at a distance from the middle in the direction of an hour."""
    a = math.radians(90 - 30 * hour)
    return r * math.cos(a), r * math.sin(a)


# Straps: they bend away behind the case, as on a cushion.

_BEND = [(0.86, -0.12), (1.16, -0.2), (1.38, -0.46), (1.48, -0.85), (1.5, -1.35)]


def leather(paint="#5a2f1a", stitch="#e9d3ae", wide=1.32, scales=False, holes=False):
    """A padded strap with its seams; `scales` makes it crocodile, `holes` a racing strap."""
    for hand in (-1, 1):
        way = [(hand * y, z) for y, z in _BEND]
        strip(way, wide, 0.2, paint, 0.88)
        line = curve([(0, *p) for p in way], 8)
        if stitch:
            for side in (-1, 1):
                for k in range(2, len(line) - 2, 2):
                    a, b = line[k], line[k + 1]
                    x = side * (wide / 2 - 0.1) * (1 - 0.12 * k / len(line))
                    tube([(x, a[1] * 1.002, a[2] + 0.105), (x, b[1] * 1.002, b[2] + 0.105)], 0.02, stitch, sides=6)
        if scales:
            for k in range(3, len(line), 4):
                y, z = line[k][1:]
                tube([(-0.42 * wide, y + 0.012 * hand, z + 0.096), (0.42 * wide, y + 0.012 * hand, z + 0.096)], 0.016,
                     "#1c1210", sides=6)
        if holes:
            for k in (9, 14, 19):
                for x in (-0.3, 0, 0.3):
                    ball(x, line[k][1], line[k][2] + 0.085, 0.06, "#14161a", 0.5, 10)


def bracelet(metal=STEEL, middle=None, wide=1.34, stones=None, links=6):
    """Three rows of metal links, the middle one perhaps of another metal or set with stones."""
    middle = middle or metal
    for hand in (-1, 1):
        line = curve([(0, hand * y, z) for y, z in _BEND], 12)
        step = (len(line) - 1) / links
        for i in range(links):
            a, b = line[round(i * step)], line[min(len(line) - 1, round((i + 1) * step))]
            slope = math.degrees(math.atan2(b[2] - a[2], b[1] - a[1]))
            if hand < 0:
                slope -= 180
            w = wide * (1 - 0.02 * i)
            with at(0, (a[1] + b[1]) / 2, (a[2] + b[2]) / 2, tilt=slope):
                size = math.dist(a, b) * 0.94
                for x, part, paint in ((-0.36 * w, 0.27 * w, metal), (0, 0.42 * w, middle),
                                       (0.36 * w, 0.27 * w, metal)):
                    box(x, 0, -0.11, part, size, 0.2 if x else 0.23, paint, 0.06)
                    if stones:
                        for k in (-1, 1) if x == 0 else (0,):
                            gem(x + 0.1 * w * k, 0, 0.13, 0.1, stones, "square", seed=i + k)


# Cases and what surrounds the dial.


def case(metal=STEEL, shape="round", lugs=True, crown=None, buttons=0, r=1.3):
    """The body of a watch with its lugs, crown and the chronograph's buttons."""
    if shape == "round":
        lathe(0, 0, -0.26, [(0, 0), (r - 0.16, 0), (r - 0.02, 0.1), (r, 0.2), (r - 0.02, 0.3), (r - 0.1, 0.37),
                            (r - 0.16, 0.39), (1.02, 0.39), (1.02, 0.3), (0, 0.3)], metal, 72)
    else:
        outline = {"cushion": rounded(2.5, 2.5, 0.7, 10), "tank": rounded(2.1, 2.62, 0.22),
                   "octagon": [(1.38 * math.cos(math.radians(22.5 + 45 * i)),
                                1.38 * math.sin(math.radians(22.5 + 45 * i)))
                               for i in range(8)],
                   "barrel": barrel(1.0, 1.36)}[shape]
        prism(outline, -0.26, 0.32, metal, 0.09)
    if lugs:
        for x in (-0.76, 0.76):
            for hand in (-1, 1):
                tube(curve([(x, 0.8 * hand, -0.12), (x, 1.14 * hand, -0.1), (x, 1.36 * hand, -0.34)]), 0.13, metal,
                     taper=0.8)
    crown = crown or metal
    edge = 1.06 if shape in ("tank", "barrel") else r
    with at(edge - 0.03, 0, -0.08, roll=90):
        cyl(0, 0, 0, 0.14, 0.2, crown, sides=20)
        for i in range(12):
            a = math.pi * i / 6
            tube([(0.14 * math.cos(a), 0.14 * math.sin(a), 0.03), (0.14 * math.cos(a), 0.14 * math.sin(a), 0.18)], 0.02,
                 crown, sides=6)
    for i in range(buttons):
        turn = (34, -34, 60, -60)[i]
        with at(turn=turn):
            with at(edge - 0.06, 0, -0.08, roll=90):
                cyl(0, 0, 0, 0.07, 0.16, crown, sides=14)
                cyl(0, 0, 0.14, 0.11, 0.08, crown, sides=16)


def barrel(wide, tall):
    """The outline of a case that swells in its middle."""
    right = [(wide * (0.78 + 0.22 * math.cos(math.radians(a)) ** 1.2 if abs(a) < 90 else 0.78),
              tall * math.sin(math.radians(a))) for a in range(-75, 76, 10)]
    return right + [(-x, y) for x, y in reversed(right)]


def plain(metal=STEEL):
    """A polished round bezel."""
    lathe(0, 0, 0.1, [(1.0, 0), (1.24, 0), (1.22, 0.06), (1.1, 0.13), (1.02, 0.12), (1.0, 0.06)], metal, 72)


def fluted(metal=GOLD):
    """A bezel of many small ridges."""
    plain(metal)
    for i in range(60):
        with at(turn=6 * i):
            tube([(1.05, 0, 0.21), (1.21, 0, 0.13)], 0.035, metal, sides=6)


def scaled(paint, mark="#f4f4ee", metal=STEEL, halves=None, dots=False):
    """A coloured ring with a scale; `halves` paints its lower part differently."""
    lathe(0, 0, 0.08, [(1.0, 0), (1.28, 0), (1.29, 0.05), (1.25, 0.1), (1.0, 0.13)], metal, 72)
    for i in range(48):
        a, b = math.radians(7.5 * i), math.radians(7.5 * (i + 1.02))
        ground = halves if halves and 24 <= i < 48 else paint
        prism([(s * math.cos(t), s * math.sin(t)) for s, t in ((1.03, a), (1.23, a), (1.23, b), (1.03, b))], 0.16,
              0.055,
              f"{ground} gloss", 0.0)
    for i in range(12):
        x, y = around(i, 1.13)
        if i == 0:
            prism([(x - 0.09, y + 0.07), (x + 0.09, y + 0.07), (x, y - 0.09)], 0.2, 0.03, mark, 0.0)
        elif dots:
            cyl(x, y, 0.2, 0.045, 0.03, mark, sides=12)
        else:
            with at(x, y, 0, turn=-30 * i):
                box(0, 0, 0.2, 0.035 if i % 3 else 0.06, 0.12, 0.03, mark, 0.0)


def jewelled(stones, metal=PLATINUM, cut="square", count=32, size=0.1):
    """A bezel of stones; several names of stones are set in turn, in equal shares of the ring."""
    plain(metal)
    for i in range(count):
        x, y = around(12 * i / count, 1.13)
        with at(x, y, 0.2, turn=-360 * i / count):
            gem(0, 0, 0, size, stones[i * len(stones) // count], cut, seed=i)


# Dials and hands.


def dial(paint, shine=True, r=1.02):
    """The face, with the fine rays of a brushed dial."""
    cyl(0, 0, FACE - 0.06, r, 0.06, f"{paint} gloss" if " " not in paint else paint, edge=0.0, sides=64)
    if shine:
        light = mix(paint.split()[0], "#ffffff", 0.14)
        for i in range(28):
            a, b = math.radians(360 * i / 28), math.radians(360 * (i + 0.5) / 28)
            prism([(0, 0), (0.99 * r * math.cos(a), 0.99 * r * math.sin(a)), (0.99 * r * math.cos(b),
                                                                             0.99 * r * math.sin(b))],
                  FACE - 0.002, 0.004, f"{light} gloss", 0.0)


def marks(paint=GOLD, kind="baton", r=0.84, skip=(), ticks=None):
    """The twelve marks of the hours and perhaps the minutes' ticks."""
    for i in range(12):
        if i in skip:
            continue
        x, y = around(i, r)
        with at(x, y, FACE, turn=-30 * i):
            if kind == "dot":
                cyl(0, 0, 0, 0.075 if i % 3 else 0.1, 0.04, paint, sides=16)
            elif kind == "gem":
                gem(0, 0, 0.02, 0.075, paint, "round", 8, seed=i)
            elif kind == "dart":
                prism([(-0.05, 0.12), (0.05, 0.12), (0, -0.15)], 0, 0.04, paint, 0.008)
            else:
                box(0, 0, 0, 0.05 if i % 3 else 0.08, 0.22, 0.04, paint, 0.012)
    if ticks:
        for i in range(60):
            x, y = around(i / 5, 0.965)
            with at(x, y, FACE, turn=-6 * i):
                box(0, 0, 0, 0.014, 0.045, 0.012, ticks, 0.0)


def hand(hour, long, wide, paint, z=0.06, tail=0.14, kind="dart"):
    """One hand that points to an hour."""
    with at(0, 0, FACE + z, turn=-30 * hour):
        if kind == "dart":
            prism([(0, -tail), (wide, 0.2 * long), (0, long), (-wide, 0.2 * long)], 0, 0.03, paint, 0.006)
        else:
            prism([(-0.6 * wide, -tail), (0.6 * wide, -tail), (0.6 * wide, long), (-0.6 * wide, long)], 0, 0.03, paint,
                  0.006)


def hands(paint=GOLD, second=None, kind="dart"):
    """The hands at ten past ten."""
    hand(10.17, 0.5, 0.075, paint, kind=kind)
    hand(2.05, 0.78, 0.06, paint, 0.09, kind=kind)
    if second:
        hand(7.05, 0.84, 0.016, second, 0.12, 0.24, "rod")
    cyl(0, 0, FACE + 0.05, 0.06, 0.1, second or paint, sides=16)


def small(hour, far=0.5, r=0.27, paint=IVORY, rim=GOLD, needle=INK, at_hour=1.5):
    """A small dial within the dial."""
    x, y = around(hour, far)
    cyl(x, y, FACE - 0.02, r, 0.035, f"{paint} gloss", edge=0.0, sides=36)
    ring(x, y, FACE + 0.015, r, 0.018, rim, sides=6)
    for i in range(12):
        dx, dy = around(i, 0.8 * r)
        with at(x + dx, y + dy, FACE + 0.01, turn=-30 * i):
            box(0, 0, 0, 0.014, 0.05, 0.012, needle, 0.0)
    with at(x, y, 0):
        hand(at_hour, 0.72 * r, 0.028, needle, 0.02, 0.06)


def date(hour=3, far=0.62):
    """The window of the date."""
    x, y = around(hour, far)
    box(x, y, FACE - 0.01, 0.3, 0.22, 0.04, GOLD, 0.02)
    box(x, y, FACE + 0.0, 0.25, 0.17, 0.04, "#ffffff", 0.0)
    for dx in (-0.05, 0.05):
        box(x + dx, y, FACE + 0.02, 0.05, 0.1, 0.025, INK, 0.0)


def moon(hour=6, far=0.46, r=0.36):
    """The window in which the moon wanders through the stars."""
    x, y = around(hour, far)
    with at(x, y, FACE):
        half = [(r * math.cos(math.radians(a)), r * math.sin(math.radians(a))) for a in range(0, 181, 10)]
        prism(half, -0.02, 0.03, f"{NIGHT} gloss", 0.0)
        tube([(a, b, 0.015) for a, b in half], 0.022, GOLD, True, 8)
        cyl(0.02 * r, 0.46 * r, 0.0, 0.34 * r, 0.03, "#ffe6a0 satin", edge=0.005, sides=24)
        for dx, dy, s in ((-0.58, 0.4, 0.09), (0.6, 0.42, 0.1), (-0.36, 0.75, 0.07), (0.4, 0.78, 0.07),
                          (0.72, 0.16, 0.06)):
            prism(star(4, s * r * 1.4, s * r * 0.5), 0.0, 0.02, "#ffe6a0", 0.0, dx * r, dy * r)


def cog(x, y, z, r, metal=SATIN_GOLD, teeth=18, spokes=4, h=0.05):
    """A wheel of the movement, with a jewel for its bearing."""
    with at(x, y, z):
        tube([(0.86 * r * math.cos(a), 0.86 * r * math.sin(a), h / 2) for a in
              [2 * math.pi * i / 40 for i in range(40)]], 0.1 * r, metal, True, 8)
        for i in range(teeth):
            a = 2 * math.pi * i / teeth
            with at(0.98 * r * math.cos(a), 0.98 * r * math.sin(a), 0, turn=math.degrees(a)):
                box(0, 0, 0, 0.14 * r, 0.13 * r, h, metal, 0.004)
        for i in range(spokes):
            with at(turn=180 * i / spokes * 2):
                box(0.42 * r, 0, 0, 0.84 * r, 0.12 * r, h, metal, 0.006)
        cyl(0, 0, 0, 0.2 * r, 1.3 * h, metal, sides=16)
        ball(0, 0, 1.3 * h, 0.11 * r, "#e0245a gloss", 0.6, 12)


def tourbillon(x=0.0, y=-0.48, r=0.4, metal=GOLD):
    """The turning cage in its own round window."""
    cyl(x, y, FACE - 0.02, r, 0.03, "#1a2030", edge=0.0, sides=40)
    ring(x, y, FACE + 0.02, r, 0.035, metal, sides=8)
    cog(x, y, FACE + 0.0, 0.72 * r, SATIN_GOLD, 20, 5)
    for i in range(3):
        a = math.radians(90 + 120 * i)
        tube([(x, y, FACE + 0.11), (x + 0.92 * r * math.cos(a), y + 0.92 * r * math.sin(a), FACE + 0.08)], 0.035, metal,
             sides=8)
    ball(x, y, FACE + 0.13, 0.07, "#e0245a gloss", 0.7, 14)


def movement(metal=SATIN_GOLD, other=SATIN_STEEL, ground="#2a303c"):
    """The open works in place of a dial."""
    cyl(0, 0, FACE - 0.16, 1.02, 0.04, ground, edge=0.0, sides=64)
    for i, (x, y, r) in enumerate(((-0.42, 0.44, 0.42), (0.44, 0.5, 0.33), (0.52, -0.22, 0.36), (-0.5, -0.36, 0.34),
                                   (0.04, -0.62, 0.28), (0.0, 0.08, 0.22))):
        cog(x, y, FACE - 0.11 + 0.03 * (i % 2), r, (metal, other, COPPER)[i % 3], 16 + 4 * (i % 2), 3 + i % 3)
    for a, b in ((-150, 20), (60, -95), (130, -40)):
        p, q = ((0.98 * math.cos(math.radians(t)), 0.98 * math.sin(math.radians(t)), FACE) for t in (a, b))
        tube(curve([p, (0.12, 0.05, FACE + 0.0), q]), 0.035, other, sides=8)
