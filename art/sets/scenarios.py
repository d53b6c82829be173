"""The tiles of the ten set-piece runs."""
import math

import things
from forms import at, ball, box, cross, curve, cyl, disc, lathe, panel, soft, tube
from parts import (DARK, GOLD, GREEN, NAVY, ORANGE, RED, SKY, WHITE, WOOD, YELLOW, House, awning, car, crate,
                   shopfront, tree)
from people import person
from scenery import DAY, EVENING, STORM, arrow_chart, cloud, confetti, ground, plot, rain, room, skyline
from stage import backdrop, frame_shot

FOLDER = "scenarios"
NEAR, STREET = ((1.2, -26, 5.8), (0, 0, 2.45), 42), ((6, -56, 13), (0, 0, 5.0), 42)
VIEWS = {"from_nothing": ((1.2, -26, 3.6), (0, 0, 2.6), 42), "retail_king": STREET, "boomtown": STREET,
         "real_estate_baron": STREET, "recession_survival": STREET,
         "hostile_takeover": ((2, -28, 8), (0, 0, 2.9), 42), "hundred_b": ((1.5, -38, 8.0), (0, 0, 3.9), 42)}


def frame(key):
    """A long strip, as its tile shows it."""
    frame_shot(640, 180, *VIEWS.get(key, NEAR))


def from_nothing():
    """A stall, a suitcase, and a city far away."""
    ground("#a5c861", EVENING, 0.45)
    skyline(80, ("#e9b58a haze", "#dda47c haze", "#f2c59c haze"), (7, 19))
    with at(15, 95, 13):
        panel(disc(7, 48), 0, 0.2, "#fff0b8 glow", 0.0)
    with at(-1.4, 0.4):
        for x in (-1.9, 1.9):
            for y in (-0.5, 0.9):
                cyl(x, y, 0, 0.09, 3.2 if y > 0 else 2.7, WOOD, sides=10)
        box(0, 0.1, 0.9, 4.2, 1.5, 0.16, WOOD, 0.04)
        box(0, -0.6, 0.1, 4.1, 0.1, 0.9, "#a5713f", 0.03)
        with at(0, 0.95, 0):
            awning(0, 4.8, 3.6, (RED, WHITE), 1.9, 0.8)
        for i, paint in enumerate((RED, ORANGE, "#7ccb4a", YELLOW)):
            for k in range(6):
                ball(-1.5 + i + 0.22 * (k % 3) - 0.2, -0.3 + 0.28 * (k // 3), 1.2 + 0.1 * (k % 2), 0.17, paint,
                     sides=12)
    person("founder", 2.6, -0.8, 0, 2.0, -12, (130, 14), 1.7)
    with at(4.3, -0.9, 0, turn=14):
        box(0, 0, 0, 1.3, 0.5, 0.95, "#9a5b30", 0.1)
        tube(curve([(-0.24, 0, 0.9), (-0.2, 0, 1.2), (0.2, 0, 1.2), (0.24, 0, 0.9)]), 0.06, DARK)
    crate(-5.0, -0.3, 0, 1.1)
    crate(-4.8, -0.2, 1.1, 0.8)
    for x, y, s in ((6.9, 2.2, 2.0), (-8.2, 3.0, 2.0), (10.6, 4.0, 2.2), (-11.8, 1.4, 1.9)):
        tree(x, y, 0, s)
    person("trader", -7.0, -1.0, 0, 1.9, 30, (15, 60), 1.6)


def retail_king():
    """Every shop in the street under one crown."""
    ground("#8b939b", DAY)
    skyline(100, width=300)
    cloud(-38, 110, 24, 3.2)
    cloud(44, 110, 26, 3.4)
    for i, name in enumerate(("cafe", "pharmacy", "mall", "supermarket", "store")):
        plot(name, -21 + 10.5 * i, 4, 0.78, -32 - 6 * i)
    box(0, -7, 0, 120, 4, 0.05, "#d9d4ca", 0.0)
    with at(0, 3, 6.6, scale=1.9):
        things.crown()
    for who, x in (("engineer", -16), ("partner", -8), ("founder", 0), ("driver", 8), ("artist", 16)):
        person(who, x, -6.4, 0.05, 2.0, -x, (20, 130) if x < 1 else (130, 20), 1.6)


def boomtown():
    """Cranes over towers that grow by the day."""
    ground("#c9b07c", ("#ffe2ae", "#f5a25f"), 0.45)
    skyline(100, ("#f0b98a haze", "#e8ab7c haze", "#f7cba0 haze"), (9, 22), width=300)
    for name, x, y, s, turn in (("hq", -21, 5, 0.85, -32), ("construction", -10.6, 2, 0.85, -38),
                                ("office", 0, 5, 0.85, -42), ("construction", 10.6, 2, 0.85, -46),
                                ("hq", 21, 5, 0.85, -52)):
        plot(name, x, y, s, turn)
    with at(0, -5, 0.8):
        arrow_chart([(-19, 0.6), (-10, 3.2), (-5, 1.8), (6, 5.2), (10, 4.0), (18, 8.2)], GREEN, 0.42)


def recession_survival():
    """One bright shop, dry under a great umbrella, between others that have closed."""
    ground("#7f9488", STORM)
    skyline(100, ("#7f8c99 haze", "#74828f haze", "#8a97a4 haze"), (8, 20), width=300)
    for x, z, s in ((-46, 23, 4.4), (-16, 26, 4.6), (20, 24, 4.4), (50, 23, 4.4)):
        cloud(x, 90, z, s, "#75818d haze")
    for i, x in enumerate((-22, -12.5, 12.5, 22)):
        with at(x, 4, 0, turn=(-32, -36, -46, -52)[i]):
            shop = House(0, 0, 0, 6.6, 6, 3.6, ("#98918b", "#8b939b")[i % 2])
            shop.parapet("#77716c", 0.4)
            for wall in (shop.front, shop.side):
                with wall:
                    shopfront(wall.width / 2, wall.width - 1.4, 2.2, "#6f675f", "#5a524b", 3, "#4a5763 glass")
                    for turn in (16, -16):
                        with at(wall.width / 2, -0.3, 1.2, roll=turn):
                            box(0, 0, -0.17, 4.4, 0.12, 0.34, "#b98a58", 0.03)
    plot("shop", 0, 3, 0.7, -40)
    with at(0.2, 3, 4.0, scale=2.6):
        things.umbrella(RED, YELLOW)
    person("founder", 5.0, -3.4, 0, 2.1, -8, (15, 60), 1.4)
    rain(-4, 54, 15, 330)


def market_wizard():
    """Tokens tumble; one cool head reads the ball."""
    room("#43307a", "#2f2259", 9, 4.5, "#6a55b0")
    with at(0, 4.1, 0):
        arrow_chart([(-12, 5.0), (-8, 3.8), (-5.4, 4.7), (3.6, 3.2), (6.0, 3.9), (10.6, 1.0)], "#ff4f5f glow", 0.17)
    for i, (x, z) in enumerate(((-8.8, 2.6), (-5.6, 1.4), (3.8, 4.4), (6.2, 2.4), (8.8, 4.2), (-3.2, 3.4), (-11, 1.3),
                                (10.8, 2.6))):
        with at(x, 0.8, z, roll=40 * i, turn=20 * i):
            panel(disc(0.62, 28), -0.1, 0.2, GOLD, 0.04)
            panel(disc(0.34, 6), -0.16, 0.12, "#ffe9a8 metal", 0.02)
    person("artist", 0, 0.7, 0, 2.1, 0, (72, 72), 0.8)
    with at(0, 0.8, 3.85, tilt=-6):
        cyl(0, 0, 0, 1.15, 0.1, "#4f3fc0")
        lathe(0, 0, 0.05, [(0, 0), (0.72, 0), (0.36, 0.8), (0, 1.5)], "#4f3fc0")
        with at(0, -0.6, 0.15, scale=0.26):
            things.star_sign("#ffd94a glow")
    ball(0, -1.3, 1.45, 0.78, "#8fe0ff gloss")
    cyl(0, -1.3, 0, 0.65, 0.8, GOLD, 0.42)


def _king(paint, x, y, s=1.0):
    """A king of chess."""
    with at(x, y, 0, scale=s):
        lathe(0, 0, 0, [(0, 0), (1.15, 0), (1.15, 0.3), *soft([(0.9, 0.5), (0.5, 1.1), (0.42, 2.4)]), (0.75, 2.6),
                        (0.5, 2.8), (0.75, 3.7), (0.5, 3.9), (0, 4.0)], f"{paint} gloss")
        with at(0, 0, 4.3, scale=0.42):
            panel(cross(0.8, 0.24), -0.2, 0.4, GOLD, 0.06)


def hostile_takeover():
    """On the board of trade a black king takes a tower."""
    backdrop("#d8b894", "#9a6a4c", 0.5)
    for i in range(-14, 15):
        for k in range(-5, 16):
            box(i * 2.2, k * 2.2, -0.3, 2.2, 2.2, 0.3, ("#ecd8b4", "#8a4f2f")[(i + k) % 2], 0.0)
    _king("#2b2f3a", -2.4, 0, 1.3)
    with at(1.9, 0.2, 0, roll=24):
        with at(scale=0.36):
            box(0, 0, 0, 6, 6, 12, "#dfe7ee", 0.2)
            for z in range(6):
                box(0, -3.02, 1.0 + 1.8 * z, 5.0, 0.2, 1.1, "#4f97d6 glass", 0.02)
                box(3.02, 0, 1.0 + 1.8 * z, 0.2, 5.0, 1.1, "#3d7fc0 glass", 0.02)
            box(0, 0, 12, 6.4, 6.4, 0.6, RED, 0.1)
    for x, y, paint in ((-6.6, 2.2, "#2b2f3a"), (6.6, 2.2, WHITE), (-6.6, -2.2, "#2b2f3a"), (6.6, -2.2, WHITE),
                        (-8.8, 0, "#2b2f3a"), (8.8, 0, WHITE), (-4.4, 4.4, "#2b2f3a"), (4.4, 4.4, WHITE),
                        (-11, 2.2, "#2b2f3a"), (11, 2.2, WHITE)):
        lathe(x, y, 0, [(0, 0), (0.75, 0), (0.7, 0.3), *soft([(0.4, 0.6), (0.27, 1.0), (0.26, 1.4)]), (0.5, 1.5),
                        (0.2, 1.6)], f"{paint} gloss")
        ball(x, y, 1.9, 0.48, f"{paint} gloss")


def billionaire_40():
    """A birthday cake of gold coins, and time yet."""
    room("#f3b9c2", "#c9787f", 9, 4.5)
    cyl(0, 0, 0, 3.0, 0.3, WHITE, sides=56)
    for i, (r, paint) in enumerate(((2.4, "#f0608f"), (1.75, "#fff3dc"), (1.1, "#f0608f"))):
        cyl(0, 0, 0.3 + 1.0 * i, r, 1.05, paint, edge=0.12, sides=56)
        for k in range(16 - 4 * i):
            a = 2 * math.pi * k / (16 - 4 * i)
            with at(r * math.cos(a), r * math.sin(a), 0.75 + 1.0 * i, turn=math.degrees(a) + 90):
                panel(disc(0.26, 20), -0.08, 0.16, GOLD, 0.02)
    for i, x in enumerate((-0.55, 0, 0.55)):
        cyl(x, -0.2, 3.3, 0.09, 0.7, (SKY, YELLOW, GREEN)[i], sides=12)
        lathe(x, -0.2, 4.0, [(0, 0), (0.13, 0.14), (0, 0.46)], "#ffb52e glow", 12)
    person("founder", 4.4, 0.2, 0, 2.1, -16, (150, 120), 1.7)
    with at(-4.7, 0.4, 0):
        with at(0, 0, 2.1, scale=1.1):
            panel(disc(1.45, 44), -0.3, 0.6, RED, 0.1)
            panel(disc(1.2, 40), -0.38, 0.2, WHITE, 0.02)
            for i in range(12):
                with at(0, -0.42, 0, roll=30 * i):
                    box(0, 0, 0.92, 0.08, 0.05, 0.18, DARK, 0.0)
            tube([(0, -0.46, 0), (0, -0.46, 0.8)], 0.05, DARK)
            tube([(0, -0.46, 0), (-0.5, -0.46, 0.3)], 0.06, DARK)
        for hand in (-1, 1):
            ball(0.95 * hand, 0, 3.7, 0.44, GOLD, 0.8)
            tube([(0.75 * hand, 0, 0.9), (1.1 * hand, 0, 0)], 0.12, GOLD)
    for who, x in (("partner", 6.8), ("engineer", -7.8), ("artist", 9.2), ("builder", -10.2)):
        person(who, x, 1.0, 0, 1.95, -3 * x, (145, 130), 1.7)
    confetti(0, -1, 1.5, 24, 4, 130)


def luxury_mogul():
    """Gem, watch and a red car on velvet."""
    room("#6d1f3a", "#8f2a4a", 9, 4.5, GOLD)
    for i in range(25):
        cyl(-14.4 + 1.2 * i, 4.3, 0, 0.58, 9, "#8a2a4a", sides=16)
    cyl(0, 0.2, 0, 3.3, 0.4, GOLD, sides=56)
    with at(0, 0.2, 0.4, turn=-60, scale=1.22):
        car(RED, "sports")
    for x in (-9, -5.2, 5.2, 9):
        cyl(x, 0, 0, 1.1, 1.5, WHITE)
        cyl(x, 0, 1.5, 1.2, 0.14, GOLD)
    with at(-5.2, 0, 1.75, scale=1.25):
        things.gem()
    with at(-9, 0, 1.7, scale=1.0):
        things.picture()
    with at(9, 0, 1.7, scale=1.0):
        things.crown()
    with at(5.2, 0, 3.2):
        panel(disc(1.0, 40), -0.2, 0.4, GOLD, 0.08)
        panel(disc(0.8, 36), -0.28, 0.2, NAVY, 0.01)
        for i in range(12):
            with at(0, -0.3, 0, roll=30 * i):
                box(0, 0, 0.58, 0.05, 0.04, 0.13, GOLD, 0.0)
        tube([(0, -0.34, 0), (0.32, -0.34, 0.32)], 0.05, WHITE)
        tube([(0, -0.34, 0), (-0.22, -0.34, 0.5)], 0.04, WHITE)
        for hand in (-1, 1):
            panel([(-0.42, 0.9 * hand), (0.42, 0.9 * hand), (0.36, 1.5 * hand), (-0.36, 1.5 * hand)], -0.1, 0.2,
                  "#a5653a", 0.05)


def real_estate_baron():
    """A quarter of homes and hotels, and the key to all of them."""
    ground("#7fc450", DAY)
    skyline(100, width=300)
    cloud(-40, 110, 25, 3.4)
    for name, x, y, s, turn in (("housing", -22, 2, 0.9, -32), ("hotel", -11.5, 5, 0.85, -36),
                                ("apartments", 0, 6, 0.85, -41), ("office", 11.5, 6, 0.85, -46),
                                ("house_00", 22, 2, 0.75, -50)):
        plot(name, x, y, s, turn)
    with at(-3.6, -6.5, 1.9, scale=2.6, roll=90):
        things.key()
    person("founder", 6.4, -6.4, 0, 2.4, -8, (125, 20), 1.6)


def _gold(x, y, rows):
    """A pyramid of gold bars."""
    for level in range(rows):
        count = rows + 1 - level
        for i in range(count):
            for k in range(2 if level < rows - 1 else 1):
                with at(x + (i - (count - 1) / 2) * 1.75, y + 0.9 - 1.5 * k + 0.2 * level, level * 0.88):
                    panel([(-0.84, 0), (0.84, 0), (0.62, 0.86), (-0.62, 0.86)], -0.7, 1.4, GOLD, 0.08)


def hundred_b():
    """A mountain of gold with a flag on top."""
    ground("#7fc450", DAY)
    skyline(100, tall=(7, 16), width=300)
    for x, z, s in ((-40, 18, 3.0), (32, 20, 3.4)):
        cloud(x, 110, z, s)
    _gold(0, 0, 5)
    _gold(-9.6, 0.6, 3)
    _gold(9.6, 0.6, 3)
    person("founder", -0.35, 1.0, 4.35, 1.5, 8, (20, 150), 1.7)
    with at(0.8, 0.9, 4.35):
        cyl(0, 0, 0, 0.06, 2.9, WHITE, sides=10)
        panel([(0.06, 1.7), (1.9, 1.8), (1.9, 2.85), (0.06, 2.85)], -0.04, 0.08, RED, 0.02)
    for x, who in ((-5.6, "partner"), (5.6, "engineer"), (-13.4, "driver"), (13.4, "artist")):
        person(who, x, -1.4, 0, 1.9, -2 * x, (150, 140), 1.7)
