using QTK;

/// <summary>Plays clips and tells when they end.</summary>
public static class UserAnimationHelper
{
    const string Complete = nameof(UserAnimationFrameEvent.onComplete);

    /// <param name="completeCallback">Called at every end of this clip, with its name; nobody is from now on when there is none.</param>
    /// <param name="frameCallback">Gets what the clips' frame events say.</param>
    public static void Play(Animation animation, string clipName, Action<string> completeCallback = null,
        Action<string> frameCallback = null, float aniSpeed = 1)
    {
        if (Prepare(animation, clipName, completeCallback, frameCallback, aniSpeed))
            animation.Play(clipName);
    }

    /// <inheritdoc cref="Play"/>
    /// <param name="fadeLen">Seconds in which it takes over from what plays now.</param>
    public static void PlayCrossFade(Animation animation, string clipName, float fadeLen, Action<string> completeCallback = null,
        Action<string> frameCallback = null, float aniSpeed = 1)
    {
        if (Prepare(animation, clipName, completeCallback, frameCallback, aniSpeed))
            animation.CrossFade(clipName, fadeLen);
    }

    /// <summary>Lets every clip say when it ends, unless it does already. Whoever else plays it will hear that too.</summary>
    public static void addCompleteEvent(Animation animation)
    {
        if (!animation.Exists())
            return;
        animation.GameObject.GetOrAddComponent<UserAnimationFrameEvent>();
        for (int i = 0; i < animation.Count; i++)
        {
            var clip = animation[i].Clip;
            if (!clip.Events.Any(static e => e.Method == Complete))
                clip.AddEvent(new(clip.Length, Complete, clip.Name));
        }
    }

    static bool Prepare(Animation animation, string clipName, Action<string> completeCallback, Action<string> frameCallback, float aniSpeed)
    {
        if (!animation.Exists())
            return false;
        addCompleteEvent(animation);
        var listener = animation.GetComponent<UserAnimationFrameEvent>();
        listener.onFrameEventCallback = frameCallback;
        if (animation[clipName] is not { } state)
            return true;
        // A shared clip may go by another name here, but only knows its own.
        bool isRenamed = completeCallback is not null && state.Clip.Name != clipName;
        listener.setCompleteCallback(state.Clip.Name, isRenamed ? _ => completeCallback(clipName) : completeCallback);
        state.Speed = aniSpeed;
        return true;
    }
}
