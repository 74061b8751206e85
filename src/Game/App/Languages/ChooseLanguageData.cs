/// <summary>The short list of languages needs to know nothing.</summary>
public sealed class ChooseLanguageData;
