"""Where the founder's cars, boats and aircraft stand: calm grounds on which the player sets them down."""
import math
import random

import things
from forms import at, ball, box, cyl, disc, lathe, panel, puff, tube
from halls import door, floor, frame_hall, lamp_line, left, picture, plant, right, shelf, sofa
from parts import (BLUE, BRICK, CREAM, DARK, GLASS, GREEN, ORANGE, RED, SILVER, SLATE, WHITE, WOOD, YELLOW, barrel,
                   bush, gable, palm, tree)
from stage import backdrop

FOLDER = "map"
QUALITY = 86


def frame(key):
    across, corner = {"garage_bg": (17.0, 0.09), "marina_bg": (56.0, 0.07), "hangar_bg": (52.0, 0.06)}[key]
    frame_hall(1280, 1600, across, corner)


def _tyres(x, y, count=3):
    for i in range(count):
        lathe(x, y, 0.27 * i, [(0.2, 0.0), (0.36, 0.0), (0.42, 0.06), (0.42, 0.2), (0.36, 0.26), (0.2, 0.26)],
              "#2b2f36", 28)
        cyl(x, y, 0.27 * i + 0.05, 0.22, 0.2, SILVER, sides=20)


def _tool_chest(x, paint=RED, w=1.5):
    box(x, -0.36, 0.12, w, 0.66, 1.1, f"{paint} gloss", 0.05)
    for i in range(5):
        box(x, -0.7, 0.18 + 0.2 * i, w - 0.14, 0.06, 0.17, f"{paint} gloss", 0.02)
        box(x, -0.75, 0.29 + 0.2 * i, w - 0.5, 0.04, 0.03, SILVER, 0.01)
    box(x, -0.36, 1.2, w + 0.06, 0.72, 0.07, DARK, 0.02)
    for dx in (-w / 2 + 0.15, w / 2 - 0.15):
        ball(x + dx, -0.5, 0.08, 0.09, DARK, sides=10)


def _wheels_on_wall(x, z, count):
    for i in range(count):
        with at(x + 0.95 * i, -0.12, z):
            panel(disc(0.4, 32), -0.1, 0.2, "#2b2f36", 0.06)
            panel(disc(0.27, 24), -0.14, 0.2, SILVER if i % 2 else "#d9a93a metal", 0.02)
            for k in range(5):
                a = 2 * math.pi * k / 5 + 0.3
                panel(disc(0.065, 12), -0.17, 0.1, DARK, 0.0, x=0.16 * math.cos(a), z=0.16 * math.sin(a))


def garage_bg():
    """A collector's garage: pale resin floor, a gate, a workshop corner and a quiet seat to look from."""
    backdrop("#49525c")
    floor(("#9aa1a8", "#8d949c"), 2.0, "#6d757d", 40, 0.07)
    box(0.3, -20, -0.1, 0.5, 40, 0.12, "#5a626b", 0.0)
    box(20, -0.3, -0.1, 40, 0.5, 0.12, "#5a626b", 0.0)
    with right(9):
        box(20, 0.3, 0, 40, 0.6, 12, "#58646f", 0.0)
        box(20, -0.03, 0, 40, 0.12, 0.3, DARK, 0.02)
        box(20, -0.02, 3.9, 40, 0.1, 0.12, "#d8a24a metal", 0.01)
        door(8.8, 4.2, 3.2, "#dfe4e7", "#d8a24a metal")
        _tool_chest(1.35)
        box(3.6, -0.4, 0, 2.5, 0.75, 0.95, "#3c4650", 0.04)
        box(3.6, -0.42, 0.93, 2.7, 0.85, 0.12, WOOD, 0.03)
        box(3.2, -0.06, 1.45, 4.7, 0.1, 1.5, "#46515b", 0.03)
        for i, (x, tall) in enumerate(((1.3, 0.7), (1.65, 0.9), (2.0, 0.6), (2.35, 0.8), (4.3, 0.9), (4.65, 0.7),
                                       (5.0, 0.5))):
            tube([(x, -0.16, 2.72), (x, -0.16, 2.72 - tall)], 0.045, SILVER, sides=8)
            box(x, -0.17, 2.72 - tall - 0.1, 0.12, 0.1, 0.24, (RED, YELLOW, DARK)[i % 3], 0.02)
        with at(3.35, -0.22, 1.95, scale=0.3):
            things.wrench(SILVER)
        lamp_line(3.2, 3.2, 4.4)
        for x in (1.2, 3.4, 5.6, 8.2, 10.8, 13.4):
            box(x, -0.03, 4.5, 1.9, 0.14, 2.9, "#39434d", 0.03)
            box(x, -0.07, 4.6, 1.7, 0.12, 2.7, "#8fc4e0 glass", 0.02)
            box(x, -0.12, 5.9, 1.8, 0.06, 0.07, "#39434d", 0.01)
    with left(9):
        box(-20, 0.3, 0, 40, 0.6, 12, "#8c5a3c", 0.0)
        for i in range(44):
            box(-0.2 - 0.42 * i, -0.05, 0.3, 0.34, 0.14, 3.6, ("#a86f4a", "#9c6543", "#b07752")[i * 7 % 3], 0.03)
        box(-20, -0.05, 0, 40, 0.16, 0.3, DARK, 0.02)
        box(-20, -0.05, 3.9, 40, 0.2, 0.12, "#d8a24a metal", 0.01)
        _wheels_on_wall(-5.4, 2.95, 4)
        lamp_line(-4.0, 3.55, 4.4)
        for z in (0.75, 1.45):
            shelf(-4.0, z, 4.0, "#5b3a28")
        for i, x in enumerate((-5.6, -5.2, -4.8, -3.3, -2.9, -2.5)):
            cyl(x, -0.27, 0.85, 0.13, 0.34, (RED, BLUE, YELLOW, GREEN, ORANGE, SLATE)[i], sides=16)
        for x, scale in ((-5.2, 0.2), (-4.2, 0.24), (-3.2, 0.2)):
            with at(x, -0.27, 1.55, scale=scale):
                things.trophy()
        picture(-9.3, 1.5, 2.4, 1.6, ("#f2c27a", "#c8643e", "#8a3f35"))
        for x in (-1.5, -4.2, -6.9, -9.6, -12.3):
            box(x, -0.06, 4.6, 2.3, 0.1, 2.4, "#7a4d33", 0.03)
    _tyres(0.75, -1.5, 4)
    _tyres(0.75, -2.4, 3)
    barrel(1.1, -0.0 - 7.3, 0, 0.34, 0.95, BLUE)
    with at(1.0, -9.4, 0, turn=90):
        sofa(0, 0, "#c9a77c", 2.4)
    plant(0.9, -7.9 - 0.35, 0.0001)
    plant(0.85, -11.5, 1.2)
    plant(12.4, -0.9, 1.25)


def _bollard(x, y):
    cyl(x, y, 0, 0.32, 0.7, DARK, 0.26, sides=16)
    cyl(x, y, 0.62, 0.46, 0.2, DARK, sides=16)


def _villa(x, y, paint, roof, w=6.0, d=5.0, h=4.4, turn=0):
    with at(x, y, 0, turn=turn):
        box(0, 0, 0, w, d, h, paint, 0.08)
        gable(0, 0, h, w, d, 2.0, roof, 0.5, paint, along="x")
        for dx in (-0.28, 0.28):
            for z in (0.7, 2.7):
                box(dx * w, -d / 2 - 0.02, z, 1.0, 0.14, 1.3, GLASS, 0.03)
                for hand in (-1, 1):
                    box(dx * w + hand * 0.75, -d / 2 - 0.04, z, 0.42, 0.14, 1.3, "#4d8f8a", 0.02)
        for dy in (-0.25, 0.25):
            for z in (0.7, 2.7):
                box(w / 2 + 0.02, dy * d, z, 0.14, 0.9, 1.3, GLASS, 0.03)


def marina_bg():
    """A deep bay before an old harbour town."""
    backdrop("#2b95bd")
    box(90, -90, -1.6, 180, 180, 0.4, "#2a90b9 gloss", 0.0)
    for i in range(760):  # light on the water
        right_, away = random.uniform(-29, 29), random.uniform(6, 150)
        x, y = (right_ + away) / math.sqrt(2), (right_ - away) / math.sqrt(2)
        if x < 3 or y > -3:
            continue
        size = random.uniform(0.7, 2.0)
        with at(x, y, -1.2, turn=45 + random.uniform(-8, 8)):
            puff(0, 0, 0, 2.6 * size, 0.34 * size, 0.05, ("#3ba4ca", "#47b1d3", "#2688b2", "#62c3de")[i % 4], 1, 1, 12)
    for far, paint in ((3.4, "#4fb9d4"), (2.2, "#7fd3e0")):  # the shallows before the quay
        box(35, -far / 2, -1.22 + 0.01 * (4 - far), 80, far + 1.4, 0.03, paint, 0.0)
        box(far / 2, -35, -1.215 + 0.01 * (4 - far), far + 1.4, 80, 0.03, paint, 0.0)
    for x, y, w, d in ((20, 20, 140, 40), (-20, -50, 40, 100)):
        box(x, y, -1.6, w, d, 1.6, "#d9cfbb", 0.0)
    box(-0.05, 0.05, -0.2, 1.5, 1.5, 0.36, "#efe6d4", 0.06)
    for i in range(34):
        box(1.9 + 2.4 * i, 0.3, -0.2, 2.3, 1.0, 0.34, ("#efe6d4", "#e6dcc8")[i % 2], 0.06)
        box(-0.3, -1.9 - 2.4 * i, -0.2, 1.0, 2.3, 0.34, ("#efe6d4", "#e6dcc8")[i % 2], 0.06)
    for i in range(8):
        _bollard(4 + 6 * i, 0.4)
        _bollard(-0.4, -4 - 6 * i)
    paints = ((CREAM, BRICK), ("#f0b48a", "#a8492f"), ("#f6f3ec", "#c9603c"), ("#f2d08a", "#9c4a30"),
              ("#e9a9a0", "#b5533a"), ("#bcd8df", "#c9603c"))
    for i in range(7):
        _villa(6.5 + 7.4 * i, 7.2 + 0.6 * (i % 2), *paints[i % 6], h=4.4 + 1.3 * (i % 3))
        _villa(-7.2 - 0.6 * (i % 2), -6.5 - 7.4 * i, *paints[(i + 3) % 6], h=4.4 + 1.3 * ((i + 1) % 3), turn=90)
    with at(-3.4, 3.4, 0):  # the harbour light, where both quays meet
        cyl(0, 0, 0, 1.2, 4.6, WHITE, 0.9, sides=28)
        cyl(0, 0, 1.5, 1.14, 1.1, RED, 1.04, 0.02, 28)
        cyl(0, 0, 4.5, 1.25, 0.25, SLATE, sides=28)
        cyl(0, 0, 4.7, 0.7, 0.9, "#ffe9a0 glow", sides=16)
        lathe(0, 0, 5.5, [(0, 0), (0.95, 0), (0, 0.9)], RED, 20)
    for i in range(7):
        palm(2.6 + 7.4 * i, 2.6, 0, 1.25, 0.4)
        palm(-2.6, -2.6 - 7.4 * i, 0, 1.25, -0.3)
    for i in range(26):
        tree(random.uniform(-30, 50), random.uniform(14, 26), 0, 2.4)
        tree(random.uniform(-28, -14), -random.uniform(-4, 56), 0, 2.4)
    for i in range(4):  # short landing stages, close to the quay
        for x, y, w, d in ((7.5 + 10 * i, -2.2, 1.2, 4.6), (2.2, -7.5 - 10 * i, 4.6, 1.2)):
            box(x, y, -0.75, w, d, 0.22, "#b88a5a", 0.04)
            for k in range(6):
                share = (k + 0.5) / 6 - 0.5
                box(x + (0 if w < d else share * w), y + (share * d if w < d else 0), -0.56,
                    min(w, 0.68) if w > d else w,
                    min(d, 0.68) if d > w else d, 0.06, ("#d2a26e", "#c59561")[k % 2], 0.02)
            for hand in (-1, 1):
                end = (x + hand * 0.6, y - d / 2 + 0.2) if w < d else (x + w / 2 - 0.2, y + hand * 0.6)
                cyl(*end, -1.6, 0.16, 1.6, "#8a6340", sides=12)
                cyl(*end, 0.0, 0.2, 0.1, WHITE, sides=12)


def _hangar(x, y, w, d, h, paint, turn=0, inner="#39434d"):
    with at(x, y, 0, turn=turn):
        arch = [(w / 2 * math.cos(math.radians(a)), h * math.sin(math.radians(a))) for a in range(0, 181, 9)]
        panel(arch, -d / 2, d, paint, 0.2)
        for i in range(7):
            ribs = [(1.02 * px, 1.02 * pz) for px, pz in arch]
            panel(ribs, -d / 2 + 0.3 + (d - 1.0) * i / 6, 0.4, "#dfe4e8", 0.1)
        panel([(0.84 * px, 0.8 * pz) for px, pz in arch], -d / 2 - 0.1, 0.3, inner, 0.02)
        for i in range(-3, 4):
            box(i * w * 0.11, -d / 2 - 0.16, 0, w * 0.1, 0.2, h * (0.62 - 0.035 * i * i), "#aebac4", 0.05)
        panel([(0.5 * px, 0.14 * pz + h * 0.82) for px, pz in arch], -d / 2 - 0.14, 0.2, "#f3c64c", 0.03)


def hangar_bg():
    """A wide apron before two hangars and the tower."""
    backdrop("#8fc765")
    floor(("#a6acaf", "#9ea4a8", "#abb1b4"), 5.0, "#7f868b", 150, 0.18)
    for x, y, w, d in ((40, 30, 200, 60), (-30, -70, 60, 140)):
        box(x, y, -0.5, w, d, 0.55, "#8fc765", 0.0)
    for x, y, w, d in ((60, -1.2, 120, 0.5), (1.2, -60, 0.5, 120)):
        box(x, y, -0.02, w, d, 0.06, "#f1c232", 0.0)
    for i in range(12):  # the taxi line, dashed and pale
        box(13.0, -3.0 - 9 * i, -0.02, 0.35, 5.0, 0.05, "#e3cb7d", 0.0)
        box(3.0 + 9 * i, -13.0, -0.02, 5.0, 0.35, 0.05, "#e3cb7d", 0.0)
    for x, y in ((37, -37), (64, -64)):  # landing circles
        for r, paint in ((7.6, "#eef0f0"), (7.1, "#959ca1"), (2.0, "#e3cb7d"), (1.6, "#959ca1")):
            cyl(x, y, -0.04, r, 0.06 + 0.01 * (8 - r), paint, edge=0.0, sides=80)
    _hangar(12.5, 9.5, 15, 14, 7.6, "#c9d2d9")
    _hangar(29.5, 9.5, 15, 14, 7.6, "#b9c8d4")
    _hangar(-9.5, -12.5, 15, 14, 7.6, "#d5cfc2", 90)
    _hangar(-9.5, -29.5, 15, 14, 7.6, "#c9d2d9", 90)
    with at(-4.4, 4.4, -1.6, scale=0.8):  # the tower
        cyl(0, 0, 0, 1.5, 5.2, WHITE, 1.15, sides=28)
        cyl(0, 0, 2.0, 1.42, 0.8, RED, 1.36, 0.02, 28)
        cyl(0, 0, 5.1, 1.7, 0.4, SLATE, 2.1, sides=28)
        cyl(0, 0, 5.45, 1.95, 1.3, "#6db6dd glass", 2.3, sides=12)
        cyl(0, 0, 6.7, 2.5, 0.4, WHITE, 2.2, sides=28)
        cyl(0, 0, 7.0, 0.08, 1.7, RED, sides=8)
        ball(0, 0, 8.7, 0.18, "#ff5a3c glow", sides=10)
    for i in range(46):
        x, y = (random.uniform(-4, 60), random.uniform(18, 32)) if i % 2 else (-random.uniform(18, 32),
                                                                                -random.uniform(-4, 60))
        tree(x, y, 0, random.uniform(1.8, 2.8), ("#5cb346", "#4c9f3c", "#6fc24e")[i % 3])
    for x, y in ((3.2, 3.0), (22, 2.6), (40, 2.6), (-2.6, -6.5), (-2.6, -24.5), (-2.6, -42)):
        bush(x, y, 0, 1.8)
        bush(x + 1.2, y + 0.6, 0, 1.3, "#4c9f3c")
