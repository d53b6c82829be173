"""The casino's games, warm and golden: a little too good to be true. Pages show a wide strip from each one's middle."""
import math
import random

import gaming
import slots as reels
from creatures import horse
from forms import at, ball, box, cyl, dome, panel, prism, puff, ring, rounded, tube
from gaming import card, machine, money, pile
from parts import CREAM, WHITE
from people import person
from stage import backdrop, frame_shot, studio
from treasures import GOLD, SATIN_GOLD

FOLDER = "casino"
FELT = {"green": "#0f7a48", "red": "#a3142c", "blue": "#16407e"}
VIEWS = {
    "hero": ((0, -21, 3.5), (0, 0, 3.0), 40), "slots": ((0.6, -13.2, 3.1), (0, 0, 1.75), 42),
    "roulette": ((-0.2, -10.6, 8.4), (0.5, 0.25, -0.1), 42), "blackjack": ((0, -10.0, 7.6), (0, 0.45, 0), 44),
    "baccarat": ((0.6, -9.4, 6.4), (0, 0.2, 0.1), 46), "poker": ((0, -11.4, 5.4), (0, 0, 0.85), 45),
    "racing": ((-1.2, -15.5, 2.7), (0, 0, 1.75), 42),
}


def frame(key):
    studio()
    frame_shot(1280, 400, *VIEWS[key])


def _glow(count, x, y, z, seed=3, size=0.16):
    """Soft lights far behind, as a lens sees them."""
    chance = random.Random(seed)
    for _ in range(count):
        ball(chance.uniform(-x, x), y + chance.uniform(-1, 1), chance.uniform(*z), size * chance.uniform(0.5, 1.6),
             chance.choice(("#ffd678 glow", "#ffb648 glow", "#fff0c0 glow", "#ff8f4a glow")), sides=16)


def _table(felt):
    """A gaming table that fills the picture."""
    backdrop("#7a2e14", "#c87a24")
    box(0, 0, -0.5, 40, 30, 0.5, felt, 0.0)
    _glow(60, 16, 14, (0.5, 6))


def _line(way, paint="#ffd76a", r=0.035, z=0.012):
    tube([(x, y, z) for x, y in way], r, paint, True, 8)


def hero():
    """The great hall: columns, machines, tables and a shower of gold."""
    backdrop("#ffd98a", "#e08a24")
    box(0, 0, -0.4, 90, 60, 0.4, "#8a2a1c", 0.0)
    prism([(-2.2, -16), (2.2, -16), (1.7, 12), (-1.7, 12)], 0, 0.03, "#d8182c", 0.0)
    for hand in (-1, 1):
        prism([(2.2 * hand, -16), (2.45 * hand, -16), (1.9 * hand, 12), (1.7 * hand, 12)], 0, 0.04, GOLD, 0.0)
    box(0, 12.5, 0, 60, 0.5, 12, "#b5521f", 0.0)
    for i in range(-5, 6):
        x = 3.4 * i
        if i == 0:
            continue
        panel([(1.25 * math.cos(math.radians(a)), 3.6 + 1.25 * math.sin(math.radians(a))) for a in range(0, 181, 15)] +
              [(-1.25, 0), (1.25, 0)], 12.0, 0.6, "#ffd27a glow", 0.05, x=x)
        cyl(x + 1.7 * (1 if i < 0 else -1), 11.6, 0, 0.34, 6.2, SATIN_GOLD)
    panel([(1.9 * math.cos(math.radians(a)), 3.4 + 1.9 * math.sin(math.radians(a))) for a in range(0, 181, 12)] +
          [(-1.9, 0), (1.9, 0)], 11.9, 0.7, "#ffd670 glow", 0.05)
    for hand in (-1, 1):
        for i, paint in enumerate(("#c2187a", "#5a2ad0", "#d8182c")):
            with at(hand * (4.2 + 1.2 * i), 3.2 - 2.6 * i, 0, turn=hand * -34, scale=1.28):
                machine(paint, (reels.seven, reels.cherry, reels.diamond)[i:] + (reels.seven, reels.cherry)[:i])
    for x, y, z, s in ((0, 5.5, 6.2, 1.25), (-8.6, 5.0, 6.3, 0.9), (8.6, 5.0, 6.3, 0.9)):
        for k, (r, drop) in enumerate(((1.5, 0.0), (1.05, -0.42), (0.6, -0.8))):
            ring(x, y, z + drop * s, r * s, 0.07, GOLD)
            for i in range(14 - 3 * k):
                a = 2 * math.pi * i / (14 - 3 * k)
                ball(x + r * s * math.cos(a), y + r * s * math.sin(a), z + (drop + 0.16) * s, 0.13 * s, "#fff3c8 glow",
                     sides=12)
    for hand, who in ((-1, "officer"), (1, "partner")):
        person(who, 2.7 * hand, -3.4, 0, 1.45, -hand * 20, (20, 115) if hand < 0 else (115, 20), 1.6)
    chance = random.Random(4)
    for _ in range(150):
        with at(chance.uniform(-11, 11), chance.uniform(-5, 4), chance.uniform(0.3, 6.5), chance.uniform(0, 180),
                chance.uniform(0, 180)):
            cyl(0, 0, 0, 0.13, 0.04, GOLD, edge=0.01, sides=16)
    for hand in (-1, 1):
        money(hand * 9.4, -5.2, 0, 170, 5, 2.2, 0.2)


def slots():
    """Five machines in a row that all pay at once."""
    backdrop("#ffb64a", "#a3341c")
    box(0, 0, -0.4, 60, 40, 0.4, "#7a1f2a", 0.0)
    _glow(90, 14, 9, (0.4, 7))
    rows = (("#1668c8", reels.bell, reels.bell, reels.bell), ("#d0208a", reels.cherry, reels.cherry, reels.cherry),
            ("#d8182c", reels.seven, reels.seven, reels.seven),
            ("#5a2ad0", reels.diamond, reels.diamond, reels.diamond),
            ("#0f8a5a", reels.club, reels.club, reels.club))
    for i, (paint, *symbols) in enumerate(rows):
        far = abs(i - 2)
        with at(2.65 * (i - 2), 0.35 * far ** 1.5 - (0.5 if i == 2 else 0), 0, turn=-7 * (i - 2),
                scale=1.16 if i == 2 else 1.05):
            machine(paint, symbols)
    money(0, -2.1, 0, 260, 3, 1.9, 0.15)
    money(-4.6, -1.6, 0, 90, 6, 1.0, 0.15)
    money(4.6, -1.6, 0, 90, 7, 1.0, 0.15)


def roulette():
    """The wheel turns; the chips have been set."""
    _table(FELT["green"])
    with at(-2.7, 0.5, 0, scale=1.42):
        gaming.wheel()
    for i in range(12):
        for k in range(3):
            x, y = 1.05 + 0.78 * i, -1.15 + 0.98 * k
            box(x, y, -0.02, 0.7, 0.9, 0.04, ("#d8182c", "#1c222d")[(i + k) % 2], 0.0)
    _line(((0.6, -1.72), (10.1, -1.72), (10.1, 1.36), (0.6, 1.36)))
    for x, y, count, paint in ((1.05, -0.2, 5, "#f2a516"), (2.6, 0.8, 3, "#1668c8"), (3.4, -1.15, 7, "#d0208a"),
                               (4.95, -0.2, 4, "#f2a516"), (2.2, -1.6, 2, "#12a04c"), (5.7, 0.85, 6, "#7d3fe0"),
                               (-6.6, -0.9, 9, "#f2a516"), (-7.6, -0.3, 6, "#d8182c"), (-7.1, -1.7, 4, "#1668c8")):
        with at(x, y, 0.02):
            pile(count, paint)


def blackjack():
    """An ace and a crown: twenty-one."""
    _table(FELT["green"])
    tube([(6.4 * math.cos(math.radians(a)), 4.9 + 6.4 * math.sin(math.radians(a)) * 0.8, 0.01)
          for a in range(200, 341, 5)], 0.05, "#ffd76a")
    for x, y, turn, lift, what in ((-0.75, -0.35, 11, 0, ("spade", 1)), (0.62, -0.5, -7, 0.05, ("heart", "crown"))):
        with at(x, y, lift, turn=turn, scale=1.22):
            card(*what)
    for x, y, turn, back in ((-0.9, 2.5, 4, None), (0.85, 2.5, -3, "#b3122a")):
        with at(x, y, 0, turn=turn):
            card("club", 6, back)
    for x, y, count, paint in ((3.0, -0.7, 8, "#f2a516"), (4.05, -0.2, 12, "#d8182c"), (3.85, -1.3, 5, "#1668c8"),
                               (5.0, -0.9, 9, "#1c222d"), (-3.2, -0.5, 6, "#1668c8"), (-4.3, -0.1, 10, "#f2a516"),
                               (-4.1, -1.2, 4, "#d0208a"), (-5.3, -0.7, 7, "#d8182c")):
        with at(x, y, 0):
            pile(count, paint)


def baccarat():
    """Two hands face each other, blue against red; the shoe stands ready."""
    _table(FELT["red"])
    for hand, ground, cards in ((-1, FELT["blue"], (("heart", 3), ("club", 6))),
                                (1, "#d98a14", (("spade", 8), ("diamond", 1)))):
        prism(rounded(4.1, 2.9, 0.5), 0, 0.02, ground, 0.0, 2.35 * hand, -0.1)
        _line([(2.35 * hand + x, y - 0.1) for x, y in rounded(4.1, 2.9, 0.5)])
        for i, what in enumerate(cards):
            with at(2.35 * hand + 0.92 * (2 * i - 1), -0.1, 0.04, turn=(4, -5)[i], scale=1.12):
                card(*what)
    with at(6.6, 1.2, 0, turn=-28):
        box(0, 0, 0, 1.7, 2.4, 0.2, "#2a1612 gloss", 0.06)
        with at(tilt=-14):
            box(0, 0.3, 0.2, 1.6, 1.8, 1.0, "#3a1c14 gloss", 0.12)
            box(0, 0.3, 1.18, 1.3, 1.5, 0.05, GOLD, 0.02)
        with at(0, -1.2, 0.12, tilt=9):
            card(back="#16407e")
    for x, y, count, paint in ((-5.6, -0.2, 12, "#f2a516"), (-6.6, 0.4, 9, "#1c222d"), (-6.4, -0.9, 6, "#f2a516"),
                               (5.5, -1.2, 7, "#1668c8"), (6.5, -1.4, 4, "#f2a516"), (0, 0.9, 5, "#12a04c")):
        with at(x, y, 0.02):
            pile(count, paint)


def poker():
    """A royal fan of hearts over a mountain of chips."""
    _table(FELT["blue"])
    for i, what in enumerate((1, "crown", "crown", 9, 8)):
        with at(-2.7, -1.0, 0.05, tilt=62, turn=6):
            with at(turn=34 - 17 * i):
                with at(0, 1.35, 0.05 * i):
                    card("heart", what)
    chance = random.Random(8)
    paints = ("#f2a516", "#d8182c", "#1c222d", "#12a04c", "#7d3fe0", "#1aa6c8")
    for row in range(5):
        for i in range(7):
            x, y = 1.1 * (i - 3 + 0.5 * (row % 2)), 0.93 * (row - 2)
            far = math.hypot(0.62 * x, 0.95 * y)
            count = round(11 * (1.1 - 0.5 * far) * chance.uniform(0.75, 1.1))
            with at(2.9 + x, 0.9 + y, 0, turn=chance.uniform(0, 60)):
                if count > 0:
                    pile(count, chance.choice(paints), seed=i)
    for x, y in ((-6.6, 1.7), (-1.2, 3.1)):
        for i in range(2):
            with at(x + 0.7 * i, y, 0.05 * i, turn=10 - 16 * i):
                card(back="#b3122a")
    for i, (x, y) in enumerate(((-5.9, -0.4), (-7.1, 0.0), (-6.7, -1.3))):
        with at(x, y, 0):
            pile(5 + 3 * i, paints[i])


def _jockey(silk, cap):
    """A rider crouched over the neck."""
    puff(-0.1, 0, 2.0, 0.8, 0.42, 0.42, silk, 0.9, 0.9)
    ball(-0.52, 0, 2.3, 0.19, "#e8b48c", sides=18)
    dome(-0.5, 0, 2.32, 0.22, cap)
    box(-0.7, 0, 2.3, 0.2, 0.26, 0.04, cap, 0.01)
    for hand in (-1, 1):
        tube([(-0.35, 0.2 * hand, 2.05), (-0.62, 0.22 * hand, 1.82), (-0.95, 0.1 * hand, 1.85)], 0.075, silk)
        tube([(0.2, 0.2 * hand, 1.9), (-0.2, 0.36 * hand, 1.62), (0.12, 0.36 * hand, 1.2)], 0.1, "#fffdf6")
        puff(0.05, 0.36 * hand, 1.12, 0.3, 0.14, 0.16, "#1c1a20", 0.8, 0.8)


def racing():
    """Neck and neck before a golden stand."""
    backdrop("#ffe3a0", "#f0933a", low=0.3)
    box(0, 0, -0.5, 300, 120, 0.5, "#c98a4c", 0.0)
    box(0, 30, -0.48, 300, 46, 0.55, "#7ab04a", 0.0)
    for i in range(-16, 17):
        cyl(2.0 * i, 4.4, 0, 0.06, 1.0, WHITE, sides=8)
    box(0, 4.4, 0.96, 70, 0.14, 0.14, WHITE, 0.03)
    chance = random.Random(9)
    for row in range(5):
        box(0, 13 + 1.2 * row, 0, 44, 1.2, 0.9 + 0.75 * row, "#d98f52", 0.02)
        for i in range(74):
            x = -21.5 + 0.59 * i + chance.uniform(-0.1, 0.1)
            ball(x, 12.9 + 1.2 * row, 1.2 + 0.75 * row, 0.23, chance.choice(("#e8504a", "#f2c04a", "#4a8fd0", CREAM,
                                                                             "#7d55c7", "#3f9f6a")), 1.3, 10)
            ball(x, 12.85 + 1.2 * row, 1.62 + 0.75 * row, 0.15, chance.choice(("#f0c8a0", "#a86a44", "#e8b48c")),
                 sides=10)
    box(0, 19, 6.4, 46, 7, 0.3, "#fff0cc", 0.05)
    for x in (-21, -7, 7, 21):
        cyl(x, 16.5, 0, 0.16, 6.4, WHITE, sides=10)
    runners = ((-3.9, -0.9, "#8a4f2a", "#2a1a14", "#e0263a", WHITE),
               (-0.2, -2.2, "#4a2c1e", "#17100d", "#ffc92e", "#1668c8"),
               (3.6, -1.2, "#d8d2c8", "#f6f2ea", "#8a3ff0", "#ffd23e"),
               (-7.0, 0.9, "#2c2422", "#100c0b", "#12a04c", WHITE),
               (0.8, 1.6, "#b5713a", "#f0dcb8", "#1668c8", "#ff5fa0"),
               (7.0, 0.8, "#6a3a22", "#1f1512", "#ff8a2a", WHITE))
    for x, y, coat, mane, silk, cap in runners:
        with at(x, y, 0.12, scale=1.12):
            horse(coat, mane, "gallop", neck=0.35)
            _jockey(silk, cap)
            box(0.1, 0, 1.5, 0.5, 0.62, 0.12, WHITE, 0.04)
        for _ in range(9):
            ball(x + chance.uniform(0.8, 2.4), y + chance.uniform(-0.3, 0.3), chance.uniform(0, 0.35),
                 chance.uniform(0.06, 0.2), "#e0b07a", sides=10)
