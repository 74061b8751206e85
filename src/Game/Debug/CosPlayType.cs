/// <summary>
/// Default is 0, so an unset value reads as Default.
/// </summary>
public enum CosPlayType { Default, Random }
