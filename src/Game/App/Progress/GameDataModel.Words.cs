using QTK;

/// <summary>What the player has found: letters of the present board, bonus words, colour themes.</summary>
public sealed partial class GameDataModel
{
    /// <summary>The board's found letters by cell.</summary>
    public readonly Dictionary<int, LetterGridRecordVO> letterRecordTab = [];
    /// <summary>Letters that an event collects.</summary>
    public List<string> creamLetters = [];

    public void RecordLetter(LetterGridRecordVO letter)
    {
        // A cell comes again with every word that crosses it, and counts the first time.
        bool isNew = !IsLetterSuccess(letter.index);
        KeepLetter(letter);
        SaveGameData();
        if (isNew && Line == GameCSVType.MainLine && creamLetters.IndexOf(letter.letterValue) is >= 0 and var cream)
            EventManager.Instance.DispatchEvent(CustomEvent.EventTypeVal.UploadCollectLetter, cream);
    }

    /// <summary>Writes a letter into the record without counting it as found.</summary>
    public void KeepLetter(LetterGridRecordVO letter)
    {
        letterRecordTab[letter.index] = letter;
        // A challenge level always begins anew, so its letters need no keeping.
        if (Line is GameCSVType.MainLine or GameCSVType.Halloween && GetGameDataVO(Line) is { } record)
            record.letterGridRecord = DicToJson(letterRecordTab);
    }

    public void LoadLetterRecords()
    {
        letterRecordTab.Clear();
        if (Line == GameCSVType.None || GetGameDataVO(Line) is not { letterGridRecord: { Length: > 0 } saved })
            return;
        try
        {
            foreach (var (index, letter) in DicFromJson<int, LetterGridRecordVO>(saved))
                letterRecordTab[index] = letter;
        }
        catch (Newtonsoft.Json.JsonException fault)
        {
            Log.E($"[GameDataModel] the letters found can't be read, so the board begins anew: {fault.Message}");
        }
    }

    public bool IsLetterSuccess(int index) => letterRecordTab.TryGetValue(index, out var letter) && letter.letterValue.IsNotNullAndEmpty();

    public void ClearAllLetterRecord() => letterRecordTab.Clear();

    /// <summary>Sets how many bonus words the next reward takes.</summary>
    public void SetExtraWordTargetNum()
    {
        if (gameDataVO is null || StaticDataManager.instance.GetExtraWordConfig(gameDataVO.extraWordRewardNum).Split(',') is not [_, var target, _, ..])
            return;
        foreach (var record in Records())
            record.extraWordTargetNum = target.ToInt();
        SaveGameData();
    }

    public void AddExtraWordRewardCount()
    {
        gameDataVO.extraWordRewardNum++;
        if (halloweenVO is not null)
            halloweenVO.extraWordRewardNum++;
        SaveGameData();
    }

    public void ResetExtraWordCount()
    {
        foreach (var record in Records())
            record.extraWordCount = 0;
        SaveGameData(GameCSVType.MainLine);
    }

    /// <summary>Takes a colour theme in use and pays for it. Whoever calls has seen to it that there are chips enough.</summary>
    public void GetUIStyle(int id)
    {
        if (StaticDataManager.instance.UIStyleMap.GetItem(id) is not { } style)
        {
            Log.I("GetUIStyle Error: id:" + id);
            return;
        }
        gameDataVO.UIStyleID = id;
        Player.itemDataModel.Spend((int)EItemID.ThemeChip, style.chipCount);
        SaveGameData();
    }

    IEnumerable<GameDataVO> Records()
    {
        foreach (var record in new[] { gameDataVO, halloweenVO, challengeVO })
            if (record is not null)
                yield return record;
    }
}
