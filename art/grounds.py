"""What grand homes are made of: lots, pools, towers, arches, terraces, rocks and boats."""
import math
import random

from forms import at, ball, box, cyl, lathe, panel, prism, rounded, tube
from parts import GLASS, GRASS, LIT, STONE, WHITE
from people import mix

WATER, DEEP, SAND, LAWN = "#3fbcd6 gloss", "#2f8fc4 gloss", "#f0d8a2", GRASS
GREENS = ("#5cb346", "#4a9d42", "#74c257", "#3f8f4a")


# Ground


def lot(w=10.0, d=10.0, paint=LAWN, rim=STONE, h=0.3):
    """A lawn behind a low kerb."""
    box(0, 0, 0, w, d, h, rim, 0.08)
    box(0, 0, h - 0.08, w - 0.4, d - 0.4, 0.14, paint, 0.05)


def blob(w, d, seed=1, rough=0.1, count=28):
    """The outline of an island, a pond or a rock."""
    chance = random.Random(seed)
    waves = [(k, chance.uniform(0, 6.28), chance.uniform(0.3, 1.0) * rough / k ** 0.5) for k in (2, 3, 5)]
    points = []
    for i in range(count):
        a = 2 * math.pi * i / count
        r = 1 + sum(size * math.sin(k * a + turn) for k, turn, size in waves)
        points.append((w / 2 * r * math.cos(a), d / 2 * r * math.sin(a)))
    return points


def pool(x, y, w, d, z=0.36, rim="#f4efe4", water=WATER, r=0.15):
    """A swimming pool with steps at one end."""
    with at(x, y, z):
        prism(rounded(w + 0.5, d + 0.5, r + 0.1), -0.05, 0.13, rim, 0.04)
        prism(rounded(w, d, r), 0.0, 0.1, water, 0.01)
        prism(rounded(w * 0.16, d * 0.5, 0.05), 0.09, 0.02, "#a5e3ef gloss", 0.0, -w * 0.38)


def lounger(x, y, z=0.36, turn=0, paint=WHITE):
    """A deck chair."""
    with at(x, y, z, turn=turn):
        box(0, 0, 0.1, 0.32, 0.62, 0.07, paint, 0.02)
        with at(0, 0.28, 0.14, tilt=35):
            box(0, 0.14, 0, 0.32, 0.32, 0.07, paint, 0.02)


def cypress(x, y, z=0.3, s=1.0, paint="#3a7d46"):
    """A slender cypress."""
    cyl(x, y, z, 0.06 * s, 0.3 * s, "#7a4a2b", sides=8)
    lathe(x, y, z + 0.2 * s, [(0, 0), (0.26 * s, 0.25 * s), (0.3 * s, 0.7 * s), (0.2 * s, 1.5 * s), (0, 2.3 * s)],
          paint, 14)


def rocks(outline, z, h, paints=("#a39a90", "#b5ab9f", "#8f877e"), seed=2, steps=4, grow=0.12):
    """A cliff in rough steps, narrower towards its top."""
    for i in range(steps):
        size = 1 + grow * (steps - 1 - i)
        chance = random.Random(seed + i)
        step = [(x * size * chance.uniform(0.95, 1.05), y * size * chance.uniform(0.95, 1.05)) for x, y in outline]
        prism(step, z + h * i / steps, h / steps + 0.05, paints[i % len(paints)], 0.1)


def flowers(x, y, z, w, d, count=14, seed=3, paints=("#f25f7a", "#ffd23f", "#ffffff", "#b56fe0")):
    """A bed of flowers."""
    chance = random.Random(seed)
    for i in range(count):
        px, py = x + chance.uniform(-w, w) / 2, y + chance.uniform(-d, d) / 2
        ball(px, py, z + 0.08, 0.14, GREENS[i % 4], 0.8, 8)
        ball(px, py, z + 0.2, 0.08, paints[i % len(paints)], 0.9, 8)


def overhang(x, y, z, w, seed=1, drop=0.7):
    """Plants that hang over an edge which runs along x."""
    chance = random.Random(seed)
    count = max(2, round(w / 0.34))
    for i in range(count):
        px = x - w / 2 + (i + 0.5) * w / count
        ball(px, y, z + 0.12, chance.uniform(0.18, 0.28), GREENS[i % 4], 0.9, 10)
        long = drop * chance.uniform(0.2, 1.0)
        for k in range(int(long / 0.2) + 1):
            ball(px + chance.uniform(-0.05, 0.05), y - 0.14, z - 0.02 - 0.2 * k, 0.13 - 0.012 * k, GREENS[(i + k) % 4],
                 1, 8)
        if i % 3 == 0:
            ball(px, y - 0.16, z + 0.16, 0.1, ("#f7a8d0", "#ffffff", "#ffd23f")[i // 3 % 3], sides=8)


# Walls and roofs


def arch(x, z, w, h, paint=GLASS, frame=WHITE, out=0.0, bars=False):
    """A round-headed window or doorway on a wall; h is its whole height."""
    def shape(grow):
        r = w / 2 + grow
        return [(-r, 0 if not grow else -grow * (z > 0.2)), (r, 0 if not grow else -grow * (z > 0.2)),
                *((r * math.cos(math.pi * i / 12), h - w / 2 + r * math.sin(math.pi * i / 12)) for i in range(13))]
    if frame:
        panel(shape(0.1), -0.08 - out, 0.14, frame, 0.02, x=x, z=z)
    panel(shape(0.0), -0.12 - out, 0.14, paint, 0.01, x=x, z=z)
    if bars:
        box(x, -0.13 - out, z, 0.05, 0.06, h - 0.05, frame, 0.0)
        box(x, -0.13 - out, z + h * 0.5, w, 0.06, 0.05, frame, 0.0)


def arches(width, z, count, w, h, **look):
    """A row of arches along a wall."""
    for i in range(count):
        arch((i + 0.5) * width / count, z, w, h, **look)


def merlons(x, y, z, w, d, paint, size=0.34, h=0.36):
    """Battlements round a flat roof."""
    for length, along_x in ((w, True), (d, False)):
        count = max(2, round(length / (2 * size)))
        for i in range(count + 1):
            far = (i / count - 0.5) * (length - size)
            for side in (-1, 1):
                px, py = (far, side * (d - size * 0.7) / 2) if along_x else (side * (w - size * 0.7) / 2, far)
                box(x + px, y + py, z, size if along_x else size * 0.7, size * 0.7 if along_x else size, h, paint,
                    0.03)


def tower(x, y, z, r, h, paint, roof=None, roof_h=1.6, rows=2, glass="#2f4a66 glass", trim=None):
    """A round tower with windows on its visible side and a pointed roof, or battlements without one."""
    trim = trim or mix(paint, "#ffffff", 0.25)
    cyl(x, y, z, r, h, paint, edge=0.02, sides=32)
    cyl(x, y, z + h - 0.14, r + 0.1, 0.18, trim, edge=0.03, sides=32)
    for row in range(rows):
        for a in (-88, -45, -2):
            with at(x, y, z + h * (row + 0.55) / (rows + 0.2), turn=a + 90):
                box(0, -r, 0, 0.24, 0.1, 0.5, trim, 0.02)
                box(0, -r - 0.03, 0.05, 0.16, 0.1, 0.4, glass, 0.02)
    if roof:
        lathe(x, y, z + h + 0.02, [(0, 0), (r + 0.24, 0), (r + 0.2, 0.08), (r * 0.5, roof_h * 0.56), (0, roof_h)],
              roof, 28)
        ball(x, y, z + h + roof_h, 0.08, "#f0b428 metal", sides=10)
    else:
        for i in range(10):
            a = 2 * math.pi * i / 10
            with at(x + r * 0.95 * math.cos(a), y + r * 0.95 * math.sin(a), z + h, turn=math.degrees(a)):
                box(0, 0, 0, 0.2, 0.32, 0.36, paint, 0.03)


def storey(x, y, z, w, d, h=1.5, slab="#f6f3ec", glass="#5fa8cf glass", over=0.35, posts=4, wood=None, lit=False,
           deck=None):
    """One floor of a modern house: glass between two white slabs."""
    box(x, y, z, w + over, d + over, 0.16, slab, 0.04)
    box(x, y, z + 0.14, w, d, h - 0.28, LIT if lit else glass, 0.02)
    for i in range(posts + 1):
        box(x + (i / posts - 0.5) * (w - 0.05), y - d / 2, z + 0.14, 0.07, 0.1, h - 0.28, slab, 0.0)
        box(x + w / 2, y + (i / posts - 0.5) * (d - 0.05), z + 0.14, 0.1, 0.07, h - 0.28, slab, 0.0)
    if wood:
        box(x - w * 0.3, y - d / 2, z + 0.14, w * 0.3, 0.14, h - 0.28, wood, 0.02)
        box(x + w / 2, y + d * 0.28, z + 0.14, 0.14, d * 0.34, h - 0.28, wood, 0.02)
    box(x, y, z + h - 0.16, w + 2 * over, d + 2 * over, 0.2, slab, 0.05)
    if deck:
        box(x, y, z + h + 0.03, w + 2 * over - 0.3, d + 2 * over - 0.3, 0.04, deck, 0.0)


def railing(x, y, z, w, d, paint=WHITE, h=0.34):
    """A light railing round the two visible edges of a terrace."""
    for i in range(round(w / 0.45) + 1):
        cyl(x - w / 2 + i * w / round(w / 0.45), y - d / 2, z, 0.025, h, paint, edge=0.0, sides=6)
    for i in range(round(d / 0.45) + 1):
        cyl(x + w / 2, y - d / 2 + i * d / round(d / 0.45), z, 0.025, h, paint, edge=0.0, sides=6)
    box(x, y - d / 2, z + h, w + 0.08, 0.08, 0.05, paint, 0.01)
    box(x + w / 2, y, z + h, 0.08, d + 0.08, 0.05, paint, 0.01)


def steps(x, y, z, w, count=4, rise=0.12, run=0.22, paint=STONE):
    """Steps that climb towards +y, their top edge at y."""
    for i in range(count):
        box(x, y - run * (count - i) / 2, z + rise * i, w, run * (count - i), rise, paint, 0.02)


def yacht(x, y, z, s=1.0, turn=0, hull=WHITE, trim="#2f6fb0"):
    """A small yacht on the water, its bow towards -y."""
    with at(x, y, z, turn=turn, scale=s):
        outline = [(0, -1.7), (0.3, -1.1), (0.45, -0.3), (0.45, 1.2), (-0.45, 1.2), (-0.45, -0.3), (-0.3, -1.1)]
        prism(outline, 0, 0.36, f"{hull} gloss", 0.06)
        prism([(px * 1.01, py * 1.01) for px, py in outline], 0.06, 0.08, trim, 0.01)
        prism([(px * 0.72, py * 0.72 + 0.2) for px, py in outline], 0.34, 0.26, "#27384a glass", 0.03)
        prism([(px * 0.8, py * 0.66 + 0.26) for px, py in outline], 0.58, 0.08, hull, 0.03)
        box(0, 0.4, 0.64, 0.42, 0.7, 0.2, "#27384a glass", 0.03)
        box(0, 0.45, 0.82, 0.54, 0.86, 0.06, hull, 0.02)
        tube([(0, 0.6, 0.85), (0, 0.7, 1.25)], 0.03, hull, sides=6)
