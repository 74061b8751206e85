/*
 * Lays out all levels as pages in LevelList, hangs each chest on the bar by the medals it needs,
 * and follows where the player's level lies. The base's OnEnter calls InitList and then
 * InitRewards, whose FillBar may lead on to OpenChest. verticalTarget links the scrolling parts:
 * OnPositioning sets it, OnFrame glides to it and clears it, and ScrollRectListener leaves the
 * button alone meanwhile. Timer events rewrite the clock, and close the map when its time is over
 * and nothing holds it back.
 */
using QTK;

/// <summary>The older map: all its levels on one long path that scrolls, for as long as its clock runs.</summary>
[PrefabPath("ChallengeLevelView")]
public sealed class ChallengeLevelViewLogic : ChallengeMapLogic
{
    const int LevelsOnPage = 17;
    /// <summary>Of the whole way, in a frame.</summary>
    const float GlideStep = 0.1f;
    /// <summary>The player's level may lie so far below the window before the button comes.</summary>
    const float Slack = 120;

    public Text CountDownTime;
    /// <summary>Scrolls back to the player's level.</summary>
    public AniButton PositioningBtn;
    public CircularListView LevelList;
    /// <summary>Lights the bar while it fills.</summary>
    public GameObject SliderImage;

    readonly List<ChallengeRewardItemViewLogic> rewardItemLogicList = [];
    int levelCount;
    /// <summary>
    /// Null while no glide runs; otherwise from 0 at the foot to 1 at the top.
    /// </summary>
    float? verticalTarget;

    protected override string MedalGuide => "Guide_5_019";
    protected override GuideNewFunctionType MedalFunction => GuideNewFunctionType.ChallengeFinish;
    protected override IChallengeRewardVO DueChest => Chests.GetChallengeReward(1, ChallengeChests.StarChest);

    ScrollView MapScrollRect => field ??= LevelList.GetComponent<ScrollView>();
    float ScrollHeight => MapScrollRect.RectTransform.Height;
    /// <summary>How far the map can move.</summary>
    float Travel => MathF.Max(1, MapScrollRect.Content.Height - ScrollHeight);
    /// <summary>The height of the player's level above the foot of the map.</summary>
    float PlayerHeight => MapScrollRect.Content.Height * LastWon / Math.Max(1, levelCount);
    /// <summary>
    /// Puts the player's level in the middle of the window where the map's ends allow it. A map of
    /// 5000 in a window of 1000, with 20 of 50 levels won, gives (2000 - 500) / 4000 = 0.375.
    /// </summary>
    float PlayerPosition => Math.Clamp((PlayerHeight - ScrollHeight / 2) / Travel, 0, 1);

    public override void OnEnter()
    {
        base.OnEnter();
        AddEventListener(UserEventType.UPDATE_TIMER, UpdateCountTimeShow);
        CountDownTime.Value = TimeUtils.GetTimeFormat(Math.Max(0, Challenge.SecondsLeft));
    }

    protected override void OnFrame()
    {
        if (verticalTarget is not { } target)
            return;
        // From 0.25 away the map moves 0.1, 0.1 and 0.05; the last move lands on the target, so
        // the target can be cleared in the same frame.
        float rest = target - MapScrollRect.VerticalPosition;
        MapScrollRect.VerticalPosition += Math.Clamp(rest, -GlideStep, GlideStep);
        if (MathF.Abs(rest) <= GlideStep)
            verticalTarget = null;
    }

    public void OnPositioning()
    {
        verticalTarget ??= PlayerPosition;
        PositioningBtn.SetSelfActive(false);
    }

    public override void OnRewardItemClick(IChallengeRewardVO _vo, Transform targetTran) => ShowGiftPreview(_vo, targetTran, new(90, 0, 0));

    /// <summary>Higher pages lie over lower ones.</summary>
    public void ResetItemIndex()
    {
        // Each page in turn becomes the last sibling, so the highest PageIndex ends up last; pages
        // without data sort first.
        foreach (var page in LevelList.GetItemList.OrderBy(static item => item.GetComponent<ChallengeLevelItemViewLogic>().data?.PageIndex))
            page.Transform.SetAsLastSibling();
    }

    protected override void InitList()
    {
        var levels = Challenge.GetLevels();
        levelCount = levels.Count;
        // PageIndex is given before Reverse, so it counts from the foot while the list begins at
        // the top: 40 levels make pages of 17, 17 and 6, and the one of 6 comes first.
        LevelList.UpdateList(
            levels.Chunk(LevelsOnPage).Select(static (page, i) => new ChallengePageItemData { pageList = [.. page], PageIndex = i }).Reverse().ToList(), this);
        // Set before the listener is added, so that this first jump doesn't reach it.
        MapScrollRect.VerticalPosition = PlayerPosition;
        MapScrollRect.ValueChanged.Add(ScrollRectListener);
    }

    protected override void InitRewards()
    {
        // Adds new cells with each call, so it must run only once a visit.
        foreach (var chest in Chests.rewardVos)
        {
            var cell = CreateGameobject("ChallengeRewardItem", RewardParent).GetComponent<ChallengeRewardItemViewLogic>();
            cell.Init(chest, this);
            // A chest for 30 of 60 medals hangs half way up; Max prevents a division by a total of
            // 0.
            cell.Transform.LocalPosition = new(0, RewardParent.Height * chest.need_num / Math.Max(1, Chests.max_star_num), 0);
            rewardItemLogicList.Add(cell);
        }
        FillBar(0, Chests.max_star_num);
    }

    protected override void ShowFilling(bool isFilling)
    {
        base.ShowFilling(isFilling);
        SliderImage.SetActive(isFilling);
    }

    /// <summary>One a visit.</summary>
    protected override void OpenChest(IChallengeRewardVO chest) => rewardItemLogicList.Find(cell => cell.data == chest).PlayFlyAnimation(() =>
    {
        // Nothing leads back to FillBar from here, so another due chest waits until the map is
        // entered again.
        Chests.Claim(chest);
        isPlayAnim = false;
        var data = new CommonReceiveRewardsViewData { itemRewardList = [.. chest.RewardList], isAddReward = false };
        if (chest.Costume is { } costume)
            (data.centerSpecialId, data.cosplayId) = (costume.id, costume.itemValue);
        ViewManager.Instance.ShowView<CommonReceiveRewardsViewLogic>(data, ViewManager.ViewLayer.POP, false);
    });

    void ScrollRectListener(Vector2 position)
    {
        // The level's height above the window's lower edge. At height 2000 with a Travel of 4000,
        // position 0.6 gives -400, which is below -120, so the button shows.
        float inWindow = PlayerHeight - MapScrollRect.VerticalPosition * Travel;
        if (verticalTarget is null)
            PositioningBtn.SetSelfActive(inWindow < -Slack || inWindow > ScrollHeight);
    }

    void UpdateCountTimeShow(int tag, object data)
    {
        // A close that is held back is tried again at the next timer event.
        if (Challenge.judgeChallengeLevelOpen() && Challenge.SecondsLeft >= 0)
            CountDownTime.Value = TimeUtils.GetTimeFormat(Challenge.SecondsLeft);
        // A chest that is opening, and a level that is paid for, are not cut off.
        else if (!isPlayAnim && GameViewLogicData.Instance.GameCsvType != GameCSVType.Challenge)
        {
            Challenge.CloseChallengeLevel();
            CloseChallengeView();
        }
    }
}
