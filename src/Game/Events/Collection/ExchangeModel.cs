/// <summary>The exchange event.</summary>
[StandIn]
public class ExchangeModel : ActivityBaseDataModel
{
    /// <summary>The event that is on.</summary>
    public ExchangeDataVO modelData;

    /// <summary>The event's token and how many of it a level hides; all 0 while the event is closed.</summary>
    public void GetGameParams(out int itemId, out int numMin, out int numMax) => itemId = numMin = numMax = 0;

    /// <summary>Starts an event of this device's own when it is due.</summary>
    public void UpdateLocalMarkData(bool isForcedOpen) { }

    public void UpdateCoplayChooseViewExit() { }
}
