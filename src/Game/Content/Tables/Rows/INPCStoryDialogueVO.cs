/// <summary>A line of a guest's story.</summary>
public sealed class INPCStoryDialogueVO
{
    public int ID;
    public int CharacterID;
    public int StoryID;
    public int StoryStage;
    public int Index;
    [TextKey] public string Options = "";
    [TextKey] public string Story = "";
    [TextKey] public string Button1 = "";
    [TextKey] public string Button2 = "";
    [TextKey] public string Button3 = "";
    /// <summary>
    /// '|' parts the items and ',' the id from the number, whereas tables such as Prosperity use
    /// ';' within an item.
    /// </summary>
    [Items('|', ',')] public string Rewards = "";
}
