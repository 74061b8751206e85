/*
 * Shows toasts and message boxes through the view manager and checks their size, their fading and
 * their closing. Toasts are timed by the duration in TipViewData and remove themselves, while a
 * message box stays until onClickBtnClose is called. Show opens a new view each time, so several
 * can stand at once and be compared.
 */
using QTK;

namespace Tests;

/// <summary>Toasts: how large they are, and how long they stay.</summary>
public sealed class TipTests : ViewWorld
{
    static T Show<T>(object data) where T : BaseViewLogic => Manager.ShowView<T>(data, ViewManager.ViewLayer.POP, false).GetComponent<T>();

    [Fact]
    public void A_toast_fits_its_message()
    {
        var plain = Show<TipViewLogic>(null);
        // Without data the toast falls back to three seconds and to the size that short messages
        // share.
        Assert.Equal((3, new(380, 64)), (plain.Data.duration, plain.TipBg.RectTransform.Size));
        Assert.Equal(plain.TipBg.RectTransform.Size, Show<TipViewLogic>(new TipViewData { text = "No coins" }).TipBg.RectTransform.Size);

        var tall = Show<TipViewLogic>(new TipViewData { text = "There is no video at the moment. Please try again a little later, or tomorrow." });
        var text = tall.TipLb.RectTransform.Size;
        Assert.Equal(450, text.X);
        Assert.True(text.Y > 60);
        // The text stops at 450 wide and grows downwards, and the background adds 60 and 40 to it,
        // so here it is 510 wide.
        Assert.Equal(text + new Vector2(60, 40), tall.TipBg.RectTransform.Size);
    }

    [Fact]
    public void Toasts_rise_fade_and_go_by_themselves()
    {
        TipViewLogic seen = null;
        bool wasThere = false;
        // The callback reads seen only when it runs, so wasThere becomes true only if the toast
        // still exists at that moment.
        seen = Show<TipViewLogic>(new TipViewData { text = "Hello", duration = 2, endCallback = () => wasThere = seen.Exists() });
        var place = seen.TipBg.Transform.Position;
        var special = Show<TipSpecialViewLogic>(new TipViewData { text = "Level 5", duration = 1 });
        Assert.Equal("Level 5", special.content.Value);

        Frame.Run(1.1);
        Assert.False(special.Exists());
        // At 1.1 of 2 seconds the toast is partly faded. The one-second toast beside it has
        // already gone.
        Assert.InRange(seen.TipBg.GetComponent<CanvasGroup>().Alpha, 0.1f, 0.9f);
        Frame.Run(0.82);
        Assert.Equal(0, seen.TipBg.GetComponent<CanvasGroup>().Alpha, 2);
        // At 1.92 seconds it is invisible and has risen by 0.6 to 0.7, but it is removed only
        // after the full 2 seconds.
        Assert.InRange(seen.TipBg.Transform.Position.Y, place.Y + 0.6f, place.Y + 0.7f);
        Frame.Run(0.15);
        Assert.True(wasThere);
        Assert.False(seen.Exists());
    }

    [Fact]
    public void A_message_stays_until_it_is_closed()
    {
        int closed = 0;
        Assert.Equal("Hi", Show<MessageTipViewLogic>("Hi").tip.Value);
        var box = Show<MessageTipViewLogic>(new MessageTipData { text = "Bye", action = () => closed++ });
        Frame.Run(5);
        Assert.Equal("Bye", box.tip.Value);
        box.onClickBtnClose();
        // A box without an action must close too, and closed stays at 1 because only the box
        // before it had one.
        Show<MessageTipViewLogic>(new MessageTipData()).onClickBtnClose();
        Assert.Equal((1, false), (closed, box.Exists()));
    }
}
