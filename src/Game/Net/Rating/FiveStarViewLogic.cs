/*
 * Runs the rating dialog in one of two modes, which OnEnter picks from the RateConfig setting:
 * stars with a confirm button, or a plain request. The plain request and a full row of stars lead
 * through GoRate to the rating page, while fewer stars lead to an offer to write a mail, if mail
 * can be sent. GoRate, GoMail and the answer without mail end in Finish, which reports the answer
 * and marks the player as having rated. Closing the dialog only reports.
 */
using Newtonsoft.Json.Linq;
using QTK;

/// <summary>Asks how the player likes the game: five stars lead to where it can be rated, fewer to a letter to us.</summary>
[PrefabPath("FiveStarView")]
public sealed class FiveStarViewLogic : CountedDialogLogic
{
    const int Closed = 0, Mailed = 1, Rated = 2;
    const int NoAnswer = -1;
    const float CloseGuardSeconds = 0.4f;

    public List<GameObject> starList = [];
    public GameObject stars, btnConfirm, btnFeedback;
    public Text textContent, textConfirm;
    /// <summary>Where the question stands when there are no stars above it.</summary>
    public Transform plainPlace;

    /// <summary>
    /// Stays 1 in the plain mode; with stars, OnEnter sets it to 0 until one is chosen.
    /// </summary>
    [NotCopied] public int grade = 1;
    [NotCopied] public int closeType;
    [NotCopied] public bool isClickBtn;
    /// <summary>A plain request with two buttons, without stars.</summary>
    [NotCopied] public bool isCheckMode;

    public override void OnEnter()
    {
        this.CoverHud();
        isCheckMode = StaticDataManager.instance.getConfigConstant("RateConfig", "") == "1";
        stars.SetActive(!isCheckMode);
        btnFeedback.SetActive(isCheckMode && NativeManager.CanSendMail);
        if (isCheckMode)
            textContent.Transform.LocalPosition = plainPlace.LocalPosition;
        else
            onClickStar(-1);
        _onEvent(true, NoAnswer, grade, closeType);
    }

    public override void SetLocalization(int tag, object data)
    {
        textConfirm.Value = LocalizedLang.getString(isCheckMode ? "Rate_Btn_Rate" : "Confirm");
        LanguageModel.JapanTextAlignLeft([textContent]);
    }

    public override bool OnBackPressed()
    {
        if (!isPlayAnimation)
            onClickClose();
        return true;
    }

    /// <summary>
    /// The index counts from 0: index 2 lights three stars and gives grade 3. Index -1 lights none,
    /// gives grade 0 and hides the confirm button.
    /// </summary>
    public void onClickStar(int index)
    {
        for (int i = 0; i < starList.Count; i++)
            starList[i].SetActive(i <= index);
        grade = index + 1;
        btnConfirm.SetActive(index >= 0);
    }

    public void onClickGoRate()
    {
        if (isCheckMode || grade >= starList.Count)
            GoRate();
        else if (NativeManager.CanSendMail)
            OfferMail();
        else
            // With nobody to write to, the stars are the whole answer.
            Finish(Closed, NoAnswer);
        // This also closes the dialog when mail was only offered, and the callbacks of that offer
        // still use its grade, closeType and isClickBtn afterwards.
        ViewManager.Instance.CloseView(GameObject, !isCheckMode);
    }

    public void OnClickFeedback()
    {
        GoMail();
        CloseView(false);
    }

    public void onClickClose()
    {
        if (isClickBtn)
            return;
        (isClickBtn, closeType) = (true, Closed);
        // Until this runs, a second click on close is ignored and Finish refuses an answer.
        this.After(CloseGuardSeconds, () => isClickBtn = false);
        _onEvent(false, NoAnswer, grade, closeType);
        CloseViewAin();
    }

    public void GoRate()
    {
        var native = SDKManager.Instance.nativeManager;
        // Finish comes first, so the answer is reported and marked even if there is no page to
        // open.
        if (Finish(Rated, 0) && native.GetPraiseUrl() is { Length: > 0 } page)
            native.OpenURL(page);
    }

    public void GoMail()
    {
        if (!Finish(Mailed, 1))
            return;
        AnalyticInit.OnEvent("g_email", "");
        AudioManager.Instance.PlayEffect("sound_button_click");
        NativeManager.WriteToSupport();
    }

    /// <summary>
    /// Opening sends the level alone. On closing, g_rate_mail_type is 1 for a mail, 0 for a rating
    /// or a declined mail, and left out for NoAnswer.
    /// </summary>
    public void _onEvent(bool isOpen, int later, int grade, int closeType)
    {
        var values = new JObject { ["g_level_id"] = Player.gameDataModel.gameDataVO?.stage ?? 0 };
        if (!isOpen)
        {
            values["g_rate_type"] = closeType;
            if (later != NoAnswer)
                values["g_rate_mail_type"] = later;
            values["g_rate_result"] = grade;
        }
        AnalyticInit.OnEvent(isOpen ? "rate_open" : "rate_close", Json.Write(values));
    }

    /// <returns>False when the player has answered before.</returns>
    bool Finish(int how, int later)
    {
        if (isClickBtn)
            return false;
        (isClickBtn, closeType) = (true, how);
        _onEvent(false, later, grade, closeType);
        Player.userDataModel.setIsRated(true);
        return true;
    }

    /// <summary>
    /// Declining reports the grade without going through Finish, so it does not mark the player as
    /// having rated.
    /// </summary>
    void OfferMail() => ViewManager.Instance.ShowView<CommonAlertViewLogic>(new CommonAlertViewData
    {
        AlertType = 2,
        title = LocalizedLang.getString("Rate_Email_Title"),
        content = LocalizedLang.getString("Rate_Email_Content"),
        SureBtnStr = LocalizedLang.GetUIValueByKey(LangTypeKey.Currency_OK),
        CancelBtnStr = LocalizedLang.GetUIValueByKey(LangTypeKey.Currency_Later),
        SureCallback = GoMail,
        CancelCallback = () => _onEvent(false, 0, grade, closeType),
    }, ViewManager.ViewLayer.MESSAGE, true);
}
