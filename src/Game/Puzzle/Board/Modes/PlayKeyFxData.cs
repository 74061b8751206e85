/// <summary>A word with keys was found: they open the locks of another word.</summary>
public sealed class PlayKeyFxData
{
    public List<GameObject> lockFxList = [];
    /// <summary>The frame around each lock.</summary>
    public List<GameObject> lockFrameList = [];
    /// <summary>The cells that carry the keys.</summary>
    public List<GeneralLetter> letters = [];
}
