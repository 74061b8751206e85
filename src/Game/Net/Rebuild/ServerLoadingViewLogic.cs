/*
 * Covers the screen while the steps of Rebuild run. Show creates the curtain from its template,
 * holds touch and input and starts Fall, which waits, has InitSyncData fill a ServerDataSync with
 * the steps and then starts it. OnFrame drives that queue from frame to frame. LoadingOver starts
 * Lift, which plays the closing animation, releases touch and input, disposes the loader and
 * closes the view.
 */
using System.Collections;
using QTK;

/// <summary>The curtain behind which the game is rebuilt from the server's archive. It is not on the stack, as all views close behind it.</summary>
[PrefabPath(Template)]
public sealed class ServerLoadingViewLogic : BaseViewLogic
{
    const string Template = "ServerLoadingView";
    const string Sound = "sound_loading_zhuanchang";
    const float Seconds = 0.7f;

    public Puppet SkeletonGraphic;
    public Animation Animation;
    public CanvasGroup CanvasGroup;
    public DownLoadScrollbar DownLoadScrollbar;
    public Text Explain;

    [NotCopied] public ServerDataSync dataSync;
    [NotCopied] public ResLoader loadingResLoader;

    static int Milliseconds => (int)(Clock.SinceScene * 1000);

    /// <returns>False when there is no such curtain.</returns>
    internal static bool Show()
    {
        // The loader belongs to the curtain once there is one, and Lift disposes it; without a
        // template it is disposed here.
        var loader = new ResLoader();
        if (loader.LoadSync<GameObject>(Template) is not { } template)
        {
            loader.Dispose();
            return false;
        }
        var curtain = Instantiate(template, ViewManager.Instance.canvas.Transform).GetComponent<ServerLoadingViewLogic>();
        curtain.loadingResLoader = loader;
        // Lift releases both holds, so they last until LoadingOver has been called.
        ViewManager.Instance.HoldTouchMask(curtain);
        ViewManager.Instance.HoldInput(curtain);
        curtain.StartRoutine(curtain.Fall());
        return true;
    }

    protected override void OnCreate()
    {
        Log.I("[ResMgr] Init total ServerLoadingViewLogic start {0}", Milliseconds);
        AnalyticInit.GameLoading("g_loading", "111", Milliseconds);
        StageCover.Fit(SkeletonGraphic);
    }

    public override void OnEnter() => CanvasGroup.Alpha = 1;

    /// <summary>
    /// There is no queue until Fall has waited its 0.7 seconds, so earlier frames do nothing here.
    /// </summary>
    protected override void OnFrame() => dataSync?.OnUpdate();

    public override bool OnBackPressed() => true;

    public void InitSyncData()
    {
        dataSync = new() { loadingLogic = this };
        // Steps stops play and reads the tasks during this very call, so it must not come before
        // the curtain has fallen.
        Rebuild.Steps().ForEach(dataSync.AddAction);
    }

    /// <summary>
    /// Values outside the range are pulled to its ends: 1.2 becomes 1.
    /// </summary>
    public void SetScrollbar(float per) => DownLoadScrollbar.SetSize(Math.Clamp(per, 0, 1));

    public void LoadingOver()
    {
        StartRoutine(Lift());
        AnalyticInit.OnEvent("g_dataOverlays_final", "");
        Log.I("[ResMgr] Init total ServerLoadingViewLogic end {0}", Milliseconds);
        AnalyticInit.GameLoading("g_loading", "112", Milliseconds);
    }

    IEnumerator Fall()
    {
        DownLoadScrollbar.SetSelfActive(false);
        yield return null;
        CanvasGroup.Alpha = 1;
        AudioManager.Instance.PlayEffect(Sound);
        yield return Wait.Seconds(Seconds);
        InitSyncData();
        DownLoadScrollbar.SetSelfActive(true);
        Explain.Value = LocalizedLang.GetUIValueByKey(LangTypeKey.Loading);
        dataSync.OnStart();
        SkeletonGraphic.SetAnimation(0, "idle", true);
    }

    IEnumerator Lift()
    {
        DownLoadScrollbar.SetSelfActive(false);
        AudioManager.Instance.PlayEffect(Sound);
        SkeletonGraphic.SetAnimation(0, "over", false);
        this.PlayClip(Animation, "UILOGO2_biaoti_over_ani");
        yield return Wait.Seconds(Seconds);
        // The releases come after the wait, so the holds outlast the 0.7 seconds given to the
        // closing animation.
        ViewManager.Instance.ReleaseTouchMask(this);
        ViewManager.Instance.ReleaseInput(this);
        loadingResLoader.Dispose();
        CloseView(false);
    }
}
