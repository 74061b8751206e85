/*
 * Removes the character from the stage and also records in the player's character model that he is
 * not showing, even when Manager.Character is null.
 */
using Newtonsoft.Json.Linq;

/// <summary>Leaves the town.</summary>
public sealed class QZUnloadCharacterEvent : CinemaActorEvent
{
    public override void Init(JObject data, TrackGroup group)
    {
        TakeDoorMappedCharacterOf(group);
        Register();
    }

    public override void Trigger(GameObject actor)
    {
        Manager.Character?.RemoveCharacter(ChaId, ChaName);
        Player.characterModel.SetChaShowing(ChaId, false);
    }
}
