namespace Phone;

/// <summary>A frame for one of several scenes, with its caption.</summary>
public class PictureSheet : Sheet
{
    public Transform Window;
    public Text Caption;
    /// <summary>The view in the frame; the text "Phone_" + its name is its caption.</summary>
    public string Scene;

    internal void Fill(string scene) => Scene = scene;

    protected override void OnStart()
    {
        Views.Create(Scene, Window);
        Caption.Value = Handset.Word("Phone_" + Scene) ?? "";
    }
}
