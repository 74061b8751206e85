/*
 * Gives a challenge ticket in two ways, each with its own count left for today. The coin button
 * buys at once, the video button waits for AfterVideo, and both end in ShowTicket. That reports
 * the purchase, refreshes the offers and sends an event carrying FlyTicket, which flies a copy of
 * the icon to the counter and then closes the dialog. While isPlayAnimation is set, the buttons do
 * nothing.
 */
using System.Globalization;
using QTK;

/// <summary>One more ticket, for a video or for coins, a few times a day.</summary>
[PrefabPath("ChallengeTicketBuyView")]
public sealed class ChallengeTicketBuyViewLogic : CountedDialogLogic
{
    const string TicketVideo = "19";
    const int ByVideo = 1, ByCoins = 2;

    public AniButton VideoButton, GoldButton;
    /// <summary>Lie over the buttons that are used up for today.</summary>
    public GameObject VideoSpent, GoldSpent;
    public GameObject ADTimesNode, GoldTimesNode;
    public Text ADTimesText, GoldTimesText, BuyGoldText;
    public Image TicketIcon;

    ChallengeTicketBuyViewData Data;
    bool isVideoPlaying;

    static ChallengeLevelModel Challenge => Player.challengeLevelModel;
    static ItemDataModel Items => Player.itemDataModel;

    public override void OnEnter()
    {
        Data = DataOrNew<ChallengeTicketBuyViewData>();
        ChallengeReport.Follow(this, ChallengeScreen.Tickets);
        this.CoverHud(TopUIInfoType.COIN, TopUIInfoType.CHALLENGETICKE).WithoutPlus();
        ShowOffers();
        BuyGoldText.Value = Data.BuyCost.ToString(CultureInfo.InvariantCulture);
        TicketIcon.Sprite = Load<Sprite>(Challenge.IsStepped ? "ui_challenge_new_ticket_big" : "ui_challenge_ticket_big");
    }

    public void OnClickClose()
    {
        if (!isPlayAnimation)
            CloseViewAin();
    }

    public void OnClickVideo()
    {
        if (isPlayAnimation)
            return;
        ChallengeReport.ChallengeAnalytic(ChallengeReport.BuyPressed, ByVideo);
        // The count is read again at the click, so a button drawn earlier can't start a video
        // beyond the day's number.
        if (Challenge.GetADtimes() < 1)
            TipViewLogic.Show(LocalizedLang.GetUIValueByKey("challenge_no_more_today"));
        else if (RewardVideo.Show(TicketVideo, AfterVideo, () => Data.CloseCallback?.Invoke(), countsMiss: true))
            isVideoPlaying = true;
    }

    public void OnClickGold()
    {
        if (isPlayAnimation)
            return;
        ChallengeReport.ChallengeAnalytic(ChallengeReport.BuyPressed, ByCoins);
        if (Challenge.GetCointimes() < 1)
            return;
        // When BuyTicket returns false, the dialog closes and its close callback opens the shop.
        if (Challenge.BuyTicket(Data.BuyCost))
            ShowTicket(ByCoins);
        else
            CloseViewAin(static () => ViewManager.Instance.ShowView<ShopViewLogic>(null, ViewManager.ViewLayer.NORMAL, false), false);
    }

    void ShowOffers()
    {
        Show(Challenge.GetADtimes(), VideoButton, VideoSpent, ADTimesNode, ADTimesText);
        Show(Challenge.GetCointimes(), GoldButton, GoldSpent, GoldTimesNode, GoldTimesText);

        static void Show(int left, AniButton button, GameObject spent, GameObject badge, Text count)
        {
            button.Interactable = left > 0;
            spent.SetActive(left < 1);
            badge.SetActive(left > 0);
            count.Value = left.ToString(CultureInfo.InvariantCulture);
        }
    }

    void AfterVideo()
    {
        // The flag is set only when RewardVideo.Show returned true and is cleared before the
        // ticket is given, so a second call gives no second ticket.
        if (!isVideoPlaying)
            return;
        isVideoPlaying = false;
        Challenge.TakeVideoTicket();
        ShowTicket(ByVideo);
    }

    /// <summary>The ticket counts also when the dialog has gone in the meantime.</summary>
    void ShowTicket(int way)
    {
        ChallengeReport.ChallengeAnalytic(ChallengeReport.Bought, way);
        if (!this.Exists())
            return;
        ShowOffers();
        // The listener receives FlyTicket as its data and must call it with the counter's
        // Transform as the first node.
        DispatchEvent(UserEventType.PLAY_BUY_CHALLENGETICKET_ANIM, (Action<object[]>)FlyTicket);
        Data.SureCallback?.Invoke();
    }

    void FlyTicket(object[] nodes)
    {
        // Without a Transform in first place there is no flight, and the dialog stays open.
        if (nodes is not [Transform counter, ..])
            return;
        isPlayAnimation = true;
        var ticket = CloneGamemObject(TicketIcon.GameObject, TicketIcon.Transform.Parent, TicketIcon.Transform.LocalPosition);
        var above = ticket.GetOrAdd<Canvas>();
        (above.OverrideSorting, above.SortingOrder) = (true, 10);
        var (start, end) = (ticket.Transform.Position, (counter.Find("ChallengeUIIcon") ?? counter).Position);
        var way = end - start;
        // The control point of the curve. For a way of (2, 4) it lies 0.5 right of the start and 3
        // above it; when the counter is less than 0.5 to the right, it lies 0.6 to the left, so
        // that an upright path still bends.
        var bend = new Vector3(start.X + (way.X < 0.5f ? -0.6f : 0.25f * way.X), start.Y + 0.75f * way.Y, 0);
        ticket.Transform.ScaleTo(0.5f, 0.55).SetEase(Ease.InOutSine);
        ticket.Transform.DoLocalMovePathAnim(UIAnimationExtend.GetBeizerList(start, bend, end, 11, true), 0.7f, 0, _ => CloseViewAin(), 0, Ease.InOutSine,
            true);
    }
}
