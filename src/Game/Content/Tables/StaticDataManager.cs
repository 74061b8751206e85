using System.Reflection;
using QTK;

/// <summary>The game's design: tables that are read once while the game loads, and what is asked of them most.</summary>
public sealed partial class StaticDataManager
{
    const int MostDraws = 11;

    static readonly (StaticDataListMeta Meta, FieldInfo Table)[] tables =
    [
        .. typeof(StaticDataManager).GetFields().OrderBy(field => field.MetadataToken)
            .Select(field => (field.GetCustomAttribute<StaticDataListMeta>(), field)).Where(table => table.Item1 is { IsReadLate: false }),
    ];

    public static StaticDataManager _instance = new();

    /// <summary>The name that the player (0) or the pet (1) has now. Set by the player's profile.</summary>
    public static Func<int, string> NameInUse;

    readonly ResLoader _resLoader = new();
    List<string> buildOutList;
    bool needCheck = true;
    bool isLoadFinish = true;

    static StaticDataManager() => Frame.Resetting += static ()
        => (_instance, NameInUse, RemoteConfig, TagOfPlayer) = (new(), null, null, FeatureHooks.TagOfPlayer);

    StaticDataManager() { }

    public static StaticDataManager instance => _instance;
    public static StaticDataManager GetInstance() => _instance;

    public void LoadAllStaticData()
    {
        userConfigModel.InitModel();
        foreach (var (meta, table) in tables)
            LoadStaticList(meta.filePath, table.GetValue(this));
        InitConfigConstant();
        InitDynamicStageData();
        _resLoader.Dispose();
    }

    /// <summary>Fills a table from a file. Without the file, or with a broken one, it keeps its rows.</summary>
    public void LoadStaticList(string path, object table) => LoadStaticList(path, table, _resLoader);

    /// <inheritdoc cref="LoadStaticList(string, object)"/>
    public static void LoadStaticList(string path, object table, ResLoader resLoader)
    {
        if (!Assets.Has<TextAsset>(path) || resLoader.LoadSync<TextAsset>(path) is not { } file)
        {
            Log.I($"[StaticDataManager] there is no {path}");
            return;
        }
        try
        {
            RecordJson.Fill(table, file.Text);
        }
        catch (Newtonsoft.Json.JsonException fault)
        {
            Log.E($"[StaticDataManager] {path} can't be read: {fault.Message}");
        }
        (table as IMapSerializable)?.InitMap();
    }

    /// <summary>Reads the texts anew after the language has changed.</summary>
    public void ReloadLanguage()
    {
        foreach (var (meta, table) in tables)
            if (meta is StaticDataListMetaLanguage)
                LoadStaticList(meta.filePath, table.GetValue(this));
        CharacterNameMap = PetNameMap = null;
        if (LocalizedLang.langModel is not { } texts)
            return;
        texts.SetUILang();
        Views.Reword();
    }

    public IItemVO GetIItemVOByItemId(int itemID) => ItemMap.GetItem(itemID);
    public ICookBookVO GetICookBookVOByCookBookId(int cookBookID) => CookBookMap.GetItem(cookBookID);
    public IAlbumPhotoVO GetPhotoVoByName(string picName) => AlbumPhotoMap.list.Find(photo => photo.PicName == picName);

    public int GetPriceByGameItem(EItemID iId) => ItemMap.GetItem((int)iId)?.price ?? iId switch
    {
        EItemID.Combo or EItemID.Finger => 100,
        EItemID.Lightning => 120,
        EItemID.Hint => 80,
        _ => 0,
    };

    /// <summary>Proposes a name that is not the present one, if there is another.</summary>
    /// <param name="type">1 for the pet.</param>
    public string GetUserNameByRandom(bool isFemale, int type)
    {
        bool isPet = type == 1;
        var names = isPet ? PetNameMap ??= ReadNames("PetName_") : CharacterNameMap ??= ReadNames("CharacterName_");
        if (names.list.Count == 0)
            return "";
        string present = NameInUse?.Invoke(type);
        string name = present;
        for (int draws = 0; name == present && draws < MostDraws; draws++)
            name = names.list[Rng.Shared.Next(names.list.Count)].value;
        if (isPet || name?.Split('|') is not [var his, var hers])
            return name;
        return isFemale || Rng.Shared.Next(100) >= 61 ? hers : his;
    }

    /// <summary>Whether a name contains a word that none may contain, however it is spelled apart.</summary>
    public bool CheckNameLimit(string nickName)
    {
        string plain = nickName.RemoveString(" ", ",", ".", "_", "-").ToLowerInvariant();
        return NickNameLimitList.list.Exists(row => plain.Contains(row.words.ToLowerInvariant(), StringComparison.Ordinal));
    }

    /// <summary>Whether all files are there that the package has left out. The answer is kept until it is forced or reset.</summary>
    public bool IsLoadFinish(bool froce)
    {
        if (!froce && !needCheck)
            return isLoadFinish;
        (needCheck, isLoadFinish) = (false, true);
        if (GameConst.RES_TYPE == ResConstType.FULL || GameConst.GAME_TYPE != GameConstType.MAIN)
            return true;
        buildOutList ??= PackConfigCheckVO.Load().LeftOut();
        var missing = buildOutList.FindAll(name => !File.Exists(DataFolder.File(name)));
        foreach (string name in missing)
            Log.I("未加载完成：{0}/{1} (not loaded yet)", DataFolder.Path, name);
        if (missing.Count > 0)
            FeatureHooks.Report("g_update_check", SerializeHelper.ToJson(new Dictionary<string, List<string>> { ["g_update_outFile"] = missing }));
        return isLoadFinish = missing.Count == 0;
    }

    public void ResetLoadCheck() => needCheck = true;

    SerializableDataMap<int, INameLanguageVO> ReadNames(string file)
    {
        var names = new SerializableDataMap<int, INameLanguageVO>();
        LoadStaticList(file + GameConst.GetLanguage(false), names);
        return names;
    }
}
