"""The title page and the banners of the house."""
import math
import random

import buildings_modern as town
from forms import at, ball, band, box, curve, cyl, grown, panel, puff, tube
from parts import (BLUE, DARK, GOLD, GREEN, NAVY, ORANGE, PINK, RED, TEAL, WHITE, YELLOW, House, car, column, flag,
                   hedge, hip, pediment, tree)
from people import person
from scenery import DAY, cloud, ground, hills, plot
from stage import backdrop, frame_piece, frame_shot, frame_view

FOLDER = "branding"
QUALITY = 88


def frame(key):
    if key == "citymap_modern":
        frame_view(1280, 640, (0, 0, 3), 92)
    elif key == "billboard":
        frame_view(1024, 1024, (0, 0, 5), 10, 0, 0)
    elif key == "main_image":
        frame_shot(1280, 800, (0, -100, 20), (0, 0, 11), 46)
    elif key == "title_city":
        frame_shot(2560, 1440, (0, -100, 24), (0, 0, 11), 41)
    elif key == "name":
        frame_piece(1280, 9, 0, 0.004)
    elif key == "company_banner":
        frame_shot(1280, 540, (4, -52, 9), (0, 0, 5.4), 50)
    else:
        frame_shot(1280, 540, (5, -52, 8), (0, 0, 5.2), 50)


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
    for x, z, s in ((-92, 36, 6), (-40, 46, 5), (38, 44, 7), (96, 34, 6)):
        cloud(x, 170, z, s)
    _city((("apartments", "cardnet", "office", "hq", "hotel", "hospital"),
           ("seven_star", "skyscraper", "hq", "office", "cardnet", "world_network"),
           ("office", "hq", "apartments", "hotel", "university", "casino"),
           ("hotel", "streamer", "record_label", "exchange", "mall", "theater"),
           ("hotel", "natbank", "cinema", "store", "bank", "restaurant"),
           ("themepark", "gym", "factory", "house_03", "cafe", "house_00")))
    _balloon(-34, 30, 28, RED, YELLOW)
    _balloon(54, 90, 33.5, BLUE, WHITE)
    with at(0, -36, 0.3):
        _name(5.0)


def title_city():
    """The city behind the title page of a wide window: low houses in the middle, where the cards stand."""
    for x, z, s in ((-104, 36, 6), (-46, 45, 6), (38, 43, 7), (106, 38, 6)):
        cloud(x, 170, z, s)
    _city((("house_03", "store", "cafe", "office", "cardnet", "hospital"),
           ("shop", "house_05", "house_02", "cinema", "skyscraper", "world_network"),
           ("cafe", "house_08", "house_00", "store", "theater", "casino"),
           ("hq", "supermarket", "shop", "house_11", "house_05", "bank"),
           ("hotel", "seven_star", "pharmacy", "house_02", "house_08", "cafe"),
           ("themepark", "gym", "factory", "house_03", "restaurant", "house_00")), skyscraper=1.8)
    _balloon(-37, 30, 27.5, RED, YELLOW)
    _balloon(53, 90, 30.5, BLUE, WHITE)


def name():
    """The name of the game by itself."""
    _name(5.0)


def _city(rows, **taller):
    """A city of six by six lots on its plain, a corner towards the viewer."""
    ground("#8fcf5e", ("#c4ecfb", "#3aa6ee"), 0.5)
    hills(120)
    tall = {"hq": 1.6, "skyscraper": 2.1, "office": 1.4, "seven_star": 1.7, "apartments": 1.4, "cardnet": 2.1, **taller}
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


def _arc(x, y, r, start, end):
    steps = [math.radians(start + (end - start) * i / 24) for i in range(25)]
    return [(x + r * math.cos(a), y + r * math.sin(a)) for a in steps]


def _letters():
    """The letters of the name: how wide each is, and the outlines of which it is put together."""
    bold = 0.27
    ring_ = [band(_arc(0.52, 0.5, 0.4, start, start + 190), bold) for start in (85, 265)]
    legs = [(0, 0), (0.3, 0), (0.48, 0.56), (0.66, 0), (0.96, 0), (0.62, 1), (0.34, 1)]
    bowl = [(0, 0.865), (0.4, 0.865), *_arc(0.42, 0.635, 0.23, 90, -90), (0.4, 0.405), (0.1, 0.405)]
    return {
        "Q": (1.04, [*ring_, band([(0.56, 0.36), (0.98, -0.04)], 0.22)]),
        "U": (0.84, [band([(0.135, 1), *_arc(0.42, 0.4, 0.285, 180, 360), (0.705, 1)], bold)]),
        "O": (1.04, ring_),
        "R": (0.82, [band([(0.137, 0), (0.137, 0.9)], bold), band(bowl, bold),
                     [(0.28, 0.42), (0.56, 0.42), (0.84, 0), (0.52, 0)]]),
        "V": (0.96, [[(x, 1 - y) for x, y in legs]]),
        "A": (0.96, [legs, [(0.26, 0.17), (0.7, 0.17), (0.63, 0.37), (0.33, 0.37)]]),
        "N": (0.84, [[(0, 0), (0.26, 0), (0.26, 0.54), (0.58, 0), (0.84, 0), (0.84, 1), (0.58, 1), (0.58, 0.46),
                      (0.26, 1), (0, 1)]]),
        "E": (0.66, [[(0, 0), (0.66, 0), (0.66, 0.25), (0.27, 0.25), (0.27, 0.385), (0.6, 0.385), (0.6, 0.615),
                      (0.27, 0.615), (0.27, 0.75), (0.66, 0.75), (0.66, 1), (0, 1)]]),
    }


def _name(size):
    """The game's name in gold letters on blue ones, centred on x."""
    letters, gaps = _letters(), {"RV": 0.04, "VA": -0.16}
    places, x = [], 0.0
    for i, letter in enumerate("QUORVANE"):
        places.append((letter, x))
        x += letters[letter][0] + gaps.get("QUORVANE"[i:i + 2], 0.12)
    for letter, left in places:
        for i, outline in enumerate(letters[letter][1]):
            at_x = [((left + px - (x - 0.12) / 2) * size, pz * size) for px, pz in outline]
            panel(grown(at_x, 0.045 * size), 0.01 * i, 1.8, "#17356b gloss", 0.12)
            panel(at_x, -0.3 + 0.01 * i, 1.0, "#ffb02e enamel", 0.1)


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


def company_banner():
    """Head office on its plaza, with flags and people."""
    ground("#7fc450", DAY)
    hills(120)
    for x, z, s in ((-44, 27, 4), (34, 29, 5)):
        cloud(x, 110, z, s)
    box(0, -7, -0.5, 70, 19, 0.56, "#e6e0d3", 0.05)
    for name, x, y, s, turn in (("hq", 0, 5, 0.92, -42), ("lab", -14.5, 6, 0.85, -38), ("factory", 14.5, 6, 0.9, -46),
                                ("warehouse", 28, 9, 0.95, -50), ("store", -28, 9, 0.95, -34)):
        plot(name, x, y, s, turn)
    for i, paint in enumerate((RED, BLUE, YELLOW)):
        for hand in (-1, 1):
            with at(hand * (8.5 + 2.4 * i), -3.2, 0):
                flag(0, 0, 0, 5.5, paint, 1.8)
    for i, who in enumerate(("engineer", "trader", "partner", "founder", "artist", "builder", "banker")):
        person(who, -6.6 + 2.2 * i, -7.6 + 0.4 * abs(i - 3), 0.06, 2.1, -5 * (i - 3),
               (20, 130) if i == 3 else (15, 15), 1.6)
    with at(13.6, -7.2, 0.06, turn=-70, scale=1.3):
        car(RED, "sedan")
    with at(-13.6, -7.2, 0.06, turn=62, scale=1.3):
        car(WHITE, "hatch")


def founder_estate():
    """The founder's house in its park."""
    ground("#7fc450", DAY)
    hills(120)
    for x, z, s in ((-46, 27, 4), (4, 33, 4.4), (46, 28, 5)):
        cloud(x, 130, z, s)
    for i in range(34):
        tree(-50 + 3.1 * i, 24 + 3 * (i % 3), 0, 2.2 + 0.4 * (i % 4), ("#4c9f3c", "#5cb346", "#3f8f42")[i % 3])
    box(0, -10, -0.4, 5.5, 30, 0.45, "#ece3cf", 0.05)
    for w, x, h in ((11, 0, 6.4), (8, -9.4, 4.9), (8, 9.4, 4.9)):
        house = House(x, 6 + 0.4 * abs(x) / 9, 0, w, 7, h, "#f8efdc", 0.08)
        house.windows(5 if w > 8 else 4, 2, 3, size=(0.42, 0.68))
        hip(x, house.y, h, w, 7, 2.2, "#4f6f88", 0.4, 7, 0.4)
        house.band(h - 0.3, 0.3, WHITE)
    for i in range(4):
        column(-2.4 + 1.6 * i, 1.6, 0, 4.6, 0.34)
    pediment(0, 2.3, 4.6, 6.6, 2.2, 1.6, WHITE, "#c9dbe6")
    cyl(0, -6.2, 0, 3.0, 0.55, WHITE, sides=48)
    cyl(0, -6.2, 0.45, 2.65, 0.14, "#42c3e0 gloss", sides=48)
    cyl(0, -6.2, 0.4, 0.35, 1.4, WHITE)
    cyl(0, -6.2, 1.7, 1.05, 0.2, WHITE)
    ball(0, -6.2, 2.1, 0.35, "#b9ecf8 gloss")
    for i in range(8):
        with at(0, -6.2, 2.1, turn=45 * i):
            tube(curve([(0, 0, 0), (0.8, 0, 0.8), (1.6, 0, 0.1), (2.0, 0, -1.5)]), 0.07, "#c9f2fb", taper=0.6)
    for hand in (-1, 1):
        for i in range(5):
            hedge(hand * (4.6 + 2.7 * i), -3.2, 0, 1.9, 1.0, 1.1)
            ball(hand * (4.6 + 2.7 * i), -5.6, 0.75, 0.8, "#5cb346")
        for i in range(9):
            ball(hand * (4.0 + 1.5 * i), -7.6, 0.25, 0.34, (PINK, YELLOW, RED)[i % 3], sides=14)
    with at(-8.0, -10.4, 0, turn=62, scale=1.25):
        car(NAVY, "sedan", trim=GOLD)
    with at(8.6, -10.6, 0, turn=-60, scale=1.25):
        car(RED, "sports")
    person("founder", 3.2, -10.8, 0, 1.9, -8, (20, 130), 1.6)
    person("partner", -3.2, -10.8, 0, 1.85, 8, smile=1.6)


# Where the game writes on the billboard's sign, in shares of the picture: left, top, right and bottom.
SIGN = (0.1263, 0.168, 0.8724, 0.7061)


def billboard():
    """A lit sign over the evening road, empty and bright where the headline goes."""
    backdrop("#ffc48a", "#7f8fd6", 0.15, 0.95)
    left, top, right, bottom = (10 * share for share in SIGN)
    x, w, z, h = (left + right) / 2 - 5, right - left, 10 - bottom, bottom - top
    chance = random.Random(4)
    for layer, (far, paint, tall) in enumerate(((12, "#b98fb4 haze", 5.2), (10, "#94739f haze", 3.8))):
        for i in range(9):
            high = tall * chance.uniform(0.55, 1.0)
            box(-5 + 1.25 * i + 0.4 * layer, far, 0, 1.1, 1, high, paint, 0.03)
            for k in range(int(high / 0.5)):
                for dx in (-0.28, 0.05, 0.34):
                    if chance.random() < 0.45:
                        box(-5 + 1.25 * i + 0.4 * layer + dx, far - 0.5, 0.3 + 0.5 * k, 0.14, 0.1, 0.2, "#ffe2a0 glow",
                            0.0)
    for post in (-2.3, 2.3):
        box(post, 1.0, 0, 0.42, 0.4, z, "#4a5a75", 0.05)
    for hand in (-1, 1):
        tube([(2.2 * hand, 1.0, 0.4), (-2.2 * hand, 1.0, z - 0.2)], 0.07, "#3f4d66")
    box(x, 0.5, z - 0.3, w + 0.6, 0.6, h + 0.6, NAVY, 0.16)
    box(x, 0.15, z - 0.12, w + 0.24, 0.3, h + 0.24, GOLD, 0.05)
    box(x, -0.05, z, w, 0.2, h, "#fffaf0 glow", 0.02)
    box(x, 0.0, z - 0.62, w + 1.0, 0.9, 0.14, "#4a5a75", 0.03)
    for i in range(5):
        lamp = x - w / 2 + (i + 0.5) * w / 5
        tube(curve([(lamp, 0.3, z + h + 0.2), (lamp, -0.3, z + h + 0.62), (lamp, -0.9, z + h + 0.55)]), 0.05, DARK)
        with at(lamp, -0.95, z + h + 0.34):
            cyl(0, 0, 0, 0.26, 0.24, GOLD, 0.12)
            ball(0, 0, 0.0, 0.15, "#fff6d0 glow")
    box(0, -3, -0.6, 12, 3, 0.75, "#5f6a78", 0.05)
    for i in range(6):
        box(-4.6 + 1.85 * i, -4.55, 0.0, 0.9, 0.1, 0.07, "#f2efe6", 0.0)
    for i, place in enumerate((-4.7, -3.9, -0.9, 0.3, 3.6, 4.6)):
        ball(place, -0.6, 0.25, 0.55 + 0.12 * (i % 3), ("#3f8f42", "#4c9f3c")[i % 2], 0.85, 24)
    with at(-2.4, -3.2, 0.15, turn=-90, scale=0.5):
        car(RED, "hatch")
    with at(2.6, -3.2, 0.15, turn=-90, scale=0.5):
        car(TEAL, "suv")
