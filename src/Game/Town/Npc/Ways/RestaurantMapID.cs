/// <summary>
/// Numbers the restaurant maps: R2 follows R1 as 2.
/// </summary>
public enum RestaurantMapID { None = -1, R1 = 1, R2 }
