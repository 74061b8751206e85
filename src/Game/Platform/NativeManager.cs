namespace QTK;

/// <summary>What the game asks of the machine that it runs on.</summary>
public class NativeManager
{
    public NativeConfigVO config = new();

    /// <summary>The game's version, such as "1.2.0".</summary>
    public virtual string GetVersionCode() => typeof(NativeManager).Assembly.GetName().Version.ToString(3);

    public virtual string GetSystemLanguage() => Device.Current.Language;
    public virtual string GetNetworkCountryIso() => Device.Current.Country;
    public virtual string getOSVersion() => Environment.OSVersion.Version.ToString();
    public virtual void OpenURL(string url) => Device.Current.OpenAddress(url);

    /// <summary>Where the game can be rated. Nowhere yet.</summary>
    public virtual string GetPraiseUrl() => "";

    /// <summary>How much of the screen's four sides is covered. Windows have whole screens.</summary>
    public virtual string getDispalyMarginMethod() => "0/0/0/0";

    /// <summary>Phones show a picture of their own until then.</summary>
    public virtual void removeLaunch() { }

    /// <summary>The player has come in from the loading screen.</summary>
    public virtual void SetGameAppearListener(bool isAppear) { }

    public void SetNativeConfig(NativeConfigVO nativeConfig) => config = nativeConfig;
    public NativeConfigVO GetNativeConfig() => config;
}
