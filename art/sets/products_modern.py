"""The goods of the market, each one plain to tell at the size of a thumbnail."""
import math

import things
from forms import at, ball, box, cross, curve, cyl, disc, heart, lathe, panel, prism, puff, ring, rounded, star, tube
from parts import (BLUE, BROWN, CREAM, DARK, GOLD, GREEN, ORANGE, PINK, PURPLE, RED, SILVER, SKY, SLATE, TEAL, WHITE,
                   WOOD, YELLOW, barrel)
from parts import car as toy_car
from stage import frame_sprite

FOLDER = "products_modern"


def frame(key):
    frame_sprite(384, tilt=22, turn=26, share=(0.93, 0.93), foot=None)


# Farm and mine


def cotton():
    """Three open bolls on their stem."""
    tube(curve([(0.1, 0, 0), (0, 0, 1.2), (0.1, 0, 2.3)]), 0.08, BROWN)
    for x, z, s in ((-0.75, 1.5, 1.0), (0.85, 1.75, 1.0), (0.05, 2.75, 1.15)):
        tube([(0, 0, z - 0.9), (x, 0, z - 0.3)], 0.07, BROWN)
        for i in range(5):
            a = 2 * math.pi * i / 5
            ball(x + 0.3 * s * math.cos(a), 0.28 * s * math.sin(a), z, 0.36 * s, "#ffffff", sides=18)
            with at(x + 0.42 * s * math.cos(a + 0.6), 0.42 * s * math.sin(a + 0.6), z - 0.28):
                ball(0, 0, 0, 0.14 * s, "#8a6a3f", 1.5, 10)
        ball(x, 0, z + 0.22, 0.4 * s, "#ffffff", sides=18)


def wheat():
    """A bound sheaf."""
    for i in range(15):
        a, r = 2.4 * i, 0.1 + 0.045 * i
        x, y = r * math.cos(a), r * math.sin(a)
        top = (x * 2.3, y * 2.3, 2.6 - 0.03 * i)
        tube([(x * 1.5, y * 1.5, 0), (x * 0.6, y * 0.6, 1.2), top], 0.045, "#d99a26", sides=8)
        for k in range(5):
            for hand in (-1, 1):
                puff(top[0] + 0.09 * hand, top[1], top[2] + 0.05 + 0.17 * k, 0.2, 0.18, 0.27, "#f6c23c", 1, 1, 12)
    ring(0, 0, 1.2, 0.48, 0.12, RED)


def corn():
    """Two ears in their husks."""
    for x, turn, up in ((-0.45, -14, 0), (0.55, 16, -0.2)):
        with at(x, -0.2 * x, up, roll=turn):
            lathe(0, 0, 0.3, [(0, 0), (0.4, 0.1), (0.48, 0.8), (0.4, 1.7), (0.2, 2.3), (0, 2.45)], "#f2b822", 24)
            for row in range(11):
                for i in range(12):
                    z = 0.55 + 0.18 * row
                    r = 0.47 - 0.1 * max(0, z - 1.1) ** 1.6
                    a = 2 * math.pi * (i + 0.5 * (row % 2)) / 12
                    ball(r * math.cos(a), r * math.sin(a), z, 0.115, "#ffd23c", sides=8)
            for turn_ in (60, 180, 300):
                with at(turn=turn_):
                    with at(0, -0.36, 0.55, tilt=16):
                        puff(0, 0, 0.25, 0.72, 0.16, 1.7, "#6fb844", 1, 1)


def milk():
    """A glass bottle of milk."""
    lathe(0, 0, 0, [(0, 0), (0.62, 0), (0.7, 0.1), (0.7, 1.45), (0.36, 2.1), (0.34, 2.5), (0, 2.5)], "#fbfaf4 gloss")
    lathe(0, 0, 2.4, [(0, 0), (0.42, 0), (0.42, 0.3), (0, 0.3)], BLUE)
    cyl(0, 0, 0.5, 0.72, 0.7, SKY, edge=0.01)
    with at(0, -0.72, 0.52, scale=0.3):
        panel([(0, 0.2), (0.55, 0.9), (0.4, 1.5), (0, 2.0), (-0.4, 1.5), (-0.55, 0.9)], -0.2, 0.3, WHITE, 0.1)


def cocoa():
    """A split pod with its beans."""
    with at(0, 0.2, 0.95, roll=80, turn=-15):
        lathe(0, 0, -1.4, [(0, 0), (0.3, 0.15), (0.75, 0.8), (0.85, 1.4), (0.72, 2.1), (0.25, 2.7), (0, 2.8)],
              "#b5602a", 9)
    for i in range(9):
        with at(-1.1 + 0.27 * i, -0.95 + 0.12 * math.sin(i * 2), 0.2 + 0.16 * (i % 2), turn=40 * i):
            puff(0, 0, 0, 0.55, 0.34, 0.3, "#6b3a20", 1, 1)
    with at(-0.1, -0.62, 0.95, turn=-15):
        puff(0, 0, 0, 1.9, 0.3, 1.0, "#f3e3c8", 1, 1)
        for i in range(5):
            puff(-0.64 + 0.32 * i, -0.14, 0.08 * (i % 2), 0.34, 0.24, 0.5, "#7a4526", 1, 1)


def coffee_beans():
    """A heap of roasted beans."""
    places = [(0, 0, 0.25), (0.7, 0.1, 0.25), (-0.7, 0.1, 0.25), (0.35, -0.6, 0.25), (-0.35, -0.6, 0.25),
              (0.35, 0.65, 0.25),
              (-0.35, 0.65, 0.25), (0.3, 0.05, 0.72), (-0.3, 0.1, 0.72), (0, -0.4, 0.7), (0, -0.05, 1.15)]
    for i, (x, y, z) in enumerate(places):
        with at(x, y, z, turn=47 * i, tilt=25 + 10 * (i % 3)):
            puff(0, 0, 0, 0.9, 0.62, 0.5, ("#6f3d1f", "#5b3119", "#7d4726")[i % 3], 1, 1)
            tube(curve([(-0.42, 0, 0.1), (-0.15, 0.05, 0.25), (0.15, -0.05, 0.25), (0.42, 0, 0.1)]), 0.045, "#33190c")


def livestock():
    """A spotted cow, seen from the side."""
    with at(0, 0, 0, turn=8):
        puff(0, 0, 1.35, 2.3, 1.05, 1.15, WHITE, 0.7, 0.7)
        for x, y, z, w in ((0.5, -0.42, 1.55, 0.75), (-0.45, -0.44, 1.2, 0.6), (0.1, 0, 1.85, 0.8)):
            puff(x, y, z, w, 0.32, 0.55, "#3b3534", 1, 1)
        puff(-1.35, -0.1, 1.85, 0.75, 0.68, 0.8, WHITE, 0.8, 0.8)
        puff(-1.62, -0.14, 1.62, 0.45, 0.62, 0.45, PINK, 0.8, 0.8)
        for hand in (-1, 1):
            puff(-1.2, hand * 0.48 - 0.1, 2.05, 0.22, 0.42, 0.2, "#3b3534", 1, 1)
            lathe(-1.28, hand * 0.25 - 0.1, 2.16, [(0, 0), (0.09, 0), (0, 0.34)], CREAM, 10)
            ball(-1.68, hand * 0.2 - 0.12, 1.98, 0.06, DARK, sides=10)
            for x in (-0.75, 0.75):
                cyl(x, hand * 0.32, 0.12, 0.17, 0.9, WHITE, sides=16)
                cyl(x, hand * 0.32, 0, 0.18, 0.2, "#3b3534", sides=16)
        puff(0.55, 0, 0.85, 0.6, 0.5, 0.35, PINK, 1, 1)
        tube(curve([(1.1, 0, 1.6), (1.4, 0, 1.3), (1.35, 0, 0.75)]), 0.06, WHITE)
        ball(1.35, 0, 0.68, 0.12, "#3b3534", sides=10)


def timber():
    """A stack of logs."""
    for x, z in ((-1.0, 0.5), (0, 0.5), (1.0, 0.5), (-0.5, 1.36), (0.5, 1.36), (0, 2.22)):
        with at(x, 0, z):
            panel(disc(0.48, 24), -1.3, 2.6, "#8a5a34", 0.06)
            panel(disc(0.4, 24), -1.34, 0.2, "#efcf9a", 0.02)
            ring(0, -1.34, 0, 0.25, 0.03, "#c8985c", True, sides=6)
            ring(0, -1.34, 0, 0.11, 0.03, "#c8985c", True, sides=6)


def iron_ore():
    """Chunks of red rock with a metal gleam."""
    for i, (x, y, z, r) in enumerate(((-0.7, 0.1, 0.6, 0.85), (0.75, 0.2, 0.55, 0.75), (0.1, -0.75, 0.42, 0.6),
                                      (0.05, 0.15, 1.35, 0.7))):
        with at(x, y, z, turn=50 * i, tilt=20 * i):
            lathe(0, 0, -r * 0.8, [(0, 0), (r * 0.7, r * 0.1), (r, r * 0.7), (r * 0.8, r * 1.3), (r * 0.3, r * 1.6),
                                   (0, r * 1.6)],
                  ("#9c4f38", "#87452f", "#ad5c41", "#95503a")[i], 6)
            for k in range(3):
                with at(turn=120 * k + 20):
                    puff(r * 0.72, 0, 0.1 * k, 0.3, 0.34, 0.28, SILVER, 0.7, 0.7, 16)


def crude_oil():
    """A black barrel with a drop on it."""
    barrel(0, 0, 0, 0.95, 2.5, "#2f3540")
    cyl(0, 0, 2.46, 0.86, 0.08, SLATE, edge=0.02)
    cyl(0.45, -0.2, 2.5, 0.14, 0.12, ORANGE, sides=16)
    with at(0, -1.0, 0.6):
        panel([(0, 1.3), (0.2, 0.95), (0.42, 0.55), (0.42, 0.25), (0.25, 0.02), (0, -0.05), (-0.25, 0.02),
               (-0.42, 0.25),
               (-0.42, 0.55), (-0.2, 0.95)], -0.06, 0.3, ORANGE, 0.06)


# Materials


def fabric():
    """Bolts of cloth in three colours."""
    for x, z, paint in ((-0.62, 0.6, PINK), (0.62, 0.6, TEAL), (0, 1.66, YELLOW)):
        with at(x, 0, z):
            panel(disc(0.6), -1.2, 2.4, paint, 0.08)
            panel(disc(0.2), -1.28, 2.56, "#d9b58a", 0.02)
            path = [((0.24 + 0.032 * i) * math.cos(0.6 * i), -1.22,
                     (0.24 + 0.032 * i) * math.sin(0.6 * i)) for i in range(11)]
            tube(path, 0.025, WHITE, sides=6)
    with at(0.6, -0.2, 0):
        box(0.9, 0, 0, 1.3, 2.2, 0.1, TEAL, 0.04)


def leather():
    """A rolled hide, tied with a cord."""
    with at(0, 0, 0.62):
        panel(disc(0.62), -1.4, 2.8, "#a5602f", 0.1)
        path = [((0.08 + 0.045 * i) * math.cos(0.55 * i), -1.42,
                 (0.08 + 0.045 * i) * math.sin(0.55 * i)) for i in range(12)]
        tube(path, 0.035, "#6b3a1a", sides=6)
        for y in (-0.7, 0.7):
            with at(0, y, 0):
                ring(0, 0, 0, 0.64, 0.06, CREAM, True)
    prism([(0.2, -1.3), (1.7, -1.0), (2.1, -0.2), (1.8, 0.6), (2.0, 1.2), (0.2, 1.3)], 0, 0.12, "#b8713b", 0.05)


def flour():
    """A paper sack with an ear of wheat."""
    puff(0, 0, 1.05, 1.9, 1.2, 2.2, "#f3e6cd", 0.35, 0.45)
    box(0, 0, 2.0, 1.5, 0.4, 0.5, "#e9d6b4", 0.1)
    box(0, 0, 2.15, 1.56, 0.46, 0.14, RED, 0.03)
    with at(0, -0.62, 0.55):
        tube([(0, 0, 0), (0, 0, 1.0)], 0.04, "#d99a26")
        for k in range(4):
            for hand in (-1, 1):
                with at(0.14 * hand, 0, 0.4 + 0.2 * k, roll=hand * 30):
                    puff(0, 0, 0, 0.16, 0.12, 0.3, "#f0b428", 1, 1, 16)


def steel():
    """Three girders."""
    outline = [(-0.5, 0), (0.5, 0), (0.5, 0.2), (0.12, 0.2), (0.12, 0.8), (0.5, 0.8), (0.5, 1.0), (-0.5, 1.0),
               (-0.5, 0.8),
               (-0.12, 0.8), (-0.12, 0.2), (-0.5, 0.2)]
    for x, z, paint in ((-0.62, 0, "#8fa3b5"), (0.62, 0, "#8fa3b5"), (0, 1.08, "#a9bccb")):
        panel(outline, -1.5, 3.0, f"{paint} metal", 0.04, x=x, z=z)


def plastic():
    """A tub of bright pellets."""
    lathe(0, 0, 0, [(0, 0), (0.95, 0), (1.2, 1.2), (1.28, 1.25), (1.28, 1.38), (1.1, 1.38), (1.05, 1.1), (0, 1.1)],
          BLUE)
    paints = (RED, YELLOW, "#58c4f0", GREEN, WHITE, PINK)
    for i in range(40):
        r, a = 0.98 * math.sqrt(i / 40), 2.4 * i
        ball(r * math.cos(a), r * math.sin(a), 1.32 + 0.5 * (1 - r), 0.19, f"{paints[i % 6]} gloss", sides=12)


def chemicals():
    """A canister with a warning of acid."""
    puff(0, 0, 1.05, 1.7, 1.1, 2.1, "#f5b52c", 0.22, 0.25)
    cyl(0.42, 0, 1.95, 0.26, 0.35, DARK)
    tube(curve([(-0.6, 0, 1.95), (-0.55, 0, 2.3), (-0.1, 0, 2.3), (0.0, 0, 1.98)]), 0.11, "#f5b52c")
    with at(0, -0.56, 1.0, roll=45):
        box(0, 0, -0.42, 0.84, 0.08, 0.84, WHITE, 0.03)
    with at(0, -0.63, 0.66, scale=0.3):
        things.flask(GREEN)


def paper():
    """A ream with its top sheets askew."""
    box(0, 0, 0, 2.1, 2.7, 0.85, "#f4f6f8", 0.03)
    for i in range(5):
        box(0, 0, 0.1 + 0.15 * i, 2.12, 2.72, 0.03, "#c9d2da", 0.0)
    box(0, 0, 0.01, 2.16, 0.7, 0.86, BLUE, 0.03)
    for i, turn in enumerate((8, -6, 14)):
        with at(0.05 * i, 0, 0.9 + 0.07 * i, turn=turn):
            box(0, 0, 0, 2.0, 2.6, 0.045, "#ffffff", 0.01)


def chips():
    """A chip on its green board."""
    with at(0, 0, 0.1, tilt=18):
        box(0, 0, 0, 2.9, 2.5, 0.18, "#1f8a5b", 0.06)
        for i in range(5):
            for hand in (-1, 1):
                box(-0.56 + 0.28 * i, hand * 0.85, 0.16, 0.13, 0.4, 0.12, GOLD, 0.02)
                box(hand * 0.85, -0.56 + 0.28 * i, 0.16, 0.4, 0.13, 0.12, GOLD, 0.02)
        box(0, 0, 0.16, 1.5, 1.5, 0.3, "#2b313a", 0.06)
        box(0, 0, 0.44, 0.9, 0.9, 0.06, SILVER, 0.03)
        for x, y, paint in ((-1.2, -1.0, BLUE), (1.2, 1.0, BLUE), (1.2, -1.0, ORANGE), (-1.2, 0.95, ORANGE)):
            cyl(x, y, 0.16, 0.16, 0.4, paint, sides=18)


def engine():
    """A block with cylinders, belt and exhaust."""
    box(0, 0, 0.3, 2.2, 1.4, 1.2, "#8a98a6 metal", 0.1)
    box(0, 0, 1.5, 2.0, 0.9, 0.45, RED, 0.1)
    for i in range(4):
        cyl(-0.72 + 0.48 * i, 0, 1.92, 0.13, 0.22, DARK, sides=16)
        tube(curve([(-0.72 + 0.48 * i, -0.68, 1.2), (-0.72 + 0.48 * i, -1.0, 1.0), (-0.6 + 0.4 * i, -1.05, 0.5)]),
             0.13, SILVER)
    tube([(-0.95, -1.05, 0.45), (1.0, -1.05, 0.45)], 0.16, SILVER)
    with at(-1.2, 0, 0.8, turn=90):
        for x, z, r in ((0, 0, 0.42), (0.42, 0.75, 0.26), (-0.42, 0.75, 0.26)):
            panel(disc(r), -0.08, 0.2, DARK, 0.03, x=x, z=z)
            panel(disc(r * 0.5), -0.14, 0.32, ORANGE, 0.02, x=x, z=z)
    box(0, 0, 0, 2.0, 1.1, 0.32, DARK, 0.08)


# Food


def bread():
    """A crusty loaf with four cuts."""
    with at(turn=-14):
        puff(0, 0, 0.7, 3.1, 1.5, 1.5, "#c9823a", 0.75, 0.7)
        puff(0, 0, 0.3, 2.9, 1.36, 0.6, "#e0a45a", 0.6, 0.7)
        for i in range(4):
            x = -0.99 + 0.66 * i
            with at(x, -0.12, 1.4 - 0.13 * x * x, turn=24, tilt=10):
                puff(0, 0, 0, 0.3, 1.1, 0.2, "#f7e0ae", 1, 1)


def cheese():
    """A wedge with holes."""
    wedge = [(-1.5, 0.0), (1.2, -0.95), (1.4, 0.0), (1.2, 0.95)]
    prism(wedge, 0, 1.35, "#f8c43a", 0.08)
    prism([(1.2, -0.95), (1.42, 0.0), (1.2, 0.95), (1.28, 0.98), (1.52, 0), (1.28, -0.98)], 0, 1.35, RED, 0.02)
    for x, z, r in ((0.7, 0.85, 0.24), (-0.15, 0.45, 0.2), (0.35, 0.3, 0.13), (-0.65, 0.95, 0.14)):
        y = -0.95 * (x + 1.5) / 2.7
        with at(x, y, z, turn=-19):
            panel(disc(r, 20), -0.015, 0.1, "#d99a1c", 0.01)
    for x, y, r in ((0.6, 0.1, 0.24), (-0.3, 0.05, 0.15), (0.95, -0.45, 0.13)):
        cyl(x, y, 1.3, r, 0.07, "#d99a1c", edge=0.01, sides=20)


def chocolate():
    """A bar, half out of its wrapper."""
    with at(0, 0, 1.5, tilt=-8, roll=12):
        for i in range(3):
            for k in range(5):
                with at(-0.62 + 0.62 * i, 0, -1.2 + 0.6 * k):
                    panel(rounded(0.58, 0.56, 0.06), -0.2, 0.4, "#6b3a20 gloss", 0.07)
                    panel(rounded(0.36, 0.34, 0.05), -0.25, 0.1, "#7d4828 gloss", 0.04)
        box(0, 0, -1.6, 2.0, 0.52, 1.7, PURPLE, 0.05)
        box(0, 0, -0.02, 2.02, 0.5, 0.24, "#e9edf0 metal", 0.05)
        box(0, -0.02, -1.1, 2.02, 0.52, 0.5, GOLD, 0.02)


def _can(paint, band, mark):
    lathe(0, 0, 0, [(0, 0.06), (0.62, 0.0), (0.78, 0.2), (0.78, 2.2), (0.64, 2.45), (0.6, 2.45), (0.58, 2.38),
                    (0, 2.38)],
          f"{paint} gloss")
    cyl(0, 0, 2.33, 0.6, 0.06, SILVER, edge=0.01)
    cyl(0, 0, 0.95, 0.795, 0.5, band, edge=0.01)
    with at(0, -0.2, 2.42):
        ring(0, 0, 0, 0.14, 0.04, SILVER)
    with at(0, -0.82, 0.72, scale=0.48):
        mark()


def soda():
    """A red bottle of fizz with a straw."""
    lathe(0, 0, 0, [(0, 0.05), (0.5, 0), (0.66, 0.15), (0.6, 0.75), (0.68, 1.35), (0.42, 2.1), (0.24, 2.5),
                    (0.24, 2.8), (0, 2.8)],
          "#a82a22 gloss")
    cyl(0, 0, 0.62, 0.665, 0.62, WHITE, edge=0.02)
    cyl(0, 0, 2.72, 0.3, 0.24, YELLOW, sides=20)
    with at(0, -0.64, 0.66, scale=0.27):
        panel(star(5, 0.95, 0.42), -0.2, 0.3, RED, 0.05, z=0.95)


def coffee():
    """A paper cup with its lid and sleeve."""
    lathe(0, 0, 0, [(0, 0), (0.62, 0), (0.88, 2.0), (0, 2.0)], WHITE)
    lathe(0, 0, 0.62, [(0, 0), (0.72, 0), (0.83, 0.85), (0, 0.85)], "#b07a46")
    lathe(0, 0, 1.95, [(0, 0), (0.96, 0), (0.96, 0.16), (0.84, 0.2), (0.78, 0.42), (0, 0.42)], "#5a3422")
    with at(0, -0.78, 0.82, scale=(0.22, 0.22, 0.22)):
        puff(0, 0, 1.0, 1.3, 0.3, 1.8, "#5a3422", 1, 1)


def pasta():
    """A bundle of spaghetti, tied, with a red tomato."""
    for i in range(60):
        r, a = 0.5 * math.sqrt(i / 60), 2.4 * i
        x, y = r * math.cos(a), r * math.sin(a)
        tube([(x * 1.5, y * 1.5, 0), (x * 0.85, y * 0.85, 1.35), (x * 1.6, y * 1.6, 2.9)], 0.055, "#f5cf62", sides=6)
    cyl(0, 0, 1.2, 0.5, 0.34, RED, edge=0.05)
    with at(1.05, -0.75, 0):
        puff(0, 0, 0.42, 0.98, 0.98, 0.82, f"{RED} gloss", 0.9, 1)
        for i in range(5):
            with at(0, 0, 0.83, turn=72 * i):
                puff(0.17, 0, 0, 0.34, 0.13, 0.07, GREEN, 1, 1)


def _carton(w, d, h, paint, band=None):
    box(0, 0, 0, w, d, h, paint, 0.05)
    if band:
        box(0, -0.01, h * 0.08, w + 0.02, d + 0.02, h * 0.16, band, 0.02)


def cereal():
    """A box with a bowl of hoops."""
    with at(-0.35, 0.4, 0, turn=-6):
        _carton(1.9, 0.7, 2.7, ORANGE, YELLOW)
        panel(disc(0.66), -0.42, 0.1, WHITE, 0.02, z=1.65)
        for i in range(6):
            a = 2 * math.pi * i / 6
            ring(0.36 * math.cos(a), -0.46, 1.65 + 0.36 * math.sin(a), 0.13, 0.06, "#d98a2e", True)
    with at(0.75, -0.85, 0):
        lathe(0, 0, 0, [(0, 0), (0.4, 0), (0.85, 0.6), (0.78, 0.62), (0.7, 0.5), (0, 0.5)], BLUE)
        cyl(0, 0, 0.45, 0.74, 0.06, "#fffdf6", edge=0.01)
        for i in range(9):
            r, a = 0.2 + 0.05 * i, 2.4 * i
            ring(r * math.cos(a), r * math.sin(a), 0.56, 0.1, 0.055, ("#e79a34", RED, GREEN)[i % 3])


def biscuits():
    """A pile of biscuits with chocolate drops."""
    for i in range(4):
        with at(0.1 * math.sin(i * 2), 0.06 * math.cos(i * 3), 0.42 * i, turn=25 * i):
            cyl(0, 0, 0, 1.2, 0.36, "#dba05a", edge=0.14)
            for k in range(9):
                a = 2.4 * k
                r = 0.32 * math.sqrt(k)
                ball(r * math.cos(a), r * math.sin(a), 0.35, 0.14, "#5a3019", 0.8, 12)
    with at(1.35, -0.75, 0.68, roll=62):
        cyl(0, 0, -0.15, 0.85, 0.3, "#dba05a", edge=0.12)
        for k in range(7):
            ball(0.27 * math.sqrt(k) * math.cos(2.4 * k), 0.27 * math.sqrt(k) * math.sin(2.4 * k), -0.16, 0.12,
                 "#5a3019", 0.8, 12)


def icecream():
    """A cone with three scoops."""
    lathe(0, 0, 0, [(0, 0), (0.12, 0.02), (0.72, 1.75), (0.78, 1.78), (0.78, 1.95), (0, 1.95)], "#dfa050", 28)
    for i in range(5):
        for hand in (-1, 1):
            path = [((0.16 + 0.115 * k) * math.cos(hand * 0.32 * k + 1.26 * i),
                     (0.16 + 0.115 * k) * math.sin(hand * 0.32 * k + 1.26 * i),
                     0.1 + 0.34 * k) for k in range(6)]
            tube(path, 0.03, "#b87a30", sides=6)
    for x, y, z, paint in ((-0.38, 0, 2.2, PINK), (0.4, 0.05, 2.2, "#fff3d6"), (0.0, -0.05, 2.85, "#7a4a2e")):
        ball(x, y, z, 0.58, paint)
    ball(0.05, -0.05, 3.5, 0.17, RED, sides=16)


def yoghurt():
    """A pot with its lid peeled back and a strawberry."""
    lathe(0, 0, 0, [(0, 0), (0.7, 0), (0.95, 1.5), (1.05, 1.52), (1.05, 1.64), (0.92, 1.64), (0.88, 1.5), (0, 1.5)],
          WHITE)
    lathe(0, 0, 0.25, [(0, 0), (0.755, 0), (0.9, 0.9), (0, 0.9)], PINK)
    puff(0, 0, 1.56, 1.7, 1.7, 0.4, "#fff7f4", 1, 1)
    with at(0, 1.0, 1.64, tilt=62):
        cyl(0, 0.95, 0, 1.04, 0.05, "#dfe5ea metal", edge=0.01)
    with at(0.1, -0.1, 1.75):
        lathe(0, 0, 0, [(0, 0), (0.2, 0.08), (0.42, 0.5), (0.34, 0.75), (0, 0.82)], f"{RED} gloss", 24)
        for i in range(5):
            with at(0, 0, 0.82, turn=72 * i):
                puff(0.16, 0, 0, 0.34, 0.14, 0.07, GREEN, 1, 1)


def energy_drink():
    """A slim dark can with a flash."""
    with at(scale=(0.85, 0.85, 1.12)):
        _can("#1f2a3c", "#35c46a", lambda: things.bolt("#f7e03c"))


def petfood():
    """A bowl with a bone and a full dish."""
    lathe(0, 0, 0, [(0, 0), (1.5, 0), (1.2, 0.9), (1.08, 0.9), (1.0, 0.65), (0, 0.65)], RED)
    for i in range(34):
        r, a = 0.95 * math.sqrt(i / 34), 2.4 * i
        ball(r * math.cos(a), r * math.sin(a), 0.78 + 0.42 * (1 - r), 0.2, ("#9a5f34", "#b5763f")[i % 2], sides=10)
    with at(0.05, -0.2, 1.55, roll=-18):
        tube([(-0.6, 0, 0), (0.6, 0, 0)], 0.15, CREAM)
        for hand in (-1, 1):
            for z in (-0.15, 0.15):
                ball(0.66 * hand, 0, z, 0.2, CREAM, sides=16)
    with at(0, -1.32, 0.12, tilt=-18, scale=0.36):
        ball(0, 0, 0.55, 0.45, WHITE, 0.85, 16)
        for x, z in ((-0.5, 1.0), (-0.18, 1.3), (0.18, 1.3), (0.5, 1.0)):
            ball(x, 0, z, 0.19, WHITE, 1.2, 12)


# Health


def medicine():
    """A brown bottle with a green cross and a spoon of pills."""
    lathe(0, 0, 0, [(0, 0), (0.74, 0), (0.82, 0.1), (0.82, 1.6), (0.45, 1.95), (0.42, 2.2), (0, 2.2)], "#a85b24 gloss")
    cyl(0, 0, 2.1, 0.54, 0.45, WHITE)
    cyl(0, 0, 0.35, 0.835, 1.0, WHITE, edge=0.02)
    panel(cross(0.36, 0.13), -0.92, 0.14, GREEN, 0.02, z=0.85)
    with at(1.2, -0.6, -0.3, scale=0.45, turn=20):
        things.pill(GREEN, WHITE)


def vitamins():
    """An orange jar before a slice of orange."""
    cyl(0, 0, 0, 0.85, 1.8, f"{ORANGE} gloss", edge=0.14)
    cyl(0, 0, 1.78, 0.72, 0.5, WHITE)
    cyl(0, 0, 0.4, 0.865, 0.95, "#fff4d8", edge=0.02)
    with at(0.15, -1.05, 0.72, roll=10):
        panel(disc(0.72), -0.1, 0.22, ORANGE, 0.05)
        panel(disc(0.62), -0.14, 0.1, "#ffe3a8", 0.01)
        for i in range(8):
            with at(roll=45 * i):
                panel([(0.06, 0.09), (0.2, 0.55), (-0.2, 0.55), (-0.06, 0.09)], -0.18, 0.1, "#ff9d2e", 0.03)


def painkillers():
    """A blister of white tablets beside its box."""
    with at(0.3, 0.4, 0):
        _carton(2.1, 0.6, 1.5, WHITE, RED)
        panel(disc(0.34), -0.36, 0.08, RED, 0.02, z=0.9, x=-0.5)
        panel(disc(0.2), -0.4, 0.08, WHITE, 0.02, z=0.9, x=-0.5)
        box(0.4, -0.31, 0.95, 0.8, 0.06, 0.16, RED, 0.02)
    with at(-0.15, -0.6, 0.05, tilt=38, turn=-8):
        box(0, 0.35, 0, 2.3, 1.1, 0.08, "#c9d2da metal", 0.03)
        for i in range(4):
            for k in range(2):
                ball(-0.8 + 0.53 * i, 0.1 + 0.5 * k, 0.08, 0.2, WHITE, 0.7, 16)


def first_aid():
    """A red case with a white cross."""
    box(0, 0, 0, 2.7, 1.1, 1.85, RED, 0.2)
    box(0, 0, 0.95, 2.72, 1.12, 0.08, "#a8231c", 0.02)
    panel(disc(0.66), -0.62, 0.14, WHITE, 0.03, z=0.92)
    panel(cross(0.44, 0.15), -0.7, 0.14, RED, 0.02, z=0.92)
    tube(curve([(-0.5, 0, 1.8), (-0.45, 0, 2.2), (0.45, 0, 2.2), (0.5, 0, 1.8)]), 0.11, DARK)


def supplements():
    """A black tub with a dumb-bell and a scoop."""
    cyl(0, 0, 0, 1.1, 1.95, "#2c3340", edge=0.12)
    cyl(0, 0, 1.92, 1.14, 0.5, f"{YELLOW} gloss", edge=0.08)
    cyl(0, 0, 0.35, 1.115, 1.2, YELLOW, edge=0.02)
    with at(0, -1.2, 0.5, scale=0.5):
        things.dumbbell(DARK)


def skincare():
    """A jar of cream and a pump bottle."""
    with at(-0.45, 0.25, 0):
        lathe(0, 0, 0, [(0, 0), (0.55, 0), (0.6, 0.1), (0.6, 1.7), (0.2, 1.9), (0.2, 2.05), (0, 2.05)], "#f6c9d2 gloss")
        cyl(0, 0, 2.0, 0.1, 0.35, GOLD, sides=14)
        box(-0.16, -0.05, 2.3, 0.62, 0.26, 0.17, GOLD, 0.05)
        cyl(0, 0, 0.55, 0.615, 0.6, WHITE, edge=0.01)
    with at(0.7, -0.5, 0):
        cyl(0, 0, 0, 0.7, 0.6, "#fbe9ec", edge=0.12)
        lathe(0, 0, 0.56, [(0, 0), (0.6, 0), (0.52, 0.18), (0.25, 0.26), (0.05, 0.5), (0, 0.5)], "#ffffff")
    with at(1.35, 0.25, 0.6, roll=58):
        cyl(0, 0, 0, 0.7, 0.16, GOLD)


def toothpaste():
    """A tube with a stripe of paste on a brush."""
    with at(0, 0.35, 0.52, roll=-8):
        with at(roll=90):
            lathe(0, 0, -1.5, [(0, 0), (0.3, 0), (0.3, 0.35), (0.55, 0.45), (0.56, 1.6)], "#ffffff gloss", 24)
        panel([(0.1, -0.56), (1.7, -0.5), (1.7, 0.5), (0.1, 0.56)], -0.34, 0.68, "#39b5e6 gloss", 0.22)
        box(1.75, 0, -0.55, 0.2, 0.3, 1.1, WHITE, 0.04)
        with at(-1.35, 0, 0, roll=90):
            cyl(0, 0, -0.35, 0.34, 0.4, RED)
    with at(-0.1, -0.75, 0.2, roll=-4):
        tube([(-0.4, 0, 0), (1.7, 0, 0)], 0.12, GREEN)
        box(-0.95, 0, -0.1, 1.2, 0.3, 0.2, GREEN, 0.08)
        for i in range(5):
            box(-1.36 + 0.2 * i, 0, 0.08, 0.16, 0.26, 0.34, WHITE, 0.03)
        for i in range(5):
            ball(-1.36 + 0.2 * i, 0, 0.5, 0.17, ("#39b5e6", WHITE)[i % 2], sides=12)


def sunscreen():
    """A yellow bottle with a sun, and dark glasses."""
    puff(0, 0.2, 1.15, 1.5, 0.85, 2.3, "#ffb52e gloss", 0.3, 0.6)
    cyl(0, 0.2, 2.2, 0.34, 0.45, WHITE)
    with at(0, -0.28, 1.3):
        panel(disc(0.34), -0.06, 0.14, RED, 0.03)
        for i in range(8):
            with at(roll=45 * i):
                box(0, 0, 0.42, 0.1, 0.12, 0.2, RED, 0.03)
    with at(0.05, -0.85, 0.32):
        for hand in (-1, 1):
            panel(rounded(0.78, 0.55, 0.2), -0.05, 0.14, "#27303c gloss", 0.04, x=0.46 * hand)
            tube([(0.84 * hand, 0.05, 0.12), (0.9 * hand, 0.8, 0.1)], 0.05, DARK)
        tube([(-0.15, 0, 0.08), (0.15, 0, 0.08)], 0.05, DARK)


def antibiotics():
    """A strip of red and yellow capsules."""
    with at(0, 0, 1.2, tilt=-22):
        box(0, 0, -1.25, 2.2, 0.1, 2.6, "#c5ced6 metal", 0.05)
        for i in range(2):
            for k in range(4):
                with at(-0.52 + 1.04 * i, -0.12, -0.9 + 0.62 * k, roll=90):
                    for hand, paint in ((0, RED), (180, YELLOW)):
                        with at(roll=hand):
                            lathe(0, 0, 0, [(0, 0), (0.21, 0), (0.21, 0.22), (0.15, 0.36), (0, 0.42)],
                                  f"{paint} gloss", 20)


def vaccine():
    """A vial and a syringe."""
    with at(-0.65, 0.2, 0):
        cyl(0, 0, 0, 0.52, 1.3, "#9fe0ee gloss", edge=0.1)
        cyl(0, 0, 1.28, 0.36, 0.26, SILVER)
        cyl(0, 0, 1.5, 0.4, 0.3, BLUE)
        cyl(0, 0, 0.35, 0.535, 0.55, WHITE, edge=0.01)
    with at(0.65, -0.2, 1.45, roll=24):
        cyl(0, 0, -0.8, 0.3, 1.6, "#e6f4f8 gloss")
        cyl(0, 0, -0.75, 0.31, 0.85, TEAL, edge=0.03)
        cyl(0, 0, 0.75, 0.46, 0.12, WHITE)
        cyl(0, 0, 0.8, 0.1, 0.7, WHITE, sides=14)
        cyl(0, 0, 1.45, 0.36, 0.12, WHITE)
        cyl(0, 0, -1.6, 0.045, 0.85, SILVER, sides=8)
        for z in (-0.4, -0.1, 0.2, 0.5):
            box(0, -0.3, z, 0.24, 0.06, 0.05, DARK, 0.0)


# Apparel


def _shirt(paint, long=False, z=0.0):
    """A shirt laid out flat and upright."""
    sleeve = -0.95 if long else 0.65
    outline = [(-0.78, -1.3), (0.78, -1.3), (0.78, 0.5), (1.1, sleeve), (1.62, sleeve + 0.22), (1.22, 1.28),
               (0.45, 1.5), (0.2, 1.28),
               (-0.2, 1.28), (-0.45, 1.5), (-1.22, 1.28), (-1.62, sleeve + 0.22), (-1.1, sleeve), (-0.78, 0.5)]
    panel(outline, -0.2, 0.4, paint, 0.12, z=z)


def tshirt():
    """A blue T-shirt with a star."""
    _shirt(BLUE, z=1.4)
    ring(0, -0.1, 2.82, 0.3, 0.08, WHITE, True, part=(180, 360))
    panel(star(5, 0.45, 0.2), -0.28, 0.12, YELLOW, 0.03, z=1.75)


def jeans():
    """A pair of jeans."""
    outline = [(-0.8, 2.9), (0.8, 2.9), (1.0, 0), (0.22, 0), (0.02, 1.75), (-0.02, 1.75), (-0.22, 0), (-1.0, 0)]
    panel(outline, -0.25, 0.5, "#2f5fa8", 0.1)
    box(0, -0.02, 2.68, 1.72, 0.54, 0.26, "#254b86", 0.05)
    for hand in (-1, 1):
        box(0.6 * hand, -0.02, 0.0, 0.84, 0.56, 0.26, "#7fa6d8", 0.06)
        tube(curve([(0.8 * hand, -0.28, 2.3), (0.5 * hand, -0.29, 2.2), (0.4 * hand, -0.28, 2.65)]), 0.025, YELLOW,
             sides=6)
        box(0.5 * hand, -0.04, 2.66, 0.12, 0.56, 0.3, "#e0a53a", 0.02)
    panel(disc(0.08), -0.34, 0.1, GOLD, 0.01, z=2.8)


def _shoe(paint, sole, lace):
    """One shoe, its toe to the left."""
    turns = [math.radians(t) for t in range(-90, 91, 18)]
    outline = [(-1.45 + 0.5 * (1 - math.cos(a)), 0.46 * math.sin(a)) for a in turns]
    prism([(x, y) for x, y in reversed(outline)] + [(1.0, -0.38), (1.12, 0), (1.0, 0.38)], 0, 0.24, sole, 0.08)
    puff(-0.42, 0, 0.46, 1.9, 0.86, 0.78, paint, 0.8, 0.75)
    with at(0.5, 0, 0.72, roll=-6):
        puff(0, 0, 0, 1.08, 0.84, 1.24, paint, 0.5, 0.8)
        puff(0.04, 0, 0.52, 0.78, 0.58, 0.32, "#2a2220", 0.8, 0.9)
    for i in range(3):
        with at(-0.5 + 0.24 * i, 0, 0.84 + 0.11 * i, roll=-24):
            box(0, 0, 0, 0.1, 0.62, 0.09, lace, 0.03)


def shoes():
    """A pair of leather shoes."""
    for x, y in ((0.2, -0.58), (-0.25, 0.58)):
        with at(x, y, 0):
            _shoe("#8a4a25 gloss", "#35241a", "#f0d9b5")


def trainers():
    """A pair of sports shoes."""
    for x, y in ((0.2, -0.58), (-0.25, 0.58)):
        with at(x, y, 0):
            _shoe("#f24f4a", WHITE, WHITE)
            for i in range(3):
                tube([(-0.1 + 0.26 * i, -0.43, 0.3), (0.12 + 0.26 * i, -0.44, 0.78)], 0.05, WHITE)


def jacket():
    """A leather jacket on a hanger."""
    _shirt("#3a3f4a", True, 1.4)
    panel([(-0.3, 2.8), (0.3, 2.8), (0.06, 1.9), (-0.06, 1.9)], -0.28, 0.2, WHITE, 0.02)
    for hand in (-1, 1):
        panel([(0.08 * hand, 1.95), (0.62 * hand, 2.45), (0.42 * hand, 2.9), (0.28 * hand, 2.85)], -0.34, 0.16,
              "#505866", 0.04)
        box(0.45 * hand, -0.2, 0.75, 0.4, 0.12, 0.08, SILVER, 0.02)
    tube([(0, -0.24, 0.15), (0, -0.24, 1.95)], 0.045, SILVER)
    tube(curve([(0, 0, 2.7), (0, 0, 3.15), (0.2, 0, 3.32), (0.28, 0, 3.1)]), 0.06, GOLD)


def dress():
    """A red evening dress."""
    lathe(0, 0, 0, [(0, 0), (1.25, 0), (1.15, 0.3), (0.38, 1.75), (0.5, 2.2), (0.46, 2.55), (0, 2.55)], "#d93a55")
    cyl(0, 0, 1.68, 0.42, 0.2, GOLD, 0.42, 0.04)
    for hand in (-1, 1):
        tube(curve([(0.32 * hand, -0.2, 2.5), (0.3 * hand, -0.05, 2.9), (0.26 * hand, 0.2, 2.5)]), 0.06, "#d93a55")
    for i in range(10):
        with at(turn=36 * i):
            tube([(0.4, 0, 1.7), (1.2, 0, 0.12)], 0.045, "#ef6a80", sides=8)


def suit():
    """A navy suit with a tie."""
    _shirt("#2a3f6b", True, 1.4)
    panel([(-0.34, 2.85), (0.34, 2.85), (0.05, 1.3), (-0.05, 1.3)], -0.26, 0.16, WHITE, 0.02)
    panel([(-0.1, 2.72), (0.1, 2.72), (0.14, 1.75), (0, 1.5), (-0.14, 1.75)], -0.34, 0.14, RED, 0.02)
    for hand in (-1, 1):
        panel([(0.04 * hand, 1.3), (0.6 * hand, 2.3), (0.44 * hand, 2.45), (0.5 * hand, 2.9), (0.3 * hand, 2.9)],
              -0.34, 0.16, "#38528a", 0.04)
    for z in (0.55, 0.95):
        panel(disc(0.07, 14), -0.26, 0.1, GOLD, 0.01, z=z)
    box(0.52, -0.2, 1.75, 0.32, 0.1, 0.16, WHITE, 0.02)


def handbag():
    """A handbag with a gold clasp."""
    panel([(-1.2, 0), (1.2, 0), (0.95, 1.5), (-0.95, 1.5)], -0.45, 0.9, "#d0567f gloss", 0.2)
    panel([(-0.98, 1.5), (0.98, 1.5), (0.8, 0.85), (-0.8, 0.85)], -0.54, 0.2, "#b8436a gloss", 0.07)
    panel(disc(0.16), -0.64, 0.14, GOLD, 0.03, z=0.92)
    for y in (-0.25, 0.25):
        tube(curve([(-0.55, y, 1.45), (-0.5, y, 2.1), (0, y, 2.4), (0.5, y, 2.1), (0.55, y, 1.45)]), 0.09, "#b8436a")
    for hand in (-1, 1):
        ring(0.55 * hand, -0.25, 1.5, 0.13, 0.05, GOLD, True)


def _watch(strap, body, shown):
    with at(0, 0, 1.6):
        for hand in (-1, 1):
            panel([(-0.42, 0.6 * hand), (0.42, 0.6 * hand), (0.34, 1.6 * hand), (-0.34, 1.6 * hand)], -0.1, 0.22,
                  strap, 0.06)
            for i in range(3):
                panel(disc(0.05, 10), -0.13, 0.05, DARK, 0.0, z=hand * (0.95 + 0.2 * i))
        body()
        shown()


def watch_sport():
    """A round watch with hands and a steel rim."""
    def body():
        panel(disc(0.92), -0.3, 0.5, SILVER, 0.1)
        panel(disc(0.78), -0.36, 0.2, "#1f3d63", 0.02)
        box(1.0, -0.05, -0.12, 0.2, 0.2, 0.24, SILVER, 0.05)

    def shown():
        for i in range(12):
            with at(0, -0.37, 0, roll=30 * i):
                box(0, 0, 0.56, 0.07, 0.06, 0.14, WHITE, 0.0)
        tube([(0, -0.41, 0), (0.32, -0.41, 0.25)], 0.05, WHITE)
        tube([(0, -0.41, 0), (-0.2, -0.41, 0.52)], 0.04, WHITE)
        tube([(0, -0.43, 0), (-0.1, -0.43, -0.5)], 0.025, RED)
    _watch(ORANGE, body, shown)


def smartwatch():
    """A square watch that counts heartbeats."""
    def body():
        panel(rounded(1.6, 1.8, 0.42), -0.3, 0.5, "#2b313a gloss", 0.12)
        panel(rounded(1.34, 1.54, 0.3), -0.34, 0.12, "#10141a gloss", 0.02)

    def shown():
        panel(heart(0.3), -0.37, 0.06, "#ff4f6a glow", 0.0, z=0.28)
        path = [(-0.52, -0.3), (-0.25, -0.3), (-0.12, -0.08), (0.05, -0.52), (0.18, -0.3), (0.52, -0.3)]
        tube([(x, -0.36, z) for x, z in path], 0.05, "#5ff0c0 glow")
    _watch("#e9edf1", body, shown)


# Household


def detergent():
    """A jug of detergent with a measuring cap."""
    panel([(-0.95, 0), (0.95, 0), (1.0, 1.5), (0.55, 2.1), (-0.35, 2.1), (-0.95, 1.6)], -0.45, 0.9, "#2f8fe0 gloss",
          0.22)
    panel(rounded(0.34, 0.8, 0.15), -0.5, 1.0, "#e9f3fa", 0.04, x=0.62, z=1.25)
    cyl(-0.1, 0, 2.05, 0.42, 0.5, f"{ORANGE} gloss")
    panel(rounded(1.3, 0.9, 0.2), -0.5, 0.12, WHITE, 0.03, x=-0.15, z=0.75)
    for x, z, r in ((-0.35, 0.65, 0.22), (0.02, 0.85, 0.16), (0.15, 0.55, 0.11)):
        panel(disc(r), -0.56, 0.1, SKY, 0.02, x=x, z=z)


def paper_towel():
    """A roll with its first sheet hanging down."""
    with at(0, 0, 0):
        cyl(0, 0, 0, 0.95, 2.5, "#fbfbf8", edge=0.05)
        cyl(0, 0, 2.47, 0.34, 0.06, "#b98a58", edge=0.01)
        cyl(0, 0, 2.5, 0.24, 0.05, DARK, edge=0.0)
        box(0.62, -0.88, 0, 1.3, 0.1, 2.5, "#fbfbf8", 0.03)
        for i in range(3):
            for k in range(5):
                ball(0.25 + 0.4 * i, -0.95, 0.3 + 0.47 * k, 0.07, SKY, sides=10)
        for k in range(5):
            for a in (190, 215, 240):
                ball(0.95 * math.cos(math.radians(a)), 0.95 * math.sin(math.radians(a)), 0.3 + 0.47 * k, 0.07, SKY,
                     sides=10)


def furniture():
    """An armchair."""
    for x in (-0.95, 0.95):
        for y in (-0.75, 0.75):
            cyl(x, y, 0, 0.1, 0.35, BROWN, sides=12)
    box(0, 0, 0.28, 2.3, 2.0, 0.55, "#2f9f96", 0.18)
    box(0, -0.15, 0.75, 1.5, 1.7, 0.42, "#3fbcb0", 0.2)
    with at(0, 0.75, 0.6, tilt=-8):
        box(0, 0, 0, 2.1, 0.55, 1.75, "#2f9f96", 0.26)
    for x in (-1.05, 1.05):
        box(x, -0.08, 0.4, 0.45, 1.9, 0.98, "#2f9f96", 0.22)
    with at(0.1, 0.28, 1.55, tilt=-14, roll=10):
        puff(0, 0, 0, 0.95, 0.35, 0.9, YELLOW, 0.6, 0.6)


def soap():
    """A bar of soap with bubbles."""
    with at(turn=-10):
        puff(0, 0, 0.5, 2.5, 1.6, 1.0, "#f59ab8 gloss", 0.5, 0.6)
        puff(0, 0, 0.97, 1.5, 0.85, 0.14, "#fbc0d2 gloss", 1, 0.8)
    for x, y, z, r in ((-0.8, -0.3, 1.35, 0.38), (-0.2, 0.1, 1.5, 0.52), (0.55, -0.2, 1.28, 0.32),
                       (0.2, -0.1, 2.15, 0.24), (1.25, -0.7, 0.4, 0.34)):
        ball(x, y, z, r, "#e3f6fd gloss")
        ball(x - r * 0.35, y - r * 0.65, z + r * 0.5, r * 0.18, "#ffffff", sides=10)


def shampoo():
    """A tall pump bottle in green."""
    puff(0, 0, 1.15, 1.5, 0.95, 2.3, "#49b774 gloss", 0.25, 0.5)
    cyl(0, 0, 2.2, 0.3, 0.22, WHITE)
    cyl(0, 0, 2.4, 0.09, 0.3, WHITE, sides=12)
    box(-0.22, 0, 2.66, 0.86, 0.3, 0.2, WHITE, 0.07)
    panel(rounded(0.95, 1.2, 0.2), -0.53, 0.12, WHITE, 0.03, z=1.15)
    with at(0, -0.6, 0.72, scale=0.42):
        things.leaf("#49b774")


def mattress():
    """A thick mattress with a pillow."""
    with at(turn=-14):
        box(0, 0, 0, 2.5, 3.4, 0.75, "#f7f8fa", 0.2)
        box(0, 0, 0.26, 2.54, 3.44, 0.2, "#5a8fd0", 0.06)
        for i in range(3):
            for k in range(4):
                ball(-0.75 + 0.75 * i, -1.25 + 0.72 * k, 0.75, 0.07, "#a9c4e6", sides=10)
        puff(0, 1.1, 0.98, 1.8, 0.95, 0.5, "#9fc4f0", 0.6, 0.6)


def cookware():
    """A red pot with its lid, and a pan."""
    with at(0, 0.3, 0):
        lathe(0, 0, 0, [(0, 0), (0.95, 0), (1.05, 0.12), (1.08, 1.15), (0, 1.15)], f"{RED} gloss")
        lathe(0, 0, 1.14, [(0, 0), (1.14, 0), (1.1, 0.12), (0.6, 0.32), (0, 0.4)], f"{RED} gloss")
        ball(0, 0, 1.66, 0.17, DARK, sides=16)
        for hand in (-1, 1):
            ring(1.15 * hand, 0, 0.95, 0.24, 0.08, DARK)
    with at(0.1, -1.25, 0.02):
        lathe(0, 0, 0, [(0, 0), (0.72, 0), (0.9, 0.3), (0.82, 0.3), (0.68, 0.08), (0, 0.08)], DARK)
        tube([(0.85, 0, 0.25), (2.0, 0, 0.42)], 0.1, WOOD)


def toys():
    """A teddy bear and a building block."""
    fur, snout = "#c58a4c", "#f0d2a4"
    puff(0, 0, 0.75, 1.4, 1.1, 1.4, fur, 0.9, 1)
    puff(0, -0.42, 0.72, 0.85, 0.4, 0.9, snout, 1, 1)
    ball(0, 0, 1.85, 0.66, fur)
    puff(0, -0.55, 1.7, 0.55, 0.35, 0.42, snout, 1, 1)
    ball(0, -0.74, 1.79, 0.09, DARK, sides=12)
    for hand in (-1, 1):
        ball(0.5 * hand, 0, 2.35, 0.26, fur, sides=20)
        ball(0.5 * hand, -0.17, 2.35, 0.15, snout, sides=16)
        ball(0.24 * hand, -0.6, 1.98, 0.075, DARK, sides=12)
        puff(0.78 * hand, -0.2, 0.98, 0.42, 0.45, 0.85, fur, 1, 1)
        puff(0.45 * hand, -0.65, 0.25, 0.5, 0.8, 0.5, fur, 1, 1)
        ball(0.45 * hand, -1.0, 0.27, 0.17, snout, sides=14)
    with at(0, -0.5, 1.3):
        for hand in (-1, 1):
            puff(0.2 * hand, 0, 0, 0.34, 0.14, 0.26, RED, 0.8, 0.8)
    with at(1.35, -0.5, 0, turn=20):
        box(0, 0, 0, 0.75, 0.75, 0.75, BLUE, 0.06)
        panel(star(5, 0.27, 0.12), -0.42, 0.1, YELLOW, 0.01, z=0.37)


# Electronics


def tv():
    """A flat television with a landscape."""
    box(0, 0, 0, 1.4, 0.7, 0.1, DARK, 0.04)
    box(0, 0.05, 0.05, 0.3, 0.2, 0.4, DARK, 0.04)
    box(0, 0, 0.38, 3.5, 0.2, 2.1, "#252a32", 0.06)
    box(0, -0.07, 0.5, 3.3, 0.1, 1.86, "#57c2f2 glow", 0.02)
    panel([(-1.64, 0), (1.64, 0), (1.64, 0.5), (0.9, 0.95), (0.1, 0.45), (-0.7, 1.05), (-1.64, 0.4)], -0.15, 0.06,
          "#5fc45a glow", 0.0, z=0.52)
    panel(disc(0.25), -0.14, 0.04, "#ffd94a glow", 0.0, x=1.0, z=1.85)


def phone():
    """A phone with a page of bright tiles."""
    with at(0, 0, 1.6, roll=9):
        panel(rounded(1.65, 3.2, 0.3), -0.12, 0.24, "#2b303a gloss", 0.07)
        panel(rounded(1.46, 3.0, 0.22), -0.15, 0.08, "#3b6fe0 glow", 0.01)
        for i, paint in enumerate((RED, YELLOW, GREEN, WHITE, PINK, ORANGE, TEAL, PURPLE, SKY, RED, GREEN, YELLOW)):
            panel(rounded(0.34, 0.34, 0.09), -0.21, 0.1, f"{paint} glow", 0.02, x=-0.44 + 0.44 * (i % 3),
                  z=0.95 - 0.5 * (i // 3))
        box(0, -0.17, -1.35, 0.6, 0.06, 0.07, WHITE, 0.01)


def laptop():
    """An open laptop."""
    with at(0, 0, 0, turn=-6):
        box(0, -0.2, 0, 3.0, 2.0, 0.16, "#c4ccd4 metal", 0.06)
        for row in range(4):
            for i in range(10):
                box(-1.22 + 0.27 * i, -0.55 + 0.25 * row, 0.14, 0.22, 0.19, 0.05, DARK, 0.02)
        box(0, -0.95, 0.14, 0.85, 0.4, 0.03, "#aab4bd", 0.01)
        with at(0, 0.78, 0.12, tilt=-14):
            box(0, 0, 0, 3.0, 0.12, 1.95, "#c4ccd4 metal", 0.05)
            box(0, -0.05, 0.12, 2.8, 0.08, 1.74, "#2f62c9 glow", 0.02)
            for i, (h, paint) in enumerate(((0.4, YELLOW), (0.7, ORANGE), (0.55, PINK), (1.0, GREEN), (1.25, SKY))):
                box(-0.9 + 0.45 * i, -0.1, 0.28, 0.3, 0.06, h, f"{paint} glow", 0.02)


def tablet():
    """A tablet with a pen and a drawing."""
    with at(0, 0, 1.3, tilt=-12):
        panel(rounded(2.9, 2.2, 0.22), -0.1, 0.2, "#dfe4e9 metal", 0.06)
        panel(rounded(2.62, 1.92, 0.1), -0.13, 0.08, "#fdf6e6 glow", 0.01)
        tube(curve([(-0.95, -0.18, -0.3), (-0.5, -0.18, 0.5), (0, -0.18, -0.3), (0.45, -0.18, 0.45),
                    (0.95, -0.18, 0.0)]), 0.07, f"{PURPLE} glow")
        panel(disc(0.2), -0.19, 0.06, f"{ORANGE} glow", 0.0, x=-0.8, z=0.55)
    with at(1.35, -0.75, 0.1, roll=70, turn=18):
        cyl(0, 0, -1.0, 0.09, 1.7, WHITE, sides=16)
        lathe(0, 0, -1.25, [(0, 0), (0.09, 0.25), (0, 0.25)], DARK, 16)


def console():
    """A games console with its pad."""
    with at(-0.25, 0.45, 0):
        box(0, 0, 0.1, 2.8, 1.5, 0.6, "#f2f4f7 gloss", 0.16)
        box(0, -0.02, 0.34, 2.82, 1.54, 0.12, "#2b303a", 0.03)
        box(-0.7, -0.76, 0.36, 0.9, 0.06, 0.06, "#3fb4ff glow", 0.01)
        panel(disc(0.1, 16), -0.82, 0.08, "#3fb4ff glow", 0.01, x=1.0, z=0.4)
    with at(0.35, -0.95, -0.1, scale=0.92):
        with at(0, 0, 0.1, tilt=-30):
            things.gamepad("#2f62c9")


def gaming_pc():
    """A tower with coloured fans and a glass side."""
    box(0, 0, 0.1, 1.5, 2.1, 2.9, "#262b34", 0.08)
    for z, paint in ((0.55, "#ff4fa0 glow"), (1.45, "#a060ff glow"), (2.35, "#3fd0ff glow")):
        ring(0, -1.06, z + 0.05, 0.36, 0.06, paint, True)
        for i in range(5):
            with at(0, -1.05, z + 0.05, roll=72 * i):
                box(0.02, 0, 0.08, 0.13, 0.05, 0.22, "#5b6470", 0.03)
    with at(0.76, 0, 0, turn=90):
        box(0, 0, 0.35, 1.8, 0.05, 2.4, "#3a2f63 glass", 0.02)
        box(0.1, -0.05, 0.75, 1.4, 0.08, 0.34, "#ff4fa0 glow", 0.04)
        box(-0.3, -0.05, 1.6, 0.5, 0.08, 0.5, "#3fd0ff glow", 0.04)
        for i in range(3):
            box(0.3 + 0.17 * i, -0.05, 1.4, 0.09, 0.08, 0.95, "#ffd23c glow", 0.02)
    for x in (-0.5, 0.5):
        box(x, 0, 0, 0.3, 1.9, 0.12, SLATE, 0.03)


def handheld():
    """A handheld console with yellow and purple sides."""
    with at(0, 0, 0.95, tilt=-14):
        panel(rounded(2.2, 1.7, 0.08), -0.15, 0.3, "#2b303a", 0.05)
        panel(rounded(1.95, 1.35, 0.06), -0.19, 0.08, "#8fe06a glow", 0.01)
        panel([(-0.95, -0.65), (0.95, -0.65), (0.95, -0.3), (0.3, -0.3), (0.3, -0.05), (-0.3, -0.05), (-0.3, -0.35),
               (-0.95, -0.35)], -0.23, 0.06, "#c9773a glow", 0.0)
        panel(disc(0.15), -0.23, 0.05, f"{RED} glow", 0.0, x=0, z=0.18)
        for hand, paint in ((-1, YELLOW), (1, PURPLE)):
            with at(1.42 * hand, 0, 0):
                panel(rounded(0.68, 1.74, 0.3), -0.19, 0.38, f"{paint} gloss", 0.08)
                panel(disc(0.17), -0.32, 0.2, DARK, 0.04, z=0.4 * -hand)
                for x, z in ((0, 0.15), (0, -0.15), (0.15, 0), (-0.15, 0)):
                    panel(disc(0.07, 12), -0.26, 0.1, DARK, 0.01, x=x, z=z + 0.35 * hand)


def headphones():
    """Headphones, standing."""
    path = [(1.05 * math.cos(math.radians(a)), 0, 1.35 + 1.15 * math.sin(math.radians(a))) for a in range(-8, 189, 8)]
    tube(path, 0.15, DARK)
    tube([(x * 0.92, y, 1.35 + (z - 1.35) * 0.93) for x, y, z in path[7:-7]], 0.14, RED)
    for hand in (-1, 1):
        with at(1.0 * hand, 0, 0.9, turn=90):
            panel(disc(0.62), -0.2, 0.4, f"{RED} gloss", 0.12)
            panel(disc(0.4), -0.28, 0.56, "#e9edf0 metal", 0.04)
        with at(0.76 * hand, 0, 0.9, turn=90):
            panel(disc(0.56), -0.15, 0.3, DARK, 0.12)


def camera():
    """A camera with a large lens."""
    box(0, 0, 0, 2.7, 0.95, 1.7, "#2b303a", 0.14)
    box(0, 0, 1.25, 2.72, 0.97, 0.4, "#c9d1d8 metal", 0.1)
    box(0, 0, 1.6, 0.95, 0.8, 0.4, "#c9d1d8 metal", 0.12)
    panel(disc(0.78), -0.95, 0.6, DARK, 0.06, z=0.82, x=0.1)
    panel(disc(0.62), -1.15, 0.5, "#454d59", 0.05, z=0.82, x=0.1)
    panel(disc(0.46), -1.18, 0.1, "#4a7fd0 glass", 0.02, z=0.82, x=0.1)
    panel(disc(0.14), -1.22, 0.06, "#bfe0ff glow", 0.01, z=1.0, x=-0.06)
    cyl(0.95, 0, 1.62, 0.2, 0.16, RED, sides=18)
    box(-0.95, -0.44, 1.32, 0.4, 0.1, 0.2, "#ffe9a0 glow", 0.03)


def drone():
    """A drone with four rotors."""
    puff(0, 0, 0.75, 1.3, 1.3, 0.6, "#f4f6f8 gloss", 0.6, 0.8)
    for turn in (45, 135, 225, 315):
        with at(turn=turn):
            tube([(0.4, 0, 0.78), (1.55, 0, 0.9)], 0.11, DARK)
            cyl(1.55, 0, 0.75, 0.18, 0.34, ORANGE, sides=18)
            ring(1.55, 0, 1.05, 0.66, 0.05, DARK)
            with at(1.55, 0, 1.1, turn=30):
                puff(0, 0, 0, 1.2, 0.16, 0.06, SILVER, 1, 1)
    for hand in (-1, 1):
        tube([(0.42 * hand, -0.5, 0.5), (0.6 * hand, -0.55, 0), (0.6 * hand, 0.55, 0), (0.42 * hand, 0.5, 0.5)], 0.06,
             DARK)
    ball(0, -0.5, 0.5, 0.24, DARK, sides=20)
    ball(0, -0.68, 0.48, 0.13, "#4a9fe0 glass", sides=16)


def robot_vac():
    """A round robot that cleans."""
    with at(0, 0, 0.12):
        cyl(0, 0, 0, 1.6, 0.55, "#eef1f4", edge=0.14, sides=56)
        cyl(0, 0, 0.5, 1.15, 0.1, "#2b303a gloss", edge=0.04, sides=48)
        cyl(0, -0.0, 0.58, 0.45, 0.2, "#eef1f4", edge=0.06)
        ring(0, 0, 0.6, 0.72, 0.035, "#3fd0a0 glow")
        with at(0, 0, 0.2):
            ring(0, 0, 0, 1.6, 0.1, TEAL, part=(185, 355))
    for hand in (-1, 1):
        with at(1.1 * hand, -1.25, 0.06):
            for i in range(5):
                with at(turn=72 * i):
                    tube([(0, 0, 0), (0.42, 0, 0)], 0.03, ORANGE, sides=6)
    for x, y in ((-0.9, -2.1), (0.1, -2.25), (0.8, -2.05)):
        ball(x, y, 0.08, 0.1, "#b89a78", sides=8)


def ev_battery():
    """A flat pack of cells with a flash."""
    box(0, 0, 0, 2.9, 2.2, 0.55, "#3a4350", 0.1)
    for i in range(4):
        for k in range(3):
            box(-1.02 + 0.68 * i, -0.64 + 0.64 * k, 0.5, 0.58, 0.54, 0.4, GREEN if (i + k) % 2 else "#7fd36a", 0.06)
    for x in (-0.5, 0.5):
        tube(curve([(x, -1.1, 0.3), (x, -1.4, 0.3), (x * 1.3, -1.6, 0.1)]), 0.1, ORANGE)
    with at(0, 0.1, 0.95, scale=0.78):
        things.bolt(YELLOW)


# Vehicles


def _drive(paint, kind, **look):
    with at(turn=-8):
        toy_car(paint, kind, **look)


def car():
    """A family car in red."""
    _drive(RED, "hatch")


def compact():
    """A tiny town car."""
    with at(turn=-8, scale=(1.0, 0.78, 1.06)):
        toy_car("#58c7d8", "hatch")


def sedan():
    """A saloon in blue."""
    _drive(BLUE, "sedan")


def suv():
    """A tall car for rough ground, with a roof rack."""
    _drive("#3f8f56", "suv")
    with at(turn=-8):
        for x in (-0.75, 0.75):
            tube([(x, -0.7, 2.08), (x, 1.6, 2.08)], 0.06, DARK)
        for y in (-0.3, 0.5, 1.3):
            tube([(-0.75, y, 2.1), (0.75, y, 2.1)], 0.05, DARK)


def pickup():
    """A pickup with crates in its bed."""
    _drive("#d9702a", "pickup")
    with at(turn=-8):
        box(0, 1.35, 1.28, 1.7, 1.9, 0.1, DARK, 0.02)
        for x, y, s in ((-0.4, 0.95, 0.75), (0.42, 1.0, 0.65), (0, 1.75, 0.7)):
            box(x, y, 1.34, s, s, s * 0.9, WOOD, 0.04)


def van():
    """A delivery van with a parcel on its side."""
    with at(turn=-8):
        with at(turn=90):
            panel([(-2.4, 0.35), (-2.45, 1.0), (-2.15, 1.25), (-1.55, 2.35), (-1.3, 2.45), (2.3, 2.45), (2.4, 2.3),
                   (2.4, 0.35)], -1.05, 2.1,
                  "#f7f4ec gloss", 0.14)
            panel([(-2.1, 1.32), (-1.58, 2.2), (-1.0, 2.2), (-1.0, 1.32)], -1.08, 2.16, "#27384a glass", 0.03)
            with at(-1.86, 0, 1.78, roll=-29):
                box(0, 0, -0.42, 0.1, 1.75, 0.88, "#27384a glass", 0.03)
            box(0.3, 0, 0.75, 4.25, 2.13, 0.3, ORANGE, 0.02)
            for hand in (-1, 1):
                with at(-2.46, 0.7 * hand, 0.85, turn=-90):
                    panel(disc(0.17, 18), -0.05, 0.1, "#fff6da glow", 0.02)
                for x in (-1.5, 1.45):
                    with at(x, 0.95 * hand, 0.45):
                        panel(disc(0.45, 28), -0.17, 0.34, "#2b2f36", 0.07)
                        panel(disc(0.25, 18), -0.2, 0.4, SILVER, 0.03)
            with at(0.75, -1.08, 1.2, scale=0.42):
                things.parcel()


def motorbike():
    """A motorbike in orange."""
    with at(0, 0, 0, turn=8):
        for x in (-1.15, 1.15):
            with at(x, 0, 0.58):
                panel(disc(0.58, 32), -0.15, 0.3, "#2b2f36", 0.1)
                panel(disc(0.34, 24), -0.17, 0.34, SILVER, 0.03)
                panel(disc(0.12, 14), -0.21, 0.42, ORANGE, 0.02)
        tube([(-1.15, -0.2, 0.6), (-0.72, -0.2, 1.65)], 0.07, SILVER)
        tube([(-1.15, 0.2, 0.6), (-0.72, 0.2, 1.65)], 0.07, SILVER)
        tube([(-0.72, 0, 1.35), (0.2, 0, 0.6), (1.15, 0, 0.58)], 0.11, DARK)
        puff(-0.15, 0, 1.38, 1.05, 0.55, 0.55, f"{ORANGE} gloss", 0.7, 0.8)
        box(0.7, 0, 1.22, 1.1, 0.42, 0.2, DARK, 0.09)
        with at(1.25, 0, 1.36, roll=-24):
            box(0, 0, 0, 0.6, 0.36, 0.14, f"{ORANGE} gloss", 0.05)
        box(-0.05, 0, 0.5, 0.75, 0.5, 0.6, "#8a95a0 metal", 0.1)
        tube([(-0.1, -0.28, 0.45), (0.5, -0.34, 0.42), (1.35, -0.34, 0.62)], 0.11, SILVER)
        tube([(-0.72, -0.5, 1.75), (-0.72, 0.5, 1.75)], 0.07, DARK)
        ball(-0.95, 0, 1.5, 0.22, f"{ORANGE} gloss", sides=18)
        with at(-1.12, 0, 1.5, turn=-90):
            panel(disc(0.16, 18), -0.05, 0.1, "#fff6da glow", 0.02)


def car_luxury():
    """A long dark saloon with gold trim."""
    with at(turn=-8, scale=(1.02, 1.1, 1.0)):
        toy_car("#2d3442", "sedan", trim="#e8b23c metal")
        box(0, -2.42, 0.6, 0.62, 0.14, 0.34, GOLD, 0.04)
        ball(0, -2.2, 1.05, 0.08, GOLD, sides=12)


def coupe():
    """A coupé in purple with a white stripe."""
    _drive("#7a4fd0", "coupe")


def sports():
    """A yellow sports car with black stripes and a spoiler."""
    _drive("#ffc41f", "sports")
    with at(turn=-8):
        box(0, 2.0, 1.12, 2.0, 0.42, 0.08, DARK, 0.03)
        for x in (-0.7, 0.7):
            box(x, 2.0, 0.9, 0.1, 0.2, 0.26, DARK, 0.02)


def exotic():
    """A low green car with a great wing."""
    _drive("#3fbf4a", "hyper", trim=DARK)
    with at(turn=-8):
        box(0, 2.05, 1.28, 2.3, 0.5, 0.09, DARK, 0.03)
        for x in (-0.75, 0.75):
            box(x, 2.05, 0.92, 0.12, 0.3, 0.4, DARK, 0.02)


def hyper():
    """A pearl-white hypercar with lines of blue light."""
    with at(turn=-8, scale=(1.0, 1.08, 0.95)):
        toy_car("#f4f6fa", "hyper", trim="#2f9fff glow")
        for x in (-1.06, 1.06):
            tube([(x, -1.0, 0.5), (x, 1.0, 0.62)], 0.05, "#2fb4ff glow")
        panel([(-0.06, 0), (0.06, 0), (0.06, 0.55), (-0.06, 0.2)], 1.3, 0.9, "#2f62c9", 0.02, z=1.05)
