using System.Globalization;
using System.Text;

/// <summary>
/// Reads and writes level files: three header lines, the second one with the columns' names, then rows that begin with their number.
/// Cells are parted by commas alone, so none can contain one.
/// </summary>
public static class CsvLoader
{
    const int Headers = 3;
    static readonly char[] lineEnds = ['\r', '\n'];

    /// <summary>The headers of the last stage file that was read, to write it back with.</summary>
    [SurvivesReset] public static readonly List<string> stageHeaders = [];
    [SurvivesReset] public static readonly List<string> gamePlayHeaders = [];

    /// <summary>The cells of each row by column, in the order of the file; null when there is no such file.</summary>
    /// <param name="filePath">An asset's name, or for the designers' tools a file with its folder.</param>
    public static Dictionary<int, Dictionary<string, string>> LoadCsvFile(string filePath, bool isFullPath = false)
    {
        bool isAsset = Path.GetFileName(filePath) == filePath;
        if (isAsset ? !Assets.Has<TextAsset>(filePath) : !File.Exists(filePath))
            return null;
        return Read(filePath, isAsset ? Assets.Load<TextAsset>(filePath).Text : File.ReadAllText(filePath));
    }

    internal static Dictionary<int, Dictionary<string, string>> Read(string filePath, string text)
    {
        var rows = new Dictionary<int, Dictionary<string, string>>();
        var lines = text.Split(lineEnds, StringSplitOptions.RemoveEmptyEntries);
        if (lines.Length <= Headers)
            return rows;
        foreach (var headers in HeadersOf(filePath))
        {
            headers.Clear();
            headers.AddRange(lines.AsSpan(0, Headers));
        }
        var columns = lines[1].Split(',');
        for (int i = Headers; i < lines.Length; i++)
        {
            var cells = lines[i].Split(',');
            if (!int.TryParse(cells[0], NumberStyles.Integer, CultureInfo.InvariantCulture, out int key) || key == -1)
                continue;
            var row = new Dictionary<string, string>(columns.Length);
            for (int column = 0; column < cells.Length && column < columns.Length; column++)
                row[columns[column]] = cells[column];
            rows[key] = row;
        }
        return rows;
    }

    public static void WriteCsvFile(string fullPath, Dictionary<int, Dictionary<string, string>> data)
    {
        var text = new StringBuilder();
        foreach (var headers in HeadersOf(fullPath))
            foreach (var line in headers)
                text.AppendLine(line);
        foreach (var row in data.Values)
            text.AppendJoin(',', row.Values).AppendLine();
        // The old levels stay until the new ones are safely written.
        string draft = fullPath + ".new";
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(fullPath)));
        File.WriteAllText(draft, text.ToString(), new UTF8Encoding(true));
        File.Move(draft, fullPath, true);
        Log.I("保存成功 (saved)");
    }

    static IEnumerable<List<string>> HeadersOf(string filePath)
    {
        string name = Path.GetFileName(filePath);
        if (name.Contains("stage", StringComparison.Ordinal))
            yield return stageHeaders;
        if (name.Contains("gameplay", StringComparison.Ordinal))
            yield return gamePlayHeaders;
    }
}
