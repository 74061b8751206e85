/// <summary>A question that a guest asks.</summary>
public sealed class INPCStoryAnswerVO
{
    public int ID;
    public string Question = "";
    public string Answer1 = "";
    public string Answer2 = "";
    public string Answer3 = "";
    public int RightAnswer = 1;
    public string RightContent = "";
    public string WrongContent = "";
    [Items('|', ',')] public string Reward = "";
}
