"""The founders and rivals: twelve men and twelve women, each with a face, hair and dress of their own."""
import math

import forms
from forms import at, ball, curve, panel, puff, ring, tube
from parts import CREAM, GOLD, RED, SILVER, WHITE, YELLOW
from people import (BRONZE, EBONY, FAIR, OLIVE, PALE, TAN, UMBER, afro, bald, beanie, beard, blouse, bob, body, braids,
                    bun, buzz_cut, close_hair, curls, earrings, glasses, goatee, head, headscarf, hoodie, jumper,
                    long_hair, moustache, on_chest, pixie, ponytail, quiff, short_hair, suit, turban, waves)
from stage import backdrop, frame_view

FOLDER = "avatars"


def frame(_key):
    """Head and shoulders, as near as the hair allows: a round portrait shows nine tenths, and its ring covers more."""
    top = max(1.35, max(float(points[:, 2].max()) for points in forms.model.seen)) + 0.34
    frame_view(384, 384, (0.02, 0, (top - 2.03) / 2), top + 2.03, 5, 10)


def m1():
    """The clean-cut founder in navy."""
    backdrop("#bcd9ef")
    head(FAIR, eye="#3f7fb8", brow="#4a3020", smile=1.3)
    short_hair("#5a3a26")
    suit("#2c4a7c", tie=RED, skin=FAIR)


def m2():
    """Bearded and broad, in a chequered green."""
    backdrop("#f3d7b0")
    head(PALE, 1.08, 1.1, eye="#4f8a5c", brow="#b0622c")
    quiff("#c9713a")
    beard("#c9713a")
    jumper("#4a8a5e", PALE, stripe=CREAM)


def m3():
    """A cheerful man with close-cropped hair."""
    backdrop("#ffd98a")
    head(UMBER, 1.02, 1.15, eye="#2d1c12", brow="#1c1512", smile=1.5)
    buzz_cut("#1f1815")
    suit("#e9e4da", shirt="#3a7fc0", tie=None, skin=UMBER)


def m4():
    """Silver hair, moustache, and decades of deals."""
    backdrop("#c9d4c4")
    head(FAIR, 1.0, 1.2, eye="#5f7f94", brow="#c5c9cc", smile=0.6)
    short_hair("#dfe2e4")
    moustache("#d3d6d8")
    glasses("#8a6a3a metal", False)
    suit("#4c525c", tie="#8a2f3a", skin=FAIR)


def m5():
    """The engineer: black hair, round glasses, a hoodie."""
    backdrop("#c5e7dc")
    head("#f0c79c", 0.98, 0.9, eye="#2d2018", brow="#1b1a1e")
    quiff("#23232a")
    glasses()
    hoodie("#2fa08f", "#f0c79c")


def m6():
    """Bald, with a black goatee and a bow tie."""
    backdrop("#e3c9ee")
    head(BRONZE, 1.08, 1.15, eye="#38241a", brow="#1f1714", brow_tilt=4)
    goatee("#1f1714")
    suit("#5b3a7d", tie=YELLOW, skin=BRONZE, bow=True)


def m7():
    """A turban in saffron and a full beard."""
    backdrop("#b9dcf4")
    head(OLIVE, 1.0, 1.1, eye="#3a2416", brow="#1d1715")
    beard("#221b19")
    turban("#f0892a")
    suit("#28405e", shirt="#f4ead8", tie=None, skin=OLIVE)


def m8():
    """Golden curls and freckles, in a striped jumper."""
    backdrop("#f4c3bd")
    head(PALE, 0.96, 0.85, eye="#4a9ac0", brow="#b98a3c", smile=1.5)
    curls("#e8b84c")
    for i in range(10):
        ball(-0.42 + 0.094 * i, -0.83 + 0.11 * abs(i - 4.5) / 4.5, -0.16 - 0.05 * (i % 3), 0.022, "#c98a5c", sides=8)
    jumper("#2f62b0", PALE, stripe=WHITE)


def m9():
    """The old hand: bald above white sides, small glasses."""
    backdrop("#dccfb8")
    head(PALE, 1.04, 1.35, eye="#6a7f8f", brow="#eceae6", smile=0.9)
    bald("#f0efec")
    glasses("#c9973a metal")
    jumper("#8a4a3a", PALE, neck=False)
    with on_chest(-1.4):
        panel([(-0.34, 0.2), (0.34, 0.2), (0, -0.3)], -0.16, 0.3, WHITE, 0.03)


def m10():
    """A great afro and a yellow shirt."""
    backdrop("#9fdcd8")
    afro("#2a1d18")
    head(EBONY, 0.98, 1.15, eye="#21140e", brow="#150f0d", smile=1.4)
    close_hair("#2a1d18")
    suit("#f2b52c", shirt=WHITE, tie=None, skin=EBONY)


def m11():
    """A beanie, stubble and a denim jacket."""
    backdrop("#d4dbe2")
    head(TAN, 1.0, 1.0, eye="#6b8a4c", brow="#3a2a20", smile=0.5)
    beard("#4a382c", False)
    beanie("#d8453a")
    suit("#4d78b0", shirt="#e9e6df", tie=None, skin=TAN)


def m12():
    """Dark glasses, slick black hair and a white suit."""
    backdrop("#f0a9b8")
    head(OLIVE, 1.0, 1.05, eye="#2a1a12", brow="#17130f", smile=0.9)
    close_hair("#1c1a1f")
    for i in range(4):
        tube(curve([(-0.42 + 0.28 * i, -0.5, 0.9), (-0.4 + 0.27 * i, -0.1, 1.24), (-0.36 + 0.24 * i, 0.5, 1.22)]),
             0.19, "#1c1a1f")
    glasses("#17181c", False, "#20252e gloss")
    suit("#f4f1ea", shirt="#1f2530", tie=GOLD, skin=OLIVE)


def f1():
    """Long dark hair and a magenta jacket."""
    backdrop("#f5d3e2")
    head(TAN, 0.92, 0.8, eye="#4a2c1a", brow="#2c1d17", lips="#c23a55", smile=1.0, lashes=True)
    long_hair("#33231d")
    blouse("#c43a86", TAN, "#d95a9f", GOLD)


def f2():
    """A red bob and green eyes."""
    backdrop("#cfe8c4")
    head(PALE, 0.92, 0.8, eye="#3f9a5c", brow="#a84a26", lips="#d0453f", lashes=True)
    bob("#d9542c")
    blouse("#2f7f6a", PALE, CREAM)


def f3():
    """An afro with a band, and gold earrings."""
    backdrop("#ffd07a")
    afro("#241814")
    head(UMBER, 0.94, 0.95, eye="#2a170e", brow="#16100d", lips="#b5304a", smile=1.0, lashes=True)
    close_hair("#241814")
    with at(0, 0.12, 0.78, tilt=-16):
        ring(0, 0, 0, 0.84, 0.12, RED)
    earrings()
    blouse("#f4f0e6", UMBER, WHITE, GOLD)


def f4():
    """Silver hair in a bun, pearls and a plum dress."""
    backdrop("#d6cde8")
    head(FAIR, 0.94, 0.9, eye="#5f86a8", brow="#b9bcc2", lips="#b8455a", lashes=True, smile=0.8)
    bun("#dcdfe4")
    glasses("#8a3f6a")
    blouse("#7a3f78", FAIR, "#8d5090")
    for i in range(11):
        a = math.radians(200 + 14 * i)
        ball(0.46 * math.cos(a), -0.1 + 0.46 * math.sin(a), -1.27 + 0.1 * math.sin(a), 0.07, "#ffffff gloss", sides=14)


def f5():
    """Black hair cut straight, a teal polo neck."""
    backdrop("#bfe0f2")
    head("#f4cda6", 0.92, 0.75, eye="#241a16", brow="#17161b", lips="#d0505a", lashes=True, smile=0.9)
    bob("#1d1d25")
    jumper("#16858c", "#f4cda6", wide=2.6)


def f6():
    """A headscarf in deep rose."""
    backdrop("#e6dcc6")
    head(OLIVE, 0.92, 0.85, eye="#4a2e1c", brow="#2a1c16", lips="#b5485a", lashes=True, smile=1.0)
    headscarf("#d0506f")
    body("#3b4a72", OLIVE, wide=2.6)
    puff(0, 0.05, -1.2, 1.7, 1.45, 0.7, "#d0506f", 0.8, 0.9)


def f7():
    """Golden waves and a sky-blue dress."""
    backdrop("#fbe3a6")
    head(PALE, 0.9, 0.75, eye="#3f8fc8", brow="#b0853f", lips="#e0506a", smile=1.4, lashes=True)
    waves("#f0c455")
    blouse("#58a9e0", PALE, WHITE)


def f8():
    """Two braids and a yellow hoodie."""
    backdrop("#a9e0c9")
    head(BRONZE, 0.93, 0.95, eye="#2e1a10", brow="#1d1411", lips="#a83a48", smile=1.4, lashes=True)
    braids("#2a1c17")
    hoodie("#f4b92e", BRONZE)


def f9():
    """Short platinum hair and a black jacket."""
    backdrop("#c9c6e6")
    head(FAIR, 0.92, 0.85, eye="#6a8fa0", brow="#8a8078", brow_tilt=4, lips="#b02a3f", lashes=True, smile=0.6)
    pixie("#f1ead6")
    earrings(SILVER)
    suit("#2b2e38", shirt="#f4f1ea", tie=None, skin=FAIR)


def f10():
    """A chestnut ponytail, freckles and a sports jacket."""
    backdrop("#ffc9a3")
    head(FAIR, 0.93, 0.8, eye="#5a7a3a", brow="#6a3a22", lips="#d0605a", smile=1.5, lashes=True)
    ponytail("#8a4a2a")
    for i in range(8):
        ball(-0.4 + 0.114 * i, -0.83 + 0.1 * abs(i - 3.5) / 3.5, -0.17 - 0.05 * (i % 2), 0.02, "#c07f52", sides=8)
    jumper("#e0503c", FAIR, stripe=WHITE, wide=2.6)


def f11():
    """Dark curls and red glasses."""
    backdrop("#b5d5f5")
    head(TAN, 0.92, 0.9, eye="#3a2418", brow="#2a1b15", lips="#c0404f", smile=1.0, lashes=True)
    curls("#3b261d", 0.32, 1.08)
    for hand in (-1, 1):
        for i in range(5):
            ball((1.0 + 0.07 * (i % 2)) * hand, 0.05, 0.2 - 0.28 * i, 0.3, "#3b261d", sides=16)
    glasses("#d8342f", False)
    blouse("#6a8f3a", TAN, "#f4efdf")


def f12():
    """Violet hair, sharp brows and a leather jacket."""
    backdrop("#9be0e8")
    head("#f2cfb2", 0.9, 0.78, eye="#7a5ac0", brow="#4a2f78", brow_tilt=5, lips="#8a2f78", smile=0.6, lashes=True)
    long_hair("#8a55d0", 0.7)
    suit("#25262e", shirt="#f25a8f", tie=None, skin="#f2cfb2")
