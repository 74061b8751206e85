/// <summary>
/// Lists the targets to let through; slots and objects may be mixed.
/// </summary>
public sealed class SetTouchObjectData
{
    public List<GuideObjectData> ObjectDatas = [];
}
