/// <summary>Moves and zooms the camera.</summary>
public sealed class MoveCameraCmd : DirectorCmd<MoveCameraData>
{
    /// <summary>
    /// Only the camera's callback finishes it, so the script waits for the move; the Z of Points is
    /// not used.
    /// </summary>
    protected override void Run()
        => Director.GetStoryCamera().MoveCamera(new(data.Points.X, data.Points.Y), data.Scale, data.Time, (Ease)data.Ease, null, Done, true);
}
