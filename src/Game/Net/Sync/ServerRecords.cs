/*
 * Converts records and archives between objects and three JSON layouts: nested arrays for the
 * upload, lists of objects for storage, and the flat object of a reply. The writers pass a
 * callback to Write and share WriteList and Member, while both readers of records build them
 * through RecordOf. TokenOf and ValueOf stand between the models and the tokens and copy lists and
 * maps, so that neither side can change what the other holds.
 */
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using QTK;

/// <summary>The forms in which records and archives travel and are stored.</summary>
static class ServerRecords
{
    const string List = "list";

    /// <summary>A copy of whatever a model hands over: it may go on changing its own.</summary>
    internal static JToken TokenOf(object data) => data switch
    {
        null => JValue.CreateNull(),
        JToken token => token.DeepClone(),
        _ => Json.Parse(Json.Write(data)),
    };

    /// <summary>What models get: numbers and texts as themselves, lists and maps as a copy whose text is their JSON.</summary>
    internal static object ValueOf(JToken token) => token is JValue single ? single.Value : token?.DeepClone();

    /// <summary>[[id, type, ts, {key: value}], …]</summary>
    internal static string ToWire(List<ServerVO> records) => Write(json =>
    {
        // Record 7 of type 3 with ts 100 and two of item 12 becomes
        // [[7,3,100,{"items":{"12":2}}]].
        json.WriteStartArray();
        foreach (var record in records)
        {
            json.WriteStartArray();
            json.WriteValue(record.id);
            json.WriteValue(record.type);
            json.WriteValue(record.ts);
            // The values form one object here, in which a name may stand only once, so the first
            // entry of a repeated key counts.
            json.WriteStartObject();
            foreach (var entry in record.payload.DistinctBy(static entry => entry.ServerKey))
                Member(json, entry.ServerKey, entry.ServerData);
            json.WriteEndObject();
            json.WriteEndArray();
        }
        json.WriteEndArray();
    });

    /// <summary>{"list": [{"id", "type", "ts", "payload": {"list": [{"ServerKey", "ServerData"}]}}]}</summary>
    internal static string ToStored(List<ServerVO> records) => Write(json => WriteList(json, records, record =>
    {
        Member(json, NetMsgKey.MSGKEY_ID, record.id);
        Member(json, NetMsgKey.MSGKEY_TYPE, record.type);
        Member(json, NetMsgKey.MSGKEY_UTS_TIME, record.ts);
        json.WritePropertyName(NetMsgKey.MSGKEY_PAYLOAD);
        // Unlike on the wire, the entries stay a list, so their order and repeated keys survive
        // storing.
        WriteList(json, record.payload, entry =>
        {
            Member(json, nameof(entry.ServerKey), entry.ServerKey);
            Member(json, nameof(entry.ServerData), entry.ServerData);
        });
    }));

    /// <summary>
    /// Strict, unlike ParseUploadData: a text without its lists, or a record without its number,
    /// throws.
    /// </summary>
    internal static List<ServerVO> FromStored(string text) =>
    [
        .. Json.Parse(text)[List].Select(static record => RecordOf(record, record[NetMsgKey.MSGKEY_PAYLOAD][List].Select(static entry
            => new ServerCacheData { ServerKey = (string)entry[nameof(ServerCacheData.ServerKey)], ServerData = entry[nameof(ServerCacheData.ServerData)] }))),
    ];

    /// <summary>The queue as older games stored it, with each payload as a text of its own.</summary>
    internal static List<ServerVO> ParseUploadData(string text)
    {
        // Forgiving: a text that is no JSON array gives an empty queue, and elements lacking one
        // of these four members are skipped. If only the payload can't be read, the record stays
        // with its number and no values.
        string[] members = [NetMsgKey.MSGKEY_ID, NetMsgKey.MSGKEY_TYPE, NetMsgKey.MSGKEY_UTS_TIME, NetMsgKey.MSGKEY_PAYLOAD];
        return
        [
            .. from record in (TryParse(text) as JArray ?? []).OfType<JObject>()
               where members.All(record.ContainsKey)
               let values = TryParse(record[NetMsgKey.MSGKEY_PAYLOAD].ToString()) as JObject ?? []
               select RecordOf(record, values.Properties().Select(static one => new ServerCacheData { ServerKey = one.Name, ServerData = one.Value })),
        ];
    }

    /// <summary>The flat object of a reply.</summary>
    internal static ServerDataVO ArchiveOf(JObject flat)
    {
        // A count that is absent or null becomes 0. ArchiveID has to be set before the loop below,
        // since Merge gives it to each record as its id.
        var archive = new ServerDataVO
        {
            ArchiveID = (long?)flat[ServerKey.Archive] ?? 0,
            Commit = (int?)flat[ServerKey.Commit] ?? 0,
            OnLineDay = (int?)flat[ServerKey.OnlineDays] ?? 0,
            SignDay = (int?)flat[ServerKey.SigninDays] ?? 0,
            SignTime = (long?)flat[ServerKey.SigninTime] ?? 0,
            LastTaskId = (int?)flat[ServerKey.ChapterId] ?? 0,
        };
        // A type of -1 keeps a name out of the records. Keys of the same type end up in one
        // record.
        foreach (var (key, value) in flat)
            if (ArchiveRules.GetServerType(key) != -1)
                archive.Merge(key, value);
        return archive;
    }

    /// <summary>
    /// Writes the number and the values in the layout that ArchiveOf reads. The fields for commit,
    /// online days and signing in are not written.
    /// </summary>
    internal static string ToFlat(ServerDataVO archive)
    {
        var flat = new JObject { [ServerKey.Archive] = archive.ArchiveID };
        // TryAdd keeps what is already there, so the first value of a key wins and no entry can
        // replace the archive's number.
        foreach (var entry in archive.Entries)
            flat.TryAdd(entry.ServerKey, entry.ServerData);
        return Json.Write(flat);
    }

    /// <returns>Null for a text that is no JSON.</returns>
    internal static JToken TryParse(string text)
    {
        // An empty text gives null as well, so callers cover both cases with one fallback.
        // Exceptions other than JSON errors pass through.
        try
        {
            return text.IsNullOrEmpty() ? null : Json.Parse(text);
        }
        catch (JsonException)
        {
            return null;
        }
    }

    /// <summary>
    /// The casts throw when a member is missing. The lazy values are run into a new list, so each
    /// record owns its payload.
    /// </summary>
    static ServerVO RecordOf(JToken record, IEnumerable<ServerCacheData> values) => new()
    {
        id = (long)record[NetMsgKey.MSGKEY_ID],
        type = (int)record[NetMsgKey.MSGKEY_TYPE],
        ts = (long)record[NetMsgKey.MSGKEY_UTS_TIME],
        payload = [.. values],
    };

    static string Write(Action<JsonWriter> write)
    {
        // The text is taken without closing the writer, so the callback must itself end each array
        // and object it begins.
        var text = new StringWriter();
        write(new JsonTextWriter(text));
        return text.ToString();
    }

    /// <summary>
    /// Opens and closes the object around each row, so writeMembers adds only its properties. No
    /// rows give {"list":[]}.
    /// </summary>
    static void WriteList<T>(JsonWriter json, List<T> rows, Action<T> writeMembers)
    {
        json.WriteStartObject();
        json.WritePropertyName(List);
        json.WriteStartArray();
        foreach (var row in rows)
        {
            json.WriteStartObject();
            writeMembers(row);
            json.WriteEndObject();
        }
        json.WriteEndArray();
        json.WriteEndObject();
    }

    static void Member(JsonWriter json, string name, JToken value)
    {
        // A name without a value would break the JSON, so a missing token is written as null.
        json.WritePropertyName(name);
        (value ?? JValue.CreateNull()).WriteTo(json);
    }
}
