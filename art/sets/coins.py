"""The coins of the exchange and the marks that a founder can strike on his own: bold enough for twenty pixels."""
import math

from forms import at, ball, curve, disc, lathe, prism, puff, ring, rounded, star, tube
from stage import frame_sprite, studio
from treasures import GOLD, PLATINUM, ROSE, standing

FOLDER = "coins"
WHITE, INK = "#fffdf6 gloss", "#1b2233 gloss"


def frame(_key):
    studio()
    frame_sprite(192, 0, 0, (0.98, 0.98), None)


class _struck:
    """A coin with a milled rim; inside the block its face is flat, about one unit in radius, and looks up."""

    def __init__(self, field, rim=GOLD, groove=None):
        self.field, self.rim, self.groove = field, rim, groove

    def __enter__(self):
        self._at = standing()
        self._at.__enter__()
        lathe(0, 0, 0, [(0, -0.2), (1.2, -0.2), (1.3, -0.12), (1.32, 0.0), (1.3, 0.12), (1.24, 0.19), (1.15, 0.19),
                        (1.09, 0.1), (1.06, 0.0)], self.rim, 72)
        lathe(0, 0, 0, [(1.1, -0.02), (1.02, 0.0), (0.6, -0.05), (0, -0.07)], f"{self.field} gloss", 64)
        if self.groove:
            ring(0, 0, 0.0, 0.97, 0.035, self.groove, sides=8)

    def __exit__(self, *problem):
        return self._at.__exit__(*problem)


def _raise(outline, paint, h=0.16, edge=0.05, x=0.0, y=0.0, z=-0.06):
    prism(outline, z, h, paint, edge, x, y)


def bitgold():
    """A crown of little squares."""
    with _struck("#b5620c"):
        for i, column in enumerate(((0, 1, 2), (0, 1), (0, 1, 2, 3), (0, 1), (0, 1, 2))):
            for k in column:
                _raise(rounded(0.29, 0.29, 0.04), "#ffe48c gloss", 0.2 + 0.03 * k, 0.04, 0.32 * (i - 2),
                       0.32 * k - 0.48)


def etherium():
    """A four-pointed light in violet."""
    with _struck("#6b48d8", PLATINUM):
        _raise(star(4, 0.98, 0.3), WHITE, 0.2)


def solaris():
    """A sun with its rays."""
    with _struck("#f0561d", GOLD):
        _raise(star(12, 0.95, 0.62), "#ffd23e gloss", 0.12)
        _raise(disc(0.5, 40), "#fff3b8 gloss", 0.24, 0.08)


def avalon():
    """The apple of the island."""
    with _struck("#0f9c8c"):
        apple = [(0.62 * math.sin(t) * (1 + 0.12 * math.cos(t)), 0.6 * math.cos(t) * (1 - 0.22 * math.exp(-9 * t * t) -
                  0.22 * math.exp(-9 * (t - 2 * math.pi) ** 2)) - 0.12) for t in
                 [2 * math.pi * i / 48 for i in range(48)]]
        _raise(apple, "#ffcf3a gloss", 0.22, 0.1)
        tube(curve([(0, 0.3, 0.1), (-0.03, 0.55, 0.1), (-0.16, 0.78, 0.1)]), 0.06, "#6b3f1c")
        with at(0.24, 0.66, 0, turn=20):
            _raise([(0.34 * math.cos(a), 0.15 * math.sin(a)) for a in [2 * math.pi * i / 20 for i in range(20)]],
                   "#b6ee62 gloss", 0.2)


def linkchain():
    """Two links of a chain."""
    with _struck("#2465e0", PLATINUM):
        for hand, lift in ((-1, 0.1), (1, 0.02)):
            with at(0.31 * hand, 0.31 * hand, lift, turn=45):
                way = [(p[0], p[1], 0) for p in rounded(0.98, 0.56, 0.28, 8)]
                tube(way, 0.125, WHITE, True)


def polyx():
    """A honeycomb cell within a cell."""
    with _struck("#e0389a", ROSE):
        for r, paint, h in ((0.92, WHITE, 0.1), (0.66, "#e0389a gloss", 0.16), (0.4, WHITE, 0.24)):
            _raise(disc(r, 6), paint, h)


def _dog(coat, mask, ear, ears=1.0):
    for hand in (-1, 1):
        with at(0.52 * hand, 0.5, 0, turn=-hand * 14):
            _raise([(-0.26, -0.3), (0.26, -0.3), (0.08 * hand, 0.42 * ears)], ear, 0.16, 0.06)
    puff(0, -0.04, 0.02, 1.42, 1.2, 0.4, coat, 0.8, 0.85)
    for hand in (-1, 1):
        puff(0.3 * hand, -0.28, 0.12, 0.72, 0.62, 0.3, mask, 0.9, 0.9)
        ball(0.33 * hand, 0.1, 0.2, 0.115, INK, sides=14)
    puff(0, -0.18, 0.28, 0.34, 0.25, 0.2, INK, 0.9, 0.9)


def shibaru():
    """A dog, and no second part to the plan."""
    with _struck("#fff0cf", GOLD):
        _dog("#ee8a2c", "#fff8ea", "#c9651a")


def moonpup():
    """A smaller dog in a space helmet."""
    with _struck("#262c6e", PLATINUM):
        _raise(disc(0.96, 40), "#7cc4f4 gloss", 0.06)
        ring(0, 0, 0.06, 0.97, 0.08, WHITE)
        with at(0, -0.06, 0.05, scale=0.9):
            _dog("#f3eee6", "#ffffff", "#9d8f86", 0.6)


def quantumx():
    """One particle in two places at once."""
    with _struck("#14181f", "#8f7bff satin"):
        for turn, paint in ((38, "#ff5fd0 glow"), (-38, "#7dff6a glow")):
            with at(turn=turn):
                with at(scale=(1.0, 0.42, 1.0)):
                    ring(0, 0, 0.06, 0.88, 0.1, paint)
                ball(0.88, 0, 0.1, 0.2, "#ffffff glow")


def yieldmax():
    """A pyramid, of course."""
    with _struck("#1f9e48"):
        for i, paint in enumerate(("#fff2b0 gloss", "#ffe07a gloss", "#ffc93c gloss")):
            low, high = -0.62 + 0.46 * i, -0.2 + 0.46 * i
            _raise([(-0.54 * (0.76 - low), low), (0.54 * (0.76 - low), low), (0.54 * (0.78 - high), high),
                    (-0.54 * (0.78 - high), high)], paint, 0.18, 0.03)


def mine_bolt():
    """A flash of lightning."""
    with _struck("#4a2a86"):
        _raise([(0.12, -0.95), (0.66, 0.14), (0.16, 0.1), (0.42, 0.9), (-0.3, 0.9), (-0.6, -0.14), (-0.1, -0.1)],
               "#ffd92e gloss", 0.22)


def mine_star():
    """A five-pointed star."""
    with _struck("#d3262c"):
        _raise(star(5, 0.96, 0.42), WHITE, 0.24)


def mine_orbit():
    """A planet with its ring."""
    with _struck("#123a66", PLATINUM):
        ball(0, 0, 0, 0.5, "#ff9a4a gloss", 0.4)
        with at(0, 0, 0.14, turn=24, scale=(1.0, 0.34, 1.0)):
            ring(0, 0, 0, 0.92, 0.1, "#ffe6b0 gloss", part=(150, 390))


def mine_knot():
    """A knot of three loops."""
    with _struck("#0d6b46"):
        way = [(0.31 * (math.sin(t) + 2 * math.sin(2 * t)), 0.31 * (math.cos(t) - 2 * math.cos(2 * t)),
                0.1 - 0.14 * math.sin(3 * t)) for t in [2 * math.pi * i / 90 for i in range(90)]]
        tube(way, 0.13, "#ffe08a gloss", True)


def mine_prism():
    """A prism that takes light apart."""
    with _struck("#3a4049", PLATINUM):
        tube([(-1.0, -0.12, 0.05), (-0.2, 0.1, 0.05)], 0.06, WHITE)
        for i, paint in enumerate(("#ff4d4d", "#ffb02e", "#5fe06a", "#3fa9ff")):
            prism([(0.1, 0.12), (0.96, 0.3 - 0.2 * i), (0.98, 0.1 - 0.2 * i)], 0.0, 0.06, f"{paint} enamel", 0.0)
        _raise([(-0.62, -0.5), (0.62, -0.5), (0, 0.68)], "#e4f6ff gloss", 0.22, 0.07)


def mine_wave():
    """A breaking wave."""
    with _struck("#38b4f0", PLATINUM):
        crest = curve([(-0.98, -0.3, 0), (-0.5, 0.1, 0), (0.05, 0.62, 0), (0.62, 0.42, 0), (0.62, 0.02, 0),
                       (0.3, 0.06, 0)], 8)
        _raise([(p[0], p[1]) for p in crest] + [(0.12, -0.12), (0.3, -0.45), (0.84, -0.5), (0.5, -0.86), (0, -0.98),
                                               (-0.5, -0.86), (-0.84, -0.52)], "#ffffff gloss", 0.2)
        _raise([(-0.7, -0.62), (0, -0.44), (0.7, -0.66), (0.4, -0.86), (0, -0.95), (-0.4, -0.86)], "#1668c2 gloss",
               0.26)


def mine_cube():
    """A cube, seen from its corner."""
    with _struck("#ffe9c2"):
        a = [(0.86 * math.cos(math.radians(30 + 60 * i)), 0.86 * math.sin(math.radians(30 + 60 * i))) for i in range(6)]
        for i, paint in ((0, "#ffb54a gloss"), (2, "#f07f1e gloss"), (4, "#b84c10 gloss")):
            _raise([(0, 0), a[i], a[(i + 1) % 6], a[(i + 2) % 6]], paint, 0.2, 0.03)


def mine_key():
    """A key."""
    with _struck("#7a1538"):
        with at(turn=-45):
            ring(0, 0.5, 0.08, 0.3, 0.12, "#ffdf80 gloss")
            _raise([(-0.1, -0.92), (0.1, -0.92), (0.1, 0.24), (-0.1, 0.24)], "#ffdf80 gloss", 0.24, 0.04)
            for y in (-0.84, -0.5):
                _raise(rounded(0.36, 0.2, 0.04), "#ffdf80 gloss", 0.22, 0.04, 0.24, y)


def mine_moon():
    """A crescent moon."""
    with _struck("#161c3c", PLATINUM):
        out = [(0.86 * math.cos(math.radians(a)), 0.86 * math.sin(math.radians(a))) for a in range(50, 311, 10)]
        back = [(0.36 + 0.66 * math.cos(math.radians(a)), 0.66 * math.sin(math.radians(a)))
                for a in range(270, 89, -10)]
        _raise(out + back, "#fff0a8 gloss", 0.22, 0.04)
        _raise(star(4, 0.26, 0.09), WHITE, 0.18, 0.02, 0.5, 0.16)


def mine_seed():
    """A seedling with two leaves."""
    with _struck("#5a3a20", "#b4e05a satin"), at(0, 0.12):
        tube(curve([(0, -0.95, 0.06), (0.05, -0.5, 0.06), (0, 0.05, 0.06)]), 0.1, "#a9e04a gloss")
        for hand, size in ((-1, 1.0), (1, 1.12)):
            with at(0, 0.0, 0.04, turn=hand * 34 + (180 if hand < 0 else 0), scale=size):
                leaf = [(0.42 + 0.44 * math.cos(a), 0.27 * math.sin(a) * (1.1 - 0.35 * math.cos(a))) for a in
                        [2 * math.pi * i / 28 for i in range(28)]]
                _raise(leaf, "#8fe03c gloss", 0.2, 0.07)


def mine_gate():
    """An open gate under its arch."""
    with _struck("#c8553a", PLATINUM):
        arch = [(0.72 * math.cos(math.radians(a)), 0.1 + 0.72 * math.sin(math.radians(a))) for a in range(0, 181, 12)]
        inner = [(0.36 * math.cos(math.radians(a)), 0.1 + 0.36 * math.sin(math.radians(a)))
                 for a in range(180, -1, -15)]
        _raise([(0.72, -0.72), *arch, (-0.72, -0.72), (-0.36, -0.72), *inner, (0.36, -0.72)], WHITE, 0.24, 0.05)
        _raise(rounded(1.7, 0.2, 0.05), WHITE, 0.3, 0.05, 0, -0.72)
        for x in (-0.2, 0, 0.2):
            tube([(x, -0.7, 0.02), (x, 0.42 - 0.4 * abs(x), 0.02)], 0.05, "#ffd35a gloss")


def mine_eye():
    """An eye that sees it coming."""
    with _struck("#0b6f7a"):
        lid = [(0.95 * math.cos(a), 0.58 * math.copysign(abs(math.sin(a)) ** 1.3, math.sin(a))) for a in
               [2 * math.pi * i / 40 for i in range(40)]]
        _raise(lid, WHITE, 0.14, 0.05)
        _raise(disc(0.4, 32), "#f0a820 gloss", 0.22)
        ball(0, 0, 0.12, 0.2, INK, 0.7)
        ball(-0.1, 0.12, 0.24, 0.07, "#ffffff glow", sides=12)
