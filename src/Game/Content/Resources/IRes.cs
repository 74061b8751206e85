namespace QTK;

/// <summary>An asset that several handles may hold. It goes when nobody holds it any more.</summary>
public interface IRes : IEnumeratorTask
{
    string AssetName { get; }
    ResState State { get; }
    object Asset { get; }
    float Progress { get; }
    int RefCount { get; }
    void Retain(object refOwner = null);
    void Release(object refOwner = null);
    /// <summary>Told once how the load ended; at once when it is there.</summary>
    void RegisteResListener(Action<bool, IRes> listener);
    void UnRegisteResListener(Action<bool, IRes> listener);
    bool UnloadImage(bool flag);
    bool LoadSync();
    void LoadAsync();
    /// <summary>What has to be loaded before it.</summary>
    string[] GetDependResList();
    bool IsDependResLoadFinish();
    /// <returns>False while it is loading: not yet.</returns>
    bool ReleaseRes();
}
