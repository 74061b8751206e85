using QTK;

/// <summary>The New Year's icon. It shows the combos that have counted since the player was last at home.</summary>
public sealed class NewYearShowIconViewLogic : OfferIconLogic
{
    public Animation NewYearCollectAnim;
    public Transform TextAnimNode;

    bool isInSight;

    protected override long? SecondsLeft => Player.newYearModel.GetCountDown(ActivityStatus.DEFAULE_PARAM) is >= 1 and var left ? left : null;

    /// <summary>The combos stand beside the icon, and go with it.</summary>
    public override void PlayAim(bool show)
    {
        base.PlayAim(show);
        isInSight = show;
        if (show)
            ShowCounted();
        else
            TextAnimNode.DestroyAllChild();
    }

    protected override void Open() => NewYearShowViewLogic.Open();

    void ShowCounted()
    {
        var counted = Player.newYearModel.newYearIconShowTextAniDic;
        if (counted.Count == 0)
            return;
        this.After(0.8, () =>
        {
            TimeToLook.Begin();
            this.PlayClip(NewYearCollectAnim, "NewYearShowIconView_shouji_ani");
        });
        foreach (var (i, combo) in counted.OrderBy(static combo => combo == 0).Index())
            this.After(1.3 + 0.3 * i, () => ShowCombo(combo));
        counted.Clear();
    }

    /// <summary>What opens by itself waits until the last one has been seen.</summary>
    void ShowCombo(int combo)
    {
        if (!isInSight)
            return;
        TimeToLook.Begin();
        var number = Views.Create("NewYearShowIconView_Text", TextAnimNode);
        number.GetComponent<Text>().Value = NewYearConfigVO.NameOf(combo);
        this.PlayClip(number.GetComponent<Animation>(), "NewYearShowIconView_Text_ani", () => Destroy(number));
    }
}
