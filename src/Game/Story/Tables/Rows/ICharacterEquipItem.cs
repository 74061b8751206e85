/// <summary>A thing that a character holds during an action.</summary>
public sealed class ICharacterEquipItem : IStoryBaseData
{
    public string equipPath = "";
    public string aniName = "";
    public CharacterEquipTyoe equipType;
}
