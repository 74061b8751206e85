using System.Globalization;
using QTK;

/// <summary>A kind of item that the level asks for, on its way from the panel to its letters.</summary>
public sealed class UICollectItem : Component
{
    public delegate void FlyToLetter(List<GeneralLetter> lettersPos);

    public const float FlightSeconds = 0.7f;

    public Text StepCount;
    public Image ItemSprite;
    public Text ItemCount;

    [NotCopied] public List<ElementInfoVo> ItemVoList = [];
    /// <summary>To be called with the cells that hold the items.</summary>
    [NotCopied] public FlyToLetter FlyCallBack;
    [NotCopied] public int m_count;

    /// <summary>Only one of a kind: its number says nothing.</summary>
    static bool HasNoCount(int item) => item is (int)EItemID.ComboExtraWord or (int)EItemID.ChallengeDishes || ItemVO.GetItemType(item) == EItemType.Cookbook;

    public void Init(List<ElementInfoVo> voList, int count, ResLoader loader)
    {
        (ItemVoList, m_count) = (voList, count);
        if (voList is not [var first, ..])
            return;
        ItemSprite.Sprite = loader.LoadSync<Sprite>(first.getIconFile());
        ItemCount.Value = count.ToString(CultureInfo.InvariantCulture);
        ItemCount.SetSelfActive(!HasNoCount(first.Type));
        var row = StaticDataManager.instance.GetIItemVOByItemId(first.Type);
        bool hasSteps = row?.type == (int)EItemType.ChallengeItem && first.Type != (int)EItemID.ChallengeDishes;
        StepCount.SetSelfActive(hasSteps);
        if (hasSteps)
        {
            StepCount.Value = "+" + (StageLogicData.IsTimed ? row.relatedID : row.lifetime);
            // The others come one after another.
            ItemCount.Value = $"x{GameViewLogicData.Instance.StageData.m_challengeItemCount}";
        }
        FlyCallBack = Fly;
    }

    /// <summary>A copy flies in a bow to each cell. The level goes on when they have landed, or at once when there is nowhere to fly.</summary>
    void Fly(List<GeneralLetter> lettersPos)
    {
        foreach (var cell in lettersPos)
        {
            var copy = Instantiate(ItemSprite.GameObject, Transform.Parent);
            if (!HasNoCount(ItemVoList[0].Type))
                copy.GetComponentInChildren<Text>()?.Hide();
            copy.GetOrAdd<LayoutElement>().IgnoresLayout = true;
            copy.Transform.Position = Transform.Position;
            copy.Transform.ScaleTo(0.6f, FlightSeconds).SetEase(Ease.InQuad);
            copy.Transform.MoveAlong([Transform.Position, Vector3.Zero, cell.Transform.Position], FlightSeconds, PathKind.Smooth).SetEase(Ease.InOutSine)
                .OnEnd(() => Land(copy, cell));
        }
        GameObject.SetActive(false);
        if (lettersPos.Count == 0)
            Dispatch(CustomEvent.EventTypeVal.SwitchGameState, StateType.DrawingWords);
    }

    static void Land(GameObject copy, GeneralLetter cell)
    {
        Dispatch(CustomEvent.EventTypeVal.OnChallengeItemFly2Letter, null);
        Dispatch(CustomEvent.EventTypeVal.SwitchGameState, StateType.DrawingWords);
        copy.SetSelfActive(false);
        if (!cell.Exists())
            return;
        foreach (var element in cell.Content.GetComponentsInChildren<GameLetterElement>(true))
            element.Show();
    }

    static void Dispatch(CustomEvent.EventTypeVal what, object data) => EventManager.Instance.DispatchEvent(what, data);
}
