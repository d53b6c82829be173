"""Cars without a roof."""
from cars import BLACK, CHROME, frame_car, model, parked
from forms import box, puff
from parts import GOLD

FOLDER = "cars_iso"


def frame(key):
    frame_car()


@parked()
def car_roadster():
    """A red barchetta: no roof, no boot, two humps."""
    car = model("open", "#c8161d", "wire", ("oval", 0.6, 0.54), ("oval", 0.34, 0.16, 0.38), long=0.96, tall=0.92)
    car.cockpit("#d9b27a", "low", humps=True)


@parked()
def car_citrona():
    """A lemon-yellow open car with cream seats."""
    car = model("open_mid", "#f0cf1a", ("five", "#2b2f36 metal"), "blade", ("corners", 0.24, 0.16, 0.32))
    car.cockpit("#f1e7d2", "low", humps=True)
    car.intake(paint=BLACK)


@parked()
def car_lido():
    """A sky-blue beach car with striped seats."""
    car = model("open", "#7fc4dc", ("cap", "#f4f0e6"), ("round", 0.58, 0.55, 1.1), ("bars", 0.34, 0.14, 0.38),
                long=0.92, tall=1.08)
    car.cockpit("#f4f0e6")
    car.bumper(r=0.035)
    for y in (-0.34, 0.34):
        for dy in (-0.12, 0.12):
            box(2.78, y + dy, 1.32, 0.17, 0.07, 0.06, "#d95b4a", 0.02)


@parked()
def car_marchetti():
    """A racing barchetta in azure with a white stripe."""
    car = model("open", "#1e7fc0", ("mesh", GOLD), ("eye", 0.6, 0.52), ("mouth", 0.4, 0.16, 0.34, None), tall=0.88,
                long=1.02)
    car.cockpit("#2b2420", "low", humps=True)
    car.stripe("#eef1f2", 0, 0.3)


@parked()
def car_lazuli():
    """Lapis blue, flecked with gold."""
    car = model("open", "#1a318c", ("star", GOLD), "slit", ("oval", 0.44, 0.2, 0.36, GOLD), long=1.05)
    car.cockpit("#e9dfc8", rail=GOLD)
    car.belt_line(GOLD)


@parked()
def car_marina():
    """A navy open car with a teak deck behind the seats, like a small yacht."""
    car = model("open", "#17375c", ("disc", "#e9edef"), "oval", ("shoe", 0.24, 0.28, 0.46), long=1.04)
    car.cockpit("#e8e2d4")
    for i in range(7):
        car.body.patch("top", [(3.25, -0.58 + 0.17 * i), (4.1, -0.5 + 0.145 * i), (4.1, -0.37 + 0.145 * i),
                               (3.25, -0.43 + 0.17 * i)],
                       ("#b9783f gloss", "#a86a35 gloss")[i % 2], 0.014)


@parked()
def car_redonda():
    """Round all over, and red only inside."""
    car = model("open", "#d7d3c8", ("multi", "#b02a2a gloss"), ("round", 0.58, 0.56, 1.2), ("oval", 0.3, 0.22, 0.4),
                long=0.94, tall=1.05)
    car.cockpit("#b02a2a", rows=1)
    car.stripe("#b02a2a", 0, 0.12)


@parked()
def car_verdemar():
    """A sea-green beach car in wicker and white."""
    car = model("open", "#47b59a", ("cap", "#f4f0e6"), "twin", ("bars", 0.44, 0.14, 0.4), long=0.98, tall=1.1,
                two_tone="#f1ede2",
                seats=(1.42, 3.2))
    car.cockpit("#d8ae74", rows=2)
    car.bumper(r=0.035)


@parked()
def car_castellan():
    """A long open car in castle grey, its canvas folded behind it."""
    car = model("open", "#4f5862", ("twin", "#d5dadf metal"), "tall", ("temple", 0.3, 0.3, 0.46), long=1.14, tall=1.06)
    car.cockpit("#7d2f2a")
    puff(3.72, 0, car.nose + 0.12, 0.6, 1.4, 0.26, "#2d2320", 0.6, 0.4)
    car.belt_line()
    car.bumper(r=0.035)


@parked()
def car_violetta():
    """An open tourer in violet silk."""
    car = model("open", "#5b2d8c", ("blade", "#d9c9ea metal"), "slit", ("shield", 0.36, 0.28, 0.38), long=1.08,
                tall=0.96)
    car.cockpit("#efe3f4", rail=CHROME)
    car.flank([(1.4, 0.24), (2.9, 0.24), (2.9, 0.3), (1.4, 0.3)], "#d9c9ea metal", bend=0)


@parked()
def car_nightjar():
    """A roadster the colour of the hour after dusk, with amber eyes."""
    car = model("open_mid", "#1c2430", ("star", "#e08a2a metal"), "blade", ("mouth", 0.56, 0.13, 0.25, None), tall=0.96)
    car.cockpit("#c4702a", "low", humps=True)
    car.wing("duck", "#e08a2a lacquer")
    car.lip("#e08a2a lacquer")


@parked()
def car_graphene():
    """A drophead woven from dark threads, with one bright line."""
    car = model("open_mid", "#363c42", ("multi", "#14171b metal"), "strip", None, long=1.04, tall=0.98)
    car.cockpit("#21262b")
    car.stripe("#5fd0c0", 0.34, 0.05, both=True)
    car.skirts("#5fd0c0 lacquer", 0.03)
    car.wing("post", "#14171b gloss")
