using System.Diagnostics;
using System.Security.Cryptography;
using Newtonsoft.Json.Linq;

namespace AssetBuilder;

/// <summary>Icons, lettering, instruments and words that come as npm packages, exactly as the lock file names them.</summary>
public static class Packages
{
    static readonly string tool = Path.Combine(Builder.Root, "tools", "AssetBuilder");
    static readonly Lazy<string> folder = new(Locate);

    /// <summary>A file of a package, such as "@fontsource/lilita-one/files/…".</summary>
    public static string PathOf(string file) => Path.Combine(folder.Value, file);

    /// <summary>Fetches the packages if they aren't here yet.</summary>
    internal static bool AreHere(Faults faults)
    {
        try
        {
            return folder.Value is not null;
        }
        catch (InvalidOperationException fault)
        {
            faults.Add(fault.Message);
            return false;
        }
    }

    /// <summary>Changes with any package's version, so that what was made with the old one is made again.</summary>
    internal static string Hash => Convert.ToHexString(SHA256.HashData(File.ReadAllBytes(Path.Combine(tool, "package-lock.json"))), 0, 12);

    static string Locate()
    {
        var own = Path.Combine(tool, "node_modules");
        if (IsWhole(own))
            return own;
        var shared = Environment.GetEnvironmentVariable("VORNEL_PACKAGES");
        if (!string.IsNullOrEmpty(shared) && IsWhole(shared))
            return shared;
        Fetch();
        return own;
    }

    /// <summary>npm writes its own lock file last: without it the packages have only come in part.</summary>
    static bool IsWhole(string folder)
        => File.Exists(Path.Combine(folder, ".package-lock.json"))
        && JObject.Parse(File.ReadAllText(Path.Combine(tool, "package.json")))["dependencies"].Cast<JProperty>()
            .All(wanted => VersionOf(Path.Combine(folder, wanted.Name, "package.json")) == (string)wanted.Value);

    static string VersionOf(string package) => File.Exists(package) ? (string)JObject.Parse(File.ReadAllText(package))["version"] : null;

    static void Fetch()
    {
        string[] command =
        [
            "npm", "ci", "--no-audit", "--no-fund", "--ignore-scripts", "--loglevel=error",
            // Else it tries for two minutes without a word where the internet can't be reached.
            "--fetch-retry-mintimeout=1000", "--fetch-retry-maxtimeout=5000",
        ];
        // There npm is a script, which only finds its own files when the system's shell starts it.
        if (OperatingSystem.IsWindows())
            command = ["cmd", "/c", .. command];
        Console.WriteLine("Fetching icons, lettering, instruments and words, once …");
        using var npm = Process.Start(new ProcessStartInfo(command[0], command[1..]) { WorkingDirectory = tool, RedirectStandardError = true });
        string errors = npm.StandardError.ReadToEnd();
        npm.WaitForExit();
        if (npm.ExitCode == 0)
            return;
        throw new InvalidOperationException(errors.Split('\n').FirstOrDefault(static line => line.Contains("failed, reason:")) is { } unreached
            ? $"{unreached}\nIcons, lettering, instruments and words are still to be fetched from the internet, which can't be reached now. Please try again when it can."
            : $"{errors}npm could not fetch icons, lettering, instruments and words; after a change to package.json, run 'npm install' beside it.");
    }
}
