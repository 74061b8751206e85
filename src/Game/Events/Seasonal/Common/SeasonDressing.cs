using QTK;

/// <summary>One season's decoration of the street. The town wears one at a time, and a season's closing day may be the next one's first.</summary>
public sealed class SeasonDressing(CosplayChooseType type)
{
    /// <summary>The town has been told since the game started.</summary>
    public bool IsTold;

    static CosplayChooseType Worn => Player.townModel.Season;

    public void PutOn()
    {
        IsTold = true;
        EventManager.Instance.DispatchEvent(UserEventType.TOWNMAP_ACTIVE_HANDLE, type);
    }

    /// <summary>For a season that is found open. On its closing day it only dresses a bare street.</summary>
    public void Keep(ActivityStatus status)
    {
        if (!IsTold && ServerManager.Instance.CacheUploadedData && (status == ActivityStatus.PLAYING || Worn == CosplayChooseType.None))
            PutOn();
    }

    /// <summary>A season that is found to be over leaves another one's dressing alone.</summary>
    public void TakeOff()
    {
        IsTold = false;
        if (Worn == type)
            EventManager.Instance.DispatchEvent(UserEventType.TOWNMAP_ACTIVE_HANDLE, CosplayChooseType.None);
    }
}
