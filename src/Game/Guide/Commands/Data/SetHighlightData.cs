/// <summary>
/// Lists the targets that SetHighlightCmd adds one by one, in order.
/// </summary>
public sealed class SetHighlightData
{
    public List<GuideObjectData> ObjectDatas = [];
}
