namespace AssetBuilder.Sound;

/// <summary>A hand at the desk: lifts what is too quiet to be heard through a game and takes back what would push to the front.</summary>
static class Fader
{
    const double Block = 0.5;
    /// <summary>Blocks that it listens to on either side before it moves.</summary>
    const int Patience = 4;
    const double Strength = 0.55;
    const double Most = 5;

    public static void Ride(Wave wave, bool loops)
    {
        var blocks = Loudness.Course(wave, Block);
        if (blocks.Count < Patience * 2)
            return;
        double usual = Loudness.OfTune(wave);
        var moves = new double[blocks.Count];
        for (int i = 0; i < moves.Length; i++)
        {
            double power = 0;
            int heard = 0;
            for (int k = i - Patience; k <= i + Patience; k++)
                if (loops || k >= 0 && k < moves.Length)
                {
                    power += blocks[(k + moves.Length) % moves.Length];
                    heard++;
                }
            // What rings out at the end is meant to go.
            moves[i] = Math.Clamp((usual - Loudness.ToLevel(power / heard)) * Strength, -Most, Most);
            if (!loops && i > 0 && i + Patience * 2 > moves.Length)
                moves[i] = Math.Min(moves[i], moves[i - 1]);
        }
        for (int i = 0; i < wave.Length; i++)
        {
            double place = (double)i / Wave.Rate / Block - 0.5;
            int from = (int)Math.Floor(place);
            double way = place - from, a = At(from), b = At(from + 1);
            float gain = Decibel.ToGain(a + (b - a) * way);
            wave.Left[i] *= gain;
            wave.Right[i] *= gain;
        }

        double At(int i) => moves[loops ? (i + moves.Length) % moves.Length : Math.Clamp(i, 0, moves.Length - 1)];
    }
}
