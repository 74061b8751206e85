namespace Phone;

/// <summary>A picture, a few words, and one or two answers.</summary>
public sealed class QuestionSheet : Sheet
{
    public Image Picture;
    public Text Title, Message, YesText, NoText;
    public GameObject No;

    /// <summary>The player has said no, not just left.</summary>
    public bool IsRefused { get; private set; }

    public void Refuse()
    {
        IsRefused = true;
        Decline();
    }

    internal void Fill(string topic, string icon)
    {
        Picture.Sprite = Assets.Load<Sprite>(icon);
        (Title.Value, Message.Value, YesText.Value, NoText.Value) = (Part("Title"), Part("Text"), Part("Yes"), Part("No"));
        No.SetActive(NoText.Value.Length > 0);

        string Part(string name) => Handset.Word($"Phone_{topic}_{name}") ?? "";
    }
}
