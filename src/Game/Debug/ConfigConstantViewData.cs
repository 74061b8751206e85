/// <summary>The list of constants needs to know nothing.</summary>
public sealed class ConfigConstantViewData;
