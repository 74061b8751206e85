/// <summary>
/// Lists the requests a script can send; the first is the default.
/// </summary>
public enum ExecuteFunctionType { Function_TEST, Function_Prosperity_scroll, Function_Prosperity_ProsperityReward }
