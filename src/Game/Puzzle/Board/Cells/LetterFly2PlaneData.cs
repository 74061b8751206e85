/// <summary>A found word whose letters are to fly from the wheel.</summary>
public sealed class LetterFly2PlaneData
{
    public string Word;
    /// <summary>Where each letter lands, in the world. Empty for a bonus word: its letters fly to the bonus chest.</summary>
    public readonly List<Vector3> LetterPosList = [];
    /// <summary>To be called with a letter's index when it has landed.</summary>
    public Action<int> EveryLetterFlyOver;
}
