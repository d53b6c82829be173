; A house begins: two blows of a mallet, then the beam sits.
i "wood"   0      0.30  -8   53    0.44
i "thump"  0      0.15  -16  50    0.44
i "wood"   0.135  0.30  -8   53    0.50
i "thump"  0.135  0.15  -16  50    0.50
i "wood"   0.330  0.50  -5   60    0.54
i "thump"  0.330  0.45  -8   41    0.50
i "paper"  0.345  0.160 -24  1500  0.56  700  0.1
i "room"   0      0.85  -11  0.55
