/// <summary>Compares the two games after the server has refused an upload.</summary>
public sealed class GetDataCallBack : ICallBack
{
    public void CallBack(object data) => ServerManager.Instance.DataSelectionProcessing(ServerManager.Instance.ParseServerData(Json.Write(data)));
}
