/*
 * Asks for a name and a pass phrase and posts them, encrypted, to the server as one JSON request.
 * Confirm sends it, and Hear takes the reply: a good one is stored in Pass and closes the sheet,
 * any other puts a message on it and leaves the player free to try again. The request field holds
 * the latest request, so that a second can't start while it runs and OnDestroy can abort it.
 */
using System.Text;

namespace Phone;

/// <summary>A name and a pass phrase, for an account that is there or a new one. It stays open until the server has agreed.</summary>
public sealed class AccountSheet : Sheet
{
    const int Ok = 200, TooManyTries = 665, Patience = 15;

    public InputField NameField, PhraseField;
    public Toggle NewAccount;
    public Text Message, GoText;
    public Color CalmColor, TroubleColor;

    string server = WebRequest.InsideAddress;
    WebRequest request;

    /// <summary>The account's id and token, once the server has given them.</summary>
    internal JToken Pass { get; private set; }

    static byte[] CipherKey => Encoding.UTF8.GetBytes(Cipher.Key);

    internal void Fill(string server, string lastName) => (this.server, NameField.Value) = (server, lastName);

    protected override void OnStart()
    {
        OnMode(NewAccount.Value);
        (NameField.Value.Length == 0 ? NameField : PhraseField).Focus();
    }

    protected override void OnFrame()
    {
        if (IsAnswered)
            return;
        // The order of the branches matters: Enter with an empty phrase only moves the focus, and
        // confirms once something is typed there.
        if (Input.KeyDown(Key.Tab))
            (NameField.IsFocused ? PhraseField : NameField).Focus();
        else if (Input.KeyDown(Key.Enter) && PhraseField.Value.Length == 0)
            PhraseField.Focus();
        else if (Input.KeyDown(Key.Enter))
            Confirm();
    }

    protected override void OnDestroy() => request?.Abort();

    public void OnMode(bool isNew)
    {
        GoText.Value = Handset.Word(isNew ? "Phone_Account_Create" : "Phone_Account_SignIn") ?? "";
        Say(isNew ? "NewHint" : "Hint", false);
    }

    public void OnShowPhrase() => PhraseField.IsSecret = !PhraseField.IsSecret;

    public override void Confirm()
    {
        if (IsAnswered || request is { IsDone: false })
            return;
        Say("Asking", false);
        string body = Json.Write(new { name = NameField.Value.Trim(), phrase = PhraseField.Value, create = NewAccount.Value });
        request = new WebRequest(server + "/api/account", Cipher.Encrypt(Encoding.UTF8.GetBytes(body), CipherKey)) { Timeout = Patience }.Send(Hear);
    }

    void Hear(WebRequest answer)
    {
        // An answer that comes after the sheet was declined must not change it.
        if (IsAnswered)
            return;
        var reply = answer.IsSuccess ? Read(answer.Text) : null;
        var data = reply?["data"] as JObject;
        // Json.NET reads whole numbers as long, so a code that is missing, quoted or fractional
        // becomes 0 and ends as "NoServer".
        int code = reply?["code"] is JValue { Value: long number } ? (int)number : 0;
        // Success needs the id and the token too: a 200 without a token falls through to the
        // "NoServer" message.
        if (code == Ok && data?["id"] is JValue && data["token"] is JValue)
        {
            // Set before closing, because the callback in Accounts reads Pass to build the game's
            // answer.
            Pass = data;
            Close(true);
            return;
        }
        Say(code switch { 661 => "BadName", 662 => "BadPhrase", 663 => "Taken", 664 => "Wrong", TooManyTries => "Wait", _ => "NoServer" }, true);
        // Without a "wait" in the reply the replacement is null, which simply removes the
        // placeholder.
        Message.Value = Message.Value.Replace("{#1}", data?["wait"]?.ToString());
        Message.Transform.KillTweens(true);
        Message.Transform.PunchScale(new(0.08f), 0.3);
    }

    /// <summary>Null for what is not our server's.</summary>
    static JObject Read(string text)
    {
        try
        {
            // Text that isn't Base64 or JSON throws and is logged below; a failed decryption or
            // JSON that is no object gives null without a warning.
            return Cipher.Decrypt(Convert.FromBase64String(text), CipherKey) is { } plain ? Json.Parse(Encoding.UTF8.GetString(plain)) as JObject : null;
        }
        catch (Exception fault) when (fault is FormatException or Newtonsoft.Json.JsonException)
        {
            Logger.Warning("[Account] the server's reply can't be read");
            return null;
        }
    }

    void Say(string what, bool isTrouble)
        => (Message.Value, Message.Color) = (Handset.Word("Phone_Account_" + what) ?? "", isTrouble ? TroubleColor : CalmColor);
}
