/*
 * Lets the player keep, type or draw a name, stores it in the user data and reports how it came
 * about. OnEnter fills the field with the known name or a drawn one, OnInputChange and
 * OnRandomClick keep finishType up to date, and OnConfirmClick saves and then leaves through
 * OnCloseClick. Both ways out share isDone, so CallBack runs at most once.
 */
using Newtonsoft.Json.Linq;
using QTK;

/// <summary>Asks for the player's name or the dog's, and proposes one.</summary>
[PrefabPath("CharacterNameView")]
public sealed class CharacterNameViewLogic : DialogLogic
{
    const int Dog = 1;
    const int Typed = 1, Drawn = 2;

    public Text TitleTxt;
    public InputField NameInput;
    public AniButton CloseBtn, RandomBtn, ConfirmBtn;
    /// <summary>Whoever is being named.</summary>
    public Image Face;

    CharacterNameViewData Data;
    int finishType, randomNum;
    bool isDone;
    /// <summary>Not the player's own word: the first letter that he types takes its place.</summary>
    string proposal;

    bool IsDog => Data.ChangeNameType == Dog;
    static UserDataModel Profile => Player.userDataModel;
    /// <summary>
    /// The first of the tasks being done, or -1 when there is none.
    /// </summary>
    static int TaskId => Player.townTaskModel.GetDoingTaskList() is [var first, ..] ? first : -1;

    public override void OnEnter()
    {
        Data = DataOrNew<CharacterNameViewData>();
        CloseBtn.SetSelfActive(Data.IsChangeName);
        bool hasArrivedJustNow = QZStoryManager.Instance.GetCharacter(QZStoryManager.TownHeroine) is not null;
        if (StoryDataManager.Instance.GetPotrait(IsDog ? "Dog" : hasArrivedJustNow ? "OrviaArriving" : "Orvia", "joy") is { } face)
            Face.Sprite = resLoader.LoadSprite(face.aniName);
        Face.Enabled = Face.Sprite is not null;
        string known = IsDog ? Profile.PetName : Profile.UserName;
        NameInput.Value = proposal = known.IsNotNullAndEmpty() ? known : DrawName(!IsDog);
        // Called by hand so that the button and finishType fit the first text. A proposal that is
        // confirmed untouched is therefore reported as Typed.
        OnInputChange(NameInput.Value);
        Write();
        AnalyticInit.OnEvent(IsDog ? "g_dogname_start" : "g_name_start", Json.Write(new JObject { ["g_task_id"] = TaskId }));
        QZStoryAutoRun.Instance.TriggerCmd(RunCmdType.CLICK_DIALOG, OnConfirmClick);
    }

    public override void SetLocalization(int tag, object data) => LocalizedLang.SetUITextLocalization(TitleTxt, IsDog ? "DogName" : "PlayerName");

    public void OnInputChange(string text)
    {
        ConfirmBtn.SetUsable(!string.IsNullOrWhiteSpace(text));
        finishType = Typed;
    }

    public void OnRandomClick()
    {
        randomNum++;
        NameInput.Value = proposal = DrawName(false);
        // Set after the field, since a change notice raised by that assignment would put Typed
        // back. Two draws followed by an edit are reported as Typed with a randomNum of 2.
        finishType = Drawn;
        Write();
        ConfirmBtn.GetComponentInParent<AfterRest>().Come();
    }

    /// <summary>There is nothing else to write in: who has pressed beside the field goes on typing there.</summary>
    public void OnInputLeft(string text) => this.After(0, Write);

    public void OnConfirmClick()
    {
        // A missing or empty name changes nothing and leaves the view open.
        if (isDone || NameEntry.Read(NameInput) is not { Length: > 0 } name)
            return;
        // Stored before OnCloseClick, so that CallBack already finds the new name in the profile.
        if (IsDog)
            Profile.PetName = name;
        else
            Profile.UserName = name;
        var report = new JObject { ["g_name_finish_type"] = finishType, ["g_name_random"] = randomNum, ["g_name_use"] = name, ["g_task_id"] = TaskId };
        AnalyticInit.OnEvent(IsDog ? "g_dogname_finish" : "g_name_finish", Json.Write(report));
        OnCloseClick();
    }

    public void OnCloseClick()
    {
        if (isDone)
            return;
        // Set before CallBack, so that a callback which leads back here cannot close the view
        // twice.
        isDone = true;
        Data.CallBack?.Invoke();
        CloseViewAin();
    }

    void Write()
    {
        // OnInputLeft puts this call off, so it can arrive when the view is already closing.
        if (isDone)
            return;
        if (NameInput.Value == proposal)
            NameInput.FocusAll();
        else
            NameInput.Focus();
    }

    string DrawName(bool isFemale) => StaticDataManager.instance.GetUserNameByRandom(isFemale, IsDog ? Dog : 0);
}
