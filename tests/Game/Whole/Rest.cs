/*
 * Names what is out of place while the game should be idle; an empty answer means that all is as
 * it should be. AtHome and InLevel are the two entries. Each joins its own rules with Anywhere,
 * which holds in both places, and with the open views that don't belong there. A rule is a pair of
 * condition and text, and the condition states the fault, not the wish: Broken keeps the texts
 * whose condition is true. Nothing is stored here, so each call reads the game's managers and
 * models afresh.
 */
using System.Reflection;
using Look;
using QTK;

namespace Tests;

/// <summary>What must be so whenever the game has come to rest. Each answer names something that is not.</summary>
static class Rest
{
    /// <summary>What is open while the player is simply at home.</summary>
    public static readonly string[] HomeViews =
    [
        "TownView", "MainUIView", "TopUIView", "GuideView", "StoryView", "DialogView", "CharacterView", "EffectView", "BubbleView", "AnimationView", "CurtainView",
        "TipView", "UIMain",
    ];

    /// <summary>
    /// Allowed in a level on top of HomeViews: InLevel takes both lists away from Stack.
    /// </summary>
    static readonly string[] levelViews = ["GameView", "GameUIView"];

    static ViewManager Views => ViewManager.Instance;
    static ObjectManager Player => ObjectManager.GetInstance();
    static bool IsSub => GameConst.GAME_TYPE == GameConstType.SUB;
    /// <summary>
    /// Gathered anew at each read and without asking IsOpen, so a bar that is closed but still
    /// listed counts too.
    /// </summary>
    static List<TopUIViewLogic> Bars => [.. ViewManager.viewLogicList.OfType<TopUIViewLogic>()];

    /// <summary>The names of the open views, the oldest first, without those on their way out.</summary>
    public static List<string> Stack => [.. ViewManager.viewLogicList.Where(IsOpen).Select(NameOf)];

    public static string NameOf(BaseViewLogic view) => Nodes.NameOf(view.GameObject);

    /// <summary>
    /// Exists comes first, so that the hidden field is read only from a live view. A TaskViewLogic
    /// also needs its static isOpen; being in the list is not enough for it.
    /// </summary>
    public static bool IsOpen(BaseViewLogic view) => view.Exists() && (view is not TaskViewLogic || TaskViewLogic.isOpen)
        && !view.IsClosed && !IsLeaving(view);

    /// <summary>
    /// The base type is passed because reflection on a derived type doesn't find the private fields
    /// of its base.
    /// </summary>
    public static bool IsLeaving(BaseViewLogic view) => Hidden<bool>(view, "isLeaving", typeof(BaseViewLogic));

    /// <summary>
    /// With "TownView" and "TaskView" on the stack the last part gives "TaskView is left". Except
    /// also drops repeats, so two views of one name give one line.
    /// </summary>
    public static IEnumerable<string> AtHome()
        => (IsSub ? [] : InTown()).Concat(Anywhere("music_main_scene")).Concat(Stack.Except(HomeViews).Select(view => $"{view} is left"));

    public static IEnumerable<string> InLevel()
    {
        var screen = GuideManager.Instance.mGameUIViewLogic;
        return Broken(
            (screen.GetComponent<BoardLabels>().m_isLock, "the level is locked"),
            (screen.IsBusy, "the level's buttons are busy"),
            (MainPopManager.Instance.currentSceneType == CurrentSceneType.MAIN, "pop-ups take the level for home"))
            .Concat(Anywhere("music_Level")).Concat(Stack.Except(HomeViews).Except(levelViews).Select(view => $"{view} is left"));
    }

    static IEnumerable<string> InTown()
    {
        var (pops, home) = (MainPopManager.Instance, GameObject.FindComponent<MainUIViewLogic>());
        // The camera's hidden flag is read only after the pattern has matched, so a missing or
        // disabled camera is reported and not dereferenced.
        return Broken(
            (PolygonTouchMrg.Instance.IsIgnoringClicks, "the town ignores taps"),
            (TownCamera.Current is not { IsActiveAndEnabled: true } camera || !Hidden<bool>(camera, "_isTouchVisible"), "the town's camera doesn't listen"),
            (GameObject.FindComponent<TouchManager>() is not { Enabled: true }, "the town gets no touches"),
            (TownSlotManager.Instance._slotMode is SlotManagerMode.SMM_COSPLAY or SlotManagerMode.SMM_COSPLAY_CHOSE, "the town is in a picker's mode"),
            (Views.openViewIdx > 0, "a view is counted as open"),
            (!pops.CanPop, "pop-ups are held back"),
            (pops.currentSceneType != CurrentSceneType.MAIN, "pop-ups don't know that we are at home"),
            (GuideManager.Instance.HasOpenGuide, "pop-ups wait for a guide"),
            (CookBookManager.Instance.IsHaveCompleteCookBook(), "pop-ups wait for the cooking"),
            (Bars[0].m_TopList.Count != 1, "the top bar holds another's wish"),
            (home.m_TopSubList.Count > 0, "home's buttons have a cover left"),
            (Player.townTaskModel.GetAllReceiveTaskList().Exists(task => task is { TaskType: TownTaskType.BUILD, IsDone: true }
                && Player.townModel.GetSlotVOById(task.BuildID) is { BuildStatus: SlotBuildStatus.SBS_UNBUILD }), "a task is done and its slot not built"),
            (GameConst.GAME_SCENE != GameSceneType.MainScene, "the scene is not the main one"),
            (CookBookManager.Instance.MakeCookbookOngoing, "a dish is still being cooked"),
            (CookBookManager.Instance.ViewJumping, "the book is still jumping"),
            (!Input.IsMultiTouch, "two fingers count as one"),
            (GameViewLogicData.Instance.GameCsvType != GameCSVType.MainLine, "the line is not the main one"))
            .Concat(Counters(EItemID.Money, EItemID.Star));
    }

    /// <summary>Between two tunes there is silence, so only the last one's name counts.</summary>
    static IEnumerable<string> Anywhere(string tunes)
    {
        var tune = Hidden<AudioSource>(AudioManager.Instance, "curMusicSource");
        int playing = Scenes.Loaded.SelectMany(scene => scene.RootObjects).SelectMany(root => root.GetComponentsInChildren<AudioSource>())
            .Count(source => source.IsPlaying && source.Name.StartsWith("music"));
        // Low volume is a fault only while the tune plays and canFadeMusic is off. No playing
        // source at all is accepted, as only more than one breaks the rule.
        return Broken(
            (Bars.Count != 1, $"there are {Bars.Count} top bars"),
            (Bars[0].mLockUI, "the top bar is locked"),
            (!Views.backPressedActive, "Escape is off"),
            (Views.touchMaskActive, "touches are kept away"),
            (Clock.Scale != 1, "time is scaled"),
            (playing > 1, "two tunes play"),
            (!tune.Exists() || !tune.Name.StartsWith(tunes), $"the tune is {(tune.Exists() ? tune.Name : "none")}"),
            (tune.Exists() && tune.IsPlaying && tune.Volume < 0.9f && !Hidden<bool>(AudioManager.Instance, "canFadeMusic"), "the tune stays low"))
            .Concat(Counters(EItemID.Coin));
    }

    static IEnumerable<string> Counters(params EItemID[] items)
    {
        var counters = Bars[0].Counters;
        foreach (var item in items)
        {
            // Compares the text on the bar with the model's own text, not numbers. Whatever is
            // neither Coin nor Money is read from the star text, so a further item needs its own
            // arm.
            string shown = (item switch { EItemID.Coin => counters.GoldText, EItemID.Money => counters.MoneyText, _ => counters.StarText }).Value;
            if (shown != Player.itemDataModel.GetItemNum_K(item))
                yield return $"the bar's {item} is wrong: {shown} for {Player.itemDataModel.GetItemNum_K(item)}";
        }
    }

    /// <summary>
    /// The caller has worked out all conditions before this runs, so an early rule can't guard a
    /// later one against null.
    /// </summary>
    static IEnumerable<string> Broken(params (bool IsSo, string What)[] rules) => rules.Where(rule => rule.IsSo).Select(rule => rule.What);

    /// <summary>
    /// Finds non-public instance fields by name at run time. Renaming such a field in the game
    /// still compiles, but then GetField returns null and the check throws.
    /// </summary>
    static T Hidden<T>(object owner, string name, Type type = null)
        => (T)(type ?? owner.GetType()).GetField(name, BindingFlags.NonPublic | BindingFlags.Instance).GetValue(owner);
}
