/*
 * Slides the panel in from above and, on a tap or the back button, takes it away again in one of
 * two ways. OnEnter fills the labels and starts the entrance; OnClickClose shows the room and
 * plays the exit, at whose end the view closes and OnExit tells that the event is running.
 * playingAni joins the two: it blocks closing during the fall and again once the exit has begun.
 */
using QTK;

/// <summary>Announces an event that has just begun. A tap sends its emblem to the main screen's icon.</summary>
[PrefabPath("SceneEventStartView")]
public sealed class SceneEventStartViewLogic : BaseViewLogic, IBaseViewCounter
{
    const float Above = 768, Dip = -22;

    public CanvasGroup GrayBg, ContentNode;
    public Image flyIcon;
    public Text lbName, lbStartDurtion;

    HudCover cover;
    bool playingAni = true;

    static SceneEventModel Model => Player.sceneEventModel;

    public override void OnEnter()
    {
        cover = this.CoverHud();
        // The event must not end while the player still reads that it has begun.
        AddEventListener(UserEventType.UPDATE_TIMER, static (_, _) => Model.MaxSecond = 1);
        lbStartDurtion.Value = SceneEventViewLogic.Compact(Model.userSceneEventVO.EventTime_Duration - Model.userSceneEventVO.BuffTime);
        if (Model.RunningRow is { } row)
            (lbName.Value, flyIcon.Sprite) = (LocalizedLang.GetUIValueByKey(row.eventsName), Load<Sprite>(SceneEventItemLogic.EmblemOf(row.id)));
        AudioManager.Instance.PlayEffect("sound_main_caipuchuxian");
        (ContentNode.Transform.LocalPosition, ContentNode.Alpha) = (new(0, Above, 0), 0);
        // The fall from 768 to -22 takes 0.5 s and only then may a tap close the view; the last
        // 0.16 s, back up to 0, can be cut short.
        new Sequence().Append(Slide(Dip, 0.5)).Join(ContentNode.FadeTo(1, 0.4)).AppendCallback(() => playingAni = false).Append(Slide(0, 0.16)).SetTarget(this);
    }

    public override void OnExit() => SceneEventModel.Tell(SceneEventModel.Running);

    public override bool OnBackPressed()
    {
        OnClickClose();
        return true;
    }

    public void OnClickClose()
    {
        if (playingAni)
            return;
        playingAni = true;
        // Ends a settling slide that may still run, as it would pull ContentNode against the exit.
        this.KillTweens();
        SceneEventManager.Instance.ShowRoom();
        var leaving = new Sequence();
        // Without the icon the panel dips and rises, 0.16 + 0.5 s, and the fade that starts at
        // 0.26 for 0.4 s ends at the same 0.66.
        if (GameObject.Find("BigEventIconUIView_Parent") is { } place)
        {
            cover.GiveBackMain();
            flyIcon.Transform.SetParent(Transform);
            leaving.Append(flyIcon.Transform.MoveTo(place.Transform.Position, 0.6)).Join(flyIcon.Transform.ScaleTo(0.5f, 0.6))
                .Join(ContentNode.FadeTo(0, 0.2)).Join(GrayBg.FadeTo(0, 0.2));
        }
        else
            leaving.Append(Slide(Dip, 0.16)).Append(Slide(Above, 0.5)).Insert(0.26, ContentNode.FadeTo(0, 0.4));
        leaving.SetTarget(this).OnComplete(() => CloseView(false));
    }

    public void CloseCountCallBack() { }

    Tween Slide(float y, double seconds) => ContentNode.Transform.LocalMoveTo(new Vector3(0, y, 0), seconds);
}
