"""Parts that the pictures share: walls with windows and doors, roofs, signs' stands, trees and cars.

Everything stands on z = 0 and shows its front towards -y (left on the picture) and its side towards +x (right).
"""
import math
import random

from forms import at, ball, box, curve, cyl, disc, dome, lathe, panel, puff, ring, rounded, sheet, star, tube

WHITE, CREAM, STONE, GREY, SLATE, DARK = "#f6f3ec", "#f3e3c3", "#d9d4ca", "#a9b0b8", "#5d6b7a", "#2e3743"
RED, BRICK, ORANGE, YELLOW, GREEN, TEAL = "#d8392f", "#c05a3e", "#ee8430", "#f6bd2f", "#4fa94a", "#21a396"
BLUE, NAVY, PURPLE, PINK, BROWN, WOOD = "#2f7fd6", "#274a80", "#7d55c7", "#ea6a9d", "#7a4a2b", "#b9804a"
SKY, GOLD, SILVER, LEAF, GRASS = "#8fcdf2", "#f0b428 metal", "#c9d0d6 metal", "#5cb346", "#8ecb5c"
GLASS, LIT, RUBBER, STEEL = "#3f7fb5 glass", "#ffdf8e glow", "#2b2f36", "#9fb0be metal"


class Wall:
    """One standing face: inside its `with` block x runs along it from its left end, z up, and -y comes out of it."""

    def __init__(self, width, height, *place, turn=0):
        self.width, self.height, self._place, self._turn = width, height, place, turn

    def __enter__(self):
        self._at = at(*self._place, turn=self._turn)
        self._at.__enter__()
        return self

    def __exit__(self, *problem):
        return self._at.__exit__(*problem)


class House:
    """A block of a building with its two visible faces, `front` and `side`."""

    def __init__(self, x, y, z, w, d, h, paint, edge=0.06):
        box(x, y, z, w, d, h, paint, edge)
        self.x, self.y, self.z, self.w, self.d, self.h, self.top = x, y, z, w, d, h, z + h
        self.front = Wall(w, h, x - w / 2, y - d / 2, z)
        self.side = Wall(d, h, x + w / 2, y - d / 2, z, turn=90)

    def windows(self, cols, rows, side_cols=None, **look):
        """The same rows of windows on both visible faces."""
        for face, count in ((self.front, cols), (self.side, cols if side_cols is None else side_cols)):
            if count:
                with face:
                    windows(face.width, face.height, count, rows, **look)

    def band(self, z, h, paint, out=0.08):
        """A course that runs round the block."""
        box(self.x, self.y, self.z + z, self.w + 2 * out, self.d + 2 * out, h, paint, 0.04)

    def parapet(self, paint, h=0.45, deck="#cfd3d6", thick=0.3):
        """A flat roof behind a low wall."""
        w, d = self.w + 0.2, self.d + 0.2
        box(self.x, self.y, self.top, w, d, 0.12, paint, 0.03)
        box(self.x, self.y, self.top + 0.1, w - thick, d - thick, 0.05, deck, 0.01)
        for dx, dy, bw, bd in ((0, d / 2 - thick / 2, w, thick), (0, thick / 2 - d / 2, w, thick),
                               (w / 2 - thick / 2, 0, thick, d - 1.4 * thick),
                               (thick / 2 - w / 2, 0, thick, d - 1.4 * thick)):
            box(self.x + dx, self.y + dy, self.top, bw, bd, h, paint, 0.05)


def plinth(w=10.0, d=10.0, paint=STONE, h=0.25):
    """The pavement under a building, no wider than what stands on it."""
    box(0, 0, 0, w, d, h, paint, 0.08)


def window(x, z, w, h, frame=WHITE, glass=GLASS, bars=True, sill=True):
    """A window on a wall; x is its middle, z its foot."""
    box(x, -0.02, z, w, 0.16, h, frame, 0.03)
    box(x, -0.06, z + 0.09, w - 0.18, 0.14, h - 0.18, glass, 0.02)
    if bars:
        box(x, -0.09, z + 0.05, 0.07, 0.12, h - 0.1, frame, 0.01)
    if sill:
        box(x, -0.1, z - 0.08, w + 0.16, 0.3, 0.1, frame, 0.03)


def windows(width, height, cols, rows, low=0.7, high=0.5, size=(0.62, 0.6), lit=0.0, **look):
    """Even rows of windows; `size` is each one's share of its cell, `lit` the share of them with a light on."""
    cell_w, cell_h = (width - 0.5) / cols, (height - low - high) / rows
    for row in range(rows):
        for col in range(cols):
            if lit and random.random() < lit:
                look = {**look, "glass": LIT}
            elif lit:
                look = {**look, "glass": GLASS}
            window(0.25 + (col + 0.5) * cell_w, low + (row + 0.5 - size[1] / 2) * cell_h, size[0] * cell_w,
                   size[1] * cell_h, **look)


def ribbon(width, height, rows, glass=GLASS, low=0.5, high=0.4, share=0.6, margin=0.3, posts=0, frame=WHITE):
    """Long bands of glass, one for each storey."""
    cell = (height - low - high) / rows
    for row in range(rows):
        z = low + (row + 0.5 - share / 2) * cell
        box(width / 2, -0.02, z, width - 2 * margin, 0.14, share * cell, glass, 0.02)
        for i in range(1, posts + 1):
            box(margin + (width - 2 * margin) * i / (posts + 1), -0.05, z, 0.09, 0.14, share * cell, frame, 0.02)


def curtain(width, height, cols, rows, glass=GLASS, frame="#dfe7ee"):
    """A wall of glass with a fine grid."""
    box(width / 2, -0.03, 0.2, width - 0.2, 0.14, height - 0.4, glass, 0.02)
    for i in range(cols + 1):
        box(0.12 + (width - 0.24) * i / cols, -0.08, 0.15, 0.09, 0.12, height - 0.3, frame, 0.02)
    for i in range(rows + 1):
        box(width / 2, -0.08, 0.15 + (height - 0.36) * i / rows, width - 0.2, 0.12, 0.09, frame, 0.02)


def door(x, w=1.0, h=1.9, paint=BROWN, frame=WHITE, glass=None, step=True):
    """A door at the wall's foot, with a step before it."""
    box(x, -0.02, 0, w + 0.24, 0.2, h + 0.14, frame, 0.03)
    box(x, -0.07, 0.04, w, 0.2, h, paint, 0.03)
    if glass:
        box(x, -0.12, h * 0.35, w * 0.66, 0.14, h * 0.52, glass, 0.03)
    ball(x + w * 0.34, -0.2, h * 0.48, 0.07, GOLD, sides=12)
    if step:
        box(x, -0.4, 0, w + 0.5, 0.7, 0.14, STONE, 0.04)


def shopfront(x, w, h=2.1, frame=WHITE, door_paint=None, panes=3, glass="#6db6dd glass"):
    """Wide shop windows with a door among them."""
    box(x, -0.02, 0.05, w, 0.18, h, frame, 0.04)
    pane = w / panes
    for i in range(panes):
        cx = x - w / 2 + (i + 0.5) * pane
        if door_paint and i == panes // 2:
            box(cx, -0.07, 0.08, pane - 0.2, 0.16, h - 0.18, door_paint, 0.03)
            box(cx, -0.11, 0.5, pane - 0.5, 0.14, h - 0.85, glass, 0.03)
            box(cx, -0.35, 0, pane, 0.6, 0.12, STONE, 0.04)
        else:
            box(cx, -0.06, 0.5, pane - 0.18, 0.14, h - 0.62, glass, 0.02)


def awning(x, w, z, colours=(RED, WHITE), out=1.3, drop=0.7, stripes=None):
    """A striped awning with a scalloped edge; z is its upper rim."""
    count = stripes or max(3, round(w / 0.55))
    size = w / count
    slope = math.degrees(math.atan2(drop, out))
    run = math.hypot(out, drop)
    for i in range(count):
        paint = colours[i % len(colours)]
        with at(x - w / 2 + (i + 0.5) * size, 0, z, tilt=slope):
            box(0, -run / 2, -0.05, size, run, 0.1, paint, 0.02)
        with at(x - w / 2 + (i + 0.5) * size, -out, z - drop):
            panel(rounded(size, 0.36, size * 0.34), -0.05, 0.1, paint, 0.02, z=-0.14)


def gable(x, y, z, w, d, h, paint, over=0.35, gable_paint=None, courses=7, along="x"):
    """A pitched roof laid in courses of tiles, its ridge along x or y."""
    if along == "x":
        with at(x, y, z, turn=90):
            gable(0, 0, 0, d, w, h, paint, over, gable_paint, courses, "y")
        return
    with at(x, y, z):
        if gable_paint:
            panel([(-w / 2, 0), (w / 2, 0), (0, h)], -d / 2 + 0.02, d - 0.04, gable_paint, 0.02)
        half, run = w / 2 + over, math.hypot(w / 2, h)
        slope = math.degrees(math.atan2(h, w / 2))
        length = run * half / (w / 2)
        for hand in (-1, 1):
            for i in range(courses):
                along_slope = length * (i + 0.5) / courses
                with at(hand * (half - along_slope * math.cos(math.radians(slope))), 0,
                        along_slope * math.sin(math.radians(slope)) - over * h / (w / 2), roll=-hand * -slope):
                    with at(roll=hand * 4):
                        box(0, 0, 0, length / courses * 1.12, d + 2 * over, 0.16, paint, 0.05)
        with at(0, -d / 2 - over, h + 0.12, tilt=-90):
            cyl(0, 0, 0, 0.16, d + 2 * over, paint, sides=16)


def hip(x, y, z, w, d, h, paint, over=0.3, courses=6, flat=0.0):
    """A roof that slopes to all four sides in courses; `flat` leaves a level top of that share."""
    for i in range(courses):
        a, b = i / courses, (i + 1) / courses
        share = 1 - a * (1 - flat)
        ridge = max(0.0, abs(w - d)) * (1 - share)
        low_w = (w + 2 * over) * share + (ridge if w > d else 0)
        low_d = (d + 2 * over) * share + (ridge if d > w else 0)
        cut = (1 - flat) / courses
        top_w, top_d = low_w - (min(w, d) + 2 * over) * cut, low_d - (min(w, d) + 2 * over) * cut
        _frustum(x, y, z + h * a, low_w, low_d, max(0.05, top_w) + 0.12, max(0.05, top_d) + 0.12, h * (b - a), paint)


def _frustum(x, y, z, w, d, top_w, top_d, h, paint):
    points = [(sx * a / 2 + x, sy * b / 2 + y, zz) for a, b, zz in ((w, d, z), (w, d, z + 0.06), (top_w, top_d, z + h))
              for sx, sy in ((-1, -1), (1, -1), (1, 1), (-1, 1))]
    faces = [(3, 2, 1, 0), (8, 9, 10, 11)] + [(k + i, k + (i + 1) % 4, k + 4 + (i + 1) % 4, k + 4 + i)
                                              for k in (0, 4) for i in range(4)]
    sheet(points, faces, paint)


def sawtooth(x, y, z, w, d, h, count, paint):
    """Factory roofs in a row."""
    step = w / count
    for i in range(count):
        left = x - w / 2 + i * step
        panel([(0, 0), (step, 0), (step * 0.96, 0.1), (step * 0.12, h), (0, h)], y - d / 2, d, paint, 0.05, x=left, z=z)


def air_box(x, y, z, s=1.0):
    """An air conditioner on a roof."""
    box(x, y, z, 1.1 * s, 0.9 * s, 0.6 * s, "#c3cad0", 0.05)
    cyl(x, y, z + 0.6 * s, 0.32 * s, 0.08 * s, SLATE, sides=20)


def chimney(x, y, z, h, r=0.5, paint=BRICK, band=WHITE, top=0.8):
    """A tall stack with painted bands."""
    cyl(x, y, z, r, h, paint, r * top, 0.04)
    for share in (0.72, 0.9):
        size = r * (1 + (top - 1) * share)
        cyl(x, y, z + h * share, size + 0.04, h * 0.08, band, size + 0.02, 0.02)
    cyl(x, y, z + h - 0.02, r * top * 0.7, 0.06, DARK, edge=0.01)


def tree(x, y, z=0.0, s=1.0, paint=LEAF):
    """A round tree of soft balls."""
    cyl(x, y, z, 0.13 * s, 0.8 * s, BROWN, sides=10)
    ball(x, y, z + 1.35 * s, 0.72 * s, paint, 0.95, 18)
    ball(x - 0.35 * s, y - 0.25 * s, z + 1.1 * s, 0.48 * s, paint, 0.95, 14)
    ball(x + 0.3 * s, y - 0.3 * s, z + 1.15 * s, 0.42 * s, paint, 0.95, 14)
    ball(x + 0.05 * s, y - 0.1 * s, z + 1.85 * s, 0.46 * s, paint, 0.95, 14)


def pine(x, y, z=0.0, s=1.0, paint="#2f7d4f", snow=None):
    """A fir in four skirts, perhaps with snow on them."""
    cyl(x, y, z, 0.12 * s, 0.5 * s, BROWN, sides=8)
    for i, (r, h) in enumerate(((0.78, 0.4), (0.64, 0.85), (0.48, 1.3), (0.3, 1.75))):
        lathe(x, y, z + h * s, [(0, 0), (r * s, 0.02 * s), (r * s * 0.96, 0.1 * s), (0, 0.85 * s)], paint, 14)
        if snow:
            lathe(x, y, z + (h + 0.32) * s, [(0, 0), (r * s * 0.62, 0.0), (0, 0.56 * s)], snow, 14)


def palm(x, y, z=0.0, s=1.0, lean=0.3):
    """A palm with a bent trunk and eight fronds."""
    top = (x + lean * s, y, z + 2.6 * s)
    tube(curve([(x, y, z), (x + lean * 0.25 * s, y, z + 1.2 * s), top], 6), 0.13 * s, "#a5794a", taper=0.7)
    for i in range(8):
        a = 2 * math.pi * i / 8 + 0.2
        with at(*top, turn=math.degrees(a)):
            for k, (far, drop) in enumerate(((0.35, 0.12), (0.8, 0.08), (1.18, -0.18))):
                with at(far * s, 0, drop * s, roll=(-10, 22, 50)[k]):
                    puff(0, 0, 0, 0.62 * s, (0.34, 0.36, 0.22)[k] * s, 0.09 * s, ("#4fae4a", "#3d9a45")[i % 2], 1, 1,
                         12)
    for a in (0, 2, 4):
        ball(top[0] + 0.14 * s * math.cos(a), top[1] + 0.14 * s * math.sin(a), top[2] - 0.1 * s, 0.11 * s, BROWN,
             sides=10)


def bush(x, y, z=0.0, s=1.0, paint=LEAF):
    """A low round bush."""
    ball(x, y, z + 0.3 * s, 0.42 * s, paint, 0.9, 14)
    ball(x + 0.32 * s, y - 0.1 * s, z + 0.24 * s, 0.3 * s, paint, 0.9, 12)
    ball(x - 0.3 * s, y + 0.05 * s, z + 0.22 * s, 0.3 * s, paint, 0.9, 12)


def hedge(x, y, z, w, d, h=0.5, paint="#4f9d3f"):
    """A clipped hedge."""
    box(x, y, z, w, d, h, paint, 0.16)


def flag(x, y, z, h, paint=RED, w=1.1):
    """A flag on a pole."""
    cyl(x, y, z, 0.06, h, "#e9ecee", sides=10)
    ball(x, y, z + h, 0.1, GOLD, sides=10)
    wave = [(0.0, 0.0), (0.33, 0.07), (0.66, -0.03), (1.0, 0.05)]
    outline = [(0.05 + a * w, h - 0.1 + b) for a, b in wave] + [(0.05 + a * w, h - 0.8 + b) for a, b in reversed(wave)]
    panel(outline, -0.03, 0.06, paint, 0.01, x=x, z=z) if y == 0 else _moved_panel(outline, x, y, z, paint)


def _moved_panel(outline, x, y, z, paint):
    with at(x, y, z):
        panel(outline, -0.03, 0.06, paint, 0.01)


def parasol(x, y, z=0.0, paint=TEAL, s=1.0):
    """A café table with two stools under a parasol."""
    cyl(x, y, z, 0.05 * s, 2.1 * s, WHITE, sides=8)
    cyl(x, y, z + 0.72 * s, 0.5 * s, 0.08 * s, WOOD, sides=20)
    lathe(x, y, z + 1.75 * s, [(0, 0.05), (0.95 * s, 0), (0.93 * s, 0.06), (0, 0.5 * s)], paint, 8)
    for dx, dy in ((-0.72, 0.1), (0.62, -0.3)):
        cyl(x + dx * s, y + dy * s, z, 0.16 * s, 0.42 * s, WOOD, sides=12)


def lamp_post(x, y, z=0.0, h=2.2):
    """A street lamp."""
    cyl(x, y, z, 0.06, h, DARK, sides=8)
    ball(x, y, z + h, 0.2, LIT, sides=14)


def fence(x, y, z, w, paint=WHITE, h=0.6, along="x"):
    """A run of pickets."""
    with at(x, y, z, turn=0 if along == "x" else 90):
        count = max(2, round(w / 0.4))
        for i in range(count + 1):
            box(-w / 2 + w * i / count, 0, 0, 0.12, 0.08, h, paint, 0.03)
        for zz in (0.25, 0.7):
            box(0, 0, h * zz, w, 0.06, 0.09, paint, 0.02)


def crate(x, y, z, s=0.7, paint=WOOD):
    """A wooden crate with battens."""
    box(x, y, z, s, s, s, paint, 0.04)
    for dz in (0.0, 0.78):
        box(x, y, z + dz * s, s * 1.06, s * 1.06, 0.2 * s, "#d39c62", 0.03)


def barrel(x, y, z, r=0.35, h=0.9, paint=BLUE):
    """A steel drum with two hoops."""
    cyl(x, y, z, r, h, paint, sides=24)
    for share in (0.3, 0.64):
        ring(x, y, z + h * share, r, 0.035, paint, sides=6)


def tank(x, y, z, r, h, paint=SILVER):
    """An upright tank with a domed top."""
    cyl(x, y, z, r, h, paint, edge=0.02)
    dome(x, y, z + h - 0.02, r, paint, 0.35)
    for share in (0.25, 0.6):
        ring(x, y, z + h * share, r, 0.04, WHITE, sides=6)


def dish(x, y, z, r=1.0, turn=-20, paint=WHITE, tilt=40):
    """A radio dish on its stand, looking up to the front."""
    cyl(x, y, z, 0.14 * r + 0.05, 0.75 * r, SLATE, sides=12)
    with at(x, y, z + 0.95 * r, turn=turn, tilt=tilt):
        lathe(0, 0, 0, [(0, -0.02), (0.5 * r, 0.05 * r), (r, 0.32 * r), (0.96 * r, 0.36 * r), (0.5 * r, 0.13 * r),
                        (0, 0.06 * r)], paint, 32)
        tube([(0, 0, 0.05 * r), (0, 0, 0.6 * r)], 0.035 * r + 0.01, SLATE)
        ball(0, 0, 0.62 * r, 0.1 * r, RED, sides=12)


def column(x, y, z, h, r=0.3, paint=WHITE):
    """A classical column with foot and head."""
    box(x, y, z, 2.5 * r, 2.5 * r, 0.14, paint, 0.03)
    cyl(x, y, z + 0.12, r, h - 0.3, paint, r * 0.86, 0.02, 20)
    box(x, y, z + h - 0.2, 2.5 * r, 2.5 * r, 0.2, paint, 0.03)


def pediment(x, y, z, w, d, h, paint=WHITE, inner="#e2dccf"):
    """The low gable over a row of columns."""
    panel([(-w / 2, 0), (w / 2, 0), (w / 2, 0.2), (0, h), (-w / 2, 0.2)], y - d / 2, d, paint, 0.04, x=x, z=z)
    panel([(-w * 0.36, 0.3), (w * 0.36, 0.3), (0, h - 0.28)], y - d / 2 - 0.03, 0.1, inner, 0.02, x=x, z=z)


def coin(r=1.0, thick=0.24, paint=GOLD, mark="#fff0b8 metal"):
    """A standing coin facing -y, with a raised rim and a star."""
    panel(disc(r), -thick / 2, thick, paint, 0.05)
    ring(0, -thick / 2, 0, r * 0.86, 0.07 * r, paint, True)
    panel(star(5, r * 0.52, r * 0.23), -thick / 2 - 0.08 * r, 0.12 * r, mark, 0.02)


def car(paint=RED, kind="hatch", detail=True, trim=None):
    """A car whose front looks to -y; its kind gives the outline of body and cabin."""
    length, low, nose, cabin = CAR_KINDS[kind]
    width = 2.05 if kind not in ("sports", "hyper") else 2.2
    wheel = 0.44 if kind not in ("suv", "pickup", "jeep") else 0.54
    lift = wheel * 0.62
    with at(turn=90):
        half = length / 2
        with at(0, 0, lift):
            panel([(x - half, z) for x, z in nose], -width / 2, width, f"{paint} gloss", 0.16)
            if cabin:
                panel([(x - half, z) for x, z in cabin], -width / 2 + 0.16, width - 0.32, "#27384a glass", 0.14)
                crown = sorted((p for p in cabin), key=lambda p: -p[1])[:2]
                left, right = sorted(x for x, _ in crown)
                top = crown[0][1]
                box((left + right) / 2 - half, 0, top - 0.06, right - left + 0.12, width - 0.4, 0.12, f"{paint} gloss",
                    0.05)
                for hand in (-1, 1):
                    middle = (left + right) / 2 - half + 0.1
                    box(middle, hand * (width / 2 - 0.19), low, 0.12, 0.1, top - low, f"{paint} gloss", 0.03)
        if detail:
            front = min(x for x, _ in nose) - half
            back = max(x for x, _ in nose) - half
            light = lift + low * 0.62
            for hand in (-1, 1):
                with at(front + 0.02, hand * width * 0.33, light, turn=-90):
                    panel(disc(0.19, 20, squash=0.8), -0.08, 0.14, "#fff6da glow", 0.03)
                box(back - 0.02, hand * width * 0.35, light - 0.1, 0.1, 0.4, 0.16, "#e23b30 glow", 0.02)
                if cabin:
                    first = min(x for x, _ in cabin) - half
                    puff(first + 0.55, hand * (width / 2 + 0.1), lift + low + 0.14, 0.18, 0.3, 0.2, f"{paint} gloss")
            box(front + 0.04, 0, lift + 0.12, 0.16, width * 0.8, 0.2, trim or "#2c333c", 0.05)
            box(front - 0.0, 0, light - 0.08, 0.1, width * 0.36, 0.18, "#2c333c", 0.03)
            box(back - 0.04, 0, lift + 0.12, 0.16, width * 0.8, 0.2, trim or "#2c333c", 0.05)
        axle = length * 0.31
        for x in (-axle, axle):
            for hand in (-1, 1):
                _wheel(x, hand * (width / 2 - 0.12), wheel)


def _wheel(x, y, r, thick=0.34):
    with at(x, y, r, tilt=0):
        panel(disc(r, 28), -thick / 2, thick, RUBBER, 0.07)
        panel(disc(r * 0.6, 20), -thick / 2 - 0.03, thick + 0.06, "#ccd3d9 metal", 0.03)
        panel(disc(r * 0.2, 12), -thick / 2 - 0.06, thick + 0.12, SLATE, 0.02)


# Length, height of the belt line, outline of the body and of the cabin, as (from the front, up) points.
CAR_KINDS = {
    "hatch": (4.0, 0.72, [(0.05, 0.0), (0.0, 0.45), (0.2, 0.68), (1.1, 0.8), (3.75, 0.84), (4.0, 0.6), (3.95, 0.0)],
              [(0.95, 0.72), (1.55, 1.34), (3.3, 1.36), (3.82, 0.76)]),
    "town": (4.0, 0.72, [(0.05, 0.0), (0.0, 0.45), (0.2, 0.68), (1.1, 0.8), (3.75, 0.84), (4.0, 0.6), (3.95, 0.0)],
             [(0.95, 0.72), (1.5, 1.17), (3.35, 1.19), (3.82, 0.76)]),
    "sedan": (4.7, 0.72, [(0.05, 0.0), (0.0, 0.45), (0.2, 0.66), (1.4, 0.78), (4.5, 0.8), (4.7, 0.6), (4.62, 0.0)],
              [(1.25, 0.7), (1.95, 1.28), (3.2, 1.3), (4.0, 0.74)]),
    "coupe": (4.5, 0.68, [(0.05, 0.0), (0.0, 0.38), (0.25, 0.58), (1.5, 0.74), (4.3, 0.8), (4.5, 0.62), (4.4, 0.0)],
              [(1.4, 0.66), (2.2, 1.16), (3.0, 1.18), (4.1, 0.74)]),
    "sports": (4.5, 0.6, [(0.1, 0.0), (0.0, 0.28), (0.35, 0.46), (1.5, 0.66), (4.2, 0.78), (4.5, 0.62), (4.4, 0.0)],
               [(1.35, 0.56), (2.2, 1.02), (2.8, 1.04), (3.95, 0.7)]),
    "hyper": (4.7, 0.52, [(0.2, 0.0), (0.0, 0.16), (0.3, 0.36), (1.5, 0.6), (4.3, 0.74), (4.7, 0.6), (4.55, 0.0)],
              [(1.2, 0.48), (2.1, 0.92), (2.6, 0.94), (3.9, 0.64)]),
    "suv": (4.6, 0.95, [(0.05, 0.0), (0.0, 0.72), (0.2, 0.92), (1.2, 1.02), (4.4, 1.06), (4.6, 0.85), (4.55, 0.0)],
            [(1.05, 0.92), (1.55, 1.66), (4.0, 1.7), (4.4, 0.98)]),
    "wagon": (4.8, 0.74, [(0.05, 0.0), (0.0, 0.48), (0.2, 0.68), (1.35, 0.8), (4.6, 0.84), (4.8, 0.62), (4.72, 0.0)],
              [(1.2, 0.72), (1.85, 1.32), (4.1, 1.34), (4.6, 0.76)]),
    "roadster": (4.2, 0.66, [(0.05, 0.0), (0.0, 0.38), (0.25, 0.58), (1.5, 0.72), (3.95, 0.76), (4.2, 0.56),
                             (4.1, 0.0)],
                 None),
    "pickup": (5.0, 0.95, [(0.05, 0.0), (0.0, 0.72), (0.2, 0.92), (1.3, 1.0), (2.9, 1.02), (5.0, 1.02), (4.95, 0.0)],
               [(1.1, 0.92), (1.6, 1.66), (2.65, 1.68), (2.9, 0.95)]),
}


def truck(cab=BLUE, load=WHITE, length=4.6, stripe=None):
    """A lorry with a box body, front towards -y."""
    with at(turn=90):
        box(0.1, 0, 0.42, length, 1.7, 0.2, DARK, 0.04)
        front = -length / 2
        panel([(front, 0.4), (front, 1.3), (front + 0.28, 2.0), (front + 1.25, 2.05), (front + 1.25, 0.4)], -0.95, 1.9,
              f"{cab} gloss", 0.12)
        panel([(front - 0.02, 1.3), (front + 0.24, 1.9), (front + 0.8, 1.9), (front + 0.8, 1.3)], -0.98, 1.96,
              "#27384a glass", 0.04)
        if load:
            box(front + 1.4 + (length - 1.3) / 2, 0, 0.62, length - 1.3, 2.0, 1.9, load, 0.08)
            if stripe:
                box(front + 1.4 + (length - 1.3) / 2, 0, 1.2, length - 1.28, 2.04, 0.45, stripe, 0.03)
        for hand in (-1, 1):
            with at(front - 0.02, hand * 0.62, 0.82, turn=-90):
                panel(disc(0.15, 16), -0.06, 0.1, "#fff6da glow", 0.02)
            for x in (front + 0.75, length / 2 - 1.35, length / 2 - 0.45):
                _wheel(x, hand * 0.85, 0.42, 0.3)
