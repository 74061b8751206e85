using System.Collections;
using QTK;
using Level = CustomEvent.EventTypeVal;

/// <summary>Beams, rockets and trails of the props.</summary>
public sealed class PropEffects : ScreenPart
{
    const float RocketSeconds = 1;

    /// <summary>The last way that a rocket took.</summary>
    readonly Vector3[] myPath = new Vector3[7];

    PropControls Props => field ??= GetComponent<PropControls>();

    public override void Begin()
    {
        Hear(Level.ShowLaserFx, ShowLaserFx);
        Hear(Level.FlyRocketToLetter, FlyRocketToLetter);
        Hear(Level.FlyLightToLetter, FlyLightToLetter);
    }

    void ShowLaserFx(int tag, object data)
    {
        if (data is IEnumerable<RectTransform> cells)
            StartRoutine(ShowLaser([.. cells]));
    }

    /// <summary>A beam from the lightning to each letter that it has found. A letter shows with its beam; without one it shows all the same.</summary>
    IEnumerator ShowLaser(List<RectTransform> posList)
    {
        for (int i = 0; i < posList.Count; i++)
        {
            if (i > 0)
                yield return Wait.Seconds(i * 0.03f);
            if (PlayOn("Laser_1", Props.Shandian.Transform, 0.6f) is { } beam)
                Aim(beam.RectTransform, posList[i]);
            posList[i].GetComponent<GeneralLetter>()?.PlayLaserBtnFx(i);
        }
    }

    void Aim(RectTransform beam, RectTransform cell)
    {
        beam.AnchoredPosition = Vector2.Zero;
        beam.LocalEulerAngles = new(0, 0, -GetAngle(cell, beam));
        if (beam.GetComponent<SwitchImageTools>() is { } pictures)
            pictures.lastHide = true;
        var way = Props.Shandian.Transform.ToLocal(cell.Position);
        float distance = new Vector2(way.X, way.Y).Length();
        beam.SetSize(new(101, distance - 55 - distance / 100 * 5));
    }

    /// <summary>Degrees from the way between them to straight down, to the left.</summary>
    static float GetAngle(Transform pa, Transform pb)
    {
        var way = pb.Position - pa.Position;
        return MathF.Atan2(-way.X, -way.Y) * 180 / MathF.PI;
    }

    /// <summary>A rocket flies to the cell that was picked.</summary>
    void FlyRocketToLetter(int tag, object data)
    {
        var to = (Vector3)data;
        Props.Shouzhi.Flash(0.55f);
        var start = Props.Shouzhi.BtnIcon.Transform.Position;
        if (PlayAt("effect_daoju_huojian_1", start, RocketSeconds) is not { } rocket)
        {
            Dispatch(Level.OnChallengeScoreFly);
            return;
        }
        var t = rocket.Transform;
        float aside = MathF.Abs(start.X - to.X);
        if (aside >= 1)
            LayPath(start, to, aside, MathF.Abs(start.Y - to.Y));
        var flight = aside < 1 ? t.MoveTo(to, RocketSeconds) : t.MoveAlong(myPath[1..], RocketSeconds, PathKind.Smooth);
        flight.SetEase(Ease.InSine).OnStep(() => start = Steer(t, start)).OnComplete(() => Dispatch(Level.OnChallengeScoreFly));
        t.LocalScale = new(0.3f);
        new Sequence().Append(t.ScaleTo(1.5f, 0.2)).Append(t.ScaleTo(1.2f, 0.6)).AppendCallback(static () => PlaySound("sound_button_rocket_3"))
            .Append(t.ScaleTo(0.5f, 0.2));
    }

    /// <summary>The rocket turns its nose, which is drawn to the upper right, to where it flies.</summary>
    /// <returns>Where it is now.</returns>
    static Vector3 Steer(Transform rocket, Vector3 last)
    {
        var way = rocket.Position - last;
        float turn = MathF.Atan2(way.Y, way.X) * 180 / MathF.PI - 45;
        if (way.LengthSquared() > 0)
            rocket.LocalRotation = Quaternion.Slerp(rocket.LocalRotation, Quaternion.CreateFromAxisAngle(Vector3.UnitZ, turn * MathF.PI / 180), 0.2f);
        return rocket.Position;
    }

    /// <summary>A bow that comes to the cell from the right.</summary>
    void LayPath(Vector3 from, Vector3 to, float aside, float height)
    {
        var (middle, right) = ((from + to) / 2, Vector3.UnitX * aside);
        var near = (middle + to) / 2;
        myPath[0] = from;
        myPath[1] = from + Vector3.UnitY * height * 0.2f;
        myPath[2] = middle + right * 0.4f;
        myPath[3] = near + right * 0.5f;
        myPath[4] = (near + to) / 2 + right * 0.4f;
        myPath[5] = to + right * 0.2f;
        myPath[6] = to;
    }

    void FlyLightToLetter(int tag, object data)
    {
        var cell = (GeneralLetter)data;
        FlyTrail(Props.Tishi.BtnIcon.Transform.Position, cell.Transform.Position, cell.PlayHintFx);
    }
}
