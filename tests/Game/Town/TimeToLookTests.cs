/*
 * Checks the pause in which a new costume, or a newly entered town, can be looked at before other
 * things open. The tests start a reveal or a journey, register callbacks with TimeToLook.Then or
 * ask for a home turn, and compare the moments at which these come with TimeToLook.Seconds.
 */
using QTK;

namespace Tests;

/// <summary>What a player has built or won is seen before anything else comes.</summary>
public sealed class TimeToLookTests : TownWorld
{
    static double Seconds => Clock.Time;

    [Fact]
    public void What_was_chosen_stands_there_whole_and_alone_before_anything_else_opens()
    {
        Dress(Table, 1);
        StoreBuild(Kennel, 600);
        Slots.InitSlotBySlotID(null, Kennel);
        var plate = Slots.GetSlotTransformBySlotID(Kennel).Find(TownSlotManager.CosplayBuildInfo).GetComponent<CanvasGroup>();
        var people = QZStoryManager.Instance.Character.GetComponent<CanvasGroup>();
        LookAt(Slots.GetSlotFocusPos(Table));
        var choice = new CosplayChoseViewData { slotId = Table, selectCosplayIndex = 1 };
        ViewManager.Instance.ShowView<CosplayChoseViewLogic>(choice, ViewManager.ViewLayer.NORMAL, false);
        Frame.Run(1.6);
        // People and the build plate on the kennel are hidden while the picker is open.
        Assert.Equal((0, 0), (people.Alpha, plate.Alpha));

        Find<CosplayChoseViewLogic>().OnClickOk();
        // Zero stands for "not yet" in all three times.
        double whole = 0, told = 0, opened = 0;
        TimeToLook.Then(() => told = Seconds);
        MainPopManager.Instance.Turns.Ask(HomeTurn.PopUps, () => opened = Seconds);
        WaitFor(() =>
        {
            if (whole == 0 && On(Table) == "slot_openar_table_1")
                whole = Seconds;
            // Checked on each pass of the wait: people stay hidden until the pause has been
            // reported over.
            Assert.True(told > 0 || people.Alpha == 0);
            return opened > 0;
        });
        // The pause counts from the moment the chosen look stands there, not from the press.
        Assert.InRange(told - whole, TimeToLook.Seconds - 0.1, TimeToLook.Seconds + 0.2);
        Assert.True(opened >= told - 0.1);
        Frame.Run(0.5);
        Assert.Equal((1, 1), (people.Alpha, plate.Alpha));
    }

    [Fact]
    public void Whoever_waits_is_called_also_when_the_town_goes_in_the_middle_of_a_reveal()
    {
        LookAt(Slots.GetSlotFocusPos(Table));
        Slots.CreaetCmdAnimAndSaveCosplay(Table, 1, true);
        Slots.PlaySlotAllCmd(Table, null);
        int calls = 0;
        TimeToLook.Then(() => calls++);
        // No frame has run since the commands began, so the town goes while the reveal is
        // unfinished. The waiting callback must still come, and just once.
        Town.OpenTownMapByTownID(2, null, SwitchMapSource.OnClick);
        Frame.Run(5);
        Assert.Equal((1, true), (calls, TimeToLook.IsOver));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_other_town_is_looked_at_when_the_clouds_or_its_picture_story_have_gone(bool isFirstVisit)
    {
        Store.Set(TownModel.FIRST_ENTER_R2_MAP, isFirstVisit ? "" : "1");
        GoTo(TownModel.Coast);
        if (isFirstVisit)
        {
            // A full pause goes by while the picture story plays. It must not count, so the time
            // to look isn't over once the story has been skipped.
            Frame.Run(TimeToLook.Seconds);
            Find<LoginVideoLogic>().OnClickSkipBtn();
            WaitFor(() => Find<LoginVideoLogic>() is null);
        }
        Assert.False(TimeToLook.IsOver);
        Frame.Run(TimeToLook.Seconds);
        Assert.True(TimeToLook.IsOver);
    }
}
