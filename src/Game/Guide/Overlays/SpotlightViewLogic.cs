/// <summary>Darkens all but a target. The hole closes in on it, and stays on it when it moves or the window changes.</summary>
public sealed class SpotlightViewLogic : Component
{
    const float StartSize = 800, Margin = 14, Shade = 0.6f;
    const double showTime = 0.55, endTime = 0.5;

    public Material CircleMaterial, RectMaterial;
    public Graphic black_bg;

    bool isHide = true;
    SpotlightData shown;
    /// <summary>
    /// Looked up once for each spotlight; only their places are measured anew in each frame.
    /// </summary>
    List<GameObject> targets = [];
    /// <summary>How much wider than its target the hole still is.</summary>
    float opening;

    /// <summary>What the hole lies around.</summary>
    public GuideSpot? Spot => isHide ? null : GuideSpot.Around(targets);

    /// <summary>
    /// A spotlight that found no targets to begin with does not count as having lost them.
    /// </summary>
    public bool HasLostTarget => !isHide && targets.Count > 0 && Spot is null;

    /// <summary>There is one hole: of several targets the last gets it.</summary>
    public void ShowSpotlight(OpenSpotlightData data, Action EndAction)
    {
        isHide = false;
        GameObject.SetActive(true);
        // Stops the closing and the pending callback of an earlier spotlight, which both have this
        // component as target.
        this.KillTweens();
        // A fade-out still running would switch the object off when it completes.
        black_bg.KillTweens();
        black_bg.Alpha = Shade;
        ShowSpotlightAnim(data.ObjectDatas.LastOrDefault() ?? new());
        Tween.After(showTime, () => EndAction?.Invoke()).SetTarget(this);
    }

    public void HideSpotlight(Action EndAction)
    {
        // Also taken while the fade-out runs: a second caller is answered at once and does not
        // wait for it.
        if (isHide)
        {
            EndAction?.Invoke();
            return;
        }
        isHide = true;
        black_bg.KillTweens();
        black_bg.FadeTo(0, endTime).OnComplete(() =>
        {
            GameObject.SetActive(false);
            EndAction?.Invoke();
        });
    }

    protected override void OnLateFrame()
    {
        // With no target in place, the hole keeps its last position and size.
        if (GuideSpot.Around(targets) is not { } spot)
            return;
        var (hole, size) = (black_bg.Material, spot.Size);
        hole.SetVector("_Center", new(spot.Center + shown.offset.AsVector2(), 0, 0));
        if (shown.SpotType == SpotlightType.Circle)
        {
            // Half the longer side plus the margin: a target of 100 by 60 gives 50 + 14 = 64.
            hole.SetFloat("_Base", MathF.Max(size.X, size.Y) / 2 + Margin);
            hole.SetFloat("_Radius", opening);
            return;
        }
        // The shorter side grows by opening, the longer by more. At 800, a ratio of 2 adds 1600 by
        // 800, and 0.5 adds 800 by 1600. Several targets, or a ratio not above 0, add equally to
        // both sides.
        float ratio = targets.Count == 1 && shown.Ratio > 0 ? shown.Ratio : 1;
        hole.SetFloat("_Base", Margin);
        hole.SetVector("_RectangleSize", new(size + opening * (ratio > 1 ? new Vector2(ratio, 1) : new(1, 1 / ratio)), 0, 0));
    }

    void ShowSpotlightAnim(SpotlightData data)
    {
        (shown, targets, opening) = (data, GuideManager.Instance.GetGuideGameObject(data), StartSize);
        bool isRect = data.SpotType == SpotlightType.Rect;
        // A copy, so that the values set in each frame do not end up in the shared material.
        black_bg.Material = (isRect ? RectMaterial : CircleMaterial).Copy();
        // The opening closes to 0, except for a circle with IsSetRatio, which stays wider by Ratio
        // cut to a whole number: 60.9 leaves 60.
        Tween.To(() => opening, size => opening = size, !isRect && data.IsSetRatio ? (int)data.Ratio : 0f, showTime).SetEase(Ease.OutSine).SetTarget(this);
    }
}
