"""The founder's helicopters. All noses look left."""
from cars import parked
from parts import GOLD
from planes import chopper
from stage import frame_piece

FOLDER = "luxuries_modern"


def frame(key):
    frame_piece(512, 30, 45)


@parked()
def helicopter():
    """The first helicopter, white over red."""
    chopper("#eef0f0", "#c9262c")


@parked()
def chopper_exec():
    """The executive helicopter, in silver with a deep blue belly."""
    chopper("#b4bec6", "#17305a", long=1.14, skids=False, ducted=True, blades=5, second="#c9962c")


@parked()
def air_heli_light():
    """A light helicopter: a yellow bubble on skids."""
    chopper("#f0b90c", "#23282f", long=0.86, glass="#5a8fae glass", blades=2, tips="#f3f1ea")


@parked()
def air_heli_blue():
    """The blue helicopter."""
    chopper("#2f7fd0", "#bfe0f2", blades=3)


@parked()
def air_heli_white():
    """A white helicopter with a green line."""
    chopper("#f2f3f1", "#2f9a5a", second="#bcd9b4", ducted=True)


@parked()
def air_heli_gold():
    """The gold helicopter."""
    chopper("#d6a02c metal", "#5a1f1c", skids=False, metal=GOLD, blades=5)


@parked()
def air_heli_red():
    """The red helicopter, with white tips on its blades."""
    chopper("#c8161d", "#f3f1ea", blades=4, tips="#f3f1ea", long=1.05)


@parked()
def air_heli_black():
    """The black helicopter, on wheels and without a word."""
    chopper("#1b1e24", "#3a424c", skids=False, glass="#0d1116 glass", blades=5, ducted=True, long=1.1)


@parked()
def air_heli_navy():
    """A navy helicopter with a pinstripe."""
    chopper("#1c2f5c", "#1c2f5c", second="#dfe5ea", blades=4, metal="#23282f")


@parked()
def air_heli_twin():
    """A twin-engined helicopter in orange and white, for any weather."""
    chopper("#ee6a14", "#f3f1ea", long=1.3, skids=False, twin=True, blades=5, tips="#f0c419")
