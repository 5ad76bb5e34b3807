"""Plays the loops and the short jingles. Names on the command line build only those."""

import sys
from pathlib import Path

from audio import levelled, loudest, loudness, save, without_rumble
from score import Song

ROOT = Path(__file__).resolve().parents[2] / "content"
MUSIC_LEVEL, JINGLE_LEVEL = -18, -14  # all of a piece, and the loudest moment of a jingle

# General MIDI programs.
HARPSICHORD, CELESTA, MUSIC_BOX, MARIMBA, BELLS, GUITAR, VIOLIN, CELLO, TREMOLO, PIZZICATO, HARP, TIMPANI = (6, 8, 10, 12, 14, 24, 40, 42, 44,
        45, 46, 47)
STRINGS, SLOW_STRINGS, CHOIR, OOHS, TRUMPET, HORN, BRASS, OBOE, CLARINET, FLUTE, RECORDER, PAD, TAIKO = (48, 49, 52, 53, 56, 60, 61, 68, 71,
        73, 74, 89, 116)


def intro():
    """Calm and wide: harp, strings and a flute that hands over to violins."""
    song = Song(tempo=76, length=96)
    first, second = "D A/C# Bm G D/F# Em7 Asus4 A", "D A/C# Bm F#m G D/F# A7 D"
    third = "Bm G D A Em G Gm A7"
    harp = song.part(HARP, -30, 44, 80)
    strings = song.part(SLOW_STRINGS, -33, 74, 80)
    bass = song.part(CELLO, -32, 60, 60)
    flute = song.part(FLUTE, -25, 70, 85)
    violins = song.part(STRINGS, -27, 54, 80)
    horn = song.part(HORN, -32, 84, 85)
    bells = song.part(CELESTA, -32, 88, 90)
    choir = song.part(OOHS, -33, 64, 90)

    up_down = (0, 2, 3, 4, 5, 4, 3, 2)
    for start, chords in ((0, first), (32, second), (64, third)):
        harp.arpeggio(start, chords, up_down, octave=3, force=58)
        strings.pad(start, chords, octave=3, force=48)
    bass.play(0, "D2:4 C#2:4 B1:4 G2:4 F#2:4 E2:4 A2:4 A1:4  D2:4 C#2:4 B1:4 F#2:4 G2:4 F#2:4 E2:2 A2:2 D2:4  B1:4 G2:4 D2:4 A2:4 E2:4 G2:4 "
              "G2:4 A1:4", 58)
    flute.play(0, "F#5:2 E5 D5 | E5:3 A4 | D5:2 C#5 B4 | B4:3 D5 | A5:2 G5 F#5 | G5:1.5 F#5:.5 E5:2 | D5:2 E5 D5 | C#5:3 -", 74)
    violins.play(32, "F#5:2 E5 D5 | E5:2 A5:2 | B5:2 A5 F#5 | A5:3 F#5 | G5:1.5 A5:.5 B5 D6 | A5:3 F#5 | G5 F#5 E5 C#5 | D5:4", 66)
    bells.play(32, "-:2 A5 D6 | -:2 C#6 E6 | -:2 F#6 D6 | -:2 C#6 A5 | -:2 D6 B5 | -:2 A5 D6 | -:4 | -:2 D6:.5 F#6:.5 A6", 58)
    horn.play(32, "D4:4 C#4:4 D4:4 C#4:4 B3:4 D4:4 E4:2 C#4:2 A3:4", 54)
    flute.play(64, "D5:1.5 E5:.5 F#5:2 | G5:1.5 F#5:.5 D5:2 | F#5:1.5 G5:.5 A5:2 | E5:3 A4 | B5:2 A5 G5 | B5 A5 G5 D5 | Bb5:2 A5 G5 | A5:2 G5 E5", 76)
    violins.play(80, "G4:4 B4:4 Bb4:4 C#5:4", 52)
    choir.pad(64, third, octave=4, force=46)
    return song


def city():
    """A light jig of eight-bar strains, passed between recorder, fiddle and clarinet."""
    bar = 3
    strains = 7
    song = Song(tempo=150, length=8 * bar * strains)
    market, lane, evening = "G C G D G C D G", "Em C G D Em F C D", "C G Am Em F C Dm D"
    tune = ("D5:.5 G5:.5 A5:.5 B5 G5:.5 | E5 G5:.5 E5 C5:.5 | D5:.5 E5:.5 G5:.5 B5 A5:.5 | A5:1.5 F#5 A5:.5 | B5 A5:.5 G5:.5 A5:.5 B5:.5 | "
            "C6 B5:.5 A5:.5 G5:.5 E5:.5 | A5:.5 G5:.5 E5:.5 F#5:.5 E5:.5 D5:.5 | G5:2.5 -:.5")
    below = ("B4:.5 D5:.5 F#5:.5 G5 D5:.5 | C5 E5:.5 C5 G4:.5 | B4:.5 C5:.5 D5:.5 G5 F#5:.5 | F#5:1.5 D5 F#5:.5 | G5 F#5:.5 D5:.5 F#5:.5 G5:.5 | "
             "E5 G5:.5 E5:.5 E5:.5 C5:.5 | F#5:.5 E5:.5 C5:.5 D5:.5 C5:.5 A4:.5 | B4:2.5 -:.5")
    turn = ("B5:1.5 G5 E5:.5 | G5:.5 A5:.5 G5:.5 E5:1.5 | D5:.5 G5:.5 B5:.5 D6 B5:.5 | A5:2.5 B5:.5 | G5 B5:.5 E6 D6:.5 | C6 A5:.5 F5 A5:.5 | "
            "G5:.5 A5:.5 G5:.5 E5:.5 D5:.5 C5:.5 | D5 E5:.5 F#5 A5:.5")
    rest = "E5:2 G5 | D5:2 B4 | C5:1.5 D5:.5 E5 | B4:3 | A4:1.5 C5:.5 F5 | E5:2 C5 | D5:1.5 E5:.5 F5 | F#5:2 A5"

    recorder, fiddle, clarinet = song.part(RECORDER, -25, 78, 55), song.part(VIOLIN, -26, 46, 60), song.part(CLARINET, -26, 70, 65)
    guitar, harp, bass = song.part(GUITAR, -29, 40, 45), song.part(HARP, -30, 88, 65), song.part(PIZZICATO, -29, 62, 45)
    strings, drums = song.part(SLOW_STRINGS, -34, 64, 75), song.part(0, -32, 64, 45, drums=True)

    order = [market, lane, market, evening, lane, market, evening]
    for index, chords in enumerate(order):
        start = index * 8 * bar
        calm = chords is evening
        for number, name in enumerate(chords.split()):
            at = start + number * bar
            root = name.rstrip("m")
            bass.play(at, f"{root}2:1.5 {root}2:1.5" if calm else f"{root}2:1.5 {root}3 {root}2:.5", 74)
        if calm:
            harp.arpeggio(start, chords, (0, 1, 2, 3, 4, 3), octave=3, force=64)
            strings.pad(start, chords, beats=bar, octave=3, force=52)
        else:
            guitar.arpeggio(start, chords, (0, 2, 3, 1, 2, 4), octave=3, force=66, hold=1.1)
            drums.beat(start, 8, bar, [(0, 64, 72), (0.5, 70, 40), (1, 63, 46), (1.5, 64, 58), (2, 63, 52), (2.5, 70, 42)]
                       + ([(1.5, 54, 46)] if index else []))
        if index in (2, 4, 5):
            strings.pad(start, chords, beats=bar, octave=3, force=44)
    strain = 8 * bar
    recorder.play(0, tune, 82)
    clarinet.play(strain, turn, 80, shift=-12)
    fiddle.play(2 * strain, tune, 76)
    recorder.play(2 * strain, below, 62)
    clarinet.play(3 * strain, rest, 76)
    fiddle.play(4 * strain, turn, 78)
    harp.arpeggio(4 * strain, lane, (0, 2, 3), step=1, octave=4, force=52, hold=0.9)
    recorder.play(5 * strain, tune, 84)
    fiddle.play(5 * strain, below, 70)
    clarinet.play(5 * strain, below, 56, shift=-12)
    fiddle.play(6 * strain, rest, 72)
    return song


def lamplight():
    """The town's other piece, for an evening stroll: a tune for clarinet and fiddle that has nowhere to be."""
    bar, strain = 4, 32
    song = Song(tempo=112, length=6 * strain)
    square, alley, well, dance = "D G D A Bm G A D", "Bm F#m G D Em Bm G A", "G D Em Bm C G A A", "D D G A D Bm G A"
    tune = ("A4 D5:.5 E5:.5 F#5 D5 | G5 F#5:.5 E5:.5 D5 B4 | A4 D5:.5 E5:.5 F#5 A5 | E5:3 - | F#5 E5:.5 D5:.5 B4 D5 | B4 D5:.5 E5:.5 G5 F#5 | "
            "E5 C#5:.5 D5:.5 E5 C#5 | D5:3 -")
    below = ("F#4 A4:.5 C#5:.5 D5 A4 | B4 A4:.5 G4:.5 B4 G4 | F#4 A4:.5 C#5:.5 D5 F#5 | C#5:3 - | D5 C#5:.5 B4:.5 F#4 B4 | G4 B4:.5 C#5:.5 B4 A4 | "
             "C#5 A4:.5 B4:.5 C#5 A4 | F#4:3 -")
    turn = ("B5:1.5 A5:.5 F#5:2 | A5:1.5 F#5:.5 C#5:2 | D5 E5:.5 G5:.5 B5 G5 | A5:1.5 G5:.5 F#5:2 | G5:1.5 F#5:.5 E5:2 | F#5:1.5 E5:.5 D5:2 | "
            "B4 D5 G5 B5 | A5:2 E5:2")
    rest = "B4:2 D5:2 | A4:2 F#4 A4 | G4:1.5 A4:.5 B4 E5 | D5:3 - | E5:1.5 D5:.5 C5 E5 | D5:2 B4:2 | C#5:1.5 D5:.5 E5 C#5 | E5:2 C#5 B4"
    reel = ("D5:.5 F#5:.5 A5:.5 F#5:.5 D6 A5 | F#5:.5 A5:.5 F#5:.5 E5:.5 D5:2 | B4:.5 D5:.5 G5:.5 D5:.5 B5 G5 | E5:.5 G5:.5 E5:.5 C#5:.5 A4:2 | "
            "D5:.5 F#5:.5 A5:.5 F#5:.5 D6 A5 | B5:.5 A5:.5 F#5:.5 D5:.5 B4:2 | G5:.5 F#5:.5 E5:.5 D5:.5 B4 D5 | C#5:.5 D5:.5 E5:.5 C#5:.5 A4:2")

    clarinet, fiddle, recorder = song.part(CLARINET, -25, 70, 65), song.part(VIOLIN, -26, 46, 60), song.part(RECORDER, -26, 78, 60)
    guitar, harp, bass = song.part(GUITAR, -29, 40, 45), song.part(HARP, -30, 88, 65), song.part(PIZZICATO, -29, 62, 45)
    strings, drums = song.part(SLOW_STRINGS, -34, 64, 75), song.part(0, -34, 64, 45, drums=True)

    for index, chords in enumerate((square, alley, square, well, dance, alley)):
        start = index * strain
        bass.arpeggio(start, chords, (0, -1, 2, -1), step=1, octave=2, force=68, hold=0.8)
        if chords is well:
            harp.arpeggio(start, chords, (0, 2, 3, 4, 5, 4, 3, 2), octave=3, force=60)
        else:
            guitar.arpeggio(start, chords, (-1, 2, 3, 2, -1, 3, 4, 3), octave=3, force=62, hold=1.1)
            drums.beat(start, 8, bar, [(0, 64, 62), (1, 63, 44), (1.5, 70, 36), (2, 64, 52), (3, 63, 46), (3.5, 70, 38)])
        if index > 1:
            strings.pad(start, chords, octave=3, force=46)
    clarinet.play(0, tune, 78)
    recorder.play(strain, turn, 76)
    fiddle.play(2 * strain, tune, 76)
    clarinet.play(2 * strain, below, 60)
    clarinet.play(3 * strain, rest, 74)
    fiddle.play(4 * strain, reel, 78)
    harp.arpeggio(4 * strain, dance, (0, 2), step=2, octave=4, force=50, hold=0.9)
    fiddle.play(5 * strain, turn, 74)
    clarinet.play(5 * strain, "F#5:2 D5:2 | C#5:2 A4:2 | B4:2 D5:2 | F#5:2 D5:2 | E5:2 B4:2 | D5:2 B4:2 | G4:2 D5:2 | C#5:2 A4:2", 56)
    return song


def dungeon():
    """Slow and hollow: low strings, a far choir and a music box that never quite resolves."""
    song = Song(tempo=66, length=80)
    chords = "Dm Dm Bb Dm Gm Dm Eb A Dm Bb Gm A Dm Eb Gm Bb Dm Gm A A"
    low, pad, choir = song.part(CELLO, -28, 56, 80), song.part(PAD, -31, 64, 90), song.part(OOHS, -29, 74, 110)
    box, harp, cello = song.part(MUSIC_BOX, -28, 84, 115), song.part(HARP, -31, 40, 100), song.part(CELLO, -28, 50, 90)
    tremolo, drum = song.part(TREMOLO, -32, 80, 95), song.part(TIMPANI, -32, 60, 100)

    pad.pad(0, chords, octave=2, force=54)
    low.play(0, "D2:8 Bb1:4 D2:4 G2:4 D2:4 Eb2:4 A1:4 D2:4 Bb1:4 G2:4 A1:4 D2:4 Eb2:4 G2:4 Bb1:4 D2:4 G2:4 A1:8", 56)
    box.play(0, "-:2 D5 F5 | E5:3 - | -:2 D5 F5 | A5:3 - | -:2 Bb5 A5 | F5:3 - | -:2 G5 Eb5 | C#5:3 -", 58)
    harp.arpeggio(16, "Gm Dm Eb A Dm Bb Gm A", (0, 2, 3, 4, -1, -1, -1, -1), octave=3, force=54, hold=3)
    cello.play(32, "D4:3 E4 | F4:2 D4:2 | Bb3:3 C4 | C#4:4 | D4:2 A4:2 | G4:3 Eb4 | D4:2 Bb3:2 | F4:3 -", 66)
    choir.play(48, "A4:4 G4:4 Bb4:4 F4:4 A4:4 Bb4:4 A4:4 C#5:4", 60)
    tremolo.play(64, "A4+D5:4 Bb4+D5:4 A4+C#5:4 A4+E5:4", 48)
    box.play(64, "-:2 F5 D5 | -:2 G5 D5 | -:1 E5 C#5 A4 | -:2 E5 -", 54)
    for start in (0, 16, 32, 48, 64, 76):
        drum.play(start, "D2:1.5 D2:2" if start < 76 else "A2 A2 A2:.5 A2:.5 A2", 50)
    return song


def guests():
    """The crypt's other piece: a minuet for guests who have waited three hundred years, on a music box and a harpsichord, and a bell far below."""
    bar, strain = 3, 24
    song = Song(tempo=76, length=6 * strain)
    hall, door, below = "Dm Gm Dm A Dm Bb Gm A", "F C Gm Dm Bb F Eb A", "Dm Dm Eb Eb Dm Gm A A"
    minuet = "D5 F5:.5 E5:.5 D5 | Bb4 G4 - | A4 D5:.5 E5:.5 F5 | E5:2 - | A5 F5:.5 E5:.5 D5 | F5 D5 Bb4 | G4 A4 Bb4 | A4:2 -"
    longing = "A3:2 C4 | G3:2 C4 | Bb3:2 D4 | A3:3 | D4:2 F4 | C4:2 A3 | G3 Bb3 Eb4 | C#4:2 E4"
    steps = "F4:2 A3 | G3:3 | F4:2 D4 | C#4:3 | D4:2 F4 | D4:2 F3 | Bb3:2 D4 | C#4:3"

    box, harpsichord, harp = song.part(MUSIC_BOX, -28, 84, 115), song.part(HARPSICHORD, -30, 46, 105), song.part(HARP, -32, 40, 100)
    low, cello, clarinet = song.part(CELLO, -30, 56, 80), song.part(CELLO, -27, 50, 90), song.part(CLARINET, -28, 74, 105)
    pad, choir, bell = song.part(PAD, -32, 64, 90), song.part(OOHS, -30, 74, 110), song.part(BELLS, -30, 60, 120)

    for index, chords in enumerate((hall, door, below, hall, door, below)):
        start = index * strain
        pad.pad(start, chords, beats=bar, octave=2, force=50)
        for number, name in enumerate(chords.split()):
            low.play(start + number * bar, f"{name.rstrip('m')}2:3", 54)
        if chords is not below:
            harp.arpeggio(start, chords, (-1, 2, 3), step=1, octave=3, force=50, hold=1.5)
    box.play(0, minuet, 60)
    cello.play(strain, longing, 66)
    harpsichord.play(3 * strain, minuet, 64)
    cello.play(3 * strain, steps, 56)
    clarinet.play(4 * strain, longing, 62, shift=12)
    choir.pad(4 * strain, door, beats=bar, octave=4, force=50)
    for start, player, answer in ((2 * strain, harpsichord, "-:6 | G4 Bb4 Eb5 | -:3 | -:3 | D5 Bb4 G4 | C#5:2 - | -:3"),
                                  (5 * strain, box, "-:6 | G5 Eb5 Bb4 | -:3 | -:3 | Bb4 D5 G5 | E5:2 - | -:3")):
        bell.play(start, "D4:6 Eb4:6 D4:6 A3:6", 58)
        choir.play(start, "A4:6 Bb4:6 A4:3 Bb4:3 A4:3 C#5:3", 56)
        player.play(start, answer, 54)
    return song


def forest():
    """A waltz in the woods at dusk: plucked strings, an oboe that wonders, and a music box that somebody left there."""
    bar = 3
    song = Song(tempo=100, length=8 * bar * 6)
    path, clearing, deep, dusk = "Am Am D D Am G Em Em", "C G D Am C G Em Am", "F C G Am F C Em Em", "F G Am D F C Em Em"
    wonder = "E5:1.5 D5:.5 C5 | A4:2 B4 | D5:2 F#5 | E5 D5 A4 | C5:1.5 D5:.5 E5 | D5:2 B4 | G4 A4 B4 | E5:2 -"
    light = "G5:1.5 E5:.5 G5 | D5:2 B4:.5 D5:.5 | F#5:1.5 E5:.5 D5 | E5:2 - | G5 A5 G5 | B5:1.5 A5:.5 G5 | G5 E5 D5 | E5:3"
    shade = "A4:2 C5 | G4:2 E4 | B4:2 D5 | C5:2 A4 | F4 A4 C5 | E5:2 C5 | B4 G4 B4 | E4:2 -"
    home = "C6:1.5 A5:.5 F5 | B5:1.5 G5:.5 D5 | A5:1.5 E5:.5 C5 | F#5:2 A4 | A5 G5 F5 | E5:2 G5 | B5 G5 E5 | B4:2 -"

    harp, bass, strings = song.part(HARP, -29, 44, 85), song.part(PIZZICATO, -29, 62, 70), song.part(SLOW_STRINGS, -33, 74, 95)
    oboe, flute, clarinet = song.part(OBOE, -26, 56, 90), song.part(FLUTE, -26, 74, 90), song.part(CLARINET, -27, 60, 90)
    box, choir, drum = song.part(MUSIC_BOX, -31, 88, 105), song.part(OOHS, -33, 64, 110), song.part(TAIKO, -35, 60, 90)

    strain = 8 * bar
    for index, chords in enumerate((path, clearing, deep, path, clearing, dusk)):
        start = index * strain
        harp.arpeggio(start, chords, (0, 2, 3, 4, 3, 2) if chords is not deep else (0, 2, 4, -1, 3, -1), octave=3, force=58)
        for number, name in enumerate(chords.split()):
            root = name.rstrip("m")
            bass.play(start + number * bar, f"{root}2 - {root}3:.5 -:.5", 66)
        if index:
            strings.pad(start, chords, beats=bar, octave=3, force=46)
            drum.beat(start, 8, bar, [(0, 45, 52), (2, 45, 34)])
    oboe.play(0, wonder, 72)
    flute.play(strain, light, 76)
    oboe.play(strain, "E5:3 B4:3 A4:3 C5:3 E5:3 D5:3 B4:3 C5:3", 54)
    clarinet.play(2 * strain, shade, 72)
    choir.pad(2 * strain, deep, beats=bar, octave=4, force=52)
    box.play(2 * strain, "-:1.5 F5:.5 A5 | -:3 | -:1.5 D5:.5 G5 | -:3 | -:1.5 A5:.5 C6 | -:3 | -:1.5 B5:.5 G5 | -:3", 54)
    flute.play(3 * strain, wonder, 70)
    clarinet.play(3 * strain, "C5:3 C5:2 D5 A4:3 F#4:3 A4:3 G4:3 G4:3 G4:3", 52)
    oboe.play(4 * strain, light, 74)
    box.play(4 * strain, "-:2 E6 | -:2 D6 | -:2 A5 | -:2 E6 | -:2 C6 | -:2 D6 | -:2 B5 | -:3", 50)
    flute.play(5 * strain, home, 70)
    clarinet.play(5 * strain, "F4:3 G4:3 E4:3 F#4:3 F4:3 G4:3 G4:3 E4:3", 54)
    choir.pad(5 * strain, dusk, beats=bar, octave=4, force=46)
    return song


def avatar_selection():
    """Trying on clothes before a mirror: bouncing strings, a cheeky clarinet and little bells."""
    bar = 4
    song = Song(tempo=118, length=8 * bar * 4)
    first, second = "F Dm Gm C F Bb C7 F", "Bb F Gm C Bb F G C"
    tune = ("A4:.5 C5:.5 F5 E5:.5 F5:.5 C5 | D5:.5 F5:.5 A5 G5:.5 F5:.5 D5 | G4:.5 Bb4:.5 D5 C5:.5 D5:.5 Bb4 | C5:1.5 D5:.5 E5 -"
            "| A4:.5 C5:.5 F5 E5:.5 F5:.5 C5 | D5:.5 F5:.5 Bb5 A5:.5 G5:.5 F5 | E5:.5 G5:.5 Bb5 A5:.5 G5:.5 E5 | F5:2 - -")
    turn = ("D6 C6:.5 Bb5:.5 F5:2 | C6 A5:.5 F5:.5 C5:2 | Bb5 A5:.5 G5:.5 D5:2 | E5 F5:.5 G5:.5 C6:2"
            "| D6:1.5 Eb6:.5 D6 Bb5 | C6:1.5 D6:.5 C6 A5 | B5:1.5 C6:.5 D6 B5 | C6:2 G5 E5")
    below = "A4:2 C5:2 | A4:2 D5:2 | Bb4:2 G4:2 | G4:2 C5:2 | A4:2 C5:2 | Bb4:2 D5:2 | C5:2 Bb4:2 | A4:2 - -"

    bass, plucked, marimba = song.part(PIZZICATO, -29, 62, 50), song.part(PIZZICATO, -30, 42, 55), song.part(MARIMBA, -32, 84, 55)
    clarinet, flute, violins = song.part(CLARINET, -25, 68, 65), song.part(FLUTE, -26, 54, 70), song.part(STRINGS, -29, 50, 70)
    bells, strings, shaker = song.part(CELESTA, -30, 86, 75), song.part(SLOW_STRINGS, -33, 74, 80), song.part(0, -35, 64, 45, drums=True)

    strain = 8 * bar
    for index, chords in enumerate((first, first, second, first)):
        start = index * strain
        plucked.arpeggio(start, chords, (-1, 2, -1, 3, -1, 2, -1, 4), octave=3, force=62, hold=0.7)
        for number, name in enumerate(chords.split()):
            root = name.rstrip("m7")
            bass.play(start + number * bar, f"{root}2 - {root}3 -", 72)
        if index:
            marimba.arpeggio(start, chords, (0, -1, 2, 1, -1, 2, 3, -1), octave=4, force=52, hold=0.8)
            shaker.beat(start, 8, bar, [(0.5, 70, 44), (1, 70, 58), (1.5, 70, 40), (2.5, 70, 44), (3, 70, 58), (3.5, 70, 40)])
    clarinet.play(0, tune, 78)
    flute.play(strain, tune, 74)
    clarinet.play(strain, below, 58)
    flute.play(2 * strain, turn, 76)
    strings.pad(2 * strain, second, octave=3, force=48)
    bells.play(2 * strain, "-:3 F6 | -:3 C6 | -:3 D6 | -:3 G6 | -:3 F6 | -:3 C6 | -:3 D6 | -:2 G6:.5 E6:.5 C6", 58)
    clarinet.play(3 * strain, tune, 80)
    bells.play(3 * strain, tune, 50, shift=12)
    violins.play(3 * strain, below, 58)
    strings.pad(3 * strain, first, octave=3, force=44)
    return song


def boss():
    """Fast strings in eighths, big drums, and brass that rises over them."""
    song = Song(tempo=152, length=160)
    charge, climb, gather = "Dm Dm Bb C Dm Dm Gm A", "Bb C Dm F Gm Dm Eb A", "Dm Bb F C Dm Bb Gm A"
    violins, cellos, basses = song.part(STRINGS, -27, 44, 50), song.part(STRINGS, -27, 78, 50), song.part(CELLO, -30, 64, 45)
    brass, horn, trumpet = song.part(BRASS, -28, 70, 70), song.part(HORN, -25, 54, 75), song.part(TRUMPET, -28, 76, 75)
    choir, taiko, timpani = song.part(CHOIR, -30, 64, 90), song.part(TAIKO, -27, 64, 60), song.part(TIMPANI, -32, 58, 60)
    drums = song.part(0, -32, 64, 50, drums=True)
    call = ("D4:1.5 E4:.5 F4 A4 | G4:1.5 F4:.5 E4 D4 | F4:1.5 G4:.5 A4 Bb4 | C5:3 Bb4:.5 A4:.5 | A4:2 D5:2 | C5 Bb4 A4:2 | Bb4:1.5 A4:.5 G4 Bb4 | "
            "A4:2 C#5:2")
    answer = "D5:3 F5 | E5:3 G5 | F5:2 E5 D5 | C5:3 F5 | G5:2 F5 D5 | F5:2 E5 D5 | Eb5:2 G5 Bb5 | A5:2 G5 E5"

    sections = [charge, charge, climb, gather, climb]
    for index, chords in enumerate(sections):
        start, quiet = index * 32, index == 3
        cellos.arpeggio(start, chords, (0, 0, 2, 0, 3, 0, 2, 1), octave=3, force=74 if not quiet else 58, hold=0.55)
        for number, name in enumerate(chords.split()):
            root = name.rstrip("m")
            basses.play(start + number * 4, f"{root}2:1.5 {root}2:1.5 {root}2:1" if not quiet else f"{root}2:4", 84 if not quiet else 64, hold=0.8)
        if quiet:
            taiko.beat(start, 8, 4, [(0, 45, 84), (2.5, 45, 60)])
            choir.pad(start, chords, octave=4, force=70)
        else:
            taiko.beat(start, 8, 4, [(0, 45, 110), (1.5, 45, 88), (2, 50, 74), (3, 45, 100), (3.5, 50, 80)])
            drums.beat(start, 8, 4, [(0, 36, 84), (1, 42, 40), (2, 38, 58), (3, 42, 44), (3.5, 38, 40)])
            drums.beat(start, 1, 4, [(0, 49, 74)])
        timpani.play(start + 28, "A2:.5 A2:.5 A2:.5 A2:.5 A2:.5 A2:.5 A2:.5 A2:.5", 78)
    violins.arpeggio(0, charge, (6, -1, 5, -1, 4, -1, 5, -1), octave=3, force=60, hold=0.7)
    horn.play(32, call, 88)
    brass.play(32, call, 66, shift=-12)
    violins.play(64, answer, 84)
    choir.pad(64, climb, octave=4, force=66)
    horn.play(96, "D4:4 F4:4 A4:4 G4:4 A4:4 Bb4:4 D5:4 C#5:4", 72)
    violins.play(128, answer, 88)
    trumpet.play(128, answer, 74)
    brass.pad(128, climb, octave=3, force=62)
    choir.pad(128, climb, octave=4, force=68)
    return song


def level_up():
    song = Song(tempo=120, length=4)
    song.part(HARP, -24, 50, 80).play(0, "D4:.125 F#4:.125 A4:.125 D5:.125 F#5:.125 A5:.125 D6:.25", 80, hold=6)
    song.part(BRASS, -22, 64, 70).play(0.75, "A3+D4+F#4:.5 A3+D4+F#4:.25 D4+F#4+A4:2", 86)
    song.part(BELLS, -29, 80, 90).play(1.5, "D5+A5:2", 70)
    song.part(CELESTA, -26, 84, 80).play(1.5, "D6:.25 F#6:.25 A6:.25 D7:1", 74)
    return song


def victory():
    song = Song(tempo=126, length=9)
    song.part(TRUMPET, -22, 56, 70).play(0, "A4:.33 A4:.33 A4:.34 D5:1.5 C5:.5 Bb4 C5 D5:4", 88)
    song.part(HORN, -24, 74, 75).play(0, "F4:.33 F4:.33 F4:.34 A4:1.5 A4:.5 F4 G4 A4:4", 84)
    song.part(STRINGS, -26, 64, 75).play(0, "D3+A3:1 D3+F4+A4:2 Bb2+F4 C3+G4 D3+A3+D4+F#4:4", 78)
    song.part(TIMPANI, -28, 60, 70).play(0, "D2 D2:1.5 D2:.5 Bb2 C3 D2:.25 D2:.25 D2:.25 D2:.25 D2:2", 88)
    song.part(0, -32, 64, 70, drums=True).beat(5, 1, 4, [(0, 49, 84)])
    return song


def defeat():
    song = Song(tempo=72, length=6)
    song.part(CELLO, -22, 56, 85).play(0, "D4 C4 Bb3 A3:3", 76)
    song.part(SLOW_STRINGS, -26, 70, 90).play(0, "D3+F3+A3 C3+Eb3+G3 Bb2+D3+G3 D2+A2+D3+F3:3", 66)
    song.part(TIMPANI, -28, 60, 90).play(3, "D2:3", 70)
    return song


def quest_done():
    song = Song(tempo=132, length=4)
    song.part(FLUTE, -23, 70, 70).play(0, "D5:.5 F#5:.5 A5:.5 B5:.25 A5:.25 D6:1.5", 80)
    song.part(PIZZICATO, -24, 50, 60).play(0, "D3+F#3:.5 A3:.5 G3+B3:.5 A3+C#4:.5 D3+F#3+A3+D4:1", 92)
    song.part(CELESTA, -28, 84, 80).play(2, "D5+F#5+A5:1.5", 70)
    return song


def fish_caught():
    song = Song(tempo=140, length=2.5)
    song.part(MARIMBA, -23, 54, 60).play(0, "D5:.25 F#5:.25 A5:.25 D6:.75", 92)
    song.part(RECORDER, -25, 74, 65).play(0.5, "A5:.25 D6:1", 78)
    return song


# The game's code looks these up by name. Those that differ only in a number at the end are played in turns.
MUSIC = {"Music_City_1": lamplight, "Music_City_2": city, "Music_Forest": forest, "Music_Dungeon_1": guests, "Music_Dungeon_2": dungeon,
         "Music_Dungeon_Boss": boss, "Music_Intro": intro, "Music_AvatarSelection": avatar_selection}
JINGLES = {"level_up": level_up, "victory": victory, "defeat": defeat, "quest_done": quest_done, "fish_caught": fish_caught}

if __name__ == "__main__":
    wanted = sys.argv[1:] or [*MUSIC, *JINGLES]
    for name in wanted:
        loop = name in MUSIC
        sound = (MUSIC if loop else JINGLES)[name]().render(loop)
        sound = levelled(without_rumble(sound, loop), *((MUSIC_LEVEL, loudness) if loop else (JINGLE_LEVEL, loudest)))
        save(sound, ROOT / ("music" if loop else "effects") / f"{name}.ogg", 4, loop)
        print(f"{name}: {len(sound) / 44100:.1f} s, {loudness(sound):.1f} LUFS")
