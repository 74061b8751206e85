/// <summary>What the takeaway reports.</summary>
static class TakeawayReports
{
    /// <summary>
    /// byIcon is true when the state in the screen's view data equals FromIcon; whatever else
    /// opened it counts as 0.
    /// </summary>
    internal static void Opened(bool byIcon, int take_open_pizza_num)
        => AnalyticInit.Send("g_takeaway_open", new { take_open_way = byIcon ? 1 : 0, take_open_pizza_num });

    internal static void Started() => AnalyticInit.Send("g_takeway_start", new { });
    internal static void Ended(int take_pizza_sum, int takeaway_end_sum) => AnalyticInit.Send("g_takeway_end", new { take_pizza_sum, takeaway_end_sum });
    /// <summary>
    /// Sent before OnClickDelivery decides, so a press that fails for want of pizzas is counted
    /// too, with 1.
    /// </summary>
    internal static void Delivery(bool hasTooFew) => AnalyticInit.Send("g_takeway_Delivery", new { take_button = hasTooFew ? 1 : 0 });
    internal static void Served(int take_schedule, int take_type) => AnalyticInit.Send("g_takeway_success", new { take_schedule, take_type });

    /// <summary>
    /// take_close_way is 1 when CloseTaskView shuts the screen and 0 when _CloseView does so before
    /// the run is over.
    /// </summary>
    internal static void Closed(int take_close_pizza_num, bool toLevel)
        => AnalyticInit.Send("g_takeway_close", new { take_close_pizza_num, take_close_way = toLevel ? 1 : 0 });

    internal static void Earned(int take_pizza) => AnalyticInit.Send("g_takeway_pizza", new { take_pizza });
}
