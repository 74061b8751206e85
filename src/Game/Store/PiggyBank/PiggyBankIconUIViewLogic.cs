/*
 * Shows the bank's coins and remaining time, and opens the sale screen on a click. The same class
 * serves home and the results; the parameter tells them apart. At home, init plays the last
 * level's gain once and clears it in the model, while on the results it shows the plain total.
 * Timer events refresh the countdown and close a bank that has run out, and the model's close
 * event hides the icon.
 */
using QTK;

/// <summary>The piggy bank's icon, at home and on the results. At home it shows once what the last level has put in.</summary>
public sealed class PiggyBankIconUIViewLogic : MainUIButtonLogic
{
    const string Template = "PiggyBankIconUIView";
    const string ShakeClip = "ui_PiggyBankIconUIView_shake_ani";
    /// <summary>The parameter of the icon on the results.</summary>
    const int OnResults = 1;

    public Text CountTimeText, CurPBCoinNumText, AddCoinText;
    public Animation AddCoinAnim, FullAnim;
    public GameObject PigCollectGo, pigFullGo, CollectNumGo;

    bool isPlayCollect;

    static PiggyBankModel Bank => Player.piggyBankModel;

    /// <returns>Null while there is no bank.</returns>
    public static PiggyBankIconUIViewLogic ShowOnResults(BaseViewLogic results, Transform parent)
    {
        if (!Bank.judgePiggyBankOpen())
            return null;
        var icon = ComponentUtil.CreateGameObject(results.Load<GameObject>(Template), parent).Name(Template).GetComponent<PiggyBankIconUIViewLogic>();
        (icon.loader, icon.parameter) = (results.resLoader, OnResults);
        icon.PlayAim(true);
        // The parameter has to be set before this call: init reads it to leave the gain for the
        // icon at home.
        icon.init();
        return icon;
    }

    protected override void OnEnable()
    {
        EventManager.Instance.AddEventListener(UserEventType.UPDATE_TIMER, OnUpdateTime);
        EventManager.Instance.AddEventListener(UserEventType.CLOSE_PIGGYBANK_EVENT, OnClosePiggyBank);
    }

    protected override void OnDisable()
    {
        EventManager.Instance.RemoveEventListener(UserEventType.UPDATE_TIMER, OnUpdateTime);
        EventManager.Instance.RemoveEventListener(UserEventType.CLOSE_PIGGYBANK_EVENT, OnClosePiggyBank);
    }

    public override void init()
    {
        // While the gain is playing, a second init must not overwrite the old total that is still
        // on show.
        if (!isPlayCollect)
        {
            // Sampling the shake at its end puts the icon in its resting pose without playing the
            // clip.
            AddCoinAnim.Sample(ShakeClip, AddCoinAnim[ShakeClip].Length);
            if (parameter is not OnResults && Bank.SettlementAddCoinNum > 0)
                PlayAddCoinText();
            else
                InitPigShow(Bank.CurPiggyBankCoin);
        }
        OnUpdateTime(0, null);
    }

    public void OnClickUI()
    {
        if (IsMutipleTouch())
            return;
        var data = new PiggyBankShowViewData { state = parameter is OnResults ? PiggyBankShowViewData.FromResults : PiggyBankShowViewData.FromHome };
        ViewManager.Instance.ShowView<PiggyBankShowViewLogic>(data, ViewManager.ViewLayer.NORMAL, true);
    }

    /// <summary>
    /// A full bank swaps the collecting pig and its number for the full pig and its looping or
    /// single clip, as the clip is set up.
    /// </summary>
    void InitPigShow(int coins)
    {
        bool isFull = coins >= Bank.FullCoinNum;
        PigCollectGo.SetActive(!isFull);
        CollectNumGo.SetActive(!isFull);
        pigFullGo.SetActive(isFull);
        FullAnim.SetSelfActive(isFull);
        CurPBCoinNumText.Value = $"{coins}";
        if (isFull)
            FullAnim.Play("ui_PiggyBankIconUIView_full_ani");
    }

    void PlayAddCoinText()
    {
        isPlayCollect = true;
        // Starts from the total before the level: with 130 in the bank and 10 gained it shows 120,
        // then 130 after the second delay.
        InitPigShow(Bank.CurPiggyBankCoin - Bank.SettlementAddCoinNum);
        AddCoinText.Value = $"{Bank.SettlementAddCoinNum}";
        // Cleared at once, so that a later init does not play the same gain again.
        Bank.SettlementAddCoinNum = 0;
        this.After(1, () => this.PlayClip(AddCoinAnim, ShakeClip));
        this.After(2, () =>
        {
            AudioManager.Instance.PlayEffect("sound_main_cunqianguan_shouqian");
            InitPigShow(Bank.CurPiggyBankCoin);
            isPlayCollect = false;
        });
    }

    void OnUpdateTime(int tag, object data)
    {
        long left = Bank.GetCountDownTime();
        CountTimeText.Value = TimeUtils.GetTimeFormat(Math.Max(0, left));
        if (left > 0)
            return;
        // This also raises the close event, so other icons of the bank hide too.
        Bank.ClosePiggyBank();
        GameObject.SetActive(false);
    }

    void OnClosePiggyBank(int tag, object data) => GameObject.SetActive(false);
}
