/// <summary>
/// Carries no data; FacebookFansBtnLogic opens the view with null instead.
/// </summary>
public sealed class FacebookFansViewData;
