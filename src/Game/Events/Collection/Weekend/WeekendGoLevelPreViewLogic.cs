/*
 * Shows the eve of the race and hands over its one gift. On the first day OnEnter starts a
 * countdown that ends in OnClickClose; on a later day there is no countdown, and the screen waits
 * to be closed. Each way out runs through OnClickClose, which pays if day two has begun and the
 * gift is still unpaid. The chest then opens WeekendGoLevelView once it is done.
 */
using QTK;
using static WeekendGoLevelSection;

/// <summary>The eve of the flower race: it counts down the first day, and pays its gift when that is over.</summary>
[PrefabPath("WeekendGoLevelPreView")]
public sealed class WeekendGoLevelPreViewLogic : CountedDialogLogic
{
    public Transform gift;
    public Text lbContent, lbTime;

    int CurSection;
    bool isLeaving, hasPaid;

    static WeekendGoLevelModel Model => Player.weekendGoLevelModel;
    static WeekendGoLevelVO Race => Model.userWeekendGoLevelVO;

    public override void OnEnter()
    {
        this.CoverHud(WeekendRaceViewLogic.TopSub).WithoutPlus();
        CurSection = Model.GetCurActivitySection();
        bool isPreHotSection = CurSection == Section_1;
        lbTime.Transform.Parent.SetSelfActive(isPreHotSection);
        lbContent.Value = LocalizedLang.GetUIValueByKey(isPreHotSection ? "WeekGoLevel_PreHotContent" : "WeekGoLevel_PreHotTips_Claim");
        this.After(0.5, () =>
        {
            Model.RecordPopSectionView(Section_1);
            var bubble = new CosplayRewardViewData { rewardList = Model.GetPreHotRewardList(), pos = gift.Position };
            ViewManager.Instance.ShowItem<CosplayRewardViewLogic>(bubble, gift.Parent.GameObject, this, true);
        });
        if (!isPreHotSection)
            return;
        AddEventListener(UserEventType.UPDATE_TIMER, (_, _) => OnUpdateTime());
        OnUpdateTime();
    }

    public override void CloseCountCallBack()
    {
        // After a payment the chest's own callback decides what opens next, so the base handling
        // must not run as well.
        if (!hasPaid)
            base.CloseCountCallBack();
    }

    public override bool OnBackPressed()
    {
        OnClickClose();
        return true;
    }

    public void OnClickHelp() => ViewManager.Instance.ShowView<WeekendGoLeveHelpViewLogic>(null, ViewManager.ViewLayer.NORMAL, true);

    public void OnClickClose()
    {
        if (isLeaving)
            return;
        isLeaving = true;
        if (CurSection >= Section_2 && !Race.isPreHotRewardPaid)
        {
            // The marks are set and saved before the chest opens, so a later visit can't pay
            // again.
            hasPaid = Race.isPreHotRewardPaid = Race.AutoPopSection_1 = true;
            Model.SaveUserPBData();
            WeekendRaceViewLogic._RewardEvent(1);
            WeekendRaceViewLogic.OpenChest(WeekendGoLevelModel.GiftsOf(Model.GetPreHotRewardList()), gift.Position, "WeekendGoLevelView", Section_2);
        }
        CloseViewAin();
    }

    void OnUpdateTime()
    {
        long left = Race.activityTime_start_S2 - TimeManager.Instance.GetTimeStamp(true);
        lbTime.Value = TimeUtils.GetTimeFormat(Math.Max(0, left));
        if (left >= 0)
            return;
        // CurSection still holds day one from OnEnter; without a fresh reading OnClickClose would
        // skip the gift.
        CurSection = Model.GetCurActivitySection();
        OnClickClose();
    }
}
