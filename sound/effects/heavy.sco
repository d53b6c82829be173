; No way back: a heavy ledger closes on a heavy table.
i "paper"  0      0.120 -18  1400  0.46  500   0.1
i "thump"  0      0.70  -3   38    0.50
i "wood"   0      0.60  -9   41    0.46
i "wood"   0      0.40  -13  53    0.50
i "wood"   0.022  0.50  -13  45    0.54
i "thump"  0.215  0.40  -15  36    0.52
i "room"   0      1.05  -9   0.7
