"""The cars that drive through the city; each looks left."""
from forms import at, box, tube
from parts import DARK, GOLD, ORANGE, RED, SILVER, WHITE, car
from stage import frame_sprite

FOLDER = "cars_iso"


def frame(key):
    if key == "car_hatch":
        frame_sprite(512, share=(0.887, 0.7), foot=0.946)
    else:
        frame_sprite(512, share=(0.9, 0.7))


def _stripes(paint, top=1.14):
    """Two lines along the bonnet."""
    for x in (-0.28, 0.28):
        with at(x, -1.6, 0.88, tilt=-7):
            box(0, 0, 0, 0.26, 1.15, 0.06, paint, 0.01)


def _wing(paint, z=1.22, y=2.05):
    """A wing on two posts."""
    box(0, y, z, 2.1, 0.44, 0.08, paint, 0.03)
    for x in (-0.7, 0.7):
        box(x, y, z - 0.32, 0.1, 0.26, 0.34, DARK, 0.02)


def _open_seats(leather):
    """The cockpit of an open car: screen, seats and driver's wheel."""
    box(0, 0.45, 0.84, 1.6, 1.5, 0.2, "#3a2a24", 0.06)
    for x in (-0.42, 0.42):
        box(x, 0.5, 0.92, 0.62, 0.55, 0.26, leather, 0.1)
        with at(x, 0.86, 0.95, tilt=-14):
            box(0, 0, 0, 0.62, 0.22, 0.62, leather, 0.1)
    with at(0, -0.32, 0.92, tilt=-32):
        box(0, 0, 0, 1.72, 0.07, 0.55, "#a9d4ec glass", 0.03)
        tube([(-0.86, 0, 0), (-0.86, 0, 0.56), (0.86, 0, 0.56), (0.86, 0, 0)], 0.04, SILVER)


def car_hatch():
    """The little red hatchback of the first years."""
    car(RED, "town")


def car_ev():
    """A quiet white car with lines of light."""
    car("#eef3f5", "sedan", trim="#35c9d8 glow")


def car_gemini():
    """A hypercar in black and gold."""
    car("#2b2f3a", "hyper", trim=GOLD)
    _wing(GOLD)


def car_kestrel():
    """A hypercar in warm white with orange lines."""
    car("#f3e6cf", "hyper", trim=ORANGE)
    _wing(ORANGE)


def car_argent():
    """A silver grand tourer."""
    car("#b9c3cc", "coupe", trim=DARK)


def car_citrona():
    """A lemon-yellow open car."""
    car("#f7d936", "roadster")
    _open_seats("#f4ead8")


def car_azzurro():
    """A light-blue track car with a white wing."""
    car("#4fb8ea", "sports", trim=WHITE)
    _wing(WHITE)


def car_crimsonne():
    """A crimson grand tourer with cream stripes."""
    car("#b3122c", "coupe", trim="#e9e4da")
    _stripes("#f3ead8")


def car_amberline():
    """An amber track car with a black wing."""
    car("#f59a1b", "sports")
    _wing(DARK)


def car_greenwold():
    """A deep green grand tourer."""
    car("#1f6b45", "coupe", trim=GOLD)


def car_cobaltine():
    """A cobalt grand tourer with white stripes."""
    car("#2450c8", "coupe")
    _stripes(WHITE)


def car_burgunder():
    """A wine-red touring estate."""
    car("#6d1f3a", "wagon", trim=SILVER)
