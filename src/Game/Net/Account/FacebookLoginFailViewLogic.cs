/*
 * Shows one of two messages with the buttons that fit it, chosen by the flag in the view data:
 * confirm alone while the tables are not loaded, otherwise cancel and retry.
 */
using QTK;

/// <summary>Says that the game could not be tied to the account, and offers another try.</summary>
[PrefabPath("FacebookLoginFailView")]
public sealed class FacebookLoginFailViewLogic : CountedDialogLogic
{
    public Text lbContent;
    public GameObject btnCancel, btnRetry, btnConfirm;

    public override void SetLocalization(int tag, object data)
    {
        bool isTooEarly = DataOrNew<FacebookLoginFailViewLogicData>().UnHotUpdatedTipsView;
        lbContent.Value = LocalizedLang.getString(isTooEarly ? "Facebook_Binding_UnUpdatedTips" : "Facebook_Binding_Failed");
        btnCancel.SetActive(!isTooEarly);
        btnRetry.SetActive(!isTooEarly);
        btnConfirm.SetActive(isTooEarly);
    }

    public void OnClickClose() => CloseViewAin();
    /// <summary>
    /// A login id that is already kept makes Connect skip the sign-in and ask for the binding
    /// alone.
    /// </summary>
    public void OnClickRetry() => CloseViewAin(static () => AccountButton.Connect(SDKManager.Instance.thridAccountManager.WantLoginUseType), false);
}
