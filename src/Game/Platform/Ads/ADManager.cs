namespace QTK;

/// <summary>Videos, and what comes between levels. Without a phone nothing is ever ready.</summary>
public class ADManager
{
    public const string ADPOS_BOTTOM = "bottom", ADPOS_BOTTOM_LEFT = "bottom_left", ADPOS_BOTTOM_RIGHT = "bottom_right";
    public const string ADPOS_TOP = "top", ADPOS_TOP_LEFT = "top_left", ADPOS_TOP_RIGHT = "top_right", ADPOS_TADPOS_NONEOP = "none";

    public virtual void Start() { }
    public virtual void UseCNServer() { }
    public virtual void SetBannerId(string bannerId) { }
    public virtual void SetVideoId(string videoId) { }
    public virtual void SetAdControlData(object data) { }
    /// <summary>The constants that come from afar, as a JSON object of texts.</summary>
    public virtual string GetConfigConstant() => "{}";

    public virtual bool IsRewardVideoReady() => false;
    public virtual void ShowRewardVideo(string scene) { }
    public virtual bool IsInterstitialReady() => false;
    public virtual void ShowInterstitialAD() { }
    /// <summary>Something of the phone's lies over the game.</summary>
    public virtual bool IsCovering() => false;

    public virtual bool IsBannerReady() => false;
    public virtual void ShowBottomADBannar(string posType) { }
    public virtual void HiddenBottomADBannar() { }
    public virtual bool IsNativeBannerReady() => false;
    public virtual void ShowNativeADBannar(string posType) { }
    public virtual void HiddenNativeADBannar() { }
    public virtual bool IsInGameADready() => false;
    public virtual void ShowInGameAD(object config) { }
    public virtual void HiddenInGameAD() { }
    public virtual void HiddenAllAds() { }
    public virtual void ShareGame(object config) { }
}
