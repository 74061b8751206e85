using QTK;

/// <summary>The heroine, her sentence and perhaps a button. They pop in one after another.</summary>
public sealed class GuideDialog : Component
{
    /// <summary>What is shorter than this stands in the middle.</summary>
    const float LineWidth = 408;

    public Text textObj;
    public Transform HeadTransform, TextTransform;
    [Optional] public Transform BtnTransform, EffectJiantouWu;
    [Optional] public GameObject GotItBtn;

    [NotCopied] public bool IsShowArrow;

    /// <summary>Takes a key, and gives the sentence.</summary>
    public string text
    {
        get => textObj.Value;
        set
        {
            textObj.Value = Sentence(value);
            textObj.Align = textObj.PreferredWidth >= LineWidth ? TextAlign.MiddleLeft : TextAlign.MiddleCenter;
            if (GotItBtn.Exists())
                GuideManager.Instance.InterceptView?.AddTouchObject(GotItBtn);
        }
    }

    /// <param name="callback">Called when the sentence can be read.</param>
    public void PlayShowAnim(Action callback)
    {
        foreach (var part in (Transform[])[HeadTransform, TextTransform, BtnTransform, EffectJiantouWu])
            part?.LocalScale = Vector3.Zero;
        AudioManager.Instance.PlayEffect("cound_plot_duihua");
        var show = new Sequence().Append(Pop(HeadTransform, 0.2)).Append(Pop(TextTransform, 0.4)).AppendCallback(() => callback?.Invoke());
        if (BtnTransform is not null)
            show.Append(Pop(BtnTransform, 0.4));
        if (IsShowArrow && EffectJiantouWu is not null)
            show.AppendInterval(0.4).Append(Pop(EffectJiantouWu, 0.3));
        show.SetTarget(this);
    }

    public void OnGotoClick()
    {
        if (GuideManager.Instance.GotitClickAny)
            EventManager.Instance.DispatchEvent(UserEventType.GUIDE_CLICK, null);
    }

    static Tween Pop(Transform part, double seconds) => part.ScaleTo(1, seconds).SetEase(Ease.OutBack);

    /// <summary>"_A" is for all; otherwise each package has its own, and the challenge one for steps and one for time.</summary>
    static string Sentence(string key)
    {
        if (LocalizedLang.GetUIValueByKey(key + "_A") is var common && common != key + "_A")
            return common;
        bool isChallenge = GameViewLogicData.Instance.GameCsvType == GameCSVType.Challenge && (key.Contains("Guide_6_007_2") || key.Contains("Guide_6_008"));
        return LocalizedLang.GetUIValueByKey(key + (GameConst.GAME_TYPE != GameConstType.MAIN ? "_S"
            : !isChallenge ? "_M"
            : ABTestManager.Instance.ChallengeABTestTag == 1 ? "_M_S" : "_M_T"));
    }
}
