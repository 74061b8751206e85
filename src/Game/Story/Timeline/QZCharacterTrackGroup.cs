using Newtonsoft.Json.Linq;

/// <summary>One character's part. Reading it brings him into the town, and he stays where the story leaves him.</summary>
public sealed class QZCharacterTrackGroup : ActorTrackGroup
{
    public int ChaId;
    public string ChaName = "";

    static QZStoryManager Manager => QZStoryManager.Instance;

    public override void Init(JObject data, bool isUse)
    {
        if (isUse)
            Manager.StoryEngine.Listen(UserEventType.END_STORY, RememberPlace);
        ChaId = (int)StoryClasses.NumberOf(data["ChaId"]);
        ChaName = data["ChaName"]?.ToString() ?? "";
        InitTimelineTrack(data, this);
        var cast = Player.qzStoryModel.CharacterIDList;
        if (!cast.Contains(ChaId))
            cast.Add(ChaId);
        if (isUse && Manager.Character.Exists())
            BringOn();
    }

    void BringOn()
    {
        if (Manager.GetCharacter(ChaId, ChaName) is { } present)
        {
            present.SetOpa(1);
            present.GameObject.SetActive(true);
            return;
        }
        CharacterViewLogic.DynChangeCha(ChaId, out ChaId);
        Manager.CreateCharacter<Character>(ChaId, Vector3.Zero, 0, ChaName);
        // Both are the heroine: the one of the stories takes the place of the one who strolls.
        if (ChaId == QZStoryManager.StoryHeroine && Manager.GetCharacter(QZStoryManager.TownHeroine, "") is not null)
            Manager.Character.RemoveCharacter(QZStoryManager.TownHeroine, "");
    }

    void RememberPlace(int tag, object data)
    {
        if (Manager.GetCharacter(ChaId, ChaName) is not { } character)
            return;
        var place = character.GetPosition();
        Player.characterModel.SetChaTransform(ChaId, place.AsVector2(), character.GetAngle());
    }
}
