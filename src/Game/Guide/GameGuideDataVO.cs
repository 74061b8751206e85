public sealed class GameGuideDataVO : QTK.BaseVO
{
    /// <summary>Looks can be chosen.</summary>
    public bool isOpenCosplay;
    /// <summary>The player has been shown so.</summary>
    public bool isFinishCosplayAnim;
}
