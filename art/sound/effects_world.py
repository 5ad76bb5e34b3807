"""The sounds of steps, of things in a level, and of fishing."""

import numpy as np

from audio import band, low, room, seconds
from effects_interface import coin
from synth import BELL, CHURCH_BELL, METAL, WOOD, bubbles, fade, mix, noise, rng, sparkle, struck, sweep, swell, tone


def footstep(pitch):
    return mix((0, 1, tone(0.09, pitch, pitch * 0.5) * fade(0.09, 0.002, 5)), (0.004, 1, band(noise(0.07), 400, 2000) * fade(0.07, 0.001, 5)),
               (0.045, 0.5, band(noise(0.06), 900, 3800) * fade(0.06, 0.004, 5)))


def creak(length, top):
    """A hinge that turns ever faster."""
    clicks = np.zeros(seconds(length))
    at = 0.0
    while at < 0.96 * length:
        clicks[seconds(at)] = 1
        at += 0.016 - 0.009 * at / length + 0.003 * rng.random()
    return (band(clicks, 380, 520) + band(clicks, 1000, 1300) * 0.7 + band(clicks, 2100, 2500) * 0.3) * swell(length, top, 0.7)


def chest():
    return room(mix((0, 0.5, creak(0.5, 0.6)), (0.46, 1, struck(0.2, 130, WOOD, 6)), (0.46, 0.4, band(noise(0.06), 600, 3000) * fade(0.06)),
                    (0.55, 0.5, sparkle(0.4, 1300, 4200, 10, 0.9))), 0.7, 0.22)


def chest_coins():
    """What rings in a chest is heard when its lid is up."""
    return np.pad(coin(), (seconds(0.5), 0))


def door():
    return room(mix((0, 1, struck(0.12, 210, WOOD, 6)), (0, 0.3, struck(0.08, 1400, METAL, 8)), (0.05, 0.6, creak(0.6, 0.4)),
                    (0.6, 0.4, tone(0.15, 130, 70) * fade(0.15, 0.004, 4))), 0.6, 0.2, 3000)


def splash():
    return room(mix((0, 1, sweep(noise(0.55), 900, 3200, 0.8, 0.5) * fade(0.55, 0.006, 6)), (0, 0.7, tone(0.12, 240, 90) * fade(0.12, 0.003, 4)),
                    (0.1, 0.5, bubbles(0.5, 14, 400, 1500))), 0.4, 0.15)


def cast_line():
    return mix((0, 1, sweep(noise(0.35), 900, 3200, 0.35) * swell(0.35, 0.5)),
               *[(0.12 + i * 0.03, 0.2, struck(0.03, 2100, WOOD, 5)) for i in range(10)])


def gate(length):
    """The leaf grinds down, and slams when it is there."""
    grind = low(noise(length), 420) * (0.6 + 0.4 * np.sign(tone(length, 13)))
    grind += 0.5 * band(noise(length), 700, 1500) * np.clip(tone(length, 26), 0, 1)
    chain = [(at, 0.16, struck(0.15, 1500 + 300 * rng.random(), METAL, 9)) for at in np.arange(0.03, length, 0.09)]
    slam = mix((0, 1, tone(0.4, 110, 42) * fade(0.4, 0.002, 4)), (0, 0.5, struck(0.3, 310, METAL, 7)))
    return room(mix((0, 0.8, grind * swell(length, 0.4, 0.5)), *chain, (length, 1, slam)), 0.9, 0.25, 2500)


def portal():
    whirl = sum(tone(1.7, pitch * detune, pitch * 1.5 * detune) for pitch in (110, 165, 220, 330) for detune in (0.994, 1, 1.007))
    whirl *= swell(1.7, 0.65, 1.2) * (0.7 + 0.3 * tone(1.7, 5, 14))
    return room(mix((0, 0.8, whirl), (0, 0.6, sweep(noise(1.7), 300, 4200, 0.4) * swell(1.7, 0.75, 1.6)),
                    (1.15, 0.45, sparkle(0.4, 1500, 4500, 12, 0.9))), 1.0, 0.3)


def fish_appears():
    return mix((0, 0.8, bubbles(0.3, 7, 380, 1300)), (0.05, 0.6, sweep(noise(0.28), 700, 2400, 0.6) * swell(0.28, 0.4)))


def trap():
    return room(mix((0, 0.9, struck(0.3, 1400, METAL, 8)), (0, 0.8, band(noise(0.09), 900, 6000) * fade(0.09, 0.001, 6)),
                    (0.06, 0.9, tone(0.3, 160, 55) * fade(0.3, 0.003, 4)), (0.1, 0.4, bubbles(0.3, 8, 260, 900))), 0.4, 0.2)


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
    return room(mix((0, 0.7, up), (0, 0.5, tone(0.45, 260, 1100) * swell(0.45, 0.8)), (0.42, 0.8, struck(0.6, 1174.66, BELL, 7)),
                    (0.42, 0.6, tone(0.2, 200, 70) * fade(0.2))), 0.7, 0.3)


def waypoint():
    """A stone hums, and two soft notes rise from it."""
    hum = (tone(0.9, 196, 196) + 0.5 * tone(0.9, 294, 294)) * swell(0.9, 0.25)
    return room(mix((0, 0.5, hum), (0.02, 0.7, struck(0.7, 784, BELL, 7)), (0.18, 0.8, struck(0.9, 1174.7, BELL, 6))), 0.8, 0.3)


def find():
    """Three bright notes for a key, or for something that a quest wants."""
    return room(mix(*[(i * 0.07, 0.6 + 0.15 * i, struck(0.5, pitch, BELL, 7)) for i, pitch in enumerate((1174.66, 1479.98, 1760))]), 0.6, 0.25)


def lock_pick():
    pins = ((0, 0.5, 2300), (0.05, 0.6, 2500), (0.08, 0.5, 2200), (0.13, 1, 1500))
    return mix(*[(start, level, struck(0.06, pitch, METAL, 7)) for start, level, pitch in pins], (0.13, 0.6, struck(0.1, 420, WOOD, 6)))


def potion():
    return mix(*[(i * 0.13, 0.8, tone(0.09, 260 + 40 * i, 520 + 60 * i) * swell(0.09, 0.3, 1))
               for i in range(3)], (0.42, 0.4, struck(0.4, 1318, BELL, 7)))


EFFECTS = {
    "footstep_1": (lambda: footstep(118), -32),
    "footstep_2": (lambda: footstep(104), -32),
    "footstep_3": (lambda: footstep(128), -32),
    "chest": (chest, -19),
    "chest_coins": (chest_coins, -21),
    "door": (door, -22),
    "trap": (trap, -18),
    "potion": (potion, -18),
    "gate": (lambda: gate(0.6), -18),
    "gate_unlocked": (lambda: gate(0.17), -18),
    "portal": (portal, -18),
    "altar": (altar, -18),
    "teleport": (teleport, -18),
    "waypoint": (waypoint, -22),
    "find": (find, -20),
    "bell_toll": (bell_toll, -19),
    "lock_pick": (lock_pick, -25),
    "cast_line": (cast_line, -25),
    "splash": (splash, -18),
    "fish_appears": (fish_appears, -26),
}
