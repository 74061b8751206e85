/// <summary>An option in the console, with the control that fits its value.</summary>
public sealed class DebugOptionRow : Component
{
    /// <summary>A value longer than this gets a line of its own.</summary>
    const int ShortValue = 20;

    public Text Title, English;
    public Toggle Switch;
    public InputField Field;
    public QTK.AniButton Button;
    public Text ButtonText;
    public Text Value, LongValue;

    DeveloperOption option;
    string shown;
    /// <summary>Remembered, because the game may not take every choice as it is.</summary>
    string chosen;

    public void Show(DeveloperOption shownOption)
    {
        option = shownOption;
        Name = option.Name;
        Title.Value = option.Mark.Label.Length > 0 ? option.Mark.Label : option.Name;
        English.Value = option.Mark.English;
        var type = option.Type;
        Component control = type is null ? Button : !option.CanWrite ? Value : type == typeof(bool) ? Switch : type.IsEnum ? Button : Field;
        control.SetSelfActive(true);
        Refresh();
    }

    public void Refresh()
    {
        if (option.Type is null || Field.IsFocused)
            return;
        shown = option.Read();
        Field.Value = ButtonText.Value = shown;
        Switch.Value = shown == bool.TrueString;
        bool isLong = !option.CanWrite && shown.Length > ShortValue;
        (Value.Value, LongValue.Value) = isLong ? ("", shown) : (shown, "");
        RectTransform.SetSize(1, Title.Transform.Parent.RectTransform.Height + (isLong ? LongValue.Measure(shown, LongValue.RectTransform.Width).Y + 12 : 0));
    }

    public void OnSwitch(bool isOn)
    {
        if (option?.Type == typeof(bool))
            OnEdit(isOn.ToString());
    }

    public void OnEdit(string text)
    {
        if (text == shown)
            return;
        option.Write(text);
        shown = text;
    }

    /// <summary>A choice goes on to its next value.</summary>
    public void OnClick()
    {
        if (option.Type is null)
        {
            option.Press();
            return;
        }
        string[] names = Enum.GetNames(option.Type);
        chosen = names[(Array.IndexOf(names, chosen ?? shown) + 1) % names.Length];
        option.Write(chosen);
        Refresh();
    }
}
