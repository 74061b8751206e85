/// <summary>
/// Hides sparks that lie behind a part of the interface, however late they are drawn: what is nearer to the player, by its z, covers what is
/// farther away. The sparks vanish behind its very shape, round corners and holes included.
/// </summary>
public sealed class UIParticleDepthObject : Component, INeedsRect
{
    public UIParticleEnums.UIParticleMaskRenderMode renderMode;
    public UIParticleEnums.UIParticleMaskSourceMode source;
    public UIParticleEnums.UIParticleMaskAlphaMode alphaMode;
    /// <summary>The shape, where it isn't that of the graphic on the same object.</summary>
    public Texture maskTexture;
    /// <summary>0 to 255.</summary>
    public int cullingMaskVal = 255;
    /// <summary>With dithering the shape hides sparks as far as it is opaque, in so many steps.</summary>
    public int ditheringSteps = 255;
    /// <summary>How much there must be to see.</summary>
    public float alphaTestTreshold = 0.05f;

    UIParticleCanvas canvas;

    public RectTransform RectTrans => RectTransform;

    /// <summary>A rectangle with round corners needs no picture of its shape.</summary>
    internal bool IsPlain => alphaMode == UIParticleEnums.UIParticleMaskAlphaMode.NoAlpha || GetComponent<Graphic>() is Box && maskTexture is null;

    protected override void OnEnable()
    {
        canvas = UIParticleCanvas.ParticleCanvas;
        if (canvas.Exists())
            canvas.RegisterUIParticleDepthObject(this);
        else
            Log.E($"[{Name}] Missing UIParticleCanvas in parents");
    }

    protected override void OnDisable() => canvas?.UnregisterUIParticleDepthObject(this);

    internal bool Hides(Renderable sparks, Material material)
        => renderMode == UIParticleEnums.UIParticleMaskRenderMode.CullingMask
            ? (int)MathF.Round(material.GetFloat("_MaskVal", -1) * 255) == cullingMaskVal
            : Transform.Position.Z < sparks.Transform.Position.Z - 0.0001f;
}
