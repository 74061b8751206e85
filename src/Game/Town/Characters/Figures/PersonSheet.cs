/// <summary>The pictures of one person's parts, each with its pivot on its joint. Pairs are near and far, or front and back.</summary>
sealed class PersonSheet(string name)
{
    static readonly string[] depths = ["near", "far"], sides = ["front", "back"];

    internal Sprite[] Arm { get; } = Load(name, "arm", depths);
    internal Sprite[] Forearm { get; } = Load(name, "forearm", depths);
    internal Sprite[] Thigh { get; } = Load(name, "thigh", depths);
    internal Sprite[] Shin { get; } = Load(name, "shin", depths);
    internal Sprite[] Foot { get; } = Load(name, "foot", sides);
    internal Sprite[] Body { get; } = Load(name, "body", sides);
    internal Sprite[] Head { get; } = Load(name, "head", sides);
    internal Sprite[] Hands { get; } = Load(name, "hand", Enum.GetNames<HandShape>());
    internal Sprite[] Eyes { get; } = Load(name, "eyes", Enum.GetNames<FaceMood>());
    internal Sprite[] Mouths { get; } = Load(name, "mouth", Enum.GetNames<FaceMood>());
    /// <summary>What hangs behind the body.</summary>
    internal Sprite Hair { get; } = Assets.Load<Sprite>(name + "_hair");
    /// <summary>What lies over the face: nose, moustache, glasses, hat.</summary>
    internal Sprite Over { get; } = Assets.Load<Sprite>(name + "_over");

    static Sprite[] Load(string name, string part, string[] kinds) => Array.ConvertAll(kinds, kind => Assets.Load<Sprite>($"{name}_{part}_{kind}"));
}
