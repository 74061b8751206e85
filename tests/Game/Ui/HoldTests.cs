/*
 * Checks that touches, the back key and the top bar stay blocked as long as anyone still holds
 * them. Way gives each kind of block the same four operations: hold by an owner, release by that
 * owner, the older switch without an owner, and a question whether it is held. One theory runs the
 * same sequence over them, and a last test looks at the holders' list itself.
 */
using QTK;

namespace Tests;

/// <summary>Who keeps touches away does so until it lets go or is gone, whatever others do meanwhile.</summary>
public sealed class HoldTests : ViewWorld
{
    static TopUIViewLogic Bar => GameObject.FindComponent<TopUIViewLogic>();

    public HoldTests()
    {
        Content.Texts();
        Manager.ShowView<TopUIViewLogic>(null, ViewManager.ViewLayer.POP, false);
        // Read only to bring the instance to life, so that the "town" case has someone to hear its
        // event.
        _ = PolygonTouchMrg.Instance;
    }

    [Theory]
    [InlineData("mask")]
    [InlineData("back key")]
    [InlineData("pointers")]
    [InlineData("town")]
    [InlineData("top bar")]
    public void Nobody_frees_what_another_holds(string what)
    {
        var (hold, release, anonymous, isHeld) = Way(what);
        var thing = new GameObject("Holder");
        Assert.False(isHeld());
        hold(this);
        // The nameless switch counts as a holder of its own: off does not free the owner's hold,
        // and the owner's release does not free the switch. The last holder is destroyed without a
        // release, which must free it too.
        anonymous(true);
        anonymous(false);
        Assert.True(isHeld());
        anonymous(true);
        release(this);
        Assert.True(isHeld());
        hold(thing);
        anonymous(false);
        Assert.True(isHeld());
        EngineObject.Destroy(thing);
        Frame.Run(0.1);
        Assert.False(isHeld());
    }

    /// <summary>A level's screen that is kept keeps all that was in it.</summary>
    [Fact]
    public void Who_is_gone_is_forgotten_by_the_next_hold_even_if_nobody_asks()
    {
        var holds = new Holds();
        for (int i = 0; i < 3; i++)
        {
            var level = new GameObject("Level");
            holds.Hold(level);
            EngineObject.DestroyNow(level);
        }
        // The one left is the last level, destroyed as well; each Hold clears out the dead before
        // it, and no Hold followed.
        Assert.Single(holds.Holders);
    }

    /// <summary>
    /// The back key and the pointers have switches that mean "allowed", so the value is turned
    /// round for them. "pointers" and "town" share one hold but differ in the switch and in the
    /// question.
    /// </summary>
    static (Action<object> Hold, Action<object> Release, Action<bool> Anonymous, Func<bool> IsHeld) Way(string what) => what switch
    {
        "mask" => (holder => Manager.HoldTouchMask(holder), Manager.ReleaseTouchMask, Manager.SetTouchMaskVisible, Manager.GetTouchMaskVisible),
        "back key" => (Manager.HoldBackKey, Manager.ReleaseBackKey, holds => Manager.SetBackPressedActive(!holds), () => !Manager.backPressedActive),
        "pointers" => (Manager.HoldInput, Manager.ReleaseInput, holds => ComponentUtil.EnbaleEventSystem(!holds), () => !Pointers.Enabled),
        "town" => (Manager.HoldInput, Manager.ReleaseInput,
            holds => EventManager.Instance.DispatchEvent(UserEventType.POLYGONTOUCH_IGNORE_CLICK, holds), () => PolygonTouchMrg.Instance.IsIgnoringClicks),
        _ => (TopUIViewLogic.HoldLock, TopUIViewLogic.ReleaseLock, holds => Bar.mLockUI = holds, () => Bar.mLockUI),
    };
}
