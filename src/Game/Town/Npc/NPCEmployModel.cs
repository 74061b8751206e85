using QTK;

/// <summary>The restaurant's staff. Nobody is hired yet.</summary>
[StandIn]
public class NPCEmployModel : BaseModel
{
    /// <summary>Shows how people are hired.</summary>
    public void NpcEmployGuide() { }

    public void ShowNpcEmployNpcSlotView(bool isClickOpen) { }

    [StandIn] public bool HasRedPoint_Activity_newNpc() => false;
    [StandIn] public bool NpcSlotRedPoint_All() => false;
    public void JudgeUnlockNpcSlot_Properity(bool isShow) { }
    public void JudgeUnlockNpcSlot_Task(bool isShow) { }

    public float SceneEventNpcBuffTime(int mapID, int restaurantID) => 0;
}
