using QTK;

/// <summary>The main screen before the town. It only leads into the next level so far.</summary>
[PrefabPath("MainUIView")]
public class MainUIViewLogic : BaseViewLogic
{
    public Text PlayBtnText;

    /// <summary>It is made while the game loads, and waits out of sight until the player comes home.</summary>
    public override void OnEnter() => AddEventListener(UserEventType.ENTER_TOWN, Enter);

    public void DoPlayGame() => UILOGO2Logic.Show(resLoader, Leave);

    void Enter(int tag, object data)
    {
        SetViewVisible(true);
        MainPopManager.Instance.currentSceneType = CurrentSceneType.MAIN;
        PlayBtnText.Value = $"Level {ObjectManager.GetInstance().gameDataModel.GetStageId(GameCSVType.MainLine)}";
    }

    void Leave()
    {
        SetViewVisible(false);
        ViewManager.Instance.gameLayer.SetSelfActive(false);
        ObjectManager.GetInstance().gameDataModel.DoPlayStageLogic();
    }
}
