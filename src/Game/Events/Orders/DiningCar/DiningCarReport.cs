/// <summary>What the dining car reports.</summary>
public enum DiningCarReport { Started = 1, Ended, Opened, Paid, Made, WentToLevel }
