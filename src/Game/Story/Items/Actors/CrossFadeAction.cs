using Newtonsoft.Json.Linq;

/// <summary>Blends over to one action for a while.</summary>
public abstract class CrossFadeAction : RegisteredActorAction
{
    const int DoorSlot = 1001;

    public int animationId;
    /// <summary>Seconds that the blend takes.</summary>
    public float TargetWeight;
    public int WrapMode;
    /// <summary>He stands still again at the end.</summary>
    public bool isPlayWait;

    /// <summary>The first look of the door that has a prop of its own.</summary>
    protected abstract int FirstDoorLook { get; }

    public override void Init(JObject data, TrackGroup group)
    {
        base.Init(data, group);
        if (group is QZCharacterTrackGroup part && CharacterViewLogic.IsDoorCha(ChaId) is not null)
            MatchDoor(part);
    }

    public override void End(float startTimer, GameObject actor)
    {
        if (isPlayWait)
            Actor?.PlayWait(false);
    }

    protected void CrossFade(PlayMode mode)
    {
        if (animationId >= 0)
            Actor?.CrossFadeAnimation(animationId, 1, TargetWeight, mode, (WrapMode)WrapMode, duration, static () => { });
    }

    /// <summary>Every door has two actions, opening and closing: one has an even id and one an odd one.</summary>
    void MatchDoor(QZCharacterTrackGroup part)
    {
        int look = TownSlotSpecialHandle.ExecuteHandleRetT<int, int>(DoorSlot, 0, 0);
        var tables = StoryDataManager.Instance;
        if (look < FirstDoorLook || tables.GetCharacter("门" + look) is not { } door || tables.GetCharacterActionList(door.chaName) is not [_, ..] actions)
            return;
        part.ChaId = door.id;
        animationId = actions.Find(action => action.id != 0 && action.id % 2 == animationId % 2)?.id ?? animationId;
    }
}
