/// <summary>How a part of the interface hides sparks.</summary>
public static class UIParticleEnums
{
    public enum UIParticleMaskRenderMode
    {
        /// <summary>Those that lie behind it.</summary>
        JustDepth,
        /// <summary>Those whose material has the same "_MaskVal", wherever they lie.</summary>
        CullingMask,
    }

    /// <summary>Where its shape comes from.</summary>
    public enum UIParticleMaskSourceMode { Image, RawImage, MaskTexture }

    public enum UIParticleMaskAlphaMode
    {
        /// <summary>Whatever is to be seen of it hides them wholly.</summary>
        AlphaTest,
        /// <summary>They shine through where one sees through it.</summary>
        Dithering,
        /// <summary>Its whole rectangle.</summary>
        NoAlpha,
    }
}
