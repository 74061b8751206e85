namespace QTK;

/// <summary>A scene inside a bundle. Nothing is read: it only makes sure that the bundle is there.</summary>
public sealed class SceneRes(string assetName, string bundle) : AssetRes(assetName, bundle, "")
{
    public override bool LoadSync()
    {
        if (!CheckLoadAble())
            return false;
        if (IsInReach())
            State = ResState.Ready;
        else
            OnResLoadFaild();
        return State == ResState.Ready;
    }

    public override void LoadAsync() => LoadSync();
}
