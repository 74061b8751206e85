/*
 * Loads the resources of the first screens and, once the loader calls back, builds one view a
 * frame and hides it. The hidden views are handed to the loading view with AddPreView, and its
 * mPreViewList keeps them until they are shown. When the queue is empty, the next update ends the
 * state.
 */
using QTK;

/// <summary>Opens the screens that the player will see first, out of sight, one a frame: then they are there at once.</summary>
public sealed class LoadUI : LoadingStateBase
{
    readonly List<string> UIResName = [];
    readonly Queue<Action> preDolist = [];
    readonly ResLoader UIResLoader = new();
    bool preloadStart;
    bool isFinsh;
    float prePro, preProMax;

    public override void OnEnter()
    {
        Log.I($"[ResMgr] Init total LoadUI start= {(int)(Clock.SinceScene * 1000)}");
        LoadingLogic.SetProbarVisble(true);
        LoadingLogic.SetTotalPro(0);
        UIResName.AddRange(GameConst.GAME_TYPE == GameConstType.MAIN ? ["MainUIView", "UILOGO2", "CutLoadingView"] : ["UIMain", "SettlementView"]);
        UIResName.Add("TopUIView");
        UIResLoader.Add2Load(UIResName);
        UIResLoader.LoadAsync(() => preloadStart = true);
        preDolist.Enqueue(() => Prepare<TopUIViewLogic>(ViewManager.ViewLayer.POP));
        preDolist.Enqueue(() => Prepare<TownViewLogic>(ViewManager.ViewLayer.GAME));
        preDolist.Enqueue(() => Prepare<MainUIViewLogic>(ViewManager.ViewLayer.NORMAL));
        preProMax = preDolist.Count;
    }

    public override void Update()
    {
        if (preloadStart)
        {
            if (preDolist.TryDequeue(out var prepare))
                prepare();
            else
            {
                (isFinsh, preloadStart) = (true, false);
                ExitState();
            }
        }
        // Loading and building are worth half each: with all loaded and one of three views built
        // it is 0.5 + 1/3 * 0.5, about 0.67. After ExitState the whole share is already counted,
        // so nothing more is reported.
        if (!isFinsh)
            LoadingLogic.SetTotalPro(UIResLoader.Progress * 0.5f + Math.Clamp(prePro / preProMax, 0, 1) * 0.5f);
    }

    public override void OnExit()
    {
        Log.I("[ResMgr] Init total LoadUI end {0}", (int)(Clock.SinceScene * 1000));
        SendStep("4");
    }

    public override float PartTotalPro() => 4;

    void Prepare<T>(ViewManager.ViewLayer layer) where T : BaseViewLogic
    {
        // Counted first, so that a view that does not come up still fills its part of the bar.
        prePro++;
        if (ViewManager.Instance.ShowView<T>(null, layer, false)?.GetComponent<T>() is not { } view)
            return;
        // The town is hidden by its own method, and EnterLogicAsync shows it again with the same
        // one.
        if (view is TownViewLogic town)
            town.SetTownViewVisible(false);
        else
            view.SetViewVisible(false);
        LoadingLogic.AddPreView(view.Name, view);
    }
}
