/// <summary>What is saved of the talks with guests.</summary>
public sealed class UserStoryVO : QTK.BaseVO
{
    /// <summary>By character: the story and the stage that were finished last.</summary>
    public Dictionary<int, List<int>> npcCompleteDialogueDic = [];
    /// <summary>The question that was asked and not answered; below 1 without one.</summary>
    public int answerID;
    /// <summary>A day as yyyyMMdd, and the answers given on it.</summary>
    public List<int> todayAnswerNum = [];
}
