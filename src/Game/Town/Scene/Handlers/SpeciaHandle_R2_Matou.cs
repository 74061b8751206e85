using QTK;

/// <summary>The pier's rotten planks. A story breaks them, and they stay broken until another takes them away.</summary>
public sealed class SpeciaHandle_R2_Matou : EventTarget
{
    const string status = "R2_Matou_Status_Key";
    const string aniName = "juqing_2_sence_matou_posui_ani";
    const float CatchUpSpeed = 3;

    [Optional] public Animation Animation;
    [Optional] public GameObject goodFloor;

    public void Handle(int val, object data)
    {
        if (data is SlotAtionCmd.Slot_BuildAnim)
        {
            Store.Delete(status);
            GameObject.SetActive(false);
        }
        else if (data is SlotAtionCmd.Slot_OverAnim)
        {
            Store.Set(status, "play");
            Animation?.Play();
        }
    }

    protected override void OnStart()
    {
        AddEventListener(UserEventType.R2_SPECIAHANDLE_MATOU, Handle);
        Animation ??= GetComponent<Animation>();
        goodFloor.SetSelfActive(false);
        if (Store.Get(status).Length > 0 && Animation?.Play(aniName) is { } breaking)
            breaking.Speed = CatchUpSpeed;
    }
}
