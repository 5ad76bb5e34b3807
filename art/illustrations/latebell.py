"""The map of the town, drawn from Town.json: build it again when a house or a path has moved. Things stand with their feet on their places."""

import json
import math
import random

from canvas import INK, OUT, Picture, box, circle, curve, ellipse, polygon, star
from land import pine, tower
from parts import merged, rose
from scenery import crown, house, trunk

# In metres, as TownMap has them: the middle of the sheet and its size.
MIDDLE, WIDE, DEEP = (-0.5, -0.5), 68, 40
METRE, SHRINK = 40, 0.8  # units of the drawing, and pixels for each of them
WIDTH, HEIGHT = WIDE * METRE, DEEP * METRE
RIVER_WIDTH, PATH_WIDTH = 6, 1.5

ROOFS = {"cottage": "wine", "cottage_blue": "navy", "cottage_green": "teal", "cottage_plum": "plum", "cottage_brown": "earth"}
AWNINGS = {"Weapons": "#3d62b8", "Books": "#7438ac", "Bait": "#1f9a98", "Pets": "#f58a28"}
CROWNS = {"tree": "grass", "young_tree": "grass", "tree_autumn": "amber"}


def on_sheet(x, y):
    return round(WIDTH / 2 + (x - MIDDLE[0]) * METRE), round(HEIGHT / 2 - (y - MIDDLE[1]) * METRE)


def place(spot):
    return on_sheet(spot["X"], spot["Y"])


def way(pairs):
    return curve([(*on_sheet(*pair), False) for pair in pairs], closed=False)


def oval(spot, grown=0):
    return ellipse(*place(spot), (spot["Width"] / 2 + grown) * METRE, (spot["Depth"] / 2 + grown) * METRE)


def ground(p, rng, town):
    p.raw(f'<rect width="{WIDTH}" height="{HEIGHT}" fill="{p.blend((0, "#f6dfae"), (.6, "#efce94"), (1, "#d9a86c"), turn=70)}"/>')
    soft = p.name("soft", '<filter id="NAME"><feGaussianBlur stdDeviation="18"/></filter>')
    for grown, colour, strength in ((9.5, "#5f9a6c", 0.75), (1, "#b9d484", 1)):
        p.raw(f'<path d="{oval(town["Green"], grown)}" fill="{colour}" opacity="{strength}" filter="{soft}"/>')
    for _ in range(150):
        x, y = rng.randrange(560, WIDTH - 560), rng.randrange(300, HEIGHT - 400)
        p.mark(f"M{x - 7} {y - 8}l5 9l3 -13l3 13l5 -8", "#5f9a52", 2.5, 0.7)
    paths, square = "".join(map(way, town["Paths"])), oval(town["Square"])
    for colour, rim in (("#8c5a44", 7), ("#f1d9a6", 0)):
        p.mark(paths, colour, PATH_WIDTH * METRE + rim).fill(square, colour).mark(square, colour, 1 + rim)
    stones = [(math.sqrt(rng.random()), rng.uniform(0, math.tau)) for _ in range(130)]
    for far, angle in stones:
        x, y = on_sheet(town["Square"]["X"] + far * math.cos(angle) * 8.6, town["Square"]["Y"] + far * math.sin(angle) * 2.7)
        p.fill(ellipse(x, y, rng.randint(8, 13), rng.randint(5, 7)), "#cfa874", 0.6)


def river(p, rng, town):
    course, wide = way(town["River"]), RIVER_WIDTH * METRE * 0.8
    p.mark(course, "#e8cf9a", wide + 34).mark(course, INK, wide + 8, 0.9).mark(course, "#3f8fd6", wide).mark(course, "#7cc4ff", wide * 0.55, 0.5)
    for pair in town["River"] * 2:
        x, y = on_sheet(*pair)
        p.mark(f"M{x + rng.randint(-70, 30)} {y + rng.randint(-44, 44)}q14 -9 28 0t28 0", "#eaf6ff", 4, 0.9)
    x, y = place(town["Jetty"])
    p.at(f"translate({x} {y}) rotate({town['Jetty']['Turn']})")
    p.form(box(-34, -100, 68, 200, 4), "wood", 6, 4).inside("".join(f"M-34 {plank}H34" for plank in range(-78, 100, 22)), INK, 0.7, width=3)
    for post in ((-34, 92), (34, 92), (-34, -20), (34, -20)):
        p.form(circle(*post, 9), "rope", 2, 2, 3)
    p.at()


def well(p, x, y):
    p.form(curve(f"{x - 36},{y - 16}! {x - 34},{y + 18} {x},{y + 28} {x + 34},{y + 18} {x + 36},{y - 16}!"), "wall", 8, 4)
    p.form(ellipse(x, y - 16, 36, 13), "wall", 0, 3).form(ellipse(x, y - 16, 25, 8), "sapphire", 0, 0, 3)
    for side in (-1, 1):
        p.form(box(x + side * 31 - 4, y - 62, 8, 50, 2), "wood", 2, 1, 3)
    p.form(polygon(((x - 48, y - 52), (x - 28, y - 84), (x + 28, y - 84), (x + 48, y - 52))), "wine", 8, 4)


def stall(p, x, y, colour):
    for side in (-1, 1):
        p.form(box(x + side * 50 - 4, y - 56, 8, 80, 2), "wood", 2, 1, 3)
    p.form(box(x - 56, y - 4, 112, 34, 4), "wood", 6, 3)
    p.form(f"M{x - 66} {y - 44}L{x - 52} {y - 86}H{x + 52}L{x + 66} {y - 44}" + "q-11 16 -22 0" * 6 + "Z", "linen", 4, 3)
    p.inside("".join(polygon(((x + i * 17.3, y - 88), (x + (i + 1) * 17.3, y - 88), (x + (i + 1) * 23, y - 30), (x + i * 23, y - 30)))
                     for i in (-3, -1, 1)), colour, ink=2.5)


def portal(p, x, y):
    p.glow(x, y - 40, 120, "#8fd0ff", 0.8)
    p.form(ellipse(x, y + 12, 58, 20), "slate", 4, 3).form(circle(x, y - 42, 52), "slate", 7, 4).form(circle(x, y - 42, 38), "violet", 0, 0)
    p.inside(f"M{x} {y - 42}a7 7 0 0 1 14 0a15 15 0 0 1 -30 0a23 23 0 0 1 46 0a31 31 0 0 1 -62 0", "#bfe8ff", width=5)


def tree(p, rng, x, y, colour, size=1.0):
    trunk(p, f"{x},{y} {x - 2},{y - 30 * size:.0f} {x + 2},{y - 56 * size:.0f}", (18 * size, 13 * size, 11 * size), ink=3)
    crown(p, rng, x, y - 76 * size, 104 * size, 84 * size, colour, 3.5, 9, 8)


def thing(p, rng, model, x, y, size):
    """The small things of the town are left out."""
    if model in ROOFS:
        house(p, rng, x - 66 * size, y + 46, 132 * size, 92 * size, 76 * size, rng.choice(("linen", "parchment")), ROOFS[model],
              rng.randint(-4, 4), door=True, light=1.2)
    elif model == "inn":
        house(p, rng, x - 94, y + 60, 188, 122, 92, "parchment", "amber", 4, door=True, columns=3, light=1.2)
    elif model == "bell_tower":
        tower(p, x, y + 40, 0.95)
    elif model == "well":
        well(p, x, y)
    elif model in CROWNS:
        tree(p, rng, x, y, CROWNS[model], size * 0.9)
    elif model in ("bush", "rose_bush"):
        merged(p, [circle(x + dx * size, y - up * size, 18 * size) for dx, up in ((-17, 4), (0, 14), (17, 4))], "leaves", 3, 4)
        if model == "rose_bush":
            rose(p, x + 4, y - 12, 8, ink=2)
    elif model == "tomb":
        p.form(f"M{x - 15} {y + 10}V{y - 20}A15 15 0 0 1 {x + 15} {y - 20}V{y + 10}Z", "slate", 4, 3, 3)
    elif model in ("bench", "feast_table"):
        p.mark(f"M{x - 22} {y}v14M{x + 22} {y}v14", width=6).form(box(x - 32, y - 8, 64, 14, 3), "wood", 3, 2, 3)
    elif model == "lamp_post":
        p.glow(x, y - 52, 46, "#ffe08a", 0.9).mark(f"M{x} {y}v-46", width=5).form(box(x - 7, y - 62, 14, 18, 3), "sun", 0, 0, 3)


def wood(rng, town):
    """Places for trees around the green that keep off the river, the houses and each other."""
    green, found = town["Green"], []
    taken = [(spot["X"], spot["Y"], 3.9) for spot in town["Scenery"] if spot["Model"] in (*ROOFS, "inn")]
    taken += [(x + (to_x - x) * t / 3, y + (to_y - y) * t / 3, 3.6)
              for (x, y), (to_x, to_y) in zip(town["River"], town["River"][1:]) for t in range(3)]
    taken += [(x, y - 1, 3) for path in town["Paths"] for x, y in path]
    taken += [(MIDDLE[0] + WIDE / 2 - 3, MIDDLE[1] + DEEP / 2 - 5, 5)]  # the compass
    for _ in range(4000):
        x, y = MIDDLE[0] + rng.uniform(-0.455, 0.455) * WIDE, MIDDLE[1] + rng.uniform(-0.45, 0.39) * DEEP
        outside = math.hypot((x - green["X"]) / (green["Width"] / 2 + 1.6), (y - green["Y"]) / (green["Depth"] / 2 + 1.4))
        if 1 < outside < 1.6 and not -19.5 < y + x * 0.17 < -12 and all(math.hypot(x - a, y - b) > reach for a, b, reach in taken):
            taken.append((x, y, 1.75))
            found.append(on_sheet(x, y))
    return found


def frame(p):
    x, y = WIDTH - 150, 150
    p.form(circle(x, y, 72), "parchment", 6, 4, 4).mark(circle(x, y, 59), "#a1602f", 2.5)
    p.form(star(x, y, 68, 16, 4), "gold", 4, 3, 3).form(star(x, y, 40, 11, 4, -45), "ruby", 2, 2, 2.5)
    edge = p.name("edge", '<radialGradient id="NAME" cx=".5" cy=".5" r=".74"><stop offset=".6" stop-color="#6b3a1e" stop-opacity="0"/>'
                  '<stop offset="1" stop-color="#4a2214" stop-opacity=".7"/></radialGradient>')
    p.raw(f'<rect width="{WIDTH}" height="{HEIGHT}" fill="{edge}"/>')
    p.mark(box(0, 0, WIDTH, HEIGHT, 0), INK, 30).mark(box(0, 0, WIDTH, HEIGHT, 0), "#c4965c", 20)


def latebell():
    town, rng = json.loads((OUT.parent / "Town.json").read_text()), random.Random(3)
    p = Picture(round(WIDTH * SHRINK), round(HEIGHT * SHRINK), outline=0, ink=4)
    p.fit = f"scale({SHRINK})"
    ground(p, rng, town)
    river(p, rng, town)
    standing = [(place(spot), lambda x, y, spot=spot: thing(p, rng, spot["Model"], x, y, spot.get("Scale", 1)))
                for spot in town["Scenery"] if "After" not in spot and "Until" not in spot]
    standing += [(place(shop), lambda x, y, shop=shop: stall(p, x, y, AWNINGS[shop["Kind"]])) for shop in town["Shops"]]
    standing += [(place(town["RoadOut"]), lambda x, y: portal(p, x, y))]
    standing += [(spot, lambda x, y: tree(p, rng, x, y, rng.choice(("leaves", "thorn", "grass")), 0.9) if rng.random() < 0.35
                  else pine(p, x, y, rng.uniform(104, 136), rng.choice(("leaves", "thorn")))) for spot in wood(rng, town)]
    for spot, draw in sorted(standing, key=lambda entry: entry[0][1]):
        draw(*spot)
    frame(p)
    return p


PICTURES = {"map_latebell": latebell}
