#!/usr/bin/env python3
"""Prints the sample of a looping 16-bit stereo WAV at which it is best cut open: where both channels pass through zero.

An MP3 encoder takes the world before and after a file for silence. A cut through a wave would be a step to it, and the
filter that rounds this step off leaves a faint tick at every turn of the loop.
"""
import sys
import wave
from array import array

with wave.open(sys.argv[1]) as file:
    samples = array("h", file.readframes(file.getnframes()))
left, right = samples[0::2], samples[1::2]
steps = [abs(a) + abs(b) + abs(c) + abs(d) for a, b, c, d in zip(left, right, left[1:], right[1:])]
print(steps.index(min(steps)) + 1)
