namespace QTK;

public static class CameraExtension
{
    /// <summary>A part of what a camera sees, in stage pixels.</summary>
    public static Texture CaptureCamera(this Camera camera, Rect rect) => Stage.Capture(camera, Screen.Width, Screen.Height).Crop(rect);
}
