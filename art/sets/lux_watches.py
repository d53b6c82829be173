"""The thirty watches of the collection, each on its strap as it lies on a cushion."""
import math
import random

import watches as w
from forms import at, ball, box, cyl, lathe, prism, ring, rounded, star, tube
from stage import frame_piece, studio
from treasures import BLACK, GOLD, PLATINUM, ROSE, SATIN_BLACK, SATIN_GOLD, SATIN_STEEL, STEEL, gem, standing
from watches import FACE, INK, around

FOLDER = "luxuries_modern"


def frame(_key):
    studio()
    frame_piece(360, 7, -9)


def _worn(draw):
    """A picture of a watch from its flat parts."""
    def picture():
        with standing():
            draw()
    return picture


def watch():
    """The gold watch for forty years of service."""
    w.leather("#6b3a1e")
    w.case(GOLD)
    w.plain(GOLD)
    w.dial("#fff6e0", False)
    w.marks(GOLD, ticks=INK)
    w.hands(GOLD)


def watch_moon():
    """A large moon over a midnight dial."""
    w.leather("#1a2036", "#8f9cc0")
    w.case(PLATINUM)
    w.plain(PLATINUM)
    w.dial("#1f3575")
    w.marks(PLATINUM, "dart", skip=(5, 6, 7))
    w.moon(6, 0.62, 0.52)
    w.hands(PLATINUM)


def watch_tourbillon():
    """A turning cage under an ivory dial."""
    w.leather("#4a2416", None, scales=True)
    w.case(ROSE)
    w.plain(ROSE)
    w.dial("#f7efdf", False)
    w.marks(ROSE, "dart", skip=(5, 6, 7))
    w.tourbillon(0, -0.46, 0.46, ROSE)
    w.hands("#27418f gloss")


def watch_unique():
    """Hours in a small dial, and all the rest engraved by hand."""
    w.leather("#0f5a4e", "#f0c860")
    w.case(GOLD, "barrel", False)
    prism(w.barrel(0.86, 1.18), 0.08, 0.09, "#0f7a6a gloss", 0.02)
    for i in range(6):
        tube([(0.07 * (i + 1) * math.cos(a) * (1 + 0.14 * math.sin(5 * a + i)), -0.56 + 0.07 * (i + 1) * math.sin(a) *
               (1 + 0.14 * math.sin(5 * a + i)), 0.175) for a in [2 * math.pi * k / 60 for k in range(60)]], 0.017,
               GOLD,
             True, 6)
    with at(0, 0.42, 0.11, scale=0.56):
        lathe(0, 0, 0, [(0, 0), (1.16, 0), (1.14, 0.14), (1.03, 0.16), (1.0, 0.06), (0, 0.04)], GOLD, 64)
        w.dial("#fffaf0", False)
        w.marks(INK, "dot")
        w.hands("#c41f2c gloss")


def watch_diver():
    """Large dots, a turning ring, an orange strap."""
    w.leather("#ff7a1c", None, wide=1.4)
    w.case(STEEL, crown=STEEL)
    w.scaled("#12356e", dots=True)
    w.dial("#0f2c5c", False)
    w.marks("#e9fff0 enamel", "dot", 0.8)
    w.hands("#e9fff0 enamel", "#ff7a1c", "rod")


def watch_daydate():
    """A gold bracelet, a ridged bezel, a green dial."""
    w.bracelet(GOLD)
    w.case(GOLD)
    w.fluted(GOLD)
    w.dial("#1d7a4a")
    w.marks(GOLD, skip=(0, 3))
    w.date(3)
    box(0, 0.68, FACE - 0.01, 0.74, 0.2, 0.04, GOLD, 0.02)
    box(0, 0.68, FACE, 0.68, 0.14, 0.04, "#ffffff", 0.0)
    for i in range(6):
        box(-0.25 + 0.1 * i, 0.68, FACE + 0.02, 0.06, 0.08, 0.025, INK, 0.0)
    w.hands(GOLD)


def watch_yacht():
    """White as a sail, with the five balls of the countdown."""
    w.leather("#f4f6f8", "#2a6ad0", 1.4)
    w.case(ROSE, buttons=2)
    w.scaled("#2a6ad0", metal=ROSE)
    w.dial("#ffffff", False)
    for i in range(5):
        x, y = around(10 + i, 0.55)
        cyl(x, y, FACE - 0.01, 0.14, 0.04, ("#e0263a gloss", "#2a6ad0 gloss")[i > 2], edge=0.01, sides=28)
    w.marks("#2a6ad0 gloss", r=0.88)
    w.hand(4.2, 0.5, 0.08, "#1a3f7a gloss")
    w.hand(7.6, 0.78, 0.06, "#1a3f7a gloss", 0.09)
    cyl(0, 0, FACE + 0.05, 0.06, 0.1, ROSE, sides=16)


def watch_gmt():
    """Half day, half night, and a second hour hand."""
    w.bracelet(STEEL, SATIN_STEEL)
    w.case(STEEL)
    w.scaled("#f0a52a", halves="#20306e")
    w.dial("#23262e", False)
    w.marks("#ffffff", "dot")
    w.date(3)
    w.hand(4.6, 0.72, 0.03, "#ff5a2a gloss", 0.045, kind="rod")
    x, y = around(4.6, 0.72)
    with at(x, y, FACE + 0.045, turn=-30 * 4.6):
        prism([(-0.11, 0), (0.11, 0), (0, 0.18)], 0, 0.035, "#ff5a2a gloss", 0.0)
    w.hands("#f2f4f6 satin", kind="rod")


def watch_enamel():
    """A lotus, fired nine times."""
    w.leather("#a3203a", "#f0c0b0", scales=True)
    w.case(GOLD)
    w.plain(GOLD)
    w.dial("#1ba7a0", False)
    for ring_, count, size, paint in ((0.5, 9, 0.4, "#ffd9e6"), (0.33, 7, 0.33, "#ff9cc0"), (0.16, 5, 0.24, "#f0588f")):
        for i in range(count):
            with at(0, 0, FACE, turn=360 * i / count + 90 * (count == 7)):
                petal = [(ring_ + 0.62 * size * math.cos(a), 0.42 * size * math.sin(a)) for a in
                         [2 * math.pi * k / 16 for k in range(16)]]
                lift = 0.01 + 0.03 * (0.5 - ring_)
                prism(petal, lift, 0.012, f"{paint} gloss", 0.0)
                tube([(a, b, lift + 0.012) for a, b in petal], 0.012, GOLD, True, 6)
    for i in range(12):
        x, y = around(i, 0.92)
        ball(x, y, FACE, 0.035, GOLD, sides=10)
    w.hands(GOLD)


def watch_racing():
    """Black and white registers and a strap with holes."""
    w.leather("#202329", "#e0263a", holes=True)
    w.case(STEEL, buttons=2)
    w.scaled("#1d2026")
    w.dial("#fbfbf8", False)
    w.marks("#1d2026 gloss", skip=(3, 6, 9), ticks="#e0263a")
    for hour in (3, 6, 9):
        w.small(hour, 0.5, 0.29, "#1d2026", STEEL, "#ffffff", hour)
    w.hands("#1d2026 gloss", "#e0263a")


def watch_carbon():
    """Black, light, and lit in acid yellow."""
    w.leather("#1b1d21", "#d8f02a", 1.42)
    w.case("#25282e gloss", "octagon", False, SATIN_BLACK)
    chance = random.Random(2)
    for _ in range(90):
        a, far = chance.uniform(0, 2 * math.pi), chance.uniform(1.05, 1.24)
        with at(far * math.cos(a), far * math.sin(a), 0.125, turn=chance.uniform(-30, 30)):
            box(0, 0, 0, 0.16, 0.035, 0.008, chance.choice(("#4a4f58 gloss", "#363a42 gloss")), 0.0)
    ring(0, 0, 0.13, 1.02, 0.045, "#d8f02a gloss")
    w.dial("#15171b", False)
    w.marks("#d8f02a enamel")
    w.hands("#d8f02a enamel", "#ffffff", "rod")


def watch_meteorite():
    """A dial of crossing crystals that fell from the sky."""
    w.leather("#33373f", "#9aa2ad")
    w.case(SATIN_BLACK)
    w.plain(BLACK)
    w.dial("#8f979f", False)
    chance = random.Random(7)
    for i in range(110):
        a, far = chance.uniform(0, 2 * math.pi), 0.86 * math.sqrt(chance.random())
        long = min(0.42, 0.92 - far) * chance.uniform(0.5, 1)
        with at(far * math.cos(a), far * math.sin(a), FACE, turn=chance.choice((18, 78, 138))):
            box(0, 0, -0.004 + 0.0001 * i, 2 * long, chance.uniform(0.03, 0.08), 0.012,
                chance.choice(("#c3cad0 gloss", "#69727c gloss", "#e6ebef gloss", "#a3abb3 gloss")), 0.0)
    w.marks(BLACK, "dart")
    w.hands(BLACK, "#ff7a2a")


def watch_split():
    """Two long hands that part: one red, one blue."""
    w.leather("#c98a4c", "#fff0d8")
    w.case(GOLD, buttons=2, crown=GOLD)
    w.plain(GOLD)
    w.dial("#fff0cf", False)
    w.marks(INK, ticks=INK, skip=(3, 9))
    for hour in (3, 9):
        w.small(hour, 0.48, 0.32, "#ffffff", GOLD, INK, 5)
    w.hands(INK)
    w.hand(5.1, 0.9, 0.026, "#e0263a gloss", 0.12, 0.26, "rod")
    w.hand(6.5, 0.9, 0.026, "#1f62d8 gloss", 0.14, 0.26, "rod")


def watch_jump():
    """A case of the twenties: one window for the hour, one for the minute."""
    w.leather("#2a1a16", None, 1.5, scales=True)
    w.case(GOLD, "tank", False)
    for i in range(6):
        for hand in (-1, 1):
            box(hand * (0.95 - 0.07 * i), 0, 0.1, 0.035, 2.2 - 0.18 * i, 0.05, SATIN_GOLD, 0.01)
    prism(rounded(0.8, 0.62, 0.1), 0.09, 0.08, GOLD, 0.02, 0, 0.6)
    prism(rounded(0.62, 0.44, 0.05), 0.13, 0.05, "#ffffff", 0.0, 0, 0.6)
    for i in range(10):
        cyl(-0.2 + 0.1 * (i % 5), 0.68 - 0.16 * (i // 5), 0.17, 0.035, 0.02, INK, edge=0.0, sides=12)
    arch = [(0.62 * math.cos(math.radians(a)), 0.62 * math.sin(math.radians(a))) for a in range(-160, -19, 10)]
    inner = [(0.36 * math.cos(math.radians(a)), 0.36 * math.sin(math.radians(a))) for a in range(-20, -161, -10)]
    prism(arch + inner, 0.12, 0.05, "#ffffff", 0.0, 0, -0.1)
    for a in range(-150, -29, 20):
        with at(0.5 * math.cos(math.radians(a)), -0.1 + 0.5 * math.sin(math.radians(a)), 0.16, turn=a + 90):
            box(0, 0, 0, 0.03, 0.12, 0.02, INK, 0.0)
    with at(0, -0.1, 0.18, turn=24):
        prism([(-0.05, 0.05), (0.05, 0.05), (0, -0.6)], 0, 0.03, "#c41f2c gloss", 0.0)
    ball(0, -0.1, 0.2, 0.09, GOLD, sides=14)


def watch_openwork():
    """Nothing but wheels."""
    w.leather("#1d4fa0", "#cfe0ff")
    w.case(STEEL)
    w.plain(STEEL)
    w.movement()
    w.marks(STEEL, "baton", 0.9)
    w.hands("#2a5fd8 gloss")


def watch_fusion():
    """A black ring screwed to a body of gold."""
    w.leather("#1c1e22", None, 1.44)
    w.case(GOLD, "round", False, "#1c1e22 gloss")
    for hand in (-1, 1):
        box(0, 1.14 * hand, -0.2, 1.3, 0.4, 0.28, GOLD, 0.06)
        box(1.26 * hand, 0, -0.2, 0.2, 0.8, 0.3, "#1c1e22 gloss", 0.06)
    lathe(0, 0, 0.1, [(1.0, 0), (1.25, 0), (1.24, 0.09), (1.02, 0.1)], "#23262b gloss", 64)
    for i in range(6):
        x, y = around(2 * i + 1, 1.13)
        cyl(x, y, 0.19, 0.07, 0.03, GOLD, edge=0.01, sides=18)
        with at(x, y, 0.215, turn=40 * i):
            box(0, 0, 0, 0.11, 0.025, 0.01, "#5a3a10", 0.0)
    w.dial("#2c3036", False)
    w.marks(GOLD)
    w.small(6, 0.48, 0.27, "#1c1e22", GOLD, "#ffe0a0", 2)
    w.hands(GOLD, kind="rod")


def watch_rosegold():
    """Rose gold from clasp to crown, and a dial that blushes."""
    w.bracelet(ROSE)
    w.case(ROSE)
    w.plain(ROSE)
    w.dial("#f2a58f")
    w.marks("#fff0e6 satin")
    w.hands("#fff0e6 satin", "#a8483a")


def watch_perpetual():
    """Day, date, month and moon."""
    w.leather("#27346b", "#aab8e8", scales=True)
    w.case(PLATINUM)
    w.plain(PLATINUM)
    w.dial("#f5f7fa", False)
    w.marks("#27346b gloss", skip=(3, 6, 9), r=0.88)
    for hour in (3, 9, 0):
        w.small(hour, 0.48, 0.27, "#dfe6f2", "#27346b gloss", INK, hour + 2)
    w.moon(6, 0.64, 0.36)
    w.hands("#27346b gloss")


def watch_repeater():
    """Two hammers and a coiled gong."""
    w.leather("#3a1c1c", "#d8a08a")
    w.case(ROSE)
    w.plain(ROSE)
    w.dial("#23191b", False)
    for r in (0.9, 0.8):
        ring(0, 0, FACE + 0.05, r, 0.028, "#7fa8e8 polish", part=(-60, 230))
    for x, turn in ((-0.32, 20), (0.32, -20)):
        with at(x, -0.6, FACE, turn=turn):
            prism([(-0.09, -0.2), (0.09, -0.2), (0.05, 0.3), (-0.05, 0.3)], 0, 0.09, PLATINUM, 0.02)
            cyl(0, 0.3, 0, 0.1, 0.11, ROSE, sides=20)
            ball(0, 0.3, 0.11, 0.05, "#e0245a gloss", sides=10)
    w.cog(0, -0.3, FACE, 0.2, SATIN_GOLD, 14)
    w.marks(ROSE, "dot", 0.66, skip=(4, 5, 6, 7, 8))
    w.hands(ROSE)
    box(-1.34, 0, -0.2, 0.16, 0.7, 0.22, ROSE, 0.06)


def watch_sapphire():
    """A case as clear as ice over blue wheels."""
    w.leather("#bfe4f6 gloss", None, 1.36)
    w.case("#cfeefb gloss", crown="#e8f8ff gloss")
    lathe(0, 0, 0.1, [(1.0, 0), (1.26, 0), (1.22, 0.1), (1.08, 0.15), (1.0, 0.12)], "#e4f7ff spark", 24)
    w.movement("#3f7fe0 satin", "#dfe9f2 satin", "#a9d6ef")
    for i in range(12):
        x, y = around(i, 0.9)
        gem(x, y, FACE + 0.02, 0.07, "sapphire", count=8, seed=i)
    w.hands("#143a9a gloss")


def watch_emerald():
    """Forty emeralds of one green."""
    w.leather("#0e4a30", None, scales=True)
    w.case(GOLD)
    w.jewelled(("emerald",), GOLD, "baguette", 40, 0.105)
    w.dial("#f8e8bf", False)
    w.marks("emerald", "gem")
    w.hands("#0e6a42 gloss")


def watch_baguette():
    """Diamonds, wherever there was room for one."""
    w.bracelet(PLATINUM, stones="diamond")
    w.case(PLATINUM)
    w.jewelled(("diamond",), PLATINUM, "baguette", 36, 0.115)
    cyl(0, 0, FACE - 0.06, 1.02, 0.04, PLATINUM, edge=0.0, sides=48)
    for r, count in ((0.88, 30), (0.7, 24), (0.52, 18), (0.34, 12), (0.16, 6)):
        for i in range(count):
            x, y = around(12 * i / count, r)
            gem(x, y, FACE - 0.02, 0.085, "diamond", "round", 8, seed=i)
    w.hands("#1f3f9a gloss")


def watch_rainbow():
    """Every colour in the right order."""
    w.leather("#17181c", "#f0b0d8")
    w.case(ROSE)
    w.jewelled(("ruby", "pink", "amethyst", "sapphire", "aqua", "emerald", "amber"), ROSE, "square", 35, 0.1)
    w.dial("#17181c", False)
    for i, stone in enumerate(("ruby", "ruby", "pink", "amethyst", "amethyst", "sapphire", "sapphire", "aqua",
                               "emerald",
                               "emerald", "amber", "amber")):
        x, y = around(i + 0.001, 0.8)
        gem(x, y, FACE + 0.02, 0.1, stone, count=8, seed=i)
    w.hands(ROSE)


def watch_astro():
    """The planets on their rounds under the stars."""
    w.leather("#151a3c", "#7f8ce0")
    w.case(GOLD)
    w.scaled("#e9b84a", INK, GOLD)
    w.dial("#141a48", False)
    chance = random.Random(12)
    for _ in range(60):
        a, far = chance.uniform(0, 2 * math.pi), 0.95 * math.sqrt(chance.random())
        ball(far * math.cos(a), far * math.sin(a), FACE, chance.uniform(0.01, 0.024), "#ffffff glow", sides=8)
    prism(star(12, 0.24, 0.15), FACE, 0.05, "#ffd23e enamel", 0.01)
    cyl(0, 0, FACE + 0.03, 0.13, 0.05, "#fff0a0 enamel", sides=24)
    for r, hour, size, paint in ((0.38, 1.4, 0.07, "#e8a070 gloss"), (0.56, 8.2, 0.1, "#4f9ff0 gloss"),
                                 (0.74, 4.1, 0.08, "#e8503a gloss"), (0.9, 10.6, 0.12, "#f0d09a gloss")):
        ring(0, 0, FACE, r, 0.01, GOLD, sides=6)
        x, y = around(hour, r)
        ball(x, y, FACE + 0.05, size, paint, sides=20)
        if size > 0.11:
            with at(x, y, FACE + 0.06, tilt=24, turn=20):
                ring(0, 0, 0, 0.19, 0.02, GOLD, sides=8)


def watch_grand():
    """Thirty-three functions and nowhere to rest the eye."""
    w.leather("#5a2a18", None, scales=True)
    w.case(GOLD, buttons=4)
    w.fluted(GOLD)
    w.dial("#fff4da", False)
    w.marks(INK, "dot", 0.94)
    for hour, far, r, paint in ((0, 0.56, 0.25, "#ffffff"), (2, 0.6, 0.19, "#2a4fa0"), (4, 0.6, 0.21, "#ffffff"),
                                (8, 0.6, 0.21, "#ffffff"), (10, 0.6, 0.19, "#a3203a")):
        w.small(hour, far, r, paint, GOLD, INK if paint == "#ffffff" else "#ffffff", hour + 1)
    w.moon(6, 0.72, 0.3)
    w.tourbillon(0, 0, 0.2)
    w.hand(10.4, 0.52, 0.05, "#2a4fa0 gloss", 0.16)
    w.hand(1.3, 0.82, 0.04, "#2a4fa0 gloss", 0.18)


def watch_cathedral():
    """A rose window that strikes the hours."""
    w.leather("#3a2a5a", "#c8a8f0")
    w.case(BLACK, "octagon", False, GOLD)
    w.plain(GOLD)
    cyl(0, 0, FACE - 0.06, 1.02, 0.04, "#1c1826", edge=0.0, sides=48)
    panes = ("#e0305a", "#2f6fe8", "#f0b030", "#2fb080", "#8a4fe0", "#30b8e0")
    for i in range(12):
        with at(turn=30 * i):
            petal = [(0.66 + 0.23 * math.cos(a), 0.145 * math.sin(a) * (1 + 0.25 * math.cos(a))) for a in
                     [2 * math.pi * k / 18 for k in range(18)]]
            prism(petal, FACE - 0.02, 0.03, f"{panes[i % 6]} enamel", 0.0)
            tube([(a, b, FACE + 0.02) for a, b in petal], 0.02, GOLD, True, 6)
        with at(turn=30 * i + 15):
            cyl(0.9, 0, FACE - 0.02, 0.07, 0.03, f"{panes[(i + 3) % 6]} enamel", edge=0.0, sides=16)
            ring(0.9, 0, FACE + 0.01, 0.07, 0.014, GOLD, sides=6)
            cyl(0.33, 0, FACE - 0.02, 0.075, 0.03, f"{panes[(i + 2) % 6]} enamel", edge=0.0, sides=16)
    ring(0, 0, FACE + 0.02, 0.42, 0.02, GOLD, sides=8)
    w.hands("#fff4d8 satin")


def watch_record():
    """Old steel, a salmon dial, and the laurels of two auctions."""
    w.leather("#7a1f33", "#f0c0b8")
    w.case(PLATINUM, "cushion", True, GOLD, buttons=2)
    w.plain(GOLD)
    w.dial("#f7a57a")
    for hand in (-1, 1):
        for i in range(9):
            a = math.radians(-90 + hand * (20 + 16 * i))
            with at(0.78 * math.cos(a), 0.78 * math.sin(a), FACE + 0.01, turn=math.degrees(a) + 90 * hand + 24 * hand):
                prism([(0.13 * math.cos(t), 0.05 * math.sin(t)) for t in [2 * math.pi * k / 12 for k in range(12)]], 0,
                      0.035, GOLD, 0.01)
    w.small(3, 0.4, 0.24, "#ffe0cc", GOLD, INK, 4)
    w.small(9, 0.4, 0.24, "#ffe0cc", GOLD, INK, 8)
    w.hands("#5a1a2a gloss")


def watch_commission():
    """Nine years of engraving, and three small dials for the time."""
    w.leather("#4f5a3a", "#e0d8a8")
    w.case(ROSE, "cushion", False, GOLD)
    prism(rounded(2.2, 2.2, 0.55, 10), 0.1, 0.06, "#fbe9d2 gloss", 0.02)
    for r in range(5):
        for i in range(36):
            a = math.radians(10 * i + 5 * (r % 2))
            ball((0.28 + 0.17 * r) * math.cos(a), (0.28 + 0.17 * r) * math.sin(a), 0.15, 0.03, ROSE, 0.7, 8)
    for x, y, r, paint, hour in ((0, 0.44, 0.46, "#24406e", 10.2), (-0.5, -0.42, 0.4, "#ffffff", 2),
                                 (0.5, -0.42, 0.4, "#7a1f33", 7)):
        cyl(x, y, 0.14, r + 0.05, 0.07, GOLD, edge=0.02, sides=40)
        cyl(x, y, 0.2, r - 0.02, 0.03, f"{paint} gloss", edge=0.0, sides=40)
        needle = INK if paint == "#ffffff" else "#ffe6b0 satin"
        for i in range(12):
            dx, dy = around(i, 0.82 * r)
            ball(x + dx, y + dy, 0.23, 0.022, needle, sides=8)
        with at(x, y, 0.12):
            w.hand(hour, 0.75 * r, 0.045, needle, 0.01)


def watch_dynasty():
    """A crest under a crown, ringed with pearls, for heirs to come."""
    w.leather("#5a1f7a", "#f0c860", scales=True)
    w.case(GOLD)
    lathe(0, 0, 0.08, [(1.0, 0), (1.26, 0), (1.24, 0.06), (1.02, 0.06)], GOLD, 64)
    for i in range(36):
        x, y = around(i / 3, 1.13)
        ball(x, y, 0.19, 0.092, "#fff6ea gloss", sides=14)
    w.dial("#4a1a6a")
    shield = [(-0.4, 0.26), (0.4, 0.26), (0.4, -0.12), (0.22, -0.44), (0, -0.6), (-0.22, -0.44), (-0.4, -0.12)]
    prism([(1.14 * x, 1.14 * y + 0.02) for x, y in shield], FACE - 0.01, 0.04, GOLD, 0.01)
    for x, y, paint in ((-0.19, 0.12, "#c41f2c"), (0.19, 0.12, "#fff6ea"), (-0.17, -0.2, "#fff6ea"),
                        (0.17, -0.2, "#c41f2c")):
        prism(rounded(0.33, 0.3, 0.03), FACE + 0.02, 0.02, f"{paint} gloss", 0.0, x, y)
    prism([(-0.3, 0.38), (0.3, 0.38), (0.4, 0.74), (0.17, 0.56), (0, 0.84), (-0.17, 0.56), (-0.4, 0.74)], FACE, 0.06,
          GOLD,
          0.015)
    for x, y in ((-0.4, 0.76), (0, 0.86), (0.4, 0.76)):
        ball(x, y, FACE + 0.05, 0.05, "#fff6ea gloss", sides=10)
    w.hands("#ffe6b0 satin")


def watch_singular():
    """One hand, one jewel."""
    w.leather("#101115", None, 1.2)
    lathe(0, 0, -0.26, [(0, 0), (1.1, 0), (1.3, 0.16), (1.32, 0.26), (1.28, 0.36), (1.16, 0.4), (0, 0.36)],
          "#15161b gloss", 80)
    ring(0, 0, 0.1, 1.22, 0.035, GOLD)
    gem(0, 0.72, 0.2, 0.32, "diamond", count=16)
    for i in range(6):
        a = math.radians(60 * i + 30)
        ball(0.32 * math.cos(a), 0.72 + 0.32 * math.sin(a), 0.22, 0.05, GOLD, sides=10)
    w.hand(7.3, 1.0, 0.06, GOLD, 0.08, 0.3)
    cyl(0, 0, FACE, 0.1, 0.16, GOLD, sides=24)


PICTURES = {name: _worn(draw) for name, draw in list(globals().items()) if name.startswith("watch") and callable(draw)}
