"""The cars of the street and of everyday; each looks left. Further sets hold the classic, the open and the fast."""
from cars import BLACK, CHROME, frame_car, model, parked
from forms import at, box, tube
from parts import DARK, GOLD, WOOD
from wheels import COAL, wheel

FOLDER = "cars_iso"
TRIMS = {"car_hatch": (28, 165, 455, 320), "car_suv": (31, 140, 451, 347), "car_kommand": (49, 140, 414, 347),
         "car_limo": (25, 252, 461, 236)}


def frame(key):
    frame_car(trim=TRIMS.get(key))


@parked()
def car_hatch():
    """The little red hatchback of the first years, with a white roof."""
    car = model("hatch", "#d0201f", "cap", ("round", None, None, 1.1), ("bars", 0.42, 0.14), rim="#efe9dc",
                roof="#f3eee2")
    car.bumper(r=0.035)


@parked()
def car_ev():
    """A quiet white car with one line of light."""
    car = model("electric", "#e9eef1", "disc", ("strip", None, None, 1.0), None, roof="#20262d")
    car.flank([(1.35, 0.24), (3.2, 0.24), (3.2, 0.32), (1.35, 0.3)], "#35c9d8 enamel", bend=0)


@parked()
def car_sedan():
    """Four doors, five seats, and a grey between two other greys."""
    car = model("saloon", "#7d8b96", "multi", "eye", ("bars", 0.42, 0.2))
    car.bright_windows()


@parked()
def car_meridian():
    """An electric saloon in deep teal with a black glass roof."""
    car = model("electric", "#12707a", ("blade", "#aeb8bf metal"), "blade", None, roof="#14181d", long=1.04, tall=0.96)
    car.flank([(1.3, 0.22), (3.4, 0.22), (3.4, 0.33), (1.3, 0.3)], COAL, bend=0)
    car.lip(COAL)


@parked()
def car_halloway():
    """A bottle-green town saloon with a cream roof."""
    car = model("saloon", "#20463a", "cap", "twin", ("temple", 0.3, 0.34, 0.6), rim="#20463a", roof="#e6dcc4",
                tall=1.07)
    car.bumper()
    car.bright_windows()
    car.belt_line()


@parked()
def car_suv():
    """A broad white climber that mostly climbs kerbs."""
    car = model("suv", "#d4d8d6", "five", ("square", None, None, 0.95), ("bars", 0.46, 0.26, 0.72), flare=0.05)
    for y in (-0.62, 0.62):
        tube([(1.95, y, 1.79), (3.7, y, 1.81)], 0.035, CHROME)
    car.lip(CHROME, 0.06, 0.8)


@parked()
def car_kommand():
    """An olive block with its spare wheel on the roof."""
    car = model("box", "#5c6b3c", ("off", "#2c3036"), "round", ("bars", 0.44, 0.24, 0.94), flare=0.055)
    car.bumper(DARK, 0.6, 0.07)
    for x in (1.85, 2.35, 2.85, 3.35):
        box(x, 0, 2.02, 0.07, 1.5, 0.07, BLACK, 0.02)
    for y in (-0.72, 0.72):
        tube([(1.7, y, 2.1), (3.6, y, 2.1)], 0.035, BLACK)
    with at(2.95, 0.15, 2.2, tilt=-90):
        wheel(0.42, "off", "#c9ced2", 0.2)
    for y in (-0.5, -0.17, 0.17, 0.5):
        with at(1.55, y, 2.07):
            box(0, 0, 0, 0.1, 0.22, 0.18, BLACK, 0.03)
            box(-0.05, 0, 0.03, 0.04, 0.16, 0.12, "#fff0c4 enamel", 0.01)


@parked()
def car_ursa():
    """A dark brown bear on tall wheels."""
    car = model("suv", "#4a2f22", ("twin", "#c9a25a metal"), "slit", ("shield", 0.4, 0.36, 0.78), long=1.06, tall=0.94)
    car.flank([(1.45, 0.4), (3.0, 0.4), (3.0, 0.54), (1.45, 0.5)], COAL, bend=0)
    car.bright_windows("#c9a25a metal")
    car.scoop(0.55, w=0.6, h=0.07)


@parked()
def car_verona():
    """An off-roader in ivory and wine, dressed for dinner."""
    car = model("suv", "#e9dfc8", "star", "blade", ("mouth", 0.5, 0.26, 0.74), two_tone="#6d1730", roof="#6d1730",
                tall=1.02)
    car.bright_windows()
    car.belt_line()


@parked()
def car_vanguard():
    """An honest yellow pick-up with a load of planks."""
    car = model("box", "#e2a51c", ("cap", "#eceff0"), "square", ("bars", 0.4, 0.2, 0.92), long=1.12, tall=0.86, r=0.44,
                lift=-0.06, cabin=[(1.22, 1.22), (1.5, 1.95), (2.2, 1.97), (2.36, 1.24)], doors=(1.36, 2.24))
    car.bumper("#8d949b metal", 0.52, 0.06)
    z = car.nose
    box(3.72, 0, z - 0.02, 1.86, 1.66, 0.06, "#3a3026", 0.02)
    for y in (-0.88, 0.88):
        box(3.72, y, z - 0.06, 1.96, 0.1, 0.26, car.paint, 0.03)
    for x in (2.76, 4.64):
        box(x, 0, z - 0.06, 0.1, 1.8, 0.26, car.paint, 0.03)
    for i, (y, tall) in enumerate(((-0.55, 0), (-0.2, 0), (0.16, 0), (0.52, 0), (-0.36, 1), (0.02, 1), (0.34, 1))):
        box(3.8, y, z + 0.04 + 0.12 * tall, 1.7, 0.32, 0.11, ("#d9a566", WOOD, "#e4b982")[i % 3], 0.02)


@parked()
def car_limo():
    """The black state limousine, with pennants on its wings."""
    car = model("state", "#14171c", "multi", "square", ("temple", 0.32, 0.5, 0.76), long=1.36, tall=0.94,
                doors=(1.62, 2.3, 2.95, 3.62), cabin=[(1.36, 1.02), (1.74, 1.53), (4.02, 1.55), (4.56, 1.06)],
                axles=(0.68, 4.22))
    car.bumper()
    car.bright_windows()
    car.belt_line()
    for y in (-0.86, 0.86):
        tube([(0.5, y, 1.0), (0.5, y, 1.5)], 0.015, CHROME)
        with at(0.5, y, 1.32):
            box(0.18, 0, 0, 0.34, 0.02, 0.18, "#c9262c", 0.005)


@parked()
def car_monarch():
    """A midnight-blue saloon with a silver bonnet."""
    car = model("state", "#1d2f57", "blade", "twin", ("temple", 0.34, 0.44, 0.74), long=1.02, roof="#b9c2cb")
    car.stripe("#b9c2cb", 0, 1.0, roof=False)
    car.bumper()
    car.bright_windows()


@parked()
def car_sovereign():
    """A landau in burgundy, its rear roof folded under leather."""
    car = model("state", "#4d1120", ("cap", "#4d1120"), "round", ("temple", 0.3, 0.54, 0.78), long=1.1, roof="#d8c6a4")
    car.bumper(GOLD)
    car.bright_windows(GOLD)
    car.belt_line(GOLD)
    tube([(0.06, 0, 1.06), (0.1, 0, 1.2), (0.26, 0, 1.24)], 0.028, GOLD)


@parked()
def car_nocturne():
    """A limousine in the purple of a late evening."""
    car = model("state", "#2b2145", "multi", "tall", ("temple", 0.42, 0.36, 0.7), long=1.12, tall=0.9)
    car.bright_windows()
    car.lip(CHROME, 0.04, 0.85)


@parked()
def car_belvoir():
    """A grand salon in two greens."""
    car = model("state", "#98ad8a", ("cap", "#98ad8a"), "oval", ("oval", 0.4, 0.4, 0.72), two_tone="#2d4a38",
                roof="#2d4a38")
    car.bumper()
    car.belt_line()
    car.bright_windows()


@parked()
def car_sterlyn():
    """A silver town car with a vinyl roof."""
    car = model("saloon", "#b4bcc2", "mesh", ("square", None, None, 1.1), ("temple", 0.38, 0.32, 0.6), long=1.05,
                roof="#2a2d33 ", tall=1.02)
    car.bumper()
    car.belt_line("#8c1d26 gloss")


@parked()
def car_regenta():
    """A white saloon with gold lines for visiting royalty."""
    car = model("state", "#e6e1d6", ("star", GOLD), "twin", ("temple", 0.32, 0.48, 0.76), tall=1.0)
    car.bumper(GOLD)
    car.belt_line(GOLD)
    car.bright_windows(GOLD)


@parked()
def car_platina():
    """Six doors in pale platinum."""
    car = model("state", "#9aa6b2", "disc", "strip", ("bars", 0.5, 0.3, 0.72), long=1.26, tall=0.9,
                doors=(1.7, 2.35, 3.0, 3.66), cabin=[(1.46, 1.02), (1.9, 1.5), (4.0, 1.52),
                                                     (4.6, 1.06)], axles=(0.72, 4.2))
    car.bright_windows()
