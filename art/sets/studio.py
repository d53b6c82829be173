"""The creator's studio, and the kit that is bought for it piece by piece."""
import math

import props
import things
from forms import at, ball, box, curve, cyl, disc, lathe, panel, puff, ring, tube
from parts import BLUE, DARK, GREEN, ORANGE, PINK, PURPLE, RED, SILVER, SLATE, TEAL, WHITE, YELLOW
from people import person
from scenery import desk, plant, room, screen, sitting
from stage import frame_shot, frame_sprite

FOLDER = "studio"


def frame(key):
    if key == "hero":
        frame_shot(960, 320, (0.5, -15, 3.9), (0, 0.3, 2.05), 44)
    else:
        frame_sprite(320, tilt=18, turn=24, share=(0.95, 0.95), foot=None)


def _softbox(x, y, h, turn, size=1.0):
    with at(x, y, 0, turn=turn):
        for a in (0, 120, 240):
            tube([(0, 0, 0.8), (0.65 * math.cos(math.radians(a)), 0.65 * math.sin(math.radians(a)), 0)], 0.05, SLATE)
        cyl(0, 0, 0.7, 0.06, h - 0.7, SLATE, sides=10)
        with at(0, 0, h, tilt=12):
            box(0, 0, -0.6 * size, 1.3 * size, 0.45, 1.2 * size, DARK, 0.08)
            box(0, -0.2, -0.52 * size, 1.14 * size, 0.12, 1.04 * size, "#fff4d9 glow", 0.03)


def hero():
    """The red light is on."""
    room("#5a3f9a", "#3a2c66", 8, 4, "#7a5ac0")
    for i, paint in enumerate(("#ff5fa8 glow", "#ffb03f glow", "#4fd0ff glow")):
        for hand in (-1, 1):
            box(hand * (3.1 + 0.42 * i), 3.7, 1.2, 0.16, 0.16, 3.4, paint, 0.05)
    with at(0, 3.5, 2.95, scale=0.75):
        things.play("#ff5fa8 glow")
    desk(0, 0.3, 4.6, 1.5, "#f2ecfa", 1.3)
    sitting("creator", 0, 1.5, 0, 1.55, TEAL, arms=(140, 40), smile=1.7)
    with at(-1.35, 0.1, 1.3, scale=0.5):
        things.microphone(RED)
    with at(1.35, 0.1, 1.3, turn=192, scale=0.75):
        props.laptop("#4fd0ff glow")
    _softbox(-5.4, 0.6, 3.2, 40)
    _softbox(5.4, 0.6, 3.2, -40)
    props.camera_man(3.4, -1.3, 0, -152, 0.95)
    person("engineer", 4.4, -1.0, 0, 1.45, -120, (70, 20), 1.2)
    person("trader", -3.6, -0.9, 0, 1.45, 40, (20, 150), 1.4)
    plant(-7.0, 2.2, 0, 1.1)
    plant(7.2, 2.2, 0, 1.1, ORANGE)


def camera():
    """A camera that one keeps."""
    box(0, 0, 0, 2.3, 1.0, 1.6, "#3a424e", 0.2)
    box(0, 0, 1.5, 0.95, 0.8, 0.5, "#3a424e", 0.14)
    box(-0.9, -0.1, 0.1, 0.5, 1.1, 1.4, "#20262f", 0.14)
    with at(0.2, 0, 0.78):
        for r, depth, paint in ((0.78, 1.0, "#20262f"), (0.7, 1.15, SILVER), (0.62, 1.2, "#20262f"),
                                (0.5, 1.22, "#3f7fb8 gloss"), (0.26, 1.24, "#8fd0f5 gloss")):
            panel(disc(r, 36), -depth, 0.7, paint, 0.04)
    cyl(0.85, 0, 1.58, 0.22, 0.18, SILVER, sides=20)
    cyl(-0.85, 0, 1.58, 0.16, 0.14, RED, sides=20)


def audio():
    """A microphone on its arm."""
    box(-1.2, 0, 0, 0.6, 0.8, 0.3, DARK, 0.06)
    tube([(-1.2, 0, 0.25), (-1.5, 0, 1.7), (0.15, 0, 2.5)], 0.08, SLATE)
    ball(-1.5, 0, 1.7, 0.15, DARK, sides=16)
    tube([(0.15, 0, 2.5), (0.35, 0, 2.2)], 0.06, SLATE)
    with at(0.42, -0.05, 0.75, roll=-10):
        cyl(0, 0, 0, 0.48, 0.75, "#2c333c", edge=0.1)
        cyl(0, 0, 0.7, 0.5, 0.1, "#e0a83a metal")
        cyl(0, 0, 0.78, 0.46, 0.62, SILVER, edge=0.2)
        ring(0, 0, 0.35, 0.8, 0.05, RED)
        for a in range(0, 360, 60):
            tube([(0.48 * math.cos(math.radians(a)), 0.48 * math.sin(math.radians(a)), 0.5),
                  (0.8 * math.cos(math.radians(a + 20)), 0.8 * math.sin(math.radians(a + 20)), 0.35)], 0.025, DARK)


def lighting():
    """Three lamps, and it is always ten in the morning."""
    _softbox(-1.25, 0.2, 2.3, 24, 0.95)
    _softbox(1.25, 0.2, 2.3, -14, 0.95)
    with at(0, -0.5, 0):
        for a in (0, 120, 240):
            tube([(0, 0, 0.6), (0.5 * math.cos(math.radians(a)), 0.5 * math.sin(math.radians(a)), 0)], 0.05, SLATE)
        cyl(0, 0, 0.5, 0.05, 0.8, SLATE, sides=10)
        ring(0, 0, 1.85, 0.55, 0.1, "#ffe9a8 glow", True)


def edit():
    """Two screens and a chair that forgives."""
    desk(0, 0, 3.6, 1.3, "#c08f5a", 1.1)
    for x, turn, ups in ((-0.85, 12, (1, 0, 1, 1, 0, 1)), (0.85, -12, (0, 1, 1, 0, 1, 1))):
        cyl(x, 0.2, 1.1, 0.25, 0.05, DARK, sides=20)
        cyl(x, 0.2, 1.1, 0.06, 0.4, DARK, sides=10)
        screen(x, 0.15, 1.4, 1.6, 1.05, ups, turn)
        for i in range(5):
            box(x - 0.6 + 0.3 * i, -0.02, 1.47, 0.26, 0.06, 0.14, (PINK, TEAL, YELLOW)[i % 3] + " glow", 0.01)
    box(0, -0.35, 1.11, 1.2, 0.36, 0.06, WHITE, 0.02)
    with at(0.2, -1.5, 0, turn=160, scale=1.05):
        cyl(0, 0, 0, 0.5, 0.08, DARK, sides=24)
        cyl(0, 0, 0.05, 0.07, 0.5, SILVER, sides=10)
        puff(0, 0, 0.68, 1.05, 0.95, 0.32, PURPLE, 0.5, 0.5)
        puff(0, 0.42, 1.25, 1.0, 0.28, 1.05, PURPLE, 0.5, 0.5)


def studio():
    """Four walls that are not your bedroom; two of them show."""
    box(0, 0, 0, 4.0, 4.0, 0.2, "#c98f5a", 0.04)
    box(0, 1.9, 0.2, 4.0, 0.2, 2.6, "#7a5ac0", 0.04)
    box(-1.9, 0, 0.2, 0.2, 4.0, 2.6, "#6a4bb0", 0.04)
    with at(0.3, 1.72, 1.1, scale=0.5):
        things.play("#ff5fa8 glow")
    for x in (-0.9, 1.5):
        box(x, 1.75, 0.5, 0.1, 0.1, 1.9, "#4fd0ff glow", 0.03)
    with at(0.3, 0.7, 0.2, scale=0.75):
        props.armchair(TEAL)
    with at(-1.1, 0.7, 0.2, scale=0.5):
        things.microphone(RED)
    props.camera_man(1.2, -1.2, 0.2, -160, 0.5)
    plant(1.55, 1.1, 0.2, 0.5)
    with at(-1.2, -1.0, 0.2, scale=0.42):
        things.clapper()


def crew():
    """Three people who know where the cables go."""
    person("trader", -1.0, 0.2, 0, 1.25, 0, (25, 150), 1.6)
    person("builder", 0.1, -0.25, 0, 1.25, 0, (30, 30), 1.5)
    person("engineer", 1.2, 0.2, 0, 1.25, -6, (150, 25), 1.6)
    tube([(-1.75, 0.1, 2.0), (0.7, -0.3, 3.0)], 0.04, SLATE)
    with at(0.7, -0.3, 2.85, roll=70):
        puff(0, 0, 0, 0.28, 0.28, 0.75, "#8f9ba6", 1, 1, 20)
    with at(0.1, -0.85, 0.55, scale=0.42):
        things.clapper()
    ring(1.5, -0.3, 0.12, 0.36, 0.07, ORANGE)
    ring(1.5, -0.3, 0.25, 0.34, 0.07, ORANGE)
    lathe(-1.4, -0.5, 0, [(0, 0), (0.3, 0), (0.26, 0.45), (0, 0.45)], GREEN, 20)
    ball(-1.4, -0.5, 0.5, 0.12, BLUE, sides=12)
    tube(curve([(1.5, -0.3, 0.05), (0.8, -0.9, 0.05), (0.0, -0.6, 0.05), (-0.8, -0.9, 0.05)]), 0.05, ORANGE)
