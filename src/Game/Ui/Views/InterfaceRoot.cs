namespace QTK;

/// <summary>What everything stands on: the game's world with its camera, and before it the canvas with the layers of the views.</summary>
public sealed class InterfaceRoot : Component
{
    const int DesignWidth = 640;
    const int DesignHeight = 1136;

    public Camera gameCamera;
    public Camera uiCamera;
    public Canvas canvas;
    /// <summary>The world: the town and the boards.</summary>
    public GameObject gameLayer;

    /// <summary>The height of the design screen that the camera was last fitted to.</summary>
    float height;

    /// <summary>Builds it in the present scene, ready for the first view.</summary>
    public static InterfaceRoot Open()
    {
        var root = Views.Create("InterfaceRoot").GetComponent<InterfaceRoot>();
        root.Begin();
        return root;
    }

    /// <summary>For a scene that has it in its template.</summary>
    public void Begin()
    {
        Display.Init(DesignWidth, DesignHeight);
        Display.FixCamera(gameCamera);
        Display.FixCanvas(canvas);
        height = Display.DesignScreenHeight;
        AniButton.SetDefaultSound("sound_button_click");
        AniButton.SetDefaultMaterial(Assets.Load<Material>("BtnHightLIght"));
        ViewManager.Instance.InitViewManager(canvas, gameLayer);
    }

    protected override void OnEnable() => Screen.Resized += Refit;
    protected override void OnDisable() => Screen.Resized -= Refit;

    /// <summary>Shows as much of the world as before, however close the camera is.</summary>
    void Refit()
    {
        Display.Refresh();
        if (gameCamera.Orthographic)
            gameCamera.OrthographicSize *= Display.DesignScreenHeight / height;
        else
            Display.FixCamera(gameCamera);
        height = Display.DesignScreenHeight;
    }
}
