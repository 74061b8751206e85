/// <summary>The file that fills a table.</summary>
[AttributeUsage(AttributeTargets.Field)]
public class StaticDataListMeta(string path) : Attribute
{
    protected readonly string fileP = path;

    public virtual string filePath => fileP;
    public string GetFilepath() => filePath;
}
