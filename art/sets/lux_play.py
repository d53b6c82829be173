"""Sport that others won, and machines that nobody else has at home."""
import math

import things
from forms import at, ball, box, curve, cyl, disc, lathe, panel, prism, puff, ring, rounded, soft, star, tube
from creatures import flesh
from parts import DARK, WHITE, tree

from stage import frame_piece, studio
from treasures import BRONZE, COPPER, GOLD, PLATINUM, SATIN_GOLD, SATIN_STEEL, SILVER, STEEL, facing, standing

FOLDER = "luxuries_modern"


def frame(_key):
    studio()
    frame_piece(400, 16, 22)


def _stand(r=0.7, metal=GOLD, h=0.24):
    lathe(0, 0, 0, [(0, 0), (r, 0), (r, 0.08), (r - 0.1, h), (0, h)], "#24272d gloss", 40)
    ring(0, 0, h, r - 0.12, 0.03, metal)


def sport_ball():
    """The ball that crossed the line, or did not."""
    _stand(0.75)
    for i in range(3):
        a = 2 * math.pi * i / 3 + 0.6
        tube([(0.45 * math.cos(a), 0.45 * math.sin(a), 0.2), (0.62 * math.cos(a), 0.62 * math.sin(a), 0.62)], 0.05,
             GOLD)
    with at(0, 0, 1.22, tilt=18, turn=12):
        ball(0, 0, 0, 0.9, "#fbfaf6 gloss", sides=48)
        up = math.atan(0.5)
        spots = [(0, 0, 1), (0, 0, -1)] + [(math.cos(up) * math.cos(a), math.cos(up) * math.sin(a), hand * math.sin(up))
                                          for hand, shift in ((1, 0), (-1, math.pi / 5)) for a in
                                          [2 * math.pi * i / 5 + shift for i in range(5)]]
        for x, y, z in spots:
            with facing(0.86 * x, 0.86 * y, 0.86 * z, (x, y, z)):
                prism(disc(0.31, 5), -0.02, 0.055, "#1d2a5a gloss", 0.02)
                for i in range(5):
                    a = 2 * math.pi * i / 5
                    c, s = math.cos(a), math.sin(a)
                    tube([(0.28 * c, 0.28 * s, -0.01), (0.37 * c, 0.37 * s, -0.048), (0.46 * c, 0.46 * s, -0.09)], 0.014,
                         "#9aa0ac", sides=6)


def sport_jersey():
    """Not washed since the final, behind glass."""
    box(0, 0, 0, 2.7, 0.26, 2.8, "#4a2616 gloss", 0.06)
    box(0, -0.06, 0.16, 2.4, 0.2, 2.48, "#f4ecdc", 0.02)
    shirt = [(-0.62, 0), (0.62, 0), (0.62, 1.25), (0.98, 1.02), (1.14, 1.36), (0.6, 1.78), (0.26, 1.86), (0, 1.72),
             (-0.26, 1.86),
             (-0.6, 1.78), (-1.14, 1.36), (-0.98, 1.02), (-0.62, 1.25)]
    panel(shirt, -0.32, 0.16, "#d8242c", 0.06, z=0.42)
    for x in (-0.38, 0, 0.38):
        panel(rounded(0.17, 1.7 - 0.5 * abs(x), 0.01), -0.335, 0.1, WHITE, 0.01, x=x, z=1.26 - 0.2 * abs(x))
    panel(star(5, 0.2, 0.09), -0.38, 0.1, GOLD, 0.01, x=0.4, z=1.72)
    for i in range(3):
        cyl(-0.3 + 0.3 * i, -0.22, 0.18, 0.1, 0.05, GOLD, sides=20)


def sport_clubs():
    """Fourteen clubs in a bag of cream and green."""
    with at(0, 0, 0.1, roll=10):
        cyl(0, 0, 0, 0.5, 2.0, "#1f6b48 gloss", 0.56)
        for z in (0.12, 1.2, 1.86):
            cyl(0, 0, z, 0.56 + 0.02 * z, 0.2, "#f4ead2 gloss", edge=0.03)
        puff(-0.08, -0.5, 0.7, 0.7, 0.34, 0.82, "#f4ead2 gloss", 0.4, 0.4)
        ball(0.0, -0.68, 0.94, 0.06, GOLD, sides=12)
        tube(curve([(0.52, -0.1, 0.5), (1.0, -0.2, 1.0), (0.58, -0.1, 1.75)]), 0.07, "#8a4f2a")
        for i in range(9):
            a = 2.4 * i
            x, y, h = 0.3 * math.cos(a), 0.3 * math.sin(a), 2.62 + 0.2 * math.sin(1.7 * i)
            tube([(x, y, 1.7), (1.35 * x, 1.35 * y, h)], 0.032, STEEL)
            with at(1.35 * x, 1.35 * y, h, turn=40 * i):
                if i % 3 == 0:
                    puff(-0.14, 0, 0.04, 0.52, 0.36, 0.3, ("#b8142c gloss", "#17181d gloss", "#22386b gloss")[i // 3],
                         0.8, 0.8)
                else:
                    panel([(0.05, -0.08), (-0.36, -0.1), (-0.4, 0.12), (0.05, 0.03)], -0.04, 0.08, PLATINUM, 0.02)


def sport_medal():
    """Bitten once, for the photographers."""
    with standing(0, 0, 1.0):
        for hand in (-1, 1):
            for k, paint in enumerate(("#1f5fd8", "#ffffff", "#d8242c")):
                x0 = 0.12 * (k - 1)
                prism([(x0 - 0.06, 0.85), (x0 + 0.06, 0.85), (x0 + 0.06 + 0.62 * hand, 2.15),
                       (x0 - 0.06 + 0.62 * hand, 2.15)],
                      -0.08 - 0.04 * (hand > 0), 0.05, paint, 0.0)
        ring(0, 0.98, 0, 0.14, 0.05, GOLD)
        lathe(0, 0, -0.1, [(0, 0), (0.92, 0), (0.98, 0.06), (0.96, 0.17), (0.84, 0.2), (0.8, 0.15), (0, 0.15)], GOLD,
              64)
        for hand in (-1, 1):
            for i in range(7):
                a = math.radians(-90 + hand * (26 + 20 * i))
                with at(0.62 * math.cos(a), 0.62 * math.sin(a), 0.05, turn=math.degrees(a) + 90 * hand + 22 * hand):
                    prism([(0.14 * math.cos(t), 0.06 * math.sin(t)) for t in [2 * math.pi * k / 12 for k in range(12)]],
                          0, 0.04,
                          GOLD, 0.012)
        prism(star(5, 0.36, 0.16), 0.04, 0.09, SATIN_GOLD, 0.03)


def sport_sim():
    """A seat, a wheel and three screens: all of the corners."""
    with at(turn=150):
        box(0, 0.2, 0, 2.0, 3.0, 0.16, "#24272d gloss", 0.05)
        with at(0, 0.95, 0.2, tilt=-16):
            puff(0, 0, 0.8, 0.95, 0.34, 1.7, "#d8242c gloss", 0.5, 0.5)
            puff(0, -0.12, 0.8, 0.5, 0.22, 1.5, "#17181d", 0.5, 0.5)
            puff(0, -0.06, 1.72, 0.5, 0.3, 0.36, "#d8242c gloss", 0.6, 0.6)
        puff(0, 0.45, 0.42, 0.95, 1.1, 0.34, "#d8242c gloss", 0.5, 0.5)
        box(0, -0.75, 0.14, 0.2, 0.2, 0.9, STEEL, 0.04)
        with at(0, -0.5, 1.08, tilt=-26):
            ring(0, 0, 0, 0.34, 0.07, "#17181d gloss", True)
            box(0, 0, -0.04, 0.6, 0.06, 0.1, STEEL, 0.02)
            panel(disc(0.1, 20), -0.06, 0.1, "#ffd23e enamel", 0.0)
        for x, turn in ((-1.28, 34), (0, 0), (1.28, -34)):
            with at(x, -1.35 + (0.38 if x else 0), 0.0, turn=turn):
                box(0, 0, 0.95, 1.4, 0.12, 0.95, "#17181d gloss", 0.04)
                box(0, 0.07, 1.02, 1.28, 0.04, 0.82, "#5ab8f0 glow", 0.0)
                if not x:
                    box(0, 0, 0, 0.2, 0.2, 1.0, STEEL, 0.04)


def sport_belt():
    """Nobody has asked whether you won it."""
    with standing(0, 0, 0.95):
        for hand in (-1, 1):
            way = curve([(0.7 * hand, 0, -0.04), (1.4 * hand, 0, -0.12), (1.95 * hand, 0, -0.5)], 8)
            for a, b in zip(way, way[1:]):
                with at((a[0] + b[0]) / 2, 0, (a[2] + b[2]) / 2,
                        roll=math.degrees(math.atan2(a[2] - b[2], b[0] - a[0]))):
                    box(0, 0, -0.06, math.dist(a, b) + 0.03, 0.86, 0.12, "#6b1420 gloss", 0.02)
            cyl(1.28 * hand, 0, -0.06, 0.36, 0.12, GOLD, edge=0.03)
            prism(star(5, 0.24, 0.11), 0.05, 0.06, PLATINUM, 0.01, 1.28 * hand, 0)
        way = [(0.98 * math.cos(a) * (1 + 0.05 * math.cos(8 * a)), 0.9 * math.sin(a) * (1 + 0.05 * math.cos(8 * a)))
               for a in
               [2 * math.pi * i / 80 for i in range(80)]]
        prism(way, -0.02, 0.16, GOLD, 0.05)
        ring(0, 0, 0.14, 0.66, 0.045, PLATINUM)
        cyl(0, 0, 0.1, 0.62, 0.06, "#b8142c gloss", edge=0.01)
        for hand in (-1, 1):
            with at(0.2 * hand, -0.04, 0.17, turn=-hand * 16, scale=(hand, 1, 1)):
                puff(0, 0, 0.04, 0.36, 0.46, 0.2, GOLD, 0.6, 0.6)
                puff(-0.17, -0.08, 0.06, 0.16, 0.26, 0.16, GOLD, 0.8, 0.8)
                box(0, -0.3, -0.02, 0.26, 0.14, 0.14, PLATINUM, 0.03)
        prism([(-0.2, 0), (0.2, 0), (0.28, 0.26), (0.1, 0.12), (0, 0.32), (-0.1, 0.12), (-0.28, 0.26)], 0.12, 0.08,
              GOLD, 0.02, 0,
              0.62)


def sport_bike():
    """It climbed every pass in the Alps."""
    frame_paint = "#ffc92e gloss"
    for x in (-1.05, 1.05):
        with at(x, 0, 0.72):
            ring(0, 0, 0, 0.66, 0.06, "#17181d", True)
            ring(0, 0, 0, 0.59, 0.03, STEEL, True)
            for i in range(14):
                a = 2 * math.pi * i / 14
                tube([(0, 0, 0), (0.58 * math.cos(a), 0, 0.58 * math.sin(a))], 0.008, STEEL, sides=5)
            ball(0, 0, 0, 0.08, STEEL, sides=12)
    hub, seat, head, rear, front = (0.1, 0, 0.62), (0.36, 0, 1.6), (-0.66, 0, 1.52), (1.05, 0, 0.72), (-1.05, 0, 0.72)
    for a, b, r in ((hub, seat, 0.06), (hub, head, 0.07), (seat, head, 0.055), (hub, rear, 0.035), (seat, rear, 0.03)):
        tube([a, b], r, frame_paint)
    tube(curve([head, (-0.78, 0, 1.2), front]), 0.045, "#17181d gloss")
    tube([head, (-0.62, 0, 1.72)], 0.05, STEEL)
    tube([(-0.62, -0.28, 1.72), (-0.62, 0.28, 1.72)], 0.04, "#17181d")
    for hand in (-1, 1):
        tube(curve([(-0.62, 0.28 * hand, 1.72), (-0.92, 0.28 * hand, 1.7), (-0.98, 0.28 * hand, 1.46),
                    (-0.76, 0.28 * hand, 1.4)]),
             0.045, "#17181d")
    tube([seat, (0.4, 0, 1.78)], 0.035, STEEL)
    puff(0.36, 0, 1.83, 0.56, 0.22, 0.12, "#17181d gloss", 0.7, 0.8)
    with at(hub[0], -0.08, hub[2]):
        ring(0, 0, 0, 0.2, 0.03, STEEL, True)
        tube([(0, -0.04, 0), (0.2, -0.06, -0.24)], 0.03, STEEL)
        box(0.2, -0.12, -0.28, 0.2, 0.14, 0.05, "#17181d", 0.01)
    tube([(hub[0], -0.08, hub[2] + 0.2), (1.05, -0.08, 0.82)], 0.014, "#4a4f57")
    tube([(hub[0], -0.08, hub[2] - 0.2), (1.05, -0.08, 0.62)], 0.014, "#4a4f57")


def sport_trophy():
    """The old cup, dented where the captain dropped it."""
    cyl(0, 0, 0, 0.62, 0.5, "#3a2016 gloss")
    for i in range(8):
        a = 2 * math.pi * i / 8
        with at(0.61 * math.cos(a), 0.61 * math.sin(a), 0.26, turn=math.degrees(a) + 90):
            panel(rounded(0.28, 0.3, 0.05), -0.02, 0.05, SILVER, 0.01)
    lathe(0, 0, 0.48, soft([(0, 0), (0.5, 0), (0.16, 0.2), (0.12, 0.5), (0.3, 0.68), (0.66, 1.1), (0.78, 1.75),
                            (0.86, 2.1), (0.8, 2.12),
                            (0.7, 1.7), (0, 1.2)]), SILVER, 56)
    for z, r in ((1.24, 0.42), (2.1, 0.78)):
        ring(0, 0, z, r, 0.045, GOLD)
    for hand in (-1, 1):
        tube(curve([(0.78 * hand, 0, 2.3), (1.25 * hand, 0, 2.36), (1.3 * hand, 0, 1.8), (0.62 * hand, 0, 1.46)]),
             0.075, SILVER)
    ball(-0.2, -0.72, 1.9, 0.14, "#8d959c satin", 0.8, 16)


def sport_vault():
    """One great career in a cabinet, down to the laces."""
    wood = "#6b3418 gloss"
    box(0, 0.3, 0, 2.9, 0.9, 2.7, wood, 0.07)
    box(0, -0.12, 0.2, 2.6, 0.1, 2.3, "#f4dfb0 haze", 0.0)
    for z in (0.16, 0.95, 1.74):
        box(0, -0.3, z, 2.66, 0.42, 0.07, "#8a4a24 gloss", 0.02)
    for i, (metal, s) in enumerate(((GOLD, 0.28), (SILVER, 0.33), (GOLD, 0.36), (BRONZE, 0.3))):
        with at(-0.98 + 0.65 * i, -0.32, 1.8, scale=s):
            things.trophy(metal)
    for i in range(3):
        with standing(-0.85 + 0.42 * i, -0.3, 1.38):
            cyl(0, 0, 0, 0.15, 0.05, (GOLD, SILVER, GOLD)[i], edge=0.015, sides=24)
            prism([(-0.04, 0.14), (0.04, 0.14), (0.12, 0.32), (-0.12, 0.32)], 0, 0.03,
                  ("#d8242c", "#1f5fd8", "#1f9a58")[i], 0.0)
    ball(0.62, -0.34, 1.22, 0.2, "#fbfaf6 gloss", sides=20)
    for k in range(5):
        a = 1.25 * k
        ball(0.62 + 0.13 * math.cos(a), -0.5, 1.22 + 0.13 * math.sin(a), 0.05, DARK, sides=8)
    for x in (-0.5, -0.08):
        with at(x, -0.36, 0.23, scale=0.26, turn=-8):
            flesh([(-1.0, 0, 0.3), (0, 0, 0.44), (0.7, 0, 0.5)], (0.24, 0.34, 0.34), "#ff7a1c gloss")
            flesh([(0.5, 0, 0.5), (0.6, 0, 0.95)], (0.32, 0.3), "#ff7a1c gloss")
    with at(0.75, -0.36, 0.23, scale=0.28):
        things.trophy(GOLD)
    for x in (-1.38, 1.38):
        box(x, -0.5, 0.1, 0.1, 0.1, 2.5, GOLD, 0.03)


def sport_rules():
    """The first rule book, written in a pub."""
    with at(tilt=24):
        box(0, 0.1, 0, 2.6, 1.9, 0.2, "#4a2616 gloss", 0.05)
        for hand in (-1, 1):
            with at(0, 0, 0.22, roll=-5 * hand):
                box(0.62 * hand, 0.1, 0, 1.2, 1.6, 0.1, "#e8d2a0", 0.03)
                box(0.61 * hand, 0.1, 0.09, 1.12, 1.5, 0.07, "#f7e8c4", 0.02)
                for k in range(7):
                    if hand < 0 or k < 3:
                        box(0.6 * hand, 0.68 - 0.17 * k, 0.155, 0.85 - 0.2 * (k % 3 == 2), 0.03, 0.01, "#7a6248", 0.0)
        with at(0.6, -0.22, 0.36):
            ring(0, 0, 0, 0.22, 0.02, "#9a7a50")
        with at(0.9, -0.5, 0.42, turn=38, roll=90):
            cyl(0, 0, -0.5, 0.05, 1.0, "#f0b02e", sides=6)
            lathe(0, 0, 0.5, [(0, 0), (0.05, 0), (0, 0.14)], "#e8c89a", 6)
    with at(-1.05, -0.95, 0.1, turn=-20):
        cyl(0, 0, -0.08, 0.2, 0.26, SILVER)
        box(0.28, 0, 0.02, 0.42, 0.18, 0.14, SILVER, 0.04)
        ring(-0.26, 0, 0.05, 0.08, 0.025, GOLD)


def robot():
    """Folds shirts and has questions about some of them."""
    white, dark = "#f4f6f8 gloss", "#22262e gloss"
    for hand in (-1, 1):
        puff(0.26 * hand, -0.06, 0.09, 0.36, 0.56, 0.2, dark, 0.6, 0.7)
        flesh([(0.26 * hand, 0, 0.2), (0.25 * hand, 0, 0.6), (0.22 * hand, 0, 0.98)], (0.13, 0.16, 0.19), white)
        flesh([(0.58 * hand, 0, 1.82), (0.76 * hand, -0.1, 1.45), (0.52 * hand, -0.55, 1.3)], (0.14, 0.13, 0.1), white)
        ball(0.56 * hand, 0, 1.82, 0.19, dark, sides=20)
        ball(0.48 * hand, -0.62, 1.3, 0.12, dark, sides=16)
    puff(0, 0, 1.5, 1.0, 0.72, 1.1, white, 0.6, 0.7, low=0.8)
    panel(disc(0.17, 28), -0.4, 0.1, "#35d8e8 glow", 0.02, z=1.66)
    cyl(0, 0, 2.0, 0.13, 0.2, dark)
    puff(0, 0, 2.46, 0.96, 0.84, 0.78, white, 0.7, 0.75)
    puff(0, -0.18, 2.45, 0.8, 0.56, 0.5, dark, 0.6, 0.6)
    for x in (-0.17, 0.17):
        panel(disc(0.075, 20, squash=1.3), -0.49, 0.06, "#6ff0ff glow", 0.0, x=x, z=2.5)
    tube(curve([(-0.1, -0.48, 2.33), (0, -0.49, 2.29), (0.1, -0.48, 2.33)]), 0.018, "#6ff0ff glow")
    for k, paint in enumerate(("#f08a5a", "#5a9ae0", "#ffd23e")):
        box(0, -0.72, 1.36 + 0.09 * k, 0.86, 0.56, 0.09, paint, 0.03)


def smart_home():
    """A house that knows that you are cold."""
    white, wood, dark, warm = "#f8f6f0", "#b9804f", "#39434f gloss", "#ffdc96 glow"
    prism(rounded(3.7, 2.9, 0.3), -0.18, 0.18, "#d4d1c8", 0.05)
    prism(rounded(3.5, 2.7, 0.24), 0.0, 0.05, "#7dbb55", 0.02)
    for i in range(4):
        box(-0.12, -1.18 + 0.23 * i, 0.03, 0.5, 0.17, 0.04, "#ece7dc", 0.015)
    # The ground floor: one wide warm window beside a door in wood.
    box(-0.1, 0.25, 0.04, 2.5, 1.5, 0.98, white, 0.03)
    box(-0.1, 0.2, 1.0, 2.72, 1.78, 0.09, dark, 0.02)
    box(-0.86, -0.5, 0.14, 0.86, 0.06, 0.74, dark, 0.02)
    box(-0.86, -0.53, 0.19, 0.76, 0.05, 0.64, warm, 0.0)
    box(-0.86, -0.555, 0.19, 0.03, 0.03, 0.64, dark, 0.0)
    for i in range(9):
        box(-0.28 + 0.075 * i, -0.51, 0.05, 0.055, 0.06, 0.92, (wood, "#a97142", "#c58e5c")[i % 3], 0.01)
    box(-0.1, -0.56, 0.05, 0.4, 0.04, 0.78, "#2f6f78 gloss", 0.02)
    ring(0.0, -0.6, 0.46, 0.05, 0.014, "#59f0ff glow", True, 8)
    box(0.78, -0.5, 0.3, 0.52, 0.06, 0.52, dark, 0.02)
    box(0.78, -0.53, 0.34, 0.44, 0.05, 0.44, warm, 0.0)
    for y in (0.0, 0.55):
        box(1.15, y, 0.3, 0.06, 0.42, 0.52, dark, 0.02)
        box(1.18, y, 0.34, 0.05, 0.34, 0.44, warm, 0.0)
    # The upper floor reaches out over the door.
    box(0.28, 0.12, 1.08, 1.9, 1.42, 0.86, white, 0.03)
    box(0.28, 0.1, 1.93, 2.06, 1.6, 0.08, dark, 0.02)
    box(0.22, -0.6, 1.2, 1.5, 0.06, 0.6, dark, 0.02)
    for x in (-0.27, 0.22, 0.71):
        box(x, -0.63, 1.24, 0.45, 0.05, 0.52, warm if x < 0.5 else "#9fdcf0 glow", 0.0)
    box(1.23, 0.12, 1.2, 0.06, 0.9, 0.6, wood, 0.02)
    for i in range(8):
        box(1.27, -0.27 + 0.111 * i, 1.22, 0.04, 0.06, 0.56, "#d29d6c", 0.008)
    with at(-0.95, 0.2, 1.09):  # a terrace with its own tree
        tube([(-0.08, -0.74, 0), (-0.08, -0.74, 0.25)], 0.014, dark)
        tube([(-0.42, -0.74, 0.25), (0.26, -0.74, 0.25)], 0.014, dark)
        tube([(-0.42, -0.74, 0), (-0.42, -0.74, 0.25)], 0.014, dark)
        cyl(-0.12, -0.2, 0, 0.13, 0.18, "#e7dfd0", 0.15, 0.02, 24)
        ball(-0.12, -0.2, 0.34, 0.22, "#4fa94a", sides=20)
    for row in range(2):  # it lives on the sun
        for i in range(3):
            with at(-0.28 + 0.56 * i, -0.2 + 0.62 * row, 2.05, tilt=17):
                box(0, 0, 0, 0.5, 0.5, 0.035, "#dfe5ea metal", 0.01)
                for a in (-0.12, 0.12):
                    for b in (-0.12, 0.12):
                        box(a, b, 0.03, 0.215, 0.215, 0.012, "#1d4a9c gloss", 0.0)
    with at(1.42, -0.82, 0.05):
        tree(0, 0.1, 0, 0.42, "#5cb346")
    for x, r in ((-1.42, 0.2), (-1.14, 0.15), (0.62, 0.15), (0.9, 0.19)):
        ball(x, -0.72, 0.14, r, "#4fa94a" if r > 0.17 else "#74bd4c", 0.9, 18)
    with at(-1.32, -0.1, 2.0, turn=12):  # and speaks with whatever flies
        for i, r in enumerate((0.17, 0.32, 0.47)):
            ring(0, 0, 0, r, 0.036, ("#18b6cc glow", "#35cfe2 glow", "#6fe2ee glow")[i], True, part=(45, 135))
        ball(0, 0, 0, 0.06, "#18b6cc glow", sides=16)


def datacenter():
    """A hall as cold as the contract."""
    for i in range(4):
        with at(-1.35 + 0.9 * i, 0.18 * (i % 2), 0):
            box(0, 0, 0, 0.82, 1.3, 2.3, "#262b34 gloss", 0.05)
            box(0, -0.64, 0.1, 0.68, 0.05, 2.1, "#12151b", 0.01)
            for k in range(10):
                box(0, -0.67, 0.18 + 0.2 * k, 0.62, 0.05, 0.15, "#3a414d satin", 0.015)
                for m in range(4):
                    if (3 * k + m + 5 * i) % 4:
                        box(-0.2 + 0.09 * m, -0.7, 0.24 + 0.2 * k, 0.05, 0.03, 0.04,
                            ("#35e08a glow", "#35b8ff glow", "#ffb02e glow")[(k + m * i) % 3], 0.0)
    box(0, 0.2, 2.34, 3.6, 0.5, 0.14, "#8fa4b8 satin", 0.04)
    for x in (-1.2, 0, 1.2):
        tube([(x, 0.2, 2.3), (x, 0.2, 2.42)], 0.12, "#35b8ff gloss")


def supercomputer():
    """Could forecast the weather; prefers chess."""
    for i in range(12):
        a = 2 * math.pi * i / 12
        with at(0.95 * math.cos(a), 0.95 * math.sin(a), 0.1, turn=math.degrees(a) + 90):
            box(0, 0, 0, 0.46, 0.5, 2.0, ("#e0463a gloss", "#b82c2a gloss")[i % 2], 0.05)
            for k in range(6):
                box(0, -0.25, 0.3 + 0.27 * k, 0.26, 0.04, 0.07, ("#ffe9a8 glow", "#ffffff glow")[k % 2], 0.0)
    lathe(0, 0, 0, [(0, 0), (1.5, 0), (1.5, 0.3), (1.38, 0.42), (0, 0.42)], "#24272d gloss", 48)
    lathe(0, 0, 2.05, [(0, 0), (1.22, 0), (1.24, 0.1), (1.1, 0.2), (0, 0.2)], "#24272d gloss", 48)
    with at(0, 0, 2.24, scale=0.5):
        lathe(0, 0, 0, soft([(0, 0), (0.62, 0), (0.6, 0.16), (0.28, 0.4), (0.2, 1.0), (0.42, 1.26), (0.36, 1.36),
                             (0.3, 1.62),
                             (0.14, 1.8), (0, 1.82)]), GOLD, 36)
        box(0, 0, 1.8, 0.12, 0.12, 0.5, GOLD, 0.03)
        box(0, 0, 1.98, 0.38, 0.12, 0.12, GOLD, 0.03)


def quantum():
    """Most of the price is the refrigerator."""
    for hand in (-1, 1):
        tube([(1.15 * hand, 0.2, 0), (1.0 * hand, 0.1, 2.75)], 0.08, "#24272d gloss")
    box(0, 0.1, 2.7, 2.4, 1.3, 0.14, "#24272d gloss", 0.05)
    levels = ((2.35, 0.86), (1.9, 0.78), (1.45, 0.68), (1.02, 0.56), (0.62, 0.44))
    for z, r in levels:
        cyl(0, 0, z, r, 0.09, GOLD, edge=0.025, sides=56)
    for (high, r), (low, s) in zip(((2.7, 0.9), *levels), levels):
        for i in range(8):
            a = 2 * math.pi * i / 8
            tube([(0.8 * s * math.cos(a), 0.8 * s * math.sin(a), low),
                  (0.8 * s * math.cos(a), 0.8 * s * math.sin(a), high)], 0.03,
                 (GOLD, COPPER)[i % 2], sides=8)
        for i in range(4):
            a = 2 * math.pi * (i + 0.5) / 4
            tube(curve([(0.4 * s * math.cos(a), 0.4 * s * math.sin(a), high),
                        (0.62 * s * math.cos(a + 0.5), 0.62 * s * math.sin(a + 0.5),
                                                                             (high + low) / 2),
                        (0.4 * s * math.cos(a), 0.4 * s * math.sin(a), low)]), 0.022, PLATINUM, sides=8)
    cyl(0, 0, 0.2, 0.2, 0.44, COPPER)
    box(0, -0.02, 0.06, 0.34, 0.34, 0.2, "#35d8e8 glow", 0.03)


def tech_fusion():
    """A small star in the cellar."""
    box(0, 0, 0, 2.7, 2.0, 0.2, "#5d6b7a", 0.06)
    with at(0, 0, 1.05):
        ring(0, 0, 0, 0.86, 0.3, "#ff6ad0 glow", sides=20)
        ring(0, 0, 0, 0.86, 0.2, "#ffffff glow", sides=16)
        for i in range(14):
            a = 2 * math.pi * i / 14
            with at(0.86 * math.cos(a), 0.86 * math.sin(a), 0, turn=math.degrees(a)):
                ring(0, 0, 0, 0.46, 0.09, (COPPER, STEEL)[i % 2], True)
        cyl(0, 0, -0.9, 0.26, 1.8, SATIN_STEEL)
        for z in (-0.6, -0.2, 0.2, 0.6):
            ring(0, 0, z, 0.27, 0.06, COPPER)
        cyl(0, 0, 0.86, 0.36, 0.12, STEEL)
    for i in range(5):
        a = 2 * math.pi * i / 5 + 0.3
        tube([(1.15 * math.cos(a), 0.9 * math.sin(a), 0.1), (1.15 * math.cos(a), 0.9 * math.sin(a), 0.7)], 0.09,
             "#f6bd2f gloss")
