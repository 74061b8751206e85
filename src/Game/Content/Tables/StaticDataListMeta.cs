/// <summary>The file that fills a table.</summary>
[AttributeUsage(AttributeTargets.Field)]
public class StaticDataListMeta(string path) : Attribute
{
    protected readonly string fileP = path;

    public virtual string filePath => fileP;
    public string GetFilepath() => filePath;

    /// <summary>Read when somebody asks for it, not with the others.</summary>
    public bool IsReadLate;
    /// <summary>Rows for different players share their ids.</summary>
    public bool SharesIds;
    /// <summary>The column that no two rows of a list may share, if it is not the id.</summary>
    public string KeyColumn;

    /// <summary>The files for all languages.</summary>
    public virtual IEnumerable<string> AllFiles => [fileP];
}
