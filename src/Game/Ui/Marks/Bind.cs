namespace QTK;

/// <summary>Marks a node of a template for tools that write view classes. The running game doesn't read it.</summary>
public class Bind : Component
{
    /// <summary>The more telling first.</summary>
    static readonly Type[] telling =
    [
        typeof(Puppet), typeof(ScrollView), typeof(InputField), typeof(Button), typeof(Text), typeof(RawImage), typeof(Toggle), typeof(Slider),
        typeof(ScrollBar), typeof(Image), typeof(ToggleGroup), typeof(Animation), typeof(Canvas), typeof(EmptyRayCast), typeof(RectTransform),
        typeof(SpriteRenderer),
    ];

    public BindType BindType;
    public string TypeName;
    public string ClassName;

    public BindType GetBindType() => BindType;

    public virtual string ComponentName => BindType switch
    {
        BindType.DefaultVantorElement => (Array.Find(telling, type => GameObject.GetComponent(type) is not null) ?? typeof(Transform)).Name,
        BindType.Element => TypeName,
        _ => ClassName,
    };
}
