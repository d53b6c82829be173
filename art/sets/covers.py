"""Banners that tell what has just happened to the founder."""
import math
import random

import things
from forms import at, ball, box, curve, cyl, disc, dome, lathe, panel, prism, puff, ring, rounded, star, tube
from parts import (BLUE, BRICK, BROWN, CREAM, DARK, GOLD, GRASS, GREEN, LIT, NAVY, ORANGE, PINK, PURPLE, RED, SILVER,
                   SKY,
                   SLATE, STONE, TEAL, WHITE, WOOD, YELLOW, House, awning, bush, car, door, gable, hedge, palm, person,
                   shopfront, tree, windows)
from scenery import (EVENING, MORNING, NIGHT, STORM, arrow_chart, clouds, confetti, desk, ground, plot, rain, room,
                     screen,
                     seat, skyline, window_view)
from stage import backdrop, frame_shot

FOLDER = "covers"
SAMPLES = 12
VIEWS = {  # where the camera stands and looks, and how long its lens is
    "route_boardroom": ((4.5, -13.5, 5.4), (0, 1.2, 2.1), 42),
         "route_spotlight": ((3.2, -10.5, 4.2), (0, 0.5, 2.0), 40),
    "recap_banner": ((5, -15, 5.5), (0, 0, 2.2), 46), "ending_won": ((0, -22, 3.2), (0, 0, 4.6), 42),
    "ending_expired": ((3, -15, 4.2), (0, 0, 2.9), 42), "ending_insolvent": ((7, -19, 5.6), (0.6, 0, 2.8), 42),
    "founders_life": ((9, -24, 9.5), (0, 0, 2.4), 40), "tax_bill": ((3, -9.5, 5.8), (0, 0, 1.0), 44),
    "tax_audit": ((3, -12, 4.6), (0, 0.4, 1.9), 40), "cash_crisis": ((3.5, -13, 4.8), (0, 0, 2.1), 42),
}


def frame(key):
    frame_shot(1024, 512, *VIEWS[key])


def route_boardroom():
    """The founder at the head of the table, the city behind."""
    room("#e9d3b4", "#a8703f", 18, 12, 8, 5)
    window_view(0, 1.6, 12.5, 4.4)
    box(0, -0.6, 1.25, 8.6, 3.0, 0.24, "#8a4f2a", 0.12)
    for x in (-2.8, 2.8):
        box(x, -0.6, 0, 0.7, 1.7, 1.3, "#6d3c1f", 0.05)
    looks = (("#f0c79c", "#2b211c", TEAL, 1), ("#7e4a2c", "#1f1815", ORANGE, 0), ("#efc09c", "#c9713a", GREEN, 0),
             ("#a9683f", "#2a1c17", PINK, 1))
    for (x, turn), (skin, hair, dress, long_hair) in zip(((-3.1, 180), (-1.0, 180), (1.1, 180), (3.2, 180)), looks):
        seat(x, 1.9, 0, NAVY)
        person(x, 1.75, 0.35, dress, skin, hair, 1.25, 0, long_hair=bool(long_hair))
    with at(5.6, -0.4):
        person(0, 0, 0, "#2c4a7c", "#efc09c", "#5a3a26", 1.55, -38, tie=RED, arms=(20, 105))
    for x in (-3.0, -1.0, 1.0, 3.0):
        box(x, -1.0, 1.48, 0.85, 0.6, 0.04, WHITE, 0.01)
        with at(x + 0.7, -0.5, 1.48, scale=0.17):
            things.cup()
    with at(-6.6, 1.6, 0, turn=22):
        box(0, 0.1, 1.6, 3.3, 0.14, 2.5, WHITE, 0.05)
        for hand in (-1, 1):
            tube([(hand * 1.1, 0.2, 0), (hand * 0.9, 0.1, 4.1)], 0.06, DARK)
        with at(-0.1, -0.1, 1.9, scale=0.95):
            things.bars(arrow=BLUE)
    with at(8.4, 2.8):
        cyl(0, 0, 0, 0.55, 0.9, WHITE, 0.7)
        for i in range(9):
            with at(0, 0, 0.9, turn=40 * i, tilt=22 + 8 * (i % 3)):
                puff(0, 0, 0.9, 0.5, 0.12, 1.9, GREEN, 1, 1, 20)


def route_spotlight():
    """A creator before the camera, lit in pink and blue."""
    room("#4b3a86", "#3a2c66", 16, 10, 8, 4)
    for i, paint in enumerate(("#ff5fa8 glow", "#ffb03f glow", "#4fd0ff glow")):
        box(-5.6 + 0.7 * i, 3.7, 1.2, 0.22, 0.2, 4.2, paint, 0.05)
        box(5.6 - 0.7 * i, 3.7, 1.2, 0.22, 0.2, 4.2, paint, 0.05)
    with at(0, 3.5, 3.1, scale=1.25):
        things.play("#ff4f6a glow")
    desk(0, 0, 5.6, 1.9, "#e9e4f4")
    person(0, 1.3, 0.5, "#ffc93c", "#dda278", "#33231d", 1.65, long_hair=True, arms=(120, 30))
    with at(-1.5, -0.1, 1.5, scale=0.62):
        things.microphone()
    with at(1.7, 0, 1.5, turn=14):
        box(0, 0, 0, 1.6, 1.0, 0.1, SILVER, 0.03)
        with at(0, 0.5, 0.08, tilt=-14):
            box(0, 0, 0, 1.6, 0.08, 1.05, SILVER, 0.03)
    with at(3.9, -2.4, 0, turn=-150):
        for a in (0, 120, 240):
            tube([(0, 0, 2.6), (0.9 * math.cos(math.radians(a)), 0.9 * math.sin(math.radians(a)), 0)], 0.06, DARK)
        box(0, 0, 2.6, 1.1, 0.9, 0.85, DARK, 0.1)
        panel(disc(0.34), -0.9, 0.6, SLATE, 0.04, z=3.0)
    with at(-3.7, -1.2, 0, turn=22):
        cyl(0, 0, 0, 0.07, 2.6, DARK, sides=10)
        ring(0, 0, 3.7, 1.05, 0.15, "#fff6e0 glow", True)
    for i, (x, z, paint) in enumerate(((-2.9, 4.6, PINK), (-1.9, 5.3, RED), (2.5, 5.2, PINK), (3.4, 4.4, RED))):
        with at(x, 1.2, z, scale=0.42, roll=(-14, 10, -8, 14)[i]):
            things.love(paint)


def recap_banner():
    """The year on the desk: calendar, bars, coins and a cup."""
    room("#cfe4f4", "#c98f5a", 18, 10, 8, 4.5)
    window_view(0, 1.4, 13, 4.6, 4.4)
    desk(0, 0, 15, 3.6, "#b9784a", 0.4)
    with at(-4.4, 0, 0.45, scale=1.75, turn=10):
        things.calendar()
    with at(0.0, 0.2, 0.45, scale=1.75, turn=6):
        things.bars(arrow=BLUE)
    with at(4.3, 0.2, 0.45, scale=1.7):
        things.trophy()
    with at(2.35, -1.2, 0.45, scale=0.72):
        things.coins()
    with at(-2.2, -1.2, 0.45, scale=0.6):
        things.cup(WHITE)
    with at(6.6, -0.4, 0.45, scale=0.85):
        things.parcel()


def ending_won():
    """On top of the city, with a cup and paper in the air."""
    ground("#8fcf6a", "#8fd0f4")
    skyline(34, 17, 110, tall=(12, 34))
    clouds(46, 24)
    for i, (r, h, paint) in enumerate(((5.4, 0.9, "#f3ead6"), (4.1, 1.0, YELLOW), (2.9, 1.0, "#f3ead6"))):
        cyl(0, 0, 0.9 * i + 0.05 * i, r, h, paint, sides=56)
    with at(0, 0.4, 2.85, scale=2.5):
        things.trophy()
    person(-2.3, -1.8, 1.85, "#2c4a7c", "#efc09c", "#5a3a26", 1.65, 12, tie=RED, arms=(150, 150))
    for x, y, dress, skin, hair, turn in ((3.4, -2.4, PINK, "#a9683f", "#2a1c17", -20),
                                          (5.6, -1.4, TEAL, "#f0c79c", "#23232a", -30),
                                          (-5.4, -2.6, ORANGE, "#7e4a2c", "#1f1815", 24),
                                          (-7.2, -1.0, GREEN, "#f6d3bd", "#d9542c", 34),
                                          (7.6, -0.4, YELLOW, "#dda278", "#3b261d", -40)):
        person(x, y, 0 if abs(x) > 5.2 else 0.9, dress, skin, hair, 1.45, turn, arms=(140, 130),
               long_hair=turn % 3 == 0)
    confetti(0, -3, 1.5, 22, 10, 200)


def ending_expired():
    """The sand has run out at sunset."""
    ground("#d99a6c", "#ffb98a")
    skyline(36, 17, 110, ("#c9776a", "#b8675f", "#d98a74"), (9, 26))
    backdrop("#ffc490")
    with at(0, 44, 7):
        panel(disc(8.5, 48), 0, 0.2, "#fff0b8 glow", 0.0)
    with at(-0.4, 0, 0, scale=1.25):
        for z in (0, 4.2):
            cyl(0, 0, z, 1.6, 0.34, "#8a4f2a", edge=0.08)
        for a in (45, 135, 225, 315):
            cyl(1.3 * math.cos(math.radians(a)), 1.3 * math.sin(math.radians(a)), 0.3, 0.11, 3.95, GOLD, sides=12)
        lathe(0, 0, 0.34, [(0, 0), (1.15, 0), (1.1, 0.9), (0.16, 1.85), (0.16, 2.0), (1.1, 2.95), (1.15, 3.86),
                           (0, 3.86)], "#d8edf5 gloss")
        lathe(0, 0, 0.36, [(0, 0), (1.19, 0), (1.16, 0.5), (0.5, 1.1), (0, 1.2)], "#f2c04a", 36)
    with at(4.2, -0.6):
        box(0, 0, 0, 2.2, 0.9, 0.7, WOOD, 0.05)
        person(0, -0.15, 0.25, "#4c525c", "#efc09c", "#dfe2e4", 1.5, -14, tie=RED, arms=(8, 8))
    with at(-4.6, -0.6, turn=18):
        box(0, 0, 0, 1.7, 0.7, 1.2, "#9a5b30", 0.12)
        tube(curve([(-0.3, 0, 1.15), (-0.28, 0, 1.5), (0.28, 0, 1.5), (0.3, 0, 1.15)]), 0.08, DARK)


def ending_insolvent():
    """Rain on a boarded shop; the founder leaves with a box."""
    ground("#8c949c", STORM)
    skyline(34, 15, 110, ("#78858f", "#6c7984", "#84919b"), (8, 24))
    clouds(16, 13.5, "#6d7883", 5, 44)
    with at(-1.8, 2.4):
        shop = House(0, 0, 0, 9, 6, 4.4, "#9a8f86")
        shop.parapet("#7d746d", 0.5)
        with shop.front:
            shopfront(4.5, 7.8, 2.5, "#6f675f", "#5a524b", 5, "#41505c glass")
            awning(4.5, 8.4, 3.5, ("#8f4a44", "#c9c0b4"), 1.1, 0.8)
            for x, turn in ((1.6, 18), (1.6, -20), (4.5, 14), (4.5, -16), (7.4, 20), (7.4, -14)):
                with at(x, -0.3, 1.4, roll=turn):
                    box(0, 0, -0.17, 2.4, 0.12, 0.34, "#b58a5a", 0.03)
    with at(4.8, -2.4, 0):
        person(0, 0, 0, "#4d78b0", "#efc09c", "#5a3a26", 1.7, 52, arms=(55, 55))
        with at(-0.55, -0.6, 1.5, turn=52):
            box(0, 0, 0, 1.1, 0.8, 0.7, "#d9a566", 0.04)
            puff(0.2, 0, 0.95, 0.4, 0.4, 0.7, GREEN, 1, 1, 20)
    arrow = ((5.2, 6.4), (6.6, 5.0), (7.6, 5.5), (9.6, 2.6))
    with at(0, 4.6, 0.4):
        arrow_chart(arrow, RED, 0.24)
    for x, y in ((-4, -4), (1.4, -4.4), (7, -4.8)):
        puff(x, y, 0.02, 3.4, 1.5, 0.06, "#b9c7d2 gloss", 1, 1)
    rain(-2, 30, 12, 170)


def founders_life():
    """A white villa, a pool, a boat and a fast car."""
    ground("#f0dca4", "#9fdcf7")
    box(0, 62, -0.9, 400, 90, 1.0, "#2fa8d2 gloss", 0.0)
    puff(0, 3, 0.0, 40, 22, 1.0, "#86cc5c", 0.6, 0.9)
    clouds(80, 20, "#ffffff", 6, 170)
    with at(-1.5, 4.5, 0.45):
        low = House(0, 0, 0, 13, 5.6, 2.9, WHITE, 0.1)
        high = House(-2.4, 0.4, 2.9, 7, 4.8, 2.4, "#f7efe0", 0.1)
        for wall in (low, high):
            wall.parapet("#e9e2d2", 0.25)
        with low.front:
            for i in range(5):
                box(1.6 + 2.45 * i, -0.05, 0.2, 2.1, 0.2, 2.3, "#7cc4ea glass", 0.04)
        with high.front:
            for i in range(3):
                box(1.4 + 2.1 * i, -0.05, 0.3, 1.8, 0.2, 1.7, "#7cc4ea glass", 0.04)
    box(-1.2, -3.2, 0.4, 9.6, 4.2, 0.18, WHITE, 0.08)
    box(-1.2, -3.2, 0.46, 8.8, 3.4, 0.16, "#42c3e0 gloss", 0.04)
    for x, paint in ((-4.3, RED), (-2.6, YELLOW)):
        box(x, -6.1, 0.4, 0.8, 1.8, 0.3, paint, 0.08)
    person(1.2, -6.0, 0.45, PINK, "#dda278", "#33231d", 1.15, 10, long_hair=True, arms=(20, 130))
    with at(8.6, -3.6, 0.45, turn=-58, scale=1.1):
        car(RED, "sports")
    for x, y, s in ((-10.5, 1.0, 2.0), (-8.4, -4.6, 1.6), (10.6, 4.6, 2.1), (7.2, 7.6, 1.8)):
        palm(x, y, 0.3, s, 0.4)
    with at(13, 30, 0, scale=2.4, turn=6):
        prism([(-4.4, 0), (-2.4, -1.0), (3.6, -1.0), (3.6, 1.0), (-2.4, 1.0)], 0, 1.0, WHITE, 0.12)
        box(0.9, 0, 0.95, 3.8, 1.5, 0.75, "#f4f6f8", 0.1)
        box(0.9, -0.72, 1.1, 3.4, 0.1, 0.36, "#2f5f80 glass", 0.02)
        box(1.4, 0, 1.65, 2.2, 1.2, 0.6, WHITE, 0.1)


def tax_bill():
    """A red-sealed demand, a calculator and a shrinking pile of coins."""
    backdrop("#e9d6b8")
    box(0, 0, -0.4, 60, 40, 0.4, "#a5683a", 0.0)
    for i in range(-8, 9):
        box(0, i * 2.2, -0.38, 60, 0.05, 0.39, "#8a5430", 0.0)
    with at(-0.6, 0.2, 0.02, turn=10):
        box(0, 0, 0, 4.4, 4.6, 0.08, "#fffdf4", 0.02)
        for i in range(5):
            box(-0.35, 0.9 - 0.55 * i, 0.07, 2.9, 0.18, 0.03, "#b9c2cb", 0.0)
        box(0, 1.75, 0.07, 3.8, 0.5, 0.03, RED, 0.0)
        with at(1.3, -1.55, 0.1):
            prism(star(14, 0.62, 0.5), 0, 0.12, "#c4262a", 0.03)
            prism(star(5, 0.34, 0.15), 0.1, 0.07, "#e8564c", 0.01)
    with at(-4.7, 0.2, 0, turn=-10):
        box(0, 0, 0, 2.4, 3.4, 0.45, "#39424e", 0.14)
        box(0, 1.05, 0.4, 2.0, 0.75, 0.12, "#bfe6c4", 0.04)
        for i in range(4):
            for k in range(4):
                box(-0.72 + 0.48 * i, 0.28 - 0.48 * k, 0.4, 0.36, 0.36, 0.16, ORANGE if i == 3 else WHITE, 0.06)
    with at(3.7, 0.7, 0, scale=1.05):
        things.coins((7, 10, 5))
    with at(4.6, -1.9, 0, turn=30):
        cyl(0, 0, 0, 0.5, 0.3, RED)
        cyl(0, 0, 0.28, 0.17, 0.7, WOOD, 0.14)
        ball(0, 0, 1.1, 0.3, WOOD)
    with at(1.9, -1.8, 0.2, roll=90, turn=-35):
        cyl(0, 0, -1.3, 0.13, 2.3, NAVY, sides=18)
        lathe(0, 0, -1.7, [(0, 0), (0.13, 0.4), (0, 0.4)], GOLD, 18)


def tax_audit():
    """Two inspectors and a mountain of files."""
    room("#d5dccb", "#9a7a58", 18, 10, 8, 4.5)
    desk(0.2, 0, 7.4, 2.4, "#9a6238")
    chance = random.Random(5)
    for x, tall in ((-2.7, 8), (-1.2, 5), (2.9, 9)):
        for i in range(tall):
            with at(x + chance.uniform(-0.08, 0.08), 0.1, 1.56 + 0.21 * i, turn=chance.uniform(-8, 8)):
                box(0, 0, 0, 1.25, 0.95, 0.19, (BLUE, RED, CREAM, GREEN, ORANGE)[chance.randrange(5)], 0.03)
    box(0.9, -0.4, 1.55, 1.7, 1.1, 0.05, WHITE, 0.01)
    for i in range(4):
        box(0.9, -0.1 - 0.2 * i, 1.59, 1.3, 0.07, 0.02, "#9aa6b2", 0.0)
    for x, turn, skin, hair in ((-0.9, 4, "#f6d3bd", "#3a2a20"), (1.5, -8, "#7e4a2c", "#1f1815")):
        person(x, 1.75, 0.35, "#30343e", skin, hair, 1.75, turn, tie=DARK, arms=(12, 30))
    with at(0.85, -0.75, 1.7, scale=1.05, turn=8):
        things.magnifier()
    for x in (-6.2, 6.4):
        box(x, 3.6, 0, 2.4, 1.5, 4.6, "#7f8f9c", 0.08)
        for i in range(4):
            box(x, 2.82, 0.2 + 1.1 * i, 2.1, 0.12, 0.95, "#95a5b2", 0.05)
            box(x, 2.74, 0.62 + 1.1 * i, 0.6, 0.12, 0.12, SILVER, 0.03)
    for x, s in ((-4.6, 1.3), (5.0, 1.4)):
        with at(x, -1.0, 0, scale=s * 0.7, turn=12):
            things.parcel()


def cash_crisis():
    """An empty safe, the last coins, and a line that falls."""
    room("#e3b7a6", "#8f5a44", 18, 10, 8, 4.5)
    with at(-2.6, 0.8, 0, turn=14):
        box(0, 0.3, 0, 4.0, 3.0, 4.2, "#6d7883", 0.2)
        box(0, -1.16, 0.4, 3.3, 0.2, 3.4, "#262c34", 0.08)
        box(0, -1.2, 2.0, 3.2, 0.2, 0.12, "#8a95a0", 0.02)
        with at(-1.85, -1.25, 0, turn=-62):
            box(-1.7, 0, 0.3, 3.5, 0.4, 3.6, "#8391a0", 0.12)
            ring(-1.8, -0.3, 2.1, 0.55, 0.1, GOLD, True)
            for a in (0, 60, 120):
                with at(-1.8, -0.3, 2.1, roll=a):
                    tube([(-0.75, 0, 0), (0.75, 0, 0)], 0.06, GOLD)
        tube(curve([(0.4, -1.35, 3.2), (0.9, -1.5, 2.9), (0.6, -1.6, 2.6)]), 0.02, WHITE)
    for x, y, tilt in ((0.8, -2.2, 0), (1.6, -2.7, 0), (0.0, -3.0, 0)):
        cyl(x, y, 0, 0.42, 0.13, GOLD, sides=28)
    person(3.1, 0.4, 0, "#2c4a7c", "#efc09c", "#5a3a26", 1.95, -26, tie=RED, arms=(150, 150))
    with at(0, 4.2, 0):
        arrow_chart([(1.6, 6.3), (3.4, 5.2), (4.7, 5.7), (6.6, 3.3), (7.4, 3.8), (9.0, 1.4)], RED, 0.2)
    for x, y, turn in ((5.6, -1.4, 20), (6.3, -0.7, -12), (4.6, -2.4, 40)):
        with at(x, y, 0.02, turn=turn):
            box(0, 0, 0, 1.0, 1.3, 0.04, WHITE, 0.01)
            box(0, 0.4, 0.03, 0.7, 0.16, 0.02, RED, 0.0)
