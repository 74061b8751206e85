/// <summary>What the dialogs of a level show when they are looked at alone.</summary>
public static class WordSamples
{
    static readonly List<string> words = ["bread", "baker", "rake", "bark", "break", "dare", "red", "beard", "ear", "bead", "dark", "read"];

    [ViewSample("ExtraWordAwardView")]
    public static object Chest() => new ExtraWordAwardViewData { rewardList = BonusWordChest.Rewards };

    [ViewSample("ExtraWordsView")]
    public static object BonusWords()
    {
        var record = ObjectManager.GetInstance().gameDataModel.gameDataVO;
        record.addExtraWord(words[2..9]);
        record.extraWordCount = record.extraWordTargetNum - 2;
        return null;
    }

    [ViewSample("WordDictionaryView")]
    public static object FoundWords()
    {
        GameViewLogicData.Instance.StageData.m_wordDictionary.UnionWith(words);
        return null;
    }
}
