; A house begins: two blows of a mallet, then the beam sits, a fifth below.
i "wood"   0      0.30  -8   72    0.44
i "chip"   0      0.06  -15  1100  0.44
i "thump"  0      0.15  -14  48    0.44
i "wood"   0.135  0.30  -8   72    0.50
i "chip"   0.135  0.06  -15  1100  0.50
i "thump"  0.135  0.15  -14  48    0.50
i "wood"   0.330  0.50  -5   65    0.54
i "wood"   0.330  0.50  -12  53    0.54
i "chip"   0.330  0.06  -13  900   0.54
i "thump"  0.330  0.45  -8   41    0.50
i "room"   0      0.85  -11  0.55
