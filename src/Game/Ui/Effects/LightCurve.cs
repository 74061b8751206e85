/// <summary>What the moving lights share.</summary>
static class LightCurve
{
    /// <summary>A curve that begins anew whenever it has ended, since the game began.</summary>
    internal static float Now(this AnimationCurve curve) => curve.Evaluate(curve.Length > 0 ? (float)(Clock.Time % curve.Length) : 0);

    /// <summary>The picture's own material, so that two pictures never share a light.</summary>
    internal static Material Light(this Graphic image)
    {
        if (image.Material == Material.Default)
            image.Material = new("MoveLight", "UI_MoveLight");
        return image.OwnMaterial();
    }
}
