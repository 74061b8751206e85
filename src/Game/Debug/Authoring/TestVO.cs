/// <summary>
/// TestModel finds these by id; the first match wins.
/// </summary>
public sealed class TestVO : QTK.BaseVO
{
    public int id;
    public string name = "name";
    public bool isOk = true;
}
