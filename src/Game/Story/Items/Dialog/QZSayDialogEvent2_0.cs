using QTK;

/// <summary>A line that opens and closes its conversation itself.</summary>
public sealed class QZSayDialogEvent2_0 : SayEvent
{
    public bool IsBuuble;
    /// <summary>Who stands on the stage when the line opens a conversation: two on the left, the rest on the right, 0 for nobody.</summary>
    public List<int> PotraitIdList = [];
    public int BubbleDir;
    /// <summary>The speaker in his mood.</summary>
    public int SayPotraitId = -1;
    /// <summary>What the speaker thinks of meanwhile.</summary>
    public int imagineId = -1;
    /// <summary>"1" opens, "2" closes afterwards, "3" does both.</summary>
    public string DialogAction;

    public bool Opens => DialogAction is "1" or "3";
    public bool Closes => DialogAction is "2" or "3";

    public override void Trigger()
    {
        if (Manager.Dialog is not { } dialog)
            return;
        if (Manager.isSkip)
        {
            if (Closes)
                dialog.FinishDialog(null);
            return;
        }
        if (FindSpeaker() is not { } speaker || dialog.GetProgress() == DialogProgress.FINISHED && !Opens)
            return;
        var resume = HoldFor(speaker);
        dialog.PlayDialogNew(this, () =>
        {
            if (Closes)
                dialog.FinishDialog(null);
            resume();
        });
        dialog.ShowNews(taskIdList, foodRecipeIdList, foodMaterialIdList);
    }

    CharacterBase FindSpeaker()
    {
        if (StoryDataManager.Instance.GetPotraitById(SayPotraitId) is not { } mood)
        {
            Log.E($"TaskStory： 获取立绘错误: SayPotraitId = {SayPotraitId},StoryId:{Manager.curStoryId} (no such portrait in this story)");
            return null;
        }
        if (StoryDataManager.Instance.GetCharacter(mood.chaName) is { } row && Manager.GetCharacter(row.id, ChaName) is { } speaker)
            return speaker;
        Log.E($"根据肖像名称-{mood.chaName}-没有找到对应的角色！ (nobody with this portrait's name)");
        return null;
    }
}
