"""Parts of the great rooms in which furniture stands: walls with openings, floors, mouldings and what lies outside.

A room is seen into its far corner. `along(1)` is the wall to the right of it and `along(-1)` the one to the left:
inside the block x = hand * u lies u metres from the corner, z is up and -y comes into the room.
"""
import math
import random

from forms import at, ball, box, curve, cyl, lathe, panel, prism, puff, sheet, tube
from people import mix

CORNER, REACH, HIGH = (-8.2, 8.2), 36.0, 34.0
THICK = 0.7
HANDS = (1, -1)


def along(hand):
    """The place of one wall."""
    return at(*CORNER, 0, turn=0 if hand > 0 else 90)


def _shown(x, y, wide=17.0):
    """Whether a spot of the floor can be in the picture."""
    return abs(x + y) * 0.7071 < wide


# Walls


def opening(u, w, sill=0.0, head=6.0, arch=0.0):
    """A hole in a wall: its middle's distance from the corner, its width, and how far it rises into an arch."""
    return u, w, sill, head, arch


def wall(hand, paint, holes=(), top=HIGH, reach=REACH):
    """A wall from the corner outwards with holes through it."""
    with along(hand):
        start = 0.0
        for u, w, sill, head, arch in sorted(holes):
            left, right = u - w / 2, u + w / 2
            if left > start:
                _slab(hand, start, left, 0, top, paint)
            if sill:
                _slab(hand, left, right, 0, sill, paint)
            if arch:
                rise = [(left + w / 2 * (1 - math.cos(math.pi * i / 20)), head + arch * math.sin(math.pi * i / 20))
                        for i in range(21)]
                outline = [(hand * x, z) for x, z in [*rise, (right, top), (left, top)]]
                panel(outline, 0, THICK, paint, 0.0)
            else:
                _slab(hand, left, right, head, top, paint)
            start = right
        _slab(hand, start, reach, 0, top, paint)


def _slab(hand, u0, u1, z0, z1, paint):
    box(hand * (u0 + u1) / 2, THICK / 2, z0, u1 - u0, THICK, z1 - z0, paint, 0.0)


def frame(hand, hole, paint, cols=2, rows=3, bar=0.09, trim=0.28, out=0.14, inner=None):
    """The frame of an opening, its bars and the moulding round it."""
    u, w, sill, head, arch = hole
    inner = inner or paint
    with along(hand):
        x = hand * u
        if arch:
            rim = [(x + (w / 2 + trim / 2) * math.cos(a), 0.0, head + (arch + trim / 2) * math.sin(a))
                   for a in (math.pi * i / 24 for i in range(25))]
            tube(rim, trim * 0.55, paint, sides=10)
        elif trim:
            box(x, -out / 2, head, w + 2 * trim, out + 0.06, trim, paint, 0.04)
            box(x, -out / 2 - 0.05, head + trim, w + 2 * trim + 0.2, out + 0.16, 0.12, paint, 0.03)
        if trim:
            for side in (-1, 1):
                box(x + side * (w + trim) / 2, -out / 2, max(0, sill - 0.05), trim, out + 0.06, head - sill + 0.05,
                    paint, 0.04)
        if sill:
            box(x, -0.16, sill - 0.12, w + 2 * trim + 0.2, 0.5, 0.14, paint, 0.04)
        for i in range(cols + 1 if bar else 0):
            far = (i / cols - 0.5) * (w - bar)
            rise = head + (arch * math.sqrt(max(0, 1 - (2 * far / w) ** 2)) if arch else 0)
            box(x + far, THICK * 0.6, sill, bar, 0.1, rise - sill, inner, 0.0)
        for i in range(rows + 1 if rows else 0):
            box(x, THICK * 0.6, sill + (head - sill - bar) * i / rows, w, 0.1, bar, inner, 0.0)


def run(hand, z, h, out, paint, u0=0.0, u1=REACH, holes=(), edge=0.04):
    """A course along a wall, such as a skirting or a cornice, which stops at the holes that it meets."""
    with along(hand):
        start = u0
        for u, w, sill, head, _ in sorted(holes):
            if sill < z + h and head > z:
                if u - w / 2 > start:
                    box(hand * (start + u - w / 2) / 2, -out / 2, z, u - w / 2 - start, out, h, paint, edge)
                start = max(start, u + w / 2)
        if u1 > start:
            box(hand * (start + u1) / 2, -out / 2, z, u1 - start, out, h, paint, edge)


def field(hand, u0, u1, z0, z1, paint, bar=0.1, fill=None):
    """A framed field of panelling."""
    with along(hand):
        x, w, h = hand * (u0 + u1) / 2, u1 - u0, z1 - z0
        if fill:
            box(x, -0.01, z0, w, 0.04, h, fill, 0.0)
        for z in (z0, z1 - bar):
            box(x, -0.04, z, w, 0.1, bar, paint, 0.02)
        for side in (-1, 1):
            box(x + side * (w - bar) / 2, -0.04, z0, bar, 0.1, h, paint, 0.02)


def pillar(hand, u, h, r, paint, foot=None, out=0.0, flutes=0):
    """A round pillar before a wall."""
    with along(hand):
        x, y = hand * u, -out - r * 1.3
        foot = foot or paint
        box(x, y, 0, 2.9 * r, 2.9 * r, 0.3, foot, 0.05)
        lathe(x, y, 0.28, [(0, 0), (1.35 * r, 0), (1.4 * r, 0.12), (1.25 * r, 0.24), (1.08 * r, 0.34), (0, 0.34)],
              foot)
        cyl(x, y, 0.55, r, h - 1.1, paint, r * 0.88, 0.02, 32)
        lathe(x, y, h - 0.62, [(0, 0), (0.9 * r, 0), (1.0 * r, 0.12), (0.95 * r, 0.2), (1.35 * r, 0.42), (0, 0.42)],
              foot)
        box(x, y, h - 0.22, 2.8 * r, 2.8 * r, 0.24, foot, 0.05)
        for i in range(flutes):
            a = 2 * math.pi * i / flutes
            tube([(x + r * math.cos(a), y + r * math.sin(a), 0.9), (x + 0.9 * r * math.cos(a),
                                                                    y + 0.9 * r * math.sin(a), h - 0.7)],
                 0.05 * r + 0.01, paint, sides=6)


def curtain(hand, u, w, h, paint, folds=5, z=0.05, rail=None):
    """A long curtain in soft folds."""
    with along(hand):
        for i in range(folds):
            x = hand * u + (i - (folds - 1) / 2) * w / folds
            puff(x, -0.34 - 0.05 * (i % 2), z + h / 2, w / folds * 1.25, 0.36, h, paint, 0.12, 0.9, 20)
        box(hand * u, -0.36, z + h * 0.36, w * 0.86, 0.42, 0.16, rail or paint, 0.06)


def sconce(hand, u, z, paint="#d9a441 metal", light="#ffe3a3 glow"):
    """A lamp on the wall."""
    with along(hand):
        box(hand * u, -0.05, z - 0.3, 0.16, 0.12, 0.7, paint, 0.04)
        tube([(hand * u, -0.08, z), (hand * u, -0.34, z + 0.04)], 0.03, paint)
        cyl(hand * u, -0.34, z, 0.13, 0.46, light, 0.2, 0.03, 20)


# Floors


def floor(paint, joint=0.0):
    """The plain ground of the room."""
    x, y = CORNER
    box(x + REACH / 2, y - REACH / 2, -0.5, REACH, REACH, 0.5 - joint, paint, 0.0)


def planks(paints, wide=0.42, long=4.6, seed=2, joint="#5b3a22"):
    """Floorboards that run away from the right wall."""
    floor(joint, joint=0.03)
    chance = random.Random(seed)
    x = CORNER[0]
    while x < CORNER[0] + REACH:
        y = CORNER[1] + chance.uniform(0, long)
        while y > CORNER[1] - REACH:
            top, foot = min(y, CORNER[1]), y - long
            if top - foot > 0.1 and (_shown(x, top) or _shown(x, foot)):
                box(x + wide / 2, (top + foot) / 2, -0.1, wide - 0.025, top - foot - 0.025, 0.1, chance.choice(paints),
                    0.0)
            y -= long
        x += wide


def herringbone(paints, wide=0.45, count=4, seed=2, joint="#5b3a22"):
    """Parquet laid in a herringbone."""
    floor(joint, joint=0.03)
    chance = random.Random(seed)
    long = wide * count
    steps = int(REACH / wide) + count
    for row in range(-steps, steps):
        for k in range(-steps // count - 2, steps // count + 2):
            x, y = (row + k * count) * wide, (row - k * count) * wide
            for w, d, dx, dy in ((long, wide, long / 2, wide / 2), (wide, long, wide / 2, -long / 2 + wide)):
                if w == wide:
                    dx, dy = long + wide / 2, long / 2 - (count - 1) * wide
                px, py = CORNER[0] + x + dx, CORNER[1] - REACH / 2 + y + dy
                if px + w / 2 > CORNER[0] and py - d / 2 < CORNER[1] and _shown(px, py) and px - py < 46:
                    box(px, py, -0.1, w - 0.025, d - 0.025, 0.1, chance.choice(paints), 0.0)


def tiles(paints, size=1.3, joint="#b9b0a2", gap=0.03, pick=None, edge=0.0):
    """Square tiles; `pick` chooses the paint by column and row, else they lie like a chessboard."""
    floor(joint, joint=0.02)
    count = int(REACH / size)
    chance = random.Random(4)
    for i in range(count):
        for k in range(count):
            x, y = CORNER[0] + (i + 0.5) * size, CORNER[1] - (k + 0.5) * size
            if _shown(x, y):
                paint = pick(i, k, chance) if pick else paints[(i + k) % len(paints)]
                box(x, y, -0.1, size - gap, size - gap, 0.1, paint, edge)


def border(paint, off=1.0, wide=0.35, lift=0.0):
    """An inlaid band along both walls; `lift` lays it on another."""
    x, y = CORNER[0] + off, CORNER[1] - off
    prism([(x, y), (x, y - REACH), (x + wide, y - REACH), (x + wide, y - wide), (x + REACH, y - wide), (x + REACH, y)],
          -0.1, 0.104 + lift, paint, 0.0)


# Outside


def land(paint, z=-0.5, reach=120.0):
    """The ground outside both walls."""
    left, back = CORNER[0] - THICK, CORNER[1] + THICK
    prism([(left, back - reach), (left, back), (left + reach, back), (left + reach, back + reach),
           (left - reach, back + reach), (left - reach, back - reach)], z - 0.5, 0.5, paint, 0.0)


def outside(hand, u, far):
    """A place outside a wall: `u` from the corner, `far` behind it."""
    x, y = CORNER
    return (x + u, y + THICK + far) if hand > 0 else (x - THICK - far, y - u)


def grove(kind, count=26, near=2.0, far=22.0, reach=26.0, size=(1.2, 2.4), seed=3, z=-0.5, **look):
    """Trees scattered outside both walls."""
    chance = random.Random(seed)
    for hand in HANDS:
        for i in range(count):
            depth = near + (far - near) * (i + chance.random()) / count
            x, y = outside(hand, chance.uniform(-depth * 0.7, reach), depth)
            kind(x, y, z, chance.uniform(*size), **look)


def towers(paints, lit, low=-46.0, seed=5, step=6.4, lights=("#ffd67a glow", "#ffe9b5 glow", "#9fd8ff glow")):
    """A city far below the windows."""
    chance = random.Random(seed)
    for hand in HANDS:
        for row in range(9):
            for col in range(-6, 7):
                x, y = outside(hand, 8 + col * step + chance.uniform(-1, 1), 9 + row * step)
                if hand > 0 and x < CORNER[0] - 1 or hand < 0 and y > CORNER[1] + 1 and row > 8:
                    continue
                w, top = chance.uniform(3.2, 5.0), chance.uniform(-22, -5) - 0.5 * row
                paint = chance.choice(paints)
                box(x, y, low, w, w, top - low, paint, 0.05)
                box(x, y, top, w * 0.5, w * 0.5, 0.6, mix(paint, "#ffffff", 0.12), 0.05)
                for k in range(10):
                    z = top - 1.1 - k * 1.15
                    for i in range(4):
                        for face in (0, 1):
                            if chance.random() < lit:
                                far = (i - 1.5) * w / 4.4
                                glow = chance.choice(lights)
                                if face:
                                    box(x + w / 2, y + far, z, 0.08, w / 6.5, 0.55, glow, 0.0)
                                else:
                                    box(x + far, y - w / 2, z, w / 6.5, 0.08, 0.55, glow, 0.0)


def sea(paint="#35a7c9 gloss", foam="#e6f7f5", beach=None, start=9.0, z=-1.0):
    """Water with long soft waves, perhaps behind a beach."""
    if beach:
        land(beach, z)
    x, y = CORNER
    reach = 70
    wide = beach and start or THICK
    shore = [(x - wide, y - 40)]
    shore += [(x - wide - 1.2 * math.sin(i * 0.9) * bool(beach), y - 40 + i * 40 / 12) for i in range(1, 12)]
    shore += [(x - wide * 0.8, y + wide * 0.8)]
    shore += [(x + i * 40 / 12, y + wide + 1.2 * math.sin(i * 0.9) * bool(beach)) for i in range(1, 12)]
    shore += [(x + 40, y + wide), (x + 40, y + reach), (x - reach, y + reach), (x - reach, y - 40)]
    prism(shore, z - 0.2, 0.26, paint, 0.0)
    if beach:
        tube([(px, py, z + 0.05) for px, py in shore[:-3]], 0.22, foam, sides=8)
    chance = random.Random(6)
    for hand in HANDS:
        for i in range(60):
            px, py = outside(hand, chance.uniform(-20, 30), wide + 1.5 + 0.6 * i)
            with at(px, py, z + 0.04, turn=0 if hand > 0 else 90):
                puff(0, 0, 0, chance.uniform(1.4, 4.0), 0.16, 0.08, foam if i % 3 else mix(paint.split()[0], "#ffffff",
                                                                                           0.35), 1, 1, 12)


def cactus(x, y, z=0.0, s=1.0):
    """A great cactus with two arms."""
    with at(x, y, z, scale=s):
        for path in ([(0, 0, 0), (0, 0, 2.6)], [(0, 0, 1.0), (0.62, 0, 1.15), (0.7, 0, 1.5), (0.7, 0, 2.1)],
                     [(0, 0, 0.8), (-0.55, 0, 0.95), (-0.62, 0, 1.25), (-0.62, 0, 1.75)]):
            tube(curve(path, 4), 0.26 if len(path) == 2 else 0.18, "#4f9b57", sides=10)
            ball(*path[-1], 0.26 if len(path) == 2 else 0.18, "#4f9b57", sides=12)


def veins(paint, count=70, seed=3, z=0.0):
    """Fine lines of a marble floor."""
    chance = random.Random(seed)
    for _ in range(count):
        u = chance.uniform(-14, 14)
        v = chance.uniform(-12, 22)
        x, y = (u + v) * 0.7071, (u - v) * 0.7071
        path, way = [], chance.uniform(0.2, 1.2)
        for _ in range(6):
            if x > CORNER[0] and y < CORNER[1]:
                path.append((x, y, z - 0.006))
            way += chance.uniform(-0.5, 0.5)
            step = chance.uniform(0.5, 1.3)
            x, y = x + step * math.cos(way), y + step * math.sin(way)
        if len(path) > 2:
            tube(curve(path, 4), chance.uniform(0.012, 0.03), paint, sides=6)


def chips(paints, count=1500, seed=3, size=(0.05, 0.2)):
    """The chips of a terrazzo floor."""
    chance = random.Random(seed)
    for _ in range(count):
        u, v = chance.uniform(-15, 15), chance.uniform(-12, 24)
        x, y = (u + v) * 0.7071, (u - v) * 0.7071
        if x > CORNER[0] and y < CORNER[1]:
            r, turn = chance.uniform(*size), chance.random() * 6
            points = [(x + r * chance.uniform(0.5, 1) * math.cos(turn + a),
                       y + r * chance.uniform(0.5, 1) * math.sin(turn + a), 0.004) for a in (0, 1.3, 2.5, 3.8, 5.0)]
            sheet(points, ((0, 1, 2, 3, 4),), chance.choice(paints))
