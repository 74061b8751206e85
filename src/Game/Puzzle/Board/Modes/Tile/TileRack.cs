using QTK;

/// <summary>A wooden rack on which letters wait between two boards.</summary>
public sealed class TileRack : Component
{
    /// <summary>A cell of this size fills a slot.</summary>
    public const float TileScale = 0.64f;

    public List<Transform> Slots = [];

    /// <summary>Shows the rack for a while, with a slot for each letter.</summary>
    /// <returns>How many have found room.</returns>
    public int Open(int letters, float seconds)
    {
        if (letters == 0)
            return 0;
        for (int i = 0; i < Slots.Count; i++)
            Slots[i].SetSelfActive(i < letters);
        GameObject.SetActive(true);
        Layout.RebuildNow(RectTransform);
        var group = GameObject.GetOrAdd<CanvasGroup>();
        group.Alpha = 0;
        new Sequence().Append(group.FadeTo(1, 0.2)).AppendInterval(seconds - 0.2).Append(group.FadeTo(0, 0.2)).AppendCallback(() => this.Hide());
        return Math.Min(letters, Slots.Count);
    }
}
