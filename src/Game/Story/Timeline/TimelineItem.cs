using Newtonsoft.Json.Linq;

/// <summary>Something that happens at a moment of a story. Its public fields are filled from the story's file.</summary>
public class TimelineItem
{
    public int ChaId;
    public string ChaName = "";
    /// <summary>Seconds from the start of the story.</summary>
    public float fireTime;
    public bool IsEnd;
    public bool IsTrigged;

    public float Firetime { get => fireTime; set => fireTime = MathF.Max(0, value); }

    protected static QZStoryManager Manager => QZStoryManager.Instance;
    protected static QZStoryEngine Playback => Manager.StoryEngine;
    /// <summary>Looked up when the item acts: he may have come or gone since the story was read.</summary>
    protected CharacterBase CastMember => Manager.GetCharacter(ChaId, ChaName);
    protected Character Actor => CastMember as Character;

    /// <param name="data">The item as the file has it.</param>
    public virtual void Init(JObject data, TrackGroup group) { }
    public virtual void Initialize() { }
    public virtual void Stop() { }

    /// <summary>Lets skipping and the recovery of an interrupted story find the item.</summary>
    protected void Register() => Player.qzStoryModel.AddStoryData(this);

    protected void TakeCharacterOf(TrackGroup group)
    {
        if (group is QZCharacterTrackGroup character)
            (ChaId, ChaName) = (character.ChaId, character.ChaName);
    }

    protected void TakeIdOf(TrackGroup group) => ChaId = (group as QZCharacterTrackGroup)?.ChaId ?? ChaId;

    /// <summary>A door is played by the prop that matches the door's present look.</summary>
    protected void TakeDoorMappedCharacterOf(TrackGroup group)
    {
        if (group is QZCharacterTrackGroup character)
            CharacterViewLogic.DynChangeCha(character.ChaId, out character.ChaId);
        TakeCharacterOf(group);
    }
}
