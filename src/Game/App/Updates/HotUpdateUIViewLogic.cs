using QTK;

/// <summary>The parcel on the main screen: how far the download beside the game is.</summary>
public sealed class HotUpdateUIViewLogic : MainUIButtonLogic
{
    /// <summary>Stands for a download that has ended without its files.</summary>
    public const int Stopped = -1;
    public const int Whole = 100;
    const char percent = '%';

    /// <summary>A download beside the game has ended well since the start.</summary>
    public static bool isLoadSuccess;

    public Animation HotUpdateIconAni;
    public Text HotUpdateText;

    [NotCopied] public bool hotUpdateDone;

    int shown = int.MinValue;

    static HotUpdateUIViewLogic() => Frame.Resetting += static () => isLoadSuccess = false;

    /// <summary>In percent, or <see cref="Stopped"/>. The icon and the dialog both show this; either may be there without the other.</summary>
    public static int Progress => HotPatchManager.Instance.GetHotUpdateDownLoadData() switch
    {
        < 0 => isLoadSuccess || MainUIViewLogic.hotUpdateDone ? Whole : Stopped,
        var part when float.IsFinite(part) => Math.Min(Whole - 1, (int)(part * Whole)),
        _ => 0,
    };

    public static string TextOf(int progress) => $"{progress}{percent}";

    protected override void OnCreate()
    {
        EventManager.Instance.DispatchEvent(UserEventType.BACK_HOT_DOWNLOAD_SHOW, (Action)ClickHotUpdate);
        OnFrame();
    }

    protected override void OnFrame()
    {
        int progress = Progress;
        if (hotUpdateDone && !HotUpdateIconAni.IsPlaying)
            HotUpdateIconAni.Play("ui_HotUpdate_Receive_ani");
        if (progress == shown)
            return;
        shown = progress;
        hotUpdateDone = progress == Whole;
        isLoadSuccess |= hotUpdateDone;
        HotUpdateText.Value = hotUpdateDone ? "Ready" : progress == Stopped ? LocalizedLang.GetUIValueByKey("Update_Stopped_Short") : TextOf(progress);
    }

    public void ClickHotUpdate()
    {
        if (!IsMutipleTouch())
            ViewManager.Instance.ShowView<HotViewLogic>(new HotViewData(null, hotUpdateDone, false, this), ViewManager.ViewLayer.NORMAL, true);
    }
}
