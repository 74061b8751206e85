/// <summary>The dining car event. Closed for now.</summary>
public class DiningCarModel : ActivityBaseDataModel
{
    /// <summary>Starts an event of this device's own when it is due.</summary>
    public void UpdateLocalMarkData(bool isForcedOpen) { }
}
