"""One small scene for each category of the founder's collection; cards show its middle band."""
import math
import random

import cars
import estates_modern as estates
import furniture_garden as garden
import furniture_living as living
import things
import treasures
import watches
from creatures import horse
from forms import at, ball, box, curve, cyl, disc, lathe, panel, puff, ring, rounded, sheet, tube
from grounds import yacht
from household import BRASS, CHROME, blocks, bottle, pattern_rug
from parts import WHITE, fence, palm, pine
from scenery import DAY, EVENING, cloud, ground, hills, room
from people import mix
from stage import backdrop, frame_shot, studio

FOLDER = "lux_covers"
VIEWS = {"Homes": ((0, -62, 22), (0, 1, 3.0), 58), "Furniture": ((2.2, -12, 3.6), (0.1, 0.4, 0.95), 70),
         "Cars": ((0, -26, 5.0), (0, 0, 1.0), 70), "Sea & Air": ((0, -34, 7), (0, 4, 3.4), 48),
         "Fashion": ((0, -15, 4.0), (0.2, 0, 1.45), 44), "Collectibles": ((0, -15, 5.0), (0, 0, 1.75), 52),
         "Animals": ((0, -20, 4.2), (0, 0, 1.9), 64), "Experiences": ((0, -40, 8), (0, 10, 7.6), 45),
         "Prestige": ((0, -30, 3.6), (0, 0, 4.6), 50), "Watches": ((0, -16, 2.4), (0, 0, 0.3), 41),
         "Jewelry": ((0, -19, 11.5), (0, 0, 0.5), 50)}


def frame(key):
    frame_shot(640, 320, *VIEWS.get(key, ((0, -15, 4.0), (0, 0, 1.35), 46)))
    if key in ("Watches", "Jewelry"):
        studio()  # stays for the rest of the set, so these two come last


def _homes():
    """Three houses that nobody needs all at once."""
    ground("#8ecb5c", DAY, 0.5)
    hills(110)
    cloud(-26, 100, 30, 3)
    for drawn, x, y, s, turn in ((estates.mansion_beverly, 0, 0, 1.12, -45), (estates.chalet, -15, 4, 1.0, -38),
                                 (estates.castle, 15, 4, 1.0, -52)):
        with at(x, y, 0, turn=turn, scale=s):
            drawn()


def _furniture():
    """A corner in which one would sit down at once."""
    room("#d9e3dc", "#b9804a", 6, 2.4)
    with at(0, 0.2, 0):
        pattern_rug(3.4, 2.2, ("#c9713f", "#f2e4c8", "#d98f5a", "#f2e4c8"))
    with at(-0.2, 0.9, 0.02):
        living.furn_sofa_milan()
    with at(0.0, -0.55, 0.03, scale=0.8):
        living.furn_table_coffee()
    with at(1.95, 0.2, 0.02, turn=-42):
        living.furn_armchair()
    for x, drawn in ((-1.95, living.furn_floor_lamp), (-2.8, garden.furn_palm), (2.9, garden.furn_fern)):
        with at(x, 1.3, 0):
            drawn()
    with at(0, 2.35, 1.25, scale=0.5):
        things.picture("#5aa7d8")
    with at(1.5, 2.35, 1.3, scale=0.4):
        things.picture("#f0a35c")


def _cars():
    """Three noses in a bright hall."""
    backdrop("#2b3550", "#53668f")
    box(0, 0, -0.3, 80, 60, 0.3, "#8793a8 gloss", 0.0)
    for i in range(13):
        box((i - 6) * 2.2, 7.5, 0, 0.3, 0.3, 7, ("#ffd9a0 glow", "#bcd0ff glow")[i % 2], 0.1)
    for x, y, turn, kind, paint, lamps in ((-5.4, 1.2, 38, "classic", "#b5121b", "round"),
                                           (0, -0.6, 24, "hyper", "#f2b92c", "slit"),
                                           (5.4, 1.2, -38, "gt", "#1b43b4", "oval")):
        with at(x, y, 0, turn=90 + turn, scale=1.1), at(-2.3):
            cars.model(kind, paint, "five", lamps)


def _sea_air():
    """A white yacht under an aeroplane."""
    backdrop("#cfeefa", "#49aef0", 0.45)
    box(0, 200, -1, 900, 600, 1, "#2f9fd0 gloss", 0.0)
    chance = random.Random(3)
    for _ in range(60):
        puff(chance.uniform(-24, 24), chance.uniform(-10, 40), 0.02, chance.uniform(0.8, 3), 0.16, 0.06, "#d9f4fb", 1,
             1, 10)
    yacht(-1.5, 2, 0, 4.2, 62, WHITE, "#1f4f8f")
    yacht(11, 14, 0, 2.6, 70, WHITE, "#d8463c")
    ball(-19, 40, -1, 8, "#6fb85a", 0.35, 32)
    for x in (-21, -18, -15):
        palm(x, 34, 1, 2.2)
    with at(7.5, 4, 6.3, turn=64, tilt=-9, scale=1.7):
        things.plane(WHITE, "#d8463c")
    cloud(-11, 60, 17, 2.4)
    cloud(22, 70, 19, 3.0)


def _velvet(paint):
    """Folds of velvet on a table."""
    backdrop(mix(paint, "#000000", 0.5), paint)
    box(0, 2, -0.4, 60, 40, 0.4, paint, 0.0)
    for i in range(9):
        with at(-8 + 2 * i, 0.6 * (i % 2), -0.08, turn=14 * (i % 3) - 12):
            puff(0, 0, 0, 0.9, 16, 0.3, mix(paint, "#ffffff", 0.06), 1, 0.3, 24)


def _watches():
    """Three watches, each with its own idea of the time."""
    backdrop("#1c0f1a", "#4a2038", 0.1, 0.9)
    for x, metal, face, strap, turn in ((-4.4, treasures.PLATINUM, "#1f4f9a", "#24324f", 9),
                                        (0, treasures.GOLD, "#fff6e0", "#6b3a1e", 0),
                                        (4.4, treasures.ROSE, "#14694a", "#22352c", -9)):
        with treasures.standing(x, 0, 0.3, scale=1.45), at(turn=turn):
            watches.leather(strap)
            watches.case(metal)
            (watches.plain if x else watches.fluted)(metal)
            watches.dial(face)
            watches.marks(metal)
            if x < 0:
                watches.moon()
            elif x > 0:
                watches.tourbillon(0, -0.46, 0.4, metal)
            watches.hands(metal)


def _jewelry():
    """A ruby, a diamond and a sapphire among pearls and gold."""
    _velvet("#26305c")
    for x, y, r, stone, cut in ((0, 0, 1.5, "diamond", "round"), (-3.7, 0.2, 1.2, "ruby", "cushion"),
                                (3.7, 0.2, 1.2, "sapphire", "oval"), (-1.9, -1.7, 0.62, "emerald", "emerald"),
                                (2.0, -1.7, 0.62, "pink", "heart"), (-6.3, -0.6, 0.7, "amber", "pear"),
                                (6.4, -0.6, 0.7, "amethyst", "round")):
        with at(x, y, 0.75 * r, tilt=24):
            treasures.gem(0, 0, 0, r, stone, cut)
            ring(0, 0, -0.06 * r, r * 1.04, 0.07 * r, "#f0b428 metal", sides=10)
    for i in range(46):
        t = i / 45
        x = -9 + 18 * t
        ball(x, 2.3 - 1.1 * math.sin(math.pi * t), 0.36, 0.34, "#f7f0e8 gloss", sides=16)


def _art():
    """A white wall with three great frames and a bronze."""
    room("#f0ece4", "#c9a173", 7, 1.6)
    chance = random.Random(12)
    for x, w, paints in ((-3.4, 2.5, ("#f25f4c", "#ffb52f", "#2f4f9a")), (0, 3.0, ("#2f8fb0", "#f4ead9", "#f2705c")),
                         (3.5, 2.5, ("#f7c83f", "#3f8f63", "#8257b8"))):
        box(x, 1.5, 0.75, w, 0.16, 2.05, BRASS, 0.04)
        box(x, 1.42, 0.86, w - 0.24, 0.08, 1.83, mix(paints[0], "#ffffff", 0.5), 0.0)
        for i in range(16):
            r = chance.uniform(0.1, 0.46)
            px, pz = x + chance.uniform(-1, 1) * (w / 2 - 0.16 - r), 0.9 + r + chance.uniform(0, 1) * (1.72 - 2 * r)
            panel(disc(r, 24) if i % 3 else rounded(1.5 * r, 1.5 * r, 0.02), 1.37 - 0.004 * i, 0.01, paints[i % 3],
                  0.0, x=px, z=pz)
        box(x, 1.1, 3.3, 0.5, 0.16, 0.1, BRASS, 0.03)
    for x, drawn in ((-5.6, garden.furn_sculpture_knot), (5.6, garden.furn_sculpture_ribbon)):
        with at(x, 0.5, 0, scale=1.35):
            drawn()
    with at(0, -0.7, 0):
        box(0, 0, 0.36, 2.4, 0.5, 0.14, "#3a3f4a", 0.05)
        blocks(2.2, 0.4, 0.38, BRASS, 0.06)


def _fashion():
    """A gown, a rail of coats, a bag and a hat."""
    room("#f4d9d6", "#d9b08a", 7, 2.0)
    with at(0.2, 0, 0, scale=1.45):
        things.gown("#c9364f")
    tube([(-5.2, 0.6, 2.7), (-1.6, 0.6, 2.7)], 0.05, BRASS)
    for x in (-5.2, -1.6):
        tube([(x, 0.6, 0), (x, 0.6, 2.7)], 0.05, BRASS)
    for i, paint in enumerate(("#2f4f86", "#e0a33a", "#3f8f8a", "#f7f0e4", "#8257b8", "#2b2c33")):
        puff(-4.7 + 0.52 * i, 0.6, 1.6, 0.42, 1.0, 1.9, paint, 0.3, 0.5, 20)
        ring(-4.7 + 0.52 * i, 0.6, 2.66, 0.1, 0.02, CHROME, True, 6)
    for x, h, drawn in ((2.5, 0.9, 0), (3.9, 1.25, 1), (5.3, 0.9, 2)):
        box(x, 0.3, 0, 1.15, 1.0, h, "#fbf3ec", 0.05)
        with at(x, 0.3, h):
            if drawn == 0:
                puff(0, 0, 0.36, 0.95, 0.4, 0.72, "#2f8f6a gloss", 0.45, 0.5, 28)
                ring(0, 0, 0.78, 0.26, 0.045, BRASS, True, 10)
                box(0, -0.2, 0.36, 0.16, 0.06, 0.14, BRASS, 0.02)
            elif drawn == 1:
                lathe(0, 0, 0, [(0, 0), (0.62, 0.02), (0.6, 0.07), (0.33, 0.09), (0.3, 0.38), (0.2, 0.46), (0, 0.46)],
                      "#f2e0b8", 32)
                cyl(0, 0, 0.1, 0.335, 0.1, "#c9364f", edge=0.02, sides=32)
            else:
                for side in (-0.2, 0.2):
                    panel([(-0.34, 0), (-0.3, 0.1), (0.06, 0.16), (0.26, 0.5), (0.34, 0.48), (0.3, 0), (0.25, 0),
                           (0.22, 0.22), (0.02, 0.02)], side, 0.15, "#d8261f gloss", 0.03)


def _collectibles():
    """What others gave away too early."""
    room("#3f5a56", "#8a5634", 7, 2.0)
    box(0, 0.3, 0, 13, 2.6, 0.9, "#7a4a2e", 0.06)
    box(0, -1.0, 0.85, 13.1, 0.1, 0.08, BRASS, 0.02)
    with at(-4.6, 0.2, 0.9, scale=0.62):
        things.coins((5, 8, 4))
    with at(-2.8, 0.4, 0.9, scale=0.9):
        lathe(0, 0, 0, [(0, 0), (0.5, 0), (0.5, 0.12), (0, 0.12)], "#2b2c33", 28)
        for i in range(7):
            ball(0.24 * math.cos(i * 2.4) * (i / 7) ** 0.5, 0.24 * math.sin(i * 2.4) * (i / 7) ** 0.5,
                 0.46 + 0.06 * (i % 3), 0.3, ("#a9a59e", "#8f8b86")[i % 2], 0.85, 10)
        for a in range(0, 360, 60):
            tube([(0.52 * math.cos(math.radians(a)), 0.52 * math.sin(math.radians(a)), 0.1),
                  (0.4 * math.cos(math.radians(a)), 0.4 * math.sin(math.radians(a)), 1.1), (0, 0, 1.35)], 0.02, BRASS,
                 sides=6)
    with at(-0.6, 0.4, 0.9, roll=-8):
        puff(0, 0, 0.5, 0.95, 0.22, 0.95, "#c9562f gloss", 0.9, 0.9, 32)
        puff(0, 0, 1.1, 0.72, 0.22, 0.74, "#c9562f gloss", 0.9, 0.9, 32)
        panel(disc(0.17, 24), -0.14, 0.04, "#2b1a14", 0.0, z=0.82)
        box(0, -0.13, 1.2, 0.13, 0.08, 1.15, "#5b3826", 0.02)
        box(0, -0.13, 2.3, 0.2, 0.09, 0.3, "#5b3826", 0.03)
        box(0, -0.14, 0.4, 0.34, 0.05, 0.06, "#5b3826", 0.01)
    for i, paint in enumerate(("#8c2f2c", "#274a6e", "#2f6a4a", "#c9a25a")):
        with at(1.1 + 0.3 * i, 0.5, 0.9, roll=0 if i < 3 else -12):
            box(0, 0, 0, 0.26, 0.9, 1.25 - 0.1 * (i % 2), paint, 0.03)
            for z in (0.2, 0.9):
                box(0, -0.02, z, 0.27, 0.9, 0.05, BRASS, 0.0)
    for i in range(3):
        with at(2.9 + 0.48 * i, 0.3 + 0.1 * i, 0.9, scale=4.4):
            bottle(0, 0, 0, ("#5a1f2f gloss", "#2f6b46 gloss", "#8a4a1f gloss")[i], 0.33)
            box(0, -0.03, 0.06, 0.05, 0.03, 0.08, "#f4ead9", 0.002)
    with at(5.1, 0.2, 0.9, turn=-24):
        for side in (0.0, 0.5):
            with at(0.1 * side, side, 0):
                puff(0, 0, 0.12, 1.15, 0.36, 0.2, "#ffffff", 0.5, 0.6, 24)
                puff(0.2, 0, 0.36, 0.7, 0.33, 0.44, "#d8463c", 0.7, 0.7, 24)
                puff(-0.28, 0, 0.26, 0.6, 0.34, 0.24, "#f7f3ea", 0.8, 0.8, 20)


def _animals():
    """Two horses at a gallop over a summer meadow."""
    ground("#8ecb5c", DAY, 0.5)
    hills(90)
    cloud(14, 85, 20, 2.6)
    for x, y, coat, mane, s in ((-2.4, 0, "#8a4a26", "#2b1a14", 1.35), (3.0, 1.6, "#efe9de", "#cfc4b2", 1.3)):
        with at(x, y, 0, scale=s):
            horse(coat, mane, "gallop")
    fence(0, 8, 0, 40, WHITE, 1.2)
    chance = random.Random(4)
    for _ in range(70):
        ball(chance.uniform(-10, 10), chance.uniform(-5, 6), 0.06, 0.09, chance.choice(("#ffffff", "#ffd23f",
                                                                                        "#f25f7a")), sides=8)


def _sport():
    """The cup, and what it was won with."""
    backdrop("#bfe6b0", "#3f9a5a", 0.3)
    box(0, 4, -0.3, 60, 40, 0.3, "#5cb04c", 0.0)
    for i in range(-6, 7):
        box(i * 2.4, 4, -0.29, 1.2, 40, 0.3, "#69bd57", 0.0)
    with at(0, 0.2, 0, scale=1.5):
        things.trophy()
    for x, s, drawn in ((-2.9, 0.8, things.basketball), (2.8, 0.75, things.pigskin), (-5.0, 0.62, things.baseball),
                        (5.1, 0.8, things.golf)):
        with at(x, 0.1, 0, scale=s):
            drawn()
    with at(-1.4, -1.6, 0):
        for x in (0, 2.8):
            ball(x, 0, 0.22, 0.2, WHITE, sides=16)


def _technology():
    """A machine that looks back."""
    backdrop("#16224a", "#32519a")
    box(0, 4, -0.3, 60, 40, 0.3, "#2a3a6a gloss", 0.0)
    for i in range(7):
        x = (i - 3) * 2.4
        box(x, 3.2, 0, 1.9, 1.0, 4.2, "#25304f", 0.05)
        for k in range(9):
            for j in range(5):
                if (i * 7 + k * 3 + j * 5) % 4:
                    box(x - 0.6 + 0.3 * j, 2.68, 0.4 + 0.4 * k, 0.18, 0.06, 0.1,
                        ("#4fe0ff glow", "#7fffc4 glow", "#ffb84f glow")[(i + k + j) % 3], 0.0)
    with at(0, 0, 0, scale=1.35):
        things.robot()
    with at(-4.0, 0, 0.1, scale=1.15):
        things.chip()
    with at(4.0, 0, 0, scale=1.2):
        things.atom("#ff7a4f", "#bfeaff")


def _experiences():
    """Balloons over the mountains at sunrise."""
    ground("#7fb86a", EVENING, 0.42)
    for x, y, r, h in ((-34, 80, 26, 22), (6, 95, 30, 27), (42, 84, 24, 20)):
        lathe(x, y, 0, [(0, 0), (r, 0), (r * 0.6, h * 0.42), (r * 0.28, h * 0.74), (0, h)], "#8f86ae haze", 9)
        lathe(x, y, h * 0.74, [(0, 0), (r * 0.285, 0), (0, h * 0.27)], "#fff4ee haze", 9)
    for x, y, z, s, paints in ((-1.5, 10, 7.2, 1.15, ("#e8463c", "#ffd23f")),
                               (10.5, 22, 9.5, 1.05, ("#2f6fd0", "#ffffff")),
                               (-13, 26, 10.5, 0.95, ("#3f9a63", "#f7e3a8")),
                               (5.6, 40, 14, 0.9, ("#8257b8", "#f7a8d0"))):
        with at(x, y, z, scale=s):
            side = curve([(0.5, 0, -1.9), (1.25, 0, -1.0), (2.15, 0, 0.5), (2.35, 0, 1.5), (1.9, 0, 2.6),
                          (0.9, 0, 3.3), (0.02, 0, 3.5)], 3)
            for i in range(16):
                gore = [(r * math.cos(b), r * math.sin(b), up) for r, _, up in side
                        for b in (math.pi * (i + k / 3) / 8 for k in range(4))]
                faces = [(4 * row + k, 4 * row + k + 1, 4 * row + k + 5,
                          4 * row + k + 4) for row in range(len(side) - 1) for k in range(3)]
                sheet(gore, faces, paints[i % 2], True)
            for sx in (-0.3, 0.3):
                tube([(sx * 1.6, 0, -1.9), (sx, 0, -2.9)], 0.03, "#5b3826", sides=6)
            box(0, 0, -3.5, 0.95, 0.95, 0.7, "#b9804a", 0.1)
    for i in range(24):
        pine(-24 + 2.1 * i, 22 + 7 * (i % 3), 0, 1.7 + 0.3 * (i % 3))


def _prestige():
    """A rocket of one's own, and the moon to aim at."""
    backdrop("#f28f6a", "#1b2150", 0.0, 0.62)
    box(0, 20, -0.4, 200, 120, 0.4, "#4a4668", 0.0)
    with at(8.6, 40, 15.5):
        panel(disc(4.2, 48), 0, 0.1, "#fff3cf glow", 0.0)
        for x, z, r in ((-1.2, 0.8, 0.8), (1.3, -1.0, 1.0), (0.8, 1.8, 0.5)):
            panel(disc(r, 24), -0.1, 0.1, "#ecd9ac glow", 0.0, x=x, z=z)
    chance = random.Random(5)
    for _ in range(70):
        ball(chance.uniform(-34, 34), 60, chance.uniform(9, 34), chance.uniform(0.06, 0.18), "#ffffff glow", sides=6)
    with at(0, 0, 0.5, scale=3.2):
        things.rocket(WHITE, "#d8463c")
    cyl(0, 0, 0, 3.2, 0.6, "#6a6888", edge=0.1)
    for z in range(0, 9):
        box(-4.2, 0.4, z, 1.1, 1.1, 0.12, "#e0a33a", 0.02)
        for sx in (-0.5, 0.5):
            box(-4.2 + sx, -0.1, z, 0.12, 0.12, 1.0, "#c9713f", 0.0)
    box(-2.6, 0.4, 6.4, 2.4, 0.5, 0.3, "#e0a33a", 0.04)
    for i in range(12):
        a = math.pi * i / 11
        ball(5.2 * math.cos(a), -1.6 - 0.6 * math.sin(a), 0.3, 0.9 + 0.2 * (i % 3), "#ffe9dc", 0.8, 14)
    for x in (-9, -7.4, 8.0, 9.8):
        tube([(x, 2, 0), (x, 2, 4.6)], 0.08, "#8a88a8", sides=6)
        box(x, 1.9, 4.5, 0.9, 0.2, 0.5, "#fff2c4 glow", 0.05)


PICTURES = {"Homes": _homes, "Furniture": _furniture, "Cars": _cars, "Sea & Air": _sea_air,
            "Art": _art, "Fashion": _fashion, "Collectibles": _collectibles, "Animals": _animals, "Sport": _sport,
            "Technology": _technology, "Experiences": _experiences, "Prestige": _prestige, "Watches": _watches,
            "Jewelry": _jewelry}
