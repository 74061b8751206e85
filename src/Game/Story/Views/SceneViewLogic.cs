using QTK;

/// <summary>Says for a moment what a script is building.</summary>
[PrefabPath("SceneView")]
public sealed class SceneViewLogic : BaseViewLogic
{
    public Text buildText;

    public void BuildTime(string text, Action action)
    {
        buildText.Value = text;
        this.After(1.5, () =>
        {
            buildText.Value = "";
            action?.Invoke();
        });
    }
}
