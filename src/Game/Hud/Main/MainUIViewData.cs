/// <summary>The main screen needs to know nothing when it opens.</summary>
public sealed class MainUIViewData;
