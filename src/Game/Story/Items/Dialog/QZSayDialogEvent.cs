/*
 * Hands the line to the dialog and holds the story until the callback from HoldFor is called. A
 * skip finishes the conversation instead. Without a cast member no line is said, but the cards are
 * still shown.
 */
using Newtonsoft.Json.Linq;

/// <summary>A line in a conversation that other events open and close.</summary>
public sealed class QZSayDialogEvent : SayEvent
{
    /// <summary>The picture of the speaker's mood.</summary>
    public string potraitImage = "";
    public string imagineImage = "", cartoonImage = "", sayAnimation = "", insteadName = "";
    public int dir;

    public override void Init(JObject data, TrackGroup group) => Register();

    public override void Trigger()
    {
        if (Manager.Dialog is not { } dialog)
            return;
        if (Manager.isSkip)
        {
            dialog.FinishDialog(null);
            return;
        }
        if (CastMember is { } speaker)
        {
            // Returns before HoldFor, so a finished conversation does not pause the story. The
            // cards are left out as well.
            if (dialog.GetProgress() == DialogProgress.FINISHED)
                return;
            var mood = StoryDataManager.Instance.GetPotraitByName(potraitImage);
            dialog.PlayDialog(ChaId, mood, dialogId, -1, isPhotoResident, isPlaySayAnimation, HoldFor(speaker));
        }
        dialog.ShowNews(taskIdList, foodRecipeIdList, foodMaterialIdList);
    }
}
