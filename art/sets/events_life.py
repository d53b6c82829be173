"""What happens to the founder and stops the month: one small scene for each event, never the same place twice."""
import math
import random

import events
import props
import things
from forms import at, ball, box, curve, cyl, disc, lathe, panel, puff, ring, soft, tube
from parts import (BLUE, CREAM, DARK, GOLD, GREEN, NAVY, ORANGE, PURPLE, RED, SILVER, SLATE, TEAL, WHITE, WOOD,
                   YELLOW, column, tree)
from people import person
from props import wearing
from scenery import DAY, arrow_chart, cloud, desk, ground, hills, room, sitting, window_view

FOLDER = "events"
VIEWS = {
    "old_friend": ((0, -21, 4.8), (0, 0, 2.7), 42), "bequest": ((0, -17, 4.4), (0, 0.4, 2.9), 40),
    "gala": ((0, -19, 6.4), (0, 0.4, 2.2), 40), "identity_theft": ((0, -24, 4.8), (0, 0, 3.1), 42),
    "housebreak": ((-2, -17, 5.2), (0, 0.4, 2.5), 40),
}


def frame(key):
    events.frame(key, VIEWS)


def _chandelier(x, y, z, s=1.0):
    with at(x, y, z, scale=s):
        tube([(0, 0, 0.6), (0, 0, 3)], 0.05, GOLD)
        for r, up, count in ((1.5, 0, 10), (0.85, 0.55, 6)):
            ring(0, 0, up, r, 0.07, GOLD)
            for i in range(count):
                a = 2 * math.pi * i / count
                cyl(r * math.cos(a), r * math.sin(a), up, 0.07, 0.32, CREAM, sides=8)
                ball(r * math.cos(a), r * math.sin(a), up + 0.45, 0.11, "#fff0b0 glow", 1.5, 10)
                ball(r * math.cos(a), r * math.sin(a), up - 0.25, 0.08, "#dff2fa gloss", 1.6, 8)


def family_ask():
    """She is on the telephone, in a bakery that is nearly one."""
    room("#fff0d0", "#d9a566", 9, 4.6)
    box(-4.2, 3.4, 0, 4.4, 2.2, 4.4, "#c9683f", 0.08)  # the oven
    for i in range(6):
        for k in range(4):
            box(-6.0 + 0.73 * k + 0.36 * (i % 2), 2.28, 0.2 + 0.7 * i, 0.62, 0.06, 0.56, "#d97a4e", 0.04)
    panel([(-1.0, 0), (1.0, 0), (1.0, 0.8), (0.6, 1.4), (0, 1.62), (-0.6, 1.4), (-1.0, 0.8)], 2.1, 0.3, DARK, 0.03,
          x=-4.2, z=1.5)
    props.flame(-4.2, 2.15, 1.55, 0.5)
    for level in range(3):
        box(3.9, 3.9, 1.6 + 1.35 * level, 5.0, 1.0, 0.14, WOOD, 0.03)
        for i in range(5 - 2 * level):
            puff(2.0 + 0.95 * i, 3.8, 2.0 + 1.35 * level, 0.8, 0.55, 0.5, ("#d98f42", "#e3a857")[i % 2], 0.8, 0.9, 20)
    box(2.4, 0.8, 0, 6.4, 1.5, 1.5, "#8fc3b8", 0.08)
    box(2.4, 0.7, 1.46, 6.7, 1.8, 0.14, "#f4ead6", 0.04)
    for i, x in enumerate((0.2, 1.1)):
        puff(x, 0.5, 1.85, 0.8, 0.6, 0.5, "#d98f42", 0.8, 0.9, 20)
    with at(4.4, 0.5, 1.6, scale=0.75):
        things.parcel("#f5c4d2", WHITE)
    wearing(props.toque, "trader", -0.9, -0.9, 0, 2.05, 12, arms=(20, 152), smile=1.2)
    with at(-0.02, -1.1, 3.25, roll=-14, scale=0.28):
        props.phone()
    for x, y, turn in ((-3.7, -1.6, 10), (-4.6, -0.8, -16)):
        with at(x, y, 0, turn=turn):
            puff(0, 0, 0.55, 1.1, 0.8, 1.15, "#f2ead6", 0.5, 0.6)
            panel(disc(0.24, 20), -0.5, 0.1, "#e0a83a", 0.01, z=0.6)


def old_friend():
    """A bench in the park, a folder, and the look."""
    ground("#8ccb62", DAY, 0.42)
    hills(110)
    for x, z, s in ((-34, 27, 3.2), (26, 31, 3.6)):
        cloud(x, 90, z, s)
    puff(0, 13, 0.02, 40, 9, 0.1, "#4fb4d9 gloss", 0.9, 1)
    for x, y, s in ((-8.5, 4, 3.0), (8.8, 5, 3.3), (11.5, 1, 2.4)):
        tree(x, y, 0, s)
    for z, y in ((0.95, 0.3), (1.6, 0.85), (2.1, 0.95)):
        box(0, y, z, 6.4, 0.95 if z < 1 else 0.14, 0.14 if z < 1 else 0.36, "#b9783f", 0.04)
    for x in (-2.7, 2.7):
        box(x, 0.5, 0, 0.22, 1.1, 1.0, DARK, 0.04)
        box(x, 0.95, 0, 0.16, 0.16, 2.4, DARK, 0.03)
    person("founder", -1.6, 0.1, 0.0, 1.95, -14, (20, 20), -0.4, seated=True)
    person("driver", 1.4, 0.1, 0.0, 1.95, 26, (40, 130), 1.9, seated=True)
    with at(0.1, -0.75, 1.15, turn=-8, tilt=-38):
        box(0, 0, 0, 1.5, 0.26, 1.15, RED, 0.04)
        for i in range(3):
            box(0.1, -0.12 + 0.1 * i, 0.1, 1.5, 0.03, 1.2 + 0.06 * i, WHITE, 0.0)
    with at(4.9, -1.0, 0, turn=-20, scale=0.72):  # a reminder of the boat business
        panel([(-1.9, 1.0), (2.0, 1.0), (1.4, 0.1), (-1.4, 0.1)], -0.6, 1.2, BLUE, 0.1)
        cyl(0, 0, 0.9, 0.07, 3.0, WOOD, sides=8)
        panel([(0.12, 1.3), (1.6, 1.3), (0.12, 3.7)], -0.04, 0.08, WHITE, 0.01)
        panel([(-0.12, 1.5), (-1.2, 1.5), (-0.12, 3.3)], -0.04, 0.08, ORANGE, 0.01)


def health_scare():
    """The doctor looks at the results, then at the calendar."""
    room("#cfeae4", "#a9c4c0", 9, 4.6)
    box(-3.8, 3.8, 3.2, 3.4, 0.2, 2.2, "#f7fbfb", 0.05)
    tube([(-5.3, 3.65, 4.2), (-4.6, 3.65, 4.2), (-4.35, 3.65, 5.0), (-4.0, 3.65, 3.5), (-3.7, 3.65, 4.5),
          (-3.45, 3.65, 4.2), (-2.4, 3.65, 4.2)], 0.07, RED)
    box(-3.4, 1.0, 0.7, 4.8, 1.9, 0.35, "#5fb0a4", 0.12)
    with at(-5.4, 1.0, 1.0, roll=28):
        box(0, 0, 0, 1.7, 1.9, 0.3, "#5fb0a4", 0.1)
    for x in (-5.2, -1.6):
        box(x, 1.0, 0, 0.2, 1.5, 0.75, SILVER, 0.03)
    person("founder", -3.2, 0.5, 0.45, 1.95, -12, (20, 60), -1.4, seated=True)
    person("partner", 1.6, -0.1, 0, 2.05, 30, (90, 25), 0.1)
    with at(1.6, -0.1, 0, turn=30, scale=2.05):
        lathe(0, 0, 0.3, soft([(0, 0), (0.34, 0.0), (0.36, 0.3), (0.33, 0.6), (0.2, 0.88), (0, 0.9)]), "#f7fafa", 28)
        ring(0, -0.1, 1.1, 0.22, 0.035, DARK)
        ball(0, -0.38, 0.85, 0.06, SILVER, sides=12)
    with at(0.35, -0.75, 2.15, turn=20, tilt=-20):
        box(0, 0, 0, 0.85, 0.08, 1.1, WOOD, 0.03)
        box(0, -0.05, 0.05, 0.72, 0.05, 0.95, WHITE, 0.01)
    desk(5.4, 1.6, 3.4, 1.7, "#e9f1ef")
    with at(5.3, 1.3, 1.52, scale=1.0, turn=-10):
        things.calendar()
    with at(6.6, 4.0, 0, scale=1.2):
        cyl(0, 0, 0, 0.5, 0.1, SLATE)
        cyl(0, 0, 0.05, 0.06, 4.0, SILVER, sides=10)
        box(0, -0.05, 3.2, 0.62, 0.2, 0.9, "#bfe6f7 gloss", 0.1)


def bequest():
    """Ninety clocks, every one of them right."""
    room("#8fb39c", "#8a5a38", 9, 4.6, "#f2e6cc")
    chance = random.Random(6)
    rims = (WOOD, GOLD, RED, "#6d3c1f", TEAL, SILVER, NAVY, "#e0a83a")
    for row in range(4):
        for i in range(9):
            x, z = -8.0 + 2.0 * i + 0.9 * (row % 2), 1.75 + 1.5 * row
            if abs(x) < 1.2 and row < 3:
                continue
            with at(x + chance.uniform(-0.15, 0.15), 4.45, z + chance.uniform(-0.15, 0.15)):
                props.clock(chance.uniform(0.46, 0.72), (WHITE, CREAM)[i % 2], rims[(3 * i + row) % 8], 10, 10)
    with at(0, 3.9, 0):  # the grandfather
        box(0, 0, 0, 1.9, 1.0, 1.0, "#6d3c1f", 0.06)
        box(0, 0, 0.9, 1.4, 0.8, 3.0, "#8a4f2a", 0.05)
        box(0, -0.38, 1.2, 0.9, 0.1, 2.3, "#3a2214", 0.02)
        tube([(0, -0.48, 3.3), (0.12, -0.48, 1.9)], 0.04, GOLD)
        with at(0.14, -0.5, 1.75):
            panel(disc(0.26, 20), -0.05, 0.1, GOLD, 0.02)
        box(0, 0, 3.85, 1.9, 1.0, 1.7, "#6d3c1f", 0.06)
        panel([(-1.1, 0), (1.1, 0), (0.5, 0.55), (0, 0.75), (-0.5, 0.55)], -0.5, 1.0, "#8a4f2a", 0.05, z=5.5)
        with at(0, -0.5, 4.7):
            props.clock(0.72, CREAM, GOLD, 10, 10)
    person("founder", -2.9, -0.6, 0, 2.0, -10, (152, 152), -0.6)
    for who, x, y in (("driver", 2.7, -0.3), ("artist", 4.6, -0.9)):
        person(who, x, y, 0, 1.85, 12, (35, 35), -1.6)
    with at(-5.6, -0.4, 0, turn=12):
        box(0, 0, 0, 2.2, 1.5, 1.1, "#9a6238", 0.06)
        for x, r in ((-0.55, 0.42), (0.45, 0.34)):
            with at(x, -0.1, 1.1 + r):
                props.clock(r, WHITE, (GOLD, RED)[x > 0], 10, 10)


def mentor():
    """A letter by lamplight, after the second job."""
    room("#465a8a", "#6b5347", 9, 4.6, "#5f74a6")
    window_view(3.9, 2.5, 4.2, 2.8, 4.5)
    box(-4.3, 3.6, 0, 4.6, 1.9, 1.1, "#8a5a38", 0.08)
    puff(-4.3, 3.4, 1.3, 4.4, 2.0, 0.7, "#e2736a", 0.4, 0.3)
    puff(-5.8, 3.3, 1.75, 1.3, 1.3, 0.5, WHITE, 0.6, 0.6)
    desk(0.6, 0.2, 5.2, 1.9, "#c08f5a")
    sitting("trader", 0.4, 1.5, 0, 1.85, ORANGE, arms=(30, 70), smile=1.3)
    with at(0.7, -0.3, 1.54, turn=6):
        box(0, 0, 0, 1.6, 0.95, 0.05, "#fffdf4", 0.01)
        for i in range(5):
            box(-0.05, 0.28 - 0.14 * i, 0.05, 1.15 - 0.2 * (i == 4), 0.04, 0.01, "#7f95b0", 0.0)
    with at(2.5, 0.3, 1.52):
        cyl(0, 0, 0, 0.42, 0.12, RED)
        tube([(0, 0, 0.1), (0.25, 0, 0.9), (-0.2, 0, 1.6)], 0.06, RED)
        with at(-0.35, 0, 1.5, roll=38):
            lathe(0, 0, -0.1, [(0, 0.5), (0.2, 0.45), (0.55, 0), (0.5, 0), (0, 0.3)], RED, 24)
            ball(0, 0, 0.08, 0.2, "#fff0b0 glow", sides=16)
    puff(1.2, -0.1, 1.54, 3.0, 1.4, 0.02, "#ffe9a8 glow", 1, 1)
    for i, paint in enumerate((BLUE, RED, GREEN, YELLOW)):
        box(-1.4 + 0.05 * (i % 2), 0.2, 1.52 + 0.2 * i, 1.1, 0.8, 0.19, paint, 0.03)
    with at(-4.4, -0.7, 0, turn=14):  # the tools of the two jobs
        box(0, 0, 0, 1.8, 1.4, 1.6, "#21a396", 0.14)
        box(0, -0.72, 0.7, 1.82, 0.05, 0.2, "#f4f6f4", 0.0)
        with at(0, 0, 1.6, scale=0.75):
            props.helmet(ORANGE)
    with at(5.7, 0.6, 0, turn=-14):
        tube([(0, 0, 0), (0.25, 0.3, 3.4)], 0.07, WOOD)
        lathe(-0.02, -0.05, 0, [(0, 0), (0.5, 0), (0.28, 0.7), (0, 0.75)], YELLOW, 16)


def reunion():
    """The old gym, the same sandwiches."""
    room("#f0d9a4", "#d99a52", 9, 5, GREEN)
    for i in range(9):  # wall bars
        box(-6.9, 4.7, 0.8 + 0.6 * i, 3.2, 0.14, 0.14, "#b9783f", 0.04)
    for x in (-8.4, -6.9, -5.4):
        box(x, 4.75, 0.5, 0.16, 0.2, 5.4, "#8a5a38", 0.02)
    with at(5.4, 4.5, 4.2):
        box(0, 0, 0, 2.8, 0.14, 1.9, WHITE, 0.05)
        tube([(x, -0.1, z) for x, z in ((-0.6, 0.4), (0.6, 0.4), (0.6, 1.2), (-0.6, 1.2))], 0.05, RED, True)
        ring(0, -0.75, 0.35, 0.6, 0.06, ORANGE)
    for i in range(15):
        x = -7 + i
        z = 6.0 - 0.7 * math.sin(math.pi * (i + 0.5) / 15)
        panel([(-0.4, 0), (0.4, 0), (0, -0.75)], 3.2, 0.05, (RED, YELLOW, BLUE, GREEN)[i % 4], 0.0, x=x, z=z)
    tube([(-7.5 + i, 3.2, 6.02 - 0.7 * math.sin(math.pi * i / 15)) for i in range(16)], 0.03, WHITE, sides=5)
    box(0, 1.9, 0, 7.0, 1.6, 1.45, WHITE, 0.05)
    box(0, 1.05, 0.9, 7.1, 0.1, 0.6, RED, 0.03)
    for i in range(6):
        x = -2.8 + 1.12 * i
        if i % 2:
            with at(x, 1.7, 1.45, scale=0.35):
                things.cup((RED, BLUE, YELLOW)[i % 3])
        else:
            cyl(x, 1.7, 1.45, 0.48, 0.05, SILVER, edge=0.02)
            for k in range(3):
                box(x - 0.24 + 0.24 * k, 1.7, 1.5, 0.2, 0.5, 0.34, ("#e3b97e", "#f0d2a0")[k % 2], 0.03)
    for who, x, y, turn, arms in (("founder", -1.0, -1.1, -24, (30, 90)), ("driver", 1.0, -1.2, 24, (90, 25)),
                                  ("artist", -4.6, -0.6, -30, (30, 140)), ("builder", -3.0, 0.1, 20, (60, 20)),
                                  ("engineer", 4.0, -0.4, -14, (25, 60)), ("trader", 5.6, -1.0, 26, (140, 30))):
        person(who, x, y, 0, 1.85, turn, arms, 1.7)


def charity_gala():
    """Dancers round a model of the hospital's new wing."""
    room("#5a6fa8", "#c9955a", 10, 5, GOLD)
    for x in (-6.2, -3.1, 3.1, 6.2):
        column(x, 4.2, 0, 7.2, 0.42, "#f2ead8")
    _chandelier(0, 2.6, 5.2, 1.1)
    with at(0, 1.4, 0):
        cyl(0, 0, 0, 1.9, 1.1, "#f2ead8")
        cyl(0, 0, 1.05, 2.0, 0.12, GOLD, edge=0.03)
        for x, w, h in ((-0.75, 1.2, 1.3), (0.55, 1.5, 2.0)):
            box(x, 0, 1.16, w, 1.1, h, WHITE, 0.05)
            for i in range(3):
                for k in range(int(h / 0.45)):
                    box(x - 0.32 * w + 0.32 * w * i, -0.56, 1.32 + 0.42 * k, 0.2 * w, 0.06, 0.22, "#6db6dd", 0.0)
        with at(0.55, -0.3, 3.05, scale=0.42):
            things.medical(RED, WHITE)
    for who, other, x, y, turn in (("founder", "partner", -5.2, -0.4, 70), ("banker", "artist", 4.7, -0.4, 60),
                                   ("engineer", "trader", -2.6, -2.1, 84)):
        person(who, x - 0.62, y, 0, 1.75, turn, (70, 30), 1.4)
        person(other, x + 0.62, y + 0.2, 0, 1.7, -turn, (30, 70), 1.5)
        lathe(x + 0.62, y + 0.2, 0.05, soft([(0, 0), (0.95, 0), (0.8, 0.4), (0.42, 1.1), (0, 1.2)]),
              {"partner": "#d9418f", "artist": "#7d55c7", "trader": "#3f9f4a"}[other], 28)


def gala():
    """Round tables with place cards, and one still empty."""
    room("#6b2f4a", "#4a2a35", 10, 6, GOLD)
    for i in range(9):
        box(-8 + 2 * i, 5.75, 0.4, 1.3, 0.2, 7, ("#7f3a58", "#8a4262")[i % 2], 0.3)
    for x in (-4.6, 4.6):
        _chandelier(x, 3.4, 5.9, 0.85)
    for x, y, r, guests in ((-4.9, 3.0, 1.5, ("banker", "artist", "driver")), (0, 3.6, 1.5, ("partner", "trader")),
                            (4.9, 3.0, 1.5, ("engineer", "creator", "officer"))):
        props.round_table(x, y, r)
        for i, who in enumerate(guests):
            a = math.pi * (0.2 + 0.6 * i / max(1, len(guests) - 1))
            person(who, x + 1.9 * math.cos(a), y + 1.5 * math.sin(a), 0, 1.65, 25 * math.cos(a), (30, 60), 1.2)
    props.round_table(0.4, -0.9, 2.1)
    for i in range(5):
        a = math.pi * (1.05 + 0.225 * i)
        with at(0.4 + 1.75 * math.cos(a), -0.9 + 1.75 * math.sin(a), 1.42):
            box(0, 0, 0, 0.46, 0.05, 0.3, WHITE, 0.01)
            box(0, -0.04, 0.1, 0.3, 0.03, 0.07, GOLD, 0.0)
    person("founder", -4.6, -1.3, 0, 1.9, -36, (20, 120), 0.8)


def identity_theft():
    """Four of you at the airport, and three have better luggage."""
    ground("#c3ccd4", DAY, 0.4)
    for x, z, s in ((-26, 26, 3.0), (30, 29, 3.4)):
        cloud(x, 80, z, s)
    with at(0, 11, 0):
        box(0, 0, 0, 26, 4, 5.6, "#dfe7ee", 0.1)
        for i in range(12):
            box(-11.9 + 2.16 * i, -2.02, 0.5, 1.9, 0.14, 4.3, "#6fb6dd glass", 0.03)
        box(0, -0.3, 5.5, 27, 5.4, 0.4, BLUE, 0.1)
    for i, (x, paint, smile) in enumerate(((-6.6, "#c8393a", 1.9), (-2.3, GOLD, 1.9), (2.3, "#a5754a", -2.2),
                                           (6.7, PURPLE, 1.9))):
        real = i == 2
        person("founder", x, 0.2 if real else -0.6, 0, 2.0, -2 * x, (150, 150) if real else (20, 120), smile)
        with at(x + 1.45, -0.9, 0, turn=-10):
            h = 1.15 if real else 1.9
            box(0, 0, 0.15, 1.15, 0.65, h, paint, 0.12)
            for z in (0.35, 0.7):
                box(0, -0.02, 0.15 + z * h, 1.19, 0.68, 0.08, ("#6d4a2c" if real else "#ffffff"), 0.02)
            tube([(-0.25, 0, h), (-0.25, 0, h + 0.5), (0.25, 0, h + 0.5), (0.25, 0, h)], 0.05, DARK)
            for dx in (-0.42, 0.42):
                ball(dx, 0, 0.1, 0.12, DARK, sides=12)
        if not real:
            with at(x, -0.6, 0, turn=-2 * x, scale=2.0):
                puff(0, -0.29, 1.63, 0.72, 0.18, 0.17, "#15181d", 0.8, 0.8)
                for hand in (-1, 1):
                    ball(0.125 * hand, -0.385, 1.625, 0.05, "#ffffff glow", sides=10)


def personal_audit():
    """Your kitchen table, their sandwiches."""
    room("#f3cfa0", "#a5683a", 9, 4.6)
    window_view(-3.9, 2.4, 3.6, 2.8, 4.5)
    with at(4.0, 4.3, 2.7, scale=1.2):
        things.picture()
    box(0, 0.4, 1.3, 7.4, 2.4, 0.18, "#c98f5a", 0.08)
    for x in (-3.3, 3.3):
        for y in (-0.5, 1.3):
            cyl(x, y, 0, 0.13, 1.35, "#8a5a38", sides=12)
    person("officer", -2.3, 2.2, 0.25, 1.9, -8, (25, 60), -0.2)
    person("banker", 0.1, 2.3, 0.25, 1.9, 4, (60, 60), 0.2)
    person("founder", 5.2, -0.2, 0, 2.0, -40, (150, 40), -1.6)
    for x in (-2.3, 0.2):  # sandwiches on plates
        cyl(x, 0.0, 1.48, 0.55, 0.05, "#eef2f5", edge=0.02)
        for k, (z, paint, h) in enumerate(((0, "#e3b97e", 0.12), (0.12, GREEN, 0.05), (0.17, RED, 0.05),
                                           (0.22, "#e3b97e", 0.12))):
            with at(x, -0.05, 1.52 + z):
                panel([(-0.36, -0.25), (0.36, -0.25), (-0.36, 0.3)], -0.0, 0.001, paint, 0.0)
                box(0, 0, 0, 0.72, 0.5, h, paint, 0.03)
    chance = random.Random(9)
    with at(2.4, 0.5, 1.48, turn=-10):  # a shoe box of receipts
        box(0, 0, 0, 1.5, 1.0, 0.7, "#d8593a", 0.04)
        for i in range(9):
            with at(chance.uniform(-0.5, 0.5), chance.uniform(-0.3, 0.3), 0.5, turn=chance.uniform(-20, 20),
                    roll=chance.uniform(-20, 20)):
                box(0, 0, 0, 0.4, 0.02, chance.uniform(0.5, 0.85), WHITE, 0.0)
    path = [(2.0, -0.35, 1.6), (1.7, -1.0, 1.45), (1.5, -1.05, 0.7), (1.2, -1.4, 0.06), (0.2, -1.8, 0.06),
            (-1.5, -1.5, 0.06), (-3.5, -2.0, 0.06)]
    for a, b in zip(curve(path, 6), curve(path, 6)[1:]):  # and one long receipt
        tube([a, b], 0.12, WHITE, sides=4)
    with at(-0.9, 0.7, 1.5, scale=0.6, turn=10):
        things.magnifier()


def housebreak():
    """An open window, and drawers laid out as if for a photograph."""
    room("#43557f", "#5f4a5c", 9, 4.6, "#6b7ba0")
    box(-4.0, 4.4, 1.9, 3.8, 0.3, 4.2, "#d9e2ee", 0.05)
    box(-4.0, 4.25, 2.1, 3.4, 0.2, 3.8, "#151d40 glow", 0.0)
    with at(-3.3, 4.1, 4.8):
        panel(disc(0.55, 28), 0, 0.06, "#fff3c4 glow", 0.0)
    for hand, drift in ((-1, -0.5), (1, 0.9)):
        for i in range(4):
            x = -4.0 + hand * (1.75 + 0.22 * i)
            tube(curve([(x, 4.0, 6.4), (x + 0.1, 3.8, 4.4), (x + drift * 0.6, 3.0, 2.6), (x + drift, 2.4, 1.4)]), 0.2,
                 "#c9607a", sides=12)
    with at(2.4, 3.5, 0):
        box(0, 0, 0, 4.4, 1.7, 3.5, "#8a5a38", 0.08)
        for i in range(3):
            for k in range(2):
                out = (0.2, 1.2, 0.7, 1.5, 0.3, 1.0)[2 * i + k]
                with at(-1.05 + 2.1 * k, -0.85 - out / 2, 0.3 + 1.05 * i):
                    box(0, 0, 0, 1.9, out + 0.1, 0.8, "#a97245", 0.04)
                    box(0, 0.04, 0.5, 1.6, max(0.1, out - 0.2), 0.34, "#3a2a24", 0.0)
                    ball(0, -out / 2 - 0.1, 0.42, 0.1, GOLD, sides=12)
                    if out > 0.6:
                        puff(0.2, -0.1, 0.85, 0.9, out * 0.6, 0.35, (WHITE, RED, TEAL)[(i + k) % 3], 0.9, 0.9, 20)
    chance = random.Random(2)
    for i in range(13):
        with at(chance.uniform(-5.5, 5.5), chance.uniform(-2.6, 1.0), 0.02, turn=chance.uniform(0, 180)):
            box(0, 0, 0, 0.7, 0.95, 0.03, WHITE, 0.01)
            box(0, 0.2, 0.03, 0.45, 0.1, 0.01, SLATE, 0.0)
    with at(-0.8, -1.2, 0.42, roll=82):  # the biscuit jar
        cyl(0, 0, -0.5, 0.5, 1.0, "#7fc7dc gloss")
    for i in range(4):
        cyl(0.4 + 0.4 * i, -1.6 + 0.25 * (i % 2), 0, 0.2, 0.08, "#c98f4a", edge=0.02, sides=16)
    person("founder", 6.1, -0.3, 0, 2.0, -38, (150, 150), -2.2)
    for i in range(5):
        for hand in (-1, 1):
            puff(-4.2 + 0.7 * i + 0.2 * hand, 2.2 - 0.62 * i + 0.2 * hand, 0.02, 0.26, 0.5, 0.03, "#2f2533", 1, 1, 14)


def personal_suit():
    """The napkin is exhibit A."""
    room("#a9784a", "#6d4a35", 9, 5, "#8a5a38")
    for i in range(9):
        box(-8 + 2 * i, 4.78, 0.6, 1.7, 0.2, 5.6, "#b98a58", 0.06)
    box(0, 3.6, 0, 5.4, 1.6, 3.2, "#6d3c1f", 0.08)
    box(0, 2.72, 0.5, 4.6, 0.14, 2.1, "#8a4f2a", 0.04)
    box(0, 3.4, 3.15, 5.8, 1.9, 0.18, "#8a4f2a", 0.05)
    with at(0, 4.2, 1.55, scale=2.0):
        person("banker", 0, 0, arms=(25, 120), smile=-0.8)
        lathe(0, 0, 0.5, soft([(0, 0), (0.33, 0), (0.36, 0.3), (0.28, 0.66), (0, 0.72)]), "#1d2028", 28)
        for hand in (-1, 1):
            for i in range(5):
                ball(0.4 * hand, -0.02, 1.86 - 0.12 * i, 0.11, "#eceff0", sides=12)
    with at(1.6, 2.9, 3.33, scale=0.55):
        things.gavel()
    cyl(0, 0.2, 0, 0.75, 1.7, "#f2ead8", 0.68)
    with at(0, 0.2, 1.7):
        box(0, 0, 0, 1.7, 0.9, 0.1, GOLD, 0.03)
        with at(0, 0.05, 0.08, tilt=-12):
            box(0, 0, 0, 1.45, 0.06, 1.35, WHITE, 0.05)
            ring(0, -0.06, 0.78, 0.3, 0.035, BLUE, True)
            tube([(-0.18, -0.06, 0.42), (0.18, -0.06, 0.42)], 0.035, BLUE)
            tube([(-0.4, -0.06, 1.1), (-0.52, -0.06, 1.22)], 0.03, BLUE)
            tube([(0.4, -0.06, 1.1), (0.52, -0.06, 1.22)], 0.03, BLUE)
    person("driver", -4.0, -0.4, 0, 2.0, -36, (25, 100), -1.4)
    person("founder", 4.0, -0.4, 0, 2.0, 34, (150, 30), -0.8)
    for x in (-5.6, 5.6):
        desk(x, 1.4, 2.6, 1.2, "#8a4f2a")


def scam_offer():
    """A golden coin, a line, and whoever holds the rod."""
    room("#c7a8e0", "#7d5f9a", 9, 4.6, GOLD)
    with at(-4.6, 4.0, 0):
        arrow_chart([(-3.4, 1.0), (-2.2, 1.5), (-1.2, 2.4), (-0.4, 3.7), (0.1, 5.4)], GOLD, 0.22)
    cyl(4.3, 1.4, 0, 1.9, 1.2, "#f2ead8")
    cyl(4.3, 1.4, 1.15, 1.95, 0.12, GOLD, edge=0.03)
    person("driver", 4.3, 1.2, 1.25, 1.9, 34, (105, 30), 2.0)
    with at(4.3, 1.2, 1.25, turn=34, scale=1.9):
        with at(0, 0.02, 2.02):
            cyl(0, 0, 0, 0.46, 0.06, DARK)
            cyl(0, 0, 0.04, 0.3, 0.5, DARK, 0.33)
            cyl(0, 0, 0.08, 0.315, 0.12, RED, edge=0.01)
    rod = curve([(3.1, 0.4, 3.3), (1.4, 0.0, 5.0), (-0.7, -0.4, 5.7)])
    tube(rod, 0.08, WOOD, taper=0.3)
    tube([(-0.7, -0.4, 5.7), (-0.75, -0.5, 3.7)], 0.025, WHITE, sides=6)
    tube([(-0.75, -0.5, 3.75), *[(-0.75 + 0.42 * (1 - math.cos(a)) - 0.84, -0.5, 1.85 + 0.42 * math.sin(a))
                                 for a in (3.14, 3.9, 4.7, 5.5)]][:1] + [(-0.75, -0.5, 3.2)], 0.06, SILVER)
    with at(-0.75, -0.5, 2.0, scale=0.68):
        things.coin_sign()
    tube(curve([(-0.75, -0.45, 3.3), (-0.2, -0.45, 2.0), (-0.75, -0.9, 1.7), (-1.2, -0.95, 2.2)]), 0.06, SILVER)
    person("founder", -3.6, -0.6, 0, 2.0, -44, (30, 110), 1.2)
    for x, y in ((2.0, -1.3), (2.7, -1.7), (1.5, -2.0)):
        cyl(x, y, 0, 0.4, 0.12, GOLD, sides=28)
    with at(6.0, -1.2, 0, scale=0.8, turn=-16):
        things.chips_stack()
