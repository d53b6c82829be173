; One chip put down on another, where it rocks once more.
i "chip"   0      0.12  -8   2350  0.50
i "chip"   0.031  0.10  -9   2710  0.54
i "chip"   0.060  0.09  -11  2480  0.52
i "room"   0      0.16  -10  0.45
