/// <summary>Waits until the player has named the heroine or the dog.</summary>
public sealed class QZSetCharacterNameEvent : RegisteredEvent
{
    /// <summary>1 is the dog.</summary>
    public int characterType;

    public override void Trigger()
    {
        var resume = Playback.Hold();
        Player.userDataModel.SetCharacterName(false, () =>
        {
            resume();
            Manager.SetIsSkipStroy(false);
        }, characterType);
    }
}
