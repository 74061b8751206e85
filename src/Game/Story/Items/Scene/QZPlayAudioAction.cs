using QTK;

/// <summary>Plays a sound once, or over and over while the action lasts.</summary>
public sealed class QZPlayAudioAction : CinemaGlobalAction
{
    const int Looping = 1;

    public float VolumeScale = 1;
    public string Clip = "";
    /// <summary>1 loops.</summary>
    public int playType;
    public AudioSource audioSource;

    public override void Trigger()
    {
        if (!Manager.isSkip)
            audioSource = AudioManager.Instance.PlayEffectRetrun(Clip, playType == Looping);
    }

    public override void End()
    {
        if (audioSource.Exists() && playType == Looping)
            audioSource.Stop();
        audioSource = null;
    }

    /// <summary>A story that is cut short leaves no sound looping.</summary>
    public override void Stop() => End();
}
