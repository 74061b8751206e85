namespace Engine;

/// <summary>
/// The machine around the game. The window fills it in; tests and tools play on this quiet one, which remembers what it was asked.
/// </summary>
public class Device
{
    /// <summary>The machine that the game runs on.</summary>
    public static Device Current { get; set; } = new();

    public virtual string Clipboard { get; set; } = "";

    /// <summary>The player's language as two letters, and country as two capitals or null.</summary>
    public virtual string Language => "en";
    public virtual string Country => "";

    /// <summary>Charge from 0 to 100; a machine on the mains is full.</summary>
    public virtual int Battery => 100;

    public virtual string Model => "Computer";
    public virtual string System => Environment.OSVersion.Platform.ToString();

    public virtual bool HasNetwork => false;

    /// <summary>On while a field wants text: only then does <see cref="Input.Typing"/> bring letters and the system its help with writing them.</summary>
    public virtual bool IsWriting { get; set; }

    /// <summary>The last address that was opened.</summary>
    public string LastAddress { get; private set; }

    /// <summary>Whether the game was asked to end.</summary>
    public bool IsQuitting { get; private set; }

    /// <summary>Whether it is to begin again once it has ended.</summary>
    public bool IsRestarting { get; private set; }

    /// <summary>Shows a page or begins a mail in the player's own programs.</summary>
    /// <returns>False when the address is none of the web or of mail, or nothing could open it.</returns>
    public bool OpenAddress(string address)
    {
        if (!Uri.TryCreate(address, UriKind.Absolute, out var uri) || uri.Scheme is not ("http" or "https" or "mailto"))
        {
            Logger.Warning($"[Device] not opened: {address}");
            return false;
        }
        LastAddress = uri.AbsoluteUri;
        return Open(uri.AbsoluteUri);
    }

    public virtual bool CanNotify => true;

    /// <summary>The text of the last notice.</summary>
    public string LastNotice { get; private set; }

    /// <summary>Shows a notice outside the game's window.</summary>
    /// <returns>False where nothing shows notices.</returns>
    public virtual bool Notify(string title, string text)
    {
        LastNotice = text;
        return true;
    }

    /// <summary>Ends the game after the present tick.</summary>
    public void Quit() => IsQuitting = true;

    /// <summary>Ends the game after the present tick, and starts it anew.</summary>
    public void Restart() => IsQuitting = IsRestarting = true;

    protected virtual bool Open(string address) => true;
}
