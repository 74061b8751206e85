/// <summary>The states of a level, then those of the dog, the hint button and the results.</summary>
public enum StateType
{
    None,
    WelcomeVideo,
    DrawingWords,
    TransitVideo,
    EndingVideo,
    IdleState,
    HappyState,
    CheerState,
    SleepyState,
    SleepOverState,
    ShowOffState,
    SadState,
    SadOverState,
    DogShow,
    DogHide,
    TiShiAwakeState,
    TiShiIdleState,
    TiShiShakeState,
    JieSuanBeginState,
    JieSuanIdleState,
}
