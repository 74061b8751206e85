using QTK;

/// <summary>A square with a letter that is covered until it is found.</summary>
public sealed class GeneralLetter : LetterBase
{
    const float BounceSeconds = 0.32f;
    /// <summary>Letters that were given, until their word is found.</summary>
    static readonly Color given = Color.Parse("#995B43");

    /// <summary>An event has counted this letter.</summary>
    [NotCopied] public bool ShowCreamFx;
    /// <summary>A tile from the last board still has to bring the letter.</summary>
    [NotCopied] public bool WaitForTile;

    public override void SetLetter(bool isHide, bool needTileFill, bool showCreamFx)
    {
        if (WaitForTile)
            return;
        GameObject.SetActive(true);
        IsFill = true;
        End(ref lastFx);
        if (needTileFill && TileFx.Exists())
            SetTileFx("Effect_ui_qieyewanfa_liangbian");
        EventManager.Instance.DispatchEvent(CustomEvent.EventTypeVal.OnFillLetter, null);
        Transform.LocalScale = Vector3.One;
        letterImg.Sprite = resLoader.LoadSprite($"{CrossTools.GetColor()}_{GameConst.GetLanguage(false)}_{CrossTools.GetLetterSprite(ConfigData.Letter)}");
        if (isHide)
            letterImg.SetSelfActive(false);
        else
            ShowLetter(showCreamFx);
    }

    public void ShowLetter(bool showCreamFx)
    {
        if (resLoader is null)
            return;
        letterImg.SetSelfActive(true);
        RefreshSquare();
        if (!showCreamFx || ShowCreamFx || GameViewLogicData.Instance.GameCsvType != GameCSVType.MainLine
            || !Player.gameDataModel.creamLetters.Contains(ConfigData.Letter))
            return;
        ShowCreamFx = true;
        EventManager.Instance.DispatchEvent(CustomEvent.EventTypeVal.ShowCreamCollectLetterFx, GameObject);
    }

    public void SetWenhao(bool isVisible)
    {
        if (!WenhaoImg.Exists())
            return;
        WenhaoImg.SetSelfActive(isVisible);
        BackImage.Sprite = Picture(isVisible ? "fang" : "fang_empty");
        if (!isVisible)
            return;
        WenhaoImg.Sprite = Picture("wenhao");
        WenhaoImg.Transform.SetAsLastSibling();
    }

    /// <summary>Coloured with a white letter when its word is found; until then a letter that was given stands on white.</summary>
    protected override void RefreshSquare()
    {
        bool isFound = letterImg.GameObject.ActiveSelf && !m_isHalf;
        BackImage.Sprite = Picture(isFound ? "fang" : "fang_empty");
        letterImg.Color = isFound ? Color.White : given;
    }

    /// <summary>Frames a cell whose letter travels between boards; brightly, once the letter is there.</summary>
    public void ShowTileFx()
    {
        if (!TileFx.Exists())
            SetTileFx(IsFill ? "Effect_ui_qieyewanfa_liangbian" : "Effect_ui_qieyewanfa_biankuang");
    }

    /// <param name="effect">Null takes the frame away.</param>
    public void SetTileFx(string effect)
    {
        End(ref TileFx);
        TileFx = effect is null ? null : Play(effect, ForGood);
    }

    public void RemoveLockFx() => End(ref LockFx);

    /// <summary>Lets the player press the cell.</summary>
    public void AddAniButton()
    {
        BackImage.RaycastTarget = true;
        BackImage.GameObject.GetOrAdd<AniButton>();
    }

    public override void ResetLetter()
    {
        if (letterImg.Exists())
        {
            letterImg.Transform.LocalScale = Vector3.One;
            letterImg.SetSelfActive(false);
            letterImg.Sprite = null;
        }
        SetWenhao(false);
        BackImage.RaycastTarget = false;
        Destroy(BackImage.GetComponent<AniButton>());
    }

    /// <summary>The next board finds the cell as new.</summary>
    public override void Recovery()
    {
        base.Recovery();
        TimeManager.Instance.ClearSchedule(this);
        foreach (var part in (Transform[])[Transform, Content.Transform, BackImage.Transform, letterImg.Transform])
        {
            part.KillTweens();
            (part.LocalRotation, part.LocalScale) = (Quaternion.Identity, Vector3.One);
        }
        Glare_Effect.SetSelfActive(false);
        RemoveMaterial();
        ParticlePlayHelper.RecycleOn(GameObject);
        lastFx = TileFx = LockFx = LitterKey = null;
        // The level may have been left while the letter was on its way.
        Destroy(GetComponent<MovingItem>());
        Destroy(GetComponent<RotatingItem>());
        Destroy(Content.GetComponent<StaticItem>());
        ClearScaleAnim();
        IsFill = ShowCreamFx = WaitForTile = m_isHalf = false;
        ResetLetter();
        Elements = [];
    }

    public void RemoveElement(GameLetterElement element, GamePlayType gpt)
    {
        if (!Elements.Remove(element))
            return;
        element.Transform.KillTweens();
        if (gpt == GamePlayType.GPT_COMBO_WORD)
            ClearScaleAnim();
    }

    /// <summary>The letter no longer takes turns with a coin.</summary>
    public void ClearScaleAnim()
    {
        Destroy(letterImg.GetComponent<ScaleItem>());
        letterImg.Transform.LocalScale = Vector3.One;
    }

    /// <summary>The letter lands: a flash, crumbs, and a bounce.</summary>
    public void PlayFillFx()
    {
        Play("Effect_ui_huancifangkuan_hao", 0.3f);
        Play("Effect_ui_huancifangkuan_lizi", 0.4f);
        var content = Content.Transform;
        content.KillTweens();
        content.LocalScale = new(1.22f, 0.8f, 1);
        content.ScaleTo(1, BounceSeconds).SetEase(Ease.OutBack);
    }

    /// <summary>The word was found before.</summary>
    public void PlayExistAnim(float delayTime) => this.After(delayTime, () => Play("Effect_ui_huancifangkuan_hao", 0.5f));

    /// <summary>Lightning strikes and uncovers the letter.</summary>
    public void PlayLaserBtnFx(int index) => this.After(0.3f, () =>
    {
        PlayInFront("effect_ui_daoju_shandian_new", 0.3f);
        this.After(0.2f, () => Uncover());
    });

    /// <summary>The lamp's light has arrived and uncovers the letter.</summary>
    public void PlayHintFx()
    {
        PlayLightBtnFx();
        Uncover();
    }

    public void PlayRocketFx()
    {
        PlayInFront("effect_daoju_huojian_baozha", 0.5f);
        ShowLetter(true);
        PlayFillFx();
    }

    void Uncover()
    {
        ShowLetter(true);
        PlayFillFx();
        EventManager.Instance.DispatchEvent(CustomEvent.EventTypeVal.RefreshLetterAlpha, this);
        GameViewLogicData.Instance.StageData.NowPlaneData?.PlayComboTips();
    }
}
