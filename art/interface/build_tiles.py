"""The sixteen tiles of the tile solver's prototype: a white room in a black border, open on any choice of sides.

The solver compares pixels exactly and takes only pure white for floor, so the files carry no colour profile.
"""

import struct
import zlib
from pathlib import Path

FOLDER = Path(__file__).resolve().parents[2] / "content" / "TileSets"
SIZE = 9
DOOR = range(3, 6)
SIDES = "nsew"


def is_floor(x, y, open_sides):
    """Rows count from the top."""
    borders = {"n": y == 0, "s": y == SIZE - 1, "e": x == SIZE - 1, "w": x == 0}
    return all(side in open_sides and (x if side in "ns" else y) in DOOR for side, is_on in borders.items() if is_on)


def chunk(kind, data):
    return struct.pack(">I", len(data)) + kind + data + struct.pack(">I", zlib.crc32(kind + data))


def png(open_sides):
    rows = b"".join(b"\0" + bytes(255 * is_floor(x, y, open_sides) for x in range(SIZE) for _ in "rgb") for y in range(SIZE))
    header = struct.pack(">IIBBBBB", SIZE, SIZE, 8, 2, 0, 0, 0)
    return b"\x89PNG\r\n\x1a\n" + chunk(b"IHDR", header) + chunk(b"IDAT", zlib.compress(rows, 0)) + chunk(b"IEND", b"")


if __name__ == "__main__":
    FOLDER.mkdir(exist_ok=True)
    for number in range(16):
        sides = "".join(side for bit, side in enumerate(SIDES) if number >> bit & 1)
        (FOLDER / f"{number:02}_{sides or 'closed'}.png").write_bytes(png(sides))
