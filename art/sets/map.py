"""The five city maps, each with 64 empty lots in the land that its name promises, and the ground textures."""
import math
import random

import numpy as np

import country
from country import (CELL, beside_city, boat, city, fir, headroom, hut, land, leafy, level, noise, on_road,
                     rise, roads, scatter, seen, spot, to_path, to_spots, village, windmill)
from forms import at, ball, box, cyl, dome, lathe, panel, prism, puff, tube
from parts import BLUE, CREAM, LEAF, ORANGE, RED, WHITE, YELLOW, palm
from stage import backdrop, frame_top, scene

FOLDER = "map"
TEXTURES = {"grass": (512, 24.0), "street": (256, 16.0), "plot_stone": (128, 8.0), "paving": (128, 8.0)}


def frame(key):
    scene.finish = country.shade if key.startswith("city_") else None
    if key in TEXTURES:
        frame_top(*TEXTURES[key])
    else:
        country.frame_country()


LEAVES = (LEAF, "#4c9f3c", "#6fc24e", "#3f8f42")
FIRS = ("#2f7d4f", "#3a8f58", "#256a48")


# Farmland


STREAM = ((-215, -60), (-165, -78), (-128, -40), (-118, 10), (-140, 60), (-112, 108), (-120, 170), (-90, 280))
WOODS = ((150, 150, 34), (-60, -190, 30), (-190, 190, 36), (70, 215, 24), (188, -60, 26))
HAMLETS = ((98, -160), (-62, 158), (152, 62), (-188, -128), (-168, 18))


def _stream(x, y):
    return to_path(x, y, STREAM) - 3.6 - 1.4 * noise(x, y, 18, 6)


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


def _fields(free, around_city=True):
    """The patchwork of fields with lanes between them; `free` tells for a point and a radius whether it may lie there.
    """
    crops = ("wheat", "green", "young", "earth", "green", "rape", "wheat", "lavender", "young", "green")
    size = 2 * CELL - 5.4
    for i in range(-14, 15):
        for k in range(-14, 15):
            x, y = (2 * i + 4.5) * CELL, -(2 * k + 4.5) * CELL
            right, down = seen(x, y)
            if abs(right) > 214 or abs(down) > 265 or (around_city and beside_city(x, y) < size / 2 - 2):
                continue
            kind = (i * 7 + k * 3 + i * k) % 10
            if not free(x, y, 15):
                for dx in (-1, 1):  # beside woods and water only the quarters that have room
                    for dy in (-1, 1):
                        qx, qy = x + dx * size / 4, y + dy * size / 4
                        if free(qx, qy, 8):
                            _field(qx, qy, size / 2 - 0.8, size / 2 - 0.8, crops[(kind + dx + dy) % 10], i + dy)
            elif kind == 7 and (i + k) % 3 == 0:
                _farmstead(x, y)
            elif (i * 5 + k * 11) % 4 == 0:
                _field(x - size / 4 - 0.4, y, size / 2 - 0.8, size, crops[kind], 1)
                _field(x + size / 4 + 0.4, y, size / 2 - 0.8, size, crops[(kind + 3) % 10], i)
            else:
                _field(x, y, size, size, crops[kind], i + k)


def _farmstead(x, y):
    """A farm: barn, house, silo, hay and a pond."""
    box(x, y, -0.1, 19, 19, 0.2, "#a5d468", 0.1)
    hut(x - 4, y + 4, 0.1, RED, "#ece5d8", 2.2)
    hut(x + 5.5, y - 1, 0.1, CREAM, BLUE, 1.6, 90)
    cyl(x + 2.6, y + 5.8, 0, 1.5, 6.0, "#dfe5ea", sides=20)
    dome(x + 2.6, y + 5.8, 5.9, 1.55, RED, 0.7, 20)
    puff(x - 4.5, y - 5, 0.1, 7, 4.6, 0.3, "#4db8e0 gloss", 1, 1)
    for dx, dy in ((1.5, -6), (3.4, -6.6), (2.6, -4.6)):
        with at(x + dx, y + dy, 0.8, turn=30):
            panel([(0.8 * math.cos(a), 0.8 * math.sin(a)) for a in np.arange(0, 6.28, 0.5)], -0.8, 1.6, YELLOW, 0.1)
    for dx, dy in ((8, 7.5), (-8.5, -1), (8, -7.5)):
        leafy(x + dx, y + dy, 0, 2.4, LEAVES[0])


def _lane(x, y):
    a, b = (x / CELL - 3.5) % 2, (-y / CELL - 3.5) % 2
    return np.minimum(np.minimum(a, 2 - a), np.minimum(b, 2 - b)) < 0.24


def city_farmland():
    """Fields in all colours, a stream, woods and villages round a market town."""
    backdrop("#a8d26c")
    homes = [(a, b, 21) for a, b in HAMLETS]

    def wet(x, y):
        return np.minimum(_stream(x, y), to_spots(x, y, ((96, 118, 15), (-10, -225, 12))) - 3 * noise(x, y, 11, 3))
    bed = lambda x, y: np.minimum(wet(x, y), to_path(x, y, STREAM) - 3.4)  # a narrow place does not run dry
    land(lambda x, y: np.clip(0.35 * bed(x, y), -1.6, 0) - 0.05, "heights -1.6 #cbb87a -0.7 #dccb8c -0.2 #a5d468 "
         "0 #a5d468", 1.4)
    land(lambda x, y: -0.75 + 0 * x, "#45aede gloss", 12)
    city()
    roads()
    _fields(lambda x, y, r: wet(x, y) > r and to_spots(x, y, WOODS) > r - 4 and to_spots(x, y, homes) > r - 4)
    for right, down in HAMLETS:
        village(right, down, (WHITE, CREAM, "#f2d9b8"), (RED, "#c05a3e", "#b5443a"))
    for right, down, s in ((-80, -62, 1.5), (96, 62, 1.5), (40, -168, 1.6), (-20, 205, 1.6)):
        windmill(*spot(right, down), s)
    open_ = lambda x, y: (wet(x, y) > 1.5) & ~on_road(x, y) & (to_spots(x, y, homes) > -3)
    for i, (x, y) in enumerate(scatter(760, 3.4, 2.2, 6.0, lambda x, y: open_(x, y) & _lane(x, y))):
        leafy(x, y, 0, random.uniform(1.5, 2.6), LEAVES[i % 4])
    wood = lambda x, y: open_(x, y) & (to_spots(x, y, WOODS) < 5 * noise(x, y, 12, 4))
    for i, (x, y) in enumerate(scatter(900, 3.2, 4, 7.0, wood)):
        (fir if i % 5 == 0 else leafy)(x, y, 0, random.uniform(1.8, 2.9), (FIRS if i % 5 == 0 else LEAVES)[i % 3])
    bank = lambda x, y: ~on_road(x, y) & (wet(x, y) > 1.0) & (wet(x, y) < 5)
    for i, (x, y) in enumerate(scatter(200, 4.5, 4, 5.0, bank)):
        leafy(x, y, 0, random.uniform(1.2, 2.0), LEAVES[(i * 3) % 4])


def countryside():
    """The farmland without its city."""
    backdrop("#a8d26c")
    land(lambda x, y: -0.05 + 0 * x, "#a5d468", 8)
    _fields(lambda x, y, r: True, False)
    for i in range(1100):
        lane = (random.randrange(-14, 16) * 2 + 3.5) * CELL + random.uniform(-1.6, 1.6)
        far = random.uniform(-320, 400)
        x, y = (lane, -far) if i % 2 else (far, -lane)
        leafy(x, y, 0, random.uniform(1.5, 2.6), LEAVES[i % 4])


# Island


ISLETS = ((-150, -120, 26), (138, -150, 34), (168, 96, 22), (-138, 128, 30), (20, 190, 16), (-40, -195, 13),
          (78, 150, 9), (-188, 20, 12), (186, -30, 9), (60, -130, 8))


def _offshore(x, y):
    """How far from the shores, inland below 0."""
    right, down = seen(x, y)
    main = beside_city(x, y) - 17 - 5 * noise(x, y, 26, 3) - 2.2 * noise(x, y, 9, 5)
    cape = np.hypot((right - 96) / 1.5, down - 6) - 15 - 3 * noise(x, y, 12, 8)
    return np.minimum(np.minimum(main, cape), to_spots(x, y, ISLETS) - 3.5 * noise(x, y, 13, 9))


def city_island():
    """A town on an island of palms in a warm sea, with its neighbours around it."""
    backdrop("#2a9fd0")
    peak = spot(138, -154)

    def height(x, y):
        off = _offshore(x, y)
        inland = 0.5 * np.clip(-(off + 10) / 8, 0, 1) * (beside_city(x, y) > 5) * (0.5 + noise(x, y, 7, 2))
        far = np.hypot(x - peak[0], y - peak[1])
        cone = 24 * np.clip(1 - far / (24 + 2.5 * noise(x, y, 8, 1)), 0, 1) ** 1.35
        crater = np.clip(6.5 - far, 0, 4) * 1.5
        return np.clip(0.05 - 0.16 * np.maximum(off + 6, 0), -3, 0.05) + inland + cone - crater
    land(height, "heights -1.2 #f7e6b0 -0.6 #f7e6b0 -0.3 #f3dd9c -0.06 #8fd05e 0.2 #7cc656 1.5 #66b84a 7 #5a9c46 "
         "11 #8d7a62 20 #6f5a4e", 1.2)
    land(lambda x, y: -1.0 - 0.012 * np.clip(_offshore(x, y), 0, 40) + 0.02 * noise(x, y, 5, 4),
         "heights -1.5 #2389c4 -1.28 #2c9fd3 -1.12 #45bfdd -1.04 #7fdbe2 -0.98 #c9f2ea", 1.2)
    cyl(*peak, 14.6, 3.4, 0.6, "#ff8a2c glow", sides=20)
    city("#b9cf7c", "#f5efe0", "#77808a")
    inland = lambda x, y: (_offshore(x, y) < -6) & (height(x, y) < 6)
    for i, (x, y) in enumerate(scatter(900, 3.1, 2.2, 4.4, inland)):
        z = float(height(x, y)) - 0.1
        if i % 4 == 3:
            leafy(x, y, z, random.uniform(1.2, 1.9), LEAVES[i % 3])
        else:
            palm(x, y, z, min(random.uniform(1.5, 2.2), float(headroom(x, y)) / 2.9), random.uniform(-0.7, 0.7))
    walls, roofs = (WHITE, CREAM, "#cfe9f2"), (ORANGE, "#d9a04e", "#2fa5b0")
    for right, down, homes in ((-150, -120, 9), (-138, 128, 11), (97, 6, 8), (168, 96, 6)):
        village(right, down, walls, roofs, height, homes, 1.4, homes > 8)
    beach = lambda x, y: np.abs(_offshore(x, y) + 3.0) < 1.2
    for i, (x, y) in enumerate(scatter(80, 4.2, 2, 3.0, beach)):
        cyl(x, y, -0.4, 0.1, 2.4, WHITE, sides=8)
        lathe(x, y, 1.7, [(0, 0.05), (1.6, 0), (0, 0.8)], (RED, YELLOW, WHITE, BLUE)[i % 4], 10)
    for i, (x, y) in enumerate(scatter(58, 22, 24, 9.0, lambda x, y: _offshore(x, y) > 8)):
        boat(x, y, -1.1, (WHITE, RED, YELLOW, "#f2a65a")[i % 4], i % 3 == 0, random.choice((0, 30, 90, 150)))
    _lighthouse(*spot(186, -30))


def _lighthouse(x, y):
    cyl(x, y, 0, 2.2, 11, WHITE, 1.5, sides=24)
    for z in (2.2, 6.2):
        cyl(x, y, z, 2.16 - z * 0.05, 1.9, RED, 2.05 - z * 0.055, 0.02, 24)
    cyl(x, y, 11, 1.3, 1.6, "#ffe9a0 glow", sides=16)
    lathe(x, y, 12.6, [(0, 0), (1.8, 0), (0, 1.5)], RED, 16)


# Alpine


RANGE = ((-190, -215, 30), (-150, -165, 26), (-110, -215, 33), (-62, -170, 22), (-18, -220, 34), (34, -178, 25),
         (84, -222, 32), (128, -168, 28), (178, -205, 33), (-196, -110, 22), (190, -128, 25), (-196, 40, 21),
         (196, 36, 20), (-176, 150, 24), (-128, 205, 22), (176, 148, 25), (120, 214, 24), (-60, 236, 18), (56, 240, 19),
         (-140, 92, 13), (146, 84, 13), (-126, -96, 14), (118, -108, 13))
TARN = ((0, 142, 22), (26, 150, 17), (-24, 146, 14))
BECK = ((36, -240), (58, -128), (110, -62), (118, 10), (84, 96), (30, 145))


def city_alpine():
    """A town in a high valley with a lake, between snowy peaks."""
    backdrop("#9fcf6a")
    homes = ((-118, 52), (154, -66), (-76, -134), (106, 166))

    def water(x, y):
        return np.minimum(to_spots(x, y, TARN) - 3 * noise(x, y, 12, 3), to_path(x, y, BECK) - 2.6)

    def height(x, y):
        right, down = seen(x, y)
        z = (0.8 * noise(x, y, 14, 2) + 0.4) * rise(x, y, 5, 20)
        for i, (a, b, tall) in enumerate(RANGE):
            far, way = np.hypot(right - a, down - b), np.arctan2(down - b, right - a)
            edge = tall * 1.45 * (1 + 0.2 * np.sin(3 * way + i) + 0.14 * np.sin(7 * way + 2 * i))
            crag = 1 + 0.16 * noise(x, y, 6, i) + 0.09 * noise(x, y, 3, i)
            z = np.maximum(z, tall * np.clip(1 - far / edge, 0, 1) ** 1.05 * crag)
        valley = np.clip((water(x, y) - 1) / 10, 0, 1)
        z = np.minimum(z * level(x, y) * (0.06 + 0.94 * valley), headroom(x, y))
        return z - 0.05 - 1.8 * np.clip(1 - water(x, y) / 1.5, 0, 1)
    land(height, "heights -2 #d8d2b0 -0.4 #c9cf9a 0 #a8d672 0.9 #97cf62 5 #7dbb58 8 #8a9488 11 #7f8791 14.5 #959da6 "
         "15.5 #dbe5ef 40 #e9f0f7", 0.9)
    land(lambda x, y: -0.8 + 0 * x, "#3fa9d6 gloss", 12)
    city("#a2cb7a", "#f4f6f8", "#727b86")
    roads()
    for right, down in homes:
        village(right, down, (CREAM, "#a86f43", WHITE), ("#5a3c2c", RED, "#8a4f34"), height, 9, 1.6)
    apart = [(a, b, 17) for a, b in homes]
    calm = lambda x, y: (~on_road(x, y, 3.4) & (water(x, y) > 1.8) & (height(x, y) < 11.5)
                         & (to_spots(x, y, apart) > 0) & (noise(x, y, 22, 6) > -0.35))
    for i, (x, y) in enumerate(scatter(2900, 2.9, 2.6, 5.6, calm)):
        z = float(height(x, y))
        paint = "#5a9f4a" if i % 12 == 3 else FIRS[i % 3]
        fir(x, y, z - 0.2, random.uniform(1.5, 2.5), paint, "#e6edf3" if z > 7 else None)


# Desert


OASES = ((62, 112, 15), (78, -124, 14), (-52, -176, 12), (180, 118, 16))
GORGE = ((-60, -260), (-120, -190), (-172, -120), (-150, -50), (-128, 40), (-170, 110), (-150, 180), (-190, 280))


def city_desert():
    """A town among dunes and red rocks, with a green river in its gorge."""
    backdrop("#e5a95a")
    homes = ((96, 138, 19), (-108, 18, 24), (118, -152, 19), (-182, 84, 19))
    river = lambda x, y: to_path(x, y, GORGE) - 3.0 - 1.5 * noise(x, y, 14, 3)

    def height(x, y):
        dune = np.sin((x * 0.8 + y * 0.35) / 6 + 2.4 * noise(x, y, 30, 2))
        z = (2.8 * (dune + 1) ** 1.5 * (0.6 + 0.4 * noise(x, y, 40, 7)) + 0.3) * rise(x, y, 4, 30) * level(x, y)
        bank = np.clip((np.minimum(river(x, y), to_spots(x, y, OASES)) - 3) / 14, 0, 1)
        shore = 0.35 * np.clip(1.5 - river(x, y) / 6, 0, 1) + 1.3 * np.clip(1 - river(x, y) / 2, 0, 1)
        return np.minimum(z * bank, headroom(x, y)) - 0.05 - shore
    land(height, "heights -1.4 #cfa560 -0.7 #9fc45c -0.3 #a9c763 -0.08 #e3a556 1.5 #eab565 4 #f4c97f 8 #fbdfa4", 1.2)
    land(lambda x, y: -0.85 + 0 * x, "#3fb9cf gloss", 12)
    city("#dcb873", "#f5ecd8", "#84807c")
    roads(paint="#8d8883")

    def free(x, y):
        return ~on_road(x, y, 13) & (to_spots(x, y, OASES + homes) > 9) & (river(x, y) > 13)
    mesas = scatter(64, 24, 26, 14.0, lambda x, y: free(x, y) & (noise(x, y, 60, 12) > -0.1))
    for i, (x, y) in enumerate(mesas):
        _mesa(x, y, float(height(x, y)), random.uniform(5, 12), i)
    off = lambda x, y: ~on_road(x, y, 3.4) & (river(x, y) > 5) & (to_spots(x, y, OASES + homes) > 0)
    for i, (x, y) in enumerate(scatter(520, 6, 3, 4.5, off)):
        _cactus(x, y, float(height(x, y)), random.uniform(1.3, 2.3))
    for i, (x, y) in enumerate(scatter(240, 6, 3, 1.0, off)):
        ball(x, y, float(height(x, y)) + 0.2, random.uniform(0.5, 1.2), ("#c9794a", "#d99a63")[i % 2], 0.7, 8)
    for i, (x, y) in enumerate(scatter(230, 4.2, 6, 4.5, lambda x, y: (river(x, y) > 1.5) & (river(x, y) < 6)
                                                                     & ~on_road(x, y, 3.4))):
        palm(x, y, float(height(x, y)) - 0.1, random.uniform(1.2, 1.9), random.uniform(-0.6, 0.6))
    for right, down, r in OASES:
        x, y = spot(right, down)
        z = float(height(x, y)) + 0.3
        puff(x, y, z - 0.5, 1.7 * r, 1.4 * r, 2.2, "#9ccc5c", 1, 1)
        puff(x, y, z + 0.1, 0.95 * r, 0.7 * r, 1.5, "#3fc0d8 gloss", 1, 1)
        for i in range(11):
            a = 2 * math.pi * i / 11
            palm(x + 0.66 * r * math.cos(a), y + 0.5 * r * math.sin(a), z, 1.8, 0.6 * math.cos(a))
    for right, down, r in homes:
        village(right, down, ("#f2d9a8", "#e9c48c", WHITE), ("#e9c48c", "#d9a262", "#3f9fb0"), height, r // 2 - 2, 1.5,
                False)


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
        tube([(0, 0, -0.1), (0, 0, 1.9)], 0.24, "#3f9a55", sides=8)
        ball(0, 0, 1.9, 0.24, "#3f9a55", sides=8)
        for hand, up in ((-1, 0.7), (1, 1.0)):
            tube([(0, 0, up), (hand * 0.55, 0, up + 0.05), (hand * 0.62, 0, up + 0.65)], 0.16, "#4caf62", sides=8)
            ball(hand * 0.62, 0, up + 0.65, 0.16, "#4caf62", sides=8)


# Forest


RIVERS = (((-215, -150), (-120, -128), (-40, -150), (40, -122), (120, -160), (215, -140)),
          ((-215, 118), (-130, 96), (-70, 128), (10, 118), (90, 150), (150, 112), (215, 132)))
CLEARINGS = ((-150, -40, 24), (128, -78, 22), (-100, 190, 23), (166, 42, 22), (40, 200, 20), (-20, -205, 22))


def city_forest():
    """A town in a clearing of the great woods, between two rivers."""
    backdrop("#7fb84c")
    river = lambda x, y: np.minimum(np.minimum(to_path(x, y, RIVERS[0]), to_path(x, y, RIVERS[1])) - 4.5,
                                    to_spots(x, y, ((-118, 212, 17), (172, -220, 18)))) - 2 * noise(x, y, 16, 2)

    def height(x, y):
        bank = np.clip(river(x, y) / 10, 0, 1)
        hills = (2.4 + 2.6 * noise(x, y, 24, 4) + 3.4 * np.maximum(noise(x, y, 55, 9), 0)) * rise(x, y, 5, 30)
        return np.minimum(hills * level(x, y) * bank, headroom(x, y)) - 0.05 - 2.4 * np.clip(1 - river(x, y) / 2, 0, 1)
    land(height, "heights -2.4 #cdbb86 -0.8 #d8c890 -0.2 #93cc5e 1.5 #84c254 8 #6fae48", 1.2)
    land(lambda x, y: -0.9 + 0 * x, "#3aa6d2 gloss", 12)
    city("#9dc866", "#f0ede0", "#6c757c")
    roads()
    dry = lambda x, y: (river(x, y) > 2.2) & ~on_road(x, y, 3.2) & (to_spots(x, y, CLEARINGS) > 2 * noise(x, y, 8, 7))
    wood = ("#4c9f3c", "#3f8f42", LEAF, "#6fc24e", "#d98a34", "#e3b23c")
    glades = lambda x, y: dry(x, y) & (noise(x, y, 16, 8) > -0.5)
    for i, (x, y) in enumerate(scatter(5200, 3.0, 2.4, 5.6, glades)):
        z = float(height(x, y)) - 0.1
        if noise(x, y, 30, 5) > 0.1:
            fir(x, y, z, random.uniform(1.8, 2.8), FIRS[i % 3])
        else:
            autumn = noise(x, y, 26, 11) > 0.25 or i % 9 == 0
            leafy(x, y, z, random.uniform(1.5, 2.4), wood[4 + i % 2 if autumn else (i * 7) % 4])
    for i, (right, down, _) in enumerate(CLEARINGS):
        village(right, down, ("#a5713f", CREAM, "#8a5a34"), ("#4f6f52", RED, "#5b4638"), height, 8, 1.6, i % 2 == 0)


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
