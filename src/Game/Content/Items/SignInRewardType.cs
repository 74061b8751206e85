/// <summary>
/// Kinds of sign-in reward; None is zero, the default value.
/// </summary>
public enum SignInRewardType { None, ItemProp, Cosplay }
