"""Large pictures on top of the icons' drawing helpers: smooth curves, shaded shapes, light."""

import math
import subprocess
import sys
from pathlib import Path

CONTENT = Path(__file__).resolve().parents[2] / "content"
OUT, PETS = CONTENT / "Illustrations", CONTENT / "Pets" / "Sprites"
sys.path.insert(0, str(Path(__file__).resolve().parent.parent / "interface"))

from drawing import INK, RAMPS, Icon, box, circle, ellipse, gradients, polygon, star  # noqa: E402, F401

RAMPS.update({
    "fair": ("#ffe6cc", "#fbcfa8", "#e09b7c"), "rosy": ("#ffe0cc", "#f8bf9f", "#d98670"), "tan": ("#f3c391", "#d99a66", "#a8663f"),
    "brown": ("#b87a52", "#8f5638", "#5f3328"), "dark": ("#9a6647", "#744632", "#4a2a26"), "moss": ("#d8f0c0", "#a3cf9c", "#5f9580"),
    "ginger": ("#ffa65c", "#e2602b", "#9a2f22"), "chestnut": ("#a8683f", "#75412a", "#452320"), "silver": ("#ffffff", "#d5d6ea", "#9290b8"),
    "coal": ("#5a5078", "#332a4c", "#1c1530"), "teal": ("#6fe0d0", "#1f9a98", "#0f5568"), "navy": ("#6f9df5", "#3158c0", "#1d2f7c"),
    "plum": ("#b678e8", "#7438ac", "#3f1c70"), "wine": ("#f06a62", "#b32a3c", "#661434"), "amber": ("#ffc36b", "#f58a28", "#b8481c"),
    "grass": ("#9ee070", "#4aa352", "#1f6350"), "linen": ("#fffdf2", "#f1e4cc", "#c4a99c"), "sun": ("#fff3a0", "#ffcf3a", "#e08a1c"),
    "thorn": ("#6fb07a", "#357a58", "#173f42"), "rope": ("#ffe0a0", "#d6a25c", "#94603a"), "earth": ("#c79468", "#8c5a44", "#54323a"),
    "deep": ("#46a6ac", "#17646f", "#0b3344"), "ivory": ("#fffdf0", "#efe3d8", "#a898bf"), "bark": ("#8a6a78", "#553f5c", "#2c2142"),
    "leaves": ("#7fc47a", "#3c8a63", "#1b4a55"), "copper": ("#ffd0a0", "#e0804a", "#8c3a2a"), "fur": ("#dbe2f4", "#7e8fc0", "#464c7c"),
    "imp": ("#e0f58a", "#a6cc4e", "#5f8a3c"), "ghoul": ("#cfe6c4", "#8fb39a", "#4d6b68"), "sea": ("#8cf0dc", "#2fb0a6", "#1c6478"),
    "glow": ("#f2fff8", "#9dffd8", "#35c4a8"), "jelly": ("#c8ff9e", "#5fd468", "#2b8f62"), "dim": ("#a884d8", "#6a4a9c", "#3a2660"),
    "slate": ("#a3b0de", "#616c9e", "#353c69"), "wall": ("#9c8fd0", "#6a5aa6", "#3a2c6b"), "rust": ("#d98a5b", "#9c5038", "#5c2a30"),
})
FAR = "M-4000 -4000H6000V6000H-4000Z"


def hoop(x, y, rx, ry, thick):
    """A ring with a real hole."""
    ix, iy = rx - thick, ry - thick
    return ellipse(x, y, rx, ry) + f"M{x - ix} {y}A{ix} {iy} 0 1 0 {x + ix} {y}A{ix} {iy} 0 1 0 {x - ix} {y}Z"


def points(text):
    """'x,y x,y! x,y': the curve has a corner where a point ends in '!'."""
    found = []
    for word in text.split():
        x, y = word.rstrip("!").split(",")
        found.append((float(x), float(y), word.endswith("!")))
    return found


def curve(text, closed=True, ease=0.36):
    """A smooth line through points."""
    spots = points(text) if isinstance(text, str) else text
    count = len(spots)

    def heading(i):
        if spots[i][2]:
            return 0.0, 0.0
        before, after = (spots[i - 1], spots[(i + 1) % count]) if closed else (spots[max(i - 1, 0)], spots[min(i + 1, count - 1)])
        dx, dy = after[0] - before[0], after[1] - before[1]
        reach = math.hypot(dx, dy) or 1
        return dx / reach, dy / reach

    path = f"M{spots[0][0]:.1f} {spots[0][1]:.1f}"
    for i in range(count if closed else count - 1):
        a, b = spots[i], spots[(i + 1) % count]
        (ax, ay), (bx, by) = heading(i), heading((i + 1) % count)
        pull = math.hypot(b[0] - a[0], b[1] - a[1]) * ease
        path += f"C{a[0] + ax * pull:.1f} {a[1] + ay * pull:.1f} {b[0] - bx * pull:.1f} {b[1] - by * pull:.1f} {b[0]:.1f} {b[1]:.1f}"
    return path + ("Z" if closed else "")


def line(text):
    return curve(text, closed=False)


def limb(text, *widths):
    """A round-ended tube along a line; the widths are spread over its length."""
    spots = points(text)
    steps, middle = 28, []
    for i in range(len(spots) - 1):
        p0, p1, p2, p3 = spots[max(i - 1, 0)], spots[i], spots[i + 1], spots[min(i + 2, len(spots) - 1)]
        for k in range(steps + (i == len(spots) - 2)):
            t = k / steps
            middle.append(tuple(0.5 * (2 * p1[n] + (p2[n] - p0[n]) * t + (2 * p0[n] - 5 * p1[n] + 4 * p2[n] - p3[n]) * t * t
                                       + (3 * p1[n] - p0[n] - 3 * p2[n] + p3[n]) * t ** 3) for n in (0, 1)))
    reach = []
    for i in range(len(middle)):
        place = i / (len(middle) - 1) * (len(widths) - 1)
        low = min(int(place), max(len(widths) - 2, 0))
        reach.append((widths[low] + (widths[min(low + 1, len(widths) - 1)] - widths[low]) * (place - low)) / 2)

    def side(sign):
        """One edge, without the points that a bend would fold into the tube."""
        edge, last = [], None
        for i, (mx, my) in enumerate(middle):
            before, after = middle[max(i - 1, 0)], middle[min(i + 1, len(middle) - 1)]
            angle = math.atan2(after[1] - before[1], after[0] - before[0])
            swing = 0 if last is None else (angle - last + math.pi) % math.tau - math.pi
            parts = int(abs(swing) / 0.12) + 1
            for k in range(1, parts + 1):
                a = angle - swing * (1 - k / parts)
                x, y = mx - math.sin(a) * reach[i] * sign, my + math.cos(a) * reach[i] * sign
                if i in (0, len(middle) - 1) or all(math.hypot(x - cx, y - cy) > r * 0.97 - 0.5 for (cx, cy), r in zip(middle, reach)):
                    edge.append((x, y))
            last = angle
        return edge

    left, right = side(1), side(-1)
    path = "M" + "L".join(f"{x:.1f} {y:.1f}" for x, y in left)
    path += (f"A{reach[-1]:.1f} {reach[-1]:.1f} 0 0 0 {right[-1][0]:.1f} {right[-1][1]:.1f}L"
             + "L".join(f"{x:.1f} {y:.1f}" for x, y in reversed(right)))
    return path + f"A{reach[0]:.1f} {reach[0]:.1f} 0 0 0 {left[0][0]:.1f} {left[0][1]:.1f}Z"


class Picture(Icon):
    """An icon of any size whose shapes have a lit left and a dark right side."""

    def __init__(self, width, height, outline=14.0, ink=5.0, sun="#fff2c4", dusk="#2a1060"):
        super().__init__(outline)
        self.width, self.height, self.ink, self.sun, self.dusk = width, height, ink, sun, dusk
        self.defs, self.last, self.fit, self.round, self.shared = [], "", "", None, {}

    def name(self, kind, body):
        """Adds a definition; returns how to refer to it."""
        key = f"{kind}{len(self.defs)}"
        self.defs.append(body.replace("NAME", key))
        return f"url(#{key})"

    def blend(self, *stops, turn=90):
        """A straight gradient, from top to bottom unless turned. A stop is (place, colour) or (place, colour, strength)."""
        a = math.radians(turn)
        x, y = math.cos(a) / 2, math.sin(a) / 2
        return self.name("blend", f'<linearGradient id="NAME" x1="{.5 - x:.3f}" y1="{.5 - y:.3f}" x2="{.5 + x:.3f}" '
                         f'y2="{.5 + y:.3f}">{self.stops(stops)}</linearGradient>')

    @staticmethod
    def stops(stops):
        return "".join(f'<stop offset="{s[0]}" stop-color="{s[1]}" stop-opacity="{s[2] if len(s) > 2 else 1}"/>' for s in stops)

    def share(self, colour, x, y, to_x, to_y):
        """From now on a colour runs once over the whole picture, so that sleeves melt into their coat."""
        lit, mid, dark = RAMPS[colour]
        self.shared[colour] = self.name("cloth",
                                        f'<linearGradient id="NAME" gradientUnits="userSpaceOnUse" x1="{x}" y1="{y}" x2="{to_x}" y2="{to_y}">'
                                        f'{self.stops(((0, lit), (.4, mid), (1, dark)))}</linearGradient>')
        return self

    def form(self, d, colour, shade=12.0, light=5.0, ink=None, dark=0.3, bright=0.6, lit=None, fade=None):
        """A shaded shape with an ink line. inside() then draws on it. At fade (x, y, radius) line and shading vanish."""
        ink = self.ink if ink is None else ink
        if self.outline:
            self.behind.append(f'<path d="{d}" stroke-width="{self.outline}"{self.place}/>')
        fill, lit = (self.shared.get(colour, f"url(#{colour})"), RAMPS[colour][0]) if colour in RAMPS else (colour, lit or self.sun)
        self.last = self.name("clip", f'<clipPath id="NAME"><path d="{d}"/></clipPath>')
        edge = ""
        if shade:
            edge += f'<path d="{FAR}{d}" fill="{self.dusk}" opacity="{dark}" transform="translate({-shade} {-shade * .7:.1f})"/>'
        if light:
            edge += f'<path d="{FAR}{d}" fill="{lit}" opacity="{bright}" transform="translate({light} {light * .8:.1f})"/>'
        veil = ""
        if fade:
            x, y, r = fade
            hole = self.name("hole", f'<radialGradient id="NAME" gradientUnits="userSpaceOnUse" cx="{x}" cy="{y}" r="{r}">'
                             '<stop offset=".72" stop-color="#000"/><stop offset="1" stop-color="#fff"/></radialGradient>')
            area = 'x="-200" y="-200" width="3000" height="3000"'
            mask = self.name("veil", f'<mask id="NAME" maskUnits="userSpaceOnUse" {area}><rect {area} fill="{hole}"/></mask>')
            veil = f' mask="{mask}"'
        self.front.append(f'<g{self.place}><path d="{d}" fill="{fill}"/><g{veil}><g clip-path="{self.last}" fill-rule="evenodd">{edge}</g>'
                          + (f'<path d="{d}" fill="none" stroke="{INK}" stroke-width="{ink}"/>' if ink else "") + "</g></g>")
        return self

    def inside(self, d, colour, opacity=1.0, ink=0.0, width=0.0):
        """A patch, or with a width a line, that ends at the edge of the last form."""
        fill = f"url(#{colour})" if colour in RAMPS else colour
        edge = f' stroke="{INK}" stroke-width="{ink}"' if ink else ""
        look = f'fill="none" stroke="{fill}" stroke-width="{width}"' if width else f'fill="{fill}"{edge}'
        self.front.append(f'<g{self.place}><g clip-path="{self.last}"><path d="{d}" fill-rule="evenodd" {look} opacity="{opacity}"/></g></g>')
        return self

    def halo(self, colour, opacity=0.9):
        """A round gradient that fades out; inside() can paint with it."""
        stops = self.stops(((0, colour, opacity), (.35, colour, opacity * .55), (.7, colour, opacity * .14), (1, colour, 0)))
        return self.name("halo", f'<radialGradient id="NAME">{stops}</radialGradient>')

    def glow(self, x, y, r, colour, opacity=0.9, tall=1.0):
        """Light that falls on all that is drawn so far."""
        self.front.append(f'<ellipse cx="{x}" cy="{y}" rx="{r}" ry="{r * tall}" fill="{self.halo(colour, opacity)}"{self.place}/>')
        return self

    def fill(self, d, colour, opacity=1.0):
        """A plain shape without a line."""
        return self.light(d, opacity, f"url(#{colour})" if colour in RAMPS else colour)

    def raw(self, art):
        self.front.append(art)
        return self

    def svg(self):
        cut = ""
        if self.round:  # a disc of (lit, dark) colour that cuts the picture
            half = self.width / 2
            cut = self.name("cut", f'<clipPath id="NAME"><circle cx="{half}" cy="{half}" r="{half - 2}"/></clipPath>')
            wall = self.name("wall",
                             f'<radialGradient id="NAME" cy=".4" r=".62">{self.stops(((0, self.round[0]), (1, self.round[1])))}</radialGradient>')
            self.ground = [f'<circle cx="{half}" cy="{half}" r="{half - 2}" fill="{wall}"/>']
        return (f'<svg xmlns="http://www.w3.org/2000/svg" xmlns:xlink="http://www.w3.org/1999/xlink" width="{self.width}" height="{self.height}" '
                f'viewBox="0 0 {self.width} {self.height}">'
                f'<defs>{gradients()}{"".join(self.defs)}</defs>{"".join(self.ground)}<g clip-path="{cut or "none"}">'
                f'<g stroke-linejoin="round" stroke-linecap="round" transform="{self.fit}">'
                f'<g stroke="{INK}" fill="{INK}" fill-rule="evenodd">{"".join(self.behind)}</g>'
                f'{"".join(self.front)}</g></g></svg>')


def save(name, svg):
    folder = PETS if name.startswith("pet_") else OUT
    subprocess.run(["rsvg-convert", "--unlimited", "-o", folder / f"{name}.png"], input=svg.encode(), check=True)
