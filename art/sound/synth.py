"""What effects are made of: noise, tones, struck bodies, the shapes of their loudness, and the mix of them."""

import numpy as np

from audio import RATE, band, low, seconds, times

rng = np.random.default_rng()

# Partials of things that are struck.
BELL = ((1, 1), (2.0, 0.5), (2.76, 0.35), (5.4, 0.18))
METAL = ((1, 1), (1.48, 0.8), (2.09, 0.7), (2.93, 0.5), (4.11, 0.4), (5.87, 0.3), (7.3, 0.2))
WOOD = ((1, 1), (2.57, 0.4), (4.9, 0.15))
# A hum an octave below the note, and the minor third that makes a tower's bell sound grave.
CHURCH_BELL = ((0.5, 0.55), (1, 0.7), (1.19, 0.8), (1.5, 0.25), (2, 1), (2.51, 0.3),
               (2.66, 0.25), (3.01, 0.55), (4.14, 0.35), (5.43, 0.2), (6.8, 0.1))


def reseed(name):
    """Each effect draws its own chance, so it comes out the same whatever is built before it."""
    rng.bit_generator.state = np.random.default_rng(sum(map(ord, name))).bit_generator.state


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


def bubbles(length, count, bottom=300, top=1100):
    layers = []
    for _ in range(count):
        pitch, size = bottom * (top / bottom) ** rng.random(), 0.04 + 0.06 * rng.random()
        layers.append((rng.random() * (length - size), 0.3 + 0.7 * rng.random(), tone(size, pitch, pitch * 1.8) * swell(size, 0.3, 1)))
    return mix(*layers)


def rustle(length, bottom, top, folds):
    """Paper or leather that is moved: soft bursts of noise."""
    return mix(*[(i * length / folds * (0.8 + 0.2 * rng.random()), 0.5 + 0.5 * rng.random(), band(noise(0.09), bottom, top) * swell(0.09, 0.3, 1.5))
               for i in range(folds)])


def growl(length, start, end, roughness):
    """A deep voice: a buzzing source through the resonances of a throat."""
    source = saw(length, start, end, 40) * (1 - 0.45 * (1 + tone(length, roughness, roughness * 0.8))) + 0.5 * noise(length)
    return band(source, 300, 650) + 0.7 * band(source, 850, 1300) + 0.3 * band(source, 2200, 3000) + 0.5 * low(source, 200)
