"""Cards, chips, wheels and machines of the casino. Cards lie flat with their face up, their foot towards -y."""
import math
import random

from forms import at, ball, box, cyl, heart, lathe, panel, prism, ring, rounded, star
from treasures import GOLD, PLATINUM, SATIN_GOLD

RED_SUIT, BLACK_SUIT = "#d8182c", "#1c222d"


def spade(size=1.0):
    """The outline of a spade."""
    lobe = [(0.5 + 0.5 * math.cos(math.radians(a)), -0.3 + 0.5 * math.sin(math.radians(a)))
            for a in range(-118, 50, 14)]
    right = [(0.42, -1.12), (0.17, -0.86), (0.12, -0.6), *lobe, (0.44, 0.56), (0, 1.15)]
    return [(size * x, size * y) for x, y in right] + [(-size * x, size * y) for x, y in reversed(right[:-1])]


def club(size=1.0):
    """The outline of a club."""
    lobes = []
    for cx, cy, first, last in ((0.56, -0.2, -118, 62), (0, 0.58, -28, 208), (-0.56, -0.2, 118, 298)):
        lobes += [(cx + 0.52 * math.cos(math.radians(a)), cy + 0.52 * math.sin(math.radians(a)))
                  for a in range(first, last + 1, 12)]
    way = [(0.42, -1.12), (0.16, -0.84), (0.12, -0.56), *lobes, (-0.12, -0.56), (-0.16, -0.84), (-0.42, -1.12)]
    return [(size * x, size * y) for x, y in way]


def lozenge(size=1.0):
    """The outline of a diamond among the suits."""
    return [(0, -1.15 * size), (0.82 * size, 0), (0, 1.15 * size), (-0.82 * size, 0)]


SUITS = {"spade": (spade, BLACK_SUIT), "club": (club, BLACK_SUIT), "heart": (heart, RED_SUIT),
         "diamond": (lozenge, RED_SUIT)}
PIPS = {1: [(0, 0, 0.62)], 2: [(0, 0.62, 0.25), (0, -0.62, 0.25)], 3: [(0, y, 0.24) for y in (-0.66, 0, 0.66)],
        5: [(x, y, 0.22) for x in (-0.34, 0.34) for y in (-0.62, 0.62)] + [(0, 0, 0.22)],
        6: [(x, y, 0.22) for x in (-0.34, 0.34) for y in (-0.62, 0, 0.62)],
        8: [(x, y, 0.18) for x in (-0.36, 0.36) for y in (-0.7, -0.24, 0.24, 0.7)],
        9: [(x, y, 0.17) for x in (-0.36, 0.36) for y in (-0.7, -0.24, 0.24, 0.7)] + [(0, 0, 0.17)]}


def card(suit="spade", count=1, back=None):
    """A playing card, 1.5 wide and 2.1 high; with `back` it shows its patterned back in that colour."""
    prism(rounded(1.5, 2.1, 0.16), 0, 0.045, "#fffdf7 enamel", 0.012)
    if back:
        prism(rounded(1.3, 1.9, 0.1), 0.02, 0.035, back, 0.004)
        prism(rounded(1.12, 1.72, 0.08), 0.03, 0.03, "#f7dfa0", 0.004)
        prism(rounded(1.06, 1.66, 0.07), 0.035, 0.03, back, 0.004)
        prism(lozenge(0.52), 0.04, 0.03, "#f7dfa0", 0.004)
        prism(lozenge(0.36), 0.045, 0.03, back, 0.004)
        return
    outline, paint = SUITS[suit]
    if count == "crown":
        prism(rounded(1.12, 1.72, 0.06), 0.02, 0.03, "#ffd766", 0.004)
        prism(rounded(1.04, 1.64, 0.05), 0.025, 0.03, "#fff4d6", 0.004)
        crown = [(-0.4, -0.24), (0.4, -0.24), (0.48, 0.34), (0.2, 0.08), (0, 0.44), (-0.2, 0.08), (-0.48, 0.34)]
        prism(crown, 0.03, 0.05, "#eda41c", 0.01, 0, 0.12)
        prism(outline(0.2), 0.03, 0.05, paint, 0.008, 0, -0.48)
    else:
        for x, y, size in PIPS[count]:
            prism(outline(size), 0.025, 0.04, paint, 0.006, x, y)
    for hand in (-1, 1):
        with at(0.58 * hand, -0.85 * hand, 0, turn=0 if hand < 0 else 180):
            prism(outline(0.1), 0.025, 0.035, paint, 0.0)


def chip(paint="#d8182c", mark="#fffdf7"):
    """A gaming chip, half a unit in radius, that lies flat."""
    cyl(0, 0, 0, 0.5, 0.11, paint, edge=0.025, sides=32)
    for i in range(6):
        with at(turn=60 * i):
            box(0.425, 0, -0.002, 0.16, 0.2, 0.115, mark, 0.015)
    cyl(0, 0, 0.1, 0.29, 0.02, mark, edge=0.004, sides=24)


def pile(count, paint="#d8182c", mark="#fffdf7", seed=0):
    """Chips on one another, not quite straight."""
    chance = random.Random(count + seed)
    for i in range(count):
        with at(chance.uniform(-0.03, 0.03), chance.uniform(-0.03, 0.03), 0.115 * i, turn=chance.uniform(0, 60)):
            chip(paint, mark)


def wheel():
    """A roulette wheel with its ball, two units in radius."""
    lathe(0, 0, 0, [(0, 0), (1.9, 0), (2.05, 0.16), (2.02, 0.42), (1.9, 0.48), (1.72, 0.4), (1.5, 0.22), (0, 0.2)],
          "#7a3a1a gloss", 72)
    ring(0, 0, 0.47, 1.93, 0.05, GOLD)
    for i in range(36):
        a, b = math.radians(10 * i), math.radians(10 * i + 9.2)
        paint = "#12964a" if i == 0 else ("#d8182c", "#1c222d")[i % 2]
        prism([(r * math.cos(t), r * math.sin(t)) for r, t in ((1.08, a), (1.5, a), (1.5, b), (1.08, b))], 0.2, 0.07,
              f"{paint} gloss", 0.01)
    ring(0, 0, 0.28, 1.52, 0.035, GOLD)
    lathe(0, 0, 0.22, [(1.08, 0.0), (1.04, 0.08), (0.5, 0.22), (0.2, 0.34), (0, 0.36)], "#a8572a gloss", 64)
    ring(0, 0, 0.28, 1.06, 0.035, GOLD)
    lathe(0, 0, 0.5, [(0, 0), (0.24, 0.02), (0.1, 0.14), (0.09, 0.34), (0.2, 0.42), (0.1, 0.56), (0, 0.6)], GOLD)
    for i in range(4):
        with at(0, 0, 0.78, turn=90 * i + 20, roll=90):
            cyl(0, 0, 0, 0.045, 0.46, GOLD, sides=12)
        with at(0, 0, 0.78, turn=90 * i + 20):
            ball(0.48, 0, 0, 0.085, GOLD, sides=16)
    ball(1.28 * math.cos(4.1), 1.28 * math.sin(4.1), 0.38, 0.11, "#ffffff gloss", sides=18)


def machine(paint, symbols, top="#ffcf4a glow"):
    """A slot machine, three units high; `symbols` are the three shapes drawn in its windows."""
    with at():
        box(0, 0, 0, 1.9, 1.3, 1.15, f"{paint} gloss", 0.12)
        box(0, 0.1, 1.1, 1.9, 1.1, 1.35, f"{paint} gloss", 0.12)
        for x in (-0.94, 0.94):
            box(x, -0.5, 1.1, 0.12, 0.14, 1.4, GOLD, 0.04)
        box(0, -0.52, 1.24, 1.66, 0.16, 1.1, GOLD, 0.06)
        for i, symbol in enumerate(symbols):
            x = -0.52 + 0.52 * i
            box(x, -0.58, 1.34, 0.47, 0.14, 0.9, "#fffaf0 enamel", 0.04)
            with at(x, -0.7, 1.79, scale=0.185):
                symbol()
        with at(0, -0.62, 1.02, tilt=-20):
            box(0, -0.1, 0, 1.7, 0.5, 0.1, "#2b2f3a gloss", 0.04)
            for i, button in enumerate(("#ff4d5e glow", "#ffd23e glow", "#5fe06a glow")):
                cyl(-0.45 + 0.45 * i, -0.1, 0.08, 0.12, 0.07, button, sides=16)
        box(0, -0.66, 0.25, 1.2, 0.1, 0.4, GOLD, 0.06)
        box(0, -0.7, 0.3, 1.0, 0.1, 0.28, "#1c1a20", 0.04)
        panel([(0.92 * math.cos(math.radians(a)), 0.62 * math.sin(math.radians(a))) for a in range(0, 181, 12)], -0.4,
              0.8, f"{paint} gloss", 0.08, z=2.42)
        panel([(0.7 * math.cos(math.radians(a)), 0.44 * math.sin(math.radians(a))) for a in range(0, 181, 12)], -0.46,
              0.2, top, 0.05, z=2.48)
        panel(star(5, 0.2, 0.09), -0.52, 0.12, "#ffffff glow", 0.02, z=2.66)
        for i in range(9):
            a = math.radians(180 * i / 8)
            ball(0.82 * math.cos(a), -0.42, 2.46 + 0.54 * math.sin(a), 0.055, "#fff2b8 glow", sides=10)
        cyl(1.08, -0.1, 1.3, 0.06, 0.9, PLATINUM, sides=12)
        ball(1.08, -0.1, 2.28, 0.17, "#ff2a3c gloss", sides=20)


def money(x, y, z, count, seed=1, spread=1.0, r=0.16):
    """A heap of gold coins."""
    chance = random.Random(seed)
    for _ in range(count):
        far = spread * math.sqrt(chance.random())
        a = chance.uniform(0, 2 * math.pi)
        up = max(0.0, (spread - far) * 0.5 * chance.uniform(0.6, 1.0))
        with at(x + far * math.cos(a), y + 0.7 * far * math.sin(a), z + up, turn=chance.uniform(0, 180),
                tilt=chance.uniform(-35, 35)):
            cyl(0, 0, 0, r, 0.05, (GOLD, SATIN_GOLD)[chance.random() < 0.4], edge=0.012, sides=18)
