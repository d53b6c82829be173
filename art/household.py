"""Parts of furniture, measured in metres: cushions, legs, drawers, shelves, screens, lamps, leaves and glass.

Everything stands on its z, is centred on its x and y, and shows its front towards -y.
"""
import math
import random

from forms import at, ball, box, curve, cyl, disc, lathe, panel, prism, puff, ring, rounded, sheet, tube
from people import mix
from stage import frame_piece

BRASS, CHROME, INK, SNOW = "#d9a441 metal", "#cfd6dc metal", "#2b2c33", "#f7f5ef"
WALNUT, OAK, EBONY, CEDAR = "#8a5634", "#cf9f68", "#40332f", "#c98a55"
MARBLE = "#f1eee8 gloss"
BOOKS = ("#b5443a", "#2f6fb0", "#3f8f63", "#e0a33a", "#6a4a8c", "#e7dcc4", "#23425f", "#c9713f", "#7f9a86")


def frame_furniture():
    """The view that all furniture shares, cut to the piece."""
    frame_piece(512, 30, 45, 0)


# Upholstery


def cushion(x, y, z, w, d, h, paint, flat=0.34, round_=0.22):
    """A seat's cushion."""
    puff(x, y, z + h / 2, w, d, h, paint, flat, round_)


def pillow(x, y, z, w, paint, turn=0, lean=22, h=None):
    """A loose cushion that leans back."""
    h = h or w
    with at(x, y, z, turn=turn, tilt=-lean):
        puff(0, 0, h / 2, w, 0.2, h, paint, 0.6, 0.62, 32)


def legs(w, d, h, paint=WALNUT, r=0.028, splay=0.0, z=0.0, x=0.0, y=0.0):
    """Four legs at the corners of w by d."""
    for sx in (-1, 1):
        for sy in (-1, 1):
            px, py = x + sx * w / 2, y + sy * d / 2
            tube([(px, py, z + h), (px + sx * splay, py + sy * splay, z)], r, paint, taper=0.7)


def blocks(w, d, h, paint, size=0.07, z=0.0):
    """Four square feet."""
    for sx in (-1, 1):
        for sy in (-1, 1):
            box(sx * (w / 2 - size / 2), sy * (d / 2 - size / 2), z, size, size, h, paint, 0.012)


def sofa(w=2.2, d=0.95, paint="#d8c6a8", seats=3, foot=WALNUT, arm=0.2, back=0.42, rise=0.14, high=0.2, soft=None,
         pillows=()):
    """A sofa; `pillows` are the paints of those at its ends."""
    soft = soft or mix(paint, "#ffffff", 0.12)
    legs(w - 0.24, d - 0.2, rise + 0.04, foot, 0.03)
    box(0, 0, rise, w, d, high, paint, 0.07)
    top = rise + high
    box(0, d / 2 - 0.13, top - 0.05, w - 0.02, 0.26, back + 0.2, paint, 0.11)
    for hand in (-1, 1):
        if arm:
            box(hand * (w / 2 - arm / 2), -0.02, top - 0.05, arm, d - 0.04, 0.32, paint, 0.09)
    wide = (w - 2 * arm) / seats
    for i in range(seats):
        x = (i - (seats - 1) / 2) * wide
        cushion(x, -0.12, top - 0.02, wide - 0.01, d - 0.26, 0.2, soft)
        with at(x, d / 2 - 0.3, top + 0.14, tilt=-12):
            puff(0, 0, back / 2, wide - 0.03, 0.24, back, soft, 0.42, 0.3)
    for i, shade in enumerate(pillows):
        side = -1 if i % 2 == 0 else 1
        pillow(side * (w / 2 - arm - 0.24 - 0.22 * (i // 2)), d / 2 - 0.5 - 0.07 * (i // 2), top + 0.15, 0.42, shade,
               -8 * side)


def tufted(w, h, cols, rows, paint, thick=0.13, button=None):
    """An upright buttoned cushion, its face towards -y and its foot at z = 0."""
    for row in range(rows):
        for col in range(cols):
            puff((col - (cols - 1) / 2) * w / cols, 0, (row + 0.5) * h / rows, w / cols * 1.06, thick, h / rows * 1.06,
                 paint, 0.62, 0.7, 24)
    for row in range(1, rows):
        for col in range(1, cols):
            ball((col - cols / 2) * w / cols, -thick * 0.36, row * h / rows, 0.02,
                 button or mix(paint, "#000000", 0.25), sides=8)


def chair(seat="#d8c6a8", wood=WALNUT, back=0.46):
    """A dining chair with an upholstered seat."""
    legs(0.4, 0.4, 0.43, wood, 0.022, 0.02)
    cushion(0, 0, 0.41, 0.48, 0.47, 0.1, seat)
    for hand in (-1, 1):
        tube([(hand * 0.19, 0.2, 0.43), (hand * 0.18, 0.27, 0.5 + back)], 0.02, wood)
    with at(0, 0.24, 0.56, tilt=-9):
        puff(0, 0, back / 2, 0.44, 0.09, back, seat, 0.34, 0.4, 24)


def stool(x, y, h=0.68, seat="#c98a55", metal=BRASS, turn=0):
    """A bar stool."""
    with at(x, y, 0, turn=turn):
        cyl(0, 0, 0, 0.2, 0.03, metal, sides=24)
        cyl(0, 0, 0.02, 0.022, h - 0.05, metal, sides=10)
        ring(0, 0, h * 0.4, 0.15, 0.012, metal, sides=8)
        cyl(0, 0, h - 0.06, 0.2, 0.09, seat, edge=0.04, sides=28)


def bed(frame, linen, cover, throw, w=1.95, d=2.1, rise=0.3, high=1.2, head=None, trim=None):
    """A double bed, its foot towards -y; `head` draws the headboard."""
    blocks(w, d, 0.12, trim or frame, 0.09)
    box(0, 0, 0.1, w + 0.08, d + 0.06, rise - 0.06, frame, 0.04)
    puff(0, -0.02, rise + 0.16, w, d - 0.04, 0.36, linen, 0.24, 0.1, 56)
    puff(0, -0.36, rise + 0.24, w + 0.1, d - 0.7, 0.34, cover, 0.26, 0.12, 56)
    puff(0, -0.62, rise + 0.28, w + 0.13, 0.56, 0.34, throw, 0.26, 0.14, 56)
    puff(0, 0.36, rise + 0.36, w - 0.04, 0.32, 0.16, linen, 0.5, 0.2)
    for hand in (-1, 1):
        pillow(hand * w * 0.25, d / 2 - 0.26, rise + 0.28, w * 0.44, linen, 0, 32, 0.46)
        pillow(hand * w * 0.23, d / 2 - 0.46, rise + 0.3, w * 0.36, cover, 0, 36, 0.38)
    pillow(0, d / 2 - 0.64, rise + 0.32, 0.42, throw, 0, 40, 0.28)
    if head:
        with at(0, d / 2 + 0.08, 0):
            head()
    else:
        box(0, d / 2 + 0.08, 0, w + 0.16, 0.1, high, frame, 0.05)


# Wood, drawers and shelves


def knob(x, y, z, paint=BRASS, r=0.02):
    ball(x, y - r, z, r, paint, sides=10)


def handle(x, y, z, w=0.16, paint=BRASS, upright=False):
    """A bar to pull."""
    far = (0, 0, w / 2) if upright else (w / 2, 0, 0)
    tube([(x - far[0], y - 0.03, z - far[2]), (x + far[0], y - 0.03, z + far[2])], 0.011, paint, sides=8)


def chest(w, d, h, paint, cols=2, rows=3, foot=0.1, trim=BRASS, top=None, pulls="knob", front=None, legs_paint=None):
    """A chest of drawers or doors with raised fronts."""
    front = front or mix(paint, "#ffffff", 0.14)
    if foot:
        (legs if foot > 0.12 else blocks)(w - 0.08, d - 0.08, foot + 0.02, legs_paint or trim)
    box(0, 0, foot, w, d, h - foot - 0.03, paint, 0.018)
    box(0, 0, h - 0.04, w + 0.05, d + 0.04, 0.045, top or paint, 0.015)
    cell_w, cell_h = (w - 0.04) / cols, (h - foot - 0.08) / rows
    for row in range(rows):
        for col in range(cols):
            x, z = (col - (cols - 1) / 2) * cell_w, foot + 0.03 + row * cell_h
            box(x, -d / 2, z, cell_w - 0.025, 0.035, cell_h - 0.025, front, 0.012)
            if pulls == "knob":
                for dx in ((-0.22, 0.22) if cell_w > 0.5 else (0,)):
                    knob(x + dx * cell_w, -d / 2 - 0.02, z + cell_h * 0.5, trim)
            elif pulls == "bar":
                handle(x, -d / 2 - 0.015, z + cell_h * 0.6, min(0.3, cell_w * 0.4), trim)
            elif pulls == "door":
                handle(x + (0.42 if col % 2 == 0 else -0.42) * cell_w, -d / 2 - 0.015, z + cell_h / 2,
                       min(0.4, cell_h * 0.3), trim, True)


def books(x, y, z, w, h=0.26, seed=1, paints=BOOKS, d=0.2):
    """A row of books with their backs to -y."""
    chance = random.Random(seed)
    far = -w / 2
    while far < w / 2 - 0.035:
        thick = min(chance.uniform(0.03, 0.062), w / 2 - far)
        tall = h * chance.uniform(0.72, 1.0)
        box(x + far + thick / 2, y, z, thick - 0.003, d, tall, paints[chance.randrange(len(paints))], 0.006)
        far += thick


def rack(w, h, d, paint, cols, rows, fill=None, foot=0.06, back=None, board=0.035):
    """Open shelves; `fill(col, row, x, z, width, height)` furnishes each place."""
    box(0, d / 2 - 0.03, foot, w - 0.02, 0.03, h - foot - 0.02, back or mix(paint, "#000000", 0.22), 0.0)
    box(0, 0.01, 0, w - 0.03, d - 0.06, foot + 0.01, mix(paint, "#000000", 0.2), 0.01)
    cell_w, cell_h = (w - board) / cols, (h - foot - board) / rows
    for i in range(cols + 1):
        box((i / cols - 0.5) * (w - board), 0, foot, board, d, h - foot - 0.004, paint, 0.008)
    for i in range(rows + 1):
        box(0, -0.002, foot + i * cell_h, w - (0.01 if i < rows else 0), d, board, paint, 0.008)
    for row in range(rows):
        for col in range(cols):
            if fill:
                fill(col, row, (col - (cols - 1) / 2) * cell_w, foot + row * cell_h + board, cell_w - board,
                     cell_h - board)


def veins(w, d, z, paint="#c5c1bf", seed=1, count=7, x=0.0, y=0.0):
    """Fine lines on a marble top."""
    chance = random.Random(seed)
    for _ in range(count):
        px, py = chance.uniform(-0.45, 0.3) * w, chance.uniform(-0.45, 0.45) * d
        path = [(x + px, y + py, z)]
        for _ in range(3):
            px, py = min(0.48 * w, px + chance.uniform(0.05, 0.14) * w), max(-0.47 * d,
                                                                             min(0.47 * d,
                                                                                 py + chance.uniform(-0.2, 0.2) * d))
            path.append((x + px, y + py, z))
        tube(curve(path, 3), 0.0055, paint, sides=6)


def marble(x, y, z, w, d, h, seed=1, paint=MARBLE):
    """A slab of marble."""
    box(x, y, z, w, d, h, paint, 0.02)
    veins(w, d, z + h - 0.002, x=x, y=y, seed=seed)


# Glass and light


def glass_case(w, d, h, z=0.0, metal=BRASS, bar=0.02):
    """A case of clear panes between thin bars."""
    for sx in (-1, 1):
        for sy in (-1, 1):
            box(sx * (w - bar) / 2, sy * (d - bar) / 2, z, bar, bar, h, metal, 0.004)
    for zz in (z, z + h - bar):
        for side in (-1, 1):
            box(0, side * (d - bar) / 2, zz, w - 0.002, bar, bar, metal, 0.004)
            box(side * (w - bar) / 2, 0, zz, bar, d - 0.002, bar, metal, 0.004)


def lamp(x, y, z, s=1.0, foot=BRASS, shade="#fff0cf glow"):
    """A table lamp."""
    with at(x, y, z, scale=s):
        lathe(0, 0, 0, [(0, 0), (0.09, 0), (0.09, 0.02), (0.03, 0.05), (0.07, 0.14), (0.07, 0.2), (0.018, 0.28),
                        (0.018, 0.36), (0, 0.36)], foot, 24)
        lathe(0, 0, 0.32, [(0.17, 0), (0.12, 0.22), (0.11, 0.22), (0.16, 0)], shade, 28)
        cyl(0, 0, 0.33, 0.145, 0.18, shade, 0.11, 0.01, 28)


def rose(z, r=0.2, drop=0.3):
    """The stepped plaster rose from which a lamp hangs, with its top at `z`."""
    lathe(0, 0, z - drop, [(0, 0), (0.24 * r, 0), (0.3 * r, 0.2 * drop), (0.5 * r, 0.3 * drop), (0.56 * r, 0.5 * drop),
                           (0.86 * r, 0.62 * drop), (r, drop), (0, drop)], "#f7f2e8", 44)
    for share, wide in ((0.25, 0.42), (0.56, 0.74)):
        ring(0, 0, z - (1 - share) * drop, wide * r, 0.011, BRASS, sides=8)


def screen(x, y, z, w, h, kind="dusk", rim=INK, depth=0.06, bar=0.03):
    """A television that shows a landscape, a chart, a game or a race."""
    chance = random.Random(len(kind) + round(10 * w))
    with at(x, y, z):
        box(0, 0, 0, w, depth, h, rim, 0.012)
        face, iw, ih = -depth / 2 - 0.004, w - 2 * bar, h - 2 * bar
        low, high = {"dusk": ("#ffb070", "#7a5cc0"), "sea": ("#cdf1f5", "#3f9fe0"), "chart": ("#12263c", "#12263c"),
                     "game": ("#3a2a78", "#171a4a"), "night": ("#324a8c", "#141b44")}[kind]
        for i in range(10):
            box(0, face, bar + i * ih / 10, iw, 0.01, ih / 10 + 0.001, mix(low, high, i / 9) + " glow", 0.0)
        if kind in ("dusk", "sea", "night"):
            panel(disc(ih * 0.13, 24), face - 0.012, 0.008, "#fff3c4 glow", 0.0, x=iw * 0.16, z=bar + ih * 0.62)
            hills = {"dusk": ("#9a5a9a", "#5d3f86"), "sea": ("#5ec08a", "#2f9a74"),
                     "night": ("#2a3c78", "#1d2a58")}[kind]
            for k, paint in enumerate(hills):
                top = [(-iw / 2 + iw * i / 8, bar + ih * (0.2 + 0.2 * (1 - k)
                                                          + 0.13 * math.sin(i * (1.7 + k) + 2 * k))) for i in range(9)]
                panel([(-iw / 2, bar), (iw / 2, bar), *reversed(top)], face - 0.016 - 0.004 * k, 0.008,
                      paint + " glow", 0.0)
        elif kind == "chart":
            value = 0.3
            for i in range(14):
                step = chance.uniform(-0.1, 0.16)
                foot, value = value, min(0.86, max(0.12, value + step))
                box(-iw / 2 + iw * (i + 0.5) / 14, face - 0.01, bar + ih * min(foot, value), iw / 20, 0.008,
                    max(0.02, abs(value - foot)) * ih, ("#4fe08a glow" if step > 0 else "#ff6a5c glow"), 0.0)
        else:
            for i in range(7):
                box(chance.uniform(-0.4, 0.4) * iw, face - 0.01, bar + chance.uniform(0.1, 0.8) * ih, iw * 0.1, 0.008,
                    ih * 0.09, ("#ff5fa8 glow", "#4fd0ff glow", "#ffd44f glow")[i % 3], 0.0)
            panel([(-iw * 0.4, bar), (iw * 0.4, bar), (0, bar + ih * 0.55)], face - 0.012, 0.008, "#4fd0ff glow", 0.0)


# Leaves and flowers


def _bow(length, rise, droop, steps):
    """Points of an arc that leaves at `rise` degrees and bends down by `droop`: (outwards, up)."""
    r = z = 0.0
    path = [(0.0, 0.0)]
    for i in range(steps):
        a = math.radians(rise - droop * (i + 0.5) / steps)
        r, z = r + length / steps * math.cos(a), z + length / steps * math.sin(a)
        path.append((r, z))
    return path


def leaf(x, y, z, turn, length, width, paint, rise=50, droop=90, fold=0.22, blunt=0.8):
    """One long leaf, folded along its middle."""
    steps = 7
    points, faces = [], []
    for i, (r, up) in enumerate(_bow(length, rise, droop, steps)):
        wide = width / 2 * math.sin(math.pi * min(1.0, (0.04 + 0.96 * i / steps)) ** blunt)
        points += [(r, -wide, up + fold * wide), (r, 0, up), (r, wide, up + fold * wide)]
    for i in range(steps):
        a = 3 * i
        faces += [(a, a + 3, a + 4, a + 1), (a + 1, a + 4, a + 5, a + 2)]
    with at(x, y, z, turn=turn):
        sheet([tuple(round(c, 4) for c in p) for p in points], faces, paint, True)


def frond(x, y, z, turn, length, paint, rise=65, droop=110, pairs=13, wide=0.3, stem="#7f9f4a", slim=0.03):
    """A feathered leaf of a palm or a fern."""
    path = _bow(length, rise, droop, 14)
    points, faces = [], []
    for i in range(pairs):
        t = 0.14 + 0.86 * (i + 0.5) / pairs
        spot = t * 14
        k = min(13, int(spot))
        (r0, z0), (r1, z1) = path[k], path[k + 1]
        r, up = r0 + (r1 - r0) * (spot - k), z0 + (z1 - z0) * (spot - k)
        long = wide * math.sin(math.pi * (0.12 + 0.8 * t)) + 0.02
        for hand in (-1, 1):
            first = len(points)
            ahead = long * 0.55
            points += [(r, 0, up), (r + ahead * 0.5 - slim, hand * long * 0.45, up - 0.02),
                       (r + ahead, hand * long, up - long * 0.35), (r + ahead * 0.5 + slim, hand * long * 0.45,
                                                                    up + 0.01)]
            faces.append((first, first + 1, first + 2, first + 3))
    with at(x, y, z, turn=turn):
        sheet([tuple(round(c, 4) for c in p) for p in points], faces, paint, False)
        tube([(r, 0, up) for r, up in path], 0.014, stem, sides=6, taper=0.3)


def pot(x, y, z, r, h, paint=SNOW, foot=0.7, earth="#5b3f2c"):
    """A plant's pot with earth in it."""
    lathe(x, y, z, [(0, 0), (r * foot, 0), (r * (foot + 0.06), 0.02), (r * 0.98, h * 0.92), (r, h), (r * 0.9, h),
                    (r * 0.88, h * 0.9), (0, h * 0.9)], paint, 32)
    cyl(x, y, z + h * 0.84, r * 0.88, h * 0.08, earth, edge=0.01, sides=24)


def vase(x, y, z, s=1.0, paint="#3f8f8a gloss", bloom=None, seed=1):
    """A vase, perhaps with flowers."""
    with at(x, y, z, scale=s):
        lathe(0, 0, 0, [(0, 0), (0.055, 0), (0.1, 0.1), (0.09, 0.19), (0.045, 0.27), (0.06, 0.31), (0.045, 0.31),
                        (0, 0.29)], paint, 24)
        if bloom:
            bouquet(0, 0, 0.29, 0.16, bloom, seed)


def bouquet(x, y, z, r, paints, seed=1, count=11):
    """A round bunch of flowers between leaves."""
    chance = random.Random(seed)
    for i in range(8):
        leaf(x, y, z - 0.04, 45 * i + 10, r * 1.5, r * 0.5, ("#4fa350", "#3d8f47")[i % 2], 62, 60)
    for i in range(count):
        a, far = 2.4 * i, r * math.sqrt(i / count)
        up = z + r * 1.15 - far * far / r * 0.8 + chance.uniform(-0.02, 0.02)
        px, py = x + far * math.cos(a), y + far * math.sin(a)
        tube([(x, y, z), (px, py, up)], 0.006, "#5f9f4a", sides=5)
        ball(px, py, up, r * 0.27, paints[i % len(paints)], 0.8, 12)
        ball(px, py - 0.01, up + r * 0.13, r * 0.12, mix(paints[i % len(paints)], "#fff0a0", 0.55), 0.8, 8)


# Small things on tables


def fruit(x, y, z, s=1.0):
    """A bowl of fruit."""
    with at(x, y, z, scale=s):
        lathe(0, 0, 0, [(0, 0), (0.07, 0), (0.17, 0.09), (0.16, 0.09), (0.06, 0.02), (0, 0.02)], SNOW, 24)
        for i, paint in enumerate(("#e2483c", "#f0932f", "#8ec44a", "#f2c230", "#e2483c", "#f0932f")):
            ball(0.08 * math.cos(i * 1.26) * (i < 5), 0.08 * math.sin(i * 1.26) * (i < 5), 0.09 + 0.05 * (i == 5),
                 0.05, paint, sides=12)


def bottle(x, y, z, paint="#2f6b46 gloss", h=0.3):
    """A bottle."""
    lathe(x, y, z, [(0, 0), (0.038, 0), (0.04, 0.02), (0.04, h * 0.58), (0.014, h * 0.76), (0.014, h), (0, h)], paint,
          14)


def mug(x, y, z, paint=SNOW, s=1.0):
    """A cup on its saucer."""
    with at(x, y, z, scale=s):
        cyl(0, 0, 0, 0.07, 0.012, paint, sides=16)
        cyl(0, 0, 0.012, 0.032, 0.06, paint, 0.042, 0.01, 16)
        cyl(0, 0, 0.066, 0.036, 0.008, "#5b3420", edge=0.001, sides=14)


def drape(x, y, z, w, h, paint, folds=5, thick=0.09):
    """A hanging cloth in folds."""
    for i in range(folds):
        puff(x + (i - (folds - 1) / 2) * w / folds, y - 0.018 * (i % 2), z + h / 2, w / folds * 1.3, thick, h, paint,
             0.1, 0.9, 16)


def fire(w, z=0.0, y=0.0, s=1.0, seed=2, count=9):
    """Flames."""
    chance = random.Random(seed)
    for i in range(count):
        x = (i - (count - 1) / 2) * w / count
        tall = s * chance.uniform(0.7, 1.2)
        for share, paint in ((1.0, "#ff7a2a glow"), (0.66, "#ffb53a glow"), (0.36, "#fff0a0 glow")):
            lathe(x + chance.uniform(-0.01, 0.01), y - 0.03 * (1 - share), z,
                  [(0, 0), (0.075 * s * share, 0.07 * s * share), (0.05 * s * share, 0.2 * tall * share),
                   (0, 0.4 * tall * share)], paint, 12)


def pattern_rug(w, d, paints, fringe=None, thick=0.025):
    """A rug of nested bands with a medallion; paints run from its rim to its heart."""
    prism(rounded(w, d, 0.03), 0, thick, paints[0], 0.01)
    for i, paint in enumerate(paints[1:4]):
        inset = (0.07, 0.24, 0.3)[i]
        prism(rounded(w - 2 * inset, d - 2 * inset, 0.02), thick - 0.004, 0.006 + 0.003 * i, paint, 0.0)
    if fringe:
        for i in range(int(d / 0.05)):
            for hand in (-1, 1):
                box(hand * (w / 2 + 0.04), -d / 2 + 0.05 * (i + 0.5), 0, 0.09, 0.025, 0.012, fringe, 0.0)
