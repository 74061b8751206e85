/// <summary>The last task that was done. No model keeps it: it only says whether a game has lost some.</summary>
public sealed class ChapterRespond : IRespond
{
    public void Process(object data) { }
    public void SpecialProcess(object data) { }
    public object Toobtain() => null;
}
