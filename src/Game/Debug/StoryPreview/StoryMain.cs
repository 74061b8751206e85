using QTK;

/// <summary>A start of the game for authors: the town and its stories, without loading screen, server or the player's save.</summary>
public sealed class StoryMain : Component
{
    public static void Open()
    {
        if (Assets.Entries.Count == 0)
            QTK.PackedBundles.Open(ContentFolder.Find());
        ViewManager.Reset();
        Scenes.Load("StoryScene");
        var root = new GameObject(nameof(StoryMain));
        root.AddComponent<StoryLaunchLogic>();
        root.AddComponent<StoryMain>();
    }

    protected override void OnCreate()
    {
        // Without its file the store lives in memory: emptying it costs no player his save.
        Store.Close();
        Store.DeleteAll();
        GameConst.InitPackConfigData();
        var camera = InterfaceRoot.Open().gameCamera.GameObject;
        SDKManager.CreateSDKMessenger(camera);
        SDKManager.Instance.InitSDK();
        AudioManager.Instance.SetAudioContainer(camera);
        GetComponent<StoryLaunchLogic>()?.LaunchGame();
    }

    protected override void OnFrame()
    {
        TimeManager.Instance.Update(Clock.Delta);
        // A story on the coast waits for the journey there.
        TownMapCtrl.Instance.Update(Clock.Delta);
    }
}
