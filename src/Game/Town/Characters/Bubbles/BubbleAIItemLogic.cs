using QTK;

/// <summary>The chatter of guests and staff.</summary>
[PrefabPath("BubbleAIItem")]
public sealed class BubbleAIItemLogic : TextBubble
{
    /// <summary>Two remarks that lie on each other can't be read: the older one goes.</summary>
    protected override void OnLateFrame()
    {
        if (!IsCountingDown)
            return;
        for (int i = Transform.SiblingIndex + 1; i < Transform.Parent.ChildCount; i++)
            if (Transform.Parent.GetChild(i).GetComponent<TextBubble>() is { IsCountingDown: true } newer && newer.Bounds.Overlaps(Bounds))
                DownTime = 0;
    }

    protected override void HandBack(BubbleViewLogic view) => view.CollectAIBubble(this);
}
