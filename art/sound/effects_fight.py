"""The sounds of weapons, spells, enemies and pets."""

import numpy as np

from audio import band, high, low, room, seconds
from effects_world import footstep
from synth import BELL, METAL, WOOD, bubbles, fade, growl, mix, noise, rng, saw, sparkle, struck, sweep, swell, tone


def sword_swing():
    """Like all sounds of a blow it is loudest after 0.05 s, when the blow lands."""
    return mix((0, 1, sweep(noise(0.3), 3000, 500, 0.45) * swell(0.3, 0.17)), (0.04, 0.12, struck(0.25, 2900, METAL, 6)))


def sword_hit():
    return room(mix((0, 0.8, struck(0.5, 830, METAL, 7)), (0, 0.9, band(noise(0.07), 1200, 7000) * fade(0.07, 0.001, 6)),
                    (0, 0.9, tone(0.14, 170, 60) * fade(0.14, 0.002, 4))), 0.3, 0.15)


def heavy_swing():
    return mix((0, 1, sweep(noise(0.42), 1000, 180, 0.5) * swell(0.42, 0.12)), (0, 0.4, low(saw(0.3, 82, 62, 8), 600) * swell(0.3, 0.17, 1)))


def thud():
    return room(mix((0, 1, tone(0.16, 190, 65) * fade(0.16, 0.002, 4)), (0, 0.7, struck(0.12, 310, WOOD, 6)),
                    (0, 0.7, band(noise(0.06), 700, 4200) * fade(0.06, 0.001, 6))), 0.25, 0.12)


def bite():
    snarl = band(saw(0.16, 150, 230, 16) * (1 + 0.7 * tone(0.16, 42)), 250, 2400) * swell(0.16, 0.3, 1)
    return mix((0, 0.6, snarl), (0, 0.35, sweep(noise(0.16), 2600, 900, 0.5) * swell(0.16, 0.3)), (0.045, 1, struck(0.07, 720, WOOD, 6)),
               (0.045, 0.5, high(noise(0.02), 2200) * fade(0.02, 0.0005, 5)))


def bolt():
    whistle = (tone(0.26, 1300, 380, 0.6) + 0.5 * tone(0.26, 1960, 570, 0.6)) * fade(0.26, 0.012, 4)
    return room(mix((0, 0.7, whistle), (0, 0.8, sweep(noise(0.3), 3400, 700, 0.4) * swell(0.3, 0.2)),
                    (0.02, 0.2, sparkle(0.12, 1800, 3600, 3))), 0.35, 0.15)


def dash():
    return mix((0, 1, sweep(noise(0.36), 1900, 420, 0.6) * swell(0.36, 0.25)), (0, 0.6, footstep(110)), (0.26, 0.5, footstep(96)))


def boss_alert():
    horns = sum(saw(1.3, pitch, pitch * 1.01, 12) for pitch in (73.4, 110, 155.6)) * swell(1.3, 0.25, 1)
    return room(mix((0, 1, tone(0.7, 95, 40) * fade(0.7, 0.003, 4)), (0, 0.4, low(noise(0.3), 900) * fade(0.3, 0.002, 5)),
                    (0.05, 0.9, low(horns, 1300))), 1.2, 0.3, 3000)


def boss_death():
    groan = low(saw(1.3, 147, 49, 12) * (1 + 0.4 * tone(1.3, 13, 6)), 1200) * fade(1.3, 0.02, 3)
    return room(mix((0, 0.8, groan), (0, 1, tone(0.8, 110, 34) * fade(0.8, 0.003, 4)),
                    (0, 0.6, sweep(noise(1.2), 2600, 180, 0.8) * fade(1.2, 0.005, 4)),
                    (0.45, 0.3, sparkle(0.8, 700, 3000, 12, 0.9))), 1.3, 0.3, 3500)


def bow():
    string = mix((0, 1, saw(0.3, 196, 180, 9) * fade(0.3, 0.001, 9)), (0, 0.5, band(noise(0.03), 800, 4000) * fade(0.03, 0.001, 5)))
    return mix((0, 0.9, low(string, 2600)), (0.02, 0.8, sweep(noise(0.32), 1700, 600, 0.35) * swell(0.32, 0.18)))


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
    notes = [(i * 0.085, 0.8, struck(0.9, pitch, BELL, 5)) for i, pitch in enumerate((587.33, 739.99, 880, 1174.66, 1479.98))]
    choir = sum(tone(1.1, pitch * detune) for pitch in (293.66, 440, 587.33) for detune in (0.996, 1, 1.004)) * swell(1.1, 0.4, 1.2)
    return room(mix(*notes, (0, 0.7, choir)), 1.1, 0.3)


def poison():
    return room(mix((0, 1, bubbles(0.8, 18, 220, 800)), (0, 0.45, band(noise(0.8), 2200, 5200) * swell(0.8, 0.2)),
                    (0, 0.5, saw(0.7, 98, 73, 6) * swell(0.7, 0.2, 1.2))), 0.5, 0.2)


def spell_invisibility():
    shimmer = sparkle(0.6, 900, 3200, 14, 0.8)[::-1]
    return room(mix((0, 0.7, shimmer), (0, 0.7, sweep(noise(0.95), 4200, 500, 0.3) * swell(0.95, 0.5, 1.5))), 0.9, 0.35)


def hurt():
    return mix((0, 1, tone(0.16, 210, 70) * fade(0.16, 0.002, 4)), (0, 0.7, band(noise(0.08), 400, 2600) * fade(0.08, 0.001, 5)),
               (0.03, 0.35, low(saw(0.2, 155, 105, 8), 1100) * swell(0.2, 0.2, 1)))


def death():
    fall = [(i * 0.16, 0.8, low(saw(0.5, pitch, pitch * 0.94, 8), 1500) * fade(0.5, 0.01, 4)) for i, pitch in enumerate((293.7, 261.6, 220, 146.8))]
    return room(mix(*fall, (0.48, 0.9, tone(0.9, 90, 36) * fade(0.9, 0.004, 4)),
                    (0.48, 0.25, low(noise(0.6), 700) * fade(0.6, 0.004, 5))), 1.0, 0.3, 3000)


def foe_death():
    return mix((0, 0.8, sweep(noise(0.4), 1800, 300, 0.7) * fade(0.4, 0.01, 5)), (0, 0.7, tone(0.3, 420, 95) * fade(0.3, 0.003, 4)),
               (0.1, 0.3, bubbles(0.3, 6, 500, 1400)))


def alert():
    return room(mix((0, 0.9, low(saw(0.12, 392, parts=10), 3000) * fade(0.12, 0.004, 3)),
                    (0.1, 1, low(saw(0.35, 554, parts=10), 3200) * fade(0.35, 0.004, 4))), 0.4, 0.2)


def bash():
    return room(mix((0, 1, tone(0.22, 150, 45) * fade(0.22, 0.002, 4)), (0, 0.7, band(noise(0.1), 250, 1800) * fade(0.1, 0.001, 5)),
                    (0.01, 0.5, struck(0.25, 260, WOOD, 6))), 0.4, 0.2, 2500)


def summon():
    return room(mix((0, 0.7, sweep(noise(0.6), 400, 4500, 0.4) * swell(0.6, 0.8)), (0.1, 0.5, tone(0.5, 220, 880) * swell(0.5, 0.8)),
                    (0.5, 0.9, sparkle(0.3, 1046, 3140, 9, 0.9))), 0.9, 0.3)


def pet_tiger():
    return room(growl(0.85, 88, 62, 27) * swell(0.85, 0.25, 1.1), 0.4, 0.15, 3000)


def pet_dragon():
    return room(mix((0, 1, growl(1.0, 74, 46, 21) * swell(1.0, 0.25, 1)),
                    (0.35, 0.5, sweep(noise(0.8), 500, 1800, 0.8) * swell(0.8, 0.3, 1.3))), 0.8, 0.25, 2500)


def pet_phoenix():
    calls = [(0, 0.8, tone(0.16, 1700, 2700) * swell(0.16, 0.4, 1)),
             (0.17, 1, tone(0.42, 3000, 1500, 1.6) * (0.8 + 0.2 * tone(0.42, 34)) * swell(0.42, 0.2, 1.1)),
             (0.17, 0.25, tone(0.42, 6000, 3000, 1.6) * swell(0.42, 0.2, 1.4))]
    return room(mix(*calls), 1.0, 0.35, 7000)


EFFECTS = {
    "sword_swing": (sword_swing, -24),
    "sword_hit": (sword_hit, -22),
    "bow": (bow, -22),
    "hurt": (hurt, -22),
    "death": (death, -17),
    "foe_death": (foe_death, -22),
    "alert": (alert, -18),
    "heavy_swing": (heavy_swing, -23),
    "thud": (thud, -23),
    "bite": (bite, -26),
    "bolt": (bolt, -23),
    "dash": (dash, -24),
    "boss_alert": (boss_alert, -17),
    "boss_death": (boss_death, -17),
    "spell_fire": (spell_fire, -19),
    "spell_lightning": (spell_lightning, -18),
    "spell_heal": (spell_heal, -18),
    "spell_invisibility": (spell_invisibility, -18),
    "poison": (poison, -19),
    "bash": (bash, -20),
    "summon": (summon, -18),
    "pet_tiger": (pet_tiger, -18),
    "pet_dragon": (pet_dragon, -18),
    "pet_phoenix": (pet_phoenix, -19),
}
