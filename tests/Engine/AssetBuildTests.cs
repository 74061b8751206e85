/*
 * Checks that the asset build repeats only the work whose source has changed. Each test writes
 * sources into a temporary folder of its own, runs the build over it, and looks at the faults, the
 * index and the content folder. Words is the only build step: it plans one job for each file and
 * notes the names of those that really ran.
 */
using AssetBuilder;

namespace Tests;

public sealed class AssetBuildTests : IDisposable
{
    readonly string home = Directory.CreateTempSubdirectory().FullName;
    readonly Words words = new();

    public void Dispose() => Directory.Delete(home, true);

    [Fact]
    public void OnlyWhatHasChangedIsMadeAgain()
    {
        Write("a.txt", "one");
        Write("b.txt", "two");
        Assert.Empty(Build());
        Assert.Equal("a b", Made());
        Assert.Empty(Build());
        Assert.Equal("", Made());

        // One source changes and the other goes: only b is made, and a's output and index entry
        // must vanish.
        Write("b.txt", "three");
        File.Delete(Path.Combine(home, "assets", "words", "a.txt"));
        Assert.Empty(Build());
        Assert.Equal("b", Made());
        Assert.Equal(["b.txt"], Directory.EnumerateFiles(Path.Combine(home, "content", "words")).Select(Path.GetFileName));
        Assert.Equal(new AssetEntry("b", "text", "words/b.txt").ToString(), Index()[0]);
    }

    [Fact]
    public void AFaultNamesItsPlaceAndKeepsTheOldIndexUntilItIsMended()
    {
        Write("a.txt", "one");
        Build();
        Write("a.txt", "wrong");
        Assert.Equal(["assets/words/a.txt:3:price: not a number"], Build());
        // Nothing has changed since the failed build, yet the fault must be told again instead of
        // passing as done.
        Assert.Equal(["assets/words/a.txt:3:price: not a number"], Build());
        Assert.StartsWith("a", Index()[0]);
        Write("a.txt", "right");
        Assert.Empty(Build());
    }

    IReadOnlyList<string> Build() => new Run(Path.Combine(home, "assets"), Path.Combine(home, "code"), home, [words], [new NameCheck()]).Go(null).Lines;

    string[] Index() => File.ReadAllLines(Path.Combine(home, "content", Assets.Index));

    /// <summary>
    /// Empties the list, so each call tells only of the builds since the last one. The bag has no
    /// order, hence the sorting.
    /// </summary>
    string Made()
    {
        var made = string.Join(' ', words.Made.Order());
        words.Made.Clear();
        return made;
    }

    void Write(string name, string text)
    {
        var path = Path.Combine(home, "assets", "words", name);
        Directory.CreateDirectory(Path.GetDirectoryName(path));
        File.WriteAllText(path, text);
    }

    sealed class Words : IStep
    {
        internal readonly System.Collections.Concurrent.ConcurrentBag<string> Made = [];

        public IEnumerable<Job> Plan(Sources assets) => assets.In("words").Select(file => new Job(file, [file], output =>
        {
            var name = Path.GetFileNameWithoutExtension(file);
            Made.Add(name);
            // The job goes on after the fault and still hands over its output; keeping the old
            // index is left to the build.
            if (output.Assets.Read(file) == "wrong")
                output.Faults.Add(file, 3, "price", "not a number");
            output.Write(file, output.Assets.ReadBytes(file));
            output.Add(new(name, "text", file));
        }));
    }
}
