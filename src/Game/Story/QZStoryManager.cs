/// <summary>Stages the stories that are played in the town.</summary>
public sealed class QZStoryManager : QTK.Singleton<QZStoryManager>
{
    QZStoryManager() { }

    /// <summary>Looks at the story that is played.</summary>
    public Camera mCamera;
    /// <summary>Looks at the town between the stories.</summary>
    public TownCamera m_townCamera;
    /// <summary>A story is being played.</summary>
    public bool isStorying;
    public int curStoryId = -1;

    public CharacterViewLogic Character { get; set; }
    public BubbleViewLogic Bubble { get; set; }
}
