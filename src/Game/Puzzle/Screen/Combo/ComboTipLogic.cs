/*
 * Shows the combo's number as pictures and takes it away again after a while. UpdateView does the
 * whole update: size and extras, animation, sound, then one picture for a short combo or one per
 * digit for a longer one. With the animation it starts a countdown in curTime and canAnimHide,
 * which OnFrame carries on until hideTime. The pictures come from the lists in ComboTipsComponent,
 * indexed by the number itself.
 */
using QTK;

/// <summary>"Combo 3!" pops up over the board, each time with a higher sound.</summary>
[PrefabPath("ComboTip")]
public sealed class ComboTipLogic : BaseViewLogic
{
    const int Sounds = 7;
    const int LastShortCombo = 5;
    const float FirstSize = 0.92f, Growth = 0.06f;

    public Image ComboImage;
    public Image ShortComboNum;
    /// <summary>The sign before numbers of several digits.</summary>
    public Image LongComboMulLogo;
    /// <summary>The highest digit first.</summary>
    public List<Image> LongComboNumList = [];
    /// <summary>What the second and each further step of a combo add to the first.</summary>
    public List<GameObject> More = [];

    [NotCopied] public ComboTipData Data;
    [NotCopied] public ComboTipsComponent uiComponent;
    [NotCopied] public bool canAnimHide;
    [NotCopied] public float curTime;
    [NotCopied] public float hideTime = 3;

    public override void OnEnter()
    {
        Data = DataOrNew<ComboTipData>();
        uiComponent = GetComponent<ComboTipsComponent>();
    }

    public override void OnExit() { }

    public void UpdateView(int comboCount)
    {
        canAnimHide = false;
        // Looked up here too, so that the update doesn't depend on OnEnter having run.
        uiComponent ??= GetComponent<ComboTipsComponent>();
        comboCount = Math.Max(1, comboCount);
        Grow(comboCount);
        ParticleSystem.PlayAll(GameObject);
        if (uiComponent.TipsAnimation.Exists())
        {
            uiComponent.TipsAnimation.Show();
            // Stopped first, so that a quick next combo plays it from the start.
            uiComponent.TipsAnimation.Stop();
            uiComponent.TipsAnimation.Play("conbotip_ani", PlayMode.StopAll);
            (curTime, canAnimHide) = (0, true);
        }
        // The next word's notes must not end it.
        AudioManager.Instance.PlayEffect("sound_combo_" + Math.Min(comboCount, Sounds), ignoreOther: true);
        AudioManager.Instance.PlayEffect("sound_combo_settlement");
        // Combos above 5 share the picture at index 6.
        Show(ComboImage, uiComponent.ShortComboLeft, Math.Min(comboCount, LastShortCombo + 1));
        if (comboCount > LastShortCombo)
            ShowDigits(comboCount);
        else if (comboCount < uiComponent.ShortCombo.Count)
            ShowWhole(comboCount);
    }

    /// <summary>Puts a digit in its place.</summary>
    public void SetNumber(int index, int num)
    {
        // Checked before anything changes, so a digit without pictures leaves the slot as it is.
        // The index must lie within LongComboNumList, and num must not be negative.
        if (num >= uiComponent.LongCombo.Count || num >= uiComponent.LongComboBg.Count)
            return;
        ShortComboNum.Hide();
        LongComboMulLogo.Show();
        var slot = LongComboNumList[index];
        slot.Show();
        Show(slot, uiComponent.LongCombo, num);
        Show(slot.Transform.GetChild(0).GetComponent<Image>(), uiComponent.LongComboBg, num);
    }

    protected override void OnFrame()
    {
        if (!canAnimHide)
            return;
        curTime += Clock.Delta;
        if (curTime < hideTime)
            return;
        canAnimHide = false;
        GameObject.SetActive(false);
    }

    /// <summary>Every step is a little more of a feast than the one before.</summary>
    void Grow(int combo)
    {
        // Combo 1 gives 0.92, combo 3 gives 0.92 + 0.06 * 2 = 1.04, and from 6 on it stays at
        // 1.22.
        Transform.LocalScale = new(FirstSize + Growth * (Math.Min(combo, LastShortCombo + 1) - 1));
        // Combo 3 shows More[0] and More[1], combo 1 none. The rest are switched off, as the last
        // combo may have been longer.
        for (int i = 0; i < More.Count; i++)
            More[i].SetActive(combo > i + 1);
    }

    void ShowWhole(int combo)
    {
        foreach (var slot in LongComboNumList)
            slot.Hide();
        LongComboMulLogo.Hide();
        ShortComboNum.Show();
        Show(ShortComboNum, uiComponent.ShortCombo, combo);
        Show(ShortComboNum.Transform.GetChild(0).GetComponent<Image>(), uiComponent.ShortComboBg, combo);
    }

    void ShowDigits(int combo)
    {
        // The last number may have had more digits than this one.
        foreach (var slot in LongComboNumList)
            slot.Hide();
        int places = combo < 10 ? 1 : combo < 100 ? 2 : 3;
        // Works from the last digit to the first: 47 puts 7 in slot 1, then 4 in slot 0. From 1000
        // on the first slot stops at 9, since what remains there is no longer a single digit.
        for (int i = places - 1; i >= 0; i--, combo /= 10)
            SetNumber(i, i == 0 ? Math.Min(combo, 9) : combo % 10);
    }

    static void Show(Image image, List<Sprite> pictures, int index)
    {
        // A number beyond the list leaves the image unchanged.
        if (index >= pictures.Count)
            return;
        image.Sprite = pictures[index];
        image.SetNativeSize();
        image.Color = Color.White;
    }
}
