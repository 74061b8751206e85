/// <summary>Raises the curtain: what stands on the stage when the game starts.</summary>
public static class Opening
{
    public static void Begin()
    {
        var eye = new GameObject("UICamera").AddComponent<Camera>();
        eye.Transform.LocalPosition = new(0, 0, -10);
        eye.Clear = ClearMode.Color;
        eye.Background = Color.Parse("#8FD8F0");

        var sheet = GameObject.Prototype("Canvas", true);
        sheet.AddComponent<Canvas>().Camera = eye;
        Scenes.Active.Add(sheet);

        var meadow = new GameObject("Meadow").AddComponent<Image>();
        meadow.Transform.SetParent(sheet.Transform, false);
        meadow.Color = Color.Parse("#A8D977");
        (meadow.RectTransform.AnchorMin, meadow.RectTransform.AnchorMax) = (new(0, 0), new(1, 0.4f));
        meadow.RectTransform.Stretch();
    }
}
