using QTK;

/// <summary>How often videos are offered. There are none.</summary>
[StandIn]
public class UserADDataModel : BaseModel
{
    /// <summary>The prop used last in this level.</summary>
    public EItemID useItemID;

    public ADItemStatus GetADItemStatus() => ADItemStatus.None;
    public void ChangeADItemStatus(ADItemStatus status) { }
    /// <summary>After a wrong word: a video may be offered for a prop.</summary>
    public void JudgeADItem(int errorNum) { }
    /// <summary>A new day brings new videos.</summary>
    public void JudgeVideoCount() { }

    /// <summary>There is an offer to play without advertisements.</summary>
    public bool CanShowLimitedNoAdsIcon() => false;

    /// <summary>Enough time has passed since the last advertisement.</summary>
    public bool IsInterstitialCD() => false;

    public void SetCurDayInterstitialCount() { }
    public void SetInterstitialTimestamp(long timestamp) { }
    public bool CanPopLimitedNoAdsView(bool onlyJudgeOpenGift) => false;
    public void OpenNoAdsLimitedGiftView() { }

    [StandIn] public bool IsADRemoved() => false;
    [StandIn] public bool IsPerpetualADRemoved() => false;
    [StandIn] public long GetRemovedTimestamp() => 0;

    /// <summary>The videos for coins that are left today.</summary>
    public int GetVideoCount() => 0;
    public void ChangeVideoCount(int change) { }
    public void SetRemovedTimestamp(long times) { }
}
