/*
 * Gives story tests the preview town and the means to write, play and answer a story. Story
 * compiles cues into a timeline and enters their texts in the game's tables, Play starts it, and
 * Answer or Tap moves it on. The callback raises Ends, on which WatchToTheEnd and AssertTownIsFree
 * rely.
 */
using AssetBuilder;
using AssetBuilder.Stories;
using Newtonsoft.Json.Linq;
using QTK;

namespace Tests;

/// <summary>The real town in the story preview. Tests write their stories as screenplays.</summary>
public abstract class StoryWorld : World
{
    protected const int Orvia = 2, Dog = 1, Table = 1003;

    /// <summary>
    /// Callbacks so far. It isn't set back between two stories of one test.
    /// </summary>
    protected int Ends;

    protected static QZStoryManager Manager => QZStoryManager.Instance;
    protected static QZStoryEngine Playback => Manager.StoryEngine;
    protected static DialogViewLogic Dialog => Manager.Dialog;
    protected static ObjectManager Models => ObjectManager.GetInstance();

    protected StoryWorld()
    {
        Content.Ready();
        StoryMain.Open();
        Frame.Run(0.1);
    }

    internal static Screenplays Compile(string text)
    {
        var assets = new Sources(Path.Combine(Builder.Root, "assets"), "none", "none");
        return new(assets, [("stories/a.play", text)]);
    }

    /// <summary>The timeline of these cues; their texts become known to the game.</summary>
    protected static JObject Story(string cues)
    {
        // The header fixes what is used below: number 77 gives the text keys their prefix S77_,
        // and the letter a gives the file story_a.
        var plays = Compile("story 77 a task 9001\n" + cues);
        Complaints.None(plays.Faults.Lines);
        var texts = StaticDataManager.instance.LanguageStory;
        // Texts of an earlier call go first, as the same keys come again. The map is rebuilt only
        // after the list is complete.
        texts.list.RemoveAll(row => row.key.StartsWith("S77_"));
        texts.list.AddRange(plays.Rows.Where(row => row.Table == "Language_Story_en").Select(row => RecordJson.Read<ILangVO>(row.Row.ToString())));
        texts.InitMap();
        LocalizedLang.InitLocalizationLang();
        return JObject.Parse(plays.Files["story_a"]);
    }

    protected void Play(string cues) => Play(Story(cues));

    protected void Play(JObject story)
    {
        (Manager.curStoryId, Manager.curTaskID) = (77, 9001);
        Manager.StartStoryByJson(story, () => Ends++, 9001);
    }

    protected static void WaitFor(Func<bool> condition) => GameWorld.WaitFor(condition);
    protected static T Find<T>() where T : class => GameObject.FindComponent<T>();

    /// <summary>
    /// The arrow shows that the line is complete. Line breaks become spaces, so that tests can
    /// compare the text however it is wrapped.
    /// </summary>
    protected static string WaitForLine()
    {
        WaitFor(() => Dialog.dialog_down_arrow.ActiveInTree);
        return Dialog.dialog_desc.Value.Replace('\n', ' ');
    }

    /// <summary>A real tap, in the middle of the screen or on something.</summary>
    protected static void Tap(Transform thing = null)
    {
        // The tick between press and release lets the game see both.
        var at = thing is null ? Screen.Size / 2 : Find<InterfaceRoot>().uiCamera.WorldToScreen(thing.Position).AsVector2();
        Input.Press(at);
        Frame.Tick();
        Input.Release(at);
        Frame.Tick();
    }

    /// <summary>Does whatever the story waits for.</summary>
    internal static void Answer()
    {
        // Before the tick, so that a test sees each of these views before it is answered.
        if (Clock.Tick % 30 == 0)
        {
            Find<CharacterNameViewLogic>()?.OnConfirmClick();
            Find<MsgStoryViewLogic>()?.onClickSend();
            Find<CosplayChoseViewLogic>()?.OnClickOk();
        }
        Frame.Tick();
        // Under a touch mask a player couldn't tap either.
        if (!ViewManager.Instance.GetTouchMaskVisible())
            Dialog.OnClickDialog();
    }

    protected void WatchToTheEnd()
    {
        for (int tick = 0; Ends == 0; tick++)
        {
            // Fails after 300 seconds of ticks instead of looping forever.
            Assert.True(tick < 300 * Clock.TicksPerSecond, $"The story hangs at {Playback.runningTime} s.");
            Answer();
        }
    }

    protected void AssertTownIsFree()
    {
        Frame.Run(1);
        Assert.False(Manager.isStorying || ViewManager.Instance.GetTouchMaskVisible() || Dialog.touchArea.ActiveInTree);
        Assert.True(ViewManager.Instance.backPressedActive);
        Assert.Empty(Models.qzStoryModel.GetInterruptStoryVo());
        // Exactly one callback, so this suits only a test whose story has ended once.
        Assert.Equal(1, Ends);
    }
}
