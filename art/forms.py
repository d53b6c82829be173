"""Shapes with soft edges, gathered into one mesh for each picture.

A picture is drawn by calls such as `box(...)` and `ball(...)`: each adds its shape to the current model, moved by the
`at(...)` blocks around it. One mesh for a whole picture keeps even a city quick to render.
"""
import math
import random
from contextlib import contextmanager

import numpy as np

from vectors import Matrix, Vector


class Shape:
    """Points and faces as flat arrays, ready to be copied into a model many times."""

    def __init__(self, points, faces, smooth):
        self.points = np.array(points, dtype=np.float32).reshape(-1, 3)
        self.loops = np.array([i for face in faces for i in face], dtype=np.int32)
        self.sizes = np.array([len(face) for face in faces], dtype=np.int32)
        self.smooth = np.array(smooth, dtype=bool)


class Model:
    """The shapes of one picture and the names of their paints."""

    def __init__(self):
        self.points, self.loops, self.sizes, self.smooth, self.paint_of = [], [], [], [], []
        self.paints = {}
        self.count = 0
        self.seen = []

    def add(self, shape, matrix, paint, framed=True):
        """Adds a shape in one paint, or in a paint for each of its faces."""
        rotation = np.array(matrix.to_3x3(), dtype=np.float32)
        points = shape.points @ rotation.T + np.array(matrix.translation, dtype=np.float32)
        self.points.append(points)
        if framed:
            self.seen.append(points)
        self.loops.append(shape.loops + self.count)
        self.sizes.append(shape.sizes)
        self.smooth.append(shape.smooth)
        names = [paint] * len(shape.sizes) if isinstance(paint, str) else paint
        self.paint_of.append(np.array([self.paints.setdefault(name, len(self.paints)) for name in names], np.int32))
        self.count += len(points)


model = Model()
_place = Matrix.Identity(4)
_shapes = {}


def begin():
    """Starts an empty model for the next picture; its chance draws begin anew, so a picture is always the same."""
    global model, _place
    model, _place = Model(), Matrix.Identity(4)
    random.seed(7)
    return model


@contextmanager
def at(x=0.0, y=0.0, z=0.0, turn=0.0, tilt=0.0, roll=0.0, scale=1.0):
    """Moves, turns (degrees about z), tilts (about x), rolls (about y) and scales what is drawn inside the block."""
    global _place
    before = _place
    size = scale if isinstance(scale, tuple) else (scale, scale, scale)
    spin = (Matrix.Rotation(math.radians(turn), 4, "Z") @ Matrix.Rotation(math.radians(tilt), 4, "X")
            @ Matrix.Rotation(math.radians(roll), 4, "Y"))
    _place = before @ Matrix.Translation((x, y, z)) @ spin @ Matrix.Diagonal((*size, 1.0))
    try:
        yield
    finally:
        _place = before


def _put(shape, paint, x=0.0, y=0.0, z=0.0, matrix=None):
    model.add(shape, _place @ Matrix.Translation((x, y, z)) @ (matrix or Matrix.Identity(4)), paint)


def _cached(make):
    """Keeps shapes by their measures, since the same window or tree is drawn over and over."""
    def lookup(*measures):
        key = (make.__name__, *measures)
        if key not in _shapes:
            _shapes[key] = make(*measures)
        return _shapes[key]
    return lookup


def _fillet(outline, edge):
    """Rounds an outline's corners.

    Gives the points, how each moves inwards for a unit of inset, and for each side whether it shades smoothly (a curve)
    or stays flat (a wall).
    """
    way = [Vector(p) for p in outline]
    if sum(a.x * b.y - b.x * a.y for a, b in zip(way, way[1:] + way[:1])) < 0:
        way.reverse()
    parts, corner = [], []
    for i, p in enumerate(way):
        back, on = (way[i - 1] - p).normalized(), (way[(i + 1) % len(way)] - p).normalized()
        half = back.angle(on) / 2
        if half > math.radians(77) or edge <= 0:
            parts.append([(p, Vector((back.y - on.y, on.x - back.x)) / max(0.4, 1 - back.dot(on)))])
            corner.append(False)
            continue
        cut = min(edge / math.tan(half), 0.45 * (way[i - 1] - p).length, 0.45 * (way[(i + 1) % len(way)] - p).length)
        middle = p + (back + on).normalized() * cut / math.cos(half)
        start, end = p + back * cut - middle, p + on * cut - middle
        radius = start.length
        inwards = -min(1.0, radius / edge) if start.x * end.y - start.y * end.x > 0 else 1.0
        spokes = [start.normalized().slerp(end.normalized(), t) for t in (0.0, 1 / 3, 2 / 3, 1.0)]
        parts.append([(middle + spoke * radius, spoke * inwards) for spoke in spokes])
        corner.append(True)
    smooth = []
    for i, part in enumerate(parts):
        smooth += [True] * (len(part) - 1) + [not (corner[i] and corner[(i + 1) % len(parts)])]
    return [p for part in parts for p, _ in part], [n for part in parts for _, n in part], smooth


@_cached
def _prism(outline, h, edge):
    rim, inward, smooth_side = _fillet(outline, edge)
    count = len(rim)
    r = min(edge, 0.49 * h)
    turns = (0.0, math.pi / 6, math.pi / 3, math.pi / 2) if r > 0 else (0.0,)
    rings = [(0.95 * r * (1 - math.sin(a)), r * (1 - math.cos(a))) for a in turns]
    rings += [(inset, h - z) for inset, z in reversed(rings)]
    points = [(*(p + n * inset), z) for inset, z in rings for p, n in zip(rim, inward)]
    faces, smooth = [list(reversed(range(count)))], [False]
    for k in range(len(rings) - 1):
        wall = k == len(rings) // 2 - 1
        for i in range(count):
            j = (i + 1) % count
            faces.append([k * count + i, k * count + j, (k + 1) * count + j, (k + 1) * count + i])
            smooth.append(smooth_side[i] if wall else True)
    faces.append(list(range((len(rings) - 1) * count, len(rings) * count)))
    return Shape(points, faces, smooth + [False])


def prism(outline, z, h, paint, edge=0.05, x=0.0, y=0.0):
    """An outline of (x, y) points raised from z by h."""
    _put(_prism(tuple(outline), h, edge), paint, x, y, z)


def panel(outline, y, depth, paint, edge=0.05, x=0.0, z=0.0):
    """An outline of (x, z) points that stands upright: its face looks towards -y, and it runs back by `depth`."""
    _put(_prism(tuple(outline), depth, edge), paint, x, y + depth, z, Matrix.Rotation(math.radians(90), 4, "X"))


def box(x, y, z, w, d, h, paint, edge=0.06):
    """A box whose floor is centred on (x, y, z)."""
    a, b = round(w / 2, 4), round(d / 2, 4)
    prism(((-a, -b), (a, -b), (a, b), (-a, b)), z, round(h, 4), paint, min(edge, 0.9 * min(a, b)), x, y)


@_cached
def _lathe(profile, sides):
    points, faces, smooth, rings = [], [], [], []
    for r, z in profile:
        if r < 1e-5:
            rings.append([len(points)])
            points.append((0.0, 0.0, z))
        else:
            rings.append(list(range(len(points), len(points) + sides)))
            points += [(r * math.cos(2 * math.pi * i / sides), r * math.sin(2 * math.pi * i / sides), z)
                       for i in range(sides)]
    for (low, high), (a, b) in zip(zip(rings, rings[1:]), zip(profile, profile[1:])):
        flat = abs(a[1] - b[1]) < 1e-5
        for i in range(sides):
            j = (i + 1) % sides
            if len(low) == 1 and len(high) == 1:
                continue
            if len(low) == 1:
                faces.append([low[0], high[j], high[i]])
            elif len(high) == 1:
                faces.append([low[i], low[j], high[0]])
            else:
                faces.append([low[i], low[j], high[j], high[i]])
            smooth.append(not flat)
    return Shape(points, faces, smooth)


def lathe(x, y, z, profile, paint, sides=40):
    """A turned body: (radius, height) points, from the foot upwards, spun about the upright axis."""
    _put(_lathe(tuple((round(r, 4), round(h, 4)) for r, h in profile), sides), paint, x, y, z)


def soft(profile):
    """A turned body's profile with its corners rounded into one curve."""
    return [(max(0.0, r), h) for r, _, h in curve([(r, 0.0, h) for r, h in profile], 5)]


def cyl(x, y, z, r, h, paint, top=None, edge=0.05, sides=40):
    """A cylinder, or a cone with another radius at its top."""
    top = r if top is None else top
    e = min(edge, 0.45 * h, 0.9 * max(r, top))
    low, high = min(e, r), min(e, top)
    arc = [(1 - math.cos(a), 1 - math.sin(a)) for a in (0.0, math.pi / 6, math.pi / 3, math.pi / 2)]
    foot = [(r - low * (1 - math.sin(a)), low * (1 - math.cos(a))) for a in (0.0, 0.52, 1.05, math.pi / 2)]
    head = [(top - high * a, h - high * b) for a, b in arc]
    lathe(x, y, z, [(0.0, 0.0), *foot, *head, (0.0, h)], paint, sides)


def ball(x, y, z, r, paint, squash=1.0, sides=32):
    """A ball around (x, y, z), flattened or stretched upright by `squash`."""
    steps = max(8, sides // 2)
    profile = [(r * math.sin(math.pi * i / steps), -r * squash * math.cos(math.pi * i / steps))
               for i in range(steps + 1)]
    lathe(x, y, z, profile, paint, sides)


def dome(x, y, z, r, paint, squash=1.0, sides=40):
    """The upper half of a ball, standing on (x, y, z)."""
    profile = [(0.0, 0.0)] + [(r * math.cos(math.pi * i / 20), r * squash * math.sin(math.pi * i / 20))
                              for i in range(11)]
    lathe(x, y, z, profile, paint, sides)


@_cached
def _puff(w, d, h, flat, round_, sides, low):
    """A superellipsoid: from ball to nearly a box by its two exponents."""
    def part(value, power):
        return math.copysign(abs(value) ** power, value)
    steps = sides // 2
    points, faces = [], []
    for i in range(steps + 1):
        a = -math.pi / 2 + math.pi * i / steps
        wide = w * (1 + (low - 1) * max(0.0, -math.sin(a)) ** 1.5)
        for j in range(sides):
            b = 2 * math.pi * j / sides
            points.append((wide / 2 * part(math.cos(a), flat) * part(math.cos(b), round_),
                           d / 2 * part(math.cos(a), flat) * part(math.sin(b), round_),
                           h / 2 * part(math.sin(a), flat)))
    for i in range(steps):
        for j in range(sides):
            k = (j + 1) % sides
            faces.append([i * sides + j, i * sides + k, (i + 1) * sides + k, (i + 1) * sides + j])
    return Shape(points, faces, [True] * len(faces))


def puff(x, y, z, w, d, h, paint, flat=0.5, round_=0.5, sides=48, low=1.0):
    """A soft cushion centred on (x, y, z): `flat` shapes its side view, `round_` its view from above; 1 is a ball.

    `low` is the share of its width that it keeps towards its foot.
    """
    _put(_puff(round(w, 4), round(d, 4), round(h, 4), flat, round_, sides, low), paint, x, y, z)


@_cached
def _tube(path, r, closed, sides, taper):
    way = [Vector(p) for p in path]
    count = len(way)
    points, faces = [], []
    normal = None
    for i, p in enumerate(way):
        ahead = way[(i + 1) % count] if closed else way[min(i + 1, count - 1)]
        behind = way[(i - 1) % count] if closed else way[max(i - 1, 0)]
        along = (ahead - behind).normalized()
        if normal is None:
            normal = along.orthogonal().normalized()
        normal = (normal - along * normal.dot(along)).normalized()
        side = along.cross(normal)
        size = r * (1 + (taper - 1) * i / max(1, count - 1))
        for j in range(sides):
            a = 2 * math.pi * j / sides
            points.append((p + (normal * math.cos(a) + side * math.sin(a)) * size)[:])
    for i in range(count if closed else count - 1):
        k = (i + 1) % count
        for j in range(sides):
            m = (j + 1) % sides
            faces.append([i * sides + j, i * sides + m, k * sides + m, k * sides + j])
    smooth = [True] * len(faces)
    if not closed:
        faces += [list(reversed(range(sides))), list(range((count - 1) * sides, count * sides))]
        smooth += [False, False]
    return Shape(points, faces, smooth)


def tube(path, r, paint, closed=False, sides=12, taper=1.0):
    """A round rod along a path of (x, y, z) points."""
    _put(_tube(tuple(tuple(round(c, 4) for c in p) for p in path), r, closed, sides, taper), paint)


def ring(x, y, z, radius, r, paint, upright=False, sides=12, part=(0, 360)):
    """A ring, or a part of one; it lies flat, or stands facing -y when `upright`."""
    closed = part[1] - part[0] >= 360
    steps = 40
    angles = [math.radians(part[0] + (part[1] - part[0]) * i / steps) for i in range(steps if closed else steps + 1)]
    path = [(radius * math.cos(a), 0, radius * math.sin(a)) if upright else
            (radius * math.cos(a), radius * math.sin(a), 0) for a in angles]
    with at(x, y, z):
        tube(path, r, paint, closed, sides)


def curve(points, steps=8):
    """A smooth path through the given points."""
    way = [Vector(p) for p in points]
    ends = [2 * way[0] - way[1], *way, 2 * way[-1] - way[-2]]
    path = []
    for a, b, c, d in zip(ends, ends[1:], ends[2:], ends[3:]):
        for i in range(steps):
            t = i / steps
            path.append((0.5 * (2 * b + (c - a) * t + (2 * a - 5 * b + 4 * c - d) * t * t
                                + (3 * b - a - 3 * c + d) * t ** 3))[:])
    return path + [way[-1][:]]


@_cached
def _sheet(points, faces, smooth):
    return Shape(points, faces, [smooth] * len(faces))


def sheet(points, faces, paint, smooth=False):
    """Bare faces over (x, y, z) points, for ground and water."""
    _put(_sheet(tuple(points), tuple(faces), smooth), paint)


def canvas(place, colour, cols, rows):
    """A surface that is painted like a picture: `place` and `colour` tell the point and the paint at shares (u, v)."""
    points = [place(i / cols, k / rows) for k in range(rows + 1) for i in range(cols + 1)]
    faces = [(k * (cols + 1) + i, k * (cols + 1) + i + 1, (k + 1) * (cols + 1) + i + 1, (k + 1) * (cols + 1) + i)
             for k in range(rows) for i in range(cols)]
    paints = [colour((i + 0.5) / cols, (k + 0.5) / rows) for k in range(rows) for i in range(cols)]
    _put(Shape(points, faces, [True] * len(faces)), paints)


def grown(outline, by):
    """An outline moved outwards by `by` on every side."""
    way = [Vector(p) for p in outline]
    if sum(a.x * b.y - b.x * a.y for a, b in zip(way, way[1:] + way[:1])) < 0:
        way.reverse()
    points = []
    for i, p in enumerate(way):
        before, after = (p - way[i - 1]).normalized(), (way[(i + 1) % len(way)] - p).normalized()
        out = Vector((before.y + after.y, -before.x - after.x))
        points.append((p + out * by / max(0.35, 1 + before.dot(after)))[:])
    return points


def band(path, wide):
    """The outline of a broad stroke along (x, y) points, with square ends."""
    way = [Vector(p) for p in path]
    left, right = [], []
    for i, p in enumerate(way):
        before = (p - way[i - 1]).normalized() if i else None
        after = (way[i + 1] - p).normalized() if i + 1 < len(way) else before
        before = before or after
        out = Vector((before.y + after.y, -before.x - after.x)) * wide / 2 / (1 + before.dot(after))
        left.append((p - out)[:])
        right.append((p + out)[:])
    return right + left[::-1]


def star(points=5, outer=1.0, inner=0.42, turn=90):
    """The outline of a star."""
    return [((outer if i % 2 == 0 else inner) * math.cos(math.radians(turn + 180 * i / points)),
             (outer if i % 2 == 0 else inner) * math.sin(math.radians(turn + 180 * i / points)))
            for i in range(2 * points)]


def disc(r=1.0, sides=32, x=0.0, y=0.0, squash=1.0):
    """The outline of a circle or ellipse."""
    return [(x + r * math.cos(2 * math.pi * i / sides), y + r * squash * math.sin(2 * math.pi * i / sides))
            for i in range(sides)]


def cross(arm=1.0, width=0.34):
    """The outline of a cross with equal arms."""
    a, b = arm, width
    return [(-b, -a), (b, -a), (b, -b), (a, -b), (a, b), (b, b), (b, a), (-b, a), (-b, b), (-a, b), (-a, -b), (-b, -b)]


def heart(size=1.0):
    """The outline of a heart: two round lobes above a point."""
    turns = [math.radians(a) for a in range(-43, 157, 12)]
    lobe = [(0.48 + 0.52 * math.cos(a), 0.28 + 0.52 * math.sin(a)) for a in turns]
    half = [(size * x, size * y) for x, y in lobe]
    return [(0.0, -size), *half, (0.0, size * 0.47), *((-x, y) for x, y in reversed(half))]


def rounded(w, h, r, steps=5):
    """The outline of a rectangle with round corners, centred on its middle."""
    r, points = min(r, 0.48 * w, 0.48 * h), []
    for cx, cy, start in ((w / 2 - r, h / 2 - r, 0), (r - w / 2, h / 2 - r, 90), (r - w / 2, r - h / 2, 180),
                          (w / 2 - r, r - h / 2, 270)):
        points += [(cx + r * math.cos(math.radians(start + 90 * i / steps)),
                    cy + r * math.sin(math.radians(start + 90 * i / steps))) for i in range(steps + 1)]
    return points


def terrain(x, y, z, paint, framed=True):
    """A smooth ground over a grid of points: x, y and z are arrays of the same two-dimensional shape."""
    rows, cols = x.shape
    index = np.arange(rows * cols, dtype=np.int32).reshape(rows, cols)
    corners = np.stack([index[:-1, :-1], index[:-1, 1:], index[1:, 1:], index[1:, :-1]], -1).reshape(-1, 4)
    shape = Shape(np.stack([x, y, z], -1), (), ())
    shape.loops = corners.ravel()
    shape.sizes = np.full(len(corners), 4, dtype=np.int32)
    shape.smooth = np.ones(len(corners), dtype=bool)
    model.add(shape, _place, paint, framed)
