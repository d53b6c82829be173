"""White shapes that the pages tint in any colour."""
from forms import at
from creatures import horse
from stage import frame_sprite

FOLDER = "glyphs"


def frame(_key):
    frame_sprite(192, 0, 0, (0.98, 0.98), None)


def _white_horse():
    """A horse at full gallop to the right."""
    white = "#ffffff glow"
    with at(turn=180, scale=(1.0, 1.0, 1.22)):
        horse(white, white, "gallop", neck=0.6, eye="#8a8f96")


PICTURES = {"horse": _white_horse}
