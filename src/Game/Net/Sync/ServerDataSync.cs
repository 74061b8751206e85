/// <summary>Takes over the server's game, one step in every third frame.</summary>
public sealed class ServerDataSync() : SpreadWork(idleFrames: 2)
{
    public ServerLoadingViewLogic loadingLogic;

    protected override void ShowProgress(float share)
    {
        if (loadingLogic.Exists())
            loadingLogic.SetScrollbar(share);
    }

    protected override void ShowEnd()
    {
        if (loadingLogic.Exists())
            loadingLogic.LoadingOver();
    }
}
