/// <summary>Spins for ever, so many degrees a second about each of its axes.</summary>
public sealed class RotateObject : Component
{
    public int xSpeed;
    public int ySpeed;
    public int zSpeed;

    protected override void OnFrame() => Transform.Rotate(new Vector3(xSpeed, ySpeed, zSpeed) * Clock.Delta);
}
