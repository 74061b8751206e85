using QTK;

/// <summary>Turns for as long as it is seen.</summary>
public sealed class Autorotate : Component
{
    /// <summary>Degrees a second about each axis.</summary>
    public Vector3 rotationSpeed;
    /// <summary>About its own axes instead of the world's.</summary>
    public bool localSpace;

    protected override void OnFrame()
    {
        var by = Angles.ToQuaternion(rotationSpeed * Clock.Delta);
        if (localSpace)
            Transform.LocalRotation *= by;
        else
            Transform.Rotation = by * Transform.Rotation;
    }
}
