public class PushNoticeViewData
{
    public int state;
    /// <summary>It has popped up by itself.</summary>
    public bool isAutoPop;
}
