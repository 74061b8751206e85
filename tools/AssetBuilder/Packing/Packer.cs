/*
 * Makes an update, a package, or both from the built content. Make has Release write the bundles,
 * publishes the game with dotnet, and puts everything together in a draft folder beside the
 * target, which takes the target's place at the very end. Until then a failure leaves the earlier
 * package as it was. Folders that are to be replaced must pass IsFree first, which knows a package
 * by its notices.
 */
using System.Diagnostics;
using Newtonsoft.Json.Linq;

namespace AssetBuilder.Packing;

/// <summary>What ./pack does once the assets are built.</summary>
static class Packer
{
    static readonly string home = Path.Combine(Builder.Root, "artifacts", "pack");

    /// <summary>
    /// False when the target is occupied or dotnet publish fails; other trouble comes as an
    /// exception.
    /// </summary>
    internal static bool Make(PackForm form)
    {
        string to = form.To ?? Path.Combine(home, form.Name);
        // Asked before the bundles are written, so that a wrong folder costs no time. An update
        // alone doesn't touch this folder.
        if (form.Runtime is not null && !IsFree(to))
        {
            Console.Error.WriteLine($"{to} holds other things than a package. Please name an empty folder.");
            return false;
        }
        // A full package takes no updates, so making one publishes none.
        bool isServed = form.Runtime is null || form.IsBase;
        // The constructor writes the bundles and manifests. For a full package they go to a
        // working folder, from which Fill copies them below.
        var release = new Release(Builder.Content, isServed ? form.Updates : Path.Combine(home, "build", "bundles"), form);
        if (isServed)
            Console.WriteLine($"Version {release.Versions} of the content lies in {form.Updates}, and games look for it at {release.Address}");
        if (form.Runtime is null)
            return true;
        // Away from the developer's own builds, which are for this computer.
        string build = Path.Combine(home, "build", form.Runtime), published = Path.Combine(build, "published"), draft = to + ".new";
        // A draft that an earlier run left behind passes, being empty or having its notices.
        if (!IsFree(draft))
            throw new IOException($"{draft} is in the way");
        Remove(draft);
        // Files from an earlier publish would otherwise be copied into the package.
        Remove(published);
        if (!Publish(form.Runtime, build, published))
            return false;
        Directory.CreateDirectory(draft);
        // Comes first in the draft: should a later step fail, the notices let the next run
        // recognise the folder and clear it. The path follows from the ArtifactsPath that Publish
        // sets.
        Notices.Write(draft, published, Path.Combine(build, "obj", "Desktop", "project.assets.json"));
        string program = form.IsForMac ? MacApp.Make(draft, form.Runtime == "osx-arm64") : Path.Combine(draft, "game");
        // Has to come before the copying, since it creates the program's folder on the way to
        // content, and File.Copy creates none.
        release.Fill(Path.Combine(program, "content"), form);
        foreach (string file in Directory.GetFiles(published))
            // The libraries' own symbols are larger than the libraries.
            if (!file.EndsWith(".pdb", StringComparison.Ordinal))
                File.Copy(file, Path.Combine(program, Path.GetFileName(file)));
        // Needs the launcher already copied into game, and moves it up into the draft.
        if (!form.IsForMac)
            Launcher.Lift(program);
        if (form.IsForLinux)
            File.WriteAllText(Path.Combine(draft, "How to open.txt"), Launcher.HowToOpen);
        // Testers and the word game alone play on saves of their own, which are chosen before any content is open.
        if (form.Config is not { PackMode: "release", PackType: "main" })
            File.WriteAllText(Path.Combine(program, "pack_bundle_config.json"), Engine.Json.Write(new { form.Config.PackType, form.Config.PackMode }));
        // Directory.Move needs a target that doesn't exist. As the draft lies beside it, the move
        // is a mere renaming.
        Remove(to);
        Directory.Move(draft, to);
        long size = new DirectoryInfo(to).EnumerateFiles("*", SearchOption.AllDirectories).Sum(static file => file.Length);
        // Shifting by 20 bits divides by 1,048,576: 157,286,400 bytes show as 150 MB.
        Console.WriteLine($"{to}: {size >> 20} MB, with .NET {CarriedNet.In(published)}");
        return true;
    }

    /// <summary>Where NuGet keeps the libraries on this computer.</summary>
    /// <param name="restored">The file in which a build has noted it.</param>
    internal static IEnumerable<string> Stores(string restored)
        => JObject.Parse(File.ReadAllText(restored))["packageFolders"].Cast<JProperty>().Select(static store => store.Name);

    /// <summary>
    /// Free means absent, empty or packed here. Remove deletes with all contents, so this is what
    /// keeps a mistyped --to from emptying somebody's folder.
    /// </summary>
    static bool IsFree(string folder)
        => !Directory.Exists(folder) || !Directory.EnumerateFileSystemEntries(folder).Any() || Notices.AreIn(folder);

    static void Remove(string folder)
    {
        if (Directory.Exists(folder))
            Directory.Delete(folder, true);
    }

    static bool Publish(string runtime, string build, string to)
    {
        // The build folder has to exist before the icon is written into it.
        string icon = Path.Combine(Directory.CreateDirectory(build).FullName, "icon.ico");
        AppIcon.WriteForWindows(icon);
        // As an array the arguments need no quoting, even where a path has blanks. ArtifactsPath
        // keeps the intermediate files under the build folder too, where Make looks for
        // project.assets.json.
        string[] arguments =
        [
            "publish", Path.Combine(Builder.Root, "src", "Desktop"), "-c", "Release", "-r", runtime, "--self-contained", "-o", to,
            $"-p:ApplicationIcon={icon}", $"-p:ArtifactsPath={build}", "-p:DebugType=none", "-m:1", "-v", "q", "-nologo", "--tl:off",
        ];
        // Without a version found, the option is left out and the SDK decides.
        if (CarriedNet.Newest(runtime) is { } newest)
            arguments = [.. arguments, $"-p:RuntimeFrameworkVersion={newest}"];
        using var dotnet = Process.Start("dotnet", arguments);
        dotnet.WaitForExit();
        return dotnet.ExitCode == 0;
    }
}
