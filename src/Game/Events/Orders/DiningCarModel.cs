/// <summary>The dining car event.</summary>
[StandIn]
public class DiningCarModel : ActivityBaseDataModel
{
    /// <summary>Starts an event of this device's own when it is due.</summary>
    public void UpdateLocalMarkData(bool isForcedOpen) { }

    /// <summary>The letters that the open orders ask for.</summary>
    public List<string> GetWordLetterKeyList() => [];
}
