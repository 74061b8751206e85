/*
 * Carries letters from the solved board to the next one by way of two racks, one for words across
 * and one for words down. MoveLetters lifts them, Drop follows once each has rested on its slot,
 * and OnMoveOver fills the target cell. tilesUnderWay joins these timed steps: whichever tile
 * lands last calls OnAnimOver.
 */
using QTK;
using Level = CustomEvent.EventTypeVal;

/// <summary>Letters of the solved board wait on a rack while the strip slides on, and then drop into the next board.</summary>
public sealed class TileTransitVideoState(StateMachine machine) : TransitVideoState(machine)
{
    const float m_TileAnimTime = 1.5f, HopSeconds = 0.3f * m_TileAnimTime, NextTile = 0.1f;

    int tilesUnderWay;

    public override bool CheckFlyingLetters() => false;

    public override void SwitchToNextPlane()
    {
        // Comes before the switch, since it reads nowPlane as the solved board, while Drop and
        // OnMoveOver use it as the next one.
        MoveLetters();
        base.SwitchToNextPlane();
        View.PlanesTileToNext(m_TileAnimTime, false, 0);
        // Without tiles no landing would end the transit, so a timer does.
        if (tilesUnderWay == 0)
            this.After(m_TileAnimTime, OnAnimOver);
    }

    void MoveLetters()
    {
        var routes = TileRoute.OutOf(View.nowPlane.Stage(), m_gamePlayConfig, View);
        tilesUnderWay = 0;
        Load(View.HorizontalTileParent, routes.FindAll(static route => route.IsAcross));
        Load(View.VerticleTileParent, routes.FindAll(static route => !route.IsAcross));
        if (tilesUnderWay > 0)
            AudioManager.Instance.PlayEffect("sound_level_teshu1_zimuqifei");
    }

    void Load(TileRack rack, List<TileRoute> routes)
    {
        // Four letters keep the rack open for 0.45 + 1.5 + 0.8 = 2.75 seconds.
        int count = rack.Open(routes.Count, HopSeconds + m_TileAnimTime + 2 * NextTile * routes.Count);
        // Letters beyond the rack's slots are neither lifted nor counted.
        tilesUnderWay += count;
        for (int i = 0; i < count; i++)
            Lift(routes[i], rack.Slots[i].Position, i * NextTile);
    }

    void Lift(TileRoute route, Vector3 slot, float wait)
    {
        var tile = route.From;
        route.To.WaitForTile = true;
        // A board that was won by collecting may not have found the letter.
        tile.SetLetter(false, false, false);
        tile.SetHalfAlpha(false);
        tile.Transform.KillTweens();
        tile.Transform.SetParent(View.ViewTrans);
        tile.Transform.ScaleTo(TileRack.TileScale, HopSeconds).SetDelay(wait);
        // The same wait staggers both lift and drop: the third tile holds back 0.2 seconds each
        // time.
        tile.GameObject.GetOrAdd<MovingItem>().Move2Target(slot, false, _ => this.After(m_TileAnimTime, () => Drop(route, wait)), HopSeconds, wait);
        tile.SetTileFx(null);
    }

    void Drop(TileRoute route, float wait)
    {
        route.From.Transform.ScaleTo(View.nowPlane.Transform.LocalScale, HopSeconds).SetDelay(wait);
        // The target's position is read only now, when the slide of 1.5 seconds is over.
        route.From.GetComponent<MovingItem>().Move2Target(route.To.Transform.Position, false, _ => OnMoveOver(route), HopSeconds, wait);
    }

    void OnMoveOver(TileRoute route)
    {
        AudioManager.Instance.PlayEffect("sound_level_teshu1_inlay");
        route.From.Hide();
        route.To.WaitForTile = false;
        route.To.SetTileFx("Effect_ui_qieyewanfa_liangbian2");
        View.nowPlane.FillLetter([route.To], false, false, false);
        route.To.PlayFillFx();
        if (--tilesUnderWay == 0)
            OnAnimOver();
    }

    void OnAnimOver()
    {
        NoteFinishTime();
        Dispatch(Level.ShowUISlider);
        Dispatch(Level.UpdateUICollectItem);
    }
}
