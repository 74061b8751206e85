using QTK;

namespace Tests;

/// <summary>The game after loading, before Play is pressed: tables, models, and the player where he left off.</summary>
public abstract class PlayerWorld : World
{
    protected static ObjectManager Models => ObjectManager.GetInstance();
    protected static ItemDataModel Items => Models.itemDataModel;
    protected static UserDataModel Profile => Models.userDataModel;
    protected static GameDataModel Progress => Models.gameDataModel;
    protected static SuccessBoxModel SuccessBox => Models.successBoxModel;
    protected static ServerManager Server => ServerManager.Instance;
    /// <summary>The changes that wait for the server, each as JSON.</summary>
    protected static IEnumerable<string> Uploads
        => Server.UpdataMsg.mPayload.Select(record => $"{record.payload[0].ServerKey} {Json.Write(record.payload[0].ServerData)}");

    protected PlayerWorld()
    {
        Content.Ready();
        Start();
    }

    /// <summary>What a start does before the player may press Play.</summary>
    internal static void Start()
    {
        Store.Open();
        LevelStage.Prepare();
    }

    /// <summary>Ends the game and starts it again.</summary>
    /// <param name="between">Happens to the stored texts meanwhile.</param>
    protected static void Restart(Action between = null)
    {
        Frame.Reset();
        Store.Open();
        between?.Invoke();
        Start();
    }

    protected static int Count(EItemID item) => Items.GetItemNum((int)item);
}
