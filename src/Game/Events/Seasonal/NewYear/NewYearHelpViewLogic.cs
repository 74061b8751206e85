/*
 * Reports the help as view 2 when it opens, and hides the click hint while a guide is playing.
 */
using QTK;

[PrefabPath("NewYearHelpView")]
public sealed class NewYearHelpViewLogic : HelpViewLogic
{
    public GameObject ClickText;

    public override void OnEnter()
    {
        NewYearModel.NewYearViewOpenEventDot(2);
        ClickText.SetActive(!GuideManager.Instance.IsPlayGuide());
    }
}
