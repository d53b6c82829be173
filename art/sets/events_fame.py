"""What happens to a founder whom people watch: one small scene for each event, never the same place twice."""
import math
import random

import events
import props
import things
from forms import at, ball, box, cyl, disc, lathe, panel, puff, rounded, soft, star, tube
from parts import (BLUE, DARK, GREEN, PINK, RED, SILVER, SLATE, WHITE, WOOD, YELLOW, House, car, lamp_post, shopfront,
                   tree)
from people import person
from props import wearing
from scenery import DAY, EVENING, cloud, ground, hills, room, skyline

FOLDER = "events"
VIEWS = {
    "moment_online": ((2, -22, 4.8), (0, 0, 2.8), 42), "collab": ((-2, -23, 5.0), (0, 0, 3.2), 42),
    "old_post": ((2, -22, 5.6), (0, 0, 2.7), 42),
}


def frame(key):
    events.frame(key, VIEWS)


def profile_piece():
    """A photographer who promises to be forgotten."""
    room("#e6ddd2", "#8f6f52", 9, 4.6)
    box(-0.6, 4.2, 0.0, 6.6, 0.14, 6.4, "#c9d6e0", 0.3)  # the photographer's paper
    box(-0.6, 2.2, 0.0, 6.6, 4.0, 0.06, "#c9d6e0", 0.02)
    with at(-0.6, 2.0, 0.05, scale=1.5):
        props.armchair("#a8313f")
    person("founder", -0.6, 1.5, 0.1, 1.95, 6, (30, 35), 1.7, seated=True)
    for x, turn in ((-5.0, -40), (4.1, 38)):
        with at(x, 1.6, 0, turn=turn):
            for a in (0, 120, 240):
                tube([(0, 0, 1.0), (0.8 * math.cos(math.radians(a)), 0.8 * math.sin(math.radians(a)), 0)], 0.05, SLATE)
            cyl(0, 0, 0.9, 0.06, 3.0, SLATE, sides=10)
            with at(0, -0.1, 4.3, tilt=72):
                lathe(0, 0, 0, [(0, 0.5), (0.7, 0.34), (1.25, -0.1), (1.2, -0.14), (0.65, 0.24), (0, 0.4)],
                      "#fffaf0 glow", 8)
    person("artist", 2.6, -1.7, 0, 1.85, 152, (110, 110), 1)
    with at(2.2, -1.15, 2.6, turn=152):
        box(0, 0, 0, 0.8, 0.45, 0.55, DARK, 0.08)
        box(0, 0, 0.5, 0.3, 0.3, 0.18, DARK, 0.04)
        panel(disc(0.24, 20), -0.5, 0.4, SLATE, 0.04, z=0.28)
    person("trader", -3.7, -1.6, 0, 1.85, -120, (60, 60), 1.2)
    with at(-3.0, -1.3, 1.75, turn=-110, tilt=-30):
        box(0, 0, 0, 0.6, 0.08, 0.8, YELLOW, 0.02)
        box(0, -0.06, 0.05, 0.5, 0.04, 0.68, WHITE, 0.0)


def moment_online():
    """The meter keeps calm, and everybody films."""
    ground("#a9b0b7", DAY, 0.42)
    skyline(85)
    box(0, 3.6, 0, 60, 6.5, 0.18, "#cfd4d8", 0.05)
    with at(0, 9, 0):
        for x, paint, h in ((-9.4, "#e0936a", 6), (-3.0, "#8fb3cf", 7), (3.6, "#e8c98a", 5.6), (10, "#9fc4a4", 6.6)):
            wall = House(x, 0, 0, 6.3, 4, h, paint)
            wall.parapet(WHITE, 0.35)
            wall.windows(3, 2, 0, low=2.9, high=0.7)
            with wall.front:
                shopfront(3.15, 5.2, 2.1, WHITE, DARK, 3)
    with at(-5.2, 0.2, 0, turn=78, scale=1.35):
        car(YELLOW, "town")
    with at(0.4, 0.0, 0.0):
        cyl(0, 0, 0, 0.3, 0.15, DARK)
        cyl(0, 0, 0.1, 0.12, 2.3, SLATE, sides=14)
        panel([(-0.5, 0), (0.5, 0), (0.58, 0.9), (0.36, 1.35), (0, 1.5), (-0.36, 1.35), (-0.58, 0.9)], -0.28, 0.56,
              "#3f7fb8", 0.08, z=2.3)
        panel(disc(0.34, 24), -0.36, 0.12, "#f4f6f8", 0.02, z=3.2)
        for hand in (-1, 1):
            ball(0.13 * hand, -0.4, 3.26, 0.05, DARK, sides=10)
        tube([(-0.14, -0.42, 3.1), (0, -0.42, 3.06), (0.14, -0.42, 3.1)], 0.025, DARK)
    person("founder", 2.5, -0.3, 0, 2.0, -58, (118, 152), -2.6)
    for who, x, y, turn in (("creator", -2.6, -2.2, 140), ("engineer", 5.8, -1.8, -80), ("artist", 7.4, -0.2, -70),
                            ("builder", 4.6, 1.9, -50), ("trader", -1.4, 1.9, 20)):
        person(who, x, y, 0.0, 1.75, turn, (120, 25), 1.7)
        with at(x, y, 0, turn=turn, scale=1.75):
            with at(-0.42, -0.5, 1.25, scale=0.17):
                props.phone("#6fd0ff glow")


def brand_exclusive():
    """A can as tall as you are, and a contract beside it."""
    room("#ff9a4a", "#e2683a", 9, 4.6, "#ffd25a")
    for r, paint in ((4.2, "#ffb05f"), (3.1, "#ffc67d"), (2.0, "#ffdc9e")):
        panel(disc(r, 48), 4.3 - (4.2 - r) * 0.05, 0.1, paint, 0.0, z=3.0)
    cyl(0, 1.6, 0, 2.2, 0.5, WHITE)
    with at(0, 1.6, 0.5):
        lathe(0, 0, 0, soft([(0, 0), (0.95, 0), (1.2, 0.3), (1.2, 3.6), (0.95, 4.0), (0, 4.0)]), SILVER)
        cyl(0, 0, 0.35, 1.23, 3.2, "#18a5b8 gloss", edge=0.04, sides=48)
        for i in range(9):
            a = math.radians(198 + 18 * i)
            ball(1.2 * math.cos(a), 1.2 * math.sin(a), 0.8 + (i * 1.37) % 2.4, 0.14 + 0.05 * (i % 3), "#d9fbff gloss",
                 sides=14)
        panel(star(5, 0.72, 0.34), -1.42, 0.3, YELLOW, 0.05, z=2.0)
        box(0, -0.2, 4.0, 0.5, 0.7, 0.06, "#e9edf0 metal", 0.02)
    chance = random.Random(5)
    for i in range(24):
        ball(chance.uniform(-6.5, 6.5), chance.uniform(1.5, 3.6), chance.uniform(1.6, 6.4), chance.uniform(0.1, 0.32),
             "#fff2dc gloss", sides=16)
    person("creator", -3.6, -0.4, 0, 2.05, -22, (30, 150), 1.7)
    person("banker", 3.7, -0.4, 0, 2.05, 22, (95, 30), 1.7)
    with at(2.2, -1.3, 1.7, turn=14, tilt=-16):
        box(0, 0, 0, 1.1, 0.05, 1.5, WHITE, 0.01)
        box(0, -0.04, 1.15, 0.8, 0.03, 0.14, "#18a5b8", 0.0)
        for i in range(4):
            box(0, -0.04, 0.9 - 0.17 * i, 0.8, 0.03, 0.05, "#aab4be", 0.0)
        tube([(0.1, -0.05, 0.18), (0.4, -0.05, 0.24)], 0.02, BLUE)


def collab():
    """Two creators on a hill, a drone, and no script."""
    ground("#7fc45a", ("#ffe3b0", "#5fb4ee"), 0.42)
    hills(90)
    for x, z, s in ((-32, 27, 3.6), (2, 33, 2.6), (34, 26, 3.4)):
        cloud(x, 100, z, s)
    puff(0, 1.0, -0.6, 26, 13, 2.2, "#8fd068", 0.8, 1)
    person("creator", -2.6, -1.0, 0.42, 1.95, -16, (35, 152), 1.9)
    person("partner", 0.3, -1.2, 0.42, 1.95, 6, (150, 40), 1.9)
    with at(-1.1, 0.4, 6.0, turn=18, roll=6, scale=1.3):  # the drone
        puff(0, 0, 0, 1.3, 0.95, 0.42, WHITE, 0.7, 0.8)
        ball(0, -0.45, -0.22, 0.2, "#1b2230 gloss", sides=18)
        for a in (45, 135, 225, 315):
            x, y = 1.35 * math.cos(math.radians(a)), 1.1 * math.sin(math.radians(a))
            tube([(0.3 * x, 0.3 * y, 0.05), (x, y, 0.14)], 0.07, SLATE)
            cyl(x, y, 0.1, 0.1, 0.2, DARK, sides=14)
            cyl(x, y, 0.32, 0.62, 0.03, "#bfe3f5", edge=0.0, sides=28)
        for hand in (-1, 1):
            ball(0.5 * hand, -0.42, 0.05, 0.07, (RED, GREEN)[hand > 0] + " glow", sides=10)
    props.camera_man(4.2, -1.6, 0.35, -150, 1.15)
    with at(5.9, -0.6, 0.35, turn=-24):
        box(0, 0, 0, 1.7, 1.1, 1.0, SLATE, 0.1)
        with at(0, 0, 1.0, scale=0.7):
            things.clapper()
    with at(-5.8, -0.8, 0.35, scale=0.95):
        things.microphone(PINK)
    for x, y, s in ((-11, 5, 3.0), (11.5, 5, 3.2), (8.8, 8, 2.4)):
        tree(x, y, 0, s)


def old_post():
    """Somebody digs up what you wrote eleven years ago."""
    ground("#9a7d5c", EVENING, 0.42)
    skyline(85, ("#d99c86 haze", "#e3aa92 haze", "#c98f7c haze"), (6, 15))
    puff(0.6, 0.6, -0.05, 9.4, 5.4, 0.5, "#7d6144", 0.9, 1)
    puff(0.6, 0.3, 0.08, 6.4, 3.4, 0.5, "#4f3b2a", 0.9, 1)
    with at(0.6, 0.5, -0.7, roll=13, tilt=-8, scale=2.15):
        props.phone("#cfd9e4 glow")
        panel(rounded(0.8, 0.5, 0.12), -0.2, 0.08, "#ff7f70 glow", 0.02, z=1.5)
        panel([(-0.3, 1.3), (-0.1, 1.3), (-0.34, 1.1)], -0.2, 0.08, "#ff7f70 glow", 0.01)
        for i in range(2):
            box(0, -0.23, 1.4 + 0.14 * i, 0.55, 0.04, 0.06, "#7a1f1f", 0.0)
        for i in range(3):
            box(-0.1 + 0.1 * (i % 2), -0.15, 1.0 - 0.16 * i, 0.6, 0.04, 0.07, "#8d9aa8", 0.0)
    for x, y, r in ((-5.4, 1.6, 1.5), (-6.6, 0.9, 1.0), (6.4, 2.2, 1.3)):
        ball(x, y, 0, r, "#7d6144", 0.7, 20)
    wearing(props.helmet, "officer", -3.5, -0.9, 0, 1.95, -30, (YELLOW,), arms=(60, 80), smile=1.7)
    tube([(-3.3, -1.7, 2.5), (-1.8, -1.5, 0.7)], 0.08, WOOD)
    with at(-1.7, -1.5, 0.6, roll=140):
        panel([(-0.35, 0), (0.35, 0), (0.35, 0.6), (0, 0.95), (-0.35, 0.6)], -0.05, 0.1, SILVER, 0.03)
    person("creator", 5.0, -1.3, 0, 1.95, 22, (150, 150), -2.4)
    lamp_post(8.6, 3, 0, 5)
