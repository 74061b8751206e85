/*
 * Plays the lines that the hub has fetched for the guest's next stage. Each press reports the line
 * just read and shows the following one; after the last, Finish pays the rewards, records the
 * stage and goes back to the hub. Without a hub the list is empty and presses do nothing.
 */
using QTK;

/// <summary>One stage of a guest's story, line by line. Whatever the player replies, it goes on the same way.</summary>
[PrefabPath("NPCStoryDialogueView")]
public sealed class NPCStoryDialogueViewLogic : ChatPanelLogic
{
    public Transform _RewardNode;
    public Text dialogStr;
    public List<GameObject> btnAnswerList = [];
    public List<Text> lbBtnAnswerList = [];

    List<INPCStoryDialogueVO> singDialogList = [];
    int singDialogIndex;

    public override void OnEnter()
    {
        singDialogList = Hub?.npcDialogueVOList ?? [];
        if (singDialogList.Count > 0)
            ShowLine(singDialogList[0]);
    }

    void ShowLine(INPCStoryDialogueVO line)
    {
        LocalizedLang.SetNpcStoryDialogTextLocalization(dialogStr, line.Story);
        ShowReplies(btnAnswerList, lbBtnAnswerList, line.Button1, line.Button2, line.Button3);
        this.PlayClip(GetComponent<Animation>(), "line");
    }

    public void OnClickNext(int chooseIndex)
    {
        // Holds off presses after the last line too, so that Finish pays only once.
        if (singDialogIndex >= singDialogList.Count)
            return;
        var line = singDialogList[singDialogIndex++];
        AnalyticInit.Send("g_story_click", new
        {
            g_npc_id = line.CharacterID,
            g_story_id = line.StoryID,
            g_story_stage = line.StoryStage,
            g_story_index = line.Index,
            g_options_index = chooseIndex,
        });
        if (singDialogIndex < singDialogList.Count)
            ShowLine(singDialogList[singDialogIndex]);
        else
            Finish(line);
    }

    void Finish(INPCStoryDialogueVO last)
    {
        // Only the last line's rewards count. All are granted, but just coins and diamonds fly.
        foreach (var reward in RewardText.Items(last.Rewards, '|', ','))
        {
            Grant(reward.id, reward.num, InfoReportSource.UINpcStoryDialog);
            if ((EItemID)reward.id is (EItemID.Coin or EItemID.Money) and var item)
                Fly(item, reward.num, _RewardNode.Position);
        }
        // Story and stage count from 1. Both records must be made before BackToHub, whose
        // ShowButtons asks for the next stage and gets none once this guest is marked as having
        // told one.
        if (singDialogList[0] is { StoryID: >= 1, StoryStage: >= 1 } first)
        {
            Player.npcStoryModel.SaveNPCStoryDialog(first.CharacterID, first.StoryID, first.StoryStage);
            Player.npcStoryModel.SaveNpcDialogRecord(first.CharacterID, true);
        }
        var hub = Hub;
        BackToHub();
        hub.JudgeHideNpcButtle_Dialog();
    }
}
