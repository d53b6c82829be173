"""The founder's homes as they stand on a plot of the city map: each a place of its own at first sight."""
import math
import random

import things
from forms import at, ball, box, curve, cyl, disc, dome, lathe, panel, prism, puff, ring, rounded, sheet, tube
from grounds import (DEEP, GREENS, SAND, WATER, arch, arches, blob, cypress, flowers, lot, lounger, merlons, overhang,
                     pool, railing, rocks, steps, storey, tower, yacht)
from parts import (LIT, SLATE, STONE, WHITE, WOOD, House, barrel, bush, chimney, column, curtain, door, fence, flag,
                   gable, hedge, hip, lamp_post, palm, parasol, pediment, pine, tree, window, windows)
from people import mix
from stage import frame_sprite

FOLDER = "estates_modern"


def frame(_key):
    frame_sprite(512)


# Homes of the country and the coast


def mansion_lake():
    """A white mansion with a portico, and a boat at its jetty."""
    lot(10, 10, "#86c95c", "#cfc8b8")
    prism([(-4.8, -4.8), (4.8, -4.8), (4.8, -2.5), (2.6, -2.2), (0.4, -2.7), (-2, -2.1), (-4.8, -2.6)], 0.3, 0.12,
          WATER, 0.02)
    house = House(0, 1.7, 0.36, 7.4, 4.0, 3.0, "#f7f3ea")
    house.windows(5, 2, 3, size=(0.44, 0.66), low=0.35, high=0.25, glass="#4f86ad glass")
    house.band(1.5, 0.12, "#e2dccf")
    hip(0, 1.7, 3.36, 7.4, 4.0, 1.3, "#6a7f93")
    for hand in (-1, 1):
        wing = House(hand * 4.2, 1.9, 0.36, 1.2, 2.6, 1.8, "#f7f3ea")
        wing.windows(1, 1, 3, size=(0.5, 0.78), low=0.25, high=0.3, glass="#4f86ad glass")
        box(hand * 4.2, 1.9, 2.14, 1.4, 2.8, 0.14, "#e2dccf", 0.03)
        chimney(hand * 2.6, 2.4, 4.0, 1.1, 0.24, "#e2dccf", "#c05a3e")
    for x in (-1.2, -0.4, 0.4, 1.2):
        column(x, -0.85, 0.5, 2.75, 0.15)
    box(0, -0.6, 0.36, 3.1, 1.0, 0.16, "#e2dccf", 0.03)
    box(0, -0.6, 3.2, 3.1, 1.0, 0.16, WHITE, 0.03)
    pediment(0, -0.6, 3.34, 3.1, 1.0, 0.9)
    steps(0, -1.05, 0.34, 2.2, 3, 0.07, 0.2)
    box(0.2, -3.3, 0.44, 0.5, 2.2, 0.1, WOOD, 0.02)
    yacht(1.3, -3.6, 0.42, 0.62, 0, WHITE, "#c9563f")
    for x, y, s in ((-4.2, -1.0, 0.85), (4.2, -1.1, 0.8), (-4.3, 4.0, 1.0), (4.3, 4.2, 0.9)):
        tree(x, y, 0.36, s)
    hedge(-2.6, -1.5, 0.36, 1.6, 0.3, 0.34)
    hedge(2.6, -1.5, 0.36, 1.6, 0.3, 0.34)


def mansion_beverly():
    """Cream walls, red tiles, tall palms and a long pool."""
    lot(10, 10, "#8ecb5c")
    for x, y, w, d, h in ((-1.6, 2.2, 5.6, 3.8, 3.0), (2.9, 0.9, 3.4, 5.4, 1.9)):
        house = House(x, y, 0.36, w, d, h, "#f8e4c4")
        with house.front:
            arches(w, 0.1, max(2, round(w / 1.3)), 0.72, 1.3)
            if h > 2.5:
                windows(w, h, 4, 1, low=1.75, high=0.25, size=(0.44, 0.8), frame="#a5603a")
        with house.side:
            windows(d, h, 3, 2 if h > 2.5 else 1, size=(0.42, 0.56), frame="#a5603a", low=0.5)
        hip(x, y, 0.36 + h, w, d, 1.0, "#cf6a45")
    tower(1.0, 0.5, 0.36, 0.85, 3.6, "#fbecd2", "#cf6a45", 1.0, 2)
    pool(-1.8, -2.6, 4.6, 1.9)
    for x in (-3.4, -2.6, -1.8, -1.0):
        lounger(x, -1.1, 0.36, 180, ("#ffffff", "#f2705c")[round(x) % 2])
    for x, y, s in ((-4.4, -0.2, 1.05), (1.1, -4.2, 1.2), (4.3, -2.8, 1.15), (-4.3, -4.3, 1.0), (4.2, 4.4, 1.0),
                    (2.6, -3.6, 0.9)):
        palm(x, y, 0.36, s)
    flowers(1.6, -1.5, 0.36, 1.6, 0.5)


def estate_country():
    """A long brick house, clipped gardens and a round drive."""
    lot(10, 10, "#7fc258")
    house = House(0, 2.5, 0.36, 8.6, 3.0, 2.7, "#c4694c")
    house.windows(8, 2, 3, size=(0.46, 0.66), low=0.3, high=0.2)
    house.band(1.4, 0.12, WHITE)
    hip(0, 2.5, 3.06, 8.6, 3.0, 1.3, "#5d6b7a")
    middle = House(0, 1.6, 0.36, 2.4, 2.4, 3.2, "#c4694c")
    with middle.front:
        door(1.2, 0.7, 1.1, "#2f4f3f")
        windows(2.4, 3.2, 3, 1, low=1.9, high=0.4)
    pediment(0, 0.4, 3.5, 2.7, 0.4, 0.9)
    box(0, 1.7, 3.5, 2.6, 2.4, 0.14, WHITE, 0.03)
    for x in (-3.4, -1.9, 1.9, 3.4):
        chimney(x, 2.5, 3.7, 1.1, 0.22, "#c4694c", WHITE)
    prism(disc(1.75, 36, 0, -1.9), 0.36, 0.06, "#ead9b2", 0.01)
    box(0, -4.0, 0.36, 1.1, 1.8, 0.05, "#ead9b2", 0.01)
    prism(disc(0.95, 30, 0, -1.9), 0.38, 0.1, "#7fc258", 0.02)
    cyl(0, -1.9, 0.46, 0.5, 0.16, "#f1ece2", edge=0.03)
    cyl(0, -1.9, 0.6, 0.42, 0.04, WATER, edge=0.0)
    cyl(0, -1.9, 0.5, 0.08, 0.6, "#f1ece2", sides=12)
    ball(0, -1.9, 1.15, 0.14, "#d9f2f8 gloss", sides=12)
    for hand in (-1, 1):
        for k in range(3):
            hedge(hand * 3.3, -0.9 - 1.2 * k, 0.36, 2.0, 0.26, 0.32)
            flowers(hand * 3.3, -1.45 - 1.2 * k, 0.36, 1.8, 0.4, 9, k + 2)
        for k in range(3):
            cypress(hand * 2.0, -0.6 - 1.6 * k, 0.36, 0.62)


def penthouse():
    """A glass tower whose roof is a garden with a pool."""
    box(0, 0, 0, 6.6, 6.6, 0.3, STONE, 0.08)
    block = House(0, 0, 0.3, 5.4, 5.4, 7.4, "#4a6f94")
    for wall in (block.front, block.side):
        with wall:
            curtain(5.4, 7.4, 6, 10, glass="#5fa3d0 glass", frame="#dfe7ee")
    for k in range(3):
        box(0, 0, 2.4 + 2.3 * k, 5.66, 5.66, 0.14, "#f0b428 metal", 0.03)
    box(0, 0, 7.7, 6.2, 6.2, 0.24, WHITE, 0.05)
    box(0, 0, 7.9, 5.8, 5.8, 0.06, "#d9b98a", 0.01)
    storey(-0.9, 1.2, 7.94, 3.4, 2.6, 1.4, lit=True, posts=4, over=0.25)
    storey(-1.2, 1.5, 9.4, 2.0, 1.7, 1.1, posts=3, over=0.2)
    pool(0.9, -1.7, 3.0, 1.3, 7.92)
    railing(0, 0, 7.94, 5.9, 5.9, "#cfe0ea")
    for x, y, s in ((2.3, 2.2, 0.62), (2.2, 0.6, 0.55), (-2.3, -2.0, 0.6)):
        tree(x, y, 7.94, s)
    for x in (-1.6, -1.1):
        lounger(x, -1.4, 7.94, 180, "#f2705c")
    for x, y in ((2.7, -2.9), (-2.8, -2.9), (2.9, 2.4)):
        bush(x, y, 0.3, 0.8)


def vineyard():
    """An ochre house with a tower above its rows of vines."""
    lot(10, 10, "#a9b957")
    for row in range(5):
        y = -4.3 + 0.85 * row
        box(0, y, 0.36, 9.0, 0.34, 0.05, "#a5764a", 0.01)
        for i in range(15):
            x = -4.3 + 0.61 * i
            if not (2.6 < x < 3.5):
                cyl(x, y, 0.36, 0.04, 0.3, "#7a4a2b", edge=0.0, sides=6)
                ball(x, y, 0.76, 0.28, GREENS[(i + row) % 4], 0.85, 10)
                if i % 2:
                    ball(x + 0.08, y - 0.2, 0.66, 0.09, "#6b3f8f", 1.3, 8)
    box(3.05, -2.4, 0.36, 0.8, 4.8, 0.06, "#ead9b2", 0.01)
    for x, y, w, d, h in ((-1.4, 2.3, 5.4, 3.2, 2.3), (2.4, 2.2, 2.4, 2.4, 3.9)):
        house = House(x, y, 0.36, w, d, h, "#edbf74")
        with house.front:
            arches(w, 0.08, 3 if w > 3 else 1, 0.8, 1.3, paint="#5b3826")
            windows(w, h, 4 if w > 3 else 2, 1, low=h - 0.95, high=0.2, size=(0.42, 0.8), frame="#7f9a56")
        with house.side:
            windows(d, h, 2, 2 if h > 3 else 1, low=0.8, size=(0.36, 0.5), frame="#7f9a56")
        hip(x, y, 0.36 + h, w, d, 0.9, "#c9643f")
    for x, y, s in ((-4.4, 4.2, 1.0), (-4.5, 0.6, 1.0), (4.4, 4.2, 1.1), (4.4, 0.8, 0.9)):
        cypress(x, y, 0.36, s)
    for i in range(3):
        with at(1.0 + 0.6 * i, 0.15, 0.66, tilt=90):
            barrel(0, 0, -0.3, 0.26, 0.6, WOOD)


def island():
    """A hill of palms in its own lagoon."""
    prism(blob(10.4, 10.0, 3, 0.05), 0, 0.3, "#2fa5c9 gloss", 0.08)
    prism(blob(9.0, 8.6, 5, 0.07), 0.24, 0.1, "#6fd6de gloss", 0.03)
    prism(blob(7.6, 7.0, 7, 0.08), 0.28, 0.22, SAND, 0.1)
    with at(0.2, 0.7, 0):
        prism(blob(5.6, 4.8, 8, 0.08), 0.4, 0.5, "#7cc45a", 0.16)
        prism(blob(3.6, 3.0, 9, 0.08), 0.8, 0.6, "#68b550", 0.18)
    storey(0.3, 0.9, 1.4, 2.8, 2.0, 1.2, wood="#b9804a", posts=4)
    with at(0.3, 0.9, 2.6):
        lathe(0, 0, 0, [(0, 0), (1.9, 0), (1.7, 0.2), (0.6, 1.0), (0, 1.3)], "#c99a56", 14)
    for x, y, s, lean in ((-2.4, 1.0, 1.25, -0.4), (2.6, 0.2, 1.2, 0.5), (-1.4, 2.6, 1.3, -0.2), (2.2, 2.4, 1.15, 0.3),
                          (-2.0, -1.4, 1.0, -0.5), (1.6, -1.6, 0.95, 0.4)):
        palm(x, y, 0.5, s, lean)
    box(-0.4, -3.6, 0.44, 0.6, 2.8, 0.1, WOOD, 0.02)
    for y in (-4.8, -4.0, -3.2):
        for x in (-0.68, -0.12):
            cyl(x, y, 0.2, 0.06, 0.4, "#7a4a2b", edge=0.0, sides=8)
    yacht(0.75, -4.0, 0.34, 0.6, 0)
    parasol(-1.6, -2.3, 0.5, "#f2705c", 0.62)
    parasol(2.9, -1.5, 0.5, "#ffd23f", 0.62)


def townhouse():
    """Five floors and one room wide, between two lamps."""
    box(0, 0, 0, 5.4, 6.8, 0.25, STONE, 0.08)
    house = House(0, 0.7, 0.25, 3.8, 5.0, 7.4, "#b5553f")
    with house.front:
        for row in range(4):
            for x in (0.7, 1.9, 3.1):
                window(x, 1.95 + 1.36 * row, 0.72, 0.98, glass="#5a8fb5 glass")
                box(x, -0.12, 2.98 + 1.36 * row, 0.96, 0.2, 0.12, "#efe4d0", 0.02)
        window(0.75, 0.55, 0.8, 0.95)
        box(2.75, -0.06, 0.5, 1.0, 0.2, 1.36, "#efe4d0", 0.03)
        box(2.75, -0.12, 0.5, 0.72, 0.2, 1.2, "#1f5a4a gloss", 0.03)
        box(0.75, -0.2, 0.42, 0.9, 0.26, 0.16, "#efe4d0", 0.02)
        flowers(0.75, -0.2, 0.5, 0.8, 0.16, 6)
    with house.side:
        windows(5.0, 7.4, 3, 5, size=(0.4, 0.62), low=0.5, high=0.5)
    for z in (1.72, 7.1):
        house.band(z, 0.14, "#efe4d0", 0.06)
    box(0, 0.7, 7.6, 4.2, 5.4, 0.22, "#efe4d0", 0.05)
    for i in range(9):
        box(-1.72 + 0.43 * i, -1.92, 7.42, 0.16, 0.24, 0.2, "#efe4d0", 0.02)
    panel([(-2.0, 0), (2.0, 0), (1.6, 1.2), (-1.6, 1.2)], -1.75, 4.9, "#56677a", 0.05, z=7.8)
    for x in (-0.9, 0.9):
        box(x, -1.75, 7.95, 0.66, 0.3, 0.8, "#efe4d0", 0.03)
        box(x, -1.82, 8.03, 0.46, 0.26, 0.6, "#5a8fb5 glass", 0.02)
    chimney(1.2, 2.4, 8.9, 0.9, 0.24, "#b5553f", "#efe4d0")
    steps(0.85, -1.8, 0.25, 1.1, 4, 0.13, 0.24, "#efe4d0")
    for x in (-2.3, 2.4):
        lamp_post(x, -2.9, 0.25, 1.9)
    tree(-1.6, -2.9, 0.25, 0.72)
    hedge(-0.9, -2.1, 0.25, 1.5, 0.24, 0.4)


def beachhouse():
    """A turquoise house on stilts with its feet in the surf."""
    prism(rounded(10, 10, 0.5), 0, 0.28, SAND, 0.08)
    shore = [(-5, -5), (5, -5), (5, -2.2), (3.4, -2.6), (1.8, -2.1), (0, -2.7), (-2.2, -2.2), (-3.6, -2.7), (-5, -2.3)]
    prism([(x * 0.985, y * 0.985) for x, y in shore], 0.24, 0.07, WATER, 0.01)
    tube([(x * 0.985, y * 0.985, 0.31) for x, y in shore[2:]], 0.09, "#f6fdff", sides=8)
    for x in (-2.6, -0.9, 0.9, 2.6):
        for y in (-0.9, 1.2, 3.4):
            cyl(x, y, 0.25, 0.1, 1.1, "#b9804a", edge=0.0, sides=10)
    box(0, 1.0, 1.3, 6.4, 5.6, 0.16, "#c99660", 0.03)
    house = House(0, 1.6, 1.44, 5.4, 3.6, 2.2, "#4fb8b0")
    for i in range(6):
        box(0, 1.6, 1.6 + 0.34 * i, 5.46, 3.66, 0.03, "#3f9f98", 0.0)
    with house.front:
        for x in (0.9, 2.7, 4.5):
            box(x, -0.03, 0.15, 1.2, 0.16, 1.6, WHITE, 0.03)
            box(x, -0.08, 0.22, 1.02, 0.14, 1.45, "#6fb5d8 glass", 0.02)
    with house.side:
        windows(3.6, 2.2, 2, 1, size=(0.5, 0.7))
    gable(0, 1.6, 3.64, 5.4, 3.6, 1.4, "#f4f1e8", gable_paint="#4fb8b0", along="x")
    railing(0, 1.0, 1.46, 6.2, 5.4)
    steps(2.0, -1.8, 0.28, 1.0, 6, 0.17, 0.22, "#c99660")
    for i, paint in enumerate(("#f2705c", "#ffd23f", "#5a7fe0")):
        with at(-2.5 + 0.36 * i, -1.95, 0.28, tilt=-14):
            panel([(0.15 * math.cos(a), 0.85 + 0.85 * math.sin(a)) for a in (2 * math.pi * k / 20 for k in range(20))],
                  0, 0.06, paint, 0.02)
    for x, y, s in ((-4.2, 1.0, 1.2), (4.3, 2.6, 1.25), (-4.0, 4.2, 1.05)):
        palm(x, y, 0.28, s)
    parasol(4.0, -1.2, 0.28, "#f2705c", 0.75)
    lounger(-0.4, -1.9 + 0.4, 0.28, 200, WHITE)


def chalet():
    """Deep snow on a broad roof, and light in every window."""
    prism(rounded(10, 10, 0.8), 0, 0.34, "#f2f7fb", 0.14)
    box(0, 0.8, 0.3, 6.6, 5.0, 1.3, "#b3aba1", 0.05)
    chance = random.Random(2)
    for i in range(40):
        ball(chance.uniform(-3.2, 3.2), -1.68, chance.uniform(0.45, 1.5), 0.2, ("#c9c2b8", "#9f978d")[i % 2], 0.7, 8)
        ball(3.28, chance.uniform(-1.6, 3.2), chance.uniform(0.45, 1.5), 0.2, ("#c9c2b8", "#9f978d")[i % 2], 0.7, 8)
    house = House(0, 0.8, 1.6, 6.6, 5.0, 2.3, "#a5683a")
    for i in range(7):
        tube([(-3.3, -1.7, 1.75 + 0.33 * i), (3.3, -1.7, 1.75 + 0.33 * i)], 0.17, ("#b9783f", "#ad6f38")[i % 2],
             sides=8)
        tube([(3.3, -1.7, 1.75 + 0.33 * i), (3.3, 3.3, 1.75 + 0.33 * i)], 0.17, ("#b9783f", "#ad6f38")[i % 2], sides=8)
    with house.front:
        for x in (1.1, 3.3, 5.5):
            window(x, 0.4, 1.1, 1.3, "#6a3f22", LIT)
    with house.side:
        for x in (1.4, 3.6):
            window(x, 0.5, 0.9, 1.1, "#6a3f22", LIT)
    with at(0, 0.8, 3.9):
        panel([(-3.3, 0), (3.3, 0), (0, 2.2)], -2.48, 4.9, "#b9783f", 0.02)
        with at(0, -2.5, 0):
            window(0, 0.35, 1.3, 0.95, "#6a3f22", LIT)
        for hand in (-1, 1):
            with at(hand * 1.95, 0, 0.98, roll=hand * 33.7):
                box(0, 0, 0.0, 5.0, 6.6, 0.16, "#7a4a28", 0.03)
                puff(0, 0, 0.3, 5.1, 6.7, 0.5, "#fbfdff", 0.3, 0.12)
    box(0, -2.1, 1.6, 7.0, 0.9, 0.12, "#8a5630", 0.02)
    railing(0, -2.1, 1.7, 6.9, 0.84, "#8a5630", 0.42)
    flowers(-1.6, -2.55, 2.1, 2.4, 0.1, 9, 3, ("#e8465a", "#ffffff"))
    flowers(1.6, -2.55, 2.1, 2.4, 0.1, 9, 4, ("#e8465a", "#ffffff"))
    chimney(1.6, 2.0, 5.0, 1.5, 0.34, "#a39b92", "#f7fbff")
    for x, y, s in ((-4.3, -3.6, 0.95), (-4.4, 3.6, 1.2), (4.4, -3.4, 0.9), (4.5, 4.0, 1.15), (-4.2, 0.6, 0.8)):
        pine(x, y, 0.3, s, snow="#fbfdff")
    box(0, -3.8, 0.3, 1.2, 2.2, 0.08, "#cfd9e2", 0.03)


def ranch():
    """A low house with a porch, a red barn, and cattle behind white rails."""
    lot(10, 10, "#b9c45c", "#c9b48a")
    house = House(-1.4, 2.4, 0.36, 6.0, 2.8, 1.6, "#d9a56a")
    with house.front:
        windows(6.0, 1.6, 5, 1, size=(0.5, 0.7), low=0.35, high=0.25)
    with house.side:
        windows(2.8, 1.6, 2, 1, size=(0.5, 0.7), low=0.35, high=0.25)
    gable(-1.4, 2.4, 1.96, 6.0, 2.8, 1.1, "#7a4a34", gable_paint="#d9a56a", along="x")
    box(-1.4, 0.55, 0.36, 6.0, 1.0, 0.12, WOOD, 0.02)
    for i in range(6):
        cyl(-4.2 + 1.12 * i, 0.2, 0.45, 0.07, 1.4, "#8a5630", edge=0.0, sides=8)
    with at(-1.4, 0.6, 1.95, tilt=14):
        box(0, 0, 0, 6.4, 1.4, 0.1, "#8f5a40", 0.02)
    barn = House(3.3, 2.4, 0.36, 2.6, 3.0, 2.0, "#c43a2f")
    with barn.front:
        box(1.3, -0.03, 0, 1.3, 0.14, 1.5, WHITE, 0.02)
        box(1.3, -0.07, 0.05, 1.1, 0.12, 1.38, "#a32c24", 0.01)
        for hand in (-1, 1):
            with at(1.3, -0.16, 0.74, roll=hand * 51):
                box(0, 0, -0.04, 1.7, 0.06, 0.09, WHITE, 0.0)
    gable(3.3, 2.4, 2.36, 2.6, 3.0, 1.3, "#8f99a3", gable_paint="#c43a2f", along="y")
    for y in (-0.8, -4.6):
        fence(0.2, y, 0.36, 9.0, WHITE, 0.5)
    for x in (-4.3, 4.7):
        fence(x, -2.7, 0.36, 3.8, WHITE, 0.5, "y")
    for x, y, turn, paint in ((-2.8, -2.2, 60, "#8a4a2b"), (-0.6, -3.4, -40, "#f4efe6"), (1.6, -2.0, 100, "#8a4a2b"),
                              (3.3, -3.4, 20, "#3a3030")):
        with at(x, y, 0.36, turn=turn, scale=0.85):
            for sx in (-1, 1):
                for sy in (-0.42, 0.38):
                    cyl(sx * 0.17, sy, 0, 0.075, 0.42, paint, edge=0.01, sides=8)
            puff(0, 0, 0.66, 0.56, 1.24, 0.56, paint, 0.7, 0.7, 20)
            puff(0, -0.74, 0.86, 0.32, 0.46, 0.34, paint, 0.8, 0.7, 16)
            puff(0, -0.95, 0.8, 0.26, 0.16, 0.2, "#f0c8b4", 0.8, 0.7, 12)
            for sx in (-1, 1):
                tube([(sx * 0.12, -0.64, 1.0), (sx * 0.24, -0.66, 1.12)], 0.03, "#f4ead9", sides=6)
    with at(4.3, 4.4, 0.36):
        for a in (45, 135, 225, 315):
            tube([(0.5 * math.cos(math.radians(a)), 0.5 * math.sin(math.radians(a)), 0),
                  (0.1 * math.cos(math.radians(a)), 0.1 * math.sin(math.radians(a)), 4.2)], 0.05, SLATE, sides=6)
        for i in range(12):
            with at(0, -0.2, 4.3, roll=30 * i):
                panel([(-0.05, 0.1), (0.05, 0.1), (0.13, 0.8), (-0.13, 0.8)], 0, 0.04, "#dfe5ea", 0.0)
    tree(-4.4, 4.3, 0.36, 1.0)


def manor():
    """Black beams, steep gables, tall chimneys and ivy."""
    lot(10, 10, "#6fa650")
    main = House(0, 2.0, 0.36, 8.0, 3.2, 2.7, "#f2e6cc")
    gable(0, 2.0, 3.06, 8.0, 3.2, 2.0, "#8a4f3c", gable_paint="#f2e6cc", along="x")
    for x in (-2.9, 0.2, 3.0):
        wing = House(x, 0.5, 0.36, 2.1, 1.6, 2.9, "#f2e6cc")
        gable(x, 0.9, 3.26, 2.1, 2.4, 1.6, "#8a4f3c", over=0.2, gable_paint="#f2e6cc", along="y")
        with wing.front:
            for bx in (0.06, 0.72, 1.38, 2.04):
                box(bx, -0.03, 0, 0.11, 0.12, 2.9, "#4a3024", 0.01)
            for bz in (0.0, 1.35, 2.8):
                box(1.05, -0.04, bz, 2.1, 0.12, 0.12, "#4a3024", 0.01)
            if x == 0.2:
                arch(1.05, 0.05, 0.7, 1.2, "#6a3f22", "#cdbfa5", 0.06)
            else:
                window(1.05, 0.4, 0.9, 0.75, "#4a3024", "#f5cf7a glow")
            window(1.05, 1.7, 0.9, 0.8, "#4a3024", "#5a8fb5 glass")
            for bx, lean in ((0.72, 24), (1.38, -24)):
                with at(bx, -0.02, 2.95, roll=lean):
                    box(0, 0, 0, 0.09, 0.12, 0.9, "#4a3024", 0.0)
    with main.side:
        windows(3.2, 2.7, 2, 2, frame="#4a3024", size=(0.42, 0.6))
        for bx in (0.06, 1.6, 3.1):
            box(bx, -0.03, 0, 0.11, 0.12, 2.7, "#4a3024", 0.01)
    for x in (-3.2, -1.2, 1.8, 3.4):
        chimney(x, 2.4, 4.2, 1.7, 0.26, "#b5583f", "#d9c9a8", 0.95)
    chance = random.Random(4)
    for i in range(50):
        ball(4.02, 0.7 + 0.9 * chance.random(), 0.5 + 2.6 * chance.random() ** 1.5, 0.16, GREENS[i % 4], 0.9, 8)
        ball(-1.5 + 0.9 * chance.random(), 0.36, 0.5 + 2.4 * chance.random() ** 1.5, 0.16, GREENS[i % 4], 0.9, 8)
    box(0.2, -2.4, 0.36, 0.9, 4.6, 0.06, "#d9cba8", 0.01)
    for hand in (-1, 1):
        hedge(0.2 + hand * 0.8, -2.4, 0.36, 0.26, 4.2, 0.36)
        for k in range(2):
            flowers(0.2 + hand * 2.4, -1.6 - 1.6 * k, 0.36, 2.0, 0.8, 18, k + 3)
    tree(-4.2, -3.6, 0.36, 1.1, "#4f8f3c")
    tree(4.2, -3.4, 0.36, 1.2, "#4f8f3c")


def castle():
    """Grey towers with blue roofs on a rock."""
    rocks(blob(9.0, 8.6, 4, 0.07), 0, 1.5)
    prism(blob(8.8, 8.4, 4, 0.07), 1.4, 0.16, "#7cb552", 0.06)
    stone, roof = "#d3cdc2", "#3f6aa8"
    for x, y, w, d, h in ((0, -2.3, 5.2, 0.6, 1.5), (2.6, 0.4, 0.6, 5.2, 1.5), (-2.6, 0.4, 0.6, 5.2, 1.5)):
        box(x, y, 1.5, w, d, h, stone, 0.03)
        merlons(x, y, 1.5 + h, w, d, stone, 0.26, 0.26)
    keep = House(0, 1.3, 1.5, 3.4, 3.0, 3.6, mix(stone, "#ffffff", 0.2))
    keep.windows(3, 2, 3, size=(0.3, 0.5), low=0.9, glass="#2f4a66 glass", bars=False)
    merlons(0, 1.3, 5.1, 3.5, 3.1, stone)
    hip(0, 1.3, 5.1, 2.7, 2.3, 1.7, roof, 0.1)
    for x, y, r, h, top in ((-2.6, -2.3, 0.72, 2.9, 1.7), (2.6, -2.3, 0.72, 2.9, 1.7), (2.6, 3.0, 0.8, 4.2, 2.0),
                            (-2.6, 3.0, 0.8, 4.6, 2.0), (1.9, 0.0, 0.55, 5.4, 1.9)):
        tower(x, y, 1.5, r, h, stone, roof, top, 2)
    with at(0, -2.6, 1.5):
        arch(0, 0, 1.1, 1.25, "#5b3826", "#a39a90")
    for x, y, z in ((-2.6, 3.0, 8.0), (0, 1.3, 6.7)):
        flag(x, y, z, 1.1, "#d8392f", 0.8)
    steps(0, -2.7, 0.3, 1.0, 8, 0.15, 0.24, "#cfc6b6")
    for x, y, s in ((-3.9, 0.3, 0.7), (3.7, -0.6, 0.7), (-3.4, -2.6, 0.6), (3.6, -2.2, 0.55)):
        pine(x, y, 1.5, s)


# Homes of the very top


def home_arcology():
    """A green stepped pyramid with a town inside."""
    lot(10, 10, "#7fc258")
    for i in range(7):
        size = 8.8 - 1.12 * i
        z = 0.36 + 1.2 * i
        box(0, 0, z, size, size, 0.9, "#6fb5d8 glass", 0.1)
        for k in range(9):
            far = (k / 8 - 0.5) * (size - 0.2)
            box(far, -size / 2, z, 0.08, 0.12, 0.9, WHITE, 0.0)
            box(size / 2, far, z, 0.12, 0.08, 0.9, WHITE, 0.0)
        box(0, 0, z + 0.86, size + 0.5, size + 0.5, 0.3, WHITE, 0.08)
        if i < 6:
            edge = size / 2 + 0.02
            overhang(0, -edge, z + 1.1, size, i + 2, 0.5)
            with at(edge, 0, 0, turn=90):
                overhang(0, 0, z + 1.1, size, i + 9, 0.5)
            for k in range(5 - i // 2):
                tree((k - 2) * size / 5.4, -edge + 0.42, z + 1.12, 0.36)
                tree(edge - 0.42, (k - 2) * size / 5.4, z + 1.12, 0.36)
    lathe(0, 0, 8.7, [(0, 0), (0.9, 0), (0.75, 0.6), (0.3, 1.5), (0, 2.2)], "#bfe8f5 gloss", 8)
    ball(0, 0, 10.95, 0.14, LIT, sides=12)


def home_marblecourt():
    """White colonnades round a mirror of water, under a golden dome."""
    box(0, 0, 0, 10, 10, 0.4, "#e9e4da", 0.08)
    box(0, 0, 0.36, 9.4, 9.4, 0.12, "#f7f4ee gloss", 0.03)
    hall = House(0, 2.9, 0.46, 8.4, 3.0, 2.8, "#f7f4ee")
    with hall.front:
        arches(8.4, 0.1, 7, 0.74, 2.1, paint="#7fa9c4 glass", frame="#e6b84a metal")
    with hall.side:
        arches(3.0, 0.1, 3, 0.6, 2.1, paint="#7fa9c4 glass", frame="#e6b84a metal")
    hall.parapet("#f7f4ee")
    cyl(0, 2.9, 3.2, 1.6, 0.9, "#f7f4ee", sides=40)
    for i in range(12):
        a = 2 * math.pi * i / 12
        with at(1.6 * math.cos(a), 2.9 + 1.6 * math.sin(a), 3.3):
            cyl(0, 0, 0, 0.1, 0.75, "#e6b84a metal", sides=10)
    dome(0, 2.9, 4.1, 1.65, "#f0b428 metal", 0.9)
    cyl(0, 2.9, 5.5, 0.14, 0.5, "#f0b428 metal", 0.04, 0.01, 12)
    for hand in (-1, 1):
        for i in range(6):
            column(hand * 4.1, -4.2 + 1.05 * i, 0.46, 2.2, 0.17)
        box(hand * 4.1, -1.6, 2.62, 0.9, 6.0, 0.26, "#f7f4ee", 0.04)
        box(hand * 4.1, -1.6, 2.86, 0.7, 5.8, 0.06, "#e6b84a metal", 0.01)
    pool(0, -1.8, 5.0, 4.0, 0.46, "#f7f4ee")
    lathe(0, -1.8, 0.5, [(0, 0), (0.5, 0), (0.16, 0.3), (0.14, 0.7), (0.62, 0.95), (0.56, 0.95), (0, 0.86)], "#f7f4ee",
          24)
    for i in range(8):
        a = 2 * math.pi * i / 8
        tube(curve([(0, -1.8, 1.4), (0.5 * math.cos(a), -1.8 + 0.5 * math.sin(a), 1.75),
                    (1.0 * math.cos(a), -1.8 + 1.0 * math.sin(a), 0.56)], 4), 0.035, "#dff5fa gloss", sides=6)
    for x in (-3.1, 3.1):
        for y in (-3.9, -1.8, 0.3):
            cypress(x, y, 0.46, 0.6)


def home_cliffhouse():
    """Three white decks that reach out over the sea."""
    prism(rounded(10, 10, 0.6), 0, 0.26, DEEP, 0.06)
    with at(0.4, 1.8, 0):
        rocks(blob(7.6, 5.4, 6, 0.1), 0.2, 4.2, steps=6, grow=0.06)
        prism(blob(7.4, 5.2, 6, 0.1), 4.3, 0.18, "#7cb552", 0.07)
    for i in range(16):
        a = math.radians(200 + 160 * i / 15)
        ball(0.4 + 4.6 * math.cos(a), 1.2 + 4.2 * math.sin(a), 0.26, 0.34, "#f2fbfd", 0.4, 10)
    for x, y, w, d, z in ((0.2, -0.9, 4.8, 4.4, 2.3), (1.0, 0.1, 4.6, 4.8, 4.4), (-0.4, 1.0, 3.6, 3.6, 6.0)):
        storey(x, y, z, w, d, 1.5, posts=5, wood="#b9804a" if z > 3 else None, lit=z < 3)
        railing(x, y, z + 1.56, w + 0.5, d + 0.5, "#cfe0ea", 0.26)
    pool(1.5, -1.5, 2.2, 0.9, 6.0)
    for x in (-1.6, 1.8):
        tube([(x, -2.9, 2.3), (x, -0.9, 0.9)], 0.1, "#dfe5ea metal")
    for x, y, s in ((-2.6, 3.2, 0.8), (3.4, 3.0, 0.75), (-2.9, 1.6, 0.6)):
        pine(x, y, 4.4, s)
    yacht(-3.4, -3.6, 0.3, 0.7, 40)


def home_hanging():
    """Nine storeys of orchids and falling water."""
    box(0, 0, 0, 9.4, 9.4, 0.3, "#d9b98a", 0.08)
    prism(rounded(9.0, 9.0, 0.4), 0.26, 0.08, WATER, 0.01)
    for i in range(6):
        w, y = 8.0 - 1.0 * i, 0.5 * i
        z = 0.3 + 1.3 * i
        block = House(0.0, y, z, w, 8.0 - 1.0 * i, 1.3, "#e3bd86")
        with block.front:
            arches(w, 0.08, max(3, round(w / 1.1)), 0.62, 0.95, paint="#8a5a3a", frame="#f2d9ae")
        with block.side:
            arches(8.0 - i, 0.08, max(3, round((8.0 - i) / 1.1)), 0.62, 0.95, paint="#8a5a3a", frame="#f2d9ae")
        box(0, y, z + 1.2, w + 0.3, 8.3 - i, 0.2, "#f2d9ae", 0.05)
        overhang(0, y - 4.0 + i * 0.5 - 0.06, z + 1.36, w, 3 + i, 1.0)
        with at(w / 2 + 0.06, y, 0, turn=90):
            overhang(0, 0, z + 1.36, 8.0 - i, 11 + i, 1.0)
        for k in range(4):
            (palm if (k + i) % 3 == 0 else bush)((k - 1.5) * w / 4.4, y - 3.7 + i * 0.5, z + 1.36,
                                                 0.42 if (k + i) % 3 == 0 else 0.6)
    for i in range(6):
        y = 0.5 * i - 4.0 + 0.5 * i
        for x in (-0.24, 0, 0.24):
            tube([(x, y - 0.12, 0.3 + 1.3 * (i + 1)), (x, y - 0.2, 0.34 + 1.3 * i)], 0.13,
                 ("#d5f1f8 gloss", "#b4e4f0 gloss")[x == 0], sides=8)
    dome(0, 2.9, 8.2, 1.1, "#3f9fa8 gloss", 0.9)
    ball(0, 2.9, 9.3, 0.12, "#f0b428 metal", sides=10)


def home_palazzo():
    """Pink and white arcades beside their own canal."""
    box(0, 0, 0, 10, 10, 0.3, "#e9dfca", 0.08)
    box(0, -3.9, 0.26, 9.7, 1.9, 0.07, "#2fa08f gloss", 0.0)
    house = House(0, 1.2, 0.3, 8.4, 6.2, 5.2, "#e8a58a")
    for wall, width, count in ((house.front, 8.4, 9), (house.side, 6.2, 7)):
        with wall:
            arches(width, 0.05, count, 0.66, 1.5, paint="#5b3a34", frame="#fbf3e4")
            for i in range(count):
                arch((i + 0.5) * width / count, 1.95, 0.56, 1.3, "#5a8fb5 glass", "#fbf3e4")
                with at((i + 0.5) * width / count, -0.1, 3.42):
                    panel(disc(0.16, 14), 0, 0.1, "#fbf3e4", 0.01)
            for i in range(count):
                window((i + 0.5) * width / count, 3.85, 0.46, 0.85, "#fbf3e4", "#5a8fb5 glass", False)
    for z in (1.66, 3.62, 5.0):
        house.band(z, 0.14, "#fbf3e4")
    for i in range(15):
        with at(-4.1 + 0.585 * i, -1.95, 5.46):
            panel([(-0.2, 0), (0.2, 0), (0.2, 0.2), (0, 0.5), (-0.2, 0.2)], 0, 0.16, "#fbf3e4", 0.02)
    for i in range(11):
        with at(4.25, -1.75 + 0.59 * i, 5.46, turn=90):
            panel([(-0.2, 0), (0.2, 0), (0.2, 0.2), (0, 0.5), (-0.2, 0.2)], 0, 0.16, "#fbf3e4", 0.02)
    hip(0, 1.4, 5.4, 7.2, 5.0, 1.2, "#c9643f", 0.0)
    for i, x in enumerate((-3.9, -3.0, 3.1, 3.9)):
        cyl(x, -3.1, 0.3, 0.08, 1.3, ("#ffffff", "#2f6fb0")[i % 2], sides=8)
        for k in range(3):
            cyl(x, -3.1, 0.5 + 0.36 * k, 0.086, 0.16, ("#2f6fb0", "#ffffff")[i % 2], edge=0.0, sides=8)
        ball(x, -3.1, 1.66, 0.1, "#f0b428 metal", sides=10)
    for x, turn in ((-1.5, 90), (1.9, 90)):
        with at(x, -3.95, 0.34, turn=turn, scale=0.8):
            tube(curve([(0, -1.5, 0.75), (0, -1.2, 0.2), (0, 0, 0.12), (0, 1.2, 0.2), (0, 1.5, 0.6)], 6), 0.2,
                 "#2b2c33 gloss", sides=10)
            box(0, 0.1, 0.2, 0.3, 0.9, 0.16, "#c9363a", 0.04)


def home_skydeck():
    """A ring of light on a slender stem, above its own weather."""
    lot(7.4, 7.4, "#7fc258")
    lathe(0, 0, 0.3, [(0, 0), (1.5, 0), (0.8, 0.7), (0.55, 2.2), (0.55, 5.4), (0.9, 6.3), (0, 6.3)], "#eef2f5", 36)
    for a in range(0, 360, 45):
        c, s = math.cos(math.radians(a)), math.sin(math.radians(a))
        tube([(0.57 * c, 0.57 * s, 1.6), (0.57 * c, 0.57 * s, 5.6)], 0.05, "#8fd8ff glow", sides=6)
    lathe(0, 0, 6.4, [(0, 0), (1.2, 0), (3.7, 0.55), (4.1, 0.9), (4.1, 1.1), (0, 1.1)], WHITE, 56)
    ring(0, 0, 7.36, 4.12, 0.07, "#ffd97a glow", sides=8)
    cyl(0, 0, 7.5, 3.2, 1.2, "#6fb5d8 glass", sides=48)
    for i in range(28):
        a = 2 * math.pi * i / 28
        cyl(3.2 * math.cos(a), 3.2 * math.sin(a), 7.5, 0.05, 1.2, WHITE, edge=0.0, sides=6)
    cyl(0, 0, 8.66, 3.6, 0.2, WHITE, edge=0.08, sides=56)
    cyl(0, 0, 8.84, 3.3, 0.06, "#7fc258", edge=0.02, sides=48)
    prism(disc(0.9, 28, -1.1, -1.5, 0.8), 8.88, 0.06, WATER, 0.01)
    storey(0.5, 0.7, 8.9, 2.2, 2.0, 1.1, posts=3, lit=True, over=0.2)
    for x, y, s in ((-1.9, 0.9, 0.6), (2.3, -0.9, 0.55), (-0.6, 2.4, 0.6), (1.4, -2.2, 0.5)):
        tree(x, y, 8.9, s)
    for x, y, z, s in ((-2.4, -1.6, 4.3, 0.62), (2.3, -0.6, 3.1, 0.7), (1.9, 2.0, 5.2, 0.5)):
        for dx, dz, r in ((-1.0, 0, 0.5), (-0.35, 0.25, 0.72), (0.45, 0.2, 0.66), (1.05, -0.02, 0.46)):
            ball(x + dx * s * 0.7, y + dx * s * 0.7, z + dz * s, r * s, "#ffffff", 0.8, 18)
    for x, y in ((-2.8, -2.8), (2.8, -2.8), (2.9, 2.6)):
        tree(x, y, 0.36, 0.8)


def home_pavilion():
    """One thin roof over glass, in the middle of still water."""
    box(0, 0, 0, 10, 10, 0.3, "#cfd3d1", 0.08)
    box(0, 0, 0.26, 9.5, 9.5, 0.08, "#56b4cf gloss", 0.0)
    box(0.2, 0.6, 0.3, 7.2, 5.6, 0.3, WHITE, 0.05)
    box(0.2, 0.6, 0.58, 6.9, 5.3, 0.04, "#d9b98a", 0.01)
    for x, y, w, d, paint in ((0.2, 2.9, 5.6, 0.2, "#b9804a"), (-2.2, 1.2, 0.2, 3.0, "#b9804a"),
                              (0.6, 1.6, 1.7, 1.2, "#8a5634")):
        box(x, y, 0.6, w, d, 2.0, paint, 0.02)
    for x, y, w, d, paint in ((-1.0, -0.6, 1.6, 0.6, "#f2705c"), (1.6, -0.8, 1.2, 0.8, "#f4ead9"),
                              (2.5, 0.9, 0.7, 1.4, "#3f8f8a"), (-1.0, -1.4, 0.8, 0.4, "#c99660")):
        box(x, y, 0.62, w, d, 0.34, paint, 0.08)
    for i in range(9):
        box(-2.9 + 0.775 * i, -1.7, 0.6, 0.07, 0.07, 2.1, "#f0b428 metal", 0.0)
    for i in range(1, 7):
        box(3.3, -1.7 + 0.77 * i, 0.6, 0.07, 0.07, 2.1, "#f0b428 metal", 0.0)
    box(0.2, 0.6, 2.7, 8.4, 6.8, 0.2, WHITE, 0.06)
    box(0.2, 0.6, 2.66, 8.0, 6.4, 0.05, "#ffe2a8 glow", 0.0)
    box(0.2, 0.6, 2.9, 7.6, 6.0, 0.05, "#e9ecee", 0.0)
    box(-0.6, 1.2, 2.92, 2.6, 2.0, 0.12, "#8fcbe6 glass", 0.02)
    for i in range(5):
        box(-2.9 + 1.1 * i, -3.2 - 0.12 * (i % 2), 0.3, 0.85, 0.85, 0.12, WHITE, 0.03)
    for x, y in ((-4.0, -4.0), (4.0, -3.8), (4.2, 4.0)):
        prism(disc(0.6, 20, x, y), 0.3, 0.14, "#7cb552", 0.04)
        tree(x, y, 0.4, 0.85, "#e58a9a" if x < 0 else "#5cb346")
    for i in range(7):
        cyl(1.2 + 0.5 * i, -3.9 + 0.22 * math.sin(2 * i), 0.33, 0.16, 0.03, "#5cb346", edge=0.0, sides=12)
        if i % 2:
            ball(1.2 + 0.5 * i, -3.9 + 0.22 * math.sin(2 * i), 0.42, 0.08, "#f7a8d0", sides=8)


def home_helix():
    """One white ramp from the cellar to the stars, planted all the way."""
    lot(9.0, 9.0, "#7fc258")
    cyl(0, 0, 0.3, 1.7, 8.6, "#6fb5d8 glass", 1.0, 0.05, 36)
    for i in range(18):
        a = 2 * math.pi * i / 18
        tube([(1.72 * math.cos(a), 1.72 * math.sin(a), 0.3), (1.02 * math.cos(a), 1.02 * math.sin(a), 8.9)], 0.045,
             WHITE, sides=6)
    count, turns = 190, 4.3
    for i in range(count):
        t = i / count
        a = 2 * math.pi * turns * t + 3.7
        r_in, r_out = 1.72 - 0.7 * t, 3.9 - 2.2 * t
        step = 2 * math.pi * turns / count * 1.25
        z = 0.4 + 8.3 * t
        outline = [(r_in * math.cos(a), r_in * math.sin(a)), (r_out * math.cos(a), r_out * math.sin(a)),
                   (r_out * math.cos(a + step), r_out * math.sin(a + step)),
                   (r_in * math.cos(a + step), r_in * math.sin(a + step))]
        prism(outline, z, 0.2, WHITE, 0.0)
        rim = r_out - 0.12
        ball(rim * math.cos(a), rim * math.sin(a), z + 0.28, 0.17 - 0.05 * t, GREENS[i % 4], 0.9, 8)
        if i % 8 == 3 and t < 0.86:
            mid = (r_in + r_out) / 2 + 0.2
            tree(mid * math.cos(a), mid * math.sin(a), z + 0.2, 0.44 - 0.14 * t)
    cyl(0, 0, 8.8, 1.4, 0.2, WHITE, edge=0.05, sides=36)
    dome(0, 0, 9.0, 1.05, "#bfe4f5 gloss", 0.8)
    cyl(0, 0, 9.8, 0.05, 0.9, "#f0b428 metal", 0.02, 0.0, 8)


def home_oasis():
    """White domes and palms round a spring in the dunes."""
    prism(blob(10.4, 10.2, 2, 0.04), 0, 0.36, "#e9bf7c", 0.14)
    for x, y, r in ((-3.2, 3.2, 1.4), (3.3, 3.4, 1.3)):
        ball(x, y, 0.2, r, "#f0cb8c", 0.5, 24)
    with at(-0.6, -1.9, 0):
        prism(blob(6.4, 4.2, 5, 0.1), 0.3, 0.12, "#8fcb5c", 0.05)
        prism(blob(5.0, 3.0, 5, 0.1), 0.38, 0.08, WATER, 0.02)
    white = "#fbf3e4"
    for x, y, w, d, h in ((-1.4, 2.2, 3.2, 2.6, 2.0), (1.6, 1.8, 3.2, 3.0, 2.9)):
        house = House(x, y, 0.36, w, d, h, white)
        with house.front:
            arches(w, 0.06, 3, 0.66, 1.35, paint="#2f6f8a", frame="#e6b84a metal")
            if h > 2.5:
                arches(w, 1.7, 3, 0.46, 0.85, paint="#2f6f8a", frame="#e6b84a metal")
        with house.side:
            arches(d, 0.06, 3, 0.6, 1.35, paint="#2f6f8a", frame="#e6b84a metal")
        merlons(x, y, 0.36 + h, w, d, white, 0.24, 0.24)
    cyl(1.6, 1.8, 3.26, 1.2, 0.4, white, sides=36)
    lathe(1.6, 1.8, 3.66, [(0, 0), (1.1, 0), (1.25, 0.4), (1.05, 0.95), (0.45, 1.4), (0.08, 1.75), (0, 2.0)],
          "#2fa5a0 gloss", 36)
    lathe(-1.4, 2.2, 2.36, [(0, 0), (0.8, 0), (0.92, 0.3), (0.75, 0.7), (0.3, 1.05), (0, 1.4)], "#f0b428 metal", 32)
    tower(3.7, 0.4, 0.36, 0.42, 4.4, white, "#2fa5a0 gloss", 0.9, 2, trim="#e6b84a metal")
    for x, y, s, lean in ((-3.4, -0.6, 1.2, -0.3), (2.6, -2.2, 1.3, 0.4), (-2.8, -3.8, 1.0, -0.4),
                          (1.4, -3.7, 1.05, 0.2), (-3.9, 1.2, 1.15, -0.2), (3.7, -1.0, 0.95, 0.3)):
        palm(x, y, 0.36, s, lean)
    for i, x in enumerate((-0.6, 0.3)):
        parasol(x, -0.1 + 0.1 * i, 0.4, ("#e8465a", "#f5b83d")[i], 0.6)


def home_citadel():
    """Ring within ring of sandstone, and a golden hall at the top."""
    wallp = ("#c9a06a", "#d3ac76", "#dcb883", "#e5c592", "#ecd0a2")
    for i in range(5):
        r, z = 5.0 - 0.86 * i, 1.15 * i
        cyl(0, 0, z, r, 1.5, wallp[i], r * 0.97, 0.04, 48)
        cyl(0, 0, z + 1.44, r * 0.97, 0.1, "#8fbf5c" if i % 2 == 0 else "#d9c49a", edge=0.02, sides=48)
        count = round(5.4 * r)
        for k in range(count):
            a = 2 * math.pi * k / count
            with at(r * 0.955 * math.cos(a), r * 0.955 * math.sin(a), z + 1.48, turn=math.degrees(a)):
                box(0, 0, 0, 0.16, 0.3, 0.26, wallp[i], 0.02)
        gate = -90 + 45 + (-34, 30, -24, 22, 0)[i]
        with at(r * math.cos(math.radians(gate)), r * math.sin(math.radians(gate)), z, turn=gate + 90):
            box(0, 0.1, 0, 1.1, 0.6, 1.9, mix(wallp[i], "#ffffff", 0.2), 0.04)
            with at(0, -0.2, 0):
                arch(0, 0.35 if i else 0.05, 0.6, 1.05, "#6a3f22", "#f0b428 metal")
            for x in (-0.5, 0.5):
                cyl(x, 0.05, 0, 0.26, 2.1, wallp[i], sides=16)
                lathe(x, 0.05, 2.1, [(0, 0), (0.34, 0), (0, 0.6)], "#b5443a", 14)
        for k in range(6):
            a = math.radians(gate + 40 + 42 * k)
            if i in (0, 2):
                tree((r - 0.45) * math.cos(a), (r - 0.45) * math.sin(a), z + 1.5, 0.34)
    hall = House(0, 0, 6.1, 1.5, 1.5, 1.2, "#f6e3bd")
    for wall in (hall.front, hall.side):
        with wall:
            arches(1.5, 0.05, 3, 0.32, 0.85, paint="#7a4a2b", frame="#f0b428 metal")
    hip(0, 0, 7.3, 1.5, 1.5, 1.3, "#f0b428 metal", 0.25)
    flag(0, 0, 8.5, 1.1, "#d8392f", 0.8)


def home_crystal():
    """Great cut crystals, lit from within, on a lawn of silver."""
    prism(rounded(9.6, 9.6, 0.8), 0, 0.3, "#cfd9ee", 0.08)
    prism(rounded(9.0, 9.0, 0.7), 0.26, 0.08, "#a9c4e8 gloss", 0.01)
    prism(blob(7.0, 6.6, 4, 0.05), 0.28, 0.2, "#eef3fb", 0.06)
    paints = ("#c5dcfb gloss", "#a9c2f4 gloss", "#d9cdf7 gloss", "#e9f2ff enamel", "#b5a4ee gloss", "#9fd6f0 gloss",
              "#f2eaff enamel", "#8fb0ee gloss")
    chance = random.Random(5)
    for x, y, r, h, lean, turn in ((0.1, 0.8, 1.6, 8.6, 0, 10), (-1.7, 0.2, 1.1, 5.4, -13, 30),
                                   (1.8, 0.3, 1.15, 6.0, 13, 50), (0.3, -1.5, 1.0, 3.8, 4, 20),
                                   (-1.0, 2.3, 1.0, 6.2, -8, 0), (1.5, 2.2, 0.95, 4.8, 12, 40),
                                   (-2.4, -1.2, 0.7, 2.6, -16, 10), (2.3, -1.4, 0.7, 2.8, 16, 25)):
        with at(x, y, 0.3, roll=lean, turn=0):
            ringlow = [(r * 0.74 * math.cos(math.radians(turn + 60 * k)),
                        r * 0.74 * math.sin(math.radians(turn + 60 * k)), 0) for k in range(6)]
            ringhigh = [(r * math.cos(math.radians(turn + 60 * k)), r * math.sin(math.radians(turn + 60 * k)),
                         h * (0.66 + 0.05 * (k % 2))) for k in range(6)]
            tip = (0.12 * r, -0.1 * r, h)
            for k in range(6):
                m = (k + 1) % 6
                sheet([ringlow[k], ringlow[m], ringhigh[m]], ((0, 1, 2),), chance.choice(paints))
                sheet([ringlow[k], ringhigh[m], ringhigh[k]], ((0, 1, 2),), chance.choice(paints))
                sheet([ringhigh[k], ringhigh[m], tip], ((0, 1, 2),), chance.choice(paints))
                tube([ringlow[k], ringhigh[k], tip], 0.03, "#ffffff glow", sides=5)
                tube([ringhigh[k], ringhigh[m]], 0.03, "#ffffff glow", sides=5)
    with at(0.3, -2.45, 0.42):
        arch(0, 0, 0.8, 1.3, "#ffe9a8 glow", "#ffffff")
    steps(0.3, -2.5, 0.2, 1.4, 3, 0.09, 0.26, "#eef3fb")
    for x, y in ((-3.6, -3.4), (3.7, -3.3), (-3.8, 2.8), (3.8, 2.9)):
        tree(x, y, 0.3, 0.8, "#a9b8ee")


def home_harbour():
    """A domed palace on its quay, with yachts that applied in writing."""
    box(0, 0, 0, 10, 10, 0.26, DEEP, 0.06)
    box(0, 1.6, 0.1, 9.8, 6.6, 0.6, "#e6dcc8", 0.06)
    for x in (-3.4, 0.0, 3.4):
        box(x, -3.1, 0.1, 0.7, 3.0, 0.5, "#e6dcc8", 0.04)
    white = "#fbf6ec"
    for x, w, h in ((-3.3, 2.6, 2.3), (3.3, 2.6, 2.3), (0, 4.4, 3.2)):
        house = House(x, 2.2, 0.7, w, 4.0, h, white)
        with house.front:
            arches(w, 0.08, round(w / 0.8), 0.48, 1.2, paint="#3f7fa8 glass", frame="#e9dcc0")
            windows(w, h, round(w / 0.8), 1, low=1.55, high=0.3, size=(0.5, 0.72), bars=False, glass="#3f7fa8 glass")
        with house.side:
            arches(4.0, 0.08, 5, 0.48, 1.2, paint="#3f7fa8 glass", frame="#e9dcc0")
        house.band(h - 0.12, 0.16, "#e9dcc0")
        lathe(x, 2.2, 0.7 + h, [(0, 0), (w * 0.36, 0), (w * 0.36, 0.3), (0, 0.3)], white, 36)
        dome(x, 2.2, 1.0 + h, w * 0.34, "#3f9fa8 gloss", 0.95)
        for i in range(12):
            a = 2 * math.pi * i / 12
            tube([(x + w * 0.345 * math.cos(a) * math.cos(b), 2.2 + w * 0.345 * math.sin(a) * math.cos(b),
                   1.0 + h + w * 0.33 * math.sin(b)) for b in (0, 0.4, 0.8, 1.2, 1.5)], 0.028, "#f0b428 metal",
                 sides=5)
        cyl(x, 2.2, 1.0 + h + w * 0.32, 0.1, 0.4, "#f0b428 metal", 0.03, 0.01, 10)
    for x in (-1.2, -0.4, 0.4, 1.2):
        column(x, -0.2, 0.7, 2.7, 0.14)
    box(0, 0.0, 3.36, 3.0, 0.9, 0.2, white, 0.03)
    pediment(0, -0.05, 3.54, 3.0, 0.9, 0.7)
    for x, turn, s, trim in ((-4.3, 0, 0.72, "#2f6fb0"), (-2.4, 0, 0.85, "#c9363a"), (-1.0, 0, 0.7, "#e0a33a"),
                             (1.2, 0, 0.95, "#2b2c33"), (2.45, 0, 0.7, "#2f6fb0"), (4.35, 0, 0.75, "#3f8f63")):
        yacht(x, -3.5, 0.28, s, turn, WHITE, trim)
    tower(4.3, -1.3, 0.6, 0.36, 2.3, WHITE, "#c9363a", 0.6, 1)
    for x in (-4.4, -2.0, 2.0):
        palm(x, -1.1, 0.7, 0.7)


def home_keep():
    """Black towers, golden roofs and a crown above them all."""
    box(0, 0, 0, 10, 10, 0.3, "#3c4252", 0.08)
    box(0, 0, 0.26, 9.4, 9.4, 0.07, "#3f7fc4 gloss", 0.0)
    rocks(blob(8.2, 8.0, 4, 0.03), 0.2, 0.9, ("#565f74", "#616b82"), steps=2, grow=0.04)
    dark, gold, light = "#46506a", "#f0b428 metal", "#5d6a8c"
    for x, y, w, d in ((0, -3.0, 6.0, 0.7), (3.0, 0, 0.7, 6.0), (-3.0, 0, 0.7, 6.0)):
        box(x, y, 1.0, w, d, 1.6, dark, 0.03)
        merlons(x, y, 2.6, w, d, dark, 0.28, 0.28)
        box(x, y, 2.3, w + 0.06, d + 0.06, 0.1, gold, 0.01)
    for i, (size, z, h) in enumerate(((4.6, 1.0, 2.6), (3.5, 3.6, 2.3), (2.4, 5.9, 2.0))):
        block = House(0, 0.4, z, size, size, h, (light, dark, light)[i])
        for wall in (block.front, block.side):
            with wall:
                arches(size, 0.5, 5 - i, 0.36, h - 0.9, paint="#ffd97a glow", frame=gold)
        merlons(0, 0.4, z + h, size + 0.2, size + 0.2, dark, 0.26, 0.28)
        block.band(h - 0.17, 0.14, gold)
    for x, y, r, h in ((-3.0, -3.0, 0.8, 3.6), (3.0, -3.0, 0.8, 3.6), (3.0, 3.0, 0.85, 5.0), (-3.0, 3.0, 0.85, 5.0)):
        tower(x, y, 1.0, r, h, dark, gold, 1.7, 2, "#ffd97a glow", gold)
    for x, y in ((-1.7, -1.3), (1.75, -1.3), (1.75, 2.1)):
        tower(x, y, 3.6, 0.42, 3.0, light, gold, 1.1, 1, "#ffd97a glow", gold)
    with at(0, 0.4, 8.2, turn=45, scale=0.95):
        things.crown()
    with at(0, -3.36, 1.0):
        arch(0, 0, 1.2, 1.4, "#7a2f2a", gold)
    box(0, -4.1, 0.9, 1.1, 1.6, 0.16, "#8a5a3a", 0.02)
    for x in (-3.0, 3.0):
        flag(x, -3.0, 6.2, 1.0, "#c9363a", 0.8)
