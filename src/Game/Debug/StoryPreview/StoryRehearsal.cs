using System.Collections;
using Newtonsoft.Json.Linq;

/// <summary>Plays one story out of its order, in the town as all stories with smaller ids would have left it.</summary>
public static class StoryRehearsal
{
    /// <summary>Stories from here on belong to no day: they find the town as a new player does.</summary>
    const int FirstTrial = 9000;
    const int RoomFrames = 30;

    static QZStoryManager Manager => QZStoryManager.Instance;
    static List<IStoryItem> Stories => StaticDataManager.instance.storyMap.list;

    /// <param name="name">An id, or a name with or without its "story_".</param>
    public static IStoryItem Find(string name) => Stories.Find(row => $"{row.id}" == name || row.filePath == name || row.filePath == "story_" + name);

    public static void Play(IStoryItem story, Action endCall)
    {
        if (Assets.Load<TextAsset>(story.filePath).Text.TrimStart() is not ['{', ..] and var script)
        {
            foreach (string line in script.Split('\n').Where(line => line.Contains(nameof(PlayBuildActionCmd))))
                Prepare(((PlayBuildActionCmd)QTK.CmdFactory.Instance.CreateCommand(line)).data.slotId);
            StoryDirector.Instance.ShareStage(Manager);
            StoryDirector.Instance.StartStoryById(story.id, endCall);
            return;
        }
        var json = Manager.ReadStory(story.filePath);
        int map = Manager.GetSelectTownMap(MapOf(json));
        if (map > 0)
            Player.townModel.OpenTownMapByTownID(map, Start, SwitchMapSource.Task);
        else
            Start();

        void Start() => QTK.TouchManager.Instance.StartRoutine(Begin(story, json, endCall));
    }

    static IEnumerator Begin(IStoryItem story, JObject json, Action endCall)
    {
        var slots = TownSlotManager.Instance;
        var earlier = Stories.Where(row => row.id < story.id && story.id < FirstTrial).OrderBy(row => row.id).Select(row => Manager.ReadStory(row.filePath));
        foreach (var item in earlier.Where(other => MapOf(other) == MapOf(json)).SelectMany(ItemsOf))
        {
            int slot = (int?)item["slotID"] ?? 0;
            // A room that an earlier story has opened takes some frames to come.
            for (int i = 0; i < RoomFrames && slot > 0 && slots.GetSlotTransformBySlotID(slot) is null; i++)
                yield return null;
            if (StoryClasses.TypeOf(item) == nameof(QZPlayBuildActionEvent))
            {
                slots.CreateCmdAndSaveStatuSaveCosplay(slot, 1, 0, true);
                slots.PlaySlotCacheLastCmd(slot);
            }
            else if ((SlotAtionCmd?)(int?)item["slotActionType"] is (SlotAtionCmd.Slot_Delete or SlotAtionCmd.Slot_Build) and var command)
                slots.SlotBuildOrDelete(slot, command, (string)item["parms"], null);
        }
        foreach (var build in ItemsOf(json).Where(item => StoryClasses.TypeOf(item) == nameof(QZPlayBuildActionEvent)))
            Prepare((int)build["slotID"]);
        Manager.StartStoryById(story.id, endCall, (int?)json["task"] ?? -1);
    }

    /// <summary>Paying for the task would have done this.</summary>
    public static void Prepare(int slot)
    {
        Player.townModel.SetSlotVoStatus(slot, SlotBuildStatus.SBS_COSPLAYED);
        TownSlotManager.Instance.DoUnlockSlotFirstFreeCosplay(slot);
    }

    static string MapOf(JObject story) => (string)story?["mapName"];
    static IEnumerable<JObject> ItemsOf(JObject story) => StoryClasses.ListOf(story).SelectMany(StoryClasses.ListOf).SelectMany(StoryClasses.ListOf);
}
