using System.Numerics;
using System.Text;

namespace Engine;

/// <summary>Which characters a field takes. Drawable are those that some font has.</summary>
public enum FieldContent { Anything, WholeNumber, DecimalNumber, LettersAndDigits, Drawable }

/// <summary>A line of text to write. It takes the keys while it is the selected object.</summary>
public class InputField : Selectable, IPrepareDrag, IDrag, IUpdateSelected
{
    const double DoublePress = 0.4;

    [State] string value = "";
    [State] bool isSecret;
    int caret;
    /// <summary>Where the selection began; it reaches to the caret.</summary>
    int anchor;
    bool isWriting;
    double lastPress = double.NegativeInfinity;
    TextCaret mark;
    float labelPlace;

    /// <summary>Shows the text. It lies inside the field and moves along when it is too long for it.</summary>
    public Text Label;
    /// <summary>Shown while there is no text.</summary>
    public Graphic Placeholder;
    /// <summary>The most characters that can be written; 0 for no end.</summary>
    public int CharacterLimit;
    public FieldContent Content;

    /// <summary>Another text, written or set by code.</summary>
    public Signal<string> ValueChanged = new();
    /// <summary>The field is left, by Enter, Escape or a press elsewhere.</summary>
    public Signal<string> EndEdit = new();

    public string Value
    {
        get => value;
        set => Change(value ?? "", int.MaxValue);
    }

    /// <summary>Enter was pressed in it.</summary>
    public Signal Submitted = new();

    /// <summary>Shows dots in place of the text, which can't be copied then.</summary>
    public bool IsSecret
    {
        get => isSecret;
        set
        {
            isSecret = value;
            if (IsCreated)
                Show();
        }
    }

    public bool IsFocused => isWriting;

    public void Focus() => Pointers.Selected = GameObject;

    /// <summary>The next letter takes the place of what is there.</summary>
    public void FocusAll()
    {
        Focus();
        (anchor, caret) = (0, value.Length);
        Show();
    }

    int SelectionStart => Math.Min(caret, anchor);
    int SelectionEnd => Math.Max(caret, anchor);

    protected override void OnEnable()
    {
        base.OnEnable();
        if (Label.Exists())
            (Label.IsMarkedUp, Label.Wraps, labelPlace) = (false, false, Label.RectTransform.AnchoredPosition.X);
        Show();
    }

    protected override void OnDisable()
    {
        Leave();
        base.OnDisable();
    }

    public override void OnPointerDown(PointerEvent e)
    {
        base.OnPointerDown(e);
        if (!isWriting)
            return;
        bool again = Clock.UnscaledTime - lastPress < DoublePress;
        lastPress = Clock.UnscaledTime;
        if (again)
            (anchor, caret) = (0, value.Length);
        else
            anchor = caret = IndexAt(e);
        Show();
    }

    public void OnPrepareDrag(PointerEvent e) => e.UseDragThreshold = false;

    public void OnDrag(PointerEvent e)
    {
        if (!isWriting)
            return;
        caret = IndexAt(e);
        Show();
    }

    public override void OnSelect()
    {
        base.OnSelect();
        if (isWriting || !IsInteractable())
            return;
        isWriting = true;
        anchor = caret = value.Length;
        Device.Current.IsWriting = true;
        Show();
    }

    public override void OnDeselect()
    {
        base.OnDeselect();
        Leave();
    }

    public void OnUpdateSelected()
    {
        for (int i = 0; i < Input.Typing.Count && isWriting; i++)
        {
            var typed = Input.Typing[i];
            if (typed.Text is not null)
                Write(typed.Text);
            else
                Take(typed.Key, typed.Control, typed.Shift);
        }
    }

    void Leave()
    {
        if (!isWriting)
            return;
        isWriting = false;
        Device.Current.IsWriting = false;
        Show();
        EndEdit.Invoke(value);
    }

    void Take(Key key, bool control, bool shift)
    {
        switch (key)
        {
            case Key.Left: Move(caret != anchor && !shift ? SelectionStart : Step(-1, control), shift); break;
            case Key.Right: Move(caret != anchor && !shift ? SelectionEnd : Step(1, control), shift); break;
            case Key.Home or Key.Up: Move(0, shift); break;
            case Key.End or Key.Down: Move(value.Length, shift); break;
            case Key.Backspace: Erase(-1, control); break;
            case Key.Delete: Erase(1, control); break;
            case Key.A when control: (anchor, caret) = (0, value.Length); Show(); break;
            case Key.C when control: Copy(); break;
            case Key.X when control && Copy(): Replace(""); break;
            case Key.V when control: Write(Device.Current.Clipboard ?? ""); break;
            // An empty field has nothing to hand in: the player writes on.
            case Key.Enter when !string.IsNullOrWhiteSpace(value):
                Pointers.Selected = null;
                Submitted.Invoke();
                break;
            case Key.Escape:
                // The back key leaves the field first, and only then the screen.
                Input.Swallow(Key.Escape);
                Pointers.Selected = null;
                break;
        }
    }

    /// <summary>The caret's next place: a character further, or a word.</summary>
    int Step(int by, bool word)
    {
        int to = caret;
        do
            to = Math.Clamp(to + by, 0, value.Length);
        while (to > 0 && to < value.Length && (char.IsLowSurrogate(value[to]) || word && !(value[to] != ' ' && value[to - 1] == ' ')));
        return to;
    }

    void Move(int to, bool selects)
    {
        caret = to;
        if (!selects)
            anchor = to;
        Show();
    }

    void Erase(int by, bool word)
    {
        if (caret == anchor)
            caret = Step(by, word);
        if (caret != anchor)
            Replace("");
    }

    bool Copy()
    {
        if (caret == anchor || isSecret)
            return false;
        Device.Current.Clipboard = value[SelectionStart..SelectionEnd];
        return true;
    }

    void Write(string text)
    {
        var fit = new StringBuilder();
        int room = CharacterLimit > 0 ? CharacterLimit - value.Length + SelectionEnd - SelectionStart : int.MaxValue;
        foreach (char c in text)
            if (fit.Length < room && Takes(c, SelectionStart + fit.Length))
                fit.Append(c);
        if (fit.Length > 0 && char.IsHighSurrogate(fit[^1]))
            fit.Length--;
        if (fit.Length > 0)
            Replace(fit.ToString());
    }

    bool Takes(char c, int at) => !char.IsControl(c) && Content switch
    {
        FieldContent.WholeNumber => char.IsAsciiDigit(c) || c == '-' && at == 0,
        FieldContent.DecimalNumber => char.IsAsciiDigit(c) || c == '-' && at == 0 || c == '.' && !value.Contains('.'),
        FieldContent.LettersAndDigits => char.IsLetterOrDigit(c),
        FieldContent.Drawable => !char.IsSurrogate(c) && Label.CanShow(c),
        _ => true,
    };

    void Replace(string selection)
    {
        int from = SelectionStart;
        Change(value[..from] + selection + value[SelectionEnd..], from + selection.Length);
    }

    void Change(string to, int caretAt)
    {
        bool isNew = to != value;
        value = to;
        anchor = caret = Math.Min(caretAt, to.Length);
        Show();
        if (isNew && IsCreated)
            ValueChanged.Invoke(to);
    }

    int IndexAt(PointerEvent e)
    {
        if (!Label.Exists() || !e.In(Label.RectTransform, out var at))
            return value.Length;
        int index = 0;
        while (index < value.Length && Label.CharacterRect(index).Center.X < at.X)
            index++;
        return index < value.Length && char.IsLowSurrogate(value[index]) ? index + 1 : index;
    }

    void Show()
    {
        if (!Label.Exists())
            return;
        Label.Value = isSecret ? new('•', value.Length) : value;
        if (Placeholder.Exists())
            Placeholder.Enabled = value.Length == 0;
        if (isWriting && !mark.Exists())
            mark = Label.GameObject.GetOrAdd<TextCaret>();
        if (mark.Exists())
            mark.Show(isWriting, caret, anchor);
        KeepInView();
    }

    /// <summary>Moves a long text so that the caret stays inside the field.</summary>
    void KeepInView()
    {
        var rect = Label.RectTransform;
        float now = rect.AnchoredPosition.X - labelPlace;
        float to = 0;
        if (isWriting && Label.PreferredWidth > rect.Width)
        {
            float at = TextCaret.PlaceOf(Label, caret) - rect.Rect.XMin;
            to = Math.Clamp(now, -at, rect.Width - at);
        }
        if (to != now)
            rect.AnchoredPosition = new(labelPlace + to, rect.AnchoredPosition.Y);
    }
}
