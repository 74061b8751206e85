/// <summary>
/// Gives the main loading screen its own data type, adding nothing to LoadingViewData.
/// </summary>
public sealed class LoadingMainViewData : LoadingViewData;
