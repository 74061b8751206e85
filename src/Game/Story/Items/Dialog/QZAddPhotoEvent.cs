/// <summary>Shows a photo. One that is not in the album is shown plainly.</summary>
public sealed class QZAddPhotoEvent : RegisteredEvent
{
    public string photoName = "";
    /// <summary>How dark it gets behind it.</summary>
    public float alpha = 0.8f;
    public float scale = 0.8f;
    /// <summary>The story waits until the player has seen it.</summary>
    public bool isWait;
    /// <summary>It stays during the next line.</summary>
    public bool isResident;
    public bool isFlash;

    public override void Trigger()
    {
        if (Manager.isSkip || Manager.Dialog is not { } dialog)
            return;
        int type = StaticDataManager.instance.GetPhotoVoByName(photoName)?.Type ?? StoryPhoto.PlainType;
        dialog.ShowPhoto(photoName, alpha, type, scale, isResident, true, isWait ? Playback.Hold() : null);
    }
}
