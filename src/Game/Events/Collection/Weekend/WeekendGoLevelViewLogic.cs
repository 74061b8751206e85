/*
 * Draws the race as a ruler with a mark for every win, next to a flower that has one picture per
 * stage of growth. The base class moves the ruler, while the payment is timed from InitView: after
 * a fixed wait Grow swaps the picture, plays the clip and then calls Pay. Growth carries on from
 * section 2 into section 3.
 */
using QTK;

/// <summary>The race's last two days in Juno's garden: a flower grows with every gift.</summary>
[PrefabPath("WeekendGoLevelView")]
public sealed class WeekendGoLevelViewLogic : WeekendRaceViewLogic
{
    const float RulerLength_total = 246, RulerLength_use = 208;
    const float RulerProgressTime = 0.5f;

    public Image RulerProgress;
    public Transform RulerVernier;
    public Animation Flower;
    /// <summary>From the seed to the full bloom.</summary>
    public List<GameObject> flowerList = [], flowerEffectList = [];
    /// <summary>A plain mark, then those of the three gifts.</summary>
    public List<Transform> baseDailList = [];
    public List<Image> gift = [];
    public List<Text> lbRulerProgress = [];

    protected override int FirstSection => WeekendGoLevelSection.Section_2;
    protected override int RunFrames => 30;
    protected override IReadOnlyList<Image> Gifts => gift;

    /// <summary>How far the flower had grown when this section began.</summary>
    int GrownBefore => (CurSection - FirstSection) * gift.Count;

    protected override void InitView()
    {
        UpdateFlower(passLevel_last);
        for (int wins = 1; wins <= Target; wins++)
        {
            int milestone = sectionDataConfigList.FindIndex(entry => entry.stage == wins);
            // Milestones use their own marks, shifted by one because entry 0 is the plain mark,
            // which is cloned for the other wins.
            var dial = milestone >= 0 ? baseDailList[milestone + 1] : Instantiate(baseDailList[0].GameObject, baseDailList[0].Parent).Transform;
            if (milestone >= 0)
                lbRulerProgress[milestone].Value = $"{wins}";
            dial.LocalPosition = new(0, RulerLength_use / Target * wins, 0);
            dial.SetSelfActive(true);
        }
        if (CanClaimIndex < 0)
            return;
        var release = this.HoldTouches();
        // The wait of 0.9 + 0.5 seconds starts here and not in OnArrived, so it is the same
        // whether or not the ruler has to run.
        this.After(RulerProgressTimePre + RulerProgressTime, () => Grow(release));
    }

    protected override void DrawRuler()
    {
        RulerProgress.FillAmount = passLevel_run / Target * RulerLength_use / RulerLength_total;
        RulerVernier.LocalPosition = new(0, RulerProgress.FillAmount * RulerLength_total, 0);
    }

    void UpdateFlower(int count)
    {
        // Just one picture is on: with three gifts, section 3 with one milestone reached shows
        // index 3 + 1 = 4.
        for (int i = 0; i < flowerList.Count; i++)
            flowerList[i].SetActive(i == GrownBefore + Reached(count));
    }

    void Grow(Action releaseTouches)
    {
        // Example: the first gift of section 3 is step 3, which plays sound 4, shows effect 3 / 2
        // = 1 and reports reward 5. Id 1 belongs to the eve's gift, hence step + 2.
        int step = GrownBefore + CanClaimIndex;
        this.After(0.05, () => UpdateFlower(passLevel_now));
        AudioManager.Instance.PlayEffect($"sound_huodong_hua_chengzhang_{step + 1}");
        flowerEffectList[step / 2].SetActive(true);
        this.PlayClip(Flower, "WeekendGoLevelFlower_ani", () => Pay(step + 2, "WeekendGoLevelView", releaseTouches));
    }
}
