"""Furniture for play, music, work and treasure."""
import math
import random

import cars
import things
from forms import (at, ball, band, box, canvas, curve, cyl, disc, grown, lathe, panel, prism, puff, ring, rounded,
                   star, tube)
from household import (BRASS, EBONY, INK, MARBLE, OAK, SNOW, WALNUT, chair, chest, cushion, drape,
                       frame_furniture, glass_case, leaf, legs, mug, pot, rack, rose, screen)
from people import mix

FOLDER = "luxuries_modern"
FELT = "#2f8f5a"


def frame(_key):
    frame_furniture()


# Seats at work and at the pictures


def _recliner(paint, w=0.84, lit=None):
    """A cinema seat with its foot-rest out."""
    box(0, 0.02, 0.04, w - 0.04, 0.8, 0.26, mix(paint, "#000000", 0.25), 0.04)
    cushion(0, -0.06, 0.28, w - 0.3, 0.72, 0.18, paint, 0.45, 0.3)
    with at(0, 0.32, 0.36, tilt=-16):
        for i in range(3):
            puff(0, 0, 0.12 + 0.21 * i, w - 0.28, 0.2, 0.25, paint, 0.55, 0.4, 28)
    with at(0, -0.42, 0.36, tilt=24):
        puff(0, -0.16, 0, w - 0.32, 0.42, 0.12, paint, 0.5, 0.3, 28)
    for hand in (-1, 1):
        box(hand * (w / 2 - 0.08), 0.0, 0.06, 0.16, 0.86, 0.48, paint, 0.055)
        cyl(hand * (w / 2 - 0.08), -0.28, 0.535, 0.05, 0.012, lit or BRASS, edge=0.003, sides=18)


def _desk_chair(paint, x=0, y=0, turn=0, high=0.72, metal=INK):
    """A chair on castors."""
    with at(x, y, 0, turn=turn):
        for i in range(5):
            a = 2 * math.pi * i / 5
            tube([(0, 0, 0.11), (0.29 * math.cos(a), 0.29 * math.sin(a), 0.07)], 0.024, metal, taper=0.7)
            ball(0.29 * math.cos(a), 0.29 * math.sin(a), 0.032, 0.032, INK, sides=10)
        cyl(0, 0, 0.1, 0.028, 0.34, metal, sides=10)
        cushion(0, 0, 0.42, 0.54, 0.52, 0.13, paint, 0.45, 0.35)
        with at(0, 0.25, 0.52, tilt=-9):
            for i in range(4):
                puff(0, 0, high * (i + 0.5) / 4, 0.5 - 0.02 * i, 0.13, high / 4 * 1.2, paint, 0.55, 0.45, 24)
        for hand in (-1, 1):
            tube(curve([(hand * 0.24, 0.1, 0.46), (hand * 0.32, 0.08, 0.56), (hand * 0.32, 0.0, 0.7)], 4), 0.018,
                 metal)
            puff(hand * 0.32, -0.04, 0.71, 0.08, 0.32, 0.05, paint, 0.6, 0.5, 18)


def furn_chair_board():
    """A high-backed chair in cognac leather on polished steel."""
    _desk_chair("#a8623a", high=0.86, metal="#cfd6dc metal")


def furn_recliners():
    """Four seats and eight cup holders."""
    for i in range(4):
        with at((i - 1.5) * 0.76, 0, 0):
            _recliner("#7d3a36", 0.86)


def furn_theatre():
    """Three rows of four, each a step higher than the last."""
    for row in range(3):
        y, z = -0.62 + 0.72 * row, 0.05 + 0.2 * row
        box(0, y + 0.02, 0, 2.3, 0.74, z, "#3a3348", 0.012)
        box(0, y - 0.345, z - 0.035, 2.24, 0.012, 0.02, "#ffd48a glow", 0.002)
        for i in range(4):
            with at((i - 1.5) * 0.54, y + 0.08, z, scale=0.8):
                box(0, 0, 0, 0.5, 0.46, 0.26, "#8c2a34", 0.05)
                cushion(0, -0.04, 0.24, 0.46, 0.5, 0.13, "#b53a44", 0.5, 0.35)
                with at(0, 0.22, 0.28, tilt=-10):
                    puff(0, 0, 0.26, 0.5, 0.16, 0.58, "#b53a44", 0.45, 0.45, 24)
                for hand in (-1, 1):
                    box(hand * 0.3, 0, 0.06, 0.08, 0.46, 0.4, "#5b2a30", 0.025)


def furn_screening():
    """A curtained screen, two deep seats and a cart of popcorn."""
    box(0, 0.72, 0, 2.7, 0.3, 0.14, "#4a2f28", 0.02)
    screen(0, 0.74, 0.34, 2.1, 1.25, "dusk")
    for hand in (-1, 1):
        drape(hand * 1.16, 0.68, 0.14, 0.5, 1.72, "#a32c38", 6, 0.14)
        box(hand * 1.16, 0.66, 0.78, 0.42, 0.2, 0.06, BRASS, 0.02)
    for i in range(11):
        puff((i - 5) * 0.25, 0.66, 1.82, 0.27, 0.13, 0.26, "#b5343f", 0.6, 0.9, 18)
    box(0, 0.7, 1.9, 2.8, 0.2, 0.08, BRASS, 0.02)
    for x in (-0.42, 0.42):
        with at(x, -0.5, 0, turn=180, scale=0.92):
            _recliner("#4a5a86", 0.8)
    with at(1.15, -0.5, 0):
        box(0, 0, 0.16, 0.36, 0.32, 0.34, "#c9363a", 0.015)
        glass_case(0.36, 0.32, 0.34, 0.5)
        box(0, 0, 0.84, 0.42, 0.38, 0.05, "#c9363a", 0.02)
        chance = random.Random(3)
        for _ in range(50):
            ball(chance.uniform(-0.13, 0.13), chance.uniform(-0.12, 0.12), 0.53 + chance.uniform(0, 0.13), 0.026,
                 "#fff0c4", sides=8)
        for x in (-0.18, 0.18):
            with at(x, 0, 0.13, turn=90):
                ring(0, 0, 0, 0.12, 0.014, BRASS, True, 8)


# Screens and sound


def furn_media_wall():
    """Nine screens among lit walnut shelves."""
    w, h = 2.7, 1.9
    box(0, 0.14, 0, w, 0.1, h, WALNUT, 0.01)
    box(0, 0, 0, w, 0.4, 0.4, mix(WALNUT, "#000000", 0.12), 0.015)
    for i in range(5):
        box((i - 2) * w / 5, -0.2, 0.04, w / 5 - 0.02, 0.02, 0.32, mix(WALNUT, "#ffffff", 0.08), 0.008)
    box(0, -0.02, 0.405, w, 0.36, 0.012, "#ffd9a0 glow", 0.002)
    kinds = ("sea", "chart", "dusk", "game", "night", "chart", "dusk", "sea", "game")
    for i in range(9):
        screen((i % 3 - 1) * 0.59, 0.06, 0.5 + 0.43 * (i // 3), 0.58, 0.415, kinds[i], bar=0.012)
    for hand in (-1, 1):
        for k in range(4):
            box(hand * 1.12, 0.0, 0.5 + 0.42 * k, 0.4, 0.24, 0.025, OAK, 0.005)
            box(hand * 1.12, 0.08, 0.485 + 0.42 * k, 0.36, 0.02, 0.012, "#ffd9a0 glow", 0.002)
        pot(hand * 1.12, 0, 0.525, 0.07, 0.1, SNOW)
        for k in range(8):
            leaf(hand * 1.12, 0, 0.62, 45 * k, 0.2, 0.06, "#4fa350", 68, 80)
        lathe(hand * 1.12, 0, 0.945, [(0, 0), (0.05, 0), (0.09, 0.1), (0.04, 0.2), (0, 0.2)],
              ("#3f8f8a gloss", "#e0a33a gloss")[hand > 0], 20)
        ball(hand * 1.12, 0, 1.45, 0.08, BRASS, sides=18)


def _speaker(paint, h=1.35, w=0.32, cones=3, cone="#e0a33a"):
    box(0, 0, 0, w + 0.08, 0.42, 0.04, INK, 0.012)
    box(0, 0, 0.04, w, 0.36, h, paint, 0.03)
    for i in range(cones):
        r = w * (0.38, 0.36, 0.22, 0.14)[i]
        z = 0.24 + h * (0.02, 0.29, 0.52, 0.7)[i]
        panel(disc(r, 32), -0.2, 0.03, "#cfd6dc metal", 0.008, z=z)
        panel(disc(r * 0.86, 32), -0.206, 0.02, INK, 0.004, z=z)
        panel(disc(r * 0.62, 28), -0.212, 0.02, cone, 0.004, z=z)
        ball(0, -0.205, z, r * 0.26, "#2b2c33", sides=14)


def furn_speaker():
    """Two tall towers with golden cones and a glowing valve amplifier."""
    for x in (-0.4, 0.4):
        with at(x, 0, 0):
            _speaker("#6b2f33 gloss", 1.42, 0.34, 4)
    with at(0, 0.02, 0):
        box(0, 0, 0, 0.32, 0.3, 0.13, BRASS, 0.015)
        for i in range(4):
            cyl(-0.11 + 0.073 * i, -0.02, 0.13, 0.024, 0.1, "#ffcf7a glow", 0.02, 0.012, 14)


def furn_cinema_wall():
    """A screen as wide as a street, between two towers of sound."""
    box(0, 0.04, 0, 3.0, 0.42, 0.36, "#33343f", 0.015)
    for i in range(6):
        box((i - 2.5) * 0.49, -0.17, 0.04, 0.47, 0.02, 0.28, "#3e404d", 0.006)
    box(0, -0.17, 0.33, 2.9, 0.02, 0.015, "#8fd0ff glow", 0.002)
    screen(0, 0.1, 0.42, 2.5, 1.18, "night")
    for x in (-1.42, 1.42):
        with at(x, -0.02, 0):
            _speaker("#2b2c33 gloss", 1.55, 0.28, 4, "#8fd0ff")
    box(0, -0.06, 0.36, 0.9, 0.1, 0.06, INK, 0.02)


def _evening(u, v):
    """An evening by a lake: sky, sun, three ranges of hills and their mirror image."""
    shore = 0.3
    z = v if v > shore else 2 * shore - 1.35 * v + 0.05
    x = 1.9 * u
    if (x - 1.24) ** 2 + (z - 0.62) ** 2 < 0.0085:
        colour = "#fff3cf"
    else:
        colour = mix("#ffb27a", "#e0709a", min(1, max(0, 2.4 * (z - 0.36))))
        colour = mix(colour, "#4a55c4", min(1, max(0, 1.9 * (z - 0.55))))
    for top, rough, tint in ((0.56, 0.09, "#a9669f"), (0.46, 0.07, "#74478f"), (0.37, 0.045, "#472f74")):
        if z < top + rough * (math.sin(5 * x + 40 * top) + 0.5 * math.sin(11.3 * x + 9 * top)):
            colour = tint
    if v <= shore:
        colour = mix(colour, "#3a3f8e", 0.35 + 0.12 * (math.sin(90 * v + 2 * math.sin(9 * u)) > 0.3))
    return colour + " glow"


def furn_screen_curve():
    """One great curved screen on a steel foot."""
    r, span, low, high = 1.75, 33, 0.46, 1.0

    def arc(u, v, out=0.0):
        a = math.radians(span * (2 * u - 1))
        return (r - out) * math.sin(a), 0.62 - (r - out) * (1 - math.cos(a)) * 1.0, low + high * v

    steps = 48
    for k in range(steps):  # the case: slim at its rim, deeper where the works are
        a = math.radians(span * ((2 * k + 1) / steps - 1))
        x, y, z = arc((k + 0.5) / steps, 0)
        with at(x, y, z, turn=-math.degrees(a)):
            step = 2 * r * math.sin(math.radians(span / steps)) + 0.006
            box(0, 0.03, -0.03, step, 0.06, high + 0.06, INK, 0.0)
            if 0.3 < k / steps < 0.7:
                box(0, 0.08, 0.16, step, 0.1, 0.5, "#3a3c46", 0.0)
    canvas(lambda u, v: arc(0.006 + 0.988 * u, 0.012 + 0.976 * v, 0.008), _evening, 420, 230)
    tube([arc(i / 48, -0.03, 0.01) for i in range(49)], 0.017, "#cfd6dc metal", sides=8)
    with at(0, 0.66, 0):  # a steel neck behind the screen, on a plate that reaches forwards
        box(0, 0.02, 0.02, 0.26, 0.07, 0.62, "#cfd6dc metal", 0.025)
        prism(rounded(1.1, 0.62, 0.2), 0, 0.035, "#cfd6dc metal", 0.014, y=-0.14)
        prism(rounded(0.4, 0.2, 0.08), 0.03, 0.02, INK, 0.006, y=-0.02)


def furn_proj_screen():
    """A white screen let down from its case, with the first reel on it."""
    for hand in (-1, 1):
        tube([(hand * 1.16, 0.02, 0.03), (hand * 1.16, 0.02, 1.86)], 0.022, INK)
        tube(curve([(hand * 1.16, -0.34, 0), (hand * 1.16, 0, 0.06), (hand * 1.16, 0.36, 0)], 4), 0.022, INK)
    with at(0, 0, 1.84, roll=90):
        cyl(0, 0, -1.24, 0.075, 2.48, SNOW, edge=0.02, sides=24)
    box(0, 0, 0.42, 2.24, 0.02, 1.44, SNOW, 0.004)
    box(0, -0.012, 0.5, 2.08, 0.01, 1.22, INK, 0.0)
    box(0, -0.018, 0.54, 2.0, 0.01, 1.14, "#fbf0d2 glow", 0.0)
    panel(disc(0.42, 48), -0.03, 0.006, "#e3cf9f glow", 0.0, z=1.11)
    panel(disc(0.38, 48), -0.034, 0.006, "#fbf0d2 glow", 0.0, z=1.11)
    box(0, -0.03, 0.56, 0.012, 0.006, 1.1, "#c9b27f", 0.0)
    box(0, -0.03, 1.1, 1.96, 0.006, 0.012, "#c9b27f", 0.0)
    panel([(-0.1, -0.2), (0.05, -0.2), (0.05, 0.22), (-0.02, 0.22), (-0.12, 0.13), (-0.1, 0.09), (-0.03, 0.12),
           (-0.03, -0.14), (-0.1, -0.14)], -0.042, 0.006, INK, 0.0, z=1.11)
    box(0, 0, 0.38, 2.26, 0.05, 0.05, INK, 0.015)
    tube([(0, -0.01, 0.38), (0, -0.01, 0.24)], 0.006, INK, sides=6)
    ring(0, -0.01, 0.21, 0.03, 0.007, BRASS, True, 8)


def furn_projector():
    """A white projector that hangs from the ceiling and throws a warm light."""
    steel, shell = "#cfd6dc metal", "#f6f5f1 gloss"
    rose(1.64)
    cyl(0, 0, 1.32, 0.07, 0.07, steel, 0.08, 0.02, 32)
    cyl(0, 0, 0.82, 0.03, 0.56, steel, sides=16)
    cyl(0, 0, 1.12, 0.042, 0.05, INK, sides=16)
    ball(0, 0, 0.83, 0.06, steel, sides=20)
    for x in (-0.24, 0.24):
        tube(curve([(0, 0, 0.82), (0.7 * x, 0, 0.81), (x, 0, 0.74), (x, 0, 0.64)], 6), 0.02, steel)
    prism(rounded(0.94, 0.72, 0.14), 0.33, 0.3, shell, 0.07)
    prism(rounded(0.955, 0.735, 0.145), 0.37, 0.07, "#33353f gloss", 0.01)
    for i in range(7):
        box(0.2, -0.06 + 0.045 * i, 0.622, 0.3, 0.018, 0.014, "#b9bfc6", 0.004)
    for i, paint in enumerate(("#59e08a glow", "#ffffff glow")):
        ball(-0.3 + 0.07 * i, -0.26, 0.628, 0.016, paint, sides=10)
    with at(-0.2, -0.3, 0.47, tilt=90):  # the lens, a warm eye in rings of glass and brass
        lathe(0, 0, 0, [(0.2, 0), (0.2, 0.12), (0.18, 0.15), (0.15, 0.15), (0.13, 0.09)], "#2b2c33 gloss", 48)
        lathe(0, 0, 0.02, [(0.205, 0.045), (0.212, 0.055), (0.212, 0.075), (0.205, 0.085)], BRASS, 48)
        lathe(0, 0, 0.08, [(0.14, 0), (0.1, 0.03), (0, 0.045)], "#ffd98a glow", 40)
        lathe(0, 0, 0.105, [(0.065, 0), (0.04, 0.022), (0, 0.03)], "#fffbe8 glow", 32)
    with at(0.24, -0.362, 0.47):
        for i in range(5):
            box(0, 0, -0.055 + 0.03 * i, 0.3, 0.025, 0.013, "#c3c8ce", 0.003)


def furn_dj_booth():
    """Two turntables and a mixer over a wall of light."""
    w = 1.8
    box(0, 0, 0, w, 0.7, 0.95, "#2b2c3a", 0.03)
    for i in range(18):
        for k in range(8):
            tall = 0.5 + 0.5 * math.sin(i * 0.8) * math.cos(i * 0.37)
            if k < 2 + 6 * tall:
                paint = mix("#3fd0ff", "#ff4fa8", k / 7) + " glow"
                box((i - 8.5) * 0.095, -0.355, 0.12 + 0.095 * k, 0.075, 0.02, 0.07, paint, 0.006)
    box(0, 0, 0.95, w + 0.1, 0.78, 0.05, "#3c3d4e", 0.015)
    for x in (-0.58, 0.58):
        box(x, 0, 1.0, 0.54, 0.5, 0.06, "#cfd6dc metal", 0.012)
        cyl(x - 0.04, 0, 1.06, 0.2, 0.02, INK, edge=0.005, sides=40)
        ring(x - 0.04, 0, 1.082, 0.14, 0.003, "#5d6170", sides=5)
        ring(x - 0.04, 0, 1.082, 0.17, 0.003, "#5d6170", sides=5)
        cyl(x - 0.04, 0, 1.078, 0.07, 0.008, ("#ff5fa8", "#4fd0ff")[x > 0], edge=0.002, sides=24)
        tube([(x + 0.22, 0.18, 1.1), (x + 0.2, -0.06, 1.1), (x + 0.08, -0.12, 1.09)], 0.01, BRASS, sides=8)
    box(0, 0, 1.0, 0.42, 0.52, 0.07, INK, 0.012)
    for i in range(4):
        for k in range(3):
            cyl(-0.13 + 0.087 * i, 0.17 - 0.09 * k, 1.07, 0.02, 0.02, ("#ff5fa8", "#ffd44f", "#4fd0ff")[k], edge=0.004,
                sides=12)
        box(-0.13 + 0.087 * i, -0.14, 1.07, 0.02, 0.16, 0.006, "#8a8f9c", 0.0)
        box(-0.13 + 0.087 * i, -0.12 - 0.03 * (i % 3), 1.07, 0.04, 0.025, 0.022, SNOW, 0.004)
    with at(0.0, 0.3, 1.1):
        ring(0, 0, 0.02, 0.12, 0.016, "#e0a33a", True, 8, (0, 180))
        for x in (-0.12, 0.12):
            ball(x, 0, 0.0, 0.05, "#e0a33a", sides=14)


def furn_vinyl():
    """Four thousand records under a turntable."""
    chance = random.Random(7)

    def fill(col, row, x, z, w, h):
        far = x - w / 2
        while far < x + w / 2 - 0.012:
            paint = chance.choice(("#d8463c", "#2f6fb0", "#e0a33a", "#f2e8d5", "#3f8f63", "#2b2c33", "#8257b8",
                                   "#e58aa6", "#6fc0d0"))
            box(far + 0.006, -0.02 + chance.uniform(-0.012, 0.012), z, 0.0105, 0.3, h * 0.9, paint, 0.0)
            far += 0.012
    rack(1.62, 1.14, 0.38, OAK, 4, 3, fill, 0.08)
    with at(-0.34, 0, 1.14):
        box(0, 0, 0, 0.5, 0.36, 0.08, WALNUT, 0.015)
        cyl(-0.05, 0, 0.08, 0.155, 0.02, INK, edge=0.004, sides=40)
        ring(-0.05, 0, 0.1, 0.11, 0.003, "#5d6170", sides=5)
        cyl(-0.05, 0, 0.097, 0.055, 0.006, "#d8463c", edge=0.001, sides=24)
        tube([(0.19, 0.12, 0.13), (0.17, -0.06, 0.12), (0.07, -0.1, 0.11)], 0.009, BRASS, sides=8)
        with at(0, 0.18, 0.09, tilt=-70):
            box(0, 0, 0, 0.5, 0.33, 0.02, "#bcd6de gloss", 0.006)
    for i, paint in enumerate(("#e0a33a", "#2f6f86")):
        with at(0.36 + 0.05 * i, -0.02 - 0.05 * i, 1.14, tilt=-12, turn=-8 * i):
            box(0, 0, 0, 0.31, 0.012, 0.31, paint, 0.002)
            panel(disc(0.09, 24), -0.012, 0.008, ("#d8463c", "#f5d34a")[i], 0.0, z=0.16)


# Games


def _balls(x, y, z, r=0.03):
    paints = ("#f5c230", "#2f6fb0", "#d8463c", "#7d55c7", "#ee8430", "#3f8f63", "#8c2a34", "#2b2c33", "#f5c230",
              "#2f6fb0", "#d8463c", "#7d55c7", "#ee8430", "#3f8f63", "#8c2a34")
    k = 0
    for row in range(5):
        for i in range(row + 1):
            ball(x + row * r * 1.76, y + (i - row / 2) * 2 * r, z + r, r, paints[k] + " gloss", sides=14)
            k += 1


def _pool_table(wood, felt, trim, w=2.5, d=1.36, h=0.84):
    box(0, 0, h - 0.26, w, d, 0.2, wood, 0.03)
    for sy in (-1, 1):
        for i in (-1, 1):
            box(i * w / 4, sy * (d / 2 - 0.07), h - 0.08, w / 2 - 0.2, 0.15, 0.09, wood, 0.02)
            box(i * w / 4, sy * (d / 2 - 0.165), h - 0.08, w / 2 - 0.22, 0.06, 0.075, mix(felt, "#000000", 0.12), 0.02)
            for k in range(3):
                ball(i * w / 4 + (k - 1) * w / 9, sy * (d / 2 - 0.06), h + 0.008, 0.011, trim, 0.5, 8)
    for sx in (-1, 1):
        box(sx * (w / 2 - 0.07), 0, h - 0.08, 0.15, d - 0.26, 0.09, wood, 0.02)
        box(sx * (w / 2 - 0.165), 0, h - 0.08, 0.06, d - 0.3, 0.075, mix(felt, "#000000", 0.12), 0.02)
    box(0, 0, h - 0.08, w - 0.2, d - 0.2, 0.035, felt, 0.004)
    for sx in (-1, 0, 1):
        for sy in (-1, 1):
            x, y = sx * (w / 2 - 0.1), sy * (d / 2 - 0.1 + 0.02 * (sx == 0))
            cyl(x, y, h - 0.05, 0.085, 0.065, trim, edge=0.012, sides=24)
            cyl(x, y, h + 0.008, 0.062, 0.01, "#1d1a1c", edge=0.002, sides=24)
    _balls(0.3, 0, h - 0.045)
    ball(-0.7, 0.08, h - 0.015, 0.03, "#fffdf5 gloss", sides=14)
    tube([(-0.78, 0.1, h + 0.02), (-1.5, 0.34, h + 0.16)], 0.014, "#d9a05a", taper=1.5)


def furn_billiards():
    """A walnut table with green cloth."""
    _pool_table("#8a5634", FELT, BRASS)
    for sx in (-1, 1):
        for sy in (-1, 1):
            lathe(sx * 1.05, sy * 0.5, 0, [(0, 0), (0.07, 0), (0.09, 0.06), (0.05, 0.12), (0.1, 0.3), (0.06, 0.48),
                                           (0.11, 0.6), (0, 0.6)], "#7a4a2b", 20)


def furn_billiards_royal():
    """Wine-red cloth on golden lions."""
    _pool_table("#5a2f2a", "#a8323c", "#f0b428 metal", 2.7, 1.46, 0.88)
    gold = "#e6ab2e metal"
    box(0, 0, 0.6, 2.74, 1.5, 0.035, gold, 0.012)
    for i in range(13):
        ball((i - 6) * 0.2, -0.735, 0.71, 0.03, gold, sides=10)
    for i in range(7):
        ball(1.355, (i - 3) * 0.2, 0.71, 0.03, gold, sides=10)
    for sx in (-1, 1):
        for sy in (-1, 1):
            with at(sx * 1.08, sy * 0.52, 0, turn=45 if sx > 0 else -45 if sy < 0 else -135):
                box(0, 0, 0, 0.34, 0.34, 0.06, "#5a2f2a", 0.015)
                puff(0, 0.02, 0.3, 0.22, 0.26, 0.46, gold, 0.7, 0.8, 20)
                ball(0, -0.06, 0.48, 0.135, gold, sides=20)
                for k in range(11):
                    a = 2 * math.pi * k / 11
                    ball(0.12 * math.cos(a), -0.05, 0.48 + 0.12 * math.sin(a), 0.05, "#c98a24 metal", sides=10)
                puff(0, -0.18, 0.45, 0.1, 0.1, 0.08, "#f4c85a metal", 0.8, 0.8, 14)
                for x in (-0.05, 0.05):
                    ball(x, -0.175, 0.51, 0.016, INK, sides=8)
                for x in (-0.07, 0.07):
                    tube([(x, -0.06, 0.3), (x, -0.12, 0.07)], 0.04, gold)
                    puff(x, -0.14, 0.08, 0.09, 0.12, 0.06, gold, 0.8, 0.8, 12)


def furn_shuffleboard():
    """A long maple lane with red and blue pucks."""
    w, d, h = 3.1, 0.66, 0.84
    for x in (-1.15, 0, 1.15):
        box(x, 0, 0, 0.16, 0.5, h - 0.2, "#33404f", 0.02)
        box(x, 0, 0, 0.2, 0.62, 0.06, "#33404f", 0.02)
    for sy in (-1, 1):
        box(0, sy * (d / 2 - 0.03), h - 0.24, w, 0.06, 0.26, WALNUT, 0.02)
    for sx in (-1, 1):
        box(sx * (w / 2 - 0.03), 0, h - 0.24, 0.06, d - 0.1, 0.26, WALNUT, 0.02)
    box(0, 0, h - 0.22, w - 0.1, d - 0.1, 0.06, "#3c3a3a", 0.0)
    for i in range(5):
        box(0, (i - 2) * 0.084, h - 0.17, w - 0.22, 0.083, 0.1, ("#e9c890", "#e2bd80")[i % 2], 0.003)
    for hand in (-1, 1):
        for k, paint in enumerate(("#d8463c", "#2f6fb0", "#e0a33a")):
            box(hand * (1.32 - 0.2 * k), 0, h - 0.069, 0.02, 0.42, 0.002, paint, 0.0)
    for i, (x, y, paint) in enumerate(((-1.2, 0.1, 0), (-1.0, -0.08, 1), (-0.7, 0.06, 0), (0.9, 0.1, 1),
                                       (1.1, -0.06, 0), (1.26, 0.05, 1), (0.4, -0.1, 1))):
        cyl(x, y, h - 0.07, 0.045, 0.028, "#cfd6dc metal", edge=0.006, sides=22)
        cyl(x, y, h - 0.044, 0.034, 0.014, ("#d8463c", "#2f6fb0")[paint], edge=0.004, sides=22)


def _oval(w, d, count=44):
    return [(w / 2 * math.copysign(abs(math.cos(a)) ** 0.75, math.cos(a)),
             d / 2 * math.copysign(abs(math.sin(a)) ** 0.9, math.sin(a)))
            for a in (2 * math.pi * i / count for i in range(count))]


def _chips(x, y, z, paint, count=5):
    for i in range(count):
        cyl(x, y, z + 0.011 * i, 0.026, 0.0105, paint if i % 2 else mix(paint, "#ffffff", 0.35), edge=0.002, sides=16)


def furn_poker():
    """A green table with a hand just dealt."""
    for i in range(6):
        a = math.radians(60 * i + 30)
        with at(1.06 * math.cos(a), 0.86 * math.sin(a), 0, turn=60 * i + 30 - 90, scale=0.95):
            chair("#8c3430", EBONY, 0.36)
    for x in (-0.42, 0.42):
        lathe(x, 0, 0, [(0, 0), (0.26, 0), (0.24, 0.05), (0.08, 0.12), (0.1, 0.4), (0.2, 0.66), (0, 0.66)], "#6a3f28",
              28)
    prism(_oval(1.86, 1.2), 0.66, 0.1, "#5b2f24", 0.045)
    prism(_oval(1.6, 0.94), 0.74, 0.03, "#7a4a2b gloss", 0.006)
    prism(_oval(1.46, 0.8), 0.765, 0.012, FELT, 0.002)
    for i, mark in enumerate(("#d8463c", "#2b2c33", "#d8463c", "#2b2c33", "#d8463c")):
        box((i - 2) * 0.1, 0.02, 0.777, 0.08, 0.115, 0.004, "#fffdf5", 0.0)
        box((i - 2) * 0.1, 0.02, 0.781, 0.034, 0.04, 0.002, mark, 0.0)
    for i in range(6):
        a = math.radians(60 * i + 30)
        x, y = 0.56 * math.cos(a), 0.27 * math.sin(a)
        for k in (-1, 1):
            with at(x + 0.03 * k, y, 0.777 + 0.003 * (k > 0), turn=60 * i + 10 * k - 60):
                box(0, 0, 0, 0.07, 0.1, 0.003, "#2f4f9a", 0.0)
        _chips(x * 1.18, y * 0.55 - 0.05, 0.777, ("#d8463c", "#2f6fb0", "#2b2c33", "#7d55c7", "#ee8430", "#3f8f63")[i],
               4 + i % 3)
    for x, y, paint in ((-0.03, -0.15, "#d8463c"), (0.05, -0.17, "#2f6fb0"), (0.1, -0.12, "#e0a33a")):
        _chips(x, y, 0.777, paint, 6)


def furn_roulette_salon():
    """A rosewood table with a turning wheel and a field of numbers."""
    w, d = 2.5, 1.16
    for x in (-0.8, 0.8):
        for y in (-0.3, 0.3):
            lathe(x, y, 0, [(0, 0), (0.06, 0), (0.08, 0.05), (0.045, 0.12), (0.08, 0.42), (0.06, 0.62), (0, 0.62)],
                  BRASS, 18)
    prism(rounded(w, d, 0.42, 8), 0.6, 0.15, "#6a2f2a gloss", 0.04)
    prism(rounded(w - 0.16, d - 0.16, 0.36, 8), 0.745, 0.012, "#2f7f56", 0.003)
    for i in range(12):
        for k in range(3):
            paint = "#c9363a" if (i + k) % 2 else "#2b2c33"
            box(-0.05 + 0.094 * i, -0.1 + 0.15 * k, 0.757, 0.086, 0.14, 0.003, paint, 0.0)
    box(-0.15, 0.05, 0.757, 0.1, 0.44, 0.003, "#3f9a6a", 0.0)
    for i in range(6):
        box(0.0 + 0.188 * i, -0.27, 0.757, 0.178, 0.13, 0.003, ("#c9363a", "#2b2c33", "#3f9a6a")[i % 3], 0.0)
    with at(-0.74, 0, 0.755):
        lathe(0, 0, 0, [(0, 0), (0.42, 0), (0.44, 0.08), (0.4, 0.1), (0.33, 0.05), (0, 0.03)], "#8a4a34 gloss", 48)
        for i in range(36):
            a0, a1 = 2 * math.pi * i / 36, 2 * math.pi * (i + 0.92) / 36
            prism([(0.22 * math.cos(a0), 0.22 * math.sin(a0)), (0.32 * math.cos(a0), 0.32 * math.sin(a0)),
                   (0.32 * math.cos(a1), 0.32 * math.sin(a1)), (0.22 * math.cos(a1), 0.22 * math.sin(a1))], 0.04,
                  0.018, "#3f9a5a" if i == 0 else ("#c9363a", "#26272e")[i % 2], 0.0)
        lathe(0, 0, 0.045, [(0, 0), (0.215, 0), (0.1, 0.04), (0.03, 0.07), (0.03, 0.13), (0.045, 0.15), (0, 0.18)],
              BRASS, 28)
        for a in (0, 90):
            with at(0, 0, 0.15, turn=a + 20):
                tube([(-0.12, 0, 0), (0.12, 0, 0)], 0.012, BRASS, sides=8)
                for x in (-0.12, 0.12):
                    ball(x, 0, 0, 0.02, BRASS, sides=10)
        ball(0.27, -0.1, 0.075, 0.018, "#ffffff", sides=10)
    for x, y, paint in ((0.2, 0.08, "#e0a33a"), (0.62, -0.06, "#7d55c7"), (0.9, 0.2, "#2f6fb0"),
                        (0.34, -0.27, "#ffffff")):
        _chips(x, y, 0.76, paint, 6)


def furn_chess():
    """A game that has waited since March, between two chairs."""
    for hand in (-1, 1):
        with at(0, hand * 0.62, 0, turn=0 if hand > 0 else 180, scale=0.92):
            chair(("#3f7f86", "#b5543a")[hand > 0], WALNUT, 0.42)
    lathe(0, 0, 0, [(0, 0), (0.2, 0), (0.19, 0.04), (0.05, 0.1), (0.06, 0.3), (0.04, 0.5), (0.14, 0.6), (0, 0.6)],
          WALNUT, 24)
    box(0, 0, 0.59, 0.74, 0.74, 0.06, WALNUT, 0.02)
    for i in range(8):
        for k in range(8):
            box((i - 3.5) * 0.078, (k - 3.5) * 0.078, 0.648, 0.077, 0.077, 0.005, ("#f2e2c0", "#6a3f28")[(i + k) % 2],
                0.0)
    shape = {"p": 0.07, "r": 0.09, "n": 0.1, "b": 0.115, "q": 0.135, "k": 0.15}
    spots = [(i, 0, c, 0) for i, c in enumerate("rnbqk..r")] + [(i, 7, c, 1) for i, c in enumerate("r.bqkb.r")]
    spots += [(i, 1, "p", 0) for i in (0, 1, 2, 5, 6, 7)] + [(i, 6, "p", 1) for i in (0, 1, 2, 3, 5, 6, 7)]
    spots += [(3, 3, "p", 0), (4, 2, "p", 0), (5, 2, "n", 0), (2, 3, "b", 0), (4, 4, "p", 1), (2, 5, "n", 1)]
    for i, k, kind, side in spots:
        if kind != ".":
            tall, paint = shape[kind], ("#fff4dc", "#3a2a26")[side]
            x, y = (i - 3.5) * 0.078, (k - 3.5) * 0.078
            lathe(x, y, 0.652, [(0, 0), (0.026, 0), (0.024, 0.012), (0.012, 0.03), (0.01, tall * 0.7),
                                (0.018, tall * 0.74), (0, tall * 0.8)], paint, 12)
            ball(x, y, 0.652 + tall * 0.86, 0.016, paint if kind != "k" else BRASS, sides=10)


def furn_arcade():
    """A cabinet from the golden age, with its coin door lit."""
    side = [(-0.4, 0), (0.36, 0), (0.36, 1.78), (-0.3, 1.86), (-0.34, 1.62), (-0.1, 1.5), (-0.02, 1.08), (-0.42, 0.96),
            (-0.42, 0.82), (-0.34, 0.76)]
    with at(turn=90):
        panel(side, -0.3, 0.6, "#3a2f78", 0.015)
        for y in (-0.335, 0.3):
            panel(side, y, 0.035, "#f25f9a", 0.012)
            panel([(x * 0.86, 0.06 + z * 0.94) for x, z in side], y - 0.004 if y < 0 else y + 0.014, 0.025, "#3fb8d8",
                  0.0)
        for k in range(3):
            panel([(-0.28, 0.2 + 0.16 * k), (0.3, 0.52 + 0.16 * k), (0.3, 0.62 + 0.16 * k), (-0.28, 0.3 + 0.16 * k)],
                  -0.35, 0.03, ("#ffd44f", "#ff8a3a", "#f25f9a")[k], 0.0)
        panel(star(5, 0.16, 0.07), -0.352, 0.03, "#ffd44f", 0.0, x=0.12, z=1.3)
    with at(0, -0.085, 1.08, tilt=-11):
        box(0, 0, 0, 0.54, 0.03, 0.44, INK, 0.005)
        screen(0, -0.01, 0.02, 0.5, 0.4, "game", bar=0.02)
    box(0, -0.33, 1.62, 0.58, 0.05, 0.22, "#ffe48a glow", 0.01)
    panel(star(5, 0.07, 0.03), -0.37, 0.02, "#f25f9a", 0.0, z=1.73)
    for x in (-0.17, 0.17):
        panel(disc(0.03, 14), -0.37, 0.02, "#3fb8d8", 0.0, x=x, z=1.73)
    tube([(-0.17, -0.24, 1.0), (-0.17, -0.25, 1.12)], 0.012, "#cfd6dc metal")
    ball(-0.17, -0.25, 1.14, 0.032, "#d8463c gloss", sides=14)
    for i, paint in enumerate(("#ffd44f", "#4fe08a", "#ff5f5f")):
        cyl(0.02 + 0.08 * i, -0.26 + 0.03 * (i % 2), 0.99, 0.025, 0.03, paint + " glow", edge=0.006, sides=14)
    box(0, -0.4, 0.24, 0.28, 0.04, 0.34, INK, 0.012)
    for x in (-0.06, 0.06):
        box(x, -0.425, 0.42, 0.06, 0.02, 0.09, "#ff5f4a glow", 0.004)


def furn_pinball():
    """A tilted table of bumpers and lights with a bright backglass."""
    for x in (-0.26, 0.26):
        tube([(x, -0.56, 0.62), (x, -0.58, 0)], 0.025, "#cfd6dc metal")
        tube([(x, 0.5, 0.66), (x, 0.52, 0)], 0.025, "#cfd6dc metal")
    with at(turn=90):
        panel([(-0.64, 0.56), (0.6, 0.62), (0.6, 0.96), (-0.64, 0.78)], -0.33, 0.66, "#c9363a gloss", 0.02)
        panel([(-0.5, 0.62), (0.4, 0.66), (0.4, 0.86), (0.0, 0.72), (-0.5, 0.74)], -0.336, 0.012, "#ffd44f", 0.0)
    with at(0, -0.02, 0.885, tilt=8.3):
        box(0, 0, -0.01, 0.58, 1.12, 0.02, "#2f4fb0", 0.0)
        for x, y, paint in ((-0.13, 0.2, "#ff5f9a"), (0.12, 0.26, "#4fe0d0"), (0.0, 0.02, "#ffd44f")):
            cyl(x, y, 0.01, 0.075, 0.05, SNOW, 0.06, 0.008, 24)
            cyl(x, y, 0.06, 0.062, 0.02, paint + " glow", edge=0.006, sides=24)
        for i in range(7):
            cyl(-0.21 + 0.07 * i, 0.44, 0.01, 0.02, 0.02, ("#ffd44f glow", "#ff5f5f glow")[i % 2], edge=0.004,
                sides=12)
        for hand in (-1, 1):
            with at(hand * 0.13, -0.4, 0.03, turn=hand * 28):
                puff(-hand * 0.05, 0, 0, 0.15, 0.04, 0.04, "#fff4dc", 0.7, 0.7, 14)
            tube([(hand * 0.25, -0.1, 0.03), (hand * 0.22, -0.3, 0.03), (hand * 0.14, -0.38, 0.03)], 0.014, "#ff8a3a",
                 sides=8)
        tube(curve([(-0.24, 0.05, 0.03), (-0.2, 0.34, 0.06), (0.05, 0.5, 0.09), (0.22, 0.36, 0.07), (0.22, 0.0, 0.04)],
                   6), 0.012, "#e9f4f8 metal", sides=8)
        ball(0.04, -0.2, 0.035, 0.022, "#e9eef2 metal", sides=12)
    box(0, 0.5, 0.94, 0.74, 0.22, 0.72, "#c9363a gloss", 0.02)
    box(0, 0.385, 0.99, 0.66, 0.02, 0.62, "#3a2a78 glow", 0.004)
    panel(star(8, 0.26, 0.13), 0.372, 0.014, "#ffd44f glow", 0.0, z=1.3)
    panel(disc(0.11, 24), 0.362, 0.012, "#ff5f5f glow", 0.0, z=1.3)
    for i in range(7):
        ball(-0.27 + 0.09 * i, 0.37, 1.57, 0.018, "#fff2c4 glow", sides=8)
        ball(-0.27 + 0.09 * i, 0.37, 1.03, 0.018, "#fff2c4 glow", sides=8)


# Music


def _grand(case, plate, trim, stretch=1.0, lid=None):
    """A grand piano with its lid up."""
    w, top, front = 1.5, 0.98, -0.8
    tail = curve([(0.75, -0.1, 0), (0.72, 0.2 * stretch, 0), (0.42, 0.52 * stretch, 0), (0.2, 0.9 * stretch, 0),
                  (-0.1, 1.16 * stretch, 0), (-0.5, 1.2 * stretch, 0), (-0.75, 0.98 * stretch, 0)], 5)
    body = [(-0.75, front + 0.34), (0.75, front + 0.34), *((x, y) for x, y, _ in tail)]
    prism(body, 0.66, 0.32, case, 0.02)
    prism(grown(body, -0.06), top - 0.02, 0.024, plate, 0.0)
    for i in range(16):
        x = -0.62 + 0.075 * i
        far = max(y for px, y, _ in tail if px >= x - 0.03) if x < 0.7 else 0
        tube([(x, front + 0.46, top + 0.012), (x, max(front + 0.6, far - 0.16), top + 0.012)], 0.0035, "#f4ead0 metal",
             sides=5)
    box(0, front + 0.17, 0.66, w, 0.36, 0.1, case, 0.02)
    for hand in (-1, 1):
        box(hand * 0.71, front + 0.17, 0.74, 0.08, 0.35, 0.15, case, 0.025)
    box(0, front + 0.13, 0.755, 1.32, 0.22, 0.025, "#fffdf5 gloss", 0.004)
    for i in range(52):
        if i % 7 not in (2, 6):
            box(-0.66 + (i + 1) * 0.02538, front + 0.17, 0.775, 0.013, 0.13, 0.018, "#26262c gloss", 0.003)
    for i in range(1, 52):
        box(-0.66 + i * 0.02538, front + 0.06, 0.778, 0.0022, 0.08, 0.003, "#b9b3a4", 0.0)
    with at(-0.75, 0, top + 0.01, roll=-36):
        prism([(x + 0.75, y) for x, y in body], 0, 0.03, lid or case, 0.01)
    tube([(0.66, 0.0, top), (0.52, 0.02, top + 0.86)], 0.012, trim, sides=8)
    with at(0.0, front + 0.42, top, tilt=-18):
        box(0, 0, 0, 0.7, 0.025, 0.24, case, 0.008)
        for x in (-0.12, 0.12):
            box(x, -0.02, 0.02, 0.22, 0.01, 0.2, "#fffaf0", 0.0)
    for x, y in ((-0.58, front + 0.4), (0.58, front + 0.4), (-0.3, 0.86 * stretch)):
        lathe(x, y, 0, [(0, 0), (0.03, 0), (0.04, 0.05), (0.05, 0.14), (0.045, 0.3), (0.08, 0.5), (0.09, 0.66),
                        (0, 0.66)], case, 16)
        ball(x, y, 0.035, 0.035, trim, sides=10)
    for x in (-0.04, 0.04):
        tube([(x, front + 0.42, 0.66), (x, front + 0.42, 0.12)], 0.012, trim, sides=8)
    box(0, front + 0.42, 0.08, 0.22, 0.1, 0.06, case, 0.01)
    for i in (-1, 0, 1):
        box(i * 0.06, front + 0.34, 0.07, 0.035, 0.12, 0.015, trim, 0.004)


def furn_piano():
    """A black grand with its lid up, in case somebody plays."""
    _grand("#2c2c34 gloss", "#d9a441 metal", BRASS)
    with at(0, -1.12, 0):
        legs(0.64, 0.26, 0.42, "#2c2c34")
        cushion(0, 0, 0.4, 0.76, 0.36, 0.12, "#8c3430", 0.45, 0.3)


def furn_piano_imperial():
    """A concert grand in white and gold, longer than a car."""
    gold = "#e6ab2e metal"
    _grand("#f4f0e6 gloss", gold, gold, 1.45)
    for x in (-0.45, 0.0, 0.45):
        ring(x, -0.815, 0.71, 0.035, 0.008, gold, True, 8)
    with at(0, -1.14, 0):
        legs(0.7, 0.28, 0.42, gold, 0.022)
        for i in range(5):
            puff((i - 2) * 0.16, 0, 0.48, 0.175, 0.4, 0.15, "#b5343f", 0.6, 0.6, 18)


# Work


def _keyboard(x, y, z, glow=None, w=0.44):
    box(x, y, z, w, 0.15, 0.018, INK, 0.005)
    for k in range(4):
        box(x, y + 0.048 - 0.032 * k, z + 0.017, w - 0.03, 0.022, 0.006, glow[k % len(glow)] if glow else "#5d6170",
            0.002)


def _monitor(x, y, z, w, h, kind, turn=0, foot=True):
    with at(x, y, z, turn=turn):
        if foot:
            prism(disc(0.12, 24, squash=0.7), 0, 0.012, "#cfd6dc metal", 0.004)
            cyl(0, 0.02, 0, 0.018, 0.2, "#cfd6dc metal", sides=10)
        screen(0, 0, 0.13 if foot else 0, w, h, kind, depth=0.035, bar=0.014)


def _laptop(x, y, z, turn=0):
    with at(x, y, z, turn=turn):
        box(0, 0, 0, 0.34, 0.24, 0.015, "#cfd6dc metal", 0.005)
        box(0, 0.02, 0.014, 0.29, 0.1, 0.003, "#5d6170", 0.0)
        with at(0, 0.12, 0.014, tilt=-16):
            box(0, 0, 0, 0.34, 0.01, 0.22, "#cfd6dc metal", 0.004)
            box(0, -0.008, 0.012, 0.31, 0.006, 0.195, "#7fc8f0 glow", 0.0)


def furn_desk_exec():
    """A mahogany desk with a leather top and a green lamp."""
    wood = "#8c4a30"
    _desk_chair("#3a3a44", 0, 0.62, 0, 0.8)
    for hand in (-1, 1):
        with at(hand * 0.66, 0, 0):
            box(0, 0, 0, 0.56, 0.82, 0.08, mix(wood, "#000000", 0.25), 0.015)
            box(0, 0, 0.07, 0.52, 0.78, 0.64, wood, 0.015)
            box(0, -0.392, 0.13, 0.4, 0.02, 0.52, mix(wood, "#ffffff", 0.1), 0.01)
            box(0, -0.4, 0.18, 0.3, 0.014, 0.42, wood, 0.006)
    box(0, -0.3, 0.24, 0.84, 0.04, 0.48, mix(wood, "#ffffff", 0.05), 0.01)
    panel(disc(0.09, 24), -0.34, 0.03, BRASS, 0.01, z=0.48)
    box(0, 0, 0.7, 2.0, 0.94, 0.07, wood, 0.025)
    box(0, -0.02, 0.768, 1.3, 0.62, 0.006, "#2f5a44", 0.001)
    box(0, 0.0, 0.774, 0.42, 0.3, 0.004, "#fffaf0", 0.0)
    with at(-0.72, 0.1, 0.77):
        cyl(0, 0, 0, 0.09, 0.025, BRASS, sides=24)
        cyl(0, 0, 0.02, 0.01, 0.26, BRASS, sides=8)
        with at(0, -0.02, 0.3, roll=90):
            cyl(0, 0, -0.15, 0.065, 0.3, "#2f8f5a gloss", edge=0.03, sides=20)
        box(0, -0.03, 0.245, 0.26, 0.08, 0.012, "#fff2c4 glow", 0.003)
    box(0.68, 0.12, 0.77, 0.3, 0.22, 0.05, WALNUT, 0.01)
    box(0.68, 0.12, 0.815, 0.25, 0.17, 0.012, "#fffaf0", 0.0)
    for x in (-0.28, -0.24):
        tube([(x, 0.26, 0.78), (x + 0.03, 0.2, 0.96)], 0.007, BRASS, sides=8)
    box(-0.26, 0.27, 0.77, 0.16, 0.08, 0.03, MARBLE, 0.006)


def furn_desk_founder():
    """The trestle table of the first office, in better wood, with the wobble kept."""
    burl = "#c98a4a gloss"
    _desk_chair("#2f5f86", 0.1, 0.64, 8, 0.62, BRASS)
    for x in (-0.8, 0.8):
        for y in (-0.34, 0.34):
            tube([(x * 0.9, y * 0.2, 0.72), (x * 1.02, y * 1.12, 0.02 if (x, y) == (0.8, -0.34) else 0)], 0.038,
                 WALNUT)
            cyl(x * 1.02, y * 1.12, 0, 0.042, 0.06, BRASS, edge=0.008, sides=14)
        tube([(x * 0.97, -0.24, 0.28), (x * 0.97, 0.24, 0.28)], 0.022, WALNUT)
    box(0.82, -0.39, 0, 0.14, 0.12, 0.016, "#fffaf0", 0.0)
    prism(rounded(2.15, 0.92, 0.09), 0.71, 0.065, burl, 0.02)
    prism(rounded(2.165, 0.935, 0.09), 0.735, 0.018, BRASS, 0.002)
    for i in range(9):
        prism(disc(0.05 + 0.02 * (i % 3), 20, -0.9 + 0.22 * i, 0.24 * math.sin(i * 2.1), 0.6), 0.7755, 0.0015,
              ("#b5743a gloss", "#d9a05f gloss")[i % 2], 0.0)
    _laptop(0.1, 0.0, 0.777, 6)
    mug(-0.26, -0.16, 0.777, "#d8463c", 1.5)
    with at(-0.7, 0.12, 0.777):
        for i in range(2):
            with at(0.19 * i, 0.02 * i, 0, tilt=-12, turn=14 - 24 * i):
                box(0, 0, 0, 0.17, 0.02, 0.22, BRASS, 0.006)
                box(0, -0.013, 0.02, 0.13, 0.01, 0.18, ("#8fcdf2", "#f6d9a0")[i], 0.0)
                panel(disc(0.034, 16), -0.024, 0.008, "#c98a5a", 0.0, z=0.12)
                panel([(-0.05, 0.02), (0.05, 0.02), (0.03, 0.08), (-0.03, 0.08)], -0.024, 0.008,
                      ("#d8463c", "#2f6fb0")[i], 0.0)
    with at(0.74, 0.1, 0.777, scale=0.17, turn=-10):
        things.trophy()
    for i in range(3):
        with at(0.52, -0.24, 0.777 + 0.012 * i, turn=5 * i - 6):
            box(0, 0, 0, 0.2, 0.27, 0.011, ("#fffaf0", "#e9f2f6")[i % 2], 0.0)


def furn_desk_studio():
    """A white desk of half-finished ideas."""
    _desk_chair("#e0a33a", 0, 0.6, 0, 0.5, "#cfd6dc metal")
    for x in (-0.78, 0.78):
        tube([(x, -0.34, 0), (x, -0.3, 0.7), (x, 0.3, 0.7), (x, 0.34, 0)], 0.024, "#3f8f8a")
    box(0, 0, 0.7, 1.86, 0.78, 0.05, SNOW, 0.015)
    box(0, 0, 0.694, 1.84, 0.76, 0.016, OAK, 0.004)
    _monitor(-0.1, 0.2, 0.75, 0.74, 0.42, "dusk")
    with at(0.05, -0.16, 0.75, tilt=14, turn=-6):
        box(0, 0, 0.02, 0.42, 0.28, 0.016, INK, 0.006)
        box(0, 0, 0.036, 0.37, 0.23, 0.004, "#fdf3e0 glow", 0.0)
        for i, paint in enumerate(("#f25f5c", "#ffb52f", "#4fb8a8", "#5a7fe0")):
            cyl(-0.12 + 0.075 * i, 0.02 * (i % 2), 0.04, 0.035, 0.003, paint, edge=0.0, sides=18)
    cyl(-0.72, 0.14, 0.75, 0.05, 0.11, "#d8463c", edge=0.008, sides=18)
    for i in range(7):
        a = i * 0.9
        tube([(-0.72, 0.14, 0.8), (-0.72 + 0.05 * math.cos(a), 0.14 + 0.05 * math.sin(a), 1.0)], 0.007,
             ("#2f6fb0", "#e0a33a", "#3f8f63", "#7d55c7")[i % 4], sides=6)
    with at(0.76, 0.24, 0.75):
        cyl(0, 0, 0, 0.07, 0.02, "#3f8f8a", sides=20)
        tube([(0, 0, 0.01), (-0.1, 0, 0.3), (-0.3, -0.1, 0.46)], 0.01, "#3f8f8a", sides=8)
        with at(-0.32, -0.11, 0.44, tilt=20, roll=24):
            lathe(0, 0, -0.08, [(0.1, 0), (0.03, 0.1), (0, 0.11)], "#3f8f8a", 20)
            cyl(0, 0, -0.078, 0.08, 0.01, "#fff2c4 glow", edge=0.002, sides=18)
    for i in range(5):
        with at(-0.52 + 0.05 * i, -0.2 + 0.03 * (i % 2), 0.751 + 0.002 * i, turn=17 * i - 30):
            box(0, 0, 0, 0.17, 0.13, 0.002, ("#fff4a8", "#ffd0d8", "#cfeef0", "#ffffff", "#e2f2c4")[i], 0.0)
    pot(0.6, -0.12, 0.75, 0.06, 0.09, "#f25f5c")
    for k in range(8):
        leaf(0.6, -0.12, 0.83, 45 * k, 0.17, 0.06, "#4fa350", 66, 80)


def furn_desk_trading():
    """Six screens of other people's worries."""
    _desk_chair("#3a3f4f", 0, 0.0, 180, 0.74)
    def arc(r):
        return [(r * math.cos(math.radians(a)), r * math.sin(math.radians(a)) - 0.52) for a in range(24, 157, 12)]
    prism(band(arc(1.12), 0.56), 0.68, 0.06, "#3a4250", 0.018)
    prism(band(arc(0.86), 0.03), 0.7, 0.045, "#6fd0ff glow", 0.004)
    for a in (30, 90, 150):
        with at(1.2 * math.cos(math.radians(a)), 1.2 * math.sin(math.radians(a)) - 0.52, 0, turn=a - 90):
            box(0, 0, 0, 0.5, 0.36, 0.68, "#2d3440", 0.02)
    for row in range(2):
        for i, a in enumerate((128, 90, 52)):
            x, y = 1.22 * math.cos(math.radians(a)), 1.22 * math.sin(math.radians(a)) - 0.52
            _monitor(x, y, 0.86 + 0.44 * row, 0.74, 0.42, ("chart", "sea", "chart", "chart", "chart",
                                                           "night")[i + 3 * row], a - 90, False)
            if row == 0:
                with at(x, y + 0.05, 0.73, turn=a - 90):
                    cyl(0, 0.03, 0, 0.02, 0.9, "#8a93a0 metal", sides=10)
                    box(0, 0.03, 0, 0.26, 0.16, 0.015, "#8a93a0 metal", 0.004)
    with at(0, 0.44, 0.74):
        _keyboard(0, 0, 0)
    mug(0.4, 0.38, 0.74, SNOW, 1.4)


def furn_battlestation():
    """More lights than an airport."""
    rgb = ("#ff4fa8 glow", "#a55fff glow", "#4f9fff glow", "#4fffd0 glow")
    w = 1.7
    for x in (-0.72, 0.72):
        panel([(-0.05, 0), (0.05, 0), (0.05, 0.72), (-0.05, 0.72)], -0.32, 0.64, "#2b2c3a", 0.015, x=x)
        box(x * 1.08, 0, 0.04, 0.02, 0.5, 0.6, rgb[x > 0], 0.004)
    box(0, 0, 0.7, w, 0.76, 0.05, "#2b2c3a", 0.018)
    box(0, -0.385, 0.712, w - 0.06, 0.015, 0.022, "#ff4fa8 glow", 0.004)
    with at(w / 2, 0, 0, turn=90):
        box(0, -0.004, 0.712, 0.7, 0.012, 0.022, "#4f9fff glow", 0.004)
    for a, kind in ((0, "game"), (-24, "night"), (24, "chart")):
        _monitor(0.78 * math.sin(math.radians(a)) * 1.28, 0.22 - 0.1 * (a != 0), 0.75, 0.62, 0.36, kind, -a)
    box(0, 0.34, 1.0, 1.5, 0.02, 0.05, "#a55fff glow", 0.01)
    _keyboard(-0.04, -0.2, 0.75, rgb)
    puff(0.34, -0.2, 0.77, 0.07, 0.11, 0.05, INK, 0.8, 0.8, 16)
    with at(0.68, 0.12, 0.75):
        box(0, 0, 0, 0.2, 0.42, 0.44, INK, 0.015)
        for i in range(3):
            ring(0, -0.215, 0.09 + 0.13 * i, 0.045, 0.01, rgb[i], True, 8)
    with at(-0.68, 0.0, 0.75):
        cyl(0, 0, 0, 0.06, 0.02, INK, sides=18)
        cyl(0, 0, 0.02, 0.01, 0.22, INK, sides=8)
        ring(0, 0, 0.25, 0.085, 0.016, "#ff4fa8", True, 8, (0, 180))
        for x in (-0.085, 0.085):
            ball(x, 0, 0.24, 0.04, "#ff4fa8", sides=12)
    with at(-0.1, -0.78, 0, turn=196, scale=0.96):
        _desk_chair("#3b3c4c", high=0.84)
        with at(0, 0.22, 0.54, tilt=-9):
            for x in (-0.2, 0.2):
                puff(x, -0.05, 0.42, 0.09, 0.08, 0.8, "#ff4fa8", 0.4, 0.6, 16)
            puff(0, -0.08, 0.7, 0.26, 0.08, 0.14, "#ff4fa8", 0.5, 0.5, 16)


def furn_server_rack():
    """A humming cabinet of blue and green lights."""
    chance = random.Random(4)
    box(0, 0, 0, 0.68, 0.86, 0.08, INK, 0.012)
    box(0, 0.02, 0.06, 0.66, 0.82, 1.86, "#2f3442", 0.018)
    box(0, 0, 1.9, 0.68, 0.86, 0.06, "#3c4354", 0.015)
    for i in range(17):
        z = 0.14 + 0.102 * i
        box(0, -0.4, z, 0.56, 0.03, 0.092, ("#4a5265", "#41485a")[i % 2], 0.006)
        if i % 4 == 3:
            for k in range(12):
                box(-0.22 + 0.04 * k, -0.418, z + 0.02, 0.026, 0.012, 0.05, "#20242e", 0.002)
        else:
            for k in range(9):
                if chance.random() < 0.75:
                    box(-0.23 + 0.032 * k, -0.418, z + 0.035, 0.018, 0.012, 0.022,
                        chance.choice(("#4fe0a0 glow", "#4fc0ff glow", "#4fc0ff glow", "#ffc24f glow")), 0.0)
            box(0.16, -0.418, z + 0.02, 0.14, 0.012, 0.05, "#20242e", 0.003)
    for x in (-0.31, 0.31):
        box(x, -0.41, 0.08, 0.03, 0.04, 1.82, "#4fc0ff glow", 0.004)
    with at(0.33, 0, 0, turn=90):
        for i in range(9):
            box(0, -0.006, 0.3 + 0.16 * i, 0.5, 0.012, 0.03, "#232834", 0.004)


def furn_print_console():
    """A lit chamber that prints a vase, with spools beside it."""
    chest(1.2, 0.62, 0.72, SNOW, 2, 2, 0.06, INK, OAK, "bar", "#eef1f2")
    with at(-0.18, 0, 0.725):
        box(0, 0, 0, 0.74, 0.56, 0.08, INK, 0.015)
        box(0, 0.26, 0.06, 0.72, 0.03, 0.66, "#3c4354", 0.005)
        for sx in (-1, 1):
            for y in (-0.25, 0.25):
                box(sx * 0.34, y, 0.06, 0.045, 0.045, 0.68, "#f2705c", 0.01)
        box(0, 0, 0.72, 0.74, 0.56, 0.06, "#f2705c", 0.015)
        box(0, 0, 0.712, 0.6, 0.4, 0.01, "#fff4dc glow", 0.002)
        tube([(-0.32, 0, 0.5), (0.32, 0, 0.5)], 0.012, "#cfd6dc metal", sides=8)
        box(0.05, 0, 0.45, 0.11, 0.1, 0.11, INK, 0.012)
        lathe(0.05, 0, 0.41, [(0, 0), (0.02, 0.04), (0, 0.04)], BRASS, 12)
        cyl(0, 0, 0.08, 0.2, 0.015, "#8a93a0 metal", edge=0.003, sides=28)
        for i in range(15):
            ring(0, 0, 0.1 + 0.021 * i, 0.075 + 0.05 * math.sin(i * 0.36), 0.013, "#3fc0b0", sides=8)
    for i, paint in enumerate(("#ffc23f", "#4f8fe0", "#f2705c", "#4fb86a")):
        with at(0.42, 0.1 - 0.08 * (i % 2), 0.87 + 0.0 * i, turn=90):
            x = -0.16 + 0.11 * i
            panel(disc(0.13, 24), x - 0.04, 0.08, paint, 0.01)
            for dy in (-0.046, 0.036):
                panel(disc(0.145, 24), x + dy, 0.01, "#e9edf0", 0.002)
            panel(disc(0.04, 14), x - 0.05, 0.02, INK, 0.002)


# Treasure


def furn_jewel_case():
    """A velvet column of necklaces and rings behind bars of gold."""
    chest(0.6, 0.5, 0.62, "#5a2a44", 1, 3, 0.1, BRASS, None, "knob", "#74385a")
    box(0, 0, 0.62, 0.58, 0.48, 0.04, "#8c2a4a", 0.01)
    glass_case(0.6, 0.5, 0.62, 0.62)
    box(0, 0, 1.24, 0.62, 0.52, 0.03, BRASS, 0.01)
    for x, y, tall, paint in ((-0.12, 0.08, 0.34, "#f4efe6 gloss"), (0.14, 0.06, 0.28, "#3fb0d8 enamel")):
        lathe(x, y, 0.66, [(0, 0), (0.08, 0), (0.05, 0.04), (0.1, tall * 0.62), (0.05, tall * 0.8), (0.035, tall),
                           (0, tall)], "#2f2430", 20)
        for i in range(15):
            a = math.pi * (i / 14)
            ball(x + 0.085 * math.cos(a) * 0.9, y - 0.085 * math.sin(a) * 0.8 - 0.02,
                 0.66 + tall * 0.74 - 0.11 * math.sin(a), 0.016, paint, sides=10)
        ball(x, y - 0.1, 0.66 + tall * 0.74 - 0.145, 0.026, ("#d8365a enamel", "#ffffff enamel")[x > 0], sides=12)
    for i, paint in enumerate(("#d8365a enamel", "#3fd08a enamel", "#5a8fff enamel", "#ffffff enamel")):
        x = -0.18 + 0.12 * i
        box(x, -0.14, 0.66, 0.08, 0.08, 0.05, "#f4ead9", 0.015)
        ring(x, -0.14, 0.735, 0.026, 0.006, BRASS, True, 8)
        lathe(x, -0.14, 0.755, [(0, 0), (0.018, 0.016), (0.012, 0.026), (0, 0.026)], paint, 8)


def furn_case_diamond():
    """One great diamond on velvet under thick glass."""
    prism(disc(0.34, 8), 0, 0.08, INK, 0.015)
    prism(disc(0.29, 8), 0.07, 0.74, "#26304a", 0.015)
    prism(disc(0.34, 8), 0.8, 0.06, BRASS, 0.015)
    for i in range(8):
        a = 2 * math.pi * i / 8
        tube([(0.285 * math.cos(a), 0.285 * math.sin(a), 0.1), (0.285 * math.cos(a), 0.285 * math.sin(a), 0.8)], 0.012,
             BRASS, sides=6)
        tube([(0.29 * math.cos(a), 0.29 * math.sin(a), 0.86), (0.29 * math.cos(a), 0.29 * math.sin(a), 1.36)], 0.012,
             BRASS, sides=6)
        tube([(0.29 * math.cos(a), 0.29 * math.sin(a), 1.36), (0, 0, 1.54)], 0.012, BRASS, sides=6)
    ball(0, 0, 1.56, 0.035, BRASS, sides=14)
    puff(0, 0, 0.92, 0.36, 0.36, 0.14, "#8c2a4a", 0.7, 0.6, 28)
    with at(0, 0, 1.0, tilt=0):
        lathe(0, 0, 0, [(0, 0), (0.15, 0.16)], "#d9f2ff enamel", 10)
        lathe(0, 0, 0.16, [(0.15, 0), (0.15, 0.012), (0.1, 0.07)], "#ffffff enamel", 10)
        lathe(0, 0, 0.23, [(0.1, 0), (0, 0)], "#f4fbff glow", 10)
        for i in range(10):
            a = 2 * math.pi * i / 10
            tube([(0, 0, 0.002), (0.15 * math.cos(a), 0.15 * math.sin(a), 0.16),
                  (0.1 * math.cos(a + 0.3), 0.1 * math.sin(a + 0.3), 0.23)], 0.004, "#8fd0f4", sides=5)


def furn_gold_vault():
    """A steel room with its round door open on bars of gold."""
    steel, dark = "#a9b6c0 metal", "#5d6b78"
    w, d, h = 1.7, 1.0, 1.7
    box(0, 0.42, 0, w - 0.04, 0.12, h - 0.04, dark, 0.02)
    for x in (-w / 2 + 0.09, w / 2 - 0.09):
        box(x, 0, 0, 0.18, d, h - 0.01, steel, 0.025)
    for z in (0.0, h - 0.16):
        box(0, 0, z, w - 0.01, d - 0.01, 0.16, steel, 0.025)
    for i in range(24):
        a0, a1 = 2 * math.pi * i / 24, 2 * math.pi * (i + 1) / 24
        def far(a):
            s = 0.76 / max(abs(math.cos(a)), abs(math.sin(a)))
            return s * math.cos(a), 0.86 + s * math.sin(a)
        panel([(0.62 * math.cos(a0), 0.86 + 0.62 * math.sin(a0)), far(a0), far(a1),
               (0.62 * math.cos(a1), 0.86 + 0.62 * math.sin(a1))], -0.53, 0.14, "#b9c4cc metal", 0.0)
    ring(0, -0.53, 0.86, 0.63, 0.035, BRASS, True, 10)
    box(0, 0.34, 1.3, 1.2, 0.02, 0.05, "#ffe2a0 glow", 0.01)
    for level in range(4):
        for i in range(6 - level):
            with at((i - (5 - level) / 2) * 0.19, 0.0, 0.17 + 0.115 * level):
                panel([(-0.09, 0), (0.09, 0), (0.065, 0.11), (-0.065, 0.11)], -0.34, 0.6, "#f5b52a metal", 0.012)
    with at(-0.66, -0.52, 0.86, turn=-112):
        panel(disc(0.62, 48), -0.2, 0.2, steel, 0.03, x=0.66)
        panel(disc(0.5, 48), 0.0, 0.05, "#8a97a2 metal", 0.02, x=0.66)
        for i in range(10):
            a = 2 * math.pi * i / 10
            with at(0.66 + 0.57 * math.cos(a), -0.1, 0.57 * math.sin(a), roll=90 - math.degrees(a)):
                cyl(0, 0, 0, 0.035, 0.12, BRASS, edge=0.008, sides=12)
        for a in range(0, 180, 45):
            c, s = 0.24 * math.cos(math.radians(a)), 0.24 * math.sin(math.radians(a))
            tube([(0.66 - c, -0.26, -s), (0.66 + c, -0.26, s)], 0.018, BRASS, sides=8)
        ring(0.66, -0.26, 0, 0.2, 0.02, BRASS, True, 10)
        ball(0.66, -0.27, 0, 0.06, BRASS, sides=16)


def furn_vitrine_car():
    """A red racer behind glass, lit from below."""
    prism(rounded(2.9, 1.6, 0.08), 0, 0.16, "#2b2c33", 0.02)
    prism(rounded(2.7, 1.4, 0.06), 0.155, 0.02, "#e9edf0 gloss", 0.004)
    prism(rounded(2.84, 1.54, 0.08), 0.1, 0.02, "#ffd48a glow", 0.002)
    with at(1.22, 0, 0.175, turn=180, scale=0.53):
        cars.model("classic", "#c4121a", "wire")
    for sx in (-1, 1):
        for sy in (-1, 1):
            tube([(sx * 1.36, sy * 0.71, 0.16), (sx * 1.36, sy * 0.71, 1.2)], 0.018, BRASS, sides=8)
    for sy in (-1, 1):
        tube([(-1.36, sy * 0.71, 1.2), (1.36, sy * 0.71, 1.2)], 0.018, BRASS, sides=8)
    for sx in (-1, 1):
        tube([(sx * 1.36, -0.71, 1.2), (sx * 1.36, 0.71, 1.2)], 0.018, BRASS, sides=8)


def _fish(x, y, z, s, paint, stripe=SNOW, turn=0):
    with at(x, y, z, turn=turn, scale=s):
        puff(0, 0, 0, 0.3, 0.07, 0.2, paint, 1, 1, 16)
        puff(0.02, -0.004, 0, 0.05, 0.08, 0.19, stripe, 1, 1, 12)
        panel([(0.12, 0), (0.24, 0.1), (0.22, 0), (0.24, -0.1)], -0.012, 0.024, paint, 0.0)
        ball(-0.09, -0.03, 0.03, 0.016, INK, sides=8)


def _water(w, d, h, z, low, high):
    """The lit water of a tank, open to the viewer."""
    for i in range(8):
        paint = mix(low, high, i / 7) + " glow"
        box(0, d / 2 - 0.02, z + h * i / 8, w - 0.03, 0.02, h / 8 + 0.001, paint, 0.0)
        box(-w / 2 + 0.02, 0, z + h * i / 8, 0.02, d - 0.03, h / 8 + 0.001, paint, 0.0)


def _coral(x, y, z, s, paint, kind):
    with at(x, y, z, scale=s):
        if kind == 0:
            for i in range(7):
                a = i * 0.9
                tube(curve([(0, 0, 0), (0.06 * math.cos(a), 0.05 * math.sin(a), 0.14),
                            (0.15 * math.cos(a), 0.11 * math.sin(a), 0.3)], 3), 0.022, paint, sides=8)
                ball(0.15 * math.cos(a), 0.11 * math.sin(a), 0.3, 0.03, mix(paint, "#ffffff", 0.3), sides=8)
        elif kind == 1:
            ball(0, 0, 0.06, 0.13, paint, 0.8, 16)
            for i in range(14):
                ball(0.11 * math.cos(i * 2.4) * (i / 14) ** 0.5, 0.11 * math.sin(i * 2.4) * (i / 14) ** 0.5,
                     0.15 - 0.06 * i / 14, 0.025, mix(paint, "#ffffff", 0.3), sides=8)
        else:
            for i in range(6):
                path = [(-0.08 + 0.032 * i + 0.02 * math.sin(k + i), 0, 0.09 * k) for k in range(5)]
                tube(curve(path, 3), 0.014, paint, taper=0.4, sides=6)


def furn_aquarium():
    """A long tank on a walnut cabinet, and one large fish that answers."""
    w, d = 1.9, 0.62
    chest(w, d, 0.7, WALNUT, 4, 1, 0.08, BRASS, None, "door", mix(WALNUT, "#ffffff", 0.1))
    _water(w, d, 0.78, 0.72, "#2fa0c8", "#8fe0ee")
    box(0, 0, 0.7, w - 0.02, d - 0.02, 0.07, "#f0dca8", 0.01)
    for i, x in enumerate((-0.8, -0.6, 0.3, 0.72)):
        _coral(x, 0.06 * (i % 2), 0.76, 1.5, "#4fb85a", 2)
    for x, r in ((-0.2, 0.12), (-0.05, 0.09), (0.5, 0.1)):
        ball(x, 0.05, 0.78, r, "#8a93a0", 0.75, 14)
    _fish(0.12, -0.08, 1.18, 1.5, "#f58a2f")
    for x, y, z, paint in ((-0.6, -0.1, 1.25, "#f5d03f"), (-0.35, 0.0, 1.02, "#3f6fe0"), (0.6, -0.05, 1.32, "#f5d03f"),
                           (0.72, -0.12, 1.0, "#e8465a"), (-0.72, -0.05, 0.98, "#e8465a"),
                           (-0.18, 0.06, 1.36, "#f5d03f")):
        _fish(x, y, z, 0.62, paint, mix(paint, "#ffffff", 0.5))
    glass_case(w, d, 0.8, 0.71, INK, 0.025)
    box(0, 0, 1.5, w + 0.02, d + 0.02, 0.07, WALNUT, 0.015)


def furn_reef_tank():
    """A column of corals and sixty fish, taller than its owner."""
    w, d = 2.1, 0.9
    box(0, 0, 0, w + 0.06, d + 0.06, 0.34, "#f1eee8 gloss", 0.03)
    box(0, 0, 0.27, w + 0.07, d + 0.07, 0.02, "#6fe0ff glow", 0.004)
    _water(w, d, 1.42, 0.34, "#1f5fb0", "#4fc8e8")
    box(0, 0, 0.33, w - 0.02, d - 0.02, 0.06, "#f4e4bc", 0.01)
    chance = random.Random(6)
    for i in range(30):
        x = chance.uniform(-0.9, 0.9)
        back = chance.uniform(0, 1)
        rise = 0.38 + back * 0.42 * (1 - abs(x)) + 0.12 * back
        ball(x, -0.3 + 0.6 * back, rise - 0.1, 0.17, ("#8f7fa8", "#a88f9f")[i % 2], 0.9, 12)
        _coral(x, -0.34 + 0.6 * back, rise + 0.02, chance.uniform(0.8, 1.3),
               ("#ff6f8a", "#ffb03f", "#b56fe0", "#4fd0b0", "#ff8a5a")[i % 5], i % 3)
    for i in range(26):
        paint = ("#ffd23f", "#ff7a3a", "#3f7fff", "#ffffff", "#ff5a9a")[i % 5]
        _fish(chance.uniform(-0.85, 0.85), chance.uniform(-0.36, 0.1), chance.uniform(0.9, 1.62),
              chance.uniform(0.36, 0.7), paint, mix(paint, "#ffffff", 0.5), chance.choice((0, 180, 12)))
    glass_case(w, d, 1.46, 0.33, "#cfd6dc metal", 0.028)
    box(0, 0, 1.78, w + 0.06, d + 0.06, 0.12, "#f1eee8 gloss", 0.03)


def furn_telescope():
    """A brass telescope on an oak tripod, turned to Saturn."""
    for a in (90, 210, 330):
        c, s = math.cos(math.radians(a)), math.sin(math.radians(a))
        for off in (-0.035, 0.035):
            tube([(0.06 * c - off * s, 0.06 * s + off * c, 1.02), (0.46 * c - off * s, 0.46 * s + off * c, 0.03)],
                 0.02, OAK)
        cyl(0.46 * c, 0.46 * s, 0, 0.04, 0.05, BRASS, edge=0.01, sides=14)
        tube([(0, 0, 0.46), (0.29 * c, 0.29 * s, 0.46)], 0.01, BRASS, sides=8)
    cyl(0, 0, 0.44, 0.1, 0.02, OAK, sides=24)
    cyl(0, 0, 1.0, 0.085, 0.08, BRASS, edge=0.015, sides=24)
    box(0, 0, 1.07, 0.08, 0.14, 0.16, BRASS, 0.02)
    with at(0, 0, 1.27, roll=-56):
        lathe(0, 0, -0.62, [(0, 0), (0.045, 0), (0.045, 0.14), (0.06, 0.16), (0.06, 0.34), (0.1, 0.4), (0.1, 1.34),
                            (0.13, 1.38), (0.13, 1.52), (0.115, 1.52), (0, 1.46)], "#e6ab3f metal", 32)
        for z in (-0.18, 0.3, 0.68):
            cyl(0, 0, z, 0.106, 0.035, "#7a3f2a gloss", edge=0.006, sides=32)
        cyl(0, 0, 0.84, 0.112, 0.01, "#8fd0f0 glow", edge=0.002, sides=28)
        with at(-0.14, 0, 0):
            cyl(0, 0, -0.16, 0.024, 0.42, "#7a3f2a gloss", edge=0.006, sides=14)
            cyl(0, 0, 0.26, 0.03, 0.05, BRASS, edge=0.006, sides=14)
        tube([(0, 0, -0.62), (0, 0, -0.68)], 0.05, INK)
    with at(0, 0.11, 1.15, tilt=-90):
        ring(0, 0, 0, 0.07, 0.01, BRASS, sides=8)
