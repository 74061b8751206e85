/// <summary>A line of the short list of languages is filled by its InitView.</summary>
public sealed class LangItemData;
