namespace AssetBuilder.Sound;

/// <summary>Plays a tune: everyone on their own, then together in one room.</summary>
static class Band
{
    /// <summary>Tunes lie below the effects, so that a word is never lost in the music.</summary>
    const double Level = -19;
    const double LongestEcho = 4;

    public static Wave Play(Tune tune, string cache)
    {
        var arranger = new Arranger(tune);
        var parts = tune.Band.Select(player => (Player: player, Notes: arranger.Arrange(player))).Where(part => part.Notes.Count > 0).ToList();
        var waves = parts.AsParallel().AsOrdered().Select(part => Perform(part.Player, part.Notes, cache)).ToList();
        var sum = new Wave();
        var toRoom = new Wave();
        for (int i = 0; i < parts.Count; i++)
        {
            sum.Add(waves[i]);
            toRoom.Add(waves[i], 0, (float)parts[i].Player.Room / 100);
        }
        sum.Add(Room.Echo(toRoom));
        Open(sum);

        int end = Wave.At(arranger.Seconds);
        if (tune.Loops)
            Close(sum, end);
        else
            sum.TrimEnd(-56, 0.5);
        Fader.Ride(sum, tune.Loops);
        sum.Scale(Decibel.ToGain(Level + tune.Volume - Loudness.OfTune(sum)));
        Limiter.Apply(sum);
        return sum;
    }

    static Wave Perform(Player player, List<Note> notes, string cache)
    {
        var wave = Instruments.Play(player.Instrument, notes, cache);
        Colour(wave, player);
        // Recordings differ in loudness by far more than players do: all begin equal.
        wave.Scale(Decibel.ToGain(Level + player.Volume - Loudness.OfTune(wave)));
        return wave;
    }

    /// <summary>The player's place and tone.</summary>
    static void Colour(Wave wave, Player player)
    {
        if (player.Mellow > 0)
        {
            var left = new Filter();
            var right = new Filter();
            for (int i = 0; i < wave.Length; i++)
            {
                left.Next(wave.Left[i], player.Mellow);
                right.Next(wave.Right[i], player.Mellow);
                (wave.Left[i], wave.Right[i]) = (left.Low, right.Low);
            }
        }
        if (player.Sway > 0)
            for (int i = 0; i < wave.Length; i++)
            {
                float swing = 0.28f * MathF.Sin(i * MathF.Tau * (float)player.Sway / Wave.Rate);
                wave.Left[i] *= 1 - swing;
                wave.Right[i] *= 1 + swing;
            }
        wave.Pan(player.Pan / 100);
    }

    /// <summary>Takes out the rumble below the lowest string.</summary>
    static void Open(Wave wave)
    {
        var left = new Filter();
        var right = new Filter();
        for (int i = 0; i < wave.Length; i++)
        {
            left.Next(wave.Left[i], 32);
            right.Next(wave.Right[i], 32);
            (wave.Left[i], wave.Right[i]) = (left.High, right.High);
        }
    }

    /// <summary>What rings beyond the end sounds under the beginning: the tune can go round for ever.</summary>
    static void Close(Wave wave, int end)
    {
        int beyond = Math.Min(wave.Length - end, Wave.At(LongestEcho));
        for (int i = 0; i < beyond; i++)
        {
            float fade = 1 - (float)i / beyond;
            wave.Left[i] += wave.Left[end + i] * fade;
            wave.Right[i] += wave.Right[end + i] * fade;
        }
        wave.Resize(end);
    }
}
