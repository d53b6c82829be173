"""Banners that tell what has just happened to the founder."""
import math
import random

import things
from forms import at, ball, box, curve, cyl, disc, heart, lathe, panel, prism, puff, ring, soft, star, tube
from parts import (BLUE, CREAM, DARK, GOLD, GREEN, NAVY, ORANGE, PINK, RED, SILVER, SLATE, TEAL, WHITE, WOOD, YELLOW,
                   House, awning, car, palm, shopfront)
from people import person
from scenery import (DAY, EVENING, STORM, arrow_chart, cloud, confetti, desk, ground, plant, rain, room, sitting,
                     skyline, window_view)
from stage import backdrop, frame_shot

FOLDER = "covers"
# Where the camera stands and looks, and how long its lens is. Wide screens show only a band of a picture: what matters
# stays out of the upper quarter and off the foot.
VIEWS = {
    "route_boardroom": ((0, -18, 6.2), (0, 0.6, 2.35), 40), "route_spotlight": ((1.5, -18.5, 4.4), (0, 0.5, 2.6), 40),
    "recap_banner": ((2.5, -15, 5.2), (0, 0, 2.7), 40), "ending_won": ((0, -35, 6.4), (0, 0, 4.6), 42),
    "ending_expired": ((2.5, -25, 4.9), (0, 0, 3.4), 42), "ending_insolvent": ((7.4, -25, 5.8), (0.6, 0, 3.3), 42),
    "founders_life": ((8, -28, 7.0), (0, 0, 3.0), 42), "tax_bill": ((2.0, -12.3, 9.5), (0.1, 0.7, 0.4), 40),
    "tax_audit": ((2, -14.5, 4.6), (0, 0.4, 2.2), 40), "cash_crisis": ((2.3, -17.3, 5.2), (0, 0, 2.5), 40),
    "tax_paid": ((0.8, -13.5, 20), (0.2, 0, 0.2), 52),
}


HEIGHTS = {"route_boardroom": 400, "route_spotlight": 400, "tax_paid": 248}


def frame(key):
    frame_shot(1024, HEIGHTS.get(key, 512), *VIEWS[key])


def route_boardroom():
    """The founder at the head of the table, the city behind."""
    room("#e9d3b4", "#b5773f", 10, 6)
    window_view(0, 2.0, 11.5, 4.8, 5.9)
    box(0, 0.2, 1.06, 3.1, 6.6, 0.2, "#8a4f2a", 0.09)
    for y in (-1.9, 2.2):
        box(0, y, 0, 1.7, 0.6, 1.1, "#6d3c1f", 0.05)
    for who, x, y in (("partner", -2.3, 2.3), ("engineer", -2.5, 0.3), ("artist", -2.7, -1.7), ("banker", 2.3, 2.3),
                      ("trader", 2.5, 0.3), ("builder", 2.7, -1.7)):
        sitting(who, x, y, -math.copysign(58, x), 1.5, arms=(10, 40) if x < 0 else (40, 10))
        with at(math.copysign(1.0, x), y - 0.1, 1.27):
            box(0, 0, 0, 0.55, 0.75, 0.03, WHITE, 0.01)
            with at(-0.1 * math.copysign(1, x), 0.75, 0.0, scale=0.17):
                things.cup()
    person("founder", 0, 4.4, 0, 1.95, 0, (25, 125))
    with at(-6.6, 4.6, 0, turn=20):
        box(0, 0.1, 1.7, 3.4, 0.14, 2.7, WHITE, 0.05)
        for hand in (-1, 1):
            tube([(hand * 1.1, 0.2, 0), (hand * 0.9, 0.1, 4.3)], 0.06, DARK)
        with at(-0.1, -0.1, 2.0):
            things.bars(arrow=BLUE)
    plant(6.8, 4.3, 0, 1.5)


def route_spotlight():
    """A creator before the camera, lit in pink and blue."""
    room("#4b3a86", "#3a2c66", 9, 4, "#6a55b0")
    for i, paint in enumerate(("#ff5fa8 glow", "#ffb03f glow", "#4fd0ff glow")):
        for hand in (-1, 1):
            box(hand * (6.6 - 0.7 * i), 3.7, 1.2, 0.2, 0.2, 5.6 - 0.7 * i, paint, 0.05)
    with at(0, 3.4, 4.1, scale=0.95):
        things.play("#ff5fa8 glow")
    desk(0, 0, 5.4, 1.8, "#e9e4f4")
    sitting("creator", 0, 1.5, 0, 1.8, "#ff5fa8", arms=(140, 35), smile=1.6)
    with at(-1.5, -0.1, 1.52, scale=0.55):
        things.microphone()
    with at(1.55, -0.1, 1.52, turn=14):
        box(0, 0, 0, 1.4, 0.9, 0.08, SILVER, 0.03)
        with at(0, -0.42, 0.06, tilt=12):
            box(0, 0, 0, 1.4, 0.07, 0.9, SILVER, 0.03)
            panel(heart(0.16), -0.06, 0.05, PINK, 0.01, z=0.45)
    with at(4.5, -1.6, 0, turn=-145):
        for a in (0, 120, 240):
            tube([(0, 0, 2.4), (0.9 * math.cos(math.radians(a)), 0.9 * math.sin(math.radians(a)), 0)], 0.06, SLATE)
        box(0, 0, 2.4, 1.0, 1.3, 0.8, SLATE, 0.1)
        with at(0, 0, 2.8):
            panel(disc(0.32), -1.05, 0.5, DARK, 0.04)
            panel(disc(0.24), -1.08, 0.1, "#6fb8ff glow", 0.02)
        box(0, 0.2, 3.2, 0.3, 0.7, 0.25, DARK, 0.06)
        ball(0.3, 0.66, 3.0, 0.09, "#ff3b30 glow", sides=12)
    with at(-4.4, -0.8, 0, turn=26):
        for a in (0, 120, 240):
            tube([(0, 0, 0.7), (0.7 * math.cos(math.radians(a)), 0.7 * math.sin(math.radians(a)), 0)], 0.05, SLATE)
        cyl(0, 0, 0.6, 0.06, 2.2, SLATE, sides=10)
        ring(0, 0, 3.75, 1.0, 0.13, "#fff6e0 glow", True)
    for i, (x, z, paint) in enumerate(((-2.6, 3.5, PINK), (-1.9, 5.2, RED), (2.3, 5.0, PINK), (3.0, 3.6, RED))):
        with at(x, 1.6, z, scale=(0.3, 0.42, 0.4, 0.28)[i], roll=(-14, 10, -8, 14)[i]):
            things.love(paint)


def recap_banner():
    """The year on the desk: calendar, bars, coins and a cup."""
    room("#cfe4f4", "#c98f5a", 9, 5)
    window_view(0, 1.9, 12, 4.6, 4.9)
    box(0, 0, 0, 40, 4.2, 0.5, "#b9784a", 0.12)
    with at(-4.0, 0.3, 0.5, scale=1.7, turn=14):
        things.calendar()
    with at(0.1, 0.4, 0.5, scale=1.75, turn=6):
        things.bars(arrow=BLUE)
    with at(4.1, 0.4, 0.5, scale=1.75):
        things.trophy()
    with at(2.3, -1.2, 0.5, scale=0.75):
        things.coins()
    with at(-2.0, -1.2, 0.5, scale=0.6):
        things.cup()
    plant(-6.6, 0.6, 0.5, 1.25, TEAL)
    with at(6.5, 0.2, 0.5, scale=1.0, turn=-14):
        for i, paint in enumerate((RED, BLUE, GREEN)):
            box(0.1 * math.sin(3 * i), 0, 0.36 * i, 1.7, 1.2, 0.34, paint, 0.05)


def ending_won():
    """On top of the city, with a cup and paper in the air."""
    ground("#8fcf6a", DAY)
    skyline(80)
    for x, z, s in ((-34, 30, 3.4), (30, 32, 3.8), (-4, 35, 2.6)):
        cloud(x, 80, z, s)
    for i, (r, paint) in enumerate(((6.0, "#f3ead6"), (4.5, BLUE), (3.0, "#f3ead6"))):
        cyl(0, 0, 0.85 * i, r, 0.9, paint, sides=64)
    with at(0, 0.6, 2.6, scale=2.6):
        things.trophy()
    person("founder", -1.9, -1.6, 2.55, 1.75, 8, (155, 145), 1.7)
    person("partner", 2.0, -1.6, 2.55, 1.7, -8, (60, 150), 1.7)
    for who, x, y, z, turn in (("engineer", -4.1, -2.4, 0.9, 16), ("artist", 4.1, -2.4, 0.9, -16),
                               ("builder", -6.3, -2.0, 0, 22), ("trader", 6.3, -2.0, 0, -22),
                               ("driver", -8.1, -1.0, 0, 30), ("officer", 8.1, -1.0, 0, -30)):
        person(who, x, y, z, 1.65, turn, (140, 150) if x < 0 else (150, 135), 1.6)
    confetti(0, -3, 1.5, 22, 10, 220)


def ending_expired():
    """The sand has run out at sunset."""
    ground("#e2a574", EVENING, 0.4)
    skyline(80, ("#e39a78 haze", "#eaa884 haze", "#d98b70 haze"), (7, 18))
    with at(17, 95, 15):
        panel(disc(9, 48), 0, 0.2, "#fff0b8 glow", 0.0)
    for x, z, s in ((-30, 26, 2.6), (26, 29, 3.2)):
        cloud(x, 85, z, s, "#ffd2b0 haze")
    with at(-0.6, 0, 0, scale=1.28):
        for z in (0, 4.2):
            cyl(0, 0, z, 1.6, 0.34, "#8a4f2a", edge=0.08)
        for a in (45, 135, 225, 315):
            cyl(1.35 * math.cos(math.radians(a)), 1.35 * math.sin(math.radians(a)), 0.3, 0.11, 3.95, GOLD, sides=12)
        glass = soft([(0.9, 0), (1.15, 0.5), (1.0, 1.1), (0.16, 1.9), (0.16, 2.0), (1.0, 2.8), (1.15, 3.4), (0.9, 3.9)])
        lathe(0, 0, 0.34, [(0, 0), *glass, (0, 3.9)], "#eef7fa enamel")
        lathe(0, 0, 0.36, soft([(0, 0), (0.96, 0), (1.18, 0.5), (1.05, 1.0), (0.5, 1.34), (0, 1.5)]), "#f2b53a", 36)
    person("banker", 3.2, -0.6, 0, 1.9, -24, (12, 60), 0.4)
    for x, s, turn in ((4.9, 1.0, -14), (-4.0, 0.8, 18)):
        with at(x, -0.7, 0, turn=turn, scale=s):
            box(0, 0, 0, 1.7, 0.7, 1.2, "#9a5b30", 0.12)
            box(0, 0, 0.5, 1.74, 0.74, 0.14, "#6d3c1f", 0.03)
            tube(curve([(-0.3, 0, 1.15), (-0.28, 0, 1.5), (0.28, 0, 1.5), (0.3, 0, 1.15)]), 0.08, DARK)
    chance = random.Random(3)
    for i in range(9):  # the calendar's last leaves
        with at(chance.uniform(-8, 8), chance.uniform(-1, 3), chance.uniform(0.6, 6.5), turn=chance.uniform(-40, 40),
                tilt=chance.uniform(-30, 30), roll=chance.uniform(-25, 25)):
            box(0, 0, 0, 0.62, 0.03, 0.7, WHITE, 0.01)
            box(0, -0.01, 0.5, 0.62, 0.03, 0.2, RED, 0.01)


def ending_insolvent():
    """Rain on a boarded shop; the founder leaves with a box."""
    ground("#8c949c", STORM)
    skyline(70, ("#8593a0 haze", "#7b8996 haze", "#909daa haze"), (8, 20))
    for x, z, s in ((-24, 21, 3.4), (-5, 23, 3.8), (16, 21, 3.4), (34, 23, 4.0)):
        cloud(x, 60, z, s, "#7d8995 haze")
    with at(-1.8, 2.4):
        shop = House(0, 0, 0, 9, 6, 4.4, "#a8988a")
        shop.parapet("#7d746d", 0.5)
        with shop.front:
            shopfront(4.5, 7.8, 2.5, "#6f675f", "#5a524b", 5, "#41505c glass")
            awning(4.5, 8.4, 3.5, ("#a5524a", "#d3cabd"), 1.1, 0.8)
            for x, turn in ((1.6, 18), (1.6, -20), (4.5, 14), (4.5, -16), (7.4, 20), (7.4, -14)):
                with at(x, -0.3, 1.4, roll=turn):
                    box(0, 0, -0.17, 2.4, 0.12, 0.34, "#c08f5a", 0.03)
    person("founder", 4.6, -2.0, 0, 1.9, 30, (38, 38), -2)
    with at(4.6, -2.0, 0, turn=30):
        box(0, -0.98, 1.2, 1.25, 0.8, 0.75, "#d9a566", 0.04)
        plant(0.25, -0.98, 1.55, 0.42, RED)
        box(-0.25, -0.98, 1.7, 0.5, 0.06, 0.6, "#5aa7d8", 0.02)
    with at(0.6, 4.6, -0.6):
        arrow_chart([(5.0, 5.9), (6.0, 4.7), (6.8, 5.2), (8.2, 3.0)], RED, 0.2)
    for x, y in ((-4, -4), (1.0, -4.6), (7, -4.8), (-8, -1)):
        puff(x, y, 0.02, 3.4, 1.5, 0.06, "#b9c7d2 gloss", 1, 1)
    rain(-2, 30, 12, 190)


def founders_life():
    """A white villa, a pool, a boat and a fast car."""
    ground("#f0dca4", DAY)
    box(0, 320, -0.9, 900, 610, 1.0, "#2fa8d2 gloss", 0.0)
    puff(0, 3, 0.0, 44, 24, 1.0, "#86cc5c", 0.6, 0.9)
    for x, z, s in ((-52, 26, 4), (-8, 31, 4.4), (46, 27, 5)):
        cloud(x, 130, z, s)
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
    ring(-3.0, -3.4, 0.66, 0.55, 0.2, PINK)
    for x, paint in ((-5.0, RED), (-3.6, YELLOW)):
        with at(x, -6.3, 0.4):
            box(0, 0, 0.15, 0.85, 1.5, 0.2, paint, 0.08)
            with at(0, 0.7, 0.3, tilt=-38):
                box(0, 0, 0, 0.85, 0.2, 1.0, paint, 0.08)
    with at(-4.3, -5.6, 0.4):
        cyl(0, 0.6, 0, 0.05, 2.6, WHITE, sides=8)
        lathe(0, 0.6, 2.3, [(0, 0.05), (1.3, 0), (0, 0.6)], ORANGE, 10)
    person("founder", 0.6, -6.2, 0.45, 1.35, 8, (20, 130), 1.6)
    person("partner", 1.9, -6.0, 0.45, 1.3, -8, (20, 70), 1.6)
    with at(8.4, -3.6, 0.45, turn=-58, scale=1.15):
        car(RED, "sports")
    for x, y, s in ((-10.8, 1.0, 2.0), (-9.2, -4.6, 1.6), (13.4, 1.0, 1.9)):
        palm(x, y, 0.3, s, 0.4)
    with at(9, 50, 0, scale=1.7, turn=6):
        prism([(-4.4, 0), (-2.4, -1.0), (3.6, -1.0), (3.6, 1.0), (-2.4, 1.0)], 0, 1.0, NAVY, 0.12)
        box(0.9, 0, 0.95, 3.8, 1.5, 0.75, "#f4f6f8", 0.1)
        box(0.9, -0.72, 1.1, 3.4, 0.1, 0.36, "#2f5f80 glass", 0.02)
        box(1.4, 0, 1.65, 2.2, 1.2, 0.6, WHITE, 0.1)


def _table():
    backdrop("#a5683a")
    box(0, 0, -0.4, 60, 40, 0.4, "#b0703f", 0.0)
    for i in range(-8, 9):
        box(0, i * 2.2, -0.38, 60, 0.05, 0.385, "#8a5430", 0.0)


def _calculator():
    box(0, 0, 0, 2.5, 3.8, 0.5, "#39424e", 0.14)
    box(0, 1.25, 0.45, 2.1, 0.8, 0.12, "#bfe6c4", 0.04)
    for i in range(4):
        for k in range(4):
            box(-0.75 + 0.5 * i, 0.35 - 0.55 * k, 0.45, 0.38, 0.4, 0.16, ORANGE if i == 3 else WHITE, 0.06)


def _pen():
    tube([(-1.2, 0, 0), (1.0, 0, 0)], 0.13, NAVY, sides=18)
    with at(1.0, 0, 0, roll=90):
        lathe(0, 0, 0, [(0, 0), (0.13, 0), (0, 0.45)], GOLD, 18)


def tax_bill():
    """A red-sealed demand, a calculator and a shrinking pile of coins."""
    _table()
    with at(0.0, 0.1, 0.02, turn=8):
        box(0, 0, 0, 4.4, 5.2, 0.08, "#fffdf4", 0.02)
        box(0, 2.0, 0.07, 3.8, 0.6, 0.03, RED, 0.0)
        for i in range(5):
            box(-0.35, 1.2 - 0.55 * i, 0.07, 2.9, 0.18, 0.03, "#b9c2cb", 0.0)
            box(1.65, 1.2 - 0.55 * i, 0.07, 0.6, 0.18, 0.03, "#e58a80", 0.0)
        with at(1.2, -1.75, 0.1):
            prism(star(14, 0.72, 0.58), 0, 0.14, "#c4262a", 0.03)
            prism(star(5, 0.4, 0.17), 0.12, 0.07, "#f0857c", 0.01)
    with at(-4.3, 0.2, 0, turn=-8):
        _calculator()
    with at(4.0, 1.0, 0, scale=1.15):
        things.coins((7, 10, 5))
    with at(4.7, -1.6, 0, turn=30):
        cyl(0, 0, 0, 0.55, 0.3, RED)
        cyl(0, 0, 0.28, 0.17, 0.7, WOOD, 0.14)
        ball(0, 0, 1.1, 0.3, WOOD)
    with at(3.0, -1.2, 0.15, turn=-70):
        _pen()


def tax_paid():
    """The same table seen from above: the letter answered and ticked off, and few coins left."""
    _table()
    with at(0, 0, 0.02, turn=-3):
        box(0, 0, 0, 5.0, 2.7, 0.08, "#fffdf4", 0.02)
        box(0, 0.95, 0.07, 4.4, 0.4, 0.03, GREEN, 0.0)
        for i in range(4):
            box(-0.9, 0.4 - 0.42 * i, 0.07, 2.6, 0.15, 0.03, "#b9c2cb", 0.0)
        with at(1.45, -0.35, 0.1):
            prism(star(14, 0.78, 0.64), 0, 0.14, GREEN, 0.03)
            tube([(-0.34, 0.02, 0.2), (-0.08, -0.26, 0.2), (0.38, 0.3, 0.2)], 0.08, WHITE)
    with at(-4.9, 0, 0, turn=82, scale=0.72):
        _calculator()
    with at(3.5, 0, 0.15, turn=-62, scale=0.9):
        _pen()
    for x, y, tall in ((5.2, 0.45, 3), (6.2, -0.3, 2), (5.1, -0.75, 1)):
        for i in range(tall):
            cyl(x, y, i * 0.2, 0.5, 0.18, GOLD, edge=0.04, sides=28)


def tax_audit():
    """Two inspectors and a mountain of files."""
    room("#d5dccb", "#9a7a58", 9, 4.5)
    desk(0, 0, 8.0, 2.2, "#9a6238")
    chance = random.Random(5)
    for x, tall in ((-3.2, 9), (-1.85, 5), (3.2, 8), (1.95, 4)):
        for i in range(tall):
            with at(x + chance.uniform(-0.08, 0.08), 0.1, 1.54 + 0.21 * i, turn=chance.uniform(-8, 8)):
                paint = (BLUE, RED, "#f0b84a", GREEN, ORANGE)[chance.randrange(5)]
                box(0, 0, 0, 1.25, 0.95, 0.19, paint, 0.03)
                box(0, -0.03, 0.04, 1.2, 0.95, 0.11, CREAM, 0.01)
    box(0.0, -0.45, 1.54, 1.5, 0.95, 0.05, WHITE, 0.01)
    for i in range(4):
        box(0.0, -0.18 - 0.18 * i, 1.58, 1.15, 0.07, 0.02, "#9aa6b2", 0.0)
    sitting("officer", -0.8, 1.7, 8, 1.8, DARK, arms=(15, 45), smile=-1)
    person("banker", 1.1, 2.2, 0.0, 2.1, -10, (80, 15), -1)
    with at(0.55, -0.5, 1.6, scale=0.8, turn=8):
        things.magnifier()
    for x in (-6.0, 6.0):
        box(x, 3.6, 0, 2.4, 1.5, 4.7, "#7f8f9c", 0.08)
        for i in range(4):
            box(x, 2.82, 0.2 + 1.12 * i, 2.1, 0.12, 0.95, "#95a5b2", 0.05)
            box(x, 2.74, 0.62 + 1.12 * i, 0.6, 0.12, 0.12, SILVER, 0.03)
    for x, s, turn in ((-5.3, 0.85, 14), (5.2, 0.95, -10)):
        with at(x, -0.8, 0, scale=s, turn=turn):
            things.parcel()


def cash_crisis():
    """An empty safe, the last coins, and a line that falls."""
    room("#e3b7a6", "#a5694a", 9, 4.5)
    with at(-2.4, 0.8, 0, turn=12):
        for x, w, z, h in ((-1.85, 0.4, 0, 4.3), (1.85, 0.4, 0, 4.3), (0, 3.5, 0, 0.45), (0, 3.5, 3.85, 0.45)):
            box(x, 0, z, w, 2.6, h, "#6d7883", 0.08)
        box(0, 1.1, 0.2, 3.6, 0.3, 3.9, "#39424e", 0.02)
        box(0, 0.1, 2.05, 3.4, 2.2, 0.12, "#8a95a0", 0.02)
        with at(-2.0, -1.35, 0, turn=-68):
            box(-1.85, 0, 0.15, 3.7, 0.4, 4.0, "#8391a0", 0.12)
            with at(-1.9, -0.3, 2.1):
                ring(0, 0, 0, 0.6, 0.1, GOLD, True)
                for a in (0, 60, 120):
                    with at(roll=a):
                        tube([(-0.85, 0, 0), (0.85, 0, 0)], 0.07, GOLD)
        cyl(0.5, -0.4, 0.45, 0.3, 0.1, GOLD, sides=28)
    for x, y in ((0.6, -1.0), (1.2, -1.5), (0.0, -1.6)):
        cyl(x, y, 0, 0.42, 0.13, GOLD, sides=28)
    person("founder", 2.3, -0.4, 0, 2.1, -14, (152, 152), -2.5)
    with at(0.3, 4.2, -0.95):
        arrow_chart([(3.2, 5.6), (4.2, 4.5), (5.0, 5.0), (5.8, 3.4), (6.4, 3.8), (7.2, 1.9)], RED, 0.17)
    for i, (x, y, turn) in enumerate(((4.6, -0.6, 20), (5.4, 0.2, -12), (4.2, -1.4, 40), (5.8, -1.1, 5))):
        with at(x, y, 0.02 + 0.07 * i, turn=turn):
            box(0, 0, 0, 1.0, 1.3, 0.04, WHITE, 0.01)
            box(0, 0.4, 0.03, 0.7, 0.16, 0.02, RED, 0.0)
