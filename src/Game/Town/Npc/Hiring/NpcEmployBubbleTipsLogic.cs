/*
 * Shows a line of localized text at a given point in the world and plays one clip on opening and
 * another on closing. All it needs comes with the data it is opened with.
 */
using QTK;

/// <summary>A bubble at a button that says what staff are good for.</summary>
[PrefabPath("NpcEmployBubbleTips")]
public sealed class NpcEmployBubbleTipsLogic : BaseViewLogic, IBaseViewAnimation
{
    public RectTransform contentNode;
    public Transform bubbleBg;
    public Text lbTip;

    public override void OnEnter()
    {
        var data = DataOrNew<NpcEmployBubbleTipsLogicData>();
        if (data.ParentView.Exists() && data.ParentView.GetComponent<BaseViewLogic>() is { } screen)
        {
            Transform.SetParent(screen.Transform, true);
            // The bubble must not outlive the screen it was hung on.
            screen.Closing += () => CloseView(false);
        }
        if (data.bubbleDirect == NpcEmployBubbleTipsLogicData.BubbleDirect.DIR_Right)
        {
            // The pivot moves to the upper right corner, so contentPos, set below, becomes that
            // corner and the bubble extends to the left of it.
            contentNode.Pivot = Vector2.One;
            bubbleBg.LocalScale = lbTip.Transform.LocalScale = new(-1, 1, 1);
        }
        contentNode.Position = data.contentPos;
        LocalizedLang.SetUITextLocalization(lbTip, data.TipsKey);
    }

    public void OnClickClose() => CloseViewAin();
    public void EnterAnimation(Action onComplete) => this.PlayClip(GetComponent<Animation>(), "ProsperityPreView_begin", onComplete);
    public void ExitAnimation(Action onComplete) => this.PlayClip(GetComponent<Animation>(), "ProsperityPreView_over", onComplete);
}
