/// <summary>Makes a sprite of the world just large enough to cover what a camera sees.</summary>
public sealed class FitScreen3D : Component
{
    [Optional] public Camera Camera3D;

    protected override void OnStart()
    {
        if (!Camera3D.Exists() || GetComponent<SpriteRenderer>()?.Sprite is not { } sprite)
            return;
        Log.I($"qwm--:FitScreen3D:{Screen.Width}:{Screen.Height}");
        var cover = 2 * Camera3D.OrthographicSize * new Vector2((float)Screen.Width / Screen.Height, 1) / (sprite.Size / sprite.PixelsPerUnit);
        Transform.LocalScale = new(MathF.Max(cover.X, cover.Y));
    }
}
