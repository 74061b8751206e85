namespace Engine;

/// <summary>Whether a size is left alone or follows the content.</summary>
public enum Fit { Free, Min, Preferred }

/// <summary>Gives an object the size that its content asks for.</summary>
public sealed class SizeFitter : LayoutPart
{
    public Fit Horizontal;
    public Fit Vertical;

    internal override void Arrange(int axis)
    {
        var fit = axis == 0 ? Horizontal : Vertical;
        if (fit == Fit.Free)
            return;
        var (min, preferred, _) = Layout.Wishes(RectTransform, axis);
        RectTransform.SetSize(axis, fit == Fit.Min ? min : preferred);
    }

    internal override void Note(ref LayoutState state)
    {
        state.Add((int)Horizontal * 4 + (int)Vertical);
        state.Add(RectTransform.Size);
        Layout.NoteWishes(RectTransform, ref state);
    }
}
