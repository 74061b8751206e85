/*
 * Draws the caret and the marked stretch over the Text on the same object. Show stores both ends
 * and the time, and Paint turns the ends into rectangles with PlaceOf, counted from the area's
 * left edge.
 */
namespace Engine;

/// <summary>The blinking line and the marked stretch on a text that is being written.</summary>
sealed class TextCaret : Graphic
{
    const float Width = 3;
    const double Blink = 0.55;

    static readonly Color marked = new(1, 0.66f, 0.16f, 0.45f);

    int caret;
    int anchor;
    double since;

    internal void Show(bool visible, int caretAt, int anchorAt)
    {
        (Enabled, RaycastTarget) = (visible, false);
        (caret, anchor, since) = (caretAt, anchorAt, Clock.UnscaledTime);
    }

    /// <summary>Where a caret before a character stands in the text's own space.</summary>
    internal static float PlaceOf(Text text, int index)
    {
        int count = text.CharacterCount;
        // With no character to measure, the alignment's column decides: remainder 0, 1 or 2 gives
        // the left edge, the middle or the right edge.
        if (count == 0)
            return text.RectTransform.Rect.XMin + text.RectTransform.Width * ((int)text.Align % 3) / 2;
        return index < count ? text.CharacterRect(index).XMin : text.CharacterRect(count - 1).XMax;
    }

    protected internal override void Paint(Painter painter)
    {
        if (GetComponent<Text>() is not { } text)
            return;
        var area = RectTransform.Rect;
        float height = text.FontSize * 1.25f;
        float top = (area.Height - height) * ((int)text.Align / 3) / 2;
        float at = PlaceOf(text, caret) - area.XMin;
        if (anchor != caret)
        {
            float from = PlaceOf(text, anchor) - area.XMin;
            painter.Rect(MathF.Min(from, at), top, MathF.Abs(at - from), height, marked, 4);
        }
        // Seen for the first 0.55 of every 1.1 seconds. Show resets the start, so a caret that has
        // just moved begins visible.
        if ((Clock.UnscaledTime - since) % (2 * Blink) < Blink)
            painter.Rect(at - Width / 2, top, Width, height, text.Color, Width / 2);
    }
}
