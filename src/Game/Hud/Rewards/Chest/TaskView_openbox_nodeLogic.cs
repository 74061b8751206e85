/*
 * Opens a chest, gives its rewards at once and lets the player claim them as a show. OnEnter
 * copies and sorts the rewards, gives them in ChangeItem, then builds the chest, the cells and the
 * buttons in that order, since the buttons read the finished cells. StarAnim plays the opening and
 * sets isEnableClick at its end; until then claim and video do nothing. ClickClose works once and
 * hands the cells to a ChestFlight, which outlives this view. OnVideoWatched pays the extra first
 * and then claims through the same ClickClose.
 */
using System.Collections;
using QTK;

/// <summary>The chest that every feature pays through. The rewards are the player's from the moment it opens; the rest is show.</summary>
[PrefabPath("TaskView_openbox_node")]
public sealed class TaskView_openbox_nodeLogic : BaseViewLogic, IBaseViewCounter
{
    const string VideoPlace = "15";
    const float PanelMargin = 44;
    const float TallestPanel = 380;

    static readonly Vector3 chestPlace = new(0, -200, 0);

    public Transform beijing_light;
    public Text Banner;
    public Transform openBoxNode;
    public Animation Animation;
    /// <summary>The chest, its lid, and the lid from inside.</summary>
    public Image OpenBoxImg1, OpenBoxImg2, OpenLid;
    /// <summary>Where the rewards come out.</summary>
    public Transform startList;
    public RectTransform Panel, Rows;
    public GameObject AwardItem;
    public CanvasGroup Buttons;
    /// <summary>Without and with a video beside it.</summary>
    public AniButton ClaimBtn, ClaimBlueBtn;
    public AniButton VideoDoubleBtn;
    public Image DoubleRewardImg;
    public Text DoubleRewardNum;

    [NotCopied] public TaskView_openbox_nodeData Data;
    /// <summary>In the order in which they fly.</summary>
    [NotCopied] public List<AwardItemLogic> awardList = [];
    [NotCopied] public bool isEnableClick;

    List<ItemVO> rewards;
    /// <summary>
    /// Handed to the flight at the claim. If a video was watched before that, the whole amount is
    /// booked as WatchAD.
    /// </summary>
    EItemChgReason reason;
    bool isDoubled;
    bool isClaimed;

    static ItemDataModel Items => Player.itemDataModel;

    /// <summary>A level only hides it: the player still sees what he got, once he is home.</summary>
    public override bool ClosesWithPlace => false;

    public override void OnEnter()
    {
        Data = DataOrNew<TaskView_openbox_nodeData>();
        rewards = Sort(Data.RewardList ?? [], Data.isExtendReward);
        reason = Data.reasonTag;
        ChangeItem();
        // Comes after the giving and before the show, so the rewards do not depend on the show
        // being played to its end.
        Store.Flush();
        this.CoverHud(CommonReceiveRewardsViewLogic.TopSub).WithoutPlus();
        Banner.Value = LocalizedLang.GetUIValueByKey(Data.textType == 1 ? "Bonus_gift" : "Reward_sign_normal");
        ShowChest();
        CreateReward();
        ShowButtons();
        // A full screen may hide this view meanwhile, which would end a routine of its own.
        TouchManager.Instance.StartRoutine(StarAnim());
    }

    public override bool OnBackPressed() => true;

    public void CloseCountCallBack()
    {
        if (Data.JudgeCloseShowViewCount)
            DispatchEvent(UserEventType.MAIN_POP_CLOSE_SHOW, null);
    }

    public void ClickClose()
    {
        if (!isEnableClick || isClaimed)
            return;
        // Set before the callback and the close, so that a second claim coming from either returns
        // at once.
        isClaimed = true;
        // Built while the view still stands, because it lifts the cells off it. Pop-ups are held
        // before the close, so that none slips in ahead of the flight.
        var flight = new ChestFlight(awardList, Data, reason);
        Data.EndCallback?.Invoke();
        MainPopManager.Instance.HoldPopUps(flight);
        CloseView(false);
        flight.Start();
    }

    public void OnClickVideoDouble()
    {
        if (isEnableClick && !isClaimed)
            RewardVideo.Show(VideoPlace, OnVideoWatched, countsMiss: true);
    }

    /// <summary>Pays once, also when the player has claimed while the answer was on its way.</summary>
    public void OnVideoWatched()
    {
        if (isDoubled)
            return;
        isDoubled = true;
        reason = EItemChgReason.WatchAD;
        foreach (var cell in awardList.Where(cell => !RewardPicture.IsCostume(cell.ItemVo)))
        {
            var reward = cell.ItemVo;
            // The fraction is cut off. 50 with a factor of 2 gives 100 more, 150 in all.
            int more = (int)(reward.num * Data.haveVideoDouble);
            // Before the claim no notice is needed: the cell's landing tells the counter, and the
            // flight books the raised num. After it the cells fly with the old amount, so the
            // extra is announced and booked here.
            Items.Give(reward.id, more, needNotice: isClaimed);
            if (isClaimed)
                Items.GetItem(reward.id, more, reason, Data.reportTag);
            else
            {
                reward.num += more;
                cell.InitView(reward, this);
            }
        }
        ClickClose();
    }

    /// <summary>Copies, with costumes first, then diamonds.</summary>
    static List<ItemVO> Sort(List<ItemVO> given, bool isExtended)
    {
        // Lazy: the copies are made when a branch below runs through them, and a second pass would
        // make a second set.
        var copies = given.Select(reward => reward.Copy());
        if (isExtended)
            return [.. copies.OrderByDescending(RewardPicture.IsCostume).ThenByDescending(IsDiamond).ThenBy(reward => reward.id)];
        // Here costumes get no place of their own. Each diamond swaps with the item at the front,
        // so the rest may leave the order by id: a, b, diamond becomes diamond, b, a.
        var sorted = copies.OrderBy(reward => reward.id).ToList();
        for (int i = 0, front = 0; i < sorted.Count; i++)
            if (IsDiamond(sorted[i]))
            {
                (sorted[i], sorted[front]) = (sorted[front], sorted[i]);
                front++;
            }
        return sorted;
    }

    static bool IsDiamond(ItemVO reward) => reward.id == (int)EItemID.Money;

    void ChangeItem()
    {
        // Items are given without notice; ChestFlight.Land sends it when the cell arrives, so the
        // counter does not run ahead of the show.
        foreach (var reward in rewards)
            if (reward is ItemRewardVO { itemType: ItemRewardType.Cosplay } costume)
                Player.cosplayDataModel.Give(costume.id, costume.itemValue);
            else
                Items.Give(reward.id, reward.num, needNotice: false);
    }

    void ShowChest()
    {
        // Types 3 to 6 use the pictures numbered 1 to 4: type 5 loads ui_ranking_rewardBox3_2 as
        // body, the one ending in _1 as lid, and chest_inside_rank3. Types not listed get wood.
        var (body, lid, look) = Data.boxType switch
        {
            2 => ("baoxiang_di_zi_1", "baoxiang_gai_zi_1", "purple"),
            >= 3 and <= 6 and var type => ($"ui_ranking_rewardBox{type - 2}_2", $"ui_ranking_rewardBox{type - 2}_1", $"rank{type - 2}"),
            7 => ("christmas_reward_box1", "christmas_reward_box2", "christmas"),
            _ => ("chest_body_wood", "chest_lid_wood", "wood"),
        };
        (OpenBoxImg1.Sprite, OpenBoxImg2.Sprite, OpenLid.Sprite) = (Load<Sprite>(body), Load<Sprite>(lid), Load<Sprite>("chest_inside_" + look));
        if (Jumps)
            openBoxNode.Position = Data.starItem with { Z = openBoxNode.Position.Z };
        // Holds the clip's first frame until StarAnim plays it.
        Animation.Sample(Clip, 0);
    }

    bool Jumps => Data.boxType >= 1 && Data.animType == 0;
    string Clip => Data.animType == 1 ? "TaskView_openbox_node_Ranking_ani" : "TaskView_openbox_node_2_ani";

    /// <summary>The panel is as high as its rows, and the buttons follow it.</summary>
    void CreateReward()
    {
        var rows = RewardRows.OfChest(rewards);
        float height = rows.Count == 0 ? 0 : rows.Count * RewardRows.RowHeight + PanelMargin;
        Panel.SetSize(1, height);
        // A higher panel is shrunk to 380: a height of 760 gives a scale of 0.5. The inner Max
        // keeps an empty chest from dividing by zero.
        Panel.LocalScale = new(MathF.Min(1, TallestPanel / MathF.Max(1, height)));
        // Moves from the present place, so a second call would push the buttons down again.
        Buttons.Transform.LocalPosition -= new Vector3(0, MathF.Min(height, TallestPanel), 0);
        awardList = RewardRows.Fill<AwardItemLogic>(Rows, rows, AwardItem, (cell, reward) => cell.InitView(reward, this));
        // Fill works row by row; sorting by rewards restores the order that the flight follows.
        awardList.Sort((a, b) => rewards.IndexOf(a.ItemVo) - rewards.IndexOf(b.ItemVo));
        foreach (var cell in awardList)
            if (cell.ItemVo is ItemRewardVO { itemType: ItemRewardType.Cosplay } look)
                cell.ShowLook(look, this, isAlone: awardList.Count == 1);
    }

    void ShowButtons()
    {
        // The last item that is no costume stands for all on the button. With costumes alone there
        // is nothing to multiply, so no video is offered.
        var doubled = Data.haveVideoDouble > 0 ? awardList.FindLast(cell => !RewardPicture.IsCostume(cell.ItemVo)) : null;
        VideoDoubleBtn.SetSelfActive(doubled is not null);
        ClaimBlueBtn.SetSelfActive(doubled is not null);
        ClaimBtn.SetSelfActive(doubled is null);
        if (doubled is null)
            return;
        DoubleRewardImg.Sprite = doubled.Icon.Sprite;
        // The whole amount after the video, not just the extra: 50 with a factor of 2 shows +150.
        DoubleRewardNum.Value = "+" + (int)(doubled.ItemVo.num * (Data.haveVideoDouble + 1));
    }

    IEnumerator StarAnim()
    {
        yield return Wait.Seconds(0.1f);
        // The routine runs on TouchManager and goes on without the view, so this is checked after
        // each wait.
        if (!this.Exists())
            yield break;
        if (Jumps)
            openBoxNode.LocalJumpTo(chestPlace, 250, 1, 0.5);
        AudioManager.Instance.PlayEffect("sound_main_renwu_baoxiangkaiqi");
        Animation.Play(Clip);
        yield return Wait.Seconds(0.8f);
        if (!this.Exists())
            yield break;
        MoveToTarget();
        yield return Wait.Seconds(0.2f);
        if (!this.Exists())
            yield break;
        Banner.SetSelfActive(true);
        // About 1.1 seconds after the start. It has to be set before TriggerCmd, or a ClickClose
        // called from there would return without claiming.
        isEnableClick = true;
        QZStoryAutoRun.Instance.TriggerCmd(RunCmdType.CLICK_RECEIVE_AWARD, ClickClose);
    }

    void MoveToTarget()
    {
        beijing_light.SetSelfActive(true);
        Panel.SetSelfActive(awardList.Count > 0);
        foreach (var cell in awardList)
            RewardMotion.JumpIn(cell.Transform, startList.Position, 200);
        // Whoever opened the chest may have kept touches away for its own show.
        Buttons.FadeTo(1, 0.5).SetDelay(0.3).OnComplete(() => ViewManager.Instance.ReleaseTouchMask(this));
    }
}
