/*
 * Handles the game's account calls by method name. A sign-in opens an AccountSheet, and its
 * outcome goes back later through Answer, to the receiver and method that the game passed in. Only
 * the name is stored in Choices, not the token, so "isLogin" just tells whether a name is
 * remembered.
 */
namespace Phone;

/// <summary>Signs in to an account on the game's own server. The pass phrase goes there and nowhere else.</summary>
public sealed class Accounts(Handset phone) : Service(phone)
{
    internal override object Call(string method, object[] arguments)
    {
        switch (method)
        {
            case "isLogin": return Handset.Choices.Account is { Length: > 0 };
            case "loginFacebook": SignIn(TextAt(arguments, 0), TextAt(arguments, 1)); break;
            case "logOut": Remember(""); break;
            default: throw Unknown(method);
        }
        return null;
    }

    void SignIn(string receiver, string method)
    {
        if (Handset.Sheet is AccountSheet)
            return;
        if (Trouble is Trouble.Fail or Trouble.Absent)
        {
            Answer(method, Result(null), receiver);
            return;
        }
        // Declared apart from its assignment because the callback uses it, and runs only after
        // Show has returned.
        AccountSheet sheet = null;
        sheet = Handset.Show<AccountSheet>("PhoneAccount", isIn =>
        {
            if (isIn)
                Remember(sheet.NameField.Value.Trim());
            Answer(method, Result(isIn ? sheet.Pass : null), receiver);
        });
        sheet.Fill(Handset.Server, Handset.Choices.Account ?? "");
    }

    void Remember(string name)
    {
        Handset.Choices.Account = name;
        Handset.Choices.Save();
    }

    /// <summary>
    /// Without a pass the id and token are empty strings and isLoginSuccess is false.
    /// </summary>
    static string Result(JToken pass)
        => Json.Write(new { id = (string)pass?["id"] ?? "", photoUrl = "", token = (string)pass?["token"] ?? "", isLoginSuccess = pass is not null });
}
