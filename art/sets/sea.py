"""Everything that floats, or sinks on purpose, in the founder's dock. All bows look left."""
import math

from boats import (BLACK, CHROME, GLASS, TEAK, Hull, brim, couch, engines, house, mast, outboard, sail, seat, spar,
                   sphere)
from cars import parked
from forms import at, ball, box, curve, cyl, lathe, panel, prism, puff, ring, tube
from parts import DARK, GOLD, ORANGE, SILVER, WHITE
from skins import Skin, pebble, windscreen
from stage import frame_piece

FOLDER = "luxuries_modern"
CREAM, NAVY = "#efe3cc", "#17305a"


def frame(key):
    frame_piece(512, 30, 45)


# Water scooters


def _scooter(paint, trim, leather):
    with parked():
        hull = Hull(3.0, 1.16, 0.5, f"{paint} lacquer", 0.35, 0.25, 0.25, 0.5, 0.9, rail=f"{trim} lacquer")
        hull.band(0.45, 0.7, f"{trim} lacquer", 0.5, 2.6)
        Skin([(0.25, 0.5), (0.35, 0.66), (0.9, 0.98), (1.3, 1.02), (1.5, 0.84), (2.6, 0.82), (2.75, 0.6)],
             [(0.2, 0.16), (0.7, 0.34), (1.2, 0.34), (1.6, 0.2), (2.75, 0.2)], f"{paint} lacquer", 0.5, 0.5, (3, 2.4))
        puff(2.0, 0, 0.86, 1.25, 0.42, 0.26, leather, 0.5, 0.5)
        puff(2.5, 0, 0.96, 0.34, 0.42, 0.26, leather, 0.5, 0.5)
        tube(curve([(1.38, -0.46, 1.16), (1.2, -0.2, 1.2), (1.16, 0, 1.17), (1.2, 0.2, 1.2), (1.38, 0.46, 1.16)], 5),
             0.035, DARK)
        for y in (-0.42, 0.42):
            tube([(1.34, y * 0.85, 1.17), (1.42, y * 1.15, 1.155)], 0.055, BLACK)
        windscreen(0.82, 0.98, 0.26, 0.2, 0.24, None, "#20303d glass")
        for hand in (-1, 1):
            with at(0.62, hand * 0.18, 0.8, roll=-40):
                puff(0, 0, 0, 0.16, 0.12, 0.06, "#fff0c4 enamel", 0.8, 0.8, 16)


def sea_jet_blue():
    """A blue water scooter."""
    _scooter("#1f6fd0", "#f1f3f4", "#2b3440")


def sea_jet_red():
    """A red water scooter with a white line."""
    _scooter("#cf1d22", "#f4f0e8", "#23262b")


def sea_jet_dark():
    """A black water scooter with a copper line."""
    _scooter("#1c2026", "#c0703a", "#5a2f1c")


def sea_jet_lime():
    """A lime water scooter."""
    _scooter("#9bcf1c", "#23262b", "#23262b")


# Small boats


def _runabout(paint, plank, leather, stern=0.8, second=True):
    """A lake boat of varnished wood."""
    with parked():
        hull = Hull(5.2, 1.7, 0.72, f"{paint} lacquer", 0.45, 0.22, 0.3, 0.5, stern, sharp=0.8)
        hull.deck(0.0, 5.2, 0.05, f"{plank} lacquer")
        hull.planks(0.15, 5.15, 0.08, "#f0dcae", 11)
        hull.gunwale(CHROME, 0.024)
        hull.waterline("#f4f0e6")
        hull.well(1.95, 3.35, 0.22, "#5a3520", f"{paint} lacquer")
        for x in (2.62, 3.2):
            couch(x, 0.7, 1.06, leather)
        if second:
            hull.well(3.95, 4.75, 0.24, "#5a3520", f"{paint} lacquer")
            couch(4.6, 0.7, 1.06, leather)
        else:  # the engine's lid, with chrome vents
            hull.patch("top", pebble([(3.7, -0.42), (4.7, -0.3), (4.7, 0.3), (3.7, 0.42)], 0.12), f"{paint} lacquer",
                       0.05)
            for y in (-0.2, 0.0, 0.2):
                puff(4.1, y, 0.82, 0.5, 0.07, 0.1, CHROME, 0.8, 0.8, 16)
        windscreen(1.8, 0.78, 0.62, 0.3, 0.3)
        with at(2.22, -0.3, 0.98, roll=-62):
            ring(0, 0, 0, 0.16, 0.02, "#f4f0e6")
        for x in (0.5, 1.2):
            puff(x, 0, hull.z(x) + 0.03, 0.2, 0.06, 0.08, CHROME, 0.8, 0.8, 16)
        tube([(5.05, 0, 0.74), (5.2, 0, 1.2)], 0.018, CHROME)
        panel([(5.2, 0.96), (5.55, 1.0), (5.55, 1.2), (5.2, 1.2)], -0.01, 0.02, "#c9262c", 0.004)


def sea_runabout_wood():
    """The mahogany runabout, twenty coats deep."""
    _runabout("#6f2f16", "#a55425", "#f1ead8")


def sea_runabout_red():
    """A cherry-red runabout under a pale deck."""
    _runabout("#b3121f", "#d9a15c", "#f7f3ea", 0.42, False)


def _speedboat(paint, deck, leather, trim, long=5.4, stripe=True, bow_seats=False, count=1, tower=False, engine=BLACK):
    """An open motorboat."""
    hull = Hull(long, 1.9, 0.8, f"{paint} lacquer", 0.75, 0.32, 0.35, 0.5, 0.92, rail=SILVER)
    hull.deck(0.0, long, 0.08, deck)
    if stripe:
        hull.band(0.52, 0.72, f"{trim} lacquer", 0.3)
    hull.waterline(DARK)
    hull.well(2.3, long - 0.45, 0.2, "#d8c6a4", leather)
    if bow_seats:
        hull.well(0.75, 1.75, 0.2, "#d8c6a4", leather)
        for hand in (-1, 1):
            puff(1.32, hand * 0.42, hull.z(1.4) + 0.06, 0.85, 0.3, 0.2, leather, 0.4, 0.4, 24)
    for y in (-0.42, 0.42):
        seat(3.05, y, 0.78, 0.52, leather)
    couch(long - 0.65, 0.78, 1.4, leather)
    windscreen(2.05, hull.z(2.05) - 0.02, 0.84, 0.36, 0.34, paint="#5d8196 glass")
    with at(2.55, -0.42, 1.04, roll=-60):
        ring(0, 0, 0, 0.16, 0.022, DARK)
    if tower:
        for hand in (-1, 1):
            tube(curve([(2.3, hand * 0.86, 0.82), (2.6, hand * 0.8, 1.5), (3.1, hand * 0.62, 1.78)], 5), 0.045, DARK)
        tube([(3.1, -0.62, 1.78), (3.1, 0.62, 1.78)], 0.05, DARK)
        for y, tint in ((-0.78, ORANGE), (0.8, "#2f7fd6")):
            with at(2.72, y, 1.5, roll=8):
                puff(0, 0, 0, 1.15, 0.05, 0.3, tint, 1, 1, 24)
    if count:
        engines(hull, count, engine)
    return hull


@parked()
def speedboat():
    """A white speedboat with red flashes."""
    _speedboat("#eef0ef", "#f6f3ec", "#c9262c", "#c9262c")


@parked()
def sea_speed_black():
    """A black speedboat with a gold line."""
    hull = _speedboat("#171a1f", "#23282f gloss", "#8a4a26", "#c9962c", 5.6, count=2)
    hull.gunwale(GOLD, 0.03, 0.01)


@parked()
def sea_bowrider():
    """A turquoise bowrider with seats before the windscreen."""
    _speedboat("#1f9fae", "#f6f3ec", CREAM, "#f6f3ec", bow_seats=True, engine=f"{WHITE} lacquer")


@parked()
def sea_bowrider_gold():
    """The same pleasure in gold."""
    _speedboat("#c8962a metal"[:7], "#f4ead2", "#5a2f1c", "#6b2a1c", bow_seats=True, count=2, engine=GOLD)


@parked()
def sea_wake():
    """A wake boat with its tower and two boards."""
    _speedboat("#5a3aa8", "#f1f1f4", "#f1f1f4", "#f0c419", tower=True, count=0)


@parked()
def sea_dayboat():
    """A day boat in navy, with a teak deck and a table for lunch."""
    hull = Hull(5.4, 1.95, 0.9, f"{NAVY} lacquer", -0.1, 0.16, 0.2, 0.5, 0.95, deck=TEAK, rail=CREAM)
    hull.planks(0.2, 5.3, 0.12)
    hull.waterline("#b3161e")
    hull.well(1.2, 5.0, 0.22, "#d2a26e", CREAM)
    box(2.45, 0, 0.9, 0.62, 0.9, 0.5, "#f1ede2", 0.1)
    windscreen(2.1, 1.36, 0.44, 0.26, 0.16)
    seat(3.2, 0, 0.92, 1.0, CREAM)
    box(4.0, 0, 0.92, 0.5, 0.6, 0.3, TEAK, 0.04)
    couch(4.75, 0.9, 1.4, CREAM)
    puff(1.6, 0, 0.98, 0.75, 1.0, 0.16, CREAM, 0.4, 0.4)


@parked()
def sea_rib():
    """A rigid inflatable: two grey tubes, an orange line and much engine."""
    hull = Hull(4.9, 1.6, 0.5, "#39424c lacquer", 0.6, 0.3, 0.5, 0.5, 0.96, deck="#b8bfc4")
    way = [(x, hull.edge(x), hull.z(x) + 0.05) for x in hull.x[::3]]
    for hand in (-1, 1):
        tube([(x, hand * y, z) for x, y, z in way] + [(5.2, hand * way[-1][1], way[-1][2])], 0.22, "#59636d gloss",
             sides=18)
        tube([(x, hand * (y + 0.2), z + 0.04) for x, y, z in way], 0.035, "#ee7a1e", sides=8)
    box(2.6, 0, 0.52, 0.5, 0.6, 0.72, "#e9edef", 0.08)
    windscreen(2.36, 1.2, 0.3, 0.24, 0.14)
    for x in (3.2, 3.85):
        puff(x, 0, 0.82, 0.5, 0.42, 0.46, "#ee7a1e", 0.4, 0.4, 28)
    for hand in (-1, 1):
        tube(curve([(4.5, hand * 0.5, 0.5), (4.55, hand * 0.5, 1.5), (4.7, 0, 1.62)], 5), 0.04, SILVER)
    engines(hull, 2)


def _console(paint, top, trim, count, cushions=CREAM, long=5.6, lights=None):
    """A fishing boat steered from its middle, under a hard top."""
    with parked():
        hull = Hull(long, 1.9, 0.86, f"{paint} lacquer", 0.7, 0.34, 0.45, 0.52, 0.93, rail=SILVER, deck="#eef0ee")
        hull.waterline(trim)
        hull.band(0.7, 0.8, f"{trim} lacquer", 0.3)
        hull.well(0.8, long - 0.4, 0.18, "#dfe3e2", WHITE)
        puff(1.45, 0, hull.z(1.5) + 0.05, 1.0, 0.8, 0.2, cushions, 0.4, 0.4)
        box(2.65, 0, 0.86, 0.62, 0.84, 0.72, "#f4f3ee", 0.1)
        windscreen(2.32, 1.55, 0.42, 0.36, 0.14)
        seat(3.4, 0, 1.0, 0.9, cushions)
        for x in (2.45, 3.6):
            for y in (-0.48, 0.48):
                tube([(x, y, 0.88), (x + 0.05, y * 0.94, 2.12)], 0.032, SILVER)
        brim(2.1, 3.95, 0.64, 2.1, f"{top} lacquer", 0.3, 0.08)
        for i in range(5):
            tube([(3.86, -0.5 + 0.25 * i, 2.12), (4.02, -0.5 + 0.25 * i, 2.62)], 0.018, DARK)
        if lights:
            box(2.12, 0, 2.02, 0.08, 0.9, 0.08, lights, 0.02)
            hull.gunwale(lights, 0.02, -0.16, 0.2)
        engines(hull, count, f"{top} lacquer", 0.92)


def sea_console_azure():
    """An azure centre console."""
    _console("#35a9dc", "#f4f6f6", "#f4f6f6", 2)


def sea_console_night():
    """A midnight centre console with its lights on."""
    _console("#17203c", "#232c4a", "#4a63b8", 2, "#8f9bc4", lights="#7fe0f2 glow")


def sea_console_off():
    """An offshore console with four engines."""
    _console("#e9ecec", "#d8391f", "#d8391f", 4, "#3a4149", 6.2)


def _racer(paint, trim, second):
    """An offshore racer: two blades and two canopies."""
    with parked():
        for hand in (-1, 1):
            with at(0, hand * 0.55, 0):
                hull = Hull(6.4, 0.66, 0.62, f"{paint} lacquer", 1.1, 0.2, 0.15, 0.55, 0.96)
                hull.band(0.4, 0.66, f"{trim} lacquer", 0.8)
        deck = Skin([(1.15, 0.5), (1.3, 0.66), (2.2, 0.82), (5.2, 0.86), (6.3, 0.7), (6.4, 0.5)],
                    [(1.1, 0.5), (2.0, 0.72), (5.2, 0.84), (6.4, 0.8)], f"{paint} lacquer", 0.42, 0.5, (6, 5))
        deck.patch("top", [(1.5, -0.12), (6.2, -0.2), (6.2, 0.2), (1.5, 0.12)], f"{trim} lacquer", 0.01)
        for hand in (-1, 1):
            deck.patch("top", [(2.0, hand * 0.42), (6.2, hand * 0.52), (6.2, hand * 0.62), (2.0, hand * 0.5)],
                       f"{second} lacquer", 0.01)
            with at(0, hand * 0.36, 0):
                Skin([(2.7, 0.76), (3.2, 1.14), (3.7, 1.18), (4.7, 0.82)], [(2.6, 0.18), (3.4, 0.25), (4.7, 0.1)],
                     "#1d2c3b glass", 0.74,
                     0.4, (2.6, 2.2))
            panel([(5.5, 0.7), (6.3, 0.7), (6.5, 1.5), (6.05, 1.5)], hand * 0.74 - 0.03, 0.06, f"{trim} lacquer", 0.02)
        with at(6.25, 0, 1.46, roll=-5):
            panel([(-0.28, 0), (-0.2, 0.05), (0.28, 0.07), (0.28, 0.03)], -0.86, 1.72, f"{second} lacquer", 0.012)


def sea_racer_red():
    """The red offshore racer."""
    _racer("#c8161d", "#f4f1ea", "#1b1f25")


def sea_racer_white():
    """The white offshore racer, with blue and orange."""
    _racer("#eef0f0", "#1c4fa8", "#f07a16")


@parked()
def sea_sportfish():
    """A sport fisher with a high bridge, outriggers and a fighting chair."""
    hull = Hull(6.6, 2.2, 1.0, "#eef0ee lacquer", 0.9, 0.38, 0.55, 0.5, 0.9, deck="#f3f1ea", rail=SILVER)
    hull.waterline("#1c4f8f")
    hull.band(0.72, 0.84, "#1c4f8f lacquer", 0.3)
    hull.deck(4.9, 6.5, 0.14, TEAK, 0.02)
    house(2.2, 4.85, 0.84, 1.05, 0.82, roof=WHITE, nose=0.7)
    house(2.95, 4.5, 0.66, 1.9, 0.34, band=(0.5, 0.9), nose=0.4)
    for x in (3.3, 4.4):
        for y in (-0.56, 0.56):
            tube([(x, y, 2.2), (x, y, 2.85)], 0.03, SILVER)
    brim(3.0, 4.75, 0.68, 2.82, WHITE, 0.3)
    for hand in (-1, 1):
        tube([(3.6, hand * 0.85, 1.9), (5.6, hand * 1.2, 4.3)], 0.022, SILVER)
        for i in range(2):
            tube([(4.5, hand * 0.5, 2.4), (4.85 + 0.1 * i, hand * 0.62, 3.2)], 0.014, DARK)
    hull.stanchions(0.3, 2.4, 0.08, 0.24)
    cyl(5.6, 0, 1.0, 0.05, 0.3, SILVER, sides=12)
    seat(5.6, 0, 1.26, 0.5, "#f4f1ea")
    mast(4.0, 2.86, 0.4, domes=1)


@parked()
def sea_pontoon():
    """A party pontoon: two tubes, four sofas and an awning."""
    for y in (-0.78, 0.78):
        with at(0.15, y, 0.2, roll=90):
            lathe(0, 0, 0, [(0, 0), (0.12, 0.05), (0.27, 0.45), (0.27, 5.2), (0.2, 5.3), (0, 5.32)], "#c3cad0 metal",
                  32)
    box(3.0, 0, 0.46, 5.2, 2.1, 0.12, "#e9e4da", 0.04)
    box(3.0, 0, 0.57, 5.0, 1.9, 0.04, "#c79a66", 0.01)
    for hand in (-1, 1):
        for i in range(3):
            box(1.35 + 1.55 * i, hand * 1.0, 0.66, 1.4, 0.05, 0.52, "#8f2430 lacquer", 0.02)
        tube([(0.6, hand * 1.0, 1.24), (5.3, hand * 1.0, 1.24)], 0.03, SILVER)
        puff(1.4, hand * 0.68, 0.78, 1.3, 0.5, 0.36, CREAM, 0.35, 0.35)
        puff(4.3, hand * 0.68, 0.78, 1.5, 0.5, 0.36, CREAM, 0.35, 0.35)
    box(2.85, -0.35, 0.6, 0.4, 0.6, 0.62, "#f4f3ee", 0.08)
    cyl(2.0, 0.1, 0.6, 0.05, 0.4, SILVER, sides=10)
    cyl(2.0, 0.1, 0.98, 0.3, 0.05, TEAK, sides=24)
    for x in (2.5, 5.0):
        for y in (-0.95, 0.95):
            tube([(x, y, 1.2), (x, y * 0.95, 2.2)], 0.03, SILVER)
    for i in range(7):
        box(2.42 + 0.44 * i, 0, 2.2 + 0.05 * math.sin(math.pi * (i + 0.5) / 7), 0.45, 2.05, 0.06,
            ("#8f2430", "#f4f1ea")[i % 2], 0.02)
    outboard(5.75, 0, 0.6)


# Under water


def _submersible(paint, trim, s=1.0, arms=True, pods=2):
    """A clear sphere between its tanks."""
    with parked():
        sphere(1.35, 0, 1.1, 0.92)
        for hand in (-1, 1):
            with at(0.7, hand * 0.98, 0.52, roll=90):
                lathe(0, 0, 0, [(0, 0), (0.16, 0.03), (0.32, 0.3), (0.34, 0.7), (0.33, 2.2 * s), (0.2, 2.75 * s),
                                (0, 2.85 * s)], f"{paint} lacquer", 32)
                lathe(0, 0, 0.95, [(0.33, 0), (0.36, 0.02), (0.36, 0.18), (0.33, 0.2)], f"{trim} lacquer", 32)
            if pods > 1:
                with at(2.2, hand * 0.78, 1.5, roll=90):
                    lathe(0, 0, 0, [(0, 0), (0.14, 0.04), (0.2, 0.2), (0.18, 0.8), (0, 1.0)], f"{trim} lacquer", 24)
            for x in (1.0, 2.2):
                tube([(x, hand * 0.9, 0.2), (x, hand * 0.9, 0.04)], 0.05, DARK)
            tube([(0.6, hand * 0.95, 0.06), (3.0 * s, hand * 0.95, 0.06)], 0.05, DARK)
            with at(0.62, hand * 0.75, 1.62, roll=-90):
                lathe(0, 0, 0, [(0, -0.14), (0.09, -0.1), (0.11, 0.0), (0.09, 0.02)], DARK, 18)
                lathe(0, 0, 0.0, [(0.085, 0), (0.0, 0.03)], "#fff0c4 glow", 16)
            if arms:
                tube(curve([(0.8, hand * 0.66, 0.36), (0.3, hand * 0.6, 0.5), (0.0, hand * 0.4, 0.3)], 5), 0.045,
                     SILVER)
                ball(0.0, hand * 0.4, 0.3, 0.08, DARK, sides=12)
        Skin([(1.75, 0.5), (1.85, 1.9), (2.2, 2.0), (2.9, 1.6), (3.3 * s, 0.9), (3.35 * s, 0.5)],
             [(1.7, 0.62), (2.4, 0.62), (3.35 * s, 0.24)],
             f"{paint} lacquer", 0.42, 0.5, (4, 3))
        cyl(1.6, 0, 1.95, 0.3, 0.2, f"{trim} lacquer", sides=28)
        ring(1.6, 0, 2.16, 0.26, 0.03, CHROME)
        with at(3.38 * s, 0, 0.85, turn=90):
            ring(0, 0, 0, 0.32, 0.06, f"{trim} lacquer", True)


def sea_sub_small():
    """A pocket submersible in red, for two who know each other well."""
    _submersible("#c9301f", "#f4f1ea", 0.84, False, 1)


def sea_sub_white():
    """The white submersible."""
    _submersible("#eceff0", "#2f7fb8")


def sea_sub_orange():
    """The orange submersible."""
    _submersible("#f07a16", "#23282f")


def sea_sub_yellow():
    """A yellow deep-reef submersible with heavy tanks."""
    _submersible("#f2bd16", "#1f6f78", 1.14)


@parked()
def sea_submarine():
    """A private submarine in slate and teal, with a glass gallery along its side."""
    hull = Skin([(0.0, 0.5), (0.05, 0.7), (0.6, 1.02), (1.6, 1.12), (5.4, 1.1), (6.6, 0.86), (7.2, 0.62), (7.2, 0.5)],
                [(0, 0.12), (0.25, 0.42), (0.9, 0.66), (1.8, 0.72), (5.2, 0.7), (7.2, 0.12)], "#3f5564 lacquer",
                [(0, 0.45), (0.8, 0.05), (5.6, 0.05), (7.2, 0.45)], 0.5, (2.3, 2.3), 0, 1.0, 0)
    for i in range(7):
        hull.patch("side", [(1.5 + 0.5 * i + 0.17 * math.cos(a),
                             0.66 + 0.17 * math.sin(a)) for a in [k * math.pi / 9 for k in range(18)]],
                   "#ffe2a0 glow", 0.012)
        hull.line("side", [(1.5 + 0.5 * i + 0.18 * math.cos(a),
                            0.66 + 0.18 * math.sin(a)) for a in [k * math.pi / 9 for k in range(18)]],
                  0.022, CHROME, 0.012, closed=True)
    hull.line("side", [(0.4, 0.34), (6.4, 0.34)], 0.035, "#2fa5a0 lacquer", 0.005)
    tower = Skin([(2.9, 1.0), (3.0, 1.72), (3.2, 1.8), (4.2, 1.78), (4.5, 1.0)], [(2.8, 0.1), (3.2, 0.26), (4.0, 0.24),
                                                                                  (4.5, 0.06)],
                 "#3f5564 lacquer", 0.95, 0.5, (3, 3))
    tower.patch("side", pebble([(3.12, 1.46), (3.9, 1.46), (3.9, 1.64), (3.16, 1.64)], 0.05), GLASS)
    prism([(3.2, -0.9), (3.75, -0.9), (3.75, 0.9), (3.2, 0.9)], 1.36, 0.06, "#2fa5a0 lacquer", 0.02)
    for x, h in ((3.7, 2.5), (3.95, 2.25)):
        tube([(x, 0, 1.7), (x, 0, h)], 0.03, SILVER)
    box(3.66, 0, 2.46, 0.16, 0.1, 0.1, DARK, 0.02)
    panel([(6.3, 0.6), (7.2, 0.6), (7.3, 1.5), (6.95, 1.5)], -0.04, 0.08, "#2fa5a0 lacquer", 0.02)
    prism([(6.4, -0.9), (7.1, -0.9), (7.1, 0.9), (6.4, 0.9)], 0.54, 0.07, "#2fa5a0 lacquer", 0.02)
    brim(1.0, 5.9, 0.34, 1.08, "#2c3d49", 0.5, 0.04)


# Under sail


@parked()
def sea_sail_dark():
    """A black sloop with black sails and one red line."""
    hull = Hull(6.2, 1.6, 0.72, "#16191e lacquer", -0.05, 0.12, 0.16, 0.55, 0.82, deck=TEAK, rail="#2b3038")
    hull.planks(0.2, 6.1, 0.14)
    hull.waterline("#c9262c")
    house(2.2, 3.9, 0.42, 0.72, 0.24, "#23282f lacquer", nose=0.6)
    hull.well(4.2, 5.7, 0.3, "#8a5f38", "#23282f")
    for y in (-0.3, 0.3):
        with at(5.2, y, 1.0, roll=-80):
            ring(0, 0, 0, 0.2, 0.02, CHROME)
    spar((2.55, 0, 0.7), (2.62, 0, 6.6), 0.05, "#23282f")
    spar((2.6, 0, 1.25), (5.5, -0.1, 1.2), 0.045, "#23282f")
    sail((5.4, 1.32), (2.72, 6.5), (2.72, 1.32), "#2a2f37")
    sail((2.4, 1.15), (2.5, 5.9), (0.12, 0.9), "#343a44", 0.3)
    spar((0.08, 0, 0.85), (2.6, 0, 6.4), 0.014, SILVER)
    spar((6.1, 0, 0.75), (2.64, 0, 6.55), 0.012, SILVER)
    for hand in (-1, 1):
        spar((2.7, hand * 0.72, 0.76), (2.62, 0, 5.2), 0.012, SILVER)


@parked()
def sea_schooner():
    """The schooner of 1911: two masts, cream sails, a green hull and a long bowsprit."""
    hull = Hull(6.4, 1.5, 0.74, "#1f4a3a lacquer", 0.7, 0.2, 0.4, 0.5, 0.66, deck=TEAK, rail="#f1e7cf")
    hull.planks(0.3, 6.3, 0.12)
    hull.waterline("#a8352a")
    hull.band(0.8, 0.9, GOLD, 0.4)
    spar((-1.1, 0, 1.3), (0.6, 0, 0.98), 0.05, "#a5713f")
    for x, y, w in ((2.3, 0, 0.7), (4.6, 0, 0.9)):
        box(x, y, 0.72, w, 0.62, 0.26, "#b9783f lacquer", 0.05)
        box(x, y, 0.97, w - 0.12, 0.5, 0.03, GLASS, 0.01)
    for x, h, boom in ((1.95, 4.9, 1.55), (3.75, 5.4, 2.4)):
        spar((x, 0, 0.7), (x + 0.12, 0, h), 0.055, "#a5713f")
        spar((x + 0.05, 0, 1.3), (x + boom, -0.12, 1.3), 0.04, "#a5713f")
        spar((x + 0.08, 0, h - 1.35), (x + boom * 0.74, -0.1, h - 0.55), 0.035, "#a5713f")
        sail((x + boom - 0.05, 1.36), (x + boom * 0.7, h - 0.62), (x + 0.1, 1.36), "#f3e8cf", 0.26)
        sail((x + boom * 0.7, h - 0.62), (x + 0.14, h - 1.38), (x + 0.1, 1.36), "#f3e8cf", 0.2)
        sail((x + boom * 0.6, h - 0.66), (x + 0.14, h - 0.06), (x + 0.14, h - 1.25), "#ecdfc2", 0.14)
    sail((1.75, 1.15), (1.95, 4.3), (-0.95, 1.28), "#f6eedb", 0.3)
    sail((1.0, 1.2), (1.5, 3.9), (-0.2, 1.2), "#ecdfc2", 0.22)
    for a, b in (((-1.05, 0, 1.3), (2.05, 0, 4.85)), ((2.07, 0, 4.85), (3.87, 0, 5.3)), ((6.3, 0, 0.8),
                                                                                         (3.87, 0, 5.35))):
        spar(a, b, 0.012, "#8a6a45")


@parked()
def sea_cat():
    """A sailing catamaran in white and sea green."""
    for hand in (-1, 1):
        with at(0, hand * 1.15, 0):
            hull = Hull(6.2, 0.74, 0.86, "#eef1f0 lacquer", -0.08, 0.1, 0.12, 0.5, 0.9, deck="#e3e6e4")
            hull.waterline("#1f9c94")
            hull.band(0.55, 0.72, GLASS, 1.6, 4.6)
    brim(2.0, 6.0, 1.25, 0.74, "#f4f5f3", 0.5, 0.14)
    for i in range(9):
        tube([(0.75 + 0.14 * i, -0.9, 0.83), (0.75 + 0.14 * i, 0.9, 0.83)], 0.012, "#c3cad0")
        tube([(0.7, -0.9 + 0.22 * i, 0.83), (2.05, -0.9 + 0.22 * i, 0.83)], 0.012, "#c3cad0")
    spar((0.7, -1.05, 0.86), (0.7, 1.05, 0.86), 0.05)
    house(2.1, 4.7, 1.02, 0.86, 0.62, "#f4f5f3", roof="#f4f5f3", nose=0.7)
    for y in (-0.8, 0.8):
        tube([(5.7, y, 0.86), (5.7, y, 1.52)], 0.035, SILVER)
    brim(4.3, 5.95, 1.0, 1.5, "#f4f5f3", 0.2)
    couch(5.55, 0.88, 1.5, "#2fa89f")
    spar((2.85, 0, 1.4), (2.95, 0, 6.7), 0.055, "#d9dde0")
    spar((2.9, 0, 1.95), (5.7, -0.1, 1.95), 0.05, "#d9dde0")
    sail((5.6, 2.05), (3.3, 6.6), (3.02, 2.05), "#f7f8f6", 0.28)
    sail((2.7, 1.6), (2.85, 6.0), (0.74, 1.0), "#7fcfc4", 0.3)
    spar((0.7, 0, 0.9), (2.94, 0, 6.4), 0.013, SILVER)
