/*
 * Keeps an entry with a PhotoState for the album's photos and characters, in two maps saved as
 * JSON. InitModel restores the maps, and AddRows then gives an entry to table rows that have none.
 * Progress from the ALBUM_UPDATE_REDPOINT event or from a tap in the album goes through
 * ChangeState, which saves and tells the server. The server's own lists go through Merge, which
 * saves but sends nothing back. A separate saved mark for each tab holds whether its news has been
 * looked at.
 */
using QTK;

/// <summary>The photos that the story has brought and the people whom the player has met. The first of each is there from the start.</summary>
public class AlbumCollectionModel : BaseModel
{
    public const string photoMapKey = "ALBUM_PHOTO_KEY";
    public const string characterMapKey = "ALBUM_CHARACTER_KEY";
    public const string photoOpenKey = "ALBUM_PHOTO_OPEN";
    public const string characterOpenKey = "ALBUM_CHARACTER_OPEN";

    public Dictionary<int, AlbumCollectionVO> photoDic = [];
    public Dictionary<int, AlbumCollectionVO> characterDic = [];

    static StaticDataManager Tables => StaticDataManager.instance;

    public override void InitModel()
    {
        EventManager.Instance.AddEventListener(UserEventType.ALBUM_UPDATE_REDPOINT, Unlock);
        (photoDic, characterDic) = ([], []);
        // Saved text that reads as null gives an empty map, which AddRows then fills from the
        // tables.
        Restore(photoMapKey, text => photoDic = DicFromJson<int, AlbumCollectionVO>(text) ?? []);
        Restore(characterMapKey, text => characterDic = DicFromJson<int, AlbumCollectionVO>(text) ?? []);
        AddRows(PhotoType.Album, Tables.AlbumPhotoMap.list.ConvertAll(static row => row.PhotoID));
        // Has to precede the loop over completed tasks, which only raises entries that already
        // exist. The loop changes them in memory and leaves the saving to the next SaveMap of the
        // characters.
        AddRows(PhotoType.Character, Tables.AlbumCharacterMap.list.ConvertAll(static row => row.CharacterID));
        // Somebody may have joined the album after the player had met them.
        foreach (int task in Player.townTaskModel.TownTaskCompleteList)
            if (Tables.TaskMap.GetItem(task) is { } row && characterDic.GetValueOrDefault(row.CharacterID) is { state: PhotoState.NotOpen } entry)
                entry.state = PhotoState.New;
    }

    /// <summary>
    /// The list is new but the entries are shared: a state set on one changes the album without
    /// saving it.
    /// </summary>
    public List<AlbumCollectionVO> GetAlbumPhotoList() => [.. photoDic.Values];
    public List<AlbumCollectionVO> GetAlbumCharacterList() => [.. characterDic.Values];

    /// <summary>Everybody whom the player has met, but nobody whom only the server knows.</summary>
    public List<IAlbumCharacterVO> GetAllCollectionCharacter()
        => Unlocked(PhotoType.Character).ConvertAll(id => characterDic[id].characterVO).FindAll(static row => row is { CharacterID: > 0 });

    /// <param name="val">The kind and the id of what a task or a recipe has brought.</param>
    public void Unlock(int eventType, object val)
    {
        // The array must start with a PhotoType and an int, such as PhotoType.Character and 12.
        // Further elements are ignored; anything else is dropped silently.
        if (val is not object[] parts || parts is not [PhotoType type, int id, ..])
            return;
        ChangeState(id, type, PhotoState.New);
        SaveOpen(type, true);
    }

    public void ChangeState(int id, PhotoType type, PhotoState state)
    {
        // Checked is final and an unknown id is ignored, so a photo brought again after it was
        // looked at is neither marked New, saved nor sent.
        if (MapOf(type).GetValueOrDefault(id) is not { state: not PhotoState.Checked } entry)
            return;
        entry.state = state;
        SaveMap(type);
        if (state != PhotoState.NotOpen)
            Send(type, [id]);
    }

    /// <summary>False while the tab has something new and has not been looked at.</summary>
    public bool IsPhotoOpen() => IsSeen(PhotoType.Album);
    public bool IsCharacterOpen() => IsSeen(PhotoType.Character);
    public void SavePhotoOpen(bool isShowNew) => SaveOpen(PhotoType.Album, isShowNew);
    public void SaveCharacterOpen(bool isShowNew) => SaveOpen(PhotoType.Character, isShowNew);

    public void SyncServerPhotoData(object data) => Merge(PhotoType.Album, data, "相册");
    public void SyncServerCharacterData(object data) => Merge(PhotoType.Character, data, "角色");
    /// <summary>
    /// The argument goes unused: the locally unlocked ids are sent, or nothing if there are none.
    /// </summary>
    public void DataConflictChangePhoto(object data) => Send(PhotoType.Album, Unlocked(PhotoType.Album));
    public void DataConflictChangeCharacter(object data) => Send(PhotoType.Character, Unlocked(PhotoType.Character));

    public List<int> GetPhotoDataToServer()
    {
        AnalyticInit.GetLocalDataAnalytic(4);
        return Unlocked(PhotoType.Album);
    }

    public List<int> GetCharacterDataToServer()
    {
        AnalyticInit.GetLocalDataAnalytic(5);
        return Unlocked(PhotoType.Character);
    }

    static string OpenKeyOf(PhotoType type) => type == PhotoType.Character ? characterOpenKey : photoOpenKey;

    static void Send(PhotoType type, List<int> ids)
    {
        if (ids.Count > 0)
            ServerValue.Send(type == PhotoType.Character ? ServerKey.UnlockCharacterData : ServerKey.PhotoData, ids);
    }

    Dictionary<int, AlbumCollectionVO> MapOf(PhotoType type) => type == PhotoType.Character ? characterDic : photoDic;
    List<int> Unlocked(PhotoType type) => [.. MapOf(type).Values.Where(static entry => entry.state != PhotoState.NotOpen).Select(static entry => entry.ID)];
    /// <summary>
    /// With entry 7 New and no mark this is false. SavePhotoOpen(false) stores "1" and makes it
    /// true, although 7 is still New.
    /// </summary>
    bool IsSeen(PhotoType type) => GetItem(OpenKeyOf(type)).Length > 0 || !MapOf(type).Values.Any(static entry => entry.state == PhotoState.New);
    void SaveOpen(PhotoType type, bool isShowNew) => SaveItem(OpenKeyOf(type), isShowNew ? "" : "1");
    void SaveMap(PhotoType type) => SaveItem(type == PhotoType.Character ? characterMapKey : photoMapKey, DicToJson(MapOf(type)));

    void AddRows(PhotoType type, List<int> ids)
    {
        int before = MapOf(type).Count;
        // The table's first id starts as Checked, but saved states stay. With ids 1, 2, 3 and a
        // save that holds only 2, entry 1 is added as Checked and 3 as NotOpen; the count rises
        // from 1 to 3, so the map is saved.
        foreach (int id in ids)
            Entry(type, id, id == ids[0] ? PhotoState.Checked : PhotoState.NotOpen);
        if (MapOf(type).Count > before)
            SaveMap(type);
    }

    /// <summary>The entry with its present row; a new one in this state if there is none.</summary>
    AlbumCollectionVO Entry(PhotoType type, int id, PhotoState stateIfNew)
    {
        if (!MapOf(type).TryGetValue(id, out var entry))
            MapOf(type)[id] = entry = new() { ID = id, state = stateIfNew };
        // Looked up on each call, so that a restored entry gets the present table row.
        if (type == PhotoType.Character)
            entry.characterVO = Tables.AlbumCharacterMap.GetItem(id);
        else
            entry.photoVO = Tables.AlbumPhotoMap.GetItem(id);
        return entry;
    }

    /// <summary>Only adds: what the server doesn't list stays as it is.</summary>
    void Merge(PhotoType type, object data, string what)
    {
        var watch = System.Diagnostics.Stopwatch.StartNew();
        var ids = ServerValue.Read<List<int>>(data) ?? [];
        Log.I($"获取的服务器{what}数据：{Json.Write(ids)} (album, from the server: {type})");
        // Bypasses ChangeState: a listed id becomes Checked from whatever state, without a New
        // tag, and gets an entry if the map lacks one.
        foreach (int id in ids)
            Entry(type, id, PhotoState.Checked).state = PhotoState.Checked;
        if (ids.Count > 0)
            SaveMap(type);
        Log.I($"刷新服务器{what}数据耗时：<color=#00FFFF>{watch.ElapsedMilliseconds}</color> (ms to take it in)");
    }
}
