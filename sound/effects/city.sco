; A new city: a map is rolled out, and under it opens a wide chord of fifths.
i "paper"  0      0.280 -17  1100  0.35  2600  0.30
i "thump"  0      0.50  -13  41    0.50
i "wood"   0      0.60  -8   53    0.42
i "wood"   0.065  0.60  -9   60    0.50
i "wood"   0.130  0.60  -10  67    0.58
i "glass"  0.205  0.98  -13  79    0.38
i "glass"  0.270  0.92  -13  84    0.62
i "room"   0      1.19  -9   0.75
