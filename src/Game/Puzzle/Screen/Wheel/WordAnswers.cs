using QTK;
using Level = CustomEvent.EventTypeVal;

/// <summary>The word above the wheel, and what becomes of it: it flies to the board, or shakes its head.</summary>
public sealed class WordAnswers : ScreenPart
{
    const float WrongSeconds = 0.6f;
    const float FlightSeconds = 0.5f;
    const float BonusFlightSeconds = 0.8f;
    /// <summary>The letters of a bonus word pop up side by side.</summary>
    const float BonusLetterStep = 0.84f;
    const int NewBonusWord = 5;
    /// <summary>The preview is at least so wide, and leaves so much beside the word.</summary>
    const float PreviewWidth = 160, PreviewMargin = 30;
    const int FlyingLetters = 10;

    public Image Preview;
    public Text PreviewText;
    /// <summary>The model for letters that fly.</summary>
    public Text PreviewLetter;
    /// <summary>Lies over the word's colour when it is wrong.</summary>
    public GameObject PreviewWrong;
    /// <summary>The bonus words found, in this level and before.</summary>
    public GameObject Xingxing;
    public GameObject XingxingLogo;
    public Animation ExtraWordBtnAnim;
    public Text ExtraWordCount;
    public string ExtraWordAnim;

    public readonly List<Text> m_flyLetterCache = [];
    Vector3 m_localPreviewPos;
    Animation m_previewAnim;

    public bool IsErrorAnimation { get; private set; }

    public override void Begin()
    {
        Hear(Level.PlayErrorWordAni, PlayErrorWordAni);
        Hear(Level.PlayExistWordAni, PlayExistWordAni);
        Hear(Level.UILetterFly2PlaneLetter, UILetterFly2PlaneLetter);
        Hear(Level.PlayLevelEndAnim, PlayLevelEndAinm);
        Hear(UserEventType.UPDATE_EXTRAWORD_INFO, UpdateExtraWordInfo);
        Preview.Sprite = Load<Sprite>($"{CrossTools.GetColor()}_word_{GameConst.GetLanguage(false)}");
        Preview.Hide();
        Xingxing.SetActive(!Screen.IsVeryFirst);
        UpdateExtraWordInfo(0, null);
        AddCacheLetters();
    }

    public override void Leave()
    {
        Preview.Hide();
        ExtraWordCount.Transform.Parent.SetSelfActive(false);
    }

    public void SetPreviewText(string text)
    {
        bool isNew = text.Length > 0 && !Preview.GameObject.ActiveSelf;
        Preview.SetSelfActive(text.Length > 0);
        if (text.Length == 0)
            return;
        if (isNew)
        {
            Preview.Transform.KillTweens();
            Preview.Transform.LocalScale = new(0.7f, 0.7f, 1);
            Preview.Transform.ScaleTo(1, 0.16).SetEase(Ease.OutBack);
        }
        ShowWrong(false);
        PreviewText.Value = text;
        float width = PreviewText.PreferredWidth;
        PreviewText.RectTransform.SetSize(0, width);
        Preview.RectTransform.SetSize(0, MathF.Max(PreviewWidth, width + 2 * PreviewMargin));
        m_localPreviewPos = Transform.ToLocal(PreviewText.Transform.Position);
    }

    /// <summary>A wrong word loses its colour, gets a cross and shakes its head. After some of them a prop makes itself noticed.</summary>
    /// <param name="data">How many there were since the last time.</param>
    void PlayErrorWordAni(int tag, object data)
    {
        if (Convert.ToInt32(data) >= StaticDataManager.instance.getConfigConstant("GamePropErrorNum", "0").ToInt())
            GetComponent<PropControls>().NudgeProp();
        GetComponent<ComboDisplay>().HideComboScreenFx();
        PlaySound("sound_slide_word_error");
        m_previewAnim ??= Preview.GetComponent<Animation>();
        if (!m_previewAnim.IsPlaying)
            m_previewAnim.Play();
        ShowWrong(true);
        Restart(EndWrongWord, WrongSeconds);
    }

    void EndWrongWord(float dt)
    {
        IsErrorAnimation = false;
        // The next word may have begun.
        SetPreviewText(GetComponent<WheelStroke>().GetWord().ToUpperInvariant());
    }

    void ShowWrong(bool isWrong) => PreviewWrong.SetActive(IsErrorAnimation = isWrong);

    void PlayExistWordAni(int tag, object data)
    {
        PlaySound("sound_slide_word_repeat");
        ExtraWordBtnAnim.Stop();
        ExtraWordBtnAnim.Play(ExtraWordAnim);
    }

    void PlayLevelEndAinm(int tag, object data) => Preview.Hide();

    /// <summary>The letters of a found word fly from the preview to their cells, or to the bonus words.</summary>
    void UILetterFly2PlaneLetter(int tag, object data)
    {
        if (data is not LetterFly2PlaneData flight)
            return;
        float width = PreviewText.RectTransform.Width, slot = width / flight.Word.Length;
        for (int i = 0; i < flight.Word.Length; i++)
        {
            var from = m_localPreviewPos + new Vector3(slot / 2 + slot * i - width / 2, 0, 0);
            if (flight.LetterPosList.Count == 0)
                FlyToBonusWords(flight, i);
            else
                FlyToCell(flight, i, from);
        }
    }

    void FlyToCell(LetterFly2PlaneData flight, int index, Vector3 from)
    {
        var letter = CreateTextLb(flight.Word[index].ToString().ToUpperInvariant(), Transform, from);
        var t = letter.RectTransform;
        float time = index * 0.05f + FlightSeconds;
        var cell = Transform.ToLocal(flight.LetterPosList[index]);
        letter.GetAndCreateComponent<MovingItem>().Move2Target(cell, true, _ =>
        {
            letter.Hide();
            m_flyLetterCache.Add(letter);
            Arrive(flight, index);
        }, time, 0, false);
        t.ScaleTo(new Vector3(Board.LocalScale.X * (Board.PlaneSize.Y / Board.m_stage.height / t.Height)), time).SetEase(Ease.Linear);
    }

    void FlyToBonusWords(LetterFly2PlaneData flight, int index)
    {
        float wait = index * 0.2f;
        var at = PreviewText.Transform.Position + new Vector3((index - (flight.Word.Length - 1) / 2f) * BonusLetterStep, 1, 0);
        var effect = PlayAt("effect_ewaici_chuxian", at, BonusFlightSeconds * 2 + wait);
        if (effect is not null)
            ShowBonusLetter(effect, flight, index, wait);
        Screen.After(wait + BonusFlightSeconds, () =>
        {
            effect?.GetComponent<ParticlePlayHelper>().RecycleFx();
            Arrive(flight, index);
        });
    }

    /// <summary>Pops up above the preview and then flies, a note higher than the one before.</summary>
    void ShowBonusLetter(GameObject effect, LetterFly2PlaneData flight, int index, float wait)
    {
        effect.SetActive(false);
        var mover = effect.Transform.GetChild(0);
        var pop = mover.GetComponent<Animation>();
        mover.GetChild(0).GetComponent<Image>().Sprite = Load<Sprite>(
            $"{CrossTools.GetColor()}_{GameConst.GetLanguage(false)}_{CrossTools.GetLetterSprite(flight.Word[index].ToString())}");
        // In the very first level there is no book yet: the dog gets them.
        var home = Xingxing.ActiveSelf ? XingxingLogo.Transform : GetComponent<MascotMoods>().Dog.Transform;
        Screen.After(wait, () =>
        {
            effect.SetActive(true);
            pop.Play();
            PlaySound("sound_additional_word_" + (index + 1));
            effect.Transform.MoveTo(home.Position, BonusFlightSeconds - pop.Clip.Length).SetDelay(pop.Clip.Length).SetEase(Ease.InSine);
            Screen.After(pop.Clip.Length, () => PlaySound("sound_additional_word_in_menu"));
        });
    }

    void Arrive(LetterFly2PlaneData flight, int index)
    {
        flight.EveryLetterFlyOver?.Invoke(index);
        if (index < flight.Word.Length - 1)
            return;
        Dispatch(Level.UnScheduleLastWord);
        if (flight.LetterPosList.Count > 0)
            return;
        UpdateExtraWordInfo(0, null);
        Dispatch(UserEventType.GUIDE_OPEN_NEW_FUNCTION, NewBonusWord);
    }

    void UpdateExtraWordInfo(int tag, object data)
        => ExtraWordCount.Value = $"{m_mainLineGameVO.extraWordCount}/{m_mainLineGameVO.extraWordTargetNum}";

    /// <summary>A letter to fly, in front of the screen.</summary>
    Text CreateTextLb(string text, Transform parent, Vector3 position)
    {
        Text letter;
        if (m_flyLetterCache.Count > 0)
        {
            letter = m_flyLetterCache[0];
            m_flyLetterCache.RemoveAt(0);
        }
        else
            letter = Instantiate(PreviewLetter.GameObject, parent).GetComponent<Text>();
        letter.Transform.KillTweens();
        letter.Transform.SetParent(parent, false);
        letter.Transform.ResetLocal();
        letter.Value = text;
        letter.Show();
        letter.Transform.LocalPosition = position;
        return letter;
    }

    void AddCacheLetters()
    {
        for (int i = 0; i < FlyingLetters; i++)
        {
            var letter = Instantiate(PreviewLetter.GameObject, PreviewLetter.Transform.Parent).GetComponent<Text>();
            letter.Hide();
            m_flyLetterCache.Add(letter);
        }
    }
}
