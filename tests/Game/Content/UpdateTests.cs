/*
 * Acts out the start of a game whose package lacks some files. The constructor writes the package
 * into Home and opens it, with a data folder beside it for files that came later. Tests put files
 * there through Keep, let CheckResource weigh them against the package, and then look at which
 * files and manifest entries are left. The index has to be written before Assets.Open, and the
 * data folder is set before Keep can use it.
 */
using QTK;

namespace Tests;

/// <summary>A package that left files out, and the files that came after it.</summary>
public sealed class UpdateTests : World
{
    static ResMgr files => ResMgr.Instance;

    public UpdateTests()
    {
        DataFolder.Path = Directory.CreateDirectory(Path.Combine(Home, "data")).FullName;
        GameConst.RES_TYPE = ResConstType.BASE;
        Pack("version", """{"Versions":"5","versionManifestUrl":"https://here"}""");
        // The name ../kept leads out of the data folder; a test below shows that a file there
        // survives the replacement.
        Pack("project", """{"Versions":"5","DataList":[{"Name":"packed"},{"Name":"../kept"}]}""");
        // Harbour is listed here but is not in the package, so it counts as missing until the data
        // folder has it.
        Pack("pack_bundle_config", """{"PackList":[{"pack_type":"Main","build_out":["Harbour"]}]}""");
        File.WriteAllLines(Path.Combine(Home, Assets.Index),
            new[] { "version", "project", "pack_bundle_config" }.Select(name => new AssetEntry(name, "text", name).ToString()));
        Assets.Open(Home);
    }

    void Pack(string name, string text) => File.WriteAllText(Path.Combine(Home, name), text);
    static void Keep(string name, string text = "") => File.WriteAllText(DataFolder.File(name), text);

    [Fact]
    public void The_first_start_takes_over_what_it_came_with()
    {
        files.CheckResource();
        Assert.False(files.CheckNeedDownloading());
        Assert.Equal("5", SerializeHelper.LoadJson<VersionManifest>(DataFolder.File("version.manifest")).Versions);

        // Without its manifest the folder looks like a first start again, but the tag set next
        // makes the check ask for downloads.
        File.Delete(DataFolder.File("version.manifest"));
        files.CreatNeedAddResTag();
        files.CheckResource();
        Assert.True(files.CheckNeedDownloading());
    }

    /// <summary>
    /// The package has version 5. An older 4 is replaced; an equal 5 is replaced only if its
    /// address differs, and then more is to be loaded; a newer 6 stays, whatever its address.
    /// </summary>
    [Theory]
    [InlineData("4", "https://here", true, false)]
    [InlineData("5", "https://here", false, false)]
    [InlineData("5", "https://elsewhere", true, true)]
    [InlineData("6", "https://elsewhere", false, false)]
    public void Newer_files_replace_older_ones(string loaded, string from, bool replaces, bool loadsMore)
    {
        // The value of hot is itself JSON inside a string, hence the escaped quotes.
        Keep("version.manifest", $$"""{"Versions":"{{loaded}}","versionManifestUrl":"{{from}}","hot":"{\"Version\":\"9\",\"Reward\":\"1004;3\"}"}""");
        Keep("project.manifest", """{"DataList":[{"Name":"packed"},{"Name":"later"},{"Name":"lost"}]}""");
        Keep("packed");
        Keep("later");
        Keep("../kept");
        Assert.Equal("1004;3", files.GetHotDataBy(VersionInfoType.DONE).Reward);
        // Just the finished manifest was written, so a download under way has no data.
        Assert.Null(files.GetHotDataBy(VersionInfoType.DOING));

        files.CheckResource();
        // When the package wins, the later copy of packed is deleted, which is why the first value
        // is the opposite of replaces.
        Assert.Equal((!replaces, loadsMore), (File.Exists(DataFolder.File("packed")), files.CheckNeedDownloading()));
        var known = SerializeHelper.LoadJson<ProjectManifest>(DataFolder.File("project.manifest")).DataList.ConvertAll(file => file.Name);
        // After a replacement the list is the package's own plus later, which lies in the folder;
        // lost has no file and is dropped. Otherwise the loaded list stays untouched, lost
        // included.
        Assert.Equal(replaces ? ["packed", "../kept", "later"] : ["packed", "later", "lost"], known);
        Assert.True(File.Exists(DataFolder.File("../kept")));
    }

    [Fact]
    public void A_file_is_read_out_of_a_package()
    {
        string package = Path.Combine(Home, "game.apk");
        // Both usings end with the write, so the archive is complete and closed before it is read.
        using (var archive = System.IO.Compression.ZipFile.Open(package, System.IO.Compression.ZipArchiveMode.Create))
        using (var entry = new StreamWriter(archive.CreateEntry("assets/note").Open()))
            entry.Write("hello");
        using var read = new StreamReader(ResMgr.OpenReadStream(package + "!/assets/note"));
        Assert.Equal("hello", read.ReadToEnd());
    }

    [Fact]
    public void The_tables_know_whether_files_are_still_missing()
    {
        string told = null;
        AnalyticInit.Events = (name, data) => told = name + data;
        Assert.False(StaticDataManager.instance.IsLoadFinish(false));
        Assert.Equal("""g_update_check{"g_update_outFile":["harbour"]}""", told);
        // An empty file is enough, since its presence is what counts. The argument matters too:
        // with the file in place, false still gives false.
        Keep("harbour");
        Assert.False(StaticDataManager.instance.IsLoadFinish(false));
        Assert.True(StaticDataManager.instance.IsLoadFinish(true));
    }
}
