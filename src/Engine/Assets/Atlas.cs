namespace Engine;

/// <summary>Sprites that were drawn for one purpose and are kept together.</summary>
public sealed class Atlas(string name)
{
    public string Name = name;

    /// <summary>A sprite of this atlas, handed out as a copy that may be renamed; null when it has none of that name.</summary>
    public Sprite GetSprite(string name)
        => Assets.EntryOf<Sprite>(name)?.Atlas == Name ? Assets.Load<Sprite>(name).Copy(name + "(Clone)") : null;
}
