"""What happens to a company and stops the month: one small scene for each event, never the same place twice."""
import math
import random

import props
import things
from forms import at, ball, box, curve, cyl, disc, lathe, panel, prism, puff, ring, rounded, soft, star, tube
from parts import (BLUE, CREAM, DARK, GOLD, GREEN, GREY, NAVY, ORANGE, RED, SILVER, SLATE, TEAL, WHITE, WOOD, YELLOW,
                   House, barrel, column, pediment)
from people import person
from props import wearing
from scenery import DAY, EVENING, cloud, desk, ground, room, sitting, skyline
from stage import frame_shot

FOLDER = "events"
INDOORS = ((1.5, -17, 4.8), (0, 0.4, 2.5), 40)  # where the camera stands and looks, and how long its lens is
VIEWS = {
    "port_strike": ((3, -27, 6.5), (0, 0, 3.4), 42), "fire": ((3, -24, 4.6), (0, 0, 3.3), 42),
    "contamination": ((-2, -24, 5.6), (0, 0, 3.0), 42), "ransomware": ((0, -16, 5.6), (0, 0.4, 2.4), 40),
    "classaction": ((0, -25, 4.4), (0, 0, 3.2), 42), "strike": ((-4, -23, 5.2), (0, 0, 2.8), 42),
    "wallet_hack": ((0, -16, 4.6), (0, 0.4, 2.4), 40),
}
NIGHT = ("#4b4a7e", "#171d3f")


def frame(key, views=VIEWS):
    frame_shot(1024, 512, *views.get(key, INDOORS))


def _ladder(x, y, h, turn=0):
    with at(x, y, 0, turn=turn):
        for hand in (-1, 1):
            tube([(hand * 0.55, -0.7, 0), (hand * 0.4, 0, h)], 0.07, YELLOW)
            tube([(hand * 0.55, 0.7, 0), (hand * 0.4, 0, h)], 0.06, GREY)
        for i in range(1, int(h / 0.6)):
            share = 0.6 * i / h
            box(0, -0.7 * (1 - share), 0.6 * i, 1.1 - 0.3 * share, 0.16, 0.08, YELLOW, 0.02)


def _lock_screen(x, y, z, w=2.1, h=1.5, turn=0):
    with at(x, y, z, turn=turn):
        cyl(0, 0.1, -0.5, 0.1, 0.55, SLATE, sides=10)
        box(0, 0, 0, w, 0.16, h, DARK, 0.05)
        box(0, -0.05, 0.09, w - 0.18, 0.12, h - 0.18, "#b3202c glow", 0.01)
        with at(0, -0.16, 0.26 * h, scale=(0.34, 0.12, 0.34)):
            props.padlock("#ffd25a glow", "#ffffff glow")
        for i in range(4):
            box((-0.33 + 0.22 * i) * w, -0.14, 0.09 * h + 0.03, 0.14 * w, 0.06, 0.08 * h, "#ffd9d2 glow", 0.0)


def gaming_commission():
    """Two inspectors count the chips and look into the ceiling's camera."""
    room("#8c2f42", "#5a2b2b", 9, 5, GOLD)
    for x in (-5.4, -1.8, 1.8, 5.4):
        box(x, 4.75, 1.2, 2.4, 0.2, 4.2, "#a33d50", 0.05)
        ball(x + 1.8, 4.5, 4.6, 0.26, "#ffe2a0 glow", sides=16)
    with at(-1.9, -0.2, 0, scale=(1.7, 1, 1)):
        cyl(0, 0, 0, 0.9, 1.3, "#6d3c1f", 0.6)
        cyl(0, 0, 1.3, 2.1, 0.2, "#7a4526", edge=0.08, sides=60)
        cyl(0, 0, 1.46, 1.85, 0.08, "#2f8f5a", edge=0.02, sides=60)
    for i, (x, y, tall, paint) in enumerate(((-3.9, -0.3, 5, RED), (-3.3, 0.3, 8, NAVY), (-2.8, -0.5, 4, YELLOW),
                                             (-2.2, 0.4, 7, GREEN))):
        for k in range(tall):
            cyl(x, y, 1.54 + 0.13 * k, 0.3, 0.12, paint if k % 2 else WHITE, edge=0.02, sides=24)
    for i in range(4):
        with at(-1.1 + 0.5 * i, -0.4, 1.56 + 0.01 * i, turn=-18 + 12 * i):
            box(0, 0, 0, 0.55, 0.8, 0.03, WHITE, 0.01)
            ball(0, 0, 0.02, 0.12, (RED, DARK)[i % 2], 0.2, 12)
    person("banker", -3.9, 1.6, 0, 1.9, 16, (60, 20), -0.5)
    _ladder(3.4, 0.8, 3.4, 10)
    person("officer", 3.4, 0.7, 1.25, 1.7, 20, (130, 30), 0.2)
    with at(4.9, 0.2, 4.75):
        box(0, 0, 0.3, 0.2, 0.2, 2.6, DARK, 0.03)
        ball(0, 0, 0.15, 0.5, "#1b2230 gloss", 0.9)
        ball(-0.12, -0.36, 0.1, 0.1, "#ff4b3e glow", sides=12)
    with at(-3.05, 0.7, 2.15, scale=0.62):
        things.magnifier()


def health_sweep():
    """An inspector's torch finds what lives behind the fryer."""
    room("#e3eef0", "#b9c4c8", 9, 4.6, SILVER)
    for i in range(17):
        for k in range(5):
            if (i + k) % 2:
                box(-8 + i, 4.58, 2.0 + k, 0.96, 0.06, 0.96, "#cfe0e4", 0.0)
    for x, paint in ((-4.6, SILVER), (-2.0, "#b9c4cc metal"), (0.6, SILVER)):
        box(x, 3.2, 0, 2.4, 2.0, 2.0, paint, 0.08)
        box(x, 2.18, 0.3, 1.9, 0.1, 1.1, SLATE, 0.04)
        for k in range(3):
            with at(x - 0.6 + 0.6 * k, 2.1, 1.72):
                panel(disc(0.11, 14), -0.05, 0.1, RED, 0.02)
    for x in (-4.6, -2.0):
        cyl(x, 3.2, 2.0, 0.8, 0.8, "#8a949c metal")
        cyl(x, 3.2, 2.7, 0.7, 0.06, "#e0a83a", edge=0.01)
    for i in range(5):
        with at(-5 + 1.4 * i, 3.9, 5.6):
            panel(disc(0.42, 24), -0.1, 0.12, (SILVER, "#c8763a metal")[i % 2], 0.03)
            tube([(0, 0, 0.4), (0, 0, 1.1)], 0.06, DARK)
    wearing(props.toque, "driver", -4.4, -0.2, 0, 1.9, 18, arms=(150, 25), smile=-1.5)
    person("officer", 3.9, 0.6, 0, 1.9, -52, (20, 75), 0.1)
    with at(2.35, 0.2, 2.1, roll=-112):  # the torch and its light
        cyl(0, 0, -0.55, 0.14, 0.7, DARK, sides=14)
        cyl(0, 0, 0.1, 0.24, 0.25, SILVER, 0.3)
    puff(0.3, 0.3, 0.02, 3.4, 2.2, 0.04, "#fff2b0 glow", 1, 1)
    for x, y, s, turn in ((-0.1, 0.0, 1.35, 40), (1.3, 0.8, 0.95, -30)):
        with at(x, y, 0, turn=turn, scale=s):
            puff(0, 0, 0.32, 0.6, 0.95, 0.6, "#6d6876", 1, 1, 24)
            ball(0, -0.5, 0.36, 0.25, "#7b7684", sides=18)
            for hand in (-1, 1):
                ball(0.2 * hand, -0.42, 0.6, 0.15, "#f2b5bd", sides=14)
                ball(0.09 * hand, -0.71, 0.42, 0.04, DARK, sides=8)
            tube(curve([(0, 0.4, 0.2), (0.2, 0.8, 0.1), (-0.1, 1.2, 0.12)]), 0.04, "#f2b5bd")


def port_strike():
    """Dockers sit on their bollards, and the cranes stand still."""
    ground("#b9bec2", EVENING, 0.42)
    box(0, 260, 0.02, 900, 480, 0.05, "#4f86b0 gloss", 0.0)
    box(0, 19.3, 0, 300, 1.6, 0.5, "#8d959c", 0.1)
    chance = random.Random(4)
    for x, y, tall in ((-11, 11, 3), (-5.6, 12, 2), (6.2, 11.5, 3), (11.8, 11, 2), (0.4, 13, 1)):
        for i in range(tall):
            props.container(x + chance.uniform(-0.2, 0.2), y, 2.05 * i,
                            (RED, BLUE, "#e0a83a", TEAL, ORANGE)[chance.randrange(5)])
    for x, paint in ((-15.5, "#e2574a"), (16.5, "#3f7fb8")):
        for dx in (-1.8, 1.8):
            box(x + dx, 17, 0, 0.5, 0.5, 12, paint, 0.05)
        box(x, 17, 11.6, 4.6, 0.7, 0.8, paint, 0.05)
        with at(x, 17, 12.2, roll=-14 if x < 0 else 14):
            box(0, 0, 0, 15, 0.6, 0.5, paint, 0.05)
        tube([(x, 17, 11.6), (x, 17, 7.2)], 0.05, DARK)
        box(x, 17, 6.6, 1.0, 0.6, 0.6, YELLOW, 0.05)
    for who, x, y, turn, arms, paint in (("builder", -6.4, -2.0, 20, (20, 130), YELLOW),
                                         ("driver", -3.6, -2.6, 8, (20, 20), ORANGE),
                                         ("trader", 3.2, -2.8, -8, (40, 20), YELLOW),
                                         ("engineer", 6.2, -2.2, -18, (130, 20), ORANGE)):
        cyl(x, y + 0.2, 0, 0.6, 1.05, DARK, 0.5)
        wearing(props.helmet, who, x, y, 0.05, 1.85, turn, (paint,), arms=arms, smile=-0.4, seated=True)
    props.placard(-5.1, -2.4, 1.9, 1.5, 8, WHITE, things.coin_sign)
    props.placard(5.0, -2.7, 1.9, 1.5, -8, YELLOW, lambda: things.anchor())
    with at(0, -1.4, 0):  # cards on a crate
        box(0, 0, 0, 1.7, 1.3, 1.0, WOOD, 0.05)
        for i in range(5):
            with at(-0.5 + 0.25 * i, 0.1 * (i % 2), 1.0 + 0.01 * i, turn=20 * i):
                box(0, 0, 0, 0.3, 0.42, 0.02, (WHITE, RED)[i % 2], 0.01)


def fire():
    """The stockroom burns at night, and the hose is on it."""
    ground("#5f6480", NIGHT, 0.3)
    skyline(80, ("#3a4272 haze", "#434b7d haze", "#333a66 haze"), (8, 19))
    with at(-2.2, 4.5, 0):
        hall = House(0, 0, 0, 11, 7, 4.4, "#a8543f")
        hall.parapet("#7a3c30", 0.4)
        with hall.front:
            for i in range(4):
                box(1.6 + 2.6 * i, -0.05, 1.0, 1.8, 0.2, 2.0, "#ffb43a glow", 0.03)
                box(1.6 + 2.6 * i, -0.12, 1.0, 0.12, 0.2, 2.0, "#5a2f28", 0.0)
            for i, s in enumerate((0.9, 1.2, 1.0, 0.75)):
                props.flame(1.5 + 2.65 * i, -0.3, 1.2, s)
        for x, y, s in ((-3.6, 0, 1.6), (-1.0, 1, 2.1), (1.8, 0, 1.8), (3.9, 1, 1.3)):
            props.flame(x, y, 4.2, s)
        props.smoke(0.5, 3, 7.5, 1.5, "#4a4a5a", 6, 0.7)
    wearing(props.helmet, "builder", 5.2, -1.8, 0, 2.0, 42, (RED, GOLD), arms=(70, 45), smile=0)
    wearing(props.helmet, "engineer", 7.0, -0.9, 0, 2.0, 42, (RED, GOLD), arms=(60, 40), smile=0)
    tube(curve([(11, -2, 0.15), (8.6, -2.6, 0.15), (6.8, -2.4, 1.0), (5.2, -2.7, 1.75), (4.4, -2.4, 2.0)]), 0.13,
         "#d9b04a")
    jet = [(4.4 - 7 * t, -2.4 + 5 * t, 2.0 + 6.2 * t - 4.3 * t * t) for t in (i / 10 for i in range(11))]
    tube(jet, 0.13, "#bfe6fa glow", taper=2.2)
    person("founder", -7.2, -2.2, 0, 1.9, -24, (150, 150), -2.2)


def inspection():
    """The inspector has opened the fuse box."""
    room("#ead9a8", "#9a7a58", 9, 4.5)
    box(0, 4.3, 1.0, 3.8, 0.5, 4.6, "#8f9ba6", 0.08)
    box(0, 4.02, 1.2, 3.4, 0.1, 4.2, "#39424e", 0.02)
    with at(-1.9, 4.0, 1.0, turn=-70):
        box(-1.85, 0, 0, 3.7, 0.14, 4.6, "#a3afba", 0.05)
        panel([(-1.9, 2.2), (-1.4, 3.0), (-1.7, 3.0), (-1.5, 3.6), (-2.3, 2.7), (-1.95, 2.7)], 0.1, 0.08, YELLOW, 0.01)
    for i in range(5):
        for k in range(2):
            box(-1.2 + 0.6 * i, 3.95, 4.4 - 0.7 * k, 0.42, 0.16, 0.5, "#e9ecee", 0.03)
            box(-1.2 + 0.6 * i, 3.84, 4.55 - 0.7 * k, 0.12, 0.14, 0.2, (DARK, RED)[(i + k) % 4 == 0], 0.01)
    chance = random.Random(3)
    for i in range(15):
        paint = (RED, BLUE, YELLOW, GREEN, ORANGE)[i % 5]
        x = -1.4 + 0.2 * i
        props.ribbon_of([(x, 3.8, 3.6), (x + chance.uniform(-0.7, 0.7), 3.3, 2.7),
                         (chance.uniform(-1.6, 1.6), 2.9, 1.9),
                         (chance.uniform(-1.9, 1.9), 3.0, 1.1 + chance.uniform(-0.7, 0.3))], paint, 0.07)
    for x, z in ((0.5, 1.6), (-0.7, 2.0)):
        panel(star(8, 0.42, 0.16), 2.5, 0.08, "#ffe04a glow", 0.0, x=x, z=z)
    wearing(props.helmet, "officer", -3.3, 0.4, 0, 2.0, 42, (WHITE,), arms=(25, 70), smile=-0.8)
    with at(-2.0, -0.3, 1.9, turn=30, tilt=-35):
        box(0, 0, 0, 0.9, 0.1, 1.2, WOOD, 0.03)
        box(0, -0.05, 0.06, 0.78, 0.06, 1.0, WHITE, 0.01)
    person("founder", 3.4, 0.2, 0, 2.0, -30, (20, 150), -0.6)
    with at(6.0, 2.6, 0, turn=-12):
        props.barrier(0, 0, 2.4, ORANGE)
    with at(-6.1, 2.2, 0, scale=0.95):
        things.parcel()


def contamination():
    """People in white suits take samples at the gate."""
    ground("#8fb574", ("#d3e6b8", "#5fa8c4"), 0.45)
    skyline(85, ("#a9c9c0 haze", "#b9d5cc haze", "#9dc0ba haze"), (6, 14))
    with at(0, 8, 0):
        hall = House(0, 0, 0, 17, 6, 4.6, "#a9bcc6")
        hall.parapet(TEAL, 0.4)
        hall.band(1.0, 0.5, TEAL)
        with hall.front:
            box(8.5, -0.05, 0, 4.2, 0.2, 3.3, "#8a96a0", 0.04)
            for i in range(7):
                box(8.5, -0.12, 0.25 + 0.44 * i, 4.0, 0.2, 0.08, "#76828c", 0.0)
        for x in (-6, -4, 6):
            cyl(x, 0, 4.6, 0.55, 2.6, "#aab5bd")
    for x in (-6.6, -2.2, 2.2, 6.6):
        props.barrier(x, 0.4, 3.4, YELLOW if abs(x) < 3 else ORANGE)
    puff(0.4, -2.4, 0.02, 5.4, 2.6, 0.12, "#a4e04a gloss", 0.9, 1)
    for x, y, r in ((-0.9, -2.1, 0.22), (0.9, -2.9, 0.3), (1.7, -2.0, 0.18)):
        ball(x, y, 0.1, r, "#c4f06a gloss", sides=14)
    for x, y, turn, arms in ((-3.4, -2.6, 34, (30, 80)), (4.0, -2.2, -36, (85, 25)), (7.4, -2.6, -20, (30, 30))):
        with at(x, y, 0, turn=turn, scale=1.95):
            person("builder", 0, 0, arms=arms, smile=0)
            lathe(0, 0, 0.1, soft([(0, 0), (0.32, 0), (0.36, 0.3), (0.33, 0.75), (0.2, 1.14), (0, 1.16)]), "#ffd02e",
                  28)
            puff(0, 0.07, 1.6, 0.88, 0.8, 0.98, "#ffd02e", 0.9, 0.9)
            puff(0, -0.26, 1.6, 0.62, 0.3, 0.44, "#27506a glass", 0.8, 0.8)
            for hand, lift in zip((-1, 1), arms):
                with at(0.24 * hand, 0, 1.08, roll=-hand * lift):
                    tube([(0, -0.02, 0.02), (0.03 * hand, -0.07, -0.28), (0.03 * hand, -0.11, -0.46)], 0.115, "#ffd02e")
    with at(-1.9, -2.6, 1.5, scale=0.5):
        things.flask("#8fd03a")
    for x, paint in ((-6.9, YELLOW), (-6.0, YELLOW), (-6.4, "#e0a83a")):
        barrel(x, -1.6 - 0.8 * (x > -6.2), 0, 0.45, 1.2, paint)


def ransomware():
    """Every screen of the office shows the same padlock."""
    room("#56607e", "#3d4560", 9, 5.5, "#6b7696")
    for x in (-4.6, 0, 4.6):
        _lock_screen(x, 5.2, 4.4, 3.6, 2.2)
    for row, (y, xs) in enumerate(((2.9, (-4.4, 0, 4.4)), (-0.6, (-3.1, 3.1)))):
        for i, x in enumerate(xs):
            desk(x, y, 3.4, 1.5, "#c9a06a", 1.35)
            _lock_screen(x, y + 0.15, 1.9, 1.9, 1.25, 8 if x < 0 else -8 if x > 0 else 0)
            who = ("trader", "engineer", "artist", "driver", "partner")[3 * row + i]
            person(who, x + (1.25 if x <= 0 else -1.25), y + 1.1, 0.0, 1.75, 0, (150, 148), -2)
    person("founder", 0, -1.6, 0, 1.95, 0, (125, 125), -2.4)


def cyberattack():
    """Somebody comes in through the printer."""
    room("#a9c3c4", "#8a8f98", 9, 4.6)
    desk(-0.4, 0.8, 6.2, 2.6, "#c9a57a", 1.3)
    with at(-0.4, 0.7, 1.3):
        box(0, 0, 0, 4.2, 2.2, 1.5, "#eceff1", 0.16)
        box(0, 0.5, 1.45, 3.6, 1.1, 0.3, "#cfd5da", 0.08)
        box(0, -1.05, 0.25, 3.2, 0.2, 0.4, DARK, 0.04)
        for i in range(3):
            ball(1.2 + 0.26 * i, -1.12, 1.1, 0.09, (GREEN, YELLOW, RED)[i], sides=12)
        with at(0, 0.55, 0.75, turn=0):  # out of the lid, with a sack
            person("officer", 0, 0, 0, 1.75, 12, (140, 60), 1.8)
            with at(turn=12, scale=1.75):
                puff(0, -0.27, 1.62, 0.74, 0.2, 0.2, "#15181d", 0.8, 0.8)
                for hand in (-1, 1):
                    ball(0.13 * hand, -0.37, 1.62, 0.06, "#ffffff glow", sides=12)
                puff(0, 0.06, 1.9, 0.84, 0.8, 0.42, "#15181d", 0.8, 0.9)
            with at(1.5, -0.1, 1.7, scale=0.8):
                ball(0, 0, 0.5, 0.62, "#b98a5a", 1.0)
                cyl(0, 0, 1.0, 0.2, 0.3, "#b98a5a", 0.32)
                ring(0, 0, 1.05, 0.2, 0.05, RED)
    for i, (x, y, z, turn) in enumerate(((-0.4, -1.1, 1.45, 0), (-0.9, -2.0, 0.9, 24), (0.6, -2.4, 0.1, -20),
                                         (-2.2, -2.4, 0.05, 40), (2.0, -1.8, 0.08, 8))):
        with at(x, y, z, turn=turn, tilt=-24 if z > 0.5 else 0):
            box(0, 0, 0, 1.3, 1.5, 0.04, WHITE, 0.01)
            prism(rounded(0.6, 0.5, 0.1), 0.04, 0.04, RED, 0.0, 0, -0.15)
            ring(0, 0.14, 0.06, 0.2, 0.05, RED)
    person("founder", 4.9, 0.0, 0, 2.0, -30, (150, 150), -2.4)
    sitting("trader", -5.4, 0.6, 40, 1.7, TEAL, arms=(150, 150), smile=-2)


def classaction():
    """A great many customers on the steps of the court, each with the same bottle."""
    ground("#cfd6cf", DAY, 0.42)
    for x, z, s in ((-30, 26, 3.6), (24, 30, 3.4)):
        cloud(x, 80, z, s)
    for i in range(4):
        box(0, 7 - 0.6 * i + 1.8, 0.42 * (3 - i), 19 + 1.4 * i, 7, 0.44, "#e6e0d2", 0.04)
    with at(0, 9.4, 1.7):
        box(0, 1.4, 0, 16, 3, 6, "#d9d1be", 0.05)
        for i in range(6):
            column(-7 + 2.8 * i, -0.6, 0, 5.4, 0.5, "#f4efe2")
        pediment(0, 0.2, 5.4, 17, 3.4, 2.3, "#f4efe2")
        with at(0, -1.7, 5.75, scale=0.72):
            props.scales()
    cast = ("driver", "trader", "builder", "artist", "engineer", "partner", "creator", "banker")
    for row, (y, z, count) in enumerate(((3.3, 0.85, 9), (0.9, 0.0, 8), (-1.3, 0.0, 5))):
        for i in range(count):
            x = (i - (count - 1) / 2) * 1.95 + 0.35 * (row % 2)
            who = cast[(3 * i + 2 * row) % 8]
            up = (i + row) % 2
            person(who, x, y, z, 1.6, -3 * x, (150, 20) if up else (25, 150), -0.8)
            with at(x + (-0.66 if up else 0.66), y - 0.25, z + 2.5, scale=0.34):
                lathe(0, 0, 0, [(0, 0), (0.6, 0), (0.62, 1.5), (0.25, 2.0), (0.25, 2.5), (0, 2.5)], "#49b86a gloss", 16)
                cyl(0, 0, 0.4, 0.64, 0.8, WHITE, edge=0.02, sides=16)
                cyl(0, 0, 2.45, 0.3, 0.3, RED, sides=14)


def patent():
    """All about a lid."""
    room("#bcd3ea", "#b07d4e", 9, 4.5)
    box(-2.2, 4.2, 1.9, 7.6, 0.16, 4.4, "#2a5fa3", 0.05)
    for i in range(11):
        box(-5.6 + 0.68 * i, 4.1, 2.0, 0.03, 0.05, 4.2, "#4a7fc0", 0.0)
    for i in range(6):
        box(-2.2, 4.1, 2.2 + 0.7 * i, 7.4, 0.05, 0.03, "#4a7fc0", 0.0)
    line = "#eaf4ff glow"
    for outline, z in ((rounded(1.9, 2.0, 0.3), 3.2), (rounded(2.1, 0.5, 0.12), 4.9)):
        tube([(x - 3.0, 4.02, y + z) for x, y in outline], 0.045, line, True)
    tube([(-3.0, 4.02, 4.3), (-3.0, 4.02, 4.55)], 0.035, line)
    ring(0.1, 4.02, 4.0, 0.85, 0.045, line, True)
    tube([(-0.7, 4.02, 4.25), (-1.7, 4.02, 4.75)], 0.035, line)
    desk(0.6, 0.2, 6.4, 2.0, "#a5683a")
    with at(0.6, 0, 1.55):
        cyl(0, 0, 0, 0.85, 1.25, "#d9435a gloss", edge=0.15)
        cyl(0, 0, 1.15, 0.78, 0.35, "#e8f4f2 gloss", edge=0.04)
        panel(rounded(1.0, 0.7, 0.1), -0.92, 0.2, CREAM, 0.02, z=0.6)
        with at(0.3, 0, 2.25, roll=16):
            cyl(0, 0, 0, 0.95, 0.36, GOLD, edge=0.06)
            for i in range(20):
                a = 2 * math.pi * i / 20
                box(0.95 * math.cos(a), 0.95 * math.sin(a), 0.05, 0.05, 0.05, 0.26, "#d99a20", 0.0)
    person("banker", -2.6, 1.3, 0, 2.0, -20, (20, 100), 0.4)
    person("founder", 4.9, 0.3, 0, 2.0, -26, (150, 35), -0.6)
    for x, turn in ((-1.4, 10), (2.6, -14)):
        props.sheet_of_paper(x, -0.3, 1.53, turn, NAVY)


def strike():
    """Workers before the factory gate, with signs of their own making."""
    ground("#b7b3a6", DAY, 0.45)
    with at(0, 12, 0):
        hall = House(0, 0, 0, 26, 6, 5.4, "#b5603f")
        hall.parapet("#8a4630", 0.4)
        with hall.front:
            for i in range(9):
                box(1.6 + 2.85 * i, -0.05, 2.4, 1.8, 0.2, 1.8, "#7fa7bf glass", 0.03)
        for x in (-8, 8):
            cyl(x, 1, 5.4, 0.9, 6.5, "#a0533a", 0.7)
    for x in (-9.5, 9.5):
        box(x, 6.2, 0, 9, 0.5, 2.6, "#8f9aa3", 0.06)
        box(math.copysign(4.8, x), 6.0, 0, 0.9, 0.9, 3.4, "#c9b79c", 0.08)
    for hand in (-1, 1):
        for i in range(7):
            cyl(hand * (0.4 + 0.6 * i), 6.0, 0.1, 0.06, 2.6, DARK, sides=8)
        for z in (0.4, 2.4):
            box(hand * 2.2, 6.0, z, 4.0, 0.1, 0.12, DARK, 0.0)
    marks = ((WHITE, lambda: things.coin_sign()), (YELLOW, lambda: things.love()), (WHITE, lambda: things.wrench(RED)),
             ("#bfe3c0", lambda: things.bars()), ("#f5c4d2", lambda: things.star_sign(RED)))
    for i, (who, x, y) in enumerate((("builder", -5.6, 0.6), ("artist", -3.0, -1.0), ("trader", -0.3, 0.4),
                                     ("driver", 2.5, -1.0), ("engineer", 5.2, 0.4))):
        person(who, x, y, 0, 1.9, -3 * x, (25, 150), -1.2)
        props.placard(x + 0.8, y - 0.25, 2.3, 1.35, -2 * x, marks[i][0], marks[i][1], (-8, 5, -4, 8, -6)[i])
    with at(-1.9, -2.6, 0):
        cyl(0, 0, 0, 0.55, 1.0, "#4a4f57", 0.62)
        props.flame(0, -0.05, 0.8, 0.6)
    with at(0.9, -2.2, 0, scale=0.85):
        things.megaphone(RED)


def wallet_hack():
    """Coins leave a wallet one by one, towards a hand in the dark."""
    room("#27305a", "#1c2342", 9, 4.5, "#323c6e")
    for i in range(26):
        chance = random.Random(i)
        x, z = chance.uniform(-8, 8), chance.uniform(0.8, 6)
        box(x, 4.3, z, 0.07, 0.06, chance.uniform(0.3, 1.2), "#3fd08a glow", 0.0)
    with at(-3.9, 0, 0, turn=14):
        for y, paint in ((0.35, "#7a4526"), (-0.35, "#94562f")):
            panel(rounded(3.9, 2.7, 0.3), y, 0.3, paint, 0.1, z=1.45)
        box(0, 0, 0.3, 3.6, 0.6, 2.1, "#5a3018", 0.03)
        box(1.6, -0.45, 1.1, 1.0, 0.25, 0.75, "#7a4526", 0.08)
        ball(1.45, -0.6, 1.48, 0.15, GOLD, sides=16)
        for i in range(3):
            with at(-1.0 + 0.9 * i, 0.05, 2.9, scale=0.5, roll=10 * i - 10):
                things.coin_sign()
    for i in range(7):
        t = i / 6
        with at(-2.2 + 5.2 * t, -0.2, 3.6 + 1.5 * math.sin(math.pi * t) - 1.2 * t, turn=24 * i - 50, scale=0.44):
            things.coin_sign()
    desk(4.3, -0.1, 4.2, 1.6, "#3a3f5e", 1.4)
    with at(4.3, -0.3, 1.42, turn=180):
        props.laptop("#3fd08a glow", 1.25)
    with at(4.3, 1.2, 0, scale=2.0):
        person("officer", 0, 0, arms=(40, 40), smile=1.4)
        puff(0, 0.08, 1.62, 0.94, 0.9, 1.02, "#20263f", 0.9, 0.9)
        puff(0, -0.28, 1.58, 0.62, 0.42, 0.66, "#0c1020", 0.9, 0.9)
        for hand in (-1, 1):
            ball(0.13 * hand, -0.49, 1.62, 0.055, "#7dffb0 glow", sides=12)
        lathe(0, 0, 0.5, soft([(0, 0), (0.33, 0), (0.35, 0.3), (0.25, 0.66), (0, 0.72)]), "#20263f", 28)
