; No way back: a heavy ledger closes on a heavy table. The boards of the table answer with a dark third.
i "paper"  0      0.070 -8   1500  0.46  600   0.1
i "thump"  0      0.70  -5   38    0.50
i "wood"   0      0.60  -12  41    0.46
i "wood"   0      0.45  -7   62    0.46
i "wood"   0.018  0.45  -8   65    0.54
i "thump"  0.205  0.40  -14  36    0.52
i "room"   0      1.05  -9   0.7
