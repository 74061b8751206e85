using QTK;
using Level = CustomEvent.EventTypeVal;

/// <summary>Hides a challenge level's clocks and dishes on empty cells, one of a kind at a time, and lets dishes jump.</summary>
public sealed class ChallengeItems(GameViewLogic level)
{
    static StageLogicData Stage => GameViewLogicData.Instance.StageData;
    Plane Board => level.nowPlane;

    public static ElementInfoVo NewItem(GamePlayType kind) => kind == GamePlayType.GPT_CHALLENGE_COLLECTION
        ? new("", 0, Stage.m_challengeItemID, 1) { GPT = kind }
        : new("", 0, (int)EItemID.ChallengeDishes, CookBookManager.Instance.GetRecipeByRandom()) { GPT = kind };

    /// <summary>Lays out the first items, and from then on those that the level asks for.</summary>
    public void CreateChallengeCollection()
    {
        level.AddEventListener(Level.CreateChallengeItem, (_, item) => CreateChallengeItem(item as ElementInfoVo, true));
        level.AddEventListener(Level.OnChallengeItemFly2Letter, OnChallengeItemFly2Letter);
        level.AddEventListener(Level.OnChallengeJumpCookbookRefresh, OnChallengeJump2Letter);
        foreach (var rule in Stage.m_mainStage.GamePlayList.Where(static rule => rule.gameplay_type >= (int)GamePlayType.GPT_CHALLENGE_COLLECTION))
        {
            rule.GetCollectItems().Clear();
            CreateChallengeItem(NewItem((GamePlayType)rule.gameplay_type), false);
        }
    }

    static bool IsFree(GeneralLetter cell) => cell is { IsFill: false, Elements.Count: 0 };

    static List<ElementInfoVo> ItemsOf(GamePlayType kind) => Stage.m_mainStage.GetGamePlayCsvData(kind)?.GetCollectItems() ?? [];

    /// <summary>Clocks like words with a letter twice, which are harder to see on the wheel.</summary>
    static bool IsPreferred(GeneralLetter cell) => cell.ConfigData.WordIndexTab.Keys.Any(word
        => word.IndexOf(cell.ConfigData.Letter, StringComparison.Ordinal) > 0 && Stage.m_mainStage.word.Any(letter => word.Count(letter) > 1));

    /// <param name="givesLetter">A clock brings the first letter of its word.</param>
    void CreateChallengeItem(ElementInfoVo item, bool givesLetter)
    {
        if (Board is null || item is null)
            return;
        var free = Board.GridObject.FindAll(IsFree);
        if (free.Count == 0)
        {
            Log.I("All Letter is filled!!");
            return;
        }
        bool isClock = item.GPT == GamePlayType.GPT_CHALLENGE_COLLECTION;
        var place = ((isClock ? free.Find(IsPreferred) : null) ?? free[Rng.Shared.Next(free.Count)]).ConfigData;
        item.BelongWord = place.GetFirstWord();
        item.Index = place.GetLetterInex(item.BelongWord);
        if (item.GPT == GamePlayType.GPT_CHALLENGE_JUMP_COOKBOOK)
            item.expandParameters = (item.BelongWord.Length + 1) / 2 < item.Index + 1 ? 1 : 2;
        Board.createElementByInfoVo(item);
        ItemsOf(item.GPT).Add(item);
        if (isClock && givesLetter)
            GiveFirstLetter(item);
    }

    void OnChallengeItemFly2Letter(int tag, object data)
    {
        if (ItemsOf(GamePlayType.GPT_CHALLENGE_COLLECTION) is [var clock, ..])
            GiveFirstLetter(clock);
    }

    void GiveFirstLetter(ElementInfoVo item)
    {
        if (Board?.CellOf(item.BelongWord, 0) is not { } first || !IsFree(first))
            return;
        first.PlayLightBtnFx();
        level.FillLetters([first], false, false);
    }

    /// <summary>After every word the dish hops on along its own. At the end of that it is gone, and another one comes.</summary>
    void OnChallengeJump2Letter(int tag, object data)
    {
        const GamePlayType jumping = GamePlayType.GPT_CHALLENGE_JUMP_COOKBOOK;
        // If the letter under the dish is already found, the dish is caught.
        if (Board is null || ItemsOf(jumping) is not [var dish, ..] || Board.CellOf(dish.BelongWord, dish.Index) is not { IsFill: false } cell
            || Board.GetCollectElement(Board.SolutionOf(cell), jumping) is not { } element)
            return;
        cell.RemoveElement(element, jumping);
        element.Recovery();
        int step = dish.expandParameters == 1 ? -1 : 1;
        for (int i = dish.Index + step; i >= 0 && i < dish.BelongWord.Length; i += step)
            if (Board.CellOf(dish.BelongWord, i) is { } next && IsFree(next))
            {
                dish.Index = i;
                var hopping = Board.createElementByInfoVo(dish);
                hopping.Transform.Position = cell.Content.Transform.Position;
                hopping.PlayMoveAnimation(next.Content.Transform.Position);
                return;
            }
        Stage.OnCollectJumpCookbook();
        if (!Stage.NowPlaneData.IsWin)
            EventManager.Instance.DispatchEvent(Level.OnRefreshCookbookBubble, null);
    }
}
