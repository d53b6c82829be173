"""What the told scenes share: skies, skylines, rooms, desks and weather."""
import math
import random

import buildings_modern as town
from forms import at, ball, box, cyl, lathe, puff, tube
from parts import BLUE, DARK, GRASS, GREEN, NAVY, ORANGE, PINK, RED, SILVER, WHITE, YELLOW, tree
from people import mix, person
from stage import backdrop

DAY, EVENING, STORM = ("#d3f0fb", "#46aeef"), ("#ffd9a0", "#f0876a"), ("#a3afba", "#66727f")


def ground(paint=GRASS, sky=DAY, low=0.45):
    """An endless plain under a sky, which deepens from `low` upwards."""
    backdrop(*sky, low=low)
    box(0, 0, -1, 600, 600, 1, paint, 0.0)


def plot(name, x, y, scale=1.0, turn=0.0):
    """A building of the city, set down in a scene."""
    with at(x, y, 0, turn=turn, scale=scale):
        (town.PICTURES.get(name) or getattr(town, name))()


def skyline(y=90, paints=("#a4cbe6 haze", "#b7d8ec haze", "#94bfdf haze"), tall=(9, 24), count=26, width=230, seed=3):
    """Towers in the haze of the distance, the tallest in the middle."""
    chance = random.Random(seed)
    for i in range(count):
        x = -width / 2 + width * (i + chance.uniform(-0.3, 0.3)) / (count - 1)
        w, h = chance.uniform(5, 9), chance.uniform(*tall) * (1 - 0.6 * abs(2 * x / width) ** 1.5)
        with at(x, y + chance.uniform(-8, 8), 0, turn=chance.choice((-38, -45, 0))):
            box(0, 0, 0, w, w, h, paints[i % len(paints)], 0.1)
            for row in range(int(h / 2.2)):
                box(0, 0, 1.4 + 2.2 * row, w + 0.1, w + 0.1, 0.8, paints[(i + 1) % len(paints)], 0.0)
            if i % 4 == 0:
                cyl(0, 0, h, 0.2, 4, paints[i % len(paints)], sides=8)


def cloud(x, y, z, s, paint="#ffffff haze"):
    """One great cloud."""
    for dx, dz, r in ((-1.9, -0.1, 0.7), (-1.0, 0.3, 1.0), (0, 0.7, 1.25), (1.1, 0.25, 1.0), (2.0, -0.1, 0.7),
                      (0.2, -0.1, 0.9)):
        ball(x + dx * s, y, z + dz * s, r * s, paint, 0.85, 24)


def hills(y=120):
    """Green hills behind the scene, with woods on their slopes."""
    chance = random.Random(5)
    for i, (x, far, r, h) in enumerate(((-120, -10, 60, 13), (-60, 10, 70, 17), (10, 20, 80, 15), (80, 5, 66, 18),
                                        (140, -8, 60, 12))):
        ball(x, y + far, 0, r, ("#86c95c", "#78bf55")[i % 2], h / r, 48)
        for k in range(70):
            a, share = chance.uniform(math.pi, 2 * math.pi), chance.uniform(0.1, 0.95)
            tree(x + r * share * math.cos(a), y + far + r * share * math.sin(a), h * math.sqrt(1 - share * share) - 1,
                 chance.uniform(1.6, 3.0), ("#5cb346", "#4c9f3c", "#6fc24e")[k % 3])


def room(wall="#f0dcc0", floor="#b9804a", high=8.0, back=5.0, skirting=WHITE):
    """A room that opens towards the viewer."""
    backdrop(wall)
    box(0, 0, -0.3, 60, 40, 0.3, floor, 0.0)
    joint = mix(floor, "#000000", 0.3)
    for i in range(-16, 17):
        box(i * 1.5, back - 10, -0.28, 0.04, 20, 0.285, joint, 0.0)
    box(0, back + 0.2, 0, 60, 0.4, high, wall, 0.0)
    box(0, back - 0.06, 0, 60, 0.2, 0.4, skirting, 0.03)


def window_view(x, z, w, h, y=4.9):
    """A wide window high above a city."""
    box(x, y, z, w + 0.5, 0.3, h + 0.5, WHITE, 0.05)
    for i in range(8):
        box(x, y - 0.1, z + 0.25 + i * h / 8, w, 0.3, h / 8 + 0.01, mix("#d8f1fb", "#5db8f0", i / 7) + " glow", 0.0)
    chance = random.Random(4)
    count = int(w / 0.8)
    for i in range(count):
        tall, far = chance.uniform(0.12, 0.5) * h, x - w / 2 + (i + 0.5) * w / count
        shade = ("#8fc0e4", "#a5cfeb", "#7db2db")[i % 3]
        box(far, y - 0.16, z + 0.26, w / count * 0.9, 0.3, tall, shade + " glow", 0.0)
        for row in range(int(tall / 0.24)):
            for side in (-0.24, 0, 0.24):
                box(far + side * w / count, y - 0.2, z + 0.36 + 0.24 * row, 0.11, 0.26, 0.09, "#dff1fb glow", 0.0)
    panes = max(2, round(w / 2.6))
    for i in range(1, panes):
        box(x - w / 2 + i * w / panes, y - 0.24, z + 0.2, 0.12, 0.24, h, WHITE, 0.02)


def desk(x, y, w=5.0, d=2.2, paint="#a5683a", h=1.5):
    """A desk."""
    box(x, y, h - 0.16, w, d, 0.2, paint, 0.05)
    for hand in (-1, 1):
        box(x + hand * (w / 2 - 0.4), y, 0, 0.6, d - 0.3, h - 0.1, mix(paint, "#000000", 0.2), 0.04)
    box(x, y - d / 2 + 0.2, 0.4, w - 1.2, 0.1, h - 0.6, mix(paint, "#000000", 0.12), 0.02)


def sitting(who, x, y, turn=0, s=1.5, paint=NAVY, **look):
    """Someone in an office chair."""
    with at(x, y, 0, turn=turn, scale=s):
        cyl(0, 0.05, 0.03, 0.32, 0.06, DARK, sides=16)
        cyl(0, 0.05, 0.08, 0.05, 0.4, SILVER, sides=10)
        box(0, 0.02, 0.4, 0.7, 0.62, 0.13, paint, 0.06)
        box(0, 0.36, 0.5, 0.66, 0.13, 0.86, paint, 0.06)
        person(who, 0, 0, 0.05, seated=True, **look)


def plant(x, y, z=0.0, s=1.0, pot=WHITE):
    """A leafy plant in its pot."""
    with at(x, y, z, scale=s):
        cyl(0, 0, 0, 0.5, 0.85, pot, 0.62)
        cyl(0, 0, 0.8, 0.54, 0.06, "#5a3a26", edge=0.01)
        for i in range(14):
            with at(0, 0, 0.8, turn=137 * i, tilt=12 + 3.2 * i):
                puff(0, 0, 0.85, 0.42, 0.1, 1.7 - 0.04 * i, ("#4fae4a", "#3d9a45", "#62c057")[i % 3], 1, 1, 20)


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
    for p in path[:-1]:
        ball(*p, r, paint, sides=14)
    (ax, az), (bx, bz) = points[-2:]
    with at(bx, 0, bz, roll=math.degrees(math.atan2(bx - ax, bz - az))):
        lathe(0, 0, -0.05, [(0, 0), (2.7 * r, 0), (0, 4.2 * r)], paint, 20)
