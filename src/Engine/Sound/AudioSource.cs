namespace Engine;

/// <summary>
/// Plays a clip. Its sense of time is the game's: a clip of two seconds plays for 120 ticks, heard or not, and stands still while the game
/// is paused. Volume, pitch and the other wishes may change at any time.
/// </summary>
public class AudioSource : Component
{
    // Lengths are not whole ticks: what ends within a hair of one has ended.
    const double Hair = 0.0001;

    public AudioClip Clip;
    public bool Loop;
    public bool Mute;
    /// <summary>0 to 1.</summary>
    public float Volume = 1;
    /// <summary>1 as recorded, 2 twice as fast and an octave higher.</summary>
    public float Pitch = 1;
    /// <summary>0 is the most important: when too many sounds meet, the highest number makes room.</summary>
    public int Priority = 128;

    AudioClip playing;
    double time;
    double delay;
    double oneShots;

    /// <summary>Also true while it waits for a delayed start, and while something played once still sounds.</summary>
    public bool IsPlaying => playing is not null && !IsPaused || oneShots > 0;
    public bool IsPaused { get; private set; }

    /// <summary>The place in the clip, in seconds.</summary>
    public float Time
    {
        get => (float)time;
        set
        {
            time = Clip is null ? 0 : Math.Clamp(value, 0, Clip.Length);
            if (playing is not null && !IsPaused && delay <= 0)
                Sound();
        }
    }

    /// <summary>Plays the clip from the start, or goes on where it was paused.</summary>
    public void Play() => PlayDelayed(0);

    public void PlayDelayed(float seconds)
    {
        if (Clip is null || !IsActiveAndEnabled)
            return;
        if (!IsPaused && playing is not null || time >= Clip.Length - Hair)
            time = 0;
        (playing, IsPaused, delay) = (Clip, false, seconds);
        if (delay > 0)
            Mixer.Stop(this, false);
        else
            Sound();
    }

    /// <summary>Plays a clip once beside whatever else this source plays.</summary>
    public void PlayOneShot(AudioClip clip, float volume = 1)
    {
        if (clip is null || !IsActiveAndEnabled)
            return;
        oneShots = Math.Max(oneShots, clip.Length / Math.Max(Pitch, 0.01));
        Mixer.Start(this, clip, 0, true, volume);
    }

    public void Pause()
    {
        if (playing is null)
            return;
        IsPaused = true;
        Mixer.Stop(this, false);
    }

    /// <summary>Silences the source and goes back to the start.</summary>
    public void Stop()
    {
        Finish();
        oneShots = 0;
        Mixer.Stop(this, true);
    }

    protected override void OnMotion()
    {
        if (oneShots > 0)
            oneShots = oneShots > Clock.Step + Hair ? oneShots - Clock.Step : 0;
        if (playing is null || IsPaused)
            return;
        if (Clip != playing)
        {
            Finish();
            Mixer.Stop(this, false);
            return;
        }
        if (delay > 0)
        {
            delay -= Clock.Step;
            if (delay <= Hair)
                Sound();
            return;
        }
        time += Clock.Step * Pitch;
        if (time < playing.Length - Hair)
            return;
        if (Loop)
            time %= playing.Length;
        else
            Finish();
    }

    protected override void OnDisable() => Stop();

    void Sound()
    {
        delay = 0;
        Mixer.Stop(this, false);
        Mixer.Start(this, playing, (float)time, false, 1);
    }

    void Finish() => (playing, time, delay, IsPaused) = (null, 0, 0, false);
}
