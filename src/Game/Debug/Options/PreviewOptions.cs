/*
 * Shows a slot's look in the town or a character's portrait on a card, outside any story. Both
 * previews begin with EndPreview, so a new one replaces the last. Both also check that their data
 * exists before they hide the console, so a failed preview leaves the menu open and a warning in
 * the log.
 */
using QTK;

/// <summary>For those who draw: looks and portraits by themselves. Nothing here is saved.</summary>
[OptionCategory("预览", "Previews")]
public sealed class PreviewOptions : DeveloperOptions
{
    [Option("插槽Id", "Slot")] public int PreviewSlotId { get; set; } = 1003;
    [Option("装扮Id", "Its look")] public int PreviewLookId { get; set; } = 1;
    [Option("立绘Id", "Portrait")] public int PreviewPortraitId { get; set; } = 21;

    [Option("预览装扮", "Let the look pop in, mid-screen")]
    public void PreviewLook()
    {
        EndPreview();
        // The prefab names are built from the slot's prefix. With Bench_ and look 2, the still one
        // is Bench_2 and the moving one Bench_2_2. An unknown slot has no prefix, which leaves 2
        // and 2_2 for the check below to turn down.
        string theme = StoryDataManager.Instance.GetSlotById(PreviewSlotId)?.themePre, still = theme + PreviewLookId, moving = $"{still}_{PreviewLookId}";
        if (!Assets.Has<GameObject>(moving))
        {
            Log.W($"[Preview] slot {PreviewSlotId} has no look {PreviewLookId} that pops in");
            return;
        }
        DebugConsole.HidePanel();
        // The prefix loses its last character here, so Bench_ gives testBench.
        var stand = new GameObject("test" + theme[..^1]);
        // The camera's X and Y put the stand in the middle of the picture; Z is 0 instead of the
        // camera's own depth.
        stand.Transform.Position = QZStoryManager.Instance.m_townCamera.Transform.Position with { Z = 0 };
        var show = stand.AddComponent<TestSlotShow>();
        (show.slotStatic, show.slotAction) = ([Assets.Load<GameObject>(still)], [Assets.Load<GameObject>(moving)]);
        show.After(0.2, () => show.ChangeSlot(PreviewLookId, null));
    }

    [Option("预览立绘", "Show the portrait's card")]
    public void PreviewPortrait()
    {
        EndPreview();
        if (StoryDataManager.Instance.GetPotraitById(PreviewPortraitId) is not { } portrait)
        {
            Log.W($"[Preview] there is no portrait {PreviewPortraitId}");
            return;
        }
        DebugConsole.HidePanel();
        ViewManager.Instance.ShowView<PotraitTestLogic>(new ICharacterItem { chaName = portrait.chaName }, ViewManager.ViewLayer.POP, false)
            ?.GetComponent<PotraitTestLogic>().PlayAnimation(portrait);
    }

    [Option("结束预览", "Take it away")]
    public void EndPreview()
    {
        // Either kind of preview may be missing, so this can be called when nothing is shown.
        if (GameObject.FindComponent<TestSlotShow>() is { } show)
            EngineObject.Destroy(show.GameObject);
        GameObject.FindComponent<PotraitTestLogic>()?.CloseView(false);
    }
}
