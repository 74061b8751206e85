using QTK;
using Level = CustomEvent.EventTypeVal;

/// <summary>Covers every open cell with a question mark: the player picks the one that the rocket is to uncover.</summary>
[PrefabPath("FingerHintView")]
public sealed class FingerHintViewLogic : BaseViewLogic
{
    const float RocketSeconds = 1;

    public Button CloseBtn;

    [NotCopied] public FingerHintViewData Data;
    [NotCopied] public Camera UICamera;
    /// <summary>The cell on which the finger came down.</summary>
    [NotCopied] public GeneralLetter selectBox;
    [NotCopied] public List<GeneralLetter> letterBoxes = [];
    [NotCopied] public List<GeneralLetter> selectLetters = [];

    public override bool HasPlayer => true;

    public override void OnEnter()
    {
        Data = DataOrNew<FingerHintViewData>();
        Init();
        DispatchEvent(Level.UPDATE_FINGERBTN, false);
        DispatchEvent(Level.BAN_OPERTION, true);
        UpdateView();
    }

    public override void OnExit()
    {
        base.OnExit();
        Recover();
        Player.wheelModel.ShowFingerClose = true;
        DispatchEvent(Level.UPDATE_FINGERBTN, true);
        DispatchEvent(Level.BAN_OPERTION, false);
    }

    /// <summary>The same as the close button. A rocket on its way arrives first.</summary>
    public override bool OnBackPressed()
    {
        if (CloseBtn.GameObject.ActiveInTree)
            onClickClose();
        return true;
    }

    /// <summary>What has been paid for must be used.</summary>
    public void UpdateView() => CloseBtn.SetSelfActive(!Data.isAd && Player.wheelModel.ShowFingerClose);

    public void onClickClose() => CloseView(false);

    protected override void OnFrame()
    {
        if (!Input.PointerDown && !Input.PointerUp || selectLetters.Count > 0)
            return;
        var under = getTouchLetterBox(Input.PointerPosition);
        if (Input.PointerDown)
        {
            selectBox = under;
            return;
        }
        if (under is not null && under == selectBox)
            doSelectLogic(under);
        selectBox = null;
    }

    void Init()
    {
        UICamera = GetComponentInParent<Canvas>().RootCanvas.Camera;
        for (int i = 0; i < Data.letters.Count; i++)
            createGrid(Data.letters[i], i);
    }

    void createGrid(GeneralLetter gridLetter, int order)
    {
        var tile = ResCacheManager.Instance.GetRes<GeneralLetter>();
        tile.initView();
        tile.Name = "GridLetter";
        (tile.ID, tile.Index, tile.ConfigData) = (gridLetter.ID, gridLetter.Index, gridLetter.ConfigData);
        tile.Transform.SetParent(Transform, false);
        tile.Transform.ResetLocal();
        tile.GameObject.SetActive(true);
        tile.SetWenhao(true);
        tile.AddAniButton();
        tile.Transform.Position = gridLetter.Transform.Position;
        var size = GameViewLogicData.Instance.StageData.m_NowPlaneData.LocalScale;
        tile.Transform.LocalScale = Vector3.Zero;
        tile.Transform.ScaleTo(size, 0.25).SetEase(Ease.OutBack).SetDelay(order * 0.015);
        foreach (var element in gridLetter.Elements)
            createElement(element, tile);
        letterBoxes.Add(tile);
    }

    static void createElement(GameLetterElement Element, GeneralLetter letterBg)
    {
        var item = ResCacheManager.Instance.GetRes<GameLetterElement>();
        item.Name = "GameLetterElement";
        item.Transform.SetParent(letterBg.Content.Transform, false);
        item.Transform.ResetLocal();
        item.GameObject.SetActive(true);
        item.SetData(Element.Data);
        letterBg.SetWenhao(false);
        letterBg.Elements.Add(item);
    }

    GeneralLetter getTouchLetterBox(Vector2 pos)
    {
        pos = judgeScreenRange(pos);
        foreach (var box in letterBoxes)
            if (UICamera.ScreenToLocal(box.RectTransform, pos, out var local) && MathF.Abs(local.X) < box.RectTransform.Width / 2
                && MathF.Abs(local.Y) < box.RectTransform.Height / 2)
                return box;
        return null;
    }

    static Vector2 judgeScreenRange(Vector2 point) => Vector2.Clamp(point, Vector2.Zero, Engine.Screen.Size);

    void doSelectLogic(GeneralLetter select)
    {
        if (Data.letters.Find(letter => letter.Index == select.Index) is not { } cell || !Data.isAd && !PropPayment.Pay(EItemID.Finger))
            return;
        Player.userADDataModel.useItemID = EItemID.Finger;
        AudioManager.Instance.PlayEffect("sound_button_rocket_2");
        selectLetters = [cell];
        DispatchEvent(Level.RefreshTimeLimitedProps, (int)EItemID.Finger);
        DispatchEvent(Level.FlyRocketToLetter, cell.Transform.Position);
        DispatchEvent(Level.FillGroupLetters, selectLetters);
        foreach (var part in Transform)
            part.GameObject.SetActive(false);
        var config = cell.ConfigData;
        this.After(RocketSeconds, () =>
        {
            DispatchEvent(Level.LetterPlayRocketFx, config);
            CloseView(false);
        });
    }

    void Recover()
    {
        foreach (var box in letterBoxes)
        {
            foreach (var item in box.Elements)
                item.Recovery();
            box.Elements = [];
            box.Recovery();
        }
        letterBoxes.Clear();
    }
}
