using QTK;

/// <summary>Shows new players the way.</summary>
[StandIn]
public sealed class GuideManager : MonoSingleton<GuideManager>
{
    /// <summary>A guide is under way and waits for views to appear.</summary>
    public bool mIsOpenGuide;
    /// <summary>Where the views of guides lie. Nothing before there is a guide.</summary>
    [Optional] public GameObject mGuideLayer;
    /// <summary>The open level.</summary>
    [Optional] public GameViewLogic mGameViewLogic;
    /// <summary>The play screen while it is open.</summary>
    [Optional] public GameUIViewLogic mGameUIViewLogic;
    /// <summary>The guide that is running; 0 while there is none.</summary>
    public int GuideID;
    public readonly GuideModel mGuideModel = new();

    /// <summary>Reads which guides the player still has before them. There are none yet.</summary>
    public void Init() { }

    /// <summary>Whether a swiped word may count: a guide can wait for a certain one.</summary>
    public bool CrossWordValid(string word) => true;

    /// <summary>Whether the main line has come to the level from which on a prop can be used.</summary>
    public bool GetOpenState(string key)
    {
        foreach (string entry in StaticDataManager.instance.getConfigConstant("LevelFunOpenCondition", "2001,8|2002,4|2003,6").Split('|'))
            if (entry.Split(',') is [var prop, var level] && prop == key)
                return ObjectManager.GetInstance().gameDataModel.gameDataVO.level_id >= level.ToInt();
        return true;
    }

    public bool IsPlayGuide() => GuideID > 0;

    [StandIn] public void FinishAllGuide() { }

    /// <summary>The slot whose countdown a guide keeps from being tapped; 0 for none.</summary>
    [StandIn] public int DisableSlotId;
    [StandIn, Optional] public Camera GuideCamera;

    [StandIn] public void CheckOpenGuideByInfo(GuideStartType openType, int subType) { }

    /// <summary>While a guide shows its touch mask, only the slots that InterceptViewLogic.SlotIsTouch names can be pressed.</summary>
    [StandIn] public bool AllowsSlot(GameObject anchor) => true;

    [StandIn] public bool HasOpenGuide() => false;
    [StandIn] public bool IsOpenCosplay() => false;
    [StandIn] public bool IsFinishCosplayAnim() => false;
    [StandIn] public void SetFinishCosplayAnim(bool isFinish) { }
    [StandIn] public void FinishAllCmd() { }
    [StandIn] public void CloseGuide() { }
    [StandIn] public void InitView() { }
    [StandIn] public void SetCosplayOpenState(bool open) { }

    [StandIn] public bool QuickBuideFree;
    [StandIn] public void FinishCmd() { }
}
