/// <summary>
/// What a screen may offer; NONE means no gift now.
/// </summary>
public enum StarGiftType { NONE, StarGift_Video, StarGift_IAP }
