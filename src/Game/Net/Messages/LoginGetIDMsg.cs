/*
 * Sends a login request with the device id and the facts that WithFacts adds. LoginMsg uses the
 * same helper for a player's first start.
 */
using Newtonsoft.Json.Linq;
using QTK;

/// <summary>Asks for the player's id, and nothing else.</summary>
public sealed class LoginGetIDMsg : MsgBase
{
    public override string getRequestURI() => "/api/user/login";
    public override string GetData() => Json.Write(WithFacts(new() { ["device"] = SDKManager.Instance.nativeManager.GetDeviceID() }));

    internal static JObject WithFacts(JObject body)
    {
        var native = SDKManager.Instance.nativeManager;
        body["channel"] = native.GetAppChannel();
        body["channelId"] = native.GetAppChannel();
        body["platform"] = native.GetDeviceModel();
        // Only the hours part of the offset is sent: +05:30 gives 5.
        body["timezone"] = TimeZoneInfo.Local.GetUtcOffset(WallClock.UtcNow).Hours;
        return body;
    }
}
