; One chip put down on another.
i "chip"   0      0.12  -8   2350  0.50
i "chip"   0.031  0.10  -11  2710  0.54
i "room"   0      0.16  -10  0.45
