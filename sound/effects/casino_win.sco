; The table pays: a handful of coins, and two glasses touch.
i "glass"  0      0.80  -10  81    0.42
i "glass"  0.090  0.90  -9   84    0.58
i "glass"  0.180  0.90  -9   89    0.50
i "pour"   0.060  0.70  -14  2700  0.50  16  "coin"  1.2
i "room"   0      1.19  -12  0.6
