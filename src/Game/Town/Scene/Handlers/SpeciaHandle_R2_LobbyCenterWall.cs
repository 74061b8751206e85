using QTK;

/// <summary>The wall, the vase and the lamp of the beach house's lobby, whose moving pieces stories play and hide.</summary>
public sealed class SpeciaHandle_R2_LobbyCenterWall(int slotId) : SpecialHandleBase(slotId)
{
    const int Wall = 2013;
    const int flowerVase = 2014;
    const int deskLamp = 2016;
    const string deskLampKey = "deskLampKey_2016";
    /// <summary>Hangs on the wall until the vase stands before it.</summary>
    const string Stopgap = "until_vase";

    public Animation GetAnim() => MovingPieces().FirstOrDefault();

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

    public override void ExecuteDelete(TownSlotPair pair)
    {
        if (pair.actionCmd is SlotAtionCmd.Slot_CosplayAnim or SlotAtionCmd.Slot_CosplayStatic && !cosplayDataModel.isSlotLock(flowerVase)
            && townSlotManager.GetSlotTransformBySlotID(Wall) is { } wall)
            foreach (var look in wall)
                look.Find(Stopgap).SetSelfActive(false);
    }

    public override bool Cue(SlotAtionCmd cmd)
    {
        if (cmd == SlotAtionCmd.Slot_CenterAnim)
            GetAnim().SetSelfActive(false);
        else if (cmd == SlotAtionCmd.Slot_OverAnim)
        {
            MovingPieces().ForEach(static piece => piece.Play());
            if (slotId == deskLamp)
                Store.Set(deskLampKey, deskLampKey);
        }
        return false;
    }

    List<Animation> MovingPieces()
        => townSlotManager.GetSlotTransformBySlotID(slotId) is { } anchor ? TownSlotManager.AnimationsOf(anchor) : [];
}
