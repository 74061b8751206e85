/*
 * Pins down how the helpers for texts, maps, table cells and the log treat odd input: where they
 * fall back to a default, where they throw and what they drop. Most tests call a helper directly
 * and compare its result. The cell test writes through reflection into Cells, and the log test
 * listens to Logger.Written.
 */
using QTK;

namespace Tests;

public sealed class UtilityTests : World
{
    /// <summary>
    /// Blanks around a number are ignored. A fraction, nothing at all or a value beyond the range
    /// of int gives the default of 3 and doesn't throw.
    /// </summary>
    [Theory]
    [InlineData("12", 12)]
    [InlineData(" 7 ", 7)]
    [InlineData("-5", -5)]
    [InlineData("1.5", 3)]
    [InlineData("", 3)]
    [InlineData(null, 3)]
    [InlineData("99999999999", 3)]
    public void Numbers_have_a_default(string text, int number) => Assert.Equal(number, text.ToInt(3));

    [Fact]
    public void Texts_are_taken_apart_and_put_together()
    {
        Assert.Equal((0.25f, 1f, 1234.5f), ("0.25".ToFloat(1), "abc".ToFloat(1), "1,234.5".ToFloat(1)));
        // A single blank counts as content for IsNotNullAndEmpty but as nothing for isNull, so the
        // two are not opposites. Both are meant for calls on null, too.
        Assert.Equal((true, false, true), (" ".IsNotNullAndEmpty(), ((string)null).IsNotNullAndEmpty(), StringTools.isNull(" ")));
        Assert.Equal("abc", "a-b_c".RemoveString("-", "_"));
        // Writing drops empty entries, but reading keeps them, because there the position of a
        // cell matters. Both trim.
        Assert.Equal("a, b", new[] { "a ", "", " b" }.ToCSV());
        Assert.Equal(["a", "", "b"], "a, ,,b".ArrayFromCSV());
        Assert.Equal("Level End View", "levelEnd View".ToSpacedCamelCase());
        Assert.Equal([1, 2], StringTools.SplitInt("1||2", "|"));
        Assert.Equal("c.png", "a/b/c.png".LastWord());
    }

    [Fact]
    public void Maps_are_joined()
    {
        var map = new Dictionary<string, int> { ["a"] = 1 };
        // With false a value that is already there wins, so "a" stays 1 and only "b" is added.
        map.AddRange(new() { ["a"] = 2, ["b"] = 3 }, false);
        Assert.Equal((1, 3), (map["a"], map["b"]));
        // Merge accepts a shared key whose values agree, and throws when they differ, as 1 and 5
        // do.
        Assert.Equal(3, map.Merge(new Dictionary<string, int> { ["a"] = 1, ["c"] = 0 }).Count);
        Assert.Throws<ArgumentException>(() => map.Merge(new Dictionary<string, int> { ["a"] = 5 }));
        var to = new List<int> { 0, 0, 0 };
        // The start of -1 and the count of 9 are both out of range and are cut to what fits; the
        // target keeps its length of three.
        new List<int> { 1, 2, 3, 4 }.CopyTo(to, -1, 9);
        Assert.Equal([1, 2, 3], to);
    }

    public sealed class Cells
    {
        /// <summary>
        /// Starts at 5 so that the 0 from an empty cell can be told from a property that was never
        /// written.
        /// </summary>
        public int Number { get; set; } = 5;
        public bool IsOn { get; set; }
        public float Share { get; set; }
        public string Text { get; set; }
        public int? Maybe { get; set; }
    }

    [Fact]
    public void Cells_fill_properties()
    {
        var row = new Cells();
        void Set(string name, string cell) => ReflectUtil.PiSetValue(cell, typeof(Cells).GetProperty(name), row);
        Set("Number", "");
        Set("IsOn", "1");
        Set("Share", "0.25");
        Set("Text", "a b");
        Set("Maybe", "4");
        Assert.Equal((0, true, 0.25f, "a b", 4), (row.Number, row.IsOn, row.Share, row.Text, row.Maybe));
        // Only some types have a meaning for every cell: an empty one is 0 for an int but an error
        // for a float, and a bool takes "1" but not "true".
        Assert.Throws<FormatException>(() => Set("Share", ""));
        Assert.Throws<FormatException>(() => Set("IsOn", "true"));
    }

    [Fact]
    public void The_log_has_levels_and_never_fails()
    {
        var lines = new List<string>();
        void Listen(string text, string trace, LogKind kind) => lines.Add(text);
        Logger.Written += Listen;
        Log.I("{0} of {1}", 1, 2);
        // Without arguments the text isn't formatted, so braces survive. A broken format with
        // arguments is written as it stands, with the arguments behind it in brackets.
        Log.I("{0}");
        Log.Yellow("sun");
        Log.W("{ {0}", 3);
        LogHelper.Log("silent");
        Log.Level = LogLevel.Error;
        Log.W("silent");
        // Level and Written are static and outlast this test, so both are put back.
        Log.Level = LogLevel.Normal;
        Logger.Written -= Listen;
        Assert.Equal(["1 of 2", "{0}", "<color=#ffff00>sun</color>", "{ {0} (3)"], lines);
    }
}
