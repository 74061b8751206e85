/*
 * Turns a designer's presses into events and shows the messages that come back the same way.
 * OnEnter registers the listeners and offers the words of the board in play. Begin sets Type for a
 * move or a turn, further presses send the details, and OnClickSave sends the finished motion and
 * sets Type back to None. WordList and TriggerWordList must keep the order of their drop-downs,
 * because a chosen word is looked up by the drop-down's index.
 */
using QTK;
using static EditLevelEventType;

/// <summary>A designer's panel over a running level. It only turns presses into commands; what acts on them is not part of the game.</summary>
[PrefabPath("EditLevelView")]
public sealed class EditLevelViewLogic : BaseViewLogic
{
    const float MessageSeconds = 2, LoadingSeconds = 10;

    public Dropdown WordsDropDown, TriggerWordDropDown;
    public Toggle RotateToggle, MoveToggle, RotateDirToggle;
    public InputField AngleInput;
    public Text MsgText, LoadingText, MoveTranceText;
    public GameObject Loading;

    [NotCopied] public EditLevelType Type;
    [NotCopied] public List<string> RotateWords = [], MoveWords = [], WordList = [], TriggerWordList = [];

    /// <summary>
    /// Keeps a second OnEnter from registering the listeners again, which would handle each event
    /// twice.
    /// </summary>
    bool isListening;

    /// <summary>
    /// Null when the list is empty or the index lies beyond it; the buttons that need a word then
    /// send nothing.
    /// </summary>
    string ChosenWord => WordList.ElementAtOrDefault(WordsDropDown.Value);

    /// <summary>Offers the words of the open board, also when another kind of editing is chosen.</summary>
    public override void OnEnter()
    {
        DebugConsole.HidePanel();
        if (!isListening)
            InitListeners();
        // Without a board in play both drop-downs are left empty.
        var words = GameViewLogicData.Instance.StageData.NowPlaneData?.WordList.Keys.ToList() ?? [];
        WordsDropDown.SetOptions(WordList = [.. words]);
        TriggerWordDropDown.SetOptions(TriggerWordList = [.. words]);
    }

    public void InitListeners()
    {
        isListening = true;
        AddEventListener(EL_MsgAlert, (_, text) => ShowMsg($"{text}"));
        AddEventListener(EL_ShowLoading, ShowLoading);
        AddEventListener(EL_RefreshWords, (_, _) => InitWordsDropDown());
        AddEventListener(CustomEvent.EventTypeVal.CLOSE_GAME, (_, _) => CloseView(false));
    }

    public void ShowMsg(string msg)
    {
        Log.I("======show  msg:" + msg);
        MsgText.Value = msg;
        this.After(MessageSeconds, () => MsgText.Value = "");
    }

    public void ShowLoading(int tag, object val)
    {
        Loading.SetActive(true);
        LoadingText.Value = $"{val}";
        // The sign goes by time alone; no event handled here takes it down.
        this.After(LoadingSeconds, () => Loading.SetActive(false));
    }

    /// <summary>
    /// Empties the list, so ChosenWord is null until words are offered again. The trigger words
    /// stay.
    /// </summary>
    public void InitWordsDropDown()
    {
        (WordList, RotateWords, MoveWords) = ([], [], []);
        WordsDropDown.SetOptions(WordList);
    }

    public bool FindDropDownItem(string text) => WordsDropDown.Options.Contains(text);

    /// <summary>
    /// One arrow for each step, in order: Up, Up, Left gives two up arrows and a left one. Whatever
    /// is not up, down or left counts as right.
    /// </summary>
    public static string GetTrace(List<EditMoveDir> trace) => string.Concat(trace.Select(static step => step switch
    {
        EditMoveDir.Up => ConstLevelConfig.Arrow_Up,
        EditMoveDir.Down => ConstLevelConfig.Arrow_Down,
        EditMoveDir.Left => ConstLevelConfig.Arrow_Left,
        _ => ConstLevelConfig.Arrow_Right,
    }));

    public void OnClickRotate()
    {
        ShowMsg("Pick all letters that are to turn, then their centre");
        Begin(EditLevelType.Rotate);
    }

    public void OnClickMove() => Begin(EditLevelType.Move);
    public void OnClickChooseCenter() => DispatchEvent(EL_SelectedRotateCenter, null);
    /// <summary>
    /// The number is cast unchecked, so the button must pass one that EditMoveDir knows.
    /// </summary>
    public void OnClickArrow(int direction) => DispatchEvent(EL_MoveLetters, (EditMoveDir)direction);
    public void OnClickDeleteAll() => SendWithoutTrace(EL_DeleteAll);
    public void OnClickSaveLevel() => SendWithoutTrace(EL_SaveEditLevel);
    public void OnClickClearWord() => SendWord(EL_ClearWord);
    public void OnClickShowWord() => SendWord(EL_ShowWord);
    public void OnClickClose() => CloseView(false);

    public void OnClickShow()
    {
        // A turn sends its angle and direction along, a move sends null, and the other kinds of
        // editing send nothing.
        if (Type == EditLevelType.None)
            ShowMsg("Neither move nor turn is chosen: press Cancel and begin again");
        else if (Type is EditLevelType.Move or EditLevelType.Rotate)
            DispatchEvent(EL_ShowAnim, Type == EditLevelType.Rotate ? Turn() : null);
    }

    public void OnClickSave()
    {
        if (Type is not (EditLevelType.Move or EditLevelType.Rotate))
            return;
        // A move carries only its trigger word, as its steps went out one by one through
        // OnClickArrow.
        var motion = Type == EditLevelType.Rotate ? Turn() : new EditParam();
        motion.TriggerValue = TriggerWordList.ElementAtOrDefault(TriggerWordDropDown.Value);
        DispatchEvent(EL_SaveWord, motion);
        Type = EditLevelType.None;
    }

    public void OnClickCancel()
    {
        // Type is left as it was, so the same kind of editing stays chosen after a cancel.
        DispatchEvent(EL_CancelEdit, null);
        if (Type == EditLevelType.Move)
            MoveTranceText.Value = "";
    }

    public void OnClickAdjust()
    {
        if (ChosenWord is not { } word)
            return;
        // Rotate wins when both toggles are on; with neither, the present kind is kept.
        Type = RotateToggle.Value ? EditLevelType.Rotate : MoveToggle.Value ? EditLevelType.Move : Type;
        DispatchEvent(EL_AdjustWord, word);
    }

    void Begin(EditLevelType type)
    {
        // Set before the two events go out, so that Type already holds the new kind when they are
        // handled.
        Type = type;
        SendWithoutTrace(EL_TileEnableSelected);
        DispatchEvent(EL_SetEditType, type);
    }

    void SendWithoutTrace(EditLevelEventType command)
    {
        MoveTranceText.Value = "";
        DispatchEvent(command, null);
    }

    void SendWord(EditLevelEventType command)
    {
        if (ChosenWord is { } word)
            DispatchEvent(command, new EditWordParam { Word = word, IsMove = MoveToggle.Value, IsRotate = RotateToggle.Value });
    }

    RotateParam Turn() => new() { Angle = AngleInput.Value.ToInt(), IsClick = RotateDirToggle.Value };
}
