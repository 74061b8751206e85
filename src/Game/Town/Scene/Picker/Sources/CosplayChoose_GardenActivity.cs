/// <summary>The picker on an event's or the shop's costume. Once that is confirmed the picker gets out of the way, so that the reveal is seen.</summary>
public class CosplayChoose_GardenActivity : CosplayChoose_Ranking
{
    public float prosperityNum;

    public override void OnEnter(GameObject viewObject)
    {
        base.OnEnter(viewObject);
        enterCallBack?.Invoke();
        Slots.StopSlotGlinting();
    }

    public override void ChangeProsperityNums(ITownCosplayItem row)
    {
        prosperityNum = row.prosperityReward;
        if (prosperityNum > 0)
            base.ChangeProsperityNums(row);
    }

    public override void DoOkLogic(Action close)
    {
        view.Transform.LocalScale = Vector3.Zero;
        TimeToLook.Then(close);
    }

    public override void OnExit() => closeCallBack?.Invoke(0);
}
