"""Makes the short effects from noise, tones and filters. Names on the command line build only those.

Every function returns one mono sound. LEVELS tells how loud each kind of sound is in the game.
"""

import sys
from pathlib import Path

import numpy as np
from scipy import signal

from audio import RATE, band, high, levelled, loudness, low, room, save, seconds, times

OUT = Path(__file__).resolve().parents[2] / "content" / "effects"
rng = np.random.default_rng(5)


def noise(length):
    return rng.standard_normal(seconds(length))


def fade(length, attack=0.004, decay=6.0):
    """Rises at once and dies away. A higher decay is shorter."""
    t = times(length)
    return np.minimum(1, t / attack) * np.exp(-decay * t / length) * np.minimum(1, (length - t) / 0.01)


def swell(length, top=0.5, sharp=2.0):
    """Rises and falls, with its peak at a share of the length."""
    t = times(length) / length
    return np.where(t < top, t / top, (1 - t) / (1 - top)) ** sharp


def tone(length, start, end=None, curve=1.0):
    """A sine that glides from one pitch to another."""
    t = np.linspace(0, 1, seconds(length)) ** curve
    pitch = start * ((end or start) / start) ** t
    return np.sin(2 * np.pi * np.cumsum(pitch) / RATE)


def saw(length, start, end=None, parts=14):
    t = np.linspace(0, 1, seconds(length))
    turn = 2 * np.pi * np.cumsum(start * ((end or start) / start) ** t) / RATE
    return sum(np.sin(turn * n) / n for n in range(1, parts + 1))


def struck(length, pitch, partials, decay=7.0):
    """Something hard that is hit: partials are (ratio, loudness); higher ones fade sooner."""
    return sum(level * tone(length, pitch * ratio) * fade(length, 0.001, decay * ratio ** 0.6) for ratio, level in partials)


BELL = ((1, 1), (2.0, 0.5), (2.76, 0.35), (5.4, 0.18))
METAL = ((1, 1), (1.48, 0.8), (2.09, 0.7), (2.93, 0.5), (4.11, 0.4), (5.87, 0.3), (7.3, 0.2))
WOOD = ((1, 1), (2.57, 0.4), (4.9, 0.15))
# A hum an octave below the note, and the minor third that makes a tower's bell sound grave.
CHURCH_BELL = ((0.5, 0.55), (1, 0.7), (1.19, 0.8), (1.5, 0.25), (2, 1), (2.51, 0.3), (2.66, 0.25), (3.01, 0.55), (4.14, 0.35), (5.43, 0.2), (6.8, 0.1))


def sweep(sound, start, end, width=0.6, curve=1.0):
    """A band filter that moves. It works on short overlapping pieces."""
    size, out = 1024, np.zeros(len(sound) + 2048)
    window = np.hanning(size)
    pieces = range(0, len(sound) - size, size // 2)
    bins = np.fft.rfftfreq(size, 1 / RATE) + 1
    for at in pieces:
        centre = start * (end / start) ** ((at / max(1, len(sound))) ** curve)
        shape = np.exp(-0.5 * (np.log(bins / centre) / width) ** 2)
        out[at:at + size] += np.fft.irfft(np.fft.rfft(sound[at:at + size] * window) * shape)
    return out[:len(sound)]


def mix(*layers):
    """Lays sounds over each other. Each layer is (start in seconds, loudness, sound)."""
    total = np.zeros(max(seconds(start) + len(sound) for start, _, sound in layers))
    for start, level, sound in layers:
        total[seconds(start):seconds(start) + len(sound)] += level * sound / (np.abs(sound).max() + 1e-9)
    return total


def sparkle(length, bottom, top, count, rising=0.0):
    """Many tiny bells. With rising above 0 they climb."""
    layers = []
    for i in range(count):
        share = i / count
        place = np.clip(rng.random() * (1 - rising) + share * rising, 0, 1)
        layers.append((share * length, 0.4 + 0.6 * rng.random(), struck(0.5, bottom * (top / bottom) ** place, BELL, 8)))
    return mix(*layers)


def footstep(pitch):
    return mix((0, 1, tone(0.09, pitch, pitch * 0.5) * fade(0.09, 0.002, 5)), (0.004, 1, band(noise(0.07), 400, 2000) * fade(0.07, 0.001, 5)),
               (0.045, 0.5, band(noise(0.06), 900, 3800) * fade(0.06, 0.004, 5)))


def sword_swing():
    return mix((0, 1, sweep(noise(0.3), 500, 3800, 0.45, 0.7) * swell(0.3, 0.55)), (0.1, 0.12, struck(0.25, 2900, METAL, 6)))


def sword_hit():
    return room(mix((0, 0.8, struck(0.5, 830, METAL, 7)), (0, 0.9, band(noise(0.07), 1200, 7000) * fade(0.07, 0.001, 6)),
                    (0, 0.9, tone(0.14, 170, 60) * fade(0.14, 0.002, 4))), 0.3, 0.15)


def heavy_swing():
    return mix((0, 1, sweep(noise(0.42), 180, 1100, 0.5, 0.7) * swell(0.42, 0.4)), (0.02, 0.4, low(saw(0.3, 82, 62, 8), 600) * swell(0.3, 0.3, 1)))


def thud():
    return room(mix((0, 1, tone(0.16, 190, 65) * fade(0.16, 0.002, 4)), (0, 0.7, struck(0.12, 310, WOOD, 6)), (0, 0.7, band(noise(0.06), 700, 4200) * fade(0.06, 0.001, 6))), 0.25, 0.12)


def bite():
    snarl = band(saw(0.16, 150, 230, 16) * (1 + 0.7 * tone(0.16, 42)), 250, 2400) * swell(0.16, 0.6, 1)
    return mix((0, 0.6, snarl), (0, 0.35, sweep(noise(0.16), 900, 2600, 0.5) * swell(0.16, 0.7)), (0.12, 1, struck(0.07, 720, WOOD, 6)), (0.12, 0.5, high(noise(0.02), 2200) * fade(0.02, 0.0005, 5)))


def bolt():
    whistle = (tone(0.26, 1300, 380, 0.6) + 0.5 * tone(0.26, 1960, 570, 0.6)) * fade(0.26, 0.012, 4)
    return room(mix((0, 0.7, whistle), (0, 0.8, sweep(noise(0.3), 3400, 700, 0.4) * swell(0.3, 0.2)), (0.02, 0.2, sparkle(0.12, 1800, 3600, 3))), 0.35, 0.15)


def dash():
    return mix((0, 1, sweep(noise(0.36), 1900, 420, 0.6) * swell(0.36, 0.25)), (0, 0.6, footstep(110)), (0.26, 0.5, footstep(96)))


def boss_alert():
    horns = sum(saw(1.3, pitch, pitch * 1.01, 12) for pitch in (73.4, 110, 155.6)) * swell(1.3, 0.25, 1)
    return room(mix((0, 1, tone(0.7, 95, 40) * fade(0.7, 0.003, 4)), (0, 0.4, low(noise(0.3), 900) * fade(0.3, 0.002, 5)), (0.05, 0.9, low(horns, 1300))), 1.2, 0.3, 3000)


def boss_death():
    groan = low(saw(1.3, 147, 49, 12) * (1 + 0.4 * tone(1.3, 13, 6)), 1200) * fade(1.3, 0.02, 3)
    return room(mix((0, 0.8, groan), (0, 1, tone(0.8, 110, 34) * fade(0.8, 0.003, 4)), (0, 0.6, sweep(noise(1.2), 2600, 180, 0.8) * fade(1.2, 0.005, 4)),
                    (0.45, 0.3, sparkle(0.8, 700, 3000, 12, 0.9))), 1.3, 0.3, 3500)


def bow():
    string = mix((0, 1, saw(0.3, 196, 180, 9) * fade(0.3, 0.001, 9)), (0, 0.5, band(noise(0.03), 800, 4000) * fade(0.03, 0.001, 5)))
    return mix((0, 0.9, low(string, 2600)), (0.02, 0.8, sweep(noise(0.32), 3600, 1300, 0.35) * swell(0.32, 0.18)))


def spell_fire():
    flicker = 0.6 + 0.4 * low(noise(0.95), 18) / 0.02
    roar = sweep(noise(0.95), 260, 1100, 0.9, 0.5) * swell(0.95, 0.22, 1.4) * np.clip(flicker, 0.2, 1.4)
    crackle = high(noise(0.95), 2500) * (rng.random(seconds(0.95)) > 0.9985) * fade(0.95, 0.1, 2)
    return room(mix((0, 1, roar), (0, 0.6, tone(0.4, 120, 45) * fade(0.4, 0.01, 4)), (0.1, 0.35, low(crackle, 7000))), 0.5, 0.18)


def spell_lightning():
    crack = high(noise(0.5), 700) * fade(0.5, 0.001, 9) + 0.7 * np.roll(high(noise(0.5), 1500) * fade(0.5, 0.001, 14), seconds(0.07))
    buzz = saw(0.45, 92, 70) * np.sign(tone(0.45, 31)) * fade(0.45, 0.002, 5)
    return room(mix((0, 1, crack), (0, 0.45, band(buzz, 300, 5000)), (0.03, 0.8, low(noise(1.1), 160) * fade(1.1, 0.02, 5))), 0.9, 0.25, 3000)


def spell_heal():
    notes = [(i * 0.085, 0.8, struck(0.9, pitch, BELL, 5)) for i, pitch in enumerate((523.25, 659.25, 783.99, 1046.5, 1318.5))]
    choir = sum(tone(1.1, pitch * detune) for pitch in (261.63, 392, 523.25) for detune in (0.996, 1, 1.004)) * swell(1.1, 0.4, 1.2)
    return room(mix(*notes, (0, 0.7, choir)), 1.1, 0.3)


def bubbles(length, count, bottom=300, top=1100):
    layers = []
    for _ in range(count):
        pitch, size = bottom * (top / bottom) ** rng.random(), 0.04 + 0.06 * rng.random()
        layers.append((rng.random() * (length - size), 0.3 + 0.7 * rng.random(), tone(size, pitch, pitch * 1.8) * swell(size, 0.3, 1)))
    return mix(*layers)


def poison():
    return room(mix((0, 1, bubbles(0.8, 18, 220, 800)), (0, 0.45, band(noise(0.8), 2200, 5200) * swell(0.8, 0.2)), (0, 0.5, saw(0.7, 98, 73, 6) * swell(0.7, 0.2, 1.2))), 0.5, 0.2)


def spell_invisibility():
    shimmer = sparkle(0.6, 900, 3200, 14, 0.8)[::-1]
    return room(mix((0, 0.7, shimmer), (0, 0.7, sweep(noise(0.95), 4200, 500, 0.3) * swell(0.95, 0.5, 1.5))), 0.9, 0.35)


def hurt():
    return mix((0, 1, tone(0.16, 210, 70) * fade(0.16, 0.002, 4)), (0, 0.7, band(noise(0.08), 400, 2600) * fade(0.08, 0.001, 5)), (0.03, 0.35, low(saw(0.2, 155, 105, 8), 1100) * swell(0.2, 0.2, 1)))


def death():
    fall = [(i * 0.16, 0.8, low(saw(0.5, pitch, pitch * 0.94, 8), 1500) * fade(0.5, 0.01, 4)) for i, pitch in enumerate((293.7, 261.6, 220, 146.8))]
    return room(mix(*fall, (0.48, 0.9, tone(0.9, 90, 36) * fade(0.9, 0.004, 4)), (0.48, 0.25, low(noise(0.6), 700) * fade(0.6, 0.004, 5))), 1.0, 0.3, 3000)


def foe_death():
    return mix((0, 0.8, sweep(noise(0.4), 1800, 300, 0.7) * fade(0.4, 0.01, 5)), (0, 0.7, tone(0.3, 420, 95) * fade(0.3, 0.003, 4)), (0.1, 0.3, bubbles(0.3, 6, 500, 1400)))


def chest():
    creak = np.zeros(seconds(0.5))
    at = 0.0
    while at < 0.48:
        creak[seconds(at)] = 1
        at += 0.016 - 0.009 * at / 0.5 + 0.003 * rng.random()
    creak = (band(creak, 380, 520) + band(creak, 1000, 1300) * 0.7 + band(creak, 2100, 2500) * 0.3) * swell(0.5, 0.6, 0.7)
    return room(mix((0, 0.5, creak), (0.46, 1, struck(0.2, 130, WOOD, 6)), (0.46, 0.4, band(noise(0.06), 600, 3000) * fade(0.06)), (0.55, 0.5, sparkle(0.4, 1300, 4200, 10, 0.9))), 0.7, 0.22)


def coin(pitch=1976.0):
    return mix((0, 0.8, struck(0.3, pitch, BELL, 9)), (0.07, 1, struck(0.5, pitch * 1.335, BELL, 8)))


def purchase():
    return mix(*[(i * 0.06 + 0.02 * rng.random(), 0.6 + 0.1 * i, struck(0.35, 1700 * 1.12 ** i, BELL, 9)) for i in range(5)], (0.3, 0.5, struck(0.18, 240, WOOD, 6)))


def button():
    return mix((0, 1, struck(0.06, 950, WOOD, 6)), (0, 0.35, high(noise(0.012), 3000) * fade(0.012, 0.0005, 5)))


def hover():
    return struck(0.05, 1500, WOOD, 6)


def denied():
    return mix((0, 1, low(saw(0.13, 175, 165, 6), 1200) * fade(0.13, 0.004, 3)), (0.13, 1, low(saw(0.2, 139, 128, 6), 1100) * fade(0.2, 0.004, 4)))


def popup_open():
    return mix((0, 0.6, sweep(noise(0.24), 700, 3800, 0.5) * swell(0.24, 0.6)), (0.05, 0.6, struck(0.3, 659.25, BELL, 7)), (0.11, 0.7, struck(0.4, 987.77, BELL, 7)))


def popup_close():
    return mix((0, 0.6, sweep(noise(0.2), 3200, 600, 0.5) * swell(0.2, 0.3)), (0, 0.5, struck(0.25, 880, BELL, 8)), (0.06, 0.6, struck(0.3, 587.33, BELL, 8)))


def equip():
    return mix((0, 0.7, band(noise(0.1), 700, 2800) * swell(0.1, 0.3)), (0.08, 0.8, struck(0.3, 1150, METAL, 9)), (0.08, 0.6, tone(0.08, 180, 90) * fade(0.08)))


def splash():
    return room(mix((0, 1, sweep(noise(0.55), 900, 3200, 0.8, 0.5) * fade(0.55, 0.006, 6)), (0, 0.7, tone(0.12, 240, 90) * fade(0.12, 0.003, 4)), (0.1, 0.5, bubbles(0.5, 14, 400, 1500))), 0.4, 0.15)


def cast_line():
    return mix((0, 1, sweep(noise(0.35), 900, 3200, 0.35) * swell(0.35, 0.5)), *[(0.12 + i * 0.03, 0.2, struck(0.03, 2100, WOOD, 5)) for i in range(10)])


def gate():
    grind = low(noise(1.3), 420) * (0.6 + 0.4 * np.sign(tone(1.3, 13))) + 0.5 * band(noise(1.3), 700, 1500) * np.clip(tone(1.3, 26), 0, 1)
    chain = [(0.1 + i * 0.13, 0.16, struck(0.15, 1500 + 300 * rng.random(), METAL, 9)) for i in range(8)]
    return room(mix((0, 0.8, grind * swell(1.3, 0.4, 0.5)), *chain, (1.25, 1, mix((0, 1, tone(0.4, 110, 42) * fade(0.4, 0.002, 4)), (0, 0.5, struck(0.3, 310, METAL, 7))))), 0.9, 0.25, 2500)


def portal():
    whirl = sum(tone(1.7, pitch * detune, pitch * 1.5 * detune) for pitch in (110, 165, 220, 330) for detune in (0.994, 1, 1.007))
    whirl *= swell(1.7, 0.65, 1.2) * (0.7 + 0.3 * tone(1.7, 5, 14))
    return room(mix((0, 0.8, whirl), (0, 0.6, sweep(noise(1.7), 300, 4200, 0.4) * swell(1.7, 0.75, 1.6)), (1.15, 0.45, sparkle(0.4, 1500, 4500, 12, 0.9))), 1.0, 0.3)


def rustle(length, bottom, top, folds):
    """Paper or leather that is moved: soft bursts of noise."""
    return mix(*[(i * length / folds * (0.8 + 0.2 * rng.random()), 0.5 + 0.5 * rng.random(), band(noise(0.09), bottom, top) * swell(0.09, 0.3, 1.5)) for i in range(folds)])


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
    return mix((0, 0.9, sweep(rustle(0.26, 900, 5000, 7), 1400, 4200, 0.9)), (0.24, 0.35, struck(0.1, 520, WOOD, 6)), (0.1, 0.45, struck(0.35, 783.99, BELL, 8)))


def goals_close():
    return mix((0, 0.9, sweep(rustle(0.2, 900, 5000, 6), 3800, 1300, 0.9)), (0.16, 0.5, struck(0.08, 430, WOOD, 6)))


def banner_appears():
    """Cloth that unrolls, and a low bell: here begins something."""
    return room(mix((0, 0.9, sweep(noise(0.5), 260, 1900, 0.6, 0.6) * swell(0.5, 0.45, 1.4)), (0.3, 0.8, struck(1.1, 293.66, BELL, 5)), (0.3, 0.5, struck(1.0, 440, BELL, 6)),
                    (0.32, 0.4, tone(0.3, 98, 70) * fade(0.3, 0.004, 4))), 0.9, 0.25)


def banner_leaves():
    return mix((0, 1, sweep(noise(0.34), 1900, 320, 0.6) * swell(0.34, 0.35, 1.4)), (0.02, 0.3, struck(0.3, 440, BELL, 8)))


def tab_chosen():
    return mix((0, 1, struck(0.07, 780, WOOD, 6)), (0.035, 0.7, struck(0.08, 1170, WOOD, 6)))


def item_chosen():
    return mix((0, 1, struck(0.07, 1320, WOOD, 6)), (0.01, 0.35, struck(0.16, 2640, BELL, 10)))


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
    return room(mix((0, 1, struck(0.16, 330, WOOD, 6)), (0, 0.5, struck(0.25, 1150, METAL, 9)), (0.05, 0.35, struck(0.08, 620, WOOD, 6)), (0, 0.7, tone(0.12, 150, 70) * fade(0.12))), 0.3, 0.15)


def bonus_added():
    return mix(*[(i * 0.075, 0.6 + 0.15 * i, struck(0.4, pitch, BELL, 8)) for i, pitch in enumerate((783.99, 987.77, 1174.66))], (0, 0.3, sweep(noise(0.3), 900, 4800, 0.4) * swell(0.3, 0.7)))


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


def fish_appears():
    return mix((0, 0.8, bubbles(0.3, 7, 380, 1300)), (0.05, 0.6, sweep(noise(0.28), 700, 2400, 0.6) * swell(0.28, 0.4)))


def pet_level_up():
    steps = [(i * 0.08, 0.7, struck(0.6, pitch, BELL, 6)) for i, pitch in enumerate((659.25, 830.61, 987.77, 1318.51))]
    purr = band(saw(0.7, 62, 70, 30) * (1 - 0.5 * (1 + tone(0.7, 24))), 180, 900) * swell(0.7, 0.4, 1.2)
    return room(mix(*steps, (0.1, 0.6, purr), (0.34, 0.4, sparkle(0.35, 2000, 5200, 10, 0.9))), 0.8, 0.25)


def trap():
    return room(mix((0, 0.9, struck(0.3, 1400, METAL, 8)), (0, 0.8, band(noise(0.09), 900, 6000) * fade(0.09, 0.001, 6)), (0.06, 0.9, tone(0.3, 160, 55) * fade(0.3, 0.003, 4)), (0.1, 0.4, bubbles(0.3, 8, 260, 900))), 0.4, 0.2)


def altar():
    hum = sum(tone(1.3, pitch * detune) for pitch in (146.83, 220, 293.66, 440) for detune in (0.996, 1, 1.004)) * swell(1.3, 0.35, 1.2)
    return room(mix((0, 0.9, hum), (0.25, 0.6, struck(1.0, 880, BELL, 5)), (0.4, 0.35, sparkle(0.5, 1500, 4400, 12, 0.9))), 1.1, 0.3)


def bell_toll():
    """One stroke of a great bell, heard through stone. No bell is quite round: each of its notes beats against a twin."""
    bronze = struck(4.5, 146.83, CHURCH_BELL, 4) + 0.45 * struck(4.5, 147.55, CHURCH_BELL, 4)
    clapper = band(noise(0.08), 200, 1400) * fade(0.08, 0.001, 6)
    return room(low(mix((0, 1, bronze * swell(4.5, 0.002, 0.5)), (0, 0.25, clapper)), 1500), 1.5, 0.45, 1400)


def teleport():
    up = sweep(noise(0.45), 400, 5200, 0.35) * swell(0.45, 0.8)
    return room(mix((0, 0.7, up), (0, 0.5, tone(0.45, 260, 1100) * swell(0.45, 0.8)), (0.42, 0.8, struck(0.6, 1046.5, BELL, 7)), (0.42, 0.6, tone(0.2, 200, 70) * fade(0.2))), 0.7, 0.3)


def reels_start():
    ticks = [(0.5 * (i / 14) ** 0.7, 0.5 + 0.5 * i / 14, struck(0.04, 1150 + 20 * i, WOOD, 6)) for i in range(14)]
    return mix(*ticks, (0, 0.5, sweep(noise(0.55), 300, 1600, 0.5) * swell(0.55, 0.6)))


def alert():
    return room(mix((0, 0.9, low(saw(0.12, 392, parts=10), 3000) * fade(0.12, 0.004, 3)), (0.1, 1, low(saw(0.35, 554, parts=10), 3200) * fade(0.35, 0.004, 4))), 0.4, 0.2)


def bash():
    return room(mix((0, 1, tone(0.22, 150, 45) * fade(0.22, 0.002, 4)), (0, 0.7, band(noise(0.1), 250, 1800) * fade(0.1, 0.001, 5)), (0.01, 0.5, struck(0.25, 260, WOOD, 6))), 0.4, 0.2, 2500)


def lock_pick():
    return mix(*[(start, level, struck(0.06, pitch, METAL, 7)) for start, level, pitch in ((0, 0.5, 2300), (0.11, 0.6, 2500), (0.19, 0.5, 2200), (0.34, 1, 1500))], (0.34, 0.6, struck(0.1, 420, WOOD, 6)))


def summon():
    return room(mix((0, 0.7, sweep(noise(0.6), 400, 4500, 0.4) * swell(0.6, 0.8)), (0.1, 0.5, tone(0.5, 220, 880) * swell(0.5, 0.8)), (0.5, 0.9, sparkle(0.3, 1046, 3140, 9, 0.9))), 0.9, 0.3)


def potion():
    return mix(*[(i * 0.13, 0.8, tone(0.09, 260 + 40 * i, 520 + 60 * i) * swell(0.09, 0.3, 1)) for i in range(3)], (0.42, 0.4, struck(0.4, 1318, BELL, 7)))


def growl(length, start, end, roughness):
    """A deep voice: a buzzing source through the resonances of a throat."""
    source = saw(length, start, end, 40) * (1 - 0.45 * (1 + tone(length, roughness, roughness * 0.8))) + 0.5 * noise(length)
    return band(source, 300, 650) + 0.7 * band(source, 850, 1300) + 0.3 * band(source, 2200, 3000) + 0.5 * low(source, 200)


def pet_tiger():
    return room(growl(0.85, 88, 62, 27) * swell(0.85, 0.25, 1.1), 0.4, 0.15, 3000)


def pet_dragon():
    return room(mix((0, 1, growl(1.0, 74, 46, 21) * swell(1.0, 0.25, 1)), (0.35, 0.5, sweep(noise(0.8), 500, 1800, 0.8) * swell(0.8, 0.3, 1.3))), 0.8, 0.25, 2500)


def pet_phoenix():
    calls = [(0, 0.8, tone(0.16, 1700, 2700) * swell(0.16, 0.4, 1)), (0.17, 1, tone(0.42, 3000, 1500, 1.6) * (0.8 + 0.2 * tone(0.42, 34)) * swell(0.42, 0.2, 1.1)), (0.17, 0.25, tone(0.42, 6000, 3000, 1.6) * swell(0.42, 0.2, 1.4))]
    return room(mix(*calls), 1.0, 0.35, 7000)


def quest_taken():
    """A seal is pressed on parchment, and two notes go up."""
    notes = [(0.16 + i * 0.12, 0.7, struck(0.7, pitch, BELL, 6)) for i, pitch in enumerate((587.33, 880))]
    return room(mix((0, 0.6, rustle(0.14, 900, 5000, 3)), (0.1, 0.9, struck(0.16, 240, WOOD, 6)), *notes), 0.6, 0.2)


def pitched(make, ratio):
    """Another take of a sound that is heard very often: other noise, played faster or slower."""
    def take():
        sound = make()
        return signal.resample(sound, int(len(sound) / ratio))
    return take


def endless(length, bed, calls):
    """A loop: the bed's end is blended into its beginning, and a call that rings on at the end goes on at the start.

    The bed is a second longer than the loop. Calls are (start, loudness, sound).
    """
    loop, rest = np.split(bed / np.std(bed) * 0.03, [seconds(length)])
    blend = np.linspace(0, 1, len(rest))
    loop[:len(rest)] = loop[:len(rest)] * np.sqrt(blend) + rest * np.sqrt(1 - blend)
    for start, level, sound in calls:
        np.add.at(loop, (seconds(start) + np.arange(len(sound))) % len(loop), level * sound / np.abs(sound).max())
    return loop


def wind(length, bottom, top):
    gusts = 1 + 0.35 * tone(length, 0.13) + 0.2 * tone(length, 0.31)
    return band(noise(length), bottom, top) * gusts


def crickets(length, level):
    """Three of them, each with its own pitch and pace, and with pauses."""
    return [(start, level * (0.6 + 0.4 * rng.random()), tone(0.13, pitch) * np.clip(tone(0.13, 31), 0, 1) ** 2 * swell(0.13, 0.4, 0.6))
            for pitch, pace in ((3900, 0.62), (4350, 0.81), (3600, 1.13)) for start in np.arange(0, length, pace) if np.sin(start * 0.5 / pace + pitch) > -0.1]


def town_evening():
    return endless(24, wind(25, 150, 700), crickets(24, 0.09))


def forest_night():
    owl = room(mix(*[(start, 1, tone(long, 410, 370) * swell(long, 0.3, 1)) for start, long in ((0, 0.3), (0.55, 0.16), (0.78, 0.5))]), 1.4, 0.6, 1500)
    return endless(32, wind(33, 200, 1100) + 0.15 * wind(33, 2000, 5000), [*crickets(32, 0.05), (11, 0.2, owl)])


def crypt_draught():
    drips = [(start + rng.random(), 0.1 + 0.2 * rng.random(), room(bubbles(0.12, 1, 800, 1500), 1.8, 0.7, 3500)) for start in (1, 5, 6.5, 12, 17, 19, 25)]
    return endless(28, wind(29, 70, 320), drips)


def river():
    return endless(12, wind(13, 400, 2400), [(start, 0.13, bubbles(1.5, 26, 350, 1300)) for start in range(12)])


# Names with capitals are looked up by the game's code. All others are set in its templates.
EFFECTS = {
    "UIButtonClick": button, "ItemSelected": item_chosen, "ItemTypeSelected": tab_chosen, "MapOpen": map_opens, "MapClose": map_closes,
    "BackpackOpen": bag_opens, "BackpackClose": bag_closes, "QuestGoalOpen": goals_open, "QuestGoalClose": goals_close,
    "LevelStartBannerAppear": banner_appears, "LevelStartBannerDisappear": banner_leaves,
    "WheelRotateStart": reels_start, "WheelRotate": reels_turn, "WheelRotateEnd": reels_stop,
    "SkillCheckAdd": bonus_added, "SkillCheckSuccess": check_won, "SkillCheckFail": check_lost,
    "footstep_1": lambda: footstep(118), "footstep_2": lambda: footstep(104), "footstep_3": lambda: footstep(128),
    "sword_swing": sword_swing, "sword_hit": sword_hit, "bow": bow, "hurt": hurt, "death": death, "foe_death": foe_death, "alert": alert,
    "heavy_swing": heavy_swing, "thud": thud, "bite": bite, "bolt": bolt, "dash": dash, "boss_alert": boss_alert, "boss_death": boss_death,
    "spell_fire": spell_fire, "spell_lightning": spell_lightning, "spell_heal": spell_heal, "spell_invisibility": spell_invisibility, "poison": poison,
    "chest": chest, "trap": trap, "coin": coin, "purchase": purchase, "equip": equip, "potion": potion, "gate": gate, "portal": portal, "altar": altar, "teleport": teleport,
    "bell_toll": bell_toll, "quest_taken": quest_taken,
    "town_evening": town_evening, "forest_night": forest_night, "crypt_draught": crypt_draught, "river": river,
    "hover": hover, "denied": denied, "popup_open": popup_open, "popup_close": popup_close, "bash": bash, "lock_pick": lock_pick,
    "cast_line": cast_line, "splash": splash, "bait_chosen": bait_chosen, "fish_appears": fish_appears,
    "summon": summon, "pet_tiger": pet_tiger, "pet_dragon": pet_dragon, "pet_phoenix": pet_phoenix, "pet_level_up": pet_level_up,
}
AMBIENCE = {"town_evening": -37, "forest_night": -36, "crypt_draught": -36, "river": -30}
LOOPS = {"WheelRotate", *AMBIENCE}

# Loudness in LUFS. What is heard all the time stays low.
LEVELS = {"hover": -36, "footstep_1": -32, "footstep_2": -32, "footstep_3": -32, "UIButtonClick": -30, "ItemSelected": -31, "ItemTypeSelected": -30, "WheelRotate": -30,
          "popup_open": -25, "popup_close": -26, "denied": -25, "BackpackOpen": -25, "BackpackClose": -25, "MapOpen": -25, "MapClose": -25, "QuestGoalOpen": -25, "QuestGoalClose": -25,
          "LevelStartBannerDisappear": -26, "WheelRotateStart": -25, "WheelRotateEnd": -23, "SkillCheckAdd": -23, "bait_chosen": -26, "fish_appears": -26, "lock_pick": -25, "coin": -23,
          "sword_swing": -24, "heavy_swing": -23, "thud": -22, "bite": -26, "bolt": -25, "dash": -24, "cast_line": -25, "equip": -24, "spell_lightning": -17, "death": -17}
LEVELS |= AMBIENCE
USUAL_LEVEL = -20

# Tuning/AudioEvents.json lets these takes play in turns.
for often in ("sword_swing", "sword_hit", "bow", "hurt", "foe_death", "bash", "thud", "bite"):
    for number, speed in ((2, 0.88), (3, 1.13)):
        EFFECTS[f"{often}_{number}"] = pitched(EFFECTS[often], speed)
        LEVELS[f"{often}_{number}"] = LEVELS.get(often, USUAL_LEVEL)

if __name__ == "__main__":
    for name in sys.argv[1:] or EFFECTS:
        rng = np.random.default_rng(sum(map(ord, name)))
        sound = EFFECTS[name]()
        rounds = 3 if name in LOOPS else 1
        sound = np.split(levelled(high(np.tile(sound, rounds), 35), LEVELS.get(name, USUAL_LEVEL)), rounds)[rounds // 2]
        save(sound, OUT / f"{name}.ogg", 1 if name in AMBIENCE else 5)
        print(f"{name}: {len(sound) / RATE:.2f} s, {loudness(sound):.1f} LUFS, peak {np.abs(sound).max():.2f}")
