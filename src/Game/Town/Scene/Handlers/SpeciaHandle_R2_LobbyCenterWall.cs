using QTK;

/// <summary>The wall, the vase and the lamp of the beach house's lobby, whose moving pieces stories play and hide.</summary>
public sealed class SpeciaHandle_R2_LobbyCenterWall(int slotId) : SpecialHandleBase(slotId)
{
    const int Wall = 2013;
    const int flowerVase = 2014;
    const int deskLamp = 2016;
    const string deskLampKey = "deskLampKey_2016";

    public Animation GetAnim() => Players.FirstOrDefault();

    List<Animation> Players => townSlotManager.GetSlotTransformBySlotID(slotId) is { } anchor ? TownSlotManager.AnimationsOf(anchor) : [];

    /// <summary>The old lamp stays as its clip has left it.</summary>
    public override void ExecuteCreate()
    {
        if (slotId != deskLamp || !cosplayDataModel.isSlotLock(deskLamp) || Store.Get(deskLampKey).Length == 0
            || townModel.GetTownSlotCmdPairBySlotID(deskLamp) is { Count: > 0 }
            || townSlotManager.GetSlotTransformBySlotID(deskLamp) is not { ChildCount: > 0 } anchor || anchor.GetChild(0) is not { ChildCount: > 2 } lamp)
            return;
        lamp.GetChild(0).SetSelfActive(true);
        lamp.GetChild(2).SetSelfActive(false);
    }

    /// <summary>Once the vase stands there, the piece of the wall that it replaces is left out.</summary>
    public override void ExecuteDelete(TownSlotPair pair)
    {
        if (slotId != Wall || cosplayDataModel.isSlotLock(flowerVase))
            return;
        if (pair.actionCmd == SlotAtionCmd.Slot_CosplayAnim)
            Players.ElementAtOrDefault(1).SetSelfActive(false);
        else if (pair.actionCmd == SlotAtionCmd.Slot_CosplayStatic)
            GetAnim().SetSelfActive(false);
    }

    public override bool Cue(SlotAtionCmd cmd)
    {
        if (cmd == SlotAtionCmd.Slot_CenterAnim)
            GetAnim().SetSelfActive(false);
        else if (cmd == SlotAtionCmd.Slot_OverAnim)
        {
            GetAnim()?.Play();
            if (slotId == deskLamp)
                Store.Set(deskLampKey, deskLampKey);
        }
        return false;
    }
}
