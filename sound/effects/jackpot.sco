; The one that the whole floor hears: wood and glass run up two octaves, and the machine empties itself.
i "thump"  0      0.50  -8   41    0.50
i "wood"   0.000  0.40  -9   65    0.30
i "wood"   0.085  0.40  -8.5 69    0.35
i "wood"   0.170  0.40  -8.5 72    0.40
i "wood"   0.255  0.40  -8   74    0.45
i "wood"   0.340  0.40  -8   77    0.50
i "wood"   0.425  0.40  -7.5 81    0.55
i "wood"   0.510  0.40  -7.5 84    0.60
i "wood"   0.595  0.40  -7   86    0.65
i "glass"  0.680  2.20  -9   89    0.40
i "glass"  0.695  2.20  -11  84    0.60
i "glass"  0.710  2.20  -12  81    0.50
i "wood"   0.680  0.60  -8   77    0.50
i "thump"  0.680  0.50  -9   41    0.50
i "pour"   0.560  1.90  -10  2600  0.50  58  "coin"  1.15
i "glass"  1.360  1.55  -15  93    0.30
i "glass"  1.700  1.25  -17  96    0.70
i "room"   0      2.98  -10  0.75
