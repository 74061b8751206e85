/// <summary>
/// Lists kinds of segment; None is 0, the default of an unset field.
/// </summary>
public enum GameWheelItemType { None, Item, ShopItem, CosPlay }
