/// <summary>
/// Marks a costume row; CTT_NONE is 0, so it is what an untagged row has.
/// </summary>
public enum CosplayTagType { CTT_NONE, CTT_NEW }
