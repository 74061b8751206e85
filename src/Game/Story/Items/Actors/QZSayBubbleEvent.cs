/// <summary>Says something in a bubble while the story goes on.</summary>
public sealed class QZSayBubbleEvent : RegisteredActorAction
{
    public string dialogId = "";
    /// <summary>0 puts the bubble on his left.</summary>
    public int chaDir = -1;

    public override void Trigger(float startTimer, GameObject actor) => Manager.CreateBubble(ChaId, dialogId, chaDir == 0, duration);
}
