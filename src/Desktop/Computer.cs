/*
 * Answers the game's questions about the machine by asking SDL and .NET, and passes notices on to
 * Notifier. Most answers are fetched anew at each call, but language and country are read once at
 * construction. Text input goes through the window given to the constructor.
 */
using System.Net.NetworkInformation;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Desktop;

/// <summary>The player's computer.</summary>
sealed class Computer(GameWindow window) : Device
{
    readonly (string Language, string Country) speech = ReadSpeech();
    bool writing;

    public override string Clipboard
    {
        get => SDL_GetClipboardText() ?? "";
        set => SDL_SetClipboardText(value ?? "");
    }

    public override string Language => speech.Language;
    public override string Country => speech.Country;
    public override string Model => $"{RuntimeInformation.OSArchitecture} computer";
    public override string System => RuntimeInformation.OSDescription;
    public override bool HasNetwork => NetworkInterface.GetIsNetworkAvailable();

    public override unsafe int Battery
    {
        get
        {
            int seconds, percent;
            SDL_GetPowerInfo(&seconds, &percent);
            // A level that SDL can't tell comes as -1, as on a machine without a battery, and
            // counts as full.
            return percent is >= 0 and <= 100 ? percent : 100;
        }
    }

    public override bool IsWriting
    {
        get => writing;
        set
        {
            // Only a change reaches the window, so setting true twice starts text input once.
            if (writing != value)
                window.TakeText(value);
            writing = value;
        }
    }

    public override bool CanNotify => Notifier.IsThere;

    public override bool Notify(string title, string text) => Notifier.Show(title, text);

    protected override bool Open(string address)
    {
        if (SDL_OpenURL(address))
            return true;
        Logger.Warning($"[Device] {SDL_GetError()}");
        return false;
    }

    static unsafe (string, string) ReadSpeech()
    {
        using var known = SDL_GetPreferredLocales();
        if (known is null || known.Count == 0)
            return ("en", "");
        // The list is in order of preference. Its strings are copied into managed ones before the
        // list is freed on return, and a locale without a country gives "".
        var first = known[0];
        return (Marshal.PtrToStringUTF8((nint)first.language) ?? "en", Marshal.PtrToStringUTF8((nint)first.country) ?? "");
    }
}
