using System.Globalization;
using System.Numerics;
using System.Xml.Linq;

namespace Engine;

/// <summary>
/// Says by which <see cref="Effect"/> something is drawn, and holds the effect's named values. Things that share a material change together;
/// ask a thing for its own one to change it alone. Every material has a "_Color" that tints.
/// <code><![CDATA[<material shader="UI_MoveLight" _Speed_x="0.5" _LightColor="#FFFFFF80"/>]]></code>
/// </summary>
public sealed class Material
{
    const string Tint = "_Color";

    public static readonly Material Default = new("Default UI Material", "");

    readonly Dictionary<string, Vector4> numbers = [];
    readonly Dictionary<string, Texture> textures = [];

    public Material(string name, string shader)
    {
        (Name, Shader) = (name, shader);
        numbers[Tint] = Vector4.One;
    }

    public string Name { get; }
    /// <summary>The name of the effect.</summary>
    public string Shader { get; }

    /// <summary>One element, its attributes named like the values: numbers ("0.5", "10 20"), colours, names of textures.</summary>
    public static Material Read(string name, XElement from)
    {
        var material = new Material(name, (string)from.Attribute("shader") ?? "");
        foreach (var a in from.Attributes())
            if (a.Name.LocalName == "shader")
                continue;
            else if (a.Value.StartsWith('#'))
                material.SetColor(a.Name.LocalName, Engine.Color.Parse(a.Value));
            else if (char.IsLetter(a.Value[0]))
                material.SetTexture(a.Name.LocalName, Assets.Load<Texture>(a.Value));
            else
            {
                var parts = a.Value.Split(' ').Select(p => float.Parse(p, CultureInfo.InvariantCulture)).Concat([0, 0, 0]).ToArray();
                material.SetVector(a.Name.LocalName, new(parts[0], parts[1], parts[2], parts[3]));
            }
        return material;
    }

    public Material Copy()
    {
        var copy = new Material(Name, Shader);
        foreach (var (name, value) in numbers)
            copy.numbers[name] = value;
        foreach (var (name, value) in textures)
            copy.textures[name] = value;
        return copy;
    }

    public bool HasProperty(string name) => numbers.ContainsKey(name) || textures.ContainsKey(name);

    public float GetFloat(string name, float otherwise = 0) => numbers.TryGetValue(name, out var v) ? v.X : otherwise;
    public void SetFloat(string name, float value) => numbers[name] = new(value, 0, 0, 0);

    public Vector4 GetVector(string name) => numbers.GetValueOrDefault(name);
    public void SetVector(string name, Vector4 value) => numbers[name] = value;

    public Color GetColor(string name) => numbers.TryGetValue(name, out var v) ? new(v.X, v.Y, v.Z, v.W) : Engine.Color.White;
    public void SetColor(string name, Color value) => numbers[name] = new(value.R, value.G, value.B, value.A);

    public Color Color { get => GetColor(Tint); set => SetColor(Tint, value); }

    public Texture GetTexture(string name) => textures.GetValueOrDefault(name);
    public void SetTexture(string name, Texture value) => textures[name] = value;
}
