/*
 * Passes each overridden call straight to a static method of the phone's bridge and keeps no state
 * of its own. Questions are answered by the bridge at the time of asking, while the calls that
 * show something return nothing, so their outcome can't be learnt here. SetBannerId, SetVideoId,
 * SetAdControlData and ShareGame are not overridden and do nothing, as in ADManager.
 */
namespace QTK;

public sealed class ADManager_Android : ADManager
{
    /// <summary>
    /// Class and methods are named by text, so the compiler can't notice a name that no longer
    /// matches the bridge's.
    /// </summary>
    readonly BridgeClass _jc = new("com.apphost.bridge.AdsBridge");

    public override void Start() => _jc.CallStatic("start");
    public override void UseCNServer() => _jc.CallStatic("useCNServer");
    public override string GetConfigConstant() => _jc.CallStatic<string>("getConfigConstant");

    public override bool IsRewardVideoReady() => _jc.CallStatic<bool>("isRewardVideoReady");
    public override void ShowRewardVideo(string scene) => _jc.CallStatic("showRewardVideo", scene);
    public override bool IsInterstitialReady() => _jc.CallStatic<bool>("isInterstitialReady");
    public override void ShowInterstitialAD() => _jc.CallStatic("showInterstitialAD");
    public override bool IsCovering() => _jc.CallStatic<bool>("isCovering");

    public override bool IsBannerReady() => _jc.CallStatic<bool>("isBannerReady");
    public override void ShowBottomADBannar(string posType) => _jc.CallStatic("showBottomADBannar", posType);
    public override void HiddenBottomADBannar() => _jc.CallStatic("hiddenBottomADBannar");
    public override bool IsNativeBannerReady() => _jc.CallStatic<bool>("isNativeBannerReady");
    public override void ShowNativeADBannar(string posType) => _jc.CallStatic("showNativeADBannar", posType);
    public override void HiddenNativeADBannar() => _jc.CallStatic("hiddenNativeADBannar");
    public override bool IsInGameADready() => _jc.CallStatic<bool>("isInGameADready");
    public override void ShowInGameAD(object config) => _jc.CallStatic("showInGameAD", config);
    public override void HiddenInGameAD() => _jc.CallStatic("hiddenInGameAD");
    public override void HiddenAllAds() => _jc.CallStatic("hiddenAllAds");
}
