using QTK;

/// <summary>The chatter of guests and staff.</summary>
[PrefabPath("BubbleAIItem")]
public sealed class BubbleAIItemLogic : TextBubble
{
    protected override void HandBack(BubbleViewLogic view) => view.CollectAIBubble(this);
}
