/// <summary>
/// Gives the levels-only loading screen its own data type, adding nothing to LoadingViewData.
/// </summary>
public sealed class LoadingSubViewData : LoadingViewData;
