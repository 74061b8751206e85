/*
 * Checks how game data is written, read and looked up: maps and lists as JSON records, tables
 * indexed by a key field, the player's settings and reward texts. Data passes through the Store
 * where it has to outlast the object, and the tests compare the exact JSON, since field names and
 * their order are part of what is kept.
 */
using Newtonsoft.Json;
using QTK;

namespace Tests;

public sealed class ModelTests : World
{
    sealed class Model : BaseModel
    {
        /// <summary>
        /// Makes BaseModel's Restore callable from the tests.
        /// </summary>
        public bool TryRestore(string key, Action<string> read) => Restore(key, read);
    }

    sealed class Row
    {
        public int TaskID;
        public string name = "";
    }

    [Fact]
    public void Maps_and_lists_are_kept_as_records()
    {
        var model = new Model();
        var map = new Dictionary<int, ItemVO> { [30001] = new() { id = 1001, num = 500 }, [10001] = new() };
        string text = model.DicToJson(map);
        Assert.Equal("""{"keys":[30001,10001],"values":[{"id":1001,"num":500,"startTime":0},{"id":0,"num":0,"startTime":0}]}""", text);
        Assert.Equal([30001, 10001], model.DicFromJson<int, ItemVO>(text).Keys);
        Assert.Equal("""{"keys":[],"values":[]}""", model.DicToJson(new Dictionary<int, int>()));
        // Keys and values are paired by position. Key 3 has no value and is left out.
        Assert.Equal(new Dictionary<int, int> { [1] = 10, [2] = 20 }, model.DicFromJson<int, int>("""{"keys":[1,2,3],"values":[10,20]}"""));
        Assert.Equal("""{"target":[10000]}""", model.ListToJson<int>([10000]));
        Assert.Equal(["a", "b"], model.ListFromJson<string>("""{"target":["a","b"]}"""));
        Assert.Equal("""{"3":[1,2],"x":null}""", SerializeHelper.ToJson(new Dictionary<string, int[]> { ["3"] = [1, 2], ["x"] = null }, Formatting.None));
    }

    [Fact]
    public void A_table_finds_rows_by_its_key_field()
    {
        var warnings = new List<string>();
        void Listen(string text, string trace, LogKind kind) => warnings.Add(text);
        Logger.Written += Listen;
        var map = new SerializableDataMap<int, Row>("TaskID")
        {
            list = SerializableDataMap<int,
                Row>.FromJson("""{"list":[{"TaskID":5,"name":"first"},{"TaskID":5,"name":"second"},{"TaskID":0},{"TaskID":0}]}""").list,
        };
        map.InitMap();
        // Stops listening before the lookups, so only what InitMap writes is compared.
        Logger.Written -= Listen;
        // The first row with a key wins in the map. FindItem compares a named field instead and
        // still reaches the second row.
        Assert.Equal("first", map.GetItem(5).name);
        Assert.Null(map.GetItem(6));
        Assert.Equal(5, map.FindItem("name", "second").TaskID);
        const string meaning = "(two rows with one key)";
        string type = typeof(Row).FullName;
        // The repeated key 5 brings two messages, the repeated key 0 only the second kind.
        Assert.Equal([$"。。id....id....5 type:{type}", $"已经包含key: [{type}  5] {meaning}", $"已经包含key: [{type}  0] {meaning}"], warnings);
        Assert.StartsWith("""{"list":[{"TaskID":5""", map.ToJson());
    }

    [Fact]
    public void Settings_are_kept_whole_at_every_change()
    {
        var settings = UserDefault.Instance;
        Assert.False(Store.Has("USER_DEFAULT_INFO"));
        Assert.Equal((true, false, "", "default"), (settings.IsMusicOn(), settings.IsNoticeOn(), settings.GetUserId(), settings.GetABTestGroup()));
        // One setter writes the whole record; until then the store has no entry at all.
        settings.SetEffectSwitch(false);
        Assert.Equal(
            """{"isMusicOn":true,"isEffectOn":false,"isNoticeOn":true,"userId":"","openId":"","language":"","ABTestGroup":"default"}""",
            Store.Get("USER_DEFAULT_INFO"));
        Assert.False(AudioManager.Instance.IsEffectAvailable());
        Assert.Equal("de", settings.InitLanguage("de"));
        // A language that is already set wins over the one offered, so "fr" is ignored.
        Assert.Equal("de", settings.InitLanguage("fr"));

        Store.Set("USER_DEFAULT_INFO", """{"isMusicOn":false,"userId":"7"}""");
        settings.ParseDataFromDB();
        // Effects were switched off above and the stored record does not mention them. Reading
        // true shows that missing fields take their defaults and not the values held before.
        Assert.Equal((false, true, "7", "default"), (settings.IsMusicOn(), settings.IsEffectOn(), settings.GetUserId(), settings.GetABTestGroup()));
    }

    [Fact]
    public void What_cannot_be_read_is_put_aside()
    {
        Store.Set("KEY", "{broken");
        // The braces never close, so the reader fails. Restore then answers false, keeps the text
        // under the key with ".unreadable" added and reports one fault.
        Assert.False(new Model().TryRestore("KEY", text => RecordJson.Read<Row>(text)));
        Assert.Equal("{broken", Store.Get("KEY.unreadable"));
        Assert.Single(Faults);
        Faults.Clear();
    }

    [Theory]
    [InlineData("1|1001|50", ItemRewardType.None, 1001, 50, 0)]
    [InlineData("2|30|4", ItemRewardType.Cosplay, 30, 1, 4)]
    [InlineData("6|8|2", ItemRewardType.NPC, 8, 1, 2)]
    public void Rewards_are_read_from_tables(string text, ItemRewardType type, int id, int num, int value)
    {
        var reward = ItemRewardVO.GetItemRewardVOByStr(text);
        Assert.Equal((type, id, num, value), (reward.itemType, reward.id, reward.num, reward.itemValue));
    }
}
