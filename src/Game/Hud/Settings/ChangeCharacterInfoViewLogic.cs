/*
 * Loads the profile into a name field and a portrait list, and writes both back only on
 * confirmation. A tapped cell hands its portrait to OnItemClickCallBack, which keeps it in
 * CurrentCharacter until then. Every way out runs through Close, which reports before the view
 * goes.
 */
using QTK;

/// <summary>Lets the player choose a name and a portrait.</summary>
[PrefabPath("ChangeCharacterInfoView")]
public sealed class ChangeCharacterInfoViewLogic : CountedDialogLogic
{
    /// <summary>
    /// The numbers are sent as g_close_type, so reordering the members would change what reports
    /// mean.
    /// </summary>
    enum Closed { ByButton = 1, ByTapOutside, Confirmed }

    public AniButton ConfirmBtn;
    public InputField NameInput;
    public CircularListView HeadList;

    /// <summary>
    /// The pending choice; null when the saved id finds nothing and no character has been met.
    /// </summary>
    [NotCopied] public IAlbumCharacterVO CurrentCharacter;

    int m_UseRandomNum;

    static UserDataModel Profile => Player.userDataModel;

    public override void OnEnter()
    {
        var tasks = Player.townTaskModel.GetReceiveTaskIDList();
        Report("g_name_open", ("g_task_id_list", tasks is null or [] ? "" : SerializeHelper.ToJson(tasks)));
        var met = Player.albumCollectionModel.GetAllCollectionCharacter();
        CurrentCharacter = StaticDataManager.instance.AlbumCharacterMap.GetItem(Profile.CharacterID) ?? met.FirstOrDefault();
        NameInput.Value = Profile.UserName ?? "";
        OnInputChange(NameInput.Value);
        // Comes after CurrentCharacter is set, because each cell reads it in Init to mark itself.
        HeadList.UpdateList(met, this);
    }

    /// <summary>
    /// A press during the animation is swallowed: nothing closes, yet it counts as handled.
    /// </summary>
    public override bool OnBackPressed()
    {
        if (!isPlayAnimation)
            OnCloseClick();
        return true;
    }

    public void OnCloseClick() => Close(Closed.ByButton);
    public void OnClickEmpty() => Close(Closed.ByTapOutside);
    public void OnInputChange(string name) => ConfirmBtn.SetUsable(!string.IsNullOrWhiteSpace(name));

    public void OnItemClickCallBack(IAlbumCharacterVO data)
    {
        CurrentCharacter = data;
        foreach (var cell in HeadList.GetItemList)
            cell.GetComponent<CharacterHeadItemLogic>().SetSelectState(data.CharacterID);
    }

    public void OnClickRandom()
    {
        NameInput.Value = StaticDataManager.instance.GetUserNameByRandom(false, 0);
        m_UseRandomNum++;
    }

    public void OnClickConfirm()
    {
        // Without a name the dialog stays open and the profile is untouched.
        if (NameEntry.Read(NameInput) is not { Length: > 0 } name)
            return;
        // With no portrait chosen the old id stays.
        Profile.CharacterID = CurrentCharacter?.CharacterID ?? Profile.CharacterID;
        Profile.UserName = name;
        DispatchEvent(UserEventType.UPDATE_USER_INFORMATION, null);
        Close(Closed.Confirmed);
    }

    void Close(Closed how)
    {
        // After a confirmation the profile is already written, so this reports the new name and
        // portrait.
        Report("g_name_close", ("g_close_type", (int)how), ("g_random_number", m_UseRandomNum));
        CloseViewAin();
    }

    static void Report(string name, params (string Key, object Value)[] more)
    {
        var values = new Dictionary<string, object> { ["g_name"] = Profile.UserName, ["g_portrait"] = Profile.CharacterID };
        foreach (var (key, value) in more)
            values[key] = value;
        AnalyticInit.OnEvent(name, SerializeHelper.ToJson(values));
    }
}
