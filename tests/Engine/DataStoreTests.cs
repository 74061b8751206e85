/*
 * Checks what the store brings back after a close, a kill, damage to its file and refused writes.
 * Most of the tests write values, close the store so that the file can be touched from outside,
 * harm store.db or its copy store.good.db, and open again to compare Store.Damage and the values
 * with what was written. The kill test lets a second process do the writing in the same folder.
 * Store is static, so its state passes from one call to the next and the order of Open, Close and
 * the harm matters.
 */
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
        // A null value changes nothing: after the next opening the text set just before must still
        // be there.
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
        // The deletion and the later write must both last. The Open below comes without a Close,
        // so it also shows that reopening loses nothing.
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
        // A new FileInfo is made in each round because one object keeps the length it has read. If
        // 30 seconds pass without a file, the loop ends and the asserts below fail.
        while (new FileInfo(DataFolder.File("store.db")) is not { Exists: true, Length: > 0 } && DateTime.UtcNow < patience)
            Thread.Sleep(20);

        // It goes on for the two seconds in which this one hopes for its end.
        Assert.Contains("already open", Assert.Throws<StoreException>(Store.Open).Message);
        // Kill gives the other game no chance to close its store. The wait makes sure it is gone
        // before its file is opened here.
        game.Kill();
        game.WaitForExit();
        // Taken after the exit, so the saved time can't lie ahead of it and the age below can't be
        // negative.
        long now = DateTimeOffset.UtcNow.ToUnixTimeMilliseconds();

        Store.Open();
        Assert.True(Store.GetInt("first") > 10);
        // The other game writes "first" at the start of a tick and "second" at its end, with 200
        // values between. If a save had caught half a tick, these numbers would differ by one.
        Assert.Equal(Store.GetInt("first"), Store.GetInt("second"));
        Assert.All(Enumerable.Range(0, 200), i => Assert.Equal(Store.GetInt("first"), Store.GetInt("other" + i)));
        Assert.InRange(now - long.Parse(Store.Get("time"), CultureInfo.InvariantCulture), 0, 2500);
    }

    /// <summary>
    /// Damage from byte 0 takes the start of the file and leaves no key readable. Damage from 24576
    /// spares all before it, so some of the 500 keys must survive.
    /// </summary>
    [Theory]
    [InlineData(0, false)]
    [InlineData(6 * 4096, true)]
    public void A_damaged_file_is_kept_aside_and_what_is_readable_lives_on_when_there_is_no_copy(int damagedFrom, bool isPartlyReadable)
    {
        Store.Open();
        for (int i = 0; i < 500; i++)
            Store.Set("key" + i, new string('x', 100));
        Store.Close();
        string path = DataFolder.File("store.db");
        byte[] bytes = File.ReadAllBytes(path);
        Array.Fill(bytes, (byte)0xA5, damagedFrom, 5000);
        File.WriteAllBytes(path, bytes);
        // Without the copy there is nothing to restore from, which is why Lost is expected and not
        // Restored.
        File.Delete(DataFolder.File("store.good.db"));

        Store.Open();
        Assert.Equal(StoreDamage.Lost, Store.Damage);
        Assert.Equal(bytes, File.ReadAllBytes(Assert.Single(Directory.GetFiles(Home, "*damaged*"))));
        Assert.Equal(isPartlyReadable, Enumerable.Range(0, 500).Any(i => Store.Has("key" + i)));
        Store.Set("new", "1");
        // A second opening shows that the rescued keys and the new one were really written, not
        // just held in memory.
        Store.Open();
        Assert.Equal("1", Store.Get("new"));
        Assert.Equal(isPartlyReadable, Enumerable.Range(0, 500).Any(i => Store.Has("key" + i)));
    }

    [Theory]
    [InlineData("half")]
    [InlineData("empty")]
    [InlineData("head")]
    [InlineData("gone")]
    public void A_damaged_file_comes_back_from_the_last_good_copy(string damage)
    {
        Store.Open();
        for (int i = 0; i < 500; i++)
            Store.Set("key" + i, new string('x', 100));
        Store.Close();
        SavedFile.Damage(damage);

        // The first opening restores and says so. The second finds a whole file and must report
        // nothing, with the values still there.
        foreach (var told in new[] { StoreDamage.Restored, StoreDamage.None })
        {
            Store.Open();
            Assert.Equal(told, Store.Damage);
            Assert.All(Enumerable.Range(0, 500), i => Assert.Equal(100, Store.Get("key" + i).Length));
        }
    }

    /// <summary>A level with extras is several records, one behind the other.</summary>
    [Theory]
    [InlineData("{\"a\":2}", StoreDamage.None)]
    [InlineData("{\"a\":2}{\"b\":3}", StoreDamage.None)]
    [InlineData("{\"a\":2", StoreDamage.Restored)]
    [InlineData("{\"a\":2}{\"b\":", StoreDamage.Restored)]
    public void A_record_that_can_no_longer_be_read_comes_back_from_the_copy(string now, StoreDamage told)
    {
        const string Before = "{\"a\":1}";
        Store.Open();
        Store.Set("key", Before);
        Store.Close();
        // The change goes into store.db alone, so the copy still holds Before. A whole record
        // stands as edited, while one cut short, such as {"a":2 without its brace, gives way to
        // {"a":1}.
        SavedFile.Edit("key", Before, now);
        Store.Open();
        Assert.Equal((told, told == StoreDamage.None ? now : Before), (Store.Damage, Store.Get("key")));
    }

    [Fact]
    public void A_damaged_copy_is_made_anew_without_a_word_to_the_player()
    {
        Store.Open();
        Store.Set("key", "1");
        Store.Close();
        File.WriteAllText(DataFolder.File("store.good.db"), new string('x', 5000));
        Store.Open();
        Assert.Equal(StoreDamage.None, Store.Damage);
        Store.Close();
        // With the main file emptied, "1" can come only from the copy, so the opening and closing
        // above must have replaced the 5000 letters.
        SavedFile.Damage("empty");
        Store.Open();
        Assert.Equal("1", Store.Get("key"));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void What_could_not_be_written_goes_with_the_next_write(bool isFileDeletedMeanwhile)
    {
        Store.Open();
        Store.Set("old", "1");
        Store.Set("gone", "1");
        Store.Close();
        SavedFile.RefuseWrites();
        Store.Open();
        Store.Set("new", "2");
        Store.Delete("gone");
        Store.Save();
        // Saving fails twice, but the player's fault list may hold a single entry.
        Store.Save();
        Assert.True(Store.IsFailing);
        Assert.Contains("could not be saved", Assert.Single(Faults));
        Faults.Clear();

        SavedFile.AllowWrites();
        // "old" was not changed since the last opening. When the file is gone, a write of the
        // changes alone would lose it, yet it is expected below.
        if (isFileDeletedMeanwhile)
            SavedFile.Damage("gone");
        Store.Save();
        Assert.False(Store.IsFailing);
        Store.Open();
        Assert.Equal(("1", "2", false), (Store.Get("old"), Store.Get("new"), Store.Has("gone")));
    }
}
