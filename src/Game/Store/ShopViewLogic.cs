using QTK;

/// <summary>The shop.</summary>
[StandIn, PrefabPath("ShopView")]
public sealed class ShopViewLogic : BaseViewLogic
{
    /// <summary>The shop is opened from home, not from a level.</summary>
    public static bool EnterShopScene;

    static ShopViewLogic() => Frame.Resetting += static () => EnterShopScene = false;
}
