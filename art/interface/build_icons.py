"""Draws every icon to content/icons/NAME.png. Names on the command line build only those icons."""

import subprocess
import sys
from concurrent.futures import ThreadPoolExecutor
from pathlib import Path

from icons_creatures import CREATURES
from icons_gear import GEAR
from icons_magic import MAGIC
from icons_signs import SIGNS_OF_FIGHT
from icons_things import THINGS

OUT = Path(__file__).resolve().parents[2] / "content" / "icons"
ICONS = {**GEAR, **MAGIC, **CREATURES, **THINGS, **SIGNS_OF_FIGHT}


def render(name):
    subprocess.run(["rsvg-convert", "-o", OUT / f"{name}.png"], input=ICONS[name]().svg().encode(), check=True)


if __name__ == "__main__":
    OUT.mkdir(exist_ok=True)
    names = sys.argv[1:] or list(ICONS)
    with ThreadPoolExecutor(4) as pool:
        list(pool.map(render, names))
    print(f"{len(names)} icons")
