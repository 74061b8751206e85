/// <summary>Where a story character strolls between stories, and what it does there.</summary>
public sealed class CharacterActionVo
{
    public int ChaID;
    public List<int> ClickAction = [];
    public List<int> WelcomeAction = [];
    public List<CharacterPoint> Points = [];
    public float moveSpeed = 0.02f;
}
