/// <summary>Parts the game from its account.</summary>
public sealed class FacebookUnBindingMsg : MsgBase
{
    public override bool IsUploadCache => true;
    public override string getRequestURI() => "/api/user/unbinding";
    public override string GetData() => "";
}
