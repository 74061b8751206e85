namespace QTK;

/// <summary>When one screen pops up by itself, and how. A feature keeps such a class among its own files; the scheduler finds it.</summary>
public abstract class MainPop(MainPopId id)
{
    public MainPopId Id => id;

    /// <summary>Its event has ended while it waited for its turn, and its screen would be empty.</summary>
    public virtual bool IsOver => false;

    /// <summary>It asks for money. One such screen a visit is enough.</summary>
    public virtual bool IsOffer => false;

    protected int Sign => Player.mainPopModel.CheckPopSign((int)id);
    protected bool IsNewToday => Sign != MainPopModel.ShownToday;
    protected bool IsNewThisWeek => Player.mainPopModel.DaysSince((int)id) >= 7;

    /// <summary>Asked whenever the player comes home. Those that only come when somebody asks for them are never due.</summary>
    /// <param name="request">To be filled with what the view should know.</param>
    public virtual bool IsDue(MainPopCheckData request, MainPopType reason) => false;

    /// <summary>Shows the view. When it closes it sends MAIN_POP_CLOSE_SHOW, as counted views do, and the next one comes.</summary>
    public abstract void Open(MainPopCheckData request);

    /// <summary>For the view's state: whether it has popped up before. Always true, to end a chain of conditions.</summary>
    protected bool WithStateBySign(MainPopCheckData request)
    {
        request.state = Sign == MainPopModel.NeverShown ? 0 : 1;
        return true;
    }

    /// <summary>The first showing of an event explains it, and comes however many others do. Always true, to end a chain of conditions.</summary>
    protected bool WithIntroduction(MainPopCheckData request)
    {
        request.isForcePop = Sign == MainPopModel.NeverShown;
        return WithStateBySign(request);
    }

    protected void RecordSign() => Player.mainPopModel.SavePopSign((int)id);

    /// <summary>Books the showing with the gift strategy that brought it.</summary>
    protected static void _UpdateStrategyPopData(MainPopCheckData request)
    {
        if (request.strategyGroupIdx < 1)
            return;
        Player.activityUserDataModel.UpdateRecordData([request.strategyGroupIdx, request.strategyOpenIdx, request.strategyPopCount, request.strategyStageNum]);
        if (request.strategyOpenIdx > 0 || request.strategyPopCount > 0)
            request.state = 4;
    }

    protected static void Show<T>(object data = null, ViewManager.ViewLayer layer = ViewManager.ViewLayer.NORMAL) where T : BaseViewLogic
        => ViewManager.Instance.ShowView<T>(data, layer, true);
}
