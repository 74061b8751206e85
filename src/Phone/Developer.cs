/*
 * Reads or sets the Trouble of the service named by the first argument; Accounts, for one, turns a
 * sign-in down at once under Fail or Absent.
 */
namespace Phone;

/// <summary>The developer menu's way in.</summary>
sealed class Developer(Handset phone) : Service(phone)
{
    internal override object Call(string method, object[] arguments)
    {
        Service service = TextAt(arguments, 0) switch
        {
            "network" => Handset.Facts,
            "paying" => Handset.Till,
            "videos" => Handset.Videos,
            "notices" => Handset.Notices,
            "accounts" => Handset.Accounts,
            "reports" => Handset.Reports,
            var other => throw new ArgumentException($"The phone has no {other}"),
        };
        switch (method)
        {
            case "getTrouble": return service.Trouble.ToString();
            // Enum.Parse minds upper and lower case: "Fail" is accepted, "fail" throws an
            // ArgumentException.
            case "setTrouble": service.Trouble = Enum.Parse<Trouble>(TextAt(arguments, 1)); return null;
            default: throw Unknown(method);
        }
    }
}
