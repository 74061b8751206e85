/// <summary>
/// Sets things in motion in the town's street: cars, the airship, the view and the cast. The
/// airship and the object to look at are searched for in the scene, and a button whose target isn't
/// found does nothing.
/// </summary>
[OptionCategory("街道", "Life in the street")]
public sealed class StreetOptions : DeveloperOptions
{
    [Option("发车", "Send cars now")] public void SendCars() => CarManage.Instance._addACarToLayer();
    [Option("飞艇", "Start the airship")] public void StartAirship() => GameObject.FindComponent<AirShip>()?.isPlay = true;

    [Option("看", "Look at (an object's name, such as Crab_1_0 or Airship)")]
    public string LookAtObject
    {
        // The property serves as a command: typing a name moves the view there, and the name isn't
        // kept.
        get => "";
        set
        {
            if (GameObject.Find(value) is { } thing)
                TownSlotManager.Instance.FocusToTarget(thing.Transform, 0.01f, null, -1, Ease.Linear);
        }
    }

    [Option("休闲动作", "The cast stands and passes the time")]
    public void PassTheTime()
    {
        var tables = StoryDataManager.Instance;
        // The characters are gathered into a list first, because the loop changes their
        // components.
        foreach (var brain in QZStoryManager.Instance.Character.GameObject.GetComponentsInChildren<CharacterAi>().ToList())
        {
            var actor = brain.GetComponent<CharacterBase>();
            actor.RemoveAI();
            // The old AI is removed before this one takes over. Its actions come from the actor's
            // Arrive rows, each turned into a character action by its AniID.
            actor.GameObject.GetOrAdd<CharacterAiArder>()._actionList
                = tables.GetChaAiActionByChaId(actor.ChaData.id, (int)ChaAiActType.Arrive).ConvertAll(row => tables.GetCharacterActionById(row.AniID));
        }
    }
}
