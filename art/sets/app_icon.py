"""The app's icon: three golden towers on deep blue. The asset tools cut every size that systems ask for from it."""
import things
from forms import at, box, disc, panel, rounded
from stage import frame_sprite

FOLDER = "../app icons"
SUFFIX = ".png"
THEN = "icon_bake"


def frame(_key):
    frame_sprite(256, tilt=0, turn=0, share=(1.0, 1.0), foot=None)


def _icon():
    panel(rounded(2.56, 2.56, 0.56, 24), 0.2, 0.2, "#123a86 enamel", 0.0, z=-0.04)
    panel(disc(0.9, 96), 0.16, 0.1, "#2f74d8 enamel", 0.0, z=0.04)
    for x, h, w, paint in ((-0.6, 0.95, 0.5, "#ffb02e enamel"), (0, 1.5, 0.56, "#ffc94a enamel"),
                           (0.6, 0.7, 0.5, "#ffb02e enamel")):
        box(x, 0, -0.82, w, 0.4, h, paint, 0.06)
        for row in range(int(h / 0.27)):
            for side in (-0.11, 0.11):
                box(x + side, -0.2, -0.7 + 0.26 * row, 0.11, 0.06, 0.14, "#1d3f7c", 0.01)
    with at(0, 0, 0.72, scale=0.25):
        things.star_sign("#ffffff enamel")
    box(0, 0, -0.95, 1.95, 0.5, 0.15, "#ffffff enamel", 0.05)


PICTURES = {"final app icon": _icon}
