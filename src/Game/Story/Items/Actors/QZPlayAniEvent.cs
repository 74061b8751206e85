/*
 * Plays one action on the group's character and passes GoOn along as the callback that chooses
 * what follows. In a skip neither action is played and he is only made to stand.
 */
using Newtonsoft.Json.Linq;

/// <summary>Does something once, and then something else or nothing.</summary>
public sealed class QZPlayAniEvent : CinemaActorEvent
{
    public int actionId = -1;
    public int endAniId = -1;
    public int WrapMode;
    /// <summary>Seconds that the blend takes.</summary>
    public float TargetWeight = 0.2f;

    public override void Init(JObject data, TrackGroup group)
    {
        TakeCharacterOf(group);
        Register();
    }

    public override void Trigger(GameObject actor)
    {
        if (ChaId < 1 || Actor is not { } player)
            return;
        if (Manager.isSkip)
            player.PlayWait(false);
        else
            player.PlayAniEvent(StoryDataManager.Instance.GetCharacterActionById(actionId), TargetWeight, (WrapMode)WrapMode, GoOn);
    }

    void GoOn()
    {
        // An endAniId of 0 or less, or one without an action, makes him stand. The second action
        // gets no callback, so the chain ends with it.
        if (endAniId > 0 && StoryDataManager.Instance.GetCharacterActionById(endAniId) is { } next)
            Actor?.PlayAniEvent(next, TargetWeight, (WrapMode)WrapMode, null);
        else
            Actor?.PlayWait(false);
    }
}
