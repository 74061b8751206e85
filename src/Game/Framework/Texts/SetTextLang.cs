/*
 * Fills the Text on its own object from a key. OnCreate pairs the two once, and SetLang writes the
 * text on enabling and at each EVENT_SET_LOCALIZATION while enabled.
 */
namespace QTK;

/// <summary>Keeps a text in the player's language.</summary>
public sealed class SetTextLang : Component
{
    sealed record TextLangData(string key, Text text);

    public string key = "";

    readonly List<TextLangData> textList = [];

    protected override void OnCreate()
    {
        if (string.IsNullOrWhiteSpace(key))
            return;
        if (GetComponent<Text>() is { } text)
            textList.Add(new(key, text));
        else
            Log.E("多语言找不到Text组件 " + Name + " (no Text on this object)");
    }

    protected override void OnEnable()
    {
        // Needed because the listener is removed while disabled, so a language change in that time
        // would otherwise go unnoticed.
        SetLang(0, null);
        EventManager.Instance.AddEventListener(EventManager.EVENT_SET_LOCALIZATION, SetLang);
    }

    protected override void OnDisable() => EventManager.Instance.RemoveEventListener(EventManager.EVENT_SET_LOCALIZATION, SetLang);

    void SetLang(int tag, object data)
    {
        foreach (var entry in textList)
            Localization.SetLabelText(entry.text, entry.key);
    }
}
