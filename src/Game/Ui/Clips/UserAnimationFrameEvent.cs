/// <summary>Hears what the clips of its object have to say, and passes it on to whoever asked.</summary>
public sealed class UserAnimationFrameEvent : Component
{
    /// <summary>For clips without a listener of their own.</summary>
    public Action<string> onCompleteCallback;
    public Action<string> onStartCallback;
    public Action<string> onFrameEventCallback;
    public Action<string> onPlayEffectCallback;
    public Action<string> onPlayParticleCallback;

    readonly Dictionary<string, Action<string>> completeCallbackMap = [];
    readonly Dictionary<string, Action<string>> onStartCallbackMap = [];

    /// <summary>Called at every end of a clip until somebody else, or nobody, is to be.</summary>
    public void setCompleteCallback(string clipName, Action<string> callback) => Set(completeCallbackMap, clipName, callback);

    public void setStartCallback(string clipName, Action<string> callback) => Set(onStartCallbackMap, clipName, callback);

    // The clips' events call these by name.
    public void onComplete(string clipName) => completeCallbackMap.GetValueOrDefault(clipName, onCompleteCallback)?.Invoke(clipName);
    public void onStart(string clipName) => onStartCallbackMap.GetValueOrDefault(clipName, onStartCallback)?.Invoke(clipName);
    public void onFrameEvent(string data) => onFrameEventCallback?.Invoke(data);
    public void onPlayEffect(string data) => onPlayEffectCallback?.Invoke(data);
    public void onPlayParticle(string data) => onPlayParticleCallback?.Invoke(data);

    static void Set(Dictionary<string, Action<string>> map, string clipName, Action<string> callback)
    {
        if (callback is null)
            map.Remove(clipName);
        else
            map[clipName] = callback;
    }
}
