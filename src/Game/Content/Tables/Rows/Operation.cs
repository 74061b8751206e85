/// <summary>How a condition's test compares the player's value with its bound.</summary>
public enum Operation { LessThan = 1, GreaterThan, LessThan_or_EqualTo, GreaterThan_or_EqualTo }
