namespace QTK;

/// <summary>The one tune that plays, and how it comes and goes.</summary>
public sealed partial class AudioManager
{
    AudioSource curMusicSource;
    /// <summary>Null when the tune plays on a source of somebody else's.</summary>
    AudioGameObject curMusicGameObject;
    bool canFadeMusic;
    bool isFadeIn;
    float curFadeTime;
    float fadeTime = 2;
    float curVolume;

    public bool MusicIsPlaying => curMusicSource.Exists() && curMusicSource.IsPlaying;
    /// <summary>The present tune, also when it has ended; empty without one.</summary>
    public string MusicName => curMusicSource.Exists() ? curMusicSource.Name : "";
    /// <summary>Until the present tune ends; 0 without one, or when it never does.</summary>
    public float MusicSecondsLeft => MusicIsPlaying && !curMusicSource.Loop ? curMusicSource.Clip.Length - curMusicSource.Time : 0;

    /// <summary>Moves a fade on, once a frame.</summary>
    public void Update(float dt)
    {
        if (!canFadeMusic)
            return;
        curFadeTime += dt;
        canFadeMusic = curMusicSource.Exists() && curMusicSource.Clip is not null && curFadeTime < fadeTime;
        if (canFadeMusic)
            curMusicSource.Volume = float.Lerp(curVolume, isFadeIn ? 1 : 0, curFadeTime / fadeTime);
    }

    /// <summary>Makes a tune the current one, heard or not. The one that already plays goes on.</summary>
    /// <param name="releaseLast">Gives back the tune before.</param>
    /// <returns>The tune's length in seconds, 0 when there is none.</returns>
    public float PlayMusic(string audioPath, bool isLoop, bool releaseLast)
    {
        if (audioPath.IsNullOrEmpty())
            return 0;
        var source = curMusicSource.Exists() ? curMusicSource : null;
        if (source?.Name != audioPath)
        {
            source?.Stop();
            if (releaseLast)
                ReleaseMusic();
            curMusicGameObject = CreateAudioObject(audioPath, true, true, false);
            source = curMusicGameObject?.source;
        }
        if (source is null)
            return 0;
        source.Loop = isLoop;
        if (isMusicOn && !source.IsPlaying)
            source.Play();
        curMusicSource = source;
        return source.Clip?.Length ?? 0;
    }

    /// <summary>Takes the source of an object as the current tune.</summary>
    public void PlayMusic(GameObject obj)
    {
        if (!obj.Exists() || obj.GetComponent<AudioSource>() is not { } source)
            return;
        (curMusicSource, curMusicGameObject) = (source, null);
        source.Loop = true;
        if (isMusicOn)
            source.Play();
    }

    public void StopMusic()
    {
        if (curMusicSource.Exists())
            curMusicSource.Stop();
    }

    public void ResumeMusic()
    {
        if (curMusicSource.Exists())
            curMusicSource.Play();
        else
            Log.I("curMusicSource null");
    }

    public void SetMusicSwitch(bool isOn)
    {
        isMusicOn = isOn;
        if (isOn)
            ResumeMusic();
        else
            StopMusic();
    }

    public float GetMusicSourceVolume() => curMusicSource.Exists() ? curMusicSource.Volume : 0;

    public void SetMusicSourceVolume(float volume)
    {
        if (curMusicSource.Exists())
            curMusicSource.Volume = volume;
    }

    public void FadeInOutGameMusic(float fadeTime, bool isFadeIn)
    {
        (this.fadeTime, this.isFadeIn) = (fadeTime, isFadeIn);
        if (!curMusicSource.Exists() || curMusicSource.Clip is null)
            return;
        if (isFadeIn)
            curMusicSource.Volume = 0;
        (canFadeMusic, curFadeTime, curVolume) = (true, 0, curMusicSource.Volume);
    }

    /// <summary>Stops a fade where it is.</summary>
    public void ResetFaceMusic() => canFadeMusic = false;

    void ReleaseMusic()
    {
        if (curMusicGameObject is not { } last || last.source != curMusicSource)
            return;
        ReleaseAudioClip(last.source.Clip);
        audioObjectList.Remove(last);
        Assets.Unload<AudioClip>(last.path);
        EngineObject.Destroy(last.obj);
        curMusicGameObject = null;
    }
}
