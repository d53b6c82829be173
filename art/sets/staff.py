"""The people who work for a founder's household, each with the tools of the trade."""
import props
import things
from forms import at, ball, box, curve, cyl, panel, puff, ring, tube
from parts import CREAM, DARK, GOLD, NAVY, RED, SILVER, SLATE, WHITE, YELLOW
from people import (BRONZE, EBONY, FAIR, OLIVE, PALE, TAN, UMBER, bald, beard, blouse, bob, body, bun, buzz_cut,
                    glasses, head, long_hair, moustache, on_chest, suit)
from stage import backdrop, frame_view

FOLDER = "staff"


def frame(_key):
    frame_view(384, 384, (0, 0, -0.25), 5.0, 5, 10)


def _hand(x, z, skin, sleeve, y=-1.5, out=0.9):
    """A forearm that comes up from below, with its hand."""
    hand = 1 if x > 0 else -1
    tube(curve([(x + out * hand, y + 0.7, z - 1.5), (x + 0.5 * hand, y + 0.3, z - 0.7), (x, y + 0.05, z - 0.1)]), 0.27,
         sleeve, sides=18)
    ball(x, y, z, 0.29, skin, sides=20)


def _under_a_cap(paint):
    """Hair to the chin that leaves room for a cap."""
    buzz_cut(paint)
    for hand in (-1, 1):
        puff(0.84 * hand, 0.06, -0.28, 0.46, 1.0, 1.6, paint, 0.7, 0.8)


def driver():
    """A chauffeur at the wheel."""
    backdrop("#cfdcc0")
    head(FAIR, eye="#4f6f8a", brow="#6a4a32", smile=0.9)
    buzz_cut("#6a4a32")
    moustache("#6a4a32")
    props.peaked_cap("#31384a", DARK)
    suit("#31384a", tie="#7f2f38", skin=FAIR)
    with at(0, -1.7, -2.0, tilt=-14):
        ring(0, 0, 0, 1.15, 0.14, DARK, True)
        for turn in (0, 120, 240):
            with at(roll=turn):
                box(0, 0, -1.1, 0.2, 0.12, 1.1, SLATE, 0.04)
        ball(0, 0, 0, 0.32, SILVER, 0.9, 20)
    for hand in (-1, 1):
        _hand(0.98 * hand, -1.45, "#f6f6f2", "#31384a", -1.75)


def chef():
    """A cook who lifts the lid."""
    backdrop("#ffcfa8")
    head(BRONZE, 1.05, 1.1, eye="#2d1c12", brow="#1c1512", smile=1.6)
    buzz_cut("#1f1815")
    moustache("#1f1815")
    props.toque()
    body("#f4f5f3", BRONZE, RED)
    ring(0, 0.05, -1.22, 0.44, 0.13, RED)
    for hand in (-1, 1):
        for z in (-1.75, -2.05):
            ball(0.28 * hand, -0.66, z, 0.07, DARK, sides=10)
    with at(0.35, -1.5, -2.45, scale=0.82):
        props.cloche()
    _hand(1.25, -2.3, BRONZE, "#f4f5f3", -1.6, 0.5)
    _hand(-0.55, -2.3, BRONZE, "#f4f5f3", -1.6)


def house():
    """A housekeeper with tea on a silver tray."""
    backdrop("#c3dcf0")
    head(TAN, 0.92, 0.85, eye="#3a2418", brow="#2a1b15", lips="#c0505a", smile=1.2, lashes=True)
    bun("#33231d")
    blouse("#4a5f7f", TAN)
    with on_chest():
        panel([(-0.62, -0.3), (0.62, -0.3), (0.78, -1.6), (-0.78, -1.6)], -0.34, 0.12, "#f7f7f4", 0.04)
    with at(0, -1.6, -1.78):
        cyl(0, 0, 0, 1.3, 0.08, SILVER, edge=0.03)
        ring(0, 0, 0.09, 1.27, 0.05, SILVER)
        with at(-0.45, 0, 0.1, scale=0.5):
            puff(0, 0, 0.72, 1.6, 1.5, 1.4, "#f4f1e8 gloss", 0.9, 0.9)
            cyl(0, 0, 1.38, 0.45, 0.14, "#f4f1e8 gloss")
            ball(0, 0, 1.6, 0.14, GOLD, sides=14)
            tube(curve([(-0.65, 0, 0.5), (-1.1, 0, 0.8), (-1.25, 0, 1.3)]), 0.14, "#f4f1e8 gloss")
            ring(0.82, 0, 0.75, 0.36, 0.09, "#f4f1e8 gloss", True)
        with at(0.62, -0.1, 0.1, scale=0.3):
            things.cup()
    for hand in (-1, 1):
        _hand(1.2 * hand, -1.82, TAN, "#4a5f7f", -1.6, 0.5)


def pilots():
    """A captain and her first officer."""
    backdrop("#8fd0f5")
    for x, y, z, s, skin, hair, style, look in (
            (1.05, 1.2, 0.1, 0.86, PALE, "#c9713a", buzz_cut, {}),
            (-0.6, 0, -0.15, 1.0, UMBER, "#1f1815", _under_a_cap, {"lips": "#a83a48", "lashes": True})):
        with at(x, y, z, scale=s):
            head(skin, 0.95, 0.95, eye="#3a2a20", brow=hair, smile=1.3, **look)
            style(hair)
            props.peaked_cap("#f3f5f7", NAVY, GOLD)
            suit("#27395c", tie="#1b2233", skin=skin)
            for hand in (-1, 1):
                for i in range(3):
                    box(1.05 * hand, -0.42 - 0.1 * i, -1.5 - 0.07 * i, 0.5, 0.08, 0.05, GOLD, 0.01)


def bodyguards():
    """Two men in dark glasses, listening."""
    backdrop("#b9b6cf")
    for x, y, z, s, skin, style in ((0.9, 1.3, 0.35, 0.9, FAIR, "buzz"), (-0.8, 0, 0.0, 1.05, EBONY, "bald")):
        with at(x, y, z, scale=s):
            head(skin, 1.1, 1.15, brow="#1c1512", smile=-0.6, brow_tilt=6)
            (bald if style == "bald" else buzz_cut)("#2a211c")
            glasses("#15181d", False, "#15181d gloss")
            tube(curve([(0.92, -0.05, -0.05), (1.0, 0.0, -0.5), (0.82, 0.1, -0.8), (0.9, 0.1, -1.2)]), 0.04, "#f2f4f5")
            suit("#1f232c", tie="#11141a", skin=skin)


def security():
    """A guard with his radio before the screens."""
    backdrop("#41566e")
    for i, x in enumerate((-1.75, 0, 1.75)):
        for k, z in enumerate((0.5, 1.75)):
            box(x, 3.0, z, 1.6, 0.2, 1.08, DARK, 0.05)
            box(x, 2.88, z + 0.08, 1.44, 0.1, 0.92, ("#6fd0e8 glow", "#8fe0a8 glow", "#5fb8e0 glow")[(i + k) % 3], 0.01)
            box(x - 0.2, 2.8, z + 0.08, 0.5, 0.1, 0.42, "#3f7f9a glow", 0.0)
    head(OLIVE, 1.04, 1.1, eye="#3a2a1c", brow="#2a1c16", smile=0.7)
    buzz_cut("#2a1c16")
    beard("#2a1c16", False)
    props.peaked_cap("#2f5f9a", NAVY, SILVER)
    suit("#2f5f9a", shirt="#cfe0ee", tie=NAVY, skin=OLIVE)
    panel([(-0.2, -0.2), (0.2, -0.2), (0.24, 0.14), (0, 0.26), (-0.24, 0.14)], -1.0, 0.14, GOLD, 0.03, x=-0.72, z=-1.9)
    with at(1.1, -1.6, -1.75, roll=8):
        box(0, 0, 0, 0.55, 0.36, 1.15, DARK, 0.08)
        cyl(0.16, 0, 1.1, 0.05, 0.75, DARK, sides=10)
        box(0, -0.18, 0.62, 0.36, 0.06, 0.3, "#8fe0a8 glow", 0.02)
        for i in range(3):
            box(0, -0.18, 0.18 + 0.12 * i, 0.36, 0.06, 0.05, SLATE, 0.01)
    _hand(1.1, -1.75, OLIVE, "#2f5f9a", -1.75, 0.6)


def pr():
    """A spokeswoman before the microphones."""
    backdrop("#ffb9cf")
    head("#f2cfb2", 0.92, 0.82, eye="#3f7fb8", brow="#7a4a20", lips="#d8344f", smile=1.6, lashes=True)
    long_hair("#e8b24a", 0.5)
    suit("#d8344f", shirt=WHITE, tie=None, skin="#f2cfb2")
    for x, z, paint, turn in ((-0.95, -2.5, "#2f7fd6", -14), (-0.1, -2.75, YELLOW, 0), (0.8, -2.55, "#21a396", 14)):
        with at(x, -1.7, z, roll=turn):
            cyl(0, 0, -0.6, 0.1, 1.3, DARK, sides=14)
            ball(0, 0, 1.0, 0.3, SLATE, 1.1, 20)
            box(0, 0, 0.32, 0.52, 0.42, 0.4, paint, 0.06)
    with at(1.75, -0.6, 0.95, scale=0.52):
        things.bubble(WHITE, RED)


def lawyers():
    """A counsel with scales and a heavy book."""
    backdrop("#d9cdb4")
    head(PALE, 0.95, 0.95, eye="#5f7f94", brow="#a9adb0", lips="#b0505a", smile=0.5, lashes=True)
    bob("#d3d6d8")
    glasses("#3a2a22")
    suit("#3a3f4c", shirt=CREAM, tie=None, skin=PALE)
    with at(-1.15, -1.6, -2.7, scale=0.86):
        props.scales()
    with at(1.15, -1.7, -2.55, turn=-12, scale=0.8):
        things.book("#8a2f3a")
    _hand(1.15, -2.0, PALE, "#3a3f4c", -2.1, 0.7)
