using QTK;

/// <summary>A gift for every day.</summary>
[StandIn]
public class SignInModel : BaseModel
{
    /// <summary>Remembers when the player last went into a level.</summary>
    public void SaveEnterLevel()
        => SaveItem("ENTER_LEVEL_KEY", TimeManager.Instance.GetTimeStamp(false).ToString(System.Globalization.CultureInfo.InvariantCulture));
    public void RemoveEnterLevel() => RemoveItem("ENTER_LEVEL_KEY");
}
