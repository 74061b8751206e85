using QTK;

[PrefabPath("ProsperityHelpView")]
public sealed class ProsperityHelpViewLogic : HelpViewLogic
{
    public GameObject ClickText;

    /// <summary>A guide says itself how to go on.</summary>
    public override void OnEnter() => ClickText.SetActive(!GuideManager.Instance.IsPlayGuide());
}
