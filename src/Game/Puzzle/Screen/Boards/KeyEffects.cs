/*
 * Answers the PlayKeyFx event with one timed show: the keys on the found letters fly to the middle
 * of the screen, a big key melts there, and then a key flies to each padlock and starts its
 * animation. Begin subscribes, PlayKeyFx plans the steps through Screen.After, and Gather and Open
 * move the pieces. What flies goes back through Recycle when it lands.
 */
using QTK;
using Level = CustomEvent.EventTypeVal;

/// <summary>The little keys of a found word melt into a big one, which opens the locks on the board.</summary>
public sealed class KeyEffects : ScreenPart
{
    const string BigKey = "Effect_ui_key_max";
    /// <summary>
    /// Both delays count from the event, so the melting key has 1.3 - 0.5 = 0.8 s before the locks'
    /// turn comes.
    /// </summary>
    const float FlightSeconds = 0.3f, MeltAfter = 0.5f, OpenAfter = 1.3f;

    /// <summary>The big key appears in the middle of the screen.</summary>
    public Transform ComboboxCoinParent;

    Vector3 Middle => ComboboxCoinParent.Position;

    public override void Begin() => Hear(Level.PlayKeyFx, PlayKeyFx);

    void PlayKeyFx(int tag, object data)
    {
        var keys = (PlayKeyFxData)data;
        foreach (var cell in keys.letters)
        {
            if (cell.LitterKey is { } key)
                Gather(key);
            else
                Log.I("PlayKeyFxData litterKey null");
            // The letter lets go of its key, which from here on belongs to this part until
            // Recycle.
            cell.LitterKey = null;
        }
        Screen.After(MeltAfter, () =>
        {
            PlaySound("sound_level_teshu1_yaoshihecheng");
            PlayAt(BigKey, Middle, OpenAfter - MeltAfter)?.GetComponent<Animation>().Play("melt");
        });
        Screen.After(OpenAfter, () =>
        {
            PlaySound("sound_level_teshu1_kaisuo");
            keys.lockFxList.ForEach(Open);
        });
    }

    void Gather(GameObject key)
    {
        if (key.Transform.Find("Trail") is { } trail)
            trail.SetSelfActive(true);
        else
            Log.I("PlayKeyFxData litterKey trail null");
        key.Transform.SetParent(Transform);
        // Waiting 0.5 - 0.3 = 0.2 s first makes the small keys land at 0.5 s, just when the big
        // key appears.
        key.Transform.MoveTo(Middle, FlightSeconds).SetDelay(MeltAfter - FlightSeconds).SetEase(Ease.InSine).OnComplete(() => Recycle(key));
    }

    void Open(GameObject padlock)
    {
        if (PlayAt(BigKey, Middle, 2 * FlightSeconds) is not { } key)
            return;
        key.GetComponent<Animation>().Play("fly");
        key.Transform.ScaleTo(0.2f, FlightSeconds);
        key.Transform.MoveTo(padlock.Transform.Position, FlightSeconds).SetEase(Ease.InSine).OnComplete(() =>
        {
            Recycle(key);
            padlock.GetComponent<Animation>().Play("Effect_ui_lock_ani");
        });
    }

    static void Recycle(GameObject effect) => effect.GetComponent<ParticlePlayHelper>().RecycleFx();
}
