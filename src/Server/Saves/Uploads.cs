using Newtonsoft.Json;

namespace Backend;

/// <summary>Takes the game's numbered changes into its archive: each exactly once, none left out, none on top of another device's.</summary>
static class Uploads
{
    const int MostArchiveLetters = 512 * 1024;
    /// <summary>A game that has waited for days has some hundreds. As many earlier ones are remembered.</summary>
    const int MostRecords = 2000;
    const int HashLetters = 16;

    /// <param name="queue">[[id, type, second, {key: value}], …], or null.</param>
    internal static void Store(Player player, JToken queue)
    {
        if (queue is null)
            return;
        var records = queue as JArray ?? throw new Refusal(Code.BadRequest, "the body must be a list of records");
        if (records.Count > MostRecords)
            throw new Refusal(Code.ArchiveTooLarge, "too many records");
        long before = player.Increment, last = 0;
        var hashes = new Dictionary<long, string>();
        foreach (var record in records)
        {
            if (record is not JArray { Count: 4 } || record[0] is not JValue { Value: long id } || record[1] is not JValue { Value: long type }
                || record[2] is not JValue { Value: long } || record[3] is not JObject values || id <= last)
                throw new Refusal(Code.BadRequest, "records are [id, type, ts, values], with rising ids");
            last = id;
            hashes[id] = Secrets.Hash(record.ToString(Formatting.None))[..HashLetters];
            if (id > before)
                Add(player, id, type, values);
            else if (player.LastRecordHashes.GetValueOrDefault(id) != hashes[id])
                throw new Refusal(Code.Conflict, "another record has this id");
        }
        if (player.Increment == before)
            return;
        if (player.Archive["items"] is JObject items && items.Properties().Any(static item => (long)item.Value is < 0 or > int.MaxValue))
            throw new Refusal(Code.ImpossibleCount, "the counts do not add up");
        if (player.Archive.ToString(Formatting.None).Length > MostArchiveLetters)
            throw new Refusal(Code.ArchiveTooLarge, "the archive is too large");
        // Whoever left without hearing of his last upload asks when he comes back.
        var earlier = player.LastRecordHashes.Where(old => old.Key <= player.LoginIncrement);
        foreach (var (id, hash) in earlier.OrderByDescending(static old => old.Key).Take(MostRecords))
            hashes.TryAdd(id, hash);
        player.LastRecordHashes = hashes;
        player.Commit++;
    }

    static void Add(Player player, long id, long type, JObject values)
    {
        if (id != player.Increment + 1)
            throw new Refusal(Code.RecordsMissing, "records are missing");
        // The empty key is all that is left of a record that was refused before.
        foreach (var (key, value) in values)
            if (key != "" && !MergeRules.TryMerge(player.Archive, type, key, value))
                throw new Refusal(Code.BadRecord, new JObject { ["errorId"] = id });
        player.Increment = id;
    }
}
