"""Canvases in their frames, painted in thin layers: each shape lies a hair above the one before.

Inside a `Canvas` block x runs to the right and y up from the picture's middle.
"""
import math
import random

from forms import at, ball, box, disc, prism, puff
from people import mix
from treasures import GOLD, PLATINUM, SATIN_BLACK, SATIN_GOLD, standing

LAYER = 0.0035


class Canvas:
    """A framed picture of the given size that hangs upright."""

    def __init__(self, w, h, ground="#f5eedf", frame="gilt"):
        self.w, self.h, self.ground, self.frame, self.up = w, h, ground, frame, 0.05

    def __enter__(self):
        self._at = standing(0, 0, self.h / 2)
        self._at.__enter__()
        box(0, 0, -0.05, self.w + 0.06, self.h + 0.06, 0.1, self.ground, 0.0)
        FRAMES[self.frame](self.w, self.h)
        return self

    def __exit__(self, *problem):
        return self._at.__exit__(*problem)

    def lay(self, outline, paint, x=0.0, y=0.0):
        """A flat shape; what lies beyond the canvas is cut away."""
        way = _cut([(px + x, py + y) for px, py in outline], self.w / 2 + 0.04, self.h / 2 + 0.04)
        self.up += LAYER
        if len(way) > 2:
            prism(way, self.up, 0.006, paint, 0.0)

    def blend(self, colours, low=None, high=None, steps=14):
        """Bands from one colour to the next, from the lower edge upwards."""
        low, high = -self.h / 2 if low is None else low, self.h / 2 if high is None else high
        for i in range(steps):
            share = i / (steps - 1) * (len(colours) - 1)
            k = min(int(share), len(colours) - 2)
            a, b = low + (high - low) * i / steps, low + (high - low) * (i + 1) / steps
            self.lay([(-self.w, a), (self.w, a), (self.w, b + 0.01), (-self.w, b + 0.01)],
                     mix(colours[k], colours[k + 1], share - k))

    def spot(self, x, y, r, paint, squash=1.0, sides=24):
        """A round spot."""
        self.lay(disc(r, sides, squash=squash), paint, x, y)

    def stroke(self, points, wide, paint, end=1.0):
        """A stroke of the brush along points, which thins to the share `end`."""
        left, right = [], []
        for i, (x, y) in enumerate(points):
            (ax, ay), (bx, by) = points[max(0, i - 1)], points[min(len(points) - 1, i + 1)]
            far = math.hypot(bx - ax, by - ay) or 1.0
            size = wide / 2 * (1 + (end - 1) * i / (len(points) - 1))
            left.append((x - (by - ay) / far * size, y + (bx - ax) / far * size))
            right.append((x + (by - ay) / far * size, y - (bx - ax) / far * size))
        for a, b, c, d in zip(left, left[1:], right[1:], right):
            self.lay((a, b, c, d), paint)
            self.up -= LAYER
        self.up += LAYER

    def dabs(self, count, where, paints, size=0.06, lean=0.0, seed=1):
        """Dabs of paint in the box `where` = (left, low, right, high)."""
        chance = random.Random(seed)
        for _ in range(count):
            x, y = chance.uniform(where[0], where[2]), chance.uniform(where[1], where[3])
            s, turn = size * chance.uniform(0.6, 1.4), lean + chance.uniform(-0.5, 0.5)
            dab = [(1.7 * s * math.cos(a) * math.cos(turn) - 0.7 * s * math.sin(a) * math.sin(turn),
                    1.7 * s * math.cos(a) * math.sin(turn) + 0.7 * s * math.sin(a) * math.cos(turn)) for a in
                   [2 * math.pi * i / 9 for i in range(9)]]
            self.lay(dab, chance.choice(paints), x, y)
            self.up -= 0.75 * LAYER


def _cut(way, right, top):
    """An outline cut to the canvas, side by side."""
    for axis, limit in ((0, right), (0, -right), (1, top), (1, -top)):
        kept = []
        for a, b in zip(way, way[1:] + way[:1]):
            within, next_within = ((p[axis] <= limit) if limit > 0 else (p[axis] >= limit) for p in (a, b))
            if within:
                kept.append(a)
            if within != next_within:
                t = (limit - a[axis]) / (b[axis] - a[axis])
                kept.append((a[0] + t * (b[0] - a[0]), a[1] + t * (b[1] - a[1])))
        way = kept
        if len(way) < 3:
            return []
    clean = [p for i, p in enumerate(way) if math.dist(p, way[i - 1]) > 1e-4]
    return clean


def _rails(w, h, wide, z, thick, paint, edge=0.05):
    """Four mitred rails around an opening."""
    a, b = w / 2, h / 2
    for rail in ([(-a - wide, -b - wide), (a + wide, -b - wide), (a, -b), (-a, -b)],
                 [(a + wide, -b - wide), (a + wide, b + wide), (a, b), (a, -b)],
                 [(a + wide, b + wide), (-a - wide, b + wide), (-a, b), (a, b)],
                 [(-a - wide, b + wide), (-a - wide, -b - wide), (-a, -b), (-a, b)]):
        prism(rail, z, thick, paint, edge)


def _gilt(w, h):
    """A carved and gilded frame."""
    _rails(w, h, 0.34, -0.1, 0.3, SATIN_GOLD, 0.08)
    _rails(w + 0.44, h + 0.44, 0.1, -0.05, 0.34, GOLD, 0.04)
    _rails(w, h, 0.07, 0.0, 0.26, GOLD, 0.025)
    for side, long in ((0, w), (90, h), (180, w), (270, h)):
        far = (h if side % 180 == 0 else w) / 2 + 0.2
        with at(turn=side):
            for i in range(round(long / 0.3)):
                x = long * ((i + 0.5) / round(long / 0.3) - 0.5)
                with at(x, far, 0.2, turn=45):
                    puff(0, 0, 0, 0.15, 0.15, 0.11, GOLD, 0.8, 0.8, 14)
    for x in (-1, 1):
        for y in (-1, 1):
            with at(x * (w / 2 + 0.2), y * (h / 2 + 0.2), 0.2):
                for turn in range(0, 360, 60):
                    with at(turn=turn + 15):
                        puff(0.16, 0, 0, 0.26, 0.13, 0.12, GOLD, 0.9, 0.9, 14)
                ball(0, 0, 0.05, 0.1, GOLD, sides=14)


def _bar(paint, wide, inner=None):
    """A plain frame, perhaps with a second line inside."""
    def frame(w, h):
        _rails(w, h, wide, -0.1, 0.32, paint, 0.05)
        if inner:
            _rails(w, h, 0.05, 0.0, 0.26, inner, 0.02)
    return frame


def _mat(w, h):
    """A thin black frame round wide white card."""
    _rails(w, h, 0.3, 0.0, 0.1, "#fbfaf6", 0.01)
    _rails(w + 0.6, h + 0.6, 0.08, -0.1, 0.32, "#1d2026 gloss", 0.02)


FRAMES = {"gilt": _gilt, "mat": _mat, "black": _bar("#22252b gloss", 0.13), "white": _bar("#f8f5ee", 0.2, GOLD),
          "silver": _bar(PLATINUM, 0.2, SATIN_BLACK), "oak": _bar("#9a5f30 gloss", 0.2, GOLD),
          "thin": _bar(GOLD, 0.08), "walnut": _bar("#4e2a17 gloss", 0.26, GOLD), "none": lambda w, h: None}
