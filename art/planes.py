"""Aircraft: hulls that part the air, wings, engines and rotors.

Each is drawn from its nose at x = 0 backwards and stands on its wheels at z = 0.
"""
import math

from forms import at, curve, cyl, disc, lathe, panel, prism, puff, tube
from parts import DARK, SILVER, WHITE
from skins import Skin, pebble

CHROME, GLASS, BLACK, RUBBER = "#dfe5ea metal", "#1d2c3b glass", "#1b1f25 gloss", "#23262b"


class Body(Skin):
    """A round hull of a length and radius around the height `z`.

    `nose` and `tail` are how long both taper; the tail rises by `up`, and `drop` lets the nose look down.
    """

    def __init__(self, length, r, z, paint, nose=1.0, tail=1.8, up=0.35, drop=0.12, broad=1.0, end=0.12):
        self.length, self.r, self.axis = length, r, z
        tip, back = z - drop, z + up
        top = [(0.0, tip), (0.0, tip + 0.1 * r), (0.28 * nose, tip + 0.62 * r), (nose, z + r), (length - tail, z + r),
               (length - 0.35 * tail, z + 0.72 * r + 0.2 * up), (length, back + end * r), (length, back)]
        low = [(0.0, tip), (0.25 * nose, z - 0.62 * r - 0.3 * drop), (nose, z - r), (length - tail, z - r),
               (length, back)]
        wide = [(0.0, 0.1 * r), (0.1 * nose, 0.42 * r), (0.5 * nose, 0.86 * r), (nose, r), (length - tail, r),
                (length - 0.4 * tail, 0.62 * r), (length, end * r)]
        super().__init__(top, [(x, w * broad) for x, w in wide], paint, low, 0.5, (2.0, 2.0), 0, 1.0, 0, rows=70,
                         cols=30)

    def windows(self, x0, x1, count, z=0.18, size=0.05, paint=GLASS, tall=1.35):
        for i in range(count):
            x = x0 + (x1 - x0) * i / max(1, count - 1)
            h = self.axis + z * self.r
            self.patch("side", [(x + size * math.cos(math.radians(a)), h + tall * size * math.sin(math.radians(a)))
                                for a in range(0, 360, 30)], paint, 0.008, step=0.2)

    def cheat(self, paint, z0=-0.12, z1=0.02, x0=0.3, x1=None, rise=0.0):
        """A line of colour along the hull."""
        x1 = x1 or self.length - 0.5
        count = 14
        xs = [x0 + (x1 - x0) * i / count for i in range(count + 1)]
        up = lambda x, share: self.axis + share * self.r + rise * ((x - x0) / (x1 - x0)) ** 2
        self.patch("side", [*((x, up(x, z0)) for x in xs), *((x, up(x, z1)) for x in xs[::-1])], paint, 0.006,
                   step=0.15)

    def cockpit(self, x=0.42, s=1.0, paint=GLASS):
        """The pilots' windows."""
        h = 0.5 ** 0.5
        top = self.touch("top", x, 0)[0]
        level = (top.x + top.z) * h
        w = 0.6 * self.r
        self.patch("screen", pebble([(-w, level - 0.02), (w, level - 0.02), (w * 0.82, level + 0.24 * s),
                                     (-w * 0.82, level + 0.24 * s)],
                                    0.05), paint, 0.008)
        z = top.z - 0.06
        self.patch("side", pebble([(x + 0.1, z - 0.13 * s), (x + 0.44 * s, z - 0.08 * s), (x + 0.4 * s, z + 0.08 * s),
                                   (x + 0.24 * s, z + 0.06 * s)], 0.03), paint, 0.008)


def wings(x, z, span, chord, tip, sweep, paint, root=0.15, rise=5.0, thick=0.07, winglet=None, trim=None):
    """Two wings; `span` is the reach of one, `sweep` how far its tip lies back."""
    for hand in (-1, 1):
        with at(x, hand * root, z, tilt=hand * rise):
            plan = [(0, 0), (sweep, hand * span), (sweep + tip, hand * span), (chord, 0)]
            prism(plan, -thick / 2, thick, paint, thick * 0.42)
            prism([(0.7 * chord, hand * 0.2), (sweep + 0.72 * tip, hand * span * 0.92), (sweep + 1.03 * tip,
                                                                                         hand * span * 0.92),
                   (1.02 * chord, hand * 0.2)], -thick / 2 + 0.012, thick, trim or paint, thick * 0.3)
            if winglet:
                with at(sweep, hand * span, 0, tilt=hand * -14):
                    panel([(0.1 * tip, -0.02), (tip, -0.02), (tip * 1.35, winglet), (tip * 0.95, winglet)], -0.025,
                          0.05,
                          trim or paint, 0.015)


def fin(x, z, h, chord, tip, sweep, paint, y=0.0, lean=0.0, thick=0.08):
    """An upright tail."""
    with at(x, y, z, tilt=lean):
        panel([(-0.4 * chord, -0.05), (0.12 * chord, 0.16 * h), (sweep, h), (sweep + tip, h), (chord, 0),
               (chord, -0.05)],
              -thick / 2, thick, paint, 0.025)


def jet_engine(x, y, z, r=0.2, length=0.85, paint=WHITE, inner=CHROME, pylon=None):
    """A nacelle whose intake looks forward; `pylon` is where it hangs, as (y, z)."""
    with at(x, y, z, roll=90):
        lathe(0, 0, 0, [(0.72 * r, 0.12 * length), (0.84 * r, 0.0), (0.96 * r, 0.0), (r * 1.04, 0.18 * length),
                        (r, 0.6 * length),
                        (0.72 * r, length), (0.66 * r, length)], paint, 36)
        lathe(0, 0, -0.005, [(0.8 * r, 0.03), (0.86 * r, -0.01), (0.95 * r, -0.005), (0.99 * r, 0.07)], inner, 36)
        lathe(0, 0, 0.1 * length, [(0, 0), (0.76 * r, 0.0)], "#2a3037", 32)
        lathe(0, 0, 0.0, [(0.0, 0.02), (0.1 * r, 0.04), (0.24 * r, 0.12 * length)], SILVER, 20)
        lathe(0, 0, 0.86 * length, [(0.5 * r, 0), (0.36 * r, 0.2 * length), (0, 0.28 * length)], "#6b747d metal", 24)
    if pylon:
        tube([(x + 0.45 * length, y, z), (x + 0.6 * length, *pylon)], 0.05, paint)


def propeller(x, y, z, r=0.5, count=3, paint=BLACK, spinner=WHITE, start=80, tips="#f0c419"):
    """A propeller that looks forward."""
    with at(x, y, z, roll=-90):
        lathe(0, 0, -0.05, [(0.0, 0.0), (0.1, 0.0), (0.09, 0.1), (0.05, 0.19), (0.0, 0.23)], spinner, 24)
    for i in range(count):
        with at(x - 0.04, y, z, tilt=start + 360 * i / count):
            with at(turn=24):
                panel([(-0.035, 0.03), (0.035, 0.03), (0.055, 0.4 * r), (0.045, 0.86 * r), (-0.045, 0.86 * r),
                       (-0.05, 0.4 * r)],
                      -0.012, 0.024, paint, 0.008)
                panel([(-0.046, 0.86 * r), (0.046, 0.86 * r), (0.028, r), (-0.028, r)], -0.012, 0.024, tips, 0.008)


def gear(x, y, z, r=0.13, twin=False, cover=None):
    """A leg with its wheel."""
    tube([(x, y, r), (x + 0.02, y, z)], 0.028, SILVER, sides=8)
    for dy in ((-0.07, 0.07) if twin else (0.0,)):
        with at(x, y + dy, r):
            panel(disc(r, 22), -0.045, 0.09, RUBBER, 0.025)
            panel(disc(0.5 * r, 16), -0.052, 0.104, SILVER, 0.01)
    if cover:
        puff(x, y, r * 1.15, 3.4 * r, 0.17, 1.7 * r, cover, 0.8, 0.8, 24)


def rotor(x, z, r=2.0, count=4, paint="#3a4149", start=28, wide=0.11, tips=None):
    """The main rotor of a helicopter, at rest."""
    cyl(x, 0, z - 0.22, 0.06, 0.26, SILVER, sides=14)
    cyl(x, 0, z - 0.03, 0.15, 0.09, DARK, sides=20)
    for i in range(count):
        with at(x, 0, z + 0.02, turn=start + 360 * i / count, roll=1.6):
            prism([(0.1, -0.035), (0.3, -wide / 2), (r, -wide / 2), (r, wide / 2), (0.3, wide / 2), (0.1, 0.035)], 0,
                  0.028, paint, 0.01)
            if tips:
                prism([(r * 0.9, -wide / 2 - 0.004), (r + 0.01, -wide / 2 - 0.004), (r + 0.01, wide / 2 + 0.004),
                       (r * 0.9, wide / 2 + 0.004)], -0.004, 0.036, tips, 0.01)


def chopper(paint, trim=None, long=1.0, glass=GLASS, blades=4, skids=True, ducted=False, metal=None, twin=False,
               second=None, tips=None):
    """A helicopter: glass nose, cabin, boom and rotor."""
    paint = paint if " " in paint else f"{paint} lacquer"
    trim = (trim if trim and " " in trim else f"{trim} lacquer") if trim else paint
    base = 0.36 if skids else 0.3
    z, r = base + 0.55, 0.55
    cab = 2.25 * long
    hull = Skin([(0.02, z - 0.2), (0.0, z - 0.1), (0.3, z + 0.2), (0.8, z + r), (cab - 0.5, z + r), (cab, z + 0.3),
                 (cab + 0.12, z + 0.1)],
                [(0.0, 0.1), (0.12, 0.34), (0.5, 0.56), (1.1, 0.62), (cab - 0.6, 0.58), (cab + 0.12, 0.2)], paint,
                [(0.0, z - 0.2), (0.4, z - r + 0.02), (1.0, z - r), (cab - 0.7, z - r),
                 (cab + 0.12, z + 0.05)], 0.5, (2.6, 2.4), 0, 1.0, 0,
                rows=70, cols=30)
    h = 0.5 ** 0.5
    level = (0.12 + z) * h
    for hand in (-1, 1):
        hull.patch("screen", pebble([(hand * 0.03, level - 0.02), (hand * 0.4, level + 0.04), (hand * 0.42,
                                                                                               level + 0.55),
                                     (hand * 0.03, level + 0.62)], 0.08), glass, 0.01)
        hull.patch("front", pebble([(hand * 0.05, z - 0.36), (hand * 0.28, z - 0.32), (hand * 0.32, z - 0.17),
                                    (hand * 0.05, z - 0.19)], 0.04),
                   glass, 0.01)
    panes = ((0.52, 1.02, 0.62), (1.12, 1.12 + 0.52 * long, 1.0), (1.74 * long, 1.74 * long + 0.28, 0.8))
    for a, b, full in panes:
        if b < cab - 0.25:
            hull.patch("side", pebble([(a, z - 0.12), (b, z - 0.12), (b, z + 0.32),
                                       (a + 0.3 * (1 - full), z + 0.32 * min(1, full + 0.2))], 0.07),
                       glass, 0.01)
            hull.line("side", pebble([(a - 0.04, z - 0.4), (b + 0.04, z - 0.4), (b + 0.04, z + 0.37),
                                      (a - 0.04, z + 0.34)], 0.07), 0.007,
                      "#14171b", 0.0, closed=True)
    hull.patch("side", [(0.3, z - 0.3), (cab - 0.35, z - 0.3), (cab - 0.1, z - 0.06), (cab - 0.4, z - 0.2),
                        (0.3, z - 0.21)], trim, 0.012)
    if second:
        hull.patch("side", [(0.3, z - 0.36), (cab - 0.4, z - 0.36), (cab - 0.35, z - 0.32), (0.3, z - 0.32)], second,
                   0.012)
    tail = cab + 2.25
    with at(cab - 0.35, 0, z + 0.2, roll=86):
        lathe(0, 0, 0, [(0, 0), (0.3, 0.05), (0.24, 0.5), (0.13, 1.6), (0.09, 2.45), (0, 2.47)], paint, 28)
    with at(0.95, 0, z + r - 0.08):  # engine and gearbox
        for y in ((-0.2, 0.2) if twin else (0.0,)):
            puff(0.42, y, 0.08, 1.25, 0.36 if twin else 0.56, 0.34, paint, 0.7, 0.6, 30)
            with at(1.02, y, 0.13, roll=78):
                cyl(0, 0, 0, 0.085, 0.2, "#5a626b metal", sides=18)
    end = (tail - 0.3, z + 0.38)
    panel([(end[0] - 0.3, end[1]), (end[0] + 0.24, end[1] + 0.78), (end[0] + 0.52, end[1] + 0.78),
           (end[0] + 0.3, end[1] - 0.05),
           (end[0] + 0.36, end[1] - 0.34), (end[0] + 0.16, end[1] - 0.3)], -0.035, 0.07, trim, 0.02)
    prism([(end[0] - 0.55, -0.5), (end[0] - 0.28, -0.5), (end[0] - 0.28, 0.5), (end[0] - 0.55, 0.5)], end[1] - 0.04,
          0.04, trim, 0.015)
    hub = (end[0] + 0.32, -0.09, end[1] + 0.34)
    if ducted:
        with at(*hub):
            panel(disc(0.36, 32), 0.0, 0.1, paint, 0.03)
            panel(disc(0.28, 32), -0.01, 0.1, "#20252b", 0.01)
    for i in range(6 if ducted else 3):
        with at(*hub, roll=(60 if ducted else 120) * i + 20):
            panel([(-0.03, 0.0), (0.03, 0.0), (0.035, 0.27 if ducted else 0.46), (-0.035, 0.27 if ducted else 0.46)],
                  -0.03, 0.02,
                  "#c9d0d6 metal", 0.006)
    with at(*hub):
        panel(disc(0.06, 14), -0.05, 0.06, DARK, 0.01)
    if skids:
        for hand in (-1, 1):
            tube(curve([(0.2, hand * 0.66, 0.13), (0.36, hand * 0.66, 0.05), (1.2, hand * 0.66, 0.04),
                        (cab - 0.1, hand * 0.66, 0.04)], 5),
                 0.038, metal or CHROME)
            for x in (0.75, cab - 0.65):
                tube(curve([(x, hand * 0.66, 0.05), (x, hand * 0.56, 0.24), (x, hand * 0.2, 0.42)], 5), 0.032,
                     metal or CHROME)
    else:
        gear(0.55, 0.0, z - 0.35, 0.12, True)
        for hand in (-1, 1):
            gear(cab - 0.5, hand * 0.58, z - 0.2, 0.14)
            puff(cab - 0.5, hand * 0.52, z - 0.3, 0.7, 0.3, 0.26, paint, 0.8, 0.8, 24)
    rotor(1.35, z + r + 0.42, 2.15, blades, start=20, tips=tips)
    return hull
