/// <summary>The album's photos.</summary>
public sealed class PhotoRespond : IRespond
{
    public void Process(object data) => ObjectManager.GetInstance().albumCollectionModel.SyncServerPhotoData(data);
    public void SpecialProcess(object data) => ObjectManager.GetInstance().albumCollectionModel.DataConflictChangePhoto(data);
    public object Toobtain() => ObjectManager.GetInstance().albumCollectionModel.GetPhotoDataToServer();
}
