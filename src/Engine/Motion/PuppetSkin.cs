namespace Engine;

/// <summary>Another look for a puppet: pictures for some of its parts.</summary>
public sealed class PuppetSkin(string name)
{
    public string Name => name;
    /// <summary>The names of parts and of their pictures.</summary>
    public List<(string Part, string Sprite)> Parts { get; } = [];
}
