using QTK;

/// <summary>The game's toast: what is missing, what is not open yet, what has been copied.</summary>
[PrefabPath("TipView")]
public sealed class TipViewLogic : ToastViewLogic
{
    const float WidestText = 450;
    const float Margin = 40;

    public Graphic TipBg;
    public Text TipLb;

    /// <summary>Shows a message over everything but alerts.</summary>
    public static void Show(string text, float duration = 2)
        => ViewManager.Instance.ShowView<TipViewLogic>(new TipViewData { text = text, duration = duration }, ViewManager.ViewLayer.POP, false);

    public override void OnEnter()
    {
        base.OnEnter();
        updateView();
        flyAnimation();
    }

    public void updateView()
    {
        if (Data.text is null)
            return;
        TipLb.Value = Data.text;
        _autoAdjustTextSize();
    }

    public void flyAnimation() => Fly(TipBg.Transform);

    /// <summary>A long message gets a larger plate, and goes on in further lines.</summary>
    public void _autoAdjustTextSize()
    {
        float width = TipLb.PreferredWidth;
        if (width <= TipBg.RectTransform.Width - Margin)
            return;
        width = MathF.Min(width, WidestText);
        var size = new Vector2(width, TipLb.Measure(TipLb.Value, width).Y);
        TipLb.RectTransform.SetSize(size);
        TipBg.RectTransform.SetSize(size + new Vector2(Margin + 20, Margin));
    }
}
