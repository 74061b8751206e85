using QTK;

/// <summary>Small things that many screens do.</summary>
public static class ViewExtension
{
    /// <summary>Keeps touches away until the answer is called, or the view closes.</summary>
    public static Action HoldTouches(this BaseViewLogic view)
    {
        object hold = new();
        ViewManager.Instance.HoldTouchMask(hold, view);
        view.Closing += Release;
        return Release;

        void Release()
        {
            if (hold is null)
                return;
            view.Closing -= Release;
            ViewManager.Instance.ReleaseTouchMask(hold);
            hold = null;
        }
    }

    /// <summary>Keeps touches away for a while, then goes on unless the view has closed.</summary>
    public static void HoldTouchesFor(this BaseViewLogic view, double seconds, Action then = null)
        => Tween.After(seconds, view.HoldTouches() + then).SetTarget(view);

    /// <summary>Keeps touches away until the movement ends, however it ends.</summary>
    public static T HoldTouches<T>(this T movement) where T : Tween
    {
        ViewManager.Instance.HoldTouchMask(movement);
        return movement.OnEnd(() => ViewManager.Instance.ReleaseTouchMask(movement));
    }

    /// <summary>Shows a picture in its own size.</summary>
    public static void ShowSprite(this Image image, BaseViewLogic owner, string name)
    {
        image.Sprite = owner.Load<Sprite>(name);
        image.SetNativeSize();
    }
}
