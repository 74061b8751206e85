/// <summary>When a screen last popped up.</summary>
public class MainPopVo : QTK.BaseVO
{
    /// <summary>In milliseconds.</summary>
    public long time;
    public int level;
}
