/// <summary>A question that a guest asks.</summary>
public sealed class INPCStoryAnswerVO
{
    public int ID;
    [TextKey] public string Question = "";
    [TextKey] public string Answer1 = "";
    [TextKey] public string Answer2 = "";
    [TextKey] public string Answer3 = "";
    public int RightAnswer = 1;
    [TextKey] public string RightContent = "";
    [TextKey] public string WrongContent = "";
    /// <summary>
    /// The attribute gives the separators: '|' between items and ',' within one, so
    /// "1004,20|1011,200" is two items.
    /// </summary>
    [Items('|', ',')] public string Reward = "";
}
