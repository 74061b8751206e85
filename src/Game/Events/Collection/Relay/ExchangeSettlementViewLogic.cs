/*
 * Shows one tag in the form that dropRelayType selects: a number of leaves, or passed and target
 * levels of the current race section with a bar. OnEnter fills it once from its data.
 * PlayAnimation serves both SettlementDropRelayLogic and the player's touch, and isAnim, which
 * that class also sets, makes touches wait until a clip has ended.
 */
using QTK;
using static ExchangeSettlementViewAniEnum;

/// <summary>A tag on a string beside the results: the level's leaves, or how far the weekend race has come.</summary>
[PrefabPath("ExchangeSettlementView")]
public sealed class ExchangeSettlementViewLogic : BaseViewLogic
{
    const float FirstString = 165, OtherString = 50;

    public Animation Anim;
    public Image IconImg, weekendGolevelProgress;
    public Text NumText;
    public RectTransform longString;

    [NotCopied] public bool isAnim;

    public override void OnEnter()
    {
        var data = DataOrNew<ExchangeSettlementViewData>();
        bool isRace = data.dropRelayType == DropRelayType.WeekendGoLevel;
        IconImg.Sprite = Load<Sprite>(isRace ? "ui_weekGoLevel2_settleIcon" : "icon_exchanger_leafs");
        longString.SetSize(1, data.dropRelayIndex == 0 ? FirstString : OtherString);
        weekendGolevelProgress.SetSelfActive(isRace);
        var race = Player.weekendGoLevelModel;
        // With section 0 or a target below 1, text and bar stay untouched, which also avoids
        // dividing by zero. 3 levels of 5 give "3/5" and a fill of 0.6.
        if (!isRace)
            NumText.Value = $"{data.Exchange_num}";
        else if (race.GetCurActivitySection() is not 0 and var section && race.GetSectionTargetLevel(section) is >= 1 and var target)
        {
            NumText.Value = $"{race.GetSectionPassLevel(section)}/{target}";
            weekendGolevelProgress.FillAmount = race.GetSectionPassLevel(section) / (float)target;
        }
    }

    public void PlayAnimation(ExchangeSettlementViewAniEnum animIdx)
    {
        isAnim = true;
        string clip = animIdx switch { Ani_begin => "begine", Ani_over => "over", _ => "touch" };
        this.PlayClip(Anim, "ExchangeSettlementView_" + clip, () => isAnim = false);
    }

    public void OnClickTouchUI()
    {
        if (!isAnim)
            PlayAnimation(Ani_touch);
    }
}
