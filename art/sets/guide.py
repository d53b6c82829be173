"""The strips above the sections of the guide: what each is about, in a row that may be cut above and below."""
import math

import props
import things
from forms import at, ball, box, curve, cyl, disc, lathe, panel, puff, soft, tube
from parts import (BLUE, CREAM, DARK, GOLD, GREEN, ORANGE, PINK, RED, SILVER, SLATE, TEAL, WHITE, YELLOW,
                   House, awning, column, pediment, shopfront, truck)
from people import person
from scenery import plant, room
from stage import frame_shot

FOLDER = "guide"


def frame(_key):
    frame_shot(768, 240, (0, -13, 3.0), (0, 0, 1.35), 46)


def clock():
    """A month goes by: calendar, clock and hourglass."""
    room("#a9d3ee", "#c98f5a", 8, 3)
    with at(0, 0.4, 1.45):
        props.clock(1.4, WHITE, RED, 10, 10)
    with at(-3.0, 0, 0, turn=14, scale=1.1):
        things.calendar(BLUE)
    with at(2.9, 0, 0):
        for z in (0, 2.05):
            cyl(0, 0, z, 0.78, 0.18, "#8a4f2a", edge=0.05)
        for a in (45, 135, 225, 315):
            cyl(0.64 * math.cos(math.radians(a)), 0.64 * math.sin(math.radians(a)), 0.1, 0.06, 2.0, GOLD, sides=10)
        lathe(0, 0, 0.18, soft([(0, 0), (0.5, 0), (0.56, 0.35), (0.08, 0.93), (0.56, 1.5), (0.5, 1.86), (0, 1.86)]),
              "#eef7fa enamel")
        lathe(0, 0, 0.19, soft([(0, 0), (0.52, 0), (0.6, 0.32), (0.24, 0.64), (0, 0.68)]), "#f2b53a")
    plant(-5.1, 1.0, 0, 0.9, TEAL)
    plant(5.1, 1.0, 0, 0.9, ORANGE)


def warehouse():
    """Racks to the roof, and a lorry at the door."""
    room("#e8dcc4", "#aeb6bd", 8, 3)
    for i, x in enumerate((-4.6, -1.1)):
        with at(x, 1.4, 0, scale=0.8):
            props.shelf(4.0, 3.9, 3, seed=i + 3)
    with at(3.2, 0.9, 0, turn=-72, scale=0.95):
        truck(RED, WHITE, stripe=BLUE)
    for x, s in ((0.3, 0.55), (0.95, 0.4)):
        with at(x, -0.9, 0, scale=s, turn=12):
            things.parcel()
    person("builder", -2.7, -0.7, 0, 1.15, 8, (60, 60))
    with at(-2.62, -1.25, 0.72, scale=0.38):
        things.parcel()


def shoppers():
    """People who could have gone next door."""
    room("#cdeaf5", "#d9dde0", 8, 4)
    with at(0, 3.2, 0):
        shop = House(0, 0, 0, 12, 2, 3.6, "#f4e3bd")
        with shop.front:
            shopfront(6, 11, 2.0, WHITE, RED, 7)
            awning(6, 11.6, 2.85, (RED, WHITE), 0.9, 0.55)
    for i, (who, x, paint) in enumerate((("artist", -3.9, RED), ("driver", -2.1, BLUE), ("partner", -0.1, YELLOW),
                                         ("builder", 1.9, GREEN), ("creator", 3.8, PINK))):
        y = -0.3 - 0.5 * (i % 2)
        person(who, x, y, 0, 1.2, -5 * x, (20, 130) if i % 2 else (20, 20), 1.5)
        with at(x - 0.52, y - 0.15, 0.1, scale=0.3):
            things.bag(paint)


def competition():
    """A rope with somebody at either end."""
    room("#f6c9a0", "#8fc46a", 8, 4)
    tube([(-3.8, -0.2, 0.92), (3.8, -0.2, 0.92)], 0.07, "#c9975a")
    ball(0, -0.2, 0.92, 0.16, RED)
    panel([(-0.1, 0), (0.1, 0), (0.16, -0.6), (-0.16, -0.6)], -0.25, 0.08, RED, 0.01, z=0.85)
    for i, who in enumerate(("founder", "engineer", "partner")):
        person(who, -1.7 - 1.15 * i, 0, 0, 1.25, 62, (60, 60), 0.6)
    for i, who in enumerate(("banker", "officer", "driver")):
        person(who, 1.7 + 1.15 * i, 0, 0, 1.25, -62, (60, 60), 0.6)
    with at(0, 1.6, 0, scale=0.95):
        things.trophy()


def money():
    """Coins, notes, and the letter that arrives in April."""
    room("#cfe6cf", "#a5683a", 8, 3)
    with at(-1.0, 0.2, 0, scale=1.25):
        things.coins((7, 10, 5))
    with at(1.5, 0.1, 0, turn=-8):
        for i in range(4):
            box(0.04 * (i % 2), 0, 0.33 * i, 2.2, 1.1, 0.3, "#57ad5a", 0.05)
            box(0.04 * (i % 2), 0, 0.33 * i - 0.01, 0.45, 1.13, 0.32, CREAM, 0.03)
    with at(-3.7, 0, 0, turn=12, scale=0.95):
        props.envelope(CREAM, RED, 2.3)
    with at(4.1, 0.2, 0, turn=-12, scale=1.05):
        box(0, 0, 0, 1.5, 0.35, 2.1, "#39424e", 0.1)
        box(0, -0.16, 1.55, 1.2, 0.1, 0.38, "#bfe6c4", 0.03)
        for i in range(4):
            for k in range(4):
                box(-0.45 + 0.3 * i, -0.17, 1.25 - 0.34 * k, 0.22, 0.1, 0.22, ORANGE if i == 3 else WHITE, 0.03)


def services():
    """A bell, a key and a room with a view."""
    room("#e2cdb0", "#7a4a35", 8, 3, GOLD)
    box(0, 0.6, 0, 11, 1.3, 0.95, "#8a4f2a", 0.06)
    box(0, 0.5, 0.92, 11.4, 1.6, 0.1, "#f2ead8", 0.04)
    for i in range(6):
        for k in range(2):
            box(-3.1 + 1.24 * i, 2.6, 1.5 + 0.85 * k, 1.05, 0.4, 0.7, "#b9783f", 0.03)
            with at(-3.1 + 1.24 * i, 2.35, 1.6 + 0.85 * k, scale=0.22):
                things.key()
    with at(-2.6, 0.2, 1.02):
        cyl(0, 0, 0, 0.62, 0.1, DARK)
        lathe(0, 0, 0.1, [(0, 0), (0.56, 0), (0.5, 0.3), (0.2, 0.5), (0, 0.52)], GOLD)
        ball(0, 0, 0.68, 0.1, GOLD, sides=14)
    person("partner", 0, 1.5, 0.25, 1.25, 0, (30, 130), 1.6)
    with at(2.5, 0.2, 1.02, scale=0.62):
        props.cloche()
    with at(4.0, -0.9, 0, turn=-14):
        box(0, 0, 0, 1.3, 0.6, 1.3, RED, 0.12)
        tube(curve([(-0.3, 0, 1.25), (-0.28, 0, 1.6), (0.28, 0, 1.6), (0.3, 0, 1.25)]), 0.07, DARK)


def banking():
    """A small temple for gold, an umbrella for the rest."""
    room("#b9c9e6", "#98a4b0", 8, 3)
    with at(0, 1.0, 0, scale=0.5):
        box(0, 0, 0, 8, 4, 0.5, WHITE, 0.05)
        box(0, 0.6, 0.5, 6.8, 2.6, 3.0, "#d9d1be", 0.05)
        for i in range(5):
            column(-3 + 1.5 * i, -1.2, 0.5, 3.0, 0.32)
        pediment(0, 0, 3.5, 7.8, 3.6, 1.5)
    with at(-3.5, 0, 0, scale=0.85):
        things.ingots(3)
    with at(3.5, 0, 0, scale=1.15):
        things.umbrella(BLUE, WHITE)


def research():
    """Flasks, a spark, and something that nobody has made yet."""
    room("#d9cdf2", "#c9d2da", 8, 3)
    box(0, 0.3, 0, 12, 1.8, 0.45, "#eef2f5", 0.08)
    with at(-3.4, 0.2, 0.45, scale=0.8):
        things.flask(PINK)
    with at(-1.8, 0.1, 0.45, scale=0.62):
        things.flask(TEAL)
    with at(0.1, 0.3, 0.45, scale=0.95):
        things.atom()
    with at(2.0, 0.1, 0.45, scale=0.85):  # a microscope
        box(0, 0.1, 0, 1.1, 0.9, 0.16, DARK, 0.05)
        tube(curve([(0.3, 0.3, 0.1), (0.55, 0.3, 0.9), (0.2, 0.3, 1.6)]), 0.12, SLATE)
        with at(0, 0.1, 1.3, roll=-24):
            cyl(0, 0, -0.5, 0.13, 0.5, SILVER, 0.18)
            cyl(0, 0, 0, 0.2, 0.75, WHITE)
            cyl(0, 0, 0.75, 0.15, 0.2, DARK)
        cyl(-0.05, 0.05, 0.55, 0.4, 0.07, SLATE)
    with at(3.8, 0.3, 0.45, scale=0.85):
        things.helix()


def funding():
    """What grows from the first coins."""
    room("#ffe1a8", "#b9783f", 8, 3)
    for i, (x, s) in enumerate(((-3.3, 0.55), (-1.1, 0.95), (1.4, 1.4))):
        cyl(x, 0, 0, 0.62, 0.7, (RED, BLUE, TEAL)[i], 0.78)
        cyl(x, 0, 0.66, 0.7, 0.06, "#5a3a26", edge=0.01)
        tube(curve([(x, 0, 0.6), (x + 0.05, 0, 0.7 + 0.5 * s), (x, 0, 0.7 + 1.1 * s)]), 0.06, GREEN)
        for k in range(1 + 2 * i):
            hand = 1 if k % 2 else -1
            with at(x + 0.3 * hand * s, 0, 0.8 + (0.35 + 0.2 * k) * s, roll=-26 * hand):
                puff(0, 0, 0, 0.62 * s, 0.3 * s, 0.1, "#6cc24a", 1, 1, 16)
        with at(x, -0.1, 0.7 + 1.0 * s, scale=0.22 + 0.12 * i):
            things.coin_sign()
    with at(3.9, 0.2, 0, turn=-24):  # a savings pig
        puff(0, 0, 0.95, 2.0, 1.35, 1.4, "#f7a3c4 gloss", 0.95, 0.95)
        for x in (-0.55, 0.55):
            for y in (-0.35, 0.35):
                cyl(x, y, 0, 0.17, 0.5, "#f28fb5", sides=16)
        with at(-0.95, -0.1, 1.0, turn=-90):
            panel(disc(0.3, 24, squash=0.8), -0.16, 0.3, "#f28fb5", 0.05)
            for hand in (-1, 1):
                panel(disc(0.05, 10), -0.19, 0.08, "#a8486f", 0.0, x=0.12 * hand)
        for y in (-0.4, 0.3):
            with at(-0.55, y, 1.6, roll=-20):
                lathe(0, 0, -0.05, [(0, 0), (0.2, 0), (0, 0.36)], "#f28fb5", 12)
        ball(-0.78, -0.45, 1.2, 0.07, DARK, sides=10)
        with at(0.1, 0, 1.75, turn=90, scale=0.32):
            things.coin_sign()
