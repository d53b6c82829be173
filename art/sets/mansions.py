"""The empty rooms of the founder's homes, seen into a corner: furniture stands anywhere on their floors."""
import math
import random

import rooms
from forms import at, ball, box, cyl, lathe, panel, prism, puff, sheet, star, tube
from rooms import HANDS, along, border, field, frame as window, land, opening, outside, pillar, run, sconce, wall
from parts import palm, pine, tree
from people import mix
from stage import frame_shot, lamp, scene

FOLDER = "mansions"
QUALITY = 88
WIDTH, HEIGHT = 1920, 1536
# Furniture grows towards the viewer as if through this lens, and is drawn from the same height.
TILT, LENS, FAR = 30.0, 105.0, 81.5

# Strength and colour of the light from above, and of that which falls in through the windows.
LIGHTS = {"shell_night": (2.7, (1.0, 0.86, 0.7), 0.6, (0.6, 0.7, 1.0)),
          "shell_dusk": (2.5, (1.0, 0.88, 0.76), 4.4, (1.0, 0.62, 0.36))}


def _light(key):
    """Dims the house light and lets the day in through the windows."""
    above, warmth, inward, colour = LIGHTS.get(key, (2.8, (1.0, 0.94, 0.85), 4.2, (1.0, 0.9, 0.74)))
    lamp("sun", above, warmth, 0.15, (-0.25, 0.95, -1.05))
    lamp("day", inward, colour, 0.06, (0.8, -0.42, -0.78))


def frame(key):
    low, aside = math.cos(math.radians(TILT)) * FAR, math.sin(math.radians(TILT)) * FAR
    scene.fine = 4  # thin mouldings and joints fray when seen large
    frame_shot(WIDTH, HEIGHT, (low * 0.7071, -low * 0.7071, aside), (0, 0, 0), LENS)
    _light(key)


def shell_estate():
    """Green panelling, tall sash windows and oak parquet."""
    green, white = "#8fae94", "#f5f1e6"
    rooms.herringbone(("#c08a52", "#b67f48", "#c99660"))
    border("#7a4a2b", 1.1, 0.22)
    land("#7dbb55")
    rooms.grove(tree, 16, 4, 20, size=(1.6, 2.6))
    for hand in HANDS:
        holes = [opening(4.6 + 5.6 * i, 2.5, 0.9, 6.6) for i in range(5)]
        wall(hand, green, holes)
        for hole in holes:
            window(hand, hole, white, 2, 4)
            field(hand, hole[0] - 1.2, hole[0] + 1.2, 0.35 - 0.05, 0.72, white, 0.06)
        for i in range(6):
            u = 1.8 + 5.6 * i
            field(hand, u - 0.95, u + 0.95, 1.5, 6.9, mix(green, "#ffffff", 0.35), 0.09, mix(green, "#ffffff", 0.1))
            sconce(hand, u, 4.4)
        run(hand, 0, 0.34, 0.16, white, holes=holes)
        run(hand, 1.05, 0.14, 0.14, white, holes=holes)
        run(hand, 7.9, 0.5, 0.4, white)
        run(hand, 7.55, 0.2, 0.2, white)


def shell_night():
    """Glass from floor to ceiling, high above the lights of the city."""
    walnut, brass = "#6a4632", "#d9a441 metal"
    rooms.planks(("#80584a gloss", "#775144 gloss", "#886053 gloss", "#704b3f gloss"), 0.9, 6.4, joint="#4a2f20")
    border(brass, 0.9, 0.1)
    border(brass, 1.2, 0.05)
    rooms.towers(("#27365c", "#1f2c4d", "#31426c", "#3a3560"), 0.5)
    land("#141c36 haze", -46)
    for hand in HANDS:
        holes = [opening(3.5 + 5.3 * i, 4.3, 0.0, 7.4) for i in range(5)]
        wall(hand, walnut, holes)
        for hole in holes:
            window(hand, hole, "#2a2a30", 2, 1, 0.1, 0)
        for i in range(6):
            u = 0.85 + 5.3 * i
            for dx in (-0.3, 0, 0.3):
                with along(hand):
                    box(hand * (u + dx), -0.06, 0, 0.2, 0.14, 7.4, mix(walnut, "#ffffff", 0.06), 0.03)
            sconce(hand, u, 4.2)
        run(hand, 7.4, 0.16, 0.5, "#2a2a30")
        run(hand, 7.56, 0.1, 0.42, "#ffdc96 glow")
        run(hand, 0, 0.12, 0.08, brass, holes=holes)


def shell_desert():
    """Rounded clay walls and terracotta under a hot sky."""
    clay = "#e6bb92"
    rooms.tiles(("#cd8358", "#c67a50", "#d48d62"), 1.25, "#e3c4a0", 0.09,
                lambda i, k, chance: chance.choice(("#cd8358", "#c4774d", "#d59066", "#c98054")), 0.03)
    land("#e9c083")
    chance = random.Random(4)
    for hand in HANDS:
        for _ in range(9):
            rooms.cactus(*outside(hand, chance.uniform(0, 24), chance.uniform(2.4, 12)), -0.5,
                         chance.uniform(0.9, 1.8))
        for _ in range(16):
            x, y = outside(hand, chance.uniform(-4, 26), chance.uniform(3, 18))
            ball(x, y, -0.5, chance.uniform(0.3, 1.5), ("#c9744a", "#d98a5a")[_ % 2], 0.7, 14)
        holes = [opening(4.2 + 5.4 * i, 3.1, 0.0 if i % 2 == 0 else 1.1, 4.0, 1.55) for i in range(5)]
        wall(hand, clay, holes)
        for hole in holes:
            window(hand, hole, "#8a5a3a", 2, 3 if hole[2] else 0, 0.1, 0.0 if hole[2] else 0.0)
            if hole[2]:
                with along(hand):
                    box(hand * hole[0], -0.1, hole[2] - 0.16, hole[1] + 0.5, 0.6, 0.2, "#8a5a3a", 0.06)
        for i in range(5):
            u = 1.5 + 5.4 * i
            with along(hand):
                for k in (-0.9, 0.9):
                    with at(hand * (u + k), 0.1, 7.2, tilt=90):
                        cyl(0, 0, 0, 0.24, 1.1, "#8a5a3a", sides=16)
                box(hand * u, -0.02, 2.2, 1.3, 0.06, 0.08, "#8a5a3a", 0.02)
                lathe(hand * u, -0.22, 2.28, [(0, 0), (0.2, 0), (0.3, 0.3), (0.2, 0.62), (0.12, 0.72), (0.18, 0.84),
                                              (0, 0.84)], ("#3f8f8a", "#c4563a", "#e8d6b8")[i % 3], 24)
                box(hand * u, -0.22, 2.16, 1.2, 0.5, 0.12, "#8a5a3a", 0.04)
        run(hand, 0, 0.5, 0.1, mix(clay, "#b4633e", 0.75), holes=holes, edge=0.05)


def shell_garden():
    """A white orangery among the vines."""
    white, stone = "#f4f4ec", "#dcd3bf"
    rooms.tiles((stone, mix(stone, "#ffffff", 0.25)), 1.7, "#b9ad94", 0.05,
                lambda i, k, chance: chance.choice(("#d9cfb9", "#e0d7c4", "#d3c8b0")), 0.02)
    for i in range(21):
        for k in range(21):
            if rooms._shown(x := rooms.CORNER[0] + i * 1.7, y := rooms.CORNER[1] - k * 1.7):
                with at(x, y, -0.1, turn=45):
                    box(0, 0, 0, 0.42, 0.42, 0.112, "#7f9a86", 0.0)
    land("#a9c765")
    chance = random.Random(3)
    for hand in HANDS:
        for row in range(7):
            for u in range(-8, 28):
                x, y = outside(hand, u * 1.05, 2.6 + row * 2.6)
                ball(x, y, 0.5, chance.uniform(0.62, 0.82), ("#4f9d3f", "#5fae45", "#458f3b")[u % 3], 0.9, 12)
                if u % 2 and row < 3:
                    for g in range(5):
                        ball(x + 0.25 - 0.1 * (g % 2), y - 0.6 if hand > 0 else y - 0.4, 0.62 - 0.11 * g, 0.12,
                             "#6b3f8f", sides=8)
        holes = [opening(3.4 + 4.9 * i, 3.9, 0.7, 5.2, 1.95) for i in range(5)]
        wall(hand, white, holes)
        for hole in holes:
            window(hand, hole, white, 4, 4, 0.09, 0.16, inner="#e9efe6")
        for i in range(6):
            u = 0.95 + 4.9 * i
            for k in range(34):
                z = 8.6 * (k + 0.5) / 34
                with along(hand):
                    ball(hand * (u + 0.28 * math.sin(k * 1.3) + chance.uniform(-0.15, 0.15)), -0.14, z,
                         chance.uniform(0.13, 0.26), ("#5cb346", "#3f9a43", "#7cc45a")[k % 3], 0.9, 10)
                    if k % 6 == 2:
                        ball(hand * (u + 0.3 * math.sin(k * 1.3)), -0.36, z, 0.11, "#f6b5c8", sides=8)
        run(hand, 0, 0.3, 0.18, white, holes=holes)
        run(hand, 7.9, 0.3, 0.3, white)


def shell_beach():
    """White boards, wide doors and the sea."""
    white, blue = "#f6f4ec", "#5fa9c4"
    rooms.planks(("#dcc6a2", "#e3cfae", "#d4bc96", "#ddcaa8"), 0.55, 5.2, joint="#a38c68")
    rooms.sea("#3bb3cf gloss", beach="#f0d9a6", start=7.5, z=-0.9)
    chance = random.Random(8)
    for hand in HANDS:
        for i in range(6):
            palm(*outside(hand, 1.0 + 4.6 * i + chance.uniform(-1, 1), chance.uniform(2.2, 4.6)), -0.9,
                 chance.uniform(1.5, 2.1), chance.uniform(-0.5, 0.6))
        holes = [opening(4.6 + 7.4 * i, 5.6, 0.0, 5.9) for i in range(4)]
        wall(hand, white, holes)
        for hole in holes:
            window(hand, hole, white, 3, 0, 0.1, 0.24)
            for side in (-1, 1):
                rooms.curtain(hand, hole[0] + side * 2.95, 0.8, 6.1, "#e4eef0", 4, rail=blue)
            with along(hand):
                tube([(hand * hole[0] - 3.7, -0.34, 6.3), (hand * hole[0] + 3.7, -0.34, 6.3)], 0.06, "#b9804a")
        for i in range(24):
            run(hand, 0.5 * i, 0.47, 0.06, white if i % 2 else mix(white, "#cfe0e4", 0.35), holes=holes, edge=0.03)
        run(hand, 0, 0.3, 0.16, blue, holes=holes)
        run(hand, 7.5, 0.3, 0.3, "#c99660")


def shell_marble():
    """White marble and gold beside a lake."""
    gold, white = "#e0ac45 metal", "#f2efe8"
    rooms.tiles(("#f1eee7 gloss", "#e6e3de gloss"), 2.2, "#d8b56a", 0.035)
    rooms.veins("#c3c0bf", 150)
    border(gold, 1.0, 0.12)
    border("#4d5560 gloss", 1.2, 0.4)
    border(gold, 1.68, 0.12)
    rooms.sea("#4aa3cf gloss", beach="#7fbf58", start=5.0, z=-0.8)
    for hand in HANDS:
        for i in range(9):
            pine(*outside(hand, -2 + 3.2 * i, 2.2 + (i * 1.7) % 2.2), -0.8, 1.2 + 0.5 * (i % 3))
        holes = [opening(4.1 + 5.6 * i, 3.0, 0.6, 5.2, 1.5) for i in range(5)]
        wall(hand, white, holes)
        for hole in holes:
            window(hand, hole, gold, 2, 4, 0.07, 0.2, inner="#f7f2e4")
        for i in range(6):
            pillar(hand, 1.55 + 5.45 * i, 8.4, 0.36, "#f7f4ee gloss", gold, flutes=14)
        run(hand, 0, 0.45, 0.16, "#d9d4cc", holes=holes)
        run(hand, 8.4, 0.3, 1.3, white)
        run(hand, 8.7, 0.14, 1.4, gold)


def shell_manor():
    """Old oak, leaded windows and the arms of the family."""
    oak, stone = "#7c5030", "#cdbfa5"
    rooms.tiles(("#cdbb9c",), 1.9, "#8f8068", 0.07,
                lambda i, k, chance: chance.choice(("#cdbb9c", "#c4b08f", "#d6c6a9", "#bfae94", "#c9b596")), 0.05)
    border("#8c3b34", 1.2, 0.5)
    border("#d8b15a", 1.75, 0.1)
    land("#6fa650")
    rooms.grove(tree, 18, 3, 20, size=(1.8, 3.0), paint="#4f8f3c")
    for hand in HANDS:
        holes = [opening(4.9 + 6.2 * i, 3.2, 2.2, 6.4, 1.3) for i in range(5)]
        wall(hand, "#e2d2b4", holes)
        for hole in holes:
            window(hand, hole, stone, 3, 2, 0.16, 0.4)
        for i in range(24):
            u = 0.75 + 1.3 * i
            if u < 30:
                field(hand, u - 0.58, u + 0.58, 0.45, 1.75, mix(oak, "#ffffff", 0.12), 0.12)
        run(hand, 0.38, 1.5, 0.05, oak)
        run(hand, 0, 0.4, 0.2, mix(oak, "#000000", 0.25))
        run(hand, 1.8, 0.16, 0.3, mix(oak, "#000000", 0.15))
        for i in range(6):
            u = 1.8 + 6.2 * i
            for side in (-1, 1):
                with along(hand):
                    box(hand * u + side * 1.05, -0.12, 1.9, 0.3, 0.3, 6.6, oak, 0.04)
            with along(hand):
                with at(hand * u, -0.14, 3.6, scale=1.05):
                    outline = [(0, 0), (0.55, 0.38), (0.72, 0.9), (0.72, 1.5), (-0.72, 1.5), (-0.72, 0.9),
                               (-0.55, 0.38)]
                    panel(outline, -0.1, 0.2, ("#a32c2c", "#2c4f8a")[i % 2], 0.05)
                    panel([(0, 0.3), (0.2, 0.5), (0.2, 1.4), (-0.2, 1.4), (-0.2, 0.5)], -0.17, 0.1, "#e3b23f metal",
                          0.02)
                    box(0, -0.13, 0.95, 1.3, 0.1, 0.28, "#e3b23f metal", 0.02)
            sconce(hand, u, 6.2, "#3c3430", "#ffc66b glow")
        run(hand, 8.3, 0.6, 0.5, oak)


def shell_dusk():
    """Round arches before a sea that has caught the evening sun."""
    wallp, trim = "#d98b78", "#f6dcc2"
    rooms.floor("#e8cdb6")
    rooms.chips(("#c9765f", "#f7ead9", "#8e5a62", "#d9a441", "#b98a78"), 2600)
    border("#8e4f5a", 1.0, 0.14)
    rooms.sea("#f08f5f gloss", "#ffe0ae", beach="#c98a78", start=3.0, z=-0.9)
    for hand in HANDS:
        for i in range(5):
            palm(*outside(hand, 2.2 + 6.1 * i, 1.9), -0.9, 1.5 + 0.2 * (i % 3), 0.4)
        holes = [opening(4.4 + 6.0 * i, 4.6, 0.0, 4.3, 2.3) for i in range(5)]
        wall(hand, wallp, holes)
        for hole in holes:
            window(hand, hole, trim, 1, 0, 0.0, 0.22)
            with along(hand):
                x = hand * hole[0]
                for k in (0.72, 0.44):
                    tube([(x + (2.3 * k + 0.9) * math.cos(a) * 1.06, 0.0, 4.3 + (2.3 * k + 0.9) * math.sin(a) * 1.06)
                          for a in (math.pi * i / 24 for i in range(25))] if k > 0.5 else
                         [(x - 2.6, 0, 0.1), (x - 2.6, 0, 0.2)], 0.05, "#e3b23f metal", sides=8)
        for i in range(5):
            sconce(hand, 1.4 + 6.0 * i, 4.4, "#e3b23f metal", "#ffd9a0 glow")
        run(hand, 0, 0.3, 0.14, "#8e4f5a", holes=holes)
        run(hand, 7.7, 0.18, 0.22, trim)


def shell_alpine():
    """Thick logs, a stone foot and snow outside."""
    log, stone = "#b9793f", "#a39b92"
    rooms.planks(("#c99a66", "#c08f5a", "#d2a572", "#b98650"), 0.8, 5.4, joint="#6b4526")
    land("#eef4fa")
    chance = random.Random(2)
    for hand in HANDS:
        for _ in range(8):
            x, y = outside(hand, chance.uniform(-4, 26), chance.uniform(4, 18))
            ball(x, y, -0.9, chance.uniform(1.5, 3.4), "#f4f8fc", 0.36, 24)
    rooms.grove(pine, 22, 2.6, 20, size=(1.5, 3.0), snow="#f7fbff")
    for hand in HANDS:
        holes = [opening(4.9 + 6.6 * i, 4.4, 1.3, 6.9) for i in range(4)]
        wall(hand, mix(log, "#000000", 0.35), holes)
        for hole in holes:
            window(hand, hole, "#8a5630", 2, 2, 0.16, 0.34, 0.3)
        start = 0.0
        for u, w, sill, head, _ in [*holes, opening(35, 0.1)]:
            for i in range(28):
                z = 1.35 + 0.5 * i
                with along(hand):
                    paint = mix(log, ("#ffffff", "#7a4a20")[i % 2], 0.1)
                    if sill <= z < head + 0.2:
                        tube([(hand * start, -0.02, z), (hand * (u - w / 2 - 0.2), -0.02, z)], 0.27, paint, sides=12)
                    elif u < 34:
                        tube([(hand * start, -0.02, z), (hand * (u + w / 2), -0.02, z)], 0.27, paint, sides=12)
                        tube([(hand * (u + w / 2 - 0.1), -0.02, z), (hand * (u + w / 2 + 0.4), -0.02, z)], 0.27, paint,
                             sides=12)
            start = u + w / 2 + 0.2
        for i in range(90):
            u, z = chance.uniform(0, 30), chance.choice((0.24, 0.66, 1.02))
            with along(hand):
                puff(hand * u, -0.08, z, chance.uniform(0.7, 1.2), 0.5, 0.44,
                     mix(stone, chance.choice(("#ffffff", "#5d6b7a")), chance.uniform(0, 0.3)), 0.4, 0.4, 16)
        for i in range(5):
            with along(hand):
                box(hand * (1.55 + 6.6 * i), -0.28, 0, 0.5, 0.5, 12, "#8a5630", 0.08)
            sconce(hand, 1.55 + 6.6 * i, 4.6, "#3c3430")


def shell_palm():
    """Blush and mint, terrazzo, and a pool under palms."""
    blush, mint = "#f3cfc4", "#8fc9b8"
    rooms.floor("#f3eee4")
    rooms.chips(("#e8a596", "#8fc9b8", "#d8c7a8", "#b9b5ae", "#e7bd6a"), 3200)
    rooms.border(mint, 1.0, 0.24)
    rooms.border("#e3b23f metal", 1.34, 0.07)
    land("#8ecb5c")
    for hand in HANDS:
        for i in range(3):
            x, y = outside(hand, 5.4 + 9.6 * i, 5.2)
            w, d = (7.6, 4.6) if hand > 0 else (4.6, 7.6)
            box(x, y, -0.55, w + 1.2, d + 1.2, 0.12, "#f6efe2", 0.05)
            box(x, y, -0.5, w, d, 0.1, "#38c0d8 gloss", 0.02)
        for i in range(7):
            palm(*outside(hand, 0.4 + 4.3 * i, 1.9 + 7.4 * (i % 2)), -0.5, 1.7 + 0.25 * (i % 3), 0.3)
        holes = [opening(4.2 + 6.6 * i, 5.0, 0.0, 6.2) for i in range(5)]
        wall(hand, blush, holes)
        for hole in holes:
            window(hand, hole, "#ffffff", 2, 0, 0.12, 0.2)
        for i in range(6):
            u = 0.9 + 6.6 * i
            for k in range(3):
                with along(hand):
                    box(hand * u, -0.07 - 0.05 * k, 0, 0.95 - 0.28 * k, 0.16, 6.9 + 0.45 * k,
                        (mint, "#f8ece0", "#e3b23f metal")[k], 0.04)
        run(hand, 7.4, 0.16, 0.2, "#ffffff")
        run(hand, 7.8, 0.16, 0.2, mint)
        run(hand, 8.2, 0.16, 0.2, "#ffffff")
        run(hand, 0, 0.26, 0.12, "#ffffff", holes=holes)


def shell_drive():
    """The great hall: black and white floor, pillars, and doors to the drive."""
    blue, white = "#9fbad2", "#f6f3ec"
    rooms.tiles(("#f3f0ea gloss", "#3a4049 gloss"), 1.5, "#c9c4ba", 0.03)
    border("#f3f0ea gloss", 0.0, 1.0)
    border("#b9924a", 1.0, 0.14)
    land("#7fc258")
    for hand in HANDS:
        for i in range(4):
            u = 4.6 + 7.0 * i
            x, y = outside(hand, u, 9)
            w, d = (3.2, 18) if hand > 0 else (18, 3.2)
            box(x, y, -0.52, w, d, 0.08, "#e9d8b4", 0.0)
            for k in range(5):
                for side in (-1, 1):
                    x, y = outside(hand, u + side * 2.5, 1.8 + 2.6 * k)
                    if k % 2:
                        ball(x, y, 0.2, 0.7, "#3f8f43", 1.0, 16)
                    else:
                        lathe(x, y, -0.5, [(0, 0), (0.85, 0), (0.6, 1.2), (0, 3.1)], "#347d3e", 16)
        holes = [opening(4.6 + 7.0 * i, 3.4, 0.0, 5.0, 1.7) for i in range(5)]
        wall(hand, blue, holes)
        for hole in holes:
            window(hand, hole, white, 2, 4, 0.13, 0.34)
        for i in range(5):
            for u in (1.6,) if i == 0 else (0.2 + 7.0 * i, 2.0 + 7.0 * i):
                pillar(hand, u, 8.2, 0.36, white, white, flutes=12)
        run(hand, 0, 0.4, 0.16, white, holes=holes)
        run(hand, 8.2, 0.9, 1.15, white)
        run(hand, 8.45, 0.12, 1.24, "#b9924a")


def shell_atrium():
    """White ribs and hanging gardens of a house that is a town."""
    white, leaf = "#f2f5f4", "#4fae5a"
    rooms.tiles(("#eef2f0", "#e2e9e6"), 3.0, "#9fb3ad", 0.06)
    border("#ffffff", 0.75, 1.5)
    border("#4fc3c0 gloss", 0.95, 1.1, 0.01)
    land("#7fc258")
    chance = random.Random(4)
    for hand in HANDS:
        for i in range(9):
            x, y = outside(hand, -2 + 4.4 * i, 13 + 3 * (i % 2))
            for k in range(4):
                cyl(x, y, -0.5 + 1.6 * k, 2.1 - 0.3 * k, 1.3, "#f4f7f6", sides=28)
                for a in range(9):
                    ball(x + (2.1 - 0.3 * k) * math.cos(a * 0.7), y + (2.1 - 0.3 * k) * math.sin(a * 0.7),
                         1.0 + 1.6 * k, 0.4, leaf, 0.8, 8)
    rooms.grove(tree, 16, 2.5, 10, size=(1.2, 1.9))
    for hand in HANDS:
        holes = [opening(4.5 + 5.8 * i, 4.2, 0.0, 5.0, 2.1) for i in range(5)]
        wall(hand, white, holes)
        for hole in holes:
            window(hand, hole, "#ffffff", 1, 0, 0.0, 0.3)
        for i in range(6):
            u = 1.6 + 5.8 * i
            with along(hand):
                for z in (1.2, 3.3, 5.4, 7.5):
                    box(hand * u, -0.3, z, 1.25, 0.6, 0.42, "#ffffff", 0.1)
                    for k in range(16):
                        ball(hand * u + chance.uniform(-0.55, 0.55), -0.34 + chance.uniform(-0.25, 0.2),
                             z + 0.42 + chance.uniform(0, 0.3), chance.uniform(0.13, 0.27),
                             chance.choice(("#5cb346", "#3f9a43", "#86c95c", "#2f8f57")), 0.9, 10)
                    for k in range(4):
                        x = hand * u - 0.45 + 0.3 * k
                        drop = chance.uniform(0.3, 0.85)
                        for j in range(5):
                            ball(x, -0.62, z + 0.36 - drop * j / 5, 0.1, ("#5cb346", "#86c95c")[j % 2], sides=8)
                    box(hand * u, -0.3, z - 0.05, 1.1, 0.5, 0.06, "#d9fff0 glow", 0.02)
        run(hand, 0, 0.14, 0.12, "#bff3df glow", holes=holes)
        run(hand, 8.6, 0.3, 0.4, "#ffffff")


def shell_crystal():
    """Facets of ice and light over a mirror of a floor."""
    chance = random.Random(9)
    rooms.tiles(("#dfe8f6 gloss", "#d2def2 gloss"), 2.6, "#a9bfe8", 0.05)
    for i in range(14):
        for k in range(14):
            x, y = rooms.CORNER[0] + i * 2.6, rooms.CORNER[1] - k * 2.6
            if i and k and rooms._shown(x, y):
                prism([(x + a, y + b) for a, b in star(4, 0.62, 0.2, 45)], -0.1, 0.106, "#a58fe0 gloss", 0.0)
    land("#5a78b8", -6)
    for hand in HANDS:
        wall(hand, "#b9cdf0")
        cell, rows = 2.4, 6
        points = {(i, j): (i * cell + (chance.uniform(-0.6, 0.6) if i else 0),
                           j * 1.75 + (chance.uniform(-0.4, 0.4) if j else 0),
                           chance.uniform(-0.6, -0.1) if i and j else -0.12) for i in range(14)
                  for j in range(rows + 3)}
        paints = ("#d8e6fb gloss", "#b7cdf6 gloss", "#c9bff2 gloss", "#e9f1ff gloss", "#a9d8f0 gloss", "#f0e4fb gloss",
                  "#8fb4ee gloss", "#a48be0 gloss", "#7fc4e2 gloss")
        with along(hand):
            for i in range(13):
                for j in range(rows + 2):
                    quad = [points[i, j], points[i + 1, j], points[i + 1, j + 1], points[i, j + 1]]
                    quad = [(hand * u, out, z) for u, z, out in quad]
                    for tri in ((0, 1, 2), (0, 2, 3)) if (i + j) % 2 else ((0, 1, 3), (1, 2, 3)):
                        order = tri if hand > 0 else tri[::-1]
                        sheet([quad[t] for t in order], ((0, 1, 2),), chance.choice(paints))
                    for a, b in ((0, 1), (0, 3)):
                        tube([quad[a], quad[b]], 0.045, "#ffffff glow", sides=6)
        run(hand, 0, 0.16, 0.3, "#ffffff glow")
