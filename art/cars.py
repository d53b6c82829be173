"""Cars from sheet metal: bodies by kind, and the lamps, grilles, wings and seats that make each model its own.

A car is drawn from x = 0, its front, backwards and stands on z = 0; `parked()` turns it to face left on the picture.
"""
import math
from contextlib import contextmanager

import numpy as np

import forms
import stage
from bodies import KINDS
from forms import at, box, curve, lathe, panel, prism, puff, ring, sheet, tube
from parts import SILVER
from skins import Skin, pebble, windscreen
from wheels import CHROME, wheel

GLASS, LIGHT, BLACK = "#1d2c3b glass", "#fff0c4 enamel", "#15181c gloss"
LENS = "#aebcc4 gloss"


@contextmanager
def parked(turn=0.0):
    """Sets a car down so that it faces left on the picture."""
    with at(turn=90 + turn):
        yield


def frame_car(turn=None, trim=None):
    """The camera of all cars: each fills the picture's width and stands on one line.

    `trim` is the (x, y, width, height) that the car shall fill to the pixel; it is turned a little until it does.
    """
    if not trim:
        stage.frame_sprite(512, turn=turn or 45.0, share=(0.9, 0.7))
        return
    x, y, w, h = trim
    points = np.concatenate(forms.model.seen)
    near, far = 40.0, 80.0
    for _ in range(22):
        turn = (near + far) / 2
        size = np.ptp(points @ stage.aim_from(30.0, turn).T, axis=0)
        near, far = (turn, far) if size[1] / size[0] > (h - 1.0) / (w - 1.0) else (near, turn)
    stage.frame_sprite(512, turn=turn, share=((w - 1.2) / 512, 0.9), foot=(y + h - 0.5) / 512)


def model(kind, paint, wheels="five", lamps="round", grille="mouth", rim=SILVER, leather=None, **body):
    """A whole car with the usual trimmings; `lamps` and `grille` may bring their measures along."""
    made = Car(kind, paint, **body)
    made.wheels(*([wheels] if isinstance(wheels, str) else wheels), **({"paint": rim} if rim != SILVER else {}))
    made.lamps(*([lamps] if isinstance(lamps, str) else lamps))
    if grille:
        made.grille(*([grille] if isinstance(grille, str) else grille))
    made.mirrors()
    if leather:
        made.cockpit(leather)
    return made


class Car:
    """A body of a kind in its own measures; `long`, `tall` and `broad` stretch it."""

    def __init__(self, kind, paint, long=1.0, tall=1.0, broad=1.0, r=None, lift=0.0, two_tone=None, flare=0.0,
                 roof=None, glass=GLASS, arch=0.055, **changes):
        k = {**KINDS[kind], **changes}
        self.paint, self.kind = f"{paint} lacquer" if " " not in paint else paint, kind
        self.long, self.broad = long, broad
        self.r = r or k["r"]
        self.low = k["low"] + lift
        up = lambda z: self.low + (z - k["low"]) * tall
        self.up = up
        self.top = [(x * long, up(z)) for x, z in k["top"]]
        self.wide = [(x * long, w * broad) for x, w in k["wide"]]
        self.axles = [x * long for x in k["axles"]]
        self.length, self.half = max(x for x, _ in self.top), max(w for _, w in self.wide)
        self.nose = max(z for x, z in self.top if x < 0.3 * long)
        self.arched = self.axles[:1] if k.get("skirted") else self.axles  # the other wheels are hidden
        arches = [(x, self.r, self.r + arch) for x in self.arched]
        self.edges = k.get("edges", (3.6, 2.8))
        self.body = Skin(self.top, self.wide, self.paint, self.low, 0.5, self.edges, 0.03, 0.07, 0.16 * broad, arches,
                         bend=k.get("bend"))
        if two_tone:
            self._lower_half(two_tone)
        self._underneath(flare)
        self.doors = [x * long for x in k.get("doors", ())]
        self.cabin = None
        if k["cabin"]:
            self.frame = [(x * long, up(z)) for x, z in k["cabin"]]
            self._greenhouse(k["roof"] * broad, f"{roof} lacquer" if roof and " " not in roof else roof or self.paint,
                             glass, k.get("bend"))
        else:
            self.seats = [x * long for x in k["seats"]]
        self._seams()

    def width_at(self, x):
        """Half the body's width there."""
        return float(np.interp(x, *np.array(self.wide).T))

    def _underneath(self, flare):
        a, b = self.axles
        wide = 2 * min(self.width_at(a), self.width_at(b)) - 0.34
        box((a + b) / 2, 0, self.low - 0.03, b - a, wide, 0.3, "#1b1e22", 0.05)
        for x in self.arched:
            r = self.r + 0.055
            for hand in (0, 180):
                with at(x, 0, self.r, turn=hand):
                    with at(0, -self.width_at(x) + 0.4, 0, tilt=90):
                        lathe(0, 0, 0, [(0, 0), (r + 0.01, 0), (r + 0.01, 0.3), (r - 0.03, 0.3), (r - 0.03, 0.02)],
                              "#14161a", 32)
            edge = [(x + r * math.cos(a), self.r + r * math.sin(a))
                    for a in [math.radians(d) for d in range(-18, 199, 9)] if self.r + r * math.sin(a) > self.low]
            self.body.line("side", edge, 0.022 + flare, self.paint if flare < 0.05 else "#24282d", 0.0)

    def _lower_half(self, paint):
        """A second colour from the belt down."""
        z = self.low + 0.52 * (self.nose - self.low)
        for a, b in zip((0.12, self.axles[0] + self.r + 0.07, self.axles[1] + self.r + 0.07),
                        (self.axles[0] - self.r - 0.07, self.axles[1] - self.r - 0.07, self.length - 0.12)):
            if b - a > 0.15:
                self.body.patch("side", [(a, self.low + 0.02), (b, self.low + 0.02), (b, z), (a, z)],
                                f"{paint} lacquer", 0.006)

    def _greenhouse(self, half, roof, glass, bend):
        (a, za), (b, zb), (c, zc), (d, zd) = self.frame
        drop = 0.14
        lead = drop * (b - a) / (zb - za)
        trail = drop * (d - c) / (zc - zd)
        bend = min(bend or 0.22, 0.4 * (c - b) if c - b > 0.3 else 0.2)
        self.cabin = Skin([(a - lead, za - drop), (b, zb), (c, zc), (min(d + trail, self.length - 0.1), zd - drop)],
                          [(a - 0.3, half * 1.02), ((b + c) / 2, half * 1.04), (d + 0.3, half * 0.92)], roof, za - drop,
                          0.35, tuple(1.4 * e for e in self.edges), 0.2, 0.0, 0.16, bend=bend, reach=1.3, crown=0.03)
        h = 0.5 ** 0.5
        foot, head = (a + za) * h + 0.05, (b + zb) * h - 0.03
        low_w, top_w = half * 0.9, half * 0.74
        self.cabin.patch("screen", pebble([(-low_w, foot), (low_w, foot), (top_w, head), (-top_w, head)], 0.08), glass)
        belt, top = max(za, zd) + 0.045, zb - 0.085
        front = lambda z: a + (b - a) * (z - za) / (zb - za) + 0.13
        rear = lambda z: d - (d - c) * (z - zd) / (zc - zd) - 0.16
        posts = [x for x in (self.doors[1:-1] or [0.52 * (b + c) + 0.12]) if front(top) + 0.3 < x < rear(top) - 0.2]
        marks = [None, *posts, None]
        self.panes = []
        for left, right in zip(marks, marks[1:]):
            pane = [(left + 0.035 if left else front(belt), belt), (right - 0.035 if right else rear(belt), belt),
                    (right - 0.035 if right else rear(top), top), (left + 0.035 if left else front(top), top)]
            if pane[1][0] - pane[0][0] > 0.12:
                self.panes.append(pebble(pane, 0.05))
                self.cabin.patch("side", self.panes[-1], glass)
        if d - c > 0.5:  # a rear window that slopes enough to be seen from above
            self.cabin.patch("top", pebble([(c + 0.22 * (d - c), -half * 0.66), (c + 0.22 * (d - c), half * 0.66),
                                            (c + 0.8 * (d - c), half * 0.74), (c + 0.8 * (d - c), -half * 0.74)], 0.08),
                             glass)

    def _seams(self):
        dark = "#14171b"
        start, end = self.axles[0] + self.r + 0.12, self.axles[1] - self.r - 0.08
        doors = self.doors or ((start + 0.1, min(end, start + 1.3)) if self.cabin else (start + 0.12, start + 0.95))
        for x in doors:
            self.body.line("side", [(min(x, end + 0.25), self.low + 0.1), (min(x, end + 0.25), self.nose + 0.02)],
                           0.007,
                           dark, -0.002)
        for x in doors[1:]:
            z = self.low + 0.74 * (self.nose - self.low)
            self.body.line("side", [(x - 0.24, z), (x - 0.08, z)], 0.016, CHROME, 0.014)
        self.body.line("side", [(start - 0.02, self.low + 0.05), (end, self.low + 0.05)], 0.035, "#1b1e22", -0.01)

    # What makes a model its own

    def wheels(self, kind="five", paint=SILVER, **more):
        for x in self.arched:
            for hand in (0, 180):
                with at(x, 0, self.r, turn=hand):
                    with at(0, -self.width_at(x) + 0.19, 0):
                        wheel(self.r, kind, paint, **more)

    def mirrors(self, paint=None):
        if self.cabin:
            a, za = self.frame[0]
            x = max(a + 0.42, self.axles[0] + self.r + 0.1)  # behind the wheel where the cabin reaches far forward
            z = za + 0.12 + 0.3 * (x - a - 0.42)
        else:
            x, z = self.seats[0] + 0.1, self.nose + 0.22
        side = self.width_at(x)
        for hand in (-1, 1):
            puff(x, hand * (side + 0.08), z, 0.13, 0.24, 0.15, paint or self.paint)
            tube([(x + 0.02, hand * (side - 0.16), z - 0.07), (x, hand * (side + 0.04), z - 0.02)], 0.02, BLACK)

    def lamps(self, kind="round", y=None, z=None, s=1.0, lit=LIGHT):
        """The two headlamps; `y` and `z` are their middle as seen from the front."""
        y, z = y or max(0.56, 0.8 * self.wide[0][1]), z or self.low + 0.66 * (self.nose - self.low)
        spot = lambda r, tall=1.0, dy=0.0, dz=0.0: [
            (y + dy + r * s * math.cos(a), z + dz + r * tall * s * math.sin(a))
            for a in [math.radians(d) for d in range(0, 360, 18)]]
        lay = lambda outline, paint, lift=0.012, swell=0.0: self.body.patch("front", outline, paint, lift, True, swell)
        block = lambda *points, bend=0.03: pebble([(y + a * s, z + b * s) for a, b in points], bend * s)
        if kind == "round":
            lay(spot(0.15), CHROME, 0.012)
            lay(spot(0.122), LENS, 0.026, 0.03)
            lay(spot(0.065), lit, 0.056)
        elif kind == "twin":
            for dy, r in ((0.12, 0.12), (-0.14, 0.1)):
                lay(spot(r, 1, dy), CHROME, 0.012)
                lay(spot(r * 0.76, 1, dy), lit, 0.03, 0.02)
        elif kind == "oval":
            lay(spot(0.155, 1.15), self.paint, 0.03)
            lay(spot(0.132, 1.15), LENS, 0.04, 0.03)
            lay(spot(0.07, 1.1, 0, -0.015), lit, 0.07)
        elif kind == "square":
            lay(block((-0.2, -0.12), (0.2, -0.12), (0.2, 0.12), (-0.2, 0.12)), CHROME)
            lay(block((-0.17, -0.09), (0.17, -0.09), (0.17, 0.09), (-0.17, 0.09)), LENS, 0.024)
            for dy in (-0.085, 0.085):
                lay(spot(0.062, 1, dy), lit, 0.036)
        elif kind == "slit":
            lay(block((-0.26, -0.07), (0.24, 0.0), (0.26, 0.09), (-0.2, 0.02)), BLACK)
            lay(block((-0.18, -0.035), (0.19, 0.018), (0.2, 0.06), (-0.15, 0.005), bend=0.015), lit, 0.024)
        elif kind == "eye":
            lay(block((-0.24, -0.09), (0.1, -0.1), (0.24, 0.05), (0.2, 0.16), (-0.08, 0.04), bend=0.06), BLACK)
            lay(spot(0.062, 1.0, 0.09, 0.015), lit, 0.028, 0.015)
            lay(spot(0.05, 1.0, -0.06, -0.035), lit, 0.028, 0.015)
        elif kind == "blade":
            lay(block((-0.24, -0.04), (0.2, -0.13), (0.24, 0.12), (0.12, 0.1), bend=0.03), BLACK)
            self.body.line("front", [(y + 0.2 * s, z + 0.1 * s), (y + 0.17 * s, z - 0.08 * s),
                                     (y - 0.2 * s, z - 0.03 * s)],
                           0.02 * s, lit, 0.02, True, step=0.05)
        elif kind == "strip":
            self.body.line("front", [(-y - 0.15, z), (y + 0.15, z)], 0.022 * s, lit, 0.012, step=0.05)
            lay(block((-0.2, -0.05), (0.17, -0.05), (0.17, 0.05), (-0.2, 0.05)), BLACK, 0.01)
            self.body.line("front", [(y - 0.16 * s, z), (y + 0.13 * s, z)], 0.036 * s, lit, 0.016, True, step=0.05)
        elif kind == "tall":
            lay(block((-0.09, -0.2), (0.09, -0.2), (0.1, 0.2), (-0.06, 0.2), bend=0.05), BLACK)
            for dz in (-0.11, 0.0, 0.11):
                lay(spot(0.045, 1, 0.005, dz), lit, 0.026, 0.012)
        elif kind == "pods":  # lamps that stand on their own feet
            for hand in (-1, 1):
                with at(0.22, hand * y, z):
                    with at(tilt=0, roll=-90):
                        lathe(0, 0, -0.3 * s, [(0, 0), (0.07 * s, 0.03), (0.17 * s, 0.2 * s), (0.18 * s, 0.3 * s),
                                               (0.15 * s, 0.32 * s)], CHROME, 28)
                        lathe(0, 0, 0.0, [(0.15 * s, 0), (0.1 * s, 0.04), (0, 0.06)], lit, 24)
                    tube([(0.0, 0, -0.1 * s), (0.05, -hand * 0.05, -0.32 * s)], 0.03 * s, CHROME)

    def grille(self, kind="mouth", w=0.5, h=0.2, z=None, paint=CHROME, inner="#101316"):
        """What lets the engine breathe; `w` and `h` are half its width and its height."""
        z = z or self.low + 0.3 * (self.nose - self.low)
        w *= self.broad
        lay = lambda outline, colour, lift=0.01: self.body.patch("front", outline, colour, lift)
        if kind == "mouth":
            shape = pebble([(-w * 0.86, z - h / 2), (w * 0.86, z - h / 2), (w, z + h / 2), (-w, z + h / 2)], 0.07)
            lay(shape, inner)
            if paint:
                self.body.line("front", shape, 0.015, paint, 0.015, closed=True)
        elif kind == "oval":
            shape = [(w * math.cos(math.radians(a)), z + h / 2 * math.sin(math.radians(a))) for a in range(0, 360, 12)]
            lay(shape, inner)
            self.body.line("front", shape, 0.022, paint, 0.015, closed=True)
            for i in range(-3, 4):
                tall = h / 2 * math.sqrt(1 - (i / 4) ** 2) * 0.9
                self.body.line("front", [(i * w / 4, z - tall), (i * w / 4, z + tall)], 0.009, paint, 0.012)
        elif kind == "bars":
            shape = pebble([(-w, z - h / 2), (w, z - h / 2), (w, z + h / 2), (-w, z + h / 2)], 0.04)
            lay(shape, inner)
            self.body.line("front", shape, 0.02, paint, 0.015, closed=True)
            for i in range(1, 5):
                self.body.line("front", [(-w, z - h / 2 + h * i / 5), (w, z - h / 2 + h * i / 5)], 0.011, paint, 0.012)
        elif kind == "temple":  # a standing front of slats
            x = self.body.touch("front", 0, z)[0].x
            box(x - 0.01, 0, z - h / 2, 0.16, 2 * w, h, paint, 0.03)
            box(x - 0.06, 0, z - h / 2 + 0.05, 0.1, 2 * w - 0.1, h - 0.11, inner, 0.01)
            count = 9
            for i in range(count):
                box(x - 0.1, (i - count // 2) * (2 * w - 0.12) / count, z - h / 2 + 0.04, 0.05, 0.026, h - 0.09, paint,
                    0.008)
        elif kind == "pair":
            for hand in (-1, 1):
                shape = pebble([(hand * 0.03, z - h / 2), (hand * w, z - h / 2), (hand * w, z + h / 2),
                                (hand * 0.03, z + h / 2)], 0.06)
                lay(shape, inner)
                self.body.line("front", shape, 0.018, paint, 0.014, closed=True)
        elif kind == "shoe":  # a horseshoe
            shape = [(w * math.cos(math.radians(a)), z + h / 2 * math.sin(math.radians(a)) * (1 if a < 180 else 0.8))
                     for a in range(0, 360, 12)]
            lay(shape, inner)
            self.body.line("front", shape, 0.03, paint, 0.02, closed=True)
        elif kind == "shield":
            shape = pebble([(0, z - h * 0.62), (w, z + h / 2), (-w, z + h / 2)], 0.07)
            lay(shape, inner)
            self.body.line("front", shape, 0.022, paint, 0.016, closed=True)
        elif kind == "corners":  # two inlets by the wheels
            for hand in (-1, 1):
                lay(pebble([(hand * 0.86 * self.half, z + h / 2), (hand * 0.8 * self.half, z - h / 2),
                            (hand * (0.82 * self.half - w), z - h / 2), (hand * (0.8 * self.half - 0.7 * w),
                                                                         z + h * 0.3)],
                           0.04), inner)

    def bumper(self, paint=CHROME, z=None, r=0.05):
        """A chromed bar around the front."""
        z = z or self.low + 0.14
        w = min(0.92 * self.half, self.wide[0][1] + 0.05)
        way = [(-w, z), (w, z)]
        self.body.line("front", way, r, paint, 0.05, step=0.08, sides=10)
        for hand in (-1, 1):
            self.body.line("front", [(hand * 0.3, z - 0.08), (hand * 0.3, z + 0.1)], r * 0.7, paint, 0.08)

    def lip(self, paint="#1b1e22", out=0.12, wide=0.98):
        """A flat lip under the nose."""
        w = self.half * wide
        prism([(-out + 0.05, -w * 0.62), (0.16, -w), (0.75, -w), (0.75, w), (0.16, w), (-out + 0.05, w * 0.62)],
              self.low - 0.035, 0.045, paint, 0.015)

    def skirts(self, paint="#1b1e22", out=0.05):
        a, b = self.axles[0] + self.r + 0.06, self.axles[1] - self.r - 0.06
        for hand in (-1, 1):
            prism([(a, hand * (self.half - 0.25)), (b, hand * (self.half - 0.25)), (b, hand * (self.half + out)),
                   (a + 0.12, hand * (self.half + out - 0.03))], self.low - 0.02, 0.06, paint, 0.015)

    def wing(self, kind="post", paint=None, z=None, x=None, w=None):
        """A rear wing: `duck` is a lip in the tail, `post` stands low, `track` higher, `race` highest, and `arch` grows
        from the body."""
        paint = paint or self.paint
        x, w = x or self.length - 0.28, w or self.half * 0.96
        deck = self.body.touch("top", x - 0.1, 0)[0].z
        if kind == "duck":  # the tail itself bends upwards
            while not self.body.touch("top", x + 0.03, w * 0.87):
                w *= 0.95
            way = [self.body.touch("top", x + 0.02, w * 0.86 * (i / 8 - 1))[0] for i in range(17)]
            low = [(p.x - 0.3, p.y, p.z - 0.015) for p in way]
            top = [(p.x + 0.1, p.y, p.z + 0.13 - 0.09 * abs(i / 8 - 1) ** 3) for i, p in enumerate(way)]
            end = [(p.x + 0.12, p.y, p.z - 0.06) for p in way]
            rows = [*low, *top, *end]
            sheet(rows, tuple((17 * k + i, 17 * k + i + 1, 17 * k + i + 18, 17 * k + i + 17) for k in (0, 1)
                              for i in range(16)), paint, True)
            tube(top, 0.014, paint)
            return
        z = z or deck + {"post": 0.2, "track": 0.3, "race": 0.46, "arch": 0.3}[kind]
        chord = {"post": 0.32, "track": 0.4, "race": 0.4, "arch": 0.36}[kind]
        with at(x, 0, z, roll=-7):
            panel([(-chord / 2, 0.0), (-chord / 2 + 0.05, 0.045), (chord / 2, 0.075), (chord / 2, 0.04), (0, 0.0)],
                  -w, 2 * w, paint, 0.012)
        if kind == "arch":
            for hand in (-1, 1):
                way = [(x - 0.35, hand * w * 0.98, deck - 0.12), (x - 0.16, hand * w * 1.0, (deck + z) / 2),
                       (x, hand * w * 0.98, z + 0.03)]
                tube(curve(way, 5), 0.05, paint)
            return
        for hand in (-1, 1):
            panel([(x - 0.1, deck - 0.06), (x + 0.08, deck - 0.06), (x + 0.1, z + 0.03), (x - 0.06, z + 0.03)],
                  hand * w * 0.56 - 0.02, 0.04, BLACK, 0.01)
            if kind in ("track", "race"):
                panel([(x - 0.26, z - 0.12), (x + 0.26, z - 0.12), (x + 0.26, z + 0.16), (x - 0.2, z + 0.12)],
                      hand * w - 0.02, 0.04, paint, 0.012)

    def fin(self, x0, h, paint=None, y=0.0, lean=0.0, long=None):
        """An upright fin on the tail, from x0 backwards; with `y` there is one on either side."""
        x1 = x0 + long if long else self.length - 0.1
        z0, z1 = ((self.body.touch("top", x, abs(y)) or self.body.touch("top", self.length - 0.3, abs(y)))[0].z - 0.04
                  for x in (x0, x1 - 0.08))
        for hand in ((-1, 1) if y else (0,)):
            with at(0, hand * y, 0):
                with at(0, 0, min(z0, z1), tilt=hand * -lean):
                    low = min(z0, z1)
                    panel([(x0, z0 - low), (x1 - 0.12, z1 - low + h), (x1 + 0.06, z1 - low + h), (x1, z1 - low)],
                          -0.025,
                          0.05, paint or self.paint, 0.015)

    def stripe(self, paint, y=0.0, w=0.16, both=False, roof=True):
        """A line from nose to tail, over the roof."""
        paint = paint if " " in paint else f"{paint} lacquer"
        for hand in ((-1, 1) if both else (1,)):
            a, b = hand * y - w / 2, hand * y + w / 2
            end = self.frame[0][0] + 0.04 if self.cabin else self.seats[0] + 0.05
            self.body.patch("top", [(0.1, a), (end, a), (end, b), (0.1, b)], paint, 0.008, step=0.05)
            if self.cabin and roof:
                c, d = self.frame[1][0] + 0.06, self.frame[2][0] + 0.05
                self.cabin.patch("top", [(c, a), (d, a), (d, b), (c, b)], paint, 0.008, step=0.05)
            tail = self.frame[3][0] + 0.05 if self.cabin else self.seats[1] + 0.1
            if tail < self.length - 0.25:
                self.body.patch("top", [(tail, a), (self.length - 0.12, a), (self.length - 0.12, b), (tail, b)], paint,
                                0.008, step=0.05)

    def flank(self, points, paint, lift=0.012, bend=0.04):
        """A shape on both sides, as (x, z) points."""
        self.body.patch("side", pebble(points, bend) if bend else points, paint if " " in paint else f"{paint} lacquer",
                        lift)

    def intake(self, x=None, z=None, s=1.0, paint=BLACK):
        """The air inlet of an engine behind the seats."""
        x, z = x or self.axles[1] - self.r - 0.42, z or self.low + 0.62 * (self.nose - self.low) + 0.06
        self.flank([(x, z + 0.06 * s), (x + 0.42 * s, z + 0.16 * s), (x + 0.36 * s, z - 0.16 * s),
                    (x + 0.1 * s, z - 0.12 * s)],
                   paint)

    def vents(self, x, y=0.3, count=4, paint=BLACK, long=0.09, wide=0.34, skin=None):
        """Slots in the bonnet or the engine's lid."""
        for i in range(count):
            for hand in ((-1, 1) if y else (1,)):
                a, b = x + i * long * 1.7, hand * y
                (skin or self.body).patch("top", [(a, b - wide / 2), (a + long, b - wide / 2), (a + long, b + wide / 2),
                                                  (a, b + wide / 2)], paint, 0.006, step=0.1)

    def scoop(self, x, paint=None, w=0.5, h=0.12, long=0.7):
        """An air scoop on the bonnet, open to the front."""
        z = self.body.touch("top", x, 0)[0].z - 0.02
        panel([(x, z), (x + 0.05, z + h), (x + long, z + h * 0.5), (x + long, z)], -w / 2, w, paint or self.paint, 0.03)
        box(x + 0.01, 0, z + 0.03, 0.06, w - 0.1, h - 0.05, BLACK, 0.01)

    def belt_line(self, paint=CHROME, z=None, r=0.014):
        z = z or self.low + 0.6 * (self.nose - self.low)
        self.body.line("side", [(0.25, z), (self.length - 0.25, z)], r, paint, 0.006)

    def bright_windows(self, paint=CHROME, r=0.013):
        for pane in self.panes:
            self.cabin.line("side", pane, r, paint, 0.012, closed=True)

    def cockpit(self, leather="#b5753f", screen="frame", rail=None, humps=False, rows=1):
        """The open room of a car without a roof: floor, seats, wheel and windscreen."""
        a, b = self.seats
        w = self.half * 0.76
        shape = pebble([(a, -w * 0.93), (b, -w), (b, w), (a, w * 0.93)], 0.16)
        self.body.patch("top", shape, "#2a1f1b", 0.006)
        self.body.line("top", shape, 0.028, rail or leather, 0.012, closed=True)
        deck = self.body.touch("top", b - 0.1, 0)[0].z
        for row in range(rows):
            back = b - 0.24 - row * 0.95
            for hand in (-1, 1):
                with at(back, hand * w * 0.48, deck - 0.06):
                    puff(-0.24, 0, 0.05, 0.5, w * 0.74, 0.2, leather, 0.4, 0.4, 28)
                    with at(0.05, 0, 0.16, roll=14):
                        puff(0, 0, 0.06, 0.17, w * 0.74, 0.5, leather, 0.45, 0.45, 28)
                        puff(0, 0, 0.36, 0.12, w * 0.36, 0.16, leather, 0.5, 0.5, 20)
        with at(a + 0.34, -w * 0.48, deck + 0.09, roll=-62):
            ring(0, 0, 0, 0.15, 0.02, "#1d1a18")
        if humps:
            for hand in (-1, 1):
                puff(b + 0.28, hand * w * 0.5, deck + 0.02, 0.95, w * 0.62, 0.36, self.paint, 1, 1, 32)
        z = self.body.touch("top", a - 0.02, 0)[0].z
        if screen == "frame":
            windscreen(a - 0.12, z - 0.02, w * 1.04, 0.36, 0.36)
        elif screen == "low":
            windscreen(a - 0.06, z - 0.02, w * 0.98, 0.17, 0.2, frame=None)
