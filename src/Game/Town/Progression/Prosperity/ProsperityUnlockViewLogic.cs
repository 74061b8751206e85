/*
 * Shows the points as a "+" and a number, and on closing lets them fly to the progress icon before
 * it runs the callback. OnClickClose relies on the Data that OnEnter stored.
 */
using QTK;

/// <summary>Shows the points that the town had earned before prosperity opened.</summary>
[PrefabPath("ProsperityUnlockView")]
public sealed class ProsperityUnlockViewLogic : ProsperityCheer, IBaseViewCounter
{
    public Text itemLab;

    [NotCopied] public ProsperityUnlockViewData Data;

    public override void OnEnter()
    {
        Data = DataOrNew<ProsperityUnlockViewData>();
        itemLab.Value = $"+{Data.num}";
        this.CoverHud(TopUIInfoType.BOOMING).WithoutPlus();
    }

    public override bool OnBackPressed() => true;

    public void OnClickClose()
    {
        // Taken before CloseView, so that the flight doesn't depend on a closed view.
        var (data, from) = (Data, UnLockNode.Position);
        CloseView(false);
        // The data object is the key of this hold; the release has to name the same one.
        ViewManager.Instance.HoldTouchMask(data);
        Player.itemDataModel.OpenRewardView(new() { id = (int)EItemID.ProsperousNums, num = data.num }, from, () =>
        {
            ViewManager.Instance.ReleaseTouchMask(data);
            data.callback?.Invoke();
        }, data.progressIcon, RewardType.Prosperity, 1);
    }

    public void CloseCountCallBack() => DispatchEvent(UserEventType.MAIN_POP_CLOSE_SHOW, null);
}
