/// <summary>The New Year event.</summary>
[StandIn]
public class NewYearModel : ActivityBaseDataModel
{
    public bool JudgeNewYearSysOpen(ActivityStatus status, bool judgeLoadFinish) => false;
}
