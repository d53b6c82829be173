"""Furniture of bedrooms, dressing rooms, kitchens and baths."""
import math
import random

from forms import at, ball, band, box, canvas, curve, cyl, disc, grown, lathe, panel, prism, puff, ring, tube
from household import (BRASS, CEDAR, EBONY, INK, MARBLE, OAK, SNOW, WALNUT, bed, blocks, bottle, chest, cushion,
                       frame_furniture, fruit, glass_case, handle, knob, lamp, leaf, legs, marble, mug, pot,
                       rack, stool, tufted, vase)
from people import mix

FOLDER = "luxuries_modern"


def frame(_key):
    frame_furniture()


# Beds


def furn_bed_ivory():
    """A cream bed with a deep buttoned head."""
    def head():
        with at(0, 0, 0.1):
            box(0, 0.06, 0, 2.24, 0.1, 1.24, "#e6d6bd", 0.05)
            with at(0, -0.03, 0.22):
                tufted(2.16, 1.0, 9, 4, "#f0e3cd", 0.15, BRASS)
    bed("#eadbc3", "#fbf8f1", "#f0e2d0", "#d9b48a", head=head, trim=BRASS)


def furn_bed_ebony():
    """A black platform bed with a lit headboard of ribs."""
    def head():
        box(0, 0.04, 0, 2.7, 0.08, 0.96, EBONY, 0.02)
        for i in range(34):
            box((i - 16.5) * 0.08, -0.02, 0.05, 0.055, 0.05, 0.9, mix(EBONY, "#8a5634", 0.3), 0.015)
        box(0, 0.03, 0.96, 2.66, 0.04, 0.02, "#ffd48a glow", 0.004)
        for hand in (-1, 1):
            box(hand * 1.2, -0.26, 0.36, 0.34, 0.44, 0.05, EBONY, 0.012)
            lamp(hand * 1.2, -0.24, 0.41, 0.62)
    bed(EBONY, "#e9e6e2", "#34476a", "#c9974a", head=head, trim=INK)


def _posts(wood, trim, high, w=2.1, d=2.16):
    """Four turned posts and the rails that join their heads."""
    for sx in (-1, 1):
        for sy in (-1, 1):
            x, y = sx * w / 2, sy * d / 2
            lathe(x, y, 0, [(0, 0), (0.065, 0), (0.065, 0.34), (0.038, 0.42), (0.062, 0.56), (0.03, 0.7),
                            (0.026, high - 0.1), (0.05, high - 0.05), (0.03, high), (0, high)], wood, 20)
            ball(x, y, high + 0.05, 0.05, trim, sides=16)
    for side in (-1, 1):
        box(0, side * d / 2, high - 0.05, w, 0.05, 0.05, wood, 0.015)
        box(side * w / 2, 0, high - 0.05, 0.05, d, 0.05, wood, 0.015)


def _swag(ends, deep, wide, paint, folds=9):
    """Thin cloth hung over two bars, which sags between them; `ends` are their (y, z)."""
    (y0, z0), (y1, z1) = ends

    def place(u, v):
        fold = 0.012 * math.sin(2 * math.pi * folds * u)
        return (u - 0.5) * wide, y0 + (y1 - y0) * v, z0 + (z1 - z0) * v - deep * 4 * v * (1 - v) + fold

    canvas(place, lambda u, v: paint, 90, 16)


def _fall(x, y, z, high, paint, wide=0.3, waist=0.42, along="x"):
    """A curtain gathered by a band at the share `waist` of its height."""
    def place(u, v):
        tied = abs(v - waist) / (waist if v < waist else 1 - waist)
        half = wide / 2 * (0.34 + 0.66 * min(1.0, tied) ** 0.7)
        far, fold = (2 * u - 1) * half, 0.028 * math.sin(2 * math.pi * 5 * u) * (0.5 + 0.5 * tied)
        return (x + far, y + fold, z + high * v) if along == "x" else (x + fold, y + far, z + high * v)

    canvas(place, lambda u, v: paint, 50, 24)
    size = (0.36 * wide, 0.09) if along == "x" else (0.09, 0.36 * wide)
    box(x, y, z + high * waist - 0.02, *size, 0.045, BRASS, 0.015)


def furn_poster_ivory():
    """White posts under two sails of gauze, and the sky between them."""
    white, gauze = "#eadbc0", "#fffdf6"

    def head():
        with at(0, 0.0, 0.2):
            panel([(-0.98, 0), (0.98, 0), (0.98, 0.72), (0.6, 0.96), (0, 1.06), (-0.6, 0.96), (-0.98, 0.72)], 0.0, 0.08,
                  white, 0.03)
            with at(0, -0.03, 0.24):
                tufted(1.7, 0.6, 8, 3, "#bcd3da", 0.1, BRASS)
    bed(white, "#ffffff", "#b5d0da", "#5f97ab", w=1.9, d=2.0, head=head, trim=white)
    high = 2.1
    _posts(white, BRASS, high)
    for y in (-0.36, 0.36):
        box(0, y, high - 0.05, 2.1, 0.04, 0.04, white, 0.012)
    _swag(((0.36, high), (1.08, high)), 0.14, 1.96, gauze)
    _swag(((-0.36, high), (0.36, high)), 0.2, 1.96, gauze)
    _fall(-1.03, 1.0, 0.06, high - 0.1, gauze, 0.34, along="y")
    _fall(1.03, 1.0, 0.06, high - 0.1, gauze, 0.34, along="y")
    _fall(-1.03, -0.98, 0.06, high - 0.1, gauze, 0.26, along="y")
    _fall(1.03, -0.98, 0.06, high - 0.1, gauze, 0.26, along="y")


def furn_poster_ebony():
    """Black posts, a carved head and a crown of wine-red velvet over the pillows."""
    wine, dark = "#8c2a34", "#6f1f2a"

    def head():
        with at(0, -0.02, 0.2):
            panel([(-1.02, 0), (1.02, 0), (1.02, 1.02), (0.66, 1.12), (0.42, 1.36), (0, 1.5), (-0.42, 1.36),
                   (-0.66, 1.12), (-1.02, 1.02)], 0.02, 0.1, EBONY, 0.035)
            panel([(-0.8, 0.3), (0.8, 0.3), (0.8, 0.92), (0.5, 1.02), (0.3, 1.2), (0, 1.3), (-0.3, 1.2), (-0.5, 1.02),
                   (-0.8, 0.92)], -0.01, 0.06, wine, 0.03)
            for x, z in ((-0.5, 0.7), (0.5, 0.7), (0, 0.72), (-0.25, 0.94), (0.25, 0.94), (0, 1.12)):
                ball(x, -0.02, z, 0.025, BRASS, sides=10)
    bed(EBONY, "#f3e8d6", wine, "#d9a441", w=1.9, d=2.0, head=head, trim=EBONY)
    for i in range(5):  # the foot, carved like the head
        box((i - 2) * 0.37, -1.06, 0.2, 0.31, 0.06, 0.42, mix(EBONY, "#8a5634", 0.35), 0.03)
    box(0, -1.06, 0.62, 2.0, 0.1, 0.06, EBONY, 0.02)
    box(0, -1.06, 0.12, 2.0, 0.08, 0.1, EBONY, 0.02)
    for sx in (-1, 1):
        for y, high in ((-1.08, 1.05), (1.08, 2.3)):
            lathe(sx * 1.05, y, 0, [(0, 0), (0.08, 0), (0.08, 0.42), (0.045, 0.5), (0.075, 0.62), (0.04, 0.74),
                                    (0.034, high - 0.12), (0.06, high - 0.06), (0.03, high), (0, high)], EBONY, 20)
            ball(sx * 1.05, y, high + 0.05, 0.065, BRASS, sides=18)
    with at(0, 0.8, 2.2):  # half a canopy, so that the bed can be seen
        box(0, 0, 0, 2.2, 0.66, 0.1, EBONY, 0.03)
        box(0, 0, 0.09, 2.06, 0.54, 0.05, mix(EBONY, "#8a5634", 0.35), 0.02)
        for i in range(10):
            puff(-0.97 + 0.2155 * i, -0.34, -0.07, 0.22, 0.06, 0.26, (wine, dark)[i % 2], 0.6, 0.9, 16)
            ball(-0.97 + 0.2155 * i, -0.36, -0.21, 0.024, BRASS, sides=8)
        for sx in (-1, 1):
            for i in range(3):
                puff(sx * 1.1, -0.21 + 0.21 * i, -0.07, 0.06, 0.22, 0.26, (dark, wine)[i % 2], 0.6, 0.9, 16)
                ball(sx * 1.12, -0.21 + 0.21 * i, -0.21, 0.024, BRASS, sides=8)
    for sx in (-1, 1):
        _fall(sx * 1.02, 0.86, 0.05, 2.12, wine, 0.5, 0.4, "y")


def furn_nightstand():
    """A small chest with the book you say you are reading."""
    chest(0.52, 0.42, 0.58, "#e9dcc4", 1, 2, 0.14, BRASS, MARBLE)
    lamp(-0.1, 0.04, 0.585, 0.95, "#3f8f8a gloss")
    for i, paint in enumerate(("#2f5f86", "#c9563f")):
        with at(0.12, -0.08, 0.585 + 0.035 * i, turn=14 * i + 4):
            box(0, 0, 0, 0.15, 0.2, 0.033, paint, 0.005)


def furn_bench():
    """A long tufted bench under yesterday's jacket."""
    legs(1.2, 0.34, 0.3, BRASS, 0.022, 0.03)
    box(0, 0, 0.28, 1.34, 0.46, 0.07, WALNUT, 0.02)
    for i in range(8):
        for k in range(3):
            puff((i - 3.5) * 0.164, (k - 1) * 0.15, 0.4, 0.18, 0.165, 0.17, "#3f7f86", 0.6, 0.7, 20)
    puff(0.34, 0, 0.5, 0.4, 0.56, 0.07, "#efe2c8", 0.3, 0.2, 32)
    puff(0.34, -0.26, 0.36, 0.38, 0.07, 0.3, "#efe2c8", 0.2, 0.3, 32)
    puff(0.42, -0.29, 0.34, 0.1, 0.05, 0.24, "#e0d0b2", 0.4, 0.4, 20)


# Chests and wardrobes


def furn_dresser():
    """A bow-fronted chest in ivory and gold, with scent and pearls on top."""
    chest(1.42, 0.5, 0.86, "#efe3cd", 2, 4, 0.12, BRASS, MARBLE)
    for i, (x, h, paint) in enumerate(((-0.5, 0.13, "#f2a7b8 gloss"), (-0.4, 0.1, "#f0c84a gloss"),
                                       (-0.3, 0.15, "#8fc9d8 gloss"))):
        box(x, 0.02 * i, 0.865, 0.065, 0.045, h * 0.65, paint, 0.012)
        cyl(x, 0.02 * i, 0.865 + h * 0.65, 0.016, h * 0.35, BRASS, edge=0.004, sides=12)
    vase(0.46, 0.03, 0.865, 1.0, "#f7f2e8 gloss", ("#f7a8b8", "#ffffff", "#f2705c"), 6)
    box(0.08, 0, 0.865, 0.24, 0.17, 0.09, "#b5543a", 0.012)
    box(0.08, 0, 0.95, 0.25, 0.18, 0.03, BRASS, 0.008)


def furn_dresser_ebony():
    """A tall black chest of many small drawers."""
    chest(0.98, 0.48, 1.34, EBONY, 2, 6, 0.14, BRASS, None, "bar", mix(EBONY, "#ffffff", 0.08), BRASS)
    box(0, -0.246, 0.15, 0.014, 0.04, 1.14, BRASS, 0.002)
    with at(-0.2, 0, 1.345):
        lathe(0, 0, 0, [(0, 0), (0.07, 0), (0.02, 0.04), (0.09, 0.16), (0.08, 0.16), (0, 0.06)], BRASS, 24)
        for i in range(6):
            ball(0.05 * math.cos(i), 0.05 * math.sin(i), 0.15, 0.022, "#f4efe6 gloss", sides=8)
    vase(0.26, 0, 1.345, 0.9, "#b5343a gloss")
    for k in range(5):
        tube(curve([(0.26, 0, 1.6), (0.26 + 0.06 * math.cos(k * 1.3), 0.05 * math.sin(k * 1.3), 1.78),
                    (0.26 + 0.16 * math.cos(k * 1.3), 0.14 * math.sin(k * 1.3), 1.96)], 4), 0.006, "#7a5236", sides=5)
        for j in range(4):
            ball(0.26 + (0.05 + 0.035 * j) * math.cos(k * 1.3), (0.05 + 0.03 * j) * math.sin(k * 1.3), 1.75 + 0.06 * j,
                 0.022, "#f7a8b8", sides=8)


def _table_legs(w, d, h, paint, r=0.03):
    for sx in (-1, 1):
        for sy in (-1, 1):
            lathe(sx * w / 2, sy * d / 2, 0, [(0, 0), (r * 0.5, 0), (r, 0.05), (r * 0.6, 0.1), (r, h * 0.8),
                                              (r * 1.2, h), (0, h)], paint, 14)


def furn_vanity():
    """A dressing table with an oval mirror that means well."""
    wood = "#f0e4d0"
    _table_legs(1.0, 0.36, 0.6, wood)
    box(0, 0, 0.56, 1.14, 0.48, 0.17, wood, 0.02)
    for i in (-1, 0, 1):
        box(i * 0.37, -0.24, 0.585, 0.34, 0.03, 0.12, mix(wood, "#ffffff", 0.3), 0.01)
        knob(i * 0.37, -0.26, 0.645)
    box(0, 0, 0.73, 1.18, 0.52, 0.03, MARBLE, 0.01)
    with at(0, 0.14, 0.8):
        panel(disc(0.3, 40, squash=1.25), -0.02, 0.05, BRASS, 0.018, z=0.36)
        panel(disc(0.26, 40, squash=1.27), -0.03, 0.02, "#cfe6f0 gloss", 0.004, z=0.36)
        panel([(-0.12, 0.16), (-0.03, 0.16), (0.14, 0.58), (0.05, 0.58)], -0.035, 0.008, "#eef8fb gloss", 0.0)
    for hand in (-1, 1):
        tube([(hand * 0.32, 0.14, 0.76), (hand * 0.31, 0.14, 1.16)], 0.014, BRASS)
    for i, (x, paint) in enumerate(((-0.42, "#f2a7b8 gloss"), (-0.33, "#f0c84a gloss"), (0.36, "#c98ad0 gloss"),
                                    (0.46, "#8fc9d8 gloss"))):
        bottle(x, -0.04 + 0.05 * (i % 2), 0.76, paint, 0.13 + 0.03 * (i % 2))
    with at(0.05, -0.52, 0):
        legs(0.28, 0.24, 0.36, BRASS, 0.014, 0.02)
        cyl(0, 0, 0.35, 0.21, 0.13, "#e59aa6", edge=0.05, sides=30)


def furn_vanity_ebony():
    """Black lacquer, and bulbs round a square mirror."""
    box(0, 0, 0.68, 1.3, 0.5, 0.06, EBONY, 0.015)
    for x in (-0.49, 0.49):
        with at(x, 0, 0):
            chest(0.3, 0.46, 0.7, EBONY, 1, 4, 0.03, BRASS, None, "bar", mix(EBONY, "#ffffff", 0.1))
    box(0, 0.2, 0.74, 0.92, 0.06, 0.82, EBONY, 0.02)
    box(0, 0.165, 0.81, 0.7, 0.02, 0.68, "#cfe0ec gloss", 0.004)
    panel([(-0.22, 0.88), (-0.12, 0.88), (0.2, 1.42), (0.1, 1.42)], 0.15, 0.008, "#eaf6fb gloss", 0.0)
    for i in range(6):
        for x in (-0.405, 0.405):
            ball(x, 0.15, 0.84 + 0.128 * i, 0.032, "#fff2c4 glow", sides=12)
    for i in range(5):
        ball((i - 2) * 0.135, 0.15, 1.525, 0.032, "#fff2c4 glow", sides=12)
    for i, (x, paint) in enumerate(((-0.5, "#d8463c"), (-0.43, "#e58aa6"), (-0.36, "#b5344a"))):
        cyl(x, -0.06, 0.74, 0.017, 0.05, BRASS, edge=0.003, sides=10)
        cyl(x, -0.06, 0.79, 0.012, 0.035, paint, 0.008, 0.003, 10)
    lathe(0.46, -0.02, 0.74, [(0, 0), (0.07, 0), (0.07, 0.04), (0, 0.05)], "#f0d8c4 gloss", 20)
    with at(0, -0.46, 0):
        cyl(0, 0, 0, 0.18, 0.03, BRASS, sides=26)
        cyl(0, 0, 0.03, 0.025, 0.34, BRASS, sides=10)
        cyl(0, 0, 0.36, 0.22, 0.11, "#8c3430", edge=0.045, sides=30)


def furn_vanity_pearl():
    """A shell of inlaid pearl behind a curved table."""
    pearl = "#f4ecec gloss"
    for x in (-0.42, 0.42):
        for y in (-0.14, 0.12):
            tube(curve([(x, y, 0.66), (x * 1.12, y * 1.3, 0.42), (x * 0.96, y, 0.16), (x * 1.12, y * 1.3, 0)], 5),
                 0.026, BRASS, taper=0.6)
    kidney = [(0.62 * math.cos(a) * (1 + 0.04 * math.cos(2 * a)), 0.3 * math.sin(a) + 0.1 * math.cos(a) ** 2 * -1
               + 0.06) for a in (2 * math.pi * i / 40 for i in range(40))]
    prism(kidney, 0.62, 0.13, "#cfa9b6 gloss", 0.02)
    prism(grown(kidney, 0.03), 0.74, 0.035, pearl, 0.012)
    for i in range(7):
        x = (i - 3) * 0.15
        ball(x, -0.285 + 0.26 * x * x * 0.2, 0.685, 0.02, "#fffaf6 gloss", sides=10)
    for i in range(9):
        a = math.radians(18 + 144 * i / 8)
        with at(0, 0.2, 0.8, roll=90 - math.degrees(a)):
            puff(0, 0, 0.42, 0.17, 0.07, 0.84, ("#f6e4e8 gloss", "#efe8f4 gloss")[i % 2], 0.8, 0.8, 24)
            ball(0, -0.02, 0.85, 0.03, "#fffaf6 gloss", sides=12)
    panel(disc(0.3, 40), 0.11, 0.04, BRASS, 0.014, z=1.14)
    panel(disc(0.265, 40), 0.1, 0.02, "#cfe4f0 gloss", 0.004, z=1.14)
    bottle(-0.4, -0.02, 0.775, "#b98ac9 gloss", 0.16)
    bottle(-0.31, 0.03, 0.775, "#f2a7b8 gloss", 0.12)
    for i in range(12):
        ball(0.36 + 0.07 * math.cos(i * 0.52), -0.03 + 0.045 * math.sin(i * 0.52), 0.79, 0.014, "#fffaf6 gloss",
             sides=8)
    with at(0.02, -0.56, 0):
        cyl(0, 0, 0, 0.15, 0.34, BRASS, 0.1, 0.01, 24)
        cyl(0, 0, 0.33, 0.2, 0.12, "#e8c4cf", edge=0.05, sides=28)


def furn_wardrobe():
    """Ivory doors with gilt fields and a crown moulding."""
    w, d, h = 1.9, 0.62, 2.2
    paint = "#eee2cc"
    box(0, 0, 0, w, d, 0.12, mix(paint, "#000000", 0.12), 0.015)
    box(0, 0, 0.1, w, d, h - 0.2, paint, 0.02)
    box(0, 0, h - 0.12, w + 0.1, d + 0.08, 0.08, paint, 0.025)
    box(0, 0, h - 0.05, w + 0.16, d + 0.14, 0.06, paint, 0.02)
    panel([(-0.5, 0), (0.5, 0), (0.3, 0.14), (0, 0.2), (-0.3, 0.14)], -d / 2 - 0.03, 0.08, paint, 0.02, z=h)
    ball(0, -d / 2 - 0.03, h + 0.1, 0.04, BRASS, sides=14)
    for i in range(4):
        x = (i - 1.5) * w / 4.05
        box(x, -d / 2, 0.15, w / 4.2, 0.035, h - 0.32, mix(paint, "#ffffff", 0.35), 0.012)
        for z, hh in ((0.22, 0.5), (0.8, 1.1)):
            box(x, -d / 2 - 0.018, z, w / 4.2 - 0.12, 0.02, hh, BRASS, 0.006)
            box(x, -d / 2 - 0.022, z + 0.018, w / 4.2 - 0.156, 0.02, hh - 0.036, "#f6eedd", 0.004)
        handle(x + (0.19 if i % 2 == 0 else -0.19), -d / 2 - 0.02, 1.05, 0.18, BRASS, True)


def _clothes(x, y, z, w, h, paints, seed=1, step=0.052):
    chance = random.Random(seed)
    tube([(x - w / 2, y, z), (x + w / 2, y, z)], 0.012, BRASS, sides=8)
    for i in range(int(w / step)):
        long = h * chance.uniform(0.62, 1.0)
        px = x - w / 2 + (i + 0.5) * step
        puff(px, y, z - 0.05 - long / 2, step * 1.05, 0.36, long, paints[chance.randrange(len(paints))], 0.25, 0.5, 16)


def furn_wardrobe_ebony():
    """Forty black jackets behind lit glass."""
    w, d, h = 1.9, 0.6, 2.2
    box(0, d / 2 - 0.02, 0, w, 0.04, h, EBONY, 0.0)
    for x in (-w / 2 + 0.02, 0, w / 2 - 0.02):
        box(x, 0, 0, 0.04, d, h - 0.01, EBONY, 0.008)
    for z in (0.0, 0.42, h - 0.06):
        box(0, 0, z, w - 0.01, d - 0.01, 0.06, EBONY, 0.008)
    box(0, 0.26, 0.5, w - 0.1, 0.01, h - 0.6, "#a8896a", 0.0)
    for side in (-1, 1):
        box(side * 0.475, -0.2, h - 0.085, 0.84, 0.03, 0.02, "#ffe2ac glow", 0.004)
        _clothes(side * 0.475, 0.04, 1.98, 0.84, 1.3, ("#33343f", "#3d3f4d", "#2b2c36", "#4a4a58", "#3a3442"),
                 4 + side)
        box(side * 0.475, -d / 2 + 0.01, 0.06, 0.87, 0.03, 0.36, mix(EBONY, "#ffffff", 0.1), 0.01)
        handle(side * 0.475, -d / 2, 0.26, 0.3)
        for dx in (-0.425, 0.425):
            box(side * 0.475 + dx, -d / 2, 0.48, 0.02, 0.03, h - 0.55, BRASS, 0.004)
        handle(side * 0.1, -d / 2 - 0.01, 1.2, 0.3, BRASS, True)
        for i in range(4):
            box(side * 0.475 - 0.3 + 0.2 * i, 0, 0.48, 0.1, 0.28, 0.08, INK, 0.03)


def furn_walkin():
    """An open dressing room: suits, dresses, shoes, bags and a bench for the tired."""
    w = 2.5
    cream = "#efe4d0"
    box(0, 0.42, 0, w, 0.05, 2.25, mix(cream, "#b98a5a", 0.25), 0.0)
    for i in range(5):
        box((i - 2) * (w - 0.05) / 4, 0.14, 0, 0.05, 0.56, 2.24, cream, 0.01)
    box(0, 0.14, 2.22, w + 0.06, 0.62, 0.08, cream, 0.02)
    box(0, 0.14, 0, w, 0.56, 0.1, cream, 0.01)
    cell = (w - 0.05) / 4
    for i, paints in ((0, ("#2f4a78", "#4a5568", "#7a8494", "#39414f")), (1,
                                                                          ("#e8705c", "#f2a7b8", "#f5c84a", "#7fc3b8",
                                                                           "#b98ad0")),
                      (3, ("#ffffff", "#dbe8f2", "#f2dfd0", "#c9d8c4"))):
        x = (i - 1.5) * cell
        _clothes(x, 0.16, 2.05, cell - 0.08, 1.36 if i == 1 else 0.86, paints, i + 3)
        box(x, -0.1, 2.17, cell - 0.1, 0.03, 0.02, "#ffe6b4 glow", 0.004)
        if i != 1:
            for k in range(3):
                box(x, 0.12, 0.12 + 0.27 * k, cell - 0.07, 0.5, 0.25, mix(cream, "#ffffff", 0.4), 0.012)
                knob(x, -0.14, 0.25 + 0.27 * k)
    x = 0.5 * cell
    for k in range(6):
        z = 0.16 + 0.34 * k
        box(x, 0.14, z, cell - 0.05, 0.5, 0.03, cream, 0.006)
        for j in (-1, 0, 1):
            if k > 2:
                paint = ("#c9563f", "#2f6f86", "#e0a33a", "#8a5634", "#d58a9a", "#3f8f63")[(k + j) % 6]
                box(x + j * 0.175, 0.1, z + 0.03, 0.14, 0.16, 0.13, paint, 0.025)
                ring(x + j * 0.175, 0.04, z + 0.17, 0.04, 0.007, paint, True, 6)
            else:
                for dx in (-0.035, 0.035):
                    puff(x + j * 0.175 + dx, 0.06, z + 0.07, 0.05, 0.2, 0.07,
                         ("#2b2c33", "#b5343a", "#e8dcc4")[(k + j) % 3], 0.7, 0.7, 14)
    with at(0.1, -0.75, 0):
        legs(0.9, 0.3, 0.3, BRASS, 0.02)
        cushion(0, 0, 0.28, 1.08, 0.46, 0.18, "#d58a90", 0.4, 0.2)


def furn_boudoir():
    """A folding screen, a small sofa and a stool, made for one another."""
    for i, (x, y, turn) in enumerate(((-0.72, 0.5, 24), (-0.24, 0.5, -24), (0.24, 0.5, 24), (0.72, 0.5, -24))):
        with at(x, y, 0, turn=turn):
            box(0, 0, 0.06, 0.5, 0.04, 1.6, BRASS, 0.012)
            box(0, -0.012, 0.1, 0.44, 0.04, 1.52, ("#e7c3c4", "#f1dcd2")[i % 2], 0.006)
            for k in range(5):
                leaf(-0.16 + 0.08 * (k % 3), -0.045, 0.3 + 0.2 * k, -60 + 40 * (k % 2), 0.2, 0.07, "#7f9a86", 60, 20)
                ball(-0.1 + 0.1 * (k % 3), -0.045, 0.45 + 0.23 * k, 0.04, ("#ffffff", "#d9705f")[k % 2], 0.9, 10)
    velvet = "#b96a7c"
    with at(-0.1, -0.1, 0):
        for x in (-0.5, 0.5):
            for y in (-0.22, 0.22):
                tube([(x, y, 0.2), (x * 1.05, y * 1.1, 0)], 0.022, BRASS, taper=0.6)
        puff(0, 0, 0.32, 1.3, 0.62, 0.28, velvet, 0.4, 0.4)
        for i in range(11):
            a = math.radians(-6 + 192 * i / 10)
            high = 0.2 + 0.36 * math.sin(math.pi * i / 10) ** 0.7
            with at(0.58 * math.cos(a), 0.3 * math.sin(a), 0.34):
                puff(0, 0, high / 2, 0.2, 0.2, high, velvet, 0.5, 0.9, 18)
        cushion(0, -0.05, 0.36, 0.98, 0.48, 0.13, mix(velvet, "#ffffff", 0.14), 0.5, 0.4)
    with at(0.72, -0.62, 0):
        cyl(0, 0, 0, 0.19, 0.05, BRASS, sides=28)
        cyl(0, 0, 0.05, 0.21, 0.3, "#efd5cf", edge=0.06, sides=30)
        for i in range(14):
            tube([(0.212 * math.cos(i * 0.449), 0.212 * math.sin(i * 0.449), 0.08),
                  (0.212 * math.cos(i * 0.449), 0.212 * math.sin(i * 0.449), 0.3)], 0.012, "#e0b9b3", sides=6)


# Kitchen


def furn_island():
    """A marble island with a waterfall edge, three stools and lunch under way."""
    w, d = 2.2, 0.9
    box(0, 0.08, 0.08, w - 0.14, d - 0.24, 0.8, "#2f5a5a", 0.012)
    for i in range(30):
        box((i - 14.5) * 0.068, -0.3, 0.1, 0.045, 0.03, 0.76, "#3a6c6a", 0.01)
    for hand in (-1, 1):
        box(hand * (w / 2 - 0.03), 0, 0, 0.06, d, 0.9, MARBLE, 0.01)
    marble(0, 0, 0.88, w, d, 0.06, 5)
    box(0.5, 0.12, 0.942, 0.5, 0.34, 0.006, "#b9c3ca metal", 0.001)
    box(0.5, 0.12, 0.946, 0.44, 0.28, 0.005, "#7d8a94", 0.0)
    tube(curve([(0.5, 0.34, 0.94), (0.5, 0.34, 1.22), (0.5, 0.24, 1.3), (0.5, 0.15, 1.2)], 6), 0.014, BRASS)
    fruit(-0.25, 0.08, 0.94, 1.25)
    with at(-0.72, 0.0, 0.94, turn=12):
        box(0, 0, 0, 0.36, 0.24, 0.025, OAK, 0.008)
        for i in range(4):
            cyl(-0.1 + 0.05 * i, 0, 0.025, 0.03, 0.014, "#e2483c", sides=12)
        puff(0.1, 0.02, 0.06, 0.12, 0.08, 0.07, "#d9a05a", 0.7, 0.7, 16)
    for x in (-0.66, 0, 0.66):
        stool(x, -0.62, 0.66, "#c98a55")


def furn_breakfast():
    """A curved bench round a small table with the morning's coffee."""
    def arc(r):
        return [(r * math.cos(math.radians(a)), r * math.sin(math.radians(a))) for a in range(-20, 201, 10)]
    prism(band(arc(0.72), 0.38), 0.0, 0.06, WALNUT, 0.01)
    prism(band(arc(0.72), 0.42), 0.05, 0.3, "#e3a94a", 0.04)
    prism(band(arc(0.7), 0.4), 0.34, 0.12, "#f0c470", 0.045)
    for i in range(21):
        a = math.radians(-16 + 212 * i / 20)
        with at(0.94 * math.cos(a), 0.94 * math.sin(a), 0.34, turn=math.degrees(a)):
            puff(0, 0, 0.24, 0.15, 0.19, 0.56, "#e3a94a", 0.35, 0.8, 16)
    lathe(0, -0.08, 0, [(0, 0), (0.24, 0), (0.2, 0.04), (0.04, 0.1), (0.035, 0.66), (0, 0.66)], SNOW, 28)
    cyl(0, -0.08, 0.66, 0.5, 0.045, SNOW, edge=0.015, sides=44)
    mug(-0.2, -0.24, 0.705, "#3f8f8a", 1.3)
    mug(0.24, -0.2, 0.705, "#3f8f8a", 1.3)
    cyl(0, 0.08, 0.705, 0.11, 0.012, "#f4ead9", sides=22)
    for i in range(3):
        ring(-0.04 + 0.05 * i, 0.06 + 0.03 * (i % 2), 0.735, 0.032, 0.018, "#c98a3f", sides=8, part=(0, 250))
    vase(0.02, -0.34, 0.705, 0.5, "#f7f2e8 gloss", ("#f5c84a", "#ffffff"), 2)


def furn_fridge_wall():
    """Steel doors from floor to ceiling, one of them of glass."""
    w, d, h = 2.05, 0.66, 2.15
    steel = "#cdd5da metal"
    box(0, 0, 0, w, d - 0.06, 0.1, INK, 0.01)
    box(0, 0, 0.08, w, d, h - 0.08, "#aab4bb metal", 0.015)
    spots = ((-0.76, 0.5), (-0.26, 0.5), (0.25, 0.5), (0.76, 0.5))
    for i, (x, cw) in enumerate(spots):
        for z, hh in ((0.12, 0.52), (0.66, 1.44)):
            if i == 2 and z > 0.5:
                box(x, -d / 2 + 0.006, z, cw - 0.02, 0.03, hh, "#3a444d", 0.008)
                box(x, -d / 2 - 0.006, z + 0.05, cw - 0.11, 0.02, hh - 0.1, "#fdf3d6 glow", 0.002)
                for k in range(5):
                    zz = z + 0.08 + 0.265 * k
                    box(x, -d / 2 - 0.014, zz, cw - 0.12, 0.02, 0.012, "#aab4bb", 0.0)
                    for j in range(4):
                        px = x - 0.135 + 0.09 * j
                        if (k + j) % 3 == 0:
                            box(px, -d / 2 - 0.02, zz + 0.012, 0.06, 0.02, 0.12,
                                ("#e2483c", "#ffffff", "#3f8fd0")[(k + j) // 3 % 3], 0.006)
                        else:
                            ball(px, -d / 2 - 0.016, zz + 0.052, 0.036, ("#f0932f", "#8ec44a", "#e2483c",
                                                                         "#f2d24a")[(2 * k + j) % 4], sides=10)
            else:
                box(x, -d / 2 + 0.002, z, cw - 0.015, 0.04, hh, steel, 0.012)
            handle(x + (0.19 if i % 2 == 0 else -0.19), -d / 2 - 0.03, z + hh / 2, min(0.6, hh * 0.5), "#7d8a94 metal",
                   True)
    box(0, 0, h, w + 0.04, d + 0.03, 0.05, "#5d6b7a", 0.012)
    box(-0.26, -d / 2 - 0.026, 1.42, 0.17, 0.012, 0.24, INK, 0.006)
    box(-0.26, -d / 2 - 0.033, 1.5, 0.12, 0.008, 0.1, "#6fd0ff glow", 0.002)


def furn_range():
    """A red cooker with brass rails under its hood."""
    red = "#b5343a gloss"
    w, d = 1.5, 0.66
    blocks(w - 0.1, d - 0.1, 0.12, BRASS)
    box(0, 0, 0.1, w, d, 0.78, red, 0.02)
    for x, ww in ((-0.48, 0.46), (0.02, 0.46), (0.5, 0.42)):
        box(x, -d / 2, 0.16, ww, 0.04, 0.5, mix("#b5343a", "#ffffff", 0.1) + " gloss", 0.015)
        if x < 0.4:
            box(x, -d / 2 - 0.02, 0.27, ww - 0.16, 0.02, 0.22, "#3a2420 gloss", 0.01)
            box(x, -d / 2 - 0.026, 0.3, ww - 0.22, 0.012, 0.12, "#ff9a4a glow", 0.004)
        handle(x, -d / 2 - 0.03, 0.6, ww - 0.08)
    for i in range(9):
        with at((i - 4) * 0.155, -d / 2 - 0.01, 0.78, tilt=90):
            cyl(0, 0, 0, 0.03, 0.035, BRASS, edge=0.006, sides=16)
    box(0, 0, 0.88, w + 0.02, d + 0.02, 0.03, "#c9d0d6 metal", 0.008)
    for i in range(4):
        for k in (-0.15, 0.15):
            x = (i - 1.5) * 0.35
            cyl(x, k, 0.91, 0.055, 0.02, INK, edge=0.004, sides=16)
            for a in (0, 90):
                with at(x, k, 0.935, turn=a):
                    box(0, 0, 0, 0.26, 0.018, 0.014, INK, 0.003)
    with at(-0.52, 0.15, 0.95):
        cyl(0, 0, 0, 0.12, 0.13, "#c9743f metal", edge=0.012, sides=28)
        cyl(0, 0, 0.13, 0.125, 0.02, "#c9743f metal", edge=0.006, sides=28)
        ball(0, 0, 0.165, 0.018, BRASS, sides=10)
    with at(0.18, -0.15, 0.95):
        cyl(0, 0, 0, 0.12, 0.03, INK, 0.14, 0.006, 28)
        cyl(0, 0, 0.022, 0.05, 0.012, "#ffffff", sides=16)
        ball(0, 0, 0.036, 0.022, "#f7b52a", 0.6, 12)
        tube([(0.1, -0.08, 0.03), (0.26, -0.2, 0.06)], 0.012, INK)
    box(0, d / 2 - 0.03, 0.9, w, 0.05, 1.2, "#efe8da", 0.01)
    panel([(-0.74, 1.7), (0.74, 1.7), (0.74, 1.8), (0.3, 2.12), (0.3, 2.5), (-0.3, 2.5), (-0.3, 2.12), (-0.74, 1.8)],
          -0.16, 0.46, red, 0.015)
    box(0, 0.07, 1.68, 1.52, 0.5, 0.06, BRASS, 0.01)


def furn_counter():
    """A long counter with a double sink, herbs and a plate rack."""
    w, d = 2.2, 0.62
    box(0, 0.02, 0, w - 0.04, d - 0.1, 0.1, INK, 0.01)
    box(0, 0, 0.08, w, d, 0.78, "#e6dcc8", 0.012)
    for i in range(4):
        x = (i - 1.5) * w / 4.05
        box(x, -d / 2, 0.11, w / 4.2, 0.03, 0.72, "#f4eee0", 0.012)
        box(x, -d / 2 - 0.014, 0.17, w / 4.2 - 0.12, 0.01, 0.6, "#e9dfcb", 0.003)
        handle(x + (0.2 if i % 2 == 0 else -0.2), -d / 2 - 0.01, 0.62, 0.16, BRASS, True)
    marble(0, 0, 0.86, w + 0.04, d + 0.04, 0.05, 8)
    for x in (-0.2, 0.2):
        box(x, -0.02, 0.912, 0.36, 0.36, 0.005, "#dfe6ea metal", 0.001)
        box(x, -0.02, 0.915, 0.31, 0.31, 0.005, "#8fa0ab", 0.0)
    tube(curve([(0, 0.22, 0.91), (0, 0.22, 1.26), (0, 0.1, 1.34), (0, -0.02, 1.22)], 6), 0.015, BRASS)
    for i in range(3):
        x = 0.6 + 0.17 * i
        pot(x, 0.14, 0.91, 0.065, 0.1, ("#c9713f", "#f7f5ef", "#3f8f8a")[i])
        for k in range(9):
            leaf(x, 0.14, 1.0, 40 * k, 0.17, 0.05, ("#5cb346", "#3d8f47", "#7cc45a")[i], 72, 60)
    with at(-0.76, 0.06, 0.91):
        box(0, 0, 0, 0.46, 0.28, 0.03, OAK, 0.008)
        for i in range(7):
            with at(-0.16 + 0.055 * i, 0, 0.03, turn=90):
                panel(disc(0.1, 24), 0, 0.014, ("#ffffff", "#8fc3d8")[i % 2], 0.004, z=0.1)
    bottle(0.4, 0.2, 0.91, "#a8b83f gloss", 0.26)


def furn_pantry():
    """An open larder full of jars, loaves and baskets."""
    paints = ("#e0a33a gloss", "#c9563f gloss", "#8ec44a gloss", "#f2e8d5 gloss", "#7a4a2b gloss", "#b5343a gloss")

    def fill(col, row, x, z, w, h):
        if row == 0:
            box(x, -0.04, z, w * 0.86, 0.34, h * 0.62, "#b5834a", 0.03)
            for i in range(5):
                box(x, -0.215, z + 0.03 + 0.04 * i, w * 0.84, 0.012, 0.022, "#d0a066", 0.004)
            for i in range(5):
                ball(x - w * 0.3 + w * 0.15 * i, -0.06, z + h * 0.62, 0.06,
                     (("#c9743f", "#e2c48a"), ("#8ec44a", "#e2483c"))[col][i % 2], sides=12)
        elif row == 3 and col == 0:
            for i in range(3):
                puff(x - 0.16 + 0.16 * i, -0.04, z + 0.08, 0.14, 0.3, 0.15, "#cf9148", 0.7, 0.6, 20)
        else:
            for i in range(5):
                px = x - w * 0.4 + w * 0.2 * i
                tall = (0.15, 0.2, 0.17)[(i + row) % 3]
                cyl(px, -0.06, z, 0.052, tall, paints[(i + 2 * row + col) % 6], edge=0.012, sides=16)
                cyl(px, -0.06, z + tall, 0.046, 0.025, OAK, edge=0.005, sides=16)
    rack(1.3, 2.1, 0.46, "#6f9a86", 2, 6, fill, 0.08, "#4f7564")
    box(0, 0, 2.1, 1.38, 0.54, 0.06, "#6f9a86", 0.02)
    with at(-0.65, -0.24, 0.08, turn=-112):
        box(0.31, 0, 0, 0.62, 0.04, 1.98, "#7fac98", 0.012)
        for z in (0.08, 1.04):
            box(0.31, 0.022, z, 0.48, 0.016, 0.84, "#8fbaa6", 0.006)


def furn_coffee_bar():
    """A cabinet of cups and beans round a red machine."""
    w = 1.5
    chest(w, 0.5, 0.9, "#4a3a34", 3, 1, 0.08, BRASS, OAK, "door", "#5a473f")
    box(0, 0.22, 0.9, w, 0.05, 1.1, "#6a5248", 0.01)
    for z in (1.4, 1.75):
        box(0, 0.1, z, w - 0.06, 0.24, 0.03, OAK, 0.008)
        for x in (-0.6, 0.6):
            tube([(x, 0.0, z), (x, 0.2, z - 0.12)], 0.01, BRASS, sides=6)
    for i in range(8):
        x = -0.6 + 0.17 * i
        cyl(x, 0.08, 1.43, 0.042, 0.08, ("#f7f5ef", "#3f8f8a", "#e0a33a")[i % 3], 0.05, 0.008, 16)
        ring(x + 0.05, 0.06, 1.475, 0.024, 0.007, ("#f7f5ef", "#3f8f8a", "#e0a33a")[i % 3], True, 6)
        cyl(x, 0.08, 1.78, 0.048, 0.16, ("#7a4a2b gloss", "#5b3420 gloss", "#9a6a3f gloss")[i % 3], edge=0.01,
            sides=16)
        cyl(x, 0.08, 1.94, 0.05, 0.025, BRASS, edge=0.006, sides=16)
    with at(-0.2, -0.04, 0.9):
        _espresso("#c9363a gloss")
    cyl(0.3, -0.02, 0.9, 0.07, 0.12, INK, 0.055, 0.01, 18)
    lathe(0.3, -0.02, 1.02, [(0, 0), (0.05, 0), (0.09, 0.14), (0.09, 0.16), (0, 0.16)], "#8a5a3a gloss", 20)
    mug(0.52, -0.1, 0.9, SNOW, 1.2)
    mug(0.62, 0.02, 0.9, SNOW, 1.2)


def _espresso(paint, w=0.5):
    """An espresso machine with two spouts."""
    box(0, 0, 0, w, 0.3, 0.06, INK, 0.015)
    box(0, 0.06, 0.05, w, 0.18, 0.2, "#cfd6dc metal", 0.015)
    box(0, 0.0, 0.23, w, 0.32, 0.15, paint, 0.04)
    box(0, 0, 0.375, w - 0.06, 0.26, 0.02, BRASS, 0.006)
    for x in (-w / 4, w / 4):
        cyl(x, -0.09, 0.17, 0.036, 0.06, "#cfd6dc metal", edge=0.006, sides=16)
        tube([(x, -0.1, 0.19), (x, -0.26, 0.17)], 0.014, INK)
        cyl(x, -0.09, 0.06, 0.03, 0.05, SNOW, 0.038, 0.006, 14)
        with at(x, -0.165, 0.305, tilt=90):
            cyl(0, 0, 0, 0.035, 0.015, SNOW, edge=0.004, sides=18)
    for i in range(4):
        cyl(-w / 2 + 0.09 + 0.105 * i, 0.02, 0.395, 0.032, 0.05, SNOW, 0.04, 0.006, 14)


def furn_barista():
    """A round steel station with a lever machine and a tower of cups."""
    def arc(r):
        return [(r * math.cos(math.radians(a)), -r * math.sin(math.radians(a)) + 0.5) for a in range(20, 161, 10)]
    prism(band(arc(0.9), 0.46), 0, 0.08, INK, 0.01)
    prism(band(arc(0.92), 0.5), 0.07, 0.82, "#2f6f86", 0.02)
    for i in range(25):
        a = math.radians(24 + 132 * i / 24)
        with at(1.175 * math.cos(a), -1.175 * math.sin(a) + 0.5, 0.1):
            cyl(0, 0, 0, 0.032, 0.76, "#3f86a0", edge=0.008, sides=10)
    prism(band(arc(0.94), 0.64), 0.88, 0.05, OAK, 0.014)
    with at(0, -0.42, 0.93, scale=1.15):
        box(0, 0, 0, 0.5, 0.3, 0.05, INK, 0.015)
        with at(0, 0.02, 0.2, roll=90):
            cyl(0, 0, -0.26, 0.12, 0.52, BRASS, edge=0.03, sides=28)
        for x in (-0.14, 0.14):
            box(x, 0.02, 0.04, 0.05, 0.1, 0.1, "#cfd6dc metal", 0.01)
            cyl(x, -0.15, 0.1, 0.04, 0.12, "#cfd6dc metal", edge=0.008, sides=16)
            tube([(x, -0.15, 0.22), (x, -0.2, 0.48)], 0.012, "#cfd6dc metal")
            ball(x, -0.2, 0.5, 0.028, INK, sides=12)
            cyl(x, -0.15, 0.05, 0.028, 0.045, SNOW, 0.036, 0.006, 14)
        lathe(0, 0.02, 0.32, [(0, 0), (0.06, 0), (0.05, 0.08), (0.02, 0.1), (0, 0.14)], BRASS, 20)
    for i in range(5):
        for k in range(4 - i if i < 4 else 0):
            cyl(-0.72 + 0.085 * k + 0.042 * i, -0.1 - 0.04 * k, 0.93 + 0.07 * i, 0.033, 0.07, SNOW, 0.041, 0.008, 14)
    with at(0.66, -0.14, 0.93):
        glass_case(0.34, 0.26, 0.26)
        for i, paint in enumerate(("#d9964a", "#b5703a", "#f2c6d0")):
            puff(-0.09 + 0.09 * i, 0, 0.05, 0.085, 0.12, 0.08, paint, 0.8, 0.8, 14)


# Bath


def furn_jacuzzi():
    """A round tub of marble with steps, candles and champagne."""
    lathe(0, 0, 0, [(0, 0), (1.02, 0), (1.02, 0.52), (0.98, 0.56), (0.84, 0.56), (0.8, 0.42), (0, 0.42)], MARBLE, 56)
    cyl(0, 0, 0.47, 0.81, 0.03, "#58c6dc gloss", edge=0.004, sides=48)
    for z in (0.1, 0.44):
        ring(0, 0, z, 1.022, 0.012, BRASS, sides=8)
    for i in range(16):
        a = 2 * math.pi * i / 16
        box(1.015 * math.cos(a), 1.015 * math.sin(a), 0.16, 0.03, 0.03, 0.22, BRASS, 0.01)
    chance = random.Random(4)
    for i in range(60):
        a, far = chance.uniform(0, 6.28), 0.74 * math.sqrt(chance.random())
        ball(far * math.cos(a), far * math.sin(a), 0.5, chance.uniform(0.02, 0.06), "#f4fcfe", 0.55, 10)
    for i, (w, h) in enumerate(((0.8, 0.17), (0.7, 0.34))):
        box(0, -1.24 + 0.2 * i, 0, w, 0.3, h, "#e6e0d6", 0.02)
    with at(0.62, -0.66, 0.56):
        cyl(0, 0, 0, 0.08, 0.13, "#cfd6dc metal", 0.1, 0.01, 20)
        with at(0.01, 0, 0.02, roll=16):
            bottle(0, 0, 0.02, "#2f6b46 gloss", 0.3)
    for a in (200, 212, 330, 70, 82, 94):
        x, y = 0.92 * math.cos(math.radians(a)), 0.92 * math.sin(math.radians(a))
        cyl(x, y, 0.56, 0.03, 0.07 + 0.03 * (a % 3), SNOW, edge=0.005, sides=12)
        lathe(x, y, 0.63 + 0.03 * (a % 3), [(0, 0), (0.012, 0.014), (0, 0.045)], "#ffc95a glow", 8)
    puff(0.3, -0.92, 0.58, 0.3, 0.16, 0.08, "#f2a7a0", 0.4, 0.4, 24)


def furn_sauna():
    """A cedar cabin with a glass front, warm stones and a bucket."""
    w, d = 1.7, 1.25
    cedar, light = CEDAR, mix(CEDAR, "#ffffff", 0.15)
    box(0, 0, 0, w, d, 0.1, "#8a5634", 0.015)
    for i in range(13):
        z = 0.1 + 0.142 * i
        box(0, d / 2 - 0.05, z, w, 0.09, 0.136, (cedar, light)[i % 2], 0.02)
        box(w / 2 - 0.05, 0, z, 0.09, d, 0.136, (light, cedar)[i % 2], 0.02)
        box(-w / 2 + 0.05, 0.1, z, 0.09, d - 0.2, 0.136, (light, cedar)[i % 2], 0.02)
    for i in range(9):
        box(0, -d / 2 + (i + 0.5) * (d + 0.1) / 9 - 0.05, 1.94, w + 0.12, (d + 0.1) / 9 - 0.008, 0.08,
            (cedar, light)[i % 2], 0.015)
    for z, y, dd in ((0.42, 0.1, 0.5), (0.86, 0.34, 0.42)):
        for k in range(4):
            box(0, y + (k - 1.5) * dd / 4, z, w - 0.2, dd / 4 - 0.015, 0.05, light, 0.01)
    box(0, 0.5, 1.74, w - 0.3, 0.03, 0.03, "#ffd08a glow", 0.006)
    with at(0.5, -0.3, 0.1):
        box(0, 0, 0, 0.38, 0.34, 0.5, INK, 0.03)
        for i in range(12):
            ball(-0.13 + 0.09 * (i % 4), -0.1 + 0.09 * (i // 4), 0.53, 0.058, ("#8a8f96", "#a9adb2", "#6f757c")[i % 3],
                 0.8, 10)
        box(0, -0.175, 0.12, 0.26, 0.02, 0.16, "#ff8a3a glow", 0.01)
    cyl(-0.45, -0.2, 0.47, 0.09, 0.14, OAK, 0.1, 0.01, 20)
    ring(-0.45, -0.2, 0.55, 0.097, 0.008, BRASS, sides=6)
    for x in (-w / 2 + 0.04, -0.2, w / 2 - 0.04):
        box(x, -d / 2 + 0.03, 0.1, 0.06, 0.07, 1.85, cedar, 0.01)
    handle(-0.12, -d / 2 - 0.01, 1.0, 0.34, OAK, True)


def furn_massage_chair():
    """A reclined pod of cream leather with a lit rim."""
    shell, hide = "#f1eee8 gloss", "#a86a4a"
    side = curve([(-0.75, 0, 0.14), (-0.5, 0, 0.5), (0.0, 0, 0.62), (0.34, 0, 0.78), (0.62, 0, 1.26), (0.84, 0, 1.3),
                  (0.82, 0, 0.8), (0.6, 0, 0.3), (0.3, 0, 0.1)], 4)
    with at(turn=90):
        for hand in (-1, 1):
            panel([(x, z) for x, _, z in side], hand * 0.36 - 0.07, 0.14, shell, 0.05)
            tube([(x, hand * 0.44, z - 0.02) for x, _, z in side[4:20]], 0.012, "#7fe0ff glow", sides=6)
        seat = curve([(-0.82, 0, 0.16), (-0.5, 0, 0.4), (-0.1, 0, 0.42), (0.2, 0, 0.46), (0.46, 0, 0.9),
                      (0.62, 0, 1.24)], 4)
        for i in range(1, len(seat), 2):
            a, b = seat[i - 1], seat[min(i + 1, len(seat) - 1)]
            with at((a[0] + b[0]) / 2, 0, (a[2] + b[2]) / 2, roll=-math.degrees(math.atan2(b[2] - a[2], b[0] - a[0]))):
                puff(0, 0, 0, math.dist(a, b) * 1.2, 0.6, 0.22, (hide, mix(hide, "#ffffff", 0.1))[i // 2 % 2], 0.6,
                     0.25, 24)
        puff(0.56, 0, 1.24, 0.16, 0.4, 0.2, "#f4ead9", 0.6, 0.5, 24)
        box(0.2, 0, 0, 0.8, 0.6, 0.14, INK, 0.04)
        box(-0.1, -0.5, 0.56, 0.26, 0.05, 0.16, INK, 0.02)
        box(-0.1, -0.53, 0.59, 0.2, 0.01, 0.1, "#6fd0ff glow", 0.004)
