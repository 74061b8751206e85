/*
 * Runs the version check and the download as one loading state: OnEnter asks the patcher, and
 * OnChecked either leaves at once or starts the first series. While IsDownload is set, Update
 * draws the progress. DownLoadEnd reopens the resources after success, and after failure starts
 * another series or asks the player, whose refusal leaves the state without reopening anything.
 */
using QTK;

/// <summary>Fetches, before anything else is loaded, the files without which this player can't go on.</summary>
public sealed class CheckUpdate : LoadingStateBase
{
    /// <summary>Series of passes before the player is asked.</summary>
    const int MostSeries = 3;
    const float FullBarSeconds = 1;

    bool IsDownload;
    string proStr;
    float pro;
    int series;

    static HotPatchManager Patcher => HotPatchManager.Instance;

    public override void OnEnter()
    {
        Log.I("[ResMgr] Init total checkUpdate start= {0}", (int)(Clock.SinceScene * 1000));
        Explain("checking version...");
        Patcher.CheckVersion(OnChecked, HotPatchManager.FromLoading, HotPatchManager.ManifestSeconds);
    }

    public override void Update()
    {
        if (!IsDownload)
            return;
        float all = Patcher.LoadSumSize, loaded = Math.Min(Patcher.GetEndSumSize(), all);
        // The loaded size is capped by the total, so a value above 0 means that the total is above
        // 0 too and the division is sound.
        pro = loaded > 0 ? loaded / all : 0;
        LoadingLogic.SetPro(pro);
        if (loaded > 0)
            Explain($"downloading ( {loaded / 1024:F2} M / {all / 1024:F2} M )");
    }

    public override void OnExit()
    {
        SendStep("0");
        Log.I("[ResMgr] Init total checkUpdate end= {0}", (int)(Clock.SinceScene * 1000));
    }

    public override float PartTotalPro() => 0;

    void OnChecked(bool isNeeded)
    {
        if (!isNeeded)
        {
            ExitState();
            return;
        }
        LoadingLogic.SetProbarVisble(true);
        LoadingLogic.SetPro(0);
        Explain("downloading...");
        (IsDownload, series) = (true, 1);
        Patcher.DownLoad(DownLoadEnd, HotPatchManager.FromLoading);
    }

    void DownLoadEnd(bool succeed)
    {
        // Draws the last figures while IsDownload is still set, since Update returns at once
        // without it.
        Update();
        IsDownload = false;
        if (succeed)
            LoadingLogic.After(FullBarSeconds, OpenAnew);
        else if (series < MostSeries)
            Retry(series + 1);
        else
            ViewManager.Instance.ShowView<UpdateFailedViewLogic>((Action<bool>)OnAnswer, ViewManager.ViewLayer.MESSAGE, true);
    }

    /// <summary>
    /// Another try counts from 1 again, so three more series can fail before the next question.
    /// </summary>
    void OnAnswer(bool triesAgain)
    {
        if (triesAgain)
            Retry(1);
        else
            ExitState();
    }

    void Retry(int number)
    {
        (IsDownload, series) = (true, number);
        Patcher.ReTryDownload();
    }

    void OpenAnew()
    {
        LoadingLogic.SetProbarVisble(false);
        PackedBundles.Open(Assets.Folder);
        ResMgr.Instance.Init();
        ExitState();
    }

    void Explain(string text)
    {
        // The text is remembered only when the label has taken it, so one that came before the
        // label existed isn't skipped later.
        if (text != proStr && LoadingLogic.Explain.Exists())
            LoadingLogic.Explain.Value = proStr = text;
    }
}
