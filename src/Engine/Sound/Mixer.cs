namespace Engine;

/// <summary>
/// Where all sounds come together. Whoever drives a sound device calls <see cref="Read"/> from the device's thread; without one the
/// sounds run on unheard. While the game is paused it is silent and goes on afterwards where it was.
/// </summary>
public static class Mixer
{
    public const int Rate = 44100;
    public const int Channels = 2;

    const int MostVoices = 32;
    /// <summary>Left free, so that a new sound need not wait until an old one has faded.</summary>
    const int Reserve = 4;
    const int TicksUntilDeaf = 30;
    const float Knee = 0.8f;

    static readonly Voice[] voices = [.. Enumerable.Range(0, MostVoices).Select(_ => new Voice())];
    static volatile int readings;
    static int readingsSeen;
    static int ticksUnread = TicksUntilDeaf;
    static float open = 1;

    static Mixer()
    {
        Frame.Motion += Tick;
        Frame.Resetting += Reset;
    }

    /// <summary>The next samples from −1 to 1, left and right in turn.</summary>
    public static void Read(Span<float> output)
    {
        readings++;
        output.Clear();
        bool isPaused = Frame.IsPaused;
        if (isPaused && open < 0.001f)
            return;
        foreach (var voice in voices)
            if (!voice.IsFree)
                voice.Mix(output);
        float wanted = isPaused ? 0 : 1;
        for (int i = 0; i < output.Length; i += 2)
        {
            open += (wanted - open) / 220;
            output[i] = Soften(output[i] * open);
            output[i + 1] = Soften(output[i + 1] * open);
        }
    }

    /// <summary>Begins to play a clip for a source. When too many sound, the least important one makes room.</summary>
    internal static void Start(AudioSource owner, AudioClip clip, float seconds, bool isOneShot, float volume)
    {
        Voice free = null, least = null;
        int left = 0;
        foreach (var voice in voices)
        {
            if (voice.IsFree)
            {
                free = voice;
                left++;
            }
            else if (!voice.IsStopped && (least is null || voice.Priority > least.Priority
                || voice.Priority == least.Priority && voice.Since < least.Since))
                least = voice;
        }
        if (left <= Reserve && least is not null)
        {
            if (least.Priority < owner.Priority)
                return;
            least.IsStopped = true;
        }
        if (free is null)
            return;
        (free.Owner, free.IsOneShot, free.OwnVolume, free.Priority, free.Since) = (owner, isOneShot, volume, owner.Priority, Clock.Tick);
        Adjust(free);
        free.Start(clip, seconds);
    }

    /// <summary>Fades out what a source plays.</summary>
    internal static void Stop(AudioSource owner, bool oneShotsToo)
    {
        foreach (var voice in voices)
            if (voice.Owner == owner && (oneShotsToo || !voice.IsOneShot))
            {
                voice.IsStopped = true;
                voice.Owner = null;
            }
    }

    static void Tick()
    {
        bool isHeard = readings != readingsSeen;
        readingsSeen = readings;
        ticksUnread = isHeard ? 0 : ticksUnread + 1;
        foreach (var voice in voices)
        {
            if (voice.IsFree)
                voice.Owner = null;
            else if (ticksUnread > TicksUntilDeaf)
                voice.Skip(Clock.Step);
            if (voice.Owner is not null)
                Adjust(voice);
        }
    }

    static void Adjust(Voice voice)
    {
        var owner = voice.Owner;
        voice.Volume = owner.Mute ? 0 : Math.Clamp(owner.Volume, 0, 1) * voice.OwnVolume;
        voice.Pitch = Math.Clamp(owner.Pitch, 0.01f, 8);
        voice.Loop = owner.Loop && !voice.IsOneShot;
    }

    /// <summary>Many loud sounds at once are rounded off instead of cut.</summary>
    static float Soften(float sample)
    {
        float size = Math.Abs(sample);
        return size <= Knee ? sample : MathF.CopySign(Knee + (1 - Knee) * MathF.Tanh((size - Knee) / (1 - Knee)), sample);
    }

    static void Reset()
    {
        foreach (var voice in voices)
            (voice.Owner, voice.IsFree) = (null, true);
        (readingsSeen, ticksUnread, open) = (readings, TicksUntilDeaf, 1);
    }
}
