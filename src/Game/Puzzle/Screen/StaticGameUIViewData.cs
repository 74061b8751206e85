/// <summary>What boards and states need to know of the play screen.</summary>
public sealed class StaticGameUIViewData
{
    /// <summary>Where the letters of a solved board fly to, in the world.</summary>
    public Vector3 LetterFlyPosition;

    static StaticGameUIViewData() => Frame.Resetting += Instance.CleanUp;

    StaticGameUIViewData() { }

    public static StaticGameUIViewData Instance { get; } = new();

    public void CleanUp() => LetterFlyPosition = default;
}
