#!/usr/bin/env python3
"""ring.py WAV MP3 BITRATE SECONDS encodes a 16-bit stereo WAV whose end goes on at its beginning.

The file opens within the first SECONDS, where both channels pass through zero, so that it can start without a click. An
MP3 encoder takes the world around a sound for silence, which leaves a tick at every turn of the loop. Here it hears a
little of the other end on both sides, and the file tells the player to leave that out.
"""
import subprocess
import sys
import wave
from array import array
from pathlib import Path

AROUND = 1152  # samples of the other end: one frame of an MP3


def opened(samples, searched):
    left, right = samples[: 2 * searched : 2], samples[1 : 2 * searched : 2]
    steps = [abs(a) + abs(b) + abs(c) + abs(d) for a, b, c, d in zip(left, right, left[1:], right[1:])]
    cut = 2 * (steps.index(min(steps)) + 1)
    return samples[cut:] + samples[:cut]


def checksum(data):
    crc = 0
    for byte in data:
        crc ^= byte
        for _ in range(8):
            crc = crc >> 1 ^ (0xA001 if crc & 1 else 0)
    return crc.to_bytes(2, "big")


def leave_out_more(mp3, samples):
    """Raises what a player skips at both ends, two numbers of 12 bits in the tag that LAME puts into the first frame."""
    data = bytearray(mp3.read_bytes())
    frame = data.index(b"\xff\xfb")
    tag = data.index(b"LAME", frame)
    skipped = int.from_bytes(data[tag + 21 : tag + 24], "big") + (samples << 12 | samples)
    data[tag + 21 : tag + 24] = skipped.to_bytes(3, "big")
    data[tag + 34 : tag + 36] = checksum(data[frame : frame + 190])
    mp3.write_bytes(data)


def main():
    source, mp3, bitrate, seconds = sys.argv[1:]
    with wave.open(source) as file:
        shape = file.getparams()
        samples = array("h", file.readframes(shape.nframes))
    ring = opened(samples, int(float(seconds) * shape.framerate))
    with wave.open(source, "w") as file:
        file.setparams(shape)
        file.writeframes(ring[-2 * AROUND :] + ring + ring[: 2 * AROUND])
    subprocess.run(["lame", "--quiet", "-q", "0", "-m", "j", "-b", bitrate, source, mp3], check=True)
    leave_out_more(Path(mp3), AROUND)


if __name__ == "__main__":
    main()
