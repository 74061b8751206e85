using QTK;

/// <summary>For dialogs that come in by a clip of their own.</summary>
public static class OfferEntrance
{
    /// <summary>Takes no touches until the view's "_begin_ani" is over, and then plays its "_idle_ani".</summary>
    public static void PlayEntrance(this BaseViewLogic view, Animation anim, string name, Action onComplete)
    {
        string entrance = name + "_begin_ani";
        view.PlayClip(anim, entrance);
        view.HoldTouchesFor(anim.Has(entrance) ? anim[entrance].Length : 0, () =>
        {
            // It may be on its way out already.
            if (!anim.IsPlayingClip(name + "_over_ani"))
                view.PlayClip(anim, name + "_idle_ani");
            onComplete?.Invoke();
        });
    }
}
