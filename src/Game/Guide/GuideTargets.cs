/*
 * Turns the target of a guide into live game objects, and can move the town to a slot.
 * GetGuideGameObject chooses the lookup by target type: an object's name, a word or gameplay on
 * the current board, or a slot in the town. Gameplay targets go through CellsOf, which passes
 * moved and rotated letters on to StrayCells, where the guide's current step decides what is
 * shown. Results are not kept here, so each call searches again.
 */
using QTK;

/// <summary>Finds the things that a guide's script names.</summary>
public static class GuideTargets
{
    extension(GuideManager guides)
    {
        /// <summary>Empty when there is no such thing just now.</summary>
        public List<GameObject> GetGuideGameObject(GuideObjectData data)
        {
            // Null data gives null, whereas a target that can't be found gives an empty list.
            if (data is null)
                return null;
            var board = guides.mGameViewLogic.Exists() ? guides.mGameViewLogic.nowPlane : null;
            // Order matters: the combo arm stands before the general gameplay arm and needs no
            // board. Without a board, words and other gameplay types fall through to the empty
            // result.
            IEnumerable<GameObject> found = data.Type switch
            {
                GuideObjectType.UI => [Named(guides, data.Name)],
                GuideObjectType.Word when board.Exists() => board.FindWordLetters(data.Name).Select(static cell => cell?.GameObject),
                GuideObjectType.GamePlayType when data.Name.ToInt() == (int)GamePlayType.GPT_COMBO_WORD
                    => [guides.mGameUIViewLogic?.GetComponent<ComboDisplay>().ComboView.ComboBox],
                GuideObjectType.GamePlayType when board.Exists()
                    => CellsOf(board, (GamePlayType)data.Name.ToInt(), guides.GuideStep).Select(static cell => cell?.GameObject),
                _ when data.IsSlot => [TownSlotManager.Instance.GetSlotTransformBySlotID(data.SlotId)?.GameObject],
                _ => [],
            };
            // The lookups above may yield null entries, which are filtered out here; the lazy
            // queries also run only at this point.
            return [.. found.Where(static thing => thing.Exists())];
        }

        /// <summary>Brings a slot into view, and keeps the town there until the guide ends. The guides' camera follows the town's.</summary>
        public void FocusToSlotById(int slotId)
        {
            // Leaves before town touch is switched off, so an unknown slot doesn't lock the town.
            if (TownSlotManager.Instance.GetSlotTransformBySlotID(slotId) is null)
                return;
            TownSlotManager.Instance.FocusToSlotById(slotId, null, true, false);
            guides.FocusedSlotId = slotId;
            guides.SetTownTouchVisible(false);
        }
    }

    /// <summary>
    /// A slot without a record counts as not built, because null fails the pattern.
    /// </summary>
    public static bool IsBuilt(int slotId)
        => Player.townModel.GetSlotVOById(slotId) is { BuildStatus: SlotBuildStatus.SBS_BUILDED or SlotBuildStatus.SBS_COSPLAYED };

    /// <summary>The template of a view that an event names.</summary>
    public static string TemplateOf(object view) => (view as string)?.Replace("(Clone)", "");

    /// <summary>
    /// Task cells cloned from one template share a name, so the cell stored by GuideTriggers is
    /// preferred while it exists; a search by name could return another.
    /// </summary>
    static GameObject Named(GuideManager guides, string name) => name switch
    {
        "TaskItem(Clone)" when guides.mGuideTaskItem.Exists() => guides.mGuideTaskItem,
        "ChallengeSpotlight" => GameObject.Find(ABTestManager.Instance.ChallengeABTestTag == 1 ? "LimitStepCount" : "TimeLimit"),
        _ => GameObject.Find(name),
    };

    /// <summary>
    /// Reads word_element as groups split by '|', each a word followed by parts split by ';'. For
    /// letters, "CAT;{1:x}|DOG;{0:y}" names index 1 of CAT and index 0 of DOG, and only the last
    /// cell found is returned. For words, a group counts only with exactly three parts and a
    /// non-empty word, and gives all that word's letters. The last typed arm takes every value from
    /// GPT_CHALLENGE_COLLECTION upwards, so it depends on the enum's numeric order.
    /// </summary>
    static IEnumerable<GeneralLetter> CellsOf(Plane board, GamePlayType type, int step)
    {
        var stage = board.GetPlaneLogicData().StageConfig;
        if (stage.GetGamePlayCsvData(type) is not { } rule)
            return [];
        var groups = (rule.word_element ?? "").Split('|').Select(static group => group.Split(';'));
        return type switch
        {
            GamePlayType.GPT_ELEMENT_LETTER => groups
                .SelectMany(parts => parts.Skip(1).Where(static part => part != "")
                .Select(part => board.CellOf(parts[0], part.Trim('{', '}').Split(':')[0].ToInt())))
                .Where(static cell => cell is not null).TakeLast(1),
            GamePlayType.GPT_ELEMENT_WORD => groups.Where(static parts => parts is [not "", _, _]).SelectMany(parts => board.FindWordLetters(parts[0])),
            GamePlayType.GPT_MOVE => StrayCells(board, rule, rule.MoveWords, step),
            GamePlayType.GPT_ROTATE => StrayCells(board, rule, rule.RotateWords, step),
            GamePlayType.GPT_MULTI_LEVEL_Tile => board.GetPlaneLogicData().WordList.Keys
                .Where(word => rule.TileWordsMap.ContainsKey($"{word}|{stage.stage}"))
                .SelectMany(word => rule.TileWordsData[$"{word}|{stage.stage}"].Letters.Select(tile => board.CellOf(word, tile.LetterIndex))),
            >= GamePlayType.GPT_CHALLENGE_COLLECTION => stage.GamePlayList
                .Select(row => row.GetCollectItems().Find(item => item.GPT == type)).OfType<ElementInfoVo>().TakeLast(1)
                .Select(item => board.CellOf(item.BelongWord, item.Index)),
            _ => [],
        };
    }

    /// <summary>In step 1 the word whose keys free the letters, in step 2 those letters.</summary>
    static IEnumerable<GeneralLetter> StrayCells<T>(Plane board, GamePlayCsvData rule, Dictionary<string, List<T>> words, int step)
        where T : LetterConfigData
    {
        // Only the first word in the dictionary is used, and none gives an empty result.
        if (words.Keys.FirstOrDefault() is not { } word)
            return [];
        // Step 1 without a trigger entry for the word also ends in the empty arm.
        return step switch
        {
            1 when rule.Words2Triggers.TryGetValue(word, out string keys) => board.FindWordLetters(keys),
            2 => words[word].Select(letter => board.CellOf(word, letter.GetLetterInex(word))),
            _ => [],
        };
    }
}
