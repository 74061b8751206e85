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

    [StandIn] public int curTaskID = -1;
    [StandIn] public StoryCamera m_storyCamera;

    [StandIn]
    public void Init()
    {
        if (m_townCamera.Exists())
            return;
        m_townCamera = TownCamera.Create();
        mCamera = m_townCamera.m_camera;
        SetMoveRect();
        m_townCamera.SetCameraScale(1.2f);
    }

    [StandIn] public void SetTownView(TownViewLogic town) { }

    [StandIn]
    public void SetMoveRect()
    {
        if (m_townCamera.Exists() && TownMapCtrl.Instance.GetTownMapAreaListByMapID(TownMapCtrl.Instance.GetCurTownMapID()) is [var area, ..])
            m_townCamera.SetMoveRect(area.GetCameraMoveRect(), area.maxCameraScale);
    }

    [StandIn] public void FirstAddCharacter() { }
}
