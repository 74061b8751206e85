/// <summary>Which buttons stand below the wheel.</summary>
public enum BtnState { None = -1, Spin, Stop_cantTap, Stop, Claim, VideoClaim, VideoSpin, ShopItem }
