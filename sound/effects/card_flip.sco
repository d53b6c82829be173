; A card turned over: the corner lifts with a bend in the air, then the face lies flat.
i "paper"  0      0.030 -12  4600  0.44  5200  0.10
i "paper"  0.035  0.120 -13  1300  0.50  3600  0.60
i "wood"   0.150  0.08  -24  72    0.55
i "paper"  0.148  0.060 -10  2600  0.55  900   0.05
i "room"   0      0.30  -12  0.4
