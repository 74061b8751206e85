/// <summary>How far a player is from a look that is for sale.</summary>
public enum LookState { Locked, Buyable, Owned }
