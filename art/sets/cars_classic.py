"""Grand tourers and the great cars of the past."""
from cars import BLACK, CHROME, frame_car, model, parked
from coachwork import drophead, single_seater, torpedo
from forms import at, box, disc
from parts import GOLD, WHITE
from wheels import COAL

FOLDER = "cars_iso"


def frame(key):
    frame_car(trim=(19, 158, 465, 327) if key == "car_f1" else None)


@parked()
def car_barrington():
    """The duke's drophead of 1938, in cream and chestnut."""
    drophead("#e8dcbf", "#5a2a1c", "#8a4326", "#3a2a20")


@parked()
def car_prewar():
    """The torpedo of 1936, in two blues and much chrome."""
    torpedo("#9fc3d6", "#1c3c66")


@parked()
def car_f1():
    """A Grand Prix car in papaya and midnight blue."""
    single_seater("#f07a16", "#17386e")


@parked()
def car_grauman():
    """The Silver Wing of 1954, with both doors raised."""
    car = model("classic", "#aab3ba metal", ("cap", "#8f2026"), ("oval", 0.66, 0.6, 1.0), ("oval", 0.42, 0.24, 0.46),
                long=1.04)
    for hand in (-1, 1):
        with at(2.55, hand * 0.34, 1.24, tilt=hand * 58):
            box(0, hand * 0.36, 0, 0.95, 0.74, 0.055, car.paint, 0.02)
            box(0, hand * 0.4, -0.012, 0.72, 0.5, 0.05, "#8f2026 gloss", 0.02)
    for i in range(3):
        car.body.line("side", [(1.5 + 0.12 * i, 0.5), (1.56 + 0.12 * i, 0.68)], 0.02, CHROME, 0.008)
    car.bumper(r=0.035)


@parked()
def car_rossellini():
    """The red one of 1962, with a white roundel and not a single flaw."""
    car = model("classic", "#b5121b", "wire", ("eye", 0.64, 0.64, 1.0), ("oval", 0.36, 0.17, 0.44), long=1.07,
                tall=0.97)
    car.wing("duck")
    car.flank([(2.12 + 0.19 * x, 0.53 + 0.19 * z) for x, z in disc(1.0, 24)], "#f4f0e6", 0.01, 0)
    for i in range(3):
        car.flank([(1.42 + 0.1 * i, 0.7), (1.47 + 0.1 * i, 0.7), (1.52 + 0.1 * i, 0.52), (1.47 + 0.1 * i, 0.52)], BLACK,
                  bend=0)
        car.body.patch("top", [(0.55, -0.13 + 0.1 * i), (0.72, -0.13 + 0.1 * i), (0.72, -0.07 + 0.1 * i),
                               (0.55, -0.07 + 0.1 * i)],
                       BLACK, 0.008)


@parked()
def car_muscle():
    """The Thunderer of 1969: black stripes on orange, and a scoop."""
    car = model("muscle", "#d9541a", "five", ("twin", 0.66, 0.62), ("mouth", 0.86, 0.27, 0.62))
    car.lamps("twin", 0.66, 0.62)
    car.stripe("#15181c", 0.27, 0.2, both=True)
    car.scoop(0.85, w=0.56, h=0.13)
    car.wing("duck", "#15181c gloss")
    car.bumper(r=0.04, z=0.4)


@parked()
def car_britannia():
    """A small coupé in racing green, with a leather strap and a little oil."""
    car = model("classic", "#15402f", "wire", ("round", 0.6, 0.6, 1.05), ("shield", 0.26, 0.26, 0.46), long=0.92,
                tall=1.04)
    car.bumper(r=0.03)
    for y in (-0.22, 0.22):
        car.body.line("top", [(0.3, y), (1.4, y)], 0.018, "#8a5a34", 0.01)


@parked()
def car_falkirk():
    """Bare metal, beaten by hand, over oxblood seats."""
    car = model("classic", "#8d979e metal", "mesh", ("round", 0.62, 0.58, 1.1), ("bars", 0.34, 0.2, 0.44), long=1.1,
                tall=0.92)
    car.wing("duck")
    car.flank([(1.5, 0.5), (2.0, 0.52), (1.9, 0.64), (1.5, 0.66)], BLACK)


@parked()
def car_ferretti():
    """Red, as one has to."""
    car = model("gt", "#c4121a", ("five", "#b9c0c6 metal"), "blade", ("mouth", 0.52, 0.2, 0.36), tall=0.94)
    car.flank([(1.45, 0.62), (2.15, 0.68), (1.6, 0.44)], BLACK)
    car.wing("duck")


@parked()
def car_marlowe():
    """A long twelve-cylinder coupé in bronze."""
    car = model("gt", "#8a5a35", ("multi", "#d9c29a metal"), "eye", ("oval", 0.5, 0.26, 0.4), long=1.08, tall=0.96)
    car.vents(0.8, 0.28, 3)
    car.bright_windows()


@parked()
def car_argent():
    """A silver fastback."""
    car = model("gt", "#a3adb5", "blade", "slit", ("mouth", 0.56, 0.17, 0.34), tall=0.92, long=1.02)
    car.flank([(1.36, 0.22), (2.9, 0.22), (2.9, 0.3), (1.36, 0.3)], COAL, bend=0)
    car.wing("duck", COAL)


@parked()
def car_crimsonne():
    """A crimson berlinette with cream stripes."""
    car = model("rear", "#8e0f26", ("five", "#e9e4da"), ("twin", 0.56, 0.56, 1.0), None, tall=0.96, long=0.97)
    car.stripe("#f1e8d4", 0.15, 0.13, both=True)
    car.wing("duck")


@parked()
def car_greenwold():
    """A shooting brake in deep green, ready for two dogs and a picnic."""
    car = model("brake", "#1c4a33", ("multi", "#c9a25a metal"), "oval", ("bars", 0.42, 0.2, 0.42))
    car.bright_windows()
    for i in range(5):
        car.cabin.patch("top", [(2.55, -0.5 + 0.22 * i), (3.8, -0.5 + 0.22 * i), (3.8, -0.45 + 0.22 * i),
                                (2.55, -0.45 + 0.22 * i)],
                        "#9a6a3e gloss", 0.02)


@parked()
def car_cobaltine():
    """A cobalt grand tourer with one broad white stripe."""
    car = model("gt", "#1b43b4", ("star", WHITE), "round", ("oval", 0.46, 0.22, 0.36), long=0.98)
    car.stripe("#eef1f3", 0.0, 0.42)


@parked()
def car_burgunder():
    """A wine-red coupé with a cream roof."""
    car = model("saloon", "#5b1730", "mesh", "oval", ("shoe", 0.26, 0.34, 0.56), long=0.94, tall=0.9, roof="#eadfca",
                cabin=[(1.5, 0.9), (2.2, 1.36), (2.95, 1.38), (4.1, 0.97)], doors=())
    car.belt_line()
    car.bumper(r=0.035)


@parked()
def car_dunmore():
    """A touring car in moss and tan, with luggage on its tail."""
    car = model("classic", "#59643a", "wire", ("round", 0.62, 0.6, 1.1), ("bars", 0.3, 0.24, 0.46), tall=1.05,
                roof="#c8aa7a")
    for x, w, paint in ((3.82, 0.9, "#7b4a2a"), (3.84, 0.6, "#a06a3c")):
        box(x, 0, 0.86 + (0.2 if w < 0.8 else 0.0), 0.36, w, 0.2, paint, 0.05)
        for y in (-0.28 * w, 0.28 * w):
            box(x, y, 0.865 + (0.2 if w < 0.8 else 0.0), 0.38, 0.05, 0.2, "#d8b277", 0.01)


@parked()
def car_whitcombe():
    """A pale blue four-litre from the days of steel bumpers."""
    car = model("saloon", "#8fb0bf", ("cap", "#8fb0bf"), "twin", ("oval", 0.34, 0.3, 0.58), long=0.96,
                two_tone="#f0ebdd")
    car.bumper()
    car.belt_line()
    car.bright_windows()


@parked()
def car_smaragd():
    """An emerald coupé with gold wheels."""
    car = model("rear", "#0c7a52", ("mesh", GOLD), "oval", ("corners", 0.2, 0.14, 0.36), tall=0.97)
    car.stripe(GOLD, 0.36, 0.04, both=True)


@parked()
def car_cardenza():
    """An ivory tourer over brown glass."""
    car = model("gt", "#ddd2b8", ("twin", "#8a6a45 metal"), "tall", ("temple", 0.3, 0.28, 0.48), long=1.05,
                glass="#3b2a1e glass",
                roof="#6b4a33")


@parked()
def car_pearlman():
    """A coupé in mother-of-pearl, with a rose tint in its chrome."""
    car = model("gt", "#dcd0d6", ("blade", "#d9a99a metal"), "slit", ("oval", 0.4, 0.3, 0.42, "#d9a99a metal"),
                tall=0.96, roof="#3a2c38")
    car.bright_windows("#d9a99a metal")
    car.belt_line("#d9a99a metal")


@parked()
def car_caldera():
    """Lava orange under a black bonnet."""
    car = model("muscle", "#b93a12", ("twin", "#2b2f36 metal"), "blade", ("mouth", 0.8, 0.22, 0.52, None), long=0.97,
                tall=0.93,
                roof="#1a1c20")
    car.stripe("#1a1c20", 0, 1.1, roof=False)
    car.vents(0.9, 0.26, 3, "#e8752a enamel")


@parked()
def car_scarlatti():
    """A scarlet tourer for the long way to the opera."""
    car = model("gt", "#d3201a", ("multi", "#2b2f36 metal"), "eye", ("shield", 0.34, 0.3, 0.4), long=1.1, tall=0.98,
                roof="#1a1c20")
    car.intake(1.5, 0.62, 0.9)
    car.wing("duck", BLACK)


@parked()
def car_dorato():
    """Old gold, inside and out."""
    car = model("classic", "#b88a2e metal", ("wire", GOLD), ("round", 0.64, 0.6, 1.1), ("oval", 0.4, 0.22, 0.46, GOLD),
                roof="#3b2418")
    car.belt_line(GOLD)
    car.bumper(GOLD, r=0.035)


@parked()
def car_palladin():
    """A slate GT that runs races on weekends."""
    car = model("gt", "#4b5c6b", ("mesh", "#e0641e gloss"), "slit", ("mouth", 0.62, 0.24, 0.36, None), tall=0.9)
    car.wing("race", BLACK)
    car.lip("#e0641e")
    car.stripe("#e0641e", 0.5, 0.08, both=True)


@parked()
def car_rubino():
    """A ruby grand tourer with a silver roof line."""
    car = model("brake", "#a00d3c", "star", "strip", ("bars", 0.5, 0.18, 0.36), tall=0.95, long=1.04, roof="#aab3ba",
                cabin=[(1.6, 0.85), (2.4, 1.3), (3.4, 1.3), (4.5, 0.93)])
    car.bright_windows()


@parked()
def car_steinweg():
    """Engine in the back, racing yellow, and a tail to prove it."""
    car = model("rear", "#e8b400", ("five", "#2b2f36 metal"), "oval", ("corners", 0.26, 0.14, 0.34))
    car.wing("race", z=1.28)
    car.lip()
    car.flank([(1.4, 0.24), (2.7, 0.24), (2.7, 0.32), (1.4, 0.32)], BLACK, bend=0)


@parked()
def car_ostmann():
    """A pressed and ironed coupé in steel blue."""
    car = model("saloon", "#375a7f", "twin", "square", ("pair", 0.26, 0.22, 0.52), long=0.95, tall=0.93,
                cabin=[(1.5, 0.9), (2.15, 1.34), (3.05, 1.36), (4.0, 0.97)], doors=())
    car.lip()
    car.wing("duck")


@parked()
def car_roku():
    """Light, exact and white, with red wheels."""
    car = model("rear", "#e6e8e8", ("multi", "#c4201f gloss"), "slit", ("mouth", 0.5, 0.16, 0.34, None), long=0.98,
                tall=0.93)
    car.wing("post", "#c4201f lacquer")
    car.flank([(1.3, 0.6), (3.0, 0.72), (3.0, 0.66), (1.3, 0.5)], "#c4201f", bend=0)


@parked()
def car_vector():
    """A sharp electric coupé in lime and graphite."""
    car = model("wedge", "#8fb81c", ("blade", "#2b2f36 metal"), "strip", None, tall=1.08, roof="#1a1c20")
    car.skirts("#2b2f36")
    car.vents(0.7, 0.3, 2)
