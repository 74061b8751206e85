/*
 * Shows one language as a flag with its name and passes taps on to the owning view. Init fills the
 * entry from its data. After a tap the view calls TapLanguageUpdate on its entries, so marking one
 * unmarks the rest.
 */
using QTK;

/// <summary>A flag and its language's own name.</summary>
[PrefabPath("ChooseLanguageItem")]
public sealed class ChooseLanguageItemLogic : BaseViewLogic
{
    static readonly Color plain = Color.Parse("#A25B41"), rim = Color.Parse("#782D1D");

    /// <summary>Lights up behind the marked one.</summary>
    public GameObject iconBg;
    public Image icon, tick;
    public Text lbLan;

    ChooseLanguageItemData item = new();

    public static string FlagOf(string language) => "ui_txt_lang_country_icon_" + language;

    public static string NameOf(string language) => language switch
    {
        "en" => "English(UK)",
        "us" => "English(US)",
        "fr" => "Français",
        "de" => "Deutsch",
        "ja" => "日本語",
        _ => "无该语言",
    };

    public void Init(ChooseLanguageItemData data)
    {
        // Null data leaves an entry with an empty language, whose taps go nowhere.
        item = data ?? new();
        icon.Sprite = item.resLoader?.LoadSync<Sprite>(FlagOf(item.language));
        lbLan.Value = NameOf(item.language);
    }

    public void OnClickLanItem() => item.parentViewLogic?.TapLanguageItem(item.language);

    public void TapLanguageUpdate(string tapLan)
    {
        bool isMarked = tapLan == item.language;
        iconBg.SetActive(isMarked);
        tick.GameObject.SetActive(isMarked);
        lbLan.Color = isMarked ? Color.White : plain;
        // The rim is about half opaque (128 of 255) when marked and has alpha 0 otherwise.
        lbLan.RimColor = rim.WithAlpha(isMarked ? 128 / 255f : 0);
    }
}
