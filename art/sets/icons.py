"""The small coloured icons of cards, categories and the creator's choices."""
import math

import things
from forms import at, box, curve, cyl, disc, lathe, panel, prism, puff, rounded, soft, tube
from parts import (BLUE, BROWN, CREAM, DARK, GOLD, GREEN, NAVY, ORANGE, PINK, PURPLE, RED, SKY, SLATE, TEAL, WHITE,
                   WOOD, YELLOW, car)
from stage import frame_sprite

FOLDER = "icons"


def frame(_key):
    frame_sprite(192, tilt=20, turn=24, share=(0.94, 0.94), foot=None)


def chart_bars():
    things.bars()


def chart_up():
    things.bars((SKY, BLUE, NAVY), RED)


def coins():
    things.coins()


def money_stack():
    """Bundles of notes with coins before them."""
    for i in range(4):
        with at(0.05 * math.sin(2 * i), 0, 0.36 * i, turn=(4, -3, 5, -2)[i]):
            box(0, 0, 0, 2.3, 1.15, 0.32, "#57ad5a", 0.05)
            box(0, 0, -0.01, 0.5, 1.18, 0.345, CREAM, 0.03)
    with at(0, 0, 1.46, turn=-2):
        prism(disc(0.27, 28, squash=0.9), 0, 0.05, "#2f7d45", 0.01)
    for i in range(3):
        cyl(0.75, -1.0, 0.2 * i, 0.44, 0.19, GOLD, edge=0.04)
    cyl(-0.5, -1.0, 0, 0.44, 0.19, GOLD, edge=0.04)


def megaphone():
    things.megaphone(ORANGE)


def flask():
    things.flask()


def calendar():
    things.calendar()


def tag():
    things.price_tag(GREEN)


def package():
    things.parcel()


def medal():
    """A gold medal on its ribbon."""
    for hand in (-1, 1):
        panel([(0.08 * hand, 0.9), (0.75 * hand, 2.2), (0.28 * hand, 2.2), (-0.2 * hand, 1.2)], -0.08 - 0.05 * hand,
              0.14, (RED, BLUE)[hand > 0], 0.03)
    with at(0, -0.2, -0.1, scale=0.85):
        things.coin_sign()


def handshake():
    """Two hands, one deal."""
    for hand, sleeve, skin in ((-1, NAVY, "#efc09c"), (1, RED, "#8a5233")):
        with at(0, 0, 1, roll=hand * 12):
            tube([(1.16 * hand, 0, 0), (0.8 * hand, 0, 0)], 0.45, sleeve, sides=24)
            tube([(0.82 * hand, 0, 0), (0.66 * hand, 0, 0)], 0.47, WHITE, sides=24)
            puff(0.25 * hand, 0.12 * hand, 0, 1.0, 0.5, 0.66, skin, 0.7, 0.7)
    for i in range(4):
        puff(-0.26 + 0.02 * i, -0.3, 0.74 + 0.16 * i, 0.5, 0.24, 0.17, "#8a5233", 0.9, 0.9)
    with at(0.12, -0.25, 1.36, roll=-28):
        puff(0, 0, 0, 0.62, 0.26, 0.22, "#efc09c", 0.9, 0.9)


def niche_gaming():
    things.gamepad()


def niche_lifestyle():
    things.love(PINK)


def niche_tech():
    things.chip()


def niche_streaming():
    things.play(PURPLE)


def niche_travel():
    with at(turn=-35):
        things.plane(WHITE, ORANGE)


def niche_business():
    """A briefcase."""
    box(0, 0, 0, 2.4, 0.9, 1.6, "#9a5b30", 0.16)
    box(0, 0, 0.82, 2.42, 0.92, 0.1, "#6d3c1c", 0.02)
    for x in (-0.65, 0.65):
        box(x, -0.44, 0.72, 0.3, 0.12, 0.3, GOLD, 0.04)
    tube(curve([(-0.4, 0, 1.55), (-0.38, 0, 1.9), (0.38, 0, 1.9), (0.4, 0, 1.55)]), 0.1, "#6d3c1c")


def plat_vlogging():
    """A film camera on its tripod."""
    box(0, 0, 1.1, 1.6, 0.8, 0.95, RED, 0.14)
    panel([(0.85, 1.4), (1.4, 1.15), (1.4, 2.0), (0.85, 1.75)], -0.3, 0.6, DARK, 0.05)
    for x in (-0.4, 0.42):
        panel(disc(0.38), -0.2, 0.4, SLATE, 0.05, x=x, z=2.32)
        panel(disc(0.12), -0.24, 0.48, WHITE, 0.02, x=x, z=2.32)
    for x, y in ((-0.7, -0.4), (0.7, -0.4), (0, 0.7)):
        tube([(0, 0, 1.1), (x, y, 0)], 0.08, DARK)


def plat_streaming():
    things.television(PURPLE)


def plat_podcasting():
    things.microphone(TEAL)


def cat_agriculture():
    """A sprout from the soil."""
    lathe(0, 0, 0, soft([(0, 0), (0.8, 0), (1.15, 0.35), (0.9, 0.62), (0, 0.75)]), "#8a5a34")
    tube(curve([(0, 0, 0.6), (0.05, 0, 1.2), (0, 0, 1.8)]), 0.1, GREEN)
    for hand, z in ((-1, 1.6), (1, 1.9)):
        with at(0.5 * hand, 0, z, roll=-hand * 28):
            puff(0, 0, 0, 1.1, 0.55, 0.2, "#6cc24a", 1, 1)


def cat_mining():
    """A pickaxe and a lump of ore."""
    with at(0, 0, 1.15, roll=38):
        tube([(0, 0, -1.2), (0, 0, 1.0)], 0.11, WOOD)
        tube(curve([(-1.05, 0, 0.55), (-0.5, 0, 0.98), (0, 0, 1.08), (0.5, 0, 0.98), (1.05, 0, 0.55)]), 0.15,
             "#8fa0b0 metal")
    for x, y, r in ((0.75, -0.5, 0.52), (0.2, -0.75, 0.36), (1.2, -0.75, 0.3)):
        with at(x, y, 0, turn=40 * x, scale=r):
            lathe(0, 0, 0, [(0, 0), (0.9, 0), (1.1, 0.5), (0.7, 1.2), (0, 1.4)], GOLD, 7)


def cat_materials():
    """Ingot, brick and tube."""
    panel([(-0.95, 0), (0.95, 0), (0.75, 0.7), (-0.75, 0.7)], -0.5, 1.0, "#9fb2c4 metal", 0.06)
    with at(-0.2, 0, 0.72, turn=12):
        box(0, 0, 0, 1.3, 0.75, 0.55, "#c9603f", 0.06)
    with at(0.1, 0, 1.5, turn=-20):
        panel(disc(0.26), -0.6, 1.2, BLUE, 0.04)


def cat_food():
    """A red apple."""
    lathe(0, 0, 0, soft([(0, 0.08), (0.35, 0), (0.8, 0.35), (1.0, 0.95), (0.85, 1.5), (0.45, 1.7), (0.12, 1.6),
                         (0, 1.45)]), f"{RED} gloss")
    tube(curve([(0, 0, 1.45), (0.05, 0, 1.8), (0.2, 0, 2.1)]), 0.07, BROWN)
    with at(0.45, 0, 2.0, roll=-15):
        puff(0, 0, 0, 0.75, 0.35, 0.12, GREEN, 1, 1)


def cat_apparel():
    """A blue T-shirt."""
    panel([(-0.78, -1.3), (0.78, -1.3), (0.78, 0.5), (1.1, 0.3), (1.62, 0.72), (1.22, 1.28), (0.45, 1.5), (0.2, 1.28),
           (-0.2, 1.28),
           (-0.45, 1.5), (-1.22, 1.28), (-1.62, 0.72), (-1.1, 0.3), (-0.78, 0.5)], -0.2, 0.42, BLUE, 0.12)


def cat_household():
    things.house()


def cat_health():
    things.medical()


def cat_electronics():
    """A phone."""
    with at(0, 0, 1.2):
        panel(rounded(1.3, 2.4, 0.24), -0.12, 0.26, DARK, 0.06)
        panel(rounded(1.1, 2.1, 0.14), -0.15, 0.1, "#4fb4f2 glow", 0.01)
        for i, paint in enumerate((RED, YELLOW, GREEN, WHITE)):
            panel(rounded(0.36, 0.36, 0.09), -0.2, 0.1, f"{paint} glow", 0.01, x=-0.26 + 0.52 * (i % 2),
                  z=0.5 - 0.55 * (i // 2))


def cat_auto():
    with at(turn=-10):
        car(RED, "hatch")


PICTURES = {"star": things.star_sign}
