/*
 * Turns the words after ./pack into the settings that the packing runs on. Read starts from the
 * defaults in the fields, lets each word overwrite one of them, and gives null for words that
 * don't fit together. Packer.Make and Release then take the form as it is, so contradictions have
 * to be caught here. The properties derive from Runtime and Config and hold no state of their own.
 */
using Engine;

namespace AssetBuilder.Packing;

/// <summary>What ./pack is asked to make.</summary>
public sealed class PackForm
{
    /// <summary>
    /// Kept by hand beside the switch in Read: a new word has to go into both.
    /// </summary>
    internal const string Help = """
        ./pack SYSTEM [full | base] [release | prepare | debug] [main | sub] [en | us] [OPTIONS]
            a folder in artifacts/pack that runs without the SDK. SYSTEM is linux, windows or macos; or linux-arm64, win-arm64, osx-x64.
            A base package leaves out the later days, and fetches them and all updates from ./serve.
        ./pack update [OPTIONS]
            the content as it is now, for ./serve to hand to base packages. Making a base package does this too.

            --server ADDRESS    where base packages will find ./serve: https://…. Unless said, as at the last update, or http://127.0.0.1:7420
            --news KEY          the text that tells of the update
            --reward ITEMS      its present, such as "1004;3|2002;1"; "" for none
            --to FOLDER         instead of artifacts/pack/NAME; a package that is there is replaced
            --updates FOLDER    instead of artifacts/updates
        """;

    /// <summary>The system as .NET names it; null when only an update is wanted.</summary>
    public string Runtime;
    /// <summary>
    /// Main, release and full are also what Name leaves out. "windows base us" gives
    /// VornelRestaurant-win-x64-base-us.
    /// </summary>
    public PackConfigVO Config = new() { PackType = "main", PackMode = "release", ResMode = "full" };
    /// <summary>Null for the one that the last update has named.</summary>
    public string Server;
    /// <summary>
    /// Release writes this and Reward into the version's notice only when the content or the
    /// address has changed.
    /// </summary>
    public string News = "Update_News";
    public string Reward = "1004;3|2002;1";
    /// <summary>
    /// Null lets Packer.Make choose artifacts/pack and Name.
    /// </summary>
    public string To;
    public string Updates = Path.Combine(Builder.Root, "artifacts", "updates");

    /// <summary>
    /// Decides whether the packer publishes an update as well, and whether Release.Fill leaves the
    /// later bundles out.
    /// </summary>
    public bool IsBase => Config.ResMode == "base";
    /// <summary>
    /// For an update Runtime is null, and the comparison with true turns that into false.
    /// </summary>
    internal bool IsForLinux => Runtime?.StartsWith("linux", StringComparison.Ordinal) == true;
    internal bool IsForMac => Runtime?.StartsWith("osx", StringComparison.Ordinal) == true;

    /// <summary>Says only what is unusual about it.</summary>
    internal string Name => string.Join('-', new[] { "VornelRestaurant", Runtime, Config.PackType, Config.ResMode, Config.PackMode, Config.Language }
        .Except(["main", "full", "release", "en"]));

    /// <returns>Null when the words make no sense.</returns>
    internal static PackForm Read(string[] words)
    {
        var form = new PackForm();
        bool isUpdate = false;
        for (int i = 0; i < words.Length; i++)
        {
            // An option as the last word has no value; its case then doesn't match, and it falls
            // to default like an unknown word.
            bool hasValue = i + 1 < words.Length;
            switch (words[i])
            {
                case "update": isUpdate = true; break;
                case "linux": form.Runtime = "linux-x64"; break;
                case "windows": form.Runtime = "win-x64"; break;
                case "macos": form.Runtime = "osx-arm64"; break;
                case "linux-arm64" or "win-arm64" or "osx-x64": form.Runtime = words[i]; break;
                // Words may come in any order, and of two for the same setting the later wins.
                case "full" or "base": form.Config.ResMode = words[i]; break;
                case "release" or "prepare" or "debug": form.Config.PackMode = words[i]; break;
                case "main" or "sub": form.Config.PackType = words[i]; break;
                case "en" or "us": form.Config.Language = words[i]; break;
                // The end slash goes because Release appends /updates/ and the version to it.
                case "--server" when hasValue: form.Server = words[++i].TrimEnd('/'); break;
                case "--news" when hasValue: form.News = words[++i]; break;
                case "--reward" when hasValue: form.Reward = words[++i]; break;
                // Made absolute at once, from the folder in which the command was started.
                case "--to" when hasValue: form.To = Path.GetFullPath(words[++i]); break;
                case "--updates" when hasValue: form.Updates = Path.GetFullPath(words[++i]); break;
                default: return null;
            }
        }
        // Exactly one of the two must be asked for: "update" alone and "linux" alone pass, while
        // "update linux" and no words at all give null. A named server must also pass
        // WebRequest.IsProtected; without one, Release settles the address.
        return isUpdate == form.Runtime is null && (form.Server is null || WebRequest.IsProtected(form.Server)) ? form : null;
    }
}
