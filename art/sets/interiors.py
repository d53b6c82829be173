"""Rooms that the player walks through."""
import math

from forms import at, ball, box, cyl, ring, tube
from halls import floor, frame_hall, lamp_line, left, picture, plant, right, sofa
from parts import DARK, WHITE
from stage import backdrop

FOLDER = "interiors"
QUALITY = 86
WIDTH, HEIGHT, ACROSS, CORNER = 1080, 1920, 16.0, 0.13

# Where the dealer's cars stand: the middle of each car's picture as shares of the floor, and its size.
SPOTS = ((0.31, 0.42, 0.8), (0.69, 0.42, 0.8), (0.5, 0.51, 0.88), (0.27, 0.6, 0.95), (0.73, 0.6, 0.95),
         (0.5, 0.7, 1.02), (0.3, 0.8, 1.1), (0.7, 0.8, 1.1))
CAR_WIDTH, WHEELS = 0.34, 0.235  # a car's width, and how far below its picture's middle its wheels' centre lies


def frame(key):
    frame_hall(WIDTH, HEIGHT, ACROSS, CORNER)


def _ground(across, down):
    """The floor point that shows at these shares of the picture."""
    right_, away = (across - 0.5) * ACROSS, (down - CORNER) * HEIGHT / WIDTH * ACROSS * 2
    return (right_ + away) / math.sqrt(2), (right_ - away) / math.sqrt(2)


def dealer_showroom():
    """A car dealer's hall: stone floor with a ring of brass at each car's place."""
    backdrop("#efe6d8")
    floor(("#b9b0a3", "#c4bbae"), 2.0, "#9d9487", 50, 0.07)
    for across, down, size in SPOTS:
        x, y = _ground(across, down + CAR_WIDTH * size * WHEELS * WIDTH / HEIGHT)
        r = 0.47 * CAR_WIDTH * size * ACROSS
        cyl(x, y, -0.05, r, 0.09, "#b98f4f metal", edge=0.02, sides=72)
        cyl(x, y, -0.05, r - 0.07, 0.11, "#d6cec2", edge=0.01, sides=72)
        cyl(x, y, -0.05, r * 0.82, 0.12, "#cdc4b7", edge=0.01, sides=72)
    with right(9):  # panelled wood with niches of light
        box(20, 0.3, 0, 40, 0.6, 13, "#6b4a36", 0.0)
        for i in range(60):
            box(0.25 + 0.5 * i, -0.06, 0.25, 0.42, 0.16, 12, ("#8a6248", "#80593f", "#946b50")[i * 5 % 3], 0.03)
        box(20, -0.06, 0, 40, 0.2, 0.25, DARK, 0.02)
        for i in range(6):
            x = 2.0 + 3.4 * i
            box(x, -0.14, 1.0, 2.3, 0.1, 2.9, "#b98f4f metal", 0.03)
            box(x, -0.2, 1.1, 2.1, 0.08, 2.7, "#fff0cc glow", 0.02)
            if i % 2:
                picture(x, 1.5, 1.8, 1.5, ("#f4dfb8", "#d98a52", "#a6523a"), "#b98f4f metal")
            else:
                with at(x, -0.32, 2.35):
                    ring(0, 0, 0, 0.62, 0.08, DARK, True)
                    ring(0, 0, 0, 0.17, 0.07, "#b98f4f metal", True)
                    for turn in (90, 210, 330):
                        a = math.radians(turn)
                        tube([(0.15 * math.cos(a), 0, 0.15 * math.sin(a)), (0.58 * math.cos(a), 0, 0.58 * math.sin(a))],
                             0.05, "#b98f4f metal")
            lamp_line(x, 4.3, 2.0, out=0.5)
    with left(9):  # glass towards the street
        box(-20, 0.1, 0, 40, 0.2, 0.35, "#4b4f55", 0.02)
        box(-20, 0.12, 0.3, 40, 0.06, 13, "#a9d8ee", 0.0)
        for i in range(14):
            x = -1.5 - 3.0 * i
            box(x, -0.02, 0.0, 0.16, 0.3, 13, "#4b4f55", 0.03)
        for z in (3.4, 6.8):
            box(-20, -0.02, z, 40, 0.26, 0.14, "#4b4f55", 0.02)
        for i in range(9):  # the town behind it
            tall = (2.6, 4.2, 3.2, 5.4, 3.6)[i % 5]
            box(-1.4 - 2.5 * i, 0.06, 0.35, 1.9, 0.08, tall, ("#c5dfe9", "#b7d5e2", "#d3e7ee")[i % 3], 0.02)
    with at(1.2, -4.2, 0, turn=90):
        sofa(0, 0, "#3f5f73", 2.4)
    cyl(2.6, -4.2, 0, 0.5, 0.42, "#b98f4f metal", edge=0.03)
    cyl(2.6, -4.2, 0.4, 0.62, 0.06, WHITE, edge=0.02)
    plant(0.95, -2.3, 1.25)
    plant(0.95, -6.3, 1.25)
    with at(4.6, -1.4, 0):  # the desk
        box(0, 0, 0, 2.6, 0.8, 1.0, "#efe9df", 0.1)
        box(0, -0.02, 0.98, 2.8, 0.95, 0.1, "#6b4a36", 0.03)
        box(0.3, 0.05, 1.07, 0.5, 0.12, 0.08, DARK, 0.02)
        box(0.3, 0.05, 1.15, 0.75, 0.06, 0.46, DARK, 0.02)
        ball(-0.8, 0, 1.2, 0.14, "#f2a34c", sides=12)
    plant(7.2, -0.9, 1.25)
