/// <summary>A kind of dialog and its template.</summary>
public sealed class IDialogTypeItem : IStoryBaseData
{
    public string type = "";
    public string filePath = "";
}
