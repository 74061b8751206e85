/// <summary>The screen goes dark for a moment while the story goes on behind it.</summary>
public sealed class QZStoryCurtainEvent : CinemaGlobalEvent
{
    public override void Trigger() => Manager.Curtain?.PlayCurtain(CurtainType.BLACK_BG);
}
