/// <summary>The level files that have been read, by name and language. Rows are shared by all who ask for them.</summary>
public static class CsvDataCached
{
    /// <summary>Challenge levels are numbered from here on.</summary>
    const int FirstChallenge = 100000;

    /// <summary>
    /// File key first, then row type. The inner object is a Dictionary&lt;int, T&gt; under
    /// typeof(T); GetCsvFileDatas casts on the strength of that, so whatever is stored here must
    /// keep to it.
    /// </summary>
    public static readonly Dictionary<string, Dictionary<Type, object>> csvDatas = [];

    static CsvDataCached() => Frame.Resetting += csvDatas.Clear;

    /// <summary>The number of the file that holds a stage: fifty to a file.</summary>
    public static int FileNumber(int stage) => stage / 50 + Math.Min(stage % 50, 1);

    /// <summary>Reads a file unless it has been read before. A file with a faulty cell counts as empty, and the log says where.</summary>
    public static void CachedCsvFile<T>(string filePath, bool isFullPath = false, LANGUAGE_ENUM type = LANGUAGE_ENUM.all) where T : class, ICSV, new()
    {
        string key = Key(Path.GetFileName(filePath), type);
        // The key alone decides, whatever T is: a file is read for one row type. The folder is no
        // part of the key.
        if (csvDatas.ContainsKey(key))
            return;
        // Entered before the reading, so that a faulty file keeps an empty entry and is not read
        // again at each request.
        var rows = csvDatas[key] = [];
        try
        {
            rows[typeof(T)] = LoadCsvData<T>(key);
        }
        catch (FormatException fault)
        {
            QTK.Log.E($"[Levels] {fault.Message}");
        }
    }

    /// <exception cref="FormatException">Names file, row and column of the faulty cell.</exception>
    public static Dictionary<int, T> LoadCsvData<T>(string csvFilePath, bool isFullPath = false) where T : class, ICSV, new()
    {
        Log.I("===Load CSV Data file:" + csvFilePath);
        return Bind<T>(csvFilePath, CsvLoader.LoadCsvFile(csvFilePath));
    }

    internal static Dictionary<int, T> Bind<T>(string file, Dictionary<int, Dictionary<string, string>> table) where T : class, ICSV, new()
    {
        var rows = new Dictionary<int, T>();
        // No table gives an empty set of rows, which is cached like any other;
        // GetChallengeCSVDataList relies on that entry to put the common levels in its place.
        if (table is null)
            return rows;
        foreach (var (key, cells) in table)
            try
            {
                rows[key] = RowOf<T>(cells);
            }
            catch (LevelFormatException fault)
            {
                // The first bad cell ends the whole file. CachedCsvFile catches this type, and the
                // rows bound so far are dropped with the local dictionary.
                throw new FormatException($"{file}, row {key}, column {fault.Column}: {fault.Message}", fault);
            }
        return rows;
    }

    /// <exception cref="LevelFormatException">A cell does not fit.</exception>
    internal static T RowOf<T>(Dictionary<string, string> cells) where T : class, ICSV, new()
    {
        var row = new T();
        // Goes by the properties of T: a column without a property is ignored, and a property
        // without a column keeps the value its constructor gave it.
        foreach (var column in typeof(T).GetProperties())
            if (cells.TryGetValue(column.Name, out string cell))
                try
                {
                    ReflectUtil.PiSetValue(cell, column, row);
                }
                catch (Exception fault) when (fault is FormatException or OverflowException)
                {
                    throw new LevelFormatException(column.Name, $"'{cell}' is no whole number");
                }
        // Only after the loop, when the cells are in their properties. It lies outside the inner
        // catch, so what it throws is not reworded as a bad number.
        row.Analysis();
        return row;
    }

    /// <summary>Only looks; whoever opens a level reads its files first.</summary>
    public static Dictionary<int, T> GetCsvFileDatas<T>(string fileName) where T : class, ICSV, new()
    {
        if (csvDatas.TryGetValue(fileName, out var rows) && rows.TryGetValue(typeof(T), out var found))
            return (Dictionary<int, T>)found;
        Log.I("不包含CSV...." + fileName + " (no such level file)");
        // A new dictionary that is not cached, so a later CachedCsvFile can still read the file.
        return [];
    }

    /// <summary>
    /// Adds the language itself, so pass the name without it. Gives null when the file has not been
    /// read or has no such row.
    /// </summary>
    public static T GetCsvLineData<T>(string fileName, int ID, LANGUAGE_ENUM lan = LANGUAGE_ENUM.all) where T : class, ICSV, new()
        => GetCsvFileDatas<T>($"{fileName}_{Language(lan)}").GetValueOrDefault(ID);

    /// <summary>Reads what the main line's current level needs, its further boards included.</summary>
    public static void LoadGamePlayData(int csvFileID)
    {
        var progress = Player.gameDataModel;
        string stages = progress.stageFileName, rules = progress.gameplayFileName;
        // Has to come first: the row looked up below is in this file, and names the further
        // boards.
        Load(csvFileID);
        int stage = progress.GetGameDataVO(GameCSVType.MainLine)?.stage ?? 0;
        var row = GetCsvLineData<GameCsvData>($"{stages}_{csvFileID}", stage);
        if (row is null)
            return;
        // Further boards may lie in another file: stage 50 is in file 1 (50 / 50 + 0), stage 51 in
        // file 2 (1 + 1). Files already read cost nothing.
        foreach (int further in row.extraStageList)
            Load(FileNumber(further));

        void Load(int number)
        {
            CachedCsvFile<GameCsvData>($"{stages}_{number}");
            CachedCsvFile<GamePlayCsvData>($"{rules}_{number}");
        }
    }

    /// <summary>The challenge levels of a group; those of the base file when this language has none.</summary>
    public static List<GameCsvData> GetChallengeCSVDataList(string fileName, int session)
    {
        string key = $"{fileName}_{Language(LANGUAGE_ENUM.all)}";
        var found = Session(key, session);
        // Looks only at what is cached; the group's own file must have been read before this call.
        if (found.Count > 0)
            return found;
        string common = fileName.Replace("_easy", "").Replace("_hard", "");
        CachedCsvFile<GameCsvData>(common, false, LANGUAGE_ENUM.us);
        CachedCsvFile<GamePlayCsvData>(common.Replace("stage", "gameplay"), false, LANGUAGE_ENUM.us);
        // Puts the whole common table under this language's key, not just the group's rows, so the
        // next call finds them at the first look.
        Share<GameCsvData>(key, $"{common}_us");
        Share<GamePlayCsvData>(key.Replace("stage", "gameplay"), $"{common}_us".Replace("stage", "gameplay"));
        return Session(key, session);
    }

    /// <summary>
    /// Takes the cache key, with language and without folder or ".csv". The next CachedCsvFile
    /// reads the file anew; rows already handed out live on.
    /// </summary>
    public static void RemoveCsvFile(string filePath)
    {
        if (csvDatas.Remove(filePath))
            Log.I("RemoveCsvFile filePath:" + filePath);
    }

    /// <summary>For level designers: takes the rules that no level names out of a gameplay file.</summary>
    public static void RemoveUnusedGamePlayCell(string name)
    {
        CachedCsvFile<GameCsvData>("stage" + name);
        CachedCsvFile<GamePlayCsvData>("gameplay" + name);
        string language = Language(LANGUAGE_ENUM.all);
        var used = GetCsvFileDatas<GameCsvData>($"stage{name}_{language}").Values.SelectMany(static row => row.getGameplayIdList()).ToHashSet();
        var unused = GetCsvFileDatas<GamePlayCsvData>($"gameplay{name}_{language}").Keys.Where(id => !used.Contains(id)).ToList();
        string path = $"{ConstLevelConfig.GamePlayFilePath}gameplay{name}.csv";
        // Read again as plain text cells, since the bound rows could not be written back column by
        // column.
        var table = CsvLoader.LoadCsvFile(path);
        if (table is null)
            return;
        Log.I($"unused gameplay change before:{table.Count} id count:{unused.Count}");
        // The ids come from the table of the game's language, the file here has no language in its
        // name; an id it lacks is passed over.
        foreach (int id in unused)
            if (table.Remove(id))
                Log.I("unused gameplay id:" + id);
        Log.I("unused gameplay change after:" + table.Count);
        CsvLoader.WriteCsvFile(path, table);
    }

    public static void RemoveAllUnusedGamePlayCell()
    {
        RemoveUnusedGamePlayCell("");
        RemoveUnusedGamePlayCell("_easy");
        RemoveUnusedGamePlayCell("_hard");
    }

    /// <summary>
    /// Makes a new list of shared rows. A row needs both the group and a stage from 100000 up:
    /// 99999 stays out. An unread or faulty file gives an empty list.
    /// </summary>
    static List<GameCsvData> Session(string key, int session)
        => csvDatas.TryGetValue(key, out var rows) && rows.Values.FirstOrDefault() is Dictionary<int, GameCsvData> stages
            ? [.. stages.Values.Where(row => row.stage >= FirstChallenge && row.session == session)]
            : [];

    /// <summary>
    /// Replaces only a table that is already there, and only by one of the same row type; otherwise
    /// it changes nothing.
    /// </summary>
    static void Share<T>(string key, string from) where T : class
    {
        if (csvDatas.TryGetValue(key, out var rows) && rows.ContainsKey(typeof(T)) && csvDatas.TryGetValue(from, out var others)
            && others.TryGetValue(typeof(T), out var common))
            rows[typeof(T)] = common;
    }

    /// <summary>
    /// The extension goes last because the language is put behind it: "stage_2.csv" becomes
    /// "stage_2.csv_us", then "stage_2_us".
    /// </summary>
    static string Key(string name, LANGUAGE_ENUM language) => $"{name}_{Language(language)}".Replace(".csv", "");

    /// <summary>
    /// Here "all" means the game's present language, so the same name leads to another key once
    /// that changes.
    /// </summary>
    static string Language(LANGUAGE_ENUM language) => (language == LANGUAGE_ENUM.all ? GameConst.GAME_LANGUAGE : language).ToString();
}
