"""Plants, water and works of art for the founder's homes."""
import math
import random

from forms import at, ball, box, curve, cyl, disc, lathe, panel, prism, puff, ring, rounded, sheet, tube
from household import BRASS, OAK, SNOW, bottle, frame_furniture, frond, leaf, legs, pot

FOLDER = "luxuries_modern"
GREENS = ("#4fa350", "#3d8f47", "#62b356", "#357f45")


def frame(_key):
    frame_furniture()


def furn_palm():
    """A tall palm in a white pot on wooden feet."""
    legs_r = 0.24
    for a in (45, 135, 225, 315):
        tube([(0.2 * math.cos(math.radians(a)), 0.2 * math.sin(math.radians(a)), 0.22),
              (legs_r * math.cos(math.radians(a)), legs_r * math.sin(math.radians(a)), 0)], 0.022, OAK)
    pot(0, 0, 0.1, 0.26, 0.4, SNOW, 0.78)
    for i, (x, y, h, lean) in enumerate(((-0.05, 0, 0.95, -0.1), (0.06, 0.04, 0.7, 0.12), (0.0, -0.06, 0.5, 0.02))):
        top = (x + lean, y, 0.45 + h)
        tube(curve([(x, y, 0.42), (x + lean * 0.4, y, 0.42 + h * 0.5), top], 6), 0.028, "#8a9a4f", taper=0.7)
        for k in range(8):
            frond(*top, 45 * k + 17 * i, 0.74 - 0.08 * i, GREENS[(k + i) % 4], 74 - 10 * (k % 3), 116, 13, 0.26)


def furn_fern():
    """A great fern on a slender stand."""
    for a in (30, 150, 270):
        c, s = math.cos(math.radians(a)), math.sin(math.radians(a))
        tube([(0.14 * c, 0.14 * s, 0.86), (0.22 * c, 0.22 * s, 0)], 0.016, BRASS)
    ring(0, 0, 0.62, 0.17, 0.012, BRASS, sides=8)
    ring(0, 0, 0.85, 0.155, 0.014, BRASS, sides=8)
    pot(0, 0, 0.66, 0.18, 0.28, "#2f6f86 gloss", 0.6)
    for i in range(30):
        tier = i % 3
        frond(0, 0, 0.9, 360 * i / 30 + 4 * tier, (0.72, 0.62, 0.46)[tier], GREENS[i % 4], (52, 70, 84)[tier],
              (120, 112, 80)[tier], 18, 0.13, slim=0.022)


def furn_palm_parlour():
    """A low bushy palm in a woven basket."""
    for i in range(9):
        ring(0, 0, 0.03 + 0.042 * i, 0.24 + 0.035 * math.sin(i / 8 * math.pi), 0.026, ("#c9995c", "#b5834a")[i % 2],
             sides=8)
    cyl(0, 0, 0, 0.24, 0.36, "#a8773f", 0.25, 0.02, 28)
    cyl(0, 0, 0.34, 0.23, 0.03, "#5b3f2c", sides=24)
    for hand in (-1, 1):
        ring(hand * 0.26, 0, 0.36, 0.06, 0.014, "#a8773f", True, 8)
    for i in range(24):
        tier = i % 3
        frond(0.05 * math.cos(i), 0.05 * math.sin(i), 0.36, 15 * i + 7 * tier, (0.86, 0.78, 0.6)[tier],
              GREENS[(i + 1) % 4], (58, 74, 86)[tier], (104, 88, 64)[tier], 11, 0.3, slim=0.036)


def furn_bloom_pot():
    """A blue pot that overflows with flowers."""
    lathe(0, 0, 0, [(0, 0), (0.17, 0), (0.27, 0.13), (0.3, 0.27), (0.24, 0.38), (0.27, 0.42), (0.23, 0.42), (0, 0.36)],
          "#2f6fb0 gloss", 40)
    for z, r in ((0.14, 0.282), (0.34, 0.268)):
        ring(0, 0, z, r, 0.01, "#f4ead9", sides=6)
    for i in range(10):
        a = 2 * math.pi * i / 10
        ball(0.296 * math.cos(a), 0.296 * math.sin(a), 0.24, 0.03, "#f4ead9", sides=10)
    chance = random.Random(6)
    for i in range(22):
        leaf(0, 0, 0.38, 17 * i, 0.42, 0.12, GREENS[i % 4], 66 - 16 * (i % 3), 95)
    for i in range(46):
        a, far = 2.4 * i, 0.36 * math.sqrt(i / 46)
        z = 0.86 - far * far * 2.4 + chance.uniform(-0.03, 0.03)
        x, y = far * math.cos(a), far * math.sin(a)
        tube([(0.3 * x, 0.3 * y, 0.36), (0.8 * x, 0.8 * y, z - 0.16), (x, y, z)], 0.011, GREENS[i % 4], sides=6)
        paint = ("#f2705c", "#f7a8b8", "#fff4e0", "#f5b83d")[i % 4]
        for k in range(5):
            b = 2 * math.pi * k / 5 + i
            ball(x + 0.032 * math.cos(b), y + 0.032 * math.sin(b), z, 0.03, paint, 0.7, 8)
        ball(x, y, z + 0.02, 0.018, "#f7d34a", sides=8)


def furn_bonsai():
    """A leaning pine, four centuries old, in a low tray."""
    legs = [(-0.24, -0.13), (0.24, -0.13), (-0.24, 0.13), (0.24, 0.13)]
    for x, y in legs:
        box(x, y, 0, 0.07, 0.06, 0.04, "#2f4f6a", 0.012)
    prism(rounded(0.66, 0.42, 0.1), 0.03, 0.12, "#3f6a8c gloss", 0.02)
    prism(rounded(0.58, 0.34, 0.08), 0.145, 0.02, "#7d9a4a", 0.008)
    for x, y, r in ((0.2, -0.05, 0.06), (0.24, 0.05, 0.04), (-0.24, -0.08, 0.035)):
        ball(x, y, 0.16, r, "#a9a59c", 0.7, 12)
    trunk = curve([(-0.1, 0, 0.14), (-0.02, 0.02, 0.3), (-0.14, 0, 0.44), (0.02, 0, 0.58), (0.0, 0, 0.76)], 7)
    tube(trunk, 0.062, "#7a5236", taper=0.35, sides=14)
    for a in range(5):
        tube([(-0.1, 0, 0.2), (-0.1 + 0.13 * math.cos(a * 1.3), 0.1 * math.sin(a * 1.3), 0.15)], 0.022, "#7a5236",
             taper=0.3)
    chance = random.Random(3)
    for x, y, z, w in ((0.25, -0.02, 0.42, 0.3), (-0.3, 0.02, 0.54, 0.32), (0.22, 0.03, 0.66, 0.26),
                       (0.0, 0, 0.82, 0.3), (-0.16, -0.02, 0.72, 0.2)):
        near = min(trunk, key=lambda p: abs(p[2] - z + 0.06))
        tube(curve([near, ((near[0] + x) / 2, y, z - 0.05), (x, y, z - 0.02)], 4), 0.02, "#7a5236", taper=0.4)
        for _ in range(34):
            a, far = chance.uniform(0, 6.28), w / 2 * math.sqrt(chance.random())
            ball(x + far * math.cos(a), y + 0.75 * far * math.sin(a), z + 0.06 * (1 - (2 * far / w) ** 2)
                 + chance.uniform(0, 0.02), chance.uniform(0.034, 0.052), GREENS[_ % 4], 0.85, 8)


def furn_garden():
    """A glasshouse corner: palms, orchids, stones and a small pond."""
    prism(rounded(2.3, 1.7, 0.3), 0, 0.26, "#e9e2d2", 0.03)
    prism(rounded(2.16, 1.56, 0.26), 0.24, 0.04, "#6a4a34", 0.01)
    prism([(x * 1.0 - 0.25, y - 0.36) for x, y in disc(0.46, 24, squash=0.62)], 0.27, 0.02, "#4fb9d0 gloss", 0.004)
    chance = random.Random(8)
    for i in range(20):
        a = 2 * math.pi * i / 20
        ball(-0.25 + 0.49 * math.cos(a), -0.36 + 0.31 * math.sin(a), 0.29, chance.uniform(0.04, 0.075),
             ("#b9b4aa", "#d5d0c5", "#9aa0a0")[i % 3], 0.7, 10)
    for x, y in ((-0.4, -0.42), (-0.1, -0.28)):
        cyl(x, y, 0.292, 0.08, 0.008, "#5cb346", sides=16)
        ball(x, y, 0.32, 0.035, "#f6b5c8", 0.8, 10)
    for x, y, h, lean in ((-0.62, 0.42, 1.5, -0.12), (0.36, 0.5, 1.9, 0.1)):
        tube(curve([(x, y, 0.26), (x + lean * 0.4, y, 0.26 + h * 0.5), (x + lean, y, 0.26 + h)], 6), 0.045, "#9a7a4a",
             taper=0.65)
        for k in range(10):
            frond(x + lean, y, 0.26 + h, 36 * k, 0.72, GREENS[k % 4], 60 - 14 * (k % 3), 112, 12, 0.24)
    for i in range(40):
        x, y = chance.uniform(-1.0, 1.0), chance.uniform(-0.1, 0.7)
        if i % 5 == 0:
            x, y = chance.uniform(0.35, 1.0), chance.uniform(-0.7, 0)
        for k in range(6):
            leaf(x, y, 0.27, 60 * k + 20 * i, chance.uniform(0.18, 0.4), chance.uniform(0.08, 0.16),
                 GREENS[(k + i) % 4], 70, 80)
    for i in range(13):
        x, y = chance.uniform(0.3, 1.0), chance.uniform(-0.65, 0.2)
        tube(curve([(x, y, 0.27), (x, y, 0.55), (x + 0.07, y - 0.02, 0.72)], 4), 0.008, "#5f9f4a", sides=5)
        for k in range(4):
            ball(x + 0.03 * k, y - 0.01 * k, 0.62 + 0.034 * k, 0.038, ("#f7a8d0", "#ffffff", "#b98ae0")[i % 3], 0.8,
                 10)
    for i in range(8):
        ball(-0.95 + 0.1 * (i % 3), -0.55 + 0.12 * (i // 3), 0.31, 0.09, ("#8ec44a", "#7ab648")[i % 2], 0.7, 12)


def furn_fountain():
    """A small boy on a shell pours water from his jug."""
    stone = "#efeae0"
    lathe(0, 0, 0, [(0, 0), (0.98, 0), (0.98, 0.07), (0.88, 0.1), (0.9, 0.28), (1.0, 0.34), (1.0, 0.39), (0.84, 0.39),
                    (0.82, 0.3), (0, 0.3)], stone, 48)
    cyl(0, 0, 0.3, 0.84, 0.03, "#55bdd8 gloss", edge=0.004, sides=48)
    lathe(0, 0, 0.3, [(0, 0), (0.22, 0), (0.2, 0.06), (0.1, 0.14), (0.12, 0.34), (0.09, 0.44), (0.42, 0.58),
                      (0.52, 0.68), (0.47, 0.68), (0, 0.62)], stone, 36)
    cyl(0, 0, 0.9, 0.46, 0.045, "#55bdd8 gloss", edge=0.004, sides=36)
    for i in range(14):
        a = 2 * math.pi * i / 14
        tube(curve([(0.5 * math.cos(a), 0.5 * math.sin(a), 0.95), (0.6 * math.cos(a), 0.6 * math.sin(a), 0.82),
                    (0.64 * math.cos(a), 0.64 * math.sin(a), 0.33)], 4), 0.014, "#d9f2f8 gloss", sides=6)
        ball(0.64 * math.cos(a), 0.64 * math.sin(a), 0.33, 0.04, "#f2fbfd", 0.35, 10)
    lathe(0, 0, 0.9, [(0, 0), (0.16, 0), (0.12, 0.1), (0, 0.1)], stone, 24)
    for hand in (-1, 1):
        tube([(hand * 0.045, 0, 0.98), (hand * 0.05, -0.01, 1.18)], 0.042, stone)
    puff(0, 0, 1.25, 0.2, 0.15, 0.2, stone, 0.8, 0.9, 20)
    puff(0, 0, 1.36, 0.2, 0.15, 0.24, stone, 0.8, 0.9, 20)
    ball(0, -0.01, 1.54, 0.095, stone, sides=20)
    for i in range(9):
        ball(0.075 * math.cos(i * 0.7), 0.03 + 0.05 * math.sin(i * 0.7), 1.6, 0.04, stone, sides=10)
    tube(curve([(0.09, 0, 1.42), (0.17, -0.08, 1.4), (0.2, -0.18, 1.46)], 4), 0.03, stone)
    tube(curve([(-0.09, 0, 1.42), (-0.05, -0.14, 1.34), (0.1, -0.22, 1.42)], 4), 0.03, stone)
    with at(0.17, -0.24, 1.48, tilt=62, turn=20):
        lathe(0, 0, -0.1, [(0, 0), (0.04, 0), (0.075, 0.07), (0.06, 0.14), (0.03, 0.18), (0.045, 0.21), (0, 0.2)],
              BRASS, 18)
    tube(curve([(0.2, -0.33, 1.42), (0.22, -0.4, 1.25), (0.23, -0.42, 0.95)], 5), 0.022, "#c4ecf5 gloss", sides=8)


def furn_waterfall():
    """Water that runs down a wall of slate into a basin with ferns."""
    for i in range(4):
        for k in range(7):
            box((i - 1.5) * 0.49 + 0.08 * (k % 2) - 0.04, 0.1 + 0.02 * ((i + k) % 3), 0.3 + 0.25 * k, 0.48, 0.18,
                0.245, ("#5d6b78", "#52606c", "#6b7884")[(i * 2 + k) % 3], 0.02)
    box(0, 0.1, 2.04, 2.14, 0.34, 0.09, "#3f4a55", 0.02)
    box(0, -0.1, 0, 2.2, 0.86, 0.3, "#3f4a55", 0.03)
    box(0, -0.14, 0.27, 2.04, 0.66, 0.045, "#57c3dc gloss", 0.004)
    chance = random.Random(5)
    for i in range(26):
        x = -0.66 + 1.32 * i / 25
        tube(curve([(x, -0.02, 2.06), (x + chance.uniform(-0.01, 0.01), -0.05, 1.5), (x, -0.07, 0.9),
                    (x, -0.08, 0.31)], 3), chance.uniform(0.014, 0.032), ("#d5f1f8 gloss", "#b4e4f0 gloss",
                                                                          "#eefafd")[i % 3], sides=6)
        ball(x, -0.12 + chance.uniform(-0.04, 0.04), 0.32, chance.uniform(0.05, 0.09), "#f4fcfe", 0.5, 10)
    for x in (-0.92, 0.92):
        for i in range(14):
            frond(x, -0.2, 0.3, 26 * i, chance.uniform(0.34, 0.52), GREENS[i % 4], 62, 112, 12, 0.11, slim=0.02)
    for i in range(9):
        ball(-0.6 + 0.15 * i, -0.42 + 0.03 * (i % 2), 0.32, chance.uniform(0.04, 0.08), ("#a9b2b8", "#c9cfd2")[i % 2],
             0.6, 12)
    box(0, -0.02, 2.03, 1.5, 0.1, 0.03, "#bff0ff glow", 0.01)


def _plinth(w, h, paint="#efeae0", top=None):
    box(0, 0, 0, w + 0.05, w + 0.05, 0.05, top or paint, 0.012)
    box(0, 0, 0.04, w, w, h - 0.07, paint, 0.015)
    box(0, 0, h - 0.05, w + 0.05, w + 0.05, 0.05, top or paint, 0.012)


def furn_sculpture_knot():
    """A steel rope without ends."""
    _plinth(0.62, 0.5, "#2f3440")
    path = []
    for i in range(120):
        t = 2 * math.pi * i / 120
        path.append(((math.sin(t) + 2 * math.sin(2 * t)) * 0.19, -math.sin(3 * t) * 0.17,
                     1.12 + (math.cos(t) - 2 * math.cos(2 * t)) * 0.19))
    tube(path, 0.105, "#dfe5ea metal", True, 24)


def furn_sculpture_ribbon():
    """Two tons of bronze that pretend there is a breeze."""
    _plinth(0.66, 0.34, "#f1ece2")
    for strand, paint in enumerate(("#c9803f metal", "#dc9a55 metal")):
        points, faces, steps = [], [], 60
        for i in range(steps + 1):
            t = i / steps
            a = 3.3 * math.pi * t + math.pi * strand
            r = 0.07 + 0.3 * math.sin(math.pi * t ** 0.8) ** 0.8
            wide = 0.06 + 0.2 * math.sin(math.pi * t)
            for out, up in ((0, -wide / 2), (0.02, -wide / 2), (0, wide / 2), (0.02, wide / 2)):
                far = r + out + 0.1 * up
                points.append((round(far * math.cos(a), 4), round(far * math.sin(a), 4), round(0.4 + 1.6 * t + up, 4)))
        for i in range(steps):
            k = 4 * i
            faces += [(k, k + 4, k + 6, k + 2), (k + 1, k + 3, k + 7, k + 5), (k, k + 1, k + 5, k + 4),
                      (k + 2, k + 6, k + 7, k + 3)]
        sheet(points, faces, paint, True)


def furn_sculpture_gold():
    """Golden discs and a horn, balanced on black stone."""
    _plinth(0.56, 0.44, "#2b2c33", BRASS)
    gold = "#efb32c metal"
    lathe(0, 0, 0.44, [(0, 0), (0.2, 0), (0.05, 0.1), (0.04, 0.2), (0.12, 0.34), (0.04, 0.48), (0, 0.48)], gold, 32)
    cyl(-0.04, 0, 0.9, 0.016, 0.94, gold, sides=10)
    for x, z, r, turn in ((-0.1, 1.16, 0.27, 24), (0.18, 1.44, 0.19, -18), (-0.05, 1.74, 0.12, 40)):
        with at(x, 0, z, turn=turn):
            panel(disc(r, 40), -0.035, 0.07, gold, 0.03)
            ring(0, -0.035, 0, r * 0.62, 0.014, "#fff0b0 metal", True, 8)
    tube(curve([(0.0, 0.02, 0.9), (0.36, 0.05, 1.02), (0.42, 0.02, 1.34), (0.3, 0, 1.62)], 9), 0.07, gold, taper=0.12,
         sides=16)
    tube(curve([(0.0, 0.02, 0.88), (-0.38, 0.05, 1.0), (-0.42, 0, 1.3)], 9), 0.055, gold, taper=0.12, sides=16)


def furn_crystal_plinth():
    """A lit crystal column with nothing on it yet."""
    black, count = "#26282f gloss", 8
    tones = ("#ffffff", "#dff4ff", "#b4e0f6", "#84c0e6", "#5c9ccf")
    prism(disc(0.4, 8), 0, 0.1, black, 0.02)
    prism(disc(0.36, 8), 0.1, 0.03, BRASS, 0.01)
    rows = ((0.25, 0.13, 0), (0.31, 0.22, 0), (0.24, 0.42, 1), (0.19, 0.62, 0), (0.24, 0.82, 1), (0.31, 1.02, 0),
            (0.25, 1.1, 0))
    faces = {}
    for k, ((r, z, shift), (s, up, other)) in enumerate(zip(rows, rows[1:])):
        ring_ = lambda r, z, shift, i: (r * math.cos(math.pi * (2 * i + shift + 1) / count),
                                        r * math.sin(math.pi * (2 * i + shift + 1) / count), z)
        for i in range(count):
            low, high = (ring_(r, z, shift, i), ring_(r, z, shift, i + 1)), (ring_(s, up, other, i),
                                                                              ring_(s, up, other, i + 1))
            if shift == other:
                parts = [(*low, high[1], high[0])]
            elif other:
                parts = [(*low, high[0]), (low[1], high[1], high[0])]
            else:
                parts = [(low[0], high[1], high[0]), (*low, high[1])]
            for m, part in enumerate(parts):
                lit = 2.0 + 1.2 * sum(0.5 * p[0] + 0.8 * p[1] for p in part) / len(part) / 0.3
                tone = lit + (0.9, -1.0, 0.3, -0.5, 1.1)[(3 * i + 2 * m + k) % 5]
                faces.setdefault(max(0, min(4, round(tone))), []).append(part)
    for tone, parts in faces.items():
        for part in parts:
            sheet(part, (tuple(range(len(part))),), tones[tone] + " spark")
    prism(disc(0.29, 8), 1.1, 0.03, BRASS, 0.01)
    prism(disc(0.36, 8), 1.13, 0.06, "#eefaff gloss", 0.02)
    ring(0, 0, 1.192, 0.25, 0.012, "#8fe2ff glow", sides=8)
    cyl(0, 0, 1.188, 0.2, 0.008, "#fff2cc glow", edge=0.002, sides=40)


def furn_globe():
    """A drinks globe, opened at the equator."""
    wood = "#8a5634"
    for a in (45, 135, 225, 315):
        c, s = math.cos(math.radians(a)), math.sin(math.radians(a))
        lathe(0.34 * c, 0.34 * s, 0, [(0, 0), (0.02, 0), (0.035, 0.1), (0.02, 0.2), (0.03, 0.44), (0.02, 0.52),
                                      (0, 0.52)], wood, 14)
        tube([(0.34 * c, 0.34 * s, 0.14), (0, 0, 0.14)], 0.018, wood)
    ring(0, 0, 0.55, 0.42, 0.035, wood, sides=14)
    sea, land = "#e2c48a gloss", "#b5743f"
    bowl = [(0.36 * math.sin(math.radians(a)), -0.36 * math.cos(math.radians(a))) for a in range(0, 91, 9)]
    with at(0, 0, 0.57):
        lathe(0, 0, 0, [*bowl, (0.33, 0), (0.3, -0.06), (0, -0.06)], sea, 40)
        cyl(0, 0, -0.07, 0.31, 0.02, "#a3352f", edge=0.002, sides=36)
        for x, y, paint in ((-0.14, 0.06, "#2f6b46 gloss"), (0.02, 0.12, "#7a4a20 gloss"),
                            (0.14, 0.0, "#c98a3a gloss")):
            bottle(x, y, -0.05, paint, 0.32)
        for x in (-0.08, 0.04):
            cyl(x, -0.14, -0.05, 0.03, 0.08, "#dff0f5 gloss", 0.035, 0.004, 14)
        with at(0, 0.34, 0.02, tilt=-74):
            with at(0, -0.34, 0):
                lathe(0, 0, 0, [(0.33, 0), (0.36, 0), *((r, -z) for r, z in reversed(bowl[:-1]))], sea, 40)
                for turn, up, w, h in ((-80, 0.3, 0.26, 0.18), (-20, 0.5, 0.2, 0.16), (40, 0.35, 0.3, 0.2),
                                       (120, 0.4, 0.24, 0.2), (200, 0.3, 0.26, 0.22)):
                    with at(turn=turn, tilt=-math.degrees(math.asin(up))):
                        puff(0, -0.33, 0, w, 0.08, h, land, 1, 1, 24)
                ring(0, 0, 0.0, 0.365, 0.012, BRASS, sides=8)


def furn_mirror():
    """A tall arched mirror on its own feet."""
    with at(0, 0.05, 0.02, tilt=-7):
        arch = [(0.34 * math.cos(math.radians(a)), 1.4 + 0.34 * math.sin(math.radians(a))) for a in range(0, 181, 10)]
        panel([(-0.34, 0.04), (0.34, 0.04), *arch], -0.03, 0.06, BRASS, 0.018)
        inner = [(0.295 * math.cos(math.radians(a)), 1.4 + 0.295 * math.sin(math.radians(a))) for a in range(0, 181,
                                                                                                             10)]
        panel([(-0.295, 0.09), (0.295, 0.09), *inner], -0.038, 0.02, "#cfe4ee gloss", 0.004)
        panel([(-0.2, 0.2), (-0.08, 0.2), (0.24, 1.2), (0.12, 1.2)], -0.043, 0.008, "#eaf6fb gloss", 0.0)
        panel([(-0.01, 0.3), (0.04, 0.3), (0.27, 1.0), (0.22, 1.0)], -0.043, 0.008, "#eaf6fb gloss", 0.0)
        ball(0, 0, 1.78, 0.035, BRASS, sides=14)
    for hand in (-1, 1):
        tube([(hand * 0.36, 0.0, 0.9), (hand * 0.38, 0.02, 0.06)], 0.02, BRASS)
        tube(curve([(hand * 0.38, -0.24, 0.0), (hand * 0.38, -0.04, 0.09), (hand * 0.38, 0.12, 0.09),
                    (hand * 0.38, 0.3, 0.0)], 5), 0.022, BRASS)
        ball(hand * 0.36, 0, 0.92, 0.03, BRASS, sides=12)
