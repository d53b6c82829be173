"""Halls for a collection: a floor between two far walls, seen at the angle at which all vehicles are drawn.

The corner stands at the origin. The floor runs from it towards +x and -y; `left` faces +x, `right` faces -y.
"""
import math

from forms import at, box, cyl, panel, puff, rounded, tube
from parts import DARK, WOOD, Wall
from stage import frame_view


def frame_hall(width, height, across, corner):
    """`across` units from left to right; the floor's far corner lies at the share `corner` of the picture's height."""
    out = (0.5 - corner) * height / width * across / math.sqrt(0.5)
    frame_view(width, height, (out, -out, 0), across)


def left(height, reach=40.0):
    """The wall on the left; inside its block x runs from -`reach` to the corner at 0."""
    return _Side(height, reach, 90)


def right(height, reach=40.0):
    """The wall on the right; inside its block x runs from the corner at 0 to `reach`."""
    return _Side(height, reach, 0)


class _Side(Wall):
    def __init__(self, height, reach, turn):
        super().__init__(reach, height, 0, 0, 0, turn=turn)


def floor(paints, size, joint, reach=44, gap=0.05, depth=0.2):
    """Square slabs in two or more paints, counted from the corner."""
    box(reach / 2, -reach / 2, -depth - 0.3, reach, reach, 0.29 + depth, joint, 0.0)
    count = int(reach / size)
    for i in range(count):
        for k in range(count):
            if abs(i - k) * size > reach * 0.5:
                continue
            paint = paints[(i + k) % len(paints)]
            box((i + 0.5) * size, -(k + 0.5) * size, -depth, size - gap, size - gap, depth, paint, 0.02)


def lamp_line(x, z, length, glow="#fff2cf glow", out=0.35):
    """A long lamp on a wall."""
    box(x, -out / 2, z, length, out, 0.16, DARK, 0.03)
    box(x, -out / 2 - 0.02, z - 0.06, length - 0.2, out * 0.7, 0.1, glow, 0.02)


def shelf(x, z, length, paint=WOOD, deep=0.5):
    """A board on a wall."""
    box(x, -deep / 2, z, length, deep, 0.1, paint, 0.02)


def plant(x, y, s=1.0, pot="#d8d2c6"):
    """A large plant in a round pot."""
    cyl(x, y, 0, 0.36 * s, 0.62 * s, pot, 0.46 * s, 0.05, 24)
    for i in range(11):
        a = 2.4 * i
        far, up = (0.3 + 0.28 * (i % 3)) * s, (1.25 + 0.17 * (i % 5)) * s
        tube([(x, y, 0.55 * s), (x + far * 0.4 * math.cos(a), y + far * 0.4 * math.sin(a), 0.75 * up)], 0.025 * s,
             "#4b7a3a", sides=6)
        with at(x + far * math.cos(a), y + far * math.sin(a), up, turn=math.degrees(a), roll=28):
            puff(0, 0, 0, 0.78 * s, 0.34 * s, 0.06 * s, ("#3f8f4a", "#56a852", "#2f7a43")[i % 3], 1, 1, 14)


def sofa(x, y, paint, w=2.2, turn=0):
    """A low sofa whose seat looks towards -y."""
    with at(x, y, 0, turn=turn):
        box(0, 0, 0.1, w, 0.95, 0.36, paint, 0.1)
        box(0, 0.36, 0.3, w, 0.28, 0.6, paint, 0.1)
        for hand in (-1, 1):
            box(hand * (w / 2 - 0.1), 0, 0.2, 0.24, 0.95, 0.46, paint, 0.08)
            box(hand * w * 0.21, -0.1, 0.42, w * 0.4, 0.62, 0.16, paint, 0.07)


def picture(x, z, w, h, colours, frame="#2b2f36"):
    """A framed picture of soft hills on a wall."""
    box(x, -0.05, z, w, 0.12, h, frame, 0.03)
    box(x, -0.1, z + 0.08, w - 0.16, 0.08, h - 0.16, colours[0], 0.02)
    for i, paint in enumerate(colours[1:]):
        wide, tall = w * (0.62 - 0.1 * i), h * (0.46 - 0.12 * i)
        panel([(-wide / 2, 0), (wide / 2, 0), (wide * 0.12, tall)], -0.16 - 0.02 * i, 0.05, paint, 0.01,
              x=x + (0.13 - 0.24 * (i % 2)) * w, z=z + 0.08)


def door(x, w, h, paint, lines, count=6):
    """A closed sectional gate."""
    panel(rounded(w + 0.5, 2 * h + 0.5, 0.12), -0.08, 0.1, lines, 0.02, x=x)
    for i in range(count):
        box(x, -0.14, h * i / count, w, 0.16, h / count - 0.05, paint, 0.04)
