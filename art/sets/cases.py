"""The rooms in which a collection is shown: a gallery wall, a watch case and a vitrine, each with its places free.

The places are shares of the picture, as the pages set their pieces on them; here a picture is twelve units wide.
"""
import math
import random

from forms import at, ball, box, cyl, panel, puff, rounded, tube

from people import mix
from stage import backdrop, frame_shot, frame_view, studio
from treasures import GOLD, SATIN_GOLD

FOLDER = "map"
QUALITY = 84
SIZES = {"watchcase_bg": (1120, 1848), "vitrine_bg": (1120, 1848), "gallery_bg": (1120, 1960)}
TILT = {"watchcase_bg": 0, "vitrine_bg": 9}
CASE_X = (0.182, 0.3401, 0.4993, 0.6583, 0.8165)
CASE_Y = (0.2725, 0.3801, 0.4875, 0.5956, 0.7041, 0.8126)
SHELF_Y = (0.275, 0.42, 0.562, 0.706, 0.86)


def frame(key):
    studio()
    width, height = SIZES[key]
    if key == "gallery_bg":
        # The lens looks straight at the wall, so that shares of the picture stay shares of the wall.
        frame_shot(width, height, (0, -EYE_FAR, 0), (0, 0, 0), 36 * EYE_FAR / (12 * height / width))
    else:
        frame_view(width, height, (0, 0, 0), 12, TILT[key], 0)


def _spot(key, x, y):
    """The place at the shares x and y of the picture, as (across, up) on the plane y = 0."""
    width, height = SIZES[key]
    return 12 * (x - 0.5), 12 * height / width * (0.5 - y) / math.cos(math.radians(TILT.get(key, 0)))


def watchcase_bg():
    """Thirty cushions in a walnut case, its lid open."""
    key = "watchcase_bg"
    backdrop("#2a1d18", "#4a3226")
    wood, velvet, silk = "#6d3518 gloss", "#123a33", "#f7e3bf"
    box(0, 3, -14, 40, 1, 28, "#3d2a22", 0.0)
    (left, top), (right, foot) = _spot(key, 0.055, 0.2), _spot(key, 0.945, 0.905)
    wide, tall, middle = right - left, top - foot, (top + foot) / 2
    panel(rounded(wide + 0.5, tall + 0.5, 0.5), -1.2, 2.5, wood, 0.16, z=middle)
    tube([(x, -1.22, middle + z) for x, z in rounded(wide + 0.06, tall + 0.06, 0.34)], 0.06, GOLD, True)
    panel(rounded(wide - 0.14, tall - 0.14, 0.26), -1.24, 1.0, velvet, 0.03, z=middle)
    for y in CASE_Y:
        for x in CASE_X:
            cx, cz = _spot(key, x, y)
            panel(rounded(1.78, 2.02, 0.2), -1.27, 0.6, "#0c2a25", 0.02, x=cx, z=cz)
            with at(cx, -1.35, cz):
                puff(0, 0, 0, 1.5, 0.75, 1.76, silk, 0.42, 0.5)
    for x in CASE_X[:-1]:
        cx = _spot(key, x + 0.0793, 0)[0]
        box(cx, -1.34, foot + 0.16, 0.1, 0.3, tall - 0.32, "#1c5a4e", 0.04)
    for a, b in zip(CASE_Y, CASE_Y[1:]):
        box(0, -1.34, _spot(key, 0, (a + b) / 2)[1] - 0.05, wide - 0.3, 0.3, 0.1, "#1c5a4e", 0.04)
    lid = _spot(key, 0, 0.1)[1]
    panel(rounded(wide + 0.5, 3.3, 0.5), -0.3, 1.2, wood, 0.16, z=lid + 0.1)
    tube([(x, -0.32, lid + 0.1 + z) for x, z in rounded(wide + 0.02, 2.84, 0.3)], 0.05, GOLD, True)
    panel(rounded(wide - 0.1, 2.72, 0.26), -0.34, 0.5, mix(silk, "#a07a4a", 0.3), 0.03, z=lid + 0.1)
    for row in range(5):
        for i in range(11 - row % 2):
            x = 0.9 * (i - (10 - row % 2) / 2)
            with at(x, -0.4, lid + 0.1 + 0.45 * (row - 2), roll=45):
                puff(0, 0, 0, 0.64, 0.34, 0.64, silk, 0.75, 0.35)
    for x in (-3.6, 3.6):
        box(x, -1.0, top - 0.12, 1.1, 0.6, 0.44, GOLD, 0.08)
    low = foot - 0.12
    box(0, -1.6, low - 0.36, 1.4, 0.4, 0.72, GOLD, 0.12)
    with at(0, -1.64, low):
        panel([(0.09 * math.cos(math.radians(a)), 0.09 + 0.09 * math.sin(math.radians(a)))
               for a in range(-50, 231, 20)] +
              [(-0.09, -0.22), (0.09, -0.22)], -0.03, 0.1, "#1c1410", 0.01)
    for x in (left, right):
        for z in (foot, top):
            with at(x, -1.26, z):
                puff(0, 0, 0, 0.62, 0.24, 0.62, GOLD, 0.5, 0.4)


def vitrine_bg():
    """Five lit shelves behind glass."""
    key = "vitrine_bg"
    backdrop("#2a1a14")
    wood, satin = "#4e2617 gloss", "#7d4f93"
    (left, top), (right, foot) = _spot(key, 0.075, 0.105), _spot(key, 0.925, 0.9)
    wide, tall, deep = right - left, top - foot, 1.3
    box(0, 6, -14, 40, 1, 28, "#3a251c", 0.0)
    levels = [_spot(key, 0, y)[1] for y in SHELF_Y]
    for low, high in zip([foot - 0.3, *levels[::-1]], [*levels[::-1], top + 0.4]):
        for i in range(8):  # each shelf's light fades from its top downwards
            part = (high - low) / 8
            box(0, deep, low + i * part, wide + 0.3, 0.4, part + 0.01, mix(satin, "#2a1840", 0.75 - 0.09 * i) + " haze",
                0.0)
        for i in range(1, 9):
            x = left + wide * i / 9
            box(x, deep - 0.02, low, 0.05, 0.06, high - low, "#8a62a0 haze", 0.0)
    for z in levels:
        box(0, 0.1, z - 0.17, wide, 2 * deep - 0.1, 0.17, "#d6eef2 glass", 0.03)
        box(0, -deep + 0.12, z - 0.18, wide, 0.09, 0.19, "#bff2ee enamel", 0.02)
        box(0, deep - 0.2, z - 0.26, wide - 0.3, 0.14, 0.1, "#fff1c9 enamel", 0.02)
        for hand in (-1, 1):
            with at(hand * (wide / 2 - 0.12), -0.9, z - 0.3):
                cyl(0, 0, 0, 0.13, 0.14, GOLD, sides=20)
    box(0, deep - 0.3, top - 0.2, wide - 0.3, 0.3, 0.12, "#fff1c9 enamel", 0.02)
    for hand in (-1, 1):
        box(hand * (wide / 2 + 0.34), -0.1, foot - 1.2, 0.7, 2 * deep + 0.5, tall + 1.9, wood, 0.1)
        box(hand * (wide / 2 + 0.02), -deep - 0.32, foot - 0.1, 0.1, 0.12, tall + 0.2, GOLD, 0.03)
        with at(hand * (wide / 2 + 0.36), -deep - 0.4, foot - 0.6):
            for k in range(2):
                cyl(0.17 * (2 * k - 1), 0, 0, 0.1, tall + 1.0, "#6d3a22 gloss", sides=16)
    box(0, -0.1, top + 0.1, wide + 1.7, 2 * deep + 0.8, 0.6, wood, 0.12)
    box(0, -0.2, top + 0.62, wide + 2.1, 2 * deep + 1.0, 0.3, wood, 0.1)
    box(0, -deep - 0.54, top + 0.16, wide + 1.4, 0.1, 0.1, GOLD, 0.03)
    arch = [(4.2 * math.cos(math.radians(a)), 0.95 * math.sin(math.radians(a))) for a in range(0, 181, 9)]
    panel(arch, -deep - 0.5, 1.0, wood, 0.12, z=top + 0.86)
    tube([(x * 0.9, -deep - 0.56, top + 0.9 + 0.84 * z) for x, z in arch], 0.05, GOLD)
    with at(0, -deep - 0.6, top + 1.2):
        for i in range(-3, 4):
            with at(0.0, 0, 0, roll=24 * i):
                puff(0, 0, 0.3, 0.16, 0.16, 0.52, SATIN_GOLD, 0.9, 0.9)
        ball(0, -0.1, 0, 0.2, GOLD)
    box(0, -0.2, foot - 2.4, wide + 2.1, 2 * deep + 0.9, 2.2, wood, 0.1)
    for hand in (-1, 1):
        with at(hand * wide / 4, -deep - 0.7, foot - 1.3):
            tube([(x, 0, z) for x, z in rounded(wide / 2 - 0.5, 1.0, 0.14)], 0.045, GOLD, True)
            ball(0, -0.1, 0, 0.15, GOLD)


EYE_FAR = 17.0


def gallery_bg():
    """A long wall with good light and nothing on it yet.

    Wall, rail and floorboards run past both edges, so that a wide window can go on with what it finds there.
    """
    key = "gallery_bg"
    backdrop("#bfe3f5", "#8fcbee", 0.9)
    ceiling, floor = _spot(key, 0, 0.085)[1], _spot(key, 0, 0.785)[1]
    middle = _spot(key, 0.524, 0)[0]  # of the places for pictures
    long, plaster = 60, "#f7efe0"
    box(0, 0.3, floor, long, 0.6, ceiling - floor, "#2a605c", 0.0)
    box(0, -0.06, floor, long, 0.14, 0.5, plaster, 0.03)
    box(0, -0.1, floor + 0.5, long, 0.2, 0.1, "#fffaf0", 0.04)
    box(0, -0.1, ceiling - 0.3, long, 0.22, 0.3, plaster, 0.08)
    box(0, -0.05, ceiling - 0.56, long, 0.1, 0.08, GOLD, 0.03)
    box(0, -9, floor - 0.4, long, 18, 0.4, "#8a5630", 0.0)
    chance = random.Random(6)
    for i in range(22):
        y, paint = -0.8 * (i + 0.5), mix("#b0713d", "#8f5427", chance.random())
        joint = chance.uniform(-0.8, 0.8) * 6 * (1 + y / EYE_FAR)  # within the picture, never at its edge
        for hand in (-1, 1):
            box(joint + hand * long / 2, y, floor - 0.36, long - 0.03, 0.77, 0.375, f"{paint} gloss", 0.0)
    box(0, -0.6, ceiling - 0.12, long, 0.12, 0.1, "#2c3036", 0.02)
    for i in range(5):
        x = middle + 2.1 * (i - 2)
        with at(x, -0.6, ceiling - 0.3, tilt=-38):
            cyl(0, 0, -0.34, 0.17, 0.5, "#2c3036", sides=20)
            cyl(0, 0, -0.36, 0.14, 0.05, "#fff3c8 glow", sides=20)
    with at(middle, -2.9, floor):
        puff(0, 0, 0.92, 4.6, 1.3, 0.42, "#b5432c gloss", 0.35, 0.3)
        for i in range(5):
            ball(-1.7 + 0.85 * i, -0.2, 1.13, 0.06, "#8a2c1c", sides=12)
        box(0, 0, 0.58, 4.2, 1.0, 0.16, "#5d3419 gloss", 0.05)
        for hand in (-1, 1):
            for y in (-0.36, 0.36):
                tube([(1.85 * hand, y, 0.62), (1.98 * hand, y, 0)], 0.08, GOLD)
