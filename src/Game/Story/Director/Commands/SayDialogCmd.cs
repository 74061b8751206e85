/// <summary>Waits until the player has read a line.</summary>
public sealed class SayDialogCmd : DirectorCmd<SayDialogData>
{
    public override void Init(object data)
    {
        base.Init(data);
        // Works on the record that the base call has just read, so the order matters.
        LocalizedLang.SetDialogLocalization(this.data);
    }

    protected override void Run()
    {
        if (Director.GetCharacter(data.chaId) is { } speaker)
            Director.Dialog.PlayDialog(data.chaId, Tables.GetPotraitById(data.expressId), data.dialogId, data.imagineId, data.isPhotoResident, true, () =>
            {
                // The speaker may have been destroyed while the player was still reading.
                if (speaker.Exists())
                    speaker.HideBubble();
                Done();
            });
        else
            Done();
        // Reached with or without a speaker, and without waiting for the player: PlayDialog only
        // takes the callback and returns.
        Director.Dialog.ShowNews(data.taskIdList, data.foodRecipeIdList, data.foodMaterialIdList);
    }
}
