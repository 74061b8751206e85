/*
 * Shows either a locked or an unlocked face, depending on the data it was opened with, and on the
 * unlocked one fills in the title and rewards of the next level. OnEnter does all of this once and
 * starts the timer. The timer and the close button both end in CloseViewAin, while a missing next
 * level ends the view at once through CloseView.
 */
using QTK;

/// <summary>A glance at the next level's rewards, which goes away by itself.</summary>
[PrefabPath("ProsperityPreView")]
public sealed class ProsperityPreViewLogic : BaseViewLogic, IBaseViewAnimation
{
    const double Seconds = 5;

    public GameObject lockGO, unlockGO;
    public Text NextLevelRewardText;
    public Transform rewardList;

    public override void OnEnter()
    {
        bool isOpen = DataOrNew<ProsperityPreViewData>().isOpen;
        unlockGO.SetActive(isOpen);
        lockGO.SetActive(!isOpen);
        // Started before the early return, so that the locked face goes away by itself too.
        this.After(Seconds, closeViewSchedule);
        if (!isOpen)
            return;
        if (ProsperityLevelManager.Instance.GetNextProsperityLevelVo(0) is not { } next)
        {
            CloseView(false);
            return;
        }
        NextLevelRewardText.Value = $"{LocalizedLang.GetUIValueByKey(LangTypeKey.Prosperity_Level)} {next.ProsperityLevel} "
            + LocalizedLang.GetUIValueByKey(LangTypeKey.Prosperity_Reward);
        // Only the first special reward gets an item, ahead of the ordinary ones; an empty list is
        // passed over.
        if (next.getSpecialRewardList() is [var special, ..])
            ProsperityLevelInfoItemLogic.CreateAwardItem(null, special, rewardList, this, false).SetSpecialTextShow(false);
        foreach (var item in next.getItemRewardsList())
            ProsperityLevelInfoItemLogic.CreateAwardItem(item, null, rewardList, this, false);
    }

    public void EnterAnimation(Action onComplete) => this.PlayClip(GetComponent<Animation>(), "ProsperityPreView_begin", this.HoldTouches() + onComplete);
    public void ExitAnimation(Action onComplete) => this.PlayClip(GetComponent<Animation>(), "ProsperityPreView_over", onComplete);

    public void OnClickHelpBtn() => ViewManager.Instance.ShowView<ProsperityHelpViewLogic>(null, ViewManager.ViewLayer.POP, true);
    public void OnClickClose() => CloseViewAin();

    void closeViewSchedule()
    {
        // During a guide the view stays open, as nothing here starts the timer again; OnClickClose
        // still closes it.
        if (!GuideManager.Instance.IsPlayGuide())
            CloseViewAin();
    }
}
