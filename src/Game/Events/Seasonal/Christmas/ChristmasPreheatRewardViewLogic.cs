/*
 * Lists the current phase's decorations, sorted by their saved state of use. OnEnter builds the
 * rows and starts a timer check that closes the list once its phase is no longer the current one.
 * The rows call PreviewCallBack to leave, which also closes the tree screen through an event.
 */
using QTK;

/// <summary>The decorations: first those that wait to be placed, then those to come, last those in use.</summary>
[PrefabPath("ChristmasPreheatRewardView")]
public sealed class ChristmasPreheatRewardViewLogic : CountedDialogLogic
{
    public ListView ScrollView;

    [NotCopied] public ChristmasPreheatRewardViewData Data;

    public static void Open(ChristmasPreheatRewardViewData data)
        => ViewManager.Instance.ShowView<ChristmasPreheatRewardViewLogic>(data, ViewManager.ViewLayer.NORMAL, true);

    public override void OnEnter()
    {
        Data = DataOrNew<ChristmasPreheatRewardViewData>();
        this.CoverHud();
        var phase = ChristmasBaseModel.Current;
        var rows = phase.mRewardItemList.Select(static (look, i) => new ChristmasPreheatRewardItemData(look, i));
        // Each row took its list place before the sorting, so saved states still match. OrderBy is
        // stable: rows of equal rank keep the list's order.
        ScrollView.UpdateList(rows.OrderBy(RankOf).ToList(), this);
        AddEventListener(UserEventType.UPDATE_TIMER, (_, _) =>
        {
            // During an animation nothing happens; a later tick closes the list.
            if (!isPlayAnimation && !phase.IsCurrent)
                CloseViewAin();
        });
    }

    public void OnClilckClose() => CloseViewAin();

    /// <summary>Leaves for the town, and takes the tree along.</summary>
    public void PreviewCallBack()
    {
        CloseView(false);
        EventManager.Instance.DispatchEvent(UserEventType.CHRISTMAS_PREVIEW_REWARD_EVENT, 1);
    }

    static int RankOf(ChristmasPreheatRewardItemData row) => Player.christmasModel.GetCellItemUseItState(row.itemIdx) switch
    {
        ChristmasModel.Offered => 0,
        ChristmasModel.InUse => 2,
        _ => 1,
    };
}
