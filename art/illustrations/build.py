"""Draws every picture to content/Illustrations/NAME.png, and those of pets to content/Pets/Sprites. Words on the command line build only the pictures whose name holds one of them."""

import sys
from concurrent.futures import ThreadPoolExecutor
from importlib import import_module

from canvas import save

FAMILIES = ("people", "places", "scenes", "title", "latebell", "foes", "friends", "things")


def pictures():
    found = {}
    for family in FAMILIES:
        found |= import_module(family).PICTURES
    return found


if __name__ == "__main__":
    wanted = sys.argv[1:]
    chosen = {name: draw for name, draw in pictures().items() if not wanted or any(word in name for word in wanted)}
    with ThreadPoolExecutor(4) as pool:
        list(pool.map(lambda name: save(name, chosen[name]().svg()), chosen))
    print(f"{len(chosen)} pictures")
