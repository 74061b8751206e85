/*
 * Draws the race as an upright ruler beside a cake stand. The base class decides how far the ruler
 * runs and calls in here: InitView sets out what was seen last time, DrawRuler follows each frame
 * of the run, OnRunStart places the cake and OnArrived pays. The lists of gifts, cakes, numbers
 * and marks share one index, that of the milestone.
 */
using QTK;

/// <summary>The weekend race in Marco's bakery: he puts a cake on the stand for every gift that is reached.</summary>
[PrefabPath("WeekendGoLevelView2")]
public sealed class WeekendGoLevelView2Logic : WeekendRaceViewLogic
{
    /// <summary>The ruler, and the part of it up to the last gift.</summary>
    const float RulerLength_total = 268, RulerLength_use = 247;
    const float CakeSeconds = 1.4f, PaySeconds = 2.2f;

    public Animation imageCakeChelf;
    public List<GameObject> imageCake = [], singleCakeList = [];
    public List<Image> gift = [];
    public List<Text> lbTarget = [];
    /// <summary>Each holds a gift and its number, beside the ruler.</summary>
    public List<Transform> Milestone = [];
    public Image imageProgress, imageProgressHighLight;
    public Transform imageProgressParticle, imageProgressVernier;
    public Text lbWins;
    public GameObject Cook;

    bool isPassAllLevel;

    protected override int FirstSection => WeekendGoLevelSection.Section_1;
    protected override int RunFrames => 18;
    protected override IReadOnlyList<Image> Gifts => gift;

    protected override void InitView()
    {
        // Once the last gift is due or all are claimed, DrawRuler lets the bar fill its whole
        // length and not only the part up to the last gift.
        isPassAllLevel = CanClaimIndex == gift.Count - 1 || Model.userWeekendGoLevelVO.Claims(CurSection).Count >= gift.Count;
        for (int i = 0; i < gift.Count; i++)
        {
            int stage = sectionDataConfigList[i].stage;
            imageCake[i].SetActive(i < Reached(passLevel_last));
            lbTarget[i].Value = $"{stage}";
            // Heights count from the ruler's middle: a mark at half the target sits at 247 / 2 -
            // 134 = -10.5, and the last one at 113.
            Milestone[i].LocalPosition = new(0, RulerLength_use * Math.Min(stage, Target) / Target - RulerLength_total / 2, 0);
        }
    }

    protected override void DrawRuler()
    {
        // Uses the same scale as the marks: 5 wins of 10 fill 0.5 * 247 / 268, about 0.46, which
        // puts the pointer at -10.5, level with a mark for 5.
        float fill = passLevel_run / Target * (isPassAllLevel ? 1 : RulerLength_use / RulerLength_total);
        imageProgress.FillAmount = imageProgressHighLight.FillAmount = fill;
        imageProgressVernier.LocalPosition = imageProgressParticle.LocalPosition = new(0, (fill - 0.5f) * RulerLength_total, 0);
        lbWins.Value = $"{(int)passLevel_run}";
        // At the top it would only repeat the last gift's number.
        imageProgressVernier.SetSelfActive(passLevel_run < Target);
    }

    protected override void OnRunStart()
    {
        imageProgressParticle.SetSelfActive(true);
        singleCakeList.ForEach(effect => effect.SetActive(true));
        imageProgressHighLight.Color = Color.White;
        imageProgressHighLight.FadeTo(0, 0.25);
        if (CanClaimIndex < 0)
            return;
        if (Cook.GetComponentInChildren<Puppet>() is { } cook)
        {
            cook.SetAnimation(0, "cook", true);
            this.After(CakeSeconds, () => cook.SetAnimation(0, "cheer", true));
        }
        this.After(CakeSeconds, () =>
        {
            AudioManager.Instance.PlayEffect("sound_xiangqian");
            imageCake[CanClaimIndex].SetActive(true);
            this.PlayClip(imageCakeChelf, $"Weekend_imageCakeShelf{CanClaimIndex + 1}_ani");
        });
    }

    protected override void OnArrived()
    {
        if (CanClaimIndex < 0)
            return;
        // Touches stay held until Pay releases them, so nothing can be pressed between the arrival
        // and the chest.
        var release = this.HoldTouches();
        // Reward ids run on through the sections: with three gifts, the second gift of section 2
        // is (2 - 1) * 3 + 1 + 1 = 5.
        this.After(PaySeconds, () => Pay((CurSection - 1) * gift.Count + CanClaimIndex + 1, "WeekendGoLevelView2", release));
    }
}
