/// <summary>The dog in the window lives through the level with the player.</summary>
public sealed partial class GameUIViewLogic
{
    /// <summary>Only the main line has a dog.</summary>
    void InitMascot()
    {
        // Both machines are made before the line is checked, because handlers such as ShowComboTip
        // use the dog's machine on other lines too, without a null check.
        var dog = m_dogStateMachine = new(Dog);
        var hint = m_tishiStateMachine = new(Tishi.GameObject);
        hint.AddState(new TishiShakeState(hint));
        hint.AddState(new TishiIdleState(hint));
        bool isHere = Line == GameCSVType.MainLine;
        Dog.SetSelfActive(isHere);
        if (!isHere)
            return;
        foreach (var state in (State[])[new IdleState(dog), new HappyState(dog), new SleepyState(dog), new CheerState(dog), new ShowOffState(dog),
            new SadState(dog), new SadOverState(dog), new SleepyOverState(dog), new DogShow(dog), new DogHide(dog)])
            dog.AddState(state);
    }

    /// <summary>A found letter consoles it.</summary>
    void OnFillLetter(int tag, object data) => ComfortDog();

    void ComfortDog()
    {
        // Only a sad dog is consoled; in another state a found letter, or a recovered combo,
        // changes nothing.
        if (m_dogStateMachine.GetCurStateType() == StateType.SadState)
            m_dogStateMachine.ChangeState(StateType.SadOverState);
    }

    void DogComboFinish(int tag, object data) => m_dogStateMachine.ChangeState(StateType.CheerState);

    void ChangeDogAnim(int tag, object data)
    {
        // Takes a state or its name, such as "SadState". Null or an unknown name fails to parse,
        // and the dog stays as it is.
        if (Enum.TryParse(data?.ToString(), out StateType state))
            m_dogStateMachine.ChangeState(state);
    }

    void ShakeTishiBtn(int tag, object data)
    {
        // A shake starts only from rest, so notices during a shake don't start it over.
        if (m_tishiStateMachine.GetCurStateType() == StateType.TiShiIdleState)
            m_tishiStateMachine.ChangeState(StateType.TiShiShakeState);
    }
}
