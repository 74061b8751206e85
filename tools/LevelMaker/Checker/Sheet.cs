/*
 * Turns a level file's text into rows sorted by number and reports malformed input to the given
 * Faults. The constructor does all the reading: a bad header ends it with Rows empty, a bad row is
 * reported and the next one read. Fault then turns a row's number back into its line.
 */
using AssetBuilder;

namespace LevelMaker.Checker;

/// <summary>A level file as it was written, with its lines' numbers, so that faults can say where they are.</summary>
sealed class Sheet<T> where T : class, ICSV, new()
{
    readonly Dictionary<int, int> lineOf = [];
    readonly Faults faults;

    public string File { get; }
    public SortedDictionary<int, T> Rows { get; } = [];

    public Sheet(string file, string text, Faults faults)
    {
        (File, this.faults) = (file, faults);
        // Numbered before the empty lines are dropped, so the numbers stay those of the file.
        var lines = text.Split('\n').Select((line, i) => (Number: i + 1, Text: line.TrimEnd('\r'))).Where(line => line.Text != "").ToList();
        if (lines.Count < 3)
        {
            faults.Add(file, "the three header lines are missing");
            return;
        }
        var columns = lines[1].Text.Split(',');
        var missing = typeof(T).GetProperties().Select(column => column.Name).Except(columns).ToList();
        missing.ForEach(column => faults.Add(file, lines[1].Number, column, "the column is missing"));
        if (missing.Count > 0)
            return;
        int last = int.MinValue;
        foreach (var (number, line) in lines.Skip(3))
        {
            var cells = line.Split(',');
            if (cells.Length != columns.Length)
            {
                // Names the first column without a cell, or the last when there are too many: of
                // 21 columns, 19 cells name columns[19], 22 name columns[20].
                faults.Add(file, number, columns[Math.Min(cells.Length, columns.Length - 1)], $"{cells.Length} cells instead of {columns.Length}");
                continue;
            }
            if (!int.TryParse(cells[0], out int key) || key < 0)
            {
                faults.Add(file, number, columns[0], $"'{cells[0]}' is no row's number");
                continue;
            }
            if (key <= last)
                faults.Add(file, number, columns[0], $"row {key} comes after row {last}");
            last = key;
            // Set before the row is parsed, because Fault in the catch below looks the line up
            // here.
            lineOf[key] = number;
            try
            {
                // ToDictionary throws on a repeated key, so columns of the same name are grouped
                // first and the last cell counts.
                Rows[key] = CsvDataCached.RowOf<T>(columns.Zip(cells).GroupBy(cell => cell.First).ToDictionary(cell => cell.Key, cell => cell.Last().Second));
            }
            catch (LevelFormatException fault)
            {
                Fault(key, fault.Column, fault.Message);
            }
        }
    }

    public void Fault(int row, string column, string text) => faults.Add(File, lineOf.GetValueOrDefault(row), column, $"row {row}: {text}");
}
