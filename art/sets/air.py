"""Everything that flies, on the founder's apron. All noses look left."""
import math

from cars import parked
from forms import at, box, curve, cyl, disc, lathe, panel, prism, puff, ring, tube
from parts import GOLD, SILVER
from planes import GLASS, Body, chopper, fin, gear, jet_engine, propeller, wings
from skins import Skin, pebble, windscreen
from stage import frame_piece

FOLDER = "luxuries_modern"


def frame(key):
    frame_piece(512, 30, 45)


# Jets


def _jet(paint, trim, long=6.4, r=0.42, tail=None, belly=None, windows=7, engine=None, span=2.9, mark=None,
         shape="high", pairs=1,
         pane=0.062, sweep=1.25, winglet=0.42, z=0.86, big=1.0):
    """A business jet. The `shape` of its tail is high, cross, vee, low, or has a third engine within (three)."""
    gloss = f"{paint} lacquer" if " " not in paint else paint
    line = f"{trim} lacquer" if " " not in trim else trim
    body = Body(long, r, z, gloss, 1.25, 2.0, 0.26, 0.13)
    body.cockpit(0.5)
    body.windows(1.55, long - 2.6, windows, 0.2, pane)
    body.cheat(line, -0.32, -0.18, 0.4, long - 0.7, 0.24)
    if belly:
        body.cheat(f"{belly} lacquer", -0.8, -0.36, 0.6, long - 1.0, 0.16)
    body.line("side", pebble([(1.0, z - 0.3), (1.3, z - 0.3), (1.3, z + 0.26), (1.0, z + 0.26)], 0.05), 0.008,
              "#5a626b", 0, closed=True)
    wings(2.55 * long / 6.4, z - 0.26, span, 1.35, 0.42, sweep, gloss, 0.2, 4, 0.075, winglet, line)
    tailed = f"{tail} lacquer" if tail and " " not in tail else tail or line
    if shape == "vee":
        for hand in (-1, 1):
            fin(long - 1.15, z + 0.3, 1.15, 0.9, 0.45, 0.8, tailed, hand * 0.1, hand * -42)
    else:
        fin(long - 1.35, z + 0.3, 1.15, 1.05, 0.55, 0.85, tailed)
        up = {"high": 1.42, "cross": 0.86, "three": 0.95, "low": 0.3}[shape]
        prism([(0, 0), (0.42, -1.05), (0.7, -1.05), (0.62, 0), (0.7, 1.05), (0.42, 1.05)], z + up, 0.05, gloss, 0.02,
              x=long - 1.0 + 0.27 * up)
    if shape == "three":
        jet_engine(long - 1.75, 0, z + 0.58, 0.2, 1.5, tailed)
    if mark:
        panel(disc(0.17, 24), -0.06, 0.12, mark, 0.01, x=long - 0.55, z=z + 0.95)
    for hand in (-1, 1):
        for i in range(pairs):
            jet_engine(long - 2.35 - 0.1 * i, hand * (r + 0.32 + 0.46 * i), z + 0.24 - 0.04 * i, 0.22 * big, 1.0 * big,
                       engine or gloss,
                       pylon=(hand * r * 0.6, z + 0.22))
    gear(0.95, 0, z - r + 0.05, 0.11, True)
    for hand in (-1, 1):
        gear(3.2 * long / 6.4, hand * 0.52, z - 0.22, 0.14, True)
    return body


@parked()
def jet():
    """The first jet: white over red, with a high tail."""
    z, r, long, white, red = 0.88, 0.47, 6.0, "#f1f2f0 lacquer", "#c9262c lacquer"
    body = Body(long, r, z, white, 1.3, 2.1, 0.3, 0.14)
    body.cockpit(0.5, 1.0)
    body.windows(1.75, 3.55, 5, 0.24, 0.095, tall=1.15)
    body.patch("side", [(0.12, z - 0.3), (1.6, z - 0.5), (4.0, z - 0.5), (5.2, z - 0.02), (5.9, z + 0.3),
                        (5.9, z + 0.36),
                        (4.6, z + 0.06), (2.6, z - 0.1), (0.5, z - 0.12)], red, 0.008, step=0.12)
    body.line("side", pebble([(1.16, z - 0.36), (1.46, z - 0.36), (1.46, z + 0.3), (1.16, z + 0.3)], 0.05), 0.008,
              "#5a626b", closed=True)
    wings(2.35, z - 0.3, 2.6, 1.55, 0.6, 0.95, white, 0.2, 4, 0.085, 0.5, red)
    fin(long - 1.75, z + 0.36, 1.2, 1.45, 0.62, 1.15, red, thick=0.1)
    prism([(0, 0), (0.4, -1.1), (0.68, -1.1), (0.66, 0), (0.68, 1.1), (0.4, 1.1)], z + 1.53, 0.055, red, 0.02, x=4.95)
    for hand in (-1, 1):
        jet_engine(long - 2.45, hand * (r + 0.3), z + 0.26, 0.26, 1.15, white, pylon=(hand * r * 0.6, z + 0.22))
        gear(3.0, hand * 0.52, z - 0.25, 0.15, True)
    gear(1.0, 0, z - r + 0.06, 0.12, True)


@parked()
def air_jet_light():
    """A light jet in mint, short and willing."""
    _jet("#e6efec", "#1f9c86", 5.0, 0.4, windows=3, span=2.5, big=0.85, shape="vee", sweep=0.3, pane=0.085)


@parked()
def air_jet_mid():
    """A midsize jet in sand and brown."""
    _jet("#e9dfc8", "#7b4a2a", 5.8, 0.42, belly="#b98f5a", windows=5, shape="cross", sweep=0.55, winglet=None)
    for hand in (-1, 1):  # fuel at the wing tips
        with at(2.75, hand * 3.05, 0.82, roll=90):
            lathe(0, 0, -0.3, [(0, 0), (0.1, 0.12), (0.13, 0.4), (0.12, 0.9), (0, 1.3)], "#7b4a2a lacquer", 20)


@parked()
def air_jet_super():
    """A super-midsize jet in two blues: small wings by its nose, the great ones far back, and a fin on each tip."""
    z, r, long, pale, deep = 0.9, 0.44, 6.1, "#cfe0ee lacquer", "#1c4fa8 lacquer"
    body = Body(long, r, z, pale, 1.9, 1.5, 0.16, 0.16, end=0.4)
    body.cockpit(0.86, 0.95)
    body.windows(2.0, 4.0, 7, 0.22, 0.066)
    body.cheat(deep, -0.9, -0.3, 0.5, long - 0.5)
    body.cheat("#5ea9dc lacquer", -0.26, -0.14, 0.3, long - 0.4)
    wings(0.95, z + 0.02, 0.95, 0.5, 0.26, 0.34, deep, 0.18, 4, 0.05)
    wings(3.35, z - 0.2, 2.85, 2.1, 0.6, 1.55, pale, 0.2, 2, 0.09, trim=deep)
    for hand in (-1, 1):
        fin(4.95, z - 0.08, 1.05, 0.7, 0.42, 0.55, deep, hand * 3.02, hand * 7, 0.06)
        jet_engine(long - 1.6, hand * 0.52, z + 0.36, 0.25, 1.3, deep, pylon=(hand * 0.2, z + 0.2))
        gear(3.9, hand * 0.62, z - 0.2, 0.15, True)
    gear(1.15, 0, z - r + 0.1, 0.12, True)


@parked()
def air_jet_white():
    """A white long-range jet: slender wings like a gull's, which carry the engines on their backs."""
    z, r, long, white, grey = 0.92, 0.43, 7.0, "#f3f4f2 lacquer", "#8d99a3 lacquer"
    body = Body(long, r, z, white, 1.3, 2.6, 0.24, 0.12)
    body.cockpit(0.5, 0.95)
    body.windows(1.5, 4.5, 11, 0.2, 0.062)
    body.cheat(grey, -0.26, -0.19, 0.35, long - 0.6, 0.24)
    for hand in (-1, 1):  # each wing rises to its knee and then reaches out
        with at(2.65, hand * 0.2, z - 0.2, tilt=hand * 14):
            prism([(0, 0), (0.32, hand * 1.15), (1.32, hand * 1.15), (1.6, 0)], -0.05, 0.1, white, 0.04)
        with at(2.97, hand * 1.31, z + 0.08, tilt=hand * 2):
            prism([(0, 0), (0.72, hand * 2.6), (1.04, hand * 2.6), (1.0, 0)], -0.04, 0.08, white, 0.03)
            with at(0.72, hand * 2.58, 0, tilt=hand * 42):
                prism([(0, 0), (0.34, hand * 0.62), (0.5, hand * 0.62), (0.32, 0)], -0.02, 0.04, grey, 0.012)
        jet_engine(2.95, hand * 1.24, z + 0.5, 0.28, 1.3, white, pylon=(hand * 1.24, z + 0.06))
        with at(long - 1.0, hand * 0.1, z + 0.26, tilt=hand * 8):
            prism([(0, 0), (0.42, hand * 1.25), (0.68, hand * 1.25), (0.6, 0)], 0, 0.05, white, 0.02)
        gear(3.5, hand * 0.72, z - 0.1, 0.15, True)
    fin(long - 1.5, z + 0.28, 1.3, 1.15, 0.45, 0.95, white)
    panel([(0.5, 0.72), (0.98, 0.72), (1.2, 1.18), (0.8, 1.18)], -0.047, 0.094, grey, 0.01, x=long - 1.5, z=z + 0.28)
    gear(1.0, 0, z - r + 0.06, 0.12, True)


@parked()
def air_jet_navy():
    """A navy long-range jet with a golden star on its tail."""
    _jet("#1c2f5c", "#c9962c", 7.0, 0.46, windows=9, span=3.2, tail="#1c2f5c", mark=GOLD, shape="three")


@parked()
def air_jet_silver():
    """A long-range jet of polished metal."""
    _jet("#b9c3cb metal", "#3a444e", 7.2, 0.46, windows=10, span=3.3, shape="low", sweep=1.8, tail="#b9c3cb metal",
         engine="#8d979f metal")


@parked()
def air_jet_gold():
    """A long-range jet in gold."""
    _jet("#d6a02c metal", "#5a1f1c", 7.0, 0.58, windows=5, span=2.9, pane=0.12, shape="cross", big=1.2,
         engine="#f0d9a0 metal")


@parked()
def air_jet_black():
    """A black long-range jet with dark red wing tips."""
    _jet("#1b1e24", "#a0181f", 7.2, 0.46, windows=6, span=2.9, tail="#1b1e24", engine="#2b3038 metal", shape="vee",
         sweep=2.1, winglet=None)


@parked()
def air_jet_top():
    """The flagship in pearl and purple: its wings run on to the tail in one closed ring, under a golden crown."""
    z, r, long, pearl, royal = 0.98, 0.54, 7.4, "#f0e9f0 lacquer", "#4b2a7a lacquer"
    body = Body(long, r, z, pearl, 1.4, 2.2, 0.34, 0.14)
    body.cockpit(0.55, 1.15)
    body.windows(1.6, 5.0, 12, 0.24, 0.078)
    body.cheat(royal, -0.92, -0.3, 0.5, long - 0.9, 0.2)
    body.cheat(GOLD, -0.27, -0.22, 0.4, long - 0.7, 0.22)
    span, top = 3.0, z + 1.5
    wings(2.1, z - 0.3, span, 1.35, 0.7, 1.75, pearl, 0.2, 6, 0.08, trim=royal)
    wings(long - 1.05, top, span + 0.24, 0.95, 0.6, -1.6, pearl, 0.0, -10, 0.07, trim=royal)
    for hand in (-1, 1):  # where both wings meet
        with at(0, hand * (span + 0.16), 0):
            panel([(3.82, z - 0.02), (4.6, z - 0.02), (5.36, top - 0.52), (4.74, top - 0.52)], -0.04, 0.08, royal, 0.02)
        jet_engine(long - 2.5, hand * (r + 0.34), z + 0.22, 0.3, 1.35, royal, "#e8c15a metal",
                   (hand * r * 0.6, z + 0.2))
        gear(3.3, hand * 0.58, z - 0.25, 0.16, True)
    fin(long - 1.95, z + 0.42, 1.1, 1.5, 0.8, 0.95, royal, thick=0.1)
    crown = [(-0.2, -0.1), (0.2, -0.1), (0.25, 0.15), (0.11, 0.03), (0, 0.2), (-0.11, 0.03), (-0.25, 0.15)]
    panel(crown, -0.075, 0.15, GOLD, 0.01, x=long - 0.98, z=z + 0.86)
    gear(1.1, 0, z - r + 0.06, 0.13, True)


# Airliners


def _airliner(paint, trim, long, r, span, windows, engines=1, tail=None, belly="#c3cad0", z=1.15, size=0.3):
    """An airliner with engines under its wings."""
    body = Body(long, r, z, f"{paint} lacquer", 1.1, 2.3, 0.3, 0.1)
    body.cockpit(0.34, 0.8)
    body.windows(1.1, long - 2.0, windows, 0.16, 0.04)
    body.cheat(f"{trim} lacquer", -0.26, -0.06, 0.35, long - 0.5, 0.3)
    body.cheat(belly, -0.85, -0.4, 0.6, long - 1.5)
    for x in (0.85, long - 2.2):
        body.line("side", pebble([(x, z - 0.3 * r), (x + 0.2, z - 0.3 * r), (x + 0.2, z + 0.5 * r), (x, z + 0.5 * r)],
                                 0.04), 0.007, "#5a626b", 0,
                  closed=True)
    start = 0.36 * long
    wings(start, z - 0.5 * r, span, 1.7, 0.42, 1.9, "#d9dee2 lacquer", 0.25, 5.5, 0.09, 0.42, f"{trim} lacquer")
    fin(long - 1.5, z + 0.55 * r, 1.55, 1.25, 0.5, 1.05, f"{tail or trim} lacquer")
    for hand in (-1, 1):
        with at(long - 1.0, hand * 0.12, z + 0.2, tilt=hand * 5):
            prism([(0, 0), (0.6, hand * 1.15), (0.88, hand * 1.15), (0.7, 0)], 0, 0.05, "#d9dee2 lacquer", 0.02)
        for i in range(engines):
            far = 1.05 + 1.05 * i
            jet_engine(start + 0.12 + 0.56 * far - 0.35, hand * (0.25 + far), z - 0.5 * r - 0.26 + 0.09 * far, size,
                       1.1 * size / 0.3,
                       f"{tail or trim} lacquer" if engines == 1 else "#e6e9eb lacquer")
        gear(start + 1.2, hand * 0.45, z - 0.6 * r, 0.15, True)
    gear(0.85, 0, z - r + 0.05, 0.12, True)
    return body


@parked()
def airline():
    """The private airliner, white with a golden belly and two rows of windows."""
    body = _airliner("#f0f1ef", "#c9962c", 8.2, 0.62, 3.9, 22, 2, "#7a1f2c", "#d9b25a", 1.3, 0.26)
    body.windows(1.5, 4.2, 12, 0.5, 0.036)


@parked()
def air_narrow():
    """A single-aisle airliner with an orange tail."""
    _airliner("#eef0f0", "#ee7a1e", 7.6, 0.5, 3.5, 22, tail="#ee7a1e")


@parked()
def air_regional():
    """A regional airliner in teal: wings on its shoulders, fat engines beneath them and a stair let down."""
    z, r, long, white, teal = 1.0, 0.62, 6.7, "#f1f4f2 lacquer", "#0f8a8a lacquer"
    body = Body(long, r, z, white, 1.0, 2.3, 0.42, 0.14)
    body.cockpit(0.36, 1.0)
    body.windows(1.5, 4.7, 14, 0.2, 0.058)
    body.cheat(teal, -0.95, -0.36, 0.45, long - 0.9, 0.1)
    body.cheat("#7fd0c6 lacquer", -0.32, -0.2, 0.3, long - 0.8, 0.16)
    puff(2.85, 0, z + 0.6, 1.9, 0.78, 0.3, white, 0.8, 0.6)
    wings(2.3, z + 0.66, 3.2, 1.15, 0.6, 0.42, white, 0.1, -2, 0.1, 0.32, teal)
    fin(long - 1.65, z + 0.62, 1.45, 1.3, 0.75, 0.85, teal, thick=0.11)
    prism([(0, 0), (0.34, -1.35), (0.68, -1.35), (0.72, 0), (0.68, 1.35), (0.34, 1.35)], z + 2.04, 0.06, white, 0.02,
          x=long - 0.85)
    for hand in (-1, 1):
        jet_engine(1.95, hand * 1.38, z + 0.24, 0.31, 1.15, teal, pylon=(hand * 1.38, z + 0.62))
        puff(3.1, hand * 0.56, z - 0.5, 1.35, 0.36, 0.34, white, 0.7, 0.7)
        gear(3.1, hand * 0.6, z - 0.45, 0.17, True)
    body.patch("side", pebble([(0.98, z - 0.34), (1.3, z - 0.34),
               (1.3, z + 0.34), (0.98, z + 0.34)], 0.06), "#2c3a44", 0.01)
    for i in range(6):
        box(1.14, -0.62 - 0.11 * i, z - 0.5 - 0.085 * i, 0.3, 0.13, 0.035, "#cfd6dc metal", 0.008)
    for x in (0.99, 1.29):
        tube([(x, -0.62, z - 0.1), (x, -1.22, z - 0.62), (x, -1.22, 0.02)], 0.014, SILVER, sides=8)
    gear(0.75, 0, z - r + 0.08, 0.13, True)


@parked()
def air_heavy():
    """A heavy transport in grey-green: high wings, four engines and a ramp at the back."""
    z = 0.95
    paint = "#6f7d6a lacquer"
    body = Body(7.0, 0.68, z, paint, 1.0, 2.4, 0.5, 0.16, 0.96)
    body.cockpit(0.34, 1.0)
    body.cheat("#4f5b4c lacquer", -0.3, 0.1, 0.9, 6.2, 0.3)
    puff(2.9, 0, z + 0.66, 2.4, 0.8, 0.34, paint, 0.8, 0.6)
    wings(2.2, z + 0.76, 3.9, 1.4, 0.6, 1.3, paint, 0.1, -3, 0.1)
    fin(5.7, z + 0.75, 1.7, 1.1, 0.7, 0.8, paint)
    prism([(0, 0), (0.55, -1.5), (0.95, -1.5), (0.85, 0), (0.95, 1.5), (0.55, 1.5)], z + 2.4, 0.06, paint, 0.02, x=6.3)
    for hand in (-1, 1):
        for far in (1.25, 2.4):
            jet_engine(1.95 + 0.33 * far, hand * far, z + 0.34, 0.25, 0.95, "#8d9a88 lacquer",
                       pylon=(hand * far, z + 0.7))
        puff(3.2, hand * 0.62, z - 0.45, 1.7, 0.36, 0.4, paint, 0.7, 0.7)
        for x in (2.9, 3.5):
            gear(x, hand * 0.62, z - 0.4, 0.17, True)
    gear(0.95, 0, z - 0.6, 0.14, True)


def _dart(paint, trim, long, span, windows, z=1.0, r=0.3):
    """A supersonic aircraft: a needle on one great wing."""
    body = Body(long, r, z, f"{paint} lacquer", 2.6, 2.2, 0.05, 0.22)
    body.cockpit(1.5, 0.5)
    body.windows(2.3, long - 2.4, windows, 0.2, 0.036)
    body.cheat(f"{trim} lacquer", -0.2, -0.02, 1.0, long - 0.7)
    for hand in (-1, 1):
        prism([(2.0, 0), (3.3, hand * 0.55), (long - 1.5, hand * span), (long - 0.85, hand * span),
               (long - 0.6, hand * 0.3), (long - 0.6, 0)],
              z - 0.16, 0.07, f"{paint} lacquer", 0.025)
        prism([(long - 0.84, hand * span * 0.94), (long - 0.7, hand * 0.4), (long - 0.56, hand * 0.4),
               (long - 0.76, hand * span * 0.94)],
              z - 0.15, 0.075, f"{trim} lacquer", 0.02)
        for y in (0.62, 0.96):
            with at(0, hand * y, 0):
                panel([(long - 2.5, z - 0.42), (long - 2.3, z - 0.14), (long - 0.55, z - 0.14), (long - 0.5, z - 0.38)],
                      -0.15, 0.3, "#cfd5da lacquer", 0.04)
                panel([(long - 2.52, z - 0.38), (long - 2.4, z - 0.2), (long - 2.3, z - 0.2), (long - 2.4, z - 0.38)],
                      -0.12, 0.24, "#20252b", 0.01)
        gear(long - 2.9, hand * 0.62, z - 0.16, 0.14, True)
    fin(long - 2.1, z + 0.2, 1.25, 1.5, 0.5, 1.1, f"{trim} lacquer")
    gear(2.2, 0, z - 0.25, 0.12, True)


@parked()
def air_sst():
    """The supersonic airliner, white with a blue tail."""
    _dart("#f1f3f3", "#1c4fa8", 9.0, 2.1, 22)


@parked()
def air_sst_biz():
    """A supersonic business jet in silver blue and red."""
    _dart("#b8c8d6", "#c0202a", 7.4, 1.7, 7, r=0.28)


@parked()
def air_fighter():
    """A retired fighter in desert paint, with a shark's grin."""
    z, paint = 0.86, "#b99a6a lacquer"
    body = Body(6.2, 0.34, z, paint, 1.7, 1.4, 0.05, 0.06, 1.0, 0.7)
    body.cheat("#7f6a45 lacquer", 0.2, 0.9, 2.0, 5.6)
    Skin([(1.2, z + 0.2), (1.6, z + 0.56), (2.0, z + 0.62), (2.9, z + 0.3)], [(1.1, 0.12), (1.8, 0.22), (2.9, 0.08)],
         "#c99a3a glass", z + 0.16, 0.4,
         (2.4, 2.2))
    body.patch("side", [(0.35, z - 0.2), (1.05, z - 0.06), (0.5, z + 0.02)], "#c0202a lacquer", 0.012)
    for i in range(4):
        x = 0.5 + 0.13 * i
        body.patch("side", [(x, z - 0.02 - 0.02 * i), (x + 0.11, z - 0.03 - 0.02 * i), (x + 0.05, z - 0.11)], "#f6f3ec",
                   0.02)
    body.patch("side", disc(0.06, 12, 0.78, z + 0.14), "#f6f3ec", 0.014)
    for hand in (-1, 1):
        box(3.0, hand * 0.42, z - 0.28, 2.0, 0.3, 0.46, paint, 0.08)
        box(2.0, hand * 0.43, z - 0.22, 0.08, 0.22, 0.34, "#20252b", 0.03)
        with at(0, hand * 0.5, z, tilt=hand * -2):
            prism([(2.5, 0), (4.4, hand * 1.7), (4.95, hand * 1.7), (4.9, 0)], -0.03, 0.06, paint, 0.02)
            prism([(5.2, 0), (5.9, hand * 0.85), (6.3, hand * 0.85), (6.2, 0)], -0.03, 0.05, "#7f6a45 lacquer", 0.02)
            with at(4.1, hand * 1.72, 0, roll=90):
                lathe(0, 0, -0.4, [(0, 0), (0.05, 0.16), (0.05, 1.2), (0, 1.25)], "#eef0f0", 14)
        fin(4.9, z + 0.2, 1.0, 0.95, 0.4, 0.75, "#7f6a45 lacquer", hand * 0.4, hand * -12, 0.05)
        with at(6.0, hand * 0.18, z, roll=90):
            cyl(0, 0, 0, 0.18, 0.34, "#5a626b metal", 0.15, sides=24)
        gear(3.6, hand * 0.5, z - 0.25, 0.15)
    gear(1.5, 0, z - 0.28, 0.12)


# Propellers


def _light(paint, trim, high=True, long=4.3, z=0.78, floats=False, legs=True):
    """A single-engined plane with wings above or below its cabin."""
    gloss, line = f"{paint} lacquer", f"{trim} lacquer"
    r = 0.42
    body = Skin([(0.08, z - 0.2), (0.05, z), (0.2, z + 0.2), (0.95, z + 0.28), (1.35, z + 0.62), (2.0, z + 0.64),
                 (2.8, z + 0.32), (long, z + 0.12), (long, z)],
                [(0.05, 0.2), (0.3, 0.32), (1.2, r), (2.1, r * 0.95),
                 (long, 0.06)], gloss, [(0.05, z - 0.2), (0.5, z - 0.34), (2.1, z - 0.34), (long, z)],
                0.5, (3, 2.6), 0, 0.5, 0)
    h = 0.5 ** 0.5
    body.patch("screen", pebble([(-0.34, (0.98 + z + 0.3) * h), (0.34, (0.98 + z + 0.3) * h),
                                 (0.28, (1.36 + z + 0.58) * h), (-0.28, (1.36 + z + 0.58) * h)], 0.06),
               GLASS, 0.01)
    for a, b in ((1.24, 1.72), (1.8, 2.3)):
        body.patch("side", pebble([(a, z + 0.12), (b, z + 0.12), (b - 0.05, z + 0.46), (a + 0.13, z + 0.48)], 0.06),
                   GLASS, 0.01)
    body.patch("side", [(0.2, z - 0.14), (long - 0.5, z + 0.06), (long - 0.5, z + 0.12), (0.2, z - 0.02)], line, 0.008)
    level = z + 0.66 if high else z - 0.24
    wings(1.2, level, 2.75, 0.86, 0.62, 0.12, gloss, 0.0 if high else 0.3, 2 if high else 5, 0.09, trim=line)
    if high:
        for hand in (-1, 1):
            tube([(1.55, hand * 0.4, z - 0.2), (1.6, hand * 1.5, level)], 0.03, line)
    fin(long - 0.6, z + 0.12, 0.75, 0.62, 0.34, 0.42, line)
    prism([(0, 0), (0.2, -0.85), (0.5, -0.85), (0.5, 0.85), (0.2, 0.85)], z + 0.12, 0.045, gloss, 0.015, x=long - 0.52)
    propeller(0.02, 0, z, 0.62, 2, start=60, spinner=line)
    if floats:
        for hand in (-1, 1):
            with at(0.15, hand * 0.62, 0):
                Skin([(0.0, 0.16), (0.0, 0.24), (0.4, 0.36), (1.8, 0.38), (3.2, 0.24), (3.25, 0.2)],
                     [(0, 0.08), (0.5, 0.2), (1.8, 0.2), (3.25, 0.06)], line,
                     [(0.0, 0.14), (0.6, 0.0), (1.7, 0.0), (3.25, 0.16)], 0.5, (4, 3), 0, 0.6, 0)
            for x in (0.9, 2.0):
                tube([(x, hand * 0.62, 0.34), (x + 0.1, hand * 0.26, z - 0.26)], 0.03, SILVER)
    elif legs:
        gear(0.45, 0, z - 0.3, 0.13)
        for hand in (-1, 1):
            tube(curve([(1.55, hand * 0.25, z - 0.3), (1.6, hand * 0.5, 0.34), (1.6, hand * 0.62, 0.15)], 5), 0.035,
                 gloss)
            gear(1.6, hand * 0.66, 0.2, 0.14, cover=line)
    return body


@parked()
def air_single():
    """A single-propeller plane in yellow and white."""
    _light("#f3f1ea", "#f0b416")


@parked()
def air_float():
    """A red seaplane on its floats."""
    _light("#d8301f", "#f3f1ea", z=1.08, floats=True)


def _twin(paint, trim, long, r, windows, span, t_tail=False, blades=3, z=0.95):
    gloss, line = f"{paint} lacquer", f"{trim} lacquer"
    body = Body(long, r, z, gloss, 1.15, 1.9, 0.2, 0.16)
    body.cockpit(0.56, 0.9)
    body.windows(1.45, long - 2.0, windows, 0.2, 0.07)
    body.cheat(line, -0.34, -0.14, 0.3, long - 0.5, 0.3)
    start = 0.3 * long
    wings(start, z - 0.25, span, 1.05, 0.6, 0.24, gloss, 0.2, 5, 0.09, trim=line)
    for hand in (-1, 1):
        y, up = hand * 1.12, z - 0.13
        with at(start - 0.62, y, up, roll=90):
            lathe(0, 0, 0, [(0.1, 0), (0.19, 0.08), (0.23, 0.4), (0.2, 1.1), (0.06, 1.75), (0, 1.78)], line, 28)
        propeller(start - 0.62, y, up, 0.55, blades, start=40, spinner=SILVER)
        gear(start + 0.25, y, up - 0.1, 0.14)
    fin(long - 1.0, z + 0.28, 1.0, 0.85, 0.46, 0.6, line)
    prism([(0, 0), (0.25, -1.0), (0.55, -1.0), (0.55, 1.0), (0.25, 1.0)], z + (1.22 if t_tail else 0.22), 0.05, gloss,
          0.02, x=long - (0.48 if t_tail else 0.62))
    gear(0.75, 0, z - r + 0.04, 0.12)


@parked()
def air_twin():
    """A twin-propeller plane in cream and forest green."""
    _twin("#efe6d2", "#1f5a40", 5.0, 0.42, 4, 2.7)


@parked()
def air_turboprop():
    """A turboprop in white and violet under a high tail."""
    _twin("#f0f0f2", "#5b3aa0", 6.2, 0.48, 7, 3.1, True, 5)


@parked()
def air_biplane():
    """A vintage biplane: red wings, wires and an open seat."""
    z, paint, line = 0.92, "#f0d9a0 lacquer", "#b3161e lacquer"
    body = Skin([(0.3, z - 0.2), (0.28, z + 0.1), (0.5, z + 0.28), (1.6, z + 0.32), (2.4, z + 0.24), (4.0, z + 0.1),
                 (4.0, z)],
                [(0.28, 0.3), (0.6, 0.34), (1.8, 0.34), (4.0, 0.05)], line, [(0.28, z - 0.26), (1.8, z - 0.3),
                                                                             (4.0, z - 0.02)], 0.5, (3, 2.6), 0, 0.6, 0)
    with at(0.3, 0, z, roll=-90):
        lathe(0, 0, -0.1, [(0.36, 0.0), (0.37, 0.1), (0.28, 0.2), (0.2, 0.2)], SILVER, 32)
        lathe(0, 0, 0.0, [(0, 0.0), (0.3, 0.0)], "#20252b", 28)
    for i in range(7):
        a = 2 * math.pi * i / 7
        tube([(0.2, 0.08 * math.cos(a), z + 0.08 * math.sin(a)), (0.2, 0.25 * math.cos(a), z + 0.25 * math.sin(a))],
             0.045, "#8d949b metal", sides=8)
    propeller(0.1, 0, z, 0.66, 2, "#9a6236", SILVER, 50, "#9a6236")
    for x in (1.72, 2.35):
        body.patch("top", [(x + 0.19 * math.cos(a), 0.17 * math.sin(a)) for a in [k * math.pi / 8 for k in range(16)]],
                   "#2a1f1b", 0.012)
        ring(x, 0, z + 0.31, 0.18, 0.03, "#8a4a26")
        windscreen(x - 0.3, z + 0.3, 0.15, 0.14, 0.08)
    for level, shift in ((z + 0.98, -0.12), (z - 0.22, 0.14)):
        wings(0.75 + shift, level, 2.35, 0.72, 0.66, 0.06, paint, 0.0 if level > z else 0.2, 2, 0.08, trim=line)
    for hand in (-1, 1):
        for x in (0.82, 1.32):
            tube([(x + 0.1, hand * 1.75, z - 0.16), (x - 0.08, hand * 1.75, z + 1.03)], 0.03, "#9a6236")
            tube([(x, hand * 0.26, z + 0.26), (x - 0.04, hand * 0.42, z + 0.98)], 0.026, "#9a6236")
        for a, b in ((0.3, 1.75), (1.75, 0.4)):
            tube([(1.0, hand * a, z - 0.18), (0.95, hand * b, z + 1.0)], 0.009, SILVER, sides=5)
        tube([(1.0, hand * 0.2, z - 0.25), (0.95, hand * 0.5, 0.2)], 0.03, line)
        gear(0.95, hand * 0.54, 0.24, 0.2)
        panel(disc(0.3, 28), -0.01, 0.02, "#f6f3ec", 0.0, x=2.9, z=z - 5) if False else None
    fin(3.5, z + 0.08, 0.62, 0.55, 0.3, 0.26, line)
    prism([(0, 0), (0.12, -0.75), (0.5, -0.75), (0.5, 0.75), (0.12, 0.75)], z + 0.08, 0.045, paint, 0.015, x=3.5)
    tube([(3.8, 0, z), (3.9, 0, 0.42)], 0.03, "#9a6236")


@parked()
def air_glider():
    """A sailplane: long white wings and a drop of glass."""
    z = 0.5
    body = Body(4.6, 0.3, z, "#f3f4f3 lacquer", 1.2, 2.6, 0.16, 0.08)
    Skin([(0.45, z + 0.04), (0.8, z + 0.26), (1.2, z + 0.32), (1.75, z + 0.24)], [(0.4, 0.1), (0.9, 0.2), (1.75, 0.1)],
         "#5a8fae glass", z, 0.3, (2.4, 2.2))
    wings(1.55, z + 0.18, 3.9, 0.5, 0.2, 0.12, "#f3f4f3 lacquer", 0.1, 4, 0.05, 0.3, "#e0641e lacquer")
    fin(4.0, z + 0.14, 0.85, 0.42, 0.26, 0.34, "#e0641e lacquer", thick=0.05)
    prism([(0, 0), (0.1, -0.8), (0.26, -0.8), (0.3, 0), (0.26, 0.8), (0.1, 0.8)], z + 0.98, 0.035, "#f3f4f3 lacquer",
          0.012, x=4.36)
    body.cheat("#e0641e lacquer", -0.34, -0.16, 0.3, 2.4)
    gear(1.6, 0, z - 0.2, 0.12)


@parked()
def air_tilt():
    """A tiltrotor with its engines half raised."""
    z, paint, line = 0.92, "#d9dee0 lacquer", "#1f6f78 lacquer"
    body = Body(5.4, 0.52, z, paint, 1.1, 1.9, 0.3, 0.14)
    body.cockpit(0.46, 1.1)
    body.windows(1.4, 3.2, 5, 0.16, 0.08)
    body.cheat(line, -0.5, -0.2, 0.5, 4.9, 0.3)
    wings(1.9, z + 0.52, 2.1, 0.85, 0.8, -0.06, paint, 0.0, 2, 0.12)
    for hand in (-1, 1):
        with at(2.2, hand * 2.22, z + 0.62, roll=-42):
            lathe(0, 0, -0.75, [(0, 0), (0.16, 0.04), (0.22, 0.4), (0.23, 1.0), (0.12, 1.42), (0, 1.5)], line, 28)
            cyl(0, 0, 0.66, 0.07, 0.2, SILVER, sides=14)
            for i in range(3):
                with at(0, 0, 0.8, turn=120 * i + 35):
                    prism([(0.05, -0.04), (0.3, -0.09), (1.5, -0.06), (1.5, 0.06), (0.3, 0.09), (0.05, 0.04)], 0, 0.03,
                          "#3a4149", 0.01)
                    prism([(1.36, -0.064), (1.51, -0.064), (1.51, 0.064), (1.36, 0.064)], -0.004, 0.038, "#f0c419",
                          0.008)
        fin(4.7, z + 0.5, 0.85, 0.6, 0.4, 0.4, line, hand * 0.95)
        gear(2.6, hand * 0.5, z - 0.35, 0.15)
    prism([(0, -1.0), (0.5, -1.0), (0.5, 1.0), (0, 1.0)], z + 0.46, 0.06, paint, 0.02, x=4.75)
    gear(0.85, 0, z - 0.45, 0.12, True)


@parked()
def air_evtol():
    """An electric air taxi: a white pod under eight small rotors."""
    z = 0.62
    body = Skin([(0.05, z - 0.1), (0.0, z), (0.5, z + 0.4), (1.2, z + 0.58), (2.0, z + 0.44), (3.1, z + 0.1), (3.1, z)],
                [(0, 0.14), (0.4, 0.44), (1.2, 0.6), (2.0, 0.5),
                 (3.1, 0.08)], "#f1f4f4 lacquer", [(0, z - 0.1), (0.6, z - 0.42), (1.8, z - 0.4), (3.1, z)], 0.5,
                (2.5, 2.3), 0, 1.0, 0)
    h = 0.5 ** 0.5
    body.patch("screen", pebble([(-0.4, (0.14 + z + 0.12) * h), (0.4, (0.14 + z + 0.12) * h),
                                 (0.44, (0.8 + z + 0.52) * h), (-0.44, (0.8 + z + 0.52) * h)], 0.16), GLASS, 0.01)
    body.patch("side", pebble([(0.6, z - 0.04), (1.85, z - 0.02), (1.6, z + 0.3), (0.85, z + 0.3)], 0.12), GLASS, 0.01)
    body.line("side", [(0.2, z - 0.2), (2.6, z - 0.1)], 0.026, "#35c9d8 enamel", 0.005)
    for hand in (-1, 1):
        for x, y in ((0.35, 1.15), (2.3, 1.15), (0.6, 2.1), (2.05, 2.1)):
            cyl(x, hand * y, z + 0.56, 0.09, 0.2, "#2f8fa0", sides=16)
            ring(x, hand * y, z + 0.78, 0.46, 0.028, "#35a9b8 lacquer")
            for turn in (20, 110):
                with at(x, hand * y, z + 0.76, turn=turn + 31 * y):
                    box(0, 0, 0, 0.86, 0.07, 0.022, "#3a4149", 0.008)
        for y in (1.15, 2.1):
            tube([(0.35 if y < 2 else 0.6, hand * y, z + 0.58), (2.3 if y < 2 else 2.05, hand * y, z + 0.58)], 0.045,
                 "#f1f4f4 lacquer")
        tube(curve([(1.35, 0, z + 0.56), (1.35, hand * 1.1, z + 0.62), (1.35, hand * 2.1, z + 0.58)], 5), 0.06,
             "#f1f4f4 lacquer")
        tube(curve([(0.3, hand * 0.5, 0.04), (1.2, hand * 0.52, 0.03), (2.1, hand * 0.5, 0.04)], 5), 0.035, SILVER)
        for x in (0.75, 1.7):
            tube([(x, hand * 0.52, 0.04), (x, hand * 0.3, 0.3)], 0.03, SILVER)


@parked()
def air_fleet():
    """A jet, a smaller jet and a helicopter: the beginnings of an airport."""
    _jet("#eef0f0", "#1f6f78", 6.4)
    with at(-0.6, 5.0, 0, scale=0.78):
        _jet("#1c2f5c", "#c9962c", 5.4, windows=5)
    with at(-0.3, -4.6, 0, scale=0.8):
        chopper("#1f6f78", "#f3f1ea")
