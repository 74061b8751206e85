/*
 * Adds the exchange event's tokens to the collect rule of the current board, so that they stand in
 * GamePlayList beside the rules from the level's files. RejustCSVData ends by calling
 * AddExchangeItems, which takes the saved choice or draws a new one, parses it and appends the
 * items to collectItem2PassStageConfig. GamePlayList must be filled and the letters laid out
 * before that, since the draw passes over letters that already carry an item, move or turn.
 */
using System.Text;

// Tokens of the exchange event, hidden in letters of the main line while it runs.
public sealed partial class GameCsvData
{
    const string ExchangeKey = "GameDataModel_ExchangeItemConfigKey";

    bool hasExchangeConfig;

    void AddExchangeItems(bool isMainStage)
    {
        // The tokens are already in the rule, so a second layout of the same level must not append
        // them again. InitGamePlayList clears the flag.
        if (hasExchangeConfig)
        {
            if (!GamePlayList.Contains(collectItem2PassStageConfig))
                GamePlayList.Add(collectItem2PassStageConfig);
            return;
        }
        if (!isMainStage)
            return;
        var items = ExchangeItems(ExchangeChoice());
        if (items.Count == 0)
            return;
        hasExchangeConfig = true;
        if (collectItem2PassStageConfig is null)
        {
            collectItem2PassStageConfig = new();
            GamePlayList.Add(collectItem2PassStageConfig);
        }
        collectItem2PassStageConfig.GetCollectItems().AddRange(items);
    }

    /// <summary>The letters with tokens: those chosen when the level was first opened, or new ones if they belong to another board.</summary>
    string ExchangeChoice()
    {
        string choice = Progress.GetItem(ExchangeKey) ?? "";
        Player.exchangeModel.GetGameParams(out int itemID, out int minCount, out int maxCount);
        if (minCount == 0 || maxCount == 0)
            return choice;
        var record = Progress.GetGameDataVO(GameCSVType.MainLine);
        if (choice == "")
            return record.HasShowCollectPanel ? "" : CreateExchangeConfig(itemID, minCount, maxCount);
        foreach (var entry in choice.Split('|'))
        {
            string text = entry.Split(';')[0];
            // Each entry ends with '|', so the last part is empty and is skipped. One word that
            // isn't on this board is enough to replace the whole choice.
            if (text == "" || RightWordsList.Contains(text))
                continue;
            choice = CreateExchangeConfig(itemID, minCount, maxCount);
            record.HasShowCollectPanel = false;
            break;
        }
        return choice;
    }

    /// <summary>
    /// Turns "CAT;1;7;1|" into one item 7 on the A of CAT. Entries without exactly four parts, or
    /// with a part that isn't a number, are left out.
    /// </summary>
    static List<ElementInfoVo> ExchangeItems(string choice)
    {
        var items = new List<ElementInfoVo>();
        foreach (var entry in choice.Split('|'))
            if (entry.Split(';') is [var text, var index, var id, var count]
                && int.TryParse(index, out int at) && int.TryParse(id, out int item) && int.TryParse(count, out int number))
                items.Add(new(text, at, item, number) { GPT = GamePlayType.GPT_ELEMENT_LETTER });
        return items;
    }

    /// <summary>Chooses letters that carry nothing yet, and remembers them.</summary>
    public string CreateExchangeConfig(int itemID, int minCount, int maxCount)
    {
        // FindAll gives a list of its own, so the RemoveAt below stops a letter being drawn twice
        // without taking it off the board.
        var letters = InitWordPools.FindAll(letter => !GamePlayList.Exists(row => IsLetterHasItem(letter, row)));
        int count = minCount >= maxCount ? minCount : Rng.Shared.Next(minCount, maxCount);
        var choice = new StringBuilder();
        for (; count > 0 && letters.Count > 0; count--)
        {
            int at = Rng.Shared.Next(letters.Count);
            string text = letters[at].GetFirstWord();
            choice.Append($"{text};{letters[at].GetLetterInex(text)};{itemID};1|");
            letters.RemoveAt(at);
        }
        Progress.SaveItem(ExchangeKey, choice.ToString());
        return choice.ToString();
    }

    /// <summary>
    /// An item on a whole word covers every letter of it; others must match the index too.
    /// </summary>
    public bool IsLetterHasItem(LetterConfigData letterData, GamePlayCsvData config)
    {
        if (config is null)
            return false;
        foreach (var item in config.GetCollectItems())
            if (letterData.WordIndexTab.TryGetValue(item.BelongWord, out int index) && (item.GPT == GamePlayType.GPT_ELEMENT_WORD || item.Index == index))
                return true;
        return config.MoveWords.Values.Any(letters => letters.Exists(IsSame)) || config.RotateWords.Values.Any(letters => letters.Exists(IsSame));

        bool IsSame(LetterConfigData moving)
        {
            foreach (var (text, index) in letterData.WordIndexTab)
                if (moving.Letter == letterData.Letter && moving.GetLetterInex(text) == index)
                    return true;
            return false;
        }
    }
}
