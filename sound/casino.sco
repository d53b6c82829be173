; A minute and a half, with a lead-in of 4 s in which the hall fills and 8 s at the end that are laid over the start.
i "floor"  0  102
i "hall"   0  102
i "room"   0  102  -4  0.86
