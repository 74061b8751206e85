namespace Tests;

public sealed class LineWidthTests
{
    const int Columns = 160;

    /// <summary>Lines with a text in them are let off: a table's heading or a piece of a view reads best whole.</summary>
    [Fact]
    public void Code_keeps_to_the_width_that_the_editor_is_told()
    {
        var files = new[] { "src", "tools", "tests" }
            .SelectMany(folder => Directory.EnumerateFiles(Path.Combine(AssetBuilder.Builder.Root, folder), "*.cs", SearchOption.AllDirectories));
        Complaints.None(files.SelectMany(file => File.ReadLines(file).Index()
            .Where(line => line.Item.Length > Columns && !line.Item.Contains('"')).Select(line => $"{file}:{line.Index + 1}")));
    }
}
