using QTK;

/// <summary>What a closed list held flies to where it is kept. Pop-ups wait until it has been seen to arrive.</summary>
sealed class ListFlight
{
    const float FirstAfter = 0.05f, NextAfter = 0.12f;
    /// <summary>A cell that nobody reports as landed counts as landed after this.</summary>
    const float LongestFlight = 3;

    readonly List<AwardItemLogic> cells;
    readonly HashSet<AwardItemLogic> flying;
    readonly CellFlight flight;

    /// <summary>Lifts the cells off the list, which may close then.</summary>
    public ListFlight(List<AwardItemLogic> cells, bool isNew) => (this.cells, flying, flight) = (cells, [.. cells], new(cells, isNew));

    public void Start()
    {
        MainPopManager.Instance.HoldPopUps(this);
        var host = TouchManager.Instance;
        for (int i = 0; i < cells.Count; i++)
        {
            var cell = cells[i];
            host.After(FirstAfter + i * NextAfter, () => flight.Send(cell, () => Land(cell)));
            host.After(LongestFlight, () => Land(cell));
        }
    }

    void Land(AwardItemLogic cell)
    {
        if (!flying.Remove(cell))
            return;
        ItemDataModel.NotifyChanged(cell.ItemVo.id);
        cell.DestroyGameObjGracefully();
        if (flying.Count > 0)
            return;
        flight.Dispose();
        MainPopManager.Instance.ReleasePopUps(this);
    }
}
