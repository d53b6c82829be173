"""Wheels: tyres, rims of many kinds, brakes. Each stands around its axle at the origin and shows its face to -y."""
import math

from forms import at, box, cyl, lathe, panel, tube
from parts import DARK, GOLD, RED, SILVER

TYRE, CHROME, COAL = "#23262b", "#dfe5ea metal", "#3a4048 metal"


def _spin(profile, paint, sides=44):
    """A body turned about the axle; heights point outwards."""
    with at(tilt=90):
        lathe(0, 0, 0, profile, paint, sides)


def _spokes(count, inner, outer, wide, tip, paint, y, thick=0.05, lean=0.0, start=90.0):
    for i in range(count):
        a = math.radians(start + 360 * i / count)
        b = a + math.radians(lean)
        along, far = (math.cos(a), math.sin(a)), (math.cos(b), math.sin(b))
        points = [(inner * along[0] - wide * along[1], inner * along[1] + wide * along[0]),
                  (inner * along[0] + wide * along[1], inner * along[1] - wide * along[0]),
                  (outer * far[0] + tip * far[1], outer * far[1] - tip * far[0]),
                  (outer * far[0] - tip * far[1], outer * far[1] + tip * far[0])]
        panel(points, y, thick, paint, 0.012)


def wheel(r=0.4, kind="five", paint=SILVER, thick=0.3, brake=RED, rim=0.7, wall=None):
    """A wheel of radius r; `rim` is the metal's share of it, `wall` the paint of a ring on its tyre."""
    w, m = thick / 2, rim * r
    soft_ = 0.16 * r
    _spin([(m, -w), (r - soft_ * 0.7, -w), (r, -w + soft_), (r, w - soft_), (r - soft_ * 0.7, w), (m + 0.01, w),
           (m - 0.01, w - 0.03)], TYRE)
    if wall:
        _spin([(m + 0.03, w - 0.02), (m + 0.03, w + 0.012), (m + 0.17 * r, w + 0.012), (m + 0.17 * r, w - 0.02)], wall)
    if kind == "off":
        for i in range(18):
            with at(roll=20 * i):
                box(0, 0, r - 0.035, 0.2 * r, thick * 0.96, 0.06, TYRE, 0.015)
    _spin([(m - 0.045, w - 0.1), (m - 0.03, w - 0.01), (m + 0.012, w + 0.012), (m + 0.012, w - 0.06)], paint)
    _spin([(0, w - 0.16), (m, w - 0.16), (m, w - 0.04)], "#31363d")
    if kind not in ("wire", "cap", "disc", "dish", "off"):
        _spin([(0, w - 0.13), (0.72 * m, w - 0.13), (0.72 * m, w - 0.15)], "#8d949b metal")
        with at(0, -w + 0.14, 0, roll=-40):
            panel([(-0.2 * m, 0.42 * m), (0.2 * m, 0.42 * m), (0.26 * m, 0.8 * m), (-0.26 * m, 0.8 * m)], -0.05, 0.05,
                  brake, 0.02)
    face = -w + 0.005
    {"five": _five, "twin": _twin, "multi": _multi, "blade": _blade, "star": _star, "wire": _wire, "cap": _cap,
     "disc": _disc, "dish": _dish, "off": _off, "mesh": _mesh}[kind](m, face, paint)


def _hub(m, face, paint, share=0.17):
    _spin([(0, -face - 0.04), (share * m, -face - 0.04), (share * m, -face + 0.012), (0, -face + 0.02)], paint, 20)


def _five(m, face, paint):
    _spokes(5, 0.1 * m, 0.97 * m, 0.15 * m, 0.11 * m, paint, face)
    _hub(m, face, paint, 0.2)


def _twin(m, face, paint):
    for lean in (-9, 9):
        _spokes(5, 0.12 * m, 0.97 * m, 0.06 * m, 0.055 * m, paint, face, lean=lean)
    _hub(m, face, paint, 0.2)


def _multi(m, face, paint):
    _spokes(11, 0.12 * m, 0.97 * m, 0.045 * m, 0.06 * m, paint, face)
    _hub(m, face, paint)


def _blade(m, face, paint):
    _spokes(7, 0.12 * m, 0.97 * m, 0.05 * m, 0.15 * m, paint, face, lean=24)
    _hub(m, face, paint)


def _star(m, face, paint):
    _spokes(6, 0.1 * m, 0.97 * m, 0.2 * m, 0.05 * m, paint, face)
    _hub(m, face, GOLD, 0.13)


def _mesh(m, face, paint):
    for lean in (-30, 30):
        _spokes(9, 0.12 * m, 0.97 * m, 0.035 * m, 0.035 * m, paint, face, 0.03, lean)
    _hub(m, face, paint, 0.22)


def _wire(m, face, paint):
    for i in range(20):
        a = 2 * math.pi * i / 20
        b = a + (0.5 if i % 2 else -0.5)
        tube([(0.14 * m * math.cos(a), face - 0.02, 0.14 * m * math.sin(a)),
              (0.95 * m * math.cos(b), face + 0.05, 0.95 * m * math.sin(b))], 0.011, paint, sides=5)
    _hub(m, face, paint, 0.2)
    panel([(-0.3 * m, -0.05 * m), (0.3 * m, -0.05 * m), (0.3 * m, 0.05 * m), (-0.3 * m, 0.05 * m)], face - 0.05, 0.04,
          paint, 0.01)


def _cap(m, face, paint):
    """A painted steel wheel behind a domed chrome cap."""
    _spin([(0, -face - 0.05), (0.97 * m, -face - 0.06), (0.9 * m, -face - 0.01), (0.6 * m, -face - 0.025)], paint)
    with at(0, face, 0, tilt=90):
        lathe(0, 0, 0, [(0.62 * m, -0.03), (0.6 * m, 0.012), (0.4 * m, 0.05), (0.13 * m, 0.06), (0.1 * m, 0.085),
                        (0, 0.09)], CHROME, 32)


def _disc(m, face, paint):
    """A smooth cover with a ring of slots, for quiet cars."""
    _spin([(0.97 * m, -face - 0.04), (0.92 * m, -face + 0.005), (0.3 * m, -face + 0.02), (0, -face + 0.024)], paint)
    _spokes(8, 0.55 * m, 0.84 * m, 0.05 * m, 0.1 * m, DARK, face - 0.022, 0.02, 8)


def _dish(m, face, paint):
    """A racing wheel, deep and closed, with one nut."""
    _spin([(0.97 * m, -face), (0.5 * m, -face - 0.1), (0, -face - 0.1)], paint)
    _spin([(0, -face - 0.1), (0.18 * m, -face - 0.1), (0.15 * m, -face + 0.02), (0, -face + 0.02)], "#e0a52c metal", 6)


def _off(m, face, paint):
    _spin([(0.97 * m, -face - 0.05), (0.9 * m, -face - 0.01), (0.35 * m, -face - 0.02), (0, -face - 0.01)], paint)
    for i in range(8):
        a = 2 * math.pi * i / 8
        with at(0.62 * m * math.cos(a), face + 0.0, 0.62 * m * math.sin(a), tilt=90):
            cyl(0, 0, -0.01, 0.12 * m, 0.03, TYRE, edge=0.0, sides=14)
    _hub(m, face, DARK, 0.22)
