"""The large yachts of the founder's dock, each from another yard."""
from boats import GLASS, TEAK, Hull, couch, helipad, house, mast, tender
from cars import parked
from forms import at, box, cyl, lathe, panel, puff, tube
from parts import DARK, GOLD, ORANGE, SILVER, WHITE
from skins import pebble
from stage import frame_piece

FOLDER = "luxuries_modern"


def frame(key):
    frame_piece(512, 30, 45)


def _yacht(paint, foot, tiers, long=7.6, beam=1.75, high=0.8, rake=1.0, sheer=0.45, upper=WHITE, glass=GLASS, windows=9,
           deck=TEAK,
           band=None, sharp=1.0, domes=2, arch=None):
    """A hull with its decks. `tiers` are (from, to, half width, height) from the lowest deckhouse up."""
    hull = Hull(long, beam, high, f"{paint} lacquer", rake, 0.26, sheer, 0.45, 0.86, deck=deck, rail=upper, sharp=sharp)
    hull.waterline(foot)
    if band:
        hull.band(0.8, 0.9, band, 0.4)
    x0, x1 = 0.24 * long, 0.86 * long
    for i in range(windows):
        x = x0 + (x1 - x0) * i / max(1, windows - 1)
        hull.patch("side", pebble([(x - 0.13, 0.44 * high), (x + 0.13, 0.44 * high), (x + 0.13, 0.62 * high),
                                   (x - 0.13, 0.62 * high)], 0.04),
                   glass, 0.01)
    hull.stanchions(0.35, tiers[0][0] + 0.2, 0.07, 0.16, count=7)
    z = high + 0.02
    for a, b, half, h in tiers:
        house(a, b, half, z, h, upper, glass, nose=0.9 if half > 0.5 else 0.6, roof=upper)
        z += h + 0.03
    top = tiers[-1]
    mast((top[0] + top[1]) / 2, z, arch or 0.6, upper, domes)
    return hull, z


def _terrace(x, z, paint="#efe3cc", w=0.9):
    """Cushions on an open deck."""
    couch(x, z, w, paint, 0.14)
    cyl(x - 0.42, 0, z, 0.15, 0.14, TEAK, sides=20)


def _pool(x, z, w=0.9, d=0.5):
    box(x, 0, z, w + 0.1, d + 0.12, 0.06, "#f4f1ea", 0.03)
    box(x, 0, z + 0.03, w, d, 0.045, "#3cc0de gloss", 0.02)


@parked()
def yacht():
    """The first yacht: white, with a navy hull and a tender of its own."""
    hull, z = _yacht("#1d3a66", "#b3161e", ((2.3, 6.1, 0.7, 0.44), (3.0, 5.4, 0.56, 0.38)), 7.0, 1.7, 0.74, windows=6)
    _terrace(6.5, 0.78)
    tender(1.1, 0, hull.z(1.5) + 0.04, 0.27)


@parked()
def megayacht():
    """The megayacht, teal under white: five decks, two helipads and a tennis court."""
    hull, z = _yacht("#0f6470", "#c9962c", ((2.2, 7.4, 0.86, 0.4), (2.7, 6.9, 0.78, 0.36), (3.2, 6.2, 0.66, 0.34),
                                            (3.7, 5.5, 0.52, 0.3)),
                     9.0, 2.05, 0.92, 1.2, windows=13, band=GOLD, domes=4, arch=0.7)
    helipad(1.35, hull.z(1.5), 0.52)
    helipad(8.35, hull.z(8.4), 0.5, "#3f6f58")
    box(6.55, 0, 1.78, 0.66, 1.0, 0.04, "#4f9d6a", 0.01)
    box(6.55, 0, 1.82, 0.56, 0.86, 0.012, "#7fc07f", 0.005)
    box(6.55, 0, 1.82, 0.03, 0.94, 0.12, WHITE, 0.005)


@parked()
def sea_yacht_70():
    """Seventy metres in champagne, with a cinema under the dark glass."""
    hull, z = _yacht("#d8c49a", "#5a3a22", ((2.1, 6.3, 0.72, 0.44), (2.9, 5.6, 0.6, 0.4)), 7.4, 1.75, 0.8, 0.6,
                     upper="#f4ecd9", windows=7)
    _terrace(6.75, 0.84, "#8a4a2c")
    _pool(1.5, hull.z(1.6) - 0.02, 0.55, 0.4)


@parked()
def sea_yacht_80():
    """Eighty metres in bottle green, of an older school, with a funnel."""
    hull, z = _yacht("#1f4a3a", "#a8352a", ((2.2, 6.2, 0.68, 0.42), (2.8, 5.4, 0.54, 0.36)), 7.9, 1.66, 0.8, 1.3, 0.5,
                     upper="#f6efdd", windows=8,
                     band=GOLD, domes=0, arch=0.9)
    with at(4.75, 0, z - 0.05, roll=12):
        cyl(0, 0, 0, 0.26, 0.62, "#e0b04a", edge=0.03, sides=28)
        cyl(0, 0, 0.5, 0.265, 0.14, DARK, edge=0.02, sides=28)
    for i in range(6):
        puff(6.55 + 0.15 * (i % 2), -0.5 + 0.2 * i, 0.9, 0.18, 0.12, 0.16, "#b9783f", 0.6, 0.6, 14)


@parked()
def sea_yacht_85():
    """Eighty-five metres in graphite, bow upright like a ship of war."""
    hull, z = _yacht("#3c444e", "#f07a16", ((1.9, 6.6, 0.74, 0.46), (2.6, 6.0, 0.6, 0.4), (3.3, 5.0, 0.46, 0.3)), 7.9,
                     1.78, 0.86, -0.25, 0.16,
                     upper="#59636e", glass="#11161c glass", windows=6, deck="#8a6a4a", domes=2)
    helipad(1.15, hull.z(1.2), 0.42, "#2b323a")


@parked()
def sea_yacht_90():
    """Ninety metres in aqua; its side folds down into a beach."""
    hull, z = _yacht("#35aeb4", "#f4f1ea", ((2.2, 6.8, 0.76, 0.44), (2.8, 6.1, 0.64, 0.38), (3.4, 5.2, 0.5, 0.32)), 8.3,
                     1.85, 0.88, 1.0, windows=5,
                     glass="#1c5a70 glass")
    box(7.1, -1.2, 0.14, 1.5, 0.7, 0.07, TEAK, 0.02)
    for x in (6.75, 7.4):
        puff(x, -1.25, 0.26, 0.3, 0.46, 0.1, "#f4f1ea", 0.5, 0.5, 18)
    cyl(7.08, -1.3, 0.2, 0.02, 0.62, SILVER, sides=8)
    lathe(7.08, -1.3, 0.74, [(0, 0.02), (0.34, 0), (0, 0.15)], ORANGE, 12)
    _pool(7.55, hull.z(7.5), 0.5, 0.62)


@parked()
def sea_yacht_95():
    """Ninety-five metres of explorer: ice-blue hull, bridge far forward, a crane and a helicopter deck."""
    hull, z = _yacht("#3d7fae", "#c9262c", ((1.7, 4.6, 0.8, 0.46), (1.85, 4.2, 0.74, 0.42), (2.1, 3.7, 0.62, 0.38)),
                     8.3, 1.9, 1.0, 0.5, 0.3,
                     windows=10, domes=3, arch=0.8)
    helipad(7.2, hull.z(7.2), 0.6)
    tender(5.0, -0.42, 1.06, 0.34)
    tender(5.0, 0.42, 1.06, 0.34, "#f0b90c")
    tube([(4.85, 0, 1.05), (4.85, 0, 1.75)], 0.07, "#f0b90c")
    tube([(4.85, 0, 1.72), (6.4, 0, 2.05)], 0.05, "#f0b90c")


@parked()
def sea_yacht_100():
    """A hundred metres in burgundy and cream, the last two of them a flagpole."""
    hull, z = _yacht("#5b1730", "#c9962c", ((2.2, 7.2, 0.8, 0.44), (2.8, 6.6, 0.7, 0.38), (3.4, 5.8, 0.56, 0.34)), 8.7,
                     1.9, 0.9, 1.3, upper="#f6ecd8",
                     windows=11, band=GOLD, arch=0.7)
    tube([(8.6, 0, 0.9), (9.15, 0, 1.95)], 0.03, GOLD)
    panel([(8.98, 1.5), (9.7, 1.44), (9.85, 1.88), (9.18, 1.92)], -0.012, 0.024, "#c9262c", 0.004)
    _terrace(7.75, 0.95, "#c46a5a", 1.1)


@parked()
def sea_yacht_110():
    """A hundred and ten metres in silver and black glass, drawn with one stroke."""
    hull, z = _yacht("#aeb8c0", "#1b1f25", ((1.9, 7.9, 0.86, 0.46), (2.5, 7.2, 0.74, 0.42), (3.2, 6.3, 0.6, 0.36),
                                            (3.9, 5.4, 0.46, 0.28)), 9.2, 2.0, 0.95,
                     -0.5, 0.1, upper="#d5dbe0", glass="#0f141a glass", windows=0, domes=2, arch=0.5)
    hull.band(0.42, 0.66, "#0f141a glass", 1.4, 8.2)
    helipad(1.25, hull.z(1.3), 0.46, "#2b323a")
    _pool(8.5, hull.z(8.5), 0.6, 0.8)
