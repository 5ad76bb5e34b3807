"""Makes the effects. Names on the command line build only those.

An effect is a function that returns one mono sound. The table at the end of its file gives it a name and the loudness of its loudest moment
in LUFS: -18 is usual, -17 the most, and what is heard all the time or meets others in a fight stays lower. The music has about -23.
"""

import sys
from pathlib import Path

import numpy as np
from scipy import signal

import ambience
import effects_fight
import effects_interface
import effects_world
from audio import RATE, levelled, loudest, loudness, save, without_rumble
from synth import reseed

OUT = Path(__file__).resolve().parents[2] / "content" / "effects"
EFFECTS = effects_fight.EFFECTS | effects_world.EFFECTS | effects_interface.EFFECTS | ambience.EFFECTS
LOOPS = {"WheelRotate", *ambience.EFFECTS}

# These get two more takes, a slower and a faster one, which play in turns.
OFTEN_HEARD = ("sword_swing", "heavy_swing", "sword_hit", "bow", "bolt", "hurt", "foe_death", "bash", "thud", "bite")


def take(effect, speed):
    make, level = EFFECTS[effect]

    def resampled():
        sound = make()
        return signal.resample(sound, int(len(sound) / speed))
    return resampled, level


def build(name):
    make, level = EFFECTS[name]
    reseed(name)
    loops = name in LOOPS
    peak = 0.35 if name.startswith(OFTEN_HEARD) else 0.55  # of full scale, since up to eight meet in a fight
    sound = levelled(without_rumble(make(), loops), level, loudness if loops else loudest, peak)
    save(sound, OUT / f"{name}.ogg", 1 if name in ambience.EFFECTS else 5, loops)
    print(f"{name}: {len(sound) / RATE:.2f} s, {loudest(sound):.1f} LUFS, peak {np.abs(sound).max():.2f}")


EFFECTS |= {f"{effect}_{number}": take(effect, speed) for effect in OFTEN_HEARD for number, speed in ((2, 0.88), (3, 1.13))}

if __name__ == "__main__":
    for wanted in sys.argv[1:] or EFFECTS:
        build(wanted)
