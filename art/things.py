"""Small things that tell what a place or a card is about: the signs on roofs, the icons and many goods.

Each stands on z = 0, is about two units high, is centred on x = 0 and faces -y. `at(...)` moves and scales it.
"""
import math

from forms import (at, ball, box, cross, curve, cyl, disc, heart, lathe, panel, prism, puff, ring, rounded, star,
                   tube)
from parts import (BLUE, BROWN, CREAM, DARK, GOLD, GREEN, GREY, NAVY, ORANGE, PINK, PURPLE, RED, SILVER, SKY, SLATE,
                   TEAL, WHITE, WOOD, YELLOW)


def cup(paint=WHITE, drink="#5b3420", saucer=True):
    """A coffee cup with steam."""
    if saucer:
        lathe(0, 0, 0, [(0, 0), (0.7, 0), (1.25, 0.16), (1.22, 0.22), (0.6, 0.12), (0, 0.12)], paint)
    lathe(0, 0, 0.12, [(0, 0), (0.5, 0), (0.62, 0.08), (0.92, 0.85), (0.97, 1.25), (0.9, 1.27), (0.84, 1.05)], paint)
    cyl(0, 0, 1.1, 0.86, 0.08, drink, edge=0.01)
    with at(0.98, 0, 0.82, turn=-12):
        ring(0, 0, 0, 0.34, 0.1, paint, True)
    for x in (-0.3, 0.25):
        tube(curve([(x, 0, 1.5), (x + 0.14, 0, 1.75), (x - 0.1, 0, 2.05), (x + 0.08, 0, 2.35)]), 0.07, "#ffffff",
             taper=0.5)


def medical(paint=RED, back=WHITE):
    """A cross on a round plate."""
    with at(0, 0, 1):
        if back:
            panel(disc(1.12), -0.1, 0.3, back, 0.06)
        panel(cross(0.78, 0.27), -0.28, 0.3, paint, 0.06)


def reel(paint=SILVER):
    """A film reel."""
    with at(0, 0, 1):
        panel(disc(1.0), -0.12, 0.1, paint, 0.03)
        panel(disc(0.82), -0.05, 0.3, DARK, 0.02)
        for i in range(5):
            a = 2 * math.pi * i / 5 + math.pi / 2
            panel(disc(0.22), -0.16, 0.1, DARK, 0.02, x=0.56 * math.cos(a), z=0.56 * math.sin(a))
        panel(disc(0.17), -0.18, 0.1, RED, 0.02)


def clapper():
    """A film clapper, half open."""
    box(0, 0, 0, 2.1, 0.24, 1.2, DARK, 0.06)
    for tilt, z in ((0, 1.22), (-14, 1.5)):
        with at(-1.0, 0, z, roll=tilt):
            box(1.05, 0, 0, 2.1, 0.26, 0.28, WHITE, 0.03)
            for i in range(4):
                panel([(0, 0), (0.22, 0), (0.36, 0.29), (0.14, 0.29)], -0.15, 0.3, DARK, 0.0, x=0.2 + i * 0.5)


def dumbbell(paint=RED):
    """A dumb-bell."""
    with at(0, 0, 0.85):
        tube([(-1.3, 0, 0), (1.3, 0, 0)], 0.13, SILVER)
        for x, r, w in ((0.72, 0.82, 0.26), (1.02, 0.62, 0.24)):
            for hand in (-1, 1):
                with at(hand * x, 0, 0, turn=90):
                    panel(disc(r, 28), -w / 2, w, paint if r > 0.7 else DARK, 0.06)


def bolt(paint=YELLOW):
    """A flash of lightning."""
    panel([(0.1, 0), (0.75, 1.25), (0.18, 1.2), (0.5, 2.2), (-0.3, 2.2), (-0.7, 0.9), (-0.12, 0.95)], -0.18, 0.36,
          paint, 0.06)


def rocket(paint=WHITE, trim=RED):
    """A rocket on its fins."""
    lathe(0, 0, 0.35, [(0, 0), (0.34, 0), (0.5, 0.5), (0.52, 1.1), (0.4, 1.7), (0.0, 2.35)], paint, 32)
    lathe(0, 0, 1.98, [(0, 0), (0.43, 0), (0.26, 0.42), (0.0, 0.76)], trim, 32)
    for turn in (0, 120, 240):
        with at(turn=turn + 30):
            panel([(0.35, 0.35), (0.95, 0.0), (0.95, 0.45), (0.45, 1.15)], -0.07, 0.14, trim, 0.04)
    with at(0, -0.5, 1.45):
        panel(disc(0.2), -0.06, 0.1, SKY, 0.02)
        ring(0, -0.04, 0, 0.22, 0.05, SLATE, True)
    lathe(0, 0, 0.1, [(0, 0), (0.3, 0), (0.22, 0.28), (0, 0.28)], SLATE, 24)


def plane(paint=WHITE, trim=BLUE):
    """An airliner that flies towards -y."""
    with at(0, 0, 0.6, tilt=90):
        lathe(0, 0, -1.5, [(0, 0), (0.06, 0.1), (0.24, 0.9), (0.28, 1.6), (0.28, 2.4), (0.2, 2.85), (0, 3.05)], paint,
              24)
    for hand in (-1, 1):
        prism([(0.15 * hand, -0.3), (0.15 * hand, 0.35), (1.75 * hand, 0.95), (1.75 * hand, 0.65)], 0.5, 0.09, paint,
              0.03)
        prism([(0.05 * hand, 1.0), (0.05 * hand, 1.4), (0.65 * hand, 1.6), (0.65 * hand, 1.35)], 0.72, 0.07, paint,
              0.02)
        with at(0.65 * hand, 0.02, 0.4, tilt=90):
            cyl(0, 0, -0.25, 0.13, 0.5, trim, sides=16)
    with at(turn=90):
        panel([(0.85, 0.7), (1.4, 0.7), (1.55, 1.5), (1.25, 1.5)], -0.05, 0.1, trim, 0.03)


def megaphone(paint=RED):
    """A megaphone, calling to the left."""
    with at(0.15, 0, 1.05, roll=-72):
        lathe(0, 0, -0.7, [(0, 0), (0.3, 0), (0.34, 0.5), (0.85, 1.45), (0.9, 1.5), (0.8, 1.45), (0.25, 0.55)], paint)
        cyl(0, 0, -0.95, 0.33, 0.3, WHITE)
        ring(0, 0, 0.8, 0.87, 0.07, WHITE)
    with at(0.5, 0, 0.35, roll=12):
        box(0, 0, -0.2, 0.26, 0.26, 0.7, DARK, 0.06)


def flask(drink=PURPLE):
    """A laboratory flask, half full."""
    lathe(0, 0, 0, [(0, 0), (0.85, 0), (0.95, 0.12), (0.9, 0.3), (0.52, 0.92), (0, 0.92)], f"{drink} gloss")
    lathe(0, 0, 0.9, [(0, 0), (0.53, 0), (0.26, 0.5), (0.24, 1.0), (0.33, 1.04), (0.33, 1.14), (0, 1.14)],
          "#e4f2f8 gloss")
    for x, z, r in ((0.1, 2.25, 0.12), (-0.12, 2.5, 0.09)):
        ball(x, 0, z, r, drink, sides=12)


def bars(paints=(GREEN, YELLOW, RED), arrow=None):
    """A chart of rising bars."""
    for i, paint in enumerate(paints):
        box(-0.72 + 0.72 * i, 0, 0, 0.54, 0.5, 0.75 + 0.6 * i, paint, 0.07)
    if arrow:
        tube([(-1.0, -0.35, 0.95), (-0.2, -0.35, 1.5), (0.15, -0.35, 1.3), (0.85, -0.35, 2.1)], 0.09, arrow)
        with at(0.92, -0.35, 2.2, roll=42):
            lathe(0, 0, -0.1, [(0, 0), (0.26, 0), (0, 0.42)], arrow, 16)


def coins(count=(4, 6, 3)):
    """Piles of gold coins."""
    for (x, y), tall in zip(((-0.65, 0.1), (0.3, 0.35), (0.45, -0.55)), count):
        for i in range(tall):
            cyl(x + 0.03 * math.sin(i * 2.3), y, i * 0.22, 0.52, 0.2, GOLD, edge=0.04, sides=28)


def coin_sign(paint=GOLD):
    """One large coin, standing on its edge."""
    with at(0, 0, 1):
        panel(disc(1.0), -0.15, 0.3, paint, 0.06)
        ring(0, -0.15, 0, 0.84, 0.07, "#ffd977 metal", True)
        panel(star(5, 0.5, 0.22), -0.24, 0.12, "#ffe7a0 metal", 0.03)


def bag(paint=RED, handle=WHITE):
    """A shopping bag."""
    panel([(-0.75, 0), (0.75, 0), (0.85, 1.45), (-0.85, 1.45)], -0.35, 0.7, paint, 0.05)
    for y in (-0.3, 0.3):
        tube(curve([(-0.38, y, 1.4), (-0.34, y, 1.85), (0, y, 2.05), (0.34, y, 1.85), (0.38, y, 1.4)]), 0.06, handle)


def cart(paint=RED):
    """A shopping trolley."""
    panel([(-0.65, 0.65), (0.75, 0.65), (1.0, 1.6), (-0.9, 1.6)], -0.5, 1.0, paint, 0.05)
    for i in range(4):
        tube([(-0.62 + 0.44 * i, -0.54, 0.75), (-0.76 + 0.54 * i, -0.54, 1.5)], 0.035, WHITE)
    tube([(-0.88, 0, 1.58), (-1.3, 0, 1.9)], 0.07, DARK)
    tube([(-1.3, -0.5, 1.9), (-1.3, 0.5, 1.9)], 0.08, DARK)
    for x in (-0.5, 0.65):
        for y in (-0.35, 0.35):
            with at(x, y, 0.2):
                panel(disc(0.2, 16), -0.06, 0.12, DARK, 0.03)
            tube([(x, y, 0.25), (x, y, 0.7)], 0.05, GREY)


def pill(paint=RED, other=WHITE):
    """A capsule, half and half."""
    with at(0, 0, 1.0, roll=45):
        lathe(0, 0, 0, [(0, 0), (0.45, 0), (0.45, 0.65), (0.39, 0.9), (0.23, 1.05), (0, 1.1)], f"{paint} gloss")
        with at(tilt=180):
            lathe(0, 0, 0, [(0, 0), (0.43, 0), (0.43, 0.65), (0.38, 0.88), (0.22, 1.03), (0, 1.08)], f"{other} gloss")


def love(paint=RED):
    """A heart."""
    panel(heart(1.05), -0.2, 0.4, f"{paint} gloss", 0.16, z=1.1)


def umbrella(paint=RED, other=WHITE):
    """An open umbrella: cover for bad days."""
    for i in range(8):
        a, b = 45 * i, 45 * (i + 1)
        rim = [(1.2 * math.cos(math.radians(c)), 1.2 * math.sin(math.radians(c)), 1.15) for c in (a, (a + b) / 2, b)]
        mid = [(0.8 * math.cos(math.radians(c)), 0.8 * math.sin(math.radians(c)), 1.72) for c in (a, (a + b) / 2, b)]
        _facets(rim, mid, (0, 0, 2.0), paint if i % 2 else other)
    cyl(0, 0, 0.2, 0.05, 1.95, BROWN, sides=10)
    tube(curve([(0, 0, 0.25), (0, 0, 0.08), (0.14, 0, 0.0), (0.28, 0, 0.1)]), 0.06, BROWN)


def _facets(rim, mid, tip, paint):
    from forms import sheet
    sheet([*rim, *mid, tip], ((0, 1, 4, 3), (1, 2, 5, 4), (3, 4, 6), (4, 5, 6)), paint, True)


def shield(paint=BLUE, mark=WHITE):
    """A shield with a tick."""
    outline = [(0, 0), (0.62, 0.42), (0.88, 1.0), (0.88, 1.75), (0, 2.0), (-0.88, 1.75), (-0.88, 1.0), (-0.62, 0.42)]
    panel(outline, -0.15, 0.3, paint, 0.07)
    tube([(-0.4, -0.2, 1.05), (-0.1, -0.2, 0.72), (0.45, -0.2, 1.4)], 0.1, mark)


def key(paint=GOLD):
    """A key."""
    ring(0, 0, 1.55, 0.42, 0.14, paint, True)
    box(0, 0, 0, 0.24, 0.24, 1.2, paint, 0.05)
    for z in (0.08, 0.42):
        box(0.27, 0, z, 0.4, 0.2, 0.2, paint, 0.04)


def crown(paint=GOLD):
    """A crown with jewels."""
    outline = [(-0.9, 0), (0.9, 0), (1.1, 1.3), (0.5, 0.75), (0, 1.55), (-0.5, 0.75), (-1.1, 1.3)]
    for y in (-0.5, 0.4):
        panel(outline, y, 0.14, paint, 0.04)
    box(0, -0.0, 0, 1.9, 1.1, 0.32, paint, 0.06)
    for x, z in ((-1.1, 1.36), (0, 1.62), (1.1, 1.36)):
        ball(x, -0.43, z, 0.15, RED, sides=14)


def note(paint=PURPLE):
    """Two notes of music under one beam."""
    for x in (-0.62, 0.62):
        puff(x - 0.2, 0, 0.28, 0.66, 0.3, 0.48, paint, 1, 1)
        box(x + 0.05, 0, 0.3, 0.13, 0.2, 1.5 + 0.12 * x, paint, 0.03)
    panel([(-0.64, 1.45), (0.74, 1.65), (0.74, 2.05), (-0.64, 1.85)], -0.12, 0.24, paint, 0.04)


def trophy(paint=GOLD):
    """A winner's cup."""
    box(0, 0, 0, 1.0, 1.0, 0.35, DARK, 0.05)
    lathe(0, 0, 0.33, [(0, 0), (0.42, 0), (0.14, 0.22), (0.12, 0.5), (0.5, 0.85), (0.72, 1.3), (0.76, 1.7), (0.66, 1.7),
                       (0.6, 1.3), (0, 1.2)], paint)
    for hand in (-1, 1):
        ring(hand * 0.76, 0, 1.55, 0.3, 0.07, paint, True)


def golf():
    """A golf hole: green, flag and ball."""
    cyl(0, 0, 0, 1.2, 0.14, "#6cc24a", sides=32)
    cyl(0.2, 0, 0.13, 0.16, 0.03, DARK, edge=0.0, sides=16)
    cyl(0.2, 0, 0.1, 0.045, 2.2, WHITE, sides=10)
    panel([(0.24, 1.55), (1.2, 1.92), (0.24, 2.28)], -0.04, 0.08, RED, 0.01)
    ball(-0.5, -0.45, 0.3, 0.19, WHITE, sides=16)


def gamepad(paint=PURPLE):
    """A game controller, upright."""
    with at(0, 0, 0.95):
        panel([(-0.9, 0.55), (0.9, 0.55), (1.25, 0.2), (1.3, -0.6), (1.0, -0.72), (0.6, -0.2), (-0.6, -0.2),
               (-1.0, -0.72),
               (-1.3, -0.6), (-1.25, 0.2)], -0.2, 0.42, f"{paint} gloss", 0.14)
        panel(cross(0.27, 0.09), -0.28, 0.12, WHITE, 0.02, x=-0.72, z=0.18)
        for x, z, mark in ((0.72, 0.36, YELLOW), (0.72, 0.0, RED), (0.54, 0.18, GREEN), (0.9, 0.18, SKY)):
            panel(disc(0.09, 14), -0.28, 0.12, mark, 0.02, x=x, z=z)
        for x in (-0.3, 0.3):
            panel(disc(0.17, 18), -0.3, 0.14, DARK, 0.04, x=x, z=-0.04)


def horseshoe(paint=SILVER):
    """A horseshoe."""
    path = [(0.78 * math.cos(math.radians(a)), 0, 1.1 + 0.95 * math.sin(math.radians(a))) for a in range(-62, 243, 8)]
    tube(path, 0.19, paint)


def tyre(rim=SILVER, r=1.0):
    """A racing tyre."""
    with at(0, 0, r):
        panel(disc(r, 36), -0.3, 0.6, "#2b2f36", 0.12)
        panel(disc(r * 0.58), -0.34, 0.68, rim, 0.05)
        ring(0, -0.31, 0, r * 0.78, 0.04, YELLOW, True)
        for i in range(5):
            a = 2 * math.pi * i / 5
            panel(disc(0.1 * r, 12), -0.37, 0.1, DARK, 0.0, x=0.36 * r * math.cos(a), z=0.36 * r * math.sin(a))


def baseball():
    """A baseball with its red seams."""
    ball(0, 0, 1, 1.0, WHITE)
    with at(0, 0, 1, turn=62, tilt=-15):
        for hand in (-1, 1):
            with at(hand * 0.5, 0, 0, turn=90):
                ring(0, 0, 0, 0.87, 0.04, RED, True)
                for i in range(16):
                    a = 2 * math.pi * i / 16
                    with at(0.87 * math.cos(a), 0, 0.87 * math.sin(a)):
                        tube([(0, -0.1, 0), (0, 0.1, 0)], 0.025, RED, sides=6)


def basketball():
    """A basketball with its dark seams."""
    ball(0, 0, 1, 1.0, ORANGE)
    with at(0, 0, 1, turn=20, tilt=-20):
        ring(0, 0, 0, 1.0, 0.035, DARK)
        ring(0, 0, 0, 1.0, 0.035, DARK, True)
        with at(turn=90):
            ring(0, 0, 0, 1.0, 0.035, DARK, True)


def pigskin():
    """An oval ball on its tee."""
    with at(0, 0, 1.05, roll=28):
        lathe(0, 0, -1.15, [(0, 0), (0.3, 0.18), (0.58, 0.6), (0.68, 1.15), (0.58, 1.7), (0.3, 2.12), (0, 2.3)],
              "#9a4f28")
        for z in (-0.66, 0.58):
            cyl(0, 0, z, 0.6, 0.1, WHITE, edge=0.01)
        for z in (-0.2, 0, 0.2):
            box(0, -0.68, z, 0.3, 0.08, 0.06, WHITE, 0.02)
        box(0, -0.69, -0.3, 0.06, 0.07, 0.62, WHITE, 0.02)
    cyl(0, 0, 0, 0.45, 0.14, ORANGE, 0.3)


def gown(paint=PINK):
    """A dress on a tailor's stand."""
    cyl(0, 0, 0, 0.45, 0.1, WOOD)
    cyl(0, 0, 0, 0.06, 0.6, WOOD, sides=10)
    lathe(0, 0, 0.35, [(0, 0), (0.85, 0), (0.72, 0.35), (0.3, 0.95), (0.4, 1.3), (0.36, 1.5), (0.2, 1.62), (0, 1.62)],
          paint)
    cyl(0, 0, 1.28, 0.33, 0.1, GOLD, 0.33, 0.02)
    cyl(0, 0, 1.9, 0.1, 0.22, CREAM, sides=14)


def picture(paint="#5aa7d8"):
    """A painting in a gold frame."""
    box(0, 0, 0, 2.0, 0.2, 1.7, GOLD, 0.08)
    box(0, -0.07, 0.2, 1.6, 0.16, 1.3, paint, 0.01)
    panel([(-0.8, 0.2), (0.8, 0.2), (0.8, 0.5), (0.3, 0.95), (-0.2, 0.5), (-0.5, 0.75), (-0.8, 0.45)], -0.17, 0.06,
          GREEN, 0.0)
    panel(disc(0.16, 16), -0.17, 0.05, YELLOW, 0.0, x=0.45, z=1.2)


def ingots(rows=3):
    """A pile of gold bars."""
    for level in range(rows):
        for i in range(rows - level):
            with at((i - (rows - level - 1) / 2) * 0.85, 0, level * 0.46):
                panel([(-0.4, 0), (0.4, 0), (0.28, 0.44), (-0.28, 0.44)], -0.75, 1.5, GOLD, 0.05)


def helix(left=TEAL, right=ORANGE, turns=1.5, h=2.6):
    """A double helix."""
    paths = [[], []]
    for i in range(37):
        a = 2 * math.pi * turns * i / 36
        for hand, path in ((0, paths[0]), (math.pi, paths[1])):
            path.append((0.6 * math.cos(a + hand), 0.6 * math.sin(a + hand), 0.1 + h * i / 36))
        if i % 4 == 2:
            tube([paths[0][-1], paths[1][-1]], 0.06, WHITE)
    tube(paths[0], 0.13, left)
    tube(paths[1], 0.13, right)


def atom(core=RED, path="#dff4ff"):
    """An atom with three orbits."""
    ball(0, 0, 1.1, 0.3, core)
    for i, turn in enumerate((0, 60, 120)):
        with at(0, 0, 1.1, roll=turn):
            with at(scale=(1, 1, 0.36)):
                ring(0, 0, 0, 1.1, 0.065, path, True)
            ball(1.1, 0, 0, 0.14, (YELLOW, SKY, GREEN)[i], sides=14)


def globe(sea=BLUE, land=GREEN, stand=GOLD):
    """A globe on its stand."""
    ball(0, 0, 1.2, 0.85, f"{sea} gloss")
    for turn, up, w, h in ((20, 0.3, 0.9, 0.7), (-55, -0.15, 0.7, 0.9), (110, 0.2, 1.0, 0.8), (200, -0.1, 0.9, 0.9),
                           (60, -0.45, 0.5, 0.4), (-25, 0.62, 0.6, 0.3)):
        with at(0, 0, 1.2, turn=turn, tilt=-math.degrees(math.asin(up))):
            puff(0, -0.74, 0, w * 0.8, 0.3, h * 0.8, land, 1, 1)
    if stand:
        ring(0, 0, 1.2, 0.98, 0.06, stand, True)
        cyl(0, 0, 0, 0.6, 0.12, stand)
        cyl(0, 0, 0.08, 0.09, 0.2, stand, sides=12)


def gavel():
    """An auctioneer's hammer."""
    cyl(0, 0, 0, 0.75, 0.25, BROWN)
    with at(0.05, 0, 1.1, roll=-35):
        with at(roll=90):
            cyl(0, 0, -0.6, 0.36, 1.2, WOOD)
            for z in (-0.5, 0.36):
                cyl(0, 0, z, 0.4, 0.14, GOLD, edge=0.02)
        cyl(0, 0, 0.3, 0.1, 1.5, WOOD, sides=14)


def robot(paint="#dfe7ee", glow="#46e0d8 glow"):
    """A robot's head."""
    box(0, 0, 0, 0.7, 0.6, 0.3, SLATE, 0.08)
    box(0, 0, 0.22, 1.7, 1.2, 1.3, f"{paint} gloss", 0.28)
    box(0, -0.55, 0.55, 1.25, 0.2, 0.6, DARK, 0.12)
    for x in (-0.32, 0.32):
        panel(disc(0.15, 18), -0.68, 0.1, glow, 0.02, x=x, z=0.88)
    for hand in (-1, 1):
        with at(hand * 0.88, 0, 0.85, turn=90):
            panel(disc(0.26, 18), -0.1, 0.2, ORANGE, 0.04)
    cyl(0, 0, 1.48, 0.05, 0.4, SLATE, sides=8)
    ball(0, 0, 1.95, 0.15, RED, sides=14)


def chip(paint="#2d6b4f", core=DARK, legs=GOLD):
    """A microchip, standing on edge."""
    with at(0, 0, 1):
        for i in range(5):
            for hand in (-1, 1):
                box(-0.6 + 0.3 * i, 0, hand * 0.92 - 0.14, 0.12, 0.1, 0.28, legs, 0.02)
                box(hand * 0.92, 0, -0.66 + 0.3 * i, 0.28, 0.1, 0.12, legs, 0.02)
        panel(rounded(1.65, 1.65, 0.12), -0.12, 0.24, paint, 0.05)
        panel(rounded(0.95, 0.95, 0.08), -0.2, 0.2, core, 0.04)
        panel(disc(0.07, 12), -0.22, 0.1, "#8fe3ff glow", 0.0, x=-0.3, z=0.3)


def battery(paint=GREEN):
    """A battery with its charge showing."""
    cyl(0, 0, 0, 0.62, 1.75, DARK, edge=0.1)
    cyl(0, 0, 0.2, 0.65, 1.0, paint, edge=0.05)
    cyl(0, 0, 1.72, 0.24, 0.2, SILVER)
    with at(0, -0.62, 0.25, scale=0.4):
        bolt(WHITE)


def anchor(paint=NAVY):
    """An anchor."""
    ring(0, 0, 1.9, 0.2, 0.08, paint, True)
    box(0, 0, 0.2, 0.2, 0.2, 1.55, paint, 0.05)
    box(0, 0, 1.4, 1.0, 0.2, 0.17, paint, 0.05)
    path = [(0.85 * math.cos(math.radians(a)), 0, 0.95 + 0.85 * math.sin(math.radians(a))) for a in range(195, 346, 10)]
    tube(path, 0.11, paint)
    for hand in (-1, 1):
        with at(hand * 0.84, 0, 0.72, roll=-hand * 15):
            lathe(0, 0, -0.05, [(0, 0), (0.24, 0), (0, 0.42)], paint, 14)


def masks():
    """The two masks of the stage."""
    for x, y, paint, mood, turn in ((-0.45, -0.1, GOLD, 1, 12), (0.55, 0.15, "#7fb3e0", -1, -10)):
        with at(x, y, 1.05 + 0.1 * mood, roll=turn):
            panel([(-0.62, 0.7), (0.62, 0.7), (0.6, -0.1), (0.32, -0.65), (0, -0.8), (-0.32, -0.65), (-0.6, -0.1)],
                  -0.1, 0.24,
                  paint, 0.09)
            for hand in (-1, 1):
                panel(disc(0.14, 16, squash=0.7), -0.16, 0.1, DARK, 0.0, x=0.27 * hand, z=0.2)
            path = [(0.3 * math.cos(math.radians(a)), -0.13,
                     -0.25 - mood * 0.06 + mood * 0.24 * math.sin(math.radians(a)))
                    for a in range(180, 361, 15)]
            tube(path, 0.07, DARK)


def microphone(paint=RED):
    """A stage microphone."""
    cyl(0, 0, 0, 0.5, 0.12, DARK)
    cyl(0, 0, 0.1, 0.07, 0.8, SILVER, sides=12)
    with at(0, 0, 0.85, tilt=14):
        cyl(0, 0, 0, 0.2, 0.6, paint, 0.3)
        ball(0, 0, 0.95, 0.45, SILVER)
        ring(0, 0, 0.92, 0.46, 0.06, paint)


def play(paint=RED, mark=WHITE):
    """A play button."""
    panel(rounded(2.4, 1.75, 0.42), -0.15, 0.34, f"{paint} gloss", 0.08, z=1.0)
    panel([(-0.32, -0.48), (0.55, 0), (-0.32, 0.48)], -0.26, 0.2, mark, 0.05, z=1.0)


def bubble(paint=WHITE, mark=PINK):
    """A speech bubble with a heart."""
    panel(rounded(2.3, 1.5, 0.5), -0.16, 0.34, paint, 0.09, z=1.25)
    panel([(-0.6, 0.75), (-0.05, 0.75), (-0.75, 0.05)], -0.16, 0.34, paint, 0.05)
    panel(heart(0.46), -0.26, 0.2, f"{mark} gloss", 0.08, z=1.28)


def magnifier(paint=DARK):
    """A magnifying glass."""
    with at(0.12, 0, 1.35, roll=35):
        ring(0, 0, 0, 0.62, 0.12, paint, True)
        panel(disc(0.58), -0.03, 0.06, "#bfe6f7 glass", 0.02)
        cyl(0, 0, -1.55, 0.13, 0.95, RED, sides=14)


def gear(paint=SLATE, hole=WHITE, teeth=8):
    """A cogwheel."""
    outline = []
    for i in range(teeth):
        for share, r in ((-0.3, 0.78), (-0.2, 1.0), (0.2, 1.0), (0.3, 0.78)):
            a = 2 * math.pi * (i + share) / teeth
            outline.append((r * math.cos(a), r * math.sin(a)))
    panel(outline, -0.18, 0.36, paint, 0.05, z=1)
    panel(disc(0.34), -0.22, 0.44, hole, 0.03, z=1)


def book(paint=RED):
    """A closed book, upright."""
    box(0, 0, 0, 1.5, 0.5, 2.0, paint, 0.06)
    box(0.06, 0, 0.08, 1.48, 0.36, 1.84, CREAM, 0.02)
    box(0, -0.24, 1.3, 0.8, 0.06, 0.22, GOLD, 0.02)


def mortarboard(paint=NAVY):
    """A scholar's cap."""
    lathe(0, 0, 0.25, [(0, 0), (0.72, 0), (0.76, 0.5), (0, 0.5)], paint)
    with at(0, 0, 0.85, turn=45):
        box(0, 0, 0, 1.9, 1.9, 0.13, paint, 0.04)
    ball(0, 0, 1.02, 0.1, GOLD, sides=12)
    tube([(0, 0, 1.02), (0.6, -0.75, 1.0), (0.62, -0.8, 0.35)], 0.045, GOLD)
    ball(0.62, -0.8, 0.3, 0.13, GOLD, 1.4, 12)


def cutlery(paint=SILVER, plate=WHITE):
    """A plate between knife and fork."""
    with at(0, 0, 1):
        panel(disc(0.85), -0.06, 0.16, plate, 0.05)
        ring(0, -0.07, 0, 0.56, 0.04, "#dcd6ca", True)
    for z in (0.0,):
        box(-1.25, 0, z, 0.16, 0.14, 1.2, paint, 0.05)
        box(-1.25, 0, 1.15, 0.46, 0.12, 0.14, paint, 0.04)
        for dx in (-0.16, 0, 0.16):
            box(-1.25 + dx, 0, 1.2, 0.09, 0.1, 0.7, paint, 0.03)
        box(1.25, 0, z, 0.16, 0.14, 1.0, paint, 0.05)
        panel([(1.12, 0.95), (1.38, 0.95), (1.42, 1.7), (1.2, 1.95)], -0.05, 0.1, paint, 0.03)


def television(paint=DARK, shown="#58c4f0 glow"):
    """An old television with its aerial."""
    box(0, 0, 0.15, 2.1, 0.9, 1.5, paint, 0.14)
    box(-0.2, -0.42, 0.33, 1.45, 0.1, 1.12, shown, 0.08)
    for z in (0.65, 1.1):
        panel(disc(0.11, 14), -0.52, 0.12, YELLOW, 0.03, x=0.82, z=z)
    for hand in (-1, 1):
        tube([(0, 0, 1.62), (hand * 0.55, 0, 2.35)], 0.04, SILVER)
        ball(hand * 0.55, 0, 2.35, 0.08, RED, sides=10)
        cyl(hand * 0.7, 0, 0, 0.08, 0.2, WOOD, sides=8)


def house(paint=WHITE, roof=RED):
    """A little house."""
    box(0, 0, 0, 1.5, 1.2, 1.0, paint, 0.05)
    panel([(-1.0, 0.95), (1.0, 0.95), (0, 1.9)], -0.75, 1.5, roof, 0.08)
    box(0, -0.6, 0, 0.4, 0.1, 0.68, BROWN, 0.03)
    box(0.55, 0.2, 1.3, 0.25, 0.25, 0.65, roof, 0.03)


def parcel(paint="#d9a566", tape="#f1d6a8"):
    """A closed cardboard box."""
    box(0, 0, 0, 1.8, 1.6, 1.4, paint, 0.05)
    box(0, 0, 0.02, 0.36, 1.63, 1.4, tape, 0.02)


def price_tag(paint=GREEN):
    """A price tag on a string."""
    with at(0, 0, 1.1, roll=-30):
        panel([(-0.6, -1.0), (0.6, -1.0), (0.6, 0.55), (0, 1.1), (-0.6, 0.55)], -0.12, 0.24, paint, 0.07)
        panel(disc(0.15, 16), -0.16, 0.32, WHITE, 0.02, z=0.6)
        for z in (-0.1, -0.45):
            box(0, -0.14, z, 0.7, 0.06, 0.13, WHITE, 0.02)
        tube(curve([(0, -0.1, 0.6), (0.3, -0.2, 1.1), (0.05, 0, 1.5)]), 0.04, BROWN)


def calendar(paint=RED):
    """A desk calendar."""
    box(0, 0, 0, 1.9, 0.3, 1.75, WHITE, 0.08)
    box(0, -0.02, 1.3, 1.94, 0.34, 0.5, paint, 0.08)
    for x in (-0.5, 0.5):
        ring(x, 0, 1.8, 0.13, 0.05, DARK, True)
    for row in range(3):
        for col in range(4):
            mark = paint if (row, col) == (1, 2) else "#c3cad3"
            box(-0.6 + 0.4 * col, -0.15, 0.18 + 0.36 * row, 0.24, 0.06, 0.22, mark, 0.02)


def wrench(paint=SILVER):
    """A spanner."""
    with at(0, 0, 1.05, roll=35):
        box(0, 0, -0.75, 0.34, 0.2, 1.5, paint, 0.06)
        for z, turn in ((0.9, 90), (-0.9, 270)):
            path = [(0.36 * math.cos(math.radians(a)), 0, z + 0.36 * math.sin(math.radians(a)))
                    for a in range(turn + 40, turn + 321, 14)]
            tube(path, 0.15, paint)


def leaf(paint=GREEN):
    """A leaf."""
    with at(0, 0, 1.05, roll=25):
        panel([(0, -0.9), (0.5, -0.45), (0.62, 0.1), (0.4, 0.65), (0, 1.1), (-0.4, 0.65), (-0.62, 0.1), (-0.5, -0.45)],
              -0.1, 0.2,
              paint, 0.08)
        tube([(0, -0.14, -1.2), (0, -0.14, 0.7)], 0.05, "#d6f2b0")


def lotus(paint=PINK):
    """A flower of calm."""
    for ring_, (count, r, up, tilt) in enumerate(((8, 0.75, 0.35, 62), (6, 0.45, 0.6, 38), (4, 0.2, 0.8, 16))):
        for i in range(count):
            with at(0, 0, 0.1, turn=360 * i / count + 20 * ring_):
                with at(0, -r * 0.8, up, tilt=tilt):
                    puff(0, 0, 0.2, 0.5, 0.16, 1.05, paint if ring_ != 1 else "#f7a3c4", 1, 1)
    ball(0, 0, 0.95, 0.18, YELLOW, sides=14)


def chips_stack():
    """Gaming chips and a die."""
    for x, paint, tall in ((-0.6, RED, 5), (0.45, NAVY, 3)):
        for i in range(tall):
            cyl(x, 0.2, i * 0.24, 0.5, 0.22, paint if i % 2 else WHITE, edge=0.03, sides=24)
    with at(0.1, -0.75, 0, turn=20):
        box(0, 0, 0, 0.62, 0.62, 0.62, RED, 0.08)
        for x, z in ((-0.15, 0.15), (0.15, 0.46), (0, 0.3)):
            panel(disc(0.06, 10), -0.33, 0.04, WHITE, 0.0, x=x, z=z)


def cloud(paint=WHITE):
    """A cloud."""
    for x, z, r in ((-0.75, 0.55, 0.5), (0, 0.85, 0.72), (0.75, 0.6, 0.52), (0.25, 0.45, 0.45), (-0.3, 0.45, 0.45)):
        ball(x, 0, z, r, paint, 0.95, 24)


def star_sign(paint=GOLD, r=1.0):
    """A star, standing on two points."""
    panel(star(5, r, r * 0.45), -0.18, 0.36, paint, 0.07, z=r * 0.85)


def gem(paint="#7fe3f2 gloss"):
    """A cut gem."""
    lathe(0, 0, 0, [(0, 0), (1.0, 1.15), (0.65, 1.6), (0, 1.6)], paint, 8)
