namespace QTK;

/// <summary>Where each text key stands in the lists of texts.</summary>
public sealed class LangKeyVO
{
    public Dictionary<string, int> LangKeys = [];
}
