/// <summary>
/// Names the room that SceneEventViewLogic shows, 102 unless the opener sets another.
/// </summary>
public sealed class SceneEventViewLogicData
{
    public int restaurantID = 102;
    public int openFrom = 1;
}
