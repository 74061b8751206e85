/// <summary>
/// Holds nothing; the curtain makes its loader and work queue itself.
/// </summary>
public sealed class ServerLoadingViewData;
