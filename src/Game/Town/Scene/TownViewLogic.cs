using QTK;

/// <summary>The town behind the main screen: for now a picture of the restaurant.</summary>
[PrefabPath("TownView")]
public class TownViewLogic : BaseViewLogic
{
    public override void OnEnter()
    {
        GetComponent<Canvas>().Camera = GameObject.FindComponent<InterfaceRoot>().gameCamera;
        AddEventListener(UserEventType.ENTER_TOWN, Enter);
    }

    /// <summary>Shows or hides all of the world.</summary>
    public void SetTownViewVisible(bool isVisible) => ViewManager.Instance.gameLayer.SetSelfActive(isVisible);

    void Enter(int tag, object data) => SetTownViewVisible(true);
}
