/*
 * Shows the first of the mails it is given, with its text, its remaining time and its rewards.
 * OnEnter works out the rewards once, and both the cells and the payment use that list. Claim,
 * close and the back key all end in closeAni, which pays or says that the time is up, marks the
 * mail as claimed and then sends TASK_MAIL_NUM_UPDATE, on which the icon reads its list again.
 * Payment goes either straight to the player's items or through CommonReceiveRewardsViewLogic.
 */
using Newtonsoft.Json.Linq;
using QTK;
using static TopUIInfoType;

/// <summary>One letter, out of its envelope. However it is closed, that claims it.</summary>
[PrefabPath("MailView")]
public sealed class MailViewLogic : BaseViewLogic, IBaseViewCounter
{
    const float OpeningSeconds = 1.2f;
    const float FooterDrop = 110;

    public static readonly TopUIInfoType[] TopSub = [COIN, MONEY, STAR];

    public Text lbTitle, lbFrom, lbClaim, lbTime;
    public HyperlinkText lbContent;
    public GameObject clockNode, rewardNodeParent, baseRewardNode, lineNode, btnCliam;
    public Animation Letter;

    [NotCopied] public List<GameObject> rewardNodeList = [];
    [NotCopied] public IMailVO mailVO;
    /// <summary>
    /// Stays -1 for a mail without a time type; closeAni checks the type before it reads this.
    /// </summary>
    [NotCopied] public int endTime = -1;
    /// <summary>Seconds for which touches are kept away after the claim, while its rewards come in.</summary>
    [NotCopied] public float closeDelay = 0.5f;

    bool isClaimed;
    List<ItemVO> rewards = [];

    /// <summary>
    /// playBtnPosition is where FlyProps later sends the props.
    /// </summary>
    public static void Show(List<IMailVO> mails) => ViewManager.Instance.ShowView<MailViewLogic>(
        new MailViewLogicData { mailVOList = mails, playBtnPosition = Player.mailModel.Animation_TargetPosition },
        ViewManager.ViewLayer.NORMAL, false);

    public override void OnEnter()
    {
        // With an empty list a blank mail stands in, so the code below needs no null checks.
        mailVO = DataOrNew<MailViewLogicData>().mailVOList.FirstOrDefault() ?? new();
        rewards = RewardsOf(mailVO);
        // The longest delay wins: coins and a prop give the greatest of 0.5, 0.9 and 1.1, so
        // touches are held for 1.1 seconds.
        foreach (var reward in mailVO.getRewardList())
            closeDelay = Math.Max(closeDelay, DelayFor(reward));
        AudioManager.Instance.PlayEffect("sound_main_xinfeng");
        HoldTouches(OpeningSeconds);
        ShowRewards();
        this.CoverHud(TopSub).WithoutPlus();
        lbContent.onHrefClick.Add(OnClickHyperlink);
        clockNode.SetActive(mailVO.isTimeType());
        if (mailVO.isTimeType())
        {
            endTime = mailVO.getEndTimeStamp();
            AddEventListener(UserEventType.UPDATE_TIMER, ShowTime);
            // Fills the clock at once instead of leaving it until the next timer event.
            ShowTime(0, null);
        }
        Report("g_mail_open");
    }

    public override void SetLocalization(int tag, object data)
    {
        LocalizedLang.SetUITextLocalization(lbClaim, LangTypeKey.Claim_sign);
        lbTitle.Value = LocalizedLang.getString("Mail_Title");
        lbFrom.Value = TextOf(mailVO.Content_from);
        // Order matters here. The space entity with a blank behind it is replaced before the bare
        // one, so that the pair becomes one blank, and the ampersand's entity goes last, so that
        // what it yields isn't replaced again.
        lbContent.GetHyperlinkInfo = TextOf(mailVO.Content.Replace("<p>", "").Replace("</p>", "\n").Replace("&nbsp; ", " ").Replace("&nbsp;", " ")
            .Replace("<br>", "\n").Replace("&amp;", "&"));
    }

    public override void OnExit()
    {
        base.OnExit();
        AudioManager.Instance.PlayEffect("sound_UI_on");
    }

    public override bool OnBackPressed()
    {
        // While touches are held, as in the opening 1.2 seconds, the back key must not claim; the
        // result is true either way.
        if (!ViewManager.Instance.GetTouchMaskVisible())
            closeAni();
        return true;
    }

    public void CloseCountCallBack() => DispatchEvent(UserEventType.MAIN_POP_CLOSE_SHOW, null);
    public void onClickClaim() => closeAni();
    public void onClickClose() => closeAni();

    public void OnClickHyperlink(string link)
    {
        if (WebLink.IsPage(link))
            SDKManager.Instance.nativeManager.OpenURL(link);
    }

    /// <summary>Pays and marks the mail in one tick.</summary>
    void closeAni()
    {
        // The letter stays on screen during its closing clip, and a second press then would pay
        // again.
        if (isClaimed)
            return;
        isClaimed = true;
        HoldTouches(closeDelay);
        // Only the closing waits for the clip; the payment and the marking below run at once.
        this.PlayClip(Letter, "MailView_over_ani", () => CloseView(false));
        // With endTime 100, a claim at 99 has 1 second left and pays, while one at 100 has 0 left
        // and only shows the tip. The mail is marked as claimed in both cases.
        if (mailVO.isTimeType() && endTime - TimeManager.getTimeStamp() < 1)
            TipViewLogic.Show(LocalizedLang.getString("Tip_MailTimeout"));
        else
            Grant();
        Report("g_mail_close");
        var mails = Player.mailModel;
        // From here on isMailOK refuses this id, so the event at the end has to come later: the
        // icon's new list must no longer hold this mail.
        mails.recordClaimMailID(mailVO.MailID);
        mails.removeMailVOFromSqlite_activity(mailVO);
        if (mailVO.isServer)
            ServerManager.Instance.SendMailClaim(mailVO.MailID);
        DispatchEvent(UserEventType.TASK_MAIL_NUM_UPDATE, null);
    }

    void Grant()
    {
        if (rewards.Count == 0)
            return;
        // Every reward must have a counter to fly to or be a prop. Coins with a prop are paid on
        // the spot; coins with a costume send the whole list, coins included, to the reward view.
        if (!mailVO.isReplacementOrder && rewards.TrueForAll(static reward => FlightOf(reward) is not null || IsProp(reward)))
        {
            PayOnTheSpot(rewards);
            return;
        }
        var list = new CommonReceiveRewardsViewData
        {
            rewardList = rewards.FindAll(static reward => reward is not ItemRewardVO),
            itemRewardList = [.. rewards.OfType<ItemRewardVO>()],
            from = InfoReportSource.UIMail,
            // A purchase has been paid before its letter was written.
            changeReward = !mailVO.isReplacementOrder,
        };
        // Reports costumes that are still locked as got for free. For a replacement order
        // changeReward is false, so nothing is reported.
        foreach (var look in list.itemRewardList.Where(reward => list.changeReward && RewardPicture.IsCostume(reward)))
            if (Player.cosplayDataModel.isCosplayLock(look.id, look.itemValue))
                InfoReport.ReportSlotGet(look.id, (int)CostumeWay.Free, look.itemValue);
        // The list only shows days without postcards.
        foreach (var days in list.itemRewardList.Where(reward => list.changeReward && reward.itemType == ItemRewardType.Ads))
            Player.userADDataModel.AddAdFreeTime(days.itemValue == -1 ? -1 : days.itemValue * TimeSpan.SecondsPerDay);
        ViewManager.Instance.ShowView<CommonReceiveRewardsViewLogic>(list, ViewManager.ViewLayer.POP, false);
    }

    /// <summary>The letter has shown what there is: it flies to its counters, and nothing has to be claimed a second time.</summary>
    void PayOnTheSpot(List<ItemVO> rewards)
    {
        var items = Player.itemDataModel;
        foreach (var (i, reward) in rewards.Index())
        {
            var flight = FlightOf(reward);
            // A notice is asked for only where no flight to a counter follows, which in this
            // method means the props.
            items.Give(reward.id, reward.num, InfoReportSource.UIMail, needNotice: flight is null);
            // Cell i belongs to reward i, because ShowRewards adds one cell for each reward in
            // list order. Sorting or filtering either list alone would start flights from the
            // wrong cell.
            if (flight is { } type)
                items.OpenRewardView(reward, null, rewardNodeList[i].Transform, null, type, 1);
        }
        Store.Flush();
        FlyProps(rewards, DataOrNew<MailViewLogicData>().playBtnPosition);
    }

    /// <summary>What helps in a level goes into Play.</summary>
    static void FlyProps(List<ItemVO> rewards, Vector3 play)
    {
        // The props are already paid by now, so without a canvas only their flight is left out.
        if (ViewManager.Instance.canvas is not { } canvas || !canvas.Exists())
            return;
        var props = rewards.FindAll(IsProp).ConvertAll(prop =>
        {
            var image = new GameObject("MailProp", true).AddComponent<Image>();
            // The images hang on the canvas and not on the letter, which closes meanwhile.
            image.Transform.SetParent(canvas.Transform, false);
            image.Sprite = Assets.Load<Sprite>(RewardPicture.NameOf(prop));
            image.SetNativeSize();
            return image.Transform;
        });
        // The start position is read from the first image, so an empty list must not get further.
        if (props.Count > 0)
            CurveMoveList.GetEntity().StartMove(0.8f, 0.1f, props[0].Position + Vector3.UnitX, play, props, static prop =>
            {
                AudioManager.Instance.PlayEffect("sound_sign_in_ prop_fly");
                Destroy(prop.GameObject);
            }, null, true);
    }

    void ShowRewards()
    {
        // The template itself stays hidden; AddCell clones it and shows the copies.
        baseRewardNode.SetActive(false);
        // A replacement order shows a single chest instead of its contents. Its cells therefore
        // don't match the rewards by index, and Grant keeps it away from PayOnTheSpot.
        if (mailVO.isReplacementOrder)
        {
            AddCell().OnlyShowSingleGift(resLoader);
            return;
        }
        foreach (var reward in rewards)
            AddCell().Init(MailRewardBaseData.Of(reward, resLoader));
        if (rewardNodeList.Count > 0)
            return;
        // With no rewards the claim button goes as well, which leaves close and the back key, and
        // the sender's line moves 110 units down.
        foreach (var part in (GameObject[])[lineNode, rewardNodeParent, btnCliam])
            part.SetActive(false);
        lbFrom.Transform.LocalPosition -= new Vector3(0, FooterDrop, 0);
    }

    MailRewardBaseLogic AddCell()
    {
        var cell = CloneGamemObject(baseRewardNode, rewardNodeParent.Transform, default);
        cell.SetActive(true);
        rewardNodeList.Add(cell);
        return cell.GetComponent<MailRewardBaseLogic>();
    }

    /// <summary>
    /// Held at zero, since timer events can go on after the end while the letter is open.
    /// </summary>
    void ShowTime(int tag, object data) => lbTime.Value = TimeManager.Instance.GetSecondString(Math.Max(0, endTime - TimeManager.getTimeStamp()), true);

    void Report(string name)
        => AnalyticInit.OnEvent(name, Json.Write(new JObject { ["g_mail_id"] = mailVO.MailID, ["g_mail_reward"] = mailVO.RewardObtain }));

    /// <summary>The wait belongs to nobody: it ends also when the letter is gone by then.</summary>
    static void HoldTouches(float seconds)
    {
        // Each call holds the mask under an object of its own, and the release has to name that
        // same object.
        object holder = new();
        ViewManager.Instance.HoldTouchMask(holder);
        Tween.After(seconds, () => ViewManager.Instance.ReleaseTouchMask(holder));
    }

    /// <summary>Null for what has no counter on the top bar.</summary>
    static RewardType? FlightOf(ItemVO reward) => reward is ItemRewardVO ? null : (EItemID)reward.id switch
    {
        EItemID.Coin => RewardType.SingleCoin,
        EItemID.Money => RewardType.SingMoney,
        EItemID.Star => RewardType.SingleStar,
        _ => null,
    };

    /// <summary>Also one that runs out after some hours.</summary>
    static bool IsProp(ItemVO reward) => reward is not ItemRewardVO && ItemVO.GetItemType(reward.id) == EItemType.SkillItem;

    /// <summary>
    /// Null or empty text skips the lookup and gives an empty string.
    /// </summary>
    static string TextOf(string keyOrText) => keyOrText.IsNullOrEmpty() ? "" : LocalizedLang.getString(keyOrText);

    /// <summary>
    /// Seconds that each kind of reward asks for; 0 leaves closeDelay as it was.
    /// </summary>
    static float DelayFor(AMoreRewardData reward) => reward switch
    {
        { reward_Type: EMoreRewardType.CosPlay } => 0.6f,
        { reward_Type: EMoreRewardType.Item, reward_id: (int)EItemID.Coin or (int)EItemID.Money } => 0.9f,
        { reward_Type: EMoreRewardType.Item } => 1.1f,
        _ => 0,
    };

    /// <summary>
    /// Makes the list that is both shown and paid. Kinds that RewardOf answers with null drop out,
    /// costumes and days without ads are added as they are, and plain items pass through ForToday
    /// before they are merged, so the cells show the amounts that will be given.
    /// </summary>
    static List<ItemVO> RewardsOf(IMailVO letter)
    {
        List<ItemVO> rewards = [];
        foreach (var reward in letter.getRewardList().Select(RewardOf).Where(static reward => reward is not null))
            if (reward is ItemRewardVO)
                rewards.Add(reward);
            else
                PuzzlePassModel.MergeNormalReward(rewards, Player.commonEasterConversionModel.ForToday(reward));
        return rewards;
    }

    /// <summary>Null for what a letter can't bring.</summary>
    static ItemVO RewardOf(AMoreRewardData reward) => reward.reward_Type switch
    {
        EMoreRewardType.Item => new ItemVO { id = reward.reward_id, num = reward.reward_num },
        EMoreRewardType.CosPlay or EMoreRewardType.ADS => new ItemRewardVO
        {
            itemType = reward.reward_Type == EMoreRewardType.ADS ? ItemRewardType.Ads : ItemRewardType.Cosplay,
            id = reward.reward_id,
            num = reward.reward_num,
            itemValue = reward.reward_num,
        },
        _ => null,
    };
}
