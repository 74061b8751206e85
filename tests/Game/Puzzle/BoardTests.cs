/*
 * Checks how one board answers words, hints, items and combos. Levels are either the shared
 * "steal" board or small ones written in the test, where a word is given as
 * column;row;direction;letters. Swipe plays a word as a player would, while sending ADDWORDTOGAME
 * or a hint event directly lets a test look at the board before letters have landed. Seen draws
 * the board as text, with a dot for a closed cell and a space where there is none.
 */
using QTK;
using Level = CustomEvent.EventTypeVal;

namespace Tests;

/// <summary>Words, letters, items and combos of one board.</summary>
public sealed class BoardTests : BoardWorld
{
    [Fact]
    public void Letters_of_a_word_appear_as_they_land()
    {
        PlaySteal();
        Listen(Level.RIGHTWORD, Level.UILetterFly2PlaneLetter, Level.SHOWWordDictionary, Level.UPDATE_COMBO_TIPS);
        Assert.Equal(".....\n.   .\n.   .\n.....", Seen());
        Send(Level.ADDWORDTOGAME, new TouchWordVo([], "steal", null));
        // The word counts at once, but its letters show only when they arrive, so logic and
        // picture differ for a moment.
        Assert.Equal((true, ".....\n.   .\n.   .\n....."), (Logic.GetFillWords().Contains("steal"), Seen()));
        Frame.Run(1);
        Assert.Equal("steal\n.   .\n.   .\n.....", Seen());
        Assert.Equal(["SHOWWordDictionary", "UILetterFly2PlaneLetter", "RIGHTWORD", "UPDATE_COMBO_TIPS 1"], Heard);
    }

    [Fact]
    public void A_word_is_found_when_others_have_filled_its_cells()
    {
        Write(2, "abcdefghi", 3, 3, "0;0;V;abc|1;0;V;def|2;0;V;ghi|0;2;H;cfi", "");
        Play(2);
        Swipe("abc");
        Swipe("ghi");
        Assert.Equal("a.g\nb.h\nc.i", Seen());
        Swipe("def");
        // "abc" and "ghi" have already put c and i into the bottom row. The f of "def" closes
        // "cfi", which is therefore listed before "def" itself and adds to the combo, making 4.
        Assert.Equal(["abc", "ghi", "cfi", "def"], Logic.GetFillWords());
        Assert.Equal(4, Logic.ComboCount);
    }

    [Fact]
    public void Repeats_bonus_words_and_wrong_words_are_answered()
    {
        PlaySteal();
        Listen(Level.RIGHTWORD, Level.PlayExistWordAni, Level.PlayErrorWordAni, Level.ClearComboBar, Level.UILetterFly2PlaneLetter);
        Swipe("");
        foreach (string word in (string[])["steal", "steal", "tea", "tea", "xyz", "least", "seal", "xyz", "xyz"])
            Swipe(word);
        Assert.Equal(
            [
                "UILetterFly2PlaneLetter", "RIGHTWORD", "UILetterFly2PlaneLetter", "RIGHTWORD", "PlayExistWordAni", "PlayErrorWordAni 1",
                    "UILetterFly2PlaneLetter", "RIGHTWORD",
                "UILetterFly2PlaneLetter", "RIGHTWORD", "PlayErrorWordAni 1", "ClearComboBar", "PlayErrorWordAni 2",
            ], Heard);
        // Ten swipes give nine, as the empty one isn't counted. The three wrong ones are all
        // "xyz", and "tea" fills the extra count just once although it is swiped twice.
        Assert.Equal((9, 3, 0, 2, "tea", 1),
            (Record.flipWordTimes, Record.wrongWordTimes, Logic.ComboCount, Record.comboCountCache, Record.extraRecord, Record.extraWordCount));
        // The button brings back the combo of 2 that was kept when the bar was cleared.
        Send(Level.CLICK_COMBOBTN);
        Assert.Equal(2, Logic.ComboCount);
    }

    [Fact]
    public void Each_line_lists_its_own_bonus_words_and_all_fill_one_chest()
    {
        PlaySteal();
        Swipe("tea");
        // The main record is held before the switch, so both lines can be compared afterwards:
        // each keeps its own words, but the count of 2 builds up on the main one.
        var (level, main) = (GameViewLogicData.Instance, Progress.gameDataVO);
        Progress.LoadHalloweenGameVO();
        level.GameCsvType = GameCSVType.Halloween;
        level.StageData.Init([Logic.StageConfig], Logic.StageConfig, Logic.StageConfig);
        Assert.Empty(level.StageData.GetExtraWords());
        Swipe("ale");
        Assert.Equal(("tea", "ale", 2), (main.extraRecord, Progress.halloweenVO.extraRecord, main.extraWordCount));
    }

    [Fact]
    public void A_full_combo_is_told_once()
    {
        // The single "a" is never swiped, so the fourth word can't win the level and mix its
        // events into the list.
        Write(2, "tea", 5, 5, "0;0;H;eat|0;2;H;tea|0;4;H;ate|4;0;V;eta|4;4;H;a", "", (GamePlayType.GPT_COMBO_NORMAL, "1001;20", "2"));
        Play(2);
        Listen(Level.BiggestCombo, Level.COMBO_FINISH);
        foreach (string word in (string[])["eat", "tea", "ate", "eta"])
            Swipe(word);
        Assert.Equal(["BiggestCombo 1", "BiggestCombo 2", "BiggestCombo 0", "COMBO_FINISH", "BiggestCombo 3"], Heard);
    }

    [Fact]
    public void Hints_finish_one_word_before_they_begin_another()
    {
        PlaySteal();
        Listen(Level.ShowLaserFx);
        Send(Level.ON_CLICK_TIP);
        Send(Level.ON_CLICK_TIP);
        Frame.Run(0.6);
        // Both hints go down the first column into "seal", although "steal" shares the s.
        Assert.Equal("s....\ne   .\n.   .\n.....", Seen());
        // Lightning takes first letters first, and leaves them covered until its flash strikes.
        Send(Level.ON_CLICK_LIGHTNING, 5);
        Assert.Equal((7, "s....\ne   .\n.   .\n....."), (Board.GridObject.Count(cell => cell is { IsFill: true }), Seen()));
        // Fifty is more than the closed cells left, so the lightning simply takes them all.
        Send(Level.ON_CLICK_LIGHTNING, 50);
        Assert.Equal((4, true, 2), (Logic.GetFillWords().Count, Logic.IsWin, Heard.Count));
    }

    [Fact]
    public void A_hidden_word_appears_when_enough_others_are_found()
    {
        Write(2, "teas", 4, 5, "0;0;H;tea|0;2;H;eat|0;4;H;seat", "", (GamePlayType.GPT_ELEMENT_WORD, "seat;1001;5", "2"));
        Play(2);
        Listen(Level.ELEMENTCOLLECTION);
        Assert.Equal("...\n\n...\n\n", Seen());
        Swipe("tea");
        Frame.Run(2);
        Assert.Equal("tea\n\n...\n\n", Seen());
        // Hints choose among the empty letters, so the row of the hidden word must not be offered
        // before it appears.
        Assert.DoesNotContain(Board.GetEmptyLetters(int.MaxValue, false), cell => cell.ConfigData.Row == 4);
        Swipe("eat");
        Frame.Run(2);
        Assert.Equal("tea\n\neat\n\n....", Seen());
        Swipe("seat");
        // Each of the four letters carries 5 coins: 4 × 5 = 20, with one event per letter.
        Assert.Equal((4, 20, true), (Heard.Count, Logic.m_collectItems[(int)EItemID.Coin], Logic.IsWin));
    }

    [Fact]
    public void A_level_ends_with_its_last_item_though_words_are_left()
    {
        Write(2, "teas", 3, 5, "0;0;H;tea|0;2;H;eat|0;4;H;ate", "", (GamePlayType.GPT_ELEMENT_LETTER, "tea;{1:5001:1}|eat;{0:5001:1}", "5001;2"));
        Play(2);
        Listen(Level.LockUI, Level.LevelWin);
        Swipe("tea");
        // Sent directly, so the check comes before the second item has landed; the win waits for
        // the item, not for the word.
        Send(Level.ADDWORDTOGAME, new TouchWordVo([], "eat", null));
        Assert.Empty(Heard);
        Frame.Run(1);
        Assert.Equal(["tea", "eat"], Logic.GetFillWords());
        Assert.Empty(RobotPassLevelController.Faults([Logic.StageConfig], Record));
        Swipe("ate");
        // LockUI is listened to as well, so its absence is part of the check, and "ate" after the
        // win adds nothing.
        Assert.Equal(["LevelWin"], Heard);
    }

    [Fact]
    public void Coins_of_the_combo_lie_on_a_word_until_it_is_found()
    {
        Write(2, "teas", 3, 7, "0;0;H;tea|0;2;H;eat|0;4;H;ate|0;6;H;sea", "", (GamePlayType.GPT_COMBO_WORD, "1001;20", "1"));
        Play(2);
        Listen(Level.ELEMENTCOLLECTION);
        Swipe("tea");
        Swipe("eat");
        // The box opens and its coins fly to their letters.
        Frame.Run(6);
        string word = Record.comboRewardWord;
        Assert.Contains(word, (string[])["ate", "sea"]);
        Assert.All(Board.FindWordLetters(word), cell => Assert.Equal(20, Assert.Single(cell.Elements).Data.Count));

        Send(Level.CLOSE_GAME);
        Play();
        Assert.All(Board.FindWordLetters(word), cell => Assert.Single(cell.Elements));
        Heard.Clear();
        int coins = Count(EItemID.Coin);
        Swipe(word);
        // Each of the three cells shows 20, yet the word pays 20 in all and not 60. Three events
        // still come, one per cell.
        Assert.Equal((3, "", coins + 20), (Heard.Count, Record.comboRewardWord, Count(EItemID.Coin)));
    }

    [Fact]
    public void The_last_words_are_pointed_at()
    {
        PlaySteal();
        Swipe("steal");
        Swipe("least");
        Frame.Run(5.2);
        // Both words have open cells of their own.
        Assert.DoesNotContain(Board.GridObject, cell => cell?.lastFx is not null);
        Swipe("seal");
        Frame.Run(5.5);
        // "steal" and "least" have already filled the l and t of "last", so the two marked cells
        // are its a and s.
        Assert.Equal(2, Board.GridObject.Count(cell => cell?.lastFx is not null));
        Swipe("last");
        Assert.DoesNotContain(Board.GridObject, cell => cell?.lastFx is not null);
    }

    [Theory]
    [InlineData(640, 1136)]
    [InlineData(480, 1100)]
    [InlineData(1400, 1000)]
    public void A_board_fills_its_window_whatever_shape_the_stage_takes(int width, int height)
    {
        PlaySteal();
        Screen.Resize(width, height);
        Frame.Run(0.1);
        var space = View.Cube.Size;
        var board = Logic.PlaneSize * Logic.LocalScale.X;
        // The smaller gap must be zero, so the board touches its window in one direction; the next
        // check makes sure that it doesn't stick out in the other.
        Assert.Equal(0, MathF.Min(space.X - board.X, space.Y - board.Y), 0.01f);
        Assert.True(space.X >= board.X - 0.01f && space.Y >= board.Y - 0.01f);
    }
}
