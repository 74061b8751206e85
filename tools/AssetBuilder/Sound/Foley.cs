/*
 * Renders an Effect to a finished wave. Play goes through the layers and their repeats, gets each
 * sound from Perform (recorded instruments) or Generate (tones and noise), and mixes it into a dry
 * sum and a send for the room. The echo, the loudness, the trimming and the limiter follow in that
 * order. One Random runs through all layers, so the order of draws is part of the result.
 */
namespace AssetBuilder.Sound;

/// <summary>Makes effects: instruments for what can be played, tones and noise for pops, swishes and sparkle.</summary>
static class Foley
{
    /// <summary>The loudest moment of an effect of level 0.</summary>
    const double Level = -14;
    /// <summary>How long a note rings after it is let go.</summary>
    const double Ring = 0.45;

    public static Wave Play(Effect effect, string cache)
    {
        var sum = new Wave();
        var toRoom = new Wave();
        // The seed comes from the number of layers, so the same effect sounds the same in each
        // build. A layer that draws more or fewer numbers changes the chance of those after it.
        var chance = new Random(effect.Layers.Count + 17);
        foreach (var layer in effect.Layers)
            for (int time = 0; time < layer.Times; time++)
            {
                var wave = layer.Kind == "play" ? Perform(layer, time, chance, cache) : Generate(layer, time, chance);
                float gain = Decibel.ToGain(layer.Volume - time * layer.Drop);
                int at = Wave.At((layer.At + (layer.Times > 1 ? time * layer.Every : 0)) / 1000);
                sum.Add(wave, at, gain);
                toRoom.Add(wave, at, gain * (float)layer.Room / 100);
            }
        sum.Add(Room.Echo(toRoom));
        // Measured with the echo already in, so that the room counts too. An effect of level 0
        // that measures -20 is lifted by 6 decibels. The limiter has to come later, since this
        // step can push peaks over its ceiling.
        sum.Scale(Decibel.ToGain(Level + effect.Level - Loudness.OfEffect(sum)));
        sum.TrimEnd(-44, 0.12);
        Limiter.Apply(sum);
        return sum;
    }

    static Wave Perform(Layer layer, int time, Random chance, string cache)
    {
        var notes = new List<Note>();
        // Times come in milliseconds and leave in seconds. Hold is the length if it is set,
        // otherwise decay. The pitch is cut to a whole key: 60 with a rise of 0.5 is still 60 on
        // the second time and 61 on the third.
        void Add(double at, double[] chord, double force)
        {
            foreach (double pitch in chord)
                notes.Add(new(at / 1000, (layer.Hold > 0 ? layer.Hold : layer.Decay) / 1000, (int)(pitch + time * layer.Rise), (int)force));
        }
        if (layer.Scatter > 0)
            foreach (var (at, height) in Scattered(layer, chance))
                Add(at, height, layer.Force * (0.6 + 0.4 * chance.NextDouble()));
        else
            for (int i = 0; i < layer.Heights.Count; i++)
                Add(i * layer.Every, layer.Heights[i], layer.Force);
        var wave = Instruments.Play(layer.Voice, notes, cache);
        // Some instruments would ring for seconds; the effect says how long it wants them.
        int end = Wave.At(notes.Max(note => note.Start + note.Length)), fade = Wave.At(Ring);
        // Cuts the wave at most 0.45 seconds after the last note is let go; the loop then fades
        // that tail by a square, a quarter being left halfway.
        wave.Resize(Math.Min(wave.Length, end + fade));
        for (int i = end; i < wave.Length; i++)
        {
            float left = 1 - (float)(i - end) / fade;
            wave.Left[i] *= left * left;
            wave.Right[i] *= left * left;
        }
        // The recordings are soft; so a layer at 0 is as loud as a tone at 0.
        wave.Scale(6);
        // A played layer stands still: the place where its pan begins holds for the whole sound.
        wave.Pan(layer.Pan.From / 100);
        return wave;
    }

    /// <summary>
    /// Scattered sounds get 0 as their glide time because Over is already spent on spreading them;
    /// each then glides over its own length. They also get a random place to the left or right and
    /// 0.4 to 1 of the gain.
    /// </summary>
    static Wave Generate(Layer layer, int time, Random chance)
    {
        var wave = new Wave();
        if (layer.Scatter > 0)
            foreach (var (at, height) in Scattered(layer, chance))
                wave.Add(Sound(layer, height, 0, time, chance.NextDouble() * 1.4 - 0.7, chance), Wave.At(at / 1000), 0.4f + 0.6f * (float)chance.NextDouble());
        else
            for (int i = 0; i < layer.Heights.Count; i++)
                wave.Add(Sound(layer, layer.Heights[i], layer.Over, time, 0, chance), Wave.At(i * layer.Every / 1000));
        return wave;
    }

    /// <summary>Moments spread over the time given, denser at the start, each with one of the layer's notes.</summary>
    static IEnumerable<(double At, double[] Height)> Scattered(Layer layer, Random chance)
    {
        for (int i = 0; i < layer.Scatter; i++)
        {
            // Each moment stays within the first 0.8 of its own slot, so they come in order. The
            // power pulls them forward: halfway through an Over of 1000 becomes about 420
            // milliseconds.
            double place = (i + chance.NextDouble() * 0.8) / layer.Scatter;
            yield return (Math.Pow(place, 1.25) * layer.Over, layer.Heights[chance.Next(layer.Heights.Count)]);
        }
    }

    static Wave Sound(Layer layer, double[] path, double over, int time, double place, Random chance)
    {
        double attack = layer.Attack / 1000, hold = layer.Hold / 1000, decay = layer.Decay / 1000;
        double length = attack + hold + decay, glide = over > 0 ? over / 1000 : length;
        var wave = new Wave(Wave.At(length));
        var partials = layer.Kind == "tone" ? Timbre.Of(layer.Voice) : [];
        var phases = new double[partials.Length];
        var filters = (Left: new Filter(), Right: new Filter());
        for (int i = 0; i < wave.Length; i++)
        {
            double at = (double)i / Wave.Rate, way = at / length;
            double height = Height(path, at / glide) * Math.Pow(2, (time * layer.Rise + layer.Wobble.Depth * Math.Sin(at * layer.Wobble.Rate * Math.Tau)) / 12);
            // Gone, that is a thousand times softer, when the time to fade is over.
            double gone = Math.Max(0, at - attack - hold) / decay;
            // A cosine leads in. After attack and hold the sound falls evenly in decibels, about
            // 30 down at half the decay, and the last eighth is also drawn straight to zero so
            // that the end does not click.
            double envelope = at < attack ? 0.5 - 0.5 * Math.Cos(Math.PI * at / attack) : Math.Pow(0.001, gone) * Math.Min(1, (1 - gone) * 8);
            float left, right;
            if (layer.Kind == "tone")
            {
                double sample = 0;
                for (int k = 0; k < partials.Length; k++)
                {
                    var (ratio, gain, life) = partials[k];
                    // The phase is summed step by step, in turns, because the height may move;
                    // working it out from the time would make a glide jump.
                    phases[k] += height * ratio / Wave.Rate;
                    // Partials near half the sample rate are left out, as they would fold back as
                    // false tones. With the envelope's own fall, the power below makes a partial
                    // of life 0.5 a thousand times softer at half the decay.
                    if (height * ratio < Wave.Rate * 0.45)
                        sample += gain * Math.Pow(0.001, gone * (1 / life - 1)) * Math.Sin(phases[k] * Math.Tau);
                }
                left = right = (float)(sample * envelope * 0.25);
            }
            else
            {
                // Both ears share this part and add noise of their own, which makes the sound wide
                // without tearing it in two.
                float common = (float)chance.NextDouble() - 0.5f;
                filters.Left.Next(common + 0.7f * ((float)chance.NextDouble() - 0.5f), height, layer.Width);
                filters.Right.Next(common + 0.7f * ((float)chance.NextDouble() - 0.5f), height, layer.Width);
                left = (float)envelope * Chosen(filters.Left, layer.Voice);
                right = (float)envelope * Chosen(filters.Right, layer.Voice);
            }
            double pan = Math.Clamp((layer.Pan.From + (layer.Pan.To - layer.Pan.From) * way) / 100 + place, -1, 1);
            // The far side gets softer and the near one stays as it is: a pan of 0.5 gives 0.5
            // left and 1 right.
            wave.Left[i] = left * (float)Math.Min(1, 1 - pan);
            wave.Right[i] = right * (float)Math.Min(1, 1 + pan);
        }
        return wave;
    }

    static float Chosen(Filter filter, string voice) => voice switch { "low" => filter.Low, "high" => filter.High, _ => filter.Band };

    /// <summary>Where a glide is: evenly in steps that the ear hears as even.</summary>
    static double Height(double[] path, double way)
    {
        if (path.Length == 1)
            return path[0];
        double place = Math.Clamp(way, 0, 1) * (path.Length - 1);
        // At the very end the place is the last point itself; holding back by one keeps from + 1
        // inside the path. Halfway from 200 to 800 hertz is 400.
        int from = Math.Min((int)place, path.Length - 2);
        return path[from] * Math.Pow(path[from + 1] / path[from], place - from);
    }
}
