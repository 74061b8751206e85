/// <summary>A gift that is offered for some days.</summary>
public class CommonActivityGiftBaseModel : ActivityBaseDataModel
{
    public bool JudgeCommonGiftSysOpen(ActivityStatus status) => false;
}
