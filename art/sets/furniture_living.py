"""Furniture of living rooms, halls and gardens under glass; each piece is cut to its shape and stands on its foot."""
import math
import random

from forms import at, ball, band, box, curve, cyl, disc, lathe, panel, prism, puff, ring, rounded, star, tube
from household import (BRASS, EBONY, INK, MARBLE, OAK, SNOW, WALNUT, blocks, books, chair, cushion, fire,
                       frame_furniture, fruit, lamp, leaf, legs, marble, mug, pattern_rug, pillow, pot, rack, rose,
                       screen, sofa, tufted, vase, veins)
from people import mix

FOLDER = "luxuries_modern"


def frame(_key):
    frame_furniture()


# Seats


def furn_sofa_curve():
    """A crescent of bouclé on a brass plinth."""
    def arc(r, a0=202, a1=338, steps=16):
        return [(r * math.cos(math.radians(a0 + (a1 - a0) * i / steps)),
                 -r * math.sin(math.radians(a0 + (a1 - a0) * i / steps)) - 1.5) for i in range(steps + 1)]
    wool, light = "#e9dcc6", "#f3ead9"
    prism(band(arc(1.72, 206, 334), 0.7), 0.0, 0.08, BRASS, 0.02)
    prism(band(arc(1.7), 0.98), 0.07, 0.22, wool, 0.1)
    prism(band(arc(1.62, 204, 336), 0.8), 0.27, 0.17, light, 0.08)
    prism(band(arc(2.05, 203, 337), 0.3), 0.26, 0.5, wool, 0.14)
    for a in (222, 245, 270, 295, 318):
        x, y = 1.8 * math.cos(math.radians(a)), -1.8 * math.sin(math.radians(a)) - 1.5
        with at(x, y, 0.42, turn=270 - a + 0):
            pillow(0, 0, 0, 0.44, {222: "#c9713f", 245: light, 270: "#c9a86a", 295: light, 318: "#7f9a86"}[a], 0, 20)


def furn_sofa_milan():
    """Long, low and green on thin brass blades."""
    green = "#3f7566"
    sofa(2.75, 0.98, green, 3, BRASS, 0.16, 0.36, 0.17, 0.14, mix(green, "#ffffff", 0.1),
         ("#e0a33a", "#f0e4cc", "#c9713f"))
    for hand in (-1, 1):
        with at(hand * 1.24, -0.1, 0.52, tilt=90):
            cyl(0, 0, -0.34, 0.11, 0.68, mix(green, "#ffffff", 0.16), edge=0.05, sides=24)


def furn_armchair():
    """A deep wool shell on oak legs."""
    wool = "#d9b98e"
    legs(0.62, 0.58, 0.2, OAK, 0.03, 0.05)
    for i in range(17):
        a = math.radians(-34 + 248 * i / 16)
        high = 0.3 + 0.44 * math.sin(math.pi * i / 16) ** 0.8
        with at(0.43 * math.cos(a), 0.41 * math.sin(a), 0.22, turn=math.degrees(a)):
            puff(0, 0, high / 2, 0.2, 0.15, high, wool, 0.42, 0.8, 20)
    puff(0, -0.04, 0.3, 0.86, 0.86, 0.26, wool, 0.5, 0.6)
    cushion(0, -0.1, 0.36, 0.72, 0.74, 0.2, "#ecd9b8", 0.5, 0.5)
    pillow(0, 0.2, 0.5, 0.42, "#b5543a", 0, 18)


def furn_daybed():
    """An oak daybed with bolsters and a striped throw."""
    linen = "#dfe6e4"
    legs(1.8, 0.74, 0.32, OAK, 0.035)
    box(0, 0, 0.24, 1.96, 0.9, 0.1, OAK, 0.02)
    for hand in (-1, 1):
        tube([(hand * 0.96, -0.4, 0.3), (hand * 1.03, -0.4, 0.66), (hand * 1.03, 0.4, 0.66), (hand * 0.96, 0.4, 0.3)],
             0.025, OAK)
        for i in range(5):
            tube([(hand * 0.97, -0.28 + 0.14 * i, 0.3), (hand * 1.03, -0.28 + 0.14 * i, 0.66)], 0.012, OAK, sides=8)
        with at(hand * 0.78, 0, 0.63, tilt=90):
            cyl(0, 0, -0.4, 0.12, 0.8, "#5f93ad", edge=0.05, sides=24)
    cushion(0, 0, 0.33, 1.86, 0.88, 0.22, linen, 0.24, 0.12)
    for i, paint in enumerate(("#5f93ad", "#f4ead9", "#e0a33a", "#f4ead9", "#5f93ad")):
        puff(-0.16 + 0.09 * i, -0.02, 0.47, 0.095, 0.95, 0.2, paint, 0.3, 0.16, 24)
    pillow(0.42, 0.22, 0.52, 0.42, "#e0a33a", 12, 24)


def furn_chaise():
    """A rose velvet chaise with one curled end."""
    _chaise("#d58a90", BRASS, "#f2e4d0")


def _chaise(velvet, foot, pillow_paint):
    light = mix(velvet, "#ffffff", 0.12)
    for x in (-0.82, 0.72):
        for y in (-0.28, 0.28):
            lathe(x, y, 0, [(0, 0), (0.02, 0), (0.03, 0.06), (0.05, 0.13), (0.035, 0.2), (0, 0.2)], foot, 14)
    top = [(x, z) for x, _, z in curve([(-0.95, 0, 0.46), (-0.2, 0, 0.5), (0.35, 0, 0.54), (0.66, 0, 0.7),
                                        (0.86, 0, 0.95), (1.08, 0, 1.0), (1.17, 0, 0.86), (1.06, 0, 0.72),
                                        (0.98, 0, 0.5), (0.92, 0, 0.22)], 4)]
    panel([(-0.95, 0.2), *top], -0.39, 0.78, velvet, 0.07)
    for i in range(9):
        with at(-0.76 + 0.155 * i, 0, 0.47 + 0.004 * i * i * 0.3):
            puff(0, 0, 0, 0.165, 0.66, 0.13, light, 0.6, 0.2, 24)
    with at(1.06, 0, 0.86, tilt=90):
        for z in (-0.4, 0.385):
            cyl(0, 0, z, 0.05, 0.02, foot, edge=0.006, sides=18)
    rail = curve([(-0.6, 0, 0.52), (-0.1, 0, 0.66), (0.4, 0, 0.78), (0.88, 0, 0.98)], 5)
    panel([(-0.6, 0.4), (0.9, 0.4), *((x, z) for x, _, z in reversed(rail))], 0.3, 0.12, velvet, 0.05)
    pillow(0.42, -0.02, 0.56, 0.36, pillow_paint, 0, 30)


def furn_chaise_ebony():
    """A low black recliner of one long wave."""
    leather = "#4a3a38"
    wave = curve([(-0.95, 0, 0.36), (-0.4, 0, 0.42), (0.0, 0, 0.3), (0.32, 0, 0.42), (0.75, 0, 0.86), (0.95, 0, 0.98)],
                 5)
    for hand in (-1, 1):
        tube([(x, hand * 0.33, z - 0.1) for x, _, z in wave], 0.02, BRASS)
        tube(curve([(-0.7, hand * 0.33, 0.3), (-0.2, hand * 0.33, 0.03), (0.4, hand * 0.33, 0.03),
                    (0.62, hand * 0.33, 0.6)], 6), 0.02, BRASS)
    for y in (-0.33, 0.33):
        ball(0, y, 0.04, 0.03, BRASS, sides=8)
    tube([(-0.1, -0.33, 0.03), (-0.1, 0.33, 0.03)], 0.018, BRASS)
    tube([(0.36, -0.33, 0.05), (0.36, 0.33, 0.05)], 0.018, BRASS)
    for i in range(1, len(wave), 2):
        a, b = wave[i - 1], wave[min(i + 1, len(wave) - 1)]
        with at((a[0] + b[0]) / 2, 0, (a[2] + b[2]) / 2, roll=-math.degrees(math.atan2(b[2] - a[2], b[0] - a[0]))):
            puff(0, 0, 0, math.dist(a, b) * 1.12, 0.68, 0.17, leather, 0.6, 0.16, 28)
    with at(0.8, 0, 1.04, tilt=90):
        cyl(0, 0, -0.26, 0.08, 0.52, "#a5713f", edge=0.03, sides=20)


def furn_armchair_ebony():
    """A winged chair in oxblood leather."""
    hide, dark = "#8c3430", EBONY
    for x in (-0.3, 0.3):
        tube([(x, -0.3, 0.2), (x, -0.33, 0)], 0.035, dark, taper=0.7)
        tube([(x, 0.3, 0.2), (x, 0.36, 0)], 0.035, dark, taper=0.7)
    box(0, 0, 0.18, 0.84, 0.78, 0.2, hide, 0.07)
    cushion(0, -0.08, 0.36, 0.6, 0.68, 0.17, mix(hide, "#ffffff", 0.1), 0.42, 0.3)
    with at(0, 0.3, 0.46, tilt=-8):
        box(0, 0.05, 0, 0.82, 0.13, 0.84, hide, 0.06)
        with at(0, -0.04, 0.02):
            tufted(0.6, 0.76, 4, 5, mix(hide, "#ffffff", 0.08), 0.12, BRASS)
        for hand in (-1, 1):
            with at(hand * 0.39, 0.02, 0.0, turn=-90):
                panel([(0, 0.05), (0, 0.82), (0.12, 0.84), (0.28, 0.66), (0.24, 0.3), (0.3, 0.05)], -0.05, 0.1, hide,
                      0.045)
    for hand in (-1, 1):
        box(hand * 0.38, -0.08, 0.34, 0.13, 0.66, 0.2, hide, 0.05)
        with at(hand * 0.39, -0.06, 0.57, tilt=90):
            cyl(0, 0, -0.3, 0.085, 0.66, hide, edge=0.03, sides=20)
            for i in range(8):
                ball(0.06 * math.cos(i * 0.785), 0.06 * math.sin(i * 0.785), 0.37, 0.009, BRASS, sides=6)
            ball(0, 0, 0.365, 0.012, BRASS, sides=8)


def furn_sectional():
    """A corner of six soft blocks in grey."""
    grey, light = "#8f97a3", "#aab2bd"
    for x, y, w, d in ((0.05, 0.72, 2.8, 0.95), (1.0, -0.55, 0.95, 1.6)):
        box(x, y, 0.05, w - 0.06, d - 0.06, 0.08, INK, 0.01)
        box(x, y, 0.1, w, d, 0.2, grey, 0.06)
    box(0.05, 1.08, 0.24, 2.8, 0.24, 0.52, grey, 0.1)
    box(1.36, 0.0, 0.24, 0.24, 2.66, 0.52, grey, 0.1)
    box(-1.24, 0.66, 0.24, 0.22, 0.8, 0.36, grey, 0.09)
    for i in range(2):
        cushion(-0.72 + 0.86 * i, 0.6, 0.28, 0.85, 0.76, 0.19, light)
    cushion(0.88, 0.6, 0.28, 0.78, 0.76, 0.19, light)
    for i in range(2):
        cushion(0.88, -0.16 - 0.76 * i, 0.28, 0.78, 0.75, 0.19, light)
        with at(1.17, -0.16 - 0.76 * i, 0.42, turn=-90, tilt=-12):
            puff(0, 0, 0.2, 0.7, 0.2, 0.42, light, 0.45, 0.35)
    for i in range(3):
        with at(-0.72 + 0.84 * i, 0.9, 0.42, tilt=-12):
            puff(0, 0, 0.2, 0.8, 0.2, 0.42, light, 0.45, 0.35)
    pillow(-0.92, 0.66, 0.44, 0.42, "#e0a33a", 14)
    pillow(-0.6, 0.72, 0.44, 0.38, "#f2e8d5", -4)
    pillow(0.92, 0.62, 0.44, 0.42, "#2f6f86", -45)
    pillow(0.98, -0.9, 0.44, 0.4, "#e0a33a", -75)
    puff(0.86, -0.72, 0.46, 0.86, 0.4, 0.14, "#f2e8d5", 0.3, 0.2)


def furn_swivel():
    """Two round chairs that turn to one another."""
    for x, y, turn, paint in ((-0.52, -0.02, 34, "#d9713f"), (0.52, 0.1, -34, "#f0e2c8")):
        with at(x, y, 0, turn=turn, scale=0.86):
            cyl(0, 0, 0, 0.3, 0.035, BRASS, sides=28)
            cyl(0, 0, 0.03, 0.05, 0.14, BRASS, sides=12)
            lathe(0, 0, 0.14, [(0, 0), (0.26, 0.01), (0.45, 0.14), (0.48, 0.3), (0.42, 0.3), (0, 0.26)], paint, 36)
            outline = [(0.42 * math.cos(math.radians(a)), 0.42 * math.sin(math.radians(a))) for a in range(-8, 189, 9)]
            prism(band(outline, 0.15), 0.36, 0.24, paint, 0.07)
            prism(band(outline[4:-4], 0.14), 0.5, 0.34, paint, 0.07)
            cushion(0, -0.05, 0.36, 0.66, 0.66, 0.16, mix(paint, "#ffffff", 0.2), 0.5, 0.8)


# Tables


def furn_table_round():
    """A round oak table laid between five chairs."""
    for i in range(5):
        with at(0.92 * math.sin(math.radians(72 * i + 8)), -0.92 * math.cos(math.radians(72 * i + 8)), 0,
                turn=72 * i + 188):
            chair("#6f9a8c", OAK, 0.4)
    lathe(0, 0, 0, [(0, 0), (0.36, 0), (0.34, 0.05), (0.1, 0.12), (0.08, 0.4), (0.2, 0.7), (0, 0.7)], OAK, 32)
    cyl(0, 0, 0.69, 0.78, 0.055, mix(OAK, "#ffffff", 0.12), edge=0.02, sides=48)
    ring(0, 0, 0.735, 0.6, 0.008, WALNUT, sides=6)
    vase(0, 0, 0.745, 0.8, "#f4f1ea gloss", ("#f6b5a0", "#f7e3a8", "#ffffff"))
    for i in range(5):
        a = math.radians(72 * i - 82)
        cyl(0.56 * math.cos(a), 0.56 * math.sin(a), 0.745, 0.12, 0.012, SNOW, sides=20)


def furn_table_coffee():
    """An oval of marble over a brass cage, with books that nobody opens."""
    for i in range(14):
        a = 2 * math.pi * i / 14
        tube([(0.52 * math.cos(a), 0.28 * math.sin(a), 0.02), (0.6 * math.cos(a), 0.34 * math.sin(a), 0.36)], 0.012,
             BRASS, sides=8)
    prism(disc(0.56, 40, squash=0.54), 0, 0.025, BRASS, 0.01)
    prism(disc(0.82, 48, squash=0.58), 0.36, 0.055, MARBLE, 0.02)
    veins(1.0, 0.6, 0.413, count=8)
    for i, (w, paint) in enumerate(((0.4, "#2f5f86"), (0.36, "#e8dcc4"), (0.3, "#c9563f"))):
        with at(-0.26, 0.03, 0.415 + 0.035 * i, turn=6 * i - 5):
            box(0, 0, 0, w, 0.27, 0.033, paint, 0.006)
    vase(0.3, 0.1, 0.415, 0.62, "#3f8f8a gloss", ("#ffffff", "#f7d9a0"), 4)
    mug(0.32, -0.2, 0.415, SNOW, 1.1)


def furn_side_table():
    """A fluted drum with room for a phone and a plant."""
    for i in range(22):
        a = 2 * math.pi * i / 22
        cyl(0.21 * math.cos(a), 0.21 * math.sin(a), 0.02, 0.033, 0.46, "#b5543a", edge=0.01, sides=10)
    cyl(0, 0, 0, 0.2, 0.5, "#9a4630", sides=28)
    cyl(0, 0, 0.48, 0.3, 0.035, "#b5543a", edge=0.012, sides=40)
    cyl(0, 0, 0.513, 0.27, 0.008, BRASS, edge=0.002, sides=40)
    with at(-0.08, -0.12, 0.521, turn=24):
        box(0, 0, 0, 0.075, 0.15, 0.012, INK, 0.004)
    pot(0.06, 0.08, 0.521, 0.08, 0.11, SNOW)
    for i in range(9):
        leaf(0.06, 0.08, 0.62, 40 * i, 0.2, 0.075, ("#4fa350", "#6dbb5c")[i % 2], 62, 90)


def furn_console():
    """A slim gilt console with a lamp, a mirror and a bowl for keys."""
    for x in (-0.52, 0.52):
        for y in (-0.12, 0.12):
            box(x, y, 0, 0.03, 0.03, 0.8, BRASS, 0.006)
    for z in (0.1, 0.72):
        for y in (-0.12, 0.12):
            box(0, y, z, 1.06, 0.025, 0.025, BRASS, 0.005)
    box(0, 0, 0.1, 1.04, 0.26, 0.03, "#2f4f4a gloss", 0.008)
    marble(0, 0, 0.78, 1.22, 0.36, 0.045, 3)
    lamp(-0.42, 0, 0.825, 0.95)
    lathe(0.36, -0.06, 0.825, [(0, 0), (0.05, 0), (0.13, 0.06), (0.12, 0.06), (0, 0.02)], "#3f8f8a gloss", 24)
    ring(0.36, -0.06, 0.88, 0.03, 0.008, BRASS, sides=8)
    with at(0.06, 0.1, 0.83, tilt=-5):
        panel(disc(0.26, 40), 0, 0.03, BRASS, 0.01, z=0.27)
        panel(disc(0.235, 40), -0.008, 0.02, "#d3e6ee gloss", 0.004, z=0.27)
    for x, paint in ((-0.3, "#c9713f"), (0.05, "#e8dcc4")):
        box(x, 0, 0.13, 0.26, 0.2, 0.2, paint, 0.03)
        ring(x, -0.11, 0.25, 0.03, 0.007, BRASS, True, 6)


def furn_sideboard():
    """A long walnut sideboard with a grain that runs through all its doors."""
    w, d = 1.7, 0.46
    legs(w - 0.3, d - 0.14, 0.2, "#5b3826", 0.022, 0.04)
    box(0, 0, 0.18, w, d, 0.56, WALNUT, 0.02)
    for i in range(4):
        x = (i - 1.5) * w / 4.08
        box(x, -d / 2 - 0.002, 0.21, w / 4.25, 0.02, 0.5, mix(WALNUT, "#ffffff", 0.1), 0.006)
        for k in range(6):
            z = 0.25 + 0.078 * k
            tube(curve([(x - w / 8.8, -d / 2 - 0.012, z), (x, -d / 2 - 0.012, z + 0.03 * math.sin(k + i * 1.4)),
                        (x + w / 8.8, -d / 2 - 0.012, z + 0.012)], 4), 0.004, "#6a3f26", sides=5)
        ball(x + (0.15 if i % 2 == 0 else -0.15), -d / 2 - 0.02, 0.47, 0.016, BRASS, sides=10)
    box(0, 0, 0.73, w + 0.03, d + 0.03, 0.03, mix(WALNUT, "#ffffff", 0.06), 0.01)
    vase(-0.6, 0, 0.76, 1.25, "#e0a33a gloss", ("#f7f5ef", "#f6b5a0", "#f7e3a8"), 3)
    for i, h in enumerate((0.32, 0.24, 0.17)):
        cyl(0.34 + 0.14 * i, 0.02 - 0.05 * (i % 2), 0.76, 0.028, h * 0.3, BRASS, edge=0.005, sides=14)
        cyl(0.34 + 0.14 * i, 0.02 - 0.05 * (i % 2), 0.76 + h * 0.3, 0.02, h, SNOW, edge=0.004, sides=12)
    fruit(-0.08, -0.02, 0.76, 1.0)


def furn_media_unit():
    """A slatted cabinet with a screen, a speaker and a plant."""
    w, d = 1.9, 0.44
    blocks(w - 0.2, d - 0.1, 0.09, INK)
    box(0, 0, 0.07, w, d, 0.46, OAK, 0.018)
    for i in range(36):
        box((i - 17.5) * (w - 0.08) / 36, -d / 2 - 0.008, 0.1, 0.03, 0.03, 0.4, mix(OAK, "#ffffff", 0.12), 0.008)
    box(0, 0.05, 0.53, 0.5, 0.2, 0.02, INK, 0.006)
    box(0, 0.08, 0.54, 0.08, 0.04, 0.08, INK, 0.006)
    screen(0, 0.08, 0.6, 1.25, 0.72, "sea")
    box(0, -0.12, 0.53, 0.8, 0.09, 0.06, INK, 0.025)
    pot(0.78, 0.02, 0.53, 0.1, 0.13, "#c9713f")
    for i in range(10):
        leaf(0.78, 0.02, 0.65, 36 * i, 0.3, 0.1, ("#4fa350", "#3d8f47")[i % 2], 66, 95)


def furn_table_ebony():
    """A black dining table on crossed brass, set with candles."""
    dark = "#3b3030 gloss"
    for x in (-0.72, 0.72):
        for hand in (-1, 1):
            tube([(x, hand * 0.36, 0), (x, -hand * 0.3, 0.72)], 0.035, BRASS, sides=10)
        box(x, 0, 0, 0.09, 0.86, 0.025, BRASS, 0.008)
    prism(rounded(2.35, 1.0, 0.3, 8), 0.7, 0.07, dark, 0.025)
    prism(rounded(2.37, 1.02, 0.3, 8), 0.722, 0.016, BRASS, 0.002)
    for i, h in enumerate((0.22, 0.34, 0.28)):
        x = -0.3 + 0.3 * i
        lathe(x, 0, 0.77, [(0, 0), (0.05, 0), (0.014, 0.02), (0.014, h * 0.5), (0.03, h * 0.5 + 0.01),
                           (0, h * 0.5 + 0.01)], BRASS, 14)
        cyl(x, 0, 0.78 + h * 0.5, 0.014, h * 0.6, SNOW, edge=0.003, sides=10)
        lathe(x, 0, 0.78 + h * 1.1, [(0, 0), (0.012, 0.015), (0, 0.05)], "#ffc95a glow", 8)
    for x in (-0.8, 0.8):
        cyl(x, 0, 0.77, 0.13, 0.01, "#e8dcc4 gloss", edge=0.003, sides=24)
        cyl(x, 0, 0.78, 0.09, 0.008, "#c9463a", edge=0.003, sides=24)
    fruit(0.62, 0.24, 0.77, 0.8)


def furn_dining_eight():
    """A long table laid for eight."""
    for i in range(3):
        for hand in (-1, 1):
            with at((i - 1) * 0.62, hand * 0.66, 0, turn=0 if hand < 0 else 180):
                with at(turn=180):
                    chair("#d9a05a", WALNUT, 0.44)
    for hand in (-1, 1):
        with at(hand * 1.24, 0, 0, turn=hand * 90 + 0):
            with at(turn=180 if hand > 0 else 180):
                chair("#b5543a", WALNUT, 0.52)
    for x in (-0.72, 0.72):
        box(x, 0, 0, 0.14, 0.6, 0.7, mix(WALNUT, "#000000", 0.12), 0.03)
    for i in range(4):
        box(0, (i - 1.5) * 0.235, 0.7, 2.1, 0.23, 0.06, (WALNUT, mix(WALNUT, "#ffffff", 0.08))[i % 2], 0.012)
    box(0, 0, 0.757, 1.9, 0.24, 0.008, "#f2e8d5", 0.002)
    for i in range(3):
        for hand in (-1, 1):
            cyl((i - 1) * 0.62, hand * 0.31, 0.76, 0.12, 0.01, SNOW, sides=22)
            cyl((i - 1) * 0.62 + 0.17, hand * 0.24, 0.76, 0.022, 0.1, "#dff0f5 gloss", 0.028, 0.004, 12)
    vase(0, 0, 0.765, 0.75, "#3f8f8a gloss", ("#f2705c", "#f7b955", "#fff2d0"), 2)
    for x in (-0.5, 0.5):
        cyl(x, 0, 0.765, 0.03, 0.02, BRASS, sides=12)
        cyl(x, 0, 0.78, 0.014, 0.2, SNOW, edge=0.002, sides=10)
        lathe(x, 0, 0.98, [(0, 0), (0.011, 0.013), (0, 0.045)], "#ffc95a glow", 8)


# Rugs


def furn_rug_silk():
    """A red silk rug with a star in a garden of flowers."""
    w, d = 2.3, 1.75
    pattern_rug(w, d, ("#8c2f2c", "#274a6e", "#e2c48a", "#a83a34"), "#f0e2c4")
    z = 0.034
    for i, paint in enumerate(("#274a6e", "#e2c48a", "#a83a34", "#e9d9b0")):
        size = 0.56 - 0.13 * i
        prism([(x * 1.25, y) for x, y in star(8, size, size * 0.72, 90)], z + 0.002 * i, 0.004, paint, 0.0)
    for sx in (-1, 1):
        for sy in (-1, 1):
            prism([(sx * 0.82, sy * 0.55), (sx * 0.42, sy * 0.55), (sx * 0.82, sy * 0.24)], z, 0.004, "#274a6e", 0.0)
            prism(disc(0.07, 10, sx * 0.7, sy * 0.45), z + 0.003, 0.004, "#e2c48a", 0.0)
    for i in range(17):
        x = (i - 8) * 0.125
        for sy in (-1, 1):
            prism([(x - 0.045, sy * 0.72), (x, sy * 0.67), (x + 0.045, sy * 0.72), (x, sy * 0.77)], 0.028, 0.006,
                  ("#e2c48a", "#c9563f")[i % 2], 0.0)
    for i in range(11):
        y = (i - 5) * 0.125
        for sx in (-1, 1):
            prism([(sx * 1.0, y - 0.045), (sx * 0.95, y), (sx * 1.0, y + 0.045), (sx * 1.05, y)], 0.028, 0.006,
                  ("#e2c48a", "#c9563f")[i % 2], 0.0)


def furn_rug_bedroom():
    """A thick round-cornered pile in rose and cream waves."""
    chance = random.Random(5)
    prism(rounded(2.2, 1.6, 0.4, 8), 0, 0.05, "#f3e6da", 0.02)
    for i in range(40):
        for k in range(29):
            x, y = (i - 19.5) * 0.055, (k - 14) * 0.055
            cx, cy = max(0, abs(x) - 0.72), max(0, abs(y) - 0.42)
            if math.hypot(cx, cy) < 0.36:
                wave = math.sin(x * 3.2 + 1.2 * math.sin(y * 4)) + y * 1.6
                paint = ("#f6ece2", "#eebfb6", "#e59f9a", "#f6ece2", "#d8c3e0")[int(wave * 1.6 + 8) % 5]
                ball(x + chance.uniform(-0.01, 0.01), y + chance.uniform(-0.01, 0.01), 0.05, 0.037, paint, 0.9, 8)


def furn_rug_ebony():
    """A midnight rug with the phases of the moon."""
    w, d = 2.5, 1.75
    prism(rounded(w, d, 0.05), 0, 0.03, "#232a4d", 0.01)
    for inset, paint in ((0.08, "#d9b45a"), (0.1, "#2b3460")):
        prism(rounded(w - 2 * inset, d - 2 * inset, 0.04), 0.026, 0.006 + 0.002 * (inset > 0.09), paint, 0.0)
    for i in range(5):
        x = (i - 2) * 0.42
        r = (0.12, 0.16, 0.25, 0.16, 0.12)[i]
        prism(disc(r, 28, x, 0), 0.034, 0.004, "#efdca0", 0.0)
        if i != 2:
            prism(disc(r * 0.94, 28, x + (0.55 if i < 2 else -0.55) * r, 0), 0.038, 0.003, "#2b3460", 0.0)
    chance = random.Random(3)
    for i in range(46):
        x, y = chance.uniform(-1.05, 1.05), chance.choice((-1, 1)) * chance.uniform(0.3, 0.68)
        prism([(x + a, y + b) for a, b in star(4, chance.uniform(0.025, 0.06), 0.012, 90)], 0.034, 0.004, "#e3c878",
              0.0)


# Light


def furn_floor_lamp():
    """A tall lamp of brass under a pleated shade."""
    lathe(0, 0, 0, [(0, 0), (0.17, 0), (0.17, 0.025), (0.03, 0.06), (0, 0.06)], BRASS, 32)
    cyl(0, 0, 0.04, 0.014, 1.4, BRASS, edge=0.002, sides=12)
    ball(0, 0, 0.7, 0.03, BRASS, sides=14)
    for i in range(28):
        a = 2 * math.pi * i / 28
        tube([(0.27 * math.cos(a), 0.27 * math.sin(a), 1.36), (0.17 * math.cos(a), 0.17 * math.sin(a), 1.7)], 0.021,
             "#ffe3a6 glow", sides=6)
    cyl(0, 0, 1.37, 0.26, 0.33, "#ffd98e glow", 0.165, 0.004, 32)
    ball(0, 0, 1.74, 0.022, BRASS, sides=12)
    tube([(0.1, -0.05, 1.36), (0.1, -0.05, 1.14)], 0.004, BRASS, sides=6)
    ball(0.1, -0.05, 1.13, 0.014, BRASS, sides=8)


def furn_pendants():
    """Five glowing globes at different heights from one rail."""
    box(0, 0, 1.56, 1.6, 0.1, 0.05, BRASS, 0.015)
    for i, (drop, r, paint) in enumerate(((0.66, 0.13, "#ffdf9a glow"), (1.0, 0.1, "#ffd07a glow"),
                                          (0.42, 0.12, "#ffe9bd glow"), (0.86, 0.14, "#ffd88a glow"),
                                          (0.6, 0.1, "#ffe3a6 glow"))):
        x = (i - 2) * 0.34
        tube([(x, 0, 1.57), (x, 0, 1.56 - drop)], 0.006, INK, sides=6)
        lathe(x, 0, 1.48 - drop, [(0, 0), (0.06, 0), (0.04, 0.07), (0.012, 0.11), (0, 0.11)], BRASS, 18)
        ball(x, 0, 1.5 - drop - r, r, paint, sides=28)
        ring(x, 0, 1.5 - drop - r, r + 0.012, 0.008, BRASS, sides=6)


def _crystal(x, y, z, s=1.0, paint="#eaf6fb gloss"):
    lathe(x, y, z - 0.075 * s, [(0, 0), (0.016 * s, 0.028 * s), (0.011 * s, 0.06 * s), (0, 0.075 * s)], paint, 6)


def furn_chandelier():
    """Two tiers of candles and nine hundred crystals."""
    rose(1.86)
    for i in range(9):
        ring(0, 0, 1.6 - 0.045 * i, 0.022, 0.007, BRASS, bool(i % 2), 6)
    lathe(0, 0, 0.42, [(0, 0), (0.05, 0.04), (0.1, 0.12), (0.04, 0.22), (0.03, 0.4), (0.09, 0.5), (0.03, 0.62),
                       (0.02, 0.76), (0, 0.76)], BRASS, 24)
    for count, r, z, size in ((10, 0.62, 0.62, 1.0), (6, 0.34, 0.95, 0.8)):
        ring(0, 0, z, r * 0.98, 0.012, BRASS, sides=8)
        for i in range(count):
            a = 2 * math.pi * (i + 0.5) / count
            c, s = math.cos(a), math.sin(a)
            tube(curve([(0.03 * c, 0.03 * s, z - 0.02), (r * 0.5 * c, r * 0.5 * s, z - 0.12), (r * c, r * s, z)], 6),
                 0.012, BRASS, sides=8)
            cyl(r * c, r * s, z, 0.045, 0.02, BRASS, 0.05, 0.004, 14)
            cyl(r * c, r * s, z + 0.02, 0.015, 0.1 * size, SNOW, edge=0.003, sides=10)
            lathe(r * c, r * s, z + 0.02 + 0.1 * size, [(0, 0), (0.018, 0.02), (0, 0.07)], "#ffd77a glow", 10)
            for k in range(5):
                _crystal(r * math.cos(a + 0.1 * k), r * math.sin(a + 0.1 * k), z - 0.03 - 0.05 * (k % 2), 1.15)
            on = a + 2 * math.pi / count
            for k in range(7):
                t = k / 6
                x, y = r * ((1 - t) * c + t * math.cos(on)), r * ((1 - t) * s + t * math.sin(on))
                ball(x, y, z - 0.02 - 0.36 * t * (1 - t), 0.014, "#eaf6fb gloss", sides=8)
    for ringr, z, n in ((0.3, 0.44, 26), (0.22, 0.36, 20), (0.13, 0.28, 12), (0.05, 0.21, 5)):
        ring(0, 0, z, ringr, 0.008, BRASS, sides=6)
        for i in range(n):
            a = 2 * math.pi * i / n
            _crystal(ringr * math.cos(a), ringr * math.sin(a), z, 1.3)
    ball(0, 0, 0.1, 0.05, "#eaf6fb gloss", sides=16)


def furn_chandelier_spiral():
    """Drops of light that wind down from the ceiling."""
    rose(2.5, 0.26, 0.26)
    cyl(0, 0, 2.2, 0.42, 0.05, BRASS, sides=44)
    count = 96
    for i in range(count):
        t = i / (count - 1)
        a, r = 2 * math.pi * 3.2 * t, 0.16 + 0.36 * math.sin(math.pi * (0.12 + 0.76 * t)) ** 0.9
        x, y, z = r * math.cos(a), r * math.sin(a), 1.94 - 1.78 * t
        tube([(0.72 * x, 0.72 * y, 2.2), (x, y, z)], 0.0025, BRASS, sides=5)
        if i % 2:
            lathe(x, y, z - 0.1, [(0, 0), (0.038, 0.04), (0.028, 0.09), (0, 0.14)], "#ffdf9c glow", 12)
        else:
            lathe(x, y, z - 0.1, [(0, 0), (0.042, 0.045), (0.024, 0.1), (0, 0.15)], "#cfe9f6 gloss", 8)


# Shelves and fires


def furn_bookshelf():
    """Books sorted by color from shelf to shelf."""
    rainbow = ("#d8463c", "#ef8a34", "#f3c33c", "#5db65a", "#2f9a9a", "#3f74c9", "#8257b8")

    def fill(col, row, x, z, w, h):
        shade = rainbow[6 - row if row < 7 else 0]
        paints = [mix(shade, "#ffffff", a) for a in (0, 0.12, 0.24)] + [mix(shade, "#000000", 0.14)]
        if (col, row) in ((1, 4), (0, 1)):
            books(x - w * 0.2, -0.02, z, w * 0.55, h * 0.85, row * 3 + col, paints)
            if row == 4:
                vase(x + w * 0.28, -0.02, z, 0.62, "#f4f1ea gloss")
            else:
                ball(x + w * 0.28, -0.02, z + 0.07, 0.07, BRASS, sides=18)
        else:
            books(x, -0.02, z, w * 0.96, h * 0.86, row * 3 + col, paints)
    rack(1.5, 2.1, 0.34, "#f2ead9", 2, 6, fill, back="#d9cdb6")


def furn_library_wall():
    """A wall of old books with a ladder on its rail."""
    old = ("#7a2f2a", "#2f4f3f", "#23385c", "#9a6a34", "#5b3a2a", "#c9a86a", "#43305c")

    def fill(col, row, x, z, w, h):
        if col == 2 and row == 2:
            lathe(x - 0.1, -0.03, z, [(0, 0), (0.07, 0), (0.02, 0.03), (0.02, 0.07), (0, 0.07)], BRASS, 18)
            ball(x - 0.1, -0.03, z + 0.16, 0.1, "#3f8fb0 gloss", sides=20)
            books(x + 0.16, -0.02, z, w * 0.4, h * 0.8, 77, old)
        else:
            books(x, -0.02, z, w * 0.97, h * 0.9, row * 7 + col, old)
    rack(2.7, 2.5, 0.36, "#7a4a2e", 5, 6, fill, 0.12, "#4f2f1e")
    box(0, -0.01, 2.5, 2.84, 0.44, 0.1, "#8a5634", 0.03)
    box(0, -0.02, 2.6, 2.92, 0.5, 0.05, "#8a5634", 0.02)
    for i in range(6):
        box((i - 2.5) * 0.533, -0.18, 0.1, 0.09, 0.06, 2.42, "#8a5634", 0.02)
        box((i - 2.5) * 0.533, -0.2, 2.38, 0.13, 0.08, 0.12, BRASS, 0.02)
    tube([(-1.38, -0.27, 2.2), (1.38, -0.27, 2.2)], 0.018, BRASS)
    for side in (-0.17, 0.17):
        tube([(0.72 + side, -0.8, 0), (0.72 + side, -0.27, 2.24)], 0.024, "#c08a52")
    for i in range(9):
        t = (i + 0.7) / 9.4
        tube([(0.55, -0.8 + 0.53 * t, 2.24 * t), (0.89, -0.8 + 0.53 * t, 2.24 * t)], 0.016, "#c08a52", sides=8)


def furn_fireplace():
    """White marble round a fire of logs, with a gold clock above."""
    white = "#f0ece4 gloss"
    box(0, -0.1, 0, 1.9, 0.72, 0.07, "#d5cfc4", 0.02)
    for hand in (-1, 1):
        box(hand * 0.72, 0, 0.07, 0.34, 0.42, 1.05, white, 0.02)
        box(hand * 0.72, -0.21, 0.18, 0.22, 0.03, 0.8, "#dcd6cc", 0.01)
        lathe(hand * 0.72, -0.22, 0.24, [(0, 0), (0.05, 0), (0.04, 0.06), (0.036, 0.6), (0.06, 0.68), (0, 0.68)],
              white, 18)
    box(0, 0, 1.05, 1.78, 0.42, 0.2, white, 0.02)
    for i in range(-3, 4):
        ball(i * 0.17, -0.21, 1.15, 0.035 + 0.015 * (i == 0), "#dcd6cc", sides=14)
    box(0, -0.03, 1.24, 2.0, 0.54, 0.07, white, 0.025)
    veins(1.9, 0.5, 1.308, y=-0.03, count=9)
    box(0, 0.12, 0.07, 1.14, 0.14, 1.0, "#4b3a34", 0.0)
    for hand in (-1, 1):
        box(hand * 0.545, 0, 0.07, 0.04, 0.36, 1.0, "#5b463e", 0.0)
    for i, (x, z) in enumerate(((-0.2, 0.15), (0.05, 0.15), (0.3, 0.15), (-0.06, 0.26), (0.18, 0.26))):
        with at(x - 0.06, -0.02, z, turn=8 * (i % 3) - 8, roll=90):
            cyl(0, 0, -0.2, 0.055, 0.44, "#7a4a2b", edge=0.01, sides=14)
    fire(0.72, 0.2, -0.03, 1.15)
    box(0, -0.16, 0.07, 0.8, 0.03, 0.05, INK, 0.01)
    box(0, -0.02, 1.31, 0.24, 0.14, 0.05, BRASS, 0.01)
    panel(disc(0.13, 28), -0.09, 0.13, BRASS, 0.02, z=1.48)
    panel(disc(0.1, 28), -0.1, 0.03, "#fff9ea", 0.004, z=1.48)
    for path in ([(0, 0), (0, 0.07)], [(0, 0), (0.045, -0.02)]):
        tube([(x, -0.108, 1.48 + z) for x, z in path], 0.006, INK, sides=6)
    for hand in (-1, 1):
        vase(hand * 0.66, -0.02, 1.31, 0.9, "#2f5f9a gloss", ("#ffffff", "#f6d0c4"), 5 + hand)


def furn_fire_wall():
    """Four metres of flame behind black stone."""
    stone = "#4a4a52"
    box(0, 0.1, 0, 3.0, 0.3, 1.5, stone, 0.02)
    for i in range(6):
        for k in range(2):
            box((i - 2.5) * 0.5, -0.06, 0.9 + 0.3 * k, 0.49, 0.04, 0.29, ("#55555e", "#4c4c55",
                                                                          "#5f5f69")[(i + 2 * k) % 3], 0.008)
    box(0, -0.1, 0, 3.03, 0.42, 0.3, "#3c3c44", 0.02)
    box(0, 0.02, 0.3, 2.84, 0.16, 0.58, "#2b2320", 0.0)
    for i in range(46):
        ball(-1.36 + 2.72 * i / 45, -0.06 + 0.05 * math.sin(i * 2.3), 0.31, 0.05,
             ("#d9d4ca", "#b9b3a9", "#f0ece4")[i % 3], 0.7, 8)
    fire(2.7, 0.31, -0.06, 1.12, 4, 30)
    for x in (-1.46, 1.46):
        box(x * 1.007, -0.1, 0.3, 0.08, 0.4, 0.58, "#3c3c44", 0.015)
    box(0, -0.06, 0.88, 3.06, 0.34, 0.05, BRASS, 0.01)
