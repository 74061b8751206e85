using QTK;

/// <summary>Offers new content.</summary>
[StandIn, PrefabPath("HotView")]
public sealed class HotViewLogic : BaseViewLogic
{
    public static bool CheckHotUpdateDone() => false;
}
