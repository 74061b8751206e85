/// <summary>What has happened in the gift centre.</summary>
public enum GiftCentreReport { Opened = 1, Closed, Turned, Bought }
