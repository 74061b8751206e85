/*
 * Shows a name and a flag image that the dialog sets through InitView, loading the image with the
 * caller's loader.
 */
using QTK;

/// <summary>A line of the short list of languages.</summary>
[PrefabPath("LangItem")]
public sealed class LangItemLogic : BaseViewLogic
{
    public Image Main;
    public Text Text;
    [NotCopied] public LangItemData Data;

    public override void OnEnter() => Data = DataOrNew<LangItemData>();

    public void InitView(string txt, string img, ResLoader resLoader)
    {
        Text.Value = txt;
        Main.Sprite = resLoader.LoadSync<Sprite>(img);
    }
}
