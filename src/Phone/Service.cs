using System.Globalization;

namespace Phone;

/// <summary>One of the phone's services: it takes the game's calls by name and answers with messages.</summary>
public abstract class Service(Handset phone)
{
    protected const string Game = "SDKMessenger";

    /// <summary>For tests and the developer menu.</summary>
    public Trouble Trouble;

    protected Handset Handset => phone;
    /// <summary>How often the game hears an answer.</summary>
    protected int Answers => Trouble switch { Trouble.Hang => 0, Trouble.Twice => 2, _ => 1 };

    /// <returns>The method's result; null when it has none.</returns>
    internal abstract object Call(string method, object[] arguments);

    protected MissingMethodException Unknown(string method) => new(GetType().Name, method);

    protected static string TextAt(object[] arguments, int at) => Convert.ToString(arguments.ElementAtOrDefault(at), CultureInfo.InvariantCulture);

    protected void Answer(string method, string text = "", string receiver = Game)
    {
        for (int i = Answers; i > 0; i--)
            Bridge.SendMessage(receiver, method, text);
    }
}
