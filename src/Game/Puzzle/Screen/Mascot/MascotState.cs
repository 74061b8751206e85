/// <summary>A mood of the dog: an animation, and what comes after it.</summary>
public abstract class MascotState : TimedState
{
    readonly string animation;
    readonly bool isLooping;

    protected MascotState(StateMachine machine, StateType type, string animation, bool isLooping = false, float seconds = float.PositiveInfinity)
        : base(machine, type, seconds) => (this.animation, this.isLooping) = (animation, isLooping);

    public override void OnEnter()
    {
        base.OnEnter();
        Play(animation, isLooping);
    }

    protected void Play(string name, bool loop) => m_Machine.GetHolder<Puppet>().SetAnimation(0, name, loop);
}
