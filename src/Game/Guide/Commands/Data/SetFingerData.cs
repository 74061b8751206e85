/// <summary>
/// Pairs targets with finger settings by index; a missing setting becomes a default one.
/// </summary>
public sealed class SetFingerData
{
    public List<GuideObjectData> ObjectDatas = [];
    public List<FingerData> FingerDatas = [];
}
