using QTK;

/// <summary>A gift for players short of coins.</summary>
[StandIn]
public class SpecialGiftModel : BaseModel
{
    /// <summary>The ice gift is for players between these levels who have few coins and have not touched anything for some seconds.</summary>
    public int minLevelLimit, maxLevelLimit, coinLimit, timeLimit;

    public bool IsCheckIceGift() => false;
    public void OpenIceView() { }
    public bool GetIceCanOpen() => false;
    public bool GetIceGiftOpenState() => false;
}
