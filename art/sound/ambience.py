"""The air of each place, as long and quiet loops."""

import numpy as np

from audio import band, room, seconds
from synth import bubbles, mix, noise, rng, swell, tone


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
            for pitch, pace in ((3900, 0.62), (4350, 0.81), (3600, 1.13))
            for start in np.arange(0, length, pace) if np.sin(start * 0.5 / pace + pitch) > -0.1]


def town_evening():
    return endless(24, wind(25, 150, 700), crickets(24, 0.09))


def forest_night():
    owl = room(mix(*[(start, 1, tone(long, 410, 370) * swell(long, 0.3, 1))
                   for start, long in ((0, 0.3), (0.55, 0.16), (0.78, 0.5))]), 1.4, 0.6, 1500)
    return endless(32, wind(33, 200, 1100) + 0.15 * wind(33, 2000, 5000), [*crickets(32, 0.05), (11, 0.2, owl)])


def crypt_draught():
    drips = [(start + rng.random(), 0.1 + 0.2 * rng.random(), room(bubbles(0.12, 1, 800, 1500), 1.8, 0.7, 3500))
             for start in (1, 5, 6.5, 12, 17, 19, 25)]
    return endless(28, wind(29, 70, 320), drips)


def river():
    return endless(12, wind(13, 400, 2400), [(start, 0.13, bubbles(1.5, 26, 350, 1300)) for start in range(12)])


EFFECTS = {
    "town_evening": (town_evening, -37),
    "forest_night": (forest_night, -36),
    "crypt_draught": (crypt_draught, -36),
    "river": (river, -30),
}
