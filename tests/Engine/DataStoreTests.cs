using System.Globalization;

namespace Tests;

public sealed class DataStoreTests : World
{
    [Fact]
    public void Values_count_at_once_and_outlive_the_game()
    {
        Store.Open();
        Assert.Equal("", Store.Get("unknown"));
        Assert.Null(Store.Get(null));
        Store.Set("name", "Zoë's \"café\" 🍕");
        Store.Set("name", null);
        Store.SetInt("next", -3);
        Store.Set("gone", "1");
        Assert.Equal("1", Store.Get("gone"));
        Store.Delete("gone");
        Store.Close();

        Store.Open();
        Assert.Equal("Zoë's \"café\" 🍕", Store.Get("name"));
        Assert.Equal(-3, Store.GetInt("next"));
        Assert.Equal("", Store.Get("gone"));
        Store.DeleteAll();
        Frame.Pause(true);
        Frame.Pause(false);
        Store.Set("after", "x");
        Store.Open();
        Assert.Equal("", Store.Get("name"));
        Assert.Equal("x", Store.Get("after"));
    }

    [Fact]
    public void A_killed_game_leaves_a_whole_and_recent_state()
    {
        using var game = DataSecondGame.Start(DataFolder.Path);
        var patience = DateTime.UtcNow.AddSeconds(30);
        while (new FileInfo(DataFolder.File("store.db")) is not { Exists: true, Length: > 0 } && DateTime.UtcNow < patience)
            Thread.Sleep(20);

        // It goes on for the two seconds in which this one hopes for its end.
        Assert.Contains("already open", Assert.Throws<StoreException>(Store.Open).Message);
        game.Kill();
        game.WaitForExit();
        long now = DateTimeOffset.UtcNow.ToUnixTimeMilliseconds();

        Store.Open();
        Assert.True(Store.GetInt("first") > 10);
        Assert.Equal(Store.GetInt("first"), Store.GetInt("second"));
        Assert.All(Enumerable.Range(0, 200), i => Assert.Equal(Store.GetInt("first"), Store.GetInt("other" + i)));
        Assert.InRange(now - long.Parse(Store.Get("time"), CultureInfo.InvariantCulture), 0, 2500);
    }

    [Theory]
    [InlineData(0, false)]
    [InlineData(6 * 4096, true)]
    public void A_damaged_file_is_kept_aside_and_what_is_readable_lives_on(int damagedFrom, bool isPartlyReadable)
    {
        Store.Open();
        for (int i = 0; i < 500; i++)
            Store.Set("key" + i, new string('x', 100));
        Store.Close();
        string path = DataFolder.File("store.db");
        byte[] bytes = File.ReadAllBytes(path);
        Array.Fill(bytes, (byte)0xA5, damagedFrom, 5000);
        File.WriteAllBytes(path, bytes);

        Store.Open();
        Assert.Equal(bytes, File.ReadAllBytes(Assert.Single(Directory.GetFiles(Home, "*damaged*"))));
        Assert.Equal(isPartlyReadable, Enumerable.Range(0, 500).Any(i => Store.Has("key" + i)));
        Store.Set("new", "1");
        Store.Open();
        Assert.Equal("1", Store.Get("new"));
        Assert.Equal(isPartlyReadable, Enumerable.Range(0, 500).Any(i => Store.Has("key" + i)));
    }
}
