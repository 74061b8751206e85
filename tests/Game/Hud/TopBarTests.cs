/*
 * Checks the top bar as a stack of requests: each screen pushes a list of parts under its own key
 * object, and the newest request left decides what is seen. Events then hide parts, set the title,
 * feed the counters or send stars off. The constructor opens one bar that the helpers read. Seen
 * lets the slides finish before it looks, so it also moves time on for the test that calls it.
 */
using QTK;
using static TopUIInfoType;

namespace Tests;

/// <summary>What screens ask of the top bar, and how it counts.</summary>
public sealed class TopBarTests : ViewWorld
{
    readonly TopUIViewLogic bar;

    static ItemDataModel Items => ObjectManager.GetInstance().itemDataModel;

    public TopBarTests()
    {
        Content.Texts();
        bar = Manager.ShowView<TopUIViewLogic>(null, ViewManager.ViewLayer.POP, false).GetComponent<TopUIViewLogic>();
    }

    /// <summary>
    /// Each call makes a new key object. The caller needs it for PopSub, which removes that one
    /// request wherever it stands.
    /// </summary>
    static GameObject Push(params TopUIInfoType[] list)
    {
        var key = new GameObject("Screen");
        TopUIViewLogic.PushSub(new() { cKey = key, uiList = list }, false);
        return key;
    }

    static void Dispatch(UserEventType what, object data = null) => EventManager.Instance.DispatchEvent(what, data);

    /// <summary>What can be seen, from left to right.</summary>
    string Seen()
    {
        Frame.Run(0.6);
        // A part counts as seen only if it is active and its parent rests at 0, 0. A part that has
        // slid away may still be active, so the position is checked as well.
        return string.Join(' ', TopUIViewLogic.AllGroupList
            .Where(type => bar.GetSubView(type) is { GameObject.ActiveInTree: true } part && part.Transform.Parent.LocalPosition is { X: 0, Y: 0 })
            .OrderBy(type => bar.GetPosBySubView(type).Position.X));
    }

    /// <summary>Whether a finger on the middle of the menu's button would reach it.</summary>
    bool CanPressMenu()
    {
        List<Hit> hits = [];
        // Casts from the button's place on the screen, so anything that stops the button from
        // taking hits makes the result false, even while it is still drawn.
        Pointers.Raycast(Root.uiCamera.WorldToScreen(bar.MenuNode.Transform.Position).AsVector2(), hits);
        return hits.Exists(hit => hit.Object.Transform.IsWithin(bar.MenuNode.Transform));
    }

    [Fact]
    public void A_part_takes_no_press_on_its_way_out()
    {
        Push(TopUIViewLogic.AllSubList);
        Frame.Run(1);
        Assert.True(CanPressMenu());
        var shop = Push(COIN);
        // After 0.05 seconds the menu is still sliding out, and it must already refuse the press.
        Frame.Run(0.05);
        Assert.False(CanPressMenu());
        TopUIViewLogic.PopSub(shop);
        Frame.Run(1);
        Assert.True(CanPressMenu());
    }

    [Fact]
    public void The_newest_screen_decides_and_leaves_no_trace()
    {
        Assert.Equal("", Seen());
        var home = Push(TopUIViewLogic.AllSubList);
        Assert.Equal("BOOMING STAR MONEY COIN MENU", Seen());
        Assert.Equal(BarRight - 5, Right(MENU), 2);
        // The coin part ends where the menu's place begins, so the parts stand side by side
        // without a gap.
        Assert.Equal(Right(MENU) - bar.MenuNodePos.Width, Right(COIN), 2);

        var shop = Push(COIN, TITLE);
        Dispatch(UserEventType.TOP_NAME_SUB_UPDATE, "Shop");
        // The names are sorted because this step checks which parts are there, not their places.
        Assert.Equal(("COIN TITLE", "Shop"), (string.Join(' ', Seen().Split(' ').Order()), bar.textTitle.Value));
        var late = Push(STAR);
        // The shop is removed from under the newer request, so STAR stays and the shop's parts do
        // not come back.
        TopUIViewLogic.PopSub(shop);
        Assert.Equal("STAR", Seen());
        TopUIViewLogic.PopSub(late);
        // With both requests gone, the home list decides again and the title set for the shop is
        // empty.
        Assert.Equal(("BOOMING STAR MONEY COIN MENU", ""), (Seen(), bar.textTitle.Value));

        Dispatch(UserEventType.START_STORY);
        Assert.Equal("", Seen());
        Dispatch(UserEventType.END_STORY);
        Assert.Equal("BOOMING STAR MONEY COIN MENU", Seen());
        // BACK is not in the home list, so hiding it changes nothing; only COIN disappears.
        Dispatch(UserEventType.TOP_HIDE_SUB_UPDATE, new[] { COIN, BACK });
        Assert.Equal("BOOMING STAR MONEY MENU", Seen());
        // A request without a list is valid and leaves the bar empty, although the home request
        // still lies below it.
        Push(null);
        Assert.Equal("", Seen());
        TopUIViewLogic.PopSub(home);
    }

    [Fact]
    public void The_back_button_closes_only_the_uppermost_screen()
    {
        int closed = 0;
        var screen = Manager.ShowView<MessageTipViewLogic>("", ViewManager.ViewLayer.POP, false).GetComponent<BaseViewLogic>();
        // The screen's own request comes first, then the close data that names the same screen.
        TopUIViewLogic.PushSub(new() { cKey = screen.GameObject, uiList = [BACK] }, true);
        Dispatch(UserEventType.TOP_BACK_SUB_UPDATE, new TopUIViewCloseData { viewLogic = screen, callBack = () => closed++ });
        bar.onClickBack();
        var above = Push(BACK);
        // Another request now lies on top, so this press must not reach the callback below it.
        // Only the first press has counted.
        bar.onClickBack();
        TopUIViewLogic.PopSub(above);
        Assert.Equal(1, closed);
        TopUIViewLogic.PopSub(screen.GameObject);
        // The screen's request has been removed, so its callback must not be called any more.
        bar.onClickBack();
        Assert.Equal(1, closed);
    }

    [Theory]
    [InlineData(99999, "99999")]
    [InlineData(100000, "100K")]
    [InlineData(123456, "123K")]
    public void Counters_say_what_they_are_told_to(int coins, string text)
    {
        Items.ChangeItemNum((int)EItemID.Coin, coins, EItemChgReason.None, false);
        // Changing the stock with false as the last argument does not move the figure. Only the
        // ITEM_UPDATE event makes the bar read it.
        Assert.Equal("0", bar.Counters.GoldText.Value);
        Dispatch(UserEventType.ITEM_UPDATE, (int)EItemID.Coin);
        Assert.Equal(text, bar.Counters.GoldText.Value);
    }

    [Fact]
    public void Figures_count_up_to_what_is_there()
    {
        Items.ChangeItemNum((int)EItemID.Coin, 40, EItemChgReason.None, false);
        bar.PlayCoinAddedAnim(-5, 40, 1);
        Frame.Run(0.4);
        // At 0.4 of one second the figure is on its way. It ends at 40, the stock booked above, in
        // spite of the negative first argument.
        Assert.InRange(int.Parse(bar.Counters.GoldText.Value), 5, 39);
        Frame.Run(0.7);
        Assert.Equal("40", bar.Counters.GoldText.Value);
        Dispatch(UserEventType.UPDATE_ENERGY_COUNTDOWN, 75);
        // The countdown is given in seconds: 75 is one minute and 15 seconds.
        Assert.Equal("01:15", bar.Counters.EntertainCountDownText.Value);
    }

    [Fact]
    public void Stars_leave_one_after_another()
    {
        Push(STAR);
        Frame.Run(0.6);
        var landed = new List<bool>();
        Dispatch(UserEventType.TOPUI_STAR_FLY, new StarFlyData { StarNum = 3, OnCompleteCallback = landed.Add });
        // Without an end position and a star image nothing is launched. The next request has both.
        Assert.Empty(bar.Stars.starlist);
        Dispatch(UserEventType.TOPUI_STAR_FLY, new StarFlyData
        {
            StarNum = 3, EndPos = new(1, 1, 0), OnCompleteCallback = landed.Add, effect_task_star_tuowei_1 = UserUGUILoader.loadImage(),
        });
        Frame.Run(0.75);
        // The first star has landed after 0.75 seconds. The callback gets false for each star but
        // the last, which brings true.
        Assert.Equal([false], landed);
        Frame.Run(0.5);
        Assert.Equal([false, false, true], landed);
        // The bar's own icon must be back in its place once the flying stars are gone.
        Assert.Equal(new(-32, 0, 0), bar.StarNode.Transform.Find("StarIcon").LocalPosition);
        Assert.DoesNotContain(bar.Stars.starlist, star => star.Exists());
    }

    /// <summary>
    /// Takes the point half the bar's width to the right of its middle and turns it into world
    /// space. The factor 100 brings world units to the units of Width, so that it can be compared
    /// with Right.
    /// </summary>
    float BarRight => bar.BasePos.ToWorld(new(bar.BasePos.Width / 2, 0, 0)).X * 100;
    /// <summary>
    /// The position is taken as the middle of the part, so half the width is added. The var pattern
    /// only names the value and matches whatever comes, so the 0 is not reached.
    /// </summary>
    float Right(TopUIInfoType type) => bar.GetPosBySubView(type) is var place ? (place.Position.X * 100) + place.Width / 2 : 0;
}
