using QTK;
using Level = CustomEvent.EventTypeVal;

/// <summary>The dog in the window lives through the level with the player.</summary>
public sealed class MascotMoods : ScreenPart
{
    public Puppet Dog;

    public StateMachine m_dogStateMachine { get; private set; }

    /// <summary>Only the main line has a dog.</summary>
    public override void Begin()
    {
        Hear(Level.OnFillLetter, OnFillLetter);
        Hear(Level.ChangeDogAnim, ChangeDogAnim);
        Hear(Level.DogComboFinish, DogComboFinish);
        var dog = m_dogStateMachine = new(Dog);
        // A sleeping dog listens for the player, and must not go on doing so in the next level.
        Screen.Closing += dog.OnDestroy;
        bool isHere = Line == GameCSVType.MainLine;
        Dog.SetSelfActive(isHere);
        if (!isHere)
            return;
        foreach (var state in (State[])[new IdleState(dog), new HappyState(dog), new SleepyState(dog), new CheerState(dog), new ShowOffState(dog),
            new SadState(dog), new SadOverState(dog), new SleepyOverState(dog), new DogShow(dog), new DogHide(dog)])
            dog.AddState(state);
    }

    public override void AfterEnter() => m_dogStateMachine.ChangeState(StateType.HappyState);

    public void ComfortDog()
    {
        if (m_dogStateMachine.GetCurStateType() == StateType.SadState)
            m_dogStateMachine.ChangeState(StateType.SadOverState);
    }

    protected override void OnFrame()
    {
        if (!Screen.IsOver)
            m_dogStateMachine.OnUpdate();
    }

    /// <summary>A found letter consoles it.</summary>
    void OnFillLetter(int tag, object data) => ComfortDog();

    void DogComboFinish(int tag, object data) => m_dogStateMachine.ChangeState(StateType.CheerState);

    void ChangeDogAnim(int tag, object data)
    {
        if (Enum.TryParse(data?.ToString(), out StateType state))
            m_dogStateMachine.ChangeState(state);
    }
}
