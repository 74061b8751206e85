using System.Globalization;

/// <summary>A cell of a level file that cannot be read. The file's reader adds where it stands.</summary>
public sealed class LevelFormatException(string column, string text) : FormatException(text)
{
    public string Column => column;

    /// <summary>A whole number, or a fault that names its column.</summary>
    internal static int Number(string part, string column)
        => int.TryParse(part, NumberStyles.Integer, CultureInfo.InvariantCulture, out int number) ? number
            : throw new LevelFormatException(column, $"'{part}' is no whole number");
}
