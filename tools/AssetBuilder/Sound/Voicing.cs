namespace AssetBuilder.Sound;

/// <summary>Lays chords under a hand so that each finger moves as little as it can: what makes a row of chords sound like one thought.</summary>
sealed class Voicing(int voices, int low, int high)
{
    int[] last;

    public int[] Next(Chord chord)
    {
        int[] best = null;
        double least = double.MaxValue;
        Try(new int[voices], 0);
        return last = best;

        void Try(int[] hand, int voice)
        {
            if (voice == voices)
            {
                var sorted = hand.Order().ToArray();
                double cost = Cost(sorted);
                if (cost < least)
                    (least, best) = (cost, sorted);
                return;
            }
            int step = (chord.Root + chord.Colours[voice]) % 12;
            for (int pitch = low + (step - low % 12 + 12) % 12; pitch <= high; pitch += 12)
            {
                hand[voice] = pitch;
                Try(hand, voice + 1);
            }
        }
    }

    double Cost(int[] hand)
    {
        double cost = Math.Abs(hand.Average() - (low + high) / 2.0) * 0.35;
        for (int i = 1; i < hand.Length; i++)
        {
            int gap = hand[i] - hand[i - 1];
            // Half steps bite, narrow gaps low down growl, wide ones leave a hole.
            if (gap == 0)
                cost += 40;
            if (gap == 1)
                cost += 32;
            if (gap < 3 && hand[i - 1] < 52)
                cost += 6;
            if (gap > 7)
                cost += (gap - 7) * 2;
        }
        if (last is null)
            return cost;
        for (int i = 0; i < hand.Length; i++)
            cost += Math.Abs(hand[i] - last[i]) * (i == hand.Length - 1 ? 1.6 : 1);
        return cost;
    }
}
