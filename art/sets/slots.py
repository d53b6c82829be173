"""The twelve symbols on the reels: one bold shape and one colour each, so that they read while they spin."""
import math

import gaming
from creatures import flesh
from forms import at, ball, curve, cyl, disc, grown, heart, lathe, panel, prism, puff, ring, soft, star, tube
from stage import frame_sprite, studio
from treasures import GOLD, PLATINUM, SATIN_GOLD, gem, standing

FOLDER = "slots"


def frame(_key):
    studio()
    frame_sprite(192, 6, -8, (0.96, 0.96), None)


def _plate(outline, paint, rim=GOLD, deep=0.3, edge=0.12, rim_way=None):
    """A thick cushion of a shape with a rim of metal."""
    with standing():
        prism(rim_way or grown(outline, 0.11), -0.5 * deep, 0.7 * deep, rim, 0.07)
        prism(outline, 0, 0.8 * deep, f"{paint} gloss", edge)


def seven():
    """The lucky seven, in red and gold."""
    _plate([(-0.92, 1.15), (0.95, 1.15), (0.95, 0.72), (0.28, -1.15), (-0.34, -1.15), (0.26, 0.56), (-0.46, 0.56),
            (-0.52, 0.3), (-0.92, 0.3)], "#e3182a", deep=0.5)


def diamond():
    """A brilliant, seen from the side."""
    tones = ("#ffffff", "#c8f7ff", "#7fe6fa", "#37c2ea", "#1593cf")
    top = [(-0.72, 0.82), (0.0, 0.82), (0.72, 0.82)]
    girdle = [(-1.25, 0.3), (-0.52, 0.3), (0.0, 0.3), (0.52, 0.3), (1.25, 0.3)]
    facets = [(girdle[0], girdle[1], top[0]), (top[0], girdle[1], top[1]), (girdle[1], girdle[2], top[1]),
              (girdle[2], girdle[3], top[1]), (top[1], girdle[3], top[2]), (girdle[3], girdle[4], top[2])]
    facets += [(a, b, (0.0, -1.15)) for a, b in zip(girdle, girdle[1:])]
    with standing():
        for facet, tone in zip(facets, (1, 0, 2, 1, 3, 4, 2, 0, 3, 4)):
            prism(facet, 0, 0.3, f"{tones[tone]} spark", 0.015)


def bell():
    """A golden bell with a red ribbon."""
    with at(roll=-8):
        lathe(0, 0, -0.9, soft([(0, 0.1), (1.05, 0.0), (1.12, 0.12), (0.86, 0.42), (0.72, 1.05), (0.5, 1.6),
                                (0.22, 1.78),
                                (0, 1.8)]), GOLD)
        ring(0, 0, -0.5, 0.9, 0.07, "#ffe08a polish")
        ball(0, 0, -0.96, 0.26, SATIN_GOLD)
        ring(0, 0, 1.05, 0.18, 0.07, GOLD, True)
        for hand in (-1, 1):
            with at(0.38 * hand, -0.34, 0.92, roll=-hand * 20):
                puff(0, 0, 0, 0.72, 0.3, 0.48, "#e0263a gloss", 0.8, 0.8)
        ball(0, -0.42, 0.9, 0.17, "#b3122a gloss")


def bar():
    """Three bars of gold on one another."""
    ingot = [(-0.72, 0), (0.72, 0), (0.54, 0.88), (-0.54, 0.88)]
    for x, z in ((-0.73, 0), (0.73, 0), (0, 0.9)):
        panel(ingot, -0.5, 1.0, GOLD, 0.07, x=x, z=z)
        panel([(-0.42, 0.2), (0.42, 0.2), (0.33, 0.66), (-0.33, 0.66)], -0.56, 0.1, "#ffe9a6 satin", 0.03, x=x, z=z)


def crown():
    """A crown on purple velvet."""
    puff(0, 0, 0.5, 1.7, 1.5, 1.3, "#7a2bd0 gloss", 0.9, 0.9)
    ring(0, 0, -0.18, 0.98, 0.16, "#fff7ea")
    lathe(0, 0, -0.1, [(0.96, 0), (1.0, 0.0), (1.02, 0.34), (0.98, 0.34)], GOLD)
    for i in range(8):
        a = math.radians(45 * i - 90)
        with at(1.0 * math.cos(a), 1.0 * math.sin(a), 0.2, turn=45 * i):
            panel([(-0.3, 0), (0.3, 0), (0.2, 0.3), (0.0, 0.74), (-0.2, 0.3)], -0.05, 0.1, GOLD, 0.03)
            ball(0, -0.02, 0.84, 0.13, "#ffe08a polish", sides=16)
            with at(0, -0.08, -0.13, tilt=90):
                gem(0, 0, 0, 0.15, ("ruby", "aqua")[i % 2], count=8)


def dice():
    """A pair of red dice."""
    spots = {1: [(0, 0)], 3: [(-1, -1), (0, 0), (1, 1)], 5: [(-1, -1), (1, -1), (0, 0), (-1, 1), (1, 1)],
             6: [(-1, -1), (-1, 0), (-1, 1), (1, -1), (1, 0), (1, 1)]}
    for x, y, z, turn, front, side, paint in ((-0.55, 0, 0.15, 28, 5, 3, "#e8202f"), (0.72, -0.9, -0.55, -24, 6, 1,
                                                                                    "#e8202f")):
        with at(x, y, z, turn=turn, tilt=14):
            puff(0, 0, 0, 1.3, 1.3, 1.3, f"{paint} gloss", 0.24, 0.24)
            for turned, count in ((0, front), (90 if turn < 0 else -90, side)):
                with at(turn=turned):
                    for a, b in spots[count]:
                        panel(disc(0.125, 20), -0.665, 0.06, "#ffffff enamel", 0.0, x=0.34 * a, z=0.34 * b)
            for a, b in spots[3]:
                prism(disc(0.125, 20), 0.62, 0.045, "#ffffff enamel", 0.0, 0.34 * a, 0.34 * b)


def cherry():
    """Two cherries on one stalk."""
    for x, z, r, bend in ((-0.6, -0.62, 0.62, -0.3), (0.62, -0.48, 0.6, 0.5)):
        ball(x, 0, z, r, "#d80f2e gloss", 0.95)
        ball(x - 0.24, -r * 0.82, z + 0.24, 0.12, "#ffb3c0 glow", sides=14)
        tube(curve([(x, 0, z + r * 0.86), (0.45 * x + 0.1, 0, 0.5), (0.25, 0, 1.2)]), 0.07, "#4f9a34")
    with at(0.3, 0, 1.1, turn=0):
        leaf = [(0.5 + 0.55 * math.cos(a), 0.26 * math.sin(a) * (1.1 - 0.4 * math.cos(a))) for a in
                [2 * math.pi * i / 28 for i in range(28)]]
        with at(roll=14):
            panel(leaf, -0.06, 0.14, "#4fc63a gloss", 0.05)


def spade():
    """A spade in midnight blue."""
    _plate(gaming.spade(), "#1f3fa8", PLATINUM, 0.42, rim_way=gaming.spade(1.12))


def _red_heart():
    """A heart."""
    _plate(heart(1.08), "#ff3d78", GOLD, 0.5, 0.16, heart(1.2))


def club():
    """A club in green."""
    _plate(gaming.club(), "#12a04c", GOLD, 0.42)


def chip():
    """A gaming chip with eight blocks on its edge."""
    with standing():
        cyl(0, 0, -0.16, 1.2, 0.32, "#ff8a1e gloss", edge=0.07, sides=64)
        for i in range(8):
            a, b = math.radians(45 * i - 10), math.radians(45 * i + 10)
            prism([(0.84 * math.cos(a), 0.84 * math.sin(a)), (1.215 * math.cos(a), 1.215 * math.sin(a)),
                   (1.22 * math.cos((a + b) / 2), 1.22 * math.sin((a + b) / 2)),
                   (1.215 * math.cos(b), 1.215 * math.sin(b)), (0.84 * math.cos(b), 0.84 * math.sin(b))], -0.15, 0.325,
                  "#ffffff gloss", 0.01)
        ring(0, 0, 0.15, 0.78, 0.06, GOLD)
        cyl(0, 0, 0.1, 0.74, 0.08, "#fff3da gloss", edge=0.02, sides=48)
        prism(star(5, 0.56, 0.25), 0.12, 0.14, "#ff8a1e gloss", 0.04)


def wild():
    """The jester's cap, which stands in for everybody."""
    for path, paint in (([(-0.35, 0, -0.35), (-0.8, 0, 0.55), (-1.25, 0, 0.35), (-1.4, 0, -0.1)], "#19b5a5"),
                        ([(0.35, 0, -0.35), (0.8, 0, 0.55), (1.25, 0, 0.35), (1.4, 0, -0.1)], "#ff3fa0"),
                        ([(0, -0.12, -0.3), (0, -0.12, 0.5), (0.06, -0.12, 0.95), (0.34, -0.12, 1.25)], "#8a3ff0")):
        flesh(path, (0.52, 0.4, 0.22, 0.1), f"{paint} gloss")
        ball(*path[-1], 0.2, GOLD, sides=20)
    for i in range(7):
        a = math.radians(180 + 30 * i)
        with at(1.0 * math.cos(a), 0.62 * math.sin(a), -0.5, turn=30 * i - 90):
            panel([(-0.27, 0.1), (0.27, 0.1), (0, -0.52)], -0.1, 0.14, ("#ffd23e gloss", "#8a3ff0 gloss")[i % 2], 0.05)
    with at(scale=(1.0, 0.62, 1.0)):
        ring(0, 0, -0.42, 0.98, 0.2, "#ffd23e gloss")


PICTURES = {"heart": _red_heart}
