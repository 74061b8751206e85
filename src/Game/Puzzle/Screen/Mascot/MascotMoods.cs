using QTK;
using Level = CustomEvent.EventTypeVal;

/// <summary>The dog in the window lives through the level with the player.</summary>
public sealed class MascotMoods(GameUIViewLogic view) : ScreenPart(view)
{
    public override void Listen()
    {
        Hear(Level.OnFillLetter, OnFillLetter);
        Hear(Level.ChangeDogAnim, ChangeDogAnim);
        Hear(Level.ShakeTishiBtn, ShakeTishiBtn);
        Hear(Level.DogComboFinish, DogComboFinish);
    }

    /// <summary>Only the main line has a dog.</summary>
    public void InitMascot()
    {
        var dog = screen.m_dogStateMachine = new(screen.Dog);
        var hint = screen.m_tishiStateMachine = new(screen.Tishi.GameObject);
        hint.AddState(new TishiShakeState(hint));
        hint.AddState(new TishiIdleState(hint));
        bool isHere = Line == GameCSVType.MainLine;
        screen.Dog.SetSelfActive(isHere);
        if (!isHere)
            return;
        foreach (var state in (State[])[new IdleState(dog), new HappyState(dog), new SleepyState(dog), new CheerState(dog), new ShowOffState(dog),
            new SadState(dog), new SadOverState(dog), new SleepyOverState(dog), new DogShow(dog), new DogHide(dog)])
            dog.AddState(state);
    }

    /// <summary>A found letter consoles it.</summary>
    void OnFillLetter(int tag, object data) => ComfortDog();

    public void ComfortDog()
    {
        if (screen.m_dogStateMachine.GetCurStateType() == StateType.SadState)
            screen.m_dogStateMachine.ChangeState(StateType.SadOverState);
    }

    void DogComboFinish(int tag, object data) => screen.m_dogStateMachine.ChangeState(StateType.CheerState);

    void ChangeDogAnim(int tag, object data)
    {
        if (Enum.TryParse(data?.ToString(), out StateType state))
            screen.m_dogStateMachine.ChangeState(state);
    }

    void ShakeTishiBtn(int tag, object data)
    {
        if (screen.m_tishiStateMachine.GetCurStateType() == StateType.TiShiIdleState)
            screen.m_tishiStateMachine.ChangeState(StateType.TiShiShakeState);
    }
}
