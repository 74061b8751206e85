/*
 * Prepares the staff models for the hiring screens, and drives the chat hub into the state that a
 * panel belongs to. The hiring samples unlock slots or staff first and then read the lists for the
 * view, some by calling one another. The chat panels share InHub, which acts only after a short
 * delay and swaps the panel for its hub.
 */
using QTK;
using static NPCStoryViewLogic.NpcStoryState;

/// <summary>What the hiring screens and the chat hub show when they are looked at alone.</summary>
public static class StaffSamples
{
    const int Waiter = 1;

    [ViewSample("NpcEmployNpcSlotView")]
    public static object Slots()
    {
        Player.npcEmployModel.SetNpcSlotUnlock(2, false, -1);
        return null;
    }

    [ViewSample("NpcEmployNpcSlotTable")]
    public static object Timeline()
    {
        // Unlocks slot 2 before the slot data is read, so that the list reflects it.
        Slots();
        return new NpcEmployNpcSlotTableLogicData { npcSlotVOList = [.. Player.npcEmployModel.GetNPCSlotData()[0].Take(3)] };
    }

    [ViewSample("NpcEmployNewShopView")]
    public static object Shop()
    {
        Player.npcModel.UnlockNpc(125);
        // Both changes to the staff come before GetOccupationNpcList, so that the list is read
        // with 125 unlocked and 129 marked.
        Player.npcEmployModel.AddRedPointNpc_Activity(Waiter, 129);
        return new NpcEmployNpcSlotShopViewData { npcShopVOList = Player.npcEmployModel.GetOccupationNpcList(Waiter), npcSlotID = 2 };
    }

    [ViewSample("NpcEmployNpcSlotShopView")]
    public static object Gallery() => Shop();

    [ViewSample("NpcEmployBubbleTips")]
    public static object Tip() => new NpcEmployBubbleTipsLogicData { TipsKey = "NPC_EMPLOY_BubbleTips", contentPos = new(-2, 1, 0) };

    [ViewSample("NPCStoryView")]
    public static object Otto() => Player.npcStoryModel._GetNPCStoryData();

    [ViewSample("NPCStoryDialogueView")] public static object Story() => InHub(StoryState_Dialog);
    [ViewSample("NPCStoryEatView")] public static object Treat() => InHub(StoryState_Eat);
    [ViewSample("NPCStoryAnswerView")] public static object Quiz() => InHub(StoryState_Answer);
    [ViewSample("NPCStoryTipsView")] public static object NoQuiz() => InHub(StoryState_No_Answer);

    /// <summary>A panel is nothing without its guest: the hub takes its place, and opens it.</summary>
    static object InHub(NPCStoryViewLogic.NpcStoryState state)
    {
        // By the time this runs the panel asked for has opened and can be found. It is closed
        // first, then the hub is shown, and only then can the hub be found and told its state. The
        // method itself has long returned null.
        Tween.After(0.05, () =>
        {
            GameObject.FindComponent<ChatPanelLogic>().CloseView(false);
            ViewManager.Instance.ShowView<NPCStoryViewLogic>(Otto(), ViewManager.ViewLayer.NORMAL, false);
            GameObject.FindComponent<NPCStoryViewLogic>().ChangeNpcStoryState(state);
        });
        return null;
    }
}
