; A card dealt: it slides off the deck and snaps onto the table.
i "paper"  0      0.075 -12  2100  0.46  4200  0.08
i "chip"   0.066  0.05  -20  1250  0.52
i "paper"  0.064  0.050 -9   3300  0.52  1500  0.06
i "room"   0      0.18  -12  0.4
