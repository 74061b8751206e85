/*
 * Plays updates of the game's content with real files in three folders: the package, what the
 * server offers, and the data folder that receives downloads. The constructor publishes version 2
 * as the package and version 3 on the server, then starts the game. Update runs one complete check
 * and download, and Start begins the game anew on the same folders. Text then shows which version
 * of an asset is in use, asked tells which files were requested, and way can spoil or withhold a
 * file before it arrives.
 */
using QTK;

namespace Tests;

/// <summary>A tiny base package, and a server that has a newer version of it.</summary>
public sealed class HotPatchTests : World
{
    readonly string package, served, data;
    readonly List<string> asked = [];
    /// <summary>What becomes of a file on its way; null when it doesn't come.</summary>
    Func<string, byte[], byte[]> way = static (_, bytes) => bytes;

    static HotPatchManager Patcher => HotPatchManager.Instance;

    public HotPatchTests()
    {
        (package, served, data) = (Folder("package"), Folder("served"), Folder("data"));
        DataFolder.Path = data;
        // The package has no later.bundle. Day7 is therefore known from its table but can't be
        // loaded until an update has brought that bundle.
        var packed = Publish(package, "2", ("tables", "Item", "old"), ("same", "Menu", "soup"));
        Put(package, "project", Json.Write(packed));
        Put(package, "version", Version("2"));
        Put(package, "pack_bundle_config", """{"ResMode":"base","PackList":[{"pack_type":"main","build_out":["later.bundle"]}]}""");
        File.WriteAllLines(Path.Combine(package, Assets.Index),
            new[] { "version", "project", "pack_bundle_config", "defaultWrap" }.Select(name => new AssetEntry(name, "text", name).ToString()));
        Serve("3", "new");
        Start();
    }

    string Folder(string name) => Directory.CreateDirectory(Path.Combine(Home, name)).FullName;
    static void Put(string folder, string name, string text) => File.WriteAllText(Path.Combine(folder, name), text);

    /// <summary>
    /// The address can be replaced so that a test can send the game elsewhere for the project
    /// manifest.
    /// </summary>
    static string Version(string number, string address = WebRequest.InsideAddress)
        => Json.Write(new VersionManifest { Versions = number, projectManifestUrl = address, versionManifestUrl = WebRequest.InsideAddress });

    /// <summary>
    /// Writes one bundle for each asset, then the table, and returns a manifest with their digests.
    /// The digests are computed from the finished files, so the table has to be saved first.
    /// </summary>
    ProjectManifest Publish(string folder, string number, params (string Bundle, string Asset, string Text)[] assets)
    {
        var table = new AssetDataGroup("defaultWrap");
        foreach (var (bundle, asset, text) in assets)
        {
            Put(Folder("built"), asset, text);
            AssetBundle.Write(Path.Combine(folder, bundle + ".bundle"), [new(asset, "text", asset)], Folder("built"));
        }
        // The table lists all three bundles whether or not they were passed in, which is how the
        // package knows of one that it lacks.
        foreach (var (bundle, asset) in new[] { ("tables.bundle", "Item"), ("same.bundle", "Menu"), ("later.bundle", "Day7") })
        {
            table.AddAssetData(bundle, ResType.AssetBundle, [], "");
            table.AddAssetData(asset, ResType.ABAsset, [bundle], "text/" + asset);
        }
        new AssetDatas().SaveAssetDataGroup(Path.Combine(folder, table.Key), table);
        var files = assets.Select(static asset => asset.Bundle + ".bundle").Append(table.Key);
        return new() { Versions = number,
            DataList = [.. files.Select(name => new FileData { Name = name, Md5 = MD5.BuildFileMd5(Path.Combine(folder, name)) })] };
    }

    /// <summary>
    /// The change is made after the digests are taken and before the manifest is written, so a test
    /// can make an entry disagree with its file.
    /// </summary>
    void Serve(string number, string item, Action<ProjectManifest> change = null)
    {
        var project = Publish(served, number, ("tables", "Item", item), ("same", "Menu", "soup"), ("later", "Day7", "story"));
        change?.Invoke(project);
        Put(served, "project.manifest", Json.Write(project));
        Put(served, "version.manifest", Version(number));
    }

    /// <summary>
    /// Ends the running game and goes through the start in order: open the package, let
    /// CheckResource look at what is there, then Init. The folders are left alone, so downloads and
    /// damage from before are found again.
    /// </summary>
    void Start()
    {
        Frame.Reset();
        PackedBundles.Open(package);
        ResMgr.Instance.CheckResource();
        ResMgr.Instance.Init();
        WebRequest.Inside = call =>
        {
            // Drops the slash at the front of the path. The name is noted before the answer is
            // made, so requests that fail are counted too.
            string name = call.Path[1..];
            asked.Add(name);
            return new(200, way(name, File.ReadAllBytes(Path.Combine(served, name))) ?? throw new IOException("gone"), new Dictionary<string, string>());
        };
    }

    /// <returns>Null when there was nothing to fetch.</returns>
    bool? Update()
    {
        // Stays null if the callback isn't called; otherwise it tells whether the update
        // succeeded.
        bool? result = null;
        asked.Clear();
        Patcher.ManualDownload(isDone => result = isDone);
        GameWorld.WaitFor(() => !Patcher.IsDownloading());
        return result;
    }

    /// <summary>
    /// Gives null when the asset can't be loaded.
    /// </summary>
    static string Text(string name)
    {
        using var handle = new ResLoader();
        return handle.LoadSync<TextAsset>(name)?.Text;
    }

    [Fact]
    public void What_was_left_out_is_there_at_once_and_what_has_changed_with_the_next_start()
    {
        Assert.False(StaticDataManager.instance.IsLoadFinish(false));
        Assert.True(Update());
        // same.bundle isn't asked for, because its content is the same in both versions.
        Assert.Equal(["version.manifest", "project.manifest", "tables.bundle", "later.bundle"], asked);
        // Day7 was missing and can be used at once, while Item keeps its old text until the next
        // start.
        Assert.Equal((true, "story", "old", "3"), (StaticDataManager.instance.IsLoadFinish(false), Text("Day7"), Text("Item"), Patcher.ResVersions));
        Start();
        Assert.Equal(("story", "new", "soup"), (Text("Day7"), Text("Item"), Text("Menu")));
        Assert.Null(Update());

        // A bundle that is being read is replaced, by one that the package has too.
        Serve("5", "old");
        Patcher.ResetVersionFile();
        Assert.True(Update());
        Assert.Equal("new", Text("Item"));
        Start();
        Assert.Equal("old", Text("Item"));
    }

    [Fact]
    public void A_batch_ends_without_its_bundle_and_loads_once_that_has_come()
    {
        using var handle = new ResLoader();
        int ends = 0;
        // One asset of the batch is in the package and the other lies in the missing bundle. The
        // batch must still end, with Item loaded and the trouble reported.
        handle.Add2Load(["Item", "Day7"]);
        handle.LoadAsync(() => ends++);
        GameWorld.WaitFor(() => ends > 0, () => { Assets.AwaitReading(); Frame.Tick(); });
        Assert.Equal(["Failed Load AssetBundle:later.bundle", "Failed to Load Asset, Not Find AssetBundleImage:later.bundle"],
            Faults.Select(static fault => fault.Split('\n')[0]).Distinct());
        Faults.Clear();
        Assert.Equal("old", ResMgr.Instance.GetAsset<TextAsset>("Item").Text);
        Update();
        // The same loader finds Day7 after the update, and the callback of the batch must not run
        // a second time.
        Assert.Equal(("story", 1), (handle.LoadSync<TextAsset>("Day7").Text, ends));
    }

    [Fact]
    public void A_damaged_package_says_so_instead_of_playing_on_without_its_screens()
    {
        string path = Path.Combine(package, "same.bundle");
        // The bundle loses its last byte, and the start has to stop with its name in the message.
        File.WriteAllBytes(path, File.ReadAllBytes(path)[..^1]);
        Assert.Contains("same.bundle", Assert.Throws<ContentException>(Start).Message);
    }

    [Fact]
    public void A_spoilt_file_is_fetched_again_and_what_has_come_is_not()
    {
        // The bundle doesn't arrive, and the update gives up after five requests for it.
        way = static (name, bytes) => name == "later.bundle" ? null : bytes;
        Assert.False(Update());
        Assert.Equal(5, asked.Count(name => name == "later.bundle"));
        int spoilt = 2;
        // The first two answers lose their first byte and the third is whole, which makes three
        // requests. Skip passes over the two manifests; tables.bundle is not among the rest,
        // because it had already come with the failed update.
        way = (name, bytes) => name == "later.bundle" && spoilt-- > 0 ? bytes[1..] : bytes;
        Assert.True(Update());
        Assert.Equal(["later.bundle", "later.bundle", "later.bundle"], asked.Skip(2));
    }

    [Theory]
    [InlineData("digest")]
    [InlineData("no room")]
    [InlineData("no place")]
    [InlineData("no manifest")]
    [InlineData("open line")]
    [InlineData("../x.bundle")]
    [InlineData("store.db")]
    [InlineData("Game.dll")]
    public void An_update_that_fails_changes_nothing(string trouble)
    {
        // Index 2 in the list is later.bundle, after tables and same. The two directories take up
        // the path of the download or of the installed file, so no file can be written there. The
        // last three cases put their own text into the manifest as a file name.
        if (trouble == "digest")
            Serve("3", "new", static project => project.DataList[2].Md5 = "0");
        else if (trouble == "no room")
            Directory.CreateDirectory(Path.Combine(data, "DownLoad", "later.bundle"));
        else if (trouble == "no place")
            Directory.CreateDirectory(Path.Combine(data, "later.bundle"));
        else if (trouble == "no manifest")
            Put(served, "project.manifest", "<html>");
        else if (trouble == "open line")
            Put(served, "version.manifest", Version("3", "http://example.org"));
        else
            Serve("3", "new", project => project.DataList[2].Name = trouble);
        // Taken after the trouble is set up, so that only what the update does can make a
        // difference.
        string[] before = Outside();
        Assert.False(Update());
        Assert.Equal(before, Outside());
        Start();
        Assert.Equal(("old", false), (Text("Item"), StaticDataManager.instance.IsLoadFinish(true)));

        // Lists each file outside the download folder with its digest, in a fixed order, so added,
        // removed and altered files all show.
        string[] Outside() =>
        [
            .. Directory.GetFiles(Home, "*", SearchOption.AllDirectories).Where(path => !path.StartsWith(ResMgr.Instance.GetDownloadPath())).Order()
                .Select(static path => path + MD5.BuildFileMd5(path)),
        ];
    }

    [Theory]
    [InlineData(0), InlineData(1), InlineData(2), InlineData(3), InlineData(4)]
    public void An_update_that_is_killed_between_its_renames_is_finished_before_anything_is_read(int moved)
    {
        Update();
        Serve("5", "newest");
        string work = ResMgr.Instance.GetDownloadPath();
        string[] names = ["tables.bundle", "later.bundle", "project.manifest", "version.manifest"];
        foreach (string name in names)
            File.Copy(Path.Combine(served, name), Path.Combine(work, name), true);
        // Builds the state of an interrupted installation by hand: the new files lie in the work
        // folder beside the list of names to be moved.
        File.WriteAllLines(Path.Combine(work, "installing.txt"), names);
        // With moved = 2, tables.bundle is exchanged completely, while the old later.bundle has
        // been put aside and the new one still waits in the work folder. With 0 nothing has been
        // moved yet.
        foreach (string name in names.Take(moved))
        {
            File.Move(Path.Combine(data, name), Path.Combine(work, name + ".old"));
            // The last one was killed between its own two renames.
            if (name != names[moved - 1])
                File.Move(Path.Combine(work, name), Path.Combine(data, name));
        }
        Start();
        Assert.Equal(("newest", "story"), (Text("Item"), Text("Day7")));
        Assert.Null(Update());
        // The list and the files put aside must be gone, or a later start could take the
        // installation for unfinished.
        Assert.Equal(["version.manifest"], Directory.GetFiles(work).Select(Path.GetFileName));
    }

    [Fact]
    public void A_damaged_download_or_a_newer_game_falls_back_on_the_package()
    {
        Update();
        // The downloaded tables.bundle no longer fits, so Item comes from the package again. The
        // download of later.bundle is whole and stays in use, and the next update repairs the
        // rest.
        Put(data, "tables.bundle", "Vornel");
        Start();
        Assert.Equal(("old", "story"), (Text("Item"), Text("Day7")));
        Assert.True(Update());

        // Package version 4 is above the downloaded 3, so its own Item wins over the download.
        // Day7 still comes from the downloaded bundle, which the package lacks.
        Put(package, "version", Version("4"));
        Start();
        Assert.Equal(("old", "story"), (Text("Item"), Text("Day7")));
    }
}
