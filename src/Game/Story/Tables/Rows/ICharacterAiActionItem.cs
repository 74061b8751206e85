/// <summary>What a character does and says between the stories.</summary>
public sealed class ICharacterAiActionItem : IStoryBaseData
{
    public string Explain = "";
    public int ChaID;
    public int AniID;
    public string TextKey = "";
    public int Type;
}
