; The lever falls and the reels run. The clicks keep the time in which the reels on the page change their symbols:
; each waits 0.006 s longer than the one before.
i "thump"  0      0.25  -10  48    0.60
i "coin"   0.004  0.25  -20  2100  0.62
{ 16 N
i "chip"   [0.032 * $N + 0.003 * $N * ($N - 1)] 0.06 [-12 - 0.35 * $N] [1500 + 260 * ($N % 3)] [0.4 + 0.1 * ($N % 3)]
}
i "paper"  0.030  1.05  -27  1500  0.50  700  0.08
i "room"   0      1.19  -11  0.5
