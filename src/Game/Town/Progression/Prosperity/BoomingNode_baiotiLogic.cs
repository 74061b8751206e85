/*
 * Opens prosperity at level 1 with its first credit and shows this with a copy of the top bar's
 * button. OnEnter changes the data, then Unlock clones the button and plays its unlocking clip
 * while touches are held. A click or the back key sends the copy to the real button's place and
 * closes the view. OnExit then announces the new points and calls the guide.
 */
using QTK;

/// <summary>Opens prosperity: its button springs out of its lock, and takes its place on the top bar.</summary>
[PrefabPath("BoomingNode_baioti")]
public sealed class BoomingNode_baiotiLogic : ProsperityCheer, IBaseViewCounter
{
    const int OpeningSource = 3, ProsperityGuide = 12;
    const double FlightSeconds = 0.666;

    public Animation TitleAnim;

    TopUIViewLogic topBar;
    /// <summary>A large copy of the top bar's button.</summary>
    Transform iconNode;

    public override void OnEnter()
    {
        var prosperity = ProsperityLevelManager.Instance;
        // It may have been asked for twice.
        if (prosperity.GetCurProsperityLevel() == 0)
        {
            // Level 1 makes the check above fail on a second visit, so the opening credit is given
            // once. The special rewards are left null and so stay unchanged.
            prosperity.ChangeProsperityPBData(new() { userProsperityLevel = 1 });
            prosperity.ChangeProsperityNums(ProsperityLevelManager.OpeningCredit, false, OpeningSource);
        }
        topBar = ViewManager.viewLogicList.OfType<TopUIViewLogic>().FirstOrDefault();
        if (topBar.Exists())
            Unlock();
        this.CoverHud(TopUIInfoType.BOOMING).WithoutPlus();
        // The top bar's own button stays away until its copy has landed.
        this.After(0, () => DispatchEvent(UserEventType.TOP_UI_SHOW_CHANGE, new TopUIChangeShow[] { new() { uiType = TopUIInfoType.BOOMING } }));
    }

    public override bool OnBackPressed()
    {
        // The back key takes the same path as the button, so the flight is not skipped.
        OnClickUnLock();
        return true;
    }

    public void OnClickUnLock()
    {
        // Without a top bar no copy was made, and there is nothing to fly or nowhere to land, so
        // the view just closes.
        if (!iconNode.Exists() || !topBar.Exists())
        {
            CloseView(false);
            return;
        }
        this.PlayClip(TitleAnim, "leave");
        this.PlayClip(iconNode.GetComponent<Animation>(), "BoomingNode_jiesuo_over_ani");
        // The copy hangs under UnLockNode, so moving and scaling that node carries it along.
        // Touches stay held 0.2 seconds longer than the flight.
        UnLockNode.MoveTo(topBar.BoomingNodePos.Transform.Position, FlightSeconds).SetEase(Ease.InOutCubic);
        UnLockNode.ScaleTo(1, FlightSeconds).SetEase(Ease.InOutCubic);
        this.HoldTouchesFor(FlightSeconds + 0.2, () => CloseView(false));
    }

    public override void OnExit()
    {
        DispatchEvent(UserEventType.ITEM_UPDATE, (int)EItemID.ProsperousNums);
        DispatchEvent(UserEventType.GUIDE_OPEN_NEW_FUNCTION, ProsperityGuide);
    }

    /// <summary>The guide comes next, not another pop-up.</summary>
    public void CloseCountCallBack() { }

    void Unlock()
    {
        iconNode = CloneGamemObject(topBar.BoomingNode.GameObject, UnLockNode, default).Transform;
        iconNode.SetSelfActive(true);
        // The copy is only a picture: without its button and raycast target it does not catch
        // clicks itself.
        Destroy(iconNode.GetComponent<AniButton>());
        iconNode.GetComponent<Graphic>().RaycastTarget = false;
        var level = iconNode.Find("BoomingLvNode");
        level.SetSelfActive(false);
        iconNode.Find("BoomingMask").SetSelfActive(true);
        iconNode.Find("BoomingLockIcon").SetSelfActive(true);
        AudioManager.Instance.PlayEffect("sound_main_fanrongdu_jiesuo");
        // Touches stay held until the clip's callback calls release, so a click cannot start the
        // flight halfway through the unlocking.
        var release = this.HoldTouches();
        this.PlayClip(iconNode.GetComponent<Animation>(), "BoomingNode_jiesuo_begine_ani", () =>
        {
            level.SetSelfActive(true);
            release();
        });
    }
}
