using Newtonsoft.Json.Linq;

/// <summary>Reports one claimed mail. Each claim is a message of its own, as several may wait at once.</summary>
public sealed class MailMsg(long mailID) : MsgBase
{
    public const string MAIL_CLAIM_KEY = "mailClaim";

    public override string getRequestURI() => $"/api/mail/{mailID}";
    public override string GetData() => Json.Write(new JObject { [MAIL_CLAIM_KEY] = mailID });
}
