"""The eight trading floors, each with its own goods on show."""
import math

import things
from forms import at, ball, box, curve, cyl, disc, lathe, panel, puff, ring, rounded, star, tube
from parts import (BLUE, CREAM, DARK, GOLD, GREEN, NAVY, ORANGE, PINK, PURPLE, RED, SILVER, SKY, SLATE, TEAL, WHITE,
                   WOOD,
                   YELLOW, barrel, column, crate, pediment, person)
from scenery import arrow_chart, confetti, desk, ground, plot, room, screen, seat, skyline, window_view
from stage import backdrop, frame_shot

FOLDER = "exchange"
SAMPLES = 12
VIEWS = {
    "company": ((9, -24, 9.5), (0, 0, 3.9), 42), "holdings": ((3.5, -13, 5.0), (0, 1.0, 2.6), 38),
}


def frame(key):
    frame_shot(640, 320, *VIEWS.get(key, ((3.0, -12, 4.4), (0, 0, 2.1), 44)))


def company():
    """The firm's own tower among the goods it trades."""
    ground("#a9cf7c", "#a9dcf6")
    skyline(34, 15, 110)
    plot("hq", 0, 3, 0.8, 35)
    for x, y, s in ((-7.5, -1, 1.5), (-6.0, -1.6, 1.3), (-6.9, -1.2, 1.2)):
        crate(x, y, 0 if s != 1.2 else 1.5, s)
    for x, paint in ((-9.2, BLUE), (-10.1, RED)):
        barrel(x, -0.8, 0, 0.6, 1.5, paint)
    with at(8.0, -0.5, 0, scale=1.7):
        things.bars(arrow=RED)
    with at(4.9, -3.8, 0, scale=0.9):
        things.coins()


def holdings():
    """The floor of the exchange, its screens aglow."""
    room("#24405f", "#1c3048", 18, 10, 9, 4.5)
    screen(-5.2, 4.1, 2.6, 4.6, 3.1, (1, 1, 0, 1, 1, 1, 0, 1))
    screen(0, 4.1, 2.6, 5.0, 3.4, (1, 0, 1, 1, 1, 0, 1, 1))
    screen(5.2, 4.1, 2.6, 4.6, 3.1, (0, 1, 0, 0, 1, 0, 1, 0))
    for i, x in enumerate((-4.2, 0, 4.2)):
        desk(x, 0.4, 3.2, 1.4, "#d9dfe6")
        screen(x - 0.7, 0.5, 1.55, 1.25, 0.95, (1, 1, 0, 1))
        screen(x + 0.7, 0.5, 1.55, 1.25, 0.95, (1, 0, 1, 1))
        person(x, 1.9, 0.35, (RED, TEAL, ORANGE)[i], ("#efc09c", "#7e4a2c", "#f0c79c")[i],
               ("#5a3a26", "#1f1815", "#23232a")[i], 1.45,
               arms=((150, 30), (20, 20), (30, 140))[i])


def penny():
    """Copper coins, paper rockets and a pair of dice."""
    room("#f4d28a", "#d98f3f", 18, 10, 8, 4.5)
    for i in range(26):
        r, a = 0.75 * math.sqrt(i), 2.4 * i
        for level in range(max(1, int(5 - r))):
            cyl(-0.2 + r * math.cos(a), 0.6 + 0.7 * r * math.sin(a), 0.2 * level, 0.5, 0.18, "#c9713a metal", sides=24)
    with at(-0.3, 0.4, 1.2, scale=1.45, roll=14):
        things.rocket("#fff6e2", ORANGE)
    for x, y, turn in ((3.8, -1.2, 20), (4.9, -0.2, -14)):
        with at(x, y, 0, turn=turn):
            box(0, 0, 0, 1.0, 1.0, 1.0, RED, 0.12)
            for a, b in ((-0.24, 0.26), (0.24, 0.74), (0, 0.5)):
                panel(disc(0.09, 12), -0.52, 0.05, WHITE, 0.0, x=a, z=b)
    with at(0, 3.6, 0):
        arrow_chart([(-8, 1.2), (-5.8, 3.4), (-4.4, 1.9), (3.4, 4.2), (5.0, 2.9), (7.6, 5.6)], RED, 0.16)


def predict():
    """A crystal ball between yes and no."""
    room("#5a4a9c", "#3d3273", 18, 10, 8, 4.5)
    cyl(0, 0, 0, 1.6, 0.45, GOLD)
    lathe(0, 0, 0.4, [(0, 0), (1.25, 0), (0.8, 0.5), (0, 0.5)], "#8a5a2a")
    ball(0, 0, 2.35, 1.6, "#9fd8ff gloss", sides=48)
    with at(0, -1.35, 1.7, scale=0.62):
        things.star_sign("#ffffff glow")
    for x, paint, up in ((-4.2, GREEN, 1), (4.2, RED, -1)):
        with at(x, 0.3, 2.1):
            panel([(0, 1.7 * up), (1.35, 0.1 * up), (0.55, 0.1 * up), (0.55, -1.6 * up), (-0.55, -1.6 * up),
                   (-0.55, 0.1 * up), (-1.35, 0.1 * up)],
                  -0.3, 0.6, f"{paint} gloss", 0.12)
    for i in range(26):
        a = 2.4 * i
        with at(7.8 * math.cos(a), 3.9, 3.6 + 2.7 * math.sin(a * 1.7), scale=0.12 + 0.05 * (i % 3)):
            things.star_sign("#ffe27a glow")


def vc():
    """A seedling of money, and the rocket it may become."""
    ground("#9fd477", "#bfe8f8")
    skyline(34, 15, 110)
    with at(-2.4, 0, 0):
        lathe(0, 0, 0, [(0, 0), (1.1, 0), (1.5, 1.5), (1.6, 1.5), (1.6, 1.8), (1.35, 1.8), (0, 1.6)], "#c9603f")
        tube(curve([(0, 0, 1.5), (0.1, 0, 2.5), (0, 0, 3.7)]), 0.13, GREEN)
        for hand, z in ((-1, 2.9), (1, 3.4)):
            with at(0.85 * hand, 0, z, roll=-hand * 25):
                puff(0, 0, 0, 1.7, 0.8, 0.22, "#6cc24a", 1, 1)
        with at(0, 0, 3.6, scale=0.62):
            things.coin_sign()
    with at(2.3, 0.2, 0, scale=1.9):
        things.rocket()
    with at(-5.8, -0.4, 0, scale=1.0):
        things.coins()
    person(5.6, -0.6, 0, "#2c4a7c", "#efc09c", "#5a3a26", 1.7, -24, tie=RED, arms=(110, 20))
    person(7.3, 0.0, 0, PINK, "#a9683f", "#2a1c17", 1.6, -30, long_hair=True)


def bonds():
    """A treasury's columns and a sealed scroll."""
    ground("#b7d48c", "#c6e4f4")
    with at(0, 3.4, 0):
        for i in range(3):
            box(0, 0.3 * i, 0.22 * i, 14 - i, 5 - 0.6 * i, 0.24, "#ece5d6", 0.03)
        box(0, 1.4, 0.6, 11.4, 2.4, 3.6, "#dccfae", 0.03)
        for i in range(7):
            column(-5.1 + 1.7 * i, -0.5, 0.66, 3.4, 0.36)
        box(0, 0.4, 4.05, 12.4, 3.6, 0.45, WHITE)
        pediment(0, 0.4, 4.5, 12.6, 3.6, 1.7, "#efe8d8", "#c9b98c")
    with at(-0.2, -2.2, 0.6, turn=6, tilt=-22):
        box(0, 0, 0, 5.0, 0.1, 2.5, "#fbf0d0", 0.03)
        for z in (-0.1, 2.55):
            with at(0, 0, z, roll=90):
                cyl(0, 0, -2.8, 0.2, 5.6, "#f0ddb0", sides=18)
        for i in range(3):
            box(-0.4, -0.08, 1.85 - 0.42 * i, 3.2, 0.05, 0.13, "#c2ab78", 0.0)
        with at(1.5, -0.12, 0.75):
            panel(star(14, 0.52, 0.43), -0.08, 0.16, RED, 0.03)
            panel([(-0.25, -0.3), (0.05, -0.3), (0.0, -1.1), (-0.3, -1.0)], 0.0, 0.05, RED, 0.01)
    with at(5.2, -1.6, 0, scale=0.95):
        things.ingots()


def crypto():
    """A token on a circuit, joined to its chain."""
    room("#133a4a", "#0f2c3a", 18, 10, 8, 4.5)
    for i in range(9):
        x = -8 + 2 * i
        tube([(x, 4.2, 0.4), (x, 4.2, 2.0 + (i * 5) % 4), (x + 1.0, 4.2, 3.0 + (i * 5) % 4)], 0.06, "#2fe0c0 glow")
        ball(x + 1.0, 4.2, 3.0 + (i * 5) % 4, 0.17, "#8ff7e4 glow", sides=12)
    with at(0, 0, 2.2, turn=8):
        panel(disc(2.0, 48), -0.25, 0.5, GOLD, 0.08)
        ring(0, -0.26, 0, 1.72, 0.1, "#ffe08a metal", True)
        panel(disc(1.15, 6), -0.36, 0.2, "#ffe9a8 metal", 0.05)
        panel(disc(0.72, 6), -0.46, 0.2, "#f0a81f metal", 0.04)
        panel(disc(0.32, 6), -0.54, 0.2, "#ffe9a8 metal", 0.03)
    for hand in (-1, 1):
        for i in range(3):
            with at(hand * (3.0 + 1.75 * i), 0.4 * i, 1.5):
                box(0, 0, 0, 1.25, 1.25, 1.25, ("#1f8f96", "#2fb5a8", "#1f8f96")[i], 0.12)
                panel(disc(0.34, 6), -0.7, 0.1, "#8ff7e4 glow", 0.02, z=0.62)
                tube([(-0.62 * hand, 0, 0.62), (-1.15 * hand, -0.1, 0.62)], 0.13, SILVER)


def fx():
    """The globe among coins of many colours."""
    room("#a9d5ee", "#4f93bd", 18, 10, 8, 4.5)
    with at(0, 0, 0, scale=1.8):
        things.globe()
    for i, (x, y, paint, mark) in enumerate(((-3.2, -0.6, GOLD, 0), (-5.2, 0.3, "#d8dee4 metal", 1),
                                             (3.3, -0.6, "#d98a52 metal", 2), (5.3, 0.3, GOLD, 3))):
        with at(x, y, 1.1, turn=(14, 20, -10, -14)[i]):
            panel(disc(1.05, 40), -0.14, 0.28, paint, 0.05)
            ring(0, -0.15, 0, 0.88, 0.06, paint, True)
            panel((star(5, 0.55, 0.24), disc(0.5, 6), [(-0.5, -0.4), (0.5, -0.4), (0, 0.55)],
                   rounded(0.75, 0.75, 0.1))[mark], -0.24, 0.14, WHITE, 0.03)
    for hand, paint in ((1, GREEN), (-1, RED)):
        path = [(2.9 * math.cos(math.radians(a)), 1.8, 2.5 + 2.5 * math.sin(math.radians(a))) for a in range(35, 146,
                                                                                                             10)]
        if hand < 0:
            path = [(x, y, 5.0 - z + 0.4) for x, y, z in path]
        tube([(x * 1.35, y, z) for x, y, z in path], 0.16, paint)
