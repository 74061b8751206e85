/// <summary>The player's tasks. Only a rebuild takes the server's.</summary>
public sealed class TaskRespond : IRespond
{
    public void Process(object data) { }
    public void SpecialProcess(object data) => Player.townTaskModel.DataConflictChange(data);
    public object Toobtain() => Player.townTaskModel.GetTaskDataToServer();
}
