#!/usr/bin/env python3
"""Prints how loud a sound file is to an ear: its loudest stretch of SECONDS, or with none given its whole length.

The weighting is the one of broadcast loudness meters (ITU-R BS.1770), here for 44.1 kHz: a shelf for the head, then a
high-pass for the dull low end of hearing. `sox` filters, so a track of minutes takes seconds.
"""
import itertools
import math
import subprocess
import sys
from array import array

RATE = 44100
HEAD = "biquad 1.53084123 -2.65097999 1.16907908 1 -1.66365511 0.71259543".split()
EAR = "biquad 1 -2 1 1 -1.98916967 0.98919904".split()


def loudness(path, seconds):
    filters = ["pad", "0", str(seconds), *HEAD, *EAR]  # a short sound rings on into silence
    command = ["sox", "-V1", "-v", "0.25", path, "-t", "f32", "-c", "2", "-r", str(RATE), "-", *filters]
    samples = array("f", subprocess.run(command, check=True, stdout=subprocess.PIPE).stdout)
    energy = [0.0, *itertools.accumulate(sample * sample for sample in samples)]
    window = 2 * round(seconds * RATE) or len(samples)
    loudest = max(after - before for before, after in zip(energy, energy[window:]))
    return 10 * math.log10(loudest / (window / 2) * 16) - 0.691


print(f"{loudness(sys.argv[1], float(sys.argv[2]) if len(sys.argv) > 2 else 0):.2f}")
