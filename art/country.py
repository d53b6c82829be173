"""The land round a city, seen from high above: ground, roads, woods, rivers and villages.

Places are given as (right, down): units from the picture's middle along its edges, measured on the ground. The city's
own grid runs across them, its columns towards +x and its rows towards -y.
"""
import math
import random
from functools import lru_cache

import numpy as np

from forms import at, ball, box, curve, cyl, lathe, panel, prism, terrain
from parts import BROWN, CREAM, DARK, RED, WHITE, WOOD, gable
from stage import frame_view

WIDTH, HEIGHT = 3200, 2000
CELL, LOT, STREET, LOT_TOP = 12.8, 10.0, 2.8, 0.48
HALF_CELL = 74  # half a cell's width on the picture, in pixels
ACROSS = WIDTH * CELL / (HALF_CELL * math.sqrt(2))  # units from edge to edge
DEEP = 2 * ACROSS * HEIGHT / WIDTH  # the camera's tilt of 30 degrees halves the ground's depth
MIDDLE = 3.5 * CELL  # the city's centre stands at (MIDDLE, -MIDDLE)
SHADE = 0.15  # how much darker the land is than its town


def frame_country():
    frame_view(WIDTH, HEIGHT, (MIDDLE, -MIDDLE, LOT_TOP), ACROSS)


def shade(pixels):
    """Darkens a drawn land a little, so that its town is the brightest thing on the map."""
    reach = 4.12 * 2 * HALF_CELL  # from the picture's middle to the town's corners, half a street beyond the lots
    down, right = np.indices(pixels.shape[:2])
    beyond = np.abs(right + 0.5 - WIDTH / 2) + 2 * np.abs(down + 0.5 - HEIGHT / 2) - reach  # 30 degrees halve the depth
    veil = SHADE * np.clip(beyond / math.sqrt(5) + 0.5, 0, 1)[..., None]  # the edge is a pixel wide
    shaded = pixels.copy()
    shaded[..., :3] = np.rint(pixels[..., :3] * (1 - veil))
    return shaded


def spot(right, down):
    """A place of the picture as a point on the ground."""
    return MIDDLE + (right + down) / math.sqrt(2), -MIDDLE + (right - down) / math.sqrt(2)


def seen(x, y):
    """A point on the ground as a place of the picture."""
    x, y = x - MIDDLE, y + MIDDLE
    return (x + y) / math.sqrt(2), (x - y) / math.sqrt(2)


def beside_city(x, y):
    """How far a point lies outside the streets; 0 or less within them."""
    reach = 4 * CELL + STREET / 2
    dx, dy = np.abs(x - MIDDLE) - reach, np.abs(y + MIDDLE) - reach
    return np.hypot(np.maximum(dx, 0), np.maximum(dy, 0)) + np.minimum(np.maximum(dx, dy), 0)


def headroom(x, y):
    """How high something may rise at a point before it hides a part of the city."""
    right, down = seen(x, y)
    before = (down > 0) & (np.abs(right) < 76)
    return np.where(before, 0.52 * np.maximum(beside_city(x, y) - 1.2, 0.05), 99.0)


def noise(x, y, size, seed=0):
    """Smooth chance hills between -1 and 1, `size` units wide."""
    def corner(i, j):
        n = np.sin(i * 127.1 + j * 311.7 + seed * 74.7) * 43758.5453
        return 2 * (n - np.floor(n)) - 1
    x, y = np.asarray(x) / size, np.asarray(y) / size
    i, j = np.floor(x), np.floor(y)
    a, b = x - i, y - j
    a, b = a * a * (3 - 2 * a), b * b * (3 - 2 * b)
    return ((corner(i, j) * (1 - a) + corner(i + 1, j) * a) * (1 - b)
            + (corner(i, j + 1) * (1 - a) + corner(i + 1, j + 1) * a) * b)


@lru_cache
def _winding(path):
    return [(a, b) for a, _, b in curve([(a, 0, b) for a, b in path], 5)]


def to_path(x, y, path):
    """The distance to a winding line through places of the picture."""
    right, down = seen(x, y)
    nearest = np.full(np.shape(right), 999.0)
    way = _winding(path)
    for (a, b), (c, d) in zip(way, way[1:]):
        along, across = c - a, d - b
        share = np.clip(((right - a) * along + (down - b) * across) / (along * along + across * across), 0, 1)
        nearest = np.minimum(nearest, np.hypot(right - a - share * along, down - b - share * across))
    return nearest


def to_spots(x, y, spots):
    """The distance to the nearest of some places, each with its radius: (right, down, radius)."""
    right, down = seen(x, y)
    return np.min([np.hypot(right - a, down - b) - r for a, b, r in spots], axis=0)


def land(height, paint, step=1.6):
    """Ground over all that shows; `height` gives z for arrays of x and y."""
    right, down = np.meshgrid(np.arange(-ACROSS * 0.53, ACROSS * 0.53, step),
                              np.arange(-DEEP * 0.53, DEEP * 0.57, step))
    x, y = spot(right, down)
    terrain(x, y, height(x, y), paint)


def rise(x, y, near=4.0, full=40.0):
    """0 by the city, 1 far from it: keeps hills out of the streets."""
    share = np.clip((beside_city(x, y) - near) / (full - near), 0, 1)
    return share * share * (3 - 2 * share)


def scatter(count, apart, near=2.5, tall=0.0, where=None):
    """Points on the land, from the back to the front, not closer than `apart` to one another.

    What stands on them is `tall` high and hides no lot; `where` takes arrays of x and y.
    """
    chance = np.random.default_rng(random.randrange(1 << 30))
    x, y = spot(chance.uniform(-0.52, 0.52, count * 14) * ACROSS, chance.uniform(-0.52, 0.54, count * 14) * DEEP)
    free = (beside_city(x, y) > near) & (headroom(x, y) > tall)
    if where:
        free &= where(x, y)
    found, grid = [], {}
    for x, y in zip(x[free].tolist(), y[free].tolist()):
        cell = (int(x // apart), int(y // apart))
        if any(math.hypot(x - a, y - b) < apart for i in (-1, 0, 1) for j in (-1, 0, 1)
               for a, b in grid.get((cell[0] + i, cell[1] + j), ())):
            continue
        grid.setdefault(cell, []).append((x, y))
        found.append((x, y))
        if len(found) == count:
            break
    return sorted(found, key=lambda p: p[0] - p[1])


# The city and its roads


def city(lot="#a9cf72", kerb="#efece4", road="#6d747d", line="#f2efe6"):
    """The streets with their marks, and 64 empty lots."""
    reach = 4 * CELL + STREET / 2
    box(MIDDLE, -MIDDLE, -0.6, 2 * reach, 2 * reach, 0.75, road, 0.1)
    box(MIDDLE, -MIDDLE, -0.7, 2 * reach + 1.0, 2 * reach + 1.0, 0.82, kerb, 0.1)
    for row in range(8):
        for col in range(8):
            x, y = col * CELL, -row * CELL
            box(x, y, 0, LOT, LOT, 0.42, kerb, 0.12)
            box(x, y, 0.1, LOT - 1.1, LOT - 1.1, 0.38, lot, 0.04)
    for i in range(9):
        along = (i - 0.5) * CELL
        for k in range(8):
            for d in (-3.0, -1.0, 1.0, 3.0):
                box(along, -(k * CELL + d), 0.1, 0.18, 1.0, 0.08, line, 0.0)
                box(k * CELL + d, -along, 0.1, 1.0, 0.18, 0.08, line, 0.0)
    for i in range(1, 8):
        for k in range(1, 8):
            if (i + k) % 2:
                continue
            x, y = (i - 0.5) * CELL, -(k - 0.5) * CELL
            for stripe in range(4):
                d = -0.96 + 0.64 * stripe
                box(x + d, y - 1.95, 0.1, 0.34, 0.9, 0.08, line, 0.0)
                box(x + 1.95, y + d, 0.1, 0.9, 0.34, 0.08, line, 0.0)


def roads(paint="#7b828a", line="#f2efe6", length=260):
    """Four roads, one from the middle of each side to the picture's edge."""
    edge = 4 * CELL + STREET / 2
    for turn in (0, 90, 180, 270):
        with at(MIDDLE, -MIDDLE, turn=turn):
            box(edge + length / 2, 0, -0.1, length, STREET - 0.4, 0.24, paint, 0.04)
            for i in range(int(length // 3.2)):
                box(edge + 1.6 + 3.2 * i, 0, 0.1, 1.0, 0.16, 0.07, line, 0.0)


def on_road(x, y, wide=3.0):
    return (np.abs(x - MIDDLE) < wide) | (np.abs(y + MIDDLE) < wide)


def level(x, y, near=3.0, full=13.0):
    """0 on the country roads, 1 beside them: lays hills low where a road runs."""
    far = np.minimum(np.abs(x - MIDDLE), np.abs(y + MIDDLE))
    return np.clip((far - near) / (full - near), 0, 1)


# What stands in the country. A picture shows these a few pixels high, so they are plain.


def leafy(x, y, z, s, paint):
    """A round tree."""
    cyl(x, y, z, 0.16 * s, 0.8 * s, BROWN, edge=0.0, sides=6)
    ball(x, y, z + 1.35 * s, 0.74 * s, paint, 0.95, 12)
    ball(x - 0.34 * s, y - 0.3 * s, z + 1.05 * s, 0.5 * s, paint, 0.95, 10)
    ball(x + 0.12 * s, y - 0.1 * s, z + 1.85 * s, 0.46 * s, paint, 0.95, 10)


def fir(x, y, z, s, paint, snow=None):
    """A fir in three skirts, perhaps with snow on them."""
    cyl(x, y, z, 0.14 * s, 0.5 * s, BROWN, edge=0.0, sides=6)
    for r, h in ((0.8, 0.38), (0.6, 0.98), (0.38, 1.55)):
        lathe(x, y, z + h * s, [(0, 0), (r * s, 0.02 * s), (r * s * 0.96, 0.1 * s), (0, 1.0 * s)], paint, 10)
        if snow:
            lathe(x, y, z + (h + 0.36) * s, [(0, 0), (r * s * 0.64, 0.0), (0, 0.68 * s)], snow, 10)


def hut(x, y, z, wall, roof, s=1.0, turn=0):
    """A house so small that only walls, roof and door tell."""
    with at(x, y, z, turn=turn, scale=s):
        box(0, 0, 0, 3.4, 2.6, 1.8, wall)
        gable(0, 0, 1.8, 2.6, 3.4, 1.4, roof, 0.3, wall, 3, "x")
        box(-0.6, -1.32, 0, 0.6, 0.12, 1.1, BROWN, 0.02)
        box(0.7, -1.32, 0.6, 0.8, 0.12, 0.7, "#5f9fcc", 0.02)


def church(x, y, z, wall, roof, s=1.0):
    """A church with its tower, the middle of a village."""
    with at(x, y, z, scale=s):
        box(1.5, 0, 0, 5.4, 3.0, 2.6, wall)
        gable(1.5, 0, 2.6, 3.0, 5.4, 1.8, roof, 0.3, wall, 3, "x")
        box(-2.2, 0, 0, 2.3, 2.3, 5.2, wall)
        lathe(-2.2, 0, 5.2, [(0, 0), (1.75, 0), (0, 3.6)], roof, 4)
        for i in range(3):
            box(0.2 + 1.5 * i, -1.52, 0.7, 0.5, 0.12, 1.2, "#5f9fcc", 0.02)


def village(right, down, walls, roofs, height=lambda x, y: 0.0, homes=11, s=1.7, tower=True):
    """Houses round a church, along lanes that follow the city's grid."""
    cx, cy = spot(right, down)
    chance = random.Random(int(right * 7 + down * 13))
    places = [(6.0 * s * i, 5.6 * s * k) for i in range(-2, 3) for k in range(-2, 3) if (i, k) != (0, 0)]
    places = sorted(places, key=lambda p: math.hypot(*p) + chance.uniform(0, 6))[:homes]
    if tower:
        church(cx, cy, float(height(cx, cy)) - 0.1, walls[0], roofs[0], 0.86 * s)
    for i, (dx, dy) in enumerate(sorted(places, key=lambda p: p[0] - p[1])):
        x, y = cx + dx + chance.uniform(-0.8, 0.8), cy + dy + chance.uniform(-0.8, 0.8)
        hut(x, y, float(height(x, y)) - 0.15, walls[i % len(walls)], roofs[(2 * i + i // 3) % len(roofs)],
            s * chance.uniform(0.85, 1.1), chance.choice((0, 90)))


def windmill(x, y, s=1.0):
    """A windmill."""
    with at(x, y, 0, scale=s):
        cyl(0, 0, 0, 2.0, 6.0, WHITE, 1.3, sides=24)
        lathe(0, 0, 5.9, [(0, 0), (1.6, 0), (0, 1.8)], RED, 20)
        with at(0, 0, 5.8, turn=45):
            for turn in (20, 110, 200, 290):
                with at(0, -1.7, 0, roll=turn):
                    box(0, 0, 0.3, 0.2, 0.2, 4.6, WOOD, 0.03)
                    box(0.5, 0, 1.0, 0.9, 0.1, 3.8, CREAM, 0.03)
            ball(0, -1.7, 0, 0.4, DARK, sides=12)


def boat(x, y, z, paint, sails, turn=0, s=1.5):
    """A boat with its wake."""
    with at(x, y, z, turn=turn, scale=s):
        prism([(-2.2, 0), (-0.9, -0.8), (1.7, -0.8), (1.7, 0.8), (-0.9, 0.8)], 0, 0.8, paint, 0.1)
        if sails:
            cyl(0, 0, 0.7, 0.08, 4.4, WOOD, sides=8)
            panel([(0.15, 1.2), (1.7, 1.2), (0.15, 4.9)], -0.05, 0.1, WHITE, 0.02)
            panel([(-0.15, 1.2), (-1.7, 1.0), (-0.15, 4.3)], -0.05, 0.1, RED, 0.02)
        else:
            box(0.4, 0, 0.7, 1.5, 1.0, 0.8, WHITE, 0.08)
        for hand in (-1, 1):
            panel([(1.9, 0.02), (5.0, 0.02), (1.9, 0.12)], hand * 0.6, 0.16, "#e9fbfb", 0.0)
