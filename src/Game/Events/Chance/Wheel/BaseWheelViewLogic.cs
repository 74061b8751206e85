/*
 * Builds the wheel's cells, turns the disc to a chosen segment, and shows and pays the prize. A
 * subclass calls initView, then SpinTo with an index that it has already picked; when the disc
 * stops, ShowPrize runs and hands over to the subclass's OnStopSpin for the buttons. GiveReward
 * pays, and CloseAin plays the closing clip. wheelIndex and wheelVO name the result from the start
 * of the spin, while the active rewardNode means that the prize is still to be taken.
 */
using QTK;

/// <summary>What the wheel at home and the one in a level share: segments, the spin, the buttons, and the prize until it is taken.</summary>
public abstract class BaseWheelViewLogic : BaseViewLogic, IBaseViewCounter
{
    /// <summary>The prize is seen under the pointer for so long before it comes forward.</summary>
    protected const double PrizePause = 0.5;

    public WheelDisc Disc;
    public Transform Cells;
    public GameObject wheelItemTemplate, rewardNode, btnVideoClaim;
    /// <summary>A group for each <see cref="BtnState"/>.</summary>
    public List<GameObject> btnNodeList = [];
    public WheelItemLogic WheelItem;
    public Animation wheelLightAni, viewAni;
    [NotCopied] public BtnState btnState = BtnState.None;
    [NotCopied] public List<WheelVO> wheelVOList = [];
    [NotCopied] public List<WheelItemLogic> itemList = [];
    [NotCopied] public int wheelIndex;
    [NotCopied] public WheelVO wheelVO;

    protected bool clickStop, isClosing;

    public bool Spining => Disc.Spining;
    /// <summary>A prize waits to be taken.</summary>
    protected bool HasPrize => rewardNode.ActiveSelf;
    protected static WheelModel Model => Player.wheelModel;

    /// <summary>Of the first segment.</summary>
    protected abstract float FirstAngle { get; }
    protected abstract InfoReportSource Source { get; }
    protected abstract string OverClip { get; }

    public override void OnEnter()
    {
        this.CoverHud(TopUIInfoType.COIN, TopUIInfoType.MONEY);
        AudioManager.Instance.PlayEffect("sound_UI_on");
        // HasPrize reads this node, so it has to be hidden before the first spin.
        rewardNode.SetActive(false);
        Disc.TurnTo(FirstAngle);
    }

    public override void OnExit()
    {
        base.OnExit();
        // Lets go of the mask that CloseAin holds.
        ViewManager.Instance.ReleaseTouchMask(this);
    }

    public void CloseCountCallBack() => DispatchEvent(UserEventType.MAIN_POP_CLOSE_SHOW, null);

    public override bool OnBackPressed()
    {
        // With a prize waiting, the back key is swallowed and does nothing: the prize has to be
        // taken with the buttons.
        if (!HasPrize)
            onClickClose();
        return true;
    }

    public abstract void onClickSpin();
    public abstract void onClickClaim();
    public abstract void onClickVideo();
    public abstract void OnClickVideoSpin();
    public abstract void onClickClose();

    public void onClickStop()
    {
        clickStop = true;
        Disc.Brake();
    }

    /// <summary>Shows the buttons that go with the prize.</summary>
    protected abstract void OnStopSpin();

    protected void initView(List<WheelVO> segments)
    {
        // Clears the earlier cells, so the wheel can be filled again with other segments.
        itemList.ForEach(static cell => Destroy(cell.GameObject));
        (wheelVOList, itemList) = (segments, []);
        for (int i = 0; i < segments.Count; i++)
        {
            var cell = ComponentUtil.CreateGameObject(wheelItemTemplate, Cells).GetComponent<WheelItemLogic>();
            cell.OnEnter(segments[i], this);
            // SpinTo aims with the same AngleOf, so cell i and the stop for index i agree. A
            // cell's place in itemList is its segment's index too.
            cell.Transform.LocalEulerAngles = new(0, 0, AngleOf(i));
            itemList.Add(cell);
        }
    }

    /// <summary>
    /// The result is stored before the disc moves, so a view that closes in mid-turn still knows
    /// what was drawn. The index must lie within wheelVOList.
    /// </summary>
    protected void SpinTo(int index, bool windsUp)
    {
        (wheelIndex, wheelVO) = (index, wheelVOList[index]);
        ChangeBtnState(BtnState.Stop);
        // The first callback swaps the stop button for the one that can't be tapped; the second
        // shows the prize.
        Disc.Spin(AngleOf(index), windsUp, () => ChangeBtnState(BtnState.Stop_cantTap), ShowPrize);
    }

    protected void ShowPrize()
    {
        wheelLightAni.Play("WheelView_light_2_show");
        rewardNode.SetActive(true);
        WheelItem.OnEnter(wheelVO, this);
        WheelItem.showRewardAni(PrizePause);
        AudioManager.Instance.PlayEffect("sound_main_zhuanpan_tingzhi");
        AudioManager.Instance.PlayEffect("sound_main_zhuanpan_guangxiao");
        // Comes after WheelItem has been filled, because the in-level wheel copies its icon here.
        OnStopSpin();
    }

    protected void ChangeBtnState(BtnState state)
    {
        btnState = state;
        // The state's number is the index of its group. None is -1, matches no index and hides
        // them all.
        for (int i = 0; i < btnNodeList.Count; i++)
            btnNodeList[i].SetActive(i == (int)state);
        if (state != BtnState.VideoClaim)
            return;
        // The button that claims by video appears a second after its group.
        btnVideoClaim.SetActive(false);
        this.After(1, () => btnVideoClaim.SetActive(true));
    }

    /// <summary>Pays the prize that waits, and sends it on its way.</summary>
    /// <returns>Whether the player got something.</returns>
    protected bool GiveReward(bool isVideo, bool isVideoRate)
    {
        var prize = wheelVO.getRewardData();
        var (count, rate) = (prize.reward_num, prize.ad_reward_rate);
        // With a count of 3 and a rate of 2, a plain claim pays 3, a video with the rate 9, and a
        // video without it 6. With a count of 0 and a rate of 5, a video without the rate pays 5.
        var item = new ItemVO { id = prize.reward_id, num = !isVideo ? count : isVideoRate ? count * (rate + 1) : count > 0 ? 2 * count : rate };
        // A costume is given by its plain count, whatever the video. An item counts as given only
        // if its number is above 0.
        bool isGiven = wheelVO.IsCostume() ? ChancePrizes.GiveCostume(prize.reward_id, count) : wheelVO.IsItem() && item.num > 0;
        if (isGiven && wheelVO.IsItem())
        {
            ChancePrizes.GiveItem(item, Source);
            Fly(item);
        }
        // Makes HasPrize false, so a second claim finds nothing to take.
        rewardNode.SetActive(false);
        ChangeBtnState(BtnState.None);
        return isGiven;
    }

    protected virtual void Fly(ItemVO item)
    {
        AudioManager.Instance.PlayEffect("sound_close_star_fly1");
        if (ChancePrizes.IsMoney(item.id))
            ChancePrizes.FlyToCounter(item, WheelItem.icon.Transform);
    }

    /// <param name="delay">For a prize that is still in the air.</param>
    protected void CloseAin(double delay = 0, Action then = null)
    {
        if (isClosing)
            return;
        isClosing = true;
        // Held through the delay and the clip, until OnExit releases it.
        ViewManager.Instance.HoldTouchMask(this);
        // The follow-up action runs after the view has been closed, not when the clip starts.
        this.After(delay, () => this.PlayClip(viewAni, OverClip, () =>
        {
            CloseView(false);
            then?.Invoke();
        }));
    }

    float AngleOf(int index) => FirstAngle + index * WheelDisc.SegmentAngle;
}
