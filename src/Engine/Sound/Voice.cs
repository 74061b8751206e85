namespace Engine;

/// <summary>
/// One clip on its way to the loudspeaker. The game's thread sets it up and then only changes its wishes; the sound device's thread does
/// the rest and gives it back by <see cref="IsFree"/>. Nobody ever waits.
/// </summary>
sealed class Voice
{
    /// <summary>A change of volume, a start in the middle and a stop are spread over some milliseconds, or they would click.</summary>
    const float Glide = 1 / 220f;
    const float Silent = 0.0005f;

    internal volatile bool IsFree = true;
    internal volatile bool IsStopped;
    internal volatile bool Loop;
    internal volatile float Volume;
    internal volatile float Pitch;

    internal AudioSource Owner;
    /// <summary>Played once beside the source's own clip, at a volume of its own.</summary>
    internal bool IsOneShot;
    internal float OwnVolume;
    internal int Priority;
    internal long Since;

    readonly short[] samples = new short[Qoa.Block * 2];
    AudioClip clip;
    int block;
    int next;
    float gain;
    float phase;
    // The four samples around the present place, for both ears.
    float l0, l1, l2, l3, r0, r1, r2, r3;

    internal void Start(AudioClip what, float seconds)
    {
        clip = what;
        block = -1;
        next = Math.Clamp((int)(seconds * what.Rate), 0, what.Samples - 1);
        gain = next == 0 ? Volume : 0;
        phase = 3;
        (l0, l1, l2, l3, r0, r1, r2, r3) = (0, 0, 0, 0, 0, 0, 0, 0);
        IsStopped = false;
        IsFree = false;
    }

    /// <summary>Adds the next samples to what the others play.</summary>
    internal void Mix(Span<float> output)
    {
        var packed = clip.Packed;
        if (packed is null)
        {
            IsFree = IsStopped;
            return;
        }
        float speed = Pitch * clip.Rate / Mixer.Rate;
        float wanted = IsStopped ? 0 : Volume;
        for (int i = 0; i < output.Length; i += 2)
        {
            for (; phase >= 1; phase--)
                Step(packed);
            gain += (wanted - gain) * Glide;
            output[i] += gain * Between(l0, l1, l2, l3, phase);
            output[i + 1] += gain * Between(r0, r1, r2, r3, phase);
            phase += speed;
        }
        if (next >= clip.Samples + 3 || IsStopped && gain < Silent)
            IsFree = true;
    }

    /// <summary>Lets time pass unheard: there is no device.</summary>
    internal void Skip(float seconds)
    {
        next += (int)(seconds * Pitch * clip.Rate);
        if (next >= clip.Samples && Loop)
            next %= clip.Samples;
        if (next >= clip.Samples || IsStopped)
            IsFree = true;
    }

    void Step(byte[] packed)
    {
        (l0, l1, l2, r0, r1, r2) = (l1, l2, l3, r1, r2, r3);
        if (next >= clip.Samples && Loop)
            next = 0;
        if (next >= clip.Samples)
        {
            next++;
            l3 = r3 = 0;
            return;
        }
        if (next / Qoa.Block != block)
        {
            block = next / Qoa.Block;
            Qoa.ReadBlock(packed, clip.Channels, block, samples);
        }
        int at = next++ % Qoa.Block * clip.Channels;
        l3 = samples[at] * (1f / 32768);
        r3 = clip.Channels == 2 ? samples[at + 1] * (1f / 32768) : l3;
    }

    /// <summary>A smooth curve through the middle two of four samples.</summary>
    static float Between(float a, float b, float c, float d, float t)
    {
        if (t == 0)
            return b;
        float slope = (c - a) * 0.5f;
        float bend = a - 2.5f * b + 2 * c - 0.5f * d;
        float twist = (d - a) * 0.5f + 1.5f * (b - c);
        return ((twist * t + bend) * t + slope) * t + b;
    }
}
