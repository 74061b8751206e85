/*
 * Changes no slot and stores nothing; callers that wait for an animation are called back before
 * the method returns, so their flow goes on.
 */
using QTK;

/// <summary>Builds and dresses the town's slots.</summary>
[StandIn]
public sealed class TownSlotManager : Singleton<TownSlotManager>
{
    TownSlotManager() { }

    public void CreateCmdAndSaveStatuSaveCosplay(int slotId, int cosplayId, int taskId, bool isCreateCmd) { }
    public void CreateSlotPreviewCmdAndPlay(int slotId, int cosplayId, Action endCall, bool isSave) => endCall?.Invoke();
    public void PlaySlotAllCmd(int slotId, Action endCall) => endCall?.Invoke();
    public void SetSlotCosplayBtnVisibleToTask(bool visible, bool nextTask) { }

    /// <summary>
    /// Finish gets null instead of a follow-up action, so it must accept that; cloudFlipFinish is
    /// never called.
    /// </summary>
    public void OnebyOneShowSlotAnim(Dictionary<int, int> slotDic, float duration, Action<Action> finish, Action cloudFlipFinish, BaseViewLogic fromView)
        => finish(null);
}
