/*
 * Plays the bank's collecting scene between a won level and its results. OnEnter books the coins
 * at once, so skipping the scene loses none. The tween brings the content in, holds it and takes
 * it out again; its end or a click on skip leads to ShowResults, which opens the success screen
 * with the data passed through.
 */
using QTK;

/// <summary>The piggy bank takes its coins before the results; opened with a <see cref="PiggyBankSettlementViewData"/>.</summary>
[PrefabPath("PiggyBankSettlementView")]
public sealed class PiggyBankSettlementViewLogic : BaseViewLogic
{
    const float Overshoot = -22;
    const float StaySeconds = 2;

    public Image BackBg;
    public CanvasGroup contentNode;
    public Text collectGoldNumText, bubbleGoldNumText;
    public Animation PigPlayAnim;
    public GameObject PigCollectGo, pigFullGo;

    [NotCopied] public PiggyBankSettlementViewData Data;

    Tween show;

    public override void OnEnter()
    {
        Data = DataOrNew<PiggyBankSettlementViewData>();
        this.CoverHud();
        AudioManager.Instance.StopMusic();
        var bank = Player.piggyBankModel;
        // The coins go in before the state is read, so a bank filled by this very level already
        // shows as full.
        bank.CollectLevel();
        bool isFull = bank.judgeCurPiggyBankStateIsFull();
        BackBg.Sprite = Load<Sprite>($"ui_main_scene_theme_{CrossTools.GetColor()}");
        collectGoldNumText.Value = $"{bank.Coefficient}";
        bubbleGoldNumText.Value = isFull ? LocalizedLang.GetUIValueByKey(LangTypeKey.Piggy_tips) : $"{bank.CurPiggyBankCoin}";
        PigCollectGo.SetActive(!isFull);
        pigFullGo.SetActive(isFull);
        PigPlayAnim.Play(isFull ? "ui_PiggyBankShowView_play_full_ani" : "ui_PiggyBankShowView_play_pig_ani");

        var content = contentNode.Transform;
        // The start height is kept, as the content leaves to where it came from.
        float away = content.LocalPosition.Y;
        // It arrives by 0.66, overshooting to -22 and settling at 0. At 2 it swings back, and it
        // is gone by 2.66.
        show = new Sequence()
            .Insert(0, content.LocalMoveYTo(Overshoot, 0.5)).Insert(0, contentNode.FadeTo(1, 0.4)).Insert(0.5, content.LocalMoveYTo(0, 0.16))
            .InsertCallback(0.5, static () => AudioManager.Instance.PlayEffect("sound_main_cunqianguan_shouqian"))
            .Insert(StaySeconds, content.LocalMoveYTo(Overshoot, 0.16)).Insert(StaySeconds + 0.16, content.LocalMoveYTo(away, 0.5))
            .Insert(StaySeconds + 0.26, contentNode.FadeTo(0, 0.4)).OnComplete(ShowResults).SetTarget(this);
    }

    /// <summary>
    /// Back is swallowed; the way out is skipping or waiting.
    /// </summary>
    public override bool OnBackPressed() => true;

    /// <summary>It comes after every level, so nobody has to sit through it.</summary>
    public void OnClickSkip()
    {
        // Once the tween has ended the results are already opening, so a late click does nothing.
        if (!show.IsActive)
            return;
        // Stopped first, so that its own ending does not open the results a second time.
        show.Kill();
        ShowResults();
    }

    /// <summary>They open first, so that home does not show in between.</summary>
    void ShowResults()
    {
        ViewManager.Instance.ShowView<SuccessViewLogic>(Data.successViewData, ViewManager.ViewLayer.NORMAL, false);
        CloseView(false);
    }
}
