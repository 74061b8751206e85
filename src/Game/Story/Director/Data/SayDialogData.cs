/// <summary>A line that somebody says in the dialog.</summary>
public sealed class SayDialogData
{
    public int chaId = -1;
    public int expressId = -1;
    public int imagineId;
    /// <summary>The text's key, and the text itself once it was looked up.</summary>
    public string dialogId = "";
    public bool isPhotoResident = true;
    public List<int> taskIdList = [];
    public List<int> foodRecipeIdList = [];
    public List<int> foodMaterialIdList = [];
    public string chaName = "";
    public string expressName = "";
    public int dialogType = 1;
    public int taskId = -1;
    public float delayTime;
}
