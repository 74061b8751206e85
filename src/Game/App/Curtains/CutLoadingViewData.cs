/// <summary>
/// An empty data object that each loading curtain creates for itself.
/// </summary>
public sealed class CutLoadingViewData;
