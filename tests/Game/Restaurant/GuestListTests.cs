/*
 * Checks which guests are unlocked, how that list is stored and how many may come. Events or the
 * server change the list, and a restart or InitModel then shows what was really kept. The last
 * test moves the story on and compares the limit for normal guests.
 */
namespace Tests;

public sealed class GuestListTests : TownWorld
{
    const string Key = "NPC_UNLOCK_LIST";
    const int Marco = 106, Zara = 129, Finn = 214;

    static NpcModel Guests => Models.npcModel;

    [Fact]
    public void Who_came_with_a_recipe_or_a_story_is_stored_once()
    {
        // Sent twice, so that a second entry for Finn would show in the stored list.
        for (int i = 0; i < 2; i++)
            Send(UserEventType.COOK_BOOK_LEARNING_COMPLETE, NpcManager.RowOf(Finn).unlockID);
        Send(UserEventType.END_STORY, new EndStoryParams { storyId = NpcManager.RowOf(Marco).unlockID });
        Assert.Contains(Finn, NpcManager.Instance.m_IdleNpcList);
        Assert.Empty(NpcManager.Instance.Brains);
        // Puts an id without a guest at the head of the stored list. Loading has to drop it, and
        // the filter below lets 999 through so that it would be seen.
        Store.Set(Key, Store.Get(Key).Replace("[", "[999,"));
        ComeHome();
        Assert.Equal([Finn, Marco], Guests.UnlockNpcList.Where(id => id is Finn or Marco or 999));

        // A guest who waits for a story that belongs to no task would not be unlocked by playing
        // the tasks.
        Assert.All(StoryDataManager.Instance.NpcMap.list.Where(row => row.unlockType == NpcModel.ByStory),
            row => Assert.Contains(StaticDataManager.instance.TaskMap.list, task => task.StoryID == row.unlockID));
    }

    [Fact]
    public void The_servers_list_outlives_the_next_start()
    {
        // Copied before Marco is unlocked, so the server's list and the local one differ. The
        // server's must win, with its order kept.
        List<int> theirs = [Zara, .. Guests.UnlockNpcList];
        Guests.UnlockNpc(Marco);
        ServerManager.Instance.SaveServerItem(Key, Guests.ListToJson(theirs));
        Guests.SyncNpcUnlockList();
        Guests.InitModel();
        Assert.Equal(theirs, Guests.UnlockNpcList);
    }

    [Fact]
    public void More_guests_come_as_the_tale_goes_on_also_without_a_server()
    {
        int early = NpcManager.Instance.m_NormalMax;
        DeveloperOption.Find("TaskDay").Write("8");
        DeveloperOption.Find("SetTaskDay").Press();
        // Leaves the server without progress, so the higher limit has to come from the local task
        // day.
        ServerManager.Instance.serverModel.serverDataVO.LastTaskId = 0;
        NpcManager.Instance.SetNpcMaxNum();
        Assert.True(NpcManager.Instance.m_NormalMax > early);
    }
}
