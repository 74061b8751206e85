/// <summary>Knows what hides sparks on the canvas. It is there for as long as the game runs.</summary>
public sealed class UIParticleCanvas : Component
{
    /// <summary>The farthest first.</summary>
    [NotCopied] public List<UIParticleDepthObject> depthObjects = [];

    public static UIParticleCanvas ParticleCanvas { get; private set; }

    public Transform Trans => Transform;
    public Canvas Canvas => GetComponent<Canvas>();

    /// <summary>
    /// Runs once, before the first use of the class, so the effect is known by its name before the
    /// material that names it is made.
    /// </summary>
    static UIParticleCanvas()
    {
        Effect.Add(UIParticleEffect.Name, new UIParticleEffect());
        ParticleSystem.UsualMaterial = new("Sparks", UIParticleEffect.Name);
        Frame.Resetting += static () => ParticleCanvas = null;
    }

    protected override void OnCreate() => ParticleCanvas = this;

    public void RegisterUIParticleDepthObject(UIParticleDepthObject obj)
    {
        // A second registration is ignored, so one removal is enough to take an object out.
        if (!obj.Exists() || depthObjects.Contains(obj))
            return;
        depthObjects.Add(obj);
        depthObjects.Sort(SortDepthObjects);
    }

    public void UnregisterUIParticleDepthObject(UIParticleDepthObject obj) => depthObjects.Remove(obj);

    /// <summary>
    /// Comparing y with x turns the order round: an object at z 5 comes before one at z 2.
    /// </summary>
    public static int SortDepthObjects(UIParticleDepthObject x, UIParticleDepthObject y) => y.Transform.Position.Z.CompareTo(x.Transform.Position.Z);
}
