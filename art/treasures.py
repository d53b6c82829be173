"""What precious things are made of: cut stones, settings, chains, ribbons of metal.

Flat treasures are drawn as they lie on a table, seen from above; `standing()` raises them to face the viewer.
"""
import math

from vectors import Vector

import forms
from forms import at, ball, canvas, curve, cyl, lathe, ring, sheet, soft, tube

GOLD, ROSE, PLATINUM, STEEL = "#fcbd42 polish", "#e8987a polish", "#dfe5ea polish", "#b4bcc4 polish"
BRONZE, COPPER, SILVER, BLACK = "#a8683a polish", "#d07a4a polish", "#dde2e6 polish", "#30353c polish"
SATIN_GOLD, SATIN_STEEL, SATIN_BLACK = "#f8bc48 satin", "#b9c1c8 satin", "#3a3f47 satin"

# The tones of a stone's facets, from the brightest glint to the deepest shade.
STONES = {
    "diamond": ("#ffffff", "#f2faff", "#bfdcf0", "#7ba9c9", "#4d7a9e"),
    "ruby": ("#ffb0ba", "#f4405a", "#d3173a", "#a30a2b", "#6f0520"),
    "sapphire": ("#b5d3ff", "#4f8df5", "#2460dc", "#153fae", "#0c2778"),
    "emerald": ("#b9ffd8", "#3fd98a", "#14ac62", "#0b8048", "#065433"),
    "pink": ("#fff0f7", "#ffc3dd", "#fb8fc0", "#e862a2", "#bd3f80"),
    "amber": ("#fff2c4", "#ffc95a", "#f79f25", "#d67412", "#a24f0a"),
    "amethyst": ("#f0d6ff", "#b978f2", "#8f45d6", "#6a2aad", "#47187c"),
    "aqua": ("#e6ffff", "#8ff0f5", "#43cfe0", "#1fa2bd", "#107590"),
    "onyx": ("#aab2bf", "#59616e", "#353b46", "#22262e", "#14171c"),
}


def standing(x=0.0, y=0.0, z=0.0, turn=0.0, **look):
    """Inside the block what was drawn flat, seen from above, stands upright and faces -y."""
    return at(x, y, z, turn, 90, **look)


def _cut(name, count):
    """A stone's outline as `count` (x, y) points of about radius 1."""
    turns = [2 * math.pi * (i + 0.5) / count for i in range(count)]
    if name == "pear":
        return [(0.82 * math.cos(a) * (1 - 0.32 * max(0, math.sin(a)) ** 1.5), 1.0 * math.sin(a) + 0.3 * max(
            0, math.sin(a)) ** 6) for a in [2 * math.pi * i / count + math.pi / 2 for i in range(count)]]
    if name == "marquise":
        return [(0.52 * math.copysign(abs(math.cos(a)) ** 1.25, math.cos(a)), 1.15 * math.sin(a)) for a in
                [2 * math.pi * i / count + math.pi / 2 for i in range(count)]]
    if name == "oval":
        return [(0.8 * math.cos(a), 1.05 * math.sin(a)) for a in turns]
    if name == "cushion":
        return [(math.copysign(abs(math.cos(a)) ** 0.62, math.cos(a)), math.copysign(abs(math.sin(a)) ** 0.62,
                                                                                  math.sin(a))) for a in turns]
    if name == "heart":
        way = forms.heart(1.05)
        return [way[round(i * len(way) / count) % len(way)] for i in range(count)]
    return [(math.cos(a), math.sin(a)) for a in turns]


def _facets(rings, tones, seed):
    """Joins rings of points by flat faces, each in the tone of its lean to the light, broken by glints."""
    faces = {}
    for k, (low, high) in enumerate(zip(rings, rings[1:])):
        count = len(low)
        for i in range(count):
            j = (i + 1) % count
            if len(high) == 1:
                parts = [(low[i], low[j], high[0])]
            else:
                parts = [(low[i], low[j], high[i]), (low[j], high[j], high[i])]
            for m, part in enumerate(parts):
                mx, my = sum(p[0] for p in part) / 3, sum(p[1] for p in part) / 3
                lean = (0.5 * mx - 0.8 * my) / (math.hypot(mx, my) + 1e-6)
                tone = 1.9 + 1.3 * lean + (0.9, -1.1, 0.5, -0.6, 1.2, -0.2)[(3 * i + 2 * m + k + seed) % 6]
                faces.setdefault(max(0, min(len(tones) - 1, round(tone))), []).append(part)
    for tone, parts in faces.items():
        points = [p for part in parts for p in part]
        sheet(points, [(3 * i, 3 * i + 1, 3 * i + 2) for i in range(len(parts))], f"{tones[tone]} spark")


def gem(x, y, z, r, stone="diamond", cut="round", count=0, deep=0.5, seed=0):
    """A cut stone whose table looks up; z is its girdle."""
    tones = STONES[stone]
    with at(x, y, z, scale=r):
        if cut in ("emerald", "baguette", "square"):
            wide, tall, corner = {"emerald": (0.78, 1.05, 0.26), "baguette": (0.45, 1.0, 0.02),
                                  "square": (0.9, 0.9, 0.05)}[cut]
            def steps(s, up):
                a, b, c = wide - (1 - s) * 0.9 * wide, tall - (1 - s) * 0.9 * wide, corner * s
                return [(a, -b + c, up), (a, b - c, up), (a - c, b, up), (c - a, b, up), (-a, b - c, up),
                        (-a, c - b, up), (c - a, -b, up), (a - c, -b, up)]
            rings = [steps(1.0, 0), steps(0.82, 0.16), steps(0.64, 0.27), steps(0.42, 0.28), steps(0.18, 0.28)]
            _facets([[(0.4 * p[0], 0.4 * p[1], -deep) for p in rings[0]], *rings, [(0, 0, 0.28)]], tones, seed)
            return
        count = count or 16
        rim = _cut(cut, count)
        def around(s, up, half=0.0):
            a = [(p[0] * s, p[1] * s, up) for p in rim]
            return a if not half else [tuple((p[i] + q[i]) / 2 for i in range(3)) for p, q in zip(a, a[1:] + a[:1])]
        rings = [[(0, 0, -deep)], around(1, -0.04), around(1, 0.03), around(0.82, 0.2, 1), around(0.6, 0.32),
                 around(0.36, 0.325, 1), [(0, 0, 0.33)]]
        low = [rings[1]] + rings[2:]
        _facets(low, tones, seed)


def claws(x, y, z, r, metal=PLATINUM, count=4, h=0.5, first=45, size=0.13):
    """The claws that hold a round stone, and the cup under it."""
    with at(x, y, z):
        for i in range(count):
            a = math.radians(first + 360 * i / count)
            c, s = math.cos(a), math.sin(a)
            tube([(0.35 * r * c, 0.35 * r * s, -h * r), (1.0 * r * c, 1.0 * r * s, -0.05 * r),
                  (0.97 * r * c, 0.97 * r * s, 0.17 * r)], size * r, metal, sides=8)
            ball(0.94 * r * c, 0.94 * r * s, 0.18 * r, 1.25 * size * r, metal, sides=10)


def bezel(outline, z, h, metal, thick=0.08):
    """A rim of metal around an outline, its middle left open for what lies within."""
    tube([(px, py, z + h / 2) for px, py in outline], thick, metal, True, 10)


def collet(x, y, z, r, stone="diamond", metal=PLATINUM, cut="round", count=10, seed=0):
    """A small stone in a ring of metal."""
    cyl(x, y, z - 0.35 * r, 1.1 * r, 0.33 * r, metal, edge=0.06 * r, sides=20)
    ring(x, y, z, 1.04 * r, 0.14 * r, metal, sides=8)
    gem(x, y, z, 0.95 * r, stone, cut, count, 0.3, seed)


def way_along(path, step):
    """Points at even steps along a path, each with its direction in degrees."""
    marks, gone, due = [], 0.0, step / 2
    for a, b in zip(path, path[1:]):
        size = math.dist(a, b)
        while due <= gone + size:
            t = (due - gone) / size
            marks.append((*(p + (q - p) * t for p, q in zip(a, b)), math.degrees(math.atan2(b[1] - a[1], b[0] - a[0]))))
            due += step
        gone += size
    return marks


def chain(path, link, metal=GOLD, thick=0.2, lay=at):
    """A fine chain along a path: links that lie and stand by turns. `lay` places each, on a table or on a bust."""
    for i, (x, y, z, turn) in enumerate(way_along(path, 0.78 * link)):
        with lay(x, y, z, turn):
            with at(tilt=90 * (i % 2), scale=(1.0, 0.66, 1.0)):
                ring(0, 0, 0, link * 0.5, thick * link * 0.5, metal, sides=8)


def curb(path, link, metal=GOLD, stones=None, lay=at):
    """A heavy flat chain of twisted links, each perhaps set with stones."""
    for i, (x, y, z, turn) in enumerate(way_along(path, 0.56 * link)):
        with lay(x, y, z, turn), at(turn=32, tilt=14, roll=8):
            with at(scale=(1.0, 0.72, 1.0)):
                ring(0, 0, 0, link * 0.42, link * 0.155, metal, sides=12)
            if stones:
                for a in (0, 60, 120, 180, 240, 300):
                    gem(0.44 * link * math.cos(math.radians(a)), 0.32 * link * math.sin(math.radians(a)),
                        0.13 * link, 0.1 * link, stones, "round", 6, 0.2, i + a)


def beads(path, r, paint, swell=1.0):
    """Pearls along a path, the middle ones larger by `swell`."""
    marks = way_along(path, 2 * r * (1 + swell) / 2)
    for i, (x, y, z, _) in enumerate(marks):
        size = r * (1 + (swell - 1) * math.sin(math.pi * i / max(1, len(marks) - 1)))
        ball(x, y, z, size, paint, sides=20)


def drape(wide, deep, fall=0.0, power=2.4, steps=40):
    """The line of a necklace that lies open: from its upper left end down and up again."""
    path = []
    for i in range(steps + 1):
        a = math.pi * (1 + i / steps)
        path.append((wide / 2 * math.cos(a) * (1 + fall * math.sin(a)), deep * math.sin(a) * abs(math.sin(a)) **
                     (power - 2.4), 0.0))
    return path


class Bust:
    """A velvet bust that wears a necklace. Inside `standing()`: x to the right, y up, z towards the viewer."""

    # Its half width, half depth and how far its middle comes forward, by height
    FORM = ((-2.3, 1.5, 0.86, 0.2), (-1.9, 1.72, 0.92, 0.2), (-1.3, 1.95, 0.94, 0.2), (-0.7, 2.1, 0.9, 0.17),
            (-0.15, 2.06, 0.8, 0.14), (0.25, 1.74, 0.7, 0.08), (0.58, 1.16, 0.6, 0.04), (0.9, 0.74, 0.55, 0.02),
            (1.25, 0.61, 0.52, 0.0), (1.6, 0.6, 0.53, 0.0))
    ROUND = 2.25

    def __init__(self, velvet, foot=GOLD):
        line = curve([(y, wide, deep) for y, wide, deep, _ in self.FORM], 8)
        middle = curve([(y, far, 0) for y, _, _, far in self.FORM], 8)
        self.form = [(*a, b[1]) for a, b in zip(line, middle)]
        low, high = self.form[0][0], self.form[-1][0]

        def skin(u, v):
            y, a = low + (high - low) * v, 2 * math.pi * u
            wide, deep, far = self._at(y)
            part = lambda value: math.copysign(abs(value) ** (2 / self.ROUND), value)
            return wide * part(math.cos(a)), y, far + deep * part(math.sin(a))

        canvas(skin, lambda u, v: velvet, 96, 90)
        with at(0, high, 0, tilt=-90, scale=(1, 0.53 / 0.6, 1)):
            lathe(0, 0, -0.05, soft([(0, 0), (0.6, 0), (0.61, 0.05), (0.5, 0.13), (0, 0.17)]), velvet, 56)
            ring(0, 0, 0, 0.61, 0.03, foot)
        with at(0, low, self.form[0][3], tilt=-90, scale=(1, 0.66, 1)):
            lathe(0, 0, -0.22, [(0, 0), (1.62, 0), (1.62, 0.08), (1.48, 0.17), (1.48, 0.24), (0, 0.24)],
                  "#24272d gloss", 64)
            ring(0, 0, -0.03, 1.5, 0.035, foot)

    def _at(self, y):
        y = min(max(y, self.form[0][0]), self.form[-1][0] - 1e-6)
        for a, b in zip(self.form, self.form[1:]):
            if a[0] <= y <= b[0]:
                t = (y - a[0]) / max(1e-9, b[0] - a[0])
                return [p + (q - p) * t for p, q in zip(a[1:], b[1:])]
        return self.form[-1][1:]

    def _inside(self, x, y, z):
        wide, deep, far = self._at(y)
        return abs(x / wide) ** self.ROUND + abs((z - far) / deep) ** self.ROUND

    def front(self, x, y, lift=0.0):
        """The point of the velvet that is seen at (x, y), raised by `lift`."""
        wide, deep, far = self._at(y)
        z = far + deep * max(0.0, 1 - abs(x / wide) ** self.ROUND) ** (1 / self.ROUND)
        out = self._out(x, y, z)
        return tuple(p + lift * n for p, n in zip((x, y, z), out))

    def _out(self, x, y, z):
        far = 0.01
        return Vector((self._inside(x + far, y, z) - self._inside(x - far, y, z),
                       self._inside(x, y + far, z) - self._inside(x, y - far, z),
                       self._inside(x, y, z + far) - self._inside(x, y, z - far))).normalized()

    def worn(self, wide, low, lift=0.0, point=0.0):
        """The line of a necklace that hangs down to `low` and is `wide`; `point` draws it into a V."""
        side = []
        for i in range(40):
            t = i / 39
            y = low + (1.02 - low) * t
            out = math.sin(math.pi / 2 * min(1.0, 1.45 * t)) ** (0.62 + 0.5 * point)
            neck = max(0.0, (t - 0.5) / 0.5)
            half = wide / 2 * out * (1 - neck ** 1.4) + 0.67 * neck ** 1.4
            side.append(self.front(min(half, 0.97 * self._at(y)[0]), y, lift))
        wide_, deep, far = self._at(1.2)
        behind = [((wide_ + lift) * math.cos(a), 1.04 + 0.06 * k, far - (deep + lift) * math.sin(a))
                  for k, a in enumerate((0.1, 0.5, 0.9))]
        half = side[1:] + behind
        return [(-x, y, z) for x, y, z in reversed(half)] + [side[0]] + half

    def lay(self, x, y, z=None, turn=0.0):
        """Inside the block x runs along `turn` and z away from the velvet."""
        if z is None:
            x, y, z = self.front(x, y)
        out, a = self._out(x, y, z), math.radians(turn)
        ahead = Vector((math.cos(a), math.sin(a), 0))
        ahead = (ahead - out * ahead.dot(out)).normalized()
        up = out.cross(ahead)
        tilt = math.asin(max(-1, min(1, up.z)))
        return at(x, y, z, math.degrees(math.atan2(-up.x, up.y)), math.degrees(tilt),
                  math.degrees(math.atan2(-ahead.z, out.z)))


def strip(way, wide, thick, paint, taper=1.0, x=0.0, round_=0.4):
    """A padded band along a path of (y, z) points, `wide` across x: straps, belts and ribbons."""
    line = [Vector(p) for p in curve([(0, *p) for p in way], 8)]
    edge = [(math.copysign(abs(math.cos(a)) ** round_, math.cos(a)),
             math.copysign(abs(math.sin(a)) ** round_, math.sin(a)))
            for a in [2 * math.pi * (i + 0.5) / 20 for i in range(20)]]
    points, faces, count = [], [], len(edge)
    for i, p in enumerate(line):
        along = (line[min(i + 1, len(line) - 1)] - line[max(i - 1, 0)]).normalized()
        up = Vector((0, -along.z, along.y))
        size = wide / 2 * (1 + (taper - 1) * i / (len(line) - 1))
        points += [tuple(round(c, 4) for c in p + Vector((x + a * size, 0, 0)) + up * (b * thick / 2)) for a, b in edge]
    for i in range(len(line) - 1):
        for j in range(count):
            k = (j + 1) % count
            faces.append((i * count + j, i * count + k, (i + 1) * count + k, (i + 1) * count + j))
    faces += [tuple(range(count)), tuple(range((len(line) - 1) * count, len(line) * count))]
    sheet(points, faces, paint, True)


def facing(x, y, z, out):
    """Inside the block up is the direction `out`, as for a stone set into a curved surface."""
    way = Vector(out).normalized()
    return at(x, y, z, math.degrees(math.atan2(way.y, way.x)), 0, math.degrees(math.acos(max(-1, min(1, way.z)))))


def finger_ring(metal=GOLD, wide=0.3, thick=0.1, r=0.85):
    """The band of a ring, upright and open towards the viewer; its top, where the stone sits, is at r + thick."""
    half, soft_edge = wide / 2, min(0.4 * wide, 0.6 * thick)
    profile = [(r, -half + soft_edge), (r + 0.3 * thick, -half), (r + 0.75 * thick, -half + 0.3 * soft_edge),
               (r + thick, -half + soft_edge), (r + thick, half - soft_edge),
               (r + 0.75 * thick, half - 0.3 * soft_edge),
               (r + 0.3 * thick, half), (r, half - soft_edge), (r, -half + soft_edge)]
    with at(tilt=90):
        lathe(0, 0, 0, profile, metal, 64)


def halo(outline, z, size, stones="diamond", metal=PLATINUM, count=None):
    """Small stones round a larger one, along its outline."""
    way = [(*p, z) for p in outline] + [(*outline[0], z)]
    whole = sum(math.dist(a, b) for a, b in zip(way, way[1:]))
    count = count or round(whole / (2.1 * size))
    for i, (x, y, _, turn) in enumerate(way_along(way, whole / count)):
        with at(x, y, z, turn=turn):
            cyl(0, 0, -size, 1.15 * size, size, metal, edge=0.02, sides=12)
            gem(0, 0, 0, size, stones, "round", 8, 0.2, i)


def circlet(r, h, metal=GOLD, squash=1.0):
    """The band of a crown around z = 0 to h."""
    with at(scale=(1, squash, 1)):
        lathe(0, 0, 0, [(r - 0.06, 0), (r + 0.03, 0), (r + 0.06, 0.05), (r + 0.02, 0.1), (r + 0.02, h - 0.1),
                        (r + 0.06, h - 0.05), (r + 0.03, h), (r - 0.06, h), (r - 0.06, 0)], metal, 72)
