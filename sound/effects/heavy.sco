; No way back: a heavy ledger closes on a heavy table. The boards of the table answer with a dark third.
i "paper"  0      0.070 -8   1500  0.46  900   0.1
i "knock"  0.004  0.30  2    740   0.48
i "thump"  0      0.70  -14  38    0.50
i "wood"   0      0.45  -10  74    0.46
i "wood"   0.018  0.45  -10  77    0.54
i "wood"   0      0.60  -19  53    0.50
i "knock"  0.205  0.20  -9   820   0.53
i "thump"  0.205  0.40  -22  36    0.52
i "room"   0      1.05  -10  0.7
