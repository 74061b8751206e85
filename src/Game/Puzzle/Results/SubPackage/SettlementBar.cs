using QTK;

/// <summary>A bar of the small package's results: what the level has brought flies into it, and a full one shakes its prize.</summary>
public sealed class SettlementBar : Component
{
    public CanvasGroup Fade;
    public SliderAnimation Slider;
    public Text Progress;
    /// <summary>Where things land, where they come from, and the prize at the bar's end.</summary>
    public Transform Icon, Source;
    public Image Prize;
    public GameObject Complete, Bubble, ShowEffect, ArriveEffect;
    /// <summary>What flies; it takes the ways in turn.</summary>
    public GameObject Flyer;
    public List<Transform> Way;
    /// <summary>Seconds until the first thing shows, and until it flies.</summary>
    public float Wait = 0.5f, Hover = 1.067f;

    /// <param name="held">With what the level has brought, and before the prize has taken its share.</param>
    /// <param name="isFull">Called when a full bar has been shown to be so.</param>
    public void Show(int held, int earned, int needed, Func<Transform, Transform, int, Vector3[]> pathOf, Action isFull)
    {
        int before = Math.Max(0, held - earned);
        Progress.Value = $"{before}/{needed}";
        Slider.SetSliderValue((float)before / needed);
        GameObject.SetActive(true);
        float y = Transform.LocalPosition.Y;
        (Transform.LocalPosition, Fade.Alpha) = (Transform.LocalPosition with { Y = y - 49.4f }, 0);
        new Sequence().Append(Rise(y + 9.5f, 0.567)).Join(Fade.FadeTo(1, 0.333)).Append(Rise(y - 3.8f, 0.367)).Append(Rise(y, 0.4)).SetTarget(this);
        if (earned < 1)
            this.After(0.01, Finish);
        for (int k = 0; k < earned; k++)
            Fly(k, pathOf, k > 0 ? null : () =>
            {
                ArriveEffect.SetActive(true);
                ComponentUtil.SequenceScalAnim(Icon, RewardMotion.kvpPropBtn);
                Progress.Value = $"{held}/{needed}";
                Slider.PlayAnim(Math.Min(1, (float)held / needed), 0.667f, Finish);
            });

        void Finish()
        {
            if (held < needed)
                return;
            new Sequence().Append(Prize.Transform.ScaleTo(1.1f, 0.133)).Append(Prize.Transform.ScaleTo(1, 0.133)).SetTarget(this);
            this.After(0.1, () => Complete.SetActive(true));
            isFull();
        }
    }

    public void OnPrizeDown() => GameObject.GetComponentInParent<SettlementViewLogic>().Explain(this);

    /// <summary>The prize ducks before it jumps.</summary>
    public void Squash(Action then) => Prize.Transform.ScaleTo(new Vector3(1, 0.85f, 1), 0.333).SetDelay(0.6).SetEase(Ease.Linear).OnComplete(then);

    /// <summary>The first hovers a while; the others follow it closely.</summary>
    void Fly(int k, Func<Transform, Transform, int, Vector3[]> pathOf, Action arrived)
    {
        var thing = Instantiate(Flyer, Source).Transform;
        thing.LocalScale = Vector3.Zero;
        var flight = new Sequence().AppendInterval(k == 0 ? Wait : Wait + Hover + 0.3 + 0.12 * k);
        if (k == 0)
            flight.AppendCallback(() => ShowEffect.SetActive(true));
        flight.Append(thing.ScaleTo(1, 0.25).SetEase(Ease.OutBack)).AppendInterval(k == 0 ? Hover - 0.02 : 0)
            .AppendCallback(() => AudioManager.Instance.PlayEffect("sound_close_star_fly1"))
            .Append(Tween.Between(0, 1, 0.9, along => thing.Position = Curve(along)).SetEase(Ease.InOutSine))
            .Join(thing.ScaleTo(0.6f, 0.9).SetEase(Ease.InBack))
            .SetTarget(thing).OnComplete(() =>
            {
                Destroy(thing.GameObject);
                AudioManager.Instance.PlayEffect("sound_close_star_fly2");
                arrived?.Invoke();
            });

        Vector3 Curve(float along)
        {
            var path = pathOf(Source, Icon, k);
            return Vector3.Lerp(Vector3.Lerp(path[0], path[1], along), Vector3.Lerp(path[1], path[2], along), along);
        }
    }

    Tween Rise(float y, double seconds) => Transform.LocalMoveTo(Transform.LocalPosition with { Y = y }, seconds).SetEase(Ease.InOutSine);
}
