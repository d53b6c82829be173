"""The title page, the banners of the house, and the app's icon."""
import math
import random

import buildings_modern as town
import things
from forms import at, ball, box, cyl, letters, panel, puff, rounded, tube
from parts import BLUE, DARK, GOLD, GREEN, NAVY, ORANGE, PINK, RED, TEAL, WHITE, YELLOW, car, flag, hedge, person, tree
from scenery import clouds, ground, plot, skyline
from stage import backdrop, frame_shot, frame_sprite, frame_view

FOLDER = "branding"
FONT = "/usr/share/fonts/opentype/urw-base35/URWGothic-Demi.otf"  # Debian: fonts-urw-base35
SAMPLES = 12
QUALITY = 88


def frame(key):
    if key == "app_icon":
        frame_sprite(512, tilt=0, turn=0, share=(1.0, 1.0), foot=None)
    elif key == "app_sign":
        frame_sprite(512, tilt=24, turn=32, share=(0.96, 0.96), foot=None)
    elif key == "citymap_modern":
        frame_view(1280, 640, (0, 0, 3), 92)
    elif key == "main_image":
        frame_shot(1280, 800, (0, -100, 20), (0, 0, 11), 46)
    elif key == "company_banner":
        frame_shot(1280, 540, (14, -38, 13), (0, 0, 5.2), 50)
    else:
        frame_shot(1280, 540, (12, -34, 12), (0, 2, 3.2), 46)


def _streets(cells, pitch=12.6):
    """Asphalt with pale lines between square lots."""
    half = cells * pitch / 2
    box(0, 0, -0.5, 2 * half + 2.6, 2 * half + 2.6, 0.52, "#6d747d", 0.05)
    for i in range(cells + 1):
        for k in range(cells * 4):
            far = -half + (k + 0.5) * pitch / 4
            box(-half + i * pitch, far, 0, 0.16, 1.3, 0.05, "#f2efe6", 0.0)
            box(far, -half + i * pitch, 0, 1.3, 0.16, 0.05, "#f2efe6", 0.0)


def citymap_modern():
    """A full city from above."""
    backdrop("#a8d26c")
    box(0, 0, -0.9, 300, 300, 0.5, "#a5d468", 0.0)
    _streets(8)
    rows = (("themepark", "apartments", "stable", "university", "farm", "resort", "smallholding", "golf_course"),
            ("mall", "store", "office", "housing", "hospital", "house_02", "factory", "mine"),
            ("bank", "hq", "cafe", "skyscraper", "supermarket", "house_05", "warehouse", "power"),
            ("casino", "hotel", "exchange", "restaurant", "cinema", "pharmacy", "logistics", "seaport"),
            ("house_00", "gym", "tv", "software", "hotel_group", "shop", "lab", "airport"),
            ("house_03", "house_07", "social", "talent", "record_label", "cloud", "pharma", "carmaker"),
            ("farm", "house_08", "house_10", "theater", "arena", "baseball", "gigafactory", "spaceco"),
            ("golf_course", "stable", "house_11", "house_01", "spa", "dealer", "fab", "shipping"))
    for row, names in enumerate(rows):
        for col, name in enumerate(names):
            x, y = (col - 3.5) * 12.6, (3.5 - row) * 12.6
            if abs(x + y) / math.sqrt(2) > 54 or abs(x - y) / math.sqrt(2) > 52:
                continue
            with at(x, y, 0):
                (town.PICTURES.get(name) or getattr(town, name))()
    for i, paint in enumerate((RED, YELLOW, BLUE, WHITE, GREEN, ORANGE, PINK, TEAL)):
        street, far = (i % 5 - 2) * 12.6, -30 + 8.3 * i
        with at(*((street - 0.65, far) if i % 2 else (far, street + 0.65)), 0.02, turn=0 if i % 2 else 90, scale=0.6):
            car(paint, "hatch")


def main_image():
    """The name of the game before its city."""
    backdrop("#c4ecfb", "#3aa6ee", 0.5, 1.0)
    box(0, 100, -1, 600, 400, 1, "#8fcf5e", 0.0)
    _hills()
    _cumulus()
    rows = (("apartments", "cardnet", "office", "hq", "hotel", "hospital"),
            ("seven_star", "skyscraper", "hq", "office", "cardnet", "world_network"),
            ("office", "hq", "apartments", "hotel", "university", "casino"),
            ("hotel", "streamer", "record_label", "exchange", "mall", "theater"),
            ("hotel", "natbank", "cinema", "store", "bank", "restaurant"),
            ("themepark", "gym", "factory", "house_03", "cafe", "house_00"))
    tall = {"hq": 1.6, "skyscraper": 2.1, "office": 1.4, "seven_star": 1.7, "apartments": 1.4, "cardnet": 2.1}
    with at(0, 30, 0, turn=-45):
        _streets(6)
        for row, names in enumerate(rows):
            for col, name in enumerate(names):
                with at((col - 2.5) * 12.6, (2.5 - row) * 12.6, 0, scale=(1, 1, tall.get(name, 1))):
                    (town.PICTURES.get(name) or getattr(town, name))()
        for x, y, turn, paint, kind in ((37.2, -30, 0, RED, "hatch"), (37.2, -6, 0, BLUE, "sedan"),
                                        (10, -37.2, 90, YELLOW, "hatch"), (25, -37.2, 90, WHITE, "suv"),
                                        (24.5, -20, 0, TEAL, "hatch"), (-14, -37.2, 90, ORANGE, "pickup"),
                                        (37.2, 16, 0, "#7d55c7", "coupe")):
            with at(x, y, 0.02, turn=turn):
                car(paint, kind)
    _park()
    _balloon(-34, 30, 33, RED, YELLOW)
    _balloon(54, 90, 44, BLUE, WHITE)
    with at(0, -36, 0):
        letters(0, 0.9, 0.3, "QUORVANE", 8.6, 1.8, "#17356b gloss", FONT, 0.05)
        letters(0, 0.0, 0.3, "QUORVANE", 8.6, 1.0, "#ffb02e enamel", FONT, 0.012)


def _park():
    """Trees and bushes on the lawns beside the city."""
    chance = random.Random(11)
    for i in range(150):
        side, far = chance.choice((-1, 1)), chance.uniform(0, 1)
        x, y = side * chance.uniform(12 + 40 * far, 34 + 62 * far), -34 + 62 * far
        if abs(x) + abs(y - 30) < 60 or (abs(x) < 25 and y < -27):
            continue
        tree(x, y, 0, chance.uniform(1.6, 2.8), ("#5cb346", "#4c9f3c", "#6fc24e", "#3f8f42")[i % 4])


def _balloon(x, y, z, paint, other):
    """A hot-air balloon in stripes."""
    with at(x, y, z):
        for i in range(12):
            with at(turn=30 * i):
                puff(0, -1.35, 0, 1.9, 2.3, 6.4, (paint, other)[i % 2], 1, 1, 24)
        for hand in (-1, 1):
            tube([(hand * 0.9, 0, -2.6), (hand * 0.5, 0, -4.4)], 0.05, DARK)
        box(0, 0, -5.2, 1.3, 1.3, 0.9, "#b9804a", 0.1)


def _hills():
    """Green hills behind the city, with woods on their slopes."""
    chance = random.Random(5)
    for i, (x, y, r, h) in enumerate(((-120, 110, 60, 13), (-60, 130, 70, 17), (10, 140, 80, 15), (80, 125, 66, 18),
                                      (140, 112, 60, 12))):
        ball(x, y, 0, r, ("#86c95c", "#78bf55")[i % 2], h / r, 48)
        for k in range(70):
            a, far = chance.uniform(math.pi, 2 * math.pi), chance.uniform(0.1, 0.95)
            dx, dy = r * far * math.cos(a), r * far * math.sin(a)
            tree(x + dx, y + dy, h * math.sqrt(1 - far * far) - 1, chance.uniform(1.6, 3.0),
                 ("#5cb346", "#4c9f3c", "#6fc24e")[k % 3])


def _cumulus():
    """A few great clouds."""
    for x, z, s in ((-92, 40, 6), (-40, 54, 5), (38, 52, 7), (96, 38, 6)):
        for dx, dz, r in ((-1.9, -0.1, 0.7), (-1.0, 0.3, 1.0), (0, 0.7, 1.25), (1.1, 0.25, 1.0), (2.0, -0.1, 0.7),
                          (0.2, -0.1, 0.9)):
            ball(x + dx * s, 170, z + dz * s, r * s, "#ffffff haze", 0.85, 24)


def company_banner():
    """Head office on its plaza, with flags and people."""
    ground("#9fd070", "#aee0f8")
    skyline(46, 21, 140, tall=(12, 30))
    clouds(58, 24, "#ffffff", 6, 130)
    box(0, -3, -0.5, 60, 16, 0.6, "#e0dacd", 0.05)
    plot("hq", 0, 4, 1.15, 34)
    plot("lab", -17, 6, 0.95, 26)
    plot("factory", 17.5, 6, 1.0, 42)
    plot("warehouse", 32, 9, 1.0, 46)
    plot("store", -31, 9, 1.0, 22)
    for i, paint in enumerate((RED, BLUE, YELLOW)):
        for hand in (-1, 1):
            with at(hand * (9.5 + 2.2 * i), -4.5, 0.1):
                flag(0, 0, 0, 5.5, paint, 1.8)
    looks = ((PINK, "#a9683f", "#2a1c17"), (TEAL, "#f0c79c", "#23232a"), (ORANGE, "#7e4a2c", "#1f1815"),
             ("#2c4a7c", "#efc09c", "#5a3a26"))
    for i, (dress, skin, hair) in enumerate(looks):
        person(-7.5 + 4.3 * i, -8.6 + (i % 2), 0.1, dress, skin, hair, 1.5, -20 + 15 * i, long_hair=i == 0)
    with at(13, -8.4, 0.1, turn=-90, scale=1.25):
        car(RED, "sedan")


def founder_estate():
    """The founder's house in its park."""
    ground("#8bcb5e", "#b5e3f8")
    clouds(70, 24, "#ffffff", 6, 150)
    for i in range(34):
        tree(-50 + 3.1 * i, 26 + 3 * (i % 3), 0, 3.4 + 0.5 * (i % 4), ("#4c9f3c", "#5cb346", "#3f8f42")[i % 3])
    box(0, -10, -0.4, 5.5, 30, 0.5, "#ece3cf", 0.05)
    for w, x, h in ((11, 0, 6.4), (8, -9.4, 4.9), (8, 9.4, 4.9)):
        house = town.House(x, 6 + 0.4 * abs(x) / 9, 0, w, 7, h, "#f8efdc", 0.08)
        house.windows(5 if w > 8 else 4, 2, 3, size=(0.42, 0.68))
        town.hip(x, house.y, h, w, 7, 2.2, "#4f6f88", 0.4, 7, 0.4)
        house.band(h - 0.3, 0.3, WHITE)
    for i in range(4):
        town.column(-2.4 + 1.6 * i, 1.6, 0, 4.6, 0.34)
    town.pediment(0, 2.3, 4.6, 6.6, 2.2, 1.6, WHITE, "#c9dbe6")
    cyl(0, -6.2, 0, 3.0, 0.55, WHITE, sides=48)
    cyl(0, -6.2, 0.45, 2.65, 0.14, "#42c3e0 gloss", sides=48)
    cyl(0, -6.2, 0.4, 0.35, 1.4, WHITE)
    cyl(0, -6.2, 1.7, 1.05, 0.2, WHITE)
    ball(0, -6.2, 2.1, 0.35, "#b9ecf8 gloss")
    for hand in (-1, 1):
        for i in range(5):
            hedge(hand * (4.6 + 2.7 * i), -3.2, 0, 1.9, 1.0, 1.1)
            ball(hand * (4.6 + 2.7 * i), -5.6, 0.75, 0.8, "#5cb346")
    with at(-8.4, -10, 0, turn=62, scale=1.25):
        car(NAVY, "sedan", trim=GOLD)
    with at(8.6, -10.4, 0, turn=-60, scale=1.25):
        car(RED, "sports")
    person(2.9, -10.2, 0.1, "#2c4a7c", "#efc09c", "#5a3a26", 1.4, -10, tie=RED)


def app_icon():
    """The app's icon: three towers of gold on deep blue."""
    panel(rounded(2.4, 2.4, 0.5), 0.2, 0.2, "#173a7a", 0.04)
    _towers()


def app_sign():
    """The icon's sign alone, for layered icons."""
    _towers()


def _towers():
    for x, h, paint in ((-0.56, 1.0, "#ffd25a"), (0, 1.55, "#ffc234"), (0.56, 0.72, "#ffd25a")):
        box(x, 0, -0.85, 0.48, 0.4, h, paint, 0.05)
        for row in range(int(h / 0.27)):
            for side in (-0.1, 0.1):
                box(x + side, -0.2, -0.74 + 0.26 * row, 0.1, 0.06, 0.13, "#173a7a", 0.01)
    with at(0, 0, 0.72, scale=0.25):
        things.star_sign("#ffffff")
    box(0, 0, -0.98, 1.85, 0.5, 0.14, "#ffffff", 0.04)
