using Engine;
using QTK;

namespace AssetBuilder.Packing;

/// <summary>The built content as bundles with their manifests: a folder for the server, of which packages take what they come with.</summary>
public sealed class Release
{
    const string Table = "defaultWrap", VersionFile = "version.manifest", ProjectFile = "project.manifest";
    static readonly Version game = typeof(Opening).Assembly.GetName().Version;
    static readonly DateTime firstDay = new(2025, 1, 1);

    readonly string content, folder;
    readonly List<AssetEntry> built;
    readonly ProjectManifest project = new();
    VersionManifest version;

    /// <summary>Writes the bundles, and last the manifests. Content that is as it was keeps its version and its notice.</summary>
    /// <param name="updates">Gets a folder for this version of the game: data is only ever offered to the code that it was built with.</param>
    public Release(string content, string updates, PackForm form)
    {
        this.content = content;
        folder = Directory.CreateDirectory(Path.Combine(updates, game.ToString(3))).FullName;
        built = [.. File.ReadLines(Path.Combine(content, Assets.Index)).Select(AssetEntry.Parse)];
        var bundles = BundlePlan.Of(built);
        string drafts = Directory.CreateDirectory(folder + ".new").FullName;
        Parallel.ForEach(bundles, bundle => AssetBundle.Write(Path.Combine(drafts, bundle.Key), [.. bundle], content));
        new AssetDatas().SaveAssetDataGroup(Path.Combine(drafts, Table), TableOf(bundles));
        foreach (string name in bundles.Select(static bundle => bundle.Key).Append(Table).Order(StringComparer.Ordinal))
        {
            string path = Path.Combine(folder, name);
            File.Move(Path.Combine(drafts, name), path, true);
            project.DataList.Add(new() { Name = name, Md5 = MD5.BuildFileMd5(path), Size = new FileInfo(path).Length / 1024f });
        }
        Directory.Delete(drafts, true);
        WriteManifests(form);
    }

    public string Versions => version.Versions;
    public string Address => version.versionManifestUrl;

    /// <summary>Writes the content folder of a package.</summary>
    public void Fill(string to, PackForm form)
    {
        Directory.CreateDirectory(to);
        var index = new List<AssetEntry>();
        string[] later = form.IsBase ? BundlePlan.Later : [];
        // One behind the server's: that is what makes a base package fetch the rest.
        string own = (Versions.ToInt() - 1).ToString();
        var packed = new ProjectManifest { Versions = own, DataList = project.DataList.FindAll(file => !later.Contains(file.Name)) };
        foreach (var file in packed.DataList)
            File.Copy(Path.Combine(folder, file.Name), Path.Combine(to, file.Name), true);
        index.Add(new(Table, "text", Table));
        Add("project", Json.Write(packed));
        if (form.IsBase)
            Add("version", Json.Write(ManifestOf(own, version.versionManifestUrl)));
        Add("PackageConfig", File.ReadAllText(Path.Combine(content, built.Find(static entry => entry.Name == "PackageConfig").Path)));
        Add("pack_bundle_config", Json.Write(new
        {
            form.Config.PackType, form.Config.PackMode, form.Config.ResMode, form.Config.Language,
            PackList = new[] { new PackCheckUnit { pack_type = "main", build_out = [.. later] } },
        }));
        var table = new AssetDataGroup(Wraps.Names[0]);
        index.ForEach(entry => table.AddAssetData(entry.Name, ResType.Internal, [], $"text/{entry.Name}"));
        new AssetDatas().SaveAssetDataGroup(Path.Combine(to, table.Key), table);
        index.Add(new(table.Key, "text", table.Key));
        if (form.Config.PackMode != "release" && built.Find(static entry => entry.Name == BundlePlan.DebugFont) is var letters)
        {
            // Only the developer menu's console reads them.
            File.Copy(Path.Combine(content, letters.Path), Path.Combine(to, Path.GetFileName(letters.Path)), true);
            index.Add(letters with { Path = Path.GetFileName(letters.Path) });
        }
        File.WriteAllLines(Path.Combine(to, Assets.Index), index.Select(static entry => entry.ToString()));
        // The server inside the game reads it.
        string meanings = Path.Combine("dictionary", "meanings.txt");
        Directory.CreateDirectory(Path.Combine(to, "dictionary"));
        File.Copy(Path.Combine(content, meanings), Path.Combine(to, meanings), true);

        void Add(string name, string text)
        {
            File.WriteAllText(Path.Combine(to, name + ".json"), text);
            index.Add(new(name, "text", name + ".json"));
        }
    }

    AssetDataGroup TableOf(ILookup<string, AssetEntry> bundles)
    {
        var table = new AssetDataGroup(Table);
        var homes = bundles.SelectMany(static bundle => bundle.Select(entry => (entry, bundle.Key))).ToDictionary();
        foreach (var bundle in bundles)
            table.AddAssetData(bundle.Key, ResType.AssetBundle, [], "");
        foreach (var entry in built.Where(entry => Wraps.IsAskedFor(entry) && homes.ContainsKey(entry)))
            table.AddAssetData(entry.Name, ResType.ABAsset, [homes[entry]], $"{entry.Kind}/{entry.Name}");
        // Past the test for names that come twice: a picture may be called like a screen.
        table.AssetDataArray.AddRange(built.Where(static entry => entry.Kind == "sprite")
            .Select(static entry => new AssetData(entry.Name, ResType.Sprite, [entry.Atlas], "")));
        return table;
    }

    void WriteManifests(PackForm form)
    {
        version = Read<VersionManifest>(VersionFile);
        string address = form.Server is null && version is not null ? version.versionManifestUrl
            : form.Server == WebRequest.InsideAddress ? form.Server : $"{form.Server ?? "http://127.0.0.1:7420"}/updates/{game.ToString(3)}";
        if (version?.versionManifestUrl == address && Json.Write(Read<ProjectManifest>(ProjectFile)?.DataList) == Json.Write(project.DataList))
            return;
        // Counted in minutes, so that it also rises when this folder is lost. Even numbers are the packages'.
        int number = Math.Max(version?.Versions.ToInt() + 2 ?? 3, (int)(WallClock.Now - firstDay).TotalMinutes * 2 + 1);
        version = ManifestOf(project.Versions = number.ToString(), address);
        version.hot = RecordJson.Write(new HotData { Version = Versions, Content = form.News, Reward = form.Reward });
        Write(ProjectFile, project);
        Write(VersionFile, version);
    }

    static VersionManifest ManifestOf(string versions, string address) => new()
    {
        NameVersion = (game.Major * 1000L + game.Minor) * 1000 + game.Build, Versions = versions, projectManifestUrl = address, versionManifestUrl = address,
    };

    T Read<T>(string name) where T : class => File.Exists(Path.Combine(folder, name)) ? SerializeHelper.LoadJson<T>(Path.Combine(folder, name)) : null;

    /// <summary>A running server never hands out half of it.</summary>
    void Write(string name, object manifest)
    {
        string path = Path.Combine(folder, name);
        File.WriteAllText(path + ".new", Json.Write(manifest));
        File.Move(path + ".new", path, true);
    }
}
