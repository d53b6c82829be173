; Money taken in: coins drop into a wooden till, and the till answers.
i "coin"   0      0.35  -12  2900  0.42
i "coin"   0.070  0.35  -13  3420  0.56
i "coin"   0.125  0.35  -15  3080  0.48
i "wood"   0.170  0.40  -8   77    0.48
i "wood"   0.250  0.45  -7   81    0.52
i "room"   0      0.70  -11  0.5
