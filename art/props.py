"""What the told scenes are furnished with: headgear, papers, screens, stalls, flames and the like.

Headgear is drawn in the measures of a head and fits every hair. All other things stand on z = 0 and face -y.
"""
import math
import random

from forms import at, ball, box, curve, cyl, disc, dome, lathe, panel, puff, rounded, soft, star, tube
from parts import BLUE, CREAM, DARK, GOLD, GREEN, ORANGE, RED, SILVER, SLATE, WHITE, WOOD, YELLOW
from people import mix, person

# Headgear


def peaked_cap(paint, band=DARK, badge=GOLD, visor=DARK):
    """The cap of drivers, guards and captains."""
    with at(0, 0.1, 0.56, tilt=-7):
        cyl(0, 0, 0, 1.0, 0.42, band, edge=0.03)
        lathe(0, 0, 0.36, soft([(0, 0), (0.98, 0), (1.3, 0.34), (1.2, 0.52), (0, 0.62)]), paint)
        with at(0, -0.82, 0.03, tilt=14):
            puff(0, 0, 0, 1.62, 0.95, 0.12, f"{visor} gloss", 0.9, 0.9)
        if badge:
            panel(star(6, 0.19, 0.12), -1.07, 0.12, badge, 0.02, z=0.24)


def toque():
    """A cook's tall hat."""
    with at(0, 0.1, 0.56, tilt=-5):
        cyl(0, 0, 0, 1.0, 0.62, "#eef0f2", edge=0.05)
        for i in range(9):
            a = 2 * math.pi * i / 9
            ball(0.62 * math.cos(a), 0.62 * math.sin(a), 0.86, 0.5, "#f6f6f4", 0.85, 18)
        ball(0, 0, 1.0, 0.85, "#f6f6f4", 0.6, 24)


def helmet(paint=YELLOW, badge=None):
    """A hard hat, or a fire fighter's with a badge."""
    with at(0, 0.08, 0.5, tilt=-7):
        dome(0, 0, 0, 1.2, f"{paint} gloss", 0.95)
        cyl(0, -0.14, -0.05, 1.37, 0.1, f"{paint} gloss", edge=0.04)
        tube([(0, 1.17 * math.cos(a), 1.14 * math.sin(a)) for a in (0.3, 0.7, 1.1, 1.5, 1.9, 2.3, 2.8)], 0.12,
             f"{paint} gloss")
        if badge:
            panel(disc(0.27, 20), -1.2, 0.14, badge, 0.03, z=0.42)


def wearing(hat, who, x, y, z=0.0, s=1.0, turn=0, hat_look=(), **look):
    """One of the cast under a hat."""
    person(who, x, y, z, s, turn, **look)
    with at(x, y, z, turn=turn, scale=s):
        with at(0, 0, 1.58, scale=0.38):
            hat(*hat_look)


# Papers and screens


def sheet_of_paper(x, y, z, turn=0, head=BLUE, w=1.0, d=1.35, lines=5):
    """A printed sheet, lying flat."""
    with at(x, y, z, turn=turn):
        box(0, 0, 0, w, d, 0.03, WHITE, 0.01)
        box(0, 0.38 * d, 0.025, 0.8 * w, 0.1 * d, 0.015, head, 0.0)
        for i in range(lines):
            box(-0.06 * w, (0.22 - 0.13 * i) * d, 0.025, 0.66 * w, 0.045 * d, 0.012, "#aab4be", 0.0)


def laptop(shown="#4fb4f2 glow", s=1.0, mark=None):
    """An open laptop, seen by whoever stands before it."""
    with at(scale=s):
        box(0, 0, 0, 1.5, 1.0, 0.08, SILVER, 0.03)
        with at(0, 0.46, 0.07, tilt=-14):
            box(0, 0, 0, 1.5, 0.08, 1.0, "#5d6b7a", 0.03)
            box(0, -0.04, 0.07, 1.36, 0.06, 0.86, shown, 0.01)
            if mark:
                with at(0, -0.12, 0.2, scale=0.28):
                    mark()


def phone(shown="#4fb4f2 glow", mark=None):
    """A telephone, standing upright, two units high."""
    panel(rounded(1.15, 2.1, 0.2), -0.08, 0.18, DARK, 0.05, z=1.05)
    panel(rounded(1.0, 1.86, 0.12), -0.11, 0.08, shown, 0.01, z=1.05)
    if mark:
        with at(0, -0.16, 0.6, scale=0.42):
            mark()


def padlock(paint=GOLD, arch=SILVER):
    """A closed padlock."""
    panel(rounded(1.5, 1.25, 0.22), -0.28, 0.56, paint, 0.08, z=0.65)
    tube([(-0.46, 0, 1.1), (-0.46, 0, 1.55), *[(0.46 * math.cos(a), 0, 1.55 + 0.46 * math.sin(a))
                                              for a in (2.6, 2.1, 1.57, 1.0, 0.5)], (0.46, 0, 1.55), (0.46, 0, 1.1)],
         0.12, arch)
    panel(disc(0.17, 18), -0.34, 0.12, DARK, 0.01, z=0.74)
    panel([(-0.07, 0.3), (0.07, 0.3), (0.05, 0.7), (-0.05, 0.7)], -0.34, 0.12, DARK, 0.0)


def envelope(paint=CREAM, seal=RED, w=2.2):
    """A letter with its seal, standing."""
    h = 0.66 * w
    panel(rounded(w, h, 0.06), -0.06, 0.12, paint, 0.02, z=h / 2)
    panel([(-w / 2 + 0.04, h - 0.05), (w / 2 - 0.04, h - 0.05), (0, 0.42 * h)], -0.1, 0.06, mix(paint, "#000000", 0.1),
          0.01)
    if seal:
        panel(disc(0.12 * w, 24), -0.16, 0.1, seal, 0.03, z=0.46 * h)


# Out of doors


def flame(x, y, z, s=1.0):
    """A tongue of fire."""
    for r, h, paint, dy in ((0.62, 2.3, "#ff5a1f glow", 0.0), (0.44, 1.6, "#ffa62b glow", -0.28),
                            (0.25, 0.95, "#ffe27a glow", -0.48)):
        lathe(x, y + dy * s, z, [(a * s, b * s) for a, b in soft([(0, 0), (r, 0.16 * h), (0.82 * r, 0.42 * h),
                                                                   (0.3 * r, 0.75 * h), (0, h)])], paint, 18)


def smoke(x, y, z, s=1.0, paint="#6f7780", count=7, drift=0.35):
    """A plume of smoke."""
    for i in range(count):
        ball(x + drift * i * s + 0.3 * math.sin(2.3 * i) * s, y, z + 0.85 * i * s, (0.5 + 0.17 * i) * s,
             mix(paint, "#c9cfd4", i / count), 0.9, 18)


def barrier(x, y, w, paint=RED, turn=0):
    """A striped bar on two feet."""
    with at(x, y, 0, turn=turn):
        for hand in (-1, 1):
            box(hand * (w / 2 - 0.3), 0, 0, 0.14, 0.7, 1.2, SLATE, 0.03)
        count = max(4, round(w / 0.5))
        for i in range(count):
            box(-w / 2 + (i + 0.5) * w / count, -0.12, 0.75, w / count, 0.12, 0.4, (paint, WHITE)[i % 2], 0.01)


def container(x, y, z, paint, length=5.0, turn=0):
    """A shipping container."""
    with at(x, y, z, turn=turn):
        box(0, 0, 0, length, 2.0, 2.0, paint, 0.05)
        dark = mix(paint, "#000000", 0.16)
        for i in range(round(length / 0.42)):
            box(-length / 2 + 0.3 + 0.42 * i, -1.0, 0.2, 0.16, 0.1, 1.6, dark, 0.02)


def placard(x, y, z, s, turn, paint=WHITE, mark=None, roll=0):
    """A sign on a stick, held high."""
    with at(x, y, z, turn=turn, scale=s, roll=roll):
        tube([(0, 0, 0), (0, 0, 1.5)], 0.05, WOOD)
        panel(rounded(1.3, 0.95, 0.08), -0.1, 0.1, paint, 0.02, z=1.75)
        if mark:
            with at(0, -0.14, 1.42, scale=(0.32, 0.2, 0.32)):
                mark()


def balloons(x, y, z, paints=(RED, YELLOW, BLUE, GREEN), s=1.0):
    """A bunch of balloons on strings."""
    for i, paint in enumerate(paints):
        a = 2.2 * i
        bx, bz = x + 0.75 * s * math.cos(a), z + (2.6 + 0.55 * math.sin(a) + 0.2 * i) * s
        tube([(x, y, z), (bx, y, bz - 0.5 * s)], 0.02 * s, "#8c949c", sides=5)
        ball(bx, y - 0.15 * (i % 2), bz, 0.48 * s, f"{paint} gloss", 1.15, 24)


def stall(w=4.2, paints=(RED, WHITE), counter=WOOD):
    """A market stall with a striped roof."""
    box(0, 0, 0, w, 1.3, 1.15, counter, 0.06)
    box(0, 0, 1.12, w + 0.2, 1.5, 0.1, mix(counter, "#ffffff", 0.25), 0.03)
    for x in (-w / 2 + 0.1, w / 2 - 0.1):
        for y in (-0.6, 0.6):
            cyl(x, y, 0, 0.06, 3.3, WHITE, sides=8)
    count = round(w / 0.6)
    for i in range(count):
        for hand in (-1, 1):
            with at(-w / 2 + (i + 0.5) * w / count, 0.42 * hand, 3.35, tilt=-hand * 26):
                box(0, 0, 0, w / count + 0.01, 1.1, 0.1, paints[i % 2], 0.01)


# Indoors


def shelf(w=4.0, h=4.2, levels=3, goods=True, frame=BLUE, seed=1):
    """A rack with boxes."""
    chance = random.Random(seed)
    for x in (-w / 2, w / 2):
        for y in (-0.5, 0.5):
            box(x, y, 0, 0.14, 0.14, h, frame, 0.02)
    for i in range(levels):
        z = 0.25 + i * (h - 0.4) / levels
        box(0, 0, z, w, 1.1, 0.1, ORANGE, 0.02)
        x = -w / 2 + 0.15
        while goods and x < w / 2 - 0.75:
            size = chance.uniform(0.6, 1.0)
            tall = chance.uniform(0.5, (h - 0.4) / levels - 0.35)
            card = ("#d9a566", "#c98f52", "#e3b97e")[chance.randrange(3)]
            box(x + size / 2, -0.02, z + 0.1, size - 0.06, 0.85, tall, card, 0.03)
            box(x + size / 2, -0.44, z + 0.1, 0.14, 0.04, tall, "#f1d6a8", 0.0)
            x += size


def round_table(x, y, r=1.5, cloth=WHITE, lights=True):
    """A table laid for a feast."""
    lathe(x, y, 0, [(0, 0), (0.92 * r, 0), (r, 1.38), (0, 1.42)], cloth)
    for i in range(6):
        a = math.pi * (i + 0.5) / 3
        cyl(x + 0.7 * r * math.cos(a), y + 0.7 * r * math.sin(a), 1.41, 0.2 * r, 0.04, "#eef2f5", edge=0.01, sides=20)
    if lights:
        cyl(x, y, 1.4, 0.05, 0.8, GOLD, sides=8)
        for dx in (-0.28, 0, 0.28):
            cyl(x + dx, y, 2.0, 0.05, 0.36, CREAM, sides=8)
            ball(x + dx, y, 2.46, 0.08, "#ffd25a glow", 1.5, 10)
        for i in range(7):
            ball(x + 0.3 * math.cos(i), y + 0.3 * math.sin(i), 1.55, 0.14, (RED, "#f2a6c4")[i % 2], sides=10)


def clock(r=1.0, face=WHITE, rim=WOOD, hours=10, minutes=10):
    """A clock face, hanging: its middle lies at z = 0."""
    panel(disc(r, 40), -0.1 * r, 0.2 * r, rim, 0.05 * r)
    panel(disc(0.82 * r, 40), -0.14 * r, 0.1 * r, face, 0.01)
    for i in range(12):
        with at(roll=30 * i):
            box(0, -0.15 * r, 0.62 * r, 0.05 * r, 0.05 * r, 0.14 * r, DARK, 0.0)
    for turn, length, wide in ((30 * hours + minutes / 2, 0.42, 0.08), (6 * minutes, 0.62, 0.055)):
        with at(roll=turn):
            box(0, -0.18 * r, -0.05 * r, wide * r, 0.05 * r, length * r, DARK, 0.01)
    ball(0, -0.18 * r, 0, 0.07 * r, RED, sides=12)


def armchair(paint=RED):
    """A soft armchair."""
    puff(0, 0, 0.55, 1.9, 1.6, 0.8, paint, 0.4, 0.4)
    puff(0, 0.6, 1.25, 1.9, 0.6, 1.8, mix(paint, "#000000", 0.08), 0.4, 0.4)
    for hand in (-1, 1):
        puff(hand * 0.95, -0.05, 0.8, 0.5, 1.6, 1.1, mix(paint, "#000000", 0.12), 0.4, 0.4)
        cyl(hand * 0.7, -0.55, 0, 0.08, 0.25, WOOD, sides=10)


def camera_man(x, y, z=0.0, turn=0, s=1.0):
    """A film camera on its tripod."""
    with at(x, y, z, turn=turn, scale=s):
        for a in (0, 120, 240):
            tube([(0, 0, 2.2), (0.8 * math.cos(math.radians(a)), 0.8 * math.sin(math.radians(a)), 0)], 0.05, SLATE)
        box(0, 0, 2.2, 0.8, 1.2, 0.75, SLATE, 0.1)
        with at(0, 0, 2.57):
            panel(disc(0.3), -1.0, 0.5, DARK, 0.04)
            panel(disc(0.22), -1.03, 0.1, "#6fb8ff glow", 0.02)
        ball(0.28, 0.6, 2.85, 0.08, "#ff3b30 glow", sides=10)


def scales(paint=GOLD):
    """The scales of justice."""
    cyl(0, 0, 0, 0.6, 0.16, paint)
    cyl(0, 0, 0.1, 0.08, 2.0, paint, sides=14)
    ball(0, 0, 2.15, 0.14, paint, sides=16)
    with at(0, 0, 1.95, roll=6):
        tube([(-1.05, 0, 0), (1.05, 0, 0)], 0.06, paint)
        for hand in (-1, 1):
            for dx in (-0.36, 0.36):
                tube([(hand * 1.02, 0, 0), (hand * 1.02 + dx, 0, -0.95)], 0.02, paint, sides=6)
            lathe(hand * 1.02, 0, -1.15, soft([(0, 0), (0.28, 0.03), (0.46, 0.2), (0.42, 0.2), (0, 0.08)]), paint, 24)


def cloche(paint=SILVER):
    """A silver dish under its dome."""
    lathe(0, 0, 0, [(0, 0), (1.0, 0), (1.3, 0.12), (1.28, 0.17), (0, 0.12)], paint)
    dome(0, 0, 0.14, 1.0, paint, 0.85)
    ball(0, 0, 1.08, 0.13, GOLD, sides=14)


def ribbon_of(points, paint, r=0.08):
    """A soft cord through (x, y, z) points."""
    tube(curve(points), r, paint)
