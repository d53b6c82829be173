; Something went well: wood climbs a chord, glass stands on top of it.
i "wood"   0      0.40  -8   65    0.40
i "wood"   0.095  0.40  -8   69    0.46
i "wood"   0.190  0.40  -7   72    0.54
i "glass"  0.285  0.90  -8   77    0.50
i "glass"  0.297  0.88  -14  84    0.62
i "wood"   0.285  0.40  -11  77    0.50
i "room"   0      1.18  -12  0.65
