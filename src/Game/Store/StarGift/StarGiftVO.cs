/// <summary>What the player has taken of today's star gifts.</summary>
public sealed class StarGiftVO : QTK.BaseVO
{
    /// <summary>The day, and how many were taken on it.</summary>
    public int[] todayGiftNum_video = [0, 0], todayGiftNum_iap = [0, 0];
    /// <summary>The day on which that screen's cloud last came flying; empty after a tap.</summary>
    public string GiftFlyDayID_TaskView = "", GiftFlyDayID_StarShop = "";
}
