using QTK;

/// <summary>The way from a guest at a table to the chat hub.</summary>
public static class GuestChat
{
    /// <param name="hasOrdered">It is too late to treat the guest to another dish.</param>
    public static void Open(int characterID, Transform actor, bool hasOrdered)
    {
        var player = ObjectManager.GetInstance();
        if (ViewManager.Instance.openViewIdx > 0 || player.npcModel.GetNpcByCharacterId(characterID) is not { } guest)
            return;
        player.npcStoryModel.StoryViewData = new()
        {
            _characterID = characterID,
            // Treats cost energy, which comes later than the first guests.
            cookbookVOList = ProsperityLevelManager.Instance.JudgeEnergySysIsOpen() ? NpcManager.Instance.GetCookbookByRandom(guest) : [],
            orderState = hasOrdered,
            npcTransform = actor,
        };
        player.npcStoryModel.ShowNPCStoryView(false);
    }
}
