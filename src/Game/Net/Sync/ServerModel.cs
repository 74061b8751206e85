/*
 * Keeps the mirror of the server's archive, the upload queue, the number of the last sent record
 * and the state of a rebuild, each stored as text under a key of its own. The three Init methods
 * read these texts back, and the Save methods write them. Property setters go through Change,
 * which saves when the value differs; code that edits serverDataVO or the queue directly must call
 * the matching Save method itself. The queue lives in the upload message from the constructor, so
 * this model and that request share one list.
 */
using System.Globalization;
using Newtonsoft.Json.Linq;
using QTK;

/// <summary>What the server layer remembers between runs. A change is stored in the same tick as the change of the game that it tells of.</summary>
public class ServerModel(UpdateDataMsg upload) : BaseModel
{
    public const string SERVER_VO_KEY = "SERVER_VO_KEY";
    public const string SERVER_GAME_DATA_KEY = "SERVER_GAME_DATA_KEY";
    public const string SERVER_GAME_DATA_SAVEMODEL_KEY = "SERVER_GAME_DATA_SAVEMODEL_KEY";
    public const string SERVER_UPLOAD_DATA_KEY = "SERVER_UPLOAD_DATA_KEY";
    public const string SERVER_UPLOAD_DATA_SAVEMODEL_KEY = "SERVER_UPLOAD_DATA_SAVEMODEL_KEY";
    public const string SERVER_LASTSYNCID_KEY = "SERVER_LASTSYNCID_KEY";
    public const string SYNC_SERVER_DATA_VO = "SYNC_SERVER_DATA_VO";

    public ServerDataVO serverDataVO = new();
    public SyncServerVo syncVo = new();

    /// <summary>
    /// Stored apart from serverDataVO, so replacing that object in SetServerDataVo leaves this
    /// number as it is.
    /// </summary>
    long m_LastSyncID;

    public ServerDataVO ServerDataVO => serverDataVO;
    public List<ServerVO> UploadDataList => upload.mPayload;

    /// <summary>
    /// UploadQueue.Add raises this by one for each change and takes the result as the new record's
    /// id: after 41 comes record 42.
    /// </summary>
    public long ArchiveID
    {
        get => serverDataVO.ArchiveID;
        set
        {
            Change(ref serverDataVO.ArchiveID, value, SaveModel);
            Log.I("<color=#ff0000>存档自增ID：</color><color=#00ff00>{0}</color> (the save's number)", value);
        }
    }

    public int Commit { get => serverDataVO.Commit; set => Change(ref serverDataVO.Commit, value, SaveModel); }
    public int TimeDifference { get => serverDataVO.TimeDifference; set => Change(ref serverDataVO.TimeDifference, value, SaveModel); }
    /// <summary>The last record that has been sent. Only later ones may still be folded.</summary>
    public long LastSyncID { get => m_LastSyncID; set => Change(ref m_LastSyncID, value, SaveLastIDModel); }
    public long SyncArchive { get => syncVo.SyncArchiveID; set => Change(ref syncVo.SyncArchiveID, value, SaveSyncServerVo); }
    /// <summary>False while the server's progress is replacing this one.</summary>
    public bool SyncServerFinish { get => syncVo.Finish; set => Change(ref syncVo.Finish, value, SaveSyncServerVo); }

    /// <summary>The session's cookie. An empty one is not taken.</summary>
    public string Token
    {
        get => DeviceId.Unlock(serverDataVO.Token);
        set
        {
            if (value.IsNotNullAndEmpty())
                Change(ref serverDataVO.Token, DeviceId.Lock(value), SaveModel);
        }
    }

    public override void InitModel()
    {
        Restore(SERVER_VO_KEY, serverDataVO);
        // Sets the field and not the property, so that reading the number doesn't save it again.
        Restore(SERVER_LASTSYNCID_KEY, text => m_LastSyncID = long.Parse(text, CultureInfo.InvariantCulture));
        Restore(SYNC_SERVER_DATA_VO, syncVo);
    }

    /// <summary>
    /// The mark stored beside the text tells its form. With it, the text is what ToStored wrote;
    /// without it, a flat object, of which only the records are taken, because the counts come from
    /// InitModel.
    /// </summary>
    public void InitGameData() => Restore(SERVER_GAME_DATA_KEY, text => serverDataVO.ServerVos = IsMarked(SERVER_GAME_DATA_SAVEMODEL_KEY)
        ? ServerRecords.FromStored(text)
        : ServerRecords.ArchiveOf((JObject)Json.Parse(text)).ServerVos);

    public void InitUploadData() => Restore(SERVER_UPLOAD_DATA_KEY, text => upload.mPayload = IsMarked(SERVER_UPLOAD_DATA_SAVEMODEL_KEY)
        ? ServerRecords.FromStored(text)
        : ServerRecords.ParseUploadData(text));

    /// <summary>
    /// Goes past the Token setter, which ignores an empty text and so can't clear the cookie.
    /// </summary>
    public void ForgetToken() => Change(ref serverDataVO.Token, "", SaveModel);

    /// <summary>
    /// Nothing is carried over from the old object, so the caller has to hand over a complete one.
    /// </summary>
    public void SetServerDataVo(ServerDataVO vo)
    {
        serverDataVO = vo;
        SaveModel();
        SaveDataModel();
    }

    /// <summary>Keeps the mirror as the server's archive will be.</summary>
    public void AddOrUpdateCache(string dataKey, object data)
    {
        // Merge stamps the record with the current ArchiveID, so the number must be raised before
        // this call. A value already known is joined with the change by ArchiveRules.
        serverDataVO.Merge(dataKey, ServerRecords.TokenOf(data));
        SaveModel();
        SaveDataModel();
    }

    public void SaveModel() => SaveItem(SERVER_VO_KEY, serverDataVO.ToJson());
    public void SaveLastIDModel() => SaveItem(SERVER_LASTSYNCID_KEY, m_LastSyncID.ToString(CultureInfo.InvariantCulture));
    public void SaveSyncServerVo() => SaveItem(SYNC_SERVER_DATA_VO, syncVo.ToJson());

    public void SaveDataModel()
    {
        // Text and mark belong together: without the mark, InitGameData would take this list for a
        // flat object.
        SaveItem(SERVER_GAME_DATA_KEY, ServerRecords.ToStored(serverDataVO.ServerVos));
        SaveItem(SERVER_GAME_DATA_SAVEMODEL_KEY, bool.TrueString);
    }

    public void SaveUploadDateModel()
    {
        SaveItem(SERVER_UPLOAD_DATA_KEY, upload.GetPayloadData());
        SaveItem(SERVER_UPLOAD_DATA_SAVEMODEL_KEY, bool.TrueString);
    }

    bool IsMarked(string key) => GetItem(key) == bool.TrueString;

    static void Change<T>(ref T field, T value, Action save)
    {
        if (Equals(field, value))
            return;
        // The field is set before saving, because the save method reads it to build the text.
        field = value;
        save();
    }
}
