; The lever falls and the reels run. The clicks keep the time in which the reels on the page change their symbols: each
; waits 0.006 s longer than the one before. One reel after the other comes to rest, on five notes of the tune's key.
i "thump"  0      0.25  -16  48    0.60
i "knock"  0      0.10  -14  800   0.60
i "coin"   0.004  0.25  -22  2100  0.62
{ 26 N
i "chip"   [0.032 * $N + 0.003 * $N * ($N - 1)] 0.06 [-14 - 0.2 * $N] [1500 + 260 * ($N % 3)] [0.4 + 0.1 * ($N % 3)]
}
i "paper"  0.030  2.65  -24  1700  0.50  900  0.08
i "knock"  0.684  0.15  -7   900   0.30
i "wood"   0.684  0.30  -11  77    0.30
i "knock"  1.040  0.15  -7   900   0.40
i "wood"   1.040  0.30  -11  79    0.40
i "knock"  1.492  0.15  -7   900   0.50
i "wood"   1.492  0.30  -11  81    0.50
i "knock"  2.040  0.15  -7   900   0.60
i "wood"   2.040  0.30  -11  84    0.60
i "knock"  2.684  0.15  -7   900   0.70
i "wood"   2.684  0.30  -11  86    0.70
i "room"   0      3.00  -12  0.5
