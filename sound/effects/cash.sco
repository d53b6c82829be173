; Money paid: a note leaves the hand, one coin follows it. The most frequent sound of all, so it stays small.
i "paper"  0      0.060 -13  3000  0.46  4600  0.10
i "coin"   0.042  0.24  -12  3250  0.54
i "coin"   0.098  0.20  -19  3720  0.57
i "room"   0      0.30  -12  0.45
