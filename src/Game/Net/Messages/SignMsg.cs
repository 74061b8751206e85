/// <summary>Counts today as a day on which the player signed in.</summary>
public sealed class SignMsg : MsgBase
{
    public override bool IsUploadCache => true;
    public override string getRequestURI() => "/api/user/signin";
    public override string GetData() => "";
}
