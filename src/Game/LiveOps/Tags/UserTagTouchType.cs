/// <summary>What makes the game look at a player's tags again.</summary>
public enum UserTagTouchType { VIDEO, STAGE, IAP }
