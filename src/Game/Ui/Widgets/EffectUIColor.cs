/// <summary>Lets all that are drawn with the picture's material take on its colour, so that one clip fades them together.</summary>
public sealed class EffectUIColor : Component
{
    Graphic image;
    Material shared;

    protected override void OnStart()
    {
        image = GetComponent<Graphic>();
        shared = image.Material;
        // The picture has its colour already.
        image.OwnMaterial();
    }

    protected override void OnFixedStep()
    {
        if (shared != Material.Default)
            shared.Color = image.Color;
    }
}
