"""The founder's helicopters. All noses look left."""
from cars import parked
from forms import at, box, curve, cyl, disc, panel, prism, puff, tube
from parts import DARK, GOLD, SILVER
from planes import CHROME, GLASS, chopper, fin, gear, rotor
from skins import Skin, pebble
from stage import frame_piece

FOLDER = "luxuries_modern"


def frame(key):
    frame_piece(512, 30, 45)


def _tail_rotor(x, y, z, r=0.45, count=3):
    for i in range(count):
        with at(x, y, z, roll=360 / count * i + 20):
            panel([(-0.03, 0.0), (0.03, 0.0), (0.038, r), (-0.038, r)], -0.03, 0.02, "#c9d0d6 metal", 0.006)
    with at(x, y, z):
        panel(disc(0.06, 16), -0.05, 0.08, DARK, 0.01)


def _skids(x0, x1, wide, up, paint=CHROME):
    for hand in (-1, 1):
        tube(curve([(x0 - 0.32, hand * wide, 0.15), (x0 - 0.14, hand * wide, 0.05), (x0 + 0.3, hand * wide, 0.04),
                    (x1 + 0.3, hand * wide, 0.04)], 5), 0.038, paint)
        for x in (x0 + 0.15, x1):
            tube(curve([(x, hand * wide, 0.05), (x, hand * (wide - 0.1), 0.5 * up), (x, hand * 0.2, up)], 5), 0.032,
                 paint)


@parked()
def helicopter():
    """The first helicopter, white over red: a drop of glass that runs out into two tail fins."""
    z, white, red = 0.96, "#f1f2f0 lacquer", "#c9262c lacquer"
    hull = Skin([(0.0, z - 0.16), (0.03, z - 0.02), (0.4, z + 0.32), (1.0, z + 0.55), (1.7, z + 0.56), (2.6, z + 0.4),
                 (4.4, z + 0.28), (4.9, z + 0.24), (4.9, z + 0.16)],
                [(0.0, 0.12), (0.2, 0.4), (0.8, 0.62), (1.6, 0.64), (2.4, 0.34), (3.2, 0.18), (4.9, 0.11)], white,
                [(0.0, z - 0.18), (0.5, z - 0.48), (1.6, z - 0.5), (2.4, z - 0.2), (3.2, z + 0.02), (4.9, z + 0.08)],
                0.5,
                (2.4, 2.3), 0, 1.0, 0, rows=90, cols=30)
    h = 0.5 ** 0.5
    for hand in (-1, 1):
        hull.patch("screen", pebble([(hand * 0.03, (0.2 + z) * h), (hand * 0.4, (0.28 + z + 0.06) * h),
                                     (hand * 0.44, (0.86 + z + 0.46) * h), (hand * 0.03, (0.96 + z + 0.52) * h)], 0.1),
                   GLASS, 0.01)
    for a, b, low in ((0.5, 1.04, 0.0), (1.14, 1.72, 0.0)):
        hull.patch("side", pebble([(a, z + low), (b, z + low), (b - 0.06 * (a > 1), z + 0.36), (a + 0.2 * (a < 1),
                                                                                                z + 0.34)], 0.1),
                   GLASS, 0.01)
    hull.patch("side", [(0.1, z - 0.22), (1.7, z - 0.26), (2.6, z + 0.04), (4.7, z + 0.16), (4.7, z + 0.24),
                        (2.5, z + 0.24), (1.7, z - 0.06), (0.1, z - 0.04)], red, 0.012)
    puff(1.75, 0, z + 0.6, 1.5, 0.56, 0.34, white, 0.7, 0.6, 36)
    with at(2.35, 0, z + 0.64, roll=82):
        cyl(0, 0, 0, 0.11, 0.24, "#5a626b metal", sides=20)
    prism([(0, -0.72), (0.42, -0.72), (0.42, 0.72), (0, 0.72)], z + 0.2, 0.05, white, 0.02, x=4.36)
    for hand in (-1, 1):
        fin(4.32, z + 0.02, 0.72, 0.5, 0.36, 0.32, red, hand * 0.74, hand * -5, 0.05)
    _skids(0.75, 1.75, 0.68, 0.5)
    rotor(1.45, z + 1.02, 2.15, 4, start=20, tips="#c9262c")


@parked()
def chopper_exec():
    """The executive helicopter, in silver with a deep blue belly."""
    chopper("#b4bec6", "#17305a", long=1.14, skids=False, ducted=True, blades=5, second="#c9962c")


@parked()
def air_heli_light():
    """A light helicopter: a yellow bubble on skids."""
    chopper("#f0b90c", "#23282f", long=0.86, glass="#5a8fae glass", blades=2, tips="#f3f1ea")


@parked()
def air_heli_blue():
    """The blue helicopter, at home on water: a round glass nose over two white floats, and an open tail of struts."""
    z, blue, white = 1.08, "#2f7fd0 lacquer", "#f1f3f2 gloss"
    hull = Skin([(0.0, z - 0.14), (0.0, z), (0.2, z + 0.42), (0.7, z + 0.66), (1.2, z + 0.64), (1.95, z + 0.36),
                 (2.05, z + 0.1)], [(0.0, 0.2), (0.2, 0.5), (0.75, 0.66), (1.3, 0.6), (2.05, 0.24)], blue,
                [(0.0, z - 0.16), (0.4, z - 0.46), (1.4, z - 0.46), (2.05, z - 0.1)], 0.5, (2.3, 2.2), 0, 1.0, 0,
                rows=70, cols=30)
    h = 0.5 ** 0.5
    pale = "#5a8fae glass"
    for hand in (-1, 1):
        hull.patch("screen", pebble([(hand * 0.02, (z - 0.06) * h), (hand * 0.44, (0.1 + z) * h),
                                     (hand * 0.5, (0.66 + z + 0.6) * h), (hand * 0.02, (0.76 + z + 0.66) * h)], 0.1),
                   pale,
                   0.01)
    hull.patch("side", pebble([(0.36, z - 0.22), (1.02, z - 0.22),
               (1.08, z + 0.36), (0.5, z + 0.42)], 0.12), pale, 0.01)
    hull.patch("side", pebble([(1.16, z - 0.1), (1.52, z - 0.1), (1.46, z + 0.28), (1.2, z + 0.32)], 0.07), pale, 0.01)
    hull.patch("side", [(0.1, z - 0.34), (1.85, z - 0.34), (1.85, z - 0.26),
               (0.06, z - 0.25)], "#bfe0f2 lacquer", 0.012)
    puff(1.5, 0, z + 0.66, 1.0, 0.6, 0.36, blue, 0.6, 0.6, 36)  # the engine stands free behind the cabin
    for hand in (-1, 1):
        tube(curve([(1.7, hand * 0.26, z + 0.66), (2.0, hand * 0.34, z + 0.68), (2.15, hand * 0.34, z + 0.74)], 4),
             0.06,
             "#5a626b metal")
    low, top, end = z - 0.14, z + 0.42, 4.7

    def rail(x, corner): return (x, *{0: (0.0, top + (z + 0.34 - top) * (x - 1.8) / 2.9),
                                      1: (-0.24 + 0.2 * (x - 1.8) / 2.9, low + (z + 0.2 - low) * (x - 1.8) / 2.9),
                                      2: (0.24 - 0.2 * (x - 1.8) / 2.9,
                                          low + (z + 0.2 - low) * (x - 1.8) / 2.9)}[corner])
    for corner in range(3):
        tube([rail(1.8, corner), rail(end, corner)], 0.03, blue)
    for i in range(8):
        a, b = 1.95 + 0.34 * i, 1.95 + 0.34 * (i + 1)
        for one, other in ((0, 1), (0, 2), (1, 2)):
            tube([rail(a, one), rail(b, other)], 0.014, blue, sides=8)
            tube([rail(b, one), rail(b, other)], 0.014, blue, sides=8)
    panel([(-0.16, -0.42), (0.14, -0.42), (0.3, 0.5), (0.04, 0.5)], -
          0.03, 0.06, "#bfe0f2 lacquer", 0.02, x=end, z=z + 0.26)
    prism([(0, -0.46), (0.26, -0.46), (0.26, 0.46), (0, 0.46)], z + 0.28, 0.04, "#bfe0f2 lacquer", 0.012, x=3.9)
    _tail_rotor(end + 0.1, -0.1, z + 0.34, 0.5, 2)
    for hand in (-1, 1):
        with at(0, hand * 0.8, 0):
            Skin([(-0.35, 0.24), (-0.3, 0.34), (0.2, 0.44), (2.0, 0.44), (2.6, 0.3), (2.6, 0.24)],
                 [(-0.35, 0.08), (0.1, 0.22), (1.9, 0.22), (2.6, 0.08)], white,
                 [(-0.35, 0.22), (0.2, 0.02), (1.9, 0.02), (2.6, 0.22)], 0.5, (2.6, 2.4), 0, 1.0, 0)
            box(0.95, 0, 0.43, 1.1, 0.2, 0.03, "#5d6b7a", 0.01)
        for x in (0.5, 1.45):
            tube([(x, hand * 0.8, 0.4), (x, hand * 0.32, z - 0.34)], 0.034, SILVER)
    rotor(1.05, z + 1.12, 2.15, 2, start=52, wide=0.15, tips="#f3f1ea")


@parked()
def air_heli_white():
    """A white helicopter with a green line."""
    chopper("#f2f3f1", "#2f9a5a", second="#bcd9b4", ducted=True)


@parked()
def air_heli_gold():
    """The gold helicopter."""
    chopper("#d6a02c metal", "#5a1f1c", skids=False, metal=GOLD, blades=5)


@parked()
def air_heli_red():
    """The red helicopter: two rotors, one above the other, and a short tail between twin fins."""
    z, red, white = 0.9, "#c8161d lacquer", "#f3f1ea lacquer"
    hull = Skin([(0.02, z - 0.2), (0.0, z - 0.06), (0.26, z + 0.24), (0.62, z + 0.6), (1.1, z + 0.7), (2.2, z + 0.7),
                 (2.8, z + 0.42), (3.5, z + 0.28), (3.5, z + 0.16)],
                [(0.0, 0.3), (0.14, 0.52), (0.6, 0.66), (1.2, 0.7), (2.2, 0.66), (2.9, 0.4), (3.5, 0.24)], red,
                [(0.0, z - 0.22), (0.3, z - 0.5), (2.1, z - 0.52), (2.8, z - 0.2), (3.5, z)], 0.5, (3.2, 2.8), 0, 1.0,
                0,
                rows=80, cols=30)
    h = 0.5 ** 0.5
    for hand in (-1, 1):
        hull.patch("screen", pebble([(hand * 0.04, (0.2 + z + 0.2) * h), (hand * 0.5, (0.24 + z + 0.2) * h),
                                     (hand * 0.5, (0.66 + z + 0.6) * h), (hand * 0.04, (0.68 + z + 0.62) * h)], 0.07),
                   GLASS, 0.01)
    for a, b in ((0.46, 1.0), (1.16, 1.56), (1.68, 2.08)):
        hull.patch("side", pebble([(a, z - 0.08), (b, z - 0.08), (b, z + 0.4), (a + 0.22 * (a < 1), z + 0.4)], 0.08),
                   GLASS,
                   0.01)
    hull.patch("side", [(0.1, z - 0.26), (2.3, z - 0.26), (3.4, z + 0.06), (3.4, z + 0.16), (2.3, z - 0.12),
                        (0.06, z - 0.12)], white, 0.012)
    for hand in (-1, 1):  # two engines before the mast
        puff(1.0, hand * 0.26, z + 0.8, 1.3, 0.42, 0.36, red, 0.6, 0.5, 36)
        with at(0.4, hand * 0.26, z + 0.81, roll=90):
            cyl(0, 0, -0.04, 0.13, 0.1, "#20252b", sides=24)
        fin(3.1, z - 0.12, 1.0, 0.66, 0.5, 0.42, red, hand * 0.86, hand * 3, 0.06)
        panel([(0.36, 0.6), (0.84, 0.6), (0.93, 0.98), (0.52, 0.98)], hand * 0.86 - 0.036, 0.072, white, 0.01, x=3.1,
              z=z - 0.1)
        puff(1.95, hand * 0.66, z - 0.34, 1.0, 0.34, 0.3, red, 0.6, 0.7, 32)
        gear(2.0, hand * 0.7, z - 0.34, 0.17)
        gear(0.62, hand * 0.3, z - 0.4, 0.13)
    prism([(0, -0.86), (0.5, -0.86), (0.5, 0.86), (0, 0.86)], z + 0.16, 0.06, red, 0.02, x=3.05)
    cyl(1.5, 0, z + 0.6, 0.2, 0.4, red, 0.1, sides=24)
    cyl(1.5, 0, z + 0.9, 0.07, 0.9, SILVER, sides=16)
    rotor(1.5, z + 1.2, 2.05, 3, start=20, tips="#f3f1ea")
    rotor(1.5, z + 1.68, 2.05, 3, start=80, tips="#f3f1ea")


@parked()
def air_heli_black():
    """The black helicopter, on wheels and without a word."""
    chopper("#1b1e24", "#3a424c", skids=False, glass="#0d1116 glass", blades=5, ducted=True, long=1.1)


@parked()
def air_heli_navy():
    """A navy helicopter for many guests: a rotor at either end of a long cabin."""
    z, navy, pin = 0.9, "#1f3568 lacquer", "#dfe5ea lacquer"
    hull = Skin([(0.0, z - 0.2), (0.0, z - 0.08), (0.3, z + 0.24), (0.62, z + 0.74), (0.9, z + 0.94), (1.4, z + 0.86),
                 (1.9, z + 0.56), (3.3, z + 0.56), (3.7, z + 1.0), (4.0, z + 1.46), (4.6, z + 1.46), (4.9, z + 0.7),
                 (4.9, z + 0.3)],
                [(0.0, 0.24), (0.2, 0.5), (0.7, 0.62), (3.8, 0.62), (4.6, 0.44), (4.9, 0.26)], navy,
                [(0.0, z - 0.22), (0.4, z - 0.5), (3.6, z - 0.5), (4.9, z + 0.24)], 0.5, (3.4, 2.6), 0.0, 1.0, 0.32,
                rows=110, cols=32)
    h = 0.5 ** 0.5
    for hand in (-1, 1):
        hull.patch("screen", pebble([(hand * 0.04, (0.2 + z + 0.16) * h), (hand * 0.4, (0.26 + z + 0.16) * h),
                                     (hand * 0.36, (0.6 + z + 0.64) * h), (hand * 0.04, (0.6 + z + 0.66) * h)], 0.06),
                   GLASS, 0.01)
    hull.patch("side", pebble([(0.34, z - 0.08), (0.84, z - 0.08),
               (0.84, z + 0.36), (0.58, z + 0.36)], 0.07), GLASS, 0.01)
    for i in range(5):
        hull.patch("side", disc(0.13, 24, 1.42 + 0.44 * i, z + 0.14), pin, 0.008)
        hull.patch("side", disc(0.1, 24, 1.42 + 0.44 * i, z + 0.14), GLASS, 0.016)
    hull.line("side", [(0.9, z + 0.36), (3.8, z + 0.36)], 0.022, pin, 0.006)
    hull.line("side", [(0.9, z - 0.06), (4.7, z - 0.02)], 0.022, pin, 0.006)
    for hand in (-1, 1):
        puff(3.95, hand * 0.6, z + 0.72, 1.1, 0.36, 0.38, navy, 0.7, 0.7, 32)
        with at(3.42, hand * 0.6, z + 0.72, roll=90):
            cyl(0, 0, -0.02, 0.13, 0.08, "#c9d0d6 metal", sides=24)
            cyl(0, 0, -0.04, 0.09, 0.06, "#20252b", sides=20)
        puff(3.2, hand * 0.62, z - 0.42, 1.9, 0.36, 0.34, navy, 0.6, 0.7, 32)
        gear(3.5, hand * 0.68, z - 0.4, 0.17, True)
        gear(0.95, hand * 0.36, z - 0.42, 0.14)
    rotor(0.95, z + 1.26, 1.85, 3, start=35, tips="#dfe5ea")
    rotor(4.3, z + 1.78, 1.85, 3, start=95, tips="#dfe5ea")


@parked()
def air_heli_twin():
    """A twin-engined helicopter in orange and white, for any weather."""
    chopper("#ee6a14", "#f3f1ea", long=1.3, skids=False, twin=True, blades=5, tips="#f0c419")
