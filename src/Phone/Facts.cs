using System.Globalization;

namespace Phone;

/// <summary>What the machine is, the small things it can do, and the file of crashes.</summary>
public sealed class Facts(Handset phone) : Service(phone)
{
    /// <summary>What a recent phone would say: the game holds back on old ones, and a computer is never one.</summary>
    const string SystemVersion = "14.0";
    const int SystemLevel = 34, MostCrashBytes = 256 << 10, MostCharacters = 8000;

    readonly JObject crashMarks = [];
    string lastCrash;

    public BoundedFile Crashes { get; } = new("crashes.jsonl", MostCrashBytes);

    static string Version => typeof(Facts).Assembly.GetName().Version.ToString(3);

    internal override object Call(string method, object[] arguments) => method switch
    {
        "getAppPackageName" => Handset.Package,
        "getAppName" => Handset.AppName,
        "getVersionCode" => Version,
        "getAppChannel" => "desktop",
        "getAppInstallTime" or "GetOpenUDID" => Handset.Choices.InstalledAt.ToString(CultureInfo.InvariantCulture),
        "getSysLanguage" => Device.Current is { Language: "en", Country: "US" } ? "us" : Device.Current.Language,
        "GetRealSysLanguage" => Device.Current.Language,
        "getNetworkCountryIso" => Device.Current.Country,
        "getDeviceModel" => Device.Current.Model,
        "getDeviceOSVersion" => Device.Current.System,
        "getOSVersion" => SystemVersion,
        "getOSSDKVersion" => SystemLevel,
        "getBatteryLevel" => Device.Current.Battery,
        "getInternetConnectionStatus" => Trouble is Trouble.Fail or Trouble.Absent ? 0 : 1,
        // A window has no notch.
        "getDispalyMarginMethod" => "0/0/0/0",
        "getDeviceScreenHeight" => "1136",
        "getWindowSize" => $"{Math.Max(1, Screen.Width)}/{Math.Max(1, Screen.Height)}",
        "joinQQGroup" => false,
        _ => Do(method, arguments),
    };

    string Do(string method, object[] arguments)
    {
        string first = TextAt(arguments, 0), second = TextAt(arguments, 1);
        switch (method)
        {
            case "openURL": Open(first); break;
            case "sendMail": Mail(first, second, TextAt(arguments, 2)); break;
            case "shareToFriends": Share($"{second} {first}".Trim()); break;
            case "CopyClipboardByText": Device.Current.Clipboard = first; break;
            case "ConsentReset": Handset.Reports.AskForLeave(); break;
            case "setCrashUserId": crashMarks["user"] = first; break;
            case "setCrashBool" or "setCrashString": crashMarks[first] = second; break;
            case "reportCrash": Keep(first); break;
            // A computer does not shake and has no picture of its own to start with; help and news are the game's own screens.
            case "vibrate" or "removeLaunch" or "ShowFAQs" or "ShowConversation" or "showFirebaseADPN": break;
            default: throw Unknown(method);
        }
        return "";
    }

    /// <summary>There is no store page to rate the game on, so the phone says thank you itself.</summary>
    void Open(string address)
    {
        if (!address.StartsWith("market:", StringComparison.Ordinal))
            Device.Current.OpenAddress(address);
        else if (address.EndsWith("&for=update", StringComparison.Ordinal))
            Handset.Ask("Update", "package");
        else
            Handset.Ask("Rating", "red-heart");
    }

    void Mail(string to, string title, string body)
    {
        if (!Device.Current.OpenAddress($"mailto:{to}?subject={Uri.EscapeDataString(title)}&body={Uri.EscapeDataString(body)}"))
            Handset.Ask("NoMail", "envelope");
    }

    void Share(string text)
    {
        Device.Current.Clipboard = text;
        Handset.Ask("Share", "love-letter");
    }

    /// <summary>A fault that comes back in every frame is kept once.</summary>
    void Keep(string fault)
    {
        if (fault == lastCrash || !Handset.Reports.IsKeeping)
            return;
        lastCrash = fault;
        Crashes.Add(new(crashMarks) { ["time"] = WallClock.UnixSeconds, ["version"] = Version, ["fault"] = fault[..Math.Min(fault.Length, MostCharacters)] });
    }
}
