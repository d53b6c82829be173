"""Gardens and groups of trees, low and quiet: they stand on the city's free land beside the houses."""
import math

from forms import at, ball, box, curve, cyl, disc, lathe, prism, puff, tube
from parts import BROWN, CREAM, GRASS, LEAF, PINK, RED, STONE, WHITE, WOOD, YELLOW, bush, fence, hedge, pine, tree
from stage import frame_sprite

FOLDER = "buildings_modern"
DEEP, FRESH, DARK_FIR = "#4c9f3c", "#6fc24e", "#2f7d4f"


def frame(_key):
    frame_sprite(512)


def _lawn(paint=GRASS):
    """The ground of a garden, as wide as that of a house."""
    box(0, 0, 0, 7.6, 7.6, 0.25, paint)


def _path(points, wide=0.8, paint="#e5dcc4"):
    """Round stepping stones along (x, y) points."""
    for x, y, _ in curve([(x, y, 0) for x, y in points], 2):
        cyl(x, y, 0.2, wide / 2, 0.09, paint, edge=0.03, sides=14)


def _flowers(x, y, w, d, paints, apart=0.42):
    """A bed of flowers."""
    box(x, y, 0.2, w, d, 0.12, "#8a6242", 0.05)
    cols, rows = max(1, round(w / apart)), max(1, round(d / apart))
    for i in range(cols):
        for k in range(rows):
            fx, fy = x - w / 2 + (i + 0.5) * w / cols, y - d / 2 + (k + 0.5) * d / rows
            ball(fx, fy, 0.38, 0.17, DEEP, 0.8, 10)
            ball(fx, fy - 0.03, 0.53, 0.12, paints[(i + k) % len(paints)], sides=10)


def _bench(x, y, turn=0):
    with at(x, y, 0.25, turn=turn):
        for z, d in ((0.42, 0.0), (0.8, 0.24)):
            box(0, d, z, 1.6, 0.4 if z < 0.5 else 0.1, 0.1 if z < 0.5 else 0.32, WOOD, 0.03)
        for hand in (-1, 1):
            box(0.62 * hand, 0.05, 0, 0.1, 0.4, 0.45, "#4d5762", 0.02)


def grove_round():
    """Round trees and their bushes."""
    _lawn()
    for x, y, s, paint in ((-1.9, 2.2, 1.45, DEEP), (0.8, 2.3, 1.2, LEAF), (2.5, 0.9, 1.25, FRESH),
                           (-0.5, 0.1, 1.35, LEAF), (1.3, -1.6, 1.25, DEEP)):
        tree(x, y, 0.25, s, paint)
    for x, y, paint in ((-2.6, -0.9, DEEP), (2.9, -2.2, LEAF), (-1.0, -2.6, FRESH)):
        bush(x, y, 0.25, 1.3, paint)


def grove_pine():
    """Firs among mossy stones."""
    _lawn("#84bf5a")
    for x, y, s, paint in ((-2.4, 2.3, 1.35, DARK_FIR), (-0.3, 2.4, 1.5, "#3a8f58"), (2.0, 2.2, 1.2, DARK_FIR),
                           (0.7, 0.7, 1.3, DARK_FIR), (-1.9, 0.2, 1.15, "#3a8f58"), (2.7, 0.0, 1.0, "#3a8f58"),
                           (-0.4, -1.4, 1.0, DARK_FIR)):
        pine(x, y, 0.25, s, paint)
    for x, y, r in ((1.5, -1.7, 0.62), (2.3, -2.2, 0.42), (-2.4, -2.3, 0.5)):
        puff(x, y, 0.35, 2.2 * r, 1.7 * r, 1.2 * r, "#b6bdb9", 0.7, 0.8, 20)


def garden_pond():
    """A pond with lilies and a willow's shade."""
    _lawn()
    prism(disc(2.35, 36, squash=0.8), 0.2, 0.1, "#d9cfb4", 0.04, x=0.2, y=-0.5)
    prism(disc(2.05, 36, squash=0.78), 0.26, 0.08, "#4fb9d6 gloss", 0.02, x=0.2, y=-0.5)
    for x, y in ((0.9, -1.1), (-0.5, -0.2), (1.2, -0.1)):
        cyl(x, y, 0.33, 0.3, 0.04, "#57ab4c", edge=0.01, sides=16)
    ball(0.9, -1.1, 0.43, 0.13, PINK, sides=12)
    tree(-2.3, 2.2, 0.25, 1.2, FRESH)
    bush(2.7, 2.2, 0.25, 1.2, DEEP)
    for x, y in ((2.5, -2.1), (2.8, -1.6), (2.2, -2.4)):
        tube([(x, y, 0.2), (x + 0.08, y, 1.25)], 0.05, "#6aa84f", sides=6)
        ball(x + 0.08, y, 1.25, 0.1, BROWN, 2.0, 8)


def garden_flowers():
    """Four beds of flowers round a sundial."""
    _lawn()
    box(0, 0, 0.2, 1.0, 7.0, 0.08, "#e5dcc4", 0.03)
    box(0, 0, 0.2, 7.0, 1.0, 0.08, "#e5dcc4", 0.03)
    cyl(0, 0, 0.22, 0.95, 0.1, STONE, sides=28)
    lathe(0, 0, 0.3, [(0, 0), (0.4, 0), (0.2, 0.25), (0.2, 0.9), (0.42, 1.0), (0.42, 1.1), (0, 1.1)], STONE, 20)
    for x, y, paints in ((-2.0, 2.0, (RED, "#f2938c")), (2.0, 2.0, (YELLOW, WHITE)), (-2.0, -2.0, ("#a58bd6", PINK)),
                         (2.0, -2.0, (WHITE, PINK))):
        _flowers(x, y, 2.2, 2.2, paints)


def garden_orchard():
    """Young apple trees in rows."""
    _lawn("#93cb62")
    for i, x in enumerate((-2.3, 0, 2.3)):
        for k, y in enumerate((2.3, 0, -2.3)):
            cyl(x, y, 0.25, 0.1, 0.6, BROWN, sides=8)
            ball(x, y, 1.25, 0.68, (DEEP, LEAF)[(i + k) % 2], 0.95, 16)
            for a in (200, 260, 320):
                ball(x + 0.6 * math.cos(math.radians(a)), y + 0.6 * math.sin(math.radians(a)), 1.2 + 0.0012 * a, 0.11,
                     RED, sides=8)


def garden_kitchen():
    """Vegetables in raised beds, with a shed."""
    _lawn()
    box(-2.0, 2.2, 0.25, 2.4, 1.9, 1.5, "#c99a62")
    for hand in (-1, 1):
        with at(-2.0, 2.2 + 0.55 * hand, 1.92, tilt=-hand * 24):
            box(0, 0, 0, 2.8, 1.35, 0.12, "#7d9a6b", 0.03)
    box(-2.0, 1.22, 0.25, 0.7, 0.08, 1.1, CREAM, 0.02)
    for k, (y, paint, r) in enumerate(((0.0, "#6fc24e", 0.26), (-1.35, "#d9523a", 0.2), (-2.7, "#8fd06a", 0.24))):
        box(0.2, y, 0.2, 6.0, 0.95, 0.38, WOOD, 0.04)
        box(0.2, y, 0.3, 5.75, 0.72, 0.32, "#7a5236", 0.03)
        for i in range(9):
            ball(-2.4 + 0.65 * i, y, 0.72, 0.26, DEEP if k == 1 else paint, 0.85, 12)
            if k == 1:
                ball(-2.35 + 0.65 * i, y - 0.2, 0.84, 0.12, paint, sides=8)
    bush(2.4, 2.2, 0.25, 1.4, LEAF)


def garden_bench():
    """A bench under one tree, with a winding path."""
    _lawn()
    tree(1.5, 1.8, 0.25, 1.4, DEEP)
    _bench(-0.8, 1.6)
    _path(((-1.6, -3.4), (-2.1, -1.6), (-1.2, -0.4), (-0.8, 0.9)), 0.62)
    hedge(3.4, -0.6, 0.25, 0.6, 5.4, 0.6)
    _flowers(1.2, -2.6, 2.8, 0.9, (YELLOW, RED, WHITE))


def garden_hedges():
    """A small maze of clipped hedges."""
    _lawn("#97cd66")
    for r, gaps in ((3.2, 0), (1.9, 2)):
        for side in range(4):
            with at(turn=90 * side):
                if side == gaps:
                    for hand in (-1, 1):
                        hedge(hand * (r + 0.5) / 2, -r, 0.22, r - 0.5, 0.55, 0.7, "#57a545")
                else:
                    hedge(0, -r, 0.22, 2 * r + 0.5, 0.55, 0.7 + 0.04 * (side % 2), "#57a545")
    cyl(0, 0, 0.22, 0.7, 0.35, STONE, sides=24)
    cyl(0, 0, 0.5, 0.55, 0.1, "#4fb9d6 gloss", sides=24)
    ball(0, 0, 0.9, 0.2, WHITE, sides=14)


def garden_meadow():
    """Long grass with poppies behind a fence."""
    _lawn("#a3cf68")
    for i in range(26):
        a, r = 2.4 * i, 0.62 * math.sqrt(i)
        x, y = r * math.cos(a), r * math.sin(a)
        puff(x, y, 0.3, 1.1, 0.9, 0.5, ("#93c95e", "#b3d877")[i % 2], 1, 1, 14)
        ball(x + 0.2, y - 0.2, 0.66, 0.12, (RED, WHITE, YELLOW)[i % 3], sides=8)
    fence(0, -3.6, 0.25, 7.2, h=0.5)
    fence(3.6, 0, 0.25, 7.2, h=0.5, along="y")
    tree(-2.4, 2.5, 0.25, 0.95, FRESH)
