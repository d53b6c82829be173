"""Twenty company marks: a token in a strong colour with one plain white sign, plain at any size and on any ground."""
import math

from forms import disc, heart, panel, ring, rounded, star, tube
from parts import WHITE
from stage import frame_sprite

FOLDER = "logos"
SHAPES = {
    "disc": disc(1.0, 48), "square": rounded(1.8, 1.8, 0.42),
    "shield": [(0, -1.05), (0.6, -0.68), (0.88, -0.1), (0.88, 0.85), (-0.88, 0.85), (-0.88, -0.1), (-0.6, -0.68)],
    "hexagon": disc(1.05, 6), "diamond": [(0, -1.12), (1.12, 0), (0, 1.12), (-1.12, 0)],
}


def frame(_key):
    frame_sprite(256, tilt=0, turn=0, share=(0.96, 0.96), foot=None)


def _sign(*outlines):
    for outline in outlines:
        panel(outline, -0.24, 0.3, WHITE, 0.03)


def _moved(outline, x=0.0, y=0.0, size=1.0, turn=0.0):
    c, s = math.cos(math.radians(turn)), math.sin(math.radians(turn))
    return [(x + size * (a * c - b * s), y + size * (a * s + b * c)) for a, b in outline]


def _arc(x, y, r, start, end, wide=0.11):
    steps = [math.radians(start + (end - start) * i / 24) for i in range(25)]
    tube([(x + r * math.cos(a), -0.22, y + r * math.sin(a)) for a in steps], wide, WHITE)


def _peak():
    _sign([(-0.68, -0.48), (0.68, -0.48), (0.2, 0.5), (0.0, 0.18), (-0.16, 0.36)])


def _sun():
    _sign(disc(0.3), *(_moved([(-0.07, 0.42), (0.07, 0.42), (0.0, 0.72)], turn=45 * i) for i in range(8)))


def _wave():
    for row in range(3):
        tube([(-0.62 + 1.24 * i / 24, -0.22,
               -0.34 + 0.34 * row + 0.1 * math.sin(2 * math.pi * i / 12)) for i in range(25)], 0.085, WHITE)


def _leaf():
    rim = [(0.05 + 0.42 * math.sin(math.pi * i / 16), -0.52 + 1.2 * i / 16) for i in range(17)]
    for half in (rim, [(-x, z) for x, z in rim]):
        _sign(_moved(half, turn=-35))
    _sign(_moved(rounded(0.09, 0.34, 0.04), -0.42, -0.58, turn=-35))


def _flash():
    _sign([(0.08, -0.72), (0.46, 0.12), (0.1, 0.08), (0.24, 0.7), (-0.22, 0.7), (-0.42, -0.12), (-0.06, -0.08)])


def _tower():
    _sign(_moved(rounded(0.3, 0.72, 0.04), -0.38, -0.18), _moved(rounded(0.32, 1.14, 0.04), 0, 0.03),
          _moved(rounded(0.3, 0.54, 0.04), 0.38, -0.27))


def _arrow():
    _sign([(0, 0.72), (0.6, 0.06), (0.22, 0.06), (0.22, -0.62), (-0.22, -0.62), (-0.22, 0.06), (-0.6, 0.06)])


def _crown():
    _sign([(-0.5, -0.42), (0.5, -0.42), (0.64, 0.42), (0.28, 0.08), (0, 0.56), (-0.28, 0.08), (-0.64, 0.42)])


def _eye():
    _arc(0, -0.5, 0.82, 32, 148)
    _arc(0, 0.5, 0.82, 212, 328)
    _sign(disc(0.2))


def _star():
    _sign(star(5, 0.72, 0.32))


def _drop():
    round_ = [math.radians(150.7 + 238.6 * i / 24) for i in range(25)]
    _sign([(0, 0.74), *((0.46 * math.cos(a), -0.2 + 0.46 * math.sin(a)) for a in round_)])


def _rings():
    ring(-0.26, -0.22, 0, 0.34, 0.1, WHITE, True)
    ring(0.26, -0.28, 0, 0.34, 0.1, WHITE, True)


def _sail():
    _sign([(-0.05, -0.24), (-0.05, 0.72), (-0.58, -0.24)], [(0.09, -0.24), (0.09, 0.5), (0.5, -0.24)],
          [(-0.7, -0.36), (0.7, -0.36), (0.42, -0.66), (-0.42, -0.66)])


def _gear():
    teeth = []
    for i in range(8):
        for share, r in ((-0.3, 0.46), (-0.2, 0.68), (0.2, 0.68), (0.3, 0.46)):
            a = 2 * math.pi * (i + share) / 8
            teeth.append((r * math.cos(a), r * math.sin(a)))
    _sign(teeth)


def _tree():
    _sign([(0, 0.74), (0.42, 0.16), (0.24, 0.16), (0.56, -0.34), (0.1, -0.34), (0.1, -0.66), (-0.1, -0.66),
           (-0.1, -0.34), (-0.56, -0.34),
           (-0.24, 0.16), (-0.42, 0.16)])


def _heart():
    _sign(_moved(heart(0.68), 0, 0.02))


def _moon():
    outline = [(0.62 * math.cos(a), 0.62 * math.sin(a)) for a in (math.radians(50 + 13 * i) for i in range(21))]
    inner = [(0.28 + 0.5 * math.cos(a),
              0.0 + 0.5 * math.sin(a)) for a in (math.radians(274 - 11 * i) for i in range(18))]
    _sign([*outline, *inner])


def _bricks():
    _sign(*(_moved(rounded(0.5, 0.26, 0.05), x, z) for x,
            z in ((-0.28, -0.34), (0.28, -0.34), (0, 0), (-0.28, 0.34), (0.28, 0.34))))


def _play():
    _sign([(-0.36, -0.58), (0.62, 0), (-0.36, 0.58)])


def _orbit():
    _sign(disc(0.24))
    tube([(0.72 * math.cos(a) * 0.9 - 0.22 * math.sin(a), -0.24, 0.72 * math.cos(a) * 0.42 + 0.3 * math.sin(a) * 1.2)
          for a in (2 * math.pi * i / 40 for i in range(40))], 0.065, WHITE, True)


_MARKS = (("disc", "#e8402f", _peak), ("square", "#2467d6", _tower), ("shield", "#1f9a5b", _leaf),
          ("hexagon", "#f28a1c", _sun),
          ("diamond", "#7a3fd0", _star), ("disc", "#14a0a8", _wave), ("square", "#e83f86", _heart),
          ("shield", "#25406f", _crown),
          ("hexagon", "#c02a3a", _flash), ("diamond", "#2a8f3f", _arrow), ("square", "#f0a818", _sail),
          ("disc", "#5a3fc0", _moon),
          ("hexagon", "#2f86e0", _drop), ("shield", "#d0601f", _gear), ("disc", "#2c3440", _rings),
          ("square", "#0f8f7a", _tree),
          ("hexagon", "#a02f8f", _eye), ("disc", "#d09a10", _bricks), ("square", "#0f6f86", _play),
          ("disc", "#1f55a8", _orbit))


def _token(shape, paint, sign):
    panel(SHAPES[shape], -0.1, 0.34, f"{paint}", 0.09)
    sign()


PICTURES = {f"co{i:02d}": (lambda mark=mark: _token(*mark)) for i, mark in enumerate(_MARKS)}
