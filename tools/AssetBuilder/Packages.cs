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
        string[] command = ["npm", "ci", "--no-audit", "--no-fund", "--ignore-scripts"];
        // There npm is a script, which only finds its own files when the system's shell starts it.
        if (OperatingSystem.IsWindows())
            command = ["cmd", "/c", .. command];
        Console.WriteLine("Fetching icons, lettering, instruments and words, once …");
        using var npm = Process.Start(new ProcessStartInfo(command[0], command[1..]) { WorkingDirectory = tool });
        npm.WaitForExit();
        if (npm.ExitCode != 0)
            throw new InvalidOperationException("npm could not fetch the packages; after a change to package.json, run 'npm install' beside it");
    }
}
