/// <summary>What a point of the ways offers.</summary>
public static class WayPoints
{
    extension(ITownMapPathPoint point)
    {
        public bool Is(MapPointType kind) => point.ActionType.Contains((int)kind);

        /// <summary>One of the things that are done there; null when there is none.</summary>
        public ActionInfo AnyAction() => point.ActionInfoList is { Count: > 0 } actions ? actions[NpcManager.Instance.RandomIndex(actions.Count)] : null;
    }
}
