/*
 * Carries the planks' state from one start to the next through a single stored key. Handle writes
 * it when a story command arrives, and OnStart reads it to restore what was last seen. Other
 * commands change nothing.
 */
using QTK;

/// <summary>The pier's rotten planks. A story breaks them, and they stay broken until another takes them away.</summary>
public sealed class SpeciaHandle_R2_Matou : EventTarget
{
    const string status = "R2_Matou_Status_Key";
    const string Broken = "play", CarriedOff = "gone";
    const string aniName = "juqing_2_sence_matou_posui_ani";
    const float CatchUpSpeed = 3;

    [Optional] public Animation Animation;
    [Optional] public GameObject goodFloor;

    public void Handle(int val, object data)
    {
        if (data is SlotAtionCmd.Slot_BuildAnim)
        {
            Store.Set(status, CarriedOff);
            GameObject.SetActive(false);
        }
        else if (data is SlotAtionCmd.Slot_OverAnim)
        {
            Store.Set(status, Broken);
            Animation?.Play();
        }
    }

    protected override void OnStart()
    {
        AddEventListener(UserEventType.R2_SPECIAHANDLE_MATOU, Handle);
        Animation ??= GetComponent<Animation>();
        goodFloor.SetSelfActive(false);
        // With nothing stored the planks stay as they are. Any stored value but the carried-off
        // one replays the breaking clip at triple speed, to reach the broken state sooner.
        string kept = Store.Get(status);
        if (kept == CarriedOff)
            GameObject.SetActive(false);
        else if (kept.Length > 0 && Animation?.Play(aniName) is { } breaking)
            breaking.Speed = CatchUpSpeed;
    }
}
