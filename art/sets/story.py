"""The doors to the founder's story: timeline, trophies, ranking, billboards, yearbooks and news."""
import things
from forms import at, ball, band, box, curve, cyl, panel, prism, tube
from parts import BLUE, CREAM, DARK, GOLD, GRASS, GREEN, NAVY, ORANGE, RED, SLATE, WHITE, YELLOW
from stage import frame_sprite

FOLDER = "story_modern"


def frame(_key):
    frame_sprite(512, tilt=22, turn=24, share=(0.94, 0.94), foot=None)


def timeline():
    """A winding road with a flag at each bend."""
    box(0, 0, 0, 3.2, 3.0, 0.3, GRASS, 0.14)
    way = [(x, y) for x, y, _ in curve([(-1.3, -1.5, 0), (-1.0, -0.7, 0), (0.6, -0.5, 0), (0.9, 0.3, 0), (-0.5, 0.5, 0),
                                        (-0.5, 1.2, 0), (0.7, 1.5, 0)], 8)]
    prism(band(way, 0.46), 0.25, 0.1, "#f2e6cc", 0.02)
    for x, y, h, paint in ((-0.7, -1.05, 1.3, RED), (1.2, -0.15, 1.5, YELLOW), (-0.95, 0.85, 1.7, BLUE)):
        cyl(x, y, 0.3, 0.06, h, WHITE, sides=10)
        with at(x, y, 0.3):
            panel([(0.05, h - 0.55), (0.85, h - 0.28), (0.05, h)], -0.05, 0.1, paint, 0.02)
        ball(x, y, 0.34 + h, 0.1, GOLD, sides=12)


def trophies():
    """The cup on its step."""
    for x, h, paint in ((-1.15, 0.55, "#c9d0d6"), (0, 0.9, BLUE), (1.15, 0.35, "#d9975a")):
        box(x, 0, 0, 1.1, 1.2, h, paint, 0.06)
    with at(0, 0, 0.9, scale=1.0):
        things.trophy()
    with at(-1.15, 0, 0.55, scale=0.42):
        things.star_sign("#dfe5ea metal")
    with at(1.15, 0, 0.35, scale=0.42):
        things.star_sign("#d08a4a metal")


def fortune():
    """A crown on a pile of gold."""
    with at(0, 0, 0, scale=(1.25, 1.0, 1.0)):
        things.ingots(2)
    with at(0, 0, 0.95, scale=0.88):
        things.crown()


def covers():
    """A billboard with its lamps."""
    for x in (-0.9, 0.9):
        cyl(x, 0.1, 0, 0.11, 1.2, SLATE, sides=14)
    box(0, 0, 1.0, 3.2, 0.3, 1.95, NAVY, 0.08)
    box(0, -0.12, 1.14, 2.9, 0.14, 1.66, "#fff6dc glow", 0.03)
    with at(-0.8, -0.2, 1.3, scale=0.58):
        things.star_sign(GOLD)
    for i, wide in enumerate((1.35, 1.1, 1.25)):
        box(0.62, -0.2, 2.3 - 0.4 * i, wide, 0.06, 0.2, (RED, SLATE, SLATE)[i], 0.02)
    for x in (-1.0, 0, 1.0):
        tube([(x, 0, 2.9), (x, -0.3, 3.25), (x, -0.5, 3.2)], 0.05, GOLD)
        ball(x, -0.55, 3.14, 0.13, "#fff0a8 glow", sides=14)


def yearbook():
    """A thick book with a ribbon."""
    with at(0, 0, 0, turn=-10):
        box(0, 0, 0, 2.3, 0.85, 2.75, "#a8313f", 0.1)
        box(0.1, 0, 0.12, 2.26, 0.62, 2.52, CREAM, 0.03)
        box(-0.98, -0.02, 0.0, 0.2, 0.88, 2.77, "#8a2430", 0.05)
        for z in (0.35, 2.3):
            box(0.1, -0.44, z, 1.7, 0.05, 0.07, GOLD, 0.01)
        with at(0.12, -0.46, 0.95, scale=0.5):
            things.star_sign()
        panel([(0.45, 0.1), (0.72, 0.1), (0.72, -0.55), (0.585, -0.38), (0.45, -0.55)], -0.5, 0.06, BLUE, 0.01, z=0.2)


def news():
    """A folded newspaper."""
    with at(tilt=-12):
        for i, (dx, dz) in enumerate(((0.1, 0.07), (0.05, 0.03), (0, 0))):
            box(dx, 0.16 - 0.08 * i, dz, 2.5, 0.09, 3.0, ("#dcd8cc", "#e9e5d9", "#fbf8ee")[i], 0.03)
        y = -0.06
        box(0, y, 2.5, 2.2, 0.05, 0.3, DARK, 0.01)
        box(-0.55, y, 1.2, 1.1, 0.05, 1.1, "#6fb6dd", 0.01)
        panel([(-1.05, 1.25), (-0.05, 1.25), (-0.05, 1.7), (-0.4, 2.0), (-0.75, 1.6), (-1.05, 1.8)], y - 0.05, 0.04,
              GREEN, 0.0)
        for i in range(5):
            box(0.6, y, 2.14 - 0.22 * i, 0.95 if i != 4 else 0.6, 0.05, 0.09, "#9aa3ab", 0.0)
        for i in range(4):
            box(0, y, 0.9 - 0.2 * i, 2.15 if i != 3 else 1.4, 0.05, 0.09, "#9aa3ab", 0.0)
        box(0.98, y - 0.02, 2.58, 0.16, 0.06, 0.14, ORANGE, 0.01)
