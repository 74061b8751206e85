/// <summary>Ends the guide unless the slot is still to be built.</summary>
public sealed class CheckSlotBuildStateCmd : GuideDataCmd<CheckSlotBuildStateData>
{
    protected override void Run()
    {
        if (Player.townModel.GetSlotVOById(data.slotId) is null || GuideTargets.IsBuilt(data.slotId))
            Guides.FinishCmd();
    }
}
