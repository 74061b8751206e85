/// <summary>Lets somebody do several actions one after another.</summary>
public sealed class PlayAnimationGroupCmd : DirectorCmd<PlayAnimationGroupData>
{
    protected override void Run()
    {
        // Ids without a row give null and are dropped: of three ids with one unknown, two actions
        // play, in the script's order.
        var actions = data.actionIdList.ConvertAll(Tables.GetCharacterActionById).FindAll(static action => action is not null);
        if (actions.Count > 0 && ActorOf(data.chaId) is { } actor)
            Run(data.isWait, done => Play(actor, actions, 0, done));
        else
            Done();
    }

    /// <summary>Each once: an actor's own groups never end.</summary>
    static void Play(Character actor, List<ICharacterActionItem> actions, int next, Action done)
    {
        if (next < actions.Count)
        {
            // The callback starts the next index. With two actions, 0 and 1 play, and index 2
            // falls through to the end.
            actor.PlayAni(actions[next], 1, 0, () => Play(actor, actions, next + 1, done), true, WrapMode.Loop);
            return;
        }
        // Past the last action the actor goes back to waiting before the caller hears of it.
        actor.PlayWait(false);
        done();
    }
}
