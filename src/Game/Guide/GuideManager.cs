/// <summary>Shows new players the way.</summary>
public sealed class GuideManager : QTK.MonoSingleton<GuideManager>
{
    /// <summary>A guide is under way and waits for views to appear.</summary>
    public bool mIsOpenGuide;
    /// <summary>Where the views of guides lie. Nothing before there is a guide.</summary>
    [Optional] public GameObject mGuideLayer;
    /// <summary>The open level.</summary>
    [Optional] public GameViewLogic mGameViewLogic;

    /// <summary>Reads which guides the player still has before them. There are none yet.</summary>
    public void Init() { }

    /// <summary>Whether a swiped word may count: a guide can wait for a certain one.</summary>
    public bool CrossWordValid(string word) => true;
}
