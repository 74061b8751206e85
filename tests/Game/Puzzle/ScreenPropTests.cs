/*
 * Taps the prop buttons of a level and compares the open cells, the props and the coins before and
 * after. The constructor empties the stock and starts the level, so that a test owns just what it
 * gives itself. A letter counts as filled at once but shows later, which is why Open is read right
 * after a tap and Hidden again after some time has run. The rocket takes one step more: its button
 * or event opens a dialog, and a tap on a cell there spends it.
 */
using QTK;
using Level = CustomEvent.EventTypeVal;

namespace Tests;

/// <summary>The props: what they do and what they cost.</summary>
public sealed class ScreenPropTests : ScreenWorld
{
    /// <summary>
    /// The property pattern doesn't match null either, so places of the grid without a cell are in
    /// neither Open nor Hidden.
    /// </summary>
    static int Open => GuideManager.Instance.mGameViewLogic.nowPlane.GridObject.Count(cell => cell is { IsFill: false });
    /// <summary>Letters that were found and can't be seen yet.</summary>
    static int Hidden => GuideManager.Instance.mGameViewLogic.nowPlane.GridObject.Count(cell => cell is { IsFill: true }
        && !cell.letterImg.GameObject.ActiveSelf);

    public ScreenPropTests()
    {
        foreach (var prop in (EItemID[])[EItemID.Coin, EItemID.Hint, EItemID.Lightning, EItemID.Finger, EItemID.Combo])
            Give(prop, 0);
        Play(12);
    }

    [Fact]
    public void A_prop_is_taken_before_coins_and_without_either_the_shop_opens()
    {
        Give(EItemID.Hint, 1);
        Give(EItemID.Coin, 100);
        int open = Open;
        Assert.Equal((GameButtonStatus.GBS_COUNT, "1"), (Props.Tishi.status, Props.Tishi.CountLb.Value));
        Tap(Props.Tishi);
        Assert.Equal((open - 1, 0, 100), (Open, Count(EItemID.Hint), Count(EItemID.Coin)));
        // The cell is filled by the tap itself, while its letter image stays inactive until the
        // effect has arrived.
        Assert.Equal(1, Hidden);
        Assert.Equal((GameButtonStatus.GBS_COIN, "80"), (Props.Tishi.status, Props.Tishi.PriceTag.Value));
        // Too soon.
        Tap(Props.Tishi);
        Assert.Equal(open - 1, Open);
        Frame.Run(0.6);
        Assert.Equal(0, Hidden);
        // The only hint is used up, so this one costs coins: 100 - 80 = 20.
        Tap(Props.Tishi);
        Assert.Equal((open - 2, 20), (Open, Count(EItemID.Coin)));
        Frame.Run(0.6);
        // 20 coins don't pay the price of 80: cells and coins stay as they are, and the shop comes
        // instead.
        Tap(Props.Tishi);
        Assert.Equal((open - 2, 20), (Open, Count(EItemID.Coin)));
        Assert.NotNull(GameObject.FindComponent<ShopViewLogic>());
    }

    [Fact]
    public void Lightning_uncovers_five_letters_one_after_another()
    {
        Give(EItemID.Lightning, 1);
        int open = Open;
        Tap(Props.Shandian);
        // All five cells are filled and the prop is gone within the tap; only the images need the
        // time that follows.
        Assert.Equal((open - 5, 0), (Open, Count(EItemID.Lightning)));
        Frame.Run(1.5);
        Assert.Equal(0, Hidden);
    }

    [Fact]
    public void The_rocket_is_paid_for_when_a_cell_is_picked()
    {
        Give(EItemID.Coin, 180);
        Give(EItemID.Finger, 1);
        Pick(0, true);
        Assert.Equal((0, 180), (Count(EItemID.Finger), Count(EItemID.Coin)));
        // The single rocket went with the first pick, so the second costs 100 coins: 180 - 100 =
        // 80.
        Pick(1, true);
        Assert.Equal(80, Count(EItemID.Coin));
        // Not enough for another one: the button doesn't even ask.
        Tap(Props.Shouzhi);
        Assert.Null(GameObject.FindComponent<FingerHintViewLogic>());
    }

    [Fact]
    public void Whoever_changes_his_mind_about_the_rocket_keeps_it()
    {
        Give(EItemID.Finger, 1);
        Tap(Props.Shouzhi);
        var view = GameObject.FindComponent<FingerHintViewLogic>();
        Assert.True(Screen.DisableDraw);
        Tap(view.CloseBtn);
        Frame.Tick();
        // Closing the dialog without a pick spends nothing, lets the wheel draw again and leaves
        // the button visible.
        Assert.Equal((1, false, true), (Count(EItemID.Finger), Screen.DisableDraw, Props.Shouzhi.GameObject.ActiveSelf));
    }

    /// <summary>What has been paid for isn't lost by the back key: neither a rocket on its way, nor one that a video has paid.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_paid_rocket_lands(bool isPaidByVideo)
    {
        Give(EItemID.Finger, 1);
        EventManager.Instance.DispatchEvent(Level.ON_CLICK_FINGER, isPaidByVideo);
        var view = GameObject.FindComponent<FingerHintViewLogic>();
        Frame.Run(0.6);
        // Only the rocket paid by video gets a back key before a cell is picked; the dialog has to
        // survive it, or the tap below would find no box.
        if (isPaidByVideo)
            ViewManager.Instance.OnBackPressed();
        var target = view.Data.letters[2];
        Tap(view.letterBoxes[2]);
        Frame.Run(0.3);
        // Here the rocket is already on its way, and the back key must not stop it in either case.
        ViewManager.Instance.OnBackPressed();
        Frame.Run(1);
        // The video has paid in place of the prop, so the one that was given is still there;
        // otherwise it is spent.
        Assert.Equal((true, false, isPaidByVideo ? 1 : 0), (target.letterImg.GameObject.ActiveSelf, view.Exists(), Count(EItemID.Finger)));
    }

    /// <summary>
    /// Picks one cell by way of the button and the dialog. The waits let an earlier dialog go, the
    /// new one open and the rocket land, so calls can follow each other directly.
    /// </summary>
    static void Pick(int cell, bool uncovers)
    {
        Frame.Run(0.4);
        Tap(Props.Shouzhi);
        var view = GameObject.FindComponent<FingerHintViewLogic>();
        Frame.Run(0.6);
        // Data.letters and letterBoxes share their index. The cell is fetched before the tap,
        // since the dialog is gone by the time it is checked.
        var target = view.Data.letters[cell];
        Tap(view.letterBoxes[cell]);
        Frame.Run(1.2);
        Assert.Equal(uncovers, target.letterImg.GameObject.ActiveSelf);
        Assert.False(view.Exists());
    }

    /// <summary>
    /// 356400 is 99 * 3600, the limit from which only hours are shown. Just below it, 98h 59min 59s
    /// loses its seconds, and 7205 = 2 * 3600 + 5 leaves out its zero minutes. Exactly 3600 and
    /// exactly 60 still use the smaller unit.
    /// </summary>
    [Theory]
    [InlineData(360000, "100h")]
    [InlineData(356400, "99h")]
    [InlineData(356399, "98h59min")]
    [InlineData(7205, "2h5s")]
    [InlineData(3600, "60m0s")]
    [InlineData(61, "1m1s")]
    [InlineData(60, "60s")]
    public void Time_that_is_left(long seconds, string text) => Assert.Equal(text, TimeLimitPropItem.TextOf(seconds, 356400));

    /// <summary>A prop for a day shows how long it lasts, is used up first, and goes when its time is over.</summary>
    [Fact]
    public void Props_that_run_out_are_counted_down()
    {
        Give(EItemID.Hint, 1);
        // Item 2102 is the hint that runs out; the button adds it to the lasting one and shows 2.
        Items.ChangeItemNum(2102, 1);
        EventManager.Instance.DispatchEvent(Level.RefreshTimeLimitedProps, (int)EItemID.Hint);
        Assert.Equal((true, "2"), (Props.Tishi.TimePropItem.GameObject.ActiveSelf, Props.Tishi.CountLb.Value));
        // The clock on the wall may tick meanwhile.
        Assert.Matches("^(24h0s|23h59min)$", Props.Tishi.TimePropItem.TimeLab.Value);
        // Moves the clock to 30 seconds before the end, where the button begins to shake.
        TimeManager.adjustTime = 24 * 3600 - 30;
        Frame.Tick();
        Assert.Matches("^(30|29|28)s$", Props.Tishi.TimePropItem.TimeLab.Value);
        Assert.True(Props.Tishi.GetComponent<Animation>().IsPlaying);
        // One second past the day the timed hint no longer counts, and the lasting one remains.
        TimeManager.adjustTime = 24 * 3600 + 1;
        Frame.Tick();
        Assert.Equal((false, "1"), (Props.Tishi.TimePropItem.GameObject.ActiveSelf, Props.Tishi.CountLb.Value));
        // The button shook, and comes to rest upright.
        Frame.Run(1.1);
        Assert.Equal((false, 0), (Props.Tishi.GetComponent<Animation>().IsPlaying, Props.Tishi.BtnIcon.Transform.LocalEulerAngles.Z));
    }
}
