; The materials that every sound of the game is made of: glass, wood, coins, clay chips, paper, a knock on a
; board, and a thump under them.
;
; Every score line starts alike:   i "material"  start  length  level (dB)  pitch  pan (0 left .. 1 right)
; Pitch is a MIDI note for "glass", "wood" and "thump" and a frequency in Hz for the others. Tuned sounds keep to
; the notes F G A C D, which lie in the key of the music, whenever they happen to fall.

sr     = 44100
ksmps  = 8
nchnls = 2
0dbfs  = 1
seed 1907

gaRoomLeft  init 0
gaRoomRight init 0

; One mode of a struck body: a sine that loses 60 dB in `idecay` seconds.
opcode Ring, a, iii
    ifreq, ilevel, idecay xin
    aenv expon ilevel, idecay, ilevel * 0.001
    xout poscil(aenv, ifreq)
endop

; The tick of the touch itself: a few milliseconds of noise around a frequency.
opcode Touch, a, iii
    ifreq, ilevel, idecay xin
    aenv expon ilevel, idecay, ilevel * 0.001
    xout butterbp(noise(aenv, 0), ifreq, ifreq * 0.8) * 2
endop

; Puts a sound at its place between the speakers and sends a share of it to the room.
opcode Place, 0, aii
    asound, ipan, isend xin
    asound *= linseg(0, 0.0004, 1, p3 - 0.0104, 1, 0.01, 0)
    aleft  = asound * cos(ipan * $M_PI_2)
    aright = asound * sin(ipan * $M_PI_2)
    gaRoomLeft  += aleft * isend
    gaRoomRight += aright * isend
    outs aleft, aright
endop

; The rim of a thin glass. Its upper modes are out of tune, which is what makes it glass and not a bell.
instr glass
    ilevel = ampdbfs(p4)
    ifreq  = cpsmidinn(p5)
    idecay = 1.5 * (880 / ifreq) ^ 0.5
    a1 Ring ifreq, ilevel, idecay
    a2 Ring ifreq * 1.003, ilevel * 0.35, idecay * 0.9
    a3 Ring ifreq * 2.32, ilevel * 0.16, idecay * 0.4
    a4 Ring ifreq * 4.25, ilevel * 0.07, idecay * 0.2
    a5 Touch ifreq * 4, ilevel * 0.12, 0.012
    Place a1 + a2 + a3 + a4 + a5, p6, 0.35
endin

; A wooden bar over a hollow, struck with a soft mallet.
instr wood
    ilevel = ampdbfs(p4)
    ifreq  = cpsmidinn(p5)
    idecay = 0.75 * (262 / ifreq) ^ 0.6
    a1 Ring ifreq, ilevel, idecay
    a2 Ring ifreq * 3.93, ilevel * 0.28, idecay * 0.28
    a3 Ring ifreq * 9.24, ilevel * 0.10, idecay * 0.10
    a4 Touch ifreq * 2.5, ilevel * 0.5, 0.018
    Place a1 + a2 + a3 + a4, p6, 0.25
endin

; A coin: the modes of a free metal disc, each one doubled because no coin is quite round.
instr coin
    ilevel = ampdbfs(p4)
    ifreq  = p5
    a1 Ring ifreq, ilevel * 0.55, 0.32
    a2 Ring ifreq * 1.008, ilevel * 0.45, 0.28
    a3 Ring ifreq * 1.73, ilevel * 0.50, 0.22
    a4 Ring ifreq * 1.744, ilevel * 0.40, 0.20
    a5 Ring ifreq * 2.33, ilevel * 0.28, 0.14
    a6 Ring ifreq * 3.91, ilevel * 0.10, 0.07
    a7 Touch ifreq * 1.4, ilevel * 0.7, 0.008
    Place a1 + a2 + a3 + a4 + a5 + a6 + a7, p6, 0.2
endin

; A clay chip on another: the same disc, but the clay swallows it at once.
instr chip
    ilevel = ampdbfs(p4)
    ifreq  = p5
    a1 Ring ifreq, ilevel * 0.8, 0.070
    a2 Ring ifreq * 1.73, ilevel * 0.55, 0.050
    a3 Ring ifreq * 2.33, ilevel * 0.30, 0.030
    a4 Ring ifreq * 0.31, ilevel * 0.45, 0.080
    a5 Touch ifreq * 1.2, ilevel * 0.3, 0.010
    Place a1 + a2 + a3 + a4 + a5, p6, 0.15
endin

; Knuckles on a hard board, right where a phone's speaker and the ear are at their best.
instr knock
    ilevel = ampdbfs(p4)
    ifreq  = p5
    a1 Ring ifreq, ilevel * 0.8, 0.26
    a2 Ring ifreq * 1.52, ilevel * 0.4, 0.15
    a3 Ring ifreq * 2.19, ilevel * 0.2, 0.07
    a4 Touch ifreq * 1.3, ilevel * 0.5, 0.03
    Place tanh((a1 + a2 + a3 + a4) * 1.5) / 1.5, p6, 0.2
endin

; Paper moving: noise with a grain, sweeping from the pitch to p7 Hz and loudest at the share p8 of its length.
instr paper
    ilevel = ampdbfs(p4)
    ipeak  = p3 * p8
    kfreq  expon p5, p3, p7
    kenv   linseg 0, ipeak, 1, p3 - ipeak, 0
    kgrain randh 0.45, 330, 0.37
    anoise noise ilevel * 3, 0
    alow   butterbp anoise, kfreq, kfreq * 0.7
    ahigh  butterbp anoise, kfreq * 2.1, kfreq * 0.9
    Place (alow + ahigh * 0.5) * a(kenv) * (0.55 + interp(kgrain)), p6, 0.12
endin

; Weight: a body that drops a little in pitch as it lands. The knock above it carries it on small speakers.
instr thump
    ilevel = ampdbfs(p4)
    ifreq  = cpsmidinn(p5)
    kbend  expseg 1.7, 0.035, 1, p3, 1
    aenv   expon ilevel, 0.55, ilevel * 0.001
    abody  poscil aenv, ifreq * kbend
    aknock Touch 420, ilevel * 1.6, 0.09
    aclick Touch 1100, ilevel * 0.9, 0.04
    Place tanh((abody + aknock + aclick) * 1.6) / 1.6, p6, 0.25
endin

; Many coins or chips poured out. p4 level, p5 lowest pitch, p6 pan, p7 how many, p8 "coin" or "chip",
; p9 bend of the stream: 1 is even, more than 1 crowds the start.
instr pour
    icount = 0
    while icount < p7 do
        iat    = p3 * (icount / p7) ^ p9 + random(0, 0.02)
        ilevel = p4 - random(0, 7) - 5 * icount / p7
        ipan   = limit(p6 + random(-0.3, 0.3), 0, 1)
        schedule p8, iat, 0.35, ilevel, p5 * random(1, 1.6), ipan
        icount += 1
    od
endin

; The small panelled room that all of them stand in. p4 is its level (dB), p5 its depth from 0 to 1.
instr room
    aleft, aright reverbsc gaRoomLeft, gaRoomRight, p5, 7000
    outs aleft * ampdbfs(p4), aright * ampdbfs(p4)
    clear gaRoomLeft, gaRoomRight
endin
