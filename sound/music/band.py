#!/usr/bin/env python3
"""A small band that reads a lead sheet: band.py SHEET FOLDER writes one MIDI file for each player into FOLDER.
It prints how many seconds the tune takes to come round; what still rings then belongs over its beginning.

The sheet has the tune and the chords. What a rhythm section makes up on the spot (voicings, bass line, brushes) is
made up here by the rules such players follow: the nearest hand position, no voice a semitone from another, a root on
the one and a way into the next chord. The dice are fixed, so a sheet always sounds the same.
"""
import itertools
import random
import re
import struct
import sys
from collections import namedtuple
from pathlib import Path

Bar = namedtuple("Bar", "chords tune pickup section tempo last")
Chord = namedtuple("Chord", "root bass tones beats")

STEPS = {"C": 0, "D": 2, "E": 4, "F": 5, "G": 7, "A": 9, "B": 11}
# The notes that name a chord, in semitones above its root. The root itself is the bass player's.
QUALITIES = {
    "maj9": (4, 7, 11, 14), "69": (4, 7, 9, 14), "9": (4, 7, 10, 14), "13": (4, 9, 10, 14), "13sus": (5, 9, 10, 14),
    "7": (4, 7, 10, 12), "7b9": (4, 7, 10, 13), "m9": (3, 7, 10, 14), "m7": (3, 7, 10, 12), "m6": (3, 7, 9, 12),
    "m7b5": (3, 6, 10, 12), "dim7": (3, 6, 9, 12),
}

# General MIDI programs. The drummer sits on channel 10, where the program picks the kit.
PROGRAMS = {"guitar": 24, "keys": 4, "vibes": 11, "strings": 49, "bass": 32, "brushes": 40}
# How hard each one plays the tune at G4, and how much harder for every semitone above: high guitar strings are thin.
LEADS = {"guitar": (86, 1.4), "keys": (78, 0.3), "strings": (80, 0.3)}
SWING = 0.59  # where the second eighth falls in its beat; 0.5 is straight
BREATH = 0.05  # seconds before the first note
RING = 5  # seconds that the last notes and the room may ring on

# Rhythms of an accompanying hand as (beat, length); the second list is for bars with two chords.
COMPING = [
    [(0, 1.6), (2.5, 1.3)],
    [(0, 3.6)],
    [(0.5, 1.2), (2, 1.8)],
    [(1, 0.6), (2.5, 1.4)],
    [(0, 0.8), (1.5, 2.2)],
]
COMPING_TWO = [
    [(0, 1.8), (2, 1.8)],
    [(0.5, 1.2), (2.5, 1.3)],
    [(0, 1.3), (2, 0.7), (3.5, 0.4)],
]
# The fingers of an accompanying guitar as (beat, strings counted from the lowest).
PICKING = [
    [(0, (0,)), (0.5, (2,)), (1, (1, 3)), (2, (0,)), (2.5, (2,)), (3, (1, 3))],
    [(0, (0, 2)), (1, (1,)), (1.5, (3,)), (2, (0,)), (2.5, (1, 3)), (3.5, (2,))],
    [(0, (0,)), (0.5, (1,)), (1, (2,)), (1.5, (3,)), (2.5, (1, 2)), (3, (0,))],
    [(0.5, (1, 3)), (1, (0,)), (2, (2,)), (2.5, (1, 3)), (3.5, (0,))],
]


def pitch_class(name):
    return (STEPS[name[0]] + name.count("#") - name.count("b")) % 12


def read_chord(word, beats):
    root, quality, bass = re.fullmatch(r"([A-G][#b]?)([^/]*)(?:/([A-G][#b]?))?", word).groups()
    tones = tuple((pitch_class(root) + tone) % 12 for tone in QUALITIES[quality])
    return Chord(pitch_class(root), pitch_class(bass or root), tones, beats)


def read_tune(text, start=0.0):
    """The notes of a bar as (beat, length, pitch), and the beat at which they end."""
    notes = []
    for word in text.split():
        name, length = word.split(":")
        if name != "-":
            octave = int(name[-1])
            notes.append((start, float(length), 12 * (octave + 1) + STEPS[name[0]] + name.count("#") - name.count("b")))
        start += float(length)
    return notes, start


def read_sheet(path):
    bars, section, tempo = [], {}, 96
    for number, line in enumerate(path.read_text().splitlines(), 1):
        line = line.split(";")[0].strip()
        if line.startswith("["):
            section = dict(role.split() for role in line.split("]")[1].split(","))
            if bars:
                bars[-1] = bars[-1]._replace(last=True)
        elif line.startswith("tempo"):
            tempo = float(line.split()[1])
        elif line:
            chords, tune = line.split("|")
            tune, _, pickup = tune.partition(">")
            tune, end = read_tune(tune)
            pickup, end = read_tune(pickup, end)
            if end != 4:
                sys.exit(f"{path}:{number}: {end:g} beats in a bar of four")
            words = chords.split()
            chords = [read_chord(word, 4 / len(words)) for word in words]
            bars.append(Bar(chords, tune, pickup, section, tempo, False))
    return bars


class Band:
    def __init__(self, bars):
        self.bars = bars
        self.dice = random.Random(9)
        self.parts = {player: [] for player in PROGRAMS}  # (seconds, seconds, pitch, velocity)
        self.starts = [BREATH]
        for bar in bars:
            self.starts.append(self.starts[-1] + 240 / bar.tempo)

    def seconds(self, bar, beat):
        """When a beat of a bar falls, with the swing in it. A beat may lie beyond the end of its bar."""
        bar, beat = bar + int(beat // 4), beat % 4
        if bar >= len(self.bars):
            return self.starts[-1]
        whole, part = int(beat), beat % 1
        swung = part * 2 * SWING if part < 0.5 else SWING + (part - 0.5) * 2 * (1 - SWING)
        return self.starts[bar] + (whole + swung) * 60 / self.bars[bar].tempo

    def play(self, player, bar, beat, length, pitch, velocity, lag=0.0):
        start = self.seconds(bar, beat) + lag + self.dice.gauss(0, 0.006)
        end = self.seconds(bar, beat + length)
        velocity = max(1, min(127, round(velocity + self.dice.gauss(0, 3))))
        self.parts[player].append((max(start, 0), max(end, start + 0.05), pitch, velocity))

    def voicing(self, chord, low, high, size, before, taken):
        """The `size` notes of a chord that lie nearest to the hand and rub against nothing that sounds."""
        places = [pitch for pitch in range(low, high + 1) if pitch % 12 in chord.tones]

        def strain(hand):
            moved = sum(min(abs(pitch - old) for old in before) for pitch in hand) if before else 0
            leap = 2 * abs(hand[-1] - before[-1]) if before else abs(sum(hand) / size - (low + high) / 2)
            rubs = sum(abs(a - b) in (1, 13) for a, b in itertools.combinations({*hand, *taken}, 2))
            doubled = sum(pitch in taken for pitch in hand) + 3 * (size - len({pitch % 12 for pitch in hand}))
            gaps = sum(max(0, b - a - 7) for a, b in itertools.pairwise(hand))
            mud = sum(a < 57 and b - a < 3 for a, b in itertools.pairwise(hand))
            # The third and the seventh (or sixth) tell the chord: without them it is another one.
            missing = len({chord.tones[0], chord.tones[2]} - {pitch % 12 for pitch in [*hand, *taken]})
            return moved + leap + 100 * rubs + 2 * doubled + 2 * gaps + 8 * mud + 12 * missing

        return min(itertools.combinations(places, size), key=strain)

    def tune(self):
        for index, bar in enumerate(self.bars):
            for beat, length, pitch in bar.tune:
                self.sing(bar.section, index, beat, length, pitch)
            for beat, length, pitch in bar.pickup:
                self.sing(self.bars[index + 1].section, index, beat, length, pitch)

    def sing(self, section, bar, beat, length, pitch):
        lead = section["lead"]
        force, rise = LEADS[lead]
        velocity = force + (pitch - 67) * rise + (4 if length > 1 else 0) - (6 if beat % 1 else 0)
        # A bow speaks late and has to start early; the others lean back a little.
        self.play(lead, bar, beat, length * 0.97, pitch, velocity, lag=-0.1 if lead == "strings" else 0.012)
        if lead == "guitar" and length >= 1 and beat % 1 == 0 and self.dice.random() < 0.3:
            start = self.seconds(bar, beat) - 0.045  # slides into the note from the fret below
            self.parts[lead].append((max(start, 0), start + 0.055, pitch - 1, round(velocity * 0.7)))
        if "double" in section:
            self.play(section["double"], bar, beat, length * 0.9, pitch + 12, velocity - 20, lag=0.018)

    def sounding(self, bar, beat, length):
        """What the tune holds for longer than an eighth while a chord of the accompaniment sounds."""
        notes = self.bars[bar].tune + self.bars[bar].pickup
        return [p for start, held, p in notes if min(start + held, beat + length) - max(start, beat) >= 0.75]

    def accompany(self):
        hand, strings, rhythm, held = None, None, None, {}
        for index, bar in enumerate(self.bars):
            comp, beat, hands = bar.section.get("comp"), 0, []
            for chord in bar.chords:
                tune = self.sounding(index, beat, chord.beats)
                hand = self.voicing(chord, 50, 66, 4, hand, tune)
                hands.append(hand)
                if "strings" in bar.section:
                    strings = self.voicing(chord, 58, 76, 3, strings, [*tune, *hand])
                    self.bow(held, index, beat, chord.beats, strings)
                elif held:
                    self.release(held)
                beat += chord.beats
            if comp == "guitar":
                rhythm = self.pick(index, hands, rhythm)
            elif comp == "keys" or bar.section["lead"] == "keys":
                rhythm = self.comp(index, hands, rhythm, left_hand=comp is None)
        self.release(held)

    def comp(self, index, hands, before, left_hand):
        rhythms = COMPING if len(hands) == 1 else COMPING_TWO
        rhythm = rhythms[1 if len(hands) == 1 else 0] if left_hand else before
        while rhythm is before and not left_hand or rhythm not in rhythms:
            rhythm = self.dice.choice(rhythms)
        for beat, length in rhythm:
            hand = hands[int(beat * len(hands) // 4)]
            for finger, pitch in enumerate(hand):
                self.play("keys", index, beat, length, pitch, 38 + 2 * finger - (4 if beat % 1 else 0), 0.004 * finger)
        return rhythm

    def pick(self, index, hands, before):
        rhythm = before
        while rhythm is before or rhythm not in PICKING:
            rhythm = self.dice.choice(PICKING)
        for beat, fingers in rhythm:
            hand = hands[int(beat * len(hands) // 4)]
            ring = min(1.5, 4 / len(hands) - beat % (4 / len(hands)))
            for finger in fingers:
                self.play("guitar", index, beat, ring, hand[finger], 38 + 2 * finger)
        return rhythm

    def bow(self, held, index, beat, beats, hand):
        """Strings keep a note that the next chord shares, and change bow only for the others."""
        start, end = self.seconds(index, beat), self.seconds(index, beat + beats)
        for pitch in [pitch for pitch in held if pitch not in hand]:
            self.release(held, pitch)
        for pitch in hand:
            held[pitch] = (held[pitch][0] if pitch in held else start, end)

    def release(self, held, only=None):
        for pitch in [only] if only else list(held):
            start, end = held.pop(pitch)
            self.parts["strings"].append((start, end + 0.08, pitch, 44))

    def bass(self):
        low, high = 28, 48
        chords = [(index, sum(c.beats for c in bar.chords[:place]), chord)
                  for index, bar in enumerate(self.bars) for place, chord in enumerate(bar.chords)]
        here = 36
        for (index, beat, chord), following in zip(chords, [*chords[1:], None]):
            style = self.bars[index].section.get("bass")
            if not style:
                continue
            root = self.nearest(chord.bass, here, low, high)
            target = self.nearest(following[2].bass, root, low, high) if following else root
            line = self.bass_line(style, chord, root, target, low, high)
            for at, length, pitch, velocity in line:
                self.play("bass", index, beat + at, length, pitch, velocity)
            here = line[-1][2]

    def nearest(self, pitch_class, here, low, high):
        middle = (low + high) / 2
        places = [pitch for pitch in range(low, high + 1) if pitch % 12 == pitch_class]
        return min(places, key=lambda pitch: abs(pitch - here) + 0.4 * abs(pitch - middle))

    def bass_line(self, style, chord, root, target, low, high):
        """One chord of bass as (beat, length, pitch, velocity)."""
        fifth_class = (chord.root + (6 if (chord.root + 6) % 12 in chord.tones else 7)) % 12
        fifth = self.nearest(fifth_class if chord.bass == chord.root else chord.root, root, low, high)
        third = self.nearest(chord.tones[0], (root + target) / 2, low, high)
        if style == "long":
            return [(0, chord.beats * 0.97, root, 84)]
        if chord.beats == 2:
            if style == "walk":
                return [(0, 0.95, root, 86), (1, 0.9, self.way_in(root, target), 78)]
            return [(0, 1.85, root, 88)]
        if style == "walk":
            second, third_beat = self.dice.choice([(third, fifth), (fifth, third), (fifth, root)])
            last = self.way_in(third_beat, target)
            return [(0, 0.95, root, 88), (1, 0.9, second, 76), (2, 0.95, third_beat, 84), (3, 0.9, last, 76)]
        line = [(0, 1.9, root, 90), (2, 1.9, fifth, 82)]
        if self.dice.random() < 0.4:  # a step into the next bar, now and then
            line = [(0, 1.9, root, 90), (2, 0.95, fifth, 82), (3, 0.9, self.way_in(fifth, target), 76)]
        elif self.dice.random() < 0.3:
            line = [(0, 1.4, root, 90), (1.5, 0.45, root, 66), (2, 1.9, fifth, 82)]
        return line

    def way_in(self, here, target):
        """The semitone beside the next root, from the side where the line is, but never the same note again."""
        near, far = (target + 1, target - 1) if here > target else (target - 1, target + 1)
        return far if near == here else near

    def brushes(self):
        """The right brush taps or strokes (38 and 40 in the kit), the foot closes the hi-hat (44) on two and four."""
        for index, bar in enumerate(self.bars):
            style = bar.section.get("brushes")
            if style in ("light", "full"):
                for beat in (1, 3):
                    self.play("brushes", index, beat, 0.2, 44, 46)
                    self.play("brushes", index, beat, 0.2, 38, 58 if style == "full" else 50)
                for beat in (0.5, 1.5, 2.5, 3.5):
                    if self.dice.random() < (0.45 if style == "full" else 0.2):
                        self.play("brushes", index, beat, 0.2, 38, self.dice.randint(26, 38))
            if style == "full":
                for beat in (0, 1.5, 2, 3.5):
                    if self.dice.random() < 0.85:
                        self.play("brushes", index, beat, 0.2, 40, 40 if beat % 1 else 50)
            if style and style != "swirl" and bar.last:
                for step, beat in enumerate((2.5, 3, 3.5)):
                    self.play("brushes", index, beat, 0.2, 39, 44 + 6 * step)

    def stirring(self):
        """The left brush goes round on the skin, half a bar each time: a score for the "paper" of materials.orc."""
        for index, bar in enumerate(self.bars):
            if "brushes" not in bar.section:
                continue
            for beat in (0, 2):
                start = self.seconds(index, beat)
                length = (self.seconds(index, beat + 2) - start) * 1.15
                level = -13 + self.dice.uniform(-1.5, 1.5) - (0 if beat else 1.5)
                low, high = self.dice.uniform(1300, 1600), self.dice.uniform(2300, 2800)
                yield f'i "paper" {start:.3f} {length:.3f} {level:.1f} {low:.0f} {0.35 + beat / 10:.2f} {high:.0f} 0.45'


def write_midi(path, player, notes, end):
    """A MIDI file with one track, in which a tick is a millisecond."""
    channel = 9 if player == "brushes" else 0
    events = [(0, 0, bytes([0xC0 | channel, PROGRAMS[player]]))]
    again = {}  # when the same key is struck next: it must be up by then
    for start, stop, pitch, velocity in sorted(notes, reverse=True):
        stop, again[pitch] = min(stop, again.get(pitch, stop)), start
        events.append((round(start * 1000), 2, bytes([0x90 | channel, pitch, velocity])))
        events.append((round(stop * 1000), 1, bytes([0x80 | channel, pitch, 0])))
    events.append((round(end * 1000), 3, b"\xff\x2f\x00"))
    track, now = b"", 0
    for time, _, message in sorted(events):
        delta, now = time - now, time
        track += bytes(delta >> shift & 127 | 128 for shift in (21, 14, 7)) + bytes([delta & 127]) + message
    header = b"MThd" + struct.pack(">IHHH", 6, 0, 1, 500)
    path.write_bytes(header + b"MTrk" + struct.pack(">I", len(track)) + track)


def main():
    sheet, folder = Path(sys.argv[1]), Path(sys.argv[2])
    band = Band(read_sheet(sheet))
    band.tune()
    band.accompany()
    band.bass()
    band.brushes()
    end = band.starts[-1] + RING
    for player, notes in band.parts.items():
        write_midi(folder / f"{player}.mid", player, notes, end)
    (folder / "stirring.sco").write_text("\n".join([*band.stirring(), f"f 0 {end:.3f}", ""]))
    print(band.starts[-1] - band.starts[0])


if __name__ == "__main__":
    main()
