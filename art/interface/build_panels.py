"""Draws the nine-slice panels, slots and frames to content/panels, at twice their size on the canvas, and the textures to content/pictures.

panels.json tells for each image the border that keeps its size and the bleed (shadow or glow) outside the panel's edge.
"""

import json
import subprocess
import sys
from concurrent.futures import ThreadPoolExecutor
from pathlib import Path

from drawing import INK, box, circle, gradients, polygon, ring, star
import pictures

OUT = Path(__file__).resolve().parents[2] / "content" / "panels"
GOLD = ("#fff0b4", "#f0b53c", "#a85f1e")
QUIET = ("#8d79cc", "#5b4a94", "#3a2c6b")
PANELS = {}


def panel(name, size, border, body, bleed=0):
    """Registers one image. size is (width, height) without the bleed; border is (left, top, right, bottom)."""
    PANELS[name] = dict(size=size, border=border, bleed=bleed, body=body)


def ramp(name, colours, offsets=(0, 0.5, 1), upright=True):
    stops = "".join(f'<stop offset="{o}" stop-color="{c}"/>' for o, c in zip(offsets, colours))
    return f'<linearGradient id="{name}" x2="{0 if upright else 1}" y2="{1 if upright else 0}">{stops}</linearGradient>'


def fill(d, paint, opacity=1.0, more=""):
    return f'<path d="{d}" fill="{paint}" fill-rule="evenodd" opacity="{opacity}" {more}/>'


def line(d, paint, width, opacity=1.0):
    return f'<path d="{d}" fill="none" stroke="{paint}" stroke-width="{width}" stroke-linejoin="round" opacity="{opacity}"/>'


def blur(d, paint, amount, opacity):
    name = f"blur{amount}".replace(".", "_")
    return (f'<filter id="{name}" x="-50%" y="-50%" width="200%" height="200%"><feGaussianBlur stdDeviation="{amount}"/></filter>'
            f'<path d="{d}" fill="{paint}" fill-rule="evenodd" opacity="{opacity}" filter="url(#{name})"/>')


def framed(w, h, r, edge, body, edge_width=4):
    """An ink line, a bevelled metal edge and a body."""
    e = edge_width
    return (ramp("edge", edge) + ramp("body", body)
            + fill(box(0, 0, w, h, r), INK)
            + fill(box(2, 2, w - 4, h - 4, r - 2), "url(#edge)")
            + fill(box(2 + e, 2 + e, w - 4 - 2 * e, h - 4 - 2 * e, r - 2 - e / 2), INK)
            + fill(box(3.5 + e, 3.5 + e, w - 7 - 2 * e, h - 7 - 2 * e, r - 3 - e / 2), "url(#body)"))


def window():
    s = 192
    body = ("#3b2c74", "#2a1f57", "#1d1540")
    art = blur(box(0, 8, s, s, 20), "#0b0618", 9, 0.65) + framed(s, s, 20, GOLD, body, 5)
    art += line(box(15, 15, s - 30, s - 30, 10), "#f0b53c", 1.5, 0.35)
    for x, y in ((1, 1), (-1, 1), (1, -1), (-1, -1)):
        move = f'transform="translate({0 if x > 0 else s} {0 if y > 0 else s}) scale({x} {y})"'
        corner = "M2 22Q2 2 22 2H54Q46 6 44 12Q26 12 20 20Q12 26 12 44Q6 46 2 54Z"
        art += (f'<g {move} stroke-linejoin="round"><path d="{corner}" fill="url(#gold)" stroke="{INK}" stroke-width="2.5"/>'
                f'<path d="M18 9L27 18L18 27L9 18Z" fill="url(#ruby)" stroke="{INK}" stroke-width="2"/><path d="M18 11L20 18L11 18Z" fill="#fff" '
                'opacity=".5"/></g>')
    return art


def title():
    w, h = 200, 64
    shape = "M22 0H178L200 32L178 64H22L0 32Z"
    inner = "M25 6H175L193 32L175 58H25L7 32Z"
    deep = "M26 9H174L190 32L174 55H26L10 32Z"
    art = blur("M22 6H178L200 38L178 70H22L0 38Z", "#0b0618", 5, 0.6) + ramp("edge", GOLD) + ramp("body", ("#7a3fc4", "#55289a", "#381a70"))
    art += (fill(shape, INK) + f'<g transform="translate({w / 2} {h / 2}) scale(.982 .945) translate({-w / 2} '
            f'{-h / 2})">{fill(shape, "url(#edge)")}</g>')
    art += fill(inner, INK) + fill(deep, "url(#body)") + fill("M26 9H174L180 17H20Z", "#fff", 0.14)
    for x in (22, 178):
        art += fill(star(x, 32, 9, 3.5, 4), "#ffdf8a")
    return art


def banner():
    """The inside of a title, to be tinted and laid over it."""
    return (ramp("body", ("#ffffff", "#d4d4d4", "#9c9c9c")) + fill("M26 9H174L190 32L174 55H26L10 32Z", "url(#body)")
            + fill("M26 9H174L180 17H20Z", "#fff", 0.4) + fill(star(22, 32, 9, 3.5, 4) + star(178, 32, 9, 3.5, 4), "#fff"))


def frame():
    """A gold frame that lies over a picture and rounds its corners."""
    s = 96
    hole = box(9, 9, s - 18, s - 18, 12)
    return (blur(box(0, 5, s, s, 18) + hole, "#0b0618", 5, 0.6) + ramp("edge", GOLD) + fill(box(0, 0, s, s, 18) + hole, INK)
            + fill(box(2, 2, s - 4, s - 4, 16) + box(6.5, 6.5, s - 13, s - 13, 13), "url(#edge)")
            + line(box(11, 11, s - 22, s - 22, 10), "#0b0618", 3, 0.35))


def card(state):
    s = 96
    edge = {"normal": QUIET, "hover": GOLD, "selected": GOLD, "disabled": ("#4b4170", "#3a3160", "#2a224a")}[state]
    body = {"normal": ("#43347f", "#34276a", "#281d55"), "hover": ("#57459c", "#44348a", "#33266c"),
            "selected": ("#6b4a9c", "#4f3488", "#3a2569"), "disabled": ("#2f2653", "#281f49", "#221a40")}[state]
    art = blur(box(0, 4, s, s, 14), "#0b0618", 4, 0.45)
    if state in ("hover", "selected"):
        art = blur(box(-1, -1, s + 2, s + 2, 15), "#ffc95a", 5, 0.6)
    return art + framed(s, s, 14, edge, body, 2.5 if state != "selected" else 4) + fill(box(9, 7.5, s - 18, 2, 1), "#fff", 0.16)


def button(tone, state):
    w, h = 96, 60
    tones = {
        "gold": {"normal": ("#ffe08a", "#f3ad38", "#d98522", "#8a4718"), "hover": ("#fff2bd", "#ffc652", "#ee9a2c", "#9c531c"),
                 "pressed": ("#c97a20", "#dc9230", "#e8a23a", "#8a4718")},
        "violet": {"normal": ("#8e73d9", "#6a50b8", "#513a99", "#2d1e5e"), "hover": ("#ad94f2", "#8166d2", "#644ab4", "#38276f"),
                   "pressed": ("#412e80", "#4d3890", "#59429f", "#2d1e5e")},
        "red": {"normal": ("#ff8f80", "#e4475a", "#b82a50", "#6a1238"), "hover": ("#ffb0a2", "#f6606e", "#cf3a5e", "#7c1842"),
                "pressed": ("#94203f", "#a82a48", "#bc3452", "#6a1238")},
    }
    top, mid, low, lip = tones[tone].get(state, ("#6a6288", "#585073", "#4b4465", "#332d4a"))
    drop = 4 if state == "pressed" else 0
    art = blur(box(0, 4, w, h - 2, 15), "#0b0618", 3, 0.5)
    if state == "hover":
        art += blur(box(0, 0, w, h, 15), top, 4, 0.7)
    art += ramp("face", (top, mid, low)) + fill(box(0, drop, w, h - drop, 15), INK) + fill(box(2.5, 2.5 + drop, w - 5, h - 5 - drop, 12.5), lip)
    art += fill(box(2.5, 2.5 + drop, w - 5, h - 11 + (3 if drop else 0) - drop, 12.5), "url(#face)")
    shine = {"pressed": 0.0, "disabled": 0.12}.get(state, 0.5)
    return (art + line(f"M15 {4.5 + drop}H{w - 15}", "#fff", 2, shine) + line(box(6.5, 6.5 + drop, w - 13, h - 19 - drop + (3 if drop else 0), 9),
            "#fff", 1, 0.16))


def tab(state):
    w, h = 96, 56
    shape = f"M0 {h}V16Q0 0 16 0H{w - 16}Q{w} 0 {w} 16V{h}Z"
    inner = f"M3 {h}V17Q3 3 17 3H{w - 17}Q{w - 3} 3 {w - 3} 17V{h}Z"
    deep = f"M6 {h}V18Q6 6 18 6H{w - 18}Q{w - 6} 6 {w - 6} 18V{h}Z"
    edge, body = {"normal": (QUIET, ("#33276a", "#281e55", "#221a49")), "hover": (QUIET, ("#4c3b8f", "#3b2d75", "#2f2360")),
                  "selected": (GOLD, ("#6a3fb0", "#4a3390", "#3b2c74"))}[state]
    return ramp("edge", edge) + ramp("body", body) + fill(shape, INK) + fill(inner, "url(#edge)") + fill(deep, "url(#body)")


def slot(kind):
    s = 96
    edge, body, glow = {
        "empty": (("#2b2050", "#4a3b82", "#6a59a8"), ("#171030", "#1d1540", "#241a4c"), None),
        "common": (("#e4ebfa", "#9aa8c8", "#5d6a92"), ("#56608a", "#3f4870", "#2b3156"), None),
        "rare": (("#b5e6ff", "#3f9bf5", "#2050b8"), ("#2f74cf", "#2353a5", "#1a3474"), "#4aa3ff"),
        "epic": (("#f2ccff", "#b565ff", "#6a2bc0"), ("#8a45d6", "#6430ac", "#3f1f7c"), "#c07aff"),
        "legendary": (("#fff6c0", "#ffb638", "#c4601c"), ("#d98a26", "#b0601e", "#6e3418"), "#ffc04a"),
    }[kind]
    art = blur(box(0, 0, s, s, 14), glow, 5, 0.5) if glow else ""
    art += framed(s, s, 14, edge, body, 4)
    if kind == "empty":
        return art + fill(box(8, 8, s - 16, 5, 3), "#0b0618", 0.5)
    art += ('<radialGradient id="shine" cx=".5" cy=".42" r=".55"><stop offset="0" stop-color="#fff" stop-opacity=".42"/>'
            '<stop offset="1" stop-color="#fff" stop-opacity="0"/></radialGradient>')
    art += fill(box(8, 8, s - 16, s - 16, 8), "url(#shine)")
    if kind in ("epic", "legendary"):
        for x, y in ((7, 7), (s - 7, 7), (7, s - 7), (s - 7, s - 7)):
            art += (fill(polygon([(x - 8, y), (x, y - 8), (x + 8, y), (x, y + 8)]), INK)
                    + fill(polygon([(x - 5, y), (x, y - 5), (x + 5, y), (x, y + 5)]), edge[0]))
    if kind == "legendary":
        for x, y in ((s / 2, 5), (s / 2, s - 5)):
            art += (fill(polygon([(x - 13, y), (x, y - 8), (x + 13, y), (x, y + 8)]), INK)
                    + fill(polygon([(x - 9, y), (x, y - 5), (x + 9, y), (x, y + 5)]), edge[0]))
    return art


def orb_frame():
    c = 120
    art = blur(ring(c, c + 5, 117, 98), "#0b0618", 5, 0.6) + ramp("edge", GOLD)
    art += (fill(ring(c, c, 118, 92), INK) + fill(ring(c, c, 115, 96), "url(#edge)") + line(circle(c, c, 105), "#8a4718", 2, 0.8)
            + line(circle(c, c, 112), "#fff", 1.5, 0.45))
    for turn in range(0, 360, 45):
        edge, face = (star(c, c - 105.5, small if turn % 90 else large, inner, 4) for small, large, inner in ((10, 14, 5), (7, 10, 3)))
        art += f'<g transform="rotate({turn} {c} {c})">{fill(edge, INK)}{fill(face, "#fff0b4")}</g>'
    return art


def reel():
    """Lies over the digits: a gold frame around a drum that is lit in its middle."""
    w, h = 180, 220
    hole = box(15, 15, w - 30, h - 30, 12)
    art = blur(box(0, 7, w, h, 22) + hole, "#0b0618", 7, 0.6) + ramp("edge", GOLD)
    art += ramp("drum", ("#150d29f0", "#150d2900", "#150d2900", "#150d29f0"), (0, 0.34, 0.62, 1)) + fill(hole, "url(#drum)")
    art += (line(box(15, 15, w - 30, h - 30, 12), INK, 4) + fill(box(0, 0, w, h, 22) + hole, INK)
            + fill(box(2.5, 2.5, w - 5, h - 5, 20) + box(12, 12, w - 24, h - 24, 14), "url(#edge)"))
    art += line(box(6, 6, w - 12, h - 12, 17), "#fff", 1.5, 0.45)
    for x in (7.5, w - 7.5):
        side = 1 if x < w / 2 else -1
        art += (fill(polygon([(x - 7 * side, h / 2 - 17), (x + 20 * side, h / 2), (x - 7 * side, h / 2 + 17)]), INK)
                + fill(polygon([(x - 4 * side, h / 2 - 11), (x + 14 * side, h / 2), (x - 4 * side, h / 2 + 11)]), "url(#ruby)"))
    return art


def round_button(state):
    """The frame and ground of round buttons."""
    c = 60
    face = {"normal": ("#6a50b8", "#43307f", "#2a1f57"), "hover": ("#8a70dc", "#5a43a6", "#3a2c74"), "pressed": ("#2a1f57", "#38286c", "#43307f"),
            "disabled": ("#3a3160", "#2f2653", "#221a40")}[state]
    metal = QUIET if state == "disabled" else GOLD
    art = blur(circle(c, c + 5, 58), "#0b0618", 5, 0.6)
    if state == "hover":
        art += blur(circle(c, c, 61), "#ffc95a", 5, 0.7)
    return (art + ramp("edge", metal) + ramp("face", face) + fill(circle(c, c, 60), INK) + fill(circle(c, c, 57.5), "url(#edge)")
            + fill(circle(c, c, 51), INK) + fill(circle(c, c, 49), "url(#face)")
            + line("M24 36A44 44 0 0 1 96 36", "#fff", 2, 0.22))


def marker():
    """A pin for the map; its tip is the middle of the lower edge."""
    shape = "M80 198L46 150A78 78 0 1 1 114 150Z"
    return (blur("M80 204L46 156A78 78 0 1 1 114 156Z", "#0b0618", 6, 0.6) + ramp("edge", GOLD) + fill(shape, INK)
            + fill("M80 191L49 147A74 74 0 1 1 111 147Z", "url(#edge)") + fill(circle(80, 79, 64), INK))


def register():
    panel("window", (192, 192), (64, 64, 64, 64), window(), 24)
    panel("title", (200, 64), (44, 0, 44, 0), title(), 14)
    panel("banner", (200, 64), (44, 0, 44, 0), banner())
    panel("frame", (96, 96), (24, 24, 24, 24), frame(), 14)
    panel("tag", (64, 32), (16, 0, 16, 0), ramp("face", ("#ffffff", "#dedede", "#ababab")) + fill(box(0, 0, 64, 32, 15), INK)
          + fill(box(2, 2, 60, 28, 13), "url(#face)") + fill(box(11, 3.5, 42, 2, 1), "#fff", 0.7), 0)
    for state in ("normal", "hover", "selected", "disabled"):
        panel(f"card_{state}", (96, 96), (24, 24, 24, 24), card(state), 14)
    for tone in ("gold", "violet", "red"):
        for state in ("normal", "hover", "pressed", "disabled"):
            panel(f"button_{tone}_{state}", (96, 60), (20, 20, 20, 24), button(tone, state), 12)
    for state in ("normal", "hover", "selected"):
        panel(f"tab_{state}", (96, 56), (24, 24, 24, 8), tab(state))
    for kind in ("empty", "common", "rare", "epic", "legendary"):
        panel(f"slot_{kind}", (96, 96), (0, 0, 0, 0), slot(kind), 12)

    panel("tooltip", (80, 80), (20, 20, 20, 20), blur(box(0, 4, 80, 80, 10), "#0b0618", 4, 0.6)
          + framed(80, 80, 10, ("#ffe9a3", "#d9a03c", "#8a4718"), ("#1d1540", "#191238", "#150e30"), 1.5), 14)
    # As low as a hint of one line: a middle that is squeezed is drawn from a coarse mipmap, and smears.
    panel("parchment", (128, 72), (32, 32, 32, 32), blur(box(0, 6, 128, 72, 14), "#0b0618", 6, 0.6)
          + framed(128, 72, 14, GOLD, ("#fbeecb", "#f3dfb2", "#e6c88f"), 4) + line(box(10, 10, 108, 52, 6), "#a1602f", 1.5, 0.45), 18)
    panel("inset", (64, 64), (16, 16, 16, 16), fill(box(0, 0, 64, 64, 12), "#140d2c", 0.62)
          + line(box(0.75, 0.75, 62.5, 62.5, 11.5), "#7a68b8", 1.5, 0.4))
    panel("hud", (96, 64), (28, 28, 28, 28), ramp("edge", GOLD) + blur(box(0, 3, 96, 64, 30), "#0b0618", 4, 0.5) + fill(box(0, 0, 96, 64, 30), INK)
          + line(box(3, 3, 90, 58, 27), "url(#edge)", 2) + fill(box(5, 5, 86, 54, 26), "#241a4c", 0.96) + fill(box(18, 6, 60, 2, 1), "#fff", 0.15),
          12)
    panel("toast", (160, 72), (36, 0, 36, 0), blur(box(0, 5, 160, 72, 14), "#0b0618", 5, 0.6)
          + framed(160, 72, 14, GOLD, ("#5b3aa6", "#43298a", "#2f1d68"), 3)
          + fill(polygon([(0, 28), (8, 36), (0, 44), (-8, 36)]), "#ffe9a3") + fill(polygon([(160, 28), (168, 36), (160, 44), (152, 36)]), "#ffe9a3"),
          14)
    panel("badge", (32, 32), (14, 14, 14, 14), ramp("face", ("#ff8a7a", "#e8364f", "#b01c44")) + fill(box(0, 0, 32, 32, 15), INK)
          + fill(box(2, 2, 28, 28, 14), "#fff0b4") + fill(box(4, 4, 24, 24, 12), "url(#face)"))
    panel("bar_track", (64, 32), (16, 14, 16, 14), ramp("edge", GOLD) + fill(box(0, 0, 64, 32, 14), INK)
          + fill(box(1.5, 1.5, 61, 29, 13), "url(#edge)")
          + fill(box(4, 4, 56, 24, 11), "#120a26") + fill(box(10, 5, 44, 4, 2), "#000", 0.35))
    panel("bar_fill", (48, 24), (11, 10, 11, 10), ramp("face", ("#ffffff", "#e0e0e0", "#9a9a9a")) + fill(box(0, 0, 48, 24, 10), "url(#face)")
          + fill(box(7, 3, 34, 5, 2.5), "#fff", 0.75))
    panel("scroll_track", (16, 48), (7, 12, 7, 12), fill(box(0, 0, 16, 48, 7), "#120a26", 0.8)
          + line(box(0.75, 0.75, 14.5, 46.5, 6.5), "#7a68b8", 1.5, 0.5))
    for state, metal in (("normal", ("#ffe08a", "#d9932f", "#a85f1e")), ("hover", ("#fff6cf", "#ffc652", "#c4761f"))):
        panel(f"scroll_thumb_{state}", (16, 48), (7, 14, 7, 14), ramp("face", metal, upright=False) + fill(box(0, 0, 16, 48, 7), INK)
              + fill(box(2, 2, 12, 44, 5.5), "url(#face)"))
        tick = "M9 19L15 25L28 10"
        edge = GOLD if state == "hover" else QUIET
        panel(f"check_off_{state}", (36, 36), (0, 0, 0, 0), framed(36, 36, 9, edge, ("#171030", "#1d1540", "#241a4c"), 2.5))
        panel(f"check_on_{state}", (36, 36), (0, 0, 0, 0), framed(36, 36, 9, GOLD, ("#5fd36f", "#35a55a", "#1c7a52"), 2.5)
              + f'<g stroke-linecap="round">{line(tick, INK, 8)}{line(tick, "#fff", 4.5)}</g>')
    panel("divider", (240, 4), (0, 0, 0, 0), ramp("fade", ("#f0b53c00", "#f0b53c", "#f0b53c00"), upright=False)
          + fill("M0 1.2H240V2.8H0Z", "url(#fade)"))
    panel("divider_star", (60, 20), (0, 0, 0, 0),
          fill(star(30, 10, 10, 4, 4), "#ffe9a3") + fill(circle(10, 10, 2.4) + circle(50, 10, 2.4), "#f0b53c"))
    panel("orb_frame", (240, 240), (0, 0, 0, 0), orb_frame(), 14)
    panel("reel", (180, 220), (0, 0, 0, 0), reel(), 16)
    for state in ("normal", "hover", "pressed", "disabled"):
        panel(f"round_{state}", (120, 120), (0, 0, 0, 0), round_button(state), 14)
    panel("marker", (160, 200), (0, 0, 0, 0), marker(), 16)
    panel("dot", (32, 32), (0, 0, 0, 0), fill(circle(16, 16, 15), "#fff"))
    panel("glow", (128, 128), (0, 0, 0, 0), '<radialGradient id="g"><stop offset="0" stop-color="#fff"/>'
          '<stop offset=".4" stop-color="#fff" stop-opacity=".4"/>'
          '<stop offset="1" stop-color="#fff" stop-opacity="0"/></radialGradient>' + fill(circle(64, 64, 64), "url(#g)"))


def render(name):
    p = PANELS[name]
    (w, h), b = p["size"], p["bleed"]
    svg = (f'<svg xmlns="http://www.w3.org/2000/svg" width="{w + 2 * b}" height="{h + 2 * b}" viewBox="{-b} {-b} {w + 2 * b} {h + 2 * b}">'
           f'<defs>{gradients()}</defs>{p["body"]}</svg>')
    subprocess.run(["rsvg-convert", "-z", "2", "-o", OUT / f"{name}.png"], input=svg.encode(), check=True)


if __name__ == "__main__":
    OUT.mkdir(exist_ok=True)
    register()
    with ThreadPoolExecutor(4) as pool:
        list(pool.map(render, [n for n in sys.argv[1:] if n in PANELS] or PANELS))
        list(pool.map(pictures.render, [n for n in sys.argv[1:] if n in pictures.PICTURES] or pictures.PICTURES))
    table = {name: {"border": p["border"], "bleed": p["bleed"]} for name, p in PANELS.items()}
    rows = ",\n".join(f"  {json.dumps(name)}: {json.dumps(row)}" for name, row in table.items())
    (OUT / "panels.json").write_text("{\n" + rows + "\n}\n")
    print(f"{len(PANELS)} panels, {len(pictures.PICTURES)} pictures")
