"""The sounds of buttons, windows and the reels."""

import numpy as np

from audio import band, high, low, room, seconds
from synth import BELL, METAL, WOOD, bubbles, fade, mix, noise, rng, rustle, saw, sparkle, struck, sweep, swell, tone


def coin():
    return mix((0, 0.8, struck(0.3, 1480, BELL, 9)), (0.07, 1, struck(0.5, 1975.5, BELL, 8)))


def purchase():
    return mix(*[(i * 0.06 + 0.02 * rng.random(), 0.6 + 0.1 * i, struck(0.35, 1700 * 1.12 ** i, BELL, 9))
               for i in range(5)], (0.3, 0.5, struck(0.18, 240, WOOD, 6)))


def button():
    return mix((0, 1, struck(0.06, 950, WOOD, 6)), (0, 0.35, high(noise(0.012), 3000) * fade(0.012, 0.0005, 5)))


def hover():
    return struck(0.05, 1500, WOOD, 6)


def denied():
    return mix((0, 1, low(saw(0.13, 175, 165, 6), 1200) * fade(0.13, 0.004, 3)), (0.13, 1, low(saw(0.2, 139, 128, 6), 1100) * fade(0.2, 0.004, 4)))


def popup_open():
    return mix((0, 0.6, sweep(noise(0.24), 700, 3800, 0.5) * swell(0.24, 0.6)), (0.05, 0.6, struck(0.3, 659.25, BELL, 7)),
               (0.11, 0.7, struck(0.4, 987.77, BELL, 7)))


def popup_close():
    return mix((0, 0.6, sweep(noise(0.2), 3200, 600, 0.5) * swell(0.2, 0.3)), (0, 0.5, struck(0.25, 880, BELL, 8)),
               (0.06, 0.6, struck(0.3, 587.33, BELL, 8)))


def equip():
    return mix((0, 0.7, band(noise(0.1), 700, 2800) * swell(0.1, 0.3)), (0.08, 0.8, struck(0.3, 1150, METAL, 9)),
               (0.08, 0.6, tone(0.08, 180, 90) * fade(0.08)))


def bag_opens():
    return mix((0, 0.8, rustle(0.22, 350, 1900, 4)), (0.16, 0.5, struck(0.14, 1500, METAL, 8)))


def bag_closes():
    return mix((0, 0.8, rustle(0.14, 300, 1500, 3)), (0.12, 0.8, tone(0.1, 150, 80) * fade(0.1)), (0.12, 0.3, struck(0.1, 1100, METAL, 8)))


def map_opens():
    return mix((0, 1, rustle(0.34, 1300, 6500, 6)), (0.02, 0.3, sweep(noise(0.35), 900, 3500, 0.5) * swell(0.35, 0.5)))


def map_closes():
    return mix((0, 1, rustle(0.22, 1100, 5200, 4)), (0.2, 0.4, tone(0.07, 190, 110) * fade(0.07)))


def goals_open():
    """A roll of parchment that falls open, with a small bell."""
    return mix((0, 0.9, sweep(rustle(0.26, 900, 5000, 7), 1400, 4200, 0.9)), (0.24, 0.35, struck(0.1, 520, WOOD, 6)),
               (0.1, 0.45, struck(0.35, 783.99, BELL, 8)))


def goals_close():
    return mix((0, 0.9, sweep(rustle(0.2, 900, 5000, 6), 3800, 1300, 0.9)), (0.16, 0.5, struck(0.08, 430, WOOD, 6)))


def banner_appears():
    """Cloth that unrolls, and a low bell: here begins something."""
    return room(mix((0, 0.9, sweep(noise(0.5), 260, 1900, 0.6, 0.6) * swell(0.5, 0.45, 1.4)), (0.3, 0.8, struck(1.1, 293.66, BELL, 5)),
                    (0.3, 0.5, struck(1.0, 440, BELL, 6)),
                    (0.32, 0.4, tone(0.3, 98, 70) * fade(0.3, 0.004, 4))), 0.9, 0.25)


def banner_leaves():
    return mix((0, 1, sweep(noise(0.34), 1900, 320, 0.6) * swell(0.34, 0.35, 1.4)), (0.02, 0.3, struck(0.3, 440, BELL, 8)))


def tab_chosen():
    return mix((0, 1, struck(0.07, 780, WOOD, 6)), (0.035, 0.7, struck(0.08, 1170, WOOD, 6)))


def item_chosen():
    return mix((0, 1, struck(0.07, 1320, WOOD, 6)), (0.01, 0.35, struck(0.16, 2640, BELL, 10)))


def reels_start():
    ticks = [(0.5 * (i / 14) ** 0.7, 0.5 + 0.5 * i / 14, struck(0.04, 1150 + 20 * i, WOOD, 6)) for i in range(14)]
    return mix(*ticks, (0, 0.5, sweep(noise(0.55), 300, 1600, 0.5) * swell(0.55, 0.6)))


def reels_turn():
    """One round of both reels, as a loop: what rings at its end goes on at its beginning."""
    length = 0.6
    loop = np.zeros(seconds(length))
    for reel, teeth, pitch in ((0.0, 12, 1180), (0.013, 10, 930)):
        for tooth in range(teeth):
            tick = (0.75 + 0.25 * rng.random()) * struck(0.07, pitch * (0.98 + 0.04 * rng.random()), WOOD, 6)
            places = (seconds(reel + tooth * length / teeth) + np.arange(len(tick))) % len(loop)
            np.add.at(loop, places, tick)
    hum = tone(length, 120) * (1 + 0.3 * tone(length, 20)) + 0.4 * tone(length, 240)
    return loop + 0.12 * hum


def reels_stop():
    return room(mix((0, 1, struck(0.16, 330, WOOD, 6)), (0, 0.5, struck(0.25, 1150, METAL, 9)), (0.05, 0.35, struck(0.08, 620, WOOD, 6)),
                    (0, 0.7, tone(0.12, 150, 70) * fade(0.12))), 0.3, 0.15)


def bonus_added():
    return mix(*[(i * 0.075, 0.6 + 0.15 * i, struck(0.4, pitch, BELL, 8))
               for i, pitch in enumerate((739.99, 880, 1174.66))], (0, 0.3, sweep(noise(0.3), 900, 4800, 0.4) * swell(0.3, 0.7)))


def check_won():
    notes = [(i * 0.09, 0.8, struck(0.9, pitch, BELL, 5)) for i, pitch in enumerate((587.33, 739.99, 880, 1174.66))]
    chord = sum(low(saw(0.9, pitch, parts=8), 2600) for pitch in (293.66, 369.99, 440)) * swell(0.9, 0.25, 1.1)
    return room(mix(*notes, (0.24, 0.5, chord), (0.3, 0.35, sparkle(0.4, 1800, 5000, 12, 0.9))), 0.9, 0.25)


def check_lost():
    """Two steps down and a dull thud: a pity, not a punishment."""
    steps = [(i * 0.17, 0.9, low(saw(0.32, pitch, pitch * 0.97, 8), 1300) * fade(0.32, 0.008, 4)) for i, pitch in enumerate((233.08, 174.61))]
    return room(mix(*steps, (0.34, 0.9, tone(0.28, 110, 48) * fade(0.28, 0.003, 4)), (0.34, 0.5, struck(0.2, 190, WOOD, 5))), 0.5, 0.18, 2500)


def bait_chosen():
    return mix((0, 0.8, bubbles(0.14, 3, 420, 900)), (0.02, 0.6, struck(0.09, 860, WOOD, 6)))


def quest_taken():
    """A seal is pressed on parchment, and two notes go up."""
    notes = [(0.16 + i * 0.12, 0.7, struck(0.7, pitch, BELL, 6)) for i, pitch in enumerate((587.33, 880))]
    return room(mix((0, 0.6, rustle(0.14, 900, 5000, 3)), (0.1, 0.9, struck(0.16, 240, WOOD, 6)), *notes), 0.6, 0.2)


def pet_level_up():
    steps = [(i * 0.08, 0.7, struck(0.6, pitch, BELL, 6)) for i, pitch in enumerate((587.33, 739.99, 880, 1174.66))]
    purr = band(saw(0.7, 62, 70, 30) * (1 - 0.5 * (1 + tone(0.7, 24))), 180, 900) * swell(0.7, 0.4, 1.2)
    return room(mix(*steps, (0.1, 0.6, purr), (0.34, 0.4, sparkle(0.35, 2000, 5200, 10, 0.9))), 0.8, 0.25)


EFFECTS = {
    "UIButtonClick": (button, -30),
    "ItemSelected": (item_chosen, -31),
    "ItemTypeSelected": (tab_chosen, -30),
    "MapOpen": (map_opens, -25),
    "MapClose": (map_closes, -25),
    "BackpackOpen": (bag_opens, -25),
    "BackpackClose": (bag_closes, -25),
    "QuestGoalOpen": (goals_open, -25),
    "QuestGoalClose": (goals_close, -25),
    "LevelStartBannerAppear": (banner_appears, -18),
    "LevelStartBannerDisappear": (banner_leaves, -26),
    "WheelRotateStart": (reels_start, -25),
    "WheelRotate": (reels_turn, -30),
    "WheelRotateEnd": (reels_stop, -23),
    "SkillCheckAdd": (bonus_added, -22),
    "SkillCheckSuccess": (check_won, -18),
    "SkillCheckFail": (check_lost, -18),
    "coin": (coin, -21),
    "purchase": (purchase, -19),
    "equip": (equip, -24),
    "quest_taken": (quest_taken, -18),
    "hover": (hover, -36),
    "denied": (denied, -25),
    "popup_open": (popup_open, -25),
    "popup_close": (popup_close, -26),
    "bait_chosen": (bait_chosen, -26),
    "pet_level_up": (pet_level_up, -18),
}
