using QTK;

/// <summary>The way from a guest at a table to the chat hub.</summary>
public static class GuestChat
{
    public static void Open(NpcAiBase guest)
    {
        if (ViewManager.Instance.openViewIdx > 0)
            return;
        Player.npcStoryModel.StoryViewData = new()
        {
            _characterID = guest.NpcItem.CharacterID,
            cookbookVOList = [.. DishesFor(guest)],
            orderState = !TakesTreat(guest),
            npcTransform = guest.Transform,
        };
        Player.npcStoryModel.ShowNPCStoryView(false);
    }

    /// <summary>The first of the things that the hub would offer.</summary>
    public static NpcBubbleType WishOf(NpcAiBase guest)
    {
        var (chats, body) = (Player.npcStoryModel, guest.NpcItem.CharacterID);
        return TakesTreat(guest) && DishesFor(guest).Count > 0 ? NpcBubbleType.Bubble_Eat
            : chats.IsCanAnswerNPC(body) && chats.GetCanAnswerNum() > 0 ? NpcBubbleType.Bubble_Answer
            : chats.GetNPCStoryDialogueVO(body) is not null ? NpcBubbleType.Bubble_Dialog : NpcBubbleType.Bubble_None;
    }

    /// <summary>A second treat would take the place of one that is paid for and has not come yet.</summary>
    static bool TakesTreat(NpcAiBase guest) => guest.IsWaitingAtTable && Player.npcModel.PaidDishOf(guest.NpcItem.id) is null;

    /// <summary>The same ones for a whole visit. Treats cost energy, which comes later than the first guests.</summary>
    static List<ICookBookVO> DishesFor(NpcAiBase guest)
    {
        if (guest.OrderCbList.Count == 0 && Player.npcStoryModel._NpcStoryBtnShow().Cookie && ProsperityLevelManager.Instance.JudgeEnergySysIsOpen())
            guest.OrderCbList.AddRange(NpcManager.Instance.GetCookbookByRandom(guest.NpcItem));
        return guest.OrderCbList;
    }
}
