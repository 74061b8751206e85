using QTK;

/// <summary>The picker on a costume that a prosperity level has given. The list of levels comes back when the player has seen it.</summary>
public class CosplayChoose_Prosperity : CosplayChoseViewData
{
    public int prosperityNum;

    public override void OnEnter(GameObject viewObject)
    {
        Slots.CreateSlotPreviewCmdAndPlay(slotId, selectCosplayIndex, null, false);
        base.OnEnter(viewObject);
        prosperityNum = 0;
    }

    public override void ChangeProsperityNums(ITownCosplayItem row)
    {
        prosperityNum = row.prosperityReward;
        if (prosperityNum > 0)
            base.ChangeProsperityNums(row);
    }

    public override void OnExit()
    {
        if (view.isClose)
        {
            base.OnExit();
            return;
        }
        ViewManager.Instance.HoldTouchMask(this);
        TimeToLook.Then(() =>
        {
            ViewManager.Instance.ReleaseTouchMask(this);
            closeCallBack?.Invoke(closeParamsTag);
        });
    }
}
