/// <summary>
/// Hands everything straight to the model of the guests' stories and keeps nothing itself; stories
/// told and answers given are cleared separately, so clearing one here doesn't call for the other.
/// </summary>
[OptionCategory("<color=#00ff00>NPC故事</color>", "Talks with guests")]
public sealed class ChatOptions : DeveloperOptions
{
    [Option("清除对话", "Forget the stories told")] public void ClearNPCStoryData() => Player.npcStoryModel.Debug_ClearNPCStoryData();
    [Option("清除答题数", "Forget today's answers")] public void ClearNPCStoryAnswerNum() => Player.npcStoryModel.Debug_ClearNPCStoryAnswerNum();
    [Option("TEST:", "Test value")] public int NpcStoryTestValue { get => Player.npcStoryModel.TEST; set => Player.npcStoryModel.TEST = value; }
}
