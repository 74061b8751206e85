using Newtonsoft.Json.Linq;
using QTK;

/// <summary>
/// The stage of a story's conversations: portraits, a name and a line that is typed out. It never pauses a story itself: whoever shows a line
/// hands in what is to happen after it, and that happens once.
/// </summary>
[PrefabPath("DialogView")]
public sealed class DialogViewLogic : BaseViewLogic
{
    const double SecondsPerCharacter = 0.01;
    /// <summary>A short line takes as long as a double click, whose second press would end it unread.</summary>
    const double LeastSeconds = 0.4;
    const float TagOffset = 55;

    public RectTransform dialog, dialog_bg, name_bg;
    public RectTransform topBlock, bottomBlock;
    public PotraitContainer potrait;
    public Text dialog_desc, btn_skip_text, cha_name;
    public GameObject dialog_down_arrow;
    /// <summary>The story's bars show and hide it.</summary>
    public GameObject skipBtn;
    /// <summary>Takes taps anywhere while there is something to tap on.</summary>
    public GameObject touchArea;
    /// <summary>Darkens the town behind the portraits.</summary>
    public CanvasGroup dusk;
    public StoryPhoto PhotoNode;
    /// <summary>Seconds after which a line goes on as if it had been tapped.</summary>
    public int MaxDialogTimeout = 30;
    public float BlockOffY = 84;

    /// <summary>Of the present line: "1" opens the conversation, "2" closes it, "3" does both.</summary>
    [NotCopied] public string DialogAction = "1";
    /// <summary>1 when the last line was skipped.</summary>
    [NotCopied] public int DialogEndType;

    readonly List<DialogIconViewLogic> NewIconViewList = [];
    DialogProgress _diaProgress = DialogProgress.WAIT;
    int _curChaId = -1;
    string _writingStr = "", textKeyID = "";
    DateTime StartDialogTimer;
    Action _dialogEndAction;
    bool isOpen, hasLine;
    /// <summary>Skip was pressed when there was no line yet that could end.</summary>
    bool isSkipAsked;
    CinemaBars bars;
    CanvasGroup box;
    LineBreaker breaker;
    Tween typing, fading;

    static StoryDataManager Tables => StoryDataManager.Instance;

    public override void OnEnter()
    {
        (bars, box, breaker) = (new(topBlock, bottomBlock, BlockOffY), dialog_bg.GameObject.GetOrAdd<CanvasGroup>(), new(dialog_desc));
        dialog.SetSelfActive(false);
        dusk.Alpha = 0;
        skipBtn.SetActive(false);
        PhotoNode.Changed = UpdateTouchArea;
        PhotoNode.Remove();
    }

    public override void SetLocalization(int tag, object data) => dialog_desc.Wraps = LineBreaker.TextWrapsItself;

    public DialogProgress GetProgress() => _diaProgress;

    /// <param name="endCall">Called when the bars have arrived.</param>
    public void StartDialog(Action endCall)
    {
        (_diaProgress, DialogAction, isOpen) = (DialogProgress.WAIT, "1", true);
        SetViewVisible(true);
        UpdateTouchArea();
        potrait.StartDialog();
        FadeDusk(1);
        bars.SlideIn(endCall);
    }

    public void PlayDialogNew(QZSayDialogEvent2_0 data, Action endAction)
    {
        if (data.Opens)
        {
            StartDialog(null);
            for (int place = 0; place < data.PotraitIdList.Count; place++)
                if (data.PotraitIdList[place] > 0)
                    CreatePortraitOfMood(data.PotraitIdList[place], place < 2 ? PortraitLocation.LEFT : PortraitLocation.RIGHT);
        }
        var mood = Tables.GetPotraitById(data.SayPotraitId);
        DialogAction = data.DialogAction;
        int speaker = Tables.GetCharacter(mood?.chaName ?? "")?.id ?? -1;
        PlayDialog(speaker, mood, data.dialogId, data.imagineId, data.isPhotoResident, data.isPlaySayAnimation, endAction);
    }

    /// <param name="express">The speaker's mood; null keeps his picture.</param>
    /// <param name="_photoResident">A photo that is up stays for the next line.</param>
    /// <param name="_isPlaySayAnimation">The line is typed, not shown at once.</param>
    public void PlayDialog(int chaId, IPotraitItem express, string textKey, int imagineId, bool _photoResident, bool _isPlaySayAnimation, Action endAction)
    {
        if (_diaProgress == DialogProgress.FINISHED)
        {
            endAction?.Invoke();
            return;
        }
        (textKeyID, StartDialogTimer, _dialogEndAction, isOpen, hasLine) = (textKey, WallClock.Now, endAction, true, true);
        StopMoving();
        dialog.SetSelfActive(true);
        dialog_down_arrow.SetActive(false);
        RemovePhoto();
        PhotoNode.IsResident = _photoResident;
        // The dog speaks before he has a name.
        cha_name.Value = StoryTools.ParseDialogText(Tables.GetCharacterById(chaId)?.gameName ?? "") is { Length: > 0 } name ? name : "???";
        btn_skip_text.Value = LocalizedLang.GetUIValueByKey("Skip");
        potrait.RefreshPotrait(chaId, express, imagineId);
        _writingStr = breaker.Fit(StoryTools.ParseDialogText(textKey));
        dialog_desc.Value = "";
        AudioManager.Instance.PlayEffect("cound_plot_duihua");
        AnalyticInit.OnEvent("g_talk_start", Json.Write(Report()));
        ArmTimeout();
        if (!_isPlaySayAnimation)
            ShowWhole(true);
        else if (chaId != _curChaId && DialogAction is "1" or "3")
            FadeBoxAndType();
        else
            Type();
        _curChaId = chaId;
        PlaceNameTag();
    }

    /// <summary>The first tap completes a line, the second ends it.</summary>
    public void OnClickDialog()
    {
        if (_diaProgress == DialogProgress.WRITING)
        {
            ShowWhole(false);
            ArmTimeout();
        }
        else if (_diaProgress == DialogProgress.WAIT && hasLine)
            EndLine(false);
        else if (_diaProgress != DialogProgress.ACTING)
            RemovePhoto();
    }

    /// <summary>Ends the conversation, not the story.</summary>
    public void OnClickSkip()
    {
        // The button is still there while the bars leave: a second press must not end the next conversation.
        if (_diaProgress == DialogProgress.FINISHED)
            return;
        // Before its first line a script may still be waiting for the bars, and a new speaker is still on his way.
        isSkipAsked = _diaProgress is not (DialogProgress.WRITING or DialogProgress.WAIT) || _curChaId == -1 && !hasLine;
        if (isSkipAsked)
            return;
        if (!hasLine)
        {
            FinishDialog(null);
            return;
        }
        ShowWhole(false);
        EndLine(true);
    }

    /// <param name="endCall">Called when the bars have left; never when the conversation is closed already.</param>
    public void FinishDialog(Action endCall)
    {
        if (_diaProgress == DialogProgress.FINISHED)
            return;
        TimeManager.Instance.ClearSchedule(this);
        (_diaProgress, _curChaId, DialogAction, isOpen, hasLine, isSkipAsked) = (DialogProgress.FINISHED, -1, "2", false, false, false);
        PhotoNode.IsResident = false;
        RemovePhoto();
        StopMoving();
        dialog_down_arrow.SetActive(false);
        fading = box.FadeTo(0, 0.5).SetEase(Ease.Linear).OnComplete(() => dialog.SetSelfActive(false));
        FadeDusk(0);
        potrait.EndDialog();
        bars.SlideOut(endCall);
    }

    /// <summary>Clears the stage when a story is over, whatever was still on it.</summary>
    public void Abort()
    {
        _dialogEndAction = null;
        if (isOpen)
            FinishDialog(null);
        PhotoNode.IsResident = false;
        RemovePhoto();
    }

    /// <summary>He slides in with the next line.</summary>
    public void CreatePortrait(int chaId, PortraitLocation location, Action endAction)
    {
        if (_diaProgress != DialogProgress.FINISHED)
            potrait.CreatePotrait(chaId, location, endAction, this);
    }

    public void RemovePotrait(int chaId) => potrait.RemovePotrait(chaId);
    public void ChangePotraitExpress(int chaId, IPotraitItem express) => potrait.ChangePotraitExpress(chaId, express);

    /// <summary>Shows what the first task of each list brings: further tasks, recipes, ingredients.</summary>
    public void ShowNews(List<int> taskIdList, List<int> foodRecipeIdList, List<int> foodMaterialIdList)
    {
        var tasks = Player.townTaskModel;
        if (taskIdList is [> 0, ..])
            SetNewIconView(tasks.GetNewTaskIconList(taskIdList), StoryNewIconType.TASK);
        if (foodRecipeIdList is [> 0, ..])
            SetNewIconView(tasks.GetRecipeIconList(foodRecipeIdList), StoryNewIconType.RECIPE);
        if (foodMaterialIdList is [> 0, ..])
            SetNewIconView(tasks.GetNewFoodIconList(foodMaterialIdList), StoryNewIconType.FOOD);
    }

    /// <param name="newIconList">Null forgets the cards; they leave by themselves.</param>
    public void SetNewIconView(List<int> newIconList, StoryNewIconType type)
    {
        if (newIconList is null)
        {
            NewIconViewList.Clear();
            return;
        }
        foreach (int id in newIconList.Where(static id => id != 0))
        {
            var data = new DialogIconViewData { id = id, newIconType = type, parent = this };
            if (ViewManager.Instance.ShowItem<DialogIconViewLogic>(data, GameObject, this)?.GetComponent<DialogIconViewLogic>() is not { } card)
                continue;
            card.InitData(data);
            card.TakePlace(NewIconViewList.Count(static other => other.Exists()));
            card.EnterAnimation(null);
            NewIconViewList.Add(card);
        }
    }

    /// <inheritdoc cref="StoryPhoto.Show"/>
    public void ShowPhoto(string PhotoName, float alpha, int photoType, float scale, bool _photoResident, bool isFlash, Action callback)
    {
        SetViewVisible(true);
        PhotoNode.Show(resLoader, PhotoName, alpha, photoType, scale, _photoResident, isFlash, callback);
        if (callback is not null && !hasLine)
            ArmTimeout();
    }

    public void RemovePhoto() => PhotoNode.Remove();

    protected override void OnFrame()
    {
        if (isSkipAsked && hasLine)
            OnClickSkip();
    }

    protected override void OnPause(bool paused)
    {
        if (hasLine || PhotoNode.IsUp)
            ArmTimeout();
    }

    void CreatePortraitOfMood(int moodId, PortraitLocation side)
    {
        var mood = Tables.GetPotraitById(moodId);
        if (Tables.GetCharacter(mood?.chaName ?? "") is { } character)
        {
            CreatePortrait(character.id, side, null);
            ChangePotraitExpress(character.id, mood);
        }
        else
            Log.E("pkt:添加立绘,但场景没有创建相应的角色-" + mood?.chaName + " (a portrait of somebody who is not in the town)");
    }

    void FadeBoxAndType()
    {
        _diaProgress = DialogProgress.ACTING;
        var steps = new Sequence();
        if (_curChaId == -1)
            box.Alpha = 0;
        else
            steps.Append(box.FadeTo(0, 0.2).SetEase(Ease.Linear));
        fading = steps.Append(box.FadeTo(1, 0.5).SetEase(Ease.Linear)).SetTarget(this).OnComplete(Type);
    }

    void Type()
    {
        (_diaProgress, box.Alpha) = (DialogProgress.WRITING, 1);
        typing = dialog_desc.TypeTo(_writingStr, Math.Max(LeastSeconds, _writingStr.Length * SecondsPerCharacter)).OnComplete(() => ShowWhole(true));
    }

    /// <param name="byItself">Nobody has tapped yet.</param>
    void ShowWhole(bool byItself)
    {
        StopMoving();
        (_diaProgress, box.Alpha, dialog_desc.Value) = (DialogProgress.WAIT, 1, _writingStr);
        dialog_down_arrow.SetActive(true);
        if (byItself)
            QZStoryAutoRun.Instance.TriggerCmd(RunCmdType.CLICK_DIALOG, OnClickDialog);
    }

    void EndLine(bool isSkipped)
    {
        var endAction = _dialogEndAction;
        (_dialogEndAction, hasLine, DialogEndType) = (null, false, isSkipped ? 1 : 0);
        TimeManager.Instance.ClearSchedule(this);
        SetNewIconView(null, default);
        RemovePhoto();
        dialog_down_arrow.SetActive(false);
        var report = Report();
        (report["g_end_type"], report["g_talk_dur"]) = (DialogEndType, (WallClock.Now - StartDialogTimer).TotalSeconds);
        AnalyticInit.OnEvent("g_talk_end", Json.Write(report));
        if (isSkipped)
            FinishDialog(null);
        endAction?.Invoke();
    }

    void ArmTimeout()
    {
        TimeManager.Instance.ClearSchedule(this);
        // Whoever answers somebody in another window misses no line meanwhile.
        if (!Frame.IsAway)
            this.After(MaxDialogTimeout, OnClickDialog);
    }

    void PlaceNameTag()
    {
        bool isRight = potrait.GetCurPotraitDir() == PortraitLocation.RIGHT;
        float x = potrait.GetCurPortraitX() + TagOffset;
        if ((isRight ? potrait.GetRightPotraitList() : potrait.GetLeftPotraitList()) is [var first, ..])
            x = first.Transform.Parent.LocalPosition.X + (isRight ? -TagOffset : TagOffset);
        else
            Log.E($"没有找到立绘信息{(isRight ? "Right" : "Left")}-{QZStoryManager.Instance.curTaskID} (no portrait on this side, in this task)");
        name_bg.LocalPosition = name_bg.LocalPosition with { X = x - dialog_bg.Width * (dialog_bg.Pivot.X - 0.5f) };
    }

    void StopMoving()
    {
        typing?.Kill();
        fading?.Kill();
    }

    void FadeDusk(float alpha)
    {
        dusk.KillTweens();
        dusk.FadeTo(alpha, 0.4);
    }

    void UpdateTouchArea() => touchArea.SetActive(isOpen || PhotoNode.IsUp);

    JObject Report()
        => new() { ["g_task_id"] = QZStoryManager.Instance.curTaskID, ["g_talk_id"] = textKeyID, ["g_plot_id"] = QZStoryManager.Instance.curStoryId };
}
