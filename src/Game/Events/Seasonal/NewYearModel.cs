/// <summary>The New Year event. Closed for now.</summary>
public class NewYearModel : ActivityBaseDataModel
{
    public bool JudgeNewYearSysOpen(ActivityStatus status, bool judgeLoadFinish) => false;
}
