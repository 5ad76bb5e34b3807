"""Pictures that the game uses as textures: the digits of the reels, the altars' blessings and the signs on the floor before gates."""

import math
import os
import subprocess
import tempfile
from pathlib import Path

from drawing import Icon, box, circle, ellipse, polygon, ring, star
from icons_gear import heart, mana, sword
from icons_signs import speed_up

ROOT = Path(__file__).resolve().parents[2] / "content"
CELL = 200


def reel_digits():
    """Ten square cells, 0 at the top and 9 at the bottom. The strip repeats without a seam."""
    art = ('<linearGradient id="drum" x2="1" y2="0"><stop offset="0" stop-color="#d9b983"/><stop offset=".12" stop-color="#f6e3b6"/>'
           '<stop offset=".5" stop-color="#fff8e0"/>'
           '<stop offset=".88" stop-color="#f6e3b6"/><stop offset="1" stop-color="#d9b983"/></linearGradient>'
           f'<rect width="{CELL}" height="{CELL * 10}" fill="url(#drum)"/>')
    for digit in range(10):
        y = digit * CELL
        art += (f'<path d="M0 {y}H{CELL}M0 {y + CELL}H{CELL}" stroke="#b4814a" stroke-width="5"/>'
                f'<path d="{star(CELL / 2, y, 15, 5, 4)}{star(CELL / 2, y + CELL, 15, 5, 4)}" fill="#b4814a"/>')
        look = f'x="{CELL / 2}" y="{y + 156}" text-anchor="middle" font-family="Lato" font-weight="900" font-size="158"'
        art += f'<text {look} fill="#b4814a" transform="translate(0 5)">{digit}</text><text {look} fill="#4a2a1a">{digit}</text>'
    return CELL, CELL * 10, art


def crescent(x, y, r):
    return f"M{x + r * .2} {y - r}A{r} {r} 0 1 0 {x + r} {y + r * .35}A{r * .8} {r * .8} 0 1 1 {x + r * .2} {y - r}Z"


def sunshine(x, y, r):
    rays = ((math.tau * i / 12, r if i % 2 else r * 0.86) for i in range(12))
    return (circle(x, y, r * 0.5) + "".join(polygon([(x + math.cos(a + turn) * reach, y + math.sin(a + turn) * reach)
                                                     for turn, reach in ((-0.17, r * 0.62), (0, far), (0.17, r * 0.62))]) for a, far in rays))


SIGNS = {
    "sun": sunshine(256, 256, 116),
    "moon": crescent(256, 256, 92) + star(318, 204, 30, 12, 4),
    "star": star(256, 262, 112, 50),
    "mystery": "M188 214C188 158 220 134 260 134C304 134 336 164 336 206C336 252 288 258 284 300H232C232 246 278 238 278 208C278 194 270 186 258 "
    "186C246 186 240 196 240 214Z" + circle(258, 346, 31),
}


def gate_sign(kind, is_open):
    """White on nothing: the game gives it the colour of the gate."""
    sign = SIGNS[kind]
    art = ('<radialGradient id="light"><stop offset="0" stop-color="#fff" stop-opacity=".55"/>'
           '<stop offset=".6" stop-color="#fff" stop-opacity=".16"/><stop offset="1" stop-color="#fff" stop-opacity="0"/></radialGradient>')
    if is_open:
        rays = "".join(f'<path d="M256 4L270 44H242Z" transform="rotate({turn} 256 256)"/>' for turn in range(0, 360, 30))
        return (512, 512, art + f'<circle cx="256" cy="256" r="250" fill="url(#light)"/><g fill="#fff" fill-rule="evenodd">{rays}<path '
                f'd="{ring(256, 256, 204, 190)}"/><path d="{sign}"/></g>')
    chains = "".join(f'<path d="{box(228, 24, 56, 26, 13) + box(236, 32, 40, 10, 5)}" transform="rotate({turn} 256 256)"/>'
                     for turn in range(0, 360, 15))
    lock = box(206, 396, 100, 84, 14) + "M224 400V376A32 32 0 0 1 288 376V400H272V376A16 16 0 0 0 240 376V400Z"
    return 512, 512, (f'<mask id="cut"><rect width="512" height="512" fill="#fff"/><path d="{lock}" fill="#000" stroke="#000" stroke-width="20"/>'
                      '</mask>'
                      f'<g fill="#fff" fill-rule="evenodd"><g mask="url(#cut)" opacity=".8">{chains}<path d="{ring(256, 256, 192, 180)}"/>'
                      f'<path d="{sign}" opacity=".9" transform="translate(46 26) scale(.82)"/></g>'
                      f'<path d="{lock + circle(256, 432, 11)}"/></g>')


def blessing(sign, colour, ramp):
    """An altar's gift floats over it, between two candles."""
    i = Icon(4).glow(64, 52, 52, colour, 0.95)
    for turn in range(0, 360, 30):
        i.ground.append(f'<path d="M64 52L60 4H68Z" fill="{colour}" opacity=".3" transform="rotate({turn} 64 52)"/>')
    i.part("M34 100H94L90 126H38Z", "stone", 1.3).part("M16 88H112L104 102H24Z", "stone", 1.3).light("M22 90H106L105 92.5H23Z", 0.5)
    i.part(star(64, 112, 8, 3, 4), "gold", 1)
    i.part(ellipse(64, 88, 26, 4), ramp, 1.2)
    for x, tall in ((24, 15), (104, 15), (33, 9), (95, 9)):
        i.glow(x, 84 - tall, 17, "#ffb347", 0.8)
        i.part(box(x - 3.5, 88 - tall, 7, tall, 1.5), "parchment", 1.2)
        i.part(f"M{x} {74 - tall}Q{x + 5} {82 - tall} {x} {87 - tall}Q{x - 5} {82 - tall} {x} {74 - tall}Z", "fire", 1)
    sign.outline = 5
    art = i.include(sign, "translate(33 12) scale(.49)").svg()
    inside = art[art.index(">") + 1:art.rindex("</svg>")]
    return 512, 512, f'<g transform="scale(4)">{inside}</g>'


PICTURES = {
    "reel_digits": reel_digits,
    "blessing_health": lambda: blessing(heart(), "#ff6a7c", "ruby"), "blessing_mana": lambda: blessing(mana(), "#7cc4ff", "sapphire"),
    "blessing_damage": lambda: blessing(sword(), "#ffa24a", "orange"), "blessing_attack_speed": lambda: blessing(speed_up(), "#5fe8bd", "mint"),
} | {
    f"gate_{kind}_{state}": lambda kind=kind, state=state: gate_sign(kind, state == "open") for kind in SIGNS for state in ("locked", "open")}


def render(name):
    width, height, art = PICTURES[name]()
    svg = f'<svg xmlns="http://www.w3.org/2000/svg" width="{width}" height="{height}" viewBox="0 0 {width} {height}">{art}</svg>'
    with tempfile.TemporaryDirectory() as folder:
        fonts = Path(folder) / "fonts.conf"
        fonts.write_text(f"<fontconfig><dir>{ROOT / 'fonts'}</dir><cachedir>{folder}</cachedir></fontconfig>")
        subprocess.run(["rsvg-convert", "-o", ROOT / "pictures" / f"{name}.png"], input=svg.encode(), check=True,
                       env=os.environ | {"FONTCONFIG_FILE": str(fonts)})
