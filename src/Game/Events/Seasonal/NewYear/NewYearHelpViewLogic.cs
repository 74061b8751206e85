using QTK;

[PrefabPath("NewYearHelpView")]
public sealed class NewYearHelpViewLogic : HelpViewLogic
{
    public override void OnEnter() => NewYearModel.NewYearViewOpenEventDot(2);
}
