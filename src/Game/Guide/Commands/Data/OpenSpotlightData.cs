/// <summary>
/// Lists the spotlight's targets; the list is empty, not null, by default.
/// </summary>
public sealed class OpenSpotlightData
{
    public List<SpotlightData> ObjectDatas = [];
}
