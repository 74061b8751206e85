/// <summary>The album's photos.</summary>
public sealed class PhotoRespond : IRespond
{
    /// <summary>
    /// During SyncServerDataToLocal the mirror's value is passed, or the archive's own if the
    /// mirror has none for this key.
    /// </summary>
    public void Process(object data) => Player.albumCollectionModel.SyncServerPhotoData(data);
    public void SpecialProcess(object data) => Player.albumCollectionModel.DataConflictChangePhoto(data);
    public object Toobtain() => Player.albumCollectionModel.GetPhotoDataToServer();
}
