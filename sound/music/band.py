#!/usr/bin/env python3
"""A small band that reads lead sheets: band.py FOLDER SHEET... writes one MIDI file for each player into FOLDER.
It plays the sheets one after the other and prints how many seconds they take to come round; what still rings then
belongs over the beginning.

A sheet has the tune and the chords. What a rhythm section makes up on the spot (voicings, bass line, brushes) is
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

Bar = namedtuple("Bar", "chords tune pickup section tempo beats last")
Chord = namedtuple("Chord", "root bass tones beats")

STEPS = {"C": 0, "D": 2, "E": 4, "F": 5, "G": 7, "A": 9, "B": 11}
# The notes that name a chord, in semitones above its root. The root itself is the bass player's.
QUALITIES = {
    "maj9": (4, 7, 11, 14), "69": (4, 7, 9, 14), "9": (4, 7, 10, 14), "13": (4, 9, 10, 14), "13sus": (5, 9, 10, 14),
    "7": (4, 7, 10, 12), "7b9": (4, 7, 10, 13), "m9": (3, 7, 10, 14), "m7": (3, 7, 10, 12), "m6": (3, 7, 9, 12),
    "m7b5": (3, 6, 10, 12), "dim7": (3, 6, 9, 12),
}

# General MIDI programs. The drummer sits on channel 10, where the program picks the kit.
PROGRAMS = {"guitar": 24, "keys": 4, "vibes": 11, "strings": 49, "clarinet": 71, "bass": 32, "brushes": 40}
# How hard each one plays the tune at G4, and how much harder for every semitone above: high guitar strings are thin.
LEADS = {
    "guitar": (86, 1.4), "keys": (78, 0.3), "vibes": (80, 0.2), "strings": (80, 0.3), "clarinet": (84, -0.3),
}
# How many seconds early each has to start to be heard on the beat. The others lean back a little.
SLOW = {"strings": 0.15, "clarinet": 0.02}
CELLOS = 0.22
# Four bars are a phrase, which grows and pushes towards its third bar and gives way after it: (harder, faster).
PHRASE = [(-3, 0.997), (0, 1), (4, 1.006), (-1, 0.99)]
SWING = 0.59  # where the second eighth falls in its beat; 0.5 is straight
BREATH = 0.05  # seconds before the first note
RING = 5  # seconds that the last notes and the room may ring on

# Rhythms of an accompanying hand as (beat, length), by the beats and the chords of a bar. The first of each is the
# calm one of a player who has the tune in the other hand.
COMPING = {
    (4, 1): [
        [(0, 3.6)],
        [(0, 1.6), (2.5, 1.3)],
        [(0.5, 1.2), (2, 1.8)],
        [(1, 0.6), (2.5, 1.4)],
        [(0, 0.8), (1.5, 2.2)],
    ],
    (4, 2): [
        [(0, 1.8), (2, 1.8)],
        [(0.5, 1.2), (2.5, 1.3)],
        [(0, 1.3), (2, 0.7), (3.5, 0.4)],
    ],
    (3, 1): [
        [(0, 2.7)],
        [(1, 0.7), (2, 0.8)],
        [(0, 1.2), (1.5, 1.3)],
        [(1, 1.8)],
        [(0.5, 0.9), (2, 0.7)],
    ],
}
# The fingers of an accompanying guitar as (beat, strings counted from the lowest), by the beats of a bar.
PICKING = {
    4: [
        [(0, (0,)), (0.5, (2,)), (1, (1, 3)), (2, (0,)), (2.5, (2,)), (3, (1, 3))],
        [(0, (0, 2)), (1, (1,)), (1.5, (3,)), (2, (0,)), (2.5, (1, 3)), (3.5, (2,))],
        [(0, (0,)), (0.5, (1,)), (1, (2,)), (1.5, (3,)), (2.5, (1, 2)), (3, (0,))],
        [(0.5, (1, 3)), (1, (0,)), (2, (2,)), (2.5, (1, 3)), (3.5, (0,))],
    ],
    3: [
        [(0, (0,)), (1, (1, 2)), (2, (1, 3))],
        [(0, (0,)), (0.5, (1,)), (1, (2,)), (1.5, (3,)), (2, (1, 2))],
        [(0, (0, 2)), (1, (1, 3)), (2.5, (2,))],
        [(0.5, (1,)), (1, (2, 3)), (2, (0,))],
    ],
}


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
    bars, section, tempo, beats = [], {}, 96, 4
    for number, line in enumerate(path.read_text().splitlines(), 1):
        line = line.split(";")[0].strip()
        if line.startswith("["):
            section = dict(role.split() for role in line.split("]")[1].split(","))
            if bars:
                bars[-1] = bars[-1]._replace(last=True)
        elif line.startswith("tempo"):
            tempo = float(line.split()[1])
        elif line.startswith("meter"):
            beats = int(line.split()[1])
        elif line:
            chords, tune = line.split("|")
            tune, _, pickup = tune.partition(">")
            tune, end = read_tune(tune)
            pickup, end = read_tune(pickup, end)
            if end != beats:
                sys.exit(f"{path}:{number}: {end:g} beats in a bar of {beats}")
            words = chords.split()
            chords = [read_chord(word, beats / len(words)) for word in words]
            bars.append(Bar(chords, tune, pickup, section, tempo, beats, False))
    return bars


class Band:
    def __init__(self, bars):
        self.bars = bars
        self.dice = random.Random(9)
        self.parts = {player: [] for player in PROGRAMS}  # (seconds, seconds, pitch, velocity)
        self.faders = {player: [] for player in PROGRAMS}  # (seconds, MIDI controller, value)
        self.starts, self.swells, phrase = [BREATH], [], []
        for bar in bars:
            phrase = [*phrase, bar] if phrase and phrase[0].section is bar.section and len(phrase) < 4 else [bar]
            harder, faster = PHRASE[len(phrase) - 1]
            self.starts.append(self.starts[-1] + 60 * bar.beats / bar.tempo / faster)
            self.swells.append(harder + int(bar.section.get("level", 0)))

    def seconds(self, bar, beat):
        """When a beat of a bar falls, with the swing in it. A beat may lie beyond the end of its bar."""
        while bar < len(self.bars) and beat >= self.bars[bar].beats:
            bar, beat = bar + 1, beat - self.bars[bar].beats
        if bar >= len(self.bars):
            return self.starts[-1]
        whole, part = int(beat), beat % 1
        swung = part * 2 * SWING if part < 0.5 else SWING + (part - 0.5) * 2 * (1 - SWING)
        return self.starts[bar] + (whole + swung) * (self.starts[bar + 1] - self.starts[bar]) / self.bars[bar].beats

    def play(self, player, bar, beat, length, pitch, velocity, lag=0.0):
        start = self.seconds(bar, beat) + lag + self.dice.gauss(0, 0.006)
        end = self.seconds(bar, beat + length) + lag
        velocity = max(1, min(127, round(velocity + self.swells[bar] + self.dice.gauss(0, 3))))
        self.parts[player].append((max(start, 0), max(end, start + 0.05), pitch, velocity))

    def voicing(self, chord, low, high, size, before, taken):
        """The `size` notes of a chord that lie nearest to the hand and rub against nothing that sounds."""
        places = [pitch for pitch in range(low, high + 1) if pitch % 12 in chord.tones]

        def strain(hand):
            moved = sum(min(abs(pitch - old) for old in before) for pitch in hand) if before else 0
            leap = 2 * abs(hand[-1] - before[-1]) if before else abs(sum(hand) / size - (low + high) / 2)
            pairs = [*itertools.combinations(hand, 2), *itertools.product(hand, taken)]
            rubs = sum(abs(a - b) in (1, 13) for a, b in pairs)
            ninths = sum(pitch < 60 and (pitch - chord.bass) % 12 == 1 for pitch in hand)  # too near to the bass
            doubled = sum(pitch in taken for pitch in hand) + 3 * (size - len({pitch % 12 for pitch in hand}))
            gaps = sum(max(0, b - a - 7) for a, b in itertools.pairwise(hand))
            mud = sum(a < 57 and b - a < 3 for a, b in itertools.pairwise(hand))
            # The third and the seventh (or sixth) tell the chord: without them it is another one.
            missing = len({chord.tones[0], chord.tones[2]} - {pitch % 12 for pitch in [*hand, *taken]})
            return moved + leap + 100 * rubs + 12 * ninths + 2 * doubled + 2 * gaps + 8 * mud + 12 * missing

        return min(itertools.combinations(places, size), key=strain)

    def tune(self):
        for index, bar in enumerate(self.bars):
            for beat, length, pitch in bar.tune:
                self.sing(bar.section, index, beat, length, pitch)
            for beat, length, pitch in bar.pickup:
                self.sing(self.bars[(index + 1) % len(self.bars)].section, index, beat, length, pitch)

    def sing(self, section, bar, beat, length, pitch):
        lead = section["lead"]
        force, rise = LEADS[lead]
        velocity = force + (pitch - 67) * rise + (4 if length > 1 else 0) - (6 if beat % 1 else 0)
        self.play(lead, bar, beat, length * 0.97, pitch, velocity, lag=-SLOW.get(lead, -0.012))
        if lead == "clarinet":
            self.blow(self.seconds(bar, beat), self.seconds(bar, beat + length))
        if lead == "guitar" and length >= 1 and beat % 1 == 0 and self.dice.random() < 0.3:
            start = self.seconds(bar, beat) - 0.045  # slides into the note from the fret below
            self.parts[lead].append((max(start, 0), start + 0.055, pitch - 1, round(velocity * 0.7)))
        if "double" in section:
            self.play(section["double"], bar, beat, length * 0.9, pitch + 12, velocity - 20, lag=0.018)

    def blow(self, start, end):
        """A breath: the tone opens after its beginning, a long one trembles a little and gives way at its end."""
        for step in range(int((end - start) / 0.05)):
            after, before = 0.05 * step, end - start - 0.05 * step
            air = 94 + 22 * min(1, after / 0.22) - 20 * max(0, 1 - before / 0.4) * (end - start > 0.8)
            self.faders["clarinet"] += [
                (start + after, 11, round(air)),
                (start + after, 1, round(30 * min(1, max(0, after - 0.3) / 0.5))),
            ]

    def sounding(self, bar, beat, length):
        """What the tune holds for longer than an eighth while a chord of the accompaniment sounds."""
        notes = self.bars[bar].tune + self.bars[bar].pickup
        return [p for start, held, p in notes if min(start + held, beat + length) - max(start, beat) >= 0.75]

    def accompany(self):
        hand, strings, rhythm, held = None, None, None, {}
        for index, bar in enumerate(self.bars):
            comp, beat, hands = bar.section.get("comp"), 0, []
            left_hand = comp is None and bar.section["lead"] == "keys"
            for chord in bar.chords:
                taken = self.sounding(index, beat, chord.beats)
                if comp or left_hand:
                    hand = self.voicing(chord, 50, 66, 4, hand, taken)
                    hands.append(hand)
                    taken = [*taken, *hand]
                if "strings" in bar.section:
                    # Alone they lie below the tune, as a quartet does; with the others they lie above the chords.
                    low, high = (52, 68) if bar.section["strings"] == "alone" else (58, 76)
                    strings = self.voicing(chord, low, high, 3, strings, taken)
                    self.bow(held, index, beat, chord.beats, strings)
                elif held:
                    self.release(held)
                beat += chord.beats
            if comp == "guitar":
                rhythm = self.pick(index, hands, rhythm)
            elif hands:
                rhythm = self.comp(index, hands, rhythm, left_hand)
        self.release(held)

    def comp(self, index, hands, before, left_hand):
        beats = self.bars[index].beats
        rhythms = COMPING[beats, len(hands)]
        rhythm = rhythms[0] if left_hand else self.dice.choice([other for other in rhythms if other is not before])
        for beat, length in rhythm:
            hand = hands[int(beat * len(hands) // beats)]
            for finger, pitch in enumerate(hand):
                self.play("keys", index, beat, length, pitch, 38 + 2 * finger - (4 if beat % 1 else 0), 0.004 * finger)
        return rhythm

    def pick(self, index, hands, before):
        beats = self.bars[index].beats
        rhythm = self.dice.choice([other for other in PICKING[beats] if other is not before])
        for beat, fingers in rhythm:
            hand = hands[int(beat * len(hands) // beats)]
            ring = min(1.5, beats / len(hands) - beat % (beats / len(hands)))
            for finger in fingers:
                self.play("guitar", index, beat, ring, hand[finger], 35 + 2 * finger)
        return rhythm

    def bow(self, held, index, beat, beats, hand):
        """Strings keep a note that the next chord shares, and change bow only for the others."""
        start, end = self.seconds(index, beat), self.seconds(index, beat + beats)
        for pitch in [pitch for pitch in held if pitch not in hand]:
            self.release(held, pitch)
        for pitch in hand:
            since, _, velocity = held.get(pitch, (start, end, 44 + self.swells[index]))
            held[pitch] = (since, end, velocity)

    def release(self, held, only=None):
        for pitch in [only] if only else list(held):
            start, end, velocity = held.pop(pitch)
            self.parts["strings"].append((max(start - SLOW["strings"], 0), end - 0.07, pitch, velocity))

    def bass(self):
        chords = [(index, sum(c.beats for c in bar.chords[:place]), chord)
                  for index, bar in enumerate(self.bars) for place, chord in enumerate(bar.chords)]
        here = 36
        for (index, beat, chord), following in zip(chords, [*chords[1:], None]):
            style = self.bars[index].section.get("bass")
            if not style:
                continue
            low, high = (36, 50) if style == "bowed" else (28, 48)
            root = self.nearest(chord.bass, here, low, high)
            target = self.nearest(following[2].bass, root, low, high) if following else root
            line = self.bass_line(style, chord, root, target, low, high)
            for at, length, pitch, velocity in line:
                if style == "bowed":  # by the cellos, who have no contrabass under them
                    self.play("strings", index, beat + at, length, pitch, velocity - 30, lag=-CELLOS)
                else:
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
        if style in ("long", "bowed"):
            return [(0, chord.beats * 0.97, root, 84)]
        if chord.beats == 2:
            if style == "walk":
                return [(0, 0.95, root, 86), (1, 0.9, self.way_in(root, target), 78)]
            return [(0, 1.85, root, 88)]
        if style == "walk" and chord.beats == 4:
            second, third_beat = self.dice.choice([(third, fifth), (fifth, third), (fifth, root)])
            last = self.way_in(third_beat, target)
            return [(0, 0.95, root, 88), (1, 0.9, second, 76), (2, 0.95, third_beat, 84), (3, 0.9, last, 76)]
        if chord.beats == 3:
            return self.waltz(style, root, third, fifth, target)
        line = [(0, 1.9, root, 90), (2, 1.9, fifth, 82)]
        if self.dice.random() < 0.4:  # a step into the next bar, now and then
            line = [(0, 1.9, root, 90), (2, 0.95, fifth, 82), (3, 0.9, self.way_in(fifth, target), 76)]
        elif self.dice.random() < 0.3:
            line = [(0, 1.4, root, 90), (1.5, 0.45, root, 66), (2, 1.9, fifth, 82)]
        return line

    def waltz(self, style, root, third, fifth, target):
        """A bar of three: it stands on the one, and the faster it walks the more it leans into the next."""
        moving = self.dice.random() < (0.85 if style == "walk" else 0.3)
        if not moving:
            return [(0, 1.9, root, 88), (2, 0.9, fifth, 74)] if self.dice.random() < 0.5 else [(0, 2.9, root, 90)]
        if style == "walk":
            middle = self.dice.choice((third, fifth))
            return [(0, 0.95, root, 90), (1, 0.9, middle, 76), (2, 0.9, self.way_in(middle, target), 78)]
        return [(0, 1.9, root, 90), (2, 0.9, self.way_in(root, target), 74)]

    def way_in(self, here, target):
        """The semitone beside the next root, from the side where the line is, but never the same note again."""
        near, far = (target + 1, target - 1) if here > target else (target - 1, target + 1)
        return far if near == here else near

    def brushes(self):
        """The right brush taps or strokes (38 and 40 in the kit), the foot closes the hi-hat (44) on two and four."""
        for index, bar in enumerate(self.bars):
            style, full = bar.section.get("brushes"), bar.section.get("brushes") == "full"
            if style in ("light", "full"):
                for beat in (1, 3) if bar.beats == 4 else (1,):
                    self.play("brushes", index, beat, 0.2, 44, 46)
                    self.play("brushes", index, beat, 0.2, 38, 58 if full else 50)
                for beat in range(bar.beats):
                    if self.dice.random() < (0.45 if full else 0.2):
                        self.play("brushes", index, beat + 0.5, 0.2, 38, self.dice.randint(26, 38))
            if full:
                for beat in (0, 1.5, 2, 3.5) if bar.beats == 4 else (0, 1.5, 2):
                    if self.dice.random() < 0.85:
                        self.play("brushes", index, beat, 0.2, 40, 40 if beat % 1 else 50)
            if style and style != "swirl" and bar.last:
                for step in range(3):
                    self.play("brushes", index, bar.beats - 1.5 + step / 2, 0.2, 39, 44 + 6 * step)

    def stirring(self):
        """The left brush goes round on the skin, twice in a bar: a score for the "paper" of materials.orc."""
        for index, bar in enumerate(self.bars):
            if "brushes" not in bar.section:
                continue
            for beat in (0, bar.beats / 2):
                start = self.seconds(index, beat)
                length = (self.seconds(index, beat + bar.beats / 2) - start) * 1.15
                level = -13 + self.dice.uniform(-1.5, 1.5) - (0 if beat else 1.5)
                low, high = self.dice.uniform(1300, 1600), self.dice.uniform(2300, 2800)
                yield f'i "paper" {start:.3f} {length:.3f} {level:.1f} {low:.0f} {0.35 + beat / 10:.2f} {high:.0f} 0.45'


def write_midi(path, player, notes, faders, end):
    """A MIDI file with one track, in which a tick is a millisecond."""
    channel = 9 if player == "brushes" else 0
    events = [(0, 0, bytes([0xC0 | channel, PROGRAMS[player]]))]
    events += [(round(at * 1000), 1, bytes([0xB0 | channel, fader, value])) for at, fader, value in faders]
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
    folder, *sheets = map(Path, sys.argv[1:])
    band = Band([bar for sheet in sheets for bar in read_sheet(sheet)])
    band.tune()
    band.accompany()
    band.bass()
    band.brushes()
    end = band.starts[-1] + RING
    for player, notes in band.parts.items():
        write_midi(folder / f"{player}.mid", player, notes, band.faders[player], end)
    (folder / "stirring.sco").write_text("\n".join([*band.stirring(), f"f 0 {end:.3f}", ""]))
    print(band.starts[-1] - band.starts[0])


if __name__ == "__main__":
    main()
