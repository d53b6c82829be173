#!/usr/bin/env python3
"""Says how loud sounds are to an ear.

    sound/loudness.py                 a table of all packaged sounds, as the game plays them
    sound/loudness.py WAV             one number, for the whole of it
    sound/loudness.py WAV SECONDS     one number, for the loudest stretch of SECONDS, halfway between both speakers

The weighting is the one of broadcast loudness meters (ITU-R BS.1770), here for 44.1 kHz: a shelf for the head, then a
high-pass for the dull low end of hearing. A phone's small speaker gives nothing below 500 Hz.
"""
import math
import operator
import subprocess
import sys
import tempfile
from array import array
from itertools import accumulate
from pathlib import Path

RATE = 44100
HEAD = "biquad 1.53084123 -2.65097999 1.16907908 1 -1.66365511 0.71259543".split()
EAR = "biquad 1 -2 1 1 -1.98916967 0.98919904".split()
SMALL_SPEAKER = "highpass 500 highpass 500".split()
STEP = 0.01  # seconds
STRETCH = 0.1  # an effect is as loud as its loudest tenth of a second
SOUNDS = Path(__file__).parent.parent / "assets/audio"
# What the game's players take away, in dB.
MUSIC, AMBIENCE, EFFECT = 14, 18, 8


def samples(path, *filters):
    command = ["sox", "-V1", "-v", "0.25", path, "-t", "f32", "-c", "2", "-r", str(RATE), "-", *filters]
    return array("f", subprocess.run(command, check=True, stdout=subprocess.PIPE).stdout)


def decibels(energy):
    return 10 * math.log10(max(energy, 1e-12) * 16) - 0.691


def loudness(path, seconds=0.0, speaker=()):
    heard = samples(path, "pad", "0", str(seconds), *speaker, *HEAD, *EAR)  # a short sound rings on into silence
    step = 2 * round(STEP * RATE)
    parts = (heard[at : at + step] for at in range(0, len(heard), step))
    steps = [sum(map(operator.mul, part, part)) for part in parts]
    before = [0.0, *accumulate(steps)]
    width = min(round((seconds or 0.4) / STEP), len(steps))
    stretches = [(b - a) / (width * step / 2) for a, b in zip(before, before[width:])]
    if seconds:
        return decibels(max(stretches))
    # Rests don't count: what is 10 dB below the rest of the sound is left out.
    mean = sum(stretches) / len(stretches)
    loud = [stretch for stretch in stretches if stretch > mean / 10]
    return decibels(sum(loud) / len(loud))


def table():
    print(f"{'':15} {'as played':>10} {'small speaker':>14} {'seconds':>8} {'peak':>6}   (LUFS, LUFS, s, dB)")
    for mp3 in sorted(SOUNDS.glob("*.mp3")):
        name = mp3.stem.removeprefix("sfx_")
        volume, stretch = {"music_main": (MUSIC, 0), "casino_amb": (AMBIENCE, 0)}.get(name, (EFFECT, STRETCH))
        with tempfile.NamedTemporaryFile(suffix=".wav") as wav:
            subprocess.run(["lame", "--quiet", "--decode", mp3, wav.name], check=True)
            played, small = (loudness(wav.name, stretch, speaker) - volume for speaker in ((), SMALL_SPEAKER))
            sound = samples(wav.name)
        peak = 20 * math.log10(max(max(sound), -min(sound)) * 4)
        print(f"{name:15} {played:10.1f} {small:14.1f} {len(sound) / 2 / RATE:8.2f} {peak:6.1f}")


if __name__ == "__main__":
    if len(sys.argv) == 2:
        print(f"{loudness(sys.argv[1]):.2f}")
    elif len(sys.argv) == 3:
        print(f"{sum(loudness(sys.argv[1], float(sys.argv[2]), speaker) for speaker in ((), SMALL_SPEAKER)) / 2:.2f}")
    else:
        table()
