"""The jewels of the collection: each fills its picture and stands on its lowest point, as on a lit shelf."""
import math

from creatures import lion_head
from forms import at, ball, box, curve, cyl, dome, lathe, panel, prism, puff, ring, rounded, tube
from stage import frame_piece, studio
from treasures import (BLACK, Bust, GOLD, PLATINUM, ROSE, SATIN_GOLD, beads, chain, circlet, claws, collet, curb,
                       facing, finger_ring, gem, halo, standing, way_along)

FOLDER = "luxuries_modern"
PEARL = "#fff4e8 gloss"
CROWNS = ("jewel_crown", "jewel_coronet", "tiara", "jewel_bangles", "jewel_cuban_bracelet")


def frame(key):
    studio()
    frame_piece(360, *((14, 0) if key in CROWNS else (6, -12)))


def _row(way, stones, size, metal=PLATINUM, grow=1.0, cut="round", step=2.35, count=12, lay=at):
    """Set stones side by side along a line, the middle ones larger by `grow`."""
    whole = sum(math.dist(a, b) for a, b in zip(way, way[1:]))
    total, sizes = 0.0, []
    while total < whole:
        share = min(1.0, total / whole)
        s = size * (1 + (grow - 1) * math.sin(math.pi * share) ** 1.6)
        sizes.append((total + step * s / 2, s))
        total += step * s
    scale = whole / total
    marks = way_along(way, whole / 400)
    for i, (far, s) in enumerate(sizes):
        x, y, z, turn = marks[min(len(marks) - 1, round(far * scale / whole * 400))]
        with lay(x, y, z, turn):
            if cut == "round":
                collet(0, 0, 0, s * 0.86, stones[i % len(stones)], metal, cut, count, i)
            else:
                cyl(0, 0, -0.5 * s, 0.8 * s, 0.4 * s, metal, edge=0.02, sides=16)
                gem(0, 0, 0, s, stones[i % len(stones)], cut, seed=i)


def _drop(x, y, size, stone, metal=PLATINUM, ring_of=None):
    """A pear-shaped stone that hangs from a point, perhaps ringed with small ones."""
    ball(x, y, 0, 0.14 * size, metal, sides=12)
    with at(x, y - 1.45 * size, 0):
        prism([(1.1 * size * a, 1.1 * size * b) for a, b in _pear()], -0.3 * size, 0.22 * size, metal, 0.03)
        gem(0, 0, 0, size, stone, "pear", 20)
        if ring_of:
            halo([(1.28 * size * a, 1.25 * size * b) for a, b in _pear()], -0.02, 0.13 * size, ring_of, metal)


def _pear():
    return [(0.82 * math.cos(a) * (1 - 0.32 * max(0, math.sin(a)) ** 1.5), math.sin(a) + 0.3 * max(0, math.sin(a)) ** 6)
            for a in [2 * math.pi * i / 40 for i in range(40)]]


def _oval(wide, tall, count=40):
    return [(wide * math.cos(2 * math.pi * i / count), tall * math.sin(2 * math.pi * i / count)) for i in range(count)]


def necklace_royal():
    """A collar of diamonds from which nine sapphires hang."""
    with standing():
        bust = Bust("#3a1730")
        for wide, low, size in ((2.6, -1.0, 0.095), (2.2, -0.6, 0.105), (1.8, -0.2, 0.095)):
            _row(bust.worn(wide, low, 0.05), ("diamond",), size, PLATINUM, 1.5, lay=bust.lay)
        way = way_along(bust.worn(2.6, -1.0), 0.01)
        for i in range(9):
            x, y, z, _ = way[round((0.24 + 0.52 * i / 8) * (len(way) - 1))]
            size = 0.16 + 0.11 * math.sin(math.pi * (i + 0.5) / 9)
            with bust.lay(*bust.front(x, y - 0.16, 0.09)):
                _drop(0, 0, size, "sapphire", PLATINUM, "diamond")


def tiara():
    """A garland of diamonds that rises to its middle."""
    with at(scale=(1, 0.55, 1)):
        for i in range(33):
            a = math.radians(180 + 180 * i / 32)
            rise = math.sin(math.pi * i / 32) ** 1.5
            x, y = 2.1 * math.cos(a), 2.1 * math.sin(a)
            with at(x, y, 0.1, turn=math.degrees(a) + 90, scale=(1, 1 / 0.55, 1)):
                with standing():
                    collet(0, 0, 0, 0.11, "diamond", count=10, seed=i)
                    if i % 4 == 0:
                        tall = 0.35 + 1.0 * rise
                        tube([(0, 0.1, 0), (0, tall, 0)], 0.035, PLATINUM)
                        gem(0, tall, 0.06, 0.13 + 0.14 * rise, "diamond", "round" if i != 16 else "pear", 16, seed=i)
                        ball(0, tall + 0.3 + 0.2 * rise, 0, 0.06 + 0.05 * rise, PEARL, sides=14)
                    elif i % 4 == 2:
                        tall = 0.25 + 0.55 * rise
                        with at(0, tall * 0.55 + 0.1, 0):
                            ring(0, 0, 0, tall * 0.42, 0.035, PLATINUM, sides=8)
                            gem(0, 0, 0.02, 0.07 + 0.1 * rise, "diamond", count=12, seed=i)
    with at(scale=(1, 0.55, 1)):
        ring(0, 0, -0.04, 2.1, 0.05, PLATINUM, part=(175, 365))


def _pendant(velvet, metal=GOLD, low=-0.62, link=0.15):
    """A chain on a bust; gives the place where its pendant hangs."""
    bust = Bust(velvet, metal)
    chain(bust.worn(1.95, low, 0.06, 1.0), link, metal, 0.3, bust.lay)
    return bust.lay(*bust.front(0, low, 0.09))


def jewel_lion():
    """A golden lion that roars very quietly."""
    with standing():
        with _pendant("#45202b", GOLD, -0.3, 0.17):
            ring(0, -0.06, 0.03, 0.12, 0.045, GOLD)
            with at(0, -0.98, 0.24, tilt=-82, scale=0.66):
                lion_head(GOLD, SATIN_GOLD, "#e0245a gloss", BLACK)


def jewel_cuban():
    """A curb chain as thick as a thumb."""
    with standing():
        bust = Bust("#1f2a44")
        curb(bust.worn(2.3, -1.15, 0.12), 0.72, GOLD, lay=bust.lay)


def _leaning(lean=38):
    """A ring that leans its stone towards the viewer."""
    return at(tilt=lean, turn=14)


def jewel_eternity():
    """Diamonds all the way round."""
    with _leaning(20):
        finger_ring(PLATINUM, 0.34, 0.1, 0.9)
        for i in range(22):
            a = 2 * math.pi * i / 22
            with facing(1.0 * math.cos(a), 0, 1.0 * math.sin(a), (math.cos(a), 0, math.sin(a))):
                gem(0, 0, 0.05, 0.155, "diamond", "round", 12, 0.2, i)
        for i in range(22):
            a = 2 * math.pi * (i + 0.5) / 22
            for y in (-0.14, 0.14):
                ball(1.05 * math.cos(a), y, 1.05 * math.sin(a), 0.035, PLATINUM, sides=8)


def jewel_sapphire_drop():
    """A pair of earrings: two drops of the sea."""
    with standing():
        for x in (-0.85, 0.85):
            tube(curve([(x, 0.95, -0.2), (x, 1.3, -0.1), (x, 1.2, 0.12), (x, 0.95, 0.1)]), 0.035, PLATINUM)
            gem(x, 0.85, 0.1, 0.2, "diamond", count=14)
            claws(x, 0.85, 0.1, 0.2, PLATINUM)
            collet(x, 0.48, 0, 0.1, "diamond")
            _drop(x, 0.36, 0.52, "sapphire", PLATINUM, "diamond")


def jewel_butterfly():
    """A brooch with wings of four colours."""
    with standing():
        for hand in (-1, 1):
            with at(scale=(hand, 1, 1)):
                for wing, stone, size in ((_wing(0.35, 0.3, 1.5, 1.15, 28), ("sapphire", "aqua"), 0.125),
                                          (_wing(0.28, -0.22, 1.05, 0.8, -42), ("pink", "amethyst"), 0.115)):
                    prism(wing, -0.08, 0.1, GOLD, 0.03)
                    tube([(*p, 0.03) for p in wing], 0.04, GOLD, True, 8)
                    cx, cy = (sum(p[k] for p in wing) / len(wing) for k in (0, 1))
                    for k, share in enumerate((0.8, 0.52, 0.24)):
                        way = [(cx + share * (x - cx), cy + share * (y - cy), 0) for x, y in wing]
                        way.append(way[0])
                        for i, (x, y, _, _) in enumerate(way_along(way, 2.05 * size)):
                            gem(x, y, 0.04, size, stone[k % 2], "round", 8, 0.2, i)
        for i in range(6):
            gem(0, 0.5 - 0.2 * i, 0.12, 0.15 - 0.012 * i, "diamond", count=10, seed=i)
        ball(0, 0.72, 0.05, 0.15, GOLD, sides=16)
        for hand in (-1, 1):
            tube(curve([(0.04 * hand, 0.8, 0.05), (0.16 * hand, 1.1, 0.05), (0.4 * hand, 1.32, 0.05)]), 0.028, GOLD)
            gem(0.42 * hand, 1.34, 0.05, 0.07, "diamond", count=8)


def _wing(x, y, long, wide, turn):
    """The outline of a butterfly's wing that starts at (x, y)."""
    c, s = math.cos(math.radians(turn)), math.sin(math.radians(turn))
    way = [(long * (0.5 - 0.5 * math.cos(t)), wide / 2 * math.sin(t) * (1.25 - 0.55 * math.cos(t)) / 1.3) for t in
           [2 * math.pi * i / 36 for i in range(36)]]
    return [(x - 0.2 + a * c - b * s, y + a * s + b * c) for a, b in way]


def jewel_bangles():
    """Seven of them, so everyone can hear."""
    for i in range(7):
        with at(0.07 * math.sin(2.1 * i), 0.05 * math.cos(1.7 * i), 0.25 * i, tilt=3 * math.sin(3 * i),
                roll=3 * math.cos(2 * i)):
            if i % 3 == 1:
                for k in range(44):
                    a = 2 * math.pi * k / 44
                    ball(1.2 * math.cos(a), 1.2 * math.sin(a), 0, 0.105, SATIN_GOLD, sides=12)
            elif i % 3 == 2:
                for half in (0, math.pi):
                    tube([((1.2 + 0.05 * math.cos(14 * t + half)) * math.cos(t),
                           (1.2 + 0.05 * math.cos(14 * t + half)) *
                           math.sin(t), 0.05 * math.sin(14 * t + half)) for t in [2 * math.pi * k / 160 for k in
                                                                                 range(160)]], 0.065, GOLD, True, 10)
            else:
                ring(0, 0, 0, 1.2, 0.1, GOLD)


def jewel_onyx_lion():
    """A signet of onyx with a golden lion."""
    with _leaning(48):
        finger_ring(GOLD, 0.5, 0.14)
        with at(0, 0, 1.0):
            lathe(0, 0, -0.12, [(0.3, -0.1), (0.62, 0.05), (0.82, 0.22), (0.8, 0.3), (0.7, 0.3)], GOLD, 48)
            cyl(0, 0, 0.06, 0.72, 0.14, "#17191f gloss", edge=0.04, sides=48)
            with at(0, 0, 0.3, tilt=-90, scale=0.4):
                lion_head(GOLD, SATIN_GOLD, BLACK, BLACK, 12)


def _shank(metal, wide=0.26):
    finger_ring(metal, wide, 0.1)
    for hand in (-1, 1):
        tube(curve([(0.62 * hand, 0, 0.72), (0.36 * hand, 0, 0.98), (0.24 * hand, 0, 1.12)]), 0.09, metal)


def jewel_solitaire():
    """One stone, no company."""
    with _leaning():
        _shank(PLATINUM, 0.2)
        gem(0, 0, 1.42, 0.62, "diamond", "round", 16)
        claws(0, 0, 1.42, 0.62, PLATINUM, 6, 0.75, 30, 0.1)


def jewel_pearls():
    """Sixty-one pearls on a knotted thread."""
    with standing():
        bust = Bust("#203a3a")
        beads(bust.worn(2.2, -0.85, 0.1), 0.1, PEARL, 1.7)
        beads(bust.worn(1.8, -0.3, 0.08), 0.085, PEARL, 1.5)


def jewel_coronet():
    """A small crown of gold leaves and pearls."""
    circlet(1.5, 0.42, GOLD)
    for i in range(16):
        a = math.radians(22.5 * i)
        with at(1.53 * math.cos(a), 1.53 * math.sin(a), 0.36, turn=22.5 * i + 90):
            if i % 2 == 0:
                for roll in (-38, 0, 38):
                    with at(0, 0, 0.12, roll=roll):
                        panel([(0.16 * math.sin(t) * (1 + 0.3 * math.cos(t)), 0.34 - 0.34 * math.cos(t)) for t in
                               [2 * math.pi * k / 16 for k in range(16)]], -0.04, 0.08, GOLD, 0.02)
            else:
                tube([(0, 0, 0), (0, 0, 0.34)], 0.045, GOLD)
                ball(0, 0, 0.46, 0.14, PEARL, sides=18)
        with facing(1.54 * math.cos(a), 1.54 * math.sin(a), 0.21, (math.cos(a), math.sin(a), 0)):
            gem(0, 0, 0.02, 0.1, ("ruby", "emerald")[i % 2], "round", 10, 0.2, i)


def jewel_tiebar():
    """A bar of gold with a line of diamonds."""
    with standing():
        box(0, 0, -0.1, 3.6, 0.62, 0.16, GOLD, 0.06)
        box(0.25, 0, -0.42, 3.0, 0.4, 0.1, GOLD, 0.04)
        tube(curve([(-1.75, 0, -0.05), (-1.95, 0, -0.2), (-1.75, 0, -0.38), (-1.2, 0, -0.38)]), 0.09, GOLD)
        for i in range(13):
            gem(-1.5 + 0.25 * i, 0, 0.1, 0.125, "diamond", "square", seed=i)


def _links(stone, cut, round_):
    """A pair of cufflinks, one seen from the front and one with its bar."""
    for x, z, turn in ((-0.86, 0.05, -8), (0.9, 0, 42)):
        with standing(x, 0, z, turn=turn):
            if round_:
                lathe(0, 0, -0.18, [(0, 0), (0.7, 0), (0.78, 0.1), (0.76, 0.22), (0.64, 0.24)], PLATINUM, 48)
                gem(0, 0, 0.04, 0.56, stone, cut, 16, 0.1)
                for i in range(18):
                    a = math.radians(20 * i)
                    ball(0.68 * math.cos(a), 0.68 * math.sin(a), 0.07, 0.05, PLATINUM, sides=8)
            else:
                box(0, 0, -0.18, 1.44, 1.44, 0.22, GOLD, 0.08)
                for i in range(9):
                    gem(0.42 * (i % 3 - 1), 0.42 * (i // 3 - 1), 0.06, 0.22, stone, "square", seed=i)
            metal = PLATINUM if round_ else GOLD
            tube([(0, 0, -0.15), (0, 0, -0.95)], 0.09, metal)
            with at(0, 0, -1.0, turn=90):
                tube([(-0.42, 0, 0), (0.42, 0, 0)], 0.13, metal)
                for hand in (-1, 1):
                    ball(0.42 * hand, 0, 0, 0.15, metal, sides=14)


def jewel_diamond_links():
    """Cufflinks of nine square diamonds each."""
    _links("diamond", "square", False)


def jewel_sapphire_links():
    """Cufflinks of one round sapphire each."""
    _links("sapphire", "round", True)


def jewel_dogtag():
    """A soldier's tag, paved with diamonds."""
    with standing():
        bust = Bust("#3b4438")
        beads(bust.worn(1.95, -0.3, 0.05, 1.0), 0.045, PLATINUM)
        with bust.lay(*bust.front(0, -0.36, 0.1)), at(0, -0.8, 0.1, turn=5, tilt=5, scale=0.78):
            prism(rounded(1.3, 2.1, 0.42), -0.08, 0.12, GOLD, 0.04)
            tube([(x, y, 0.05) for x, y in rounded(1.24, 2.04, 0.4)], 0.05, GOLD, True)
            for row in range(10):
                for i in range(6 - row % 2):
                    x, y = 0.195 * (i - (5 - row % 2) / 2), 0.76 - 0.18 * row
                    if abs(x) < 0.6 - 0.26 * (abs(y) > 0.7):
                        gem(x, y, 0.06, 0.098, "diamond", "round", 8, 0.2, row + i)
            ring(0, 1.06, 0.02, 0.1, 0.04, GOLD)


def jewel_lionhead():
    """A gold signet whose ruby eyes follow the waiter."""
    with _leaning(30):
        finger_ring(GOLD, 0.56, 0.16)
        with at(0, -0.05, 1.42, scale=0.68, tilt=-24):
            lion_head(GOLD, SATIN_GOLD, "#ff2a50 enamel", BLACK)


def jewel_pave_dome():
    """Three hundred small stones on one dome."""
    with _leaning(44):
        finger_ring(ROSE, 0.5, 0.14)
        with at(0, 0, 0.86):
            dome(0, 0, 0, 0.92, ROSE, 0.82)
            for row, count in enumerate((1, 6, 12, 17, 21, 24)):
                up = math.radians(90 - 16.5 * row)
                for i in range(count):
                    a = 2 * math.pi * (i + 0.5 * (row % 2)) / count
                    out = (math.cos(up) * math.cos(a), math.cos(up) * math.sin(a), math.sin(up))
                    with facing(0.92 * out[0], 0.92 * out[1], 0.755 * out[2], (out[0], out[1], out[2] / 0.82)):
                        gem(0, 0, 0.01, 0.128, "diamond", "round", 8, 0.2, i + row)


def jewel_cuban_bracelet():
    """The curb chain again, closed round a wrist."""
    steps = 26
    for i in range(steps):
        a = 2 * math.pi * i / steps
        with at(1.45 * math.cos(a), 1.45 * math.sin(a), 0, turn=math.degrees(a) + 90):
            with standing(turn=0):
                with at(turn=26, tilt=16, scale=(1.0, 0.82, 1.0)):
                    ring(0, 0, 0, 0.27, 0.1, GOLD)
    with at(0, -1.5, 0):
        box(0, 0, -0.28, 0.9, 0.2, 0.56, GOLD, 0.08)
        with standing(0, -0.1, 0):
            for i in range(8):
                gem(-0.3 + 0.2 * (i % 4), 0.1 - 0.2 * (i // 4), 0.03, 0.1, "diamond", "square", seed=i)


def jewel_chain_gold():
    """A plain rope of gold, worn double."""
    with standing():
        bust = Bust("#4a1a22")
        for wide, low in ((2.5, -1.5), (2.0, -0.6)):
            marks = way_along(bust.worn(wide, low, 0.07), 0.05)
            for half in (0, math.pi):
                way = []
                for i, (x, y, z, turn) in enumerate(marks):
                    side, up = 0.05 * math.cos(0.62 * i + half), 0.04 * math.sin(0.62 * i + half)
                    a = math.radians(turn + 90)
                    way.append((x + side * math.cos(a), y + side * math.sin(a), z + up))
                tube(way, 0.055, GOLD)


def jewel_trilogy():
    """Past, present and future."""
    with _leaning():
        _shank(GOLD)
        for x, z, r, roll in ((-0.66, 1.12, 0.36, -24), (0.66, 1.12, 0.36, 24), (0, 1.36, 0.5, 0)):
            with at(x, 0, z, roll=roll):
                gem(0, 0, 0, r, "diamond", "round", 16)
                claws(0, 0, 0, r, GOLD, 4, 0.7, 45, 0.13)


def jewel_riviere():
    """A river of diamonds that swells towards its middle."""
    with standing():
        bust = Bust("#1d2b52")
        _row(bust.worn(2.4, -1.0, 0.07), ("diamond",), 0.13, PLATINUM, 2.1, step=2.2, count=16, lay=bust.lay)


def jewel_ruby_ring():
    """An oval ruby in a wreath of diamonds."""
    with _leaning(46):
        _shank(GOLD)
        with at(0, 0, 1.3):
            prism(_oval(0.72, 0.86), -0.2, 0.16, GOLD, 0.05)
            gem(0, 0, 0.05, 0.58, "ruby", "oval", 18)
            halo(_oval(0.64, 0.79), 0, 0.115, "diamond", GOLD)


def jewel_sapphire_ring():
    """A step-cut sapphire between two diamonds."""
    with _leaning(44):
        _shank(PLATINUM)
        with at(0, 0, 1.34):
            box(0, 0, -0.28, 1.1, 1.4, 0.2, PLATINUM, 0.08)
            gem(0, 0, 0.02, 0.7, "sapphire", "emerald")
            for x in (-0.52, 0.52):
                for y in (-0.62, 0.62):
                    ball(x, y, 0.04, 0.09, PLATINUM, sides=12)
        for hand in (-1, 1):
            with at(0.78 * hand, 0, 1.1, roll=34 * hand):
                gem(0, 0, 0.02, 0.34, "diamond", "emerald")


def jewel_emerald_pendant():
    """An emerald with a garden inside."""
    with standing():
        with _pendant("#e8e0d2", PLATINUM, -0.3):
            collet(0, -0.08, 0.04, 0.12, "diamond")
            with at(0, -1.0, 0.14, tilt=5, scale=0.8):
                prism(rounded(1.6, 2.0, 0.32), -0.2, 0.16, PLATINUM, 0.05)
                gem(0, 0, 0.06, 0.74, "emerald", "emerald")
                halo(rounded(1.42, 1.82, 0.3), 0, 0.105)


def jewel_ruby_necklace():
    """Fourteen rubies, each in its own scandal."""
    with standing():
        bust = Bust("#ece2d0")
        marks = way_along(bust.worn(2.35, -0.9, 0.08), 0.01)
        for i in range(17):
            x, y, z, turn = marks[round((0.06 + 0.88 * i / 16) * (len(marks) - 1))]
            size = 0.11 + 0.085 * math.sin(math.pi * (i + 0.5) / 17) ** 2
            with bust.lay(x, y, z, turn):
                cyl(0, 0, -0.1, 1.3 * size, 0.1, GOLD, edge=0.03, sides=28)
                gem(0, 0, 0.03, size, "ruby", "cushion", 16, seed=i)
                halo(_oval(1.28 * size, 1.28 * size), -0.02, 0.04, "diamond", GOLD)
        with bust.lay(*bust.front(0, -1.2, 0.1)):
            _drop(0, 0, 0.34, "ruby", GOLD, "diamond")


def diamond_pink():
    """A loose stone that blushes, in a little golden claw."""
    with at(0, 0, 0.9, tilt=58):
        gem(0, 0, 0, 1.0, "pink", "oval", 22, 0.7)
        for i in range(4):
            a = math.radians(45 + 90 * i)
            ball(0.8 * math.cos(a), 1.02 * math.sin(a), 0.08, 0.09, GOLD, sides=14)
            tube(curve([(0.8 * math.cos(a), 1.02 * math.sin(a), 0.06), (0.72 * math.cos(a), 0.9 * math.sin(a), -0.25),
                        (0.3 * math.cos(a), 0.3 * math.sin(a), -0.6)]), 0.06, GOLD)
    tube([(0, 0.45, 0.55), (0, 0.5, 0.05)], 0.09, GOLD)
    lathe(0, 0.45, -0.5, [(0, 0), (0.62, 0), (0.6, 0.08), (0.2, 0.16), (0.1, 0.4), (0.1, 0.6), (0, 0.6)], GOLD)


def jewels():
    """A grandmother's set: necklace, earrings, ring and brooch in amethyst and gold."""
    with standing():
        bust = Bust("#d9c9e2")
        _row(bust.worn(2.3, -0.8, 0.07), ("amethyst", "diamond"), 0.11, GOLD, 1.7, count=14, lay=bust.lay)
        with bust.lay(*bust.front(0, -1.02, 0.09)):
            _drop(0, 0, 0.24, "amethyst", GOLD, "diamond")
        for hand in (-1, 1):
            with bust.lay(*bust.front(1.02 * hand, -1.3, 0.05)):
                collet(0, 0.05, 0.02, 0.12, "diamond", GOLD)
                _drop(0, -0.1, 0.2, "amethyst", GOLD)
        with bust.lay(*bust.front(-1.42, -0.42, 0.06)):
            for i in range(8):
                with at(turn=45 * i):
                    gem(0, 0.27, 0.04, 0.15, "amethyst", "marquise", 12, seed=i)
            gem(0, 0, 0.1, 0.16, "diamond", count=12)
            ring(0, 0, 0, 0.19, 0.035, GOLD)


def jewel_crown():
    """The last crown of a kingdom that is gone."""
    with at(scale=(1, 1, 0.84)):
        puff(0, 0, 1.0, 2.7, 2.7, 2.1, "#a3142c gloss", 0.85, 0.95)
        for i in range(26):
            a = 2 * math.pi * i / 26
            ball(1.5 * math.cos(a), 1.5 * math.sin(a), -0.12, 0.24, "#fffaf2", 0.95, 14)
            with at(1.62 * math.cos(a), 1.62 * math.sin(a), -0.1, turn=math.degrees(a)):
                puff(0.1, 0, 0, 0.07, 0.05, 0.16, "#2a2226", 0.9, 0.9)
        with at(0, 0, 0.08):
            circlet(1.5, 0.5, GOLD)
        for i in range(16):
            a = math.radians(22.5 * i - 90)
            c, s = math.cos(a), math.sin(a)
            with facing(1.55 * c, 1.55 * s, 0.33, (c, s, 0)):
                gem(0, 0, 0.03, 0.17 if i % 2 == 0 else 0.1, ("sapphire", "diamond", "emerald", "diamond")[i % 4],
                    "round", 12, 0.2, i)
            with at(1.53 * c, 1.53 * s, 0.55, turn=22.5 * i):
                if i % 4 == 0:
                    panel([(-0.09, 0), (0.09, 0), (0.06, 0.2), (0.26, 0.16), (0.26, 0.44), (0.07, 0.4), (0.12, 0.66),
                           (-0.12, 0.66), (-0.07, 0.4), (-0.26, 0.44), (-0.26, 0.16), (-0.06, 0.2)], -0.05, 0.1, GOLD,
                           0.02)
                    with standing(0, -0.06, 0.31):
                        gem(0, 0, 0, 0.09, "ruby", count=8)
                elif i % 2 == 0:
                    tube([(0, 0, 0), (0, 0, 0.22)], 0.05, GOLD)
                    ball(0, 0, 0.34, 0.13, PEARL, sides=16)
        for turn in (0, 90, 180, 270):
            with at(turn=turn):
                way = curve([(1.5, 0, 0.9), (1.62, 0, 1.5), (1.15, 0, 2.15), (0.35, 0, 2.28), (0, 0, 2.1)], 10)
                tube(way, 0.09, GOLD)
                for k in range(6, 36, 5):
                    x, _, z = way[k]
                    ball(x + 0.06, 0, z + 0.1, 0.085, PEARL, sides=12)
        ball(0, 0, 2.42, 0.3, GOLD)
        ring(0, 0, 2.42, 0.3, 0.04, PEARL)
        with at(0, 0, 2.7):
            panel([(-0.05, 0), (0.05, 0), (0.04, 0.17), (0.2, 0.13), (0.2, 0.33), (0.04, 0.29), (0.1, 0.5), (-0.1, 0.5),
                   (-0.04, 0.29), (-0.2, 0.33), (-0.2, 0.13), (-0.04, 0.17)], -0.05, 0.1, GOLD, 0.015)
