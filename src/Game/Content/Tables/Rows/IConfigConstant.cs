/// <summary>A number, switch or list that designers set.</summary>
public sealed class IConfigConstant
{
    public int id;
    public bool status = true;
    /// <summary>0 for every package, 1 for the main one, 2 for the other.</summary>
    public int versionType;
    public string key = "";
    public string android = "";
    public string ios = "";
}
