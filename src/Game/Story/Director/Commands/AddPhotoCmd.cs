/// <summary>Shows a photo of the album; its record's chaId is the photo's id.</summary>
public sealed class AddPhotoCmd : DirectorCmd<AddPhotoData>
{
    protected override void Run()
    {
        if (StaticDataManager.instance.AlbumPhotoMap.GetItem(data.chaId) is { } photo)
            Run(data.isWait, done => Director.Dialog.ShowPhoto(photo.PicName, data.alpha, photo.Type, data.scale, data.isResident, true, done));
        else
            Done();
    }
}
