/// <summary>What a guest or cook thinks aloud.</summary>
public sealed class INpcAiLangVO
{
    public int id;
    /// <summary>1 shows a picture.</summary>
    public int type;
    public string value = "";
}
