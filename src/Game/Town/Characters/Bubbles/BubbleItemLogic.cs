using QTK;

/// <summary>What somebody says in a story.</summary>
[PrefabPath("BubbleItem")]
public sealed class BubbleItemLogic : TextBubble
{
    protected override void HandBack(BubbleViewLogic view) => view.CollectBubble(this);
}
