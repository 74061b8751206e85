/// <summary>What the story's views show when they are opened alone.</summary>
static class StorySamples
{
    [ViewSample("MsgStoryView")]
    static MsgStoryViewData Chat() => new() { TaskID = 9001 };

    [ViewSample("PotraitTest")]
    static ICharacterItem Undrawn() => new() { chaName = "Otto" };

    [ViewSample("CharacterNameView")]
    static CharacterNameViewData Naming() => new() { ChangeNameType = 1 };

    /// <summary>The view takes no data: it is given a line as soon as it is open.</summary>
    [ViewSample("DialogView")]
    static object Conversation()
    {
        Tween.After(0.05, static () =>
        {
            ObjectManager.GetInstance().userDataModel.UserName = "Orvia";
            var dialog = GameObject.FindComponent<DialogViewLogic>();
            var line = new QZSayDialogEvent2_0 { DialogAction = "1", PotraitIdList = [21, 0, 61], SayPotraitId = 21, dialogId = "S9001_1" };
            dialog.PlayDialogNew(line, null);
            dialog.skipBtn.SetActive(true);
        });
        return null;
    }
}
