/// <summary>The top bar needs to know nothing when it opens.</summary>
public sealed class TopUIViewData;
