"""What the gallery shows beside its paintings."""
import math
import random

from creatures import flesh
from forms import at, ball, box, curve, cyl, disc, lathe, prism, puff, ring, soft, tube
from paintings import Canvas
from people import mix
from stage import frame_piece, studio
from treasures import BRONZE, standing

FOLDER = "luxuries_modern"


def frame(_key):
    studio()
    frame_piece(400, 5, -9)


def art_street():
    """A piece of wall with a pineapple that has seen the city."""
    chance = random.Random(3)
    for row in range(9):
        for i in range(7):
            x = -1.95 + 0.6 * i + (0.3 if row % 2 else 0)
            if abs(x) < 1.9 - 0.12 * ((row * 7 + i) % 3):
                box(x, 0, 0.27 * row, 0.57, 0.4, 0.245, mix("#b8553a", "#8f3c2a", chance.random()), 0.03)
    box(0, 0.06, 0.03, 3.3, 0.3, 2.35, "#cbbfb0", 0.0)
    art = Canvas(3.4, 2.2, frame="none")
    with standing(0, -0.2, 1.2):
        art.up = 0.0
        for x, y, r, paint in ((-0.9, 0.3, 0.62, "#21c0d8"), (0.85, 0.15, 0.68, "#ff4fa0"), (0.1, -0.5, 0.6, "#8a4ff0"),
                               (-0.75, -0.55, 0.4, "#ffb02e")):
            art.spot(x, y, r, paint, 0.8)
            for k in range(4):
                drip = x + r * (0.35 * k - 0.5)
                art.stroke([(drip, y - 0.3 * r), (drip, y - r * (0.95 + 0.22 * ((k * 3) % 4)))], 0.07, paint)
        for i in range(7):
            a = math.radians(90 + 20 * (i - 3))
            art.lay([(0.12 * math.sin(a), -0.12 * math.cos(a) + 0.3), (0.75 * math.cos(a), 0.3 + 0.75 * math.sin(a)),
                     (-0.12 * math.sin(a), 0.12 * math.cos(a) + 0.3)], ("#2fae4a", "#1d8a3c")[i % 2])
        art.lay(disc(0.52, 30, squash=1.3), "#ffc62e", 0, -0.28)
        for k in range(-4, 5):
            for lean in (-1, 1):
                art.stroke([(0.12 * k - 0.2 * lean, -0.74 + 0.03 * abs(k)),
                            (0.12 * k + 0.2 * lean, 0.2 - 0.03 * abs(k))],
                           0.025, "#e08a12")
        for x in (-0.25, 0.25):
            art.spot(x, -0.08, 0.2, "#17181d", 0.8)
            art.stroke([(x - 0.1, -0.08), (x + 0.02, 0.03)], 0.04, "#ffffff")
        art.stroke([(-0.5, 0.02), (0.5, 0.02)], 0.06, "#17181d")
        art.stroke([(-0.18, -0.5), (0, -0.57), (0.2, -0.46)], 0.05, "#a84a10")


def sculpture():
    """A bronze that rests without a head, and still looks at you."""
    metal = BRONZE
    box(0, 0, 0, 3.5, 1.4, 0.3, "#23262b gloss", 0.05)
    box(0, 0, 0.28, 3.2, 1.1, 0.12, "#3a3f46 gloss", 0.03)
    flesh([(-0.95, 0, 1.62), (-0.75, 0, 1.45), (-0.5, 0, 1.1), (-0.15, 0, 0.8), (0.25, 0, 0.72)],
          (0.16, 0.36, 0.37, 0.27, 0.36), metal, 1.15)
    flesh([(-1.0, -0.36, 1.5), (-1.3, -0.4, 1.1), (-1.35, -0.3, 0.55)], (0.16, 0.12, 0.1), metal)
    flesh([(-0.72, 0.4, 1.55), (-0.3, 0.5, 1.5), (0.1, 0.3, 1.12)], (0.15, 0.12, 0.09), metal)
    flesh([(0.22, -0.18, 0.72), (0.8, -0.25, 1.25), (1.15, -0.2, 0.62), (1.35, -0.25, 0.48)], (0.28, 0.2, 0.11, 0.08),
          metal)
    flesh([(0.2, 0.2, 0.68), (0.85, 0.25, 0.66), (1.4, 0.1, 0.56), (1.6, 0.0, 0.52)], (0.28, 0.21, 0.12, 0.08), metal)
    flesh([(-0.2, -0.3, 0.5), (0.4, -0.42, 0.47), (1.1, -0.5, 0.44)], (0.12, 0.16, 0.08), "#6f8f6a satin")


def violin():
    """A master's violin in its open case."""
    wood, dark = "#b0541c gloss", "#2a1a14 gloss"
    with standing(0, 0, 0.75):
        body = [(-2.0, -0.72), (1.4, -0.72), (2.0, -0.34), (2.0, 0.34), (1.4, 0.72), (-2.0, 0.72)]
        prism(body, -0.3, 0.34, "#3a1f14 gloss", 0.08)
        prism([(0.955 * x, 0.9 * y) for x, y in body], -0.02, 0.08, "#8a1c34", 0.03)
        bouts = []
        for i in range(64):
            t = i / 64 * 2 * math.pi
            x = 0.92 * math.cos(t)
            wide = 0.5 * abs(math.sin(t)) ** 0.72 * (1.06 - 0.16 * math.cos(t)) * (1 - 0.36
                                                                                   * math.exp(-((x + 0.02)
                                                                                                / 0.24) ** 2))
            bouts.append((-0.72 + x * -1.0, math.copysign(wide, math.sin(t))))
        prism(bouts, 0.06, 0.2, wood, 0.07)
        prism([(-0.72 + 0.93 * (x + 0.72), 0.9 * y) for x, y in bouts], 0.24, 0.03, "#cf6f28 gloss", 0.02)
        for hand in (-1, 1):
            tube(curve([(-0.98, 0.2 * hand, 0.27), (-0.82, 0.17 * hand, 0.28), (-0.62, 0.23 * hand, 0.28),
                        (-0.48, 0.2 * hand, 0.27)]), 0.025, dark)
        box(0.62, 0, 0.26, 1.9, 0.15, 0.1, dark, 0.03)
        box(-1.28, 0, 0.28, 0.5, 0.13, 0.06, dark, 0.03)
        box(-0.82, 0, 0.26, 0.05, 0.34, 0.14, "#e8b878", 0.02)
        for k in range(4):
            tube([(-1.1, 0.045 * (k - 1.5), 0.4), (1.5, 0.03 * (k - 1.5), 0.4)], 0.009, "#f4f4f4 polish", sides=6)
        flesh([(1.5, 0, 0.3), (1.72, 0, 0.33), (1.84, 0, 0.4)], (0.09, 0.1, 0.12), wood)
        for k in range(4):
            hand = 1 if k % 2 else -1
            tube([(1.5 + 0.08 * k, 0, 0.32), (1.5 + 0.08 * k, 0.22 * hand, 0.32)], 0.03, dark)
        tube([(-1.6, -0.56, 0.12), (1.62, -0.56, 0.12)], 0.035, "#6b2f14 gloss")
        tube([(-1.6, -0.5, 0.12), (1.5, -0.5, 0.12)], 0.018, "#fbf6ea")


def art_holo():
    """A whale of light over its machine."""
    lathe(0, 0, 0, [(0, 0), (1.3, 0), (1.4, 0.08), (1.38, 0.28), (1.15, 0.38), (0, 0.38)], "#23272f gloss", 64)
    ring(0, 0, 0.39, 1.0, 0.05, "#4ff0ff glow")
    ring(0, 0, 0.39, 0.7, 0.03, "#c07bff glow")
    body = [(-1.25, 0, 1.62), (-0.9, 0, 1.6), (-0.2, 0, 1.62), (0.55, 0, 1.5), (1.1, 0, 1.72), (1.35, 0, 1.95)]
    radii = (0.16, 0.4, 0.48, 0.3, 0.12, 0.07)
    line = curve(body, 5)
    thick = [p[2] for p in curve([(i, 0, r) for i, r in enumerate(radii)], 5)]
    for i, ((x, _, z), r) in enumerate(zip(line, thick)):
        tube([(x, r * math.cos(a), z + 0.9 * r * math.sin(a)) for a in [2 * math.pi * k / 24 for k in range(24)]],
             0.014,
             mix("#4ff0ff", "#c07bff", i / len(line)) + " glow", True, 6)
    for k in range(10):
        a = 2 * math.pi * k / 10
        tube([(x, r * math.cos(a), z + 0.9 * r * math.sin(a)) for (x, _, z), r in zip(line, thick)], 0.014,
             "#8fe8ff glow",
             sides=6)
    for hand in (-1, 1):
        tube(curve([(1.3, 0, 1.92), (1.5, 0.25 * hand, 2.12), (1.72, 0.5 * hand, 2.08), (1.5, 0.25 * hand, 1.95)]),
             0.03,
             "#d8a0ff glow", True, 8)
        tube(curve([(-0.5, 0.4 * hand, 1.4), (-0.3, 0.85 * hand, 1.1), (0.0, 0.75 * hand, 1.15),
                    (-0.2, 0.4 * hand, 1.42)]),
             0.025, "#8fe8ff glow", True, 8)
    ball(-0.95, -0.37, 1.66, 0.05, "#ffffff glow", sides=10)
    for i in range(12):
        a = 2 * math.pi * i / 12
        tube([(0.85 * math.cos(a), 0.85 * math.sin(a), 0.42),
              (0.85 * math.cos(a), 0.85 * math.sin(a), 0.55 + 0.12 * (i % 3))],
             0.012, "#4ff0ff glow", sides=6)


def art_marble():
    """A philosopher, or a wrestler who read."""
    stone, shade = "#f4f0ea gloss", "#dcd6cc gloss"
    box(0, 0, 0, 1.9, 1.1, 0.16, "#4a4f55 gloss", 0.04)
    lathe(0, 0, 0.15, [(0, 0), (0.5, 0), (0.46, 0.08), (0.32, 0.14), (0.36, 0.24), (0, 0.24)], "#4a4f55 gloss")
    with at(scale=(1, 0.62, 1)):
        lathe(0, 0, 0.36, soft([(0, 0), (0.55, 0.02), (1.05, 0.3), (1.28, 0.62), (1.1, 0.84), (0.55, 0.98), (0.3, 1.12),
                                (0, 1.15)]), stone, 48)
    for i in range(6):
        tube(curve([(-1.1 + 0.12 * i, -0.36, 1.06 - 0.02 * i), (-0.4 + 0.1 * i, -0.78 + 0.02 * i, 0.82 - 0.05 * i),
                    (0.5, -0.68, 0.55 - 0.04 * i), (0.98, -0.34, 0.62)]), 0.065, shade)
    cyl(0, 0.02, 1.25, 0.3, 0.4, stone)
    with at(0, -0.02, 1.98):
        puff(0, 0, 0, 0.84, 0.92, 1.08, stone, 0.9, 0.92, low=0.85)
        flesh([(0, -0.42, 0.14), (0, -0.54, -0.06), (0, -0.46, -0.12)], (0.06, 0.085, 0.05), stone)
        for hand in (-1, 1):
            flesh([(0.06 * hand, -0.43, 0.18), (0.26 * hand, -0.36, 0.2)], (0.055, 0.04), stone)
            ball(0.17 * hand, -0.385, 0.06, 0.07, shade, 0.7, 14)
            ball(0.43 * hand, 0.02, 0.0, 0.11, stone, 1.2, 14)
        chance = random.Random(6)
        for i in range(58):
            a, up = chance.uniform(0, 2 * math.pi), chance.uniform(0.2, 1.5)
            x, y, z = 0.46 * math.cos(a) * math.cos(up), 0.05 + 0.48 * math.sin(a) * math.cos(up), 0.16 + 0.42 * math.sin(up)
            if y > -0.3 or z > 0.36:
                ball(x, y, z, 0.12, (stone, shade)[i % 2], sides=12)
        for i in range(38):
            a = math.radians(chance.uniform(198, 342))
            drop = chance.uniform(0, 0.42)
            ball(0.36 * math.cos(a) * (1 - 0.5 * drop), 0.02 + 0.42 * math.sin(a) * (1 - 0.1 * drop), -0.28 - drop, 0.1,
                 (stone, shade)[i % 2], sides=12)
