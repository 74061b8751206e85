using QTK;

/// <summary>The town's maps and what stands on them. There is no town yet.</summary>
public class TownModel : BaseModel
{
    /// <summary>The first town is always there.</summary>
    public bool IsUnLockMapByTownID(int townID) => townID == 1;

    /// <summary>Shows the way to another town.</summary>
    public void CheckMapGuide() { }
}
