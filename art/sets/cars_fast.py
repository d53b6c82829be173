"""Cars that are worth most at a standstill: track cars and hypercars."""
from cars import BLACK, CHROME, frame_car, model, parked
from forms import at, disc, panel, prism, tube
from parts import GOLD, WHITE

FOLDER = "cars_iso"
CARBON = "#1d2126 gloss"


def frame(key):
    frame_car(trim=(25, 195, 462, 292) if key == "car_alabaster" else None)


@parked()
def car_lambrusco():
    """An amber wedge with its doors raised like scissors."""
    car = model("wedge", "#d98a12", ("five", "#2b2f36 metal"), "slit", ("corners", 0.34, 0.1, 0.28))
    for hand in (-1, 1):
        with at(1.28, hand * 0.96, 0.62, roll=-58, tilt=hand * -8):
            panel([(0.0, -0.2), (1.15, -0.16), (1.2, 0.2), (0.75, 0.52), (0.3, 0.26), (0.0, 0.12)], -0.03, 0.06,
                  car.paint, 0.02)
            panel([(0.42, 0.24), (1.08, 0.2), (0.76, 0.45)], -0.036, 0.072, "#1d2c3b glass", 0.01)
    car.intake()


@parked()
def car_nero():
    """So black that only its edges can be seen."""
    car = model("wedge", "#101216", ("blade", "#101216 gloss"), "strip", None, glass="#07090c glass", long=1.03)
    car.wing("arch")
    car.lip(CARBON)
    car.belt_line("#5d646c metal", r=0.01)


@parked()
def car_valkerra():
    """A long grey bolt with a fin of copper."""
    car = model("hyper", "#59636d", ("multi", "#c0703a metal"), "blade", ("corners", 0.26, 0.16, 0.28), long=1.06)
    car.wing("post", "#c0703a metal")
    panel([(3.0, 0.9), (4.45, 0.78), (4.5, 1.12), (4.1, 1.14)], -0.02, 0.04, "#c0703a metal", 0.01)


@parked()
def car_borgatti():
    """Sixteen cylinders in two blues."""
    car = model("hyper", "#123a8a", ("twin", "#d5dadf metal"), "slit", ("shoe", 0.2, 0.36, 0.36), tall=1.04,
                roof="#0d1a3a")
    car.flank([(1.5, 0.16), (3.0, 0.16), (3.0, 0.58), (2.2, 0.58)], "#4fb0e4", 0.016)
    car.body.line("side", [(1.44, 0.2), (2.14, 0.62), (3.02, 0.62)], 0.022, CHROME, 0.01)
    car.wing("duck", "#4fb0e4 lacquer")


@parked()
def car_novanta():
    """Ninety in the name, orange in the face."""
    car = model("wedge", "#e2560f", ("star", "#e9e4da"), ("square", 0.62, 0.34, 0.8), ("bars", 0.46, 0.1, 0.26),
                tall=0.97, roof="#15181c")
    car.vents(2.9, 0.0, 5, wide=1.2)
    car.wing("arch", BLACK)
    for i in range(4):
        car.flank([(1.75, 0.34 + 0.09 * i), (2.9, 0.38 + 0.09 * i), (2.9, 0.41 + 0.09 * i), (1.75, 0.37 + 0.09 * i)],
                  BLACK, 0.012, 0)


@parked()
def car_revento():
    """All wings, in army green."""
    car = model("mid", "#54613b", ("blade", "#2b2f36 metal"), "blade", ("corners", 0.34, 0.2, 0.26), tall=0.95)
    car.wing("race", CARBON)
    car.lip(CARBON, 0.2)
    car.skirts(CARBON, 0.1)
    for hand in (-1, 1):
        for i in range(2):
            with at(0.28, hand * 0.94, 0.26 + 0.16 * i, tilt=hand * 14):
                prism([(-0.2, -0.14), (0.16, -0.16), (0.2, 0.16), (-0.06, 0.14)], 0, 0.03, CARBON, 0.01)


@parked()
def car_gemini():
    """A hypercar in black and gold, one engine for each colour."""
    car = model("hyper", "#1b1e24", ("five", GOLD), "eye", ("pair", 0.3, 0.14, 0.26, GOLD))
    car.wing("post", GOLD)
    car.stripe(GOLD, 0.0, 0.34)
    car.intake(paint=GOLD)


@parked()
def car_aria():
    """A hypercar in sunrise red with three singing pipes."""
    car = model("hyper", "#a8261c", ("mesh", "#e9c46a metal"), "round", ("oval", 0.3, 0.18, 0.28), tall=1.02,
                roof="#e9dfc8")
    for y in (-0.13, 0.0, 0.13):
        tube([(3.5, y, 1.0), (4.45, y, 0.98)], 0.05, "#e9c46a metal")
    car.wing("duck")


@parked()
def car_kestrel():
    """A feather-light hypercar in warm white and orange."""
    car = model("mid", "#ece0c8", ("twin", "#e0641e gloss"), "slit", ("corners", 0.3, 0.15, 0.28), tall=0.93)
    car.wing("arch", "#e0641e lacquer")
    car.lip("#e0641e lacquer")
    car.intake(paint="#e0641e lacquer")


@parked()
def car_sirocco():
    """Sand over dark rock."""
    car = model("hyper", "#c9a671", ("blade", "#5a4632 metal"), "strip", None, two_tone="#4b3626", roof="#4b3626",
                long=1.02)
    car.wing("duck", "#4b3626 lacquer")


@parked()
def car_vanquisher():
    """One of forty, in purple carbon."""
    car = model("hyper", "#43206b", ("multi", "#e3c04a metal"), "blade", ("mouth", 0.6, 0.14, 0.26, None), tall=0.97)
    car.wing("race", CARBON)
    car.lip(CARBON)
    car.vents(0.75, 0.3, 3)


@parked()
def car_zephyr():
    """A long-tailed racer for a day and a night."""
    car = model("racer", "#d9dcd8", "dish", "twin", None, rim="#e0641e gloss")
    car.wing("race", "#17386e lacquer")
    car.stripe("#17386e", 0.0, 0.5)
    car.stripe("#e0641e", 0.3, 0.06, both=True)
    car.flank([(2.3 + 0.26 * x, 0.42 + 0.2 * z) for x, z in disc(0.9, 24)], "#f6f3ec", 0.014, 0)


@parked()
def car_vetro():
    """A track car in pale mint under one pane of glass."""
    car = model("mid", "#a9dccb", ("five", "#e9eef0"), "strip", None, roof="#1d2c3b glass")
    car.wing("duck")
    car.intake()


@parked()
def car_tarnhelm():
    """A dark helmet with six slots to look through."""
    car = model("wedge", "#3b4a45", ("star", "#8fa39b metal"), "tall", ("bars", 0.7, 0.1, 0.25), tall=1.02)
    car.vents(0.6, 0.32, 3)
    car.wing("post", CARBON)
    car.skirts(CARBON)


@parked()
def car_azzurro():
    """A light-blue track car with a white wing."""
    car = model("mid", "#3aa5dc", ("multi", WHITE), "eye", ("mouth", 0.52, 0.13, 0.25, None))
    car.wing("track", "#eef1f2 lacquer")
    car.stripe("#eef1f2", 0.0, 0.24)
    car.intake()


@parked()
def car_solano():
    """A sun-yellow racer with black eyes."""
    car = model("rear", "#f0b90c", ("dish", "#2b2f36 metal"), "eye", ("mouth", 0.56, 0.2, 0.36, None), long=1.02,
                tall=0.9, broad=1.06)
    car.wing("race", BLACK)
    car.lip()
    car.skirts()
    car.stripe("#15181c", 0.0, 0.5)


@parked()
def car_amberline():
    """An amber track car with a black wing."""
    car = model("mid", "#e88a10", ("five", "#2b2f36 metal"), "blade", ("corners", 0.3, 0.16, 0.28), long=1.02)
    car.wing("track", BLACK)
    car.lip()
    car.flank([(1.4, 0.2), (2.95, 0.2), (2.95, 0.34), (1.4, 0.28)], "#15181c", bend=0)


@parked()
def car_paladin():
    """Silver armour under a red crest."""
    car = model("racer", "#a8b1b8", ("star", "#d5dadf metal"), "square", None, tall=0.98)
    car.stripe("#b3161e", 0, 0.22)
    car.wing("post", "#b3161e lacquer")


@parked()
def car_emberton():
    """Ash grey with embers in its vents."""
    car = model("mid", "#6d6a68", ("blade", "#2b2725 metal"), "slit", ("corners", 0.3, 0.18, 0.28), tall=0.97)
    car.vents(0.7, 0.3, 3, "#f0702a enamel")
    car.intake(paint="#f0702a enamel")
    car.wing("duck", "#2b2725 gloss")


@parked()
def car_tempesta():
    """A storm-grey track car with a yellow flash along its side."""
    car = model("gt", "#414b57", ("five", "#f0c419 gloss"), "slit", ("mouth", 0.66, 0.26, 0.36, None), tall=0.88,
                broad=1.05)
    car.flank([(1.3, 0.3), (2.4, 0.52), (2.3, 0.4), (3.2, 0.66), (2.1, 0.56), (2.2, 0.68)], "#f0c419", bend=0)
    car.wing("race", BLACK)
    car.lip("#f0c419 lacquer")


@parked()
def car_verdano():
    """Track green with a white helmet stripe."""
    car = model("mid", "#2c9a3c", ("mesh", "#eef1f2"), "round", ("mouth", 0.48, 0.14, 0.25, None), long=0.97)
    car.stripe("#eef1f2", 0.2, 0.1, both=True)
    car.wing("arch", "#eef1f2 lacquer")
    car.intake()


@parked()
def car_goldcrest():
    """A small crown of gold on a dark green bird."""
    car = model("hyper", "#173f34", ("star", GOLD), "tall", ("shield", 0.24, 0.16, 0.28, GOLD), roof="#c9962c metal")
    car.wing("duck", GOLD)
    car.belt_line(GOLD)


@parked()
def car_alabaster():
    """A hypercar like carved stone, with bronze wheels."""
    car = model("hyper", "#e6e0d6", ("blade", "#9a6a3a metal"), "slit", ("corners", 0.24, 0.12, 0.26), tall=0.9,
                long=1.04)
    car.flank([(1.45, 0.14), (3.0, 0.14), (3.0, 0.24), (1.45, 0.22)], "#9a6a3a metal", bend=0)


@parked()
def car_aurelio():
    """A track car in brushed gold."""
    car = model("wedge", "#c08d24 metal", ("mesh", "#2b2f36 metal"), "blade", ("mouth", 0.6, 0.08, 0.25, None),
                roof="#15181c")
    car.wing("track", BLACK)
    car.intake()
    car.skirts()


@parked()
def car_tealstone():
    """Teal above, white below."""
    car = model("mid", "#0f7f86", ("twin", "#eef1f2"), "strip", None, long=1.04, two_tone="#e9edec", tall=0.96)
    car.wing("post", "#e9edec lacquer")


@parked()
def car_obsidia():
    """Volcanic glass, chipped into shape."""
    car = model("wedge", "#22262e", ("star", "#b3161e gloss"), "slit", ("corners", 0.36, 0.12, 0.28), tall=0.93,
                long=1.05)
    car.wing("post", "#b3161e lacquer")
    car.lip("#b3161e lacquer")
    car.stripe("#b3161e", 0.42, 0.05, both=True)


@parked()
def car_ivoire():
    """An ivory hypercar with black glass and a black spine."""
    car = model("racer", "#e8dfca", ("twin", "#15181c gloss"), "blade", None, tall=1.0, long=0.97)
    car.stripe("#15181c", 0, 0.2)
    panel([(2.9, 0.95), (4.55, 0.74), (4.6, 1.16), (3.5, 1.16)], -0.02, 0.04, BLACK, 0.01)
    car.lip()


@parked()
def car_quicksilver():
    """Twelve cylinders poured from a thermometer."""
    car = model("hyper", "#aeb9c2 metal", ("disc", "#d5dadf metal"), "strip", None, long=1.1, tall=0.96,
                glass="#26323d glass")
    car.wing("duck", CHROME)


@parked()
def car_amethyste():
    """A cut amethyst."""
    car = model("wedge", "#7d3bb0", ("blade", "#e2d3f2 metal"), "strip", None, tall=1.0, roof="#2a1640")
    car.flank([(1.3, 0.2), (2.9, 0.2), (2.3, 0.5)], "#b57ae0", bend=0)
    car.flank([(2.3, 0.52), (2.9, 0.24), (3.0, 0.76)], "#5a2588", bend=0)
    car.wing("arch")


@parked()
def car_esmeralda():
    """An emerald racer with pink wheels."""
    car = model("racer", "#0a8f5f", ("multi", "#e0609a gloss"), "eye", None, long=0.95, tall=1.02)
    car.wing("race", CARBON)
    car.stripe("#e0609a", 0.0, 0.16)


@parked()
def car_stripewell():
    """A racer that has kept the stripes of every team it drove for."""
    car = model("racer", "#efece3", "dish", "round", None, rim=GOLD)
    for y, w, paint in ((0.0, 0.2, "#1c4fa8"), (0.2, 0.14, "#d2202a"), (0.36, 0.1, "#f0b90c")):
        car.stripe(paint, y, w, both=True)
    car.wing("race", "#1c4fa8 lacquer")
    car.lip("#d2202a lacquer")


@parked()
def car_tangerra():
    """Tangerine, peeled."""
    car = model("hyper", "#f07410", ("five", "#eef1f2"), "round", ("mouth", 0.5, 0.14, 0.26, None), long=0.95,
                tall=1.03)
    car.wing("post", BLACK)
    car.intake()
    car.vents(0.8, 0.28, 2)


@parked()
def car_vermiglio():
    """A vermilion sprinter with a white tail."""
    car = model("mid", "#dc2f18", ("star", "#eef1f2"), "tall", ("corners", 0.3, 0.18, 0.27), long=0.96, tall=1.0)
    car.wing("track", "#eef1f2 lacquer")
    car.stripe("#eef1f2", 0.45, 0.08, both=True)


@parked()
def car_iolanthe():
    """Rose, with a chrome smile."""
    car = model("hyper", "#d8799c", ("mesh", "#f3d7df metal"), "eye", ("mouth", 0.5, 0.14, 0.26), tall=1.0,
                roof="#f3e3e6")
    car.wing("duck")
    car.belt_line()


@parked()
def car_blancmont():
    """The white summit, with a glacier's blue in its flanks."""
    car = model("racer", "#eef1f3", ("blade", "#7fc4e4 metal"), "slit", None, long=1.04, tall=0.96,
                glass="#2c6f98 glass")
    car.flank([(1.5, 0.14), (3.1, 0.14), (3.1, 0.5), (2.3, 0.24)], "#5db4dc", bend=0)
    car.wing("arch", "#5db4dc lacquer")
