"""Boats: hulls that part the water, and what is built on them.

Each is drawn from its bow at x = 0 backwards and lies on the water at z = 0.
"""
import math

import numpy as np

from forms import at, ball, box, cyl, panel, prism, puff, ring, sheet, tube
from parts import SILVER, WHITE
from skins import Skin, pebble, soften

CHROME, GLASS, TEAK, BLACK = "#dfe5ea metal", "#1d2c3b glass", "#b9834c", "#1b1f25 gloss"


class Hull(Skin):
    """A hull with its deck. `rake` is how far the bow leans forward, `flare` how much it widens upwards, `sheer` how
    much higher the deck lies at the bow, `full` where along it the full beam is reached, `stern` its share there."""

    def __init__(self, length, beam, height, paint, rake=0.5, flare=0.3, sheer=0.4, full=0.55, stern=0.88, deck=None,
                 rail=None, sharp=1.0):
        self.length, self.beam, self.height = length, beam, height
        s = np.linspace(0, 1, 64) ** 1.3
        plan = (1 - (1 - np.minimum(s / full, 1)) ** 2) ** sharp
        plan = plan * (1 - (1 - stern) * np.clip((s - full) / (1 - full), 0, 1) ** 1.5)
        side = []
        for v in np.linspace(0, 1, 9):
            start = rake * (1 - v) ** 1.2 if rake > 0 else -rake * v
            x = start + (length - start) * s
            half = beam / 2 * plan * (1 - flare * (1 - v) * (1 - 0.6 * s))
            side.append(np.stack([x, half, v * height * (1 + sheer * (1 - s) ** 2)], 1))
        self.x, self.half, self.top = side[-1].T
        across = np.linspace(1, -1, 9)[1:-1]
        deck_rows = [np.stack([self.x, self.half * a, self.top + 0.03 * (1 - a * a)], 1) for a in across]
        other = [row * np.array([1, -1, 1]) for row in side[::-1]]
        self._build(np.stack([*side, *deck_rows, *other], 1), paint)
        if deck:
            self.deck(0.0, length, 0.09, deck)
        if rail:
            self.gunwale(rail)

    def edge(self, x):
        return float(np.interp(x, self.x, self.half))

    def z(self, x):
        return float(np.interp(x, self.x, self.top)) + 0.02

    def _outline(self, x0, x1, inset):
        xs = np.linspace(max(x0, self.x[0] + 2.2 * inset), x1 - inset * 0.3, 26)
        half = [max(0.015, self.edge(x) - inset) for x in xs]
        return [*zip(xs, half), *((x, -h) for x, h in zip(xs[::-1], half[::-1]))]

    def deck(self, x0, x1, inset, paint, lift=0.012):
        """Lays a floor on part of the deck."""
        self.patch("top", self._outline(x0, x1, inset), paint, lift, step=0.12)

    def planks(self, x0, x1, inset, paint="#8a5a32", count=9):
        """Seams between the planks of a deck."""
        for i in range(1, count):
            y = self.beam / 2 * (2 * i / count - 1)
            xs = [x for x in np.linspace(x0, x1, 40) if self.edge(x) - inset > abs(y)]
            if len(xs) > 2:
                self.line("top", [(xs[0], y), (xs[-1], y)], 0.007, paint, 0.016)

    def gunwale(self, paint, r=0.035, lift=0.0, x0=0.0, x1=None):
        """A rail along the deck's edge."""
        xs = [x for x in self.x if x0 <= x <= (x1 or self.length)]
        for hand in (-1, 1):
            tube([(x, hand * self.edge(x), self.z(x) - 0.02 + lift) for x in xs[::2]], r, paint, sides=8)

    def band(self, z0, z1, paint, x0=0.0, x1=None):
        """A stripe along the side, from z0 to z1 as shares of the hull's height."""
        x1 = x1 or self.length - 0.02
        start = max(x0, 0.05)
        xs = np.linspace(start, x1, 24)
        level = lambda x, share: share * (self.z(x) - 0.02)
        self.patch("side", [*((x, level(x, z0)) for x in xs), *((x, level(x, z1)) for x in xs[::-1])], paint, 0.01,
                   step=0.15)

    def waterline(self, paint):
        """The dark foot of the hull."""
        xs = np.linspace(0.0, self.length, 50)
        for hand in (-1, 1):
            way = []
            for x in xs:
                found = self.touch("side", x, 0.035)
                if found:
                    way.append((found[0].x, hand * found[0].y * -1, 0.035))
            if len(way) > 3:
                tube(way[::2], 0.04, paint, sides=8)

    def stanchions(self, x0, x1, inset=0.06, h=0.2, paint=CHROME, count=8):
        """A thin railing on posts."""
        for hand in (-1, 1):
            xs = np.linspace(x0, x1, count)
            spots = [(x, hand * max(0.0, self.edge(x) - inset), self.z(x)) for x in xs]
            for x, y, z in spots:
                tube([(x, y, z - 0.02), (x, y, z + h)], 0.012, paint, sides=5)
            tube([(x, y, z + h) for x, y, z in spots], 0.016, paint, sides=6)
        x = x0
        tube([(x, -max(0.0, self.edge(x) - inset), self.z(x) + h), (x, max(0.0, self.edge(x) - inset), self.z(x) + h)],
             0.016,
             paint, sides=6)

    def well(self, x0, x1, inset, floor="#e9dfca", rim=WHITE):
        """An open cockpit."""
        shape = pebble(self._outline(x0, x1, inset)[::3], 0.08)
        self.patch("top", shape, floor, 0.014)
        self.line("top", shape, 0.035, rim, 0.02, closed=True)


def seat(x, y, z, w=0.5, paint="#efe3cc", back=0.34, turn=0):
    """An upholstered seat that looks to the bow."""
    with at(x, y, z, turn=turn):
        puff(0, 0, 0.09, 0.44, w, 0.2, paint, 0.4, 0.4, 24)
        with at(0.2, 0, 0.1, roll=12):
            puff(0, 0, back / 2, 0.13, w, back, paint, 0.4, 0.4, 24)


def couch(x, z, w, paint="#efe3cc", back=0.22):
    """A bench across the boat."""
    seat(x, 0, z, w, paint, back)


def outboard(x, y, z, paint=BLACK, s=1.0):
    """An outboard engine."""
    with at(x, y, z, scale=s):
        puff(0.06, 0, 0.24, 0.4, 0.3, 0.46, paint, 0.5, 0.5, 28)
        puff(0.06, 0, 0.17, 0.42, 0.31, 0.08, SILVER, 0.4, 0.5, 24)
        box(0.08, 0, -0.45, 0.16, 0.12, 0.5, paint, 0.04)


def engines(hull, count, paint=BLACK, s=1.0):
    for i in range(count):
        outboard(hull.length + 0.1 * s, (i - (count - 1) / 2) * 0.36 * s, hull.z(hull.length) - 0.12, paint, s)


def house(x0, x1, half, z, h, paint=WHITE, glass=GLASS, rake=None, nose=0.5, band=(0.28, 0.8), tail=0.15, roof=None):
    """A deckhouse with one band of dark glass around it, and the deck above it as a flat brim."""
    rake = h * 0.9 if rake is None else rake
    wide = [(x0 - 0.05, half * 0.5), (x0 + nose * 0.45, half * 0.9), (x0 + nose, half), (x1, half * 0.98)]
    Skin([(x0, z), (x0 + rake, z + h), (x1 - tail, z + h), (x1, z)], wide, paint, z, 0.8, (9, 9), 0.05, 0, 0.24 * half,
         bend=0.05, rows=44, cols=12, reach=nose)
    a, b = band
    wider = [(x, w + 0.018) for x, w in wide]
    Skin([(x0 + rake * a - 0.03, z + h * a), (x0 + rake * b - 0.03, z + h * b), (x1 - 0.14, z + h * b),
          (x1 - 0.08, z + h * a)],
         wider, glass, z + h * a, 0.9, (14, 14), 0.03, 0, 0.24 * half, bend=0.02, rows=44, cols=12, reach=nose)
    if roof:
        brim(x0 + rake * 0.7, x1 + 0.28, half + 0.05, z + h - 0.015, roof, nose)


def brim(x0, x1, half, z, paint=WHITE, nose=0.5, h=0.055):
    """A flat deck with a rounded front."""
    way = soften([(x1, half * 0.96), (x0 + nose, half), (x0 + nose * 0.25, half * 0.8), (x0, half * 0.3), (x0, 0.0)], 2)
    points = [(float(x), float(y)) for x, y in way]
    prism([*points, *((x, -y) for x, y in points[::-1][1:])], z, h, paint, 0.02)


def mast(x, z, h=0.7, paint=WHITE, domes=2):
    """A radar arch with its domes."""
    panel([(x - 0.1, z), (x + 0.22, z), (x + 0.3, z + h), (x + 0.14, z + h)], -0.06, 0.12, paint, 0.03)
    box(x + 0.2, 0, z + h * 0.62, 0.16, 0.8, 0.05, paint, 0.02)
    for i in range(domes):
        hand = -1 if i % 2 else 1
        ball(x + 0.2, hand * 0.34, z + h * 0.62 + 0.14, 0.12, paint, 1.05, 16)
    with at(x + 0.2, 0, z + h + 0.03, turn=25):
        box(0, 0, 0, 0.07, 0.44, 0.05, SILVER, 0.015)


def tender(x, y, z, s=0.3, paint="#d9462e"):
    """A small boat carried on deck."""
    with at(x, y, z, scale=s):
        Hull(3.2, 1.3, 0.5, f"{paint} lacquer", rail="#e9e4da")
        box(1.9, 0, 0.5, 0.5, 0.6, 0.35, WHITE, 0.08)


def helipad(x, z, r=0.62, paint="#56636f"):
    """A landing circle on deck."""
    cyl(x, 0, z, r, 0.04, paint, edge=0.01, sides=44)
    ring(x, 0, z + 0.045, r * 0.82, 0.022, "#f3efe4", sides=6)
    ring(x, 0, z + 0.045, r * 0.34, 0.022, "#f0b428", sides=6)


def sail(foot, peak, tack, paint, belly=0.22, count=9):
    """A filled sail between three corners, as (x, z) points; the wind comes from the far side."""
    points, faces = [], []
    for i in range(count + 1):
        a = i / count
        left = [tack[k] + (peak[k] - tack[k]) * a for k in (0, 1)]
        right = [foot[k] + (peak[k] - foot[k]) * a for k in (0, 1)]
        for j in range(count + 1):
            b = j / count
            x, z = (left[k] + (right[k] - left[k]) * b for k in (0, 1))
            points.append((x, -belly * 4 * b * (1 - b) * (1 - a) ** 0.6 - 0.02, z))
    for i in range(count):
        for j in range(count):
            k = i * (count + 1) + j
            faces.append((k, k + 1, k + count + 2, k + count + 1))
    sheet(points, tuple(faces), paint, True)


def spar(a, b, r=0.035, paint="#d9dde0"):
    """A mast, boom or wire between two (x, y, z) points."""
    tube([a, b], r, paint, sides=8)


def sphere(x, y, z, r, paint="#a9dcee glass"):
    """A cabin of clear plastic, with the sky's light on it."""
    ball(x, y, z, r, paint, sides=48)
    for turn, far in ((200, 0.98), (226, 0.985)):
        a = math.radians(turn)
        way = [(x + r * far * math.cos(a) * math.cos(b), y + r * far * math.sin(a) * math.cos(b),
                z + r * far * math.sin(b))
               for b in np.linspace(0.35, 0.95, 8)]
        tube(way, 0.03 * r + 0.004, "#f4fbff gloss", sides=6)
    ring(x, y, z, r * 1.01, 0.045 * r, CHROME)
