"""The paintings of the gallery, all of them inventions of our own."""
import math
import random


from forms import at, ball, box, cyl, disc, panel, prism, rounded, tube
from paintings import Canvas
from people import mix
from stage import frame_piece, studio
from treasures import GOLD, SATIN_GOLD, standing

FOLDER = "luxuries_modern"


def frame(_key):
    studio()
    frame_piece(400, 5, -9)


def _hill(left, right, low, high, waves=1.0, shift=0.0, steps=24):
    """The outline of a land that rolls between two edges."""
    top = [(left + (right - left) * i / steps, high + 0.12 * math.sin(waves * 6.28 * i / steps + shift)) for i in
           range(steps + 1)]
    return [(left, low), *[(x, y) for x, y in top], (right, low)]


def art_modern():
    """Three stripes; a fourth was thought too commercial."""
    with Canvas(2.6, 2.1, "#f6efe0", "black") as art:
        for x, paint in ((-0.8, "#e8452c"), (0.02, "#f2b01e"), (0.8, "#1f4fa8")):
            art.lay([(-0.29, -1.2), (0.29, -1.2), (0.27, 1.2), (-0.27, 1.2)], paint, x)
            for k in range(5):
                art.stroke([(x - 0.2 + 0.1 * k, -0.98), (x - 0.21 + 0.1 * k, 1.0)], 0.02, mix(paint, "#ffffff", 0.14))


def art_tiger():
    """A tiger asleep under great leaves."""
    with Canvas(3.2, 1.9, "#123b33", "walnut") as art:
        art.blend(("#0f4a3a", "#1d6b4c", "#e0a24a"), steps=12)
        for i in range(10):
            a = math.radians(18 * i + 8)
            art.lay([(0, 0), (1.4 * math.cos(a - 0.09), 1.2 * math.sin(a - 0.09)),
                     (1.75 * math.cos(a), 1.45 * math.sin(a)),
                     (1.4 * math.cos(a + 0.09), 1.2 * math.sin(a + 0.09))], ("#2f9a5a", "#1d7a48")[i % 2], 0.1, -0.5)
        coat, line = "#f08a24", "#2a1a16"
        art.lay(disc(1.05, 36, squash=0.52), coat, 0.3, -0.42)
        art.lay(disc(0.95, 30, squash=0.3), "#fff0d8", 0.2, -0.78)
        for i in range(7):
            x = -0.2 + 0.2 * i
            art.stroke([(x, 0.08 - 0.1 * abs(i - 2.5) ** 1.2 / 3), (x + 0.06, -0.16), (x - 0.02, -0.42)], 0.1, line,
                       0.15)
        art.stroke([(1.2, -0.6), (0.9, -0.86), (0.2, -0.84), (-0.2, -0.7)], 0.2, coat, 0.8)
        for x in (0.95, 0.65, 0.35, 0.05):
            art.stroke([(x, -0.74), (x - 0.02, -0.93)], 0.07, line)
        art.spot(-0.72, -0.38, 0.46, coat, 0.86)
        for x in (-1.02, -0.42):
            art.spot(x, 0.0, 0.15, coat)
            art.spot(x, 0.0, 0.08, "#5a2f1c")
        art.spot(-0.72, -0.56, 0.27, "#fff0d8", 0.66)
        art.spot(-0.72, -0.46, 0.075, "#5a2f2c", 0.7)
        for hand in (-1, 1):
            art.stroke([(-0.72 + 0.14 * hand, -0.32), (-0.72 + 0.24 * hand, -0.37), (-0.72 + 0.34 * hand, -0.31)], 0.04,
                       line)
            for k in range(3):
                art.stroke([(-0.72 + 0.46 * hand, -0.3 - 0.1 * k), (-0.72 + 0.27 * hand, -0.33 - 0.08 * k)], 0.06, line,
                           0.1)
        for k in (-1, 0, 1):
            art.stroke([(-0.72 + 0.1 * k, 0.02), (-0.72 + 0.07 * k, -0.16)], 0.05, line, 0.2)


def art_riviera():
    """Sea, sun and a sail, painted to settle a bill."""
    with Canvas(2.9, 2.1, "#7fd0ef", "white") as art:
        art.blend(("#ffe9a8", "#ffc98a", "#8fd6f2"), 0.1, 1.1, 9)
        art.spot(0.55, 0.55, 0.2, "#fff6cf")
        art.blend(("#1f9ac0", "#3cc0d6", "#8fe0e0"), -0.7, 0.12, 9)
        for i in range(26):
            x, y = -1.3 + 0.37 * ((i * 5) % 8), -0.6 + 0.026 * i
            art.stroke([(x, y), (x + 0.2, y)], 0.025, "#f4fffb")
        art.lay(_hill(-1.6, -0.2, 0.08, 0.34, 0.6, 1.2), "#7a9ad0")
        for x, y, s in ((0.5, 0.02, 1.0), (1.0, 0.1, 0.5)):
            art.lay([(0, 0.04), (0, 0.62 * s), (0.36 * s, 0.08)], "#ffffff", x, y)
            art.lay([(-0.04, 0.06), (-0.04, 0.5 * s), (-0.24 * s, 0.08)], "#ff8a5a", x, y)
            art.lay([(-0.3 * s, 0.04), (0.4 * s, 0.04), (0.28 * s, -0.07), (-0.2 * s, -0.07)], "#a8432c", x, y)
        art.lay([(-1.6, -1.2), (1.6, -1.2), (1.6, -0.62), (-1.6, -0.8)], "#f2c9a0")
        for i in range(9):
            art.lay([(-0.06, -0.42), (0.06, -0.42), (0.04, 0.0), (-0.04, 0.0)], "#ffffff", -1.35 + 0.34 * i, -0.5)
        art.stroke([(-1.5, -0.5), (1.5, -0.5)], 0.09, "#ffffff")
        art.stroke([(-1.15, -0.9), (-1.08, 0.0), (-0.92, 0.55)], 0.1, "#8a5a34", 0.6)
        for i in range(9):
            a = math.radians(40 * i + 12)
            art.stroke([(-0.92, 0.55), (-0.92 + 0.3 * math.cos(a), 0.62 + 0.24 * math.sin(a)),
                        (-0.92 + 0.58 * math.cos(a), 0.46 + 0.34 * math.sin(a))], 0.12, ("#2f9a4a", "#1f7a3c")[i % 2],
                        0.1)


def art_paris():
    """Umbrellas in the rain, each with a secret."""
    with Canvas(2.7, 2.15, "#8fa3b8", "silver") as art:
        art.blend(("#57677f", "#7f93ab", "#c8cfd6", "#e8d8c0"), steps=14)
        chance = random.Random(5)
        for i in range(8):
            x, h = -1.35 + 0.38 * i, 0.5 + 0.35 * abs(i - 3.6) / 3.6 + chance.uniform(0, 0.15)
            if i in (3, 4):
                continue
            art.lay([(-0.2, -0.35), (0.2, -0.35), (0.2, h - 0.1), (0.12, h), (-0.12, h), (-0.2, h - 0.1)],
                    mix("#6f7f98", "#a08a94", chance.random()), x, 0)
            for k in range(6):
                art.lay(rounded(0.07, 0.1, 0.01), "#ffd98a", x - 0.1 + 0.1 * (k % 3), 0.0 + 0.24 * (k // 3))
        art.lay([(-0.3, -0.35), (-0.1, 0.2), (-0.03, 0.95), (0.03, 0.95), (0.1, 0.2), (0.3, -0.35), (0.14, -0.35),
                 (0, -0.1),
                 (-0.14, -0.35)], "#56647c", 0.08, 0.0)
        art.lay([(-1.5, -1.2), (1.5, -1.2), (1.5, -0.34), (-1.5, -0.34)], "#5f7088")
        for _ in range(70):
            x, y = chance.uniform(-1.3, 1.3), chance.uniform(-1.05, -0.4)
            art.stroke([(x, y), (x + chance.uniform(0.08, 0.3), y)], 0.03,
                       chance.choice(("#ffd98a", "#9fb4cc", "#e88a7a", "#48586f", "#c8d6e4")))
        for x, y, s, paint in ((-0.85, -0.35, 0.8, "#2c3a56"), (0.95, -0.3, 0.85, "#3f6a7a"),
                               (-0.2, -0.5, 1.1, "#d8342c"),
                               (0.5, -0.62, 1.2, "#e8a52a")):
            art.lay([(-0.1 * s, -0.4 * s), (0.1 * s, -0.4 * s), (0.07 * s, 0.12 * s), (-0.07 * s, 0.12 * s)], "#252b38",
                    x, y)
            art.lay([(0.38 * s * math.cos(math.radians(a)), 0.3 * s * math.sin(math.radians(a)))
                     for a in range(0, 181, 15)],
                    paint, x, y + 0.1 * s)


def art_popicon():
    """Nine times the same face; in one of them she winks."""
    with Canvas(2.4, 2.2, "#ffffff", "thin") as art:
        sets = (("#ff4f8a", "#ffe04a", "#22b8d0"), ("#22b8d0", "#ff8a3a", "#ffe04a"), ("#ffe04a", "#3a5fe0", "#ff4f8a"),
                ("#8a4ff0", "#7be05a", "#ffd0a0"), ("#ff8a2a", "#20242c", "#ffe9c8"), ("#3fc06a", "#ff5fb0", "#fff0a0"),
                ("#2a52d8", "#ffc02a", "#ff8f7a"), ("#f03a3a", "#a8f0e8", "#f8d8b8"), ("#18a89a", "#6a2a90", "#ffc8d8"))
        for i, (ground, hair, skin) in enumerate(sets):
            x, y = 0.8 * (i % 3 - 1), 0.733 * (1 - i // 3)
            art.lay(rounded(0.79, 0.723, 0.005), ground, x, y)
            art.spot(x, y + 0.04, 0.28, hair, 1.02)
            art.lay([(-0.28, 0), (0.28, 0), (0.33, -0.26), (-0.33, -0.26)], hair, x, y)
            art.lay([(-0.07, 0), (0.07, 0), (0.12, -0.33), (-0.12, -0.33)], skin, x, y - 0.03)
            art.spot(x, y, 0.185, skin, 1.2)
            art.lay([(-0.2, 0.2), (0.2, 0.2), (0.19, 0.1), (-0.05, 0.14), (-0.2, 0.02)], hair, x, y + 0.02)
            for hand in (-1, 1):
                if i == 5 and hand > 0:
                    art.stroke([(x + 0.04, y + 0.02), (x + 0.13, y + 0.02)], 0.025, "#20242c")
                else:
                    art.spot(x + 0.08 * hand, y + 0.02, 0.035, "#20242c")
            art.spot(x, y - 0.12, 0.065, "#e0203a" if ground != "#f03a3a" else "#8a1030", 0.5)


def art_roses():
    """Roses whose petals took a year."""
    with Canvas(2.3, 2.0, "#3a2a24", "gilt") as art:
        art.blend(("#2a1d1a", "#5a3f30", "#3a2a28"), steps=12)
        art.lay([(-1.3, -1.1), (1.3, -1.1), (1.3, -0.55), (-1.3, -0.62)], "#8a5230")
        art.lay([(-0.2, -0.7), (0.2, -0.7), (0.32, -0.35), (0.2, 0.05), (0.26, 0.15), (-0.26, 0.15), (-0.2, 0.05),
                 (-0.32, -0.35)], "#3f7fb0")
        art.lay([(-0.16, -0.6), (-0.06, -0.6), (-0.12, 0.02), (-0.2, -0.3)], "#9fd0ec")
        for i in range(18):
            a = math.radians(20 * i)
            art.stroke([(0.05 * math.cos(a), 0.3), (0.6 * math.cos(a), 0.45 + 0.38 * math.sin(a))], 0.15,
                       ("#4f7a3a", "#35602f")[i % 2], 0.2)
        for x, y, s, paint in ((-0.42, 0.36, 0.24, "#f08aa0"), (0.42, 0.32, 0.25, "#fff0dc"),
                               (0.0, 0.62, 0.27, "#d8243a"),
                               (-0.02, 0.24, 0.25, "#f6b04a"), (0.72, 0.6, 0.17, "#d8243a"),
                               (-0.74, 0.64, 0.17, "#fff0dc")):
            for k in range(6):
                r = s * (1 - 0.16 * k)
                art.spot(x + 0.03 * math.cos(2.4 * k), y + 0.03 * math.sin(2.4 * k), r,
                         mix(paint, "#5a1020" if k % 2 else "#ffffff", 0.2), 0.95, 9)
        art.dabs(15, (-0.95, -0.92, 0.95, -0.6), ("#d8243a", "#f08aa0", "#fff0dc"), 0.07, 0.3, 4)


def art_swirl():
    """Look at it for a full minute and you will buy it."""
    with Canvas(2.2, 2.0, "#14205a", "black") as art:
        paints = ("#ff5a3a", "#ffc02e", "#fff3d0", "#22b8c8", "#2a52d8", "#8a3fd0")
        for arm in range(6):
            way = []
            for i in range(46):
                t = i / 45
                a = 2 * math.pi * arm / 6 + 5.2 * t ** 0.8
                way.append((1.75 * t * math.cos(a), 1.75 * t * math.sin(a)))
            wide = [0.04 + 0.95 * (i / 45) for i in range(46)]
            for k in range(45):
                (ax, ay), (bx, by) = way[k], way[k + 1]
                far = math.hypot(bx - ax, by - ay)
                nx, ny = (by - ay) / far, (ax - bx) / far
                art.lay([(ax, ay), (bx, by), (bx + nx * wide[k + 1], by + ny * wide[k + 1]), (ax + nx * wide[k],
                                                                                             ay + ny * wide[k])],
                                                                                             paints[arm])
                art.up -= 0.0033
            art.up += 0.001
        art.spot(0, 0, 0.1, "#fff3d0")


def art_oldmaster():
    """He owed money all over town."""
    with Canvas(2.0, 2.1, "#2a1d16", "gilt") as art:
        art.blend(("#1c130f", "#3a281c", "#241812"), steps=10)
        art.spot(0, -1.0, 0.95, "#17131a", 0.85)
        art.lay([(-0.16, 0), (0.16, 0), (0.2, -0.4), (-0.2, -0.4)], "#c98f64", 0, -0.2)
        for i in range(11):
            a = math.radians(180 + 18 * i)
            art.spot(0.46 * math.cos(a), -0.36 + 0.2 * math.sin(a), 0.13, ("#fffaf0", "#e0d6c4")[i % 2], 0.9, 14)
        art.lay(disc(0.34, 30, squash=1.22), "#e0a878", 0, 0.14)
        art.lay([(0.0, 0.5), (0.3, 0.34), (0.34, 0.05), (0.2, -0.25), (0.08, -0.1)], "#b87a4f", 0, 0.0)
        art.lay([(-0.08, -0.22), (0.1, -0.22), (0.05, -0.42), (-0.02, -0.42)], "#4a2a1a")
        for hand in (-1, 1):
            art.stroke([(0.02, -0.06), (0.12 * hand, -0.08), (0.26 * hand, 0.0)], 0.07, "#4a2a1a", 0.2)
            art.spot(0.13 * hand - 0.03, 0.2, 0.05, "#fffaf0", 0.7)
            art.spot(0.13 * hand - 0.01, 0.2, 0.03, "#1c130f")
            art.stroke([(0.05 * hand - 0.02, 0.29), (0.22 * hand - 0.02, 0.31)], 0.035, "#4a2a1a", 0.5)
            art.spot(0.36 * hand, 0.08, 0.13, "#3a2216", 1.7)
        art.stroke([(-0.02, 0.2), (-0.06, 0.04), (0.02, 0.02)], 0.035, "#a8683f")
        art.lay([(-0.75, 0.36), (0.75, 0.46), (0.7, 0.56), (0.34, 0.55), (0.3, 0.88), (-0.3, 0.86), (-0.36, 0.5),
                 (-0.74, 0.46)],
                "#120e12")
        art.stroke([(-0.36, 0.53), (0.34, 0.59)], 0.07, "#a3243a")
        art.stroke([(0.3, 0.6), (0.62, 0.82), (0.85, 0.72)], 0.16, "#f0e6d4", 0.2)


def art():
    """A signature painting. It hangs upside down."""
    with Canvas(2.9, 2.1, "#f7ecd6", "oak") as c:
        c.spot(-0.62, 0.28, 0.56, "#e8452c")
        c.spot(-0.62, 0.28, 0.34, "#f7b32e")
        c.spot(-0.55, 0.34, 0.14, "#1d2a5a")
        c.lay([(-0.2, -0.95), (1.05, -0.5), (0.35, 0.55)], "#2f7fc8")
        c.lay([(0.2, -0.62), (0.74, -0.42), (0.42, 0.1)], "#bfe6f0")
        c.stroke([(-1.3, -0.75), (-0.4, -0.4), (0.5, -0.62), (1.35, 0.4)], 0.09, "#1b1d26", 0.4)
        c.stroke([(-1.2, 0.85), (1.15, -0.1)], 0.06, "#1b1d26")
        c.stroke([(0.5, 0.95), (1.25, 0.2)], 0.15, "#e89ab8")
        for i in range(5):
            c.stroke([(0.72 + 0.1 * i, 0.95), (1.3, 0.5 + 0.1 * i)], 0.03, "#1b1d26")
        for i in range(12):
            c.lay(rounded(0.15, 0.15, 0.01), ("#1b1d26", "#f7ecd6", "#34a878")[i % 3], -1.2 + 0.15 * (i % 4),
                  -0.9 + 0.15 *
                  (i // 4))
        for x, y, r, paint in ((1.0, 0.62, 0.16, "#34a878"), (0.2, 0.72, 0.09, "#8a4fd0"),
                               (-0.1, -0.25, 0.11, "#f7b32e"),
                               (1.2, -0.75, 0.13, "#e8452c")):
            c.spot(x, y, r, paint)


def art_photo():
    """A bridge in fog, after nine days of waiting."""
    with Canvas(2.6, 1.7, "#dfe2e4", "mat") as art:
        art.blend(("#7f868c", "#c6cbce", "#eceeef", "#d6dadc"), steps=14)
        for x, tone, s in ((0.85, "#a3aaaf", 0.72), (-0.45, "#3d4348", 1.0)):
            for hand in (-1, 1):
                art.lay([(-0.05, -0.55), (0.05, -0.55), (0.04, 0.72 * s), (-0.04, 0.72 * s)], tone, x + 0.13 * s * hand,
                        0)
            for y in (0.62, 0.3, 0.0):
                art.stroke([(x - 0.14 * s, y * s), (x + 0.14 * s, y * s)], 0.06 * s, tone)
        for shift, tone in ((0.05, "#8a9196"), (0.0, "#3d4348")):
            art.stroke([(-1.4, 0.5 + shift), (-0.95, 0.16 + shift), (-0.45, 0.7)], 0.03, tone)
            art.stroke([(-0.45, 0.7), (-0.05, 0.2 + shift), (0.35, 0.12 + shift), (0.85, 0.5)], 0.03, tone, 0.4)
        for i in range(18):
            x = -1.25 + 0.12 * i
            art.stroke([(x, -0.18), (x, 0.06 + 0.4 * abs(math.sin((x + 0.45) * 1.2)))], 0.012, "#7f868c")
        art.lay([(-1.4, -0.24), (1.4, -0.12), (1.4, -0.06), (-1.4, -0.1)], "#30363b")
        for i in range(5):
            art.lay(disc(0.9, 24, squash=0.13), ("#eef0f1", "#dfe3e5")[i % 2], -1.1 + 0.6 * i, -0.46 - 0.04 * (i % 2))
        art.lay(_hill(-1.4, 1.4, -1.0, -0.66, 1.0), "#2a2f34")


def art_historic():
    """Two hundred soldiers, and one at the back eating an apple."""
    with Canvas(3.5, 1.9, "#e8c88a", "gilt") as art:
        art.blend(("#f0d49a", "#e8b87a", "#8fb0c0"), 0.0, 1.0, 9)
        for x, y, r in ((-1.1, 0.62, 0.3), (-0.7, 0.7, 0.36), (0.8, 0.66, 0.34), (1.2, 0.58, 0.26), (0.4, 0.72, 0.22)):
            art.spot(x, y, r, "#f6e6cc", 0.55)
        art.lay(_hill(-1.9, 1.9, -1.1, 0.16, 0.8), "#8a9a5a")
        art.lay(_hill(-1.9, 1.9, -1.1, -0.12, 0.6, 2.0), "#a8984a")
        art.lay(_hill(-1.9, 1.9, -1.1, -0.5, 0.5, 4.0), "#7a7038")
        chance = random.Random(11)
        for row in range(7):
            s = 0.6 + 0.11 * row
            for i in range(30):
                x = -1.72 + 0.118 * i + chance.uniform(-0.03, 0.03)
                y = 0.12 - 0.14 * row + chance.uniform(-0.02, 0.02)
                if abs(x + 0.1 * math.sin(row)) < 0.16:
                    continue
                coat = "#b8242c" if x < 0 else "#24408a"
                art.lay([(-0.035 * s, 0), (0.035 * s, 0), (0.045 * s, 0.12 * s), (-0.045 * s, 0.12 * s)], coat, x, y)
                art.up -= 0.9 * 0.0035
                art.spot(x, y + 0.15 * s, 0.032 * s, ("#e8b88a", "#1d1a1c")[chance.random() < 0.4], 1.0, 8)
                art.up -= 0.9 * 0.0035
                if i % 4 == row % 4:
                    art.stroke([(x, y + 0.1 * s), (x + (0.16 if x < 0 else -0.16) * s, y + 0.32 * s)], 0.012, "#3a2c1c")
        for x, paint in ((-1.0, "#d8303a"), (1.05, "#2f58b8"), (-0.4, "#f0c040")):
            art.stroke([(x, -0.3), (x, 0.62)], 0.025, "#3a2416")
            art.lay([(0, 0.62), (0.42, 0.52), (0.36, 0.42), (0.44, 0.3), (0, 0.36)], paint, x, 0)
        art.spot(0.02, -0.3, 0.2, "#fff0cc", 0.6)
        art.spot(0.02, -0.3, 0.1, "#ffb03a", 0.7)


def art_digital():
    """A screen that paints itself anew each night."""
    with Canvas(3.0, 1.8, "#0b0d16", "none") as art:
        prism(rounded(3.24, 2.04, 0.1), -0.1, 0.12, "#22262e gloss", 0.03)
        tube([(x, y, 0.04) for x, y in rounded(3.14, 1.94, 0.08)], 0.03, "#3a3f4a gloss", True)
        art.lay(rounded(3.05, 1.85, 0.04), "#0b0d16 gloss")
        for i in range(22):
            paint = mix(mix("#ff3fa0", "#ffb02e", min(1, i / 11)), "#22e0e8", max(0, i / 11 - 1)) + " enamel"
            way = [(-1.48 + 2.96 * k / 30, 0.05 * (i - 10.5) * (0.4 + 1.1 * math.sin(math.pi * k / 30 + 0.09 * i) ** 2)
                    + 0.34 *
                    math.sin(4.6 * k / 30 + 0.16 * i)) for k in range(31)]
            art.stroke(way, 0.03, paint)
        for i in range(24):
            a = 2.4 * i
            art.spot(1.3 * math.cos(a) * (i / 24) ** 0.5, 0.75 * math.sin(a) * (i / 24) ** 0.5, 0.02 + 0.02 * (i % 3),
                     "#ffffff enamel")


def art_impressionist():
    """Nothing in it is sharp, except the bidding."""
    with Canvas(2.9, 2.0, "#8fc0b0", "gilt") as art:
        art.blend(("#5f9fb8", "#8fc8c0", "#b8d89a", "#f4e8b0"), steps=10)
        art.dabs(150, (-1.4, 0.25, 1.4, 1.0), ("#7fb85a", "#a8d070", "#5a9a4a", "#f4e08a", "#c8e0a0"), 0.08, 0.9, 1)
        art.dabs(130, (-1.4, -0.95, 1.4, 0.25), ("#4a8fb0", "#7fb8d0", "#9fd0c0", "#c8b0e0", "#5a9a8a"), 0.08, 0.0, 2)
        for k in range(3):
            art.stroke([(-1.0, 0.0 + 0.12 * k), (-0.5, 0.26 + 0.12 * k), (0.0, 0.34 + 0.12 * k), (0.5, 0.26 + 0.12 * k),
                        (1.0, 0.0 + 0.12 * k)], 0.06, ("#3f7a68", "#8fc8a0", "#3f7a68")[k])
        for i in range(9):
            x = -0.9 + 0.225 * i
            art.stroke([(x, 0.04 + 0.32 * (1 - x * x)), (x, 0.26 + 0.32 * (1 - x * x))], 0.035, "#3f7a68")
        for x, y, r in ((-0.8, -0.45, 0.26), (0.1, -0.62, 0.3), (0.85, -0.4, 0.24), (-0.25, -0.25, 0.17),
                        (0.5, -0.2, 0.15)):
            art.spot(x, y, r, "#4f9a5a", 0.42, 12)
            art.dabs(10, (x - r * 0.6, y - 0.03, x + r * 0.6, y + 0.09), ("#ff9ac0", "#ffffff", "#f0609a"), 0.045, 0.6,
                     3)
        art.dabs(80, (-1.4, -1.0, -0.9, 0.6), ("#e86a8a", "#f4b0c8", "#c04a90", "#fff0d0"), 0.055, 0.8, 4)
        art.dabs(70, (1.0, -0.5, 1.42, 0.95), ("#9a70d0", "#c8a8f0", "#e8d8ff", "#6a8a4a"), 0.06, 1.4, 5)


def art_renaissance():
    """An altarpiece of three saints under golden arches."""
    box(0, 0, 0, 3.5, 0.7, 0.34, SATIN_GOLD, 0.05)
    box(0, 0, 0.32, 3.3, 0.56, 0.1, GOLD, 0.03)
    for x, w, h, robe, cloak, hair in ((-1.08, 0.96, 1.5, "#c8302c", "#2f7a4a", "#6b3a1c"),
                                       (0, 1.16, 1.95, "#b8243a", "#2448a0",
                                       "#a8602a"), (1.08, 0.96, 1.5, "#e0902a", "#7a3a8a", "#e8e4da")):
        def arch(wide, high, base=0.42):
            r = wide / 2
            return [(r, base), *[(r * math.cos(math.radians(a)), base + high - r + r * math.sin(math.radians(a)) * 1.25)
                                 for a in
                                 range(0, 181, 12)], (-r, base)]
        panel(arch(w + 0.14, h + 0.06), -0.1, 0.3, GOLD, 0.04, x=x)
        panel(arch(w - 0.12, h - 0.06), -0.13, 0.2, "#ffd56a satin", 0.01, x=x)
        for hand in (-1, 1):
            with at(x + hand * w / 2, -0.14, 0.42):
                cyl(0, 0, 0, 0.07, h - 0.42, SATIN_GOLD, sides=16)
                ball(0, 0, h - 0.38, 0.1, GOLD, sides=14)
        with standing(x, -0.13, 0.42):
            s = w / 1.16
            head = (0, 1.12 * s * (h / 1.95) ** 0.3)
            prism(disc(0.27 * s, 36), 0, 0.02, "#fff0b0 satin", 0.0, *head)
            tube([(head[0] + 0.27 * s * math.cos(a), head[1] + 0.27 * s * math.sin(a), 0.025) for a in
                  [2 * math.pi * k / 36 for k in range(36)]], 0.02, GOLD, True, 8)
            prism([(-0.34 * s, 0), (0.34 * s, 0), (0.3 * s, 0.7 * s), (0.12 * s, head[1] - 0.1),
                   (-0.12 * s, head[1] - 0.1),
                   (-0.3 * s, 0.7 * s)], 0, 0.05, robe, 0.02)
            for hand in (-1, 1):
                prism([(0.4 * s * hand, 0), (0.14 * s * hand, 0), (0.05 * s * hand, 0.55 * s),
                       (0.1 * s * hand, head[1] - 0.14),
                       (0.3 * s * hand, 0.86 * s), (0.38 * s * hand, 0.5 * s)], 0.03, 0.05, cloak, 0.02)
                prism(disc(0.055 * s, 14, squash=1.4), 0.07, 0.04, "#e8b88a", 0.01, 0.05 * s * hand, 0.58 * s)
            prism(disc(0.17 * s, 24, squash=1.2), 0.02, 0.04, hair, 0.01, *head)
            prism(disc(0.125 * s, 24, squash=1.25), 0.05, 0.04, "#efc090", 0.01, head[0], head[1] - 0.02)
            for hand in (-1, 1):
                prism(disc(0.016, 8), 0.085, 0.01, "#3a2418", 0.0, 0.045 * s * hand, head[1])
    for x, z in ((0, 2.72), (-1.08, 2.12), (1.08, 2.12)):
        ball(x, 0, z, 0.11, GOLD, sides=16)
