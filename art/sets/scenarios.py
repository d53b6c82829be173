"""The tiles of the ten set-piece runs."""
import math

import things
from forms import at, ball, box, curve, cyl, disc, lathe, panel, prism, puff, ring, rounded, star, tube
from parts import (BLUE, BROWN, CREAM, DARK, GOLD, GRASS, GREEN, NAVY, ORANGE, PINK, PURPLE, RED, SILVER, SKY, SLATE,
                   STONE,
                   TEAL, WHITE, WOOD, YELLOW, awning, car, crate, person, tree)
from scenery import (EVENING, MORNING, NIGHT, STORM, arrow_chart, clouds, confetti, ground, plot, rain, room, skyline)
from stage import backdrop, frame_shot

FOLDER = "scenarios"
SAMPLES = 12
NEAR, STREET = ((3.5, -13, 4.6), (0, 0, 2.2), 42), ((12, -30, 14), (0, 0, 3.6), 42)
VIEWS = {"retail_king": STREET, "boomtown": STREET, "recession_survival": ((9, -22, 8), (0, 0, 4.2), 42),
         "real_estate_baron": STREET,
         "hostile_takeover": ((3, -15, 6.0), (0, 0, 3.0), 42), "hundred_b": ((3, -16, 4.6), (0, 0, 3.3), 42)}


def frame(key):
    frame_shot(640, 320, *VIEWS.get(key, NEAR))


def from_nothing():
    """A stall, a suitcase, and a city far away."""
    ground("#a9cf6e", "#ffe0b0")
    skyline(40, 17, 120, ("#e9b58a", "#dda47c", "#f2c59c"), (8, 26))
    with at(-1.4, 0.4):
        for x in (-1.9, 1.9):
            for y in (-0.5, 0.9):
                cyl(x, y, 0, 0.09, 3.2 if y > 0 else 2.7, WOOD, sides=10)
        box(0, 0.1, 0.9, 4.2, 1.5, 0.16, WOOD, 0.04)
        box(0, -0.6, 0.1, 4.1, 0.1, 0.9, "#a5713f", 0.03)
        with at(0, 0.95, 0):
            awning(0, 4.8, 3.5, (RED, WHITE), 1.9, 0.8)
        for i, paint in enumerate((RED, ORANGE, "#7ccb4a", YELLOW)):
            for k in range(6):
                ball(-1.5 + i + 0.22 * (k % 3) - 0.2, -0.3 + 0.28 * (k // 3), 1.2 + 0.1 * (k % 2), 0.17, paint,
                     sides=12)
    person(2.5, -0.8, 0, "#4a8a5e", "#efc09c", "#5a3a26", 1.75, -18, arms=(130, 14))
    with at(3.8, -0.9, 0, turn=14):
        box(0, 0, 0, 1.3, 0.5, 0.95, "#9a5b30", 0.1)
        tube(curve([(-0.24, 0, 0.9), (-0.2, 0, 1.2), (0.2, 0, 1.2), (0.24, 0, 0.9)]), 0.06, DARK)
    crate(-5.0, -0.3, 0, 1.1)
    crate(-4.8, -0.2, 1.1, 0.8)
    tree(6.9, 2.2, 0, 2.2)


def retail_king():
    """Every shop in the street under one crown."""
    ground("#8f979e", "#b7e2f7")
    skyline(44, 17, 130)
    for i, name in enumerate(("pharmacy", "store", "supermarket", "shop")):
        plot(name, -16.5 + 11 * i, 4, 1.0, 18)
    with at(0, 0, 10.6, scale=2.9):
        things.crown()


def boomtown():
    """Cranes over towers that grow by the day."""
    ground("#c9b58a", "#ffd9a3")
    skyline(46, 17, 130, ("#f0b27c", "#e6a26c", "#f7c492"), (14, 36))
    for name, x, y, turn in (("construction", -13, 4, 12), ("office", -1, 7, 18), ("construction", 11, 4, 24),
                             ("hq", 22, 8, 20), ("skyscraper", -24, 9, 14)):
        plot(name, x, y, 1.0, turn)
    with at(0, -3, 1):
        arrow_chart([(-11, 0.6), (-6, 2.4), (-2.5, 1.6), (4, 4.4), (7, 3.6), (13, 8.4)], GREEN, 0.42)


def recession_survival():
    """One small shop, dry under a great umbrella."""
    ground("#8a9a94", STORM)
    skyline(40, 17, 120, ("#7c8995", "#707d89", "#8894a0"), (8, 24))
    clouds(15, 14.5, "#66727d", 6, 46)
    plot("shop", 0, 0, 0.86, 26)
    with at(0, 0, 3.0, scale=4.4):
        things.umbrella(RED, YELLOW)
    rain(-1, 34, 14, 190)


def market_wizard():
    """Tokens tumble; one cool head reads the ball."""
    room("#43307a", "#2f2259", 18, 10, 8, 4.5)
    with at(0, 4.1, 0):
        arrow_chart([(-8.4, 5.9), (-5.4, 5.2), (-3.6, 5.9), (0.6, 3.4), (2.2, 4.0), (7.6, 1.0)], "#ff4f5f glow", 0.17)
    for i, (x, z) in enumerate(((-5.2, 3.0), (-3.7, 1.4), (4.0, 4.9), (5.6, 3.2), (6.9, 5.1), (-6.7, 1.2))):
        with at(x, 0.8, z, roll=40 * i, turn=20 * i):
            panel(disc(0.62, 28), -0.1, 0.2, GOLD, 0.04)
            panel(disc(0.34, 6), -0.16, 0.12, "#ffe9a8 metal", 0.02)
    person(0, 0.7, 0, "#5a3fc0", "#dda278", "#dfe2e4", 2.05, 0, arms=(70, 70))
    with at(0, 0.72, 3.6, tilt=-6):
        cyl(0, 0, 0, 0.95, 0.1, "#3a2a8f")
        lathe(0, 0, 0.05, [(0, 0), (0.56, 0), (0.3, 0.9), (0, 1.6)], "#3a2a8f")
        with at(0, -0.5, 0.25, scale=0.26):
            things.star_sign("#ffd94a glow")
    ball(0, -1.1, 1.55, 0.72, "#8fe0ff gloss")
    cyl(0, -1.1, 0, 0.6, 0.9, GOLD, 0.4)


def _king(paint, x, y, s=1.0):
    """A king of chess."""
    with at(x, y, 0, scale=s):
        lathe(0, 0, 0, [(0, 0), (1.15, 0), (1.15, 0.3), (0.85, 0.5), (0.5, 1.1), (0.42, 2.4), (0.75, 2.6), (0.5, 2.8),
                        (0.75, 3.7), (0.5, 3.9),
                        (0, 4.0)], f"{paint} gloss")
        panel([(-0.1, 0), (0.1, 0), (0.1, 0.3), (0.32, 0.3), (0.32, 0.5), (0.1, 0.5), (0.1, 0.8), (-0.1, 0.8),
               (-0.1, 0.5), (-0.32, 0.5),
               (-0.32, 0.3), (-0.1, 0.3)], -0.1, 0.2, GOLD, 0.03, z=3.95)


def hostile_takeover():
    """On the board of trade a black king takes a tower."""
    backdrop("#d8c2a4")
    for i in range(-9, 10):
        for k in range(-5, 8):
            box(i * 2.2, k * 2.2, -0.3, 2.2, 2.2, 0.3, ("#e9d4ae", "#8a4f2f")[(i + k) % 2], 0.0)
    _king("#2b2f3a", -2.2, 0, 1.35)
    with at(2.2, 0.2, 0, roll=24):
        with at(0, 0, 0, scale=0.36):
            box(0, 0, 0, 6, 6, 12, "#dfe7ee", 0.2)
            for z in range(6):
                box(0, -3.02, 1.0 + 1.8 * z, 5.0, 0.2, 1.1, "#4f97d6 glass", 0.02)
                box(3.02, 0, 1.0 + 1.8 * z, 0.2, 5.0, 1.1, "#3d7fc0 glass", 0.02)
            box(0, 0, 12, 6.4, 6.4, 0.6, RED, 0.1)
    for x, y, paint in ((-6.6, 2.2, "#2b2f3a"), (6.6, 2.2, WHITE), (-6.6, -2.2, "#2b2f3a"), (6.6, -2.2, WHITE)):
        lathe(x, y, 0, [(0, 0), (0.75, 0), (0.7, 0.3), (0.3, 0.7), (0.26, 1.4), (0.5, 1.5), (0.2, 1.6)],
              f"{paint} gloss")
        ball(x, y, 1.9, 0.48, f"{paint} gloss")


def billionaire_40():
    """A birthday cake of gold coins, and time yet."""
    room("#f7c9cf", "#c9787f", 18, 10, 8, 4.5)
    cyl(0, 0, 0, 3.0, 0.3, WHITE, sides=56)
    for i, (r, paint) in enumerate(((2.4, PINK), (1.75, "#fff3dc"), (1.1, PINK))):
        cyl(0, 0, 0.3 + 1.05 * i, r, 1.1, paint, edge=0.12, sides=56)
        for k in range(16 - 4 * i):
            a = 2 * math.pi * k / (16 - 4 * i)
            with at(r * math.cos(a), r * math.sin(a), 0.75 + 1.05 * i, turn=math.degrees(a) + 90):
                panel(disc(0.26, 20), -0.08, 0.16, GOLD, 0.02)
    for x in (-0.55, 0, 0.55):
        cyl(x, -0.2, 3.4, 0.09, 0.8, (SKY, YELLOW, SKY)[round(x * 2) % 3], sides=12)
        lathe(x, -0.2, 4.2, [(0, 0), (0.13, 0.14), (0, 0.46)], "#ffb52e glow", 12)
    person(4.3, 0.2, 0, "#2c4a7c", "#efc09c", "#5a3a26", 1.9, -22, tie=RED, arms=(150, 120))
    with at(-4.6, 0.4, 0):
        with at(0, 0, 2.0):
            panel(disc(1.45, 44), -0.3, 0.6, RED, 0.1)
            panel(disc(1.2, 40), -0.38, 0.2, WHITE, 0.02)
            for i in range(12):
                with at(0, -0.42, 0, roll=30 * i):
                    box(0, 0, 0.92, 0.08, 0.05, 0.18, DARK, 0.0)
            tube([(0, -0.46, 0), (0, -0.46, 0.8)], 0.05, DARK)
            tube([(0, -0.46, 0), (-0.5, -0.46, 0.3)], 0.06, DARK)
        for hand in (-1, 1):
            ball(0.85 * hand, 0, 3.5, 0.42, GOLD, 0.8)
            tube([(0.7 * hand, 0, 0.9), (1.0 * hand, 0, 0)], 0.12, GOLD)
    confetti(0, -1, 2.5, 15, 4, 70)


def luxury_mogul():
    """Gem, watch and a red car on velvet."""
    room("#6d1f3a", "#8f2a4a", 18, 10, 8, 4.5)
    for i in range(16):
        cyl(-9 + 1.2 * i, 4.2, 0, 0.55, 8, "#7d2442", sides=14)
    cyl(0, 0.2, 0, 3.2, 0.4, GOLD, sides=56)
    with at(0, 0.2, 0.4, turn=-62, scale=1.18):
        car(RED, "sports")
    for x, thing in ((-5.2, "gem"), (5.2, "watch")):
        cyl(x, 0, 0, 1.1, 1.5, WHITE)
        cyl(x, 0, 1.5, 1.2, 0.14, GOLD)
        if thing == "gem":
            with at(x, 0, 1.7, scale=1.15):
                things.gem()
        else:
            with at(x, 0, 3.0):
                panel(disc(1.0, 40), -0.2, 0.4, GOLD, 0.08)
                panel(disc(0.8, 36), -0.28, 0.2, NAVY, 0.01)
                tube([(0, -0.34, 0), (0.35, -0.34, 0.35)], 0.05, WHITE)
                tube([(0, -0.34, 0), (-0.25, -0.34, 0.5)], 0.04, WHITE)
                for hand in (-1, 1):
                    panel([(-0.42, 0.9 * hand), (0.42, 0.9 * hand), (0.36, 1.5 * hand), (-0.36, 1.5 * hand)], -0.1,
                          0.2, BROWN, 0.05)


def real_estate_baron():
    """A quarter of homes and hotels, and the key to all of them."""
    ground("#93cc68", "#bfe6f8")
    skyline(44, 17, 130)
    for name, x, y, turn in (("hotel", -16, 6, 14), ("apartments", -5, 8, 18), ("office", 6.5, 9, 20),
                             ("housing", 17, 5, 24)):
        plot(name, x, y, 1.0, turn)
    with at(0, -5.5, 1.0, scale=2.7, turn=12, roll=62):
        things.key()


def hundred_b():
    """A mountain of gold with a flag on top."""
    ground("#7fb7d8", "#8fd0f4")
    clouds(14, 3.2, "#ffffff", 7, 44, 4)
    for level in range(6):
        count = 7 - level
        for i in range(count):
            for k in range(2 if level < 5 else 1):
                with at((i - (count - 1) / 2) * 1.75, 0.9 - 1.5 * k + 0.2 * level, level * 0.88):
                    panel([(-0.84, 0), (0.84, 0), (0.62, 0.86), (-0.62, 0.86)], -0.7, 1.4, GOLD, 0.08)
    person(-0.2, 0.9, 5.25, "#2c4a7c", "#efc09c", "#5a3a26", 1.15, 8, tie=RED, arms=(20, 150))
    with at(0.75, 0.9, 5.2):
        cyl(0, 0, 0, 0.06, 2.6, WHITE, sides=10)
        panel([(0.06, 1.5), (1.7, 1.6), (1.7, 2.5), (0.06, 2.5)], -0.04, 0.08, RED, 0.02)
    for x, y in ((-6.4, -0.6), (6.6, -0.4)):
        with at(x, y, 0, scale=1.1):
            things.coins((6, 9, 4))
