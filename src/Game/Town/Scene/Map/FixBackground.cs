using QTK;

/// <summary>Grows a background with the stage.</summary>
public sealed class FixBackground : Component
{
    protected override void OnStart() => Transform.LocalScale = new(Display.MaxScale, Display.MaxScale, 1);
}
