/*
 * Offers static calls that CosplayDataModel.PayProsperity can queue for a home turn; their bodies
 * are empty, so nothing plays.
 */
using QTK;

/// <summary>Lets the player choose a slot's costume.</summary>
[StandIn, PrefabPath("CosplayChoseView")]
public sealed class CosplayChoseViewLogic : BaseViewLogic
{
    public static void PlayProsperousRewardEffect(int slotId, bool focus, float time, bool isCurtain) { }

    public static void AddProsperityNum(int num) { }
    public static void CheckProsperitySlotTKV(EndStoryParams obj) { }
}
