namespace QTK;

/// <summary>The texts of one language in their order.</summary>
public sealed class LangItemVO
{
    public List<string> Lang = [];
}
