/// <summary>What the dialogs of a level show when they are looked at alone.</summary>
public static class WordSamples
{
    /// <summary>
    /// Shared by several samples, which copy from it or add it to other collections and leave the
    /// list itself unchanged.
    /// </summary>
    static readonly List<string> words = ["bread", "baker", "rake", "bark", "break", "dare", "red", "beard", "ear", "bead", "dark", "read"];

    [ViewSample("CollectNumberMove", Seconds = 0.4)]
    static CollectNumberMoveData Collected() => new() { Num = 3, IsMove = false };

    [ViewSample("ExtraWordAwardView")]
    public static object Chest() => new ExtraWordAwardViewData { rewardList = BonusWordChest.Rewards };

    [ViewSample("ExtraWordsView")]
    public static object BonusWords()
    {
        var record = Player.gameDataModel.gameDataVO;
        // The range leaves out its end, so this takes seven words, from "rake" at index 2 to "ear"
        // at index 8.
        GameViewLogicData.Instance.StageData.m_extraWordsPool = words[2..9];
        // Leaves the count two short of the target: with a target of 10 it becomes 8.
        record.extraWordCount = record.extraWordTargetNum - 2;
        return null;
    }

    /// <summary>Somebody new would be taken straight into the first level.</summary>
    [ViewSample("LoadingSubView")]
    public static object Returning()
    {
        LevelOptions.JumpTo(13);
        return null;
    }

    [ViewSample("WordDictionaryView")]
    public static object FoundWords()
    {
        // UnionWith adds to the words already there, and calling it again changes nothing.
        GameViewLogicData.Instance.StageData.m_wordDictionary.UnionWith(words);
        return null;
    }

    [ViewSample("WordSearchView")]
    public static object Meanings()
    {
        // The key is in capitals and must equal the word returned below, or the view would have no
        // meanings to find for it.
        GameViewLogicData.Instance.StageData.m_wordDictionaryResultTab["BAKER"] =
        [
            new() { partOfSpeech = "noun", text = "Somebody who makes bread and cakes, and sells them.", attributionText = "From Aunt Hazel’s notebook" },
            new() { partOfSpeech = "noun", text = "A small oven that can be carried about." },
        ];
        // Returns the chosen word together with the whole list. ConvertAll makes a new list, so
        // the shared one keeps its small letters.
        return ("BAKER", words.ConvertAll(static word => word.ToUpperInvariant()));
    }

    [ViewSample("SuccessView", Seconds = 3)]
    public static object Results()
    {
        var won = Win("1001;20|1004;2");
        // Comes after Win, so that the reward is owed at the level Win has jumped to.
        Player.successBoxModel.OweLevelReward();
        return new SuccessViewData { rewardList = won };
    }

    [ViewSample("UIMain")]
    public static object SubHome()
    {
        Win("");
        return null;
    }

    [ViewSample("SettlementView", Seconds = 6)]
    public static object SubResults()
    {
        // The casts matter: without them the text would hold the enum names instead of the numeric
        // ids. It asks for two ComboStar and one ThemeChip.
        var won = Win($"{(int)EItemID.ComboStar};2|{(int)EItemID.ThemeChip};1");
        // Win only builds the list, so the items are also given to the player here.
        won.ForEach(static item => Player.itemDataModel.Give(item.id, item.num));
        return new SettlementViewData { rewardList = won };
    }

    /// <summary>
    /// Sets the game up as if level 12 had just been won: the player stands at 13, while the stage
    /// style is that of 12. The text becomes the reward list, so "1001;20|1004;2" yields 20 of item
    /// 1001 and 2 of item 1004.
    /// </summary>
    static List<ItemVO> Win(string items)
    {
        LevelOptions.JumpTo(13);
        CrossTools.InitMainColor();
        CrossTools.InitCurStageStyle(new() { level_id = 12 });
        GameViewLogicData.Instance.GameCsvType = GameCSVType.MainLine;
        FoundWords();
        return RewardText.Items(items, '|', ';');
    }
}
