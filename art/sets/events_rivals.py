"""What rivals do that stops the month: one small scene for each event, never the same place twice."""
import events
import props
import things
from forms import at, ball, box, cyl, disc, lathe, panel, ring, star, tube
from parts import (BLUE, CREAM, DARK, GOLD, ORANGE, PINK, RED, SILVER, SLATE, WHITE, WOOD, YELLOW, House, awning,
                   shopfront, truck)
from people import person
from props import wearing
from scenery import DAY, cloud, confetti, ground, plant, room, sitting, skyline

FOLDER = "events"
VIEWS = {
    "rival_supplier": ((4, -22, 5.6), (0, 0, 2.7), 42), "rival_pricewar": ((-3, -23, 5.4), (0, 0, 2.8), 42),
    "rival_next_door": ((0, -25, 5.2), (0, 0, 3.0), 42),
}


def frame(key):
    events.frame(key, VIEWS)


def _can(x, y, z, paint, s=0.34):
    cyl(x, y, z, s, 2.3 * s, SILVER, edge=0.05, sides=20)
    cyl(x, y, z + 0.25 * s, 1.02 * s, 1.75 * s, paint, edge=0.02, sides=20)


def _tag(x, y, z, w, h, paint, mark=WHITE):
    """A price tag on a shelf, with a line for its figure."""
    box(x, y, z, w, 0.08, h, paint, 0.03)
    for i, wide in enumerate((0.5, 0.24)):
        box(x - 0.16 * w + 0.34 * w * i, y - 0.06, z + 0.25 * h, wide * w * 0.7, 0.05, 0.5 * h, mark, 0.01)


def rival_undercut():
    """The same tins, twice, and one tag that is much redder."""
    room("#f0e2c4", "#c2ccd3", 9, 4.2)
    for x, paint in ((-3.6, BLUE), (3.2, "#3f9fd0")):
        box(x, 3.3, 0, 6.0, 1.3, 4.4, "#dfe5ea", 0.06)
        for level in range(3):
            z = 0.35 + 1.4 * level
            box(x, 2.5, z - 0.12, 5.8, 0.5, 0.14, "#8d99a5", 0.02)
            for i in range(7):
                if x < 0 or (i * 3 + level) % 3:
                    _can(x - 2.45 + 0.82 * i, 2.5, z, paint)
    _tag(-3.6, 2.6, 4.6, 1.5, 0.7, WHITE, SLATE)
    _tag(3.2, 2.5, 4.6, 4.6, 1.75, RED)
    for who, x, y, turn in (("driver", 0.6, 0.3, 168), ("artist", 2.3, -0.3, 150), ("trader", 3.9, 0.4, 190)):
        person(who, x, y, 0, 1.7, turn, (20, 130), 1)
    person("banker", 6.0, -0.6, 0, 1.95, -14, (150, 25), 1.8)
    person("founder", -4.4, -0.5, 0, 1.95, -24, (150, 25), -1.6)


def rival_supplier():
    """The lorry that always came is being painted in somebody else's colour."""
    ground("#b4bac0", DAY, 0.45)
    skyline(85)
    with at(7.4, 6.4, 0):
        hall = House(0, 0, 0, 9, 6, 4.6, "#d9c39a")
        hall.parapet(BLUE, 0.4)
        with hall.front:
            box(3.4, -0.05, 0.9, 3.4, 0.2, 3.0, "#55606c", 0.03)
            box(3.4, -0.9, 0, 4.0, 1.7, 0.9, "#9aa3ab", 0.05)
    with at(-2.4, 1.8, 0, turn=-90, scale=1.55):
        truck(RED, "#3f8fd6", 5.0)
        with at(turn=90):  # the part that has been painted over
            box(0.1, -1.02, 0.75, 1.9, 0.08, 1.65, RED, 0.02)
            for i in range(4):
                box(1.15, -1.03, 0.75 + 0.42 * i, 0.5 - 0.13 * (i % 2), 0.08, 0.34, RED, 0.01)
    person("artist", -2.0, -2.4, 0, 1.9, 152, (30, 130), 1)
    tube([(-1.5, -2.3, 2.4), (-1.35, -1.75, 3.3)], 0.05, WOOD)
    with at(-1.35, -1.6, 3.35):
        box(0, 0, 0, 0.75, 0.25, 0.26, "#f07a70", 0.1)
    for x, paint in ((-4.2, RED), (-3.5, RED)):
        cyl(x, -2.4, 0, 0.32, 0.55, SILVER, sides=20)
        cyl(x, -2.4, 0.5, 0.28, 0.06, paint, edge=0.01, sides=20)
    person("founder", 4.8, -1.9, 0, 1.95, -34, (25, 25), -1.6)
    with at(6.4, -1.8, 0, turn=-14):  # an empty hand truck
        for hand in (-1, 1):
            tube([(0.38 * hand, 0, 0.2), (0.38 * hand, 0.45, 2.3)], 0.06, YELLOW)
            with at(0.5 * hand, 0.1, 0.25, turn=90):
                panel(disc(0.25, 18), -0.08, 0.16, DARK, 0.03)
        box(0, -0.35, 0.08, 0.95, 0.7, 0.08, YELLOW, 0.02)
        for z in (0.8, 1.5):
            box(0, 0.12 + 0.2 * z, z, 0.8, 0.08, 0.1, YELLOW, 0.01)


def rival_poach():
    """Lunch for two, and an envelope between the glasses."""
    room("#5b7f6a", "#8a5a38", 9, 4.6, GOLD)
    for x in (-4.6, 4.6):
        box(x, 4.4, 2.3, 2.6, 0.16, 2.6, GOLD, 0.08)
        box(x, 4.32, 2.5, 2.2, 0.1, 2.2, ("#7fb0cf", "#e0b07a")[x > 0], 0.01)
        panel([(x - 1.1, 2.5), (x + 1.1, 2.5), (x + 1.1, 3.1), (x, 3.7), (x - 1.1, 3.0)], 4.24, 0.06, "#4f8a5a", 0.0)
    lathe(0, 0.2, 0, [(0, 0), (2.1, 0), (2.35, 1.5), (0, 1.56)], WHITE, 56)
    sitting("engineer", -3.1, 0.6, 74, 1.75, "#7a2f3a", arms=(25, 50), smile=0.8)
    sitting("banker", 3.1, 0.6, -74, 1.75, "#7a2f3a", arms=(85, 20), smile=1.8)
    with at(0.65, -0.7, 1.56, turn=-8, scale=0.62):
        props.envelope()
    for x in (-1.35, 1.5):
        cyl(x, 0.3, 1.56, 0.5, 0.05, "#eef2f5", edge=0.02)
        ball(x, 0.3, 1.66, 0.22, ("#d9523a", "#e0a83a")[x > 0], 0.7, 18)
        lathe(x * 0.5, 0.75, 1.56, [(0, 0), (0.16, 0), (0.03, 0.05), (0.03, 0.42), (0.2, 0.62), (0.17, 0.95), (0, 0.6)],
              "#a8313f gloss", 18)
    cyl(0, 0.9, 1.55, 0.06, 0.55, GOLD, sides=10)
    ball(0, 0.9, 2.25, 0.1, "#ffd25a glow", 1.5, 12)
    person("driver", 0.3, 3.2, 0, 2.0, 0, (20, 60), 1.2)
    with at(1.7, 2.7, 2.2, scale=0.55):
        props.cloche()


def rival_pricewar():
    """A brass band marches for the prices next door."""
    ground("#b9bfc4", DAY, 0.45)
    with at(0, 6.5, 0):
        shop = House(0, 0, 0, 18, 6, 5.0, "#e2473c")
        shop.parapet(YELLOW, 0.5)
        with shop.front:
            shopfront(9, 16, 2.7, YELLOW, RED, 7)
            awning(9, 16.8, 3.75, (RED, YELLOW), 1.2, 0.8)
            for i, x in enumerate((2.4, 5.7, 9, 12.3, 15.6)):
                with at(x, -1.45, 4.0 + 0.25 * (i % 2), roll=(-8, 6)[i % 2], scale=0.72):
                    things.price_tag((YELLOW, WHITE)[i % 2])
    for i, who in enumerate(("trader", "builder", "artist", "driver", "engineer")):
        x, y = 3.15 * (i - 2), -1.6 + 0.5 * (i % 2)
        wearing(props.peaked_cap, who, x, y, 0, 1.9, 12, (RED, WHITE), arms=(150, 40) if i == 2 else (55, 55))
        with at(x, y, 0, turn=12, scale=1.9):
            if i in (1, 3):
                with at(0, -0.62, 0.75):
                    panel(disc(0.46, 32), -0.24, 0.48, (WHITE, RED)[i == 3], 0.03)
                    for dy in (-0.26, 0.2):
                        ring(0, dy, 0, 0.46, 0.04, GOLD, True)
            elif i != 2:
                with at(0.0, -0.45, 1.32, tilt=-96):
                    lathe(0, 0, -0.1, [(0, 0), (0.045, 0), (0.05, 0.6), (0.12, 0.78), (0.28, 0.92), (0.2, 0.88),
                                       (0, 0.6)], GOLD, 24)
                ring(0, -0.72, 1.22, 0.12, 0.04, GOLD)
            else:
                tube([(-0.35, -0.15, 1.4), (-0.45, -0.2, 2.6)], 0.035, GOLD)
                ball(-0.45, -0.2, 2.64, 0.1, GOLD, sides=16)
    confetti(0, -3, 2.5, 17, 5, 90)


def rival_next_door():
    """The new shop has balloons, and a window twice as wide."""
    ground("#bcc2c7", DAY, 0.45)
    for x, z, s in ((-30, 27, 3.2), (20, 31, 3.6)):
        cloud(x, 80, z, s)
    with at(-5.6, 4.5, 0):
        mine = House(0, 0, 0, 6.4, 5, 3.8, "#e7d3ac")
        mine.parapet(BLUE, 0.4)
        with mine.front:
            shopfront(3.2, 4.6, 2.1, WHITE, BLUE, 3)
            awning(3.2, 5.4, 3.0, (BLUE, WHITE), 0.9, 0.6)
    with at(3.9, 4.5, 0):
        theirs = House(0, 0, 0, 11.6, 5, 5.8, "#f4f0e6")
        theirs.parapet(PINK, 0.5)
        with theirs.front:
            box(5.8, -0.05, 0.3, 10.4, 0.2, 3.5, PINK, 0.06)
            for i in range(5):
                box(1.65 + 2.08 * i, -0.12, 0.5, 1.86, 0.16, 3.1, "#bfeaf7 glow", 0.03)
            awning(5.8, 11.0, 4.9, (PINK, WHITE), 1.1, 0.7)
        for x in (-4.4, 4.4):
            props.balloons(x, -3.6, 0.3, (PINK, YELLOW, "#6fd0e8", WHITE, ORANGE), 1.25)
        tube([(-3.4, -4.3, 1.1), (3.4, -4.3, 1.1)], 0.1, RED)
        panel([(0, 0.25), (0.6, 0.6), (0.6, -0.1)], -4.45, 0.2, RED, 0.03, z=1.0)
        panel([(0, 0.25), (-0.6, 0.6), (-0.6, -0.1)], -4.45, 0.2, RED, 0.03, z=1.0)
        person("banker", 0, -3.2, 0, 1.8, 0, (140, 40), 1.8)
        for who, x in (("artist", -2.0), ("trader", 2.0)):
            person(who, x, -3.4, 0, 1.7, -8 * x, (140, 130), 1.5)
    person("founder", -8.3, -0.8, 0, 1.85, -40, (38, 38), -1.6)


def rival_patent():
    """The stamp comes down for the one who stood first in the queue."""
    room("#d8cfe8", "#a77b52", 9, 4.6)
    for i in range(5):
        for k in range(3):
            box(-4.2 + 2.1 * i, 4.3, 1.7 + 1.5 * k, 1.9, 0.5, 1.3, "#b58a5c", 0.04)
            box(-4.2 + 2.1 * i, 4.0, 2.1 + 1.5 * k, 0.7, 0.1, 0.3, CREAM, 0.02)
    box(0.4, 1.4, 0, 8.6, 1.3, 2.0, "#8a5a38", 0.08)
    box(0.4, 1.3, 1.95, 9.0, 1.7, 0.16, "#a97245", 0.05)
    person("officer", 1.4, 2.7, 0.3, 1.95, 8, (110, 25), 0.2)
    with at(0.4, 0.9, 2.95):
        cyl(0, 0, 0, 0.34, 0.24, RED)
        cyl(0, 0, 0.2, 0.12, 0.5, WOOD, 0.1)
        ball(0, 0, 0.78, 0.22, WOOD, sides=18)
    with at(0.4, 0.85, 2.12):
        box(0, 0, 0, 2.0, 1.1, 0.04, WHITE, 0.01)
        panel(star(12, 0.3, 0.24), -0.62, 0.05, RED, 0.01, x=0.6, z=0.3)
    person("banker", -1.9, -0.6, 0, 1.95, 150, (30, 120), 1.6)
    with at(-3.0, 0.9, 2.1, scale=0.72):
        ball(0, 0, 1.5, 0.62, "#ffe27a glow", 1.05)
        cyl(0, 0, 0.4, 0.3, 0.55, SILVER, 0.36)
        cyl(0, 0, 0, 0.5, 0.4, DARK)
    person("engineer", 4.6, -1.1, 0, 2.0, -30, (150, 40), -2)
    with at(5.7, -1.5, 1.55, scale=0.55):
        ball(0, 0, 1.5, 0.62, "#ffe27a glow", 1.05)
        cyl(0, 0, 0.4, 0.3, 0.55, SILVER, 0.36)
        cyl(0, 0, 0, 0.5, 0.4, DARK)
    for x in (-4.4, 2.6):
        cyl(x, -2.0, 0, 0.35, 0.08, GOLD)
        cyl(x, -2.0, 0.05, 0.07, 1.5, GOLD, sides=12)
        ball(x, -2.0, 1.6, 0.14, GOLD, sides=14)
    props.ribbon_of([(-4.4, -2.0, 1.4), (-1.0, -2.0, 0.8), (2.6, -2.0, 1.4)], "#a8313f", 0.09)


def rival_attack():
    """The head of the other firm is on television, talking about you."""
    room("#c99b7a", "#7d5437", 9, 4.6)
    box(-2.2, 3.6, 0, 7.4, 1.2, 1.1, "#8a5a38", 0.08)
    with at(-2.2, 3.4, 1.1):
        box(0, 0, 0.2, 6.4, 0.4, 4.0, DARK, 0.12)
        box(0, -0.2, 0.42, 6.0, 0.12, 3.56, "#5fc0ef glow", 0.03)
        box(0, -0.28, 0.42, 6.0, 0.08, 0.62, "#d8342f glow", 0.0)
        box(-0.7, -0.33, 0.62, 3.6, 0.06, 0.2, "#ffffff glow", 0.0)
        with at(0.3, -0.35, 0.35, scale=(1.55, 0.2, 1.55)):
            person("banker", 0, 0, 0.28, 1.0, 0, (110, 60), 1.8)
        with at(-1.9, -0.4, 1.9, scale=(0.6, 0.2, 0.6)):
            things.bubble(WHITE, RED)
    with at(4.2, 0.6, 0, turn=-52, scale=1.45):
        props.armchair("#3f7f8f")
    person("founder", 4.05, 0.45, 0.1, 1.9, -48, (150, 150), -2.2, seated=True)
    with at(-5.6, -0.4, 0):
        cyl(0, 0, 0, 0.9, 0.95, WOOD, 0.85)
        with at(0, -0.1, 0.95, scale=0.45):
            things.cup()
    plant(6.9, 3.2, 0, 1.2)
