using QTK;

/// <summary>The chatter of guests and staff.</summary>
[PrefabPath("BubbleAIItem")]
public sealed class BubbleAIItemLogic : TextBubble
{
    /// <summary>A remark that is carried out of sight goes, and so does the older one of two that lie on each other.</summary>
    protected override void OnLateFrame()
    {
        if (!IsCountingDown)
            return;
        if (!IsInSight || !((BubbleViewLogic)parentViewLogic).IsLegible(Transform.LocalPosition.AsVector2()))
            DownTime = 0;
        for (int i = Transform.SiblingIndex + 1; i < Transform.Parent.ChildCount; i++)
            if (Transform.Parent.GetChild(i).GetComponent<TextBubble>() is { isAutoDestroy: true } newer && newer.Bounds.Overlaps(Bounds))
                DownTime = 0;
    }

    protected override void HandBack(BubbleViewLogic view) => view.CollectAIBubble(this);
}
