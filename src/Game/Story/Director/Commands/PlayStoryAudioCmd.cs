using QTK;

/// <summary>Plays a sound; when it waits, as many times as asked. With the sound switched off there is nothing to wait for.</summary>
public sealed class PlayStoryAudioCmd : DirectorCmd<PlayStoryAudioData>
{
    AudioSource source;
    int Times = 1;

    public override void Upate()
    {
        if (source.Exists() && source.IsPlaying)
            return;
        if (--Times > 0)
            Play();
        else
            Done();
    }

    protected override void Run()
    {
        Times = data.times;
        Play();
    }

    void Play()
    {
        source = Tables.GetStoryAudioById(data.audioId) is { } row ? AudioManager.Instance.PlayEffectRetrun(row.audioPath, false) : null;
        if (!data.isWait || source is null)
            Done();
    }
}
