/// <summary>A guest's greeting.</summary>
public sealed class INPCStoryGreetVO
{
    public int id;
    public int CharacterID = 3;
    public string key = "";
}
