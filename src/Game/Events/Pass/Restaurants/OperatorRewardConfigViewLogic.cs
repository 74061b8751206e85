/*
 * Fills the prize dialog with the item rewards of each band of places, as the model reads them
 * from the configuration, and reports the opening as view 2.
 */
using QTK;

/// <summary>What each place brings on Monday.</summary>
[PrefabPath("OperatorRewardConfigView")]
public sealed class OperatorRewardConfigViewLogic : DialogLogic
{
    public List<Transform> RewardPanelList = [];
    public GameObject AwardItem;

    public override void OnEnter()
    {
        var model = Player.operatorRankingModel;
        // Panels and bands are paired by position, so the panels must follow the order of the
        // bands; whatever is left over on the longer side is ignored.
        foreach (var (panel, band) in RewardPanelList.Zip(model.GetOperatorRewardList()))
            foreach (var item in band)
                CloneGamemObject(AwardItem, panel, default).GetComponent<AwardItemLogic>().InitView(item, this);
        model.OperatorViewOpenEventDot(2);
    }

    public void OnClickCloseBtn() => CloseViewAin();
}
