using Newtonsoft.Json.Linq;

/// <summary>Ties the game to the account that the player has signed in to. The token proves that it is theirs.</summary>
public sealed class FacebookBindingMsg : MsgBase
{
    public const string THIRD_BINDING_KEY_Facebook = "facebook";
    public const string THIRD_BINDING_KEY_AppleID = "ios";

    /// <summary>The number of the account's other game when it was compared. Without it, or if it has changed, the server only shows that game.</summary>
    public long? Compared;

    static FacebookModel Account => Player.facebookModel;

    public static string GetThirdLoginKey()
        => Account.facebookVO.thirdLoginType == ThirdLoginType.AppleId ? THIRD_BINDING_KEY_AppleID : THIRD_BINDING_KEY_Facebook;

    public override string getRequestURI() => "/api/user/binding";
    public override string GetData()
        => Json.Write(new JObject
        {
            [GetThirdLoginKey()] = Account.GetFBLoginID(),
            [NetMsgKey.MSGKEY_TOKEN] = Account.Token,
            ["asks"] = Compared ?? (JToken)true,
        });
}
