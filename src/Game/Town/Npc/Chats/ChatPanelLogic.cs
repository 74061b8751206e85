using QTK;

/// <summary>A panel inside the chat hub.</summary>
public abstract class ChatPanelLogic : BaseViewLogic
{
    /// <summary>Null when the panel is looked at alone.</summary>
    protected NPCStoryViewLogic Hub => parentViewLogic as NPCStoryViewLogic;

    protected void BackToHub()
    {
        Hub?.ChangeNpcStoryState(NPCStoryViewLogic.NpcStoryState.StoryState_Choose);
        CloseView(false);
    }

    /// <summary>A button for each key that is not empty.</summary>
    protected static void ShowReplies(List<GameObject> buttons, List<Text> labels, params string[] keys)
    {
        for (int i = 0; i < keys.Length; i++)
        {
            buttons[i].SetSelfActive(keys[i].Length > 0);
            if (keys[i].Length > 0)
                LocalizedLang.SetNpcStoryDialogTextLocalization(labels[i], keys[i]);
        }
    }

    protected static int Total(List<ItemVO> rewards, EItemID item) => rewards.Where(reward => reward.id == (int)item).Sum(static reward => reward.num);

    protected static void ShowCount(GameObject line, Text label, int count)
    {
        line.SetSelfActive(count > 0);
        label.Value = $"x{count}";
    }

    /// <summary>Gives coins or other items without telling the top bar, which counts them when they have flown there.</summary>
    protected static void Grant(int itemID, int num, InfoReportSource source)
    {
        Player.itemDataModel.Give(itemID, num, source, needNotice: false);
    }

    protected static void GrantProsperity(int num, int prosperitySource, InfoReportSource source)
    {
        ProsperityLevelManager.Instance.ChangeProsperityNums(num, false, prosperitySource);
        Player.itemDataModel.GetItem((int)EItemID.ProsperousNums, num, EItemChgReason.None, source);
    }

    /// <summary>Coins, diamonds and prosperity fly to their counters.</summary>
    protected static void Fly(EItemID item, int num, Vector3 from)
    {
        if (num <= 0)
            return;
        if (item == EItemID.ProsperousNums)
            ProsperityLevelManager.Instance.FLyProsperityNumsAct(from, num);
        else if (item is EItemID.Coin or EItemID.Money)
            Player.itemDataModel.OpenRewardView(new ItemVO { id = (int)item, num = num }, from, null, null,
                item == EItemID.Coin ? RewardType.SingleCoin : RewardType.SingMoney, 1);
    }
}
