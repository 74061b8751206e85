/*
 * Gives the gift dialog a StarGiftEvent that accepts a report and sends nothing.
 */
using QTK;

[StandIn, PrefabPath("StarGiftView")]
public sealed class StarGiftViewLogic : BaseViewLogic
{
    public static void StarGiftEvent(StarGiftType giftType, StarGiftScene giftScene, string action) { }
}
