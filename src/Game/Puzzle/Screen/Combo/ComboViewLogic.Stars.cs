/*
 * Counts the stars on the bar, hides those earned before and lets new ones fly to the counter.
 * CheckReward calls TakeStars, which claims each newly reached mark at once and starts FlyStar a
 * moment later; FlyStar then has UpdateComboCount rewrite the number. ShowReachedStars is the
 * quiet way, run when the bar starts to move for a count that isn't a new combo.
 */
using QTK;

/// <summary>The small package has stars on the bar that fly into a counter.</summary>
public sealed partial class ComboViewLogic
{
    /// <summary>Counts the stars that were reached.</summary>
    public int UpdateComboCount(int value)
    {
        // The value is only handed back where there are no stars to count; it takes no part in the
        // sum.
        if (IsMainPackage)
            return value;
        ComboInfoLab.Value = " x 0";
        if (m_comboPlayData is not { ComboStarTab.Count: > 0 } row)
            return value;
        // Starts from the highest star counted so far, so the number can't drop when
        // EveryStarFinishTime holds less. With stars at 3 (one) and 6 (two) and the keys 3 and 6,
        // reached is 6, the text says 3 and comboStar becomes 6.
        int reached = comboStar;
        foreach (int combo in Board.EveryStarFinishTime.Keys)
            reached = Math.Max(reached, combo);
        int stars = 0;
        foreach (var (combo, item) in row.ComboStarTab)
            if (item.id == (int)EItemID.ComboStar && combo <= reached)
            {
                stars += item.num;
                comboStar = combo;
            }
        ComboInfoLab.Value = " x " + stars;
        return stars;
    }

    public void UpdateComboInfo(int value, bool newCombo)
    {
        int stars = UpdateComboCount(value);
        if (value < 1)
            return;
        // A hiding planned earlier would otherwise close the layer that is shown here.
        UnSchedule(HideComboCountLayer);
        if (stars > 0 && !newCombo)
            ComboInfoLayer.Show();
    }

    /// <summary>Stars that were earned before are gone from the bar.</summary>
    void ShowReachedStars(int value)
    {
        int stars = UpdateComboCount(value);
        if (IsMainPackage || newCombo || ComboInfoLayer.GameObject.ActiveSelf || stars <= 0 || m_comboPlayData?.ComboStarTab.ContainsKey(value) is not true)
            return;
        ShowCountLayer();
        // A mark that isn't laid out yet can't be hidden, but its combo is noted for PlaceMark all
        // the same.
        foreach (var (combo, item) in m_comboPlayData.ComboStarTab)
            if (combo <= value && item.id == (int)EItemID.ComboStar && Board.EveryStarFinishTime.ContainsKey(combo))
            {
                m_collectItemTab.GetValueOrDefault(combo)?.Hide();
                hideStarList.Add(combo);
            }
    }

    void TakeStars()
    {
        // The cached count includes the first word and the bar's doesn't, hence the minus one.
        // With targetCombo 6, a cache of 5 and CurStarCombo 3, reached is 6: of the marks 3, 6 and
        // 9 only 6 is taken.
        int reached = Math.Max(targetCombo, curGameVO.comboCountCache - 1);
        if (Board.CurStarCombo >= reached)
            return;
        foreach (var (combo, mark) in m_collectItemTab)
        {
            if (m_collectItemDataTab[combo].id == (int)EItemID.ComboExtraWord || combo <= Board.CurStarCombo || combo > reached)
                continue;
            // Claimed before the delay, so the next CheckReward doesn't send the same star again;
            // comboRewardCount also keeps InitComboStar from laying it out anew.
            Board.CurStarCombo = curGameVO.comboRewardCount = combo;
            mark.Transform.Find("effect").GameObject.SetActive(true);
            this.After(0.3f, () => FlyStar(mark, combo));
        }
    }

    void FlyStar(Image mark, int combo)
    {
        // The mark may have been destroyed during the 0.3 seconds of waiting.
        if (!mark.Exists())
            return;
        var star = Instantiate(mark.GameObject, ComboBar.Transform);
        mark.Hide();
        star.GetComponentInChildren<Text>()?.Hide();
        star.Transform.Position = mark.Transform.Position;
        var picture = star.GetComponent<Image>();
        picture.Sprite = ComboStarLogo.Sprite = resLoader.LoadSync<Sprite>(IconOf(m_collectItemDataTab[combo].id));
        // Grows to double and then shrinks to the counter's size: a logo 30 wide and a star 60
        // wide end at a scale of 0.5. Both halves together last as long as the flight.
        new Sequence().Append(star.Transform.ScaleTo(2, 0.25).SetEase(Ease.OutQuart))
            .Append(star.Transform.ScaleTo(ComboStarLogo.RectTransform.Width / picture.RectTransform.Width, 0.25).SetEase(Ease.OutQuart));
        AudioManager.Instance.PlayEffect("sound_level_star_flutter");
        star.Transform.MoveTo(ComboStarLogo.Transform.Position + Vector3.UnitX * 0.5f, 0.5).OnComplete(() => Destroy(star));
        UpdateComboCount(combo);
        if (!ComboInfoLayer.GameObject.ActiveSelf)
            ShowCountLayer();
    }
}
