namespace QTK;

/// <summary>The main screen is there: now something may pop up.</summary>
public sealed class MainPopEventData
{
    public bool isDelay;
    /// <summary>The player has just come home: everyone is asked anew.</summary>
    public bool isUpdata;
}
