/// <summary>A guest or a member of staff.</summary>
public sealed class INpcItem : IStoryBaseData
{
    [RowOf("CharacterList")] public int CharacterID;
    public int occupationType;
    public string occupationName = "";
    public int unlockType;
    public int unlockID;
    public int rangeID;
    /// <summary>Ids separated by commas.</summary>
    public string serverID = "";
    public string hunger = "";
    public string patience = "";
    /// <summary>Ids separated by commas.</summary>
    public string food = "";
    public int eatTime;
    public int conversation;
    public int spirit;
    public int hunger1;
    public int hunger2;
    public int patience1;
    [RowOf("AI_Language_en")] public int dialogue1;
    [RowOf("AI_Language_en")] public int dialogue2;
    [RowOf("AI_Language_en")] public int dialogue3;
    [RowOf("AI_Language_en")] public int dialogue4;
    [RowOf("AI_Language_en")] public int dialogue5;
    [RowOf("AI_Language_en")] public int dialogue6;
    /// <summary>1 for those who ask the player questions.</summary>
    public int canQuiz;
    [Picture] public string PicPortrait = "";
    public int buffTime;
    /// <summary>
    /// Stays 1 for a row that gives no level.
    /// </summary>
    public int Level = 1;

    /// <summary>
    /// Both lists are read on first use and then kept: a later change to serverID or food does not
    /// reach them, and callers share the same list object.
    /// </summary>
    List<int> servers;
    List<int> foods;

    public bool IsCanQuiz() => canQuiz == 1;

    /// <summary>
    /// "3,x,7" gives 3 and 7. An empty text gives an empty list and not null, so callers can walk
    /// it unchecked.
    /// </summary>
    public List<int> serverIdList => servers ??= IdList.Read(serverID, ',');
    public List<int> foodList => foods ??= IdList.Read(food, ',');
}
