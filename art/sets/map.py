"""The five city maps, each with 64 empty lots in the land that its name promises, and the ground textures."""
import math
import random

import numpy as np

from forms import at, ball, box, cyl, dome, lathe, panel, prism, puff, sheet, terrain, tube
from parts import BLUE, BROWN, CREAM, DARK, LEAF, ORANGE, RED, WHITE, WOOD, YELLOW, bush, gable, palm, pine, tree
from stage import backdrop, frame_top, frame_view

FOLDER = "map"
QUALITY = 88
WIDTH, HEIGHT = 1200, 1600
CELL, LOT, STREET, LOT_TOP = 12.8, 10.0, 2.8, 0.48

# Where the game expects the lots, in shares of the picture: the step of a column, of a row, and the first lot's centre.
LATTICES = {
    "city_farmland": ((0.063715, 0.024167), (-0.063761, 0.02416), (0.505646, 0.329223)),
    "city_island": ((0.061466, 0.022885), (-0.061474, 0.022889), (0.50778, 0.327303)),
    "city_alpine": ((0.061577, 0.022908), (-0.061577, 0.022908), (0.507344, 0.327304)),
    "city_desert": ((0.061622, 0.022898), (-0.0616, 0.022902), (0.506789, 0.327177)),
    "city_forest": ((0.061643, 0.02294), (-0.061574, 0.022934), (0.507462, 0.327433)),
}
LAKE = (118.0, -112.0)
OASES = ((122.0, -74.0), (18.0, 30.0), (76.0, -138.0))
MIDDLE = 3.5 * CELL  # the city's centre stands at (MIDDLE, -MIDDLE)
TEXTURES = {"grass": (512, 24.0), "street": (256, 16.0), "plot_stone": (128, 8.0), "paving": (128, 8.0)}


def frame(key):
    """Sets the camera so that the lots fall exactly on the game's lattice."""
    if key in TEXTURES:
        size, period = TEXTURES[key]
        frame_top(size, period)
        return
    u, v, origin = LATTICES.get(key, LATTICES["city_farmland"])
    half_w, half_h = (u[0] - v[0]) / 2 * WIDTH, (u[1] + v[1]) / 2 * HEIGHT
    unit = half_w * math.sqrt(2) / CELL
    tilt = math.asin(half_h / half_w)
    right = (0.5 - origin[0] - 3.5 * (u[0] + v[0])) * WIDTH / unit
    down = (0.5 - origin[1] - 3.5 * (u[1] + v[1])) * HEIGHT / unit / math.sin(tilt)
    middle = (MIDDLE + (right + down) / math.sqrt(2), -MIDDLE + (right - down) / math.sqrt(2), LOT_TOP)
    frame_view(WIDTH, HEIGHT, middle, WIDTH / unit, math.degrees(tilt))


def _beside_city(x, y):
    """How far a point lies outside the streets; 0 or less within them."""
    reach = 4 * CELL + STREET / 2
    dx, dy = np.abs(x - MIDDLE) - reach, np.abs(y + MIDDLE) - reach
    return np.hypot(np.maximum(dx, 0), np.maximum(dy, 0)) + np.minimum(np.maximum(dx, dy), 0)


def _screen(x, y):
    """A ground point as shares of the picture, near enough to see whether it shows."""
    right, down = (x + y) / math.sqrt(2), (x - y) / math.sqrt(2) - MIDDLE * math.sqrt(2)
    return 0.5 + right / 142, 0.5 + down / 374


def _quiet(x, y):
    """The upper left corner. Enlarged, it lies around a city that is seen from afar: nothing large stands there."""
    across, down = _screen(x, y)
    return (across < 0.24) & (down < 0.34)


def _scatter(count, apart, near=2.5, far=999.0, where=None):
    """Points on the land that shows, not closer than `apart` to one another; `where` takes arrays of x and y."""
    chance = np.random.default_rng(random.randrange(1 << 30))
    across, down = chance.uniform(-0.06, 1.06, count * 12), chance.uniform(-0.06, 1.1, count * 12)
    right, away = (across - 0.5) * 142, (down - 0.5) * 374 + MIDDLE * math.sqrt(2)
    x, y = (right + away) / math.sqrt(2), (right - away) / math.sqrt(2)
    before = np.where((x > 7.6 * CELL) | (y < -7.6 * CELL), 5.0, 0.0)  # what stands in front must not hide the lots
    free = (_beside_city(x, y) > near + before) & (_beside_city(x, y) < far)
    if where:
        free &= where(x, y)
    found, grid = [], {}
    for x, y in zip(x[free].tolist(), y[free].tolist()):
        cell = (int(x // apart), int(y // apart))
        if any(math.hypot(x - a, y - b) < apart for i in (-1, 0, 1) for j in (-1, 0, 1)
               for a, b in grid.get((cell[0] + i, cell[1] + j), ())):
            continue
        grid.setdefault(cell, []).append((x, y))
        found.append((x, y))
        if len(found) == count:
            break
    return sorted(found, key=lambda p: p[0] - p[1])


def _noise(x, y, size, seed=0):
    """Smooth chance hills between -1 and 1, `size` units wide."""
    def corner(i, j):
        n = np.sin(i * 127.1 + j * 311.7 + seed * 74.7) * 43758.5453
        return 2 * (n - np.floor(n)) - 1
    x, y = np.asarray(x) / size, np.asarray(y) / size
    i, j = np.floor(x), np.floor(y)
    a, b = x - i, y - j
    a, b = a * a * (3 - 2 * a), b * b * (3 - 2 * b)
    return ((corner(i, j) * (1 - a) + corner(i + 1, j) * a) * (1 - b)
            + (corner(i, j + 1) * (1 - a) + corner(i + 1, j + 1) * a) * b)


def _land(height, paint, step=1.6):
    """Ground over all that shows; `height` gives z for arrays of x and y."""
    right, away = np.meshgrid(np.arange(-90, 90, step), np.arange(-215, 260, step) + MIDDLE * math.sqrt(2))
    x, y = (right + away) / math.sqrt(2), (right - away) / math.sqrt(2)
    terrain(x, y, height(x, y), paint)


def _rise(x, y, near=4.0, full=40.0):
    """0 by the city, 1 far from it: keeps hills out of the streets."""
    share = np.clip((_beside_city(x, y) - near) / (full - near), 0, 1)
    return share * share * (3 - 2 * share)


def _city(lot="#d8d6cf", kerb="#efece4", road="#6d747d", line="#f2efe6"):
    """The streets with their marks, and 64 empty lots."""
    reach = 4 * CELL + STREET / 2
    box(MIDDLE, -MIDDLE, -0.6, 2 * reach, 2 * reach, 0.75, road, 0.1)
    box(MIDDLE, -MIDDLE, -0.7, 2 * reach + 1.0, 2 * reach + 1.0, 0.82, kerb, 0.1)
    for row in range(8):
        for col in range(8):
            x, y = col * CELL, -row * CELL
            box(x, y, 0, LOT, LOT, 0.42, kerb, 0.12)
            box(x, y, 0.1, LOT - 0.9, LOT - 0.9, 0.38, lot, 0.04)
    for i in range(9):
        along = (i - 0.5) * CELL
        for k in range(8):
            for d in (-3.0, -1.0, 1.0, 3.0):
                box(along, -(k * CELL + d), 0.1, 0.18, 1.0, 0.08, line, 0.0)
                box(k * CELL + d, -along, 0.1, 1.0, 0.18, 0.08, line, 0.0)
    for i in range(1, 8):
        for k in range(1, 8):
            if (i + k) % 2:
                continue
            x, y = (i - 0.5) * CELL, -(k - 0.5) * CELL
            for stripe in range(4):
                d = -0.96 + 0.64 * stripe
                box(x + d, y - 1.95, 0.1, 0.34, 0.9, 0.08, line, 0.0)
                box(x + 1.95, y + d, 0.1, 0.9, 0.34, 0.08, line, 0.0)


def _road(x, y, length, along, paint="#7b828a", line="#f2efe6"):
    """A country road that leaves the city from (x, y), towards +x, -x, +y or -y."""
    dx, dy = {"+x": (1, 0), "-x": (-1, 0), "+y": (0, 1), "-y": (0, -1)}[along]
    w, d = (length, STREET - 0.4) if dx else (STREET - 0.4, length)
    box(x + dx * length / 2, y + dy * length / 2, -0.1, w, d, 0.24, paint, 0.04)
    for i in range(int(length // 3.2)):
        far = 1.6 + 3.2 * i
        box(x + dx * far, y + dy * far, 0.1, 1.0 if dx else 0.16, 0.16 if dx else 1.0, 0.07, line, 0.0)


def _roads(**look):
    """Four roads, one from the middle of each side."""
    edge = 4 * CELL + STREET / 2
    _road(MIDDLE + edge, -MIDDLE, 190, "+x", **look)
    _road(MIDDLE - edge, -MIDDLE, 190, "-x", **look)
    _road(MIDDLE, -MIDDLE + edge, 190, "+y", **look)
    _road(MIDDLE, -MIDDLE - edge, 190, "-y", **look)


def _on_road(x, y, wide=3.0):
    return (np.abs(x - MIDDLE) < wide) | (np.abs(y + MIDDLE) < wide)


def _hut(x, y, z, wall, roof, s=1.0, turn=0):
    """A house so small that only walls, roof and door tell."""
    with at(x, y, z, turn=turn, scale=s):
        box(0, 0, 0, 3.4, 2.6, 1.8, wall)
        gable(0, 0, 1.8, 2.6, 3.4, 1.4, roof, 0.3, wall, 3, "x")
        box(-0.6, -1.32, 0, 0.6, 0.12, 1.1, BROWN, 0.02)
        box(0.7, -1.32, 0.6, 0.8, 0.12, 0.7, "#5f9fcc", 0.02)


def _field(x, y, w, d, crop, i):
    """A field in its furrows; crop names what grows."""
    soil, top, tall = {"wheat": ("#e0a52e", "#f4c542", 0.5), "green": ("#5f9f3a", "#74bd48", 0.42),
                       "earth": ("#a76b3e", "#c08450", 0.3), "young": ("#a9c95a", "#cfe27a", 0.3),
                       "rape": ("#d9b93a", "#f7d95c", 0.4), "lavender": ("#7e6a9f", "#a58bd6", 0.4)}[crop]
    box(x, y, -0.1, w, d, 0.22, soil, 0.08)
    count = int((w if i % 2 else d) / 1.7)
    for k in range(count):
        if i % 2:
            box(x - w / 2 + (k + 0.5) * w / count, y, 0.05, 0.95, d - 0.9, tall, top, 0.2)
        else:
            box(x, y - d / 2 + (k + 0.5) * d / count, 0.05, w - 0.9, 0.95, tall, top, 0.2)


def _fields(skip_city=True):
    """The patchwork of fields, with lanes between them, farms and trees."""
    crops = ("wheat", "green", "young", "earth", "green", "rape", "wheat", "lavender", "young", "green")
    size = 2 * CELL - 5.4
    for i in range(-12, 14):
        for k in range(-12, 14):
            x, y = (2 * i + 4.5) * CELL, -(2 * k + 4.5) * CELL
            across, down = _screen(x, y)
            if not (-0.2 < across < 1.2 and -0.1 < down < 1.12):
                continue
            if skip_city and _beside_city(x, y) < size / 2 - 2:
                continue
            kind = (i * 7 + k * 3 + i * k) % 10
            if kind == 7 and (i + k) % 3 == 0 and not _quiet(x, y):
                _farmstead(x, y)
                continue
            if (i * 5 + k * 11) % 4 == 0:
                _field(x - size / 4 - 0.4, y, size / 2 - 0.8, size, crops[kind], 1)
                _field(x + size / 4 + 0.4, y, size / 2 - 0.8, size, crops[(kind + 3) % 10], i)
            else:
                _field(x, y, size, size, crops[kind], i + k)


def _farmstead(x, y):
    """A farm: barn, house, silo, hay and a pond."""
    box(x, y, -0.1, 19, 19, 0.2, "#a5d468", 0.1)
    _hut(x - 4, y + 4, 0.1, RED, "#ece5d8", 2.2)
    _hut(x + 5.5, y - 1, 0.1, CREAM, BLUE, 1.6, 90)
    cyl(x + 2.6, y + 5.8, 0, 1.5, 6.0, "#dfe5ea", sides=20)
    dome(x + 2.6, y + 5.8, 5.9, 1.55, RED, 0.7, 20)
    puff(x - 4.5, y - 5, 0.1, 7, 4.6, 0.3, "#4db8e0 gloss", 1, 1)
    for dx, dy in ((1.5, -6), (3.4, -6.6), (2.6, -4.6)):
        with at(x + dx, y + dy, 0.8, turn=30):
            panel([(0.8 * math.cos(a), 0.8 * math.sin(a)) for a in np.arange(0, 6.28, 0.5)], -0.8, 1.6, YELLOW, 0.1)
    for dx, dy in ((8, 7.5), (-8.5, -1), (8, -7.5)):
        tree(x + dx, y + dy, 0, 2.4)


def _windmill(x, y, s=1.0):
    """A windmill."""
    with at(x, y, 0, scale=s):
        cyl(0, 0, 0, 2.0, 6.0, WHITE, 1.3, sides=24)
        lathe(0, 0, 5.9, [(0, 0), (1.6, 0), (0, 1.8)], RED, 20)
        with at(0, 0, 5.8, turn=45):
            for turn in (20, 110, 200, 290):
                with at(0, -1.7, 0, roll=turn):
                    box(0, 0, 0.3, 0.2, 0.2, 4.6, WOOD, 0.03)
                    box(0.5, 0, 1.0, 0.9, 0.1, 3.8, CREAM, 0.03)
            ball(0, -1.7, 0, 0.4, DARK, sides=12)


LEAVES = (LEAF, "#4c9f3c", "#6fc24e", "#3f8f42")


def city_farmland():
    """Fields in all colours round a market town."""
    backdrop("#a8d26c")
    _land(lambda x, y: -0.05 + 0 * x, "#a5d468", 8)
    _city()
    _roads()
    _fields()
    _windmill(MIDDLE + 15, -MIDDLE + 4 * CELL + 22, 1.5)
    _windmill(MIDDLE - 18, -MIDDLE - 4 * CELL - 26, 1.5)

    def lane(x, y):
        a, b = (x / CELL - 3.5) % 2, (-y / CELL - 3.5) % 2
        return ~_on_road(x, y) & (np.minimum(np.minimum(a, 2 - a), np.minimum(b, 2 - b)) < 0.24)
    for i, (x, y) in enumerate(_scatter(330, 3.4, 2.2, where=lane)):
        tree(x, y, 0, random.uniform(1.5, 2.6), LEAVES[i % 4])


def countryside():
    """The farmland without its city."""
    backdrop("#a8d26c")
    _land(lambda x, y: -0.05 + 0 * x, "#a5d468", 8)
    _fields(False)
    for i in range(420):
        lane = (random.randrange(-14, 16) * 2 + 3.5) * CELL + random.uniform(-1.6, 1.6)
        far = random.uniform(-220, 300)
        x, y = (lane, -far) if i % 2 else (far, -lane)
        if all(-0.1 < part < 1.1 for part in _screen(x, y)):
            tree(x, y, 0, random.uniform(1.5, 2.6), LEAVES[i % 4])


def _shore(x, y):
    """How far from the island's shoreline, inland below 0."""
    wave = 5 * _noise(x, y, 26, 3) + 2.2 * _noise(x, y, 9, 5)
    return _beside_city(x, y) - 19 - wave


def city_island():
    """A town on an island of palms in a warm sea."""
    backdrop("#2a9fd0")
    islets = ((95, 40, 13), (-45, 10, 9), (150, -120, 15), (60, -205, 12), (112, -178, 8), (8, 62, 8), (20, -150, 7))

    def out(x, y):
        far = _shore(x, y)
        for a, b, r in islets:
            far = np.minimum(far, np.hypot(x - a, y - b) - r - 2 * _noise(x, y, 8, 9))
        return far
    _land(lambda x, y: np.clip(0.05 - 0.16 * np.maximum(out(x, y) + 7, 0), -3, 0.05)
          + 0.5 * np.clip(-(out(x, y) + 12) / 8, 0, 1) * (_beside_city(x, y) > 5) * (0.5 + _noise(x, y, 7, 2)),
          "heights -1.2 #f7e6b0 -0.6 #f7e6b0 -0.3 #f3dd9c -0.06 #8fd05e 0.2 #7cc656 1.0 #66b84a", 1.2)
    _land(lambda x, y: -1.0 - 0.012 * np.clip(out(x, y), 0, 40) + 0.02 * _noise(x, y, 5, 4),
          "heights -1.5 #2389c4 -1.28 #2c9fd3 -1.12 #45bfdd -1.04 #7fdbe2 -0.98 #c9f2ea", 1.2)
    _city("#e0dccf", "#f5efe0", "#77808a")
    inland = lambda x, y: out(x, y) < -7
    for i, (x, y) in enumerate(_scatter(300, 3.2, 2.2, where=inland)):
        if i % 5 == 4:
            bush(x, y, 0, random.uniform(1.8, 2.8), LEAVES[i % 4])
        else:
            tall = random.uniform(1.5, 2.2)
            if x - y > 2 * MIDDLE:  # before the city: not so tall that it hides a lot
                tall = min(tall, (float(_beside_city(x, y)) - 1) / 4.5)
            palm(x, y, 0, tall, random.uniform(-0.7, 0.7))
    huts = _scatter(16, 14, 6, where=lambda x, y: out(x, y) < -9)
    for i, (x, y) in enumerate(huts):
        _hut(x, y, 0.1, (WHITE, CREAM, "#cfe9f2")[i % 3], ("#d9a04e", ORANGE, "#2fa5b0")[i % 3], 1.5, 90 * (i % 2))
    for i, (x, y) in enumerate(_scatter(26, 4, 2, where=lambda x, y: np.abs(out(x, y) + 3.2) < 1.3)):
        cyl(x, y, -0.4, 0.1, 2.4, WHITE, sides=8)
        lathe(x, y, 1.7, [(0, 0.05), (1.6, 0), (0, 0.8)], (RED, YELLOW, WHITE, BLUE)[i % 4], 10)
    for i, (x, y) in enumerate(_scatter(30, 16, 24, where=lambda x, y: (out(x, y) > 8) & ~_quiet(x, y))):
        _boat(x, y, (WHITE, RED, YELLOW, "#f2a65a")[i % 4], i % 3 == 0)
    x, y = islets[0][:2]
    cyl(x, y, 0, 2.2, 11, WHITE, 1.5, sides=24)
    for z in (2.2, 6.2):
        cyl(x, y, z, 2.16 - z * 0.05, 1.9, RED, 2.05 - z * 0.055, 0.02, 24)
    cyl(x, y, 11, 1.3, 1.6, "#ffe9a0 glow", sides=16)
    lathe(x, y, 12.6, [(0, 0), (1.8, 0), (0, 1.5)], RED, 16)


def _boat(x, y, paint, sails):
    """A boat with its wake."""
    with at(x, y, -1.1, turn=random.choice((0, 30, 90, 150)), scale=1.5):
        prism([(-2.2, 0), (-0.9, -0.8), (1.7, -0.8), (1.7, 0.8), (-0.9, 0.8)], 0, 0.8, paint, 0.1)
        if sails:
            cyl(0, 0, 0.7, 0.08, 4.4, WOOD, sides=8)
            panel([(0.15, 1.2), (1.7, 1.2), (0.15, 4.9)], -0.05, 0.1, WHITE, 0.02)
            panel([(-0.15, 1.2), (-1.7, 1.0), (-0.15, 4.3)], -0.05, 0.1, RED, 0.02)
        else:
            box(0.4, 0, 0.7, 1.5, 1.0, 0.8, WHITE, 0.08)
        for hand in (-1, 1):
            tube([(1.9, hand * 0.5, 0.1), (4.6, hand * 1.5, 0.08)], 0.12, "#e9fbfb", taper=0.2)


def city_alpine():
    """A town in a high valley between snowy peaks."""
    backdrop("#9fcf6a")

    peaks = []
    for x, y in _scatter(70, 17, 26):
        front = x - y > 2 * MIDDLE
        tall = random.uniform(11, 17) if front else random.uniform(16, 27)
        if _beside_city(x, y) > tall * 1.9 and math.hypot(x - LAKE[0], y - LAKE[1]) > 36 and not _quiet(x, y):
            peaks.append((x, y, tall, tall * random.uniform(0.95, 1.15), random.uniform(0, 6)))

    def height(x, y):
        z = 0.8 * _noise(x, y, 14, 2) * _rise(x, y, 5, 20)
        for a, b, tall, wide, turn in peaks:
            far = np.hypot(x - a, y - b)
            way = np.arctan2(y - b, x - a)
            edge = wide * (1 + 0.16 * np.sin(3 * way + turn) + 0.1 * np.sin(7 * way + 2 * turn))
            z = np.maximum(z, tall * np.clip(1 - far / edge, 0, 1) ** 1.15)
        lake = np.clip(1 - np.hypot((x - LAKE[0]) / 30, (y - LAKE[1]) / 22), 0, 1)
        road = np.clip(np.minimum(np.abs(x - MIDDLE), np.abs(y + MIDDLE)) / 9 - 0.3, 0, 1)
        return -0.05 + z * road - 6 * lake
    _land(height,
          "heights -2 #d8d2b0 -0.4 #a8d672 0.6 #97cf62 4 #7dbb58 6.5 #8f9a8d 10 #8d949d 11.5 #a9b0b8 12.6 #f6f9fc "
          "30 #ffffff", 1.1)
    x, y = LAKE
    sheet([(x - 34, y - 34, -0.7), (x + 34, y - 34, -0.7), (x + 34, y + 34, -0.7), (x - 34, y + 34, -0.7)],
          ((0, 1, 2, 3),),
          "#3fa9d6 gloss")
    _city("#dcdde0", "#f4f6f8", "#727b86")
    _roads()
    calm = lambda x, y: ~_on_road(x, y, 3.4) & (height(x, y) > -0.1) & (height(x, y) < 9)
    for i, (x, y) in enumerate(_scatter(900, 2.7, 2.6, where=calm)):
        z = float(height(x, y))
        pine(x, y, z - 0.2, random.uniform(1.5, 2.5), ("#2f7d4f", "#3a8f58", "#256a48")[i % 3],
             WHITE if z > 4.5 else None)
    for i, (x, y) in enumerate(_scatter(22, 13, 5, 34, where=lambda x, y: calm(x, y) & (height(x, y) < 3))):
        _hut(x, y, float(height(x, y)) - 0.1, ("#a86f43", CREAM)[i % 2], ("#5a3c2c", RED)[i % 2], 1.7, 90 * (i % 2))


def city_desert():
    """A town among dunes and red rocks."""
    backdrop("#e5a95a")

    def height(x, y):
        dune = np.sin((x * 0.8 + y * 0.35) / 6 + 2.4 * _noise(x, y, 30, 2))
        flat = np.clip(np.minimum(np.abs(x - MIDDLE), np.abs(y + MIDDLE)) / 10 - 0.3, 0, 1)
        return -0.05 + (2.8 * (dune + 1) ** 1.5 * (0.6 + 0.4 * _noise(x, y, 40, 7)) + 0.3) * _rise(x, y, 4, 30) * flat
    _land(height, "heights 0 #e3a556 1.5 #eab565 4 #f4c97f 8 #fbdfa4", 1.2)
    _city("#e6dcc6", "#f5ecd8", "#84807c")
    _roads(paint="#8d8883")

    def free(x, y):
        apart = [np.hypot(x - a, y - b) > 24 for a, b in OASES]
        return ~_on_road(x, y, 13) & ~_quiet(x, y) & np.logical_and.reduce(apart)
    for i, (x, y) in enumerate(_scatter(26, 24, 15, where=free)):
        _mesa(x, y, float(height(x, y)), random.uniform(5, 11), i)
    for i, (x, y) in enumerate(_scatter(190, 6, 3, where=lambda x, y: ~_on_road(x, y, 3.4))):
        _cactus(x, y, float(height(x, y)), random.uniform(1.3, 2.3))
    for i, (x, y) in enumerate(_scatter(80, 6, 3, where=lambda x, y: ~_on_road(x, y, 3.4))):
        ball(x, y, float(height(x, y)) + 0.2, random.uniform(0.5, 1.2), ("#c9794a", "#d99a63")[i % 2], 0.7, 8)
    for x, y in OASES:
        z = float(height(x, y)) + 0.6
        puff(x, y, z - 0.5, 24, 18, 2.4, "#8ccc5c", 1, 1)
        puff(x, y, z + 0.2, 15, 10, 1.6, "#3fc0d8 gloss", 1, 1)
        for i in range(11):
            a = 2 * math.pi * i / 11
            palm(x + 9.6 * math.cos(a), y + 7 * math.sin(a), z, 1.9, 0.6 * math.cos(a))


def _mesa(x, y, ground, r, seed):
    """A table mountain in bands of red and orange."""
    outline = [(r * (1 + 0.25 * math.sin(3 * a + seed) + 0.14 * math.sin(5 * a + 2 * seed)) * math.cos(a),
                r * (1 + 0.25 * math.sin(3 * a + seed) + 0.14 * math.sin(5 * a + 2 * seed)) * math.sin(a) * 0.85)
               for a in np.arange(0, 2 * math.pi, 0.3)]
    z = ground - 2.5
    for i, paint in enumerate(("#d98a52", "#c4613a", "#e0985c", "#b9532f", "#dd8a50")[:3 + seed % 3]):
        share = 1 - 0.13 * i
        tall = r * 0.26 + (2.0 if i == 0 else 0)
        prism([(round(px * share, 3), round(py * share, 3)) for px, py in outline], z, tall, paint, 0.35, x, y)
        z += tall - 0.2


def _cactus(x, y, z, s):
    """A cactus with two arms."""
    with at(x, y, z, turn=random.uniform(-40, 60), scale=s):
        tube([(0, 0, -0.1), (0, 0, 1.9)], 0.24, "#3f9a55")
        ball(0, 0, 1.9, 0.24, "#3f9a55", sides=12)
        for hand, up in ((-1, 0.7), (1, 1.0)):
            tube([(0, 0, up), (hand * 0.55, 0, up + 0.05), (hand * 0.62, 0, up + 0.65)], 0.16, "#4caf62")
            ball(hand * 0.62, 0, up + 0.65, 0.16, "#4caf62", sides=10)


def _river(x, y):
    """The distance to the river's middle, above and below the city."""
    right, down = (x + y) / math.sqrt(2), (x - y) / math.sqrt(2) - MIDDLE * math.sqrt(2)
    first = np.abs(down + 118 + 0.32 * right + 9 * np.sin(right / 17))
    second = np.abs(down - 122 + 0.25 * right + 10 * np.sin(right / 20 + 1))
    return np.minimum(first, second)


def city_forest():
    """A town in a clearing of the great woods, with a river on either side."""
    backdrop("#7fb84c")

    def height(x, y):
        bank = np.clip((_river(x, y) - 5) / 6, 0, 1)
        hills = (2.2 + 2.4 * _noise(x, y, 24, 4)) * _rise(x, y, 5, 30)
        flat = np.clip(np.minimum(np.abs(x - MIDDLE), np.abs(y + MIDDLE)) / 9 - 0.3, 0, 1)
        return -0.05 + hills * flat * bank - 2.6 * (1 - bank)
    _land(height, "heights -2.6 #cdbb86 -0.7 #d8c890 -0.2 #93cc5e 1.5 #84c254 5 #6fae48", 1.2)
    _land(lambda x, y: -0.9 + 0 * x, "#3aa6d2 gloss", 8)
    _city("#d9d8cb", "#f0ede0", "#6c757c")
    _roads()
    dry = lambda x, y: (_river(x, y) > 9.5) & ~_on_road(x, y, 3.2)
    wood = ("#4c9f3c", "#3f8f42", LEAF, "#6fc24e", "#d98a34", "#e3b23c")
    clearing = lambda x, y: dry(x, y) & (_noise(x, y, 16, 8) > -0.42)
    for i, (x, y) in enumerate(_scatter(1700, 2.9, 2.4, where=clearing)):
        z = float(height(x, y)) - 0.1
        if _noise(x, y, 30, 5) > 0.1:
            pine(x, y, z, random.uniform(1.8, 2.9), ("#2f7d4f", "#3a8f58", "#256a48")[i % 3])
        else:
            tree(x, y, z, random.uniform(1.5, 2.4), wood[(i * 7) % 4 if i % 9 else 4 + i % 2])
    glade = lambda x, y: dry(x, y) & ~_quiet(x, y) & (_noise(x, y, 16, 8) < -0.46)
    for i, (x, y) in enumerate(_scatter(20, 14, 4, where=glade)):
        _hut(x, y, float(height(x, y)) - 0.1, "#a5713f", ("#4f6f52", RED)[i % 2], 1.9, 90 * (i % 2))


# Textures that repeat without a seam: what crosses an edge is drawn again beyond the opposite one.


def _tiled(period, count, draw):
    for i in range(count):
        x, y = random.uniform(0, period), random.uniform(0, period)
        state = random.getstate()
        for dx in (-period, 0, period):
            for dy in (-period, 0, period):
                if -3 < x + dx < period + 3 and -3 < y + dy < period + 3:
                    random.setstate(state)
                    draw(x + dx, y + dy, i)


def grass():
    """A meadow in soft tufts with a few flowers."""
    backdrop("#86bf58")
    box(12, 12, -1, 60, 60, 1, "#8cc65c", 0.0)

    def tuft(x, y, i):
        size = random.uniform(0.5, 1.5)
        puff(x, y, 0, 2 * size, 1.6 * size, 0.35, ("#93cf62", "#84bd54", "#9ad76a")[i % 3], 1, 1)
        if i % 14 == 0:
            ball(x, y, 0.3, 0.16, (WHITE, YELLOW, "#f2a6c4")[i // 14 % 3], sides=10)
    _tiled(24.0, 420, tuft)


def street():
    """Pale asphalt with fine grit; the game darkens it."""
    backdrop("#c9ccd0")
    box(8, 8, -1, 50, 50, 1, "#d3d5d8", 0.0)
    _tiled(16.0, 700, lambda x, y, i: ball(x, y, -0.02, random.uniform(0.05, 0.16),
                                           ("#c3c6ca", "#e3e4e6", "#b6babf")[i % 3], 0.5, 8))


def _slabs(size, paints, joint):
    box(4, 4, -1, 30, 30, 0.9, joint, 0.0)
    count = round(8 / size)
    for i in range(-2, count + 2):
        for k in range(-2, count + 2):
            paint = paints[((i % count) * 3 + (k % count) * 5 + (i % count) * (k % count)) % len(paints)]
            box((i + 0.5) * size, (k + 0.5) * size, -0.1, size - 0.12, size - 0.12, 0.2, paint, 0.06)


def plot_stone():
    """Large pale slabs."""
    backdrop("#c9c6bd")
    _slabs(4.0, ("#dedbd2", "#d6d3ca", "#e3e0d8"), "#bdb9af")


def paving():
    """Small paving stones."""
    backdrop("#bfc3c7")
    _slabs(2.0, ("#d3d6d9", "#c9cdd1", "#dbdee0"), "#aeb3b8")
