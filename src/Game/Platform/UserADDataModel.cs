using QTK;

/// <summary>How often videos are offered. There are none.</summary>
public class UserADDataModel : BaseModel
{
    /// <summary>The prop used last in this level.</summary>
    public EItemID useItemID;

    public ADItemStatus GetADItemStatus() => ADItemStatus.None;
    public void ChangeADItemStatus(ADItemStatus status) { }
}
