namespace QTK;

/// <summary>Lets screens pop up by themselves, one after another. None wants to yet.</summary>
[StandIn]
public sealed class MainPopManager
{
    public CurrentSceneType currentSceneType;
    /// <summary>Nothing pops up while rewards are flying.</summary>
    public bool CanPop = true;

    static MainPopManager() => Frame.Resetting += static () => Instance = new();

    public static MainPopManager Instance { get; private set; } = new();
    public static MainPopManager GetInstance() => Instance;

    public void InitAutoBoardOrderConfig() { }

    /// <summary>The player leaves the main screen: what has not popped up by now waits for the next time.</summary>
    public void ExitUpdatePopList() { }

    /// <summary>Asks everyone who may pop up whether there is a reason to.</summary>
    public void EnterUpdatePopList() { }

    public void UpdateTimePopList() { }
    public void EnterUpdatePreferentialGiftPopList() { }

    /// <summary>Shows the next one in the queue.</summary>
    public void PopShowUpdate(bool isDelay) { }

    [StandIn] public void AddMainPop(MainPopCheckData popData, int param) { }
}
