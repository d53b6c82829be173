"""Draws the pictures of one set; art/render starts it.

A set is a module in sets/: FOLDER names the folder under assets/, `frame` places the camera, and each public function
draws the picture of its name. PICTURES may add further ones that come from a table. THEN names an asset tool that
finishes the set.
"""
import importlib
import os
import shutil
import subprocess
import sys
import time
from pathlib import Path

here = Path(__file__).resolve().parent
sys.path[:0] = [str(here), str(here / "sets")]

import forms
import stage

ASSETS = here.parent / "assets"


def pictures_of(module):
    """The set's pictures by name, in the order of the file."""
    drawn = {name: thing for name, thing in vars(module).items()
             if callable(thing) and getattr(thing, "__module__", "") == module.__name__ and not name.startswith("_")
             and name != "frame"}
    return {**drawn, **getattr(module, "PICTURES", {})}


def _tool(*order):
    subprocess.run([os.environ["ASSETS_TOOL"], "--project", str(ASSETS.parent), *order], check=True,
                   stdout=subprocess.DEVNULL)


def convert(source, target, module, width):
    """Packs a rendered picture for the game."""
    if target.suffix == source.suffix:
        target.parent.mkdir(parents=True, exist_ok=True)
        shutil.copyfile(source, target)
        if hasattr(module, "THEN"):
            _tool(module.THEN)
        return
    _tool("fit_bake", str(source), module.FOLDER, str(width), str(getattr(module, "QUALITY", 85) / 100))


def main():
    scratch, threads, name, *wanted = sys.argv[sys.argv.index("--") + 1:]
    module = importlib.import_module(name)
    pictures = pictures_of(module)
    folder = ASSETS / module.FOLDER
    suffix = getattr(module, "SUFFIX", ".webp")
    if not wanted:
        wanted = [key for key in pictures if not (folder / (key + suffix)).exists()]
    elif wanted == ["all"]:
        wanted = list(pictures)
    stage.open_stage(int(threads))
    for key in wanted:
        began = time.time()
        forms.begin()
        stage.backdrop(None)
        pictures[key]()
        module.frame(key)
        source = Path(scratch) / name / f"{key}.png"
        source.parent.mkdir(parents=True, exist_ok=True)
        stage.render(str(source))
        convert(source, folder / (key + suffix), module, stage.scene.width)
        print(f"drew {module.FOLDER}/{key} in {time.time() - began:.1f} s", flush=True)


main()
