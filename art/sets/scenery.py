"""What the told scenes share: rooms, skylines, desks and weather."""
import math
import random

import buildings_modern as town
import things
from forms import at, ball, box, curve, cyl, disc, lathe, panel, puff, ring, rounded, sheet, tube
from parts import (BLUE, BROWN, CREAM, DARK, GOLD, GRASS, GREEN, LIT, NAVY, ORANGE, PINK, PURPLE, RED, SILVER, SKY,
                   SLATE,
                   STONE, TEAL, WHITE, WOOD, YELLOW, person, tree)
from stage import backdrop

MORNING, EVENING, NIGHT, STORM = "#bfe3f7", "#ffcf9a", "#27376b", "#8f9dab"


def ground(paint=GRASS, sky=MORNING, size=400):
    """An endless plain under a sky."""
    backdrop(sky)
    box(0, 0, -1, size, size, 1, paint, 0.0)


def plot(name, x, y, scale=1.0, turn=0.0):
    """A building of the city, set down in a scene."""
    with at(x, y, 0, turn=turn, scale=scale):
        getattr(town, name)()


def skyline(y, count=18, width=150.0, paints=("#9cc4e0", "#b0d2e8", "#8ab4d4"), tall=(10, 30), seed=3):
    """Plain towers in the haze of the distance."""
    chance = random.Random(seed)
    for i in range(count):
        x = -width / 2 + width * (i + chance.uniform(-0.2, 0.2)) / (count - 1)
        w, h = chance.uniform(4.5, 8.5), chance.uniform(*tall) * (1 - 0.35 * abs(2 * x / width))
        box(x, y + chance.uniform(-5, 5), 0, w, w, h, paints[i % len(paints)], 0.15)
        if i % 4 == 0:
            cyl(x, y, h, 0.25, 5, paints[i % len(paints)], sides=8)


def clouds(y, z=24.0, paint="#ffffff", count=6, width=110.0, seed=5):
    """Soft clouds in a row."""
    chance = random.Random(seed)
    for i in range(count):
        x, s = -width / 2 + width * (i + chance.uniform(-0.3, 0.3)) / max(1, count - 1), chance.uniform(2.4, 4.6)
        for dx, dz, r in ((-1.1, 0, 0.75), (0, 0.35, 1.05), (1.1, 0.05, 0.8), (0.4, -0.1, 0.7), (-0.45, -0.1, 0.7)):
            ball(x + dx * s, y, z + dz * s + chance.uniform(-3, 3) * 0, r * s, paint, 0.8, 20)


def room(wall="#f0dcc0", floor="#b9804a", w=16.0, d=10.0, h=7.0, back=5.0):
    """A room that opens towards the viewer."""
    backdrop(wall)
    box(0, back - d / 2, -0.3, w * 2, d * 2, 0.3, floor, 0.0)
    for i in range(-9, 10):
        box(i * 1.8, back - d / 2, -0.28, 0.05, d * 2, 0.29, "#8f5f34", 0.0)
    box(0, back + 0.2, 0, w * 2, 0.4, h, wall, 0.0)
    box(0, back - 0.06, 0, w * 2, 0.2, 0.4, WHITE, 0.03)


def window_view(x, z, w, h, y=4.9, sky="#a8dcf7", towers=True):
    """A wide window on a city."""
    box(x, y, z, w + 0.5, 0.3, h + 0.5, WHITE, 0.05)
    box(x, y - 0.1, z + 0.25, w, 0.3, h, f"{sky} glow", 0.0)
    if towers:
        chance = random.Random(4)
        count = int(w / 0.75)
        for i in range(count):
            tall = chance.uniform(0.25, 0.78) * h
            box(x - w / 2 + (i + 0.5) * w / count, y - 0.16, z + 0.26, w / count * 0.86, 0.3, tall,
                ("#5fa6d6 glow", "#78b9e2 glow", "#4b92c6 glow")[i % 3], 0.0)
    for i in range(1, max(2, round(w / 2.4))):
        box(x - w / 2 + i * w / max(2, round(w / 2.4)), y - 0.24, z + 0.2, 0.12, 0.24, h, WHITE, 0.02)


def desk(x, y, w=5.0, d=2.2, paint="#a5683a", h=1.5):
    """A desk."""
    box(x, y, h - 0.16, w, d, 0.2, paint, 0.05)
    for hand in (-1, 1):
        box(x + hand * (w / 2 - 0.4), y, 0, 0.6, d - 0.3, h - 0.1, "#8a5430", 0.04)
    box(x, y - d / 2 + 0.2, 0.4, w - 1.2, 0.1, h - 0.6, "#96603a", 0.02)


def seat(x, y, turn=0.0, paint=NAVY):
    """An office chair; it faces -y."""
    with at(x, y, 0, turn=turn):
        cyl(0, 0, 0.05, 0.5, 0.08, DARK, sides=12)
        cyl(0, 0, 0.1, 0.07, 0.7, SILVER, sides=10)
        box(0, 0, 0.75, 0.95, 0.9, 0.22, paint, 0.1)
        box(0, 0.42, 0.95, 0.9, 0.2, 1.25, paint, 0.1)


def screen(x, y, z, w, h, ups=(1, 1, 0, 1, 1), turn=0.0, back="#1b2636"):
    """A screen with a price chart; `ups` tells which bars rose."""
    with at(x, y, z, turn=turn):
        box(0, 0, 0, w, 0.15, h, DARK, 0.05)
        box(0, -0.05, 0.1, w - 0.2, 0.12, h - 0.2, f"{back} glow", 0.01)
        level, step = 0.35 if sum(ups) * 2 >= len(ups) else 0.62, (w - 0.5) / len(ups)
        for i, up in enumerate(ups):
            change = (0.07 + 0.05 * ((i * 7) % 3)) * (1 if up else -1)
            low, high = min(level, level + change), max(level, level + change)
            level = min(0.85, max(0.1, level + change))
            cx = -w / 2 + 0.25 + (i + 0.5) * step
            box(cx, -0.12, 0.1 + low * (h - 0.2), step * 0.6, 0.08, max(0.1, (high - low) * h),
                "#3fe07a glow" if up else "#ff5a4f glow", 0.01)
            box(cx, -0.11, 0.04 + low * (h - 0.2), 0.04, 0.06, (high - low) * h + 0.14, "#dfe8f2 glow", 0.0)


def confetti(x, y, z, w, h, count=130, seed=2):
    """Bright paper in the air."""
    chance = random.Random(seed)
    paints = (RED, YELLOW, BLUE, GREEN, PINK, ORANGE, WHITE)
    for i in range(count):
        with at(x + chance.uniform(-w, w) / 2, y + chance.uniform(-1.5, 1.5), z + chance.uniform(0, h),
                turn=chance.uniform(0, 180), tilt=chance.uniform(0, 180)):
            box(0, 0, 0, 0.2, 0.13, 0.03, paints[i % 7], 0.0)


def rain(y, width=30.0, height=14.0, count=140, seed=8):
    """Slanting rain."""
    chance = random.Random(seed)
    for _ in range(count):
        x, z, far = chance.uniform(-width, width) / 2, chance.uniform(0.5, height), chance.uniform(-3, 3)
        tube([(x, y + far, z), (x - 0.18, y + far, z - 0.8)], 0.022, "#d3e6f5", sides=5)


def arrow_chart(points, paint, r=0.2):
    """A thick line that ends in an arrow; points are (x, z)."""
    path = [(x, 0, z) for x, z in points]
    tube(path, r, paint, sides=14)
    for p in path[1:-1]:
        ball(*p, r, paint, sides=14)
    (ax, az), (bx, bz) = points[-2:]
    with at(bx, 0, bz, roll=math.degrees(math.atan2(bx - ax, bz - az))):
        lathe(0, 0, -0.05, [(0, 0), (2.7 * r, 0), (0, 4.2 * r)], paint, 20)
