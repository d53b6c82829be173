; A full casino floor, heard from the bar at its edge: people, machines, tables, and the hall around them.

#include "materials.orc"

; Somebody talking too far away to be understood. p4 level, p5 pitch of the voice in Hz, p6 pan, p7 size of the head.
; Phrases come and go, syllables run at their own pace inside them, and every syllable moves to another vowel.
instr guest
    ipace    = random(3.6, 5.2)
    ktalking randomh 0, 1, random(0.3, 0.6)
    kphrase  port (ktalking > 0.42 ? 1 : 0), 0.09
    ksyll    randomi 0, 1, ipace * 2
    kfall    randomi 0.88, 1.22, 1.1
    kfreq    = p5 * kfall * (1 + 0.05 * ksyll)
    avoice   vco2 0.5, kfreq
    avoice   tone avoice, 1400
    abreath  noise 0.03, 0
    avoice   = (avoice + abreath) * a(kphrase * ksyll * ksyll)
    kopen    randomi 280, 760, ipace
    kfront   randomi 800, 2400, ipace
    a1 butterbp avoice, kopen * p7, 110
    a2 butterbp avoice, kfront * p7, 160
    a3 butterbp avoice, 2900 * p7, 800
    ; A hiss of s and t between the syllables, without which a crowd sounds like cattle.
    khiss    randomh 0, 1, ipace * 2
    ahiss    butterbp noise(0.02, 0), 4300, 2500
    ahiss    *= a(port((khiss > 0.82 ? 1 : 0) * kphrase, 0.02))
    Place (a1 + a2 * 1.2 + a3 + ahiss) * ampdbfs(p4), p6, 0.8
endin

; The ball runs round the wheel, slower and slower.
instr ball
    kturn   expon 2.4, p3, 0.7
    kround  oscili 0.45, kturn
    kenv    linseg 0, 0.8, 1, p3 - 2, 0.6, 1.2, 0
    arolling butterbp noise(ampdbfs(p4), 0), 1250 + 300 * kround, 350
    Place arolling * a(kenv * (0.55 + kround)), p6, 0.6
endin

; Everything that happens on the floor in p3 seconds. Nothing has a pattern, and nothing is near enough to stand out.
instr floor
    iguest = 0
    while iguest < 34 do
        iwoman = iguest % 2
        ipitch = iwoman == 1 ? random(175, 235) : random(92, 140)
        schedule "guest", 0, p3, random(-14, -6), ipitch, random(0.05, 0.95), iwoman == 1 ? 1.16 : 1
        iguest += 1
    od
    iat = 0
    while iat < p3 - 1 do
        iwhat = random(0, 1)
        ipan  = random(0.05, 0.95)
        ifar  = random(-9, 0)
        if iwhat < 0.34 then ; reels come to rest
            ireel = random(1100, 1700)
            schedule "chip", iat, 0.1, -19 + ifar, ireel, ipan
            schedule "chip", iat + random(0.3, 0.4), 0.1, -19 + ifar, ireel, ipan
            schedule "chip", iat + random(0.7, 0.9), 0.1, -18 + ifar, ireel * 0.96, ipan
        elseif iwhat < 0.56 then ; chips are stacked
            schedule "pour", iat, random(0.3, 0.7), -17 + ifar, 1900, ipan, int(random(4, 11)), "chip", 1
        elseif iwhat < 0.70 then ; a machine pays out
            schedule "pour", iat, random(0.8, 2.2), -28 + ifar, 2500, ipan, int(random(8, 26)), "coin", 1
        elseif iwhat < 0.82 then ; glasses on a tray
            schedule "glass", iat, 0.7, -30 + ifar, int(random(90, 99)), ipan
            schedule "glass", iat + random(0.06, 0.3), 0.7, -33 + ifar, int(random(90, 99)), ipan
        elseif iwhat < 0.92 then ; a machine calls for company, one note at a time
            schedule "glass", iat, 1.2, -27 + ifar, 72 + 12 * int(random(0, 2)), ipan
        else ; cards are riffled
            schedule "paper", iat, 0.45, -25 + ifar, 2200, ipan, 3600, 0.7
        endif
        iat += random(0.15, 1.3)
    od
    iat = 4
    while iat < p3 - 9 do
        schedule "ball", iat, random(6, 8), -17, 0, random(0.2, 0.8)
        iat += random(17, 29)
    od
endin

; The hall itself: air, carpets and a high ceiling.
instr hall
    ahum butterlp noise(ampdbfs(-30), 0), 160
    ahum butterhp ahum, 50
    aair butterbp noise(ampdbfs(-52), 0), 700, 900
    outs ahum + aair, ahum + aair
endin
