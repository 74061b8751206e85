/// <summary>
/// Shows the mixed pack's page; its goods are drawn by OfferGoods from the product.
/// </summary>
[QTK.PrefabPath("GiftIntegrationCommonMixtureView")]
public sealed class GiftIntegrationCommonMixtureViewLogic : PackPageLogic
{
    public OfferGoods Goods;

    protected override ActivityTypeID Pack => ActivityTypeID.COMMON_MIXTURE_GIFT;

    protected override void InitView() => Goods.Show(productInfo);
}
