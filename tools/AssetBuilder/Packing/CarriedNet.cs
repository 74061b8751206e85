/*
 * Picks the version of .NET that goes into a self-contained package, and reads back which one went
 * in. Newest asks NuGet's sources through the dotnet command and, when they yield nothing fitting,
 * looks into the package folders on this computer. NewestOf filters both lists alike.
 * Packer.Publish hands the result to dotnet publish, and Packer.Make later calls In on the
 * published folder for its closing message.
 */
using System.Diagnostics;
using Newtonsoft.Json.Linq;

namespace AssetBuilder.Packing;

/// <summary>The .NET that a package carries for good: the newest patch that there is, which the packing computer's SDK needn't know yet.</summary>
static class CarriedNet
{
    /// <returns>Null leaves the choice to the SDK.</returns>
    internal static string Newest(string runtime)
    {
        string pack = $"microsoft.netcore.app.runtime.{runtime}";
        // Null comes from a failed search as well as from an answer without a fitting version;
        // both lead to the local folders.
        if (NewestOf(InRegistry(pack)) is { } newest)
            return newest;
        Console.WriteLine("NuGet can't be asked for the newest .NET now: the package gets the newest that is on this computer.");
        return NewestOf(OnComputer(pack));
    }

    /// <summary>What a published game carries.</summary>
    internal static string In(string published)
        => (string)JObject.Parse(File.ReadAllText(Path.Combine(published, "VornelRestaurant.runtimeconfig.json")))
            .SelectToken("$..includedFrameworks[0].version");

    static IEnumerable<string> InRegistry(string pack)
    {
        string[] arguments = ["package", "search", pack, "--exact-match", "--format", "json"];
        using var dotnet = Process.Start(new ProcessStartInfo("dotnet", arguments) { RedirectStandardOutput = true });
        // Read to the end before waiting: a child that fills the pipe would otherwise block, and
        // both would wait for good.
        string answer = dotnet.StandardOutput.ReadToEnd();
        dotnet.WaitForExit();
        // A failed search becomes an empty list, not an exception, so that packing goes on with
        // what is here.
        return dotnet.ExitCode == 0 ? JObject.Parse(answer).SelectTokens("$..packages[*].version").Select(static version => (string)version) : [];
    }

    /// <summary>
    /// A store has a folder for the pack, and in it one for each version, so the folder names are
    /// the versions. Stores without the pack are passed over.
    /// </summary>
    static IEnumerable<string> OnComputer(string pack)
        => Packer.Stores(Path.Combine(Builder.Root, "artifacts", "obj", "AssetBuilder", "project.assets.json"))
            .Select(store => Path.Combine(store, pack)).Where(Directory.Exists).SelectMany(Directory.GetDirectories).Select(Path.GetFileName);

    /// <summary>
    /// Keeps the major and minor version that this tool itself runs on. Names with a suffix, such
    /// as 9.0.0-rc.1, don't parse and drop out. Versions are compared as numbers: on 9.0, 9.0.10
    /// beats 9.0.9, which as text would win. Null when none is left.
    /// </summary>
    static string NewestOf(IEnumerable<string> versions)
        => versions.Select(static name => Version.TryParse(name, out var version) ? version : null)
            .Where(static version => version?.Major == Environment.Version.Major && version.Minor == Environment.Version.Minor).Max()?.ToString();
}
