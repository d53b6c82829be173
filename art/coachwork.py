"""Cars from before the standard body: hulls between free-standing wings, and the single-seater of the track."""

from cars import BLACK, CHROME, GLASS, LENS, LIGHT, Car
from forms import at, box, curve, lathe, panel, prism, puff, tube
from skins import Skin, pebble
from wheels import wheel


def _pod(y, top, half, paint, low, arches=(), edges=(3.0, 2.4)):
    """A wing over one wheel, on either side."""
    first, last = top[0][0], top[-1][0]
    wide = [(first - 0.05, half * 0.55), (first + 0.3, half), ((first + last) / 2, half), (last, half * 0.6)]
    for hand in (-1, 1):
        with at(0, hand * y, 0):
            skin = Skin(top, wide, paint, low, 0.4, edges, 0.0, 0.03, 0.1, arches, rows=60, cols=16)
    return skin


class Coach(Car):
    """A hull with a standing grille; wings, lamps and running boards are added around it."""

    def __init__(self, paint, top, wide, low, seats=None, edges=(4.0, 3.0)):
        self.paint = f"{paint} lacquer"
        self.top, self.wide, self.low, self.edges = top, wide, low, edges
        self.half, self.length, self.broad = max(w for _, w in wide), max(x for x, _ in top), 1.0
        self.nose = max(z for x, z in top if x < top[0][0] + 0.5)
        self.body = Skin(top, wide, self.paint, low, 0.5, edges, 0.05, 0.1, 0.1, bend=0.2)
        self.cabin, self.seats = None, seats

    def rolling(self, axles, y, r, kind, paint, **more):
        for x in axles:
            for hand in (0, 180):
                with at(x, 0, r, turn=hand):
                    with at(0, -y, 0):
                        wheel(r, kind, paint, 0.22, **more)

    def radiator(self, x, w, z, h, paint=CHROME):
        """A rounded shell full of slats."""
        with at(x, 0, z, turn=-90):
            shell = pebble([(-w * 0.86, 0), (w * 0.86, 0), (w, h * 0.8), (0.3 * w, h), (-0.3 * w, h), (-w, h * 0.8)],
                           0.08)
            panel(shell, -0.07, 0.16, paint, 0.04)
            panel([(0.84 * a, 0.05 + 0.86 * b) for a, b in shell], -0.085, 0.05, "#101316", 0.01)
            for i in range(-4, 5):
                box(i * w * 0.17, -0.09, 0.06, 0.022, 0.03, h * (0.84 - 0.012 * i * i), paint, 0.006)
        tube([(x, 0, z + h), (x + 0.02, 0, z + h + 0.09), (x + 0.14, 0, z + h + 0.12)], 0.022, paint)

    def torches(self, x, y, z, s=1.0, paint=CHROME):
        """Large lamps on their own stands."""
        for hand in (-1, 1):
            with at(x, hand * y, z, roll=-90, scale=s):
                lathe(0, 0, -0.28, [(0, 0), (0.05, 0.01), (0.15, 0.14), (0.19, 0.26), (0.19, 0.31), (0.16, 0.31)],
                      paint, 28)
                lathe(0, 0, 0.0, [(0.17, 0.0), (0.1, 0.05), (0, 0.07)], LENS, 24)
                lathe(0, 0, 0.05, [(0.08, 0.0), (0.05, 0.03), (0, 0.035)], LIGHT, 16)
            tube([(x + 0.12, hand * y, z - 0.14), (x + 0.2, hand * y * 0.85, z - 0.4)], 0.03, paint)


def drophead(paint, wings, leather, hood):
    """A touring car of the thirties with its hood down."""
    car = Coach(paint, [(0.34, 0.42), (0.32, 0.96), (0.5, 1.04), (2.0, 1.08), (2.3, 1.04), (3.8, 1.02), (4.4, 0.82),
                        (4.55, 0.45)],
                [(0.3, 0.26), (1.0, 0.4), (2.0, 0.6), (3.3, 0.68), (4.1, 0.58), (4.55, 0.36)], 0.4, (2.28, 3.62))
    wings = f"{wings} lacquer"
    _pod(0.8, [(0.06, 0.42), (0.12, 0.78), (0.5, 1.06), (0.95, 1.02), (1.5, 0.72), (2.2, 0.42), (2.5, 0.36)], 0.2,
         wings, 0.33,
         [(0.74, 0.45, 0.5)])
    _pod(0.8, [(2.6, 0.36), (2.95, 0.62), (3.3, 1.0), (3.75, 1.06), (4.25, 0.82), (4.6, 0.5), (4.7, 0.36)], 0.2, wings,
         0.33,
         [(3.66, 0.45, 0.5)])
    for hand in (-1, 1):
        box(2.4, hand * 0.78, 0.3, 1.5, 0.42, 0.07, wings, 0.03)
        for i in range(4):
            box(2.4, hand * (0.66 + 0.08 * i), 0.365, 1.3, 0.02, 0.02, CHROME, 0.005)
    car.rolling((0.74, 3.66), 0.87, 0.45, "wire", CHROME, wall="#f1ece0")
    with at(1.72, -0.93, 0.76):
        wheel(0.4, "wire", CHROME, 0.18, wall="#f1ece0")
    car.radiator(0.3, 0.29, 0.42, 0.68)
    car.torches(0.3, 0.47, 0.94)
    tube(curve([(0.1, -0.95, 0.44), (-0.1, -0.6, 0.44), (-0.14, 0, 0.44), (-0.1, 0.6, 0.44), (0.1, 0.95, 0.44)]), 0.045,
         CHROME)
    for i in range(7):
        car.body.line("side", [(0.75 + 0.13 * i, 0.62), (0.8 + 0.13 * i, 0.9)], 0.013, CHROME, 0.004)
    car.body.line("side", [(0.5, 0.96), (4.2, 0.93)], 0.014, CHROME, 0.008)
    car.cockpit(leather)
    puff(3.95, 0, 1.08, 0.6, 1.24, 0.3, hood, 0.7, 0.4)
    return car


def torpedo(paint, wings):
    """A closed drop of the thirties: covered wheels, chrome sweeps and a fin along its back."""
    car = Coach(paint, [(0.3, 0.36), (0.24, 0.86), (0.5, 1.02), (1.9, 1.06), (3.0, 1.04), (4.4, 0.72), (5.0, 0.4),
                        (5.05, 0.34)],
                [(0.22, 0.22), (0.9, 0.42), (2.2, 0.68), (3.2, 0.7), (4.4, 0.44), (5.05, 0.1)], 0.32)
    cabin = Skin([(1.78, 0.9), (2.1, 1.26), (2.6, 1.45), (3.1, 1.4), (4.0, 1.0), (4.5, 0.66)],
                 [(1.7, 0.52), (2.5, 0.56), (3.4, 0.48),
                  (4.5, 0.16)], car.paint, 0.9, 0.3, (3.4, 2.8), 0.16, 0, 0.22, reach=1.2)
    for hand in (-1, 1):  # a divided windscreen
        cabin.patch("screen",
                    pebble([(hand * 0.03, 2.02), (hand * 0.42, 2.04), (hand * 0.35, 2.52), (hand * 0.03, 2.56)], 0.08),
                    GLASS)
    cabin.patch("side", pebble([(2.3, 1.1), (3.05, 1.1), (2.98, 1.32), (2.52, 1.34)], 0.12), GLASS)
    cabin.patch("side", pebble([(3.14, 1.09), (3.66, 1.05), (3.4, 1.21), (3.12, 1.3)], 0.08), GLASS)
    for i in range(16):
        a, b = 2.7 + 0.145 * i, 2.7 + 0.145 * (i + 1)
        za, zb = ((cabin.touch("top", x, 0) or car.body.touch("top", x, 0))[0].z for x in (a, b))
        panel([(a, za - 0.05), (b, zb - 0.05), (b, zb + 0.07), (a, za + 0.07)], -0.014, 0.028, CHROME, 0.0)
    paint = f"{wings} lacquer"
    front = _pod(0.76, [(0.0, 0.3), (0.0, 0.66), (0.36, 0.96), (0.85, 0.98), (1.6, 0.72), (2.5, 0.42), (2.9, 0.24)],
                 0.27, paint,
                 0.2, edges=(2.6, 2.2))
    rear = _pod(0.74, [(2.6, 0.3), (2.8, 0.6), (3.25, 0.94), (3.75, 0.92), (4.5, 0.6), (5.05, 0.28), (5.1, 0.22)], 0.27,
                paint, 0.2,
                edges=(2.6, 2.2))
    car.rolling((0.78, 3.72), 0.86, 0.38, "cap", CHROME)
    for skin, way in ((front, [(0.12, 0.62), (0.6, 0.72), (1.4, 0.58), (2.4, 0.34)]),
                      (rear, [(2.85, 0.5), (3.4, 0.66), (4.2, 0.5), (4.9, 0.3)])):
        for hand in (-1, 1):
            with at(0, hand * (0.76 if skin is front else 0.74), 0):
                path = [(x, 0, z) for x, z in way]
                skin.line("side", [(p[0], p[2]) for p in curve(path, 6)], 0.024, CHROME, 0.01)
    car.radiator(0.24, 0.2, 0.4, 0.58)
    car.torches(0.06, 0.44, 0.66, 0.8)
    return car


def single_seater(paint, trim):
    """A Grand Prix car: wings, open wheels and room for one."""
    paint, trim = f"{paint} lacquer", f"{trim} lacquer"
    tub = Skin([(0.1, 0.2), (0.0, 0.25), (0.1, 0.32), (1.3, 0.56), (2.1, 0.7), (2.5, 0.68), (3.4, 0.62), (4.6, 0.46),
                (4.9, 0.36),
                (4.9, 0.2)], [(0, 0.1), (1.2, 0.22), (2.2, 0.38), (3.2, 0.36),
                              (4.9, 0.12)], paint, 0.14, 0.5, (3.4, 2.8))
    tub.patch("top", pebble([(1.95, -0.2), (2.72, -0.24), (2.72, 0.24), (1.95, 0.2)], 0.12), "#14161a gloss")
    tub.patch("top", [(0.15, -0.07), (1.8, -0.13), (1.8, 0.13), (0.15, 0.07)], trim, 0.008)
    Skin([(2.72, 0.56), (2.8, 1.04), (3.0, 1.13), (3.3, 1.06), (4.4, 0.6), (4.7, 0.42)], [(2.7, 0.13), (3.1, 0.15),
                                                                                          (4.7, 0.03)],
         trim, 0.5, 0.4, (3, 2.4))
    for hand in (-1, 1):
        with at(0, hand * 0.62, 0):
            pod = Skin([(2.06, 0.16), (2.02, 0.5), (2.2, 0.6), (3.0, 0.56), (4.0, 0.32), (4.3, 0.14)],
                       [(2.0, 0.3), (3.0, 0.32), (4.3, 0.08)], paint, 0.12, 0.5, (5, 4))
            pod.patch("front", pebble([(-0.22, 0.24), (0.22, 0.24), (0.22, 0.5), (-0.22, 0.5)], 0.05), "#0f1114")
            pod.patch("side", [(2.3, 0.26), (3.5, 0.24), (3.3, 0.36), (2.3, 0.42)], trim, 0.01)
    prism([(2.0, -0.9), (4.3, -0.55), (4.3, 0.55), (2.0, 0.9)], 0.09, 0.05, "#1b1e22", 0.01)
    for x, y, r, w in ((1.1, 0.8, 0.37, 0.34), (4.15, 0.78, 0.39, 0.42)):
        for hand in (-1, 1):
            for z, dx in ((r + 0.1, -0.24), (r - 0.12, -0.24), (r + 0.1, 0.24), (r - 0.12, 0.2)):
                tube([(x + dx, hand * 0.16, z), (x, hand * (y - 0.1), z)], 0.018, "#1b1e22", sides=6)
        for hand in (0, 180):
            with at(x, 0, r, turn=hand):
                with at(0, -y - 0.02, 0):
                    wheel(r, "dish", "#2f343b metal", w, wall="#f2c21f")
    for z, chord, out in ((0.12, 0.42, 0.0), (0.2, 0.24, 0.22)):
        prism([(-0.05 + out, -0.95), (0.12 + out, 0), (-0.05 + out, 0.95), (chord + out, 0.95), (chord + out, -0.95)],
              z, 0.035,
              trim if out else paint, 0.012)
    for hand in (-1, 1):
        panel([(-0.1, 0.09), (0.56, 0.09), (0.6, 0.36), (0.1, 0.32)], hand * 0.95 - 0.02, 0.04, trim, 0.01)
        panel([(4.5, 0.34), (5.08, 0.4), (5.12, 1.08), (4.6, 1.02)], hand * 0.72 - 0.02, 0.04, trim, 0.012)
        tube([(2.15, hand * 0.3, 0.7), (2.1, hand * 0.52, 0.8)], 0.015, BLACK)
        puff(2.1, hand * 0.56, 0.82, 0.07, 0.18, 0.1, paint)
    for x, z in ((4.78, 0.96), (4.9, 0.84)):
        with at(x, 0, z, roll=-14):
            panel([(-0.2, 0), (-0.15, 0.04), (0.2, 0.06), (0.2, 0.03)], -0.72, 1.44, paint, 0.01)
    tube(curve([(1.98, 0, 0.72), (2.2, 0, 0.94), (2.5, 0.22, 0.95), (2.74, 0.24, 0.84)]), 0.032, "#1b1e22")
    tube(curve([(2.2, 0, 0.94), (2.5, -0.22, 0.95), (2.74, -0.24, 0.84)]), 0.032, "#1b1e22")
    puff(2.52, 0, 0.8, 0.32, 0.28, 0.3, "#f1efe8 lacquer", 0.9, 0.9)
    box(2.37, 0, 0.77, 0.06, 0.22, 0.1, "#15181c gloss", 0.02)
