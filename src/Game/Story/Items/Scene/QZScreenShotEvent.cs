/// <summary>Takes a picture of a part of the town, without bars or bubbles.</summary>
public sealed class QZScreenShotEvent : RegisteredEvent
{
    const int TownLayers = 6400;

    /// <summary>The last picture taken. It outlives its story.</summary>
    public static Texture ScreenShot;

    /// <summary>The picture's lower left corner, in the town.</summary>
    public Vector3 ScreenShotPoint;
    /// <summary>Design units: the picture shows as much of the town in a window of any size.</summary>
    public float ScreenShotW, ScreenShotH;
    public float CaptureX, CaptureY;

    static QZScreenShotEvent() => Frame.Resetting += static () => ScreenShot = null;

    public override void Trigger()
    {
        if (!Manager.mCamera.Exists())
            return;
        var (town, camera) = (Manager.mCamera, new GameObject("CaptureScreenCamera").AddComponent<Camera>());
        (camera.SortAxis, camera.CullingMask, camera.Depth, camera.OrthographicSize) = (town.SortAxis, TownLayers, -2, town.OrthographicSize);
        (camera.Clear, camera.Background, camera.Transform.Position) = (ClearMode.Color, town.Background, town.Transform.Position);
        var stage = Screen.Size / Canvas.ScaleFactor;
        var corner = Vector2.Clamp(Tools.ConvertUIPosition(camera, ScreenShotPoint) + stage / 2, Vector2.Zero, stage);
        (ScreenShotW, ScreenShotH) = (MathF.Min(ScreenShotW, stage.X - corner.X), MathF.Min(ScreenShotH, stage.Y - corner.Y));
        if (ScreenShotW >= 1 && ScreenShotH >= 1)
            ScreenShot = Tools.CaptureScreen(camera, new(corner * Canvas.ScaleFactor, new Vector2(ScreenShotW, ScreenShotH) * Canvas.ScaleFactor));
        camera.Enabled = false;
        EngineObject.Destroy(camera.GameObject);
    }
}
