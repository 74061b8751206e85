/*
 * Checks how keys become texts: a key gives an index, the index a text in the chosen language,
 * then in English, and at last the key itself. SetTextLang applies the same lookup to a label.
 */
using QTK;

namespace Tests;

public sealed class LocalizationTests : World
{
    [Fact]
    public void Texts_follow_the_language_and_fall_back_to_english()
    {
        Assert.Equal("hello", "hello".Language());
        UserDefault.Instance.SetLanguage("de");
        Localization.InitLangKey(XXTEA.QTKEncrypt("""{"LangKeys":{"hello":0,"bye":1,"none":2}}"""));
        Localization.AddLang("de", """{"Lang":["Hallo {0}",""]}""");
        Localization.AddLang("en", XXTEA.QTKEncrypt("""{"Lang":["Hello {0}","Bye"]}"""));
        // "bye" is empty in German and falls back to English; index 2 of "none" lies beyond both
        // lists, so the key comes back.
        Assert.Equal(["Hallo Zoë", "Hello Zoë", "Bye", "none"],
            ["hello".Language("de", "Zoë"), "hello".Language("en", "Zoë"), "bye".Language(), "none".Language()]);

        var label = new GameObject("Label");
        // The label stays inactive until key is set, so that SetTextLang finds it when it wakes.
        label.SetActive(false);
        label.AddComponent<Text>();
        label.AddComponent<SetTextLang>().key = "hello";
        label.SetActive(true);
        Assert.Equal("Hallo {0}", label.GetComponent<Text>().Value);
        UserDefault.Instance.SetLanguage("en");
        EventManager.Instance.DispatchEvent(EventManager.EVENT_SET_LOCALIZATION, null);
        Assert.Equal("Hello {0}", label.GetComponent<Text>().Value);
    }
}
