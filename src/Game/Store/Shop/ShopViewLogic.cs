using QTK;

/// <summary>The shop.</summary>
[StandIn, PrefabPath("ShopView")]
public sealed class ShopViewLogic : BaseViewLogic
{
    /// <summary>Where the player comes from, for the reports: 1 is home, 2 a level.</summary>
    public static int EnterShopScene;

    static ShopViewLogic() => Frame.Resetting += static () => EnterShopScene = 0;

    public static readonly (TopUIInfoType, int)[] topUIInfoTypeData = [(TopUIInfoType.COIN, 1)];
}
