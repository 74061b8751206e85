/// <summary>A recycled grid that goes sideways.</summary>
public sealed class ScrollViewHorizontal : ScrollViewBase
{
    protected override int Axis => 0;

    /// <summary>Shows or hides the items at the end until so many are seen.</summary>
    public void ShowItem(int maxCount)
    {
        for (int i = maxChildCount; i < Math.Min(maxCount, content.ChildCount); i++)
            content.GetChild(i).SetSelfActive(true);
        for (int i = content.ChildCount - 1; i >= maxCount && maxCount < maxChildCount; i--)
            content.GetChild(i).SetSelfActive(false);
    }
}
