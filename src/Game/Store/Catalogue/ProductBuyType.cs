/// <summary>Where a purchase was begun; none is the shop itself.</summary>
public enum ProductBuyType { NONE, ICE_GIFT, PIGGY_BANK }
