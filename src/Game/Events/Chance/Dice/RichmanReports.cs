/// <summary>What the dice board reports.</summary>
static class RichmanReports
{
    /// <summary>
    /// Ids of the views in the opening report.
    /// </summary>
    public const int Board = 1, Help = 2, Stall = 3;

    static RichmanModel Model => Player.richmanModel;
    /// <summary>
    /// Counted from 1, and taken from the booked cell, not from where the token is seen.
    /// </summary>
    static int Cell => Model.GetGirdIdx(false) + 1;

    public static void Open(int view, bool isByHand = true)
        => Send(new { g_open_type = isByHand ? 1 : 2, g_open_id = view, g_open_dice_num = Model.GetOwnGeneralItemCount(), g_open_grid_num = Cell });

    public static void Close(bool forLevel) => Send(new { g_close_type = forLevel ? 1 : 2, g_close_dice_num = Model.GetOwnGeneralItemCount() });
    public static void Start() => Send(new { g_start = 1 });
    /// <summary>
    /// RichmanModel sends it before the leftover dice are cleared.
    /// </summary>
    public static void End() => Send(new { g_end_schedule = Cell, g_end_GoldDice = Model.GetDiceGoldCount() });
    public static void Reward() => Send(new { g_reward_num = 1 });
    public static void DiceGained(int count) => Send(new { g_get_dice_num = count });
    /// <summary>
    /// Ordinary dice only; Move has booked the new cell by then, so this is where the roll ends.
    /// </summary>
    public static void DieUsed() => Send(new { g_dice_use = 1, g_grid_num = Cell });
    public static void Video() => Send(new { g_store_video_num = 1 });

    /// <summary>
    /// The reports share one event name and differ by their fields.
    /// </summary>
    static void Send(object values) => AnalyticInit.Send("g_BigRich", values);
}
