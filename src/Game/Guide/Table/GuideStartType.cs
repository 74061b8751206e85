/// <summary>What starts a guide. The numbers stand in the table.</summary>
public enum GuideStartType
{
    EnterStage = 1, WindowPop, BackHomeScene, StoryPlayEnd, NewFunction, GameplayType, SrotyPlayStart, SlotBuilded, StartTask, WindowClose,
}
