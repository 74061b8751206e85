/// <summary>
/// Carries a prosperity level that may be null, distinct from 0.
/// </summary>
[StandIn]
public sealed class ChangeProsperityData
{
    public int? userProsperityLevel;
}
