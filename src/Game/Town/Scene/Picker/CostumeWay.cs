/// <summary>How the player came by a costume, as the reports count it.</summary>
public enum CostumeWay { Free, Coins, Video, Diamonds, Tokens = 7, ProsperityLevel, Stars }
