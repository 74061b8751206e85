/*
 * Tallies, over a whole game, how often pop-ups open and how often the piggy bank's screen
 * precedes a main-line win. Listen puts a Counted in place of each registered pop-up, so that
 * opening one passes through the tally first, and has Note hear which views are shown. Note keeps
 * the win counters, and ToString turns both tallies into the report.
 */
using QTK;
using static QTK.MainPopId;

namespace Tests;

/// <summary>Counts what opens by itself during a whole game: pop-ups, and the piggy bank before the results.</summary>
sealed class Interruptions
{
    /// <summary>Those that ask for money.</summary>
    public static readonly MainPopId[] Offers =
    [
        ICE_GIFT, PIG_BANK, REMOVE_ADS, REMOVE_ADS_LimitedGift, FURNITURE, COMMON_GOLD_GIFT, COMMON_DIAMOND_GIFT, COMMON_PROP_GIFT, COMMON_MIXTURE_GIFT,
        HALLOWEEN_GIFT, CHRISTMAS_GIFT, EASTER_GIFT, PREFERENTIAL_GIFT_GEM, PREFERENTIAL_GIFT_GOLD, MONTH_CARD,
    ];

    readonly Dictionary<MainPopId, int> pops = [];
    int wins, piggies, row, longestRow;
    bool isPiggyOut;

    /// <summary>After each start of the game.</summary>
    public void Listen()
    {
        // Needs pop-ups that aren't wrapped yet: a second wrapping would count each opening twice.
        var all = MainPopManager.Instance.Pops;
        foreach (var (id, pop) in all.ToList())
            all[id] = new Counted(pop, request =>
            {
                pops[id] = pops.GetValueOrDefault(id) + 1;
                // The packs look there for each other, to note that they were shown together.
                var counted = all.ToList();
                // While the real pop-up opens, the dictionary holds the bare ones again;
                // afterwards the wrappers return, or later openings would go uncounted.
                counted.ForEach(one => all[one.Key] = ((Counted)one.Value).Pop);
                pop.Open(request);
                counted.ForEach(one => all[one.Key] = one.Value);
            });
        EventManager.Instance.AddEventListener(EventManager.EVENT_SHOW_VIEW, (_, view) => Note(view as string));
    }

    public override string ToString()
        => $"{pops.Values.Sum()} pop-ups, {Offers.Sum(pops.GetValueOrDefault)} of them offers, {pops.GetValueOrDefault(RATE)} rating questions; "
            + $"the piggy bank's screen after {piggies} of {wins} wins, {longestRow} in a row\n"
            + string.Join(", ", pops.OrderByDescending(pop => pop.Value).Select(pop => $"{pop.Key} {pop.Value}"));

    void Note(string view)
    {
        // Stays set until the next main-line win, since wins of other kinds return before it is
        // cleared.
        isPiggyOut |= view == "PiggyBankSettlementView";
        if (view != "SuccessView" || GameViewLogicData.Instance.GameCsvType != GameCSVType.MainLine)
            return;
        wins++;
        piggies += isPiggyOut ? 1 : 0;
        // Wins with, with, without and with the piggy bank make row 1, 2, 0, 1 and longestRow 2.
        row = isPiggyOut ? row + 1 : 0;
        longestRow = Math.Max(longestRow, row);
        isPiggyOut = false;
    }

    /// <summary>
    /// Passes every question on to the wrapped pop-up, so that counting doesn't change which one is
    /// due.
    /// </summary>
    sealed class Counted(MainPop pop, Action<MainPopCheckData> open) : MainPop(pop.Id)
    {
        public MainPop Pop => pop;
        public override bool IsOver => pop.IsOver;
        public override bool IsDue(MainPopCheckData request, MainPopType reason) => pop.IsDue(request, reason);
        public override void Open(MainPopCheckData request) => open(request);
    }
}
