"""The buildings of the city: each a small model on its lot with one strong sign of its trade."""
import math

import things
from forms import at, ball, box, curve, cyl, disc, dome, lathe, panel, prism, puff, ring, rounded, sheet, tube
from parts import (BLUE, BRICK, BROWN, CREAM, DARK, GLASS, GOLD, GRASS, GREEN, LEAF, LIT, NAVY, ORANGE, PINK, PURPLE,
                   RED, SILVER, SKY, SLATE, STONE, TEAL, WHITE, WOOD, YELLOW, House, air_box, awning, barrel, bush,
                   car, chimney, column, crate, curtain, dish, door, fence, flag, gable, hedge, hip, palm, parasol,
                   pediment, pine, plinth, ribbon, sawtooth, shopfront, tank, tree, truck, window, windows)
from stage import frame_sprite

FOLDER = "buildings_modern"


def frame(_key):
    frame_sprite(512)


def _sign(thing, x, y, z, scale, turn=45, **look):
    """A thing as a sign, turned to the viewer."""
    with at(x, y, z, turn=turn, scale=scale):
        thing(**look)


def _shop(wall, trim, awning_paints, thing, scale=1.6, panes=5, h=3.6, side=3, **look):
    """A single-storey shop with its sign on the roof."""
    plinth(10, 10)
    shop = House(0, 0.9, 0.25, 9.4, 7.8, h, wall)
    shop.parapet(trim)
    with shop.front:
        shopfront(4.7, 8.4, 2.3, door_paint=awning_paints[0], panes=panes)
        awning(4.7, 9.0, 3.15, awning_paints)
    with shop.side:
        windows(shop.d, h, side, 1, low=0.8, high=0.9)
    _sign(thing, 0, 0.8, h + 0.35, scale, **look)
    return shop


# Shops and trades


def store():
    """A two-storey shop with a great shopping bag."""
    plinth()
    low = House(0, 0.8, 0.25, 9.4, 8.0, 3.2, BLUE)
    with low.front:
        shopfront(4.7, 8.6, 2.3, door_paint=ORANGE, panes=5)
        awning(4.7, 9.2, 3.1, (BLUE, WHITE))
    high = House(0, 0.8, 3.45, 9.4, 8.0, 2.4, WHITE)
    high.windows(4, 1, 4, low=0.6, high=0.6)
    low.band(3.1, 0.25, ORANGE)
    with low.side:
        windows(8, 3.2, 3, 1, low=0.7, high=0.6)
    high.parapet(BLUE)
    _sign(things.bag, 0, 0.8, 6.0, 1.9, paint=ORANGE)


def shop():
    """A corner shop with crates of fruit outside."""
    plinth(8, 8)
    house = House(0, 0.7, 0.25, 7.4, 6.2, 3.3, "#7cc0a4")
    house.parapet(WHITE)
    with house.front:
        shopfront(3.7, 6.6, 2.2, door_paint=RED, panes=3)
        awning(3.7, 7.2, 3.1, (GREEN, WHITE))
    with house.side:
        windows(6.2, 3.3, 2, 1, low=0.8, high=0.7)
    for x, paint in ((-2.6, RED), (-1.5, ORANGE), (2.2, LEAF)):
        crate(x, -3.3, 0.25, 0.8)
        for dx, dy in ((-0.2, -0.2), (0.2, -0.2), (-0.2, 0.2), (0.2, 0.2), (0, 0)):
            ball(x + dx, -3.3 + dy, 1.1, 0.2, paint, sides=12)
    _sign(_apple, 0, 0.7, 3.8, 1.5)


def _apple():
    lathe(0, 0, 0, [(0, 0.08), (0.35, 0), (0.8, 0.35), (1.0, 0.95), (0.85, 1.5), (0.45, 1.7), (0.12, 1.6), (0, 1.45)],
          RED)
    tube(curve([(0, 0, 1.45), (0.05, 0, 1.8), (0.2, 0, 2.1)]), 0.07, BROWN)
    with at(0.45, 0, 2.0, roll=-15):
        puff(0, 0, 0, 0.75, 0.35, 0.12, LEAF, 1, 1)


def workshop():
    """A brick workshop with a sliding door and a great spanner."""
    plinth(9, 9)
    hall = House(0, 0.8, 0.25, 8.4, 7.0, 3.2, "#c98a52")
    gable(0, 0.8, 3.45, 7.0, 8.4, 2.0, SLATE, gable_paint="#c98a52", along="x")
    with hall.front:
        box(3.2, -0.04, 0, 3.6, 0.2, 2.7, YELLOW)
        for i in range(4):
            box(3.2, -0.1, 0.35 + 0.6 * i, 3.4, 0.16, 0.1, "#c98a1a", 0.02)
        window(6.7, 1.1, 1.6, 1.2)
    with hall.side:
        door(1.6, paint=BLUE)
        window(4.7, 1.1, 2.0, 1.2)
        panel(disc(0.95), -0.2, 0.2, WHITE, z=3.55, x=3.5)
        with at(3.5, -0.32, 2.75, scale=0.72):
            things.gear(ORANGE, WHITE)
    chimney(-2.6, 2.2, 4.2, 2.2, 0.38)
    crate(3.2, -3.7, 0.25, 0.8)
    crate(2.3, -3.7, 0.25, 0.7)
    barrel(-3.5, -3.6, 0.25)


def smallholding():
    """A cottage with a vegetable patch and a scarecrow."""
    box(0, 0, 0, 9, 9, 0.25, GRASS)
    box(0.8, -2.0, 0.2, 6.6, 4.2, 0.14, "#94602f", 0.06)
    for row in range(5):
        x = -1.9 + 1.35 * row
        for i in range(5):
            y = -3.6 + 0.8 * i
            if row % 2:
                ball(x, y, 0.5, 0.25, LEAF, 0.9, 12)
            else:
                ball(x, y, 0.42, 0.2, ORANGE, 1, 10)
                ball(x, y, 0.66, 0.14, GREEN, 1.4, 8)
    hut = House(-1.9, 2.4, 0.25, 4.4, 3.2, 1.9, CREAM)
    gable(-1.9, 2.4, 2.15, 3.2, 4.4, 1.7, RED, gable_paint=CREAM, along="x")
    with hut.front:
        door(1.2, 0.9, 1.6, GREEN)
        window(3.1, 0.7, 1.0, 0.9)
    tree(2.6, 2.9, 0.25, 1.25)
    fence(0, -4.3, 0.25, 8.4)
    fence(4.3, 0, 0.25, 8.4, along="y")


def factory():
    """Saw-tooth roofs and two banded stacks."""
    plinth()
    hall = House(0, 0.8, 0.25, 9.4, 7.8, 3.4, BRICK)
    sawtooth(0, 0.8, 3.6, 9.4, 7.8, 1.9, 4, "#7f98ad")
    with hall.front:
        windows(9.4, 3.4, 5, 1, low=0.8, high=0.9, glass=LIT, size=(0.66, 0.8))
    with hall.side:
        for i in range(3):
            box(1.4 + 2.5 * i, -0.04, 0, 1.8, 0.2, 2.4, YELLOW)
            for k in range(3):
                box(1.4 + 2.5 * i, -0.1, 0.4 + 0.65 * k, 1.7, 0.14, 0.08, "#c98a1a", 0.01)
    hall.band(3.1, 0.25, WHITE)
    chimney(-2.4, 3.3, 3.6, 6.0, 0.7, RED)
    chimney(0.2, 3.5, 3.6, 5.2, 0.6, RED)
    tank(-2.4, -4.1, 0.25, 0.8, 1.6)
    tank(-0.5, -4.1, 0.25, 0.8, 1.6)


def farm():
    """A red barn, a silo and furrows of wheat."""
    box(0, 0, 0, 10, 10, 0.25, GRASS)
    barn = House(-1.2, 2.0, 0.25, 5.2, 5.0, 2.6, RED)
    panel([(-2.75, 0), (2.75, 0), (2.05, 1.35), (0, 2.2), (-2.05, 1.35)], -0.5, 4.98, RED, 0.03, x=-1.2, z=2.85)
    for hand in (-1, 1):
        for a, b in (((2.95, -0.15), (2.08, 1.45)), ((2.12, 1.42), (0, 2.34))):
            panel([(hand * a[0], a[1]), (hand * b[0], b[1]), (hand * b[0], b[1] + 0.2),
                   (hand * (a[0] + 0.08), a[1] + 0.2)], -0.8, 5.6,
                  "#e7e2d8", 0.04, x=-1.2, z=2.85)
    with barn.front:
        box(2.6, -0.05, 0, 2.2, 0.2, 2.2, WHITE)
        for hand in (-1, 1):
            box(2.6 + hand * 0.52, -0.12, 0.1, 0.9, 0.16, 2.0, RED, 0.03)
        tube([(1.65, -0.24, 0.2), (2.5, -0.24, 2.0)], 0.06, WHITE)
        tube([(2.7, -0.24, 0.2), (3.55, -0.24, 2.0)], 0.06, WHITE)
        window(2.6, 3.0, 0.9, 0.8, sill=False)
    cyl(3.2, 2.7, 0.25, 1.15, 4.8, "#dfe5ea")
    dome(3.2, 2.7, 5.0, 1.18, RED, 0.75)
    for z in (1.4, 2.6, 3.8):
        ring(3.2, 2.7, z, 1.16, 0.05, "#b8c3cc", sides=6)
    for row in range(4):
        box(0.2, -1.9 - 0.72 * row, 0.2, 8.6, 0.42, 0.42, YELLOW if row % 2 == 0 else "#e9a92a", 0.14)
    fence(4.7, -0.2, 0.25, 9.2, along="y")


def mine():
    """A headframe with its wheel over the shaft, a spoil heap and a truck of ore."""
    box(0, 0, 0, 10, 10, 0.25, "#b98f62")
    for x, y, r, paint in ((-2.9, 2.6, 2.2, "#8d6a48"), (-1.2, 3.4, 1.6, "#a37c55"), (-3.6, 0.9, 1.2, "#7a5b3e")):
        lathe(x, y, 0.2, [(0, 0), (r, 0), (r * 0.7, r * 0.55), (r * 0.25, r * 1.15), (0, r * 1.2)], paint, 9)
    shed = House(1.6, 2.2, 0.25, 4.4, 3.8, 2.2, "#8fa3b3")
    gable(1.6, 2.2, 2.45, 3.8, 4.4, 1.2, ORANGE, gable_paint="#8fa3b3", along="x")
    with shed.side:
        window(1.9, 0.8, 1.4, 0.9)
    for x in (-0.2, 1.8):
        for y in (-2.6, -0.6):
            tube([(x + (x - 0.8) * 0.5, y + (y + 1.6) * 0.5, 0.25),
                  (0.8 + (x - 0.8) * 0.35, -1.6 + (y + 1.6) * 0.35, 6.4)], 0.14, RED)
    for z, share in ((2.0, 0.85), (3.6, 0.68), (5.0, 0.52)):
        box(0.8, -1.6, z, 2.6 * share, 2.6 * share, 0.14, RED, 0.04)
    with at(0.8, -1.6, 7.0, turn=45):
        ring(0, 0, 0, 1.15, 0.14, DARK, True)
        for a in range(0, 180, 45):
            with at(roll=a):
                tube([(-1.1, 0, 0), (1.1, 0, 0)], 0.06, DARK)
    box(0.8, -1.6, 6.3, 1.0, 1.0, 0.3, SLATE)
    for x, paint in ((-3.2, "#4a4f57"), (-1.6, "#e3a72f")):
        box(x, -3.8, 0.5, 1.3, 1.0, 0.7, SLATE, 0.06)
        for i in range(5):
            ball(x - 0.4 + 0.2 * i, -3.8 + 0.2 * (i % 2), 1.2, 0.26, paint, sides=8)
    box(0, -3.8, 0.25, 9.4, 0.12, 0.12, SILVER, 0.02)
    box(0, -4.3, 0.25, 9.4, 0.12, 0.12, SILVER, 0.02)


def lab():
    """A white laboratory under a great flask."""
    plinth()
    low = House(0, 0.6, 0.25, 9.4, 8.4, 2.8, WHITE, 0.3)
    for face in (low.front, low.side):
        with face:
            ribbon(face.width, 2.8, 1, glass="#7b57c9 glass", posts=4, share=0.66)
    high = House(0, 0.6, 3.05, 7.0, 6.2, 2.2, "#efeaf8", 0.3)
    for face in (high.front, high.side):
        with face:
            ribbon(face.width, 2.2, 1, posts=3, share=0.62)
    high.parapet(PURPLE, 0.3)
    with low.front:
        door(4.7, 1.6, 1.9, "#a9d8f0", glass=GLASS)
    _sign(things.flask, 0, 0.6, 5.5, 1.9)


def hq():
    """A tall head office with a flag on top."""
    plinth()
    base = House(0, 0.4, 0.25, 9.0, 8.6, 2.0, "#e6ebf0")
    for face in (base.front, base.side):
        with face:
            shopfront(face.width / 2, face.width - 1.2, 1.6, panes=5)
    base.parapet(WHITE, 0.2)
    tower = House(0, 0.6, 2.25, 6.8, 6.4, 7.2, "#3f6fae")
    with tower.front:
        curtain(6.8, 7.2, 5, 7, "#4f97d6 glass")
    with tower.side:
        curtain(6.4, 7.2, 5, 7, "#3d7fc0 glass")
    tower.parapet(WHITE, 0.4)
    box(-0.4, 0.9, 9.5, 3.4, 3.0, 0.9, "#dbe3ea")
    flag(0.6, 0.4, 9.6, 3.4, RED, 2.0)
    with base.front:
        box(4.5, -0.7, 1.5, 2.6, 1.4, 0.14, RED, 0.04)


def dealer():
    """A glass showroom with a car on its roof."""
    plinth()
    hall = House(0, 1.2, 0.25, 9.4, 7.2, 3.0, WHITE)
    for face in (hall.front, hall.side):
        with face:
            curtain(face.width, 2.7, 5, 1, "#8ccbea glass")
    hall.band(2.7, 0.5, RED, 0.2)
    hall.parapet(WHITE, 0.2)
    cyl(0, 1.2, 3.4, 3.0, 0.25, "#c9d2d9")
    with at(0, 1.2, 3.65, turn=14, scale=1.45):
        car(RED, "sports")
    with at(-2.8, -3.4, 0.25, turn=-62, scale=0.62):
        car(BLUE, "hatch")
    with at(1.4, -3.4, 0.25, turn=-62, scale=0.62):
        car(YELLOW, "suv")


def ai_lab():
    """A start-up's loft under a friendly robot."""
    plinth()
    base = House(0, 0.6, 0.25, 9.2, 8.2, 3.6, "#17363f", 0.35)
    for face in (base.front, base.side):
        with face:
            ribbon(face.width, 3.6, 2, "#37d3cf glow", posts=5, share=0.5, margin=0.5, frame="#17363f")
    base.parapet(TEAL, 0.3)
    _sign(things.robot, 0, 0.6, 4.0, 2.1)


def social():
    """An office in pink and white that calls out a heart."""
    plinth()
    left = House(-1.6, 0.6, 0.25, 5.8, 8.2, 4.2, PINK, 0.25)
    left.windows(4, 2, 4, glass="#ffe3ee glow")
    left.parapet(WHITE)
    right = House(2.6, 1.2, 0.25, 3.6, 7.0, 2.8, WHITE, 0.25)
    right.windows(2, 1, 4)
    right.parapet(PINK)
    _sign(things.bubble, 0, 0.4, 4.7, 2.1)
    with left.front:
        door(2.9, 1.3, 1.7, WHITE, glass=GLASS)


def agency():
    """An agency with a loud megaphone and a hoarding."""
    plinth(9, 9)
    house = House(0, 0.6, 0.25, 8.4, 7.4, 4.4, "#a4c639")
    house.windows(4, 2, 3, frame=WHITE)
    house.parapet(WHITE)
    with house.front:
        door(4.2, 1.3, 1.6, ORANGE, glass=GLASS)
    _sign(things.megaphone, 0, 0.6, 4.9, 2.1, turn=30, paint=ORANGE)


def casino():
    """Lights, columns and a pile of chips."""
    plinth()
    hall = House(0, 1.0, 0.25, 9.4, 7.6, 3.6, "#8e2a4d")
    hall.band(3.2, 0.5, GOLD, 0.25)
    with hall.front:
        for i in range(6):
            column(0.9 + 1.52 * i, -0.9, 0, 3.2, 0.26, "#ffe2a0")
        door(4.7, 2.0, 2.2, GOLD, glass=LIT)
        for i in range(13):
            ball(0.4 + 0.72 * i, -0.36, 3.48, 0.14, "#fff0b0 glow", sides=10)
    with hall.side:
        windows(7.6, 3.6, 4, 1, glass=LIT, frame=GOLD, low=0.7, high=0.9)
        for i in range(10):
            ball(0.4 + 0.76 * i, -0.36, 3.48, 0.14, "#fff0b0 glow", sides=10)
    dome(0, 1.4, 3.9, 2.6, GOLD, 0.5)
    _sign(things.chips_stack, -0.3, 0.6, 5.0, 2.2)


def cafe():
    """A coffee shop: a cup on the roof, tables under parasols."""
    plinth()
    house = House(0, 1.3, 0.25, 9.2, 7.0, 3.2, ORANGE)
    house.parapet(WHITE)
    with house.front:
        shopfront(4.6, 8.2, 2.1, door_paint=BROWN, panes=5)
        awning(4.6, 8.8, 3.0, (RED, WHITE), 1.1)
    with house.side:
        windows(7, 3.2, 3, 1, low=0.7, high=0.6)
    for x in (-3.6, -0.2, 3.4):
        parasol(x, -3.9, 0.25, TEAL, 0.95)
    _sign(things.cup, 0, 1.3, 3.6, 1.9)


def restaurant():
    """A bistro with a cook's hat and a plate."""
    plinth()
    house = House(0, 1.0, 0.25, 9.0, 7.4, 3.2, "#b5443a")
    with house.front:
        shopfront(4.5, 7.8, 2.1, door_paint=DARK, panes=5, glass=LIT)
        awning(4.5, 8.4, 3.0, (DARK, CREAM))
    with house.side:
        windows(7.4, 3.2, 3, 1, low=0.7, high=0.6, glass=LIT)
    hip(0, 1.0, 3.45, 9.0, 7.4, 1.2, "#5a3a2e", flat=0.62)
    _sign(things.cutlery, 0, 0.9, 4.7, 2.1, plate="#fffdf6")
    bush(-4.2, -4.2, 0.25)
    bush(4.2, -4.2, 0.25)


def spa():
    """A low bath house with a pool and a lotus."""
    plinth(paint="#dfe9e2")
    house = House(-0.6, 1.8, 0.25, 8.0, 5.8, 2.7, "#f4efe4")
    house.windows(3, 1, 2, frame=WOOD, glass="#8fd0d0 glass")
    hip(-0.6, 1.8, 2.95, 8.0, 5.8, 1.6, "#4fa3a0", over=0.6, flat=0.42)
    _sign(things.lotus, -0.6, 1.8, 4.5, 1.9)
    box(0.2, -3.0, 0.2, 7.4, 2.6, 0.2, WHITE, 0.08)
    box(0.2, -3.0, 0.3, 6.8, 2.0, 0.14, "#46c4dc gloss", 0.04)
    for x in (-2.4, 1.2):
        puff(x, -3.0, 0.46, 0.8, 0.8, 0.12, PINK, 1, 1)
    bush(4.3, 0.4, 0.25, 1.3)
    bush(4.3, -0.9, 0.25, 1.0, "#7cc95a")


def cinema():
    """A picture house with a lit marquee and a film reel."""
    plinth()
    hall = House(0, 0.8, 0.25, 9.0, 7.8, 4.8, "#5b43a0")
    hall.parapet(YELLOW, 0.35)
    with hall.front:
        shopfront(4.5, 6.6, 1.9, door_paint=RED, panes=5, glass=LIT)
        box(4.5, -0.7, 2.15, 7.4, 1.5, 0.8, WHITE, 0.08)
        for i in range(13):
            ball(0.95 + 0.59 * i, -1.48, 2.2, 0.12, "#ffd95a glow", sides=10)
            ball(0.95 + 0.59 * i, -1.48, 2.9, 0.12, "#ffd95a glow", sides=10)
        for x, paint in ((1.9, TEAL), (4.5, RED), (7.1, ORANGE)):
            box(x, -0.05, 3.2, 1.5, 0.16, 1.2, YELLOW, 0.03)
            box(x, -0.1, 3.3, 1.3, 0.14, 1.0, paint, 0.02)
    with hall.side:
        for i in range(4):
            box(1.2 + 1.8 * i, -0.02, 0.6, 0.7, 0.16, 3.6, "#7257c2", 0.05)
    _sign(things.reel, 0, 0.8, 5.2, 2.2)


def bank():
    """A temple of money: columns, a gable and a great coin."""
    plinth()
    box(0, 0, 0.25, 9.6, 9.4, 0.3, "#e5dfd2")
    box(0, 0.4, 0.5, 9.0, 8.4, 0.3, "#efeadf")
    hall = House(0, 1.3, 0.8, 8.2, 6.4, 3.6, "#5e9272")
    with hall.front:
        door(4.1, 1.5, 2.2, GOLD)
    with hall.side:
        windows(6.4, 3.6, 3, 1, low=0.8, high=0.9)
    for i in range(5):
        column(-3.5 + 1.75 * i, -3.0, 0.8, 3.6, 0.36)
    box(0, 0.2, 4.4, 9.0, 8.6, 0.5, WHITE)
    pediment(0, 0.2, 4.9, 9.2, 8.6, 2.0, "#efeadf", "#5e9272")
    _sign(things.coin_sign, 0, -0.2, 6.5, 1.8)


def supermarket():
    """A wide market hall with a trolley on top."""
    plinth()
    hall = House(0, 1.2, 0.25, 9.6, 7.4, 3.0, WHITE)
    hall.band(2.3, 0.9, GREEN, 0.12)
    with hall.front:
        shopfront(4.8, 8.8, 2.0, door_paint=ORANGE, panes=6)
    with hall.side:
        windows(7.4, 2.4, 4, 1, low=0.6, high=0.4)
    hall.parapet(GREEN, 0.3)
    air_box(3.2, 3.4, 3.4)
    _sign(things.cart, -0.3, 0.6, 3.5, 2.1)
    for x in (-3.6, -1.9, 3.4):
        with at(x, -3.9, 0.25, scale=0.42):
            car((RED, SKY, YELLOW)[int(x) % 3], "hatch")


def mall():
    """A shopping centre with a glass dome and two storeys of shops."""
    plinth()
    hall = House(0, 0.2, 0.25, 9.7, 9.2, 3.6, "#c99ad6")
    with hall.front:
        shopfront(4.85, 9.0, 1.7, panes=7, door_paint=PURPLE)
        awning(4.85, 9.2, 2.2, (PURPLE, WHITE, PINK), 0.7, 0.4)
        windows(9.7, 3.6, 6, 1, low=2.35, high=0.3, size=(0.75, 0.85))
    with hall.side:
        shopfront(4.6, 8.4, 1.7, panes=6)
        awning(4.6, 8.8, 2.2, (PURPLE, WHITE, PINK), 0.7, 0.4)
        windows(9.2, 3.6, 6, 1, low=2.35, high=0.3, size=(0.75, 0.85))
    hall.parapet(WHITE, 0.35)
    cyl(0, 0.2, 3.9, 3.1, 0.6, WHITE)
    dome(0, 0.2, 4.45, 2.9, "#8fd4f2 glass", 0.72)
    for turn in range(0, 180, 30):
        with at(0, 0.2, 4.45, turn=turn, scale=(1, 1, 0.72)):
            ring(0, 0, 0, 2.92, 0.07, WHITE, True, part=(0, 180))
    for x, y, paint in ((-3.9, -3.6, RED), (3.9, -3.6, YELLOW), (3.9, 3.9, TEAL)):
        _sign(things.bag, x, y, 4.0, 0.85, paint=paint)


def pharmacy():
    """A chemist's with a green cross."""
    _shop(WHITE, GREEN, (GREEN, WHITE), things.medical, 1.9, paint=GREEN)


def gym():
    """A sports hall with a dumb-bell."""
    plinth()
    hall = House(0, 0.8, 0.25, 9.2, 7.8, 3.8, "#39424e")
    hall.band(3.2, 0.45, ORANGE)
    for face in (hall.front, hall.side):
        with face:
            ribbon(face.width, 3.2, 1, "#9bd6f0 glass", posts=4, share=0.68)
    hall.parapet(ORANGE)
    with hall.front:
        door(4.6, 1.6, 2.0, ORANGE, glass=GLASS)
    _sign(things.dumbbell, 0, 0.8, 4.2, 2.6)


def hospital():
    """Two white wings, a red cross and a helicopter's landing place."""
    plinth()
    wing = House(-2.4, 0.4, 0.25, 4.6, 8.8, 5.6, WHITE)
    wing.windows(3, 4, 6, size=(0.66, 0.55))
    wing.parapet("#c9e6ef")
    low = House(2.4, 1.4, 0.25, 5.0, 6.8, 3.0, "#f2f6f7")
    low.windows(3, 2, 4, size=(0.66, 0.55))
    low.parapet("#c9e6ef")
    cyl(2.5, 1.6, 3.3, 1.9, 0.12, SLATE)
    cyl(2.5, 1.6, 3.36, 1.65, 0.1, "#e9eef1")
    for x in (-0.5, 0.5):
        box(2.5 + x, 1.6, 3.44, 0.28, 1.7, 0.06, RED, 0.01)
    box(2.5, 1.6, 3.44, 1.0, 0.3, 0.06, RED, 0.01)
    _sign(things.medical, -2.4, 0.4, 5.9, 1.8)
    with at(2.6, -3.6, 0.25, scale=0.7, turn=-90):
        truck(WHITE, WHITE, 4.0, RED)


def insurance():
    """An office that is safe under its umbrella."""
    plinth()
    house = House(0, 0.4, 0.25, 7.6, 7.4, 4.4, "#7d90c4")
    house.windows(4, 3, 4, size=(0.6, 0.62))
    house.parapet(WHITE)
    with house.front:
        door(3.8, 1.4, 1.5, NAVY, glass=GLASS)
    _sign(things.umbrella, 0, 0.4, 4.3, 3.6, paint=RED)


def fund():
    """A glass office with a rising chart."""
    plinth()
    house = House(0, 0.6, 0.25, 8.6, 7.8, 4.6, "#5b46a8")
    with house.front:
        curtain(8.6, 4.6, 6, 4, "#8b78e0 glass")
        door(4.3, 1.5, 1.6, WHITE, glass=GLASS)
    with house.side:
        curtain(7.8, 4.6, 6, 4, "#7866cf glass")
    house.parapet(WHITE)
    _sign(things.bars, 0, 0.6, 4.9, 2.1, arrow=WHITE)


def apartments():
    """Flats with balconies and a few lights on."""
    plinth()
    for x, y, w, d, h, paint in ((-2.3, 0.6, 4.8, 8.2, 8.4, "#cf8a5a"), (2.5, 1.4, 4.6, 6.6, 6.2, "#efd7b4")):
        house = House(x, y, 0.25, w, d, h, paint)
        rows = round(h / 1.4)
        house.windows(3, rows, 4, lit=0.25, size=(0.5, 0.55), low=0.5, high=0.3)
        house.parapet(WHITE)
        for face in (house.front, house.side):
            with face:
                for row in range(1, rows):
                    box(face.width / 2, -0.28, 0.42 + row * (h - 0.8) / rows, face.width * 0.9, 0.5, 0.12, WHITE, 0.03)
                    box(face.width / 2, -0.5, 0.5 + row * (h - 0.8) / rows, face.width * 0.9, 0.06, 0.3, "#bcd9e8",
                        0.02)
    air_box(-2.2, 1.0, 8.7)
    cyl(2.6, 2.2, 6.5, 0.9, 1.3, WOOD)
    lathe(2.6, 2.2, 7.8, [(0, 0), (1.05, 0), (0, 0.7)], SLATE, 24)
    tree(2.8, -3.6, 0.25, 1.1)
    tree(4.2, -3.2, 0.25, 0.8)


def _cottage(x, y, w, d, wall, roof, turn=0, h=1.9, pitch=1.5, door_paint=RED, smoke=True):
    """A small family house; its ridge runs along its front."""
    with at(x, y, 0.25, turn=turn):
        house = House(0, 0, 0, w, d, h, wall)
        gable(0, 0, h, d, w, pitch, roof, 0.3, wall, 6, "x")
        with house.front:
            door(w * 0.3, 0.8, 1.45, door_paint)
            window(w * 0.72, 0.65, w * 0.3, 0.85)
        with house.side:
            window(d / 2, 0.65, d * 0.4, 0.85)
        if smoke:
            box(w * 0.25, d * 0.2, h + pitch * 0.4, 0.45, 0.45, pitch * 0.9, BRICK, 0.03)


def housing():
    """A street of family homes round a green."""
    box(0, 0, 0, 10, 10, 0.25, GRASS)
    box(0, -1.0, 0.2, 9.9, 1.5, 0.1, "#8f979e", 0.02)
    _cottage(-2.8, 2.6, 3.6, 2.9, CREAM, RED)
    _cottage(1.9, 2.6, 3.6, 2.9, WHITE, BLUE, door_paint=YELLOW)
    _cottage(-2.8, -3.5, 3.4, 2.3, "#f3c9a0", "#4d8f6b", h=1.6, pitch=1.2)
    _cottage(1.9, -3.5, 3.4, 2.3, "#cfe3ee", ORANGE, h=1.6, pitch=1.2, door_paint=BLUE)
    tree(4.4, 0.6, 0.25, 0.95)
    tree(-0.4, 0.7, 0.25, 0.8)
    tree(4.3, -4.0, 0.25, 0.8)
    with at(-0.4, -1.0, 0.3, turn=-90, scale=0.42):
        car(RED, "hatch")


def office():
    """A block of offices in bands of glass."""
    plinth()
    tower = House(0, 0.4, 0.25, 7.8, 7.8, 8.8, "#e8edf1")
    for face, glass in ((tower.front, "#59a5dc glass"), (tower.side, "#468fc6 glass")):
        with face:
            ribbon(7.8, 8.8, 6, glass, posts=5, share=0.62, low=1.8)
    tower.parapet(BLUE)
    with tower.front:
        shopfront(3.9, 6.8, 1.5, door_paint=BLUE, panes=5)
    with tower.side:
        shopfront(3.9, 6.8, 1.5, panes=5)
    air_box(-1.6, 1.6, 9.2, 1.6)
    air_box(1.2, 0.2, 9.2, 1.3)
    tree(-4.2, -4.2, 0.25, 0.9)
    tree(4.3, -4.2, 0.25, 0.9)


def hotel():
    """A grand hotel with an arched door, awnings and five stars."""
    plinth()
    house = House(0, 0.8, 0.25, 8.8, 7.4, 6.6, "#f1d08a")
    house.windows(5, 4, 4, size=(0.5, 0.6), low=1.9, high=0.5, lit=0.3)
    hip(0, 0.8, 6.85, 8.8, 7.4, 1.5, "#b5443a", over=0.3, flat=0.6)
    house.band(1.75, 0.2, WHITE)
    with house.front:
        shopfront(4.4, 7.8, 1.5, panes=5, door_paint=GOLD, glass=LIT)
        box(4.4, -1.0, 1.6, 3.2, 2.0, 0.3, RED, 0.08)
        for x in (3.0, 5.8):
            cyl(x, -1.8, 0, 0.08, 1.6, GOLD, sides=10)
        box(4.4, -1.3, 0, 1.5, 2.2, 0.06, RED, 0.01)
    with house.side:
        shopfront(3.7, 6.4, 1.5, panes=4, glass=LIT)
    with at(0, 0.6, 8.3, turn=45):
        box(0, 0, 0, 5.0, 0.3, 0.3, DARK, 0.05)
        for i in range(3):
            with at(-1.7 + 1.7 * i, 0, 0.3, scale=0.85):
                things.star_sign("#ffd23c")


def software():
    """A software house whose roof is a screen with code."""
    plinth()
    house = House(0, 0.8, 0.25, 9.0, 7.6, 3.8, "#e4f3f3")
    for face in (house.front, house.side):
        with face:
            ribbon(face.width, 3.8, 2, "#2fb2b6 glass", posts=4, share=0.6)
    house.parapet(TEAL)
    with at(0, 0.7, 4.3, turn=45):
        box(0, 0.4, 0, 1.4, 1.0, 0.2, SLATE)
        box(0, 0.4, 0.1, 0.5, 0.3, 0.9, SLATE)
        box(0, 0.2, 0.7, 6.0, 0.35, 3.7, DARK, 0.15)
        box(0, 0.02, 0.95, 5.5, 0.2, 3.2, "#12303a", 0.05)
        for row, parts in enumerate((((0.2, 1.2, PINK), (1.6, 1.6, SKY)), ((0.7, 1.8, YELLOW), (2.7, 0.9, WHITE)),
                                     ((0.7, 0.9, LEAF), (1.8, 2.4, SKY)), ((1.2, 1.5, ORANGE), (2.9, 1.2, LEAF)),
                                     ((0.2, 1.0, PINK),))):
            for x, w, paint in parts:
                box(-2.55 + x + w / 2, -0.08, 3.6 - 0.56 * row, w, 0.1, 0.26, f"{paint} glow", 0.04)


def tv():
    """A network: studio, mast and a screen as large as a house."""
    plinth()
    house = House(0, 0.8, 0.25, 9.0, 7.8, 2.8, "#5a3d8f")
    for face in (house.front, house.side):
        with face:
            ribbon(face.width, 2.8, 1, "#f3a6c4 glass", posts=5, share=0.6)
    house.parapet(PINK)
    _sign(things.television, -0.2, 0.4, 3.2, 2.3)
    dish(3.4, 3.0, 3.2, 1.2, 40)


def warehouse():
    """A long shed with loading doors and parcels."""
    plinth()
    hall = House(0, 0.9, 0.25, 9.4, 7.6, 3.2, "#6f93b5")
    gable(0, 0.9, 3.45, 7.6, 9.4, 1.5, "#dbe2e8", 0.25, "#6f93b5", 8, "x")
    with hall.front:
        for i in range(3):
            box(1.7 + 3.0 * i, -0.04, 0, 2.2, 0.2, 2.5, ORANGE)
            for k in range(5):
                box(1.7 + 3.0 * i, -0.1, 0.22 + 0.45 * k, 2.1, 0.14, 0.07, "#b85f1c", 0.01)
    with hall.side:
        panel(disc(1.3), -0.12, 0.2, WHITE, z=2.9, x=3.8)
        with at(3.8, -0.5, 2.2, scale=0.8):
            things.parcel()
    for x, y, z, s in ((-3.8, -4.0, 0.25, 1.3), (-2.4, -4.1, 0.25, 1.1), (-3.3, -4.0, 1.55, 1.0),
                       (3.6, -4.0, 0.25, 1.3)):
        box(x, y, z, s, s, s * 0.95, "#d9a566", 0.04)
        box(x, y, z + 0.01, s * 0.2, s * 1.03, s * 0.95, "#f1d6a8", 0.01)


def logistics():
    """A depot with lorries at its docks."""
    plinth(paint="#b9bfc4")
    hall = House(0, 2.4, 0.25, 9.6, 4.8, 3.0, WHITE)
    hall.band(2.2, 0.5, GREEN)
    hall.parapet(GREEN, 0.3)
    with hall.front:
        for i in range(3):
            box(1.8 + 3.0 * i, -0.05, 0, 2.0, 0.2, 2.0, SLATE)
    with hall.side:
        windows(4.8, 2.2, 3, 1, low=0.6, high=0.3)
    for x, cab, load, stripe in ((-3.0, GREEN, WHITE, GREEN), (0.0, ORANGE, WHITE, ORANGE), (3.0, BLUE, WHITE, BLUE)):
        with at(x, -2.2, 0.25, scale=0.98):
            truck(cab, load, 4.6, stripe)
    _sign(things.parcel, 0, 2.4, 3.4, 1.3)


def power():
    """Two cooling towers with steam, and a flash of lightning."""
    plinth(paint="#c9cfc4")
    for x, y, s in ((-2.3, 2.3, 1.0), (2.3, 2.5, 0.9)):
        lathe(x, y, 0.25, [(0, 0), (2.25 * s, 0), (1.75 * s, 2.0 * s), (1.45 * s, 3.8 * s), (1.5 * s, 5.0 * s),
                           (1.6 * s, 5.6 * s),
                           (1.45 * s, 5.6 * s), (1.3 * s, 4.8 * s), (0, 4.8 * s)], "#e9e6de")
        ring(x, y, 0.25 + 5.1 * s, 1.53 * s, 0.12, RED, sides=8)
        for dx, dz, r in ((0, 5.9, 1.1), (0.6, 6.7, 0.95), (-0.3, 7.0, 0.8)):
            ball(x + dx * s, y, 0.25 + dz * s, r * s, "#ffffff", sides=20)
    hall = House(0, -2.2, 0.25, 8.6, 3.6, 2.4, "#f0c24a")
    hall.windows(5, 1, 2)
    hall.parapet(SLATE, 0.3)
    _sign(things.bolt, 0.6, -2.4, 2.7, 1.7, paint=RED)


def construction():
    """A half-built house under a crane."""
    plinth(paint="#cdb48a")
    for level in range(3):
        z = 0.25 + 2.0 * level
        for x in (-3.4, -0.6, 2.2):
            for y in (-1.6, 1.2, 4.0):
                box(x, y, z, 0.4, 0.4, 1.8, "#b7bec4", 0.03)
        if level < 2:
            box(-0.6, 1.2, z + 1.8, 6.6, 6.6, 0.26, "#d5dade", 0.04)
    box(-0.6, 4.0, 0.25, 5.4, 0.2, 1.8, BRICK, 0.02)
    box(-0.6, -1.6, 0.25, 5.4, 0.2, 1.0, BRICK, 0.02)
    for x in (3.4, 4.2):
        for y in (-3.9, -3.1):
            tube([(x, y, 0.25), (x, y, 9.4)], 0.1, YELLOW)
    for i in range(8):
        a, b = 0.3 + 1.14 * i, 0.3 + 1.14 * (i + 1)
        tube([(3.4, -3.9, a), (4.2, -3.9, b)], 0.06, YELLOW)
        tube([(4.2, -3.9, a), (4.2, -3.1, b)], 0.06, YELLOW)
    box(3.8, -3.5, 9.2, 1.0, 1.0, 1.0, ORANGE)
    tube([(3.8, -3.5, 10.1), (-4.2, -3.5, 10.1)], 0.17, YELLOW)
    tube([(3.8, -3.5, 10.1), (4.7, -3.5, 10.1)], 0.17, YELLOW)
    tube([(3.8, -3.5, 11.2), (-3.4, -3.5, 10.2)], 0.05, DARK)
    tube([(3.8, -3.5, 10.1), (3.8, -3.5, 11.2)], 0.1, YELLOW)
    tube([(-2.6, -3.5, 10.1), (-2.6, -3.5, 6.8)], 0.05, DARK)
    box(-2.6, -3.5, 6.0, 2.2, 0.6, 0.8, RED, 0.04)
    for x in (-4.2, -3.0, -1.8):
        lathe(x, -4.2, 0.25, [(0, 0), (0.4, 0), (0.36, 0.08), (0.08, 0.9), (0, 0.9)], ORANGE, 16)


def airport():
    """A terminal, its tower and an airliner at the gate."""
    plinth(paint="#a9b3bb")
    hall = House(0, 3.0, 0.25, 9.6, 3.4, 2.0, WHITE, 0.2)
    for face in (hall.front, hall.side):
        with face:
            ribbon(face.width, 2.0, 1, posts=7, share=0.7)
    panel([(-4.9, 0), (4.9, 0), (4.9, 0.3), (2.4, 0.8), (-2.4, 0.8), (-4.9, 0.3)], 1.2, 3.7, BLUE, 0.06, z=2.2)
    cyl(-3.4, 3.2, 2.6, 0.65, 3.6, WHITE, 0.55)
    cyl(-3.4, 3.2, 6.1, 0.9, 1.0, "#4f97c8 glass", 1.25, 0.04, 16)
    cyl(-3.4, 3.2, 7.1, 1.35, 0.25, BLUE)
    ball(-3.4, 3.2, 7.6, 0.22, RED)
    with at(0.7, -1.9, 0.4, turn=-48, scale=2.25):
        things.plane()
    box(-4.3, 0, 0.22, 0.2, 8.0, 0.06, YELLOW, 0.01)


def seaport():
    """A quay with a gantry crane, containers and a ship."""
    box(0, 1.6, 0, 10, 6.8, 0.7, "#bfc5c9")
    box(0, -3.4, 0, 10, 3.2, 0.35, "#2f9fd0 gloss", 0.05)
    with at(0, -3.5, 0.1):
        prism([(-4.6, 0), (-3.6, -1.0), (3.9, -1.0), (4.3, -0.8), (4.3, 0.8), (3.9, 1.0), (-3.6, 1.0)], 0.1, 1.1, RED,
              0.08)
        box(3.1, 0, 1.1, 1.3, 1.7, 1.5, WHITE)
        box(3.1, -0.84, 1.9, 1.1, 0.08, 0.4, GLASS, 0.01)
        for i, paint in enumerate((YELLOW, BLUE, GREEN, ORANGE)):
            box(-2.7 + 1.25 * i, -0.4, 1.2, 1.15, 0.7, 0.65, paint, 0.03)
            box(-2.7 + 1.25 * i, 0.4, 1.2, 1.15, 0.7, 0.65 + 0.65 * (i % 2), (RED, TEAL, ORANGE, BLUE)[i], 0.03)
    for i in range(3):
        for k in range(2):
            for level in range(2 + (i + k) % 2):
                box(-2.8 + 2.5 * i, 2.6 + 1.3 * k, 0.7 + 0.85 * level, 2.3, 1.1, 0.82,
                    (RED, BLUE, YELLOW, GREEN, ORANGE, TEAL)[(i * 2 + k + level * 3) % 6], 0.03)
    for x in (-1.6, 1.6):
        for y in (-1.4, 1.0):
            box(x, y, 0.7, 0.3, 0.3, 5.8, ORANGE, 0.04)
    box(0, -1.6, 6.4, 0.5, 6.6, 0.4, ORANGE, 0.05)
    box(0, -0.2, 6.3, 3.6, 2.8, 0.3, ORANGE, 0.05)
    tube([(0, -3.4, 6.4), (0, -3.4, 4.0)], 0.05, DARK)
    box(0, -3.4, 3.2, 1.3, 0.8, 0.75, BLUE, 0.03)


def university():
    """Brick wings, a clock tower and a scholar's cap."""
    box(0, 0, 0, 10, 10, 0.25, GRASS)
    box(0, -3.2, 0.2, 1.6, 3.6, 0.1, STONE, 0.02)
    hall = House(0, 1.4, 0.25, 9.4, 5.4, 3.4, "#b4593f")
    hall.windows(6, 2, 3, size=(0.5, 0.62))
    gable(0, 1.4, 3.65, 5.4, 9.4, 1.7, "#54697e", 0.25, "#b4593f", 6, "x")
    tower = House(0, -0.9, 0.25, 2.8, 2.4, 6.2, "#c96a4c")
    tower.band(5.8, 0.4, WHITE)
    with tower.front:
        door(1.4, 1.2, 1.8, NAVY)
        panel(disc(0.75), -0.12, 0.16, WHITE, z=4.5, x=1.4)
        tube([(1.4, -0.18, 4.5), (1.4, -0.18, 5.0)], 0.05, DARK)
        tube([(1.4, -0.18, 4.5), (1.75, -0.18, 4.6)], 0.05, DARK)
    with tower.side:
        window(1.2, 3.9, 0.9, 1.2)
        window(1.2, 1.4, 0.9, 1.2)
    _sign(things.mortarboard, 0, -0.9, 6.4, 1.8)
    tree(-3.6, -3.2, 0.25, 1.2)
    tree(3.4, -3.4, 0.25, 1.1)


# Corporations


def hotel_group():
    """Three hotels of one house, in a row."""
    plinth()
    for x, y, h, paint, roof in ((-3.1, 1.2, 7.4, "#f1c27a", RED), (0.1, 0.9, 5.6, "#f7ead0", TEAL),
                                 (3.2, 0.6, 4.2, "#f2b28c", BLUE)):
        house = House(x, y, 0.25, 2.9, 6.6, h, paint)
        house.windows(2, round(h / 1.3), 4, size=(0.5, 0.55), lit=0.35)
        house.parapet(roof, 0.5)
        with house.front:
            awning(1.45, 2.6, 1.6, (roof, WHITE), 0.8, 0.4)
            door(1.45, 0.9, 1.1, GOLD)
        _sign(things.star_sign, x, y, h + 0.6, 1.2, paint="#ffd23c")
    hedge(0, -4.4, 0.25, 9.2, 0.6)


def telecom():
    """A mast with dishes that sends out waves."""
    plinth()
    house = House(0, 1.4, 0.25, 8.6, 6.2, 2.4, "#4a90d9")
    house.windows(5, 1, 3)
    house.parapet(WHITE, 0.35)
    for turn in (0, 90, 180, 270):
        with at(0, 1.2, 2.6, turn=turn + 45):
            tube([(1.5, 0, 0), (0.25, 0, 7.2)], 0.12, RED if turn % 180 else WHITE)
    for i in range(6):
        size = 1.5 - 0.2 * i
        with at(0, 1.2, 3.2 + 1.15 * i, turn=45):
            box(0, 0, 0, size * 1.35, size * 1.35, 0.1, RED if i % 2 else WHITE, 0.02)
    ball(0, 1.2, 10.0, 0.35, RED)
    with at(0, 1.2, 9.9, turn=45):
        for r in (1.1, 1.9):
            for start in (-38, 142):
                ring(0, 0, 0, r, 0.13, "#8fd4ff glow", True, part=(start, start + 76))
    dish(-2.9, 0.0, 2.8, 1.15, -10)
    dish(2.9, 0.0, 2.8, 1.15, 40)


def chain():
    """The same bright shop, three times over."""
    plinth()
    for x, y, h in ((-2.4, 2.3, 3.4), (2.5, 2.3, 3.4), (0, -2.4, 3.0)):
        unit = House(x, y, 0.25, 4.5, 4.2, h, WHITE)
        unit.parapet(BLUE, 0.7)
        with unit.front:
            shopfront(2.25, 4.0, 1.8, door_paint=RED, panes=3)
            awning(2.25, 4.3, 2.6, (BLUE, YELLOW), 0.8, 0.45)
        with unit.side:
            window(2.1, 0.8, 2.4, 1.2)
        _sign(things.cart, x, y, h + 0.4, 1.05)


def shipping():
    """A container ship at sea, loaded high."""
    box(0, 0, 0, 10, 10, 0.4, "#2b93c9 gloss", 0.15)
    with at(turn=90):
        prism([(-4.7, 0), (-3.4, -1.7), (4.0, -1.8), (4.5, -1.3), (4.5, 1.3), (4.0, 1.8), (-3.4, 1.7)], 0.3, 0.7, RED,
              0.1)
        prism([(-4.8, 0), (-3.4, -1.8), (4.0, -1.9), (4.6, -1.4), (4.6, 1.4), (4.0, 1.9), (-3.4, 1.8)], 0.95, 1.3,
              NAVY, 0.1)
        box(3.3, 0, 2.2, 1.5, 3.2, 3.6, WHITE)
        for z in (3.0, 4.0, 5.0):
            box(2.53, 0, z, 0.08, 2.7, 0.45, GLASS, 0.01)
            box(3.3, -1.62, z, 1.1, 0.08, 0.45, GLASS, 0.01)
        cyl(3.8, 0, 5.7, 0.45, 1.2, RED)
        paints = (ORANGE, BLUE, YELLOW, GREEN, RED, TEAL, WHITE)
        for i in range(5):
            for k in range(3):
                for level in range(2 + (i * 2 + k) % 2):
                    box(-2.95 + 1.18 * i, -1.15 + 1.15 * k, 2.2 + 0.95 * level, 1.1, 1.08, 0.9,
                        paints[(i * 3 + k * 2 + level) % 7], 0.03)
    for x, y in ((-4.0, 3.2), (3.9, -3.4), (-3.8, -3.6), (4.0, 2.6)):
        puff(x, y, 0.42, 1.2, 0.35, 0.12, WHITE, 1, 1)


def themepark():
    """A great wheel, a striped tent and a slide of rails."""
    box(0, 0, 0, 10, 10, 0.25, GRASS)
    with at(0.6, 1.2, 4.9, turn=45):
        for y in (-0.45, 0.45):
            ring(0, y, 0, 3.7, 0.13, WHITE, True)
            ring(0, y, 0, 2.3, 0.07, SKY, True)
            for a in range(0, 180, 30):
                with at(0, y, 0, roll=a):
                    tube([(-3.7, 0, 0), (3.7, 0, 0)], 0.06, WHITE)
            for hand in (-1, 1):
                tube([(0, y * 1.3, 0), (hand * 2.0, y * 2.6, -4.6)], 0.17, RED)
        ball(0, -0.5, 0, 0.45, YELLOW)
        for i in range(12):
            a = math.radians(30 * i + 15)
            x, z = 3.7 * math.cos(a), 3.7 * math.sin(a)
            puff(x, 0, z - 0.3, 0.9, 0.9, 0.85, (RED, YELLOW, BLUE, GREEN, PINK, ORANGE)[i % 6], 0.6, 0.8)
    for i in range(12):
        a, b = math.radians(30 * i), math.radians(30 * (i + 1))
        points = [(-2.6 + 1.5 * math.cos(c), -3.0 + 1.5 * math.sin(c), z) for z in (0.25, 1.5) for c in (a, b)]
        points += [(-2.6 + 1.8 * math.cos(c), -3.0 + 1.8 * math.sin(c), 1.45) for c in (a, b)] + [(-2.6, -3.0, 3.2)]
        sheet(points, ((0, 1, 3, 2), (4, 5, 6)), RED if i % 2 else WHITE)
    flag(-2.6, -3.0, 3.1, 1.2, YELLOW, 0.9)
    cyl(3.0, -3.2, 0.25, 1.3, 0.3, PURPLE)
    cyl(3.0, -3.2, 0.5, 0.12, 1.6, GOLD)
    lathe(3.0, -3.2, 1.9, [(0, 0), (1.5, 0), (1.45, 0.12), (0, 1.0)], PINK, 12)
    for i in range(5):
        a = 2 * math.pi * i / 5
        puff(3.0 + 0.9 * math.cos(a), -3.2 + 0.9 * math.sin(a), 1.05, 0.3, 0.45, 0.4, WHITE, 0.9, 0.9)


def carmaker():
    """A car works: cars on the line before a long hall."""
    plinth(paint="#bdc5cb")
    hall = House(0, 2.2, 0.25, 9.6, 5.2, 3.2, "#e6e9ec")
    hall.band(2.5, 0.5, RED)
    sawtooth(0, 2.2, 3.4, 9.6, 5.2, 1.5, 5, "#8fa6b8")
    with hall.front:
        box(4.8, -0.04, 0, 8.4, 0.2, 2.2, DARK)
    with hall.side:
        windows(5.2, 2.6, 3, 1)
    box(0, -2.7, 0.2, 9.8, 2.6, 0.35, SLATE, 0.05)
    for i, paint in enumerate((RED, "#e6e9ec", BLUE)):
        with at(-3.1 + 3.1 * i, -2.7, 0.5, turn=-90, scale=0.72):
            car(paint, "sedan", detail=i != 1)
    for x in (-1.5, 1.6):
        tube([(x, -0.9, 0.5), (x, -0.9, 2.4), (x - 0.2, -2.0, 2.6), (x - 0.3, -2.5, 1.9)], 0.17, ORANGE)
        ball(x, -0.9, 2.4, 0.28, ORANGE)
    chimney(-3.6, 4.0, 3.6, 3.4, 0.45, RED)


def fab():
    """A clean white plant with a chip as large as its roof."""
    plinth()
    hall = House(0, 0, 0.25, 9.6, 9.4, 2.6, WHITE, 0.25)
    for face in (hall.front, hall.side):
        with face:
            ribbon(face.width, 2.6, 1, "#45b1c0 glass", posts=6, share=0.46)
    for i in range(6):
        for hand in (-1, 1):
            box(-2.9 + 1.16 * i, hand * 3.7, 2.9, 0.5, 1.0, 0.25, GOLD, 0.04)
            box(hand * 3.7, -2.9 + 1.16 * i, 2.9, 1.0, 0.5, 0.25, GOLD, 0.04)
    box(0, 0, 2.85, 6.8, 6.8, 0.9, "#23805e", 0.15)
    box(0, 0, 3.7, 3.8, 3.8, 0.5, DARK, 0.12)
    for x, y in ((-1, -1), (1, -1), (1, 1), (-1, 1)):
        box(x * 0.8, y * 0.8, 4.15, 0.9, 0.9, 0.12, "#58e0d0 glow", 0.04)


def pharma():
    """A pharmaceutical plant with steel vessels and a giant capsule."""
    plinth()
    hall = House(0, 1.4, 0.25, 9.4, 6.4, 3.2, "#eef6f0")
    hall.windows(5, 2, 3, size=(0.66, 0.5))
    hall.parapet(GREEN)
    for x in (-3.6, -1.9, 3.4):
        tank(x, -3.2, 0.25, 0.78, 2.2)
    tube([(-3.6, -3.2, 2.9), (-3.6, -1.6, 3.2), (-3.6, -1.4, 2.4)], 0.12, GREEN)
    _sign(things.pill, 0, 1.2, 3.3, 2.5, paint=GREEN)


def cloud():
    """Rows of servers under a cloud."""
    plinth()
    hall = House(0, 0.4, 0.25, 9.2, 8.6, 3.0, "#3f4f9c")
    for face in (hall.front, hall.side):
        with face:
            for i in range(7):
                x = 0.85 + (face.width - 1.7) * i / 6
                box(x, -0.04, 0.35, 0.9, 0.2, 2.3, "#232c55", 0.04)
                for k in range(5):
                    box(x, -0.13, 0.55 + 0.42 * k, 0.62, 0.08, 0.14, ("#5ff0d0 glow", "#7db7ff glow")[(i + k) % 2],
                        0.01)
    hall.parapet("#7f8fe0", 0.3)
    _sign(things.cloud, 0, 0.4, 3.5, 2.9)


def natbank():
    """A domed hall of state with a flag and gold doors."""
    plinth()
    for i in range(3):
        box(0, 0, 0.25 + 0.25 * i, 9.8 - 0.5 * i, 9.8 - 0.5 * i, 0.25, "#e9e3d5", 0.04)
    hall = House(0, 0.5, 1.0, 8.0, 7.4, 3.2, "#f3ecdc")
    for face in (hall.front, hall.side):
        with face:
            for i in range(6):
                column(0.5 + (face.width - 1.0) * i / 5, -0.45, 0, 3.2, 0.3, WHITE)
            windows(face.width, 3.2, 5, 1, low=0.6, high=0.6, size=(0.4, 0.9), sill=False)
    box(0, 0.2, 4.2, 9.0, 8.4, 0.5, WHITE)
    cyl(0, 0.4, 4.7, 2.7, 1.5, "#f3ecdc")
    for i in range(16):
        a = 2 * math.pi * i / 16
        cyl(2.75 * math.cos(a), 0.4 + 2.75 * math.sin(a), 4.7, 0.17, 1.4, WHITE, sides=10)
    cyl(0, 0.4, 6.1, 3.0, 0.25, WHITE)
    dome(0, 0.4, 6.3, 2.7, GOLD, 0.85)
    flag(0, 0.4, 8.5, 2.2, RED, 1.5)


def cardnet():
    """A tower of glass behind a bank card."""
    plinth()
    tower = House(0, 1.4, 0.25, 7.4, 5.8, 6.4, "#1f7f5a")
    with tower.front:
        curtain(7.4, 6.4, 6, 6, "#5fd0a0 glass")
    with tower.side:
        curtain(5.8, 6.4, 5, 6, "#43b386 glass")
    tower.parapet(WHITE)
    with at(0.5, -2.1, 0.5, turn=24):
        with at(0, 0, 2.6, roll=8, tilt=-8):
            panel(rounded(7.4, 4.6, 0.5), -0.15, 0.35, "#2b5fd0 gloss", 0.09)
            box(0, -0.14, 0.9, 7.3, 0.14, 0.7, NAVY, 0.0)
            box(-2.3, -0.17, -0.3, 1.2, 0.14, 0.9, GOLD, 0.06)
            for i in range(4):
                box(-2.35 + 1.3 * i, -0.17, -1.45, 1.0, 0.12, 0.34, WHITE, 0.04)
            for x, paint in ((2.0, RED), (2.75, YELLOW)):
                panel(disc(0.6), -0.25 - 0.05 * (x > 2.5), 0.1, paint, 0.02, x=x, z=-1.2)


def exchange():
    """A bourse: columns below, a bull market above."""
    plinth()
    box(0, 0, 0.25, 9.8, 9.6, 0.35, "#ded7ea")
    hall = House(0, 0.8, 0.6, 8.6, 7.4, 3.6, "#8d74d8")
    with hall.front:
        for i in range(6):
            column(0.6 + 1.48 * i, -0.8, 0, 3.6, 0.34)
        door(4.3, 1.6, 2.4, GOLD)
    with hall.side:
        windows(7.4, 3.6, 5, 1, size=(0.45, 0.85))
    box(0, 0.1, 4.2, 9.4, 9.0, 0.5, WHITE)
    box(0, 0.3, 4.7, 8.2, 7.8, 0.4, "#ded7ea")
    with at(0, 0.4, 5.1, turn=45):
        for i, (low, high, up) in enumerate(((0.2, 1.3, 1), (0.7, 1.9, 1), (0.9, 2.0, 0), (1.2, 2.9, 1),
                                             (2.2, 3.9, 1))):
            x = -2.4 + 1.2 * i
            tube([(x, 0, low), (x, 0, high + 0.6)], 0.07, WHITE)
            box(x, 0, low + 0.2, 0.75, 0.5, high - low, GREEN if up else RED, 0.06)


def gigafactory():
    """A very long roof of solar panels with batteries before it."""
    plinth()
    hall = House(0, 1.2, 0.25, 9.8, 7.4, 2.4, WHITE)
    hall.band(1.7, 0.4, GREEN)
    with hall.side:
        windows(7.4, 1.8, 5, 1)
    hall.parapet(WHITE, 0.25)
    for i in range(4):
        for k in range(3):
            with at(-3.5 + 2.35 * i, -0.9 + 2.2 * k, 2.9, tilt=18):
                box(0, 0, 0, 2.1, 1.7, 0.12, "#2450a0 gloss", 0.03)
                for d in (-0.5, 0.5):
                    box(d, 0, 0.02, 0.05, 1.6, 0.12, "#a8c4ee", 0.0)
                box(0, 0, 0.02, 2.0, 0.05, 0.12, "#a8c4ee", 0.0)
    for i in range(4):
        _sign(things.battery, -3.5 + 2.3 * i, -3.6, 0.25, 1.35)


def spaceco():
    """A rocket on its pad, held by a red gantry."""
    plinth(paint="#b4bcc3")
    cyl(0.4, -0.4, 0.25, 3.0, 0.6, SLATE)
    ring(0.4, -0.4, 0.86, 2.5, 0.1, YELLOW)
    with at(0.4, -0.4, 0.75, turn=45, scale=3.3):
        things.rocket()
    for x in (-3.0, -2.0):
        for y in (2.0, 3.0):
            tube([(x, y, 0.25), (x, y, 8.2)], 0.13, RED)
    for i in range(7):
        z = 0.4 + 1.1 * i
        tube([(-3.0, 2.0, z), (-2.0, 2.0, z + 1.1)], 0.07, RED)
        tube([(-2.0, 2.0, z), (-2.0, 3.0, z + 1.1)], 0.07, RED)
        box(-2.5, 2.5, z + 1.0, 1.2, 1.2, 0.1, RED, 0.02)
    tube([(-2.0, 2.0, 5.6), (-0.4, 0.4, 5.6)], 0.16, WHITE)
    hut = House(3.2, 3.4, 0.25, 2.8, 2.4, 1.6, WHITE)
    hut.windows(2, 1, 2)
    hut.parapet(BLUE, 0.25)
    dish(-3.4, -3.4, 0.25, 1.1, 0)


# Stage and screen


def theater():
    """A playhouse with a red curtain and the two masks."""
    plinth()
    hall = House(0, 1.0, 0.25, 9.2, 7.6, 4.6, "#efe2c6")
    hall.band(4.2, 0.4, GOLD, 0.2)
    with hall.front:
        box(4.6, -0.05, 0.1, 6.2, 0.2, 3.8, GOLD, 0.08)
        box(4.6, -0.12, 0.2, 5.6, 0.2, 3.4, "#4a1020", 0.04)
        for i in range(5):
            for hand in (-1, 1):
                cyl(4.6 + hand * (1.0 + 0.42 * i), -0.3, 0.15, 0.24, 3.4, "#b8283a", sides=14)
        for hand in (-1, 1):
            column(4.6 + hand * 3.8, -0.5, 0, 4.2, 0.36)
        box(4.6, -0.9, 0, 5.0, 1.6, 0.15, RED, 0.04)
    with hall.side:
        windows(7.6, 4.6, 4, 2, size=(0.45, 0.62))
    pediment(0, 0.8, 4.85, 9.6, 8.4, 1.4, "#efe2c6", "#b8283a")
    _sign(things.masks, 0, -0.4, 5.6, 2.2)


def record_label():
    """A record as tall as the house."""
    plinth()
    house = House(0, 1.4, 0.25, 9.0, 6.6, 3.4, "#e56f3c")
    house.windows(4, 1, 3, size=(0.7, 0.6))
    house.parapet(DARK)
    with at(-0.2, 0.6, 6.3, turn=45):
        panel(disc(3.0, 48), -0.12, 0.3, "#23262c gloss", 0.05)
        for r in (1.5, 2.0, 2.5):
            ring(0, -0.13, 0, r, 0.03, "#5a6069", True, sides=6)
        panel(disc(1.05), -0.18, 0.2, YELLOW, 0.03)
        panel(disc(0.18), -0.24, 0.2, DARK, 0.02)
    _sign(things.note, 2.8, -3.2, 0.25, 1.5, paint=PURPLE)


def talent():
    """An agency for stars: a walk of fame to a golden star."""
    plinth()
    house = House(0, 1.2, 0.25, 8.6, 6.8, 4.6, "#9168d0")
    house.windows(4, 2, 3, size=(0.62, 0.66), low=0.8)
    house.parapet(GOLD)
    with house.front:
        door(4.3, 1.6, 1.8, GOLD, glass=LIT)
    box(0, -3.4, 0.24, 1.9, 3.0, 0.08, RED, 0.01)
    for hand in (-1, 1):
        for y in (-4.4, -3.2):
            cyl(hand * 1.4, y, 0.25, 0.09, 0.9, GOLD, sides=10)
            ball(hand * 1.4, y, 1.2, 0.15, GOLD, sides=10)
        tube(curve([(hand * 1.4, -4.4, 1.0), (hand * 1.4, -3.8, 0.72), (hand * 1.4, -3.2, 1.0)]), 0.06, RED)
    _sign(things.star_sign, 0, 1.0, 4.9, 2.6, paint="#ffc928 gloss")


def arena():
    """An oval hall with beams of light and a stage."""
    plinth()
    with at(0, 0, 0.25, scale=(1, 0.94, 1)):
        lathe(0, 0, 0, [(0, 0), (4.6, 0), (4.95, 2.4), (4.8, 2.9), (4.3, 2.9), (3.0, 1.1), (0, 1.1)], "#3a7fc8", 56)
        ring(0, 0, 2.85, 4.55, 0.24, WHITE)
        for level, (r, z) in enumerate(((3.2, 1.4), (3.6, 1.9), (4.0, 2.4))):
            ring(0, 0, z, r, 0.22, (RED, YELLOW, RED)[level])
        for i in range(28):
            a = 2 * math.pi * i / 28
            with at(4.75 * math.cos(a), 4.75 * math.sin(a), 0.4, turn=math.degrees(a) - 90):
                box(0, 0, 0, 0.62, 0.24, 1.6, "#8fd0f2 glass", 0.04)
    box(-1.2, 1.4, 1.3, 3.4, 2.2, 0.5, DARK)
    for x in (-2.8, 0.4):
        tube([(x, 2.2, 1.5), (x, 2.2, 5.2)], 0.13, SILVER)
    tube([(-2.8, 2.2, 5.2), (0.4, 2.2, 5.2)], 0.16, SILVER)
    for i, paint in enumerate((PINK, YELLOW, "#58d8f4")):
        x = -2.3 + 1.1 * i
        lathe(x, 2.0, 1.8, [(0, 0), (0.85, 0), (0.1, 3.3), (0, 3.3)], f"{paint} glow", 18)
    _sign(things.microphone, 0.9, -0.8, 1.3, 1.9)


def studio():
    """Sound stages and a clapper board."""
    plinth()
    for x, paint in ((-2.5, "#f0cf7a"), (2.5, "#f7e3b0")):
        hall = House(x, 1.6, 0.25, 4.7, 6.4, 3.0, paint)
        outline = [(2.5 * math.cos(math.radians(a)), 1.5 * math.sin(math.radians(a))) for a in range(0, 181, 15)]
        panel(outline, 1.6 - 3.4, 6.8, "#8f9aa5", 0.05, x=x, z=3.2)
        with hall.front:
            box(2.35, -0.05, 0, 2.8, 0.2, 2.4, DARK)
        with hall.side:
            windows(6.4, 3.0, 3, 1)
    _sign(things.clapper, -0.2, -1.6, 3.6, 2.2)
    with at(-2.9, -3.6, 0.25, turn=-90, scale=0.6):
        car(BLUE, "wagon")
    tube([(3.2, -3.5, 0.25), (3.2, -3.5, 2.0)], 0.08, DARK)
    with at(3.2, -3.5, 2.0, turn=45):
        box(0, 0, 0, 0.6, 1.0, 0.7, DARK)


def streamer():
    """A platform's tower with a great play button."""
    plinth()
    base = House(0, 1.2, 0.25, 9.2, 7.0, 3.2, "#2a2f3c")
    for face in (base.front, base.side):
        with face:
            for i in range(5):
                x = 1.0 + (face.width - 2.0) * i / 4
                for k in range(2):
                    box(x, -0.04, 0.45 + 1.3 * k, (face.width - 1.0) / 5 - 0.2, 0.16, 1.1,
                        ("#f2587a glow", "#5cc7f2 glow", "#f6c445 glow", "#72d68a glow")[(i * 3 + k * 2) % 4], 0.05)
    base.parapet(ORANGE, 0.3)
    _sign(things.play, 0, 1.0, 3.7, 2.9, paint=ORANGE)


# Sport and prestige


def golf_course():
    """A green by a pond, sand and the club house."""
    box(0, 0, 0, 10, 10, 0.3, "#6fbb45")
    puff(0.2, -1.0, 0.3, 6.4, 5.4, 0.5, "#8fd65c", 1, 1)
    puff(-3.3, -3.2, 0.28, 2.6, 1.9, 0.35, "#f3dfa0", 1, 1)
    puff(3.4, -3.2, 0.3, 2.4, 2.4, 0.12, "#3fb0e0 gloss", 1, 1)
    club = House(-1.6, 3.4, 0.3, 4.8, 2.3, 1.5, WHITE)
    gable(-1.6, 3.4, 1.8, 2.3, 4.8, 1.2, "#3f7f4d", 0.3, WHITE, 5, "x")
    club.windows(4, 1, 1)
    cyl(0.7, -1.2, 0.4, 0.09, 5.4, WHITE, sides=12)
    with at(0.7, -1.2, 0, turn=45):
        panel([(0.08, 3.9), (2.7, 4.85), (0.08, 5.8)], -0.07, 0.14, RED, 0.03)
    cyl(0.7, -1.2, 0.5, 0.3, 0.06, DARK, edge=0.0)
    ball(-0.9, -2.4, 0.85, 0.4, WHITE)
    tree(3.4, 3.3, 0.3, 1.5)
    tree(2.2, 4.1, 0.3, 1.1)
    tree(4.3, 1.4, 0.3, 1.0)


def esports():
    """A games arena with a controller on top."""
    plinth()
    hall = House(0, 0.6, 0.25, 9.2, 8.2, 3.4, "#2c2250", 0.3)
    for face in (hall.front, hall.side):
        with face:
            for i, paint in enumerate(("#b06bff glow", "#4fe0ff glow", "#ff5fa8 glow")):
                box(face.width / 2, -0.05, 0.7 + 0.75 * i, face.width - 0.9, 0.14, 0.2, paint, 0.03)
            box(face.width / 2, -0.12, 0.1, 3.0, 0.2, 2.3, "#191432", 0.06)
            box(face.width / 2, -0.18, 0.5, 2.4, 0.16, 1.5, "#6fd0ff glow", 0.05)
    hall.parapet(PURPLE, 0.3)
    _sign(things.gamepad, 0, 0.6, 3.6, 2.7, paint="#8a5cf0")


def stable():
    """Loose boxes round a yard, a horseshoe and a horse."""
    box(0, 0, 0, 10, 10, 0.25, GRASS)
    box(0.8, -1.6, 0.2, 7.4, 5.6, 0.12, "#dcc08c", 0.03)
    barn = House(0, 2.8, 0.25, 9.4, 3.2, 2.3, "#a5623a")
    gable(0, 2.8, 2.55, 3.2, 9.4, 1.6, "#3f5b50", 0.3, "#a5623a", 6, "x")
    with barn.front:
        for i in range(4):
            box(1.4 + 2.2 * i, -0.04, 0, 1.4, 0.2, 1.9, WHITE)
            box(1.4 + 2.2 * i, -0.1, 0.08, 1.2, 0.2, 0.9, "#3f5b50", 0.03)
            box(1.4 + 2.2 * i, -0.1, 1.05, 1.2, 0.16, 0.75, DARK, 0.03)
    _sign(things.horseshoe, 0, 2.2, 3.9, 1.8, paint=GOLD)
    with at(0.4, -1.8, 0.3, turn=20, scale=1.25):
        _horse()
    fence(0.6, -4.5, 0.25, 8.4, h=0.9)
    fence(4.6, -1.6, 0.25, 5.8, h=0.9, along="y")


def _horse(paint="#8a4f2a", mane="#3a241a"):
    """A horse that looks left."""
    puff(0, 0, 1.35, 1.9, 0.75, 0.85, paint, 0.8, 0.8)
    tube([(-0.7, 0, 1.5), (-1.15, 0, 2.3)], 0.26, paint, taper=0.8)
    with at(-1.35, 0, 2.4, roll=-32):
        puff(0, 0, 0, 0.85, 0.36, 0.42, paint, 0.8, 0.8)
    for hand in (-1, 1):
        lathe(-1.08, hand * 0.12, 2.55, [(0, 0), (0.07, 0), (0, 0.26)], paint, 8)
    tube([(-0.55, 0, 1.85), (-0.98, 0, 2.6)], 0.13, mane)
    tube(curve([(0.9, 0, 1.55), (1.2, 0, 1.3), (1.22, 0, 0.7)]), 0.12, mane, taper=0.5)
    for x in (-0.68, 0.68):
        for y in (-0.22, 0.22):
            tube([(x, y, 1.1), (x, y, 0.1)], 0.13, paint, taper=0.7)
            cyl(x, y, 0, 0.13, 0.16, mane, sides=12)


def resort():
    """An island of palms, huts and a lagoon."""
    box(0, 0, 0, 10, 10, 0.35, "#35b8d4 gloss", 0.15)
    puff(0, 0.6, 0.3, 9.0, 8.0, 1.0, "#f5e1a8", 1, 1)
    puff(-0.2, 1.4, 0.6, 6.2, 5.0, 0.9, "#7ccb5a", 1, 1)
    for x, y, s in ((-1.6, 1.4, 1.0), (1.4, 1.6, 1.15)):
        with at(x, y, 0.9, scale=s):
            box(0, 0, 0, 2.0, 1.8, 1.3, "#f7efdc")
            box(-0.2, -0.92, 0.0, 0.6, 0.1, 1.0, WOOD, 0.02)
            lathe(0, 0, 1.2, [(0, 0), (1.7, 0), (1.65, 0.15), (0.9, 0.9), (0, 1.6)], "#d9a04e", 12)
    palm(-3.0, 1.0, 0.7, 1.5, -0.5)
    palm(3.2, 0.6, 0.7, 1.45, 0.5)
    palm(0, 3.4, 0.8, 1.7, 0.2)
    for x, paint in ((-1.6, RED), (1.3, YELLOW)):
        cyl(x, -2.0, 0.6, 0.06, 1.5, WHITE, sides=8)
        lathe(x, -2.0, 1.9, [(0, 0.05), (1.0, 0), (0, 0.5)], paint, 10)
        box(x + 0.2, -2.6, 0.62, 0.6, 1.2, 0.16, WHITE, 0.05)
    with at(3.2, -3.9, 0.35, turn=35):
        prism([(-1.1, 0), (-0.4, -0.4), (0.8, -0.4), (0.8, 0.4), (-0.4, 0.4)], 0, 0.3, WHITE, 0.05)
        tube([(0, 0, 0.3), (0, 0, 2.0)], 0.05, WOOD)
        panel([(0.05, 0.5), (0.95, 0.5), (0.05, 1.95)], -0.03, 0.06, RED, 0.01)


def stockcar():
    """An oval track with a car at speed and a chequered flag."""
    box(0, 0, 0, 10, 10, 0.25, GRASS)
    with at(0, 0, 0.2):
        prism([(3.0 * (1 if math.cos(a) > 0 else -1) * 0.35 + 3.75 * math.cos(a), 4.2 * math.sin(a)) for a in
               [2 * math.pi * i / 48 for i in range(48)]], 0, 0.22, "#565d66", 0.05)
        prism([(3.0 * (1 if math.cos(a) > 0 else -1) * 0.35 + 1.9 * math.cos(a), 2.2 * math.sin(a)) for a in
               [2 * math.pi * i / 48 for i in range(48)]], 0.05, 0.24, LEAF, 0.05)
    stand = [(0, 0), (1.8, 0), (1.8, 2.4), (1.2, 2.4), (1.2, 1.8), (0.6, 1.8), (0.6, 1.2), (0, 1.2)]
    with at(-4.2, 4.8, 0.25, turn=0):
        with at(turn=90):
            panel([(-a, b) for a, b in stand], -8.4, 8.4, "#e9e4da", 0.04)
    for i in range(16):
        for k in range(3):
            ball(-3.9 + 0.52 * i, 3.35 + 0.6 * k, 1.65 + 0.6 * k, 0.2,
                 (RED, BLUE, YELLOW, GREEN, WHITE)[(i * 2 + k) % 5], sides=8)
    with at(0.4, -3.0, 0.5, turn=-90, scale=1.15):
        car(ORANGE, "coupe", trim=YELLOW)
    with at(2.6, 1.0, 0.4, turn=45):
        cyl(0, 0, 0, 0.1, 5.6, SILVER, sides=10)
        for i in range(5):
            for k in range(4):
                box(0.35 + 0.5 * i, 0, 3.5 + 0.5 * k, 0.5, 0.12, 0.5, WHITE if (i + k) % 2 else DARK, 0.0)


def _stadium(wall, seats, field, roof=WHITE):
    """The bowl that the ball games share."""
    plinth()
    outline = rounded(9.8, 9.8, 2.6)
    inner = rounded(5.6, 5.6, 1.2)
    prism(outline, 0.25, 1.4, wall, 0.08)
    for i in range(5):
        size = 9.6 - 0.75 * i
        with at(0, 0, 0):
            _rim(rounded(size, size, 2.5 - 0.25 * i), rounded(size - 0.9, size - 0.9, 2.2 - 0.25 * i), 1.5,
                 2.0 - 0.34 * i,
                 seats if i % 2 == 0 else roof)
    prism(inner, 1.5, 0.2, field, 0.05)


def _rim(outer, inner, z, h, paint):
    """A closed wall between two outlines."""
    count = len(outer)
    points = [(*p, level) for rim, level in ((outer, z), (outer, z + h), (inner, z + h), (inner, z)) for p in rim]
    faces = [(k * count + i, k * count + (i + 1) % count, (k + 1) * count + (i + 1) % count, (k + 1) * count + i)
             for k in range(3) for i in range(count)]
    sheet(points, faces, paint)


def baseball():
    """A ball park with its diamond."""
    _stadium(BRICK, "#2f5f9f", "#5fb347")
    with at(0, 0, 1.7, turn=45):
        prism([(-1.7, -1.7), (1.7, -1.7), (1.7, 1.7), (-1.7, 1.7)], 0, 0.08, "#d0925a", 0.02)
        prism([(-1.15, -1.15), (1.15, -1.15), (1.15, 1.15), (-1.15, 1.15)], 0.03, 0.1, "#6cc24a", 0.02)
        for x, y in ((-1.5, -1.5), (1.5, -1.5), (1.5, 1.5), (-1.5, 1.5)):
            box(x, y, 0.08, 0.4, 0.4, 0.1, WHITE, 0.02)
    for x, y in ((-4.3, 4.3), (4.3, 4.3), (-4.3, -2.6)):
        _floodlight(x, y)
    _sign(things.baseball, 1.6, -1.6, 1.9, 1.55)


def _floodlight(x, y, h=6.0):
    """A mast of stadium lights."""
    cyl(x, y, 0.3, 0.12, h, SILVER, sides=10)
    with at(x, y, h + 0.2, turn=45):
        box(0, 0, 0, 1.3, 0.25, 0.9, SLATE, 0.05)
        for i in range(3):
            for k in range(2):
                ball(-0.4 + 0.4 * i, -0.14, 0.24 + 0.42 * k, 0.15, "#fff6c8 glow", sides=10)


def fash_maison():
    """A fashion house in rose and cream with a gown on show."""
    plinth(paint="#efe3e3")
    house = House(0, 1.2, 0.25, 8.8, 7.0, 5.0, "#f6dfe4")
    house.windows(4, 2, 3, size=(0.45, 0.75), frame=GOLD, low=0.5)
    hip(0, 1.2, 5.25, 8.8, 7.0, 1.7, "#4b4452", over=0.2, flat=0.7)
    with house.front:
        shopfront(4.4, 7.6, 2.0, frame=GOLD, door_paint=DARK, panes=5, glass="#f7b9cf glass")
        awning(4.4, 8.0, 2.6, (PINK, WHITE), 0.9, 0.5)
    _sign(things.gown, 0, 0.9, 6.9, 2.1)


def basketball():
    """A hall whose roof is the ball."""
    plinth()
    hall = House(0, 0, 0.25, 9.6, 9.4, 2.6, "#54374f", 0.4)
    for face in (hall.front, hall.side):
        with face:
            ribbon(face.width, 2.6, 1, "#f7b267 glass", posts=6, share=0.6, margin=0.6)
    hall.parapet(ORANGE, 0.3)
    cyl(0, 0, 2.9, 4.1, 0.5, WHITE)
    with at(0, 0, 3.3, scale=(1, 1, 0.85)):
        dome(0, 0, 0, 3.9, ORANGE)
        for turn in (0, 90):
            with at(turn=turn + 20):
                ring(0, 0, 0, 3.92, 0.12, DARK, True, part=(0, 180))
        for hand in (-1, 1):
            path = []
            for i in range(25):
                a = math.pi * i / 24
                x = hand * (1.5 + 1.2 * (1 - math.sin(a)) ** 2)
                y = -3.92 * math.cos(a)
                y = max(-math.sqrt(max(0, 3.92 ** 2 - x * x)), min(math.sqrt(max(0, 3.92 ** 2 - x * x)), y))
                path.append((x, y, math.sqrt(max(0.0, 3.92 ** 2 - x * x - y * y))))
            with at(turn=20):
                tube(path, 0.12, DARK)


def skyscraper():
    """The tallest tower of the city, in three steps to a spire."""
    plinth(8.4, 8.4)
    z = 0.25
    for w, h, glass in ((7.0, 4.6, "#5f9fd8 glass"), (5.6, 4.6, "#6dadde glass"), (4.0, 3.8, "#86bfe8 glass")):
        part = House(0, 0, z, w, w, h, "#48688f")
        for face in (part.front, part.side):
            with face:
                curtain(w, h, round(w * 0.8), round(h * 1.1), glass)
        part.parapet(WHITE, 0.25)
        z += h
    lathe(0, 0, z, [(0, 0), (1.5, 0), (0.8, 1.0), (0.25, 1.6), (0.1, 3.4), (0, 3.5)], GOLD, 4)


def art_museum():
    """White galleries in steps, with a picture as tall as a wall."""
    plinth()
    low = House(0, 0.6, 0.25, 9.4, 8.4, 2.6, "#f5f2f7")
    low.parapet(WHITE, 0.2)
    high = House(-1.2, 1.6, 2.85, 6.2, 5.4, 2.4, "#d9cdea")
    high.parapet(WHITE, 0.2)
    with low.side:
        ribbon(8.4, 2.6, 1, posts=5, share=0.6)
    with low.front:
        door(4.7, 1.8, 1.9, GOLD, glass=GLASS)
        for x, paint in ((1.6, "#e0568a"), (7.8, "#2f9f9f")):
            box(x, -0.06, 0.2, 1.2, 0.14, 2.2, paint, 0.03)
    _sign(things.picture, -0.4, 0.4, 5.4, 2.2)
    with at(3.4, -3.0, 2.9, turn=45):
        ring(0, 0, 0.9, 0.7, 0.2, RED, True)


def gp_team():
    """A pit garage with a single-seater."""
    plinth(paint="#9aa3ab")
    hall = House(0, 2.4, 0.25, 9.6, 4.8, 3.0, WHITE)
    hall.band(2.3, 0.7, RED)
    hall.parapet(RED, 0.25)
    with hall.front:
        for i in range(3):
            box(1.7 + 3.1 * i, -0.05, 0, 2.6, 0.2, 2.1, DARK)
    with hall.side:
        windows(4.8, 2.3, 3, 1)
    with at(0.2, -2.6, 0.25, turn=-62, scale=1.55):
        _racer(RED)
    for i in range(6):
        box(-4.5 + 0.5 * (i % 2), -4.75 + 0.5 * i, 0.23, 0.5, 0.5, 0.06, DARK if i % 2 else WHITE, 0.0)
    _sign(things.tyre, -2.4, 2.2, 3.4, 1.2)
    _sign(things.trophy, 1.9, 2.2, 3.4, 1.4)


def _racer(paint, trim=WHITE):
    """An open-wheeled racing car, front towards -y."""
    with at(turn=90):
        panel([(-2.7, 0.12), (-2.6, 0.3), (-1.0, 0.5), (-0.2, 0.62), (0.5, 0.72), (0.9, 1.1), (1.3, 1.05), (2.2, 0.5),
               (2.2, 0.14)],
              -0.33, 0.66, f"{paint} gloss", 0.12)
        box(0.6, 0, 0.14, 1.9, 1.5, 0.5, f"{paint} gloss", 0.16)
        box(-2.45, 0, 0.12, 0.5, 2.0, 0.1, trim, 0.03)
        box(2.3, 0, 0.95, 0.45, 1.7, 0.1, trim, 0.03)
        for y in (-0.8, 0.8):
            box(2.3, y, 0.4, 0.5, 0.08, 0.75, paint, 0.03)
        ball(0.25, 0, 0.92, 0.23, YELLOW, sides=18)
        tube(curve([(-0.25, 0, 0.6), (0.05, -0.3, 1.08), (0.55, -0.3, 1.08)]), 0.05, DARK)
        tube(curve([(-0.25, 0, 0.6), (0.05, 0.3, 1.08), (0.55, 0.3, 1.08)]), 0.05, DARK)
        for x, r in ((-1.65, 0.42), (1.6, 0.48)):
            tube([(x, -0.9, r), (x, 0.9, r)], 0.05, DARK)
            for y in (-0.95, 0.95):
                with at(x, y, r):
                    panel(disc(r, 28), -0.22, 0.44, "#262a30", 0.08)
                    panel(disc(r * 0.55, 20), -0.25, 0.5, SILVER, 0.03)
                    ring(0, -0.23, 0, r * 0.78, 0.03, YELLOW, True, sides=6)


def gridiron():
    """A stadium with a striped field and the oval ball."""
    _stadium("#46618c", "#d8392f", "#57ad45")
    for i in range(5):
        box(0, -2.2 + 1.1 * i, 1.68, 4.8, 0.1, 0.05, WHITE, 0.0)
    for y in (-2.4, 2.4):
        with at(0, y, 1.7):
            tube([(0, 0, 0), (0, 0, 0.9)], 0.09, YELLOW)
            tube([(-0.8, 0, 2.4), (-0.8, 0, 0.9), (0.8, 0, 0.9), (0.8, 0, 2.4)], 0.08, YELLOW)
    for x, y in ((-4.3, 4.3), (4.3, 4.3), (-4.3, -2.6)):
        _floodlight(x, y)
    _sign(things.pigskin, 1.5, -1.5, 1.9, 1.6)


def vault():
    """A strongroom: a round door of steel and bars of gold."""
    plinth(paint="#b9bdc2")
    hall = House(0, 1.0, 0.25, 8.8, 7.4, 5.4, "#7f8a96", 0.3)
    hall.band(4.7, 0.4, GOLD)
    with hall.front:
        with at(4.4, 0, 2.6):
            panel(disc(2.2, 48), -0.2, 0.3, "#5a646e", 0.06)
            panel(disc(1.85, 48), -0.45, 0.4, SILVER, 0.08)
            for i in range(8):
                a = 2 * math.pi * i / 8
                panel(disc(0.14, 14), -0.55, 0.14, GOLD, 0.03, x=1.5 * math.cos(a), z=1.5 * math.sin(a))
            ring(0, -0.7, 0, 0.7, 0.11, GOLD, True)
            for a in (0, 60, 120):
                with at(0, -0.7, 0, roll=a):
                    tube([(-0.95, 0, 0), (0.95, 0, 0)], 0.08, GOLD)
    with hall.side:
        for i in range(4):
            box(1.3 + 1.6 * i, -0.04, 0.6, 0.5, 0.18, 3.6, "#6a747f", 0.06)
    hall.parapet("#6a747f", 0.3)
    with at(0, 0.8, 5.9, turn=45, scale=1.7):
        things.ingots(3)


def pres_legacy():
    """A rotunda in a park: the founder's trust for a hundred years."""
    box(0, 0, 0, 10, 10, 0.25, "#86c05e")
    box(0, -3.4, 0.2, 1.8, 3.2, 0.1, "#efe9da", 0.02)
    for i in range(3):
        cyl(0, 0.6, 0.25 + 0.26 * i, 4.0 - 0.3 * i, 0.28, "#efe9da", edge=0.03, sides=56)
    cyl(0, 0.6, 1.0, 2.3, 3.2, "#d8e2d6")
    for i in range(14):
        a = 2 * math.pi * i / 14
        column(2.95 * math.cos(a), 0.6 + 2.95 * math.sin(a), 1.0, 3.2, 0.24)
    cyl(0, 0.6, 4.2, 3.4, 0.5, "#efe9da", sides=56)
    dome(0, 0.6, 4.7, 3.0, "#6f9f8c", 0.8, 48)
    cyl(0, 0.6, 7.0, 0.5, 0.6, WHITE)
    with at(0, 0.6, 7.6, turn=45, scale=0.8):
        things.star_sign()
    for x in (-3.6, 3.6):
        pine(x, -3.4, 0.25, 1.3, "#3f8f56")


def colony():
    """Domes on red ground, a rocket and a greenhouse."""
    box(0, 0, 0, 10, 10, 0.35, "#c4603c", 0.15)
    for x, y, r in ((-4.0, -4.0, 0.5), (4.1, -1.4, 0.4), (-4.2, 4.0, 0.7)):
        ball(x, y, 0.4, r, "#a64a2c", 0.7, 9)
    for x, y, r, glass in ((-1.5, -1.2, 2.7, True), (2.6, -2.6, 1.5, False), (-2.9, 2.7, 1.5, False)):
        cyl(x, y, 0.3, r + 0.15, 0.5, WHITE)
        if glass:
            cyl(x, y, 0.75, r - 0.2, 0.1, LEAF)
            dome(x, y, 0.78, r, "#9adcf4 glass", 0.85)
            for turn in range(0, 180, 36):
                with at(x, y, 0.78, turn=turn, scale=(1, 1, 0.85)):
                    ring(0, 0, 0, r + 0.02, 0.07, WHITE, True, part=(0, 180))
        else:
            dome(x, y, 0.78, r, WHITE, 0.8)
            for a in (-90, -45, 0):
                with at(x, y, 1.2, turn=a + 90):
                    panel(disc(0.3), -r - 0.02, 0.3, "#ffd27a glow", 0.03)
    tube([(-0.6, -1.9, 0.8), (2.0, -2.5, 0.8)], 0.5, WHITE, sides=18)
    tube([(-2.2, 0.4, 0.8), (-2.7, 1.8, 0.8)], 0.5, WHITE, sides=18)
    with at(2.6, 2.2, 0.35, turn=45, scale=2.6):
        things.rocket(WHITE, ORANGE)


# The apex and the landmarks


def fusion_grid():
    """A ring of plasma held between great coils."""
    plinth(paint="#aebbc2")
    cyl(0, 0, 0.25, 4.7, 0.9, "#24606a", sides=64)
    ring(0, 0, 1.2, 4.4, 0.16, "#e9eef0")
    ring(0, 0, 3.4, 3.0, 0.72, "#66f0ff glow", sides=24)
    ring(0, 0, 3.4, 3.0, 0.5, "#ffffff glow", sides=20)
    for i in range(10):
        with at(turn=36 * i + 18):
            with at(3.0, 0, 3.4):
                ring(0, 0, 0, 1.25, 0.24, ORANGE if i % 2 else "#e9eef0", True)
            box(3.0, 0, 1.0, 0.5, 0.8, 1.3, SLATE, 0.06)
    cyl(0, 0, 1.0, 0.9, 4.6, "#e9eef0")
    for z in (2.0, 3.2, 4.4):
        ring(0, 0, z, 0.92, 0.12, "#66f0ff glow")
    dome(0, 0, 5.55, 0.95, TEAL)


def grand_strip():
    """A mile of lights: wheel, pyramid and towers."""
    plinth(paint="#6b5a78")
    lathe(-2.6, 2.4, 0.25, [(0, 0), (3.0, 0), (0, 4.4)], GOLD, 4)
    for x, y, w, h, paint, light in ((1.2, 3.0, 2.2, 7.6, "#7d3f94", "#ff8fd8 glow"),
                                     (3.7, 2.4, 1.9, 5.8, "#2f4f9f", "#79dcff glow"),
                                     (3.5, -0.6, 2.0, 4.4, "#b8324f", "#ffd36a glow")):
        tower = House(x, y, 0.25, w, w, h, paint)
        for face in (tower.front, tower.side):
            with face:
                for i in range(round(h / 0.7)):
                    box(w / 2, -0.04, 0.5 + 0.66 * i, w * 0.78, 0.12, 0.26, light, 0.03)
        ball(x, y, h + 0.7, 0.55, light)
    with at(-1.3, -2.0, 3.0, turn=45):
        ring(0, 0, 0, 2.3, 0.2, "#ff6fb8 glow", True)
        for a in range(0, 180, 30):
            with at(roll=a):
                tube([(-2.3, 0, 0), (2.3, 0, 0)], 0.06, WHITE)
        for hand in (-1, 1):
            tube([(0, 0.3, 0), (hand * 1.3, 0.6, -2.7)], 0.14, WHITE)
        for i in range(12):
            a = math.radians(30 * i)
            ball(2.3 * math.cos(a), -0.1, 2.3 * math.sin(a), 0.28, ("#ffe27a glow", "#7de8ff glow")[i % 2], sides=12)
    _sign(things.chips_stack, 2.4, -3.5, 0.25, 1.2)
    for x in (-4.3, -4.3):
        palm(x, -3.9, 0.25, 1.1)


def genome_works():
    """A double helix in a hall of glass."""
    plinth()
    cyl(0, 0, 0.25, 4.7, 1.5, "#e7f3ee", sides=56)
    for i in range(20):
        a = 2 * math.pi * i / 20
        with at(4.7 * math.cos(a), 4.7 * math.sin(a), 0.6, turn=math.degrees(a) - 90):
            box(0, 0, 0, 0.9, 0.16, 0.8, "#4fb59a glass", 0.04)
    ring(0, 0, 1.75, 4.5, 0.14, GREEN)
    for i in range(6):
        a = math.radians(60 * i + 30)
        dome(3.2 * math.cos(a), 3.2 * math.sin(a), 1.7, 0.8, "#8fe0c4 glass")
    with at(0, 0, 1.7, turn=20, scale=3.3):
        things.helix("#2fa58a", ORANGE, 1.25, 2.3)


def quantum_core():
    """A golden core hanging in a cube of light."""
    plinth(paint="#aab4d4")
    base = House(0, 0, 0.25, 9.2, 9.2, 1.3, "#26386f", 0.2)
    for face in (base.front, base.side):
        with face:
            ribbon(face.width, 1.3, 1, "#58b8ff glow", posts=9, share=0.4, frame="#26386f")
    size = 3.1
    for x in (-size, size):
        for y in (-size, size):
            tube([(x, y, 1.5), (x, y, 7.6)], 0.2, "#e8eefc")
    for z in (1.6, 7.6):
        tube([(-size, -size, z), (size, -size, z), (size, size, z), (-size, size, z)], 0.2, "#e8eefc", True)
    for z, r in ((6.9, 2.1), (6.0, 1.75), (5.1, 1.4), (4.2, 1.05)):
        cyl(0, 0, z, r, 0.2, GOLD)
        for i in range(8):
            a = 2 * math.pi * i / 8
            if z > 4.5:
                tube([(r * 0.75 * math.cos(a), r * 0.75 * math.sin(a), z),
                      (r * 0.7 * math.cos(a), r * 0.7 * math.sin(a), z - 0.8)], 0.06, GOLD)
    ball(0, 0, 3.1, 0.95, "#6ff0ff glow")
    ring(0, 0, 3.1, 1.5, 0.1, GOLD)


def world_exchange():
    """A globe over the floor where everything is traded."""
    plinth()
    for i in range(3):
        cyl(0, 0, 0.25 + 0.5 * i, 4.8 - 0.7 * i, 0.52, "#dfe8f0" if i % 2 else "#4d8fc4", edge=0.05, sides=56)
    for i in range(10):
        a = 2 * math.pi * i / 10
        column(3.1 * math.cos(a), 3.1 * math.sin(a), 1.7, 2.4, 0.28)
    cyl(0, 0, 4.1, 3.5, 0.45, WHITE, sides=56)
    with at(0, 0, 3.9, turn=45, scale=2.35):
        things.globe("#2f86d8", GREEN)


def starport():
    """Landing rings round a tower, and a ship about to leave."""
    plinth(paint="#b8a78c")
    cyl(0.9, -0.9, 0.25, 3.9, 0.8, "#7a5a2f", sides=56)
    cyl(0.9, -0.9, 1.0, 3.6, 0.12, SLATE, sides=56)
    for r in (1.7, 2.9):
        ring(0.9, -0.9, 1.14, r, 0.08, "#ffd36a glow")
    with at(0.9, -0.9, 1.5, turn=45):
        lathe(0, 0, 0.2, [(0, 0), (0.9, 0), (1.35, 0.8), (1.25, 2.2), (0.7, 3.6), (0, 4.6)], "#eef2f4")
        lathe(0, 0, 3.3, [(0, 0), (0.98, 0), (0.58, 0.8), (0, 1.65)], ORANGE)
        for turn in (20, 140, 260):
            with at(turn=turn):
                panel([(0.9, 0.3), (2.4, -0.4), (2.4, 0.5), (1.2, 2.0)], -0.12, 0.24, ORANGE, 0.06)
        with at(0, -1.24, 2.2):
            panel(disc(0.42), -0.1, 0.3, "#6fd0ff glow", 0.04)
    cyl(-3.2, 3.2, 0.25, 0.75, 6.2, "#e9e2d4", 0.5)
    cyl(-3.2, 3.2, 6.3, 0.7, 0.7, GLASS, 1.5)
    cyl(-3.2, 3.2, 7.0, 1.6, 0.3, ORANGE)
    for i in range(3):
        dome(-3.6 + 0.2 * i, -2.4 - 0.9 * i + 0.9, 0.25, 0.7, "#e9e2d4")


def weather_works():
    """Machines that make the weather: sun, cloud, rain and lightning."""
    plinth(paint="#b4c4c8")
    hall = House(0, 0.4, 0.25, 9.2, 8.4, 2.2, "#4f8797", 0.25)
    hall.windows(6, 1, 5)
    hall.parapet(WHITE, 0.3)
    for x in (-2.9, 2.9):
        cyl(x, 0.4, 2.5, 0.9, 1.7, "#e5ecee", 0.6)
        ring(x, 0.4, 4.2, 0.62, 0.12, TEAL)
    with at(-1.6, 2.0, 7.4, turn=45):
        ball(0, 0, 0, 1.35, "#ffc928 glow")
        for i in range(10):
            a = math.radians(36 * i)
            tube([(1.7 * math.cos(a), 0, 1.7 * math.sin(a)), (2.25 * math.cos(a), 0, 2.25 * math.sin(a))], 0.14,
                 "#ffc928 glow")
    with at(0.5, 0, 4.9, turn=45, scale=2.2):
        things.cloud()
    with at(0.5, 0, 0, turn=45):
        for x, z in ((-1.9, 4.4), (-1.1, 4.0), (1.3, 4.4), (2.0, 4.0)):
            lathe(x, -0.3, z, [(0, 0), (0.17, 0.14), (0.14, 0.32), (0, 0.62)], "#3fb2f0 gloss", 14)
        with at(0.2, -0.6, 2.8, scale=1.0):
            things.bolt()


def auction_house():
    """A sale room with a hammer as tall as a house."""
    plinth()
    hall = House(0, 1.2, 0.25, 9.2, 7.0, 3.8, "#d6b066")
    hall.band(3.4, 0.4, WHITE, 0.2)
    with hall.front:
        for i in range(4):
            column(1.2 + 2.27 * i, -0.6, 0, 3.4, 0.32)
        door(4.6, 1.5, 2.3, "#7d2f2f", glass=LIT)
    with hall.side:
        windows(7.0, 3.8, 4, 1, size=(0.5, 0.8))
    box(0, 0.6, 4.0, 9.6, 8.6, 0.35, WHITE)
    _sign(things.gavel, 0, 0.6, 4.3, 2.7)


def world_network():
    """A lattice ball that joins dishes and masts."""
    plinth()
    hall = House(0, 0, 0.25, 9.2, 9.0, 2.0, "#dceaf1", 0.25)
    for face in (hall.front, hall.side):
        with face:
            ribbon(face.width, 2.0, 1, "#2f93b8 glass", posts=6, share=0.55)
    hall.parapet(TEAL, 0.25)
    cyl(0, 0, 2.3, 1.3, 0.9, SLATE, 0.8)
    with at(0, 0, 5.9, turn=20, tilt=15):
        ball(0, 0, 0, 2.45, "#2f8fc0 gloss")
        for turn in range(0, 180, 30):
            with at(turn=turn):
                ring(0, 0, 0, 2.55, 0.08, "#c9f4ff glow", True)
        for z in (-1.4, 0, 1.4):
            ring(0, 0, z, math.sqrt(2.55 ** 2 - z * z), 0.08, "#c9f4ff glow")
        for i in range(9):
            a, up = 2.4 * i, -0.8 + 0.2 * i
            r = 2.6 * math.sqrt(1 - up * up)
            ball(r * math.cos(a), r * math.sin(a), 2.6 * up, 0.25, ORANGE, sides=12)
    dish(-3.4, -3.2, 2.5, 1.0, 0)
    dish(3.4, -3.2, 2.5, 1.0, 40)


def marque():
    """A house of fine cars: the hypercar turns on a golden plate."""
    plinth(paint="#cfc6c6")
    hall = House(0, 2.4, 0.25, 9.4, 4.6, 4.4, "#6f1f2e")
    with hall.front:
        curtain(9.4, 4.2, 5, 2, "#f0c8a0 glass", GOLD)
    with hall.side:
        curtain(4.6, 4.2, 3, 2, "#e2b088 glass", GOLD)
    hall.parapet(GOLD, 0.35)
    cyl(0, -2.2, 0.25, 2.7, 0.35, GOLD, sides=56)
    cyl(0, -2.2, 0.55, 2.5, 0.1, WHITE, sides=56)
    with at(0, -2.2, 0.65, turn=-50, scale=1.15):
        car("#c4182c", "hyper", trim="#e8b23c")
    _sign(things.crown, 0, 2.2, 4.9, 2.1)


def seven_star():
    """A sail of glass above the sea, with seven stars."""
    box(0, 0, 0, 10, 10, 0.35, "#33b0cf gloss", 0.15)
    cyl(0, 0.3, 0.2, 4.3, 0.6, "#f0dfb0", sides=48)
    sail = [(-3.0, 0), (2.4, 0), (2.3, 2.6), (1.7, 5.4), (0.5, 8.0), (-1.2, 10.0), (-3.0, 11.0)]
    with at(0.3, 0.3, 0.7, turn=45):
        panel(sail, -1.3, 2.6, "#f7f3ea", 0.12)
        for i in range(9):
            z = 0.9 + 1.0 * i
            right = next(a[0] + (b[0] - a[0]) * (z - a[1]) / (b[1] - a[1]) for a,
                         b in zip(sail[1:], sail[2:]) if a[1] <= z <= b[1])
            box((right - 2.7) / 2, -1.28, z, right + 2.7 - 0.3, 0.14, 0.55, "#3f9fd0 glass", 0.03)
        tube([(-3.0, 0, 10.8), (-3.0, 0, 12.2)], 0.1, GOLD)
        for i in range(7):
            with at(-3.0 + 1.0 * i, -2.6, 0.1 + 0.5 * math.sin(math.pi * i / 6), scale=0.5):
                things.star_sign("#ffc928")
    palm(-3.2, -1.6, 0.7, 1.0)
    palm(3.2, 2.2, 0.7, 1.0)


def android_works():
    """A hall that builds its own workers."""
    plinth(paint="#b3bcc4")
    hall = House(0, 2.6, 0.25, 9.6, 4.4, 3.4, "#5f6f82")
    hall.windows(6, 1, 2, glass="#63e0d8 glow", size=(0.7, 0.6), low=1.0)
    hall.parapet(ORANGE, 0.35)
    with at(0.1, -0.6, 0.25, turn=45):
        for hand in (-1, 1):
            box(0.65 * hand, 0, 0, 0.9, 1.2, 0.5, DARK, 0.14)
            box(0.65 * hand, 0.1, 0.4, 0.65, 0.65, 1.5, "#dfe7ee", 0.18)
            tube([(1.45 * hand, 0, 4.0), (2.1 * hand, 0, 3.2), (2.2 * hand, -0.5, 2.2)], 0.32, "#dfe7ee", sides=18)
            ball(2.2 * hand, -0.55, 2.0, 0.42, ORANGE)
        box(0, 0, 1.8, 2.8, 1.6, 2.6, "#f2f5f7", 0.35)
        panel(disc(0.5), -0.9, 0.2, "#63e0d8 glow", 0.04, z=3.3)
        with at(0, 0, 4.3, scale=1.35):
            things.robot("#f2f5f7")
    for x in (-3.9, 3.9):
        box(x, -3.9, 0.25, 1.2, 1.2, 1.0, "#d9a566", 0.04)


# The homes of people who live in the city: wall, roof, door, storeys, and what stands beside them.
_HOMES = (
    (CREAM, RED, BLUE, 1, "tree"), (WHITE, BLUE, YELLOW, 1, "hedge"), ("#f2b28c", "#4d8f6b", WHITE, 1, "pine"),
    ("#cfe3ee", "#5b6675", RED, 2, "tree"), ("#f5d98f", BRICK, TEAL, 1, "car"),
          ("#e9c7d5", "#7d5577", WHITE, 2, "hedge"),
    ("#b9d8b0", "#80573a", ORANGE, 1, "pool"), (WHITE, "#3f5b78", RED, 2, "car"),
          ("#e5a07a", "#5b4038", CREAM, 2, "pine"),
    ("#f6f3ec", "#d9822b", BLUE, 2, "pool"), ("#a9c9dd", "#b5443a", WHITE, 2, "tree"),
          ("#efe0c0", "#3f7f6b", PURPLE, 2, "hedge"),
)


def _home(wall, roof, door_paint, storeys, beside):
    """A family house in its garden."""
    box(0, 0, 0, 7.6, 7.6, 0.25, GRASS)
    box(-1.5, -2.6, 0.2, 0.9, 2.4, 0.08, STONE, 0.02)
    h = 2.0 * storeys + 0.2
    house = House(-0.5, 0.9, 0.25, 5.2, 4.2, h, wall)
    if storeys == 2 and beside in ("hedge", "pine"):
        hip(-0.5, 0.9, h + 0.25, 5.2, 4.2, 1.8, roof, 0.4)
    else:
        gable(-0.5, 0.9, h + 0.25, 4.2, 5.2, 2.0, roof, 0.35, wall, 7, "x")
    with house.front:
        door(1.6, 0.95, 1.6, door_paint)
        window(3.8, 0.65, 1.3, 1.0)
        if storeys == 2:
            for x in (1.6, 3.8):
                window(x, 2.65, 1.1, 1.0)
        box(1.6, -0.5, 1.85, 1.7, 1.0, 0.14, roof, 0.04)
    with house.side:
        for level in range(storeys):
            for x in (1.1, 3.1):
                window(x, 0.65 + 2.0 * level, 1.0, 1.0)
    box(0.9, 2.0, h + 1.0, 0.6, 0.6, 1.7, BRICK, 0.04)
    fence(0, -3.6, 0.25, 7.2, h=0.5)
    if beside == "tree":
        tree(2.9, -2.4, 0.25, 1.25)
    elif beside == "pine":
        pine(3.0, -2.2, 0.25, 1.35)
    elif beside == "hedge":
        hedge(3.3, -0.3, 0.25, 0.6, 6.4, 0.8)
        bush(2.0, -2.4, 0.25, 1.1, PINK)
    elif beside == "pool":
        box(1.9, -2.4, 0.2, 2.6, 1.5, 0.14, WHITE, 0.05)
        box(1.9, -2.4, 0.27, 2.2, 1.1, 0.1, "#46c4dc gloss", 0.02)
    else:
        box(2.4, -2.1, 0.2, 1.6, 3.0, 0.08, "#9aa3ab", 0.02)
        with at(2.4, -2.0, 0.3, scale=0.62):
            car(door_paint, "hatch")


PICTURES = {f"house_{i:02d}": (lambda home=home: _home(*home)) for i, home in enumerate(_HOMES)}
