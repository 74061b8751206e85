/*
 * Switches the game from British to American spelling in the language dialog and checks that the
 * choice and the level survive a restart. It then compares the words on the first 200 boards with
 * the word lists of both spellings.
 */
using QTK;

namespace Tests;

public sealed class LanguageChoiceTests : HomeWorld
{
    /// <summary>
    /// Loads the boards anew in the language of the moment, so the British ones have to be taken
    /// before the switch.
    /// </summary>
    static GameCsvData[] Boards => [.. Enumerable.Range(1, 200).Select(LanguageModel.LoadTargetLevel)];

    [Fact]
    public void American_levels_are_spelt_the_American_way_and_the_choice_is_kept()
    {
        Progress.GotoStageLogic(12, 12);
        var british = Boards;
        int changes = 0;
        EventManager.Instance.AddEventListener(EventManager.EVENT_SET_LOCALIZATION, (_, _) => changes++);
        var choice = Open<ChooseLanguageViewLogic>();
        Assert.Equal("en", choice.ChooseLanguage);
        choice.Table.GetChild(1).GetComponent<ChooseLanguageItemLogic>().OnClickLanItem();
        choice.OnClickSelectLanguage();
        // A second press changes nothing more, so the event comes once.
        choice.OnClickSelectLanguage();
        Assert.Equal(1, changes);
        Restart();
        Assert.Equal((LANGUAGE_ENUM.us, 12), (GameConst.GAME_LANGUAGE, Record.level_id));

        // Guides name words of these levels.
        foreach (var guide in GuideManager.Instance.mGuideList.Where(row => row.StartsOn(GuideStartType.EnterStage) && row.MiniLevel == row.MaxLevel))
            Assert.Equal(british[guide.MiniLevel - 1].wordPool, LanguageModel.LoadTargetLevel(guide.MiniLevel).wordPool);

        var (ours, theirs) = (LevelMaker.RealWords.Sizes("us"), LevelMaker.RealWords.Sizes("en"));
        // One such word is enough: it shows that the American boards really use words the British
        // list lacks.
        Assert.Contains(Boards.SelectMany(board => board.wordPoolList), word => !theirs.ContainsKey(word[3]));
        Assert.Contains(Boards.SelectMany(board => board.extraPools), word => word != "" && !ours.ContainsKey(word));
        Assert.Contains(british.SelectMany(board => board.extraPools), word => word != "" && !theirs.ContainsKey(word));
    }
}
