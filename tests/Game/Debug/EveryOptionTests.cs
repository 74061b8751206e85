/*
 * Puts a player far into the game and then runs the developer options one after another, as
 * buttons, as fields with a value, or as plain reads. After an option, SeeAndReturnHome closes
 * whatever it opened, so that the next one starts from the main screen. Faults are collected per
 * option and reported together at the end. The remaining tests follow single options whose effect
 * goes deeper than a missing error.
 */
using QTK;

namespace Tests;

/// <summary>The developer menu in the hands of a tester who is well into the game.</summary>
public sealed class EveryOptionTests : HomeWorld
{
    /// <summary>What a tester would enter. Other numbers get a 3.</summary>
    static readonly Dictionary<string, string> entries = new()
    {
        ["SetStage"] = "121", ["ItemId"] = "2002", ["CookBookId"] = "19", ["DateToGoTo"] = "2025-12-20", ["GameSpeed"] = "1", ["GuideID"] = "125",
        ["RemoveGuideId"] = "125", ["SendActivityMailReward"] = "1;1001;50", ["ProductToBuy"] = "11", ["EventToStart"] = "1007",
        ["PreviewSlotId"] = "1003", ["PreviewPortraitId"] = "21", ["MonthCardLayout"] = "1", ["StoryID"] = "9001", ["CharacterId"] = "2",
        ["TaskDay"] = "7", ["SlotId"] = "1003", ["ViewName"] = "GameStageSettingView", ["character_id"] = "1", ["EventSeconds"] = "600", ["NpcSlotID"] = "1",
    };

    /// <summary>These are meant to spoil the save, which the others need.</summary>
    static readonly string[] last = ["SetLocalFBLogin", "ChangeId", "ClearCache", "BeNewPlayer"];

    /// <summary>
    /// The level and the task day are set first and the game is restarted, so the tests run on a
    /// state that was loaded. What greets the player afterwards is closed before a test begins.
    /// </summary>
    public EveryOptionTests()
    {
        Models.userDataModel.SetFinishEnterGame(true);
        LevelOptions.JumpTo(120);
        Models.townTaskModel.SetTaskDay(6, 0);
        Restart();
        Frame.Run(1);
        SeeAndReturnHome();
    }

    static void Set(string option, string value) => Assert.True(DeveloperOption.Find(option).Write(value));
    static void Press(string option) => Assert.True(DeveloperOption.Find(option).Press());
    static string Read(string option) => DeveloperOption.Find(option).Read();

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Every_option_runs_without_an_error(bool isFilledIn)
    {
        List<string> failures = [];
        // False sorts before true and the sort is stable, so the options in last move to the end
        // and the others keep their order.
        foreach (var option in DeveloperOption.All.OrderBy(option => last.Contains(option.Name)).ToList())
        {
            // An option without a type is a button. ValuesFor has read the old value before the
            // first write, so the last write restores it: a switch at True gets False, then True.
            // A write may fail only if it also leaves a fault.
            if (option.Type is null)
                option.Press();
            else if (option.CanWrite && isFilledIn)
                foreach (string value in ValuesFor(option))
                    Assert.True(option.Write(value) || Faults.Count > 0, option.Name);
            else
                option.Read();
            // Once the save is being spoiled, no way home is sought: each of those options runs on
            // what the one before it left.
            if (!last.Contains(option.Name))
                SeeAndReturnHome();
            // With nothing filled in, a button may meet slot 0, and this one complaint is let
            // through. Clearing the list afterwards keeps a fault from being blamed on the next
            // option.
            failures.AddRange(Faults.Where(fault => isFilledIn || !fault.StartsWith("未找到 slotId: 0")).Select(fault => $"{option.Name}: {fault}"));
            Faults.Clear();
        }
        Assert.True(failures.Count == 0, string.Join('\n', failures));
    }

    [Fact]
    public void A_letter_is_sent_and_opened()
    {
        // Both fields are set before the press, because the button takes the reward and the wish
        // to open the letter from them.
        Set("SendActivityMailReward", "1;1001;50");
        Set("SendActivityMailShowView", "true");
        Press("SendActivityMail");
        Assert.Equal("1;1001;50", Assert.Single(Models.mailModel.userMailVO.iMailVOList_Activity).RewardObtain);
        Assert.NotNull(Find<MailViewLogic>());
    }

    [Fact]
    public void Tags_take_only_a_source_and_can_be_forgotten()
    {
        Set("ChangeSourceUserTag", "potential");
        // Set demands that the write itself succeeds, yet the text read below still names
        // potential: an unknown source is taken without effect.
        Set("ChangeSourceUserTag", "whale");
        Press("AddUserTagVideoNum");
        Assert.StartsWith("来源:potential  转换:natural\n", Read("UserTagTestData"));
        Assert.Contains("\n视频数:1  阶段视频数:1  花费:0\n", Read("UserTagTestData"));
        Press("AddUserClearData");
        Restart();
        Assert.Equal(("natural", 0), (Read("ChangeSourceUserTag"), Models.userTagModel.userTagVO.videoNum));
    }

    [Fact]
    public void A_previewed_look_pops_in_and_stands_still()
    {
        // The look first appears as an object of its own, ending in _1_1. Two seconds later the
        // standing one has taken its place, and a single child shows that the first is gone.
        Press("PreviewLook");
        Frame.Run(0.4);
        var show = Find<TestSlotShow>().Transform;
        Assert.Equal("slot_openar_table_1_1", show.GetChild(0).Name);
        Frame.Run(2);
        Assert.Equal((1, "slot_openar_table_1"), (show.ChildCount, show.GetChild(0).Name));
    }

    [Theory]
    [InlineData("""{"isWait":true}""")]
    [InlineData("""{"isWait":true,"slotId":1003,"slotActionId":20000}""")]
    public void A_script_goes_on_after_trying_a_slot(string data)
    {
        var line = CmdFactory.Instance.CreateCommand("FennowSlotTestCmd:" + data);
        line.Execute();
        // The command has to reach Finish by itself, whether or not its data names a slot.
        WaitFor(() => line.State == CommandState.Finish);
    }

    static bool HasLeftHome => ViewManager.Instance.openViewIdx > 0 || QZStoryManager.Instance.isStorying || ViewManager.Instance.GetTouchMaskVisible()
        || MainPopManager.Instance.currentSceneType != CurrentSceneType.MAIN;

    /// <summary>Whatever has opened is closed. What the back key doesn't leave is left by starting anew.</summary>
    static void SeeAndReturnHome()
    {
        // An option may have changed the speed of the game, which would distort the waits below.
        Clock.Scale = 1;
        Frame.Run(0.04);
        // A mask alone is just waited for. Round 20 restarts whatever is open, for views that
        // ignore the back key, and after 60 rounds of 0.6 seconds, 36 in all, the test fails
        // instead of hanging.
        for (int i = 0; HasLeftHome; i++)
        {
            Assert.True(i < 60, "Home can't be reached.");
            Frame.Run(0.6);
            if (QZStoryManager.Instance.isStorying || MainPopManager.Instance.currentSceneType != CurrentSceneType.MAIN || i == 20)
                Restart();
            else if (ViewManager.Instance.openViewIdx > 0)
                ViewManager.Instance.OnBackPressed();
        }
    }

    /// <summary>Switches and choices go through all they have, and end where they began.</summary>
    static string[] ValuesFor(DeveloperOption option)
        => option.Type == typeof(bool) ? [$"{option.Read() != bool.TrueString}", option.Read()]
            : option.Type.IsEnum ? [.. Enum.GetNames(option.Type), option.Read()]
            : [entries.GetValueOrDefault(option.Name, "3")];
}
