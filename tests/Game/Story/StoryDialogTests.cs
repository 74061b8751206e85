/*
 * Tests what a player sees and taps during a story: the dialog box, the naming window, photos, the
 * phone chat and the item card. Most tests play a few cues, wait for a state and then tap or let
 * time pass. The story's callback counts Ends up, and AssertTownIsFreeSoon waits for that before
 * it checks that nothing of the story is left.
 */
using QTK;

namespace Tests;

public class StoryDialogTests : StoryWorld
{
    /// <summary>
    /// Puts both on the stage. The last line break is needed, as tests append their own cues, one a
    /// line.
    /// </summary>
    const string Pair = "Orvia at gate\nOtto at path\n";

    [Fact]
    public void A_line_types_a_hundred_characters_a_second_and_fits_its_box()
    {
        // Ten times 15 characters are 150, which take 1.5 seconds. So the line is still being
        // written after 1.45 seconds and waits after 1.55.
        string line = string.Concat(Enumerable.Repeat("Soup is served ", 10));
        Dialog.StartDialog(null);
        Dialog.CreatePortrait(Orvia, PortraitLocation.LEFT, null);
        Dialog.PlayDialog(Orvia, null, line, -1, false, true, () => Ends++);
        WaitFor(() => Dialog.GetProgress() == DialogProgress.WRITING);
        Frame.Run(1.45);
        Assert.Equal(DialogProgress.WRITING, Dialog.GetProgress());
        Frame.Run(0.1);
        Assert.Equal((DialogProgress.WAIT, line), (Dialog.GetProgress(), WaitForLine()));
        var (text, room) = (Dialog.dialog_desc.Measure(Dialog.dialog_desc.Value), Dialog.dialog_desc.RectTransform.Size);
        Assert.True(text.X <= room.X + 10 && text.Y <= room.Y);
    }

    [Fact]
    public void The_first_tap_completes_a_line_the_second_ends_it_and_the_speaker_is_bright()
    {
        Play(Pair + "Orvia: Good morning, good morning, and what may I bring you on this fine day?\nOtto (sad): Soup.");
        WaitFor(() => Dialog.dialog_desc.Value.StartsWith("Good"));
        Tap();
        Assert.EndsWith("day?", Dialog.dialog_desc.Value);
        Tap();
        Assert.Equal("Soup.", WaitForLine());
        Frame.Run(0.5);
        var (orvia, otto) = (Dialog.potrait.GetLeftPotraitList()[0].potraitImage, Dialog.potrait.GetRightPotraitList()[0].potraitImage);
        Assert.Equal((Color.White, "portrait_otto_sad(Clone)", "Otto"), (otto.Color, otto.Sprite.Name, Dialog.cha_name.Value));
        // Orvia isn't speaking, so her portrait is darker and smaller than Otto's.
        Assert.True(orvia.Color.R < 0.8 && orvia.Transform.LocalScale.X < otto.Transform.LocalScale.X);
        // Nobody taps after "Soup.": the last line has to go on by itself.
        Frame.Run(31);
        AssertTownIsFreeSoon();
    }

    [Fact]
    public void Whoever_leaves_for_another_window_misses_no_line()
    {
        Play(Pair + "Otto walks to by_table\nOrvia: One.\nOtto: Two.");
        // If the 100 seconds of the pause counted, "One." would have gone on by itself, as it does
        // within the 31 seconds after the pause.
        Frame.Pause(true, true);
        Frame.Run(100);
        Assert.Equal("One.", WaitForLine());
        Frame.Pause(false);
        Frame.Run(31);
        Assert.Equal("Two.", WaitForLine());
    }

    /// <summary>
    /// Skipped during "One.", the story goes on with "Two.", the next conversation. When the box
    /// for that second conversation is still coming, the skip drops "Two." and "Three." together,
    /// and "Four." is next.
    /// </summary>
    [Theory]
    [InlineData(false), InlineData(true)]
    public void Skip_ends_the_conversation_and_not_the_story_also_while_the_box_still_comes(bool isComing)
    {
        Play(Pair + "Orvia: One.\nclose\nOrvia: Two.\nOtto: Three.\nclose\nOtto: Four.");
        WaitForLine();
        WaitFor(() => Dialog.skipBtn.ActiveInTree);
        if (isComing)
        {
            Tap();
            WaitFor(static () => Dialog.GetProgress() == DialogProgress.ACTING);
            // The bar with the button comes first.
            Frame.Run(0.3);
            // Makes sure that the button is pressed before the box has begun to write.
            Assert.Equal(DialogProgress.ACTING, Dialog.GetProgress());
        }
        Tap(Dialog.skipBtn.Transform);
        // The button leaves a little later. Pressed twice, it ends no more than one conversation.
        Frame.Run(0.1);
        Tap(Dialog.skipBtn.Transform);
        Assert.Equal(isComing ? "Four." : "Two.", WaitForLine());
    }

    [Fact]
    public void The_story_stays_put_behind_the_naming_and_the_next_line_has_the_name()
    {
        Play(Pair + "raw QZStartDialogEvent\nraw QZAddPotraitEvent: {\"ChaId\": 2}\nraw QZSayDialogEvent: {\"ChaId\": 2, \"dialogId\": \"Name_Otto\"}\n"
            + "name dog\nOrvia: Hello, {DOG}!");
        WaitForLine();
        Tap();
        WaitFor(() => Find<CharacterNameViewLogic>() is not null);
        // Neither a tap on the dialog nor 61 seconds of waiting may move the playback on from here
        // while the naming is open.
        float time = Playback.runningTime;
        var naming = Find<CharacterNameViewLogic>();
        // Whoever goes on tapping doesn't name him by that, and can write at once. Only a press on the dice is meant for what is there now.
        for (int i = 0; i < 10; i++)
            Confirm(0.3f);
        Input.Type("Mo");
        Frame.Tick();
        Assert.Equal(("Mo", false), (naming.NameInput.Value, IsOkThere()));
        Press(naming.RandomBtn, 0.1f);
        Assert.Equal((false, true), (naming.NameInput.Value == "Mo", IsOkThere()));
        Dialog.OnClickDialog();
        Frame.Run(61);
        Assert.Equal(time, Playback.runningTime);
        // Each turn first checks that the name before it was refused. Empty, blank and marked-up
        // names leave "Biscuit" in place, and only the last one, "Rex", closes the naming and gets
        // into the next line.
        foreach (string name in new[] { "", "  ", "<b>Rex", "Rex" })
        {
            Assert.Equal("Biscuit", Models.userDataModel.PetName);
            naming.NameInput.Value = name;
            Confirm(0.1f);
        }
        Assert.Equal("Hello, Rex!", WaitForLine());

        bool IsOkThere() => naming.ConfirmBtn.Transform.Parent.GetComponent<CanvasGroup>().BlocksRaycasts;

        void Confirm(float rest) => Press(naming.ConfirmBtn, rest);

        void Press(AniButton button, float rest)
        {
            // Pressed at the button's place on the screen and not called directly, so that a group
            // which blocks no raycasts really keeps the press from it.
            var at = Find<InterfaceRoot>().uiCamera.WorldToScreen(button.Transform.Position).AsVector2();
            Input.Press(at);
            Frame.Run(0.05);
            Input.Release(at);
            Frame.Run(rest);
        }
    }

    [Theory]
    [InlineData("photo story_hills")]
    [InlineData(Pair + "Orvia: Look.\nphoto story_hills")]
    public void A_photo_without_animation_goes_on_after_a_tap(string cues)
    {
        Play(cues);
        // The taps also end the line "Look." in the second case, as the photo comes only after it.
        GameWorld.WaitFor(() => Dialog.PhotoNode.GameObject.ActiveSelf, () => Tap());
        Frame.Run(5);
        // Five seconds change nothing: the photo holds the playback until it is tapped.
        Assert.Equal(QZStoryEngine.CutsceneState.Paused, Playback.state);
        Tap();
        AssertTownIsFreeSoon();
    }

    [Fact]
    public void A_chat_shows_dots_before_a_reply_and_Send_completes_before_it_sends()
    {
        Play("phone");
        WaitFor(() => Find<MsgStoryItemLogic>() is not null);
        var phone = Find<MsgStoryViewLogic>();
        Assert.Contains("Hazel", phone.TextHeadName.Value);
        Assert.Equal(MsgStoryType.WAIT, Find<MsgStoryItemLogic>().nowType);
        // More than three characters means that the reply is being typed, so the first press on
        // Send only completes it and the list keeps its one message. The second press makes it
        // two.
        WaitFor(() => phone.TextProSend.Value.Length > 3);
        Assert.Equal("Did you find the key?", Assert.Single(phone.msgItemList).lbLeft.Value);
        Tap(phone.BtnSend.Transform);
        Assert.EndsWith("life.", phone.TextProSend.Value);
        Assert.Single(phone.msgItemList);
        Frame.Run(0.5);
        Tap(phone.BtnSend.Transform);
        Assert.Equal(2, phone.msgItemList.Count);
        AssertTownIsFreeSoon();
    }

    [Fact]
    public void A_card_shows_its_item_and_leaves_by_itself_also_while_time_stands_still()
    {
        // The card has to go within 4 seconds although the game's clock is stopped, so its time
        // must not depend on the scale.
        Clock.Scale = 0;
        Dialog.SetNewIconView([0, (int)EItemID.Coin], StoryNewIconType.FOOD);
        Assert.NotEmpty(Find<DialogIconViewLogic>().food_name.Value);
        Frame.Run(4);
        Assert.Null(Find<DialogIconViewLogic>());
    }

    [Fact]
    public void A_chat_without_messages_closes_by_itself()
    {
        Play("phone");
        // Set after Play, which sets task 9001 itself. For this task the chat finds no messages.
        Manager.curTaskID = -1;
        AssertTownIsFreeSoon();
    }

    void AssertTownIsFreeSoon()
    {
        WaitFor(() => Ends > 0);
        AssertTownIsFree();
    }
}
