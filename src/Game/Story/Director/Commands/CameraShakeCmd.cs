/// <summary>Shakes the camera while the script goes on.</summary>
public sealed class CameraShakeCmd : DirectorCmd<CameraShakeData>
{
    protected override void Run()
    {
        Director.GetStoryCamera().ShakeCamera(data.time, null);
        Done();
    }
}
