"""Animals with opinions."""
import math
import random

from creatures import flesh, horse, lion_head
from forms import at, ball, box, curve, cyl, panel, prism, puff, ring, star, tube
from parts import WHITE
from people import mix
from stage import frame_piece, studio
from treasures import GOLD, standing

FOLDER = "luxuries_modern"


def frame(_key):
    studio()
    frame_piece(400, 14, 16)


def racehorse():
    """A champion in his blanket, with an opinion of you."""
    horse("#7a3f20", "#241512", "stand", "#f4efe6")
    puff(0.2, 0, 1.36, 1.3, 0.66, 0.78, "#1f5fd8", 0.6, 0.7)
    for x in (-0.4, 0.8):
        with at(x, 0, 1.36, scale=(1, 0.9, 1.06)):
            with at(roll=90):
                ring(0, 0, 0, 0.33, 0.035, "#ffd23e")
    with standing(0.2, -0.335, 1.4):
        prism(star(5, 0.2, 0.09), 0, 0.05, "#ffd23e", 0.01)
    puff(-1.36, -0.1, 2.1, 0.06, 0.04, 0.22, "#f4efe6", 0.9, 0.9)


def stallion():
    """Black, proud and fully booked until spring."""
    horse("#2a2626", "#0f0d0e", "proud", None, "#4a4040", 1.1)


def polo():
    """Two grey ponies with their manes cut and their legs wrapped."""
    for x, y, coat, turn, wrap in ((0.35, 0.55, "#b8b2a8", 6, "#d8242c"), (-0.2, -0.4, "#e6e0d4", -4, "#1f5fd8")):
        with at(x, y, 0, turn=turn):
            horse(coat, "#6a645c", "stand", wrap, "#8a8078", 0.9)
            puff(0.05, 0, 1.64, 0.66, 0.5, 0.2, "#6b3a1e gloss", 0.7, 0.7)
            box(0.1, 0, 1.5, 0.8, 0.66, 0.1, wrap, 0.04)
    tube([(0.95, -1.0, 0.05), (0.55, -0.95, 2.2)], 0.035, "#d8a05a")
    with at(0.97, -1.0, 0.06, turn=70):
        tube([(-0.28, 0, 0), (0.28, 0, 0)], 0.085, "#f4ead2")
    ball(0.3, -1.25, 0.1, 0.1, WHITE, sides=16)


def falcon():
    """She stares at the other side until they sign."""
    cyl(0, 0, 0, 0.55, 0.12, "#4a2616 gloss")
    cyl(0, 0, 0.1, 0.09, 0.7, "#6b3a1e", sides=20)
    tube([(-0.6, 0, 0.82), (0.6, 0, 0.82)], 0.13, "#2f7a4a")
    back, breast = "#55606e", "#f2e4c8"
    flesh([(0.34, 0.06, 0.55), (0.2, 0.03, 1.1), (-0.02, 0, 1.7), (-0.08, 0, 2.0)], (0.12, 0.36, 0.42, 0.24), back,
          0.92)
    flesh([(-0.08, -0.02, 1.05), (-0.2, -0.02, 1.5), (-0.2, -0.02, 1.86)], (0.24, 0.32, 0.2), breast, 0.95)
    ball(-0.14, 0, 2.18, 0.29, back, 0.95)
    flesh([(-0.38, 0, 2.18), (-0.52, 0, 2.12), (-0.54, 0, 1.99)], (0.1, 0.07, 0.02), "#f0b02e gloss")
    for hand in (-1, 1):
        ball(-0.28, 0.2 * hand, 2.22, 0.085, "#ffd23e gloss", sides=16)
        ball(-0.31, 0.235 * hand, 2.22, 0.055, "#141418 gloss", sides=14)
        flesh([(-0.3, 0.21 * hand, 2.1), (-0.28, 0.2 * hand, 1.92)], (0.06, 0.03), "#2f3640", 0.5)
        flesh([(-0.02, 0.34 * hand, 1.86), (0.16, 0.4 * hand, 1.4), (0.42, 0.2 * hand, 0.72)], (0.14, 0.26, 0.04),
              "#414b58", 0.42)
        for k in range(3):
            tube(curve([(-0.1, 0.14 * hand, 1.0), (-0.16, 0.14 * hand, 0.92),
                        (-0.2 + 0.07 * k, (0.06 + 0.08 * k) * hand, 0.82)]), 0.045,
                 "#f0b02e")


def showdog():
    """Best in show: a white poodle with a rosette."""
    wool, skin = "#fbf7f0", "#e8d8c8"
    for x, y in ((-0.5, -0.16), (-0.5, 0.16), (0.55, -0.16), (0.55, 0.16)):
        tube([(x, y, 0.1), (x, y, 1.0)], 0.075, skin)
        ball(x, y, 0.3, 0.17, wool, 0.9, 14)
        ball(x - 0.04, y, 0.07, 0.08, skin, 0.8, 10)
    flesh([(-0.5, 0, 1.2), (0.1, 0, 1.16), (0.6, 0, 1.14)], (0.32, 0.26, 0.24), skin)
    chance = random.Random(5)
    for cx, cz, r, count in ((-0.42, 1.3, 0.42, 46), (0.62, 1.2, 0.26, 22), (-0.86, 2.1, 0.27, 28),
                             (0.98, 1.78, 0.17, 14)):
        for _ in range(count):
            a, up = chance.uniform(0, 2 * math.pi), chance.uniform(-1.3, 1.5)
            ball(cx + r * math.cos(a) * math.cos(up), r * 0.85 * math.sin(a) * math.cos(up), cz + r * math.sin(up),
                 0.15, wool, 1.0, 10)
    tube([(0.75, 0, 1.3), (0.96, 0, 1.7)], 0.05, skin)
    flesh([(-0.5, 0, 1.5), (-0.8, 0, 1.9)], (0.2, 0.17), wool)
    flesh([(-0.82, 0, 1.88), (-1.1, 0, 1.82), (-1.34, 0, 1.76)], (0.16, 0.1, 0.075), skin, 0.85)
    ball(-1.4, 0, 1.78, 0.055, "#17181d gloss", sides=12)
    for hand in (-1, 1):
        ball(-1.02, 0.11 * hand, 1.92, 0.035, "#17181d gloss", sides=10)
        for k in range(6):
            ball(-0.74 + 0.02 * k, 0.26 * hand, 2.0 - 0.1 * k, 0.12, wool, 1, 10)
    with standing(-0.5, -0.52, 1.35):
        for k in range(12):
            with at(turn=30 * k):
                puff(0.2, 0, 0, 0.2, 0.15, 0.07, "#1f5fd8", 0.9, 0.9, 12)
        cyl(0, 0, 0, 0.14, 0.07, GOLD, sides=24)
        for hand in (-1, 1):
            prism([(0.02 * hand, -0.1), (0.16 * hand, -0.1), (0.2 * hand, -0.55), (0.12 * hand, -0.48),
                   (0.04 * hand, -0.55)], -0.03, 0.04,
                  "#1f5fd8", 0.0)


def aquarium():
    """The whale shark is on loan, and nobody has told it."""
    box(0, 0, 0, 3.2, 1.4, 0.4, "#2a2f38 gloss", 0.06)
    for i in range(9):
        box(0, 0.1, 0.38 + 0.2 * i, 3.0, 1.1, 0.21, mix("#0f4f94", "#5fd0ee", i / 8) + " haze", 0.0)
    box(0, 0, 2.16, 3.2, 1.4, 0.16, "#2a2f38 gloss", 0.05)
    for x in (-1.55, 1.55):
        box(x, -0.6, 0.38, 0.08, 0.1, 1.8, "#d8eef8 gloss", 0.02)
    with at(-0.05, -0.56, 1.4):
        flesh([(-1.1, 0, 0.0), (-0.7, 0, 0.04), (0, 0, 0.05), (0.6, 0, 0.02), (1.1, 0, 0.05)],
              (0.2, 0.3, 0.3, 0.16, 0.05), "#3f6f9a gloss",
              0.5)
        panel([(0.95, 0.0), (1.36, 0.4), (1.24, 0.02), (1.3, -0.26)], -0.04, 0.08, "#3f6f9a gloss", 0.02)
        panel([(0.0, 0.28), (0.34, 0.28), (0.34, 0.5)], -0.04, 0.08, "#3f6f9a gloss", 0.02)
        panel([(-0.4, -0.16), (-0.1, -0.2), (0.05, -0.52)], -0.2, 0.08, "#3f6f9a gloss", 0.02)
        chance = random.Random(8)
        for _ in range(40):
            x = chance.uniform(-1.0, 0.8)
            ball(x, -0.15 + 0.05 * abs(x), chance.uniform(-0.05, 0.24) * (1 - 0.5 * abs(x)), 0.025, "#e4f4ff enamel",
                 sides=8)
        ball(-0.98, -0.11, 0.06, 0.035, "#101418 gloss", sides=8)
    for x, z, paint in ((-1.1, 0.8, "#ff8a2a"), (-0.75, 0.95, "#ffd23e"), (0.9, 0.75, "#ff8a2a"), (1.2, 1.9, "#ffd23e"),
                        (0.5, 0.9, "#ff5f8a")):
        with at(x, -0.6, z):
            puff(0, 0, 0, 0.26, 0.08, 0.15, f"{paint} gloss", 0.9, 0.9, 14)
            panel([(0.1, 0), (0.22, 0.09), (0.22, -0.09)], -0.02, 0.04, paint, 0.0)
    for x, paint in ((-1.25, "#f0609a"), (-0.3, "#f0a03a"), (0.3, "#8a5fe0"), (1.2, "#f0609a")):
        for k in range(5):
            tube(curve([(x, -0.52, 0.38), (x + 0.06 * (k - 2), -0.54, 0.56),
                        (x + 0.11 * (k - 2), -0.56, 0.74 - 0.03 * abs(k - 2))]), 0.035, paint)


def ani_ark():
    """Two of everything, and one very long morning."""
    wood = "#a8642f"
    for i in range(5):
        share = i / 4
        wide = 0.62 + 0.34 * share ** 0.5
        z = 0.02 + 0.2 * i
        prism([(1.1 * math.copysign(abs(math.cos(a)) ** 0.8, math.cos(a)) * (1.15 + 0.5 * share), wide * math.sin(a))
               for a in
               [2 * math.pi * k / 32 for k in range(32)]], z, 0.22, (wood, "#8f5224")[i % 2], 0.05)
    box(0.1, 0.1, 1.0, 1.9, 0.95, 0.8, "#e0b070", 0.04)
    for x in (-0.5, 0.1, 0.7):
        box(x, -0.4, 1.24, 0.34, 0.08, 0.34, "#5a3018", 0.02)
    for hand in (-1, 1):
        with at(0.1, 0.1 + 0.3 * hand, 1.98, tilt=-hand * 32):
            box(0, 0, 0, 2.2, 0.74, 0.09, "#c8442c", 0.03)
    for x in (-1.3, -1.02):
        flesh([(x, -0.2, 1.0), (x - 0.05, -0.2, 1.8), (x - 0.1, -0.2, 2.35)], (0.12, 0.08, 0.07), "#f0b83a", 1, 14)
        flesh([(x - 0.06, -0.2, 2.4), (x - 0.32, -0.2, 2.3)], (0.1, 0.06), "#f0b83a", 1, 12)
        for k in range(7):
            ball(x - 0.02 * k - 0.02, -0.285 + 0.005 * k, 1.15 + 0.17 * k, 0.035, "#a8601c", sides=8)
        for hand in (-1, 1):
            tube([(x - 0.06, -0.2 + 0.05 * hand, 2.45), (x - 0.05, -0.2 + 0.06 * hand, 2.62)], 0.018, "#a8601c")
    for x in (1.25, 1.58):
        ball(x, -0.25, 1.2, 0.24, "#8f9aa8", sides=20)
        flesh([(x - 0.1, -0.44, 1.18), (x - 0.14, -0.58, 0.98), (x - 0.2, -0.6, 0.82)], (0.08, 0.06, 0.04), "#8f9aa8",
              1, 12)
        for hand in (-1, 1):
            puff(x + 0.22 * hand, -0.2, 1.24, 0.24, 0.08, 0.32, "#a8b2be", 0.9, 0.9, 16)
            ball(x + 0.08 * hand, -0.46, 1.28, 0.028, "#17181d", sides=8)
    for x in (-0.25, 0.05):
        lion = mix("#e0a03a", "#c87a2a", 0.5 if x > 0 else 0)
        with at(x * 2.0 + 0.2, -0.48, 1.12, scale=0.2):
            lion_head(lion, "#8a4a1c")
    for hand in (-1, 1):
        flesh([(0.4 + 0.18 * hand, 0.1, 2.35), (0.52 + 0.18 * hand, 0.1, 2.4)], (0.08, 0.05), "#ffffff", 1, 12)
