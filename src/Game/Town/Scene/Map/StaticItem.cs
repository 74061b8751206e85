/// <summary>Keeps its turn, size or place in the world while its parents change theirs.</summary>
public sealed class StaticItem : Component
{
    /// <summary>What may change; the rest is held.</summary>
    public bool EnableRotate = true;
    public bool EnableScale = true;
    public bool EnablePosition = true;

    Quaternion turn;
    Vector3 scale;
    Vector3 place;

    protected override void OnStart() => (turn, scale, place) = (Transform.Rotation, Transform.WorldScale, Transform.Position);

    protected override void OnFrame()
    {
        if (!EnableRotate)
            Transform.Rotation = turn;
        if (!EnableScale)
            Transform.LocalScale *= scale / Transform.WorldScale;
        if (!EnablePosition)
            Transform.Position = place;
    }
}
