/*
 * Plays the chat rows of one task in order. When the opening clip is over, GoOn looks at Next: a
 * row of the other one passes through ShowTypingDots to PostAndGoOn, one of the player's through
 * Compose and onClickSend to Send, and both return to GoOn until no row is left and the view
 * closes. Post moves curMsgIdx on, and sendState decides what a press does. Content's height is
 * the sum of the bubbles so far and gives the next one its place.
 */
using QTK;

/// <summary>A chat on the heroine's phone. It is a fixed script: the player only presses Send, and the phone puts itself away at the end.</summary>
[PrefabPath("MsgStoryView")]
public sealed class MsgStoryViewLogic : BaseViewLogic, IBaseViewAnimation
{
    const string OpeningClip = "ui_MsgStoryView_open_ani";
    const string WaitingClip = "ui_MsgStoryView_idle_ani";
    const string ClosingClip = "ui_MsgStoryView_over_ani";
    const double FlightSeconds = 0.166;

    public Animation Anim;
    public RectTransform ContentNode, Content;
    public Image ImgHeadBg, ImgHead;
    public Text TextHeadName, TextBattery;
    /// <summary>The network's sign.</summary>
    public GameObject ImgTopLeft;
    /// <summary>The battery's charge.</summary>
    public Transform ImgTopRightIcon;
    public AniButton BtnSend;
    public RectTransform TextSendContent;
    public Text TextProSend;
    public Image SendImg;

    [NotCopied] public MsgStorySendState sendState;
    /// <summary>
    /// Posted messages alone; the dots and the flying copies are not entered here.
    /// </summary>
    [NotCopied] public List<MsgStoryItemLogic> msgItemList = [];

    List<MsgStoryVO> msgVoList = [];
    /// <summary>The next row to post.</summary>
    int curMsgIdx;
    Tween sendTextTween;

    MsgStoryVO Next => curMsgIdx < msgVoList.Count ? msgVoList[curMsgIdx] : null;

    public override void OnEnter()
    {
        int taskId = DataOrNew<MsgStoryViewData>().TaskID;
        var chats = Player.msgStoryModel;
        this.CoverHud();
        // Must start at 0, because AddBubble places each bubble at the present height.
        Content.SetSize(1, 0);
        SwitchSendOff();
        msgVoList = chats.GetMsgStroyVOListById(taskId);
        if (msgVoList.Count == 0)
        {
            Log.I("<color=#FF8F00> >>--> WZ : 剧情数据为空 </color> (the chat has no lines)");
            // Next stays null here, so EnterAnimation starts no chat in the meantime.
            this.After(0.5, CloseViewAin);
            return;
        }
        // Kept within 0 to 100 because it also scales the icon: 80 gives a width of 0.8.
        int battery = Math.Clamp(Device.Current.Battery, 0, 100);
        ImgTopLeft.SetActive(Device.Current.HasNetwork);
        TextBattery.Value = $"{battery}%";
        ImgTopRightIcon.LocalScale = new(battery / 100f, 1, 1);
        if (chats.GetAlbumCharacterVO(taskId) is { } contact)
            ShowContact(contact);
    }

    public void EnterAnimation(Action onComplete)
    {
        ViewManager.Instance.HoldTouchMask(Anim);
        this.After(Play(OpeningClip), () =>
        {
            onComplete?.Invoke();
            ViewManager.Instance.ReleaseTouchMask(Anim);
            if (Next is not null)
                GoOn(0);
        });
    }

    public void ExitAnimation(Action onComplete)
    {
        Log.I("====exitAnimation ");
        Tween.After(Play(ClosingClip), () =>
        {
            onComplete?.Invoke();
            Log.I("====exitAnimation over");
        }, true).SetTarget(this);
    }

    public override void OnExit()
    {
        base.OnExit();
        // Releases the mask again in case the view goes before the opening clip has ended.
        ViewManager.Instance.ReleaseTouchMask(Anim);
        DispatchEvent(UserEventType.MSG_EXIT_EVENT, null);
    }

    /// <summary>A press while the text is typed completes it; the next one sends it.</summary>
    public void onClickSend()
    {
        // The automatic run is handed this method too, so the button's state is checked here and
        // not left to the button.
        if (Next is not { } row || !BtnSend.Interactable)
            return;
        if (sendState is MsgStorySendState.ANIM_END or MsgStorySendState.SEND_TEXT)
        {
            Send(row);
            return;
        }
        // Typing must stop before the full text is written, or its next step would overwrite it.
        // With it ends the fitting on each step, hence the call below.
        sendTextTween?.Kill();
        TextProSend.Value = StoryTools.ParseDialogText(row.ContentKey);
        FitSendBox();
        BeReady(MsgStorySendState.ANIM_END);
    }

    void ShowContact(IAlbumCharacterVO contact)
    {
        // The background picture is optional and is looked up first; the head itself is loaded
        // without that check.
        ImgHeadBg.Enabled = Assets.Has<Sprite>(contact.PicPortrait + "_bg");
        if (ImgHeadBg.Enabled)
            ImgHeadBg.Sprite = resLoader.LoadSprite(contact.PicPortrait + "_bg");
        ImgHead.Sprite = resLoader.LoadSprite(contact.PicPortrait);
        TextHeadName.Value = LocalizedLang.GetUIValueByKey(contact.EnName);
        if (contact.Signature.IsNotNullAndEmpty())
            TextHeadName.Value += $"\n<size=20>{LocalizedLang.GetUIValueByKey(contact.Signature)}</size>";
    }

    /// <param name="pause">Seconds before the other one begins to type.</param>
    void GoOn(float pause)
    {
        if (Next is not { } row)
        {
            // After the last row the chat stays readable for 2.3 seconds.
            this.After(2.3, CloseViewAin);
            return;
        }
        sendState = row.DialogPlayer == 0 ? MsgStorySendState.ANIM_PLAY : MsgStorySendState.DEFAULT;
        // The pause delays just the other one's rows. A player's row that opens the chat is posted
        // without a press; a later one waits its own DialogTime and is then typed for as long:
        // with 2, it is ready after 4 seconds.
        if (row.DialogPlayer != 0)
            this.After(pause, () => ShowTypingDots(row));
        else if (curMsgIdx == 0)
            PostAndGoOn(row);
        else
            this.After(row.DialogTime, () => Compose(row));
    }

    void ShowTypingDots(MsgStoryVO row)
    {
        var dots = AddBubble(row, MsgStoryType.WAIT);
        ScrollToBottom(0.1);
        this.After(row.DialogTime, () =>
        {
            // Gives back the dots' room before posting, so the message takes their place: 400
            // grows to 500 with dots of 100, returns to 400, and the message stands at -400.
            Content.SetSize(1, Content.Height - dots.GetItemHeight());
            dots.CloseView(false);
            PostAndGoOn(row);
        });
    }

    void PostAndGoOn(MsgStoryVO row)
    {
        // Posting moves curMsgIdx on, so it must come before GoOn, which would otherwise play the
        // same row again.
        Post(row);
        ScrollToBottom(0.5);
        GoOn(row.DialogTime);
    }

    /// <summary>The player's message appears in the send box.</summary>
    void Compose(MsgStoryVO row)
    {
        // The button works from the start of typing, so that a press can complete the text.
        SetSendable(true);
        Anim.Play(WaitingClip);
        // A picture has nothing to type and is ready at once.
        if (row.DialogType != MsgStoryItemLogic.ImageMessage)
        {
            sendTextTween = TextProSend.TypeTo(StoryTools.ParseDialogText(row.ContentKey), row.DialogTime).OnStep(FitSendBox)
                .OnComplete(() => BeReady(MsgStorySendState.SEND_TEXT));
            return;
        }
        SendImg.Sprite = resLoader.LoadSprite(row.ContentKey);
        SendImg.SetSelfActive(true);
        BeReady(MsgStorySendState.SEND_TEXT);
    }

    void BeReady(MsgStorySendState state)
    {
        // Set before the command is handed over, since onClickSend sends only in a ready state and
        // would otherwise complete the text again.
        sendState = state;
        QZStoryAutoRun.Instance.TriggerCmd(RunCmdType.MSG_EVENT, onClickSend);
    }

    /// <summary>Keeps the last line in sight.</summary>
    void FitSendBox()
    {
        float room = ((RectTransform)TextSendContent.Parent).Height;
        float height = MathF.Max(room, TextProSend.PreferredHeight);
        TextSendContent.SetSize(1, height);
        // Moves the text up by what does not fit: with room for 60 and a text of 100, Y is 40; a
        // short text stays at 0.
        TextSendContent.AnchoredPosition = TextSendContent.AnchoredPosition with { Y = height - room };
    }

    /// <summary>A copy flies from the send box to where the message will stand.</summary>
    void Send(MsgStoryVO row)
    {
        // State and button are reset first, so a second press during the flight sends nothing.
        sendState = MsgStorySendState.DEFAULT;
        SwitchSendOff();
        // The real message is posted at once but unseen, because the flight needs its final place;
        // the scroll below takes no time for the same reason.
        var posted = Post(row).GameObject.GetOrAdd<CanvasGroup>();
        posted.Alpha = 0;
        ScrollToBottom(0);
        var copy = CreateBubble(row, MsgStoryType.DEFAULT);
        var flying = copy.GameObject.GetOrAdd<CanvasGroup>();
        // Moved out of Content after init has sized it there, so scrolling does not carry it
        // along. It adds nothing to Content's height.
        copy.Transform.SetParent(Transform);
        (flying.Alpha, copy.Transform.Position) = (0, TextProSend.Transform.Position);
        flying.FadeTo(1, FlightSeconds);
        // When the copy lands, the real message appears in its place, and only then does the chat
        // go on.
        copy.Transform.MoveTo(posted.Transform.Position, FlightSeconds).SetEase(Ease.OutCubic).OnComplete(() =>
        {
            posted.Alpha = 1;
            copy.CloseView(false);
            GoOn(row.DialogTime);
        });
    }

    void SwitchSendOff()
    {
        SetSendable(false);
        (TextProSend.Value, BtnSend.Transform.LocalScale) = ("", Vector3.One);
        SendImg.SetSelfActive(false);
        Anim.Stop(WaitingClip);
    }

    void SetSendable(bool isOn) => BtnSend.SetUsable(isOn);

    MsgStoryItemLogic Post(MsgStoryVO row)
    {
        curMsgIdx++;
        msgItemList.Add(AddBubble(row, MsgStoryType.DEFAULT));
        AudioManager.Instance.PlayEffect("sound_plot_Msg_fasong");
        return msgItemList[^1];
    }

    MsgStoryItemLogic AddBubble(MsgStoryVO row, MsgStoryType type)
    {
        var bubble = CreateBubble(row, type);
        // Follows CreateBubble because init puts the bubble at zero. With a content height of 300
        // it hangs at -300, right below the last one.
        bubble.RectTransform.AnchoredPosition = new(0, -Content.Height);
        Content.SetSize(1, Content.Height + bubble.GetItemHeight());
        return bubble;
    }

    MsgStoryItemLogic CreateBubble(MsgStoryVO row, MsgStoryType type)
    {
        var bubble = ViewManager.Instance.ShowItem<MsgStoryItemLogic>(null, Content.GameObject, this).GetComponent<MsgStoryItemLogic>();
        bubble.init(new() { msgType = type, msgData = row });
        return bubble;
    }

    void ScrollToBottom(double seconds)
    {
        float y = Content.Height - ContentNode.Height;
        // Content that fits the window stays at the top; 900 in a window of 700 scrolls to 200.
        if (y <= 0)
            return;
        // Ends a scroll still under way, which would pull towards an older bottom.
        Content.KillTweens();
        if (seconds > 0)
            Content.AnchoredMoveYTo(y, seconds).SetEase(Ease.OutCubic);
        else
            Content.AnchoredPosition = Content.AnchoredPosition with { Y = y };
    }

    /// <returns>The clip's seconds.</returns>
    float Play(string clip)
    {
        AudioManager.Instance.PlayEffect("sound_plot_Msg_kaiqi");
        this.PlayClip(Anim, clip);
        // A missing clip counts as 0 seconds, so what waits for it goes on without delay.
        return Anim[clip]?.Length ?? 0;
    }
}
