namespace Look;

/// <summary>Does what a guide's finger shows, and knows nothing else.</summary>
public static class GuideFollower
{
    const int TapTicks = 4, HoldTicks = 70;

    /// <summary>The stage pixels that the finger goes over: one for a tap. Null while it shows nothing that would be taken.</summary>
    public static List<Vector2> Shown()
    {
        var guides = GuideManager.Instance;
        if (!guides.IsPlayGuide() || QTK.ViewManager.Instance.touchMaskActive)
            return null;
        if (guides.FingerView.FingerObj is [var finger, ..] && finger.FingerObject.GetComponent<CanvasGroup>().Alpha >= 1)
            return finger.IsSwipe ? finger.mPathGoList.ConvertAll(Nodes.Middle) : [Tip(finger.FingerObject.Transform)];
        return guides.DialogueView.ChaDialog is [{ Dialog.EffectJiantouWu: { LocalScale.X: >= 1 } hand }] && guides.GotitClickAny ? [Tip(hand)] : null;
    }

    /// <param name="tick">Lets the game go on for a tick.</param>
    public static void Follow(Action tick)
    {
        var way = Shown();
        // An arrow on a slot of the town asks to hold it.
        bool holds = GuideManager.Instance.FingerView.FingerObj is [{ ObjectData.IsSlot: true }, ..];
        Input.Press(way[0]);
        foreach (var place in way)
        {
            Input.MoveTo(place);
            for (int i = 0; i < (holds ? HoldTicks : TapTicks); i++)
                tick();
        }
        Input.Release(way[^1]);
        for (int i = 0; i < TapTicks; i++)
            tick();
    }

    static Vector2 Tip(Transform pointer) => pointer.GameObject.GetComponentInParent<Canvas>().RootCanvas.Camera.WorldToScreen(pointer.Position).AsVector2();
}
