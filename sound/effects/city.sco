; The map of a city unfolds, twice in a breath, and comes to lie on a desk. It opens all evening, so it stays small.
i "paper"  0      0.090 -14  1500  0.40  3400  0.55
i "paper"  0.085  0.110 -12  2000  0.58  4200  0.35
i "wood"   0.178  0.10  -16  72    0.50
i "paper"  0.176  0.060 -17  2400  0.50  900   0.05
i "room"   0      0.30  -13  0.4
