"""The eight trading floors, each with its own goods on show."""
import math

import things
from forms import at, ball, box, curve, cyl, disc, lathe, panel, prism, puff, ring, rounded, soft, star, tube
from parts import BLUE, DARK, GOLD, GREEN, ORANGE, RED, SILVER, WHITE, column, pediment
from people import person
from scenery import DAY, arrow_chart, cloud, desk, ground, plot, room, screen, sitting, skyline
from stage import frame_shot

FOLDER = "exchange"
VIEWS = {"company": ((3, -27, 6.0), (0, 0, 2.9), 42), "holdings": ((0, -17.5, 5.6), (0, 1.0, 3.1), 40),
         "bonds": ((2.5, -18, 4.6), (0, 0, 2.9), 42), "vc": ((1.5, -18, 4.2), (0.2, 0, 2.9), 42)}


def frame(key):
    frame_shot(640, 200 if key == "company" else 320, *VIEWS.get(key, ((1.2, -15.5, 4.8), (0, 0, 2.6), 42)))


def company():
    """The firm's own buildings, and those who run them."""
    ground("#7fc450", DAY)
    skyline(80, tall=(6, 13))
    cloud(-24, 85, 17, 2.2)
    cloud(20, 85, 19, 2.6)
    for name, x, y, s, turn in (("hq", 0, 4, 0.42, -42), ("lab", -6.0, 3.4, 0.42, -38), ("store", -12, 4.4, 0.46, -35),
                                ("factory", 6.2, 3.4, 0.46, -45), ("warehouse", 12.4, 4.4, 0.46, -48)):
        plot(name, x, y, s, turn)
    for x, who in ((-4.2, "engineer"), (-2.1, "partner"), (0, "founder"), (2.1, "builder"), (4.2, "trader")):
        person(who, x, -2.6 + 0.1 * abs(x), 0, 1.7, -4 * x, (20, 130) if x == 0 else (15, 15), 1.6)
    with at(8.6, -2.4, 0, scale=1.3):
        things.bars(arrow=RED)
    with at(-8.4, -2.4, 0, scale=1.2):
        things.coins()


def holdings():
    """The floor of the exchange, its screens aglow."""
    room("#2b4b70", "#21384f", 10, 5, "#4a6d94")
    for x, w, ups in ((-5.3, 4.4, (1, 1, 0, 1, 1, 1, 0, 1)), (0, 5.4, (1, 0, 1, 1, 1, 0, 1, 1)),
                      (5.3, 4.4, (0, 1, 0, 0, 1, 0, 1, 0))):
        screen(x, 4.6, 3.2, w, 3.0, ups)
    for i, (who, x) in enumerate((("trader", -4.4), ("engineer", 0), ("partner", 4.4))):
        desk(x, 0, 3.6, 1.4, "#dfe5eb")
        sitting(who, x, 1.3, 0, 1.75, BLUE, arms=((150, 30), (145, 150), (30, 150))[i], smile=1.7)
        with at(x, -0.2, 1.5):
            for hand in (-1, 1):
                box(hand * 1.15, 0, 0.1, 1.0, 0.1, 0.75, DARK, 0.04)
                box(hand * 1.15, 0, 0, 0.4, 0.4, 0.1, DARK, 0.02)


def penny():
    """Copper coins, a paper rocket and a pair of dice."""
    room("#f6d896", "#d98f3f", 9, 4.5)
    for i in range(30):
        r, a = 0.72 * math.sqrt(i), 2.4 * i
        for level in range(max(1, int(5.5 - r))):
            cyl(-0.6 + r * math.cos(a), 0.8 + 0.7 * r * math.sin(a), 0.2 * level, 0.5, 0.18, "#c9713a metal", sides=24)
    with at(-0.6, 0.6, 1.15, scale=1.45, roll=14):
        things.rocket("#fff6e2", ORANGE)
    for x, y, turn, pips in ((3.9, -1.0, 20, ((-0.24, 0.26), (0.24, 0.74), (0, 0.5))),
                             (5.3, -0.3, -14, ((-0.24, 0.26), (0.24, 0.74), (-0.24, 0.74), (0.24, 0.26)))):
        with at(x, y, 0, turn=turn, scale=1.25):
            box(0, 0, 0, 1.0, 1.0, 1.0, RED, 0.12)
            for a, b in pips:
                panel(disc(0.09, 12), -0.52, 0.05, WHITE, 0.0, x=a, z=b)
                panel(disc(0.09, 12), 0.47, 0.05, WHITE, 0.0, x=a, z=b)
                prism(disc(0.09, 12), 0.97, 0.05, WHITE, 0.0, a, b - 0.5)
    person("driver", -4.9, 0.2, 0, 2.0, 18, (150, 130), 1.7)
    with at(0, 4.2, 0):
        arrow_chart([(-7.0, 1.4), (-5.6, 3.6), (-4.4, 2.4), (2.6, 4.2), (4.2, 3.1), (6.2, 5.0)], RED, 0.16)


def predict():
    """A crystal ball between yes and no."""
    room("#5a4a9c", "#3d3273", 9, 4.5, "#7a68bd")
    cyl(0, 0, 0, 1.7, 0.45, GOLD)
    lathe(0, 0, 0.4, soft([(0, 0), (1.25, 0), (0.8, 0.4), (0.9, 0.6), (0, 0.6)]), "#8a5a2a")
    ball(0, 0, 2.45, 1.65, "#9fd8ff gloss", sides=48)
    with at(0, -1.72, 1.95, scale=0.6):
        things.star_sign("#ffffff glow")
    for x, paint, up in ((-4.2, GREEN, 1), (4.2, RED, -1)):
        with at(x, 0.3, 2.4):
            panel([(0, 1.7 * up), (1.35, 0.1 * up), (0.55, 0.1 * up), (0.55, -1.6 * up), (-0.55, -1.6 * up),
                   (-0.55, 0.1 * up), (-1.35, 0.1 * up)], -0.3, 0.6, f"{paint} gloss", 0.12)
    for i in range(30):
        a = 2.4 * i
        with at(8.2 * math.cos(a), 3.9, 3.6 + 2.7 * math.sin(a * 1.7), scale=0.12 + 0.05 * (i % 3)):
            things.star_sign("#ffe27a glow")


def vc():
    """A seedling of money, and the rocket it may become."""
    ground("#7fc450", DAY)
    skyline(70, tall=(7, 17))
    cloud(-20, 75, 22, 2.6)
    cloud(18, 75, 25, 3.0)
    with at(-2.7, 0, 0, scale=1.15):
        lathe(0, 0, 0, [(0, 0), (1.1, 0), (1.5, 1.5), (1.65, 1.5), (1.65, 1.85), (1.35, 1.85), (0, 1.6)], "#c9603f")
        tube(curve([(0, 0, 1.5), (0.1, 0, 2.5), (0, 0, 3.7)]), 0.13, GREEN)
        for hand, z in ((-1, 2.7), (1, 3.1)):
            with at(0.85 * hand, 0, z, roll=-hand * 25):
                puff(0, 0, 0, 1.7, 0.8, 0.22, "#6cc24a", 1, 1)
        with at(0, 0, 3.5, scale=0.72):
            things.coin_sign()
    with at(1.3, 0.2, 0, scale=1.9):
        things.rocket()
    with at(-6.2, -0.4, 0, scale=1.0):
        things.coins()
    person("founder", 4.0, -0.6, 0, 2.0, -10, (110, 20), 1.6)
    person("engineer", 5.9, -0.2, 0, 1.95, -18, (20, 140), 1.6)


def bonds():
    """A treasury's columns and a sealed scroll."""
    ground("#7fc450", DAY)
    cloud(-22, 75, 20, 2.6)
    cloud(22, 75, 22, 3.0)
    with at(0, 4.0, 0):
        for i in range(3):
            box(0, 0.3 * i, 0.22 * i, 14 - i, 5 - 0.6 * i, 0.24, "#ece5d6", 0.03)
        box(0, 1.4, 0.6, 11.4, 2.4, 3.6, "#dccfae", 0.03)
        for i in range(7):
            column(-5.1 + 1.7 * i, -0.5, 0.66, 3.4, 0.36)
        box(0, 0.4, 4.05, 12.4, 3.6, 0.45, WHITE)
        pediment(0, 0.4, 4.5, 12.6, 3.6, 1.7, "#efe8d8", "#c9b98c")
    with at(-0.6, -2.2, 0.35, turn=6, tilt=-18):
        box(0, 0, 0, 5.2, 0.1, 2.7, "#fbf0d0", 0.03)
        for z in (-0.1, 2.75):
            with at(0, 0, z, roll=90):
                cyl(0, 0, -2.9, 0.22, 5.8, "#f0ddb0", sides=18)
        box(-0.4, -0.08, 2.15, 2.4, 0.05, 0.24, "#a58a4f", 0.0)
        for i in range(3):
            box(-0.4, -0.08, 1.65 - 0.4 * i, 3.2, 0.05, 0.13, "#c2ab78", 0.0)
        with at(1.75, -0.12, 1.0):
            panel(star(14, 0.56, 0.46), -0.08, 0.16, RED, 0.03)
            panel([(-0.3, -0.3), (0.05, -0.3), (0.0, -1.15), (-0.35, -1.05)], 0.0, 0.05, RED, 0.01)
    with at(5.0, -1.6, 0, scale=1.0):
        things.ingots()
    person("banker", -5.2, -1.4, 0, 1.8, 14, (15, 70))


def crypto():
    """A token on a circuit, joined to its chain."""
    room("#174a5c", "#0f3040", 9, 4.5, "#2a6b80")
    for i in range(9):
        x = -8 + 2 * i
        tube([(x, 4.2, 0.4), (x, 4.2, 2.0 + (i * 5) % 4), (x + 1.0, 4.2, 3.0 + (i * 5) % 4)], 0.06, "#2fe0c0 glow")
        ball(x + 1.0, 4.2, 3.0 + (i * 5) % 4, 0.17, "#8ff7e4 glow", sides=12)
    with at(0, 0, 2.6, turn=8, scale=1.15):
        panel(disc(2.0, 48), -0.25, 0.5, GOLD, 0.08)
        ring(0, -0.26, 0, 1.72, 0.1, "#ffe08a metal", True)
        for r, out, paint in ((1.15, 0.36, "#ffe9a8"), (0.72, 0.46, "#f0a81f"), (0.32, 0.54, "#ffe9a8")):
            panel(disc(r, 6), -out, 0.2, f"{paint} metal", 0.04)
    for hand in (-1, 1):
        for i in range(2):
            with at(hand * (3.4 + 1.8 * i), 0.3 * i, 2.0):
                box(0, 0, 0, 1.35, 1.35, 1.35, ("#1f8f96", "#2fb5a8")[i], 0.12)
                panel(disc(0.36, 6), -0.75, 0.1, "#8ff7e4 glow", 0.02, z=0.67)
                tube([(-0.66 * hand, 0, 0.67), (-1.25 * hand, -0.1, 0.67)], 0.14, SILVER)


def fx():
    """The globe among coins of many colours."""
    room("#a9d5ee", "#4f93bd", 9, 4.5)
    with at(0, 0, 0, scale=2.0):
        things.globe()
    for i, (x, y, paint, mark) in enumerate(((-3.6, -0.6, GOLD, 0), (-5.6, 0.4, "#d8dee4 metal", 1),
                                             (3.6, -0.6, "#d98a52 metal", 2), (5.6, 0.4, GOLD, 3))):
        with at(x, y, 1.2, turn=(14, 20, -10, -14)[i], scale=1.12):
            panel(disc(1.05, 40), -0.14, 0.28, paint, 0.05)
            ring(0, -0.15, 0, 0.88, 0.06, paint, True)
            panel((star(5, 0.55, 0.24), disc(0.5, 6), [(-0.5, -0.4), (0.5, -0.4), (0, 0.55)],
                   rounded(0.75, 0.75, 0.1))[mark], -0.24, 0.14, WHITE, 0.03)
    for hand, paint in ((1, GREEN), (-1, RED)):
        with at(hand * 4.3, 1.2, 4.2, roll=hand * 90):
            panel([(0, 1.5), (0.6, 0.7), (0.24, 0.7), (0.24, -1.3), (-0.24, -1.3), (-0.24, 0.7), (-0.6, 0.7)], -0.15,
                  0.3, f"{paint} gloss", 0.08)
