/*
 * Plays bonus words, which are not on the board but fill a chest, and checks what the dialogs and
 * offers around a level pay, show and send. The constructor writes the small board and takes away
 * all coins, so any coin counted later is a reward or was given by the test. Record holds the
 * count, the target and the number of chests claimed, and tests set it directly to bring a chest
 * close to full.
 */
using QTK;
using Level = CustomEvent.EventTypeVal;

namespace Tests;

/// <summary>The chest of bonus words, the side buttons and the designers' panel.</summary>
public sealed class WordDialogTests : ScreenWorld
{
    static ExtraWordAwardViewLogic Chest => GameObject.FindComponent<ExtraWordAwardViewLogic>();

    public WordDialogTests()
    {
        BoardWorld.WriteSteal();
        Give(EItemID.Coin, 0);
        Play(2);
    }

    [Fact]
    public void A_full_chest_waits_until_it_is_claimed_and_pays_once()
    {
        int coins = BonusWordChest.Rewards[0].num;
        // Two short of the target: "tea" leaves one missing, and "ale" fills the chest.
        Record.extraWordCount = Record.extraWordTargetNum - 2;
        Swipe("tea");
        Assert.Null(Chest);
        Swipe("ale");
        Assert.True(Screen.DisableDraw);
        // The game ends before the chest is claimed. It must come back by itself in the next run,
        // and the back key must not close it.
        Restart();
        BoardWorld.WriteSteal();
        Play();
        Frame.Run(2.5);
        ViewManager.Instance.OnBackPressed();
        Tap(Chest.claimBlueButton);
        // The video's reward arrives after the claim and must add nothing, so the coins stay at
        // the single amount.
        Chest.OnLookAdvCallBack();
        Assert.Equal((coins, $"0/{Record.extraWordTargetNum}"), (Count(EItemID.Coin), Answers.ExtraWordCount.Value));
        Frame.Run(4);
        Assert.Equal((null, false), (Chest, Screen.DisableDraw));
        // Another start shows that payment, emptied count and claimed chest were saved.
        Restart();
        Assert.Equal((coins, 0, 1), (Count(EItemID.Coin), Record.extraWordCount, Record.extraWordRewardNum));
    }

    [Fact]
    public void A_video_doubles_the_chest_and_without_a_target_there_is_none()
    {
        int coins = BonusWordChest.Rewards[0].num, target = Record.extraWordTargetNum;
        // With a target of zero no count may be taken for a full chest.
        Record.extraWordTargetNum = 0;
        Swipe("tea");
        Assert.Null(Chest);
        Record.extraWordCount = Record.extraWordTargetNum = target;
        Swipe("ale");
        // The other way round: the video pays double, and the claim after it pays nothing more.
        Chest.OnLookAdvCallBack();
        Chest.OnClickClaim();
        Assert.Equal(2 * coins, Count(EItemID.Coin));
    }

    [Fact]
    public void The_chest_button_lists_the_bonus_words()
    {
        Swipe("tea");
        Swipe("ale");
        Frame.Run(2);
        Tap(Answers.Xingxing.Transform);
        var list = GameObject.FindComponent<ExtraWordsViewLogic>();
        // Each word is in capitals and followed by five spaces, the last one too.
        Assert.Equal(("TEA     ALE     ", true), (list.extraWordContent.Value, Screen.DisableDraw));
    }

    [Fact]
    public void The_lucky_wheel_is_offered_for_a_while_and_its_prop_is_used_at_once()
    {
        EventManager.Instance.DispatchEvent(Level.ShowGameWheel, null);
        // After 14 seconds the offer still stands, and 1.1 seconds later it is gone. CanCheckWheel
        // is the opposite of the button in both states.
        Frame.Run(14);
        Assert.Equal((true, false), (Part<IdleOffers>().WheelBtn.GameObject.ActiveSelf, WheelModel.CanCheckWheel));
        Frame.Run(1.1);
        Assert.Equal((false, true), (Part<IdleOffers>().WheelBtn.GameObject.ActiveSelf, WheelModel.CanCheckWheel));
        Give(EItemID.Hint, 1);
        Give(EItemID.Coin, 500);
        Listen(Level.ON_CLICK_TIP);
        // Sent twice with one hint in stock: the first uses it, and the second must neither ask
        // for a hint nor fall back on the 500 coins.
        for (int i = 0; i < 2; i++)
            EventManager.Instance.DispatchEvent(Level.WheelUseItem, (int)EItemID.Hint);
        Assert.Equal((1, 0, 500), (Heard.Count, Count(EItemID.Hint), Count(EItemID.Coin)));
    }

    [Fact]
    public void The_start_of_a_level_is_told_in_numbers()
    {
        var told = new List<Dictionary<string, object>>();
        AnalyticInit.Events = (name, values) =>
        {
            if (name == "g_level_start")
                told.Add(Json.Read<Dictionary<string, object>>(values));
        };
        // Play(2) begins a level, and Play(0) goes on with the one that is open, which the report
        // has to tell apart.
        foreach (int stage in (int[])[2, 0])
        {
            Play(stage);
            Frame.Run(0.5);
        }
        Assert.Equal(["new {4;} 0", "continueGame {4;} 0"], told.Select(values => $"{values["g_level_way"]} {values["g_mode"]} {values["g_level_type"]}"));
    }

    [Fact]
    public void The_editor_sends_a_turn_once_and_closes_with_the_level()
    {
        var saved = new List<RotateParam>();
        EventManager.Instance.AddEventListener(EditLevelEventType.EL_SaveWord, (_, data) => saved.Add((RotateParam)data));
        Screen.ClickEditLevel(1);
        var editor = GameObject.FindComponent<EditLevelViewLogic>();
        (editor.AngleInput.Value, editor.RotateDirToggle.Value) = ("90", true);
        // The choice is an index into TriggerWordList, so the saved turn must name entry 1.
        editor.TriggerWordDropDown.Choose(1);
        editor.OnClickRotate();
        editor.OnClickSave();
        // The first save hands over the pending turn, so a second one has nothing left to send.
        editor.OnClickSave();
        Assert.Equal([(90, true, editor.TriggerWordList[1])], saved.Select(turn => (turn.Angle, turn.IsClick, turn.TriggerValue)));
        EventManager.Instance.DispatchEvent(Level.CLOSE_GAME, null);
        Assert.False(editor.Exists());
    }
}
