/// <summary>Somebody, or something, that can act in the town.</summary>
public sealed class ICharacterItem : IStoryBaseData
{
    /// <summary>The name by which stories and other tables know the character.</summary>
    public string chaName = "";
    public string gameName = "";
    public string resName = "";
    public string potraitName = "";
    public string waitAniName = "";
    public string walkAniName = "";
    public float walkSpeedMulti;
    public CharacterType chaType = CharacterType.Figure;
}
