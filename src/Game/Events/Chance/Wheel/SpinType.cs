/// <summary>What pays for a spin that has a price.</summary>
public enum SpinType { None, Type_Coin, Type_Video }
