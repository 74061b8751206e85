/*
 * Builds the login body from the player's profile, adds the id and token of a bound account, then
 * the device id, and on a first start the facts from LoginGetIDMsg.WithFacts.
 */
using Newtonsoft.Json.Linq;
using QTK;

/// <summary>Opens a session and fetches the archive.</summary>
public sealed class LoginMsg : MsgBase
{
    public override string getRequestURI() => "/api/user/login";

    public override string GetData()
    {
        var (profile, account) = (Player.userDataModel, Player.facebookModel);
        var body = new JObject { [ServerKey.HeadIconID] = profile.CharacterID, [ServerKey.NickName] = profile.UserName };
        if (account.isFBBinding())
            (body[FacebookBindingMsg.GetThirdLoginKey()], body[NetMsgKey.MSGKEY_TOKEN]) = (account.GetFBindingID(), account.Token);
        body["device"] = SDKManager.Instance.nativeManager.GetDeviceID();
        return Json.Write(profile.IsFirstEnterGame ? LoginGetIDMsg.WithFacts(body) : body);
    }
}
