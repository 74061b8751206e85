/// <summary>Lets a tick slide into its frame: a clip moves it.</summary>
public sealed class UI_dagou : Component
{
    /// <summary>How far it is from its place, in widths and heights; 1 to the left and below is out of sight.</summary>
    public Vector2 speed_XY;
    /// <summary>Whether its frame cuts it off.</summary>
    public float ClipN = 1;
    public string speed = "_Speed_x";

    Image image;

    static UI_dagou() => Effect.Add(SlideEffect.Name, new SlideEffect());

    protected override void OnStart()
    {
        image = GetComponent<Image>();
        if (image.Material == Material.Default)
            image.Material = new("Tick", SlideEffect.Name);
    }

    protected override void OnFixedStep()
    {
        var material = image.OwnMaterial();
        material.SetVector(speed, new(speed_XY, 0, 0));
        material.SetFloat("_Clip", ClipN);
    }
}
