using QTK;
using Level = CustomEvent.EventTypeVal;

/// <summary>The strip slides from its last board to its first, and sparks show where each borrowed letter will come from.</summary>
public sealed class TileWelcomVideoState(StateMachine machine) : MultipleLevelWelcomVideoState(machine)
{
    const float SlideAfter = 0.3f, SlideSeconds = 0.8f, TrailSeconds = 1.5f;

    public override void SetTargetLevel(int targetIndex)
    {
        for (int i = 0; i < targetIndex; i++)
            View.PlanesTileToNext(0, true, 0);
        MakeCurrent(targetIndex);
        foreach (var board in m_stageData.Record.welcomeFinish ? View.m_planeList : [View.nowPlane])
            SetTileLetterAnim(board, true, true, false);
        Dispatch(Level.ShowLevelText);
    }

    public override void DoLevelAnim(float dt)
    {
        SetTileLetterAnim(View.nowPlane, true, false, true);
        Step(StepSeconds);
        SetTileLetterAnim(View.nowPlane, true, false, false);
        View.PlanesTileToNext(SlideSeconds, true, SlideAfter);
    }

    /// <param name="showPit">Frames the cells that will be given a letter.</param>
    /// <param name="showFillPit">Frames the cells that give one.</param>
    /// <param name="needFly">Sparks fly from the first kind to the second, on the board before.</param>
    public void SetTileLetterAnim(Plane plane, bool showPit, bool showFillPit, bool needFly)
    {
        if (needFly)
        {
            AudioManager.Instance.PlayEffect("sound_level_teshu1_zhuanchang");
            AudioManager.Instance.PlayEffect("sound_level_teshu1_zimuqifei");
        }
        int before = m_gamePlayConfig.LevelList.IndexOf(plane.Stage()) + 1;
        foreach (var route in showPit && before < BoardCount ? TileRoute.OutOf(m_gamePlayConfig.LevelList[before], m_gamePlayConfig, View) : [])
        {
            route.To.ShowTileFx();
            if (needFly)
                SendTrail(route);
        }
        foreach (var route in showFillPit ? TileRoute.OutOf(plane.Stage(), m_gamePlayConfig, View) : [])
        {
            Log.I($"=====fill pit:{route.From.GameObject.Name} stage:{plane.Stage()}");
            if (route.From.TileFx.Exists())
                Log.I("=====fill pit: null");
            route.From.ShowTileFx();
        }
    }

    void SendTrail(TileRoute route)
    {
        var trail = FxEffectManager.Instance.PlayFxAtPosition(
            "Effect_ui_qieyewanfa_tuowei", View.ViewTrans, route.To.Transform.Position, Vector3.One, StepSeconds, FxEffectType.InGame);
        trail?.GetOrAdd<MovingItem>().Move2Target(route.From.GameObject, false, null, TrailSeconds, SlideAfter);
        this.After(SlideAfter + SlideSeconds + 0.2f, route.From.ShowTileFx);
    }
}
