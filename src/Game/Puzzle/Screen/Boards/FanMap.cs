using QTK;

/// <summary>The boards of a level that turn like a fan, as blades on a disc: the solved ones, the one being played, and those to come.</summary>
public sealed class FanMap : Component
{
    static readonly Color currentColor = Color.Parse("#FFEB04");

    /// <summary>Turns with its blades; the one on top is being played.</summary>
    public Image BgImage;
    public List<Image> FanList = [];
    public List<Shape> FanOutlines = [];
    public Color m_normalColor = Color.Parse("#B9B9B9");
    public Color m_finishColor = Color.Parse("#32B4E6");

    [NotCopied] public float m_fanAngle, m_fanAmount;

    public void ResetFans(int fansCount)
    {
        (m_fanAngle, m_fanAmount) = (360f / fansCount, 1f / fansCount);
        for (int i = 0; i < FanList.Count; i++)
        {
            var blade = FanList[i];
            blade.SetSelfActive(i < fansCount);
            (blade.FillAmount, blade.Color, FanOutlines[i].Amount) = (m_fanAmount, m_normalColor, m_fanAmount);
            FanOutlines[i].Hide();
            blade.Transform.LocalEulerAngles = new(0, 0, m_fanAngle * (i + 1.5f));
        }
    }

    /// <summary>Of a level that was left: all blades before this one are solved.</summary>
    public void SetTargetFan(int index)
    {
        for (int i = 0; i <= index; i++)
            Light(i, i == index ? currentColor : m_finishColor);
    }

    public void FinishOneFanTile()
    {
        int current = FanList.FindIndex(static blade => blade.Color == currentColor);
        if (current >= 0)
            Light(current, m_finishColor);
    }

    public void ShowOneFanTile(int index)
    {
        if (index >= 0 && index < FanList.Count)
            Light(index, currentColor);
        else
            Log.E("ShowOneFanTile Error!" + index);
    }

    /// <summary>Turns on by a blade at once, and shows this one as solved.</summary>
    public void SetCurFan(int fanIndex)
    {
        if (fanIndex < 0 || fanIndex >= FanList.Count)
        {
            Log.E("SetCurFan  Error fanIndex:" + fanIndex);
            return;
        }
        BgImage.Transform.LocalEulerAngles += new Vector3(0, 0, m_fanAngle);
        FanList[fanIndex].Transform.SetAsLastSibling();
        Light(fanIndex, m_finishColor);
    }

    public void Turn(float degrees, float seconds) => BgImage.Transform.SpinTo(BgImage.Transform.LocalEulerAngles.Z + degrees, seconds);

    void Light(int index, Color color)
    {
        FanList[index].Color = color;
        FanOutlines[index].Show();
    }
}
