/// <summary>
/// Ties the event icon to the Halloween model and opens the track as the player's own choice.
/// </summary>
public sealed class HalloweenIconViewLogic : EventIconLogic
{
    protected override ActivityBaseDataModel Model => Player.halloweenModel;

    protected override void Open() => HalloweenViewLogic.Open();
}
