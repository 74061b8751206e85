using QTK;

/// <summary>The standing offer of no more ads.</summary>
[PrefabPath("RemoveADsView")]
public sealed class RemoveADsViewLogic : NoAdsDialogLogic
{
    /// <summary>Without a line below it the sign moves down.</summary>
    const float HeightAlone = -15;

    public Text tipsText;
    public Transform adIconNode;

    protected override ShopVO Product => Player.shopDataModel.GetRemovedAdProduct();
    protected override MainPopId PopId => MainPopId.REMOVE_ADS;

    protected override void InitView()
    {
        ShowDays(tipsText);
        if (productInfo.ad == ShopVO.ForEver)
            adIconNode.LocalPosition = adIconNode.LocalPosition with { Y = HeightAlone };
    }
}
