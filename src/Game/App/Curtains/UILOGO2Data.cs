/// <summary>The curtain needs to know nothing but what to do behind it.</summary>
public sealed class UILOGO2Data;
