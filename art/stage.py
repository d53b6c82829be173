"""Paint, light and camera: what makes every picture belong to one set of toys."""
import math
from types import SimpleNamespace

import numpy as np

import forms
import light

# The film pales colours in strong light and turns orange towards yellow: paints are mixed a little darker, richer and
# redder than they shall look.
DEPTH, RICHNESS, WARMTH = 0.85, 1.12, 0.25

FINISHES = {  # name: roughness, metallic, clear coat, glow
    "": (0.62, 0.0, 0.0, 0.0),
    "gloss": (0.28, 0.0, 0.6, 0.0),
    "lacquer": (0.2, 0.06, 1.0, 0.0),  # the paint of cars and boats
    "metal": (0.3, 0.75, 0.0, 0.0),
    "glow": (0.5, 0.0, 0.0, 1.0),
    "glass": (0.12, 0.15, 0.8, 0.0),
    "enamel": (0.3, 0.0, 0.7, 0.4),
    "haze": (1.0, 0.0, 0.0, 0.45),  # far away, where light and shade are much alike
    "polish": (0.13, 1.0, 0.0, 0.0),  # precious metal; wants the lights of `studio` to mirror
    "satin": (0.38, 1.0, 0.0, 0.0),  # the same, brushed
    "spark": (0.08, 0.0, 1.0, 0.3),  # a cut stone's facet
}


def linear(hex_colour):
    """A colour written as on the web, in the renderer's linear numbers."""
    parts = [int(hex_colour[i:i + 2], 16) / 255 for i in (1, 3, 5)]
    parts = [c / 12.92 if c <= 0.04045 else ((c + 0.055) / 1.055) ** 2.4 for c in parts]
    grey = 0.25 * parts[0] + 0.6 * parts[1] + 0.15 * parts[2]
    red, green, blue = (max(0.0, DEPTH * (grey + (c - grey) * RICHNESS)) for c in parts)
    green -= WARMTH * max(0.0, min(red - green, green - blue))
    return [min(0.92, red), min(0.92, green), min(0.92, blue), 1.0]


def paint_of(name):
    """What the light program needs to know of a paint: a colour and a finish, as "#d03a30 gloss", or colours by height.

    "heights -1 #e8d28a 4 #7cc95a" blends from sand to grass.
    """
    parts = name.split()
    if parts[0] == "heights":
        return [(float(level), *linear(colour)[:3]) for level, colour in zip(parts[1::2], parts[2::2])]
    colour, finish = [*parts, ""][:2]  # a further finish, which a shape adds by itself, does not count
    return (*linear(colour)[:3], *FINISHES[finish])


# Light. A lamp's strength falls on a surface that faces it; its angle tells how soft its shadows are.

SKY = ((0, 0, 1), ((0.0, (0.62, 0.6, 0.58)), (0.5, (0.78, 0.83, 0.9)), (1.0, (0.98, 1.0, 1.0))))
# Bright and dark bands, so that polished metal and cut stones have something to mirror
STUDIO = ((-0.45, 0.1, 0.88), tuple((place, (glow, 0.99 * glow, 0.96 * glow)) for place, glow in (
    (0.0, 0.5), (0.22, 0.9), (0.34, 0.3), (0.44, 0.95), (0.54, 1.55), (0.63, 0.45), (0.76, 1.55), (0.88, 0.6),
    (1.0, 1.3))))
SKY_STRENGTH = 0.75

scene = SimpleNamespace()


def lamp(name, strength, colour, angle, towards):
    """Hangs up a lamp, or another in place of the one of this name."""
    scene.lamps[name] = (np.array(colour) * strength, angle / 2, -np.array(towards) / np.linalg.norm(towards))


def open_stage(threads):
    """An empty scene with the house light: a warm sun from the upper left and a weak cool one from the other side."""
    scene.threads, scene.lamps, scene.sky, scene.fine, scene.finish = threads, {}, SKY, None, None
    lamp("sun", 3.9, (1.0, 0.93, 0.82), 0.15, (-0.25, 0.95, -1.05))
    lamp("fill", 0.7, (0.72, 0.84, 1.0), 0.6, (-1.0, 0.25, -0.6))
    backdrop()


def studio():
    """Lights the scene for polished metal and cut stones."""
    scene.sky = STUDIO


# Camera. It looks along `ahead`; `zoom` is the inverse of half the longer side's measure.


def _aim(ahead):
    ahead = np.array(ahead, dtype=float) / np.linalg.norm(ahead)
    right = np.cross(ahead, (0, 0, 1))
    if np.linalg.norm(right) < 1e-6:
        right = np.array((1.0, 0, 0))
    right /= np.linalg.norm(right)
    scene.axes = (right, np.cross(right, ahead), ahead)


def aim_from(tilt, turn):
    """Looks down by `tilt` degrees, from `turn` degrees round from the south."""
    tilt, turn = math.radians(tilt), math.radians(turn)
    _aim((-math.sin(turn) * math.cos(tilt), math.cos(turn) * math.cos(tilt), -math.sin(tilt)))
    return np.array(scene.axes)


def _parallel(width, height, middle, across):
    scene.width, scene.height, scene.parallel = width, height, True
    ahead = scene.axes[2]
    before = min(float((points @ ahead).min()) for points in forms.model.points) - 1  # from afar small faces would gape
    scene.eye, scene.zoom = np.array(middle) + ahead * (before - np.dot(middle, ahead)), 2 / across


def frame_sprite(size, tilt=30.0, turn=45.0, share=(0.95, 0.96), foot=0.96):
    """Fits the model into a square picture: its width and height within `share`, its foot at the height `foot`.

    With `foot` None the model stands in the middle.
    """
    aim_from(tilt, turn)
    low, high = _extent()
    scale = max((high[0] - low[0]) / share[0], (high[1] - low[1]) / share[1])
    up = (low[1] + high[1]) / 2 if foot is None else low[1] + (foot - 0.5) * scale
    _parallel(size, size, scene.axes[0] * (low[0] + high[0]) / 2 + scene.axes[1] * up, scale)


def _extent():
    """The least and the greatest of the model's points, along the picture's edges."""
    seen = np.concatenate(forms.model.seen) @ np.array(scene.axes[:2], dtype=np.float32).T
    return seen.min(0), seen.max(0)


def frame_piece(size, tilt=20.0, turn=24.0, rim=0.01):
    """Cuts the picture to the model: its longer side measures `size`, and only a hair of `rim` stays free around."""
    frame_sprite(size, tilt, turn, (1 - 2 * rim, 1 - 2 * rim), None)
    low, high = _extent()
    wide, tall = high - low
    scene.width = round(size * min(1.0, wide / tall + 2 * rim))
    scene.height = round(size * min(1.0, tall / wide + 2 * rim))


def frame_view(width, height, middle, across, tilt=30.0, turn=45.0):
    """A parallel view of a wide scene: `across` units from the picture's left to its right edge."""
    aim_from(tilt, turn)
    _parallel(width, height, middle, across * max(1.0, height / width))


def frame_top(size, period):
    """Straight down on one period of a texture that repeats, with the light falling the same way everywhere."""
    _aim((0, 0, -1))
    _parallel(size, size, (period / 2, period / 2, 0), period)


def frame_shot(width, height, eye, look, lens=50.0):
    """A view with depth, for the small scenes that tell a story."""
    _aim(np.array(look, dtype=float) - np.array(eye, dtype=float))
    scene.width, scene.height, scene.parallel = width, height, False
    scene.eye, scene.zoom = np.array(eye, dtype=float), lens / 18


def backdrop(colour=None, upper=None, low=0.35, high=1.0):
    """A plain sky behind the scene, or none for a sprite. It may blend into a second colour from `low` to `high`."""
    glow = lambda paint: np.array(linear(paint)[:3]) * 1.8
    scene.backdrop = (glow(colour), glow(upper or colour), low, high) if colour else None


def render(path):
    """Draws the current model."""
    lamps = sorted(scene.lamps.values(), key=lambda lamp: -sum(lamp[0]))
    axis, bands = scene.sky
    light.draw(path, forms.model, [paint_of(name) for name in forms.model.paints],
               (scene.width, scene.height, scene.eye, *scene.axes, scene.zoom, scene.parallel),
               [(towards, colour, radius) for colour, radius, towards in lamps],
               (axis, [(place, *(SKY_STRENGTH * np.array(colour))) for place, colour in bands]), scene.backdrop,
               scene.threads, scene.fine, scene.finish)
