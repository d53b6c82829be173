"""Hands a picture's model to the light program and takes the picture back."""
import os
import struct
import subprocess
import zlib
from pathlib import Path

import numpy as np


def _film(target):
    """The tables of the film, gathered once from those that come with Blender."""
    if not target.exists():
        folder = next(Path("/usr/share/blender").glob("**/filmic"))
        cube = np.loadtxt(folder / "filmic_desat65cube.spi3d", skiprows=3, usecols=(3, 4, 5), dtype=np.float32)
        curve = (folder / "filmic_to_0-85_1-011.spi1d").read_text().split("{")[1].split("}")[0].split()
        made = target.with_suffix(f".{os.getpid()}")
        made.write_bytes(cube.tobytes() + np.array(curve, dtype=np.float32).tobytes())
        made.rename(target)
    return target


def save_png(path, pixels):
    """Writes rows of RGBA bytes."""
    height, width = pixels.shape[:2]
    rows = np.zeros((height, 1 + 4 * width), dtype=np.uint8)
    rows[:, 1:] = pixels.reshape(height, -1)
    chunks = ((b"IHDR", struct.pack(">2I5B", width, height, 8, 6, 0, 0, 0)), (b"IDAT", zlib.compress(rows, 3)),
              (b"IEND", b""))
    with open(path, "wb") as file:
        file.write(b"\x89PNG\r\n\x1a\n")
        for name, data in chunks:
            file.write(struct.pack(">I", len(data)) + name + data + struct.pack(">I", zlib.crc32(name + data)))


def draw(path, model, paints, view, lamps, sky, backdrop=None, threads=2, fine=None, finish=None):
    """Draws a model.

    `paints` gives for each of its paints (red, green, blue, roughness, metal, coat, glow) or a list of (height, red,
    green, blue); `view` is (width, height, eye, right, up, ahead, zoom, parallel); `lamps` are (towards, colour,
    radius), the strongest first; `sky` is (axis, [(place, red, green, blue), ...]); `backdrop` is (lower colour, upper
    colour, from, to) or none. `fine` is how many samples lie along the edge of a pixel. `finish` takes the drawn
    pixels, rows of RGBA bytes, and returns those that are kept.
    """
    width, height, *axes, zoom, parallel = view
    points, corners, sizes, smooth, paint_of = (
        np.concatenate(part) for part in (model.points, model.loops, model.sizes, model.smooth, model.paint_of))
    fine = fine or (3 if width * height < 400_000 else 2)
    stops, table = [], []
    for paint in paints:
        if isinstance(paint, list):
            table.append(struct.pack("7f2i", 0, 0, 0, 0.7, 0, 0, 0, len(paint), len(stops)))
            stops += paint
        else:
            table.append(struct.pack("7f2i", *paint, 0, 0))
    axis, bands = sky
    behind = [*backdrop[0], *backdrop[1], *backdrop[2:]] if backdrop else [0] * 8
    floats = [*np.ravel(axes), zoom, *behind, *axis]
    parts = [struct.pack("12i", width, height, len(points), len(sizes), len(table), len(stops), len(lamps), len(bands),
                         parallel, not backdrop, threads, fine),
             np.array(floats, dtype=np.float32), points.astype(np.float32), sizes.astype(np.int32),
             corners.astype(np.int32), paint_of.astype(np.int32), *table, np.array(stops, dtype=np.float32),
             np.array([[*towards, *colour, radius] for towards, colour, radius in lamps], dtype=np.float32),
             np.array(bands, dtype=np.float32), smooth.astype(np.uint8)]
    scene, picture = f"{path}.scene", f"{path}.rgba"
    with open(scene, "wb") as file:
        for part in parts:
            file.write(part if isinstance(part, bytes) else part.tobytes())
    tool = Path(os.environ["LIGHT_TOOL"])
    subprocess.run([tool, scene, picture, _film(tool.with_suffix(".film"))], check=True)
    pixels = np.fromfile(picture, dtype=np.uint8).reshape(height, width, 4)
    save_png(path, finish(pixels) if finish else pixels)
    os.remove(scene)
    os.remove(picture)
