/*
 * Checks the two ways in which objects become JSON. RecordJson writes plain records and fills
 * existing ones, leaving alone what the text doesn't name or gives in an unusable form. Json is
 * the general form, which keeps nulls, dictionaries and properties too. Guest and Event hold one
 * member for each case that could go wrong, and the tests compare whole texts, so the order of
 * members counts as well.
 */
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Tests;

public sealed class DataJsonTests : World
{
    public enum Mood { Calm, Merry = 5 }

    public class Base
    {
        public int id;
        public string name;
    }

    public sealed class Guest : Base, IRecordEvents
    {
        public Mood mood = Mood.Merry;
        public float speed = 0.5f;
        /// <summary>
        /// 2^53 + 1, the first whole number that a double can't hold: a detour through one would
        /// change it.
        /// </summary>
        public long seen = 9007199254740993;
        public bool isIn;
        public Vector3 place = new(1, 2.5f, 3);
        public Color tint = new(1, 0, 0.5f);
        public List<string> words = ["a", null];
        public int[] steps;
        public Base friend = new() { id = 7, name = "Ann" };
        public List<Base> others;
        public Dictionary<int, int> map = new() { [1] = 2 };
        [NonSerialized] public int Changes;
        public readonly int Fixed = 1;
        public int Property { get; set; } = 4;

        public void BeforeWriting() => isIn = true;
        public void AfterReading() => Changes++;
    }

    /// <summary>
    /// Base fields come first, and null strings and lists become empty ones. The dictionary, the
    /// [NonSerialized] and readonly fields and the property are left out. isIn is true because
    /// BeforeWriting runs first.
    /// </summary>
    [Fact]
    public void Records_are_written_field_by_field()
        => Assert.Equal("""
            {"id":0,"name":"","mood":5,"speed":0.5,"seen":9007199254740993,"isIn":true,
            "place":{"x":1.0,"y":2.5,"z":3.0},"tint":{"r":1.0,"g":0.0,"b":0.5,"a":1.0},
            "words":["a",""],"steps":[],"friend":{"id":7,"name":"Ann"},"others":[]}
            """.ReplaceLineEndings(""), RecordJson.Write(new Guest()));

    [Fact]
    public void Reading_a_record_changes_only_what_the_text_names()
    {
        var guest = new Guest { id = 3, name = "Bo", steps = [9] };
        var friend = guest.friend;
        // Null and "soon" leave name and isIn as they were, while "12" is accepted as a number. Of
        // place only y changes.
        RecordJson.Fill(guest, """
            { "unknown": {"deep":[1,{"a":2}]}, "friend": {"id":8}, "others": [{"id":1},/* no row */{"name":"x"}], "place": {"y":-4}, "mood": 0, "speed": 2,
              "words": ["b"], "name": null, "isIn": "soon", "seen": 9007199254740995, "id": "12", "Fixed": 3, "Property": 9 }
            """);
        Assert.Equal((12, "Bo", Mood.Calm, 2f, false), (guest.id, guest.name, guest.mood, guest.speed, guest.isIn));
        Assert.Equal((9007199254740995, new Vector3(1, -4, 3), 1, 4), (guest.seen, guest.place, guest.Fixed, guest.Property));
        // A nested record is filled in place, so its name "Ann" survives; the list of words is
        // replaced.
        Assert.Same(friend, guest.friend);
        Assert.Equal((8, "Ann"), (guest.friend.id, guest.friend.name));
        Assert.Equal(["b"], guest.words);
        Assert.Equal([9], guest.steps);
        Assert.Equal([1, 0], guest.others.Select(o => o.id));
        Assert.Equal(1, guest.Changes);

        string text = RecordJson.Write(guest);
        Assert.Equal(text, RecordJson.Write(RecordJson.Read<Guest>(text)));
    }

    [Theory]
    [InlineData("")]
    [InlineData("[1]")]
    [InlineData("""{"id":1""")]
    [InlineData("""{"friend":{"id":1},""")]
    public void A_broken_record_is_an_error(string text) => Assert.ThrowsAny<JsonException>(() => RecordJson.Read<Guest>(text));

    public sealed class Event : Base
    {
        public Dictionary<int, string> rewards = new() { [12] = "a", [3] = null };
        public List<int> nodes = [1];
        public string day = "2021-01-02T03:04:05Z";
        public Vector2 place = new(1, 2.5f);
        public JObject parameters;
        public int Total => 2;
    }

    [Fact]
    public void The_general_form_keeps_everything()
    {
        // The results are dropped: single fields are looked up first because .NET promises no
        // order for reflected members, and the text below must still follow the declaration.
        Members.Of(typeof(Event)).Field("parameters");
        typeof(Event).GetField("day");
        var party = new Event { parameters = (JObject)Json.Parse("""{"z":9223372036854775807,"a":"2020-02-03T00:00:00","m":0.25,"n":null}""") };
        string text = Json.Write(party);
        Assert.Equal("""
            {"rewards":{"12":"a","3":null},"nodes":[1],"day":"2021-01-02T03:04:05Z","place":{"x":1.0,"y":2.5},
            "parameters":{"z":9223372036854775807,"a":"2020-02-03T00:00:00","m":0.25,"n":null},"id":0,"name":null,"Total":2}
            """.ReplaceLineEndings(""), text);

        var back = Json.Read<Event>(text.Replace("\"nodes\"", "\"NODES\""));
        // Unlike RecordJson, this reader adds to the list that the constructor made: [1] and the 1
        // that was read. "NODES" shows that case doesn't matter.
        Assert.Equal([1, 1], back.nodes);
        Assert.Equal([12, 3], back.rewards.Keys);
        Assert.Equal(party.place, back.place);
        // Json.NET turns text that looks like a date into one by default; here it must stay as
        // written.
        Assert.Equal(["9223372036854775807", "2020-02-03T00:00:00", "0.25"], new[] { "z", "a", "m" }.Select(k => (string)back.parameters[k]));
        Assert.Contains("\n  \"id\": 0", Json.Write(party, true));
    }
}
