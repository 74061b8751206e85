using System.Numerics;

namespace Engine;

/// <summary>Which side follows: the height, the width, or both, to lie within the parent or to cover it.</summary>
public enum AspectMode { None, WidthControlsHeight, HeightControlsWidth, FitInParent, CoverParent }

/// <summary>Keeps width and height in a fixed proportion.</summary>
public sealed class AspectFitter : LayoutPart
{
    public AspectMode Mode;
    /// <summary>Width for a height of 1.</summary>
    public float Ratio = 1;

    internal override void Arrange(int axis)
    {
        var rect = RectTransform;
        if (axis == 0 || Ratio <= 0)
            return;
        switch (Mode)
        {
            case AspectMode.WidthControlsHeight:
                rect.SetSize(1, rect.Width / Ratio);
                break;
            case AspectMode.HeightControlsWidth:
                rect.SetSize(0, rect.Height * Ratio);
                break;
            case AspectMode.FitInParent or AspectMode.CoverParent when rect.Parent is RectTransform parent:
                bool isWide = parent.Width > parent.Height * Ratio;
                var size = isWide == (Mode == AspectMode.FitInParent) ? new Vector2(parent.Height * Ratio, parent.Height)
                    : new(parent.Width, parent.Width / Ratio);
                (rect.AnchorMin, rect.AnchorMax) = (new(0.5f), new(0.5f));
                rect.SizeDelta = size;
                rect.AnchoredPosition = (rect.Pivot - new Vector2(0.5f)) * size;
                break;
        }
    }

    internal override void Note(ref LayoutState state)
    {
        state.Add((int)Mode);
        state.Add(Ratio);
        state.Add(RectTransform.Size);
        state.Add((RectTransform.Parent as RectTransform)?.Size ?? default);
    }
}
