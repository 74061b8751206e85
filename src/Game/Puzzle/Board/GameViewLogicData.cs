/// <summary>What the board, the play screen and the results share about the level that is played.</summary>
public sealed class GameViewLogicData
{
    public static readonly GameViewLogicData m_Instance = new();

    /// <summary>Whoever starts a level sets it first.</summary>
    public GameCSVType m_gameCsvType = GameCSVType.MainLine;

    static GameViewLogicData() => Frame.Resetting += static () => m_Instance.m_gameCsvType = GameCSVType.MainLine;
}
