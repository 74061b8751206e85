/*
 * Exercises loading assets by name, counting who holds them, the tables that describe them, and
 * the reuse of board pieces. A ResLoader stands for one holder, and ResMgr.Instance keeps the
 * assets that loaders share, with a count for each. Released assets and batches move on in
 * Frame.Tick, which the tests call themselves, so an assertion before a tick sees a different
 * state from one after it. The constructor readies the content before ResMgr is initialised.
 */
using QTK;

namespace Tests;

public sealed class ResourceTests : World
{
    public ResourceTests()
    {
        Content.Ready();
        ResMgr.Instance.Init();
    }

    /// <summary>
    /// An asset that ResMgr does not keep counts as having zero holders.
    /// </summary>
    static int Holders(string name) => ResMgr.Instance.GetRes(name)?.RefCount ?? 0;

    [Fact]
    public void Every_kind_of_asset_is_loaded_by_its_name_alone()
    {
        var loader = new ResLoader();
        // Case does not matter in names: galleryview finds GalleryView, and below DENGPAO and
        // dengpao yield the very same object.
        Assert.Equal("GalleryView", loader.LoadSync<GameObject>("galleryview").Name);
        Assert.Equal(loader.LoadSprite("Dengpao").Size, Assets.Load<Sprite>("dengpao").Size);
        Assert.Same(loader.LoadSync<Sprite>("dengpao"), loader.LoadSprite("DENGPAO"));
        Assert.NotNull(loader.LoadSync<Atlas>("font_num_atlas"));
        Assert.True(loader.LoadSync<AudioClip>("sound_button_click").Length > 0);
        Assert.NotNull(loader.LoadSync<AnimationClip>("pop-in"));
        Assert.NotNull(loader.LoadSync<Material>("UI_UIGray"));
        Assert.Contains("PackMode", loader.LoadJsonSync("pack_bundle_config"));
        // A name that exists under another kind gives null, just like an unknown one, so the type
        // asked for is part of the lookup.
        Assert.Null(loader.LoadSync<AudioClip>("galleryview"));
        Assert.Null(loader.LoadSync<GameObject>("no such thing"));
        Assert.Null(loader.LoadSprite("no such thing"));
    }

    [Fact]
    public void A_table_of_assets_is_read_back_from_its_file()
    {
        string path = DataFolder.File("table");
        var tables = AssetDatas.Instance;
        // Saving has to come before Reset, which empties the groups. Loading the missing file then
        // leaves them empty without throwing, so the single group at the end can come from the
        // saved file alone.
        tables.SaveAssetDataGroup(path, tables.AllAssetDataGroup.Values.First());
        tables.Reset();
        tables.LoadAssetDataGroup(path + ".missing");
        Assert.Empty(tables.AllAssetDataGroup);
        tables.LoadAssetDataGroup(path);
        Assert.Single(tables.AllAssetDataGroup);
        Assert.All(["table", "other"], name => Assert.Equal(name, ResPathUtil.AssetBundleUrl2Name(ResPathUtil.AssetBundleName2Url(name))));
    }

    [Fact]
    public void An_asset_goes_in_the_frame_after_its_last_holder()
    {
        var (first, second) = (new ResLoader(), new ResLoader());
        var sound = first.LoadSync<AudioClip>("sound_button_click");
        Assert.Same(sound, second.LoadSync<AudioClip>("Sound_button_click"));
        // Loading again through the same loader adds no holder: three loads by two loaders make a
        // count of 2.
        first.LoadSync("sound_button_click");
        Assert.Equal(2, Holders("sound_button_click"));
        first.Dispose();
        Frame.Tick();
        Assert.Equal(1, Holders("sound_button_click"));
        // Giving up the last hold does not remove the asset yet: it can still be fetched until the
        // next tick, so a new holder in the same frame need not load it again.
        second.ReleaseRes("sound_button_click");
        Assert.Same(sound, ResMgr.Instance.GetAsset<AudioClip>("sound_button_click"));
        Frame.Tick();
        Assert.Null(ResMgr.Instance.GetRes("sound_button_click"));
    }

    [Fact]
    public void A_batch_ends_once_and_whoever_cannot_wait_gets_his_at_once()
    {
        string[] names = [.. Assets.Entries.Where(entry => entry.Kind == "sound").Take(20).Select(entry => entry.Name)];
        var (patient, hasty) = (new ResLoader(), new ResLoader());
        int ends = 0;
        // The unknown name must not keep the batch from ending.
        patient.Add2Load([.. names, "no such thing"]);
        patient.LoadAsync(() => ends++);
        Assert.Equal(ResState.Loading, ResMgr.Instance.GetRes(names[^1]).State);
        // The batch is still loading this sound; the synchronous call finishes it at once instead
        // of waiting for ticks.
        Assert.NotNull(hasty.LoadSync<AudioClip>(names[^1]));
        patient.ReleaseRes(names[0]);
        // The bound of 2000 rounds makes a batch that never ends fail the assertion below instead
        // of hanging the run.
        for (int i = 0; ends == 0 && i < 2000; i++)
        {
            Frame.Tick();
            Thread.Sleep(1);
        }
        // Progress reaches 1 although one name was unknown and another was released on the way.
        Assert.Equal((1, 1), (ends, patient.Progress));
        Assert.NotNull(patient.LoadSync<AudioClip>(names[1]));
        // This sound is already loaded, so the callback runs inside LoadAsync and ends is 2
        // without a tick.
        hasty.Add2Load([names[1]]);
        hasty.LoadAsync(() => ends++);
        Assert.Equal(2, ends);
    }

    [Fact]
    public void The_later_table_wins_and_a_broken_one_is_refused()
    {
        var tables = new AssetDatas();
        // Both groups hold the same names with different paths, which shows that the group loaded
        // last answers unless a group is named.
        foreach (string key in new[] { "first", "second" })
        {
            var group = new AssetDataGroup(key);
            group.AddAssetData("Greeting", ResType.Internal, [], "text/" + key);
            group.AddAssetData("Leaf", ResType.Sprite, ["trees", "bushes"], "");
            // Differs from Leaf only in case and has no dependencies; the first entry stands, as
            // GetDepends still gives trees and bushes.
            group.AddAssetData("leaf", ResType.Internal, [], "");
            string path = Path.GetTempFileName();
            tables.SaveAssetDataGroup(path, group);
            tables.LoadAssetDataGroup(File.OpenRead(path));
        }
        Assert.Equal("text/second", tables.GetAssetData("greeting").AssetPath);
        Assert.Equal("text/first", tables.GetAssetData("greeting", "first").AssetPath);
        Assert.Equal(["trees", "bushes"], tables.GetDepends("LEAF"));
        // Three bytes make no table: the load reports a fault and does not throw.
        tables.LoadAssetDataGroup(new MemoryStream([1, 2, 3]));
        Assert.Equal("Failed Load AssetDataTable\n", Assert.Single(Faults));
        Faults.Clear();
    }

    [Fact]
    public void Pieces_of_the_board_come_again()
    {
        var piece = ResCacheManager.Instance.GetRes<GalleryTask>();
        Assert.True(piece.isSet && piece.resLoader is not null);
        piece.Recovery();
        // A second Recovery must not store the piece twice, or both calls below would hand out the
        // same object to two users.
        piece.Recovery();
        Assert.False(piece.GameObject.ActiveInTree);
        Assert.Same(piece, ResCacheManager.Instance.GetRes<GalleryTask>());
        Assert.NotSame(piece, ResCacheManager.Instance.GetRes<GalleryTask>());
    }

    sealed class GalleryTask : ResBase
    {
        internal bool isSet;
        public override void initView() => isSet = true;
    }
}
