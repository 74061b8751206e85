using QTK;

/// <summary>Says why a guest can't be treated or has no question. Its data is the key of that text.</summary>
[PrefabPath("NPCStoryTipsView")]
public sealed class NPCStoryTipsViewLogic : ChatPanelLogic
{
    public Text lbTips;

    public override void OnEnter()
    {
        if (viewData is string tipsKey)
            LocalizedLang.SetUITextLocalization(lbTips, tipsKey);
    }

    public void OnClickBack() => BackToHub();
}
