/// <summary>A gift that is offered for some days.</summary>
[StandIn]
public class CommonActivityGiftBaseModel : ActivityBaseDataModel
{
    public bool JudgeCommonGiftSysOpen(ActivityStatus status) => false;
}
