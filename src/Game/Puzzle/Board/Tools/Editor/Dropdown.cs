/*
 * Holds a list of texts and the index of the chosen one: SetOptions starts at the first, and
 * pressing an unfolded row calls Choose, which folds the list again.
 */
using QTK;

/// <summary>A button that shows one of several texts, and unfolds the others to choose from.</summary>
public sealed class Dropdown : Component
{
    public Text Caption;
    public Transform Choices;
    /// <summary>The model for all choices.</summary>
    public Button Choice;

    [NotCopied] public List<string> Options = [];
    [NotCopied] public int Value;

    public void SetOptions(IEnumerable<string> options)
    {
        Options = [.. options];
        Choose(0);
    }

    public void OnClickUnfold()
    {
        // Rows are rebuilt at each press, so they match the present Options.
        Choices.DestroyAllChild();
        Choices.SetSelfActive(!Choices.GameObject.ActiveSelf && Options.Count > 0);
        foreach (var (index, option) in Options.Index())
        {
            var choice = Instantiate(Choice, Choices);
            choice.Show();
            choice.GameObject.GetComponentInChildren<Text>().Value = option;
            choice.Click.Add(() => Choose(index));
        }
    }

    /// <summary>
    /// An index outside the list, as with no options, is kept in Value and shows an empty caption.
    /// </summary>
    public void Choose(int index)
    {
        (Value, Caption.Value) = (index, Options.ElementAtOrDefault(index) ?? "");
        Choices.SetSelfActive(false);
    }
}
