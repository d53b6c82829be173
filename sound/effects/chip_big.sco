; A whole stack pushed over the felt: it slides, and the chips run down on each other.
i "paper"  0      0.20  -22  900   0.45  600  0.4
i "chip"   0      0.12  -8   1850  0.42
i "chip"   0.052  0.12  -10  2140  0.47
i "chip"   0.095  0.12  -9   1960  0.52
i "chip"   0.131  0.12  -11  2290  0.55
i "chip"   0.162  0.12  -10  2060  0.50
i "chip"   0.188  0.12  -12  2420  0.58
i "chip"   0.211  0.12  -11  2230  0.53
i "chip"   0.232  0.12  -13  2520  0.60
i "thump"  0.245  0.20  -16  53    0.50
i "room"   0      0.50  -10  0.5
