/// <summary>A word that no name may contain.</summary>
public sealed class ILimitNameVO
{
    public int id;
    public string words = "";
}
