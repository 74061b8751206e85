/*
 * Runs the table and icon checks on small files in a temporary folder and compares the reported
 * lines. Write lays out the rows so that their line numbers are known beforehand, and the same
 * folder serves as each of the three roots of Sources. Lines are compared as a whole sequence, so
 * an extra, missing or reordered fault fails the test. The folder is made for each test case and
 * deleted in Dispose.
 */
using AssetBuilder;
using AssetBuilder.Tables;

namespace Tests;

public sealed class TableCheckTests : IDisposable
{
    /// <summary>
    /// A row without faults for the others to refer to: its name has a text, and its icon matches
    /// the asset entry Coin because case is ignored.
    /// </summary>
    const string Items = """{"id": 1001, "name": "coin", "icon": "coin"}""";

    readonly string folder = Directory.CreateTempSubdirectory("vornel-test").FullName;

    public void Dispose() => Directory.Delete(folder, true);

    void Write(string file, params string[] rows)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.Combine(folder, file)));
        File.WriteAllText(Path.Combine(folder, file), $$"""{"list": [{{"\n" + string.Join(",\n", rows)}}]}""");
    }

    /// <summary>
    /// The faulty row is the second, hence the leading 3. Broken JSON is placed by line and
    /// character, and a file that no table reads is named without a line. The CoinBox reward yields
    /// two faults: the malformed 1001 is reported before the unknown item 7, although it stands
    /// after it.
    /// </summary>
    [Theory]
    [InlineData("Item", """{"id": 1002, "colour": "red"}""", "3:colour: there is no such column; IItemVO has id, name, icon, type, lifetime, relatedID, price")]
    [InlineData("Item", """{"id": 1001}""", "3:id: a second row with 1001; the first is at assets/tables/Item.json:2")]
    [InlineData("Item", """{"id": 1002, "price": "ten"}""", "3:price: should be a whole number")]
    [InlineData("Item", """{"id": 1002, "icon": "moon"}""", "3:icon: there is no picture 'moon'")]
    [InlineData("Item", """{"id": 1002, "name": "moon"}""", "3:name: there is no text 'moon'")]
    [InlineData("Item", """{"id": 1002,""", "3:12: Invalid property identifier character: ]. Path 'list[1].id', line 3, position 12.")]
    [InlineData("Task", """{"TaskID": 2, "PreposeTaskList": [1, 7]}""", "3:PreposeTaskList: Task has no row 7")]
    [InlineData("Task", """{"TaskID": 2, "RecipeID": [1]}""", "3:RecipeID: there is no table CookBook")]
    [InlineData("CoinBox", """{"id": 2, "reward": "1001|5;7|1;1001"}""", "3:reward: '1001' should be an item and its count, such as 1001|50",
        "3:reward: there is no item 7")]
    [InlineData("ConfigConstant", """{"id": 2, "key": "InitialItem", "android": "7;1"}""", "3:android: there is no item 7")]
    [InlineData("Recipes", "{}", " no table of the game is read from this file")]
    public void A_fault_is_named_by_file_row_and_column(string table, string row, params string[] faults)
    {
        Write("texts/Lang_UI_en.json", """{"key": "coin", "value": "Coin"}""");
        Write("tables/Item.json", Items);
        // The first row must be faultless in its table; Task 1 also makes PreposeTaskList [1, 7]
        // lack just row 7.
        var first = table switch { "Item" => Items, "Task" => """{"TaskID": 1}""", _ => """{"id": 1}""" };
        // For Item this overwrites the file written above, so its first row is repeated here.
        Write($"tables/{table}.json", first, row);
        var found = new Faults();
        new TableCheck().Check(new Sources(folder, folder, folder), [new AssetEntry("Coin", "sprite", "")], found);
        Assert.Equal(faults.Select(fault => $"assets/tables/{table}.json:{fault}"), found.Lines);
    }

    [Theory]
    [InlineData("texts/Lang_UI_en", """{"key": "Play"}""", "key: a second row with Play")]
    [InlineData("tables/Item", """{"id": 7}""", "id: a second row with 7")]
    [InlineData("tables/ConfigConstant", """{"key": "NextOpen"}""", "key: a second row with NextOpen")]
    public void A_key_that_two_features_give_is_named_with_both_places(string table, string row, string fault)
    {
        Write($"{table}/Level.json", row);
        Write($"{table}/Town.json", row);
        var found = new Faults();
        new TableCheck().Check(new Sources(folder, folder, folder), [], found);
        Assert.Equal([$"assets/{table}/Town.json:2:{fault}; the first is at assets/{table}/Level.json:2"], found.Lines);
    }

    [Fact]
    public void An_icon_that_is_given_twice_is_named_with_both_places()
    {
        Directory.CreateDirectory(Path.Combine(folder, "art/icons"));
        File.WriteAllText(Path.Combine(folder, "art/icons/a.json"), "{\"items\": {\"bell\": \"bell\",\n\"bell\": \"sun\"}}");
        // In this form the name is what stands before the space. The fault points to the very
        // first bell, not to the nearest earlier one.
        File.WriteAllText(Path.Combine(folder, "art/icons/b.json"), "{\"town\": [\"bell 60\"]}");
        var found = new Faults();
        AssetBuilder.Art.IconLists.Read(new Sources(folder, folder, folder), found);
        const string Fault = "a second icon named 'bell'; the first is at assets/art/icons/a.json:1";
        Assert.Equal([$"assets/art/icons/a.json:2: {Fault}", $"assets/art/icons/b.json:1: {Fault}"], found.Lines);
    }
}
