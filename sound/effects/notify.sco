; Somebody wants a word: the rising sixth that opens the tune, on glass with a little wood behind it.
i "glass"  0      0.80  -9   72    0.44
i "wood"   0      0.30  -15  72    0.44
i "glass"  0.150  0.85  -8   81    0.56
i "wood"   0.150  0.30  -15  81    0.56
i "room"   0      1.00  -12  0.6
