namespace QTK;

/// <summary>
/// Music and effects by name. One tune at a time; of effects no more than three, two beside music: a further one silences the oldest.
/// Sources stay when they have ended and serve the same clip again.
/// </summary>
public sealed partial class AudioManager
{
    /// <summary>A source that the player has made.</summary>
    sealed class AudioGameObject
    {
        public string path = "";
        public GameObject obj;
        public AudioSource source;
        public bool isMusic;
        public bool ignoreOther;
    }

    const int MostEffects = 3;
    const int MostEffectsBesideMusic = 2;

    static AudioManager _instance = new();

    readonly List<AudioGameObject> audioObjectList = [];
    /// <summary>Effects that count, the oldest first.</summary>
    readonly List<AudioSource> audioPlayLimitList = [];
    readonly Dictionary<AudioClip, int> clipCache = [];
    GameObject audioContainer;
    bool isMusicOn = true;
    bool isEffectOn = true;
    /// <summary>Above 0 while an effect has lowered the others.</summary>
    float otherAudioPercent;
    /// <summary>Sounds until the next effect comes.</summary>
    AudioSource autoHideSource;

    static AudioManager() => Frame.Resetting += static () => _instance = new();

    public static AudioManager Instance => _instance;
    public static AudioManager GetInstance() => _instance;

    public static void Reset()
    {
        _instance.DestoryAllEffect();
        _instance = new();
    }

    /// <summary>Under this object all sources live.</summary>
    public void SetAudioContainer(GameObject obj) => audioContainer = obj;

    public bool IsMusicAvailable() => isMusicOn;
    public bool IsEffectAvailable() => isEffectOn;

    public void SeEffectSwitch(bool isOn) => isEffectOn = isOn;

    /// <param name="muteOtherAudioPercent">Above 0, the other effects go down to this volume for half the length of this one, also those that begin
    /// meanwhile.</param>
    /// <param name="ignoreOther">Neither counted nor lowered.</param>
    /// <param name="autoHide">Stops when the next effect begins.</param>
    public void PlayEffect(string audioPath, float muteOtherAudioPercent = 0, bool ignoreOther = false, bool autoHide = false)
    {
        if (!isEffectOn || audioPath.IsNullOrEmpty())
            return;
        var audio = CreateAudioObject(audioPath, false, false, ignoreOther);
        if (audio is not null)
        {
            var source = audio.source;
            if (autoHide)
                autoHideSource = source;
            source.Loop = false;
            source.Volume = otherAudioPercent > 0 && !ignoreOther ? otherAudioPercent : 1;
            source.Play();
            if (autoHideSource.Exists() && autoHideSource != source)
                autoHideSource.Stop();
            audioPlayLimitList.Remove(source);
            if (!ignoreOther)
                audioPlayLimitList.Add(source);
            SilenceOldest();
        }
        if (muteOtherAudioPercent > 0)
            LowerOthers(muteOtherAudioPercent, audio?.source.Clip.Length ?? 0);
    }

    /// <summary>Plays an effect and hands over its source: whoever asked may stop it.</summary>
    public AudioSource PlayEffectRetrun(string audioPath, bool isLoop)
    {
        if (!isEffectOn || audioPath.IsNullOrEmpty() || CreateAudioObject(audioPath, isLoop, false, false) is not { } audio)
            return null;
        // It may have been lowered the last time.
        (audio.source.Loop, audio.source.Volume) = (isLoop, 1);
        audio.source.Play();
        return audio.source;
    }

    /// <summary>Plays a clip once on the source that an object has.</summary>
    public void PlayEffect(GameObject obj, string audioPath)
    {
        if (isEffectOn && obj.Exists() && obj.GetComponent<AudioSource>() is { } source && LoadAudioClip(audioPath) is { } clip)
            source.PlayOneShot(clip);
    }

    public void StopEffect(string audioName)
    {
        foreach (var audio in audioObjectList)
            if (audio.path == audioName && audio.source.Exists())
                audio.source.Stop();
    }

    public void DestoryAllEffect()
    {
        foreach (var audio in audioObjectList)
        {
            if (audio.source.Exists())
                audio.source.Stop();
            EngineObject.Destroy(audio.obj);
        }
        audioObjectList.Clear();
    }

    public AudioClip LoadAudioClip(string path)
    {
        var clip = Assets.Load<AudioClip>(path);
        RetainAudioClip(clip);
        return clip;
    }

    public void RetainAudioClip(AudioClip clip)
    {
        if (clip is not null)
            clipCache[clip] = clipCache.GetValueOrDefault(clip) + 1;
    }

    public void ReleaseAudioClip(AudioClip clip)
    {
        if (clip is not null && clipCache.GetValueOrDefault(clip) is > 0 and var count)
            clipCache[clip] = count - 1;
    }

    /// <summary>Gives back the sources that have ended.</summary>
    public void ClearUnusedAudioObject()
    {
        for (int i = audioObjectList.Count - 1; i >= 0; i--)
        {
            var audio = audioObjectList[i];
            if (audio.source.Exists() && (audio.source.IsPlaying || audio.source.Loop || audio.source == curMusicSource))
                continue;
            ReleaseAudioClip(audio.source.Clip);
            audioObjectList.RemoveAt(i);
            EngineObject.Destroy(audio.obj);
        }
    }

    /// <summary>Forgets the clips that no source needs.</summary>
    public void ClearUnusedAudiClip()
    {
        foreach (var (clip, count) in clipCache)
        {
            if (count > 0)
                continue;
            clipCache.Remove(clip);
            Assets.Unload<AudioClip>(clip.Name);
        }
    }

    public void Clear()
    {
        ClearUnusedAudioObject();
        ClearUnusedAudiClip();
    }

    public void ShowAudioClipInfo()
    {
        LogHelper.Log($"------------------- AudioClip count {clipCache.Count}");
        foreach (var clip in clipCache.Keys)
            LogHelper.LogFormat("------ AudioClip name {0} ---------", clip.Name);
        LogHelper.Log($"------------------- AudioClip end {clipCache.Count}");
    }

    /// <summary>A silent source that already has the clip, else a new one. Null when there is no such clip.</summary>
    AudioGameObject CreateAudioObject(string audioPath, bool isLoop, bool isMusic, bool ignoreOther)
    {
        foreach (var known in audioObjectList)
            if (known.path == audioPath && known.source.Exists() && !known.source.IsPlaying)
            {
                known.source.Time = 0;
                known.isMusic |= isMusic;
                return known;
            }
        if (LoadAudioClip(audioPath) is not { } clip)
        {
            Log.W("load audio source clip null:" + audioPath);
            return null;
        }
        var obj = new GameObject(audioPath);
        if (audioContainer.Exists())
            obj.Transform.SetParent(audioContainer.Transform, false);
        var source = obj.AddComponent<AudioSource>();
        (source.Clip, source.Loop) = (clip, isLoop);
        var audio = new AudioGameObject { path = audioPath, obj = obj, source = source, isMusic = isMusic, ignoreOther = ignoreOther };
        audioObjectList.Add(audio);
        return audio;
    }

    void SilenceOldest()
    {
        int most = MusicIsPlaying ? MostEffectsBesideMusic : MostEffects;
        for (int i = audioPlayLimitList.Count - most - 1; i >= 0; i--)
        {
            if (audioPlayLimitList[i].Exists())
                audioPlayLimitList[i].Stop();
            audioPlayLimitList.RemoveAt(i);
        }
    }

    /// <summary>Each effect gets its full volume back when it is played again.</summary>
    void LowerOthers(float volume, float length)
    {
        otherAudioPercent = volume;
        foreach (var audio in audioObjectList)
            if (!audio.ignoreOther && !audio.isMusic && audio.source.Exists() && audio.source.IsPlaying)
                audio.source.Volume = volume;
        TimeManager.Instance.UnSchedule(RaiseOthers, this);
        TimeManager.Instance.Schedule(this, RaiseOthers, length / 2, 1, -1);
    }

    void RaiseOthers(float dt) => otherAudioPercent = 0;
}
