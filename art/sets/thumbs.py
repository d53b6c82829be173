"""Thumbnails of a channel's pieces: one loud picture for each topic. Pages show a band of them, so the middle tells."""
import math

import props
import things
from forms import at, ball, box, curve, cyl, disc, lathe, panel, puff, ring, tube
from parts import (BLUE, DARK, GOLD, GREEN, ORANGE, PINK, PURPLE, RED, SILVER, SLATE, TEAL, WHITE, WOOD, YELLOW,
                   pine)
from people import person
from scenery import DAY, arrow_chart, ground, plant, room, skyline
from stage import backdrop, frame_shot

FOLDER = "thumbs"


def frame(_key):
    frame_shot(480, 270, (0, -13, 2.7), (0, 0, 1.75), 50)


def _burst(inner, outer, rays=18):
    """A wall of rays round the middle, as loud as the topic."""
    backdrop(outer)
    box(0, 0, -0.3, 40, 16, 0.3, outer, 0.0)
    for i in range(rays):
        a, b = 2 * math.pi * i / rays, 2 * math.pi * (i + 0.5) / rays
        panel([(0, 0), (12 * math.cos(a), 12 * math.sin(a)), (12 * math.cos(b), 12 * math.sin(b))], 4, 0.1,
              f"{inner} glow", 0.0, z=1.9)


def _host(x=-2.5, turn=-14, arms=(30, 140), smile=1.9, who="creator", s=2.0, z=-0.35):
    person(who, x, -0.3, z, s, turn, arms, smile)


def reviews():
    """A telephone with four stars and a half."""
    _burst("#6fd0ff", "#2f86dc")
    _host()
    with at(1.5, 0, 0.1, turn=-10, scale=1.5):
        props.phone("#bfe9ff glow")
    for i in range(5):
        with at(0.55 + 0.48 * i, -1.0, 0.0, scale=0.27):
            things.star_sign(GOLD if i < 4 else "#b9c2cb")


def unboxing():
    """What can it be?"""
    _burst("#ffd25a", "#f08a3c")
    _host(smile=2.4, arms=(150, 150))
    with at(1.7, 0, 0, turn=-8):
        box(0, 0, 0, 2.5, 1.7, 1.5, "#d9a566", 0.05)
        box(0, -0.02, 0.1, 0.4, 1.7, 1.4, "#f1d6a8", 0.0)
        for hand in (-1, 1):
            with at(1.25 * hand, 0, 1.5, roll=hand * 38):
                box(0.55 * hand, 0, 0, 1.1, 1.7, 0.08, "#e3b97e", 0.02)
        cyl(0, 0, 1.4, 0.9, 0.1, "#fff6c4 glow")
        with at(0, 0, 1.6, scale=0.75, turn=8):
            things.robot()


def builds():
    """Half a machine, and the other half on the table."""
    _burst("#a5e07a", "#3f9f4a")
    _host(who="engineer", arms=(30, 110))
    with at(1.7, 0.3, 0.95):
        things.gear(ORANGE)
    with at(0.6, -0.3, 0.0, scale=0.8):
        things.gear(SLATE, "#dfe7ee", 10)
    with at(2.9, -0.4, 0, scale=1.05):
        things.wrench()


def playthrough():
    """A television, a pad and no plans for the evening."""
    _burst("#b98cf6", "#5b3aa8")
    with at(-1.2, 0.5, 0, scale=1.55):
        things.television(DARK, "#5fe08a glow")
        for i, (x, z) in enumerate(((-0.6, 0.55), (-0.2, 0.85), (0.2, 0.55))):
            box(x, -0.55, z, 0.3, 0.08, 0.3, (f"{YELLOW} glow", f"{RED} glow", f"{WHITE} glow")[i], 0.02)
    with at(2.2, -0.4, 0.2, scale=1.2, roll=-10):
        things.gamepad(RED)


def speedrun():
    """A stopwatch that is winning."""
    _burst("#ff8f7a", "#c8323f")
    with at(1.7, 0, 1.7):
        panel(disc(1.5, 44), -0.25, 0.5, GOLD, 0.1)
        panel(disc(1.25, 44), -0.32, 0.2, WHITE, 0.02)
        for i in range(12):
            with at(roll=30 * i):
                box(0, -0.36, 0.95, 0.08, 0.06, 0.2, DARK, 0.0)
        with at(roll=52):
            box(0, -0.4, -0.2, 0.1, 0.06, 1.2, RED, 0.02)
        cyl(0, 0, 1.5, 0.2, 0.42, GOLD)
        cyl(0, 0, 1.85, 0.34, 0.2, RED)
    person("trader", -1.9, -0.4, -0.2, 1.95, 42, (120, 60), 1.6)
    for i in range(3):
        tube([(-4.4 + 0.3 * i, 0.4, 0.8 + 0.7 * i), (-2.9 + 0.2 * i, 0.4, 0.8 + 0.7 * i)], 0.07, WHITE)


def esports():
    """Two players and one cup."""
    _burst("#4fd0ff", "#1d3f8f")
    for x, who, turn, paint in ((-2.6, "builder", -24, RED), (2.6, "engineer", 24, BLUE)):
        person(who, x, 0, -0.35, 1.95, turn, (60, 60), 0.3)
        with at(x, 0, -0.35, turn=turn, scale=1.95):
            ring(0, 0.02, 1.62, 0.41, 0.05, DARK, True, part=(0, 180))
            for hand in (-1, 1):
                ball(0.4 * hand, 0.02, 1.58, 0.13, paint, sides=16)
    with at(0, -0.2, 0.1, scale=1.45):
        things.trophy()


def dayinlife():
    """Sun, coffee and a list of good intentions."""
    _burst("#fff0a8", "#f7b84a")
    _host(-2.6, arms=(25, 152))
    with at(1.2, 0.2, 0, scale=1.2):
        things.cup(PINK)
    with at(3.0, 0.4, 1.9):
        panel(disc(0.7, 32), 0, 0.1, "#ff8f3c glow", 0.02)
        for i in range(10):
            with at(roll=36 * i):
                box(0, 0, 0.85, 0.14, 0.1, 0.35, "#ff8f3c glow", 0.04)


def home():
    """The corner that took eleven tries."""
    room("#9fd0c4", "#d9a566", 8, 2.5)
    with at(0.3, 0.6, 0, scale=(1.9, 1.25, 1.35)):
        props.armchair("#f0a03c")
    for x, paint in ((-0.6, TEAL), (1.2, PINK)):
        puff(x, -0.1, 1.45, 0.85, 0.35, 0.8, paint, 0.6, 0.6)
    plant(-2.9, 0.5, 0, 1.5)
    cyl(3.0, 0.7, 0, 0.4, 0.08, DARK)
    cyl(3.0, 0.7, 0.05, 0.06, 2.7, GOLD, sides=10)
    lathe(3.0, 0.7, 2.5, [(0, 0.7), (0.42, 0.7), (0.75, 0), (0.7, 0), (0, 0.5)], "#fff0c4 glow", 24)
    with at(0.3, 2.3, 3.05, scale=0.72):
        things.picture("#f2a6c4")


def fitness():
    """Once more, with both arms."""
    _burst("#ffb0c4", "#e0457a")
    person("builder", 0, -0.1, -0.3, 2.0, 0, (150, 150), 2.0)
    tube([(-2.3, -0.2, 2.95), (2.3, -0.2, 2.95)], 0.08, SILVER)
    for hand in (-1, 1):
        for x, r, paint in ((1.75, 0.62, DARK), (2.05, 0.46, YELLOW)):
            with at(hand * x, -0.2, 2.95, turn=90):
                panel(disc(r, 28), -0.12, 0.24, paint, 0.04)
    with at(-3.2, -0.4, 0, scale=0.8):
        things.dumbbell(BLUE)
    with at(3.2, -0.4, 0, scale=0.5):
        lathe(0, 0, 0, [(0, 0), (0.6, 0), (0.6, 1.9), (0.35, 2.3), (0.35, 2.6), (0, 2.6)], "#4fd0ff gloss", 24)


def markets():
    """It only ever goes up in the thumbnail."""
    _burst("#8ee07a", "#15703a")
    _host(-2.7, arms=(30, 130), who="banker")
    with at(0, 0.2, 0):
        arrow_chart([(-0.9, 0.5), (0.1, 1.3), (0.8, 1.0), (2.5, 2.9)], WHITE, 0.16)
    with at(2.2, -0.3, 0, scale=0.85):
        things.coins((5, 7, 3))


def interviews():
    """Two chairs and a question."""
    room("#c8793c", "#7a4a35", 8, 2.5)
    for x, turn, who, paint in ((-1.9, 40, "creator", TEAL), (1.9, -40, "banker", RED)):
        with at(x, 0.4, 0, turn=turn, scale=1.35):
            props.armchair(paint)
        person(who, x, 0.3, 0.1, 1.75, turn, (60, 30) if x < 0 else (25, 60), 1.3, seated=True)
    with at(0, -0.4, 0, scale=0.85):
        things.microphone(YELLOW)


def deepdive():
    """Down, with a lamp."""
    backdrop("#0f5f94", "#4fc0e0", 0.0, 1.0)
    box(0, 6, -1.0, 60, 14, 0.6, "#e0c98a", 0.1)
    with at(0.2, 0, 1.8, roll=-6):
        puff(0, 0, 0, 4.2, 1.7, 1.7, "#f6bd2f gloss", 0.9, 0.9)
        cyl(0.2, 0, 0.75, 0.5, 0.55, "#f6bd2f gloss")
        tube([(0.2, 0, 1.2), (0.2, 0, 1.75), (-0.15, 0, 1.75)], 0.08, SLATE)
        for x in (-0.9, 0.1, 1.1):
            with at(x, 0, 0.1):
                panel(disc(0.34, 24), -0.95, 0.3, SLATE, 0.04)
                panel(disc(0.24, 24), -1.0, 0.2, "#bfefff glow", 0.02)
        for turn in (0, 90):
            with at(2.2, 0, 0, turn=90, roll=turn):
                box(0, 0, -0.6, 0.22, 0.1, 1.2, RED, 0.04)
    panel([(-2.0, 1.45), (-5.6, 0.2), (-5.6, 2.6)], 0.3, 0.05, "#bfefc8 glow", 0.0)
    for i in range(9):
        ball(2.7 + 0.25 * math.sin(2 * i), 0, 2.0 + 0.3 * i, 0.08 + 0.015 * i, "#dff6ff gloss", sides=12)
    for x, paint in ((-3.6, PINK), (-2.9, ORANGE), (3.3, PURPLE), (3.9, PINK)):
        for k in range(4):
            tube(curve([(x, 0.6, -0.5), (x + 0.2 * math.sin(k), 0.6, 0.1), (x + 0.3 * math.cos(2 * k), 0.6, 0.7)]), 0.1,
                 paint, taper=0.6)


def citybreak():
    """Two days, one suitcase, nineteen churches."""
    ground("#d9c79a", DAY, 0.4)
    skyline(60, tall=(10, 24))
    with at(-0.4, 3.5, 0):
        for i, (w, h) in enumerate(((2.4, 1.2), (1.7, 1.4), (1.1, 1.5))):
            box(0, 0, (0, 1.2, 2.6)[i], w, w, h, ("#f3e3c3", "#e9d2a4", "#f3e3c3")[i], 0.05)
        lathe(0, 0, 4.1, [(0, 0), (0.85, 0), (0, 1.3)], RED, 4)
        with at(0, -0.86, 2.0):
            props.clock(0.5, WHITE, GOLD)
    _host(-2.7, arms=(30, 150))
    with at(2.5, -0.4, 0, turn=-12):
        box(0, 0, 0.12, 1.5, 0.7, 1.7, RED, 0.14)
        for z in (0.5, 1.2):
            box(0, -0.02, z, 1.54, 0.72, 0.1, WHITE, 0.02)
        tube([(-0.3, 0, 1.8), (-0.3, 0, 2.4), (0.3, 0, 2.4), (0.3, 0, 1.8)], 0.06, DARK)


def expedition():
    """A tent at the foot of something large."""
    ground("#e8eef3", ("#ffd9a0", "#6f9fe0"), 0.4)
    for x, y, r, h in ((-7, 24, 10, 10), (3, 28, 13, 14), (13, 25, 9, 9)):
        lathe(x, y, -0.2, [(0, 0), (r, 0), (0.42 * r, 0.62 * h), (0, h)], "#8f9fb4", 9)
        lathe(x, y, 0.56 * h, [(0, 0), (0.5 * r, 0), (0, 0.46 * h)], "#f4f7fa", 9)
    panel([(-1.6, 0), (1.6, 0), (0, 2.1)], -0.5, 2.2, ORANGE, 0.05, x=1.4)
    panel([(-0.55, 0), (0.55, 0), (0, 1.4)], -0.56, 0.1, DARK, 0.01, x=1.4)
    person("driver", -2.0, -0.6, 0, 1.8, -16, (30, 152), 1.8)
    tube([(-1.35, -0.9, 0), (-1.25, -0.9, 3.4)], 0.05, WOOD)
    panel([(0, 2.6), (1.1, 2.95), (0, 3.35)], -0.95, 0.08, RED, 0.01, x=-1.25)
    for x, s in ((-4.2, 1.2), (3.9, 1.4)):
        pine(x, 1.2, 0, s, snow=WHITE)


def food():
    """A bowl, and the queue was worth it."""
    _burst("#ffb45a", "#c8412f")
    lathe(0, 0, 0, [(0, 0), (0.7, 0), (0.75, 0.2), (1.75, 1.2), (1.8, 1.45), (1.65, 1.4), (0, 1.1)], "#2f7fb8 gloss")
    cyl(0, 0, 1.2, 1.6, 0.1, "#f2c46a", edge=0.02)
    for i in range(7):
        ring(-0.5 + 0.2 * i, -0.3 + 0.1 * (i % 3), 1.34, 0.5, 0.07, "#ffe3a0")
    ball(0.65, 0.1, 1.4, 0.42, WHITE, 0.7)
    ball(0.65, -0.1, 1.6, 0.22, "#f6a81c", 0.7)
    for x in (-0.9, -0.6):
        puff(x, 0.4, 1.5, 0.5, 0.3, 0.5, GREEN, 0.9, 0.9)
    for dx in (0, 0.3):
        tube([(0.3 + dx, 0.2, 1.4), (2.6 + dx, 0.4, 3.4)], 0.07, "#8a3a22")
    for x in (-0.6, 0.1):
        tube(curve([(x, 0, 1.9), (x + 0.2, 0, 2.3), (x - 0.15, 0, 2.8), (x + 0.1, 0, 3.2)]), 0.08, "#fffaf0", taper=0.5)
    _host(-3.0, arms=(25, 150), s=1.8)


def reaction():
    """You will not believe minute four."""
    _burst("#ffe04a", "#e2473c")
    _host(-1.3, 0, (152, 152), 2.6, s=2.5, z=-1.4)
    with at(2.3, 0, 0.4, scale=1.15):
        things.play(BLUE)
    for x, z in ((-3.4, 2.6), (0.8, 3.1)):
        box(x, -0.2, z, 0.24, 0.2, 0.75, WHITE, 0.08)
        ball(x, -0.1, z - 0.28, 0.16, WHITE, sides=14)


def charity():
    """A jar that fills while nobody sleeps."""
    _burst("#ffb9cf", "#d8416f")
    cyl(0.2, 0, 0, 1.25, 1.6, "#f6bd2f metal", edge=0.2)
    cyl(0.2, 0, 1.5, 1.28, 0.9, "#e8f6fa gloss", edge=0.12)
    cyl(0.2, 0, 2.35, 1.1, 0.22, RED)
    with at(0.2, -1.32, 0.55, scale=0.55):
        things.love()
    with at(0.2, 0, 2.75, turn=12, scale=0.4):
        things.coin_sign()
    person("creator", -2.6, -0.2, -0.3, 1.9, -20, (25, 140), 1.9)
    person("driver", 2.9, -0.2, -0.3, 1.9, 20, (140, 25), 1.9)


def community():
    """Everybody has a question."""
    _burst("#8fe0d4", "#178a8f")
    for i, (who, x, y) in enumerate((("artist", -3.0, 0.3), ("builder", -1.0, -0.2), ("trader", 1.0, -0.2),
                                     ("driver", 3.0, 0.3))):
        person(who, x, y, -0.6, 1.75, -4 * x, (25, 150) if i % 2 else (150, 25), 1.7)
    for x, z, mark in ((-2.4, 2.65, PINK), (0.1, 2.85, ORANGE), (2.5, 2.65, BLUE)):
        with at(x, 0.8, z, scale=0.55):
            things.bubble(WHITE, mark)
