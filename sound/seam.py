#!/usr/bin/env python3
"""seam.py WAV SECONDS prints the sample of a looping 16-bit stereo WAV at which it is best cut open: where both channels
pass through zero. Only the first SECONDS are searched, or all of it when they are 0.

An MP3 encoder takes the world before and after a file for silence. A cut through a wave would be a step to it, and the
filter that rounds this step off leaves a faint tick at every turn of the loop.
"""
import sys
import wave
from array import array

with wave.open(sys.argv[1]) as file:
    searched = int(float(sys.argv[2]) * file.getframerate()) or file.getnframes()
    samples = array("h", file.readframes(searched))
left, right = samples[0::2], samples[1::2]
steps = [abs(a) + abs(b) + abs(c) + abs(d) for a, b, c, d in zip(left, right, left[1:], right[1:])]
print(steps.index(min(steps)) + 1)
