"""The map of Orlenne: the town in its middle, the crypt under its hill and the wood. map_paths.json beside it has the ways on it."""

import random

from canvas import INK, Picture, box, circle, curve, ellipse, line, polygon, star
from parts import rose
from scenery import bow, candle, crown, dust, house, trunk, window

WIDTH, HEIGHT = 1440, 1050


def hill(p, text, colour, shade=16):
    p.form(curve(text), colour, shade, 8, 4)


def pine(p, x, y, h, colour="leaves"):
    p.form(box(x - h * 0.05, y - h * 0.16, h * 0.1, h * 0.18, 3), "bark", 3, 2, 3)
    for low, wide, tall in ((0.1, 0.3, 0.42), (0.34, 0.24, 0.38), (0.58, 0.17, 0.42)):
        p.form(curve(f"{x - h * wide},{y - h * low}! {x - h * wide * .4},{y - h * (low + tall * .5)} {x},{y - h * (low + tall)}! "
                     f"{x + h * wide * .4},{y - h * (low + tall * .5)} {x + h * wide},{y - h * low}! {x},{y - h * low + h * .05}"), colour,
               h * 0.07, h * 0.03, 3)


def tower(p, x, y, s):
    """The tower that never had a bell."""
    p.form(polygon(((x - 34 * s, y), (x - 28 * s, y - 190 * s), (x + 28 * s, y - 190 * s), (x + 34 * s, y))), "wall", 11 * s, 5 * s, 4)
    p.inside("".join(box(x - 26 * s + 19 * s * (i % 3) + 7 * s * (i // 3 % 2), y - 26 * s - 24 * s * (i // 3), 15 * s, 10 * s, 2) for i in range(18)),
             INK, 0.16)
    p.form(box(x - 38 * s, y - 200 * s, 76 * s, 16 * s, 3), "slate", 6 * s, 3 * s, 4)
    for side in (-1, 1):
        p.form(box(x + side * 28 * s - 6 * s, y - 250 * s, 12 * s, 54 * s, 2), "slate", 3, 2, 3.5)
    p.mark(f"M{x} {y - 252 * s}V{y - 214 * s}", "#d6a25c", 4 * s)
    p.form(curve(f"{x - 52 * s},{y - 246 * s}! {x - 16 * s},{y - 290 * s} {x},{y - 344 * s}! {x + 16 * s},{y - 290 * s} {x + 52 * s},{y - 246 * s}!"),
           "plum", 14 * s, 6 * s, 4)
    p.form(polygon(((x, y - 374 * s), (x + 32 * s, y - 362 * s), (x, y - 350 * s))), "amber", 3, 2, 3)
    window(p, x - 8 * s, y - 130 * s, 16 * s, 28 * s, light=2)
    window(p, x - 8 * s, y - 60 * s, 16 * s, 28 * s, light=2)


def crypt(p, x, y, s):
    """Steps that lead down under the hill, with candles for the guests."""
    p.form(curve(f"{x - 150 * s},{y + 26 * s}! {x - 130 * s},{y - 90 * s} {x},{y - 150 * s} {x + 130 * s},{y - 90 * s} {x + 150 * s},{y + 26 * s}!"),
           "dim", 20 * s, 9 * s, 4)
    p.form(f"M{x - 84 * s} {y + 22 * s}V{y - 40 * s}A{84 * s} {84 * s} 0 0 1 {x + 84 * s} {y - 40 * s}V{y + 22 * s}Z", "slate", 10 * s, 6 * s, 4)
    p.form(f"M{x - 56 * s} {y + 22 * s}V{y - 36 * s}A{56 * s} {56 * s} 0 0 1 {x + 56 * s} {y - 36 * s}V{y + 22 * s}Z", "#1c1036", 0, 0, 4)
    p.inside(ellipse(x, y + 10 * s, 76 * s, 60 * s), p.halo("#a05cf0", 1))
    for i in range(4):
        p.inside(box(x - (56 - i * 3) * s, y + (8 - i * 13) * s, (112 - i * 6) * s, 12 * s, 2), ("#7f74b8", "#6a5fa6", "#554a90", "#43397a")[i],
                 ink=2.5)
    p.form(circle(x, y - 122 * s, 17 * s), "gold", 4, 3, 3.5).fill(star(x, y - 122 * s, 12 * s, 5 * s, 5), "#8a4718")
    for side in (-1, 1):
        candle(p, x + side * 102 * s, y + 24 * s, 13 * s, 34 * s)
        candle(p, x + side * 122 * s, y + 26 * s, 11 * s, 22 * s)


def orlenne():
    rng = random.Random(11)
    p = Picture(WIDTH, HEIGHT, outline=0, ink=4)
    p.raw(f'<rect width="{WIDTH}" height="{HEIGHT}" fill="{p.blend((0, "#f6dfae"), (.6, "#efce94"), (1, "#d9a86c"), turn=70)}"/>')
    for _ in range(46):
        x, y, r = rng.uniform(0, WIDTH), rng.uniform(0, HEIGHT), rng.uniform(30, 130)
        p.glow(x, y, r, rng.choice(("#fff3d0", "#c98f52", "#ffe9b8")), 0.26, 0.6)
    soft = p.name("soft", '<filter id="NAME"><feGaussianBlur stdDeviation="14"/></filter>')
    for text, colour, strength in (("40,560 120,300 420,210 760,170 1120,90 1380,180 1410,520 1330,860 960,1000 520,980 160,900", "#b9c98a", 0.5),
                                   ("850,110 1120,70 1370,190 1390,420 1200,500 960,440 820,280", "#5f9a6c", 0.55),
                                   ("700,700 960,640 1250,700 1330,860 1080,960 780,920", "#8f7cc0", 0.55)):
        p.raw(f'<path d="{curve(text)}" fill="{colour}" opacity="{strength}" filter="{soft}"/>')
    # the river Dawdle
    river = "-30,760 150,730 250,800 330,900 480,930 560,1010 600,1090"
    p.mark(line(river), INK, 66, 0.9).mark(line(river), "#3f8fd6", 56).mark(line(river), "#7cc4ff", 26, 0.55)
    for x, y in ((40, 752), (190, 760), (292, 862), (420, 918), (520, 968)):
        p.mark(f"M{x} {y}q14 -9 28 0t28 0", "#eaf6ff", 4, 0.9)
    # mountains at the edge
    for x, y, h in ((130, 330, 150), (250, 280, 190), (380, 300, 130), (70, 420, 120)):
        p.form(polygon(((x - h * .7, y), (x - h * .12, y - h), (x + h * .1, y - h * .92), (x + h * .72, y))), "dim", h * 0.16, h * 0.05, 4)
        p.inside(polygon(((x - h * .4, y - h * .55), (x - h * .12, y - h * 1.1), (x + h * .36, y - h * .55), (x + h * .12, y - h * .66),
                          (x - h * .05, y - h * .5), (x - h * .2, y - h * .68))), "#fff6e4", 0.95, 3)
    # Latebell on its hill
    hill(p, "210,690! 250,600 380,540 520,520 680,560 770,640 800,700! 500,728", "grass")
    for x, y, w, h, peak, wall, roof, lean in ((300, 640, 74, 62, 54, "linen", "navy", 3), (596, 610, 84, 74, 60, "linen", "plum", -4),
                                               (392, 606, 78, 80, 62, "parchment", "wine", 4)):
        house(p, rng, x, y, w, h, peak, wall, roof, lean, rows=2, light=1.2)
    tower(p, 530, 614, 0.92)
    for x, y, w, h, peak, wall, roof, lean in ((344, 676, 92, 74, 62, "parchment", "wine", -3), (460, 680, 88, 70, 60, "linen", "navy", 3),
                                               (590, 676, 96, 76, 66, "parchment", "amber", -3)):
        house(p, rng, x, y, w, h, peak, wall, roof, lean, rows=2, door=True, light=1.2)
    for x, y, h in ((262, 676, 66), (724, 660, 72), (756, 676, 54)):
        pine(p, x, y, h)
    # a jetty for Ebb
    p.form(polygon(((252, 726), (282, 744), (214, 806), (184, 786))), "wood", 5, 3, 3.5)
    p.inside("M236 738L268 758M220 754L250 772M202 770L232 790", INK, width=3)
    # the Tarrywood leans towards the town
    spots = sorted(((rng.uniform(900, 1350), rng.uniform(190, 440)) for _ in range(80)), key=lambda s: s[1])
    kept = []
    for x, y in spots:
        if all((x - a) ** 2 + ((y - b) * 1.7) ** 2 > 62 ** 2 for a, b in kept) and not (1040 < x < 1190 and y > 320):
            kept.append((x, y))
    for i, (x, y) in enumerate(kept):
        if i % 3 == 0:
            trunk(p, f"{x:.0f},{y:.0f} {x - 5:.0f},{y - 40:.0f} {x - 18:.0f},{y - 74:.0f}", (17, 12, 10), ink=3)
            crown(p, rng, x - 20, y - 96, 112, 84, rng.choice(("leaves", "grass", "thorn")), 3.5, 9, 8)
            if i % 2:
                rose(p, round(x - 34), round(y - 84), 10, ink=2.5)
        else:
            pine(p, x, y, rng.uniform(92, 124), rng.choice(("leaves", "thorn")))
    for x, y, colour in ((1012, 392, "ruby"), (1216, 388, "plum")):
        trunk(p, f"{x},{y} {x + (10 if x < 1100 else -10)},{y - 60} {x + (34 if x < 1100 else -34)},{y - 128}", (30, 22, 16), ink=3.5)
        crown(p, rng, x + (40 if x < 1100 else -40), y - 146, 150, 96, "leaves", 4, 10, 10)
        bow(p, x + (8 if x < 1100 else -8), y - 48, 20, colour)
    # the crypt
    crypt(p, 1030, 838, 0.92)
    for x, y, h in ((846, 862, 74), (1216, 850, 88), (1252, 884, 62), (820, 892, 56)):
        pine(p, x, y, h, "thorn")
    for x, y in ((1180, 900), (902, 906), (1140, 926)):
        p.form(f"M{x - 15} {y}V{y - 30}A15 15 0 0 1 {x + 15} {y - 30}V{y}Z", "slate", 4, 3, 3)
    # compass
    p.form(circle(1296, 640, 58), "parchment", 6, 4, 4).mark(circle(1296, 640, 47), "#a1602f", 2.5)
    p.form(star(1296, 640, 54, 13, 4), "gold", 4, 3, 3)
    p.form(star(1296, 640, 32, 9, 4, -45), "ruby", 2, 2, 2.5)
    p.form(polygon(((1296, 566), (1308, 594), (1284, 594))), "ruby", 2, 2, 3)
    # edge
    dust(p, rng, 60, "#fff6d8", (0, 0, WIDTH, HEIGHT), 3)
    edge = p.name("edge", '<radialGradient id="NAME" cx=".5" cy=".5" r=".74"><stop offset=".6" stop-color="#6b3a1e" stop-opacity="0"/>'
                  '<stop offset="1" stop-color="#4a2214" stop-opacity=".75"/></radialGradient>')
    return p.raw(f'<rect width="{WIDTH}" height="{HEIGHT}" fill="{edge}"/>')
