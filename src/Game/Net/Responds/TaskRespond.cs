/// <summary>The player's tasks. Only a rebuild takes the server's.</summary>
public sealed class TaskRespond : IRespond
{
    public void Process(object data) { }
    public void SpecialProcess(object data) => ObjectManager.GetInstance().townTaskModel.DataConflictChange(data);
    public object Toobtain() => ObjectManager.GetInstance().townTaskModel.GetTaskDataToServer();
}
