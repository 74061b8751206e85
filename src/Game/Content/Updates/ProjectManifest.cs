namespace QTK;

/// <summary>All files of a version.</summary>
public sealed class ProjectManifest
{
    public string Versions;
    public List<FileData> DataList = [];
}
