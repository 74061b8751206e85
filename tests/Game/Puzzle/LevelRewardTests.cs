/*
 * Plays small written boards and counts what the player owns afterwards. Each test writes its
 * board and sets its stock before Play, because the level reads them when it opens; the swipes
 * then earn the reward. Repeated words and a restart show that nothing is paid a second time.
 */
using QTK;
using Level = CustomEvent.EventTypeVal;

namespace Tests;

/// <summary>What a level earns is paid, and paid once.</summary>
public sealed class LevelRewardTests : ScreenWorld
{
    const string Words = "0;0;H;steal|0;0;V;seal|4;0;V;last|0;3;H;least";

    [Fact]
    public void A_golden_letter_pays_for_every_word_that_uses_it()
    {
        BoardWorld.Write(2, "latse", 5, 4, Words, "tales", (GamePlayType.GPT_COMBO_LETTER, "1001;7", "1"));
        Give(EItemID.Coin, 0);
        Play(2);
        Swipe("seal");
        Swipe("last");
        Frame.Run(3);
        // Counted after the gift of the full combo has been paid. Then \"steal\" and the bonus
        // word \"tales\" bring 7 each, and the repeated \"steal\" nothing: 14.
        int coins = Count(EItemID.Coin);
        Swipe("steal");
        Swipe("tales");
        Swipe("steal");
        Assert.Equal(coins + 14, Count(EItemID.Coin));
    }

    [Fact]
    public void A_combo_star_is_paid_once_however_often_it_is_reached()
    {
        BoardWorld.Write(2, "latse", 5, 4, Words, "", (GamePlayType.GPT_COMBO_NORMAL, "1001;7", "3"));
        Play(2);
        // Outside the SUB game a normal combo rule leaves this table empty, so the star is put in
        // by hand once the board is loaded.
        Board.m_stage.comboPlayData.ComboStarTab[1] = new() { id = (int)EItemID.ComboStar, num = 1 };
        int stars = Count(EItemID.ComboStar);
        foreach (string word in (string[])["seal", "last", "steal"])
            Swipe(word);
        Assert.Equal(stars + 1, Count(EItemID.ComboStar));
    }

    [Theory]
    [InlineData(EItemID.Coin)]
    [InlineData(EItemID.Hint)]
    [InlineData(EItemID.Money)]
    public void A_level_pays_its_reward_and_what_lies_on_its_cells_once(EItemID item)
    {
        // The doubled braces print single ones, as in steal;{1:1001:3}: three pieces on the letter
        // t.
        BoardWorld.Write(2, "latse", 5, 4, "0;0;H;steal|0;0;V;seal", "", (GamePlayType.GPT_ELEMENT_LETTER, $"steal;{{1:{(int)item}:3}}", ""));
        var row = CsvDataCached.GetCsvLineData<GameCsvData>("stage_1", 2);
        row.reward = $"{(int)item};2";
        // Parses the changed text into the reward list. The row is cached, so this has to happen
        // before Play.
        row.AnalysisStageReward();
        Give(item, 0);
        Play(2);
        Swipe("seal");
        Swipe("steal");
        Frame.Run(6);
        // Coins of the cells have flown to their counter already.
        var listed = Assert.Single(GameObject.FindComponent<SuccessViewLogic>().Data.rewardList);
        // 2 from the reward and 3 from the cell make 5 in stock.
        Assert.Equal((5, item == EItemID.Coin ? 2 : 5), (Count(item), listed.num));
        Restart();
        Assert.Equal(5, Count(item));
    }

    [Fact]
    public void Saving_a_level_that_is_still_opening_keeps_what_it_has()
    {
        BoardWorld.WriteSteal();
        // Play of the stage, unlike Play of this class, does not wait for the opening to end.
        LevelStage.Play(2);
        EventManager.Instance.DispatchEvent(Level.ON_CLICK_TIP, 1);
        Progress.SaveGameData();
        Assert.Equal((true, true, true), (Record.newStage, Record.welcomeFinish, Record.letterGridRecord.Length > 0));
    }
}
