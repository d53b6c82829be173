"""Sheet metal: smooth bodies drawn from a few curves, and what lies on them.

A `Skin` runs from x = 0, its front, towards +x and is the same on both sides. Windows, lamps, stripes and seams are
given flat, as seen from one direction, and are laid onto it from there, so that they follow every curve.
"""
import numpy as np

import forms
from forms import Shape, sheet, tube
from vectors import Faces, Vector

HALF = 0.5 ** 0.5
FROM = {  # direction of a view: how its flat (a, b) lies in space, from where it looks and whereto
    "side": lambda a, b: ((a, -60.0, b), (0, 1, 0)),
    "top": lambda a, b: ((a, b, 60.0), (0, 0, -1)),
    "front": lambda a, b: ((-60.0, a, b), (1, 0, 0)),
    "back": lambda a, b: ((160.0, a, b), (-1, 0, 0)),
    "screen": lambda a, b: ((b * HALF - 60.0, a, b * HALF + 60.0), (HALF, 0, -HALF)),  # from before and above
}


def soften(points, times=3, bend=None):
    """A flowing line: the corners of a way through `points` are cut again and again; its ends stay.

    With `bend` the cuts reach no farther than that from a corner.
    """
    way = _held(points, bend) if bend else np.array(points, dtype=float)
    for _ in range(times):
        ahead, behind = 0.75 * way[:-1] + 0.25 * way[1:], 0.25 * way[:-1] + 0.75 * way[1:]
        way = np.concatenate([way[:1], np.stack([ahead, behind], 1).reshape(-1, way.shape[1])[1:-1], way[-1:]])
    return way


def _held(points, bend):
    way = [np.array(p, dtype=float) for p in points]
    found = [way[0]]
    for a, b in zip(way, way[1:]):
        far = np.linalg.norm(b - a)
        if far > 2.5 * bend:
            found += [a + (b - a) * bend / far, b - (b - a) * bend / far]
        found.append(b)
    return np.array(found)


def pebble(points, bend=0.08):
    """A closed outline with its corners rounded."""
    way = np.array(_held([*points, points[0]], bend)[:-1])
    for _ in range(2):
        after = np.roll(way, -1, 0)
        way = np.stack([0.75 * way + 0.25 * after, 0.25 * way + 0.75 * after], 1).reshape(-1, 2)
    return [tuple(p) for p in way]


def fine(outline, step=0.06, closed=True):
    """The same line with points at least every `step`."""
    way = [np.array(p, dtype=float) for p in outline]
    found = []
    for a, b in zip(way, way[1:] + way[:1] if closed else way[1:]):
        count = max(1, int(np.ceil(np.linalg.norm(b - a) / step)))
        found += [a + (b - a) * i / count for i in range(count)]
    return found if closed else [*found, way[-1]]


def _section(w, foot, top, sill, round_, tuck, turn):
    """Half a cut across the body, from its lower edge up the side and over to the middle."""
    hip = foot + sill * (top - foot)
    up = np.linspace(0, 1, 14)[:-1]
    side = np.sqrt(1 - (1 - up) ** 2) if tuck >= 1 else 1 - tuck * (1 - up) ** 2  # a whole 1 closes the belly
    y = np.concatenate([w * side, w * np.cos(turn) ** (2 / round_[0])])
    h = np.concatenate([foot + up * (hip - foot), hip + (top - hip) * np.sin(turn) ** (2 / round_[1])])
    y[-1] = 0.0
    return y, h


class Skin:
    """A body from its outline as seen from the side, (x, z) points from the front's foot over the top to the back's.

    `wide` gives its half width along x. `low` is the height of its lower edge, `sill` the share of the height up to
    which the sides stand upright; `round_` (2 is an ellipse, more is squarer) shapes the way from there to the top.
    `lean` draws the sides in towards the top, `tuck` towards the foot. `bow` rounds front and back seen from above.
    `arches` are wheel openings as (x, z, radius).
    """

    def __init__(self, top, wide, paint, low=0.0, sill=0.45, round_=(3.2, 2.6), lean=0.0, tuck=0.06, bow=0.0, arches=(),
                 bend=None, rows=84, cols=22, crown=0.0, reach=0.6):
        line = soften(top, 3, bend)
        length = np.concatenate([[0], np.cumsum(np.linalg.norm(np.diff(line, axis=0), axis=1))])
        t = np.linspace(0, length[-1], rows)
        upper = slice(int(np.argmin(line[:, 0])), int(np.argmax(line[:, 0])) + 1)
        for x, _, r in arches:
            marks = [x + r * np.cos(a) for a in np.linspace(0, np.pi, 15)] + [x - r - 0.004, x + r + 0.004]
            t = np.concatenate([t, np.interp(marks, line[upper, 0], length[upper])])
        t = np.unique(np.round(t, 4))
        x, z = np.interp(t, length, line[:, 0]), np.interp(t, length, line[:, 1])
        plan = soften(wide)
        order = np.argsort(plan[:, 0], kind="stable")
        half = np.interp(x, plan[order, 0], plan[order, 1])
        low = np.interp(x, *np.array(soften(low, 2)).T) if isinstance(low, (list, tuple)) else np.full_like(x, low)
        first, last = line[:, 0].min(), line[:, 0].max()
        tallest = max(0.01, line[:, 1].max() - low.min())
        turn = np.linspace(0, np.pi / 2, 40)
        reach = (min([reach, *(x - r - 0.01 - first for x, _, r in arches)]),
                 min([reach, *(last - x - r - 0.01 for x, _, r in arches)]))  # wheel openings stay round
        rings = []
        for x_, z_, w, foot in zip(x, z, half, low):
            z_ = max(z_, foot + 1e-4)
            y, h = _section(w, foot, z_, sill, round_, tuck, turn)
            over = max([az + 1.13 * r * np.sqrt(max(0.0, 1 - ((x_ - ax) / (1.9 * r)) ** 2)) for ax, az, r in arches
                        if abs(x_ - ax) < 1.9 * r], default=0.0)
            crest = foot + (over - foot) / (sill + (1 - sill) * 0.86)
            if crest > z_ and z_ > foot + 0.1:  # a wing over the wheel, higher than the bonnet between
                fade = min(1.0, (x_ - first) / 0.3, (last - x_) / 0.3)
                _, taller = _section(w, foot, z_ + (crest - z_) * max(0.0, fade), sill, round_, tuck, turn)
                share = np.clip((y / max(w, 0.01) - 0.3) / 0.36, 0, 1)
                h = h + (taller - h) * share * share * (3 - 2 * share)
            y = y * (1 - lean * (h - foot) / tallest)
            h = h + crown * (1 - (y / max(w, 0.01)) ** 2) * (h - foot) / tallest
            near = max(0.0, 1 - (x_ - first) / reach[0]) ** 2 - max(0.0, 1 - (last - x_) / reach[1]) ** 2
            px = x_ + bow * near * (y / max(half.max(), 0.01)) ** 2
            start = 0.0
            for ax, az, r in arches:
                edge = np.where(np.abs(px - ax) < r, az + np.sqrt(np.maximum(0, r * r - (px - ax) ** 2)), -9.0)
                clear = np.nonzero(h >= edge)[0]
                if len(clear) and clear[0] > 0:
                    i = clear[0] - 1
                    gap = (h[i + 1] - edge[i + 1]) - (h[i] - edge[i])
                    start = max(start, i + (min(1.0, max(0.0, (edge[i] - h[i]) / gap)) if gap > 1e-9 else 1.0))
            way = np.concatenate([[0], np.cumsum(np.hypot(np.diff(y), np.diff(h)) + 1e-6)])
            at_ = np.linspace(np.interp(start, np.arange(len(way)), way), way[-1], cols)
            rings.append(np.stack([np.interp(at_, way, part) for part in (px, y, h)], 1))
        grid = np.array(rings)
        other = grid[:, -2::-1] * np.array([1, -1, 1])
        grid = np.concatenate([grid, other], 1)
        self.ends = first, last
        self._build(grid, paint)

    def _build(self, grid, paint):
        count, across = grid.shape[:2]
        index = np.arange(count * across).reshape(count, across)
        faces = np.stack([index[:-1, :-1], index[1:, :-1], index[1:, 1:], index[:-1, 1:]], -1).reshape(-1, 4)
        points = grid.reshape(-1, 3)
        self._tree = Faces(points, faces)
        shape = Shape(points, (), ())
        shape.loops = faces.astype(np.int32).ravel()
        shape.sizes = np.full(len(faces), 4, dtype=np.int32)
        shape.smooth = np.ones(len(faces), dtype=bool)
        if paint:
            forms._put(shape, paint)

    def touch(self, view, a, b):
        """Where a look from `view` at its point (a, b) meets the skin, and how the skin lies there; or None."""
        eye, way = FROM[view](float(a), float(b))
        place, normal, *_ = self._tree.ray_cast(Vector(eye), Vector(way))
        if place is None:
            return None
        return place, normal if normal.dot(Vector(way)) < 0 else -normal

    def _lay(self, view, points, lift):
        found, last = [], None
        for a, b in points:
            last = self.touch(view, a, b) or last
            found.append((last[0] + last[1] * lift)[:] if last else None)
        known = next((p for p in found if p), (0, 0, 0))
        return [p or known for p in found]

    def patch(self, view, outline, paint, lift=0.012, both=None, swell=0.0, step=0.07):
        """A flat shape laid onto the skin: a window, a lamp, a stripe. `swell` raises its middle.

        From the side it shows on both sides, and from the front or above it is drawn again on the other hand when
        `both` is set.
        """
        rim = fine(outline, step)
        middle = sum(rim) / len(rim)
        rings = int(min(14, max(5, max(np.linalg.norm(p - middle) for p in rim) / 0.12)))
        shares = (1.0, 0.985, *(1 - i / rings for i in range(1, rings)))
        points, lifts = [], []
        for i, share in enumerate(shares):
            points += [middle + (p - middle) * share for p in rim]
            lifts += [-0.02 if i == 0 else lift + swell * (1 - share ** 2)] * len(rim)
        points.append(middle)
        lifts.append(lift + swell)
        found, last = [], None
        for (a, b), up in zip(points, lifts):
            last = self.touch(view, a, b) or last
            if last is None:
                return
            found.append((last[0] + last[1] * up)[:])
        count = len(rim)
        faces = [[k * count + i, k * count + (i + 1) % count, (k + 1) * count + (i + 1) % count, (k + 1) * count + i]
                 for k in range(len(shares) - 1) for i in range(count)]
        faces += [[(len(shares) - 1) * count + i, (len(shares) - 1) * count + (i + 1) % count, len(points) - 1]
                  for i in range(count)]
        forms._put(Shape(found, faces, [True] * len(faces)), paint)
        if both or view == "side":
            mirrored = [(x, -y, z) for x, y, z in found]
            forms._put(Shape(mirrored, [face[::-1] for face in faces], [True] * len(faces)), paint)

    def line(self, view, path, r, paint, lift=0.0, both=None, closed=False, step=0.12, sides=6):
        """A seam, a chrome strip or a cable along the skin."""
        way = self._lay(view, fine(path, step, closed), lift)
        tube(way, r, paint, closed, sides)
        if both or view == "side":
            tube([(x, -y, z) for x, y, z in way], r, paint, closed, sides)


def windscreen(x, z, w, h, back, frame="#dfe5ea metal", paint="#9cc7dc glass", count=13):
    """A curved pane that stands on a body, `w` to either side; it leans back by `back`."""
    low, top = [], []
    for i in range(count):
        share = 2 * i / (count - 1) - 1
        bow = 0.2 * w * share ** 2
        low.append((x + bow, share * w, z - 0.07 * share ** 2))
        top.append((x + bow + back, share * w * 0.88, z + h - 0.02 * share ** 2))
    sheet([*low, *top], tuple((i, i + 1, count + i + 1, count + i) for i in range(count - 1)), paint, True)
    if frame:
        tube([low[0], *top, low[-1]], 0.024, frame, sides=8)
    else:
        tube(top, 0.01, "#dfe5ea metal", sides=6)
