/*
 * Covers the screen while a list of actions runs. Show makes a new curtain from the cached
 * template and hands it the work; OnStart checks its parts and starts Fall, which waits and then
 * queues the work in a CutDataSync. OnFrame drives that queue, and its end calls LoadingOver,
 * which starts Lift and so the curtain's destruction.
 */
using System.Collections;
using QTK;

/// <summary>A curtain that stays down until a list of work behind it is done.</summary>
[PrefabPath("CutLoadingView")]
public sealed class CutLoadingViewLogic : BaseViewLogic
{
    const float Seconds = 0.7f;
    const string Sound = "sound_loading_zhuanchang";

    public static GameObject cutLoadingModel;

    [Optional] public Puppet SkeletonGraphic;
    [Optional] public Animation Animation;
    [Optional] public CanvasGroup CanvasGroup;

    [NotCopied] public CutLoadingViewData Data = new();
    [NotCopied] public List<Action> m_doList = [];
    /// <summary>Runs when the curtain is down, before the list.</summary>
    [NotCopied] public Action midCallBack;
    [NotCopied] public CutDataSync dataSync;

    bool isLifting;

    static CutLoadingViewLogic() => Frame.Resetting += static () => cutLoadingModel = null;

    public static void Show(ResLoader resLoader, List<Action> doList, Action midCallBack)
    {
        if (!cutLoadingModel.Exists())
            cutLoadingModel = resLoader.LoadSync<GameObject>("CutLoadingView");
        if (cutLoadingModel is null)
            return;
        var curtain = Instantiate(cutLoadingModel).GetComponent<CutLoadingViewLogic>();
        (curtain.m_doList, curtain.midCallBack) = (doList, midCallBack);
        curtain.Transform.SetParent(ViewManager.Instance.canvas.Transform, false);
        curtain.Transform.LocalIdentity();
    }

    public void SetDolist(List<Action> doList) => m_doList = doList;

    /// <summary>The work is never long enough for a bar.</summary>
    public void SetScrollbar(float per) { }

    public void LoadingOver()
    {
        // A second call would start another Lift, with its sound and animation over again.
        if (isLifting)
            return;
        isLifting = true;
        StartRoutine(Lift());
    }

    protected override void OnStart()
    {
        ViewManager.Instance.HoldTouchMask(this);
        // Without its parts the curtain goes at once, and neither midCallBack nor the list runs.
        if (!SkeletonGraphic.Exists() || !Animation.Exists() || !CanvasGroup.Exists())
        {
            Destroy(GameObject);
            return;
        }
        StageCover.Fit(SkeletonGraphic);
        StartRoutine(Fall());
    }

    /// <summary>
    /// Null until Fall has waited, so no work starts before then. Three actions run on the first,
    /// third and fifth working update, and the seventh lifts the curtain.
    /// </summary>
    protected override void OnFrame() => dataSync?.OnUpdate();

    protected override void OnDestroy()
    {
        // Released here, the mask also goes when the curtain is destroyed early.
        ViewManager.Instance.ReleaseTouchMask(this);
        base.OnDestroy();
    }

    IEnumerator Fall()
    {
        yield return null;
        CanvasGroup.Alpha = 1;
        AudioManager.Instance.PlayEffect(Sound);
        yield return Wait.Seconds(Seconds);
        dataSync = new() { loadingLogic = this };
        // The actions are copied into the queue here, so a later SetDolist changes nothing.
        foreach (var action in m_doList)
            dataSync.AddAction(action);
        // Do logs an exception instead of passing it on, so the list still starts.
        SpreadWork.Do(midCallBack);
        // Counts the queued actions, so it must follow the adding.
        dataSync.OnStart();
    }

    IEnumerator Lift()
    {
        AudioManager.Instance.PlayEffect(Sound);
        SkeletonGraphic.SetAnimation(0, "over", false);
        Animation.Stop();
        Animation.Play("UILOGO2_biaoti_over_ani");
        yield return Wait.Seconds(Seconds);
        Destroy(GameObject);
    }
}
