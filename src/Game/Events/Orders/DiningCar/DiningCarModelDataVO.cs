/// <summary>What the dining car keeps on this device.</summary>
public sealed class DiningCarModelDataVO
{
    /// <summary>The customers in the places 1 to 3.</summary>
    public Dictionary<int, DiningCarNpcData> mNpcDic = [];
    /// <summary>Who has come already, so that everybody gets a turn.</summary>
    public List<int> mNpcShowList = [];
    /// <summary>1 while the exchange holds the run off.</summary>
    public int mForceDisable;
}
