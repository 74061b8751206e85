namespace Phone;

/// <summary>Plays a film and counts its seconds down. Who leaves before the end gets nothing.</summary>
public sealed class VideoSheet : PictureSheet
{
    public const float Seconds = 5;
    /// <summary>The tick is seen before the sheet goes.</summary>
    const float Afterglow = 0.5f;

    static readonly string[] counts = ["0", "1", "2", "3", "4", "5"];

    public Shape Ring;
    public Text Count;
    /// <summary>What is shown until the end, and what after it.</summary>
    public List<GameObject> Running, Earned;

    float played;

    bool IsOver => played >= Seconds;

    /// <summary>Once the count is down, leaving costs nothing.</summary>
    public override void Decline() => Close(IsOver);

    protected override void OnFrame()
    {
        if (IsAnswered)
            return;
        played += Clock.UnscaledDelta;
        float left = Math.Max(0, Seconds - played);
        Ring.Amount = left / Seconds;
        Count.Value = counts[(int)MathF.Ceiling(left)];
        foreach (var part in Running)
            part.SetActive(!IsOver);
        foreach (var part in Earned)
            part.SetActive(IsOver);
        if (played >= Seconds + Afterglow)
            Confirm();
    }
}
