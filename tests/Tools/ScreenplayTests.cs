/*
 * Compiles short screenplays with StoryWorld.Compile and checks what comes back: the faults that
 * were collected, or the story JSON, table rows and map routes. The refusal test also runs
 * StoryCheck.Check, which adds to the same fault list, before it looks at the result. The other
 * tests parse the generated story_a file and pick events out of it by type with Items.
 */
using AssetBuilder.Stories;
using Newtonsoft.Json.Linq;

namespace Tests;

public class ScreenplayTests
{
    [Theory]
    [InlineData("Olive: Hello.", "'Olive' is not a cue or one of the cast")]
    [InlineData("Otto: Hello.", "Otto is not in the scene")]
    [InlineData("Orvia (angry): Hello.", "'angry' is not a mood of Orvia; there are smile")]
    [InlineData("Orvia (sad, unicorn): Hello.", "'unicorn' is not a thought")]
    [InlineData("Orvia does dig", "'dig' is not an action of Orvia")]
    [InlineData("Orvia walks to moon", "'moon' is not a spot of map 1")]
    [InlineData("build coast_pier", "'coast_pier' is not a slot of map 1")]
    [InlineData("Orvia: @Nowhere", "no story text 'Nowhere'")]
    [InlineData("Orvia:", "a text are missing")]
    [InlineData("Orvia: Hello, {CAT}.", "only {USER} and {DOG}")]
    [InlineData("Otto at gate", "Orvia stands there already")]
    [InlineData("> Hazel: Hello.", "no task plays story 7777")]
    [InlineData("raw QZEndStoryEvent: {\"when\": 1}", "'when' is not a field")]
    [InlineData("wait 1 minute", "'minute' is not understood")]
    [InlineData("story 7777 b", "a second story 7777; the first is at assets/stories/a.play:1")]
    [InlineData("sound no_such", "there is no sound 'no_such'")]
    public void What_is_missing_is_refused_with_file_and_line(string cue, string fault)
    {
        var plays = StoryWorld.Compile($"story 7777 a\n# A remark.\nOrvia at gate\n{cue}");
        StoryCheck.Check(plays, [], plays.Faults);
        // Exactly one fault may come out: a cue that sets off a second, follow-on fault fails here
        // too.
        string told = Assert.Single(plays.Faults.Lines);
        Assert.StartsWith("assets/stories/a.play:4: ", told);
        Assert.Contains(fault, told);
    }

    [Fact]
    public void Lines_become_texts_and_conversations_and_a_third_speaker_takes_a_place()
    {
        var plays = StoryWorld.Compile("""
            story 7 a
            Orvia at gate
            Otto at path
            Dog at yard
            Otto (sad): One: #1.
            Orvia (joy): Two.
            Dog: Three.
            clear openar_weeds weeds_1
            Otto: Four.
            """);
        var story = JObject.Parse(plays.Files["story_a"]);
        var lines = Items(story, "QZSayDialogEvent2_0");
        Assert.Equal(["1", "0", "2", "3"], lines.Select(line => (string)line["DialogAction"]));
        Assert.Equal([24, 0, 34, 0], lines[0]["PotraitIdList"].Values<int>());
        // SelectToken throws if two list entries have ChaId 3, and Single wants one removal inside
        // that entry.
        Assert.Single(Items((JObject)story.SelectToken("list[?(@.ChaId == 3)]"), "QZRemovePotraitEvent"));
        Assert.Equal("One: #1.", (string)plays.Rows.First(row => (string)row.Row["key"] == "S7_1").Row["value"]);
        Assert.Equal([701], plays.Rows.Single(row => row.Table == "StoryList").Row["SlotActionId"].Values<int>());
    }

    [Fact]
    public void A_walk_keeps_to_the_ways_and_stops_short_of_whoever_is_there()
    {
        var plays = StoryWorld.Compile("story 7 a\nOrvia at gate\nOtto at kitchen\nOrvia walks to Otto");
        var path = Assert.Single(Items(JObject.Parse(plays.Files["story_a"]), "QZLegecyMoveAction"))["path"]
            .Select(point => new Vector2((float)point["x"], (float)point["y"])).ToList();
        var way = plays.Catalog.Map(null, 1).Route("gate", "kitchen");
        // More than two points show that the walk follows the bends of the route instead of
        // cutting straight across.
        Assert.True(path.Count > 2);
        // The last point is left out because it stops short of Otto and so need not be a way
        // point; 0.01 allows for rounding in the JSON.
        Assert.All(path.SkipLast(1), point => Assert.Contains(way, known => Vector2.Distance(known, point) < 0.01));
        // The route itself ends at the kitchen, where Otto stands, so the walker's end must be
        // near it but not on it.
        Assert.InRange(Vector2.Distance(path[^1], way[^1]), 0.7, 1.5);
    }

    /// <summary>
    /// The two dots search at every depth. No match gives an empty list, so a missing event shows
    /// up as a failed assertion and not as a null.
    /// </summary>
    static List<JToken> Items(JObject story, string type) => [.. story.SelectTokens($"$..[?(@.Type == '{type}')]")];
}
