/// <summary>The character that it names joins the conversation.</summary>
public sealed class QZAddPotraitEvent : RegisteredEvent
{
    public string potraitImage = "";
    /// <summary>0 is the left side.</summary>
    public int dir;

    public override void Trigger()
    {
        if (Manager.isSkip)
            Manager.Dialog?.FinishDialog(null);
        else if (ChaId > 0)
            Manager.Dialog?.CreatePortrait(ChaId, dir == 0 ? PortraitLocation.LEFT : PortraitLocation.RIGHT, null);
    }
}
