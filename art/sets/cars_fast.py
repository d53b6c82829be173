"""Cars that are worth most at a standstill: track cars and hypercars."""
from cars import BLACK, CHROME, frame_car, model, parked
from forms import at, box, curve, disc, lathe, panel, prism, puff, tube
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
    """So black that only its edges can be seen, and no radar at all."""
    car = model("stealth", "#15181d", ("blade", "#15181d gloss"), "strip", None, glass="#07090c glass")
    car.fin(3.5, 0.34, y=0.72, lean=-24)
    car.body.line("top", [(0.12, 0), (1.0, 0)], 0.012, "#5d646c metal")
    car.belt_line("#5d646c metal", r=0.01)


@parked()
def car_valkerra():
    """A long grey bolt with a fin of copper, made for one straight line of salt."""
    car = model("arrow", "#68727c", ("disc", "#c0703a metal"), ("eye", 0.5, 0.4, 0.8), ("oval", 0.2, 0.12, 0.28))
    car.fin(3.9, 0.56, "#c0703a metal")
    car.flank([(1.75, 0.3), (5.0, 0.3), (5.4, 0.36), (5.0, 0.4), (1.75, 0.4)], "#c0703a metal", bend=0)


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
    """Ninety in the name, orange in the face, and ribs like a radiator."""
    car = model("slab", "#e2560f", ("star", "#e9e4da"), ("square", 0.62, 0.4, 0.8), ("bars", 0.46, 0.1, 0.3),
                roof="#15181c")
    car.vents(2.85, 0.0, 8, wide=1.4)
    for i in range(5):
        car.flank([(1.5, 0.34 + 0.085 * i), (2.86, 0.36 + 0.085 * i), (2.86, 0.4 + 0.085 * i), (1.5, 0.37 + 0.085 * i)],
                  BLACK, 0.012, 0)
    car.wing("arch", BLACK)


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
    """A hypercar in black and gold, one hull and one engine for each colour."""
    car = model("twin", "#23262d", ("five", GOLD), "eye", ("pair", 0.3, 0.12, 0.26, GOLD), roof="#c9962c metal")
    for hand, paint in ((-1, GOLD), (1, GOLD)):
        puff(3.1, hand * 0.76, 0.68, 3.0, 0.5, 0.44, car.paint, 0.9, 0.7, 40)
        with at(1.72, hand * 0.76, 0.7, roll=90):
            lathe(0, 0, -0.14, [(0.1, 0.1), (0.14, 0.0), (0.18, 0.02), (0.19, 0.16)], paint, 28)
            lathe(0, 0, -0.06, [(0, 0), (0.13, 0)], BLACK, 24)
        with at(4.5, hand * 0.76, 0.68, roll=90):
            lathe(0, 0, 0, [(0.13, 0), (0.15, 0.16), (0.12, 0.18), (0, 0.12)], paint, 28)
    car.fin(3.5, 0.36, GOLD, 0.76)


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
    """A feather-light hypercar in warm white and orange: short, bare and quick."""
    car = model("feather", "#ece0c8", ("multi", "#e0641e gloss"), ("round", 0.56, 0.54, 1.1),
                ("oval", 0.34, 0.16, 0.38),
                roof="#e0641e")
    car.stripe("#e0641e", 0.0, 0.3, roof=False)
    car.wing("duck", "#e0641e lacquer")
    for y in (-0.36, 0.36):
        car.body.line("top", [(0.35, y), (0.95, y)], 0.018, "#6b4326", 0.01)


@parked()
def car_sirocco():
    """Sand over dark rock."""
    car = model("hyper", "#c9a671", ("blade", "#5a4632 metal"), "strip", None, two_tone="#4b3626", roof="#4b3626",
                long=1.02)
    car.wing("duck", "#4b3626 lacquer")


@parked()
def car_vanquisher():
    """One of forty: purple, with four brass trumpets through its bonnet and a pipe for each."""
    model("coffin", "#4d2678", ("multi", "#e3c04a metal"), "tall", ("temple", 0.26, 0.4, 0.54, "#e3c04a metal"))
    for x in (0.85, 1.15, 1.45, 1.75):
        for y in (-0.17, 0.17):
            lathe(x, y, 0.84, [(0.07, 0), (0.06, 0.12), (0.09, 0.2), (0.12, 0.23), (0.1, 0.23), (0.05, 0.14)],
                  "#e3c04a metal", 24)
    for hand in (-1, 1):
        for i in range(4):
            tube(curve([(1.5 + 0.18 * i, hand * 0.84, 0.62), (1.58 + 0.18 * i, hand * 1.02, 0.56),
                        (1.9 + 0.18 * i, hand * 1.05, 0.32)], 5), 0.045, CHROME)
        tube([(1.85, hand * 1.05, 0.3), (3.4, hand * 1.07, 0.28)], 0.075, CHROME)


@parked()
def car_zephyr():
    """A long-tailed racer for a day and a night."""
    car = model("racer", "#e2600f", "dish", "twin", None, rim="#f6f3ec gloss")
    car.wing("race", "#17386e lacquer")
    car.stripe("#17386e", 0.0, 0.5)
    car.stripe("#f6f3ec", 0.3, 0.06, both=True)
    car.flank([(2.3 + 0.26 * x, 0.42 + 0.2 * z) for x, z in disc(0.9, 24)], "#f6f3ec", 0.014, 0)


@parked()
def car_vetro():
    """A track car in pale mint under one pane of glass."""
    car = model("mid", "#a9dccb", ("five", "#e9eef0"), "strip", None, roof="#1d2c3b glass")
    car.wing("duck")
    car.intake()


@parked()
def car_tarnhelm():
    """A dark helmet with a slit to look through and a crest to be known by."""
    car = model("visor", "#43544e", ("star", "#8fa39b metal"), ("slit", 0.66, 0.52), ("bars", 0.7, 0.12, 0.32))
    car.vents(0.55, 0.4, 3)
    car.skirts(CARBON)
    for x in (1.95, 2.35, 2.75, 3.15):
        box(x, 0, 1.18, 0.3, 0.12, 0.15, "#a8322a lacquer", 0.04)
    for i in range(5):
        car.flank([(1.5 + 0.26 * i, 0.36), (1.6 + 0.26 * i, 0.36), (1.7 + 0.26 * i, 0.62), (1.6 + 0.26 * i, 0.62)],
                  "#8fa39b metal", bend=0)


@parked()
def car_azzurro():
    """A light-blue rally car: four lamps, a scoop on its roof and mud in its past."""
    car = model("rally", "#3aa5dc", ("multi", WHITE), ("square", 0.7, 0.68, 0.8), ("bars", 0.36, 0.14, 0.66),
                flare=0.05)
    for y in (-0.5, -0.17, 0.17, 0.5):
        with at(-0.06, y, 0.5, roll=-90):
            lathe(0, 0, -0.14, [(0, 0), (0.1, 0.02), (0.15, 0.12), (0.14, 0.16), (0, 0.17)], "#f1f3f2 gloss", 28)
            lathe(0, 0, 0.02, [(0.12, 0), (0.07, 0.025), (0, 0.03)], "#ffe39a enamel", 24)
    car.stripe("#eef1f2", 0.0, 0.44)
    box(1.95, 0, 1.46, 0.36, 0.5, 0.1, "#eef1f2 lacquer", 0.03)
    box(1.77, 0, 1.485, 0.05, 0.4, 0.06, BLACK, 0.0)
    car.wing("track", "#eef1f2 lacquer", 1.42)
    for x in (1.28, 3.46):
        for hand in (-1, 1):
            panel([(x, 0.1), (x + 0.02, 0.1), (x + 0.02, 0.34), (x, 0.34)], hand * 0.9 - 0.16, 0.32, "#d8392f", 0.0)


@parked()
def car_solano():
    """A sun-yellow racer that drinks light: its back is one field of cells."""
    car = model("sail", "#f0b90c", ("disc", "#eef1f2"), ("slit", 0.66, 0.46, 0.9), None, glass="#20384c glass")
    for i in range(6):
        for k in range(4):
            x, y = 2.62 + 0.3 * i, -0.69 + 0.46 * k
            car.body.patch("top", [(x, y - 0.21), (x + 0.27, y - 0.21), (x + 0.27, y + 0.21), (x, y + 0.21)],
                           "#1d4488 gloss", 0.012, step=0.14)
    for hand in (-1, 1):
        for i in range(4):
            x, y = 1.36 + 0.3 * i, hand * 0.74
            car.body.patch("top", [(x, y - 0.16), (x + 0.27, y - 0.16), (x + 0.27, y + 0.16), (x, y + 0.16)],
                           "#1d4488 gloss", 0.012, step=0.14)


@parked()
def car_amberline():
    """An amber blade: one line from bumper to tail, and louvres where others have a window."""
    car = model("blade", "#e88a10", ("five", "#2b2f36 metal"), ("strip", 0.7, 0.32), None, roof="#15181c")
    for i in range(7):
        box(3.02 + 0.14 * i, 0, 1.19 - 0.028 * i, 0.1, 1.16, 0.045, "#e88a10 lacquer", 0.01)
    car.flank([(1.36, 0.36), (2.74, 0.44), (2.74, 0.52), (1.36, 0.4)], "#15181c", bend=0)
    car.lip()


@parked()
def car_paladin():
    """A silver knight of the sixties with a red cross-belt, its tail cut off with a saw."""
    car = model("kamm", "#a8b1b8", "wire", ("oval", 0.6, 0.56, 1.1), ("oval", 0.36, 0.2, 0.38))
    car.stripe("#b3161e", 0, 0.3)
    car.flank([(2.2 + 0.24 * x, 0.5 + 0.2 * z) for x, z in disc(1.0, 24)], "#f4f0e6", 0.012, 0)
    for hand in (-1, 1):
        tube(curve([(1.35, hand * 0.94, 0.34), (1.6, hand * 1.02, 0.28), (2.9, hand * 1.02, 0.27)], 5), 0.06, CHROME)
    car.wing("duck", "#b3161e lacquer")


@parked()
def car_emberton():
    """Ash grey with embers in its vents."""
    car = model("mid", "#6d6a68", ("blade", "#2b2725 metal"), "slit", ("corners", 0.3, 0.18, 0.28), tall=0.97)
    car.vents(0.7, 0.3, 3, "#f0702a enamel")
    car.intake(paint="#f0702a enamel")
    car.wing("duck", "#2b2725 gloss")


@parked()
def car_tempesta():
    """A storm-grey racer with a yellow flash: the engine first, the driver much later."""
    car = model("storm", "#4a5562", ("five", "#f0c419 gloss"), "slit", ("mouth", 0.7, 0.26, 0.36, None))
    car.flank([(1.5, 0.3), (2.6, 0.52), (2.5, 0.4), (3.3, 0.66), (2.3, 0.56), (2.4, 0.68)], "#f0c419", bend=0)
    car.vents(0.9, 0.34, 4, wide=0.4)
    car.scoop(1.3, w=0.5, h=0.16)
    car.wing("race", BLACK)
    car.lip("#f0c419 lacquer", 0.2)


@parked()
def car_verdano():
    """Track green under a flat white roof: quick like a racer, shaped like a baker's van."""
    car = model("van", "#2c9a3c", ("mesh", "#eef1f2"), ("round", 0.56, 0.5, 1.1), ("mouth", 0.44, 0.14, 0.32, None),
                roof="#eef1f2")
    car.stripe("#eef1f2", 0.2, 0.1, both=True, roof=False)
    car.flank([(2.1 + 0.24 * x, 0.48 + 0.2 * z) for x, z in disc(1.0, 24)], "#f4f0e6", 0.012, 0)
    car.lip()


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
    """Brushed gold, poured into a drop: the hind wheels are somewhere within."""
    car = model("drop", "#c08d24 metal", ("disc", "#e9d9a8 metal"), ("round", 0.6, 0.58, 1.1),
                ("shield", 0.3, 0.36, 0.46),
                roof="#c08d24 metal")
    car.body.line("side", [(1.5, 0.58), (4.6, 0.5)], 0.014, CHROME, 0.006)
    car.fin(3.3, 0.2, CHROME)
    for i in range(3):
        car.body.line("side", [(2.95, 0.34 + 0.07 * i), (4.3 - 0.2 * i, 0.34 + 0.05 * i)], 0.014, CHROME, 0.008)


@parked()
def car_tealstone():
    """A pebble in teal: one bow of glass above, white stone below."""
    car = model("pod", "#0f7f86", ("twin", "#eef1f2"), "strip", None, two_tone="#e9edec", roof="#1d2c3b glass")
    car.skirts("#e9edec lacquer")
    car.body.line("side", [(1.4, 0.5), (2.66, 0.54)], 0.02, "#8fe0d8 enamel", 0.004)


@parked()
def car_obsidia():
    """Volcanic glass, broken into shape, with embers where it broke."""
    car = model("shard", "#262b34", ("star", "#b3161e gloss"), "slit", ("corners", 0.36, 0.12, 0.28))
    car.fin(3.1, 0.3, "#262b34 gloss", 0.66, 20)
    car.flank([(1.35, 0.22), (2.7, 0.3), (2.1, 0.5)], "#b3161e", bend=0)
    car.flank([(2.2, 0.5), (2.76, 0.34), (2.7, 0.66)], "#e0392a", bend=0)
    car.lip("#b3161e lacquer")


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
    """An amethyst, cut and then given wheels."""
    car = model("gem", "#7d3bb0", ("blade", "#e2d3f2 metal"), ("strip", 0.6, 0.5), None, roof="#8f4cc4",
                glass="#2a1640 glass")
    for points, paint in (([(1.25, 0.24), (2.5, 0.24), (1.95, 0.52)], "#b57ae0"),
                          ([(2.05, 0.54), (2.52, 0.28), (2.5, 0.74)], "#5a2588"),
                          ([(1.3, 0.34), (1.85, 0.56), (1.4, 0.76)], "#9a58cf")):
        car.flank(points, paint, bend=0)
    for hand in (-1, 1):
        car.body.patch("top", [(0.25, hand * 0.05), (0.85, hand * 0.6), (0.8, hand * 0.05)], "#b57ae0 lacquer", 0.008)


@parked()
def car_esmeralda():
    """An emerald racer with pink wheels, a narrow canopy and a fin behind it."""
    car = model("finned", "#0a8f5f", ("multi", "#e0609a gloss"), "eye", None)
    car.stripe("#e0609a", 0.0, 0.16)
    panel([(2.5, 1.0), (4.5, 0.6), (4.56, 1.16), (3.6, 1.16)], -0.02, 0.04, "#e0609a lacquer", 0.01)
    car.wing("race", CARBON, 1.16)
    car.lip(CARBON, 0.16)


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
    """Tangerine, peeled: round from every side, with the driver under a dome."""
    car = model("peel", "#f07410", ("five", "#eef1f2"), ("round", 0.62, 0.58, 1.2), ("mouth", 0.4, 0.12, 0.32, None),
                roof="#24384a glass")
    for i in range(5):
        car.body.line("top", [(2.9, 0.3 * (i - 2)), (3.55, 0.2 * (i - 2))], 0.02, "#ffb45a lacquer", 0.004)
    car.wing("duck", "#eef1f2 lacquer")


@parked()
def car_vermiglio():
    """A vermilion saloon that has gone racing, its number on the doors."""
    car = model("touring", "#dc2f18", ("mesh", "#eef1f2"), ("twin", 0.68, 0.56), ("bars", 0.42, 0.12, 0.54), flare=0.04)
    car.flank([(1.6, 0.24), (3.0, 0.24), (3.0, 0.66), (1.9, 0.66)], "#eef1f2", 0.01, 0)
    car.stripe("#eef1f2", 0.42, 0.1, both=True)
    car.wing("track", "#eef1f2 lacquer")
    car.lip("#eef1f2 lacquer", 0.14)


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
