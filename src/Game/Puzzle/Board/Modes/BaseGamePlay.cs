/// <summary>A rule that needs code of its own while its board is played. It mostly listens; the board asks it a few questions.</summary>
public abstract class BaseGamePlay
{
    protected readonly GamePlayCsvData m_gamePlayConfig;
    protected readonly GameCsvData m_stageConfig;

    protected BaseGamePlay(GamePlayCsvData gamePlayConfig, GameCsvData stageConfig)
    {
        (m_gamePlayConfig, m_stageConfig) = (gamePlayConfig, stageConfig);
        AddListeners();
    }

    /// <summary>Whether the combo's coins may lie down on a word.</summary>
    public virtual bool CanOpenBox(string word) => true;

    /// <returns>Whether the rule has decided how strongly the letter is drawn.</returns>
    public virtual bool ResetWordAlpha(GeneralLetter letter) => false;

    public virtual void InitLetters(List<GeneralLetter> letters) { }
    public virtual void AddListeners() { }
    public virtual void RemoveListeners() { }
    public virtual void CleanUp() => RemoveListeners();
}
