/// <summary>What has happened to a pack's dialog.</summary>
public enum GiftReport { Opened, Closed, ClosedBought, ClosedUnpaid, Bought, Unpaid }
