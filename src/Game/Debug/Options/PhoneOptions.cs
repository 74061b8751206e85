/*
 * Chooses how the phone's services go wrong. The choice isn't kept in this class: Get and Set pass
 * the names of service and trouble as text to a bridge class, and the properties show what it
 * answers. The remaining entries act on the game itself, on its ads and the account button.
 */
using QTK;

/// <summary>Makes the phone's services misbehave.</summary>
[OptionCategory("手机", "Phone")]
public sealed class PhoneOptions : DeveloperOptions
{
    /// <summary>
    /// The members' names cross the bridge as text in both directions, so renaming one needs the
    /// same change on the other side.
    /// </summary>
    public enum Trouble { None, Fail, Hang, Twice, Absent }

    readonly BridgeClass phone = new("com.apphost.bridge.Developer");

    [Option("支付", "Paying")] public Trouble PayTrouble { get => Get("paying"); set => Set("paying", value); }
    [Option("视频", "Videos")] public Trouble VideoTrouble { get => Get("videos"); set => Set("videos", value); }
    [Option("账号", "Accounts")] public Trouble AccountTrouble { get => Get("accounts"); set => Set("accounts", value); }
    [Option("通知", "Notices")] public Trouble NoticeTrouble { get => Get("notices"); set => Set("notices", value); }
    [Option("打点", "Reports")] public Trouble ReportTrouble { get => Get("reports"); set => Set("reports", value); }

    /// <summary>
    /// The switch knows only on and off: on is sent as Absent, and any trouble but None reads as
    /// offline.
    /// </summary>
    [Option("断网", "No network")]
    public bool IsOffline { get => Get("network") != Trouble.None; set => Set("network", value ? Trouble.Absent : Trouble.None); }

    [Option("去广告", "No postcards")]
    public bool ADRemoved { get => Player.userADDataModel.userADDataVO.isDebugADRemoved; set => Player.userADDataModel.SetADRemoved(value); }

    [Option("插屏", "Show a postcard")] public void ShowPostcard() => SDKManager.Instance.ShowInterstitialAd();
    [Option("登录账号", "Sign in or out")] public void PressAccount() => AccountButton.Press();

    /// <summary>
    /// An answer that can't be parsed, null included, counts as None.
    /// </summary>
    Trouble Get(string service) => Enum.TryParse(phone.CallStatic<string>("getTrouble", service), out Trouble trouble) ? trouble : Trouble.None;
    void Set(string service, Trouble trouble) => phone.CallStatic("setTrouble", service, trouble.ToString());
}
