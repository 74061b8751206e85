using QTK;

/// <summary>
/// Plays tasks and stories by itself, for testing. Each of their screens hands it what the player would do, and it does that a moment later.
/// Meanwhile the player never runs short, and no other view opens.
/// </summary>
public sealed class QZStoryAutoRun : Singleton<QZStoryAutoRun>
{
    const float OperateDelay = 1;
    const int TopUp = 20000;

    static readonly (EItemID Item, int Least)[] stock = [(EItemID.Star, 100), (EItemID.Money, 300), (EItemID.Coin, 1000)];

    static readonly string[] allowViewList =
    [
        "TaskView", "CosplayChoseView", "CharacterNameView", "TaskView_openbox_node", "MsgStoryView", "QuickBuildView", "GameNoticeView",
        "UICloudFlipEffectView", "CommonRewardView", "UISwitchMapSlider",
    ];

    int _timeScale = 2;
    bool _isRun;
    ClickDialogType _dialogType;
    CosPlayType _cosPlayType;

    QZStoryAutoRun() { }

    public void StartAuto()
    {
        _isRun = true;
        GuideManager.Instance.FinishAllGuide();
        // What lies open would keep home busy for ever.
        ViewManager.Instance.CloseDialogs();
        Clock.Scale = Math.Max(0, _timeScale);
    }

    /// <summary>What has been asked for is still done.</summary>
    public void StopAuto() => (_isRun, Clock.Scale) = (false, 1);

    /// <summary>Does nothing, and never calls back, unless it runs.</summary>
    public void TriggerCmd(RunCmdType cmdType, Action callback)
    {
        if (!_isRun)
            return;
        var items = Player.itemDataModel;
        foreach (var (item, least) in stock)
            if (items.GetItemNum((int)item) < least)
                items.Give((int)item, TopUp);
        this.After(OperateDelay, () => callback?.Invoke());
    }

    /// <summary>Leads on to the next task after a story.</summary>
    public void OpenTaskView() => TriggerCmd(RunCmdType.OPEN_TASK_VIEW, static () => TaskViewLogic.Show(null, null));

    public bool IsOpenAllowView(string viewName) => !_isRun || allowViewList.Contains(viewName);
    public bool GetIsRun() => _isRun;
    public int GetTimerScale() => _timeScale;
    /// <summary>Counts from the next start.</summary>
    public void SetTimerScale(int scale) => _timeScale = scale;
    public ClickDialogType GetDialogType() => _dialogType;
    public void SetDialogType(ClickDialogType type) => _dialogType = type;
    public CosPlayType GetCosPlay() => _cosPlayType;
    public void SetCosPlay(CosPlayType type) => _cosPlayType = type;
}
