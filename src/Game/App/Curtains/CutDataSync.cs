/// <summary>Work behind a curtain, one piece in every other frame.</summary>
public sealed class CutDataSync() : SpreadWork(idleFrames: 1)
{
    public CutLoadingViewLogic loadingLogic;

    protected override void ShowEnd()
    {
        if (loadingLogic.Exists())
            loadingLogic.LoadingOver();
    }
}
