/*
 * Turns the share of the way into a cut position and shows the text up to there, writing to the
 * target only when the cut has moved.
 */
namespace Engine;

/// <summary>Writes a text letter by letter, evenly. Mark-up is never cut in two.</summary>
sealed class TypeTween(Text target, string text, double seconds) : Tween(seconds)
{
    int shown = -1;

    protected override void Begin() => shown = -1;

    protected override void Show(float share, int run)
    {
        int end = (int)MathF.Round(Math.Clamp(share, 0, 1) * text.Length);
        // In "a<b>c" a cut at 2 falls inside the tag from 1 to 3, so it moves on to 4 and "a<b>"
        // is shown.
        int tag = end > 0 ? text.LastIndexOf('<', end - 1) : -1;
        if (tag >= 0 && text.IndexOf('>', tag) is var close && close >= end)
            end = close + 1;
        if (end == shown)
            return;
        shown = end;
        target.Value = text[..end];
    }

    protected override float Eased(float share) => Curve is null && Ease == Ease.Unset ? share : base.Eased(share);
}
