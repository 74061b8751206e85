public sealed class CosplayChoseDiamondViewData
{
    /// <summary>Hidden meanwhile, and shown again afterwards.</summary>
    public QTK.BaseViewLogic fromViewLogic;
}
