/// <summary>
/// Holds nothing; it only gives NetworkInfoViewLogic a data type to ask for.
/// </summary>
public sealed class NetworkInfoViewData;
