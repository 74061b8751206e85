namespace Engine;

/// <summary>Holds toggles together of which one is on.</summary>
public sealed class ToggleGroup : Component
{
    internal readonly List<Toggle> Members = [];

    /// <summary>Whether the one that is on can be switched off.</summary>
    public bool AllowsNone;

    public Toggle On => Members.Find(static t => t.Value);

    internal bool IsAnyOtherOn(Toggle than)
    {
        foreach (var member in Members)
            if (member != than && member.Value)
                return true;
        return false;
    }

    internal void SwitchOffOthers(Toggle than)
    {
        for (int i = Members.Count - 1; i >= 0; i--)
            if (i < Members.Count && Members[i] != than)
                Members[i].Value = false;
    }
}
