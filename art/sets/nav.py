"""The pictures of the four tabs: one plain form each, clear at a thumb's width on light and dark."""
from forms import at, ball, box, curve, lathe, puff, ring, soft, tube
from parts import WHITE
from stage import frame_sprite

FOLDER = "nav"


def frame(_key):
    frame_sprite(192, tilt=16, turn=22, share=(0.97, 0.97), foot=None)


def _tower(x, y, w, h, paint, glass, cols, rows):
    box(x, y, 0, w, w, h, paint, 0.08)
    cell = (h - 0.3) / rows
    for turn in (0, 90):
        with at(x, y, 0, turn=turn):
            for i in range(cols):
                for k in range(rows):
                    box((i + 0.5 - cols / 2) * (w - 0.14) / cols, -w / 2, 0.2 + (k + 0.2) * cell, 0.6 * w / cols, 0.1,
                        0.58 * cell, glass, 0.02)


def city():
    """Three towers."""
    _tower(-0.82, 0.2, 0.92, 1.55, "#f08a3c", "#fff0c4 glow", 2, 3)
    _tower(0.12, 0.35, 1.05, 2.4, "#2f86dc", "#d6f1ff glow", 2, 5)
    _tower(1.02, -0.1, 0.9, 1.25, "#f4f6f8", "#4a9fe0", 2, 2)
    lathe(0.12, 0.35, 2.38, [(0, 0), (0.34, 0), (0, 0.5)], "#1f63ad", 4)


def ops():
    """A briefcase in warm leather."""
    box(0, 0, 0, 2.5, 0.9, 1.75, "#d9822f gloss", 0.2)
    box(0, 0, 0.88, 2.54, 0.94, 0.16, "#8f4a18", 0.03)
    box(0, -0.46, 0.72, 0.5, 0.14, 0.46, "#ffd25a metal", 0.05)
    tube(curve([(-0.52, 0, 1.65), (-0.5, 0, 2.2), (0.5, 0, 2.2), (0.52, 0, 1.65)]), 0.14, "#8f4a18")


def market():
    """Three bars and the arrow that one hopes for."""
    for i, (h, paint) in enumerate(((0.85, "#8ee07a"), (1.35, "#45bd5f"), (1.9, "#1f9850"))):
        box(-0.85 + 0.85 * i, 0, 0, 0.68, 0.6, h, f"{paint} gloss", 0.09)
    tube([(-1.15, -0.5, 1.35), (-0.35, -0.5, 1.95), (0.05, -0.5, 1.75), (0.72, -0.5, 2.42)], 0.13, "#f6a81c")
    with at(0.78, -0.5, 2.48, roll=45):
        lathe(0, 0, -0.12, [(0, 0), (0.36, 0), (0, 0.56)], "#f6a81c", 20)


def founder():
    """Whoever the player is: head and shoulders."""
    ball(0, 0, 1.75, 0.62, "#f3c9a2", 1.05, 40)
    puff(0, 0.12, 2.0, 1.36, 1.2, 0.95, "#5a3a26", 0.9, 0.9)
    lathe(0, 0, 0, soft([(0, 0), (1.12, 0), (1.15, 0.45), (0.85, 0.98), (0.3, 1.2), (0, 1.2)]), "#8b5cf6 gloss")
    ring(0, 0, 1.12, 0.42, 0.16, WHITE)
