<CsoundSynthesizer>
<CsInstruments>
; Makes a sound GAIN dB louder and turns it down by itself wherever it would pass CEILING dB: it looks 7 ms ahead, so a
; peak never has to be cut. The sound comes out 320 samples late, LENGTH seconds of it.
;
;   csound -W -3 -o OUT.wav limiter.csd --omacro:IN=IN.wav --omacro:GAIN=6 --omacro:CEILING=-2 --smacro:LENGTH=10

sr     = 44100
ksmps  = 32
nchnls = 2
0dbfs  = 1

#define AHEAD    #10#    ; blocks of ksmps
#define RECOVERY #0.15#  ; seconds

instr limiter
    iceiling = ampdbfs($CEILING)
    kneeded[] init $AHEAD + 1
    kgains[]  init $AHEAD
    kblock    init 0
    kgain     init 1
    if kblock == 0 then
        kneeded = 1
        kgains = 1
    endif

    aleft, aright diskin2 "$IN", 1
    aleft  *= ampdbfs($GAIN)
    aright *= ampdbfs($GAIN)
    kleft  max_k aleft, 1, 1
    kright max_k aright, 1, 1
    kneeded[kblock % ($AHEAD + 1)] = min(1, iceiling / max(kleft, kright, iceiling))
    kgain  = min(minarray(kneeded), kgain + (1 - kgain) * ksmps / sr / $RECOVERY)
    kgains[kblock % $AHEAD] = kgain
    again  interp sumarray(kgains) / $AHEAD
    outs delay(aleft, $AHEAD * ksmps / sr) * again, delay(aright, $AHEAD * ksmps / sr) * again
    kblock += 1
endin
</CsInstruments>
<CsScore>
i "limiter" 0 $LENGTH
</CsScore>
</CsoundSynthesizer>
