/*
 * Hangs a column of tags beside the results. ShowOnResults decides which apply, with the race
 * above the exchange, passes won tokens to the exchange model and creates the view. OnEnter then
 * builds a tag for each type and starts the opening, so PlayAnimation finds dropRelayList filled.
 */
using QTK;
using static ExchangeSettlementViewAniEnum;

/// <summary>Tags that hang beside the results: what the won level meant for the weekend race and the exchange.</summary>
[PrefabPath("SettlementDropRelay")]
public sealed class SettlementDropRelayLogic : BaseViewLogic
{
    const float Pitch = 155, Inset = 76;
    const float NextTag = 0.2f;

    public GameObject Tags;

    [NotCopied] public SettlementDropRelayData Data;
    [NotCopied] public List<ExchangeSettlementViewLogic> dropRelayList = [];

    /// <returns>Null when there is nothing to tell.</returns>
    public static SettlementDropRelayLogic ShowOnResults(BaseViewLogic results, int tokens)
    {
        var (race, types) = (Player.weekendGoLevelModel, new List<DropRelayType>());
        // The race is told while passed levels are not beyond the target: 5 of 5 still gets a tag,
        // 6 of 5 does not.
        if (race.GetCurActivitySection() is not 0 and var section && race.GetSectionTargetLevel(section) >= race.GetSectionPassLevel(section))
            types.Add(DropRelayType.WeekendGoLevel);
        if (tokens > 0)
        {
            types.Add(DropRelayType.Exchange);
            Player.exchangeModel.SetExchangeCollectNum(tokens, false);
        }
        if (types.Count == 0)
            return null;
        var data = new SettlementDropRelayData { dropRelayTypeList = types, Exchange_num = tokens };
        return ViewManager.Instance.ShowItem<SettlementDropRelayLogic>(data, results.GameObject, results)?.GetComponent<SettlementDropRelayLogic>();
    }

    public override void OnEnter()
    {
        Data = DataOrNew<SettlementDropRelayData>();
        foreach (var type in Data.dropRelayTypeList ?? [])
        {
            var data = new ExchangeSettlementViewData { dropRelayType = type, dropRelayIndex = dropRelayList.Count, Exchange_num = Data.Exchange_num };
            var tag = ViewManager.Instance.ShowItem<ExchangeSettlementViewLogic>(data, Tags, this);
            // Count is read before Add, so it is this tag's index: the first hangs at y 0, the
            // second at -155.
            tag.Transform.LocalPosition = new(Inset, -Pitch * dropRelayList.Count, 0);
            // Each hangs from behind the one above it.
            tag.Transform.SetAsFirstSibling();
            dropRelayList.Add(tag.GetComponent<ExchangeSettlementViewLogic>());
        }
        PlayAnimation(Ani_begin);
    }

    public void PlayAnimation(ExchangeSettlementViewAniEnum aniType)
    {
        if (aniType is not (Ani_begin or Ani_over))
            return;
        for (int i = 0; i < dropRelayList.Count; i++)
        {
            var tag = dropRelayList[i];
            // Set before the delay, so that a touch can't start a clip while the tag waits its
            // turn.
            tag.isAnim = true;
            if (aniType == Ani_begin)
                tag.SetSelfActive(false);
            // Tags appear from the top and leave from the bottom: with two, the delays are 0 and
            // 0.2 seconds, then 0.2 and 0.
            this.After(NextTag * (aniType == Ani_begin ? i : dropRelayList.Count - 1 - i), () =>
            {
                tag.SetSelfActive(true);
                tag.PlayAnimation(aniType);
            });
        }
    }
}
