"""The homes once more, each cut to its plot, for the pages on which they are bought."""
import estates_modern as estates

from household import frame_furniture

FOLDER = "luxuries_modern"
PICTURES = {name: home for name, home in vars(estates).items()
            if getattr(home, "__module__", "") == "estates_modern" and not name.startswith("_") and name != "frame"}


def frame(_key):
    frame_furniture()
