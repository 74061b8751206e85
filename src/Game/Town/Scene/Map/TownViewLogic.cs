using QTK;

/// <summary>The town behind the main screen: for now the restaurant's front, with whoever is at home.</summary>
[PrefabPath("TownView")]
public class TownViewLogic : BaseViewLogic
{
    MainMusicController musicController;
    /// <summary>How often the town has come into sight. The first time it is only made, while the game loads.</summary>
    int m_enter_num;
    bool _isMusicOn;

    public override void OnEnter()
    {
        GetComponent<Canvas>().Camera = GameObject.FindComponent<InterfaceRoot>().gameCamera;
        AddEventListener(UserEventType.ENTER_TOWN, Enter);
    }

    public override void OnExit()
    {
        base.OnExit();
        musicController.OnExit();
    }

    protected override void OnEnable()
    {
        musicController ??= new();
        if (m_enter_num++ == 0)
            return;
        musicController.PlayMusic();
        _isMusicOn = true;
    }

    protected override void OnDisable()
    {
        if (_isMusicOn)
            musicController.StopMusic();
        _isMusicOn = false;
    }

    /// <summary>Shows or hides all of the world.</summary>
    public void SetTownViewVisible(bool isVisible) => ViewManager.Instance.gameLayer.SetSelfActive(isVisible);

    void Enter(int tag, object data) => SetTownViewVisible(true);
}
