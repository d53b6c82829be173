"""The shelf of trophies: each in metal on its own foot, with an outline that no other has."""
import math

import gaming
from creatures import flesh
from forms import at, ball, box, curve, cyl, disc, lathe, panel, prism, puff, ring, rounded, sheet, soft, star, tube
from stage import frame_sprite, studio
from treasures import BRONZE, COPPER, GOLD, PLATINUM, ROSE, SATIN_GOLD, SATIN_STEEL, STEEL, gem, standing

FOLDER = "trophies"


def frame(_key):
    studio()
    frame_sprite(256, 12, -16, (0.96, 0.96), 0.98)


def _round_foot(metal, r=0.8, h=0.36):
    lathe(0, 0, 0, [(0, 0), (r, 0), (r, 0.1), (r - 0.08, 0.14), (r - 0.1, h - 0.06), (r - 0.18, h), (0, h)], metal, 48)


def _block(paint="#24272d gloss", w=1.5, h=0.4, trim=GOLD):
    box(0, 0, 0, w, 0.95, h, paint, 0.05)
    box(0, 0, h - 0.02, w - 0.14, 0.82, 0.08, trim, 0.03)
    panel(rounded(0.5 * w, 0.4 * h, 0.03), -0.5, 0.1, trim, 0.01, z=0.5 * h)


def first_site():
    """A bronze shop with its awning."""
    _round_foot(BRONZE, 1.05)
    box(0, 0.1, 0.34, 1.5, 1.0, 1.2, BRONZE, 0.05)
    box(0, 0.1, 1.5, 1.66, 1.16, 0.2, COPPER, 0.05)
    box(0.36, -0.4, 0.36, 0.42, 0.1, 0.78, SATIN_GOLD, 0.03)
    box(-0.3, -0.4, 0.56, 0.66, 0.1, 0.5, "#ffe7a0 enamel", 0.03)
    for i in range(6):
        with at(-0.68 + 0.272 * i, -0.42, 1.44, tilt=42):
            box(0, -0.22, -0.04, 0.27, 0.5, 0.08, ("#d8303a gloss", COPPER)[i % 2], 0.02)


def maker():
    """A steel cogwheel on edge."""
    _block("#4a525c gloss", 1.3, 0.4, STEEL)
    way = []
    for i in range(10):
        for share, r in ((-0.3, 0.84), (-0.2, 1.08), (0.2, 1.08), (0.3, 0.84)):
            a = 2 * math.pi * (i + share) / 10
            way.append((r * math.cos(a), r * math.sin(a)))
    with standing(0, 0, 1.5):
        prism(way, -0.18, 0.36, STEEL, 0.06)
        ring(0, 0, 0.18, 0.64, 0.06, SATIN_STEEL)
        cyl(0, 0, 0.14, 0.42, 0.1, "#f08a2c gloss", sides=32)
        cyl(0, 0, 0.2, 0.2, 0.1, STEEL, sides=6)


def vertical():
    """A silver tureen with a golden nut on its lid."""
    _round_foot(PLATINUM, 0.62, 0.26)
    lathe(0, 0, 0.22, soft([(0, 0), (0.2, 0.06), (0.7, 0.28), (1.1, 0.8), (1.16, 1.02), (1.0, 1.06)]), PLATINUM, 56)
    lathe(0, 0, 1.26, soft([(1.1, 0), (1.06, 0.1), (0.7, 0.42), (0.2, 0.56), (0, 0.58)]), PLATINUM, 56)
    ring(0, 0, 1.27, 1.13, 0.06, GOLD)
    for hand in (-1, 1):
        with at(1.2 * hand, 0, 0.98):
            ring(0, 0, 0, 0.24, 0.07, GOLD, True)
    ball(0, 0, 2.02, 0.26, GOLD, 1.2)
    lathe(0, 0, 2.06, [(0, 0), (0.32, 0), (0.3, 0.16), (0.14, 0.28), (0, 0.3)], BRONZE)
    cyl(0, 0, 2.32, 0.04, 0.14, BRONZE, sides=8)


def sites_5():
    """Five dominoes, falling."""
    box(0, 0, 0, 2.9, 0.8, 0.26, "#24272d gloss", 0.05)
    for i, lean in enumerate((62, 46, 31, 16, 0)):
        x = -1.12 + 0.52 * i
        with at(x - 0.1, 0, 0.26, roll=-lean):
            box(0.09, 0, 0, 0.26, 0.8, 1.5, COPPER, 0.05)
            with at(-0.02, 0, 0, turn=0):
                for k, z in enumerate((0.3, 0.62, 0.95)):
                    panel(disc(0.07, 12), -0.42, 0.06, "#fff1dd enamel", 0.0, x=0.09, z=1.2 * z)


def sites_10():
    """A golden column with laurels."""
    _block("#f4f0e8 gloss", 1.3, 0.34, GOLD)
    cyl(0, 0, 0.38, 0.42, 0.14, GOLD)
    for i in range(14):
        a = 2 * math.pi * i / 14
        tube([(0.26 * math.cos(a), 0.26 * math.sin(a), 0.5), (0.22 * math.cos(a), 0.22 * math.sin(a), 1.95)], 0.07,
             GOLD)
    box(0, 0, 1.93, 0.86, 0.7, 0.14, GOLD, 0.04)
    for hand in (-1, 1):
        with at(0.42 * hand, 0, 2.14, tilt=90):
            cyl(0, 0, -0.36, 0.17, 0.72, SATIN_GOLD, sides=24)
    box(0, 0, 2.24, 1.05, 0.8, 0.13, GOLD, 0.04)


def sites_25():
    """A skyline in blue steel."""
    box(0, 0, 0, 2.5, 1.0, 0.3, "#24272d gloss", 0.05)
    for x, y, w, h, paint in ((-0.86, 0.1, 0.44, 1.0, "#6fa8dc satin"), (-0.42, -0.05, 0.42, 1.75, "#4f84c0 polish"),
                              (0.06, 0.1, 0.5, 2.35, "#86c0ea polish"), (0.52, -0.1, 0.42, 1.45, "#5c94cc satin"),
                              (0.92, 0.1, 0.38, 0.85, "#8fc4e8 polish")):
        box(x, y, 0.28, w, 0.5, h, paint, 0.04)
        for k in range(int(h / 0.2) - 1):
            box(x, y - 0.25, 0.4 + 0.2 * k, w * 0.7, 0.04, 0.06, "#fff0b8 enamel", 0.0)
    lathe(0.06, 0.1, 2.6, [(0, 0), (0.08, 0), (0, 0.5)], PLATINUM, 10)


def sites_50():
    """Golden dividers over a plan of the city."""
    prism(rounded(2.3, 1.3, 0.1), 0, 0.26, "#1d4a8a gloss", 0.05)
    for i in range(5):
        box(-0.9 + 0.45 * i, 0, 0.24, 0.03, 1.1, 0.035, "#bfe0ff", 0.0)
        box(0, -0.5 + 0.25 * i, 0.24, 2.1, 0.03, 0.035, "#bfe0ff", 0.0)
    for hand in (-1, 1):
        tube([(0.06 * hand, 0, 2.3), (0.72 * hand, 0, 0.55)], 0.1, GOLD)
        lathe(0.76 * hand, 0, 0.24, [(0, 0), (0.09, 0.36), (0, 0.36)], STEEL, 12)
    with standing(0, 0, 2.3):
        cyl(0, 0, -0.16, 0.24, 0.32, GOLD, sides=32)
        cyl(0, 0, 0.14, 0.1, 0.06, STEEL, sides=16)
    cyl(0, 0, 2.48, 0.08, 0.34, GOLD, sides=16)
    ring(0, 0, 1.35, 0.42, 0.04, GOLD, True, part=(200, 340))


def black_year():
    """An arrow in black with golden edges."""
    _round_foot(GOLD, 0.75)
    way = [(-0.26, 0.35), (0.26, 0.35), (0.26, 1.35), (0.72, 1.35), (0, 2.35), (-0.72, 1.35), (-0.26, 1.35)]
    panel([(1.16 * x, z + 0.07 * (1 if z > 2 else -1 if z == 1.35 else 0)) for x, z in way], -0.1, 0.22, GOLD, 0.04)
    panel(way, -0.2, 0.42, "#191b21 gloss", 0.07)


def worth_10m():
    """A full bag in rose gold."""
    _block("#5a2a1c gloss", 1.4, 0.34, ROSE)
    lathe(0, 0, 0.38, soft([(0, 0), (0.6, 0.0), (0.86, 0.36), (0.8, 0.86), (0.42, 1.24), (0.28, 1.36), (0.4, 1.62),
                            (0.5, 1.74)]), ROSE, 40)
    ring(0, 0, 1.72, 0.3, 0.08, GOLD)
    with standing(0, -0.82, 0.95):
        cyl(0, 0, -0.02, 0.36, 0.1, GOLD, edge=0.03)
        prism(star(5, 0.24, 0.11), 0.06, 0.05, "#fff0b8 satin", 0.01)


def worth_100m():
    """Nine silver coins in a winding tower."""
    _round_foot(STEEL, 0.85, 0.3)
    for i in range(9):
        a = 0.8 * i
        with at(0.17 * math.cos(a), 0.17 * math.sin(a), 0.32 + 0.235 * i):
            cyl(0, 0, 0, 0.62, 0.2, PLATINUM, edge=0.05)
            ring(0, 0, 0.1, 0.62, 0.022, STEEL, sides=6)


def worth_500m():
    """One half of a golden coin."""
    _block("#24272d gloss", 1.9, 0.36, GOLD)
    half = [(1.12 * math.cos(math.radians(a)), 1.12 * math.sin(math.radians(a))) for a in range(0, 181, 6)]
    panel(half, -0.16, 0.32, GOLD, 0.04, z=0.42)
    tube([(0.94 * x, -0.17, 0.46 + 0.94 * z) for x, z in half], 0.05, GOLD)
    panel([(-0.42, 0), (0.42, 0), (0.26, 0.28), (0.62, 0.36), (0.2, 0.44), (0, 0.82), (-0.2, 0.44), (-0.62, 0.36),
           (-0.26, 0.28)], -0.24, 0.1, "#fff0b8 satin", 0.02, z=0.46)


def worth_1b():
    """The ace of clubs, for the smallest club of all."""
    _block("#124a30 gloss", 1.4, 0.36, GOLD)
    with standing(0, 0, 1.44):
        prism(gaming.club(0.98), -0.17, 0.34, GOLD, 0.08)
        prism(gaming.club(0.6), 0.14, 0.07, "#fff0b8 satin", 0.02)


def worth_10b():
    """A brilliant as large as a fist, in golden claws."""
    _round_foot(GOLD, 0.66, 0.3)
    lathe(0, 0, 0.28, [(0, 0), (0.24, 0), (0.1, 0.2), (0.1, 0.36), (0.2, 0.5), (0, 0.5)], GOLD)
    tones = ("#ffffff", "#c8f3ff", "#86dcf6", "#3fb2e4", "#1c86c6")
    rims = [[(r * math.cos(2 * math.pi * (i + half) / 12), r * math.sin(2 * math.pi * (i + half) / 12), z)
             for i in range(12)]
            for r, z, half in ((0.06, 0.62, 0), (1.14, 1.72, 0), (0.78, 2.14, 0.5), (0.5, 2.16, 0))]
    for k, (low, high) in enumerate(zip(rims, rims[1:])):
        for i in range(12):
            j = (i + 1) % 12
            sheet([low[i], low[j], high[i]], [(0, 1, 2)], f"{tones[(2 * i + k) % 5]} spark")
            sheet([low[j], high[j], high[i]], [(0, 1, 2)], f"{tones[(3 * i + k + 1) % 5]} spark")
    sheet(rims[-1], [tuple(range(12))], "#eefbff spark")
    for i in range(5):
        a = 2 * math.pi * i / 5 - 1.2
        tube(curve([(0.1 * math.cos(a), 0.1 * math.sin(a), 0.66), (0.7 * math.cos(a), 0.7 * math.sin(a), 1.12),
                    (1.18 * math.cos(a), 1.18 * math.sin(a), 1.66), (1.06 * math.cos(a), 1.06 * math.sin(a), 1.86)]),
                    0.06,
             GOLD)


def monopoly():
    """A round cake of gold, and more than half of it is yours."""
    _round_foot(STEEL, 0.6, 0.26)
    cyl(0, 0, 0.22, 0.1, 0.5, STEEL)
    with at(0, 0, 1.5, tilt=0):
        big = [(0, 0)] + [(0.98 * math.cos(math.radians(a)), 0.98 * math.sin(math.radians(a)))
                          for a in range(70, 351, 8)]
        panel(big, -0.24, 0.48, GOLD, 0.05)
        small = [(0, 0)] + [(0.98 * math.cos(math.radians(a)), 0.98 * math.sin(math.radians(a)))
                            for a in range(-10, 71, 8)]
        panel(small, -0.24, 0.48, "#d8303a gloss", 0.05, x=0.24, z=0.14)


def breakthrough():
    """A bulb that has just been lit."""
    _block("#24272d gloss", 1.2, 0.34, STEEL)
    cyl(0, 0, 0.38, 0.36, 0.52, SATIN_STEEL)
    for i in range(3):
        ring(0, 0, 0.5 + 0.14 * i, 0.37, 0.045, STEEL)
    lathe(0, 0, 0.88, soft([(0.3, 0), (0.4, 0.2), (0.8, 0.66), (0.78, 1.16), (0.42, 1.5), (0, 1.58)]), "#ffd84a enamel",
          48)
    for i in range(7):
        a = math.radians(180 * i / 6)
        tube([(1.0 * math.cos(a), 0, 1.72 + 1.0 * math.sin(a)), (1.26 * math.cos(a), 0, 1.72 + 1.26 * math.sin(a))],
             0.06,
             GOLD)


def _duck(metal, bill):
    flesh([(0.66, 0, 0.62), (0.3, 0, 0.42), (-0.2, 0, 0.4), (-0.45, 0, 0.55)], (0.06, 0.34, 0.4, 0.26), metal, 0.9)
    flesh([(-0.4, 0, 0.55), (-0.5, 0, 0.85), (-0.5, 0, 1.08)], (0.24, 0.16, 0.24), metal)
    flesh([(-0.68, 0, 1.06), (-0.86, 0, 1.02)], (0.1, 0.07), bill, 1.3)
    for hand in (-1, 1):
        ball(-0.6, 0.17 * hand, 1.15, 0.045, "#17181d gloss", sides=10)
        flesh([(0.42, 0.3 * hand, 0.62), (-0.12, 0.36 * hand, 0.5)], (0.08, 0.2), metal, 0.4)


def parent_co():
    """A silver duck and her duckling."""
    box(0.1, 0, 0, 2.7, 0.95, 0.26, "#1f4a6b gloss", 0.05)
    with at(-0.35, 0, 0.24, scale=1.18):
        _duck(PLATINUM, GOLD)
    with at(0.98, -0.1, 0.24, scale=0.6):
        _duck(GOLD, "#f07a2c gloss")


def acquirer():
    """A large fish behind a small one."""
    box(0.2, 0, 0, 2.1, 0.8, 0.26, "#24272d gloss", 0.05)
    tube([(0.4, 0, 0.2), (0.4, 0, 0.8)], 0.08, GOLD)
    blue = "#4f8fd8 polish"
    flesh([(1.45, 0, 1.3), (1.0, 0, 1.25), (0.3, 0, 1.25), (-0.25, 0, 1.4)], (0.1, 0.36, 0.62, 0.4), blue, 0.62)
    for z, roll in ((1.62, 24), (0.98, -24)):
        with at(-0.42, 0, z, roll=roll):
            flesh([(0.3, 0, 0), (-0.42, 0, 0)], (0.3, 0.12), blue, 0.9)
        for i in range(5):
            with at(-0.24 - 0.12 * i, -0.2 + 0.02 * i, z + (-0.2 - 0.045 * i if z > 1.3 else 0.2 + 0.045 * i),
                    tilt=180 if z > 1.3 else 0):
                lathe(0, 0, 0, [(0, 0), (0.05, 0), (0, 0.13)], "#ffffff gloss", 8)
    panel([(0.1, 1.7), (0.8, 1.7), (0.75, 2.3)], -0.05, 0.1, blue, 0.03)
    panel([(1.3, 1.28), (2.0, 1.95), (1.8, 1.3), (2.0, 0.7)], -0.05, 0.1, blue, 0.03)
    ball(-0.12, -0.3, 1.68, 0.09, "#ffffff gloss", sides=14)
    ball(-0.15, -0.37, 1.69, 0.05, "#17181d gloss", sides=12)
    with at(-1.15, 0, 1.3):
        flesh([(0.2, 0, 0), (0, 0, 0), (-0.3, 0, 0)], (0.06, 0.19, 0.08), GOLD, 0.6)
        panel([(0.14, 0), (0.4, 0.18), (0.4, -0.18)], -0.03, 0.06, GOLD, 0.01)
        ball(-0.2, -0.1, 0.05, 0.035, "#17181d gloss", sides=8)


def rich_10():
    """A bronze star with ten small ones."""
    _round_foot(BRONZE, 0.72, 0.3)
    tube([(0, 0, 0.2), (0, 0, 0.7)], 0.09, BRONZE)
    panel(star(5, 1.05, 0.5), -0.14, 0.28, BRONZE, 0.07, z=1.52)
    panel(star(5, 0.56, 0.27), -0.22, 0.12, SATIN_GOLD, 0.03, z=1.52)
    for i in range(10):
        a = math.radians(36 * i + 90)
        r = 1.18 if i % 2 else 1.3
        ball(r * math.cos(a), 0, 1.52 + r * math.sin(a), 0.1, COPPER, sides=12)


def rich_1():
    """A crown on a red cushion."""
    _block("#24272d gloss", 1.7, 0.34, GOLD)
    puff(0, 0, 0.62, 1.8, 1.1, 0.56, "#b8142c gloss", 0.55, 0.4)
    for hand in (-1, 1):
        ball(0.88 * hand, -0.45, 0.55, 0.09, GOLD, sides=12)
    with at(0, 0, 0.86, scale=(1, 0.75, 1)):
        lathe(0, 0, 0, [(0.62, 0), (0.72, 0), (0.74, 0.26), (0.66, 0.26), (0.62, 0)], GOLD, 48)
        for i in range(8):
            a = math.radians(45 * i - 90)
            with at(0.74 * math.cos(a), 0.74 * math.sin(a), 0.2, turn=45 * i):
                panel([(-0.28, 0), (0.28, 0), (0.0, 0.86)], -0.04, 0.08, GOLD, 0.02)
                ball(0, 0, 0.9, 0.1, PLATINUM, sides=14)
        for i, stone in enumerate(("ruby", "sapphire", "ruby")):
            with standing(-0.36 + 0.36 * i, -0.78 + 0.12 * abs(i - 1), 0.13):
                gem(0, 0, 0, 0.1, stone, count=8)


def fortune_10():
    """A chip as blue as they come."""
    _block("#f4f0e8 gloss", 1.3, 0.34, GOLD)
    with standing(0, 0, 1.42):
        cyl(0, 0, -0.17, 1.05, 0.34, "#1f5fd8 gloss", edge=0.06, sides=56)
        for i in range(8):
            with at(turn=45 * i):
                box(0.9, 0, -0.18, 0.33, 0.34, 0.36, PLATINUM, 0.03)
        ring(0, 0, 0.17, 0.66, 0.05, GOLD)
        cyl(0, 0, 0.12, 0.6, 0.08, "#123f9a gloss", edge=0.02, sides=40)
        prism(star(5, 0.46, 0.2), 0.16, 0.1, GOLD, 0.03)


def fortune_1():
    """The world in gold, with a flag on top."""
    _round_foot("#24272d gloss", 0.7, 0.26)
    lathe(0, 0, 0.24, [(0, 0), (0.34, 0), (0.1, 0.2), (0.12, 0.34), (0, 0.34)], GOLD)
    ball(0, 0, 1.28, 0.78, "#2f7fd6 polish")
    for turn, up, w, h in ((20, 0.3, 0.8, 0.62), (-50, -0.2, 0.6, 0.8), (110, 0.2, 0.9, 0.7), (-14, -0.5, 0.5, 0.4),
                           (-80, 0.4, 0.6, 0.5)):
        with at(0, 0, 1.28, turn=turn, tilt=-math.degrees(math.asin(up))):
            puff(0, -0.67, 0, w * 0.8, 0.3, h * 0.8, GOLD, 1, 1)
    with at(0, 0, 1.28, roll=-22):
        ring(0, 0, 0, 0.94, 0.05, GOLD, True)
    cyl(0, 0, 2.0, 0.04, 0.72, GOLD, sides=12)
    panel([(0.03, 2.32), (0.6, 2.5), (0.03, 2.7)], -0.03, 0.06, "#d8303a gloss", 0.01)
