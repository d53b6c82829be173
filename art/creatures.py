"""Animals and busts: bodies whose thickness swells and thins along a path.

Every animal stands on z = 0, is about two units high and looks left, towards -x.
"""
import math

from vectors import Vector

from forms import at, ball, curve, lathe, sheet


def flesh(path, radii, paint, flat=1.0, sides=20, steps=6):
    """A body or limb along a path, as thick at each point as `radii` says; `flat` squeezes it across, along y."""
    line = [Vector(p) for p in curve(path, steps)]
    thick = [max(0.002, p[2]) for p in curve([(i, 0, r) for i, r in enumerate(radii)], steps)]
    way = list(zip(line, thick))
    way = _cap(way[0], way[1])[::-1] + way + _cap(way[-1], way[-2])
    points, faces, normal = [], [], None
    for i, (middle, r) in enumerate(way):
        along = (way[min(i + 1, len(way) - 1)][0] - way[max(i - 1, 0)][0]).normalized()
        if normal is None:
            normal = Vector((0, 1, 0)) if abs(along.y) < 0.9 else Vector((1, 0, 0))
        normal = (normal - along * normal.dot(along)).normalized()
        side = along.cross(normal)
        for j in range(sides):
            a = 2 * math.pi * j / sides
            point = middle + (normal * math.cos(a) * flat + side * math.sin(a)) * r
            points.append(tuple(round(c, 4) for c in point))
    for i in range(len(way) - 1):
        for j in range(sides):
            m = (j + 1) % sides
            faces.append((i * sides + j, i * sides + m, (i + 1) * sides + m, (i + 1) * sides + j))
    sheet(points, faces, paint, True)


def _cap(end, inner):
    """The rings that round off an end."""
    out = (end[0] - inner[0]).normalized()
    return [(end[0] + out * end[1] * math.sin(t), max(0.001, end[1] * math.cos(t))) for t in (0.5, 0.95, 1.3, 1.55)]


# How a horse's legs stand: for each the x of shoulder or hip, knee, pastern and hoof, and how high it is held.
GAITS = {
    "stand": ((-0.62, -0.62, -0.62, -0.66, 0), (-0.5, -0.46, -0.44, -0.48, 0), (0.66, 0.82, 0.74, 0.7, 0),
              (0.6, 0.66, 0.56, 0.52, 0)),
    "proud": ((-0.62, -1.0, -0.92, -1.0, 0.42), (-0.5, -0.46, -0.44, -0.48, 0), (0.66, 0.86, 0.8, 0.76, 0),
              (0.6, 0.6, 0.44, 0.4, 0)),
    "gallop": ((-0.66, -1.15, -1.5, -1.68, 0.52), (-0.5, -0.95, -0.72, -0.56, 0.45), (0.66, 1.1, 1.45, 1.7, 0.5),
               (0.6, 0.5, 0.86, 0.98, 0.28)),
}


def horse(coat="#8a4f2a", mane="#35211a", gait="stand", sock=None, muzzle=None, neck=1.0, eye="#1b1512"):
    """A horse; `neck` 1 carries the head high, 0 stretches it forward."""
    flesh([(-0.72, 0, 1.34), (-0.42, 0, 1.3), (0.1, 0, 1.27), (0.55, 0, 1.35), (0.8, 0, 1.34)],
          (0.27, 0.36, 0.33, 0.35, 0.24), coat, 0.72)
    poll = (-1.2 - 0.35 * (1 - neck), 0, 1.78 + 0.42 * neck)
    flesh([(-0.55, 0, 1.42), (-0.86, 0, 1.58 + 0.1 * neck), poll], (0.34, 0.25, 0.15), coat, 0.58)
    nose = (poll[0] - 0.5, 0, poll[2] - 0.34)
    flesh([(poll[0] + 0.04, 0, poll[2] + 0.0), (poll[0] - 0.16, 0, poll[2] - 0.09), (poll[0] - 0.38, 0, poll[2] - 0.24),
           nose], (0.12, 0.155, 0.095, 0.085), coat, 0.72)
    if muzzle:
        ball(nose[0] - 0.01, 0, nose[2], 0.098, muzzle, sides=16)
    for hand in (-1, 1):
        with at(poll[0] + 0.04, hand * 0.07, poll[2] + 0.07, roll=-8, tilt=-hand * 10):
            lathe(0, 0, 0, [(0, 0), (0.045, 0.02), (0.05, 0.08), (0, 0.22)], coat, 10)
        ball(poll[0] - 0.17, hand * 0.1, poll[2] - 0.04, 0.028, eye, sides=10)
    crest = [(-0.5, 0, 1.74), (-0.84, 0, 1.82 + 0.16 * neck), (poll[0] + 0.13, 0, poll[2] + 0.04),
             (poll[0] - 0.06, 0, poll[2] + 0.1)]
    flesh(crest, (0.05, 0.15, 0.11, 0.04), mane, 0.7, 12)
    if gait == "gallop":
        tail = [(0.92, 0, 1.48), (1.25, 0, 1.6), (1.65, 0, 1.48), (1.98, 0, 1.32)]
    else:
        tail = [(0.92, 0, 1.5), (1.13, 0, 1.42), (1.18, 0, 1.0), (1.12, 0, 0.55)]
    flesh(tail, (0.06, 0.1, 0.12, 0.03), mane, 0.8, 12)
    for k, (top, knee, pastern, hoof, held) in enumerate(GAITS[gait]):
        y = 0.14 if k % 2 else -0.14
        front = k < 2
        joint = 0.72 + 0.75 * held if front else 0.78 + 0.45 * held
        foot = 0.95 * held
        flesh([(top + (0.06 if front else -0.02), 0.45 * y, 1.32), (0.8 * top + 0.2 * knee, 0.8 * y, 1.08),
               (0.4 * top + 0.6 * knee, y, 0.45 * 1.1 + 0.55 * joint), (knee, y, joint), (pastern, y, 0.2 + foot),
               (hoof, y, 0.07 + foot)],
              (0.18, 0.19 if front else 0.23, 0.115 if front else 0.14, 0.08, 0.056, 0.07), coat, 0.75, 14)
        if sock:
            flesh([(0.35 * knee + 0.65 * pastern, y, 0.35 * joint + 0.65 * (0.2 + foot)), (pastern, y, 0.2 + foot),
                   (hoof, y, 0.08 + foot)], (0.062, 0.066, 0.078), sock, 0.85, 12)
        with at(hoof, y, foot):
            lathe(0, 0, 0, [(0, 0), (0.1, 0), (0.075, 0.11), (0, 0.11)], mane if not sock else "#3a2c26", 14)


def lion_head(coat="#d99a3a", mane="#a8611f", eyes="#1b1512", nose="#5a2f1c", curls=16):
    """A lion's face that looks at the viewer, about one unit in radius around the origin."""
    for row, (far, size, back) in enumerate(((0.92, 0.36, 0.3), (0.7, 0.32, 0.08))):
        for i in range(curls):
            a = 2 * math.pi * (i + 0.5 * row) / curls
            x, z = far * math.cos(a), far * math.sin(a) * 1.02 - 0.04
            flesh([(0.62 * x, back - 0.05, 0.62 * z), (x, back, z), (1.3 * x, back + 0.08, 1.3 * z - 0.06)],
                  (0.6 * size, 0.62 * size, 0.1 * size), mane, 0.8, 10, 3)
    ball(0, -0.02, 0.05, 0.74, coat, 1.0)
    for hand in (-1, 1):
        ball(0.56 * hand, -0.1, 0.62, 0.2, coat, sides=16)
        ball(0.2 * hand, -0.72, -0.3, 0.24, coat, 0.85, 18)
        flesh([(0.14 * hand, -0.66, 0.22), (0.44 * hand, -0.56, 0.32)], (0.09, 0.07), coat, 1, 10)
        ball(0.29 * hand, -0.64, 0.14, 0.1, eyes, sides=14)
    flesh([(0, -0.58, 0.42), (0, -0.78, 0.08), (0, -0.9, -0.14)], (0.14, 0.16, 0.15), coat, 1.0, 14)
    ball(0, -1.0, -0.12, 0.13, nose, 0.7, 16)
    ball(0, -0.64, -0.52, 0.2, coat, 0.8, 16)
