/// <summary>
/// Screens that offer star gifts; their numbers index the star limits.
/// </summary>
public enum StarGiftScene { StarGift_MainUI, StarGift_TaskView, StarGift_StarShop }
