namespace QTK;

/// <summary>Fetches what the package has left out.</summary>
[StandIn]
public sealed class HotPatchManager : Singleton<HotPatchManager>
{
    HotPatchManager() { }

    public void ManualDownload(Action finish) => finish?.Invoke();

    [StandIn] public Vector3 MainUIHotButtonPosition;

    public void ResetVersionFile() { }
}
