/// <summary>The bubble of a town event. It has no template yet.</summary>
[StandIn]
public sealed class SceneEventBubbleLogic : BubbleBase
{
    public CharacterBase Character { get; set; }

    public void SetData(SceneEventBubbleData data) => ShowBubble(true, 0);

    protected override void HandBack(BubbleViewLogic view) => view.CollectSceneBubble(this);
}
