; A house begins: two blows of a mallet, then the beam sits, a fifth below.
i "wood"   0      0.30  -9   79    0.44
i "knock"  0      0.15  -2   1050  0.44
i "thump"  0      0.15  -24  48    0.44
i "wood"   0.135  0.30  -9   79    0.50
i "knock"  0.135  0.15  -2   1050  0.50
i "thump"  0.135  0.15  -24  48    0.50
i "wood"   0.330  0.50  -7   72    0.54
i "wood"   0.330  0.50  -19  60    0.54
i "knock"  0.330  0.20  0    780   0.54
i "thump"  0.330  0.45  -17  41    0.50
i "room"   0      0.85  -11  0.55
