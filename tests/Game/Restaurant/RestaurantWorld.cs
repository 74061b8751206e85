/*
 * Gives the restaurant tests their shared starting point and the helpers that bring people in.
 * Hire fills a staff slot, Invite lets a guest come on foot, and Seat puts one straight on a
 * chair. Until then runs the game tick by tick to the moment a test wants to look at. The managers
 * behind the properties are shared instances, so what a helper changes is seen by the whole game.
 */
using QTK;

namespace Tests;

/// <summary>The finished town with only Luke at work. Nobody comes unless the test says so.</summary>
public abstract class RestaurantWorld : TownWorld
{
    /// <summary>
    /// NPC ids, as the rows and brains use them. A person's CharacterID is a different number.
    /// </summary>
    protected const int Luke = 1, Marco = 106, Grace = 109, Mia = 125, Elsie = 133, Otto = 203, Mabel = 216, Priya = 218;
    protected const int Terrace = 101, Hall = 103;

    protected static NpcManager Npcs => NpcManager.Instance;
    protected static TownWayPointManager Ways => TownWayPointManager.Instance;
    protected static InformationManager Board => InformationManager.Instance;
    protected static CharacterViewLogic People => QZStoryManager.Instance.Character;
    protected static List<INPCEmploySlotVO> Jobs => StaticDataManager.instance.NPCEmploySlotList.list;

    /// <summary>The dishes that stand on tables.</summary>
    protected static List<CharacterItem> Dishes
        => [.. People.GameObject.GetComponentsInChildren<CharacterItem>(true).Where(dish => dish.Transform.Parent == People.Transform)];

    protected RestaurantWorld()
    {
        // The limits are closed before the town is built, so that no guest comes in by chance and
        // takes a seat.
        Npcs.m_NormalMax = Npcs.m_SpecialMax = 0;
        BusyTown.Build();
    }

    /// <summary>Puts somebody into the first place for their role in a room, as the shop does.</summary>
    protected static NpcAiBase Hire(int npcId, int room)
    {
        var fitting = Jobs.FindAll(job => job.RangeID == room && job.Occupation == NpcManager.RowOf(npcId).occupationType);
        // An npcID below zero is an empty slot. If none is empty, the first fitting one changes
        // hands; if the room has no place for the role, fitting[0] throws.
        Hire(npcId, fitting.Find(job => Models.npcEmployModel.GetOneNpcSlotStateVO(job.Id).npcID < 0) ?? fitting[0]);
        return Npcs.BrainOf(npcId);
    }

    protected static void Hire(int npcId, INPCEmploySlotVO job)
    {
        // The former holder is read from the slot, so they must be removed before the next line
        // overwrites the id.
        Npcs.RemoveServiceNpc((RestaurantID)job.RangeID, Models.npcEmployModel.GetOneNpcSlotStateVO(job.Id).npcID);
        Models.npcEmployModel.SetNpcSlotUnlock(job.Id, true, npcId);
        Npcs.AddServiceNpc((RestaurantID)job.RangeID, npcId, true);
    }

    protected static NpcAiBase Invite(int npcId, int room = Terrace) => Npcs.ShowNpc(npcId, room, CharacterAiType.Guest, null, true).GetNpcAi();

    protected static NpcAiBase Seat(int npcId, int room = Terrace)
    {
        // Skips the walk and the welcome. The room needs a free seat.
        Npcs.ShowSeated(npcId, room, Ways.GetIdleSeatPointId(room));
        return Npcs.BrainOf(npcId);
    }

    /// <returns>The seconds that it took.</returns>
    protected static double Until(Func<bool> isSo)
    {
        int ticks = 0;
        // The condition is tested before the first tick, so one that already holds takes 0
        // seconds. After 300 seconds the test fails and lists what everybody is doing, which
        // usually shows where things stopped.
        for (; !isSo(); ticks++)
        {
            if (ticks > 300 * Clock.TicksPerSecond)
                Assert.Fail("Still: " + string.Join(", ", Npcs.Brains.Select(npc => $"{npc.NpcItem.id} {npc.StateType}")));
            Frame.Tick();
        }
        return (double)ticks / Clock.TicksPerSecond;
    }

    protected static double Until(NpcAiBase npc, NpcStateType state) => Until(() => npc.StateType == state);

    protected static void BeginStory() => Send(UserEventType.START_STORY, new EndStoryParams());
    /// <summary>
    /// The default -1 ends a story without naming one. An id matters to those who unlock something
    /// by that story.
    /// </summary>
    protected static void EndStory(int id = -1) => Send(UserEventType.END_STORY, new EndStoryParams { storyId = id });
}
