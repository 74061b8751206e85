/// <summary>
/// Tells kinds of product apart by fixed numbers.
/// </summary>
[StandIn]
public enum ProductType { HALLOWEEN_GIFT = 9, CHRISTMAS = 11 }
