using Newtonsoft.Json;

namespace Backend;

/// <summary>What a person writes for the server, in assets/server.</summary>
public sealed class Tables
{
    const string Folder = "tables/";

    static readonly JsonSerializerSettings strict = new() { MissingMemberHandling = MissingMemberHandling.Error, DateParseHandling = DateParseHandling.None };

    internal readonly List<CalendarRow> Calendar = [];
    internal readonly List<EventRow> Events = [];
    internal readonly List<MailRow> Mails = [];
    internal NoticeRow Notice = new();

    sealed class Rows<T>
    {
        public List<T> List = [];
    }

    /// <summary>The tables as they were when the server was built.</summary>
    public static Tables BuiltIn()
    {
        var tables = new Tables();
        var assembly = typeof(Tables).Assembly;
        foreach (string name in assembly.GetManifestResourceNames().Order(StringComparer.Ordinal))
        {
            using var reader = new StreamReader(assembly.GetManifestResourceStream(name));
            tables.With(name.Replace('\\', '/')[Folder.Length..], reader.ReadToEnd());
        }
        return tables;
    }

    /// <summary>Takes one more file.</summary>
    /// <exception cref="InvalidDataException">It can't be read. The message says where.</exception>
    public Tables With(string file, string text)
    {
        try
        {
            if (file == "Notice.json")
                Notice = JsonConvert.DeserializeObject<NoticeRow>(text, strict);
            else if (file == "Calendar.json")
                Calendar.AddRange(RowsOf<CalendarRow>(text).Select(static row => row.Checked()));
            else if (file == "Mail.json")
                Mails.AddRange(RowsOf<MailRow>(text));
            else if (file.StartsWith("events/", StringComparison.Ordinal))
                Events.AddRange(RowsOf<EventRow>(text));
            else
                throw new FormatException("the server reads no such file");
            return this;
        }
        catch (Exception fault) when (fault is JsonException or FormatException)
        {
            // Alone: a log shows what lies innermost, and only this names the file.
            throw new InvalidDataException($"assets/server/{file}: {fault.Message}");
        }
    }

    static List<T> RowsOf<T>(string text) => JsonConvert.DeserializeObject<Rows<T>>(text, strict).List;
}
