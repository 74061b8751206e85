/*
 * Feeds single rule rows with hand-written columns and checks what their analysis makes of them.
 * Rule fills the raw text columns and runs Analysis, which either sets the parsed properties or
 * throws an exception that names the faulty column. No board is opened. The tests go from items
 * and combos to moving letters and linked boards, and end with rows that have to be refused.
 */
namespace Tests;

public sealed class LevelRuleTests : World
{
    static GamePlayCsvData Rule(GamePlayType type, string elements, string condition, string stars = "")
    {
        var row = new GamePlayCsvData { gameplay_Id = 1, gameplay_type = (int)type, word_element = elements, condition = condition, combo_star = stars };
        row.Analysis();
        return row;
    }

    /// <summary>
    /// Writes an item as word, letter index, type and count, so cat0:1001x5 is five of 1001 on the
    /// c.
    /// </summary>
    static string Items(GamePlayCsvData row)
        => string.Join(' ', row.GetCollectItems().Select(item => $"{item.BelongWord}{item.Index}:{item.Type}x{item.Count}"));

    [Fact]
    public void Items_lie_on_letters_or_whole_words()
    {
        // The empty piece between the semicolons is skipped, and the goal 1002 is dropped because
        // it has no count.
        var letters = Rule(GamePlayType.GPT_ELEMENT_LETTER, "cat;{0:1001:5};;{2:1002:1}", "1001;5|1002");
        Assert.Equal("cat0:1001x5 cat2:1002x1", Items(letters));
        Assert.Equal((1001, 5), letters.GetElementCollectCondition().Select(goal => (goal.Type, goal.Count)).Single());
        // A whole-word item lies on each letter with its full count; \"cat\" has no count and gets
        // nothing.
        Assert.Equal("dog0:1001x3 dog1:1001x3 dog2:1001x3", Items(Rule(GamePlayType.GPT_ELEMENT_WORD, "dog;1001;3|cat;1001", "2")));
        Assert.True(Rule(GamePlayType.GPT_ELEMENT_WORD, "dog;1001;3", "2").judgeAppendGoldPlayType());
    }

    [Fact]
    public void Combos_pay_and_the_box_shows_on_the_bar()
    {
        var box = Rule(GamePlayType.GPT_COMBO_WORD, "1001;20", "4");
        // The box comes from the rule's type: the star column is empty here, and the key 4 is the
        // condition.
        Assert.Equal((4, 1008, 1), box.ComboStarTab.Select(star => (star.Key, star.Value.id, star.Value.num)).Single());
        Assert.Equal((1001, 20), (box.GetComboReward().Type, box.GetComboReward().Count));
        Assert.Empty(Rule(GamePlayType.GPT_COMBO_NORMAL, "1001;20", "4", "3;1006;1").ComboStarTab);
        Assert.Null(Rule(GamePlayType.GPT_COMBO_NORMAL, "1001", "4").GetComboReward());
        // Set only now, because the checks above rely on the type that was there before. In SUB
        // the star column is read, sorted by combo, the incomplete 1;2 is left out, and the reward
        // has type 0.
        GameConst.GAME_TYPE = GameConstType.SUB;
        var stars = Rule(GamePlayType.GPT_COMBO_NORMAL, "1001;20", "4", "5;1006;1|3;1006;2|1;2");
        Assert.Equal([3, 5], stars.ComboStarTab.Keys);
        Assert.Equal(0, stars.GetComboReward().Type);
    }

    [Fact]
    public void Letters_wait_where_their_trace_ends_or_turn_around_a_cell()
    {
        // Moves stand before the $, turns after it. \"end\" has no trace and the trace of \"tea\"
        // has a single cell, so only \"ate\" moves.
        var row = Rule(GamePlayType.GPT_MOVE, "ate;{[3.1]/[3.2]/[3.3]:0:t:1}|end|tea;{[0.0]:0:t:0}$eat;{2:3:a:1};{90:1:2:4}", "ate;eat|tea");
        var moving = row.MoveWords.Single().Value.Single();
        // The letter rests on the last cell of its trace, 3.3, and t is at index 1 of \"ate\".
        Assert.Equal((3, 3, 3, 1), (moving.Column, moving.Row, moving.MoveTrace.Count, moving.GetLetterInex("ate")));
        var turning = row.RotateWords["eat"].Single();
        Assert.Equal((2, 3, 90f, false, 2, 4), (turning.Column, turning.Row, turning.Angle, turning.IsClock, turning.CenterColumn, turning.CenterRow));
        Assert.Equal(["ate"], row.GetMoveWord("eat"));
        Assert.Same(turning, row.FindFilledAnimationData("eat", 1));
        Assert.Same(moving, row.FindFilledAnimationData("ate", 1));
        // Three cells make two steps, and a growing row means down.
        Assert.Equal([EditMoveDir.Down, EditMoveDir.Down], GamePlayConfigHelper.ParseTrace(moving.MoveTrace));
        // The helper drops the second entry for \"ate\" and the lone \"odd\", while a rule with a
        // word listed twice is refused, as the faulty rows below show.
        Assert.Equal("ate;eat|tea;now", GamePlayConfigHelper.ParseTriggerWords(GamePlayConfigHelper.ParseTriggerWordConfig("ate;eat|tea;now|ate;two|odd")));
    }

    [Fact]
    public void Boards_are_listed_from_the_last_and_letters_travel_between_them()
    {
        Assert.Equal([103, 102, 101], Rule(GamePlayType.GPT_MULTI_LEVEL_CUBE, "101;0|102;1|103;2", "").LevelList);
        // The & links a word on one board with a word on another, and c#0@t#2 names the letters
        // that take part with their index.
        var tiles = Rule(GamePlayType.GPT_MULTI_LEVEL_Tile, "101;0|102;1", "cat;101;c#0@t#2&cot;102;c#0@t#2");
        Assert.Equal([1, 0], tiles.IndexList);
        Assert.Equal("cot|102", tiles.TileWordsMap["cat|101"]);
        Assert.Equal(2, tiles.GetActionLetters());
        Assert.Equal("cat", tiles.GetFillPitLetter(101).Single().Word);
        // The t at index 2 of \"cot\" is named in the condition for board 102, the o at index 1 is
        // not.
        Assert.True(tiles.LetterIsPit(new(0, 2, "t", new() { ["cot"] = 2 }, null), 102));
        Assert.False(tiles.LetterIsPit(new(0, 1, "o", new() { ["cot"] = 1 }, null), 102));
    }

    /// <summary>
    /// In order: a combo that is no number, an item that is no number, an item without a count, a
    /// cell without a row, a word with two triggers, a board without its second field, and a letter
    /// without an index.
    /// </summary>
    [Theory]
    [InlineData(GamePlayType.GPT_COMBO_NORMAL, "1001;20", "many", "condition")]
    [InlineData(GamePlayType.GPT_COMBO_NORMAL, "gold;20", "2", "word_element")]
    [InlineData(GamePlayType.GPT_ELEMENT_LETTER, "cat;{0:1001}", "1001;1", "word_element")]
    [InlineData(GamePlayType.GPT_MOVE, "ate;{[3]:0:t:1}", "ate;eat", "word_element")]
    [InlineData(GamePlayType.GPT_MOVE, "ate;{[3.1]:0:t:1}", "ate;eat|ate;tea", "condition")]
    [InlineData(GamePlayType.GPT_MULTI_LEVEL_Fan, "101", "", "word_element")]
    [InlineData(GamePlayType.GPT_MULTI_LEVEL_Tile, "101;0", "cat;101;c&cot;102;c#0", "condition")]
    public void A_faulty_rule_names_its_column(GamePlayType type, string elements, string condition, string column)
        => Assert.Equal(column, Assert.Throws<LevelFormatException>(() => Rule(type, elements, condition)).Column);
}
