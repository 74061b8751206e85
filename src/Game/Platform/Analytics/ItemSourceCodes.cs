/*
 * Turns a change of the player's items into the short text codes that reports carry. Of picks a
 * row by source and passes its numbers to Gain for what comes in or to Use for what is spent, and
 * both leave the text to Code. Nothing is stored, so equal arguments give equal codes.
 */
using System.Globalization;
using static InfoReportSource;

/// <summary>The codes by which reports say where an item came from or went to. Null where none applies.</summary>
readonly record struct ItemSourceCodes(string PropScene, string PropSource, string CoinSource, string UseType)
{
    public static ItemSourceCodes Of(InfoReportSource source, EItemChgReason reason)
    {
        // Watching an ad replaces the coin code with 6 in the rows that test this: ExtraBox gives
        // "6" instead of "12". CosplayBox changes its prop code too, from "9" to "6".
        bool byVideo = reason == EItemChgReason.WatchAD;
        // A source without a row ends as Use(1), so a new one needs its own row to be told apart.
        // UIGame and UIGuid send the reason's own number as the coin code, so renumbering
        // EItemChgReason changes their reports.
        return source switch
        {
            None => Gain(0),
            UISign => Gain(byVideo ? 6 : 7, 3, 1),
            UIResult => Gain(byVideo ? 6 : 9, 4, 4),
            UIGame => Gain((int)reason, null, 2),
            UIGuid => Gain((int)reason, 14, 3),
            TaskRewardBox => Gain(10, 8),
            Shop => Gain(11, 7),
            ExtraBox => Gain(byVideo ? 6 : 12),
            CosplayBox => byVideo ? Gain(6, 6) : Gain(13, 9),
            UIMail => Gain(14, 10),
            UIWheel => Gain(16, 12),
            UIGameWheel => Gain(30, 20),
            HotReward => Gain(15, 11),
            Exchange => Gain(17, 13),
            UINpcStoryDialog => Gain(18),
            UINpcStoryEat => Gain(19),
            UINpcStoryAnswer => Gain(20),
            EnergyGetBuy => Gain(21),
            EnergyGetVideo => Gain(6),
            EnergyGetSuccess => Gain(9),
            VersionUpdate => Gain(23, 15),
            Prosperity => Gain(24, 16),
            SceneEventGet => Gain(25),
            UICosplay => Gain(26),
            WeekendActivity => Gain(28),
            DiningCar => Gain(27, 17),
            NewYearActivity => Gain(29, 19),
            FacebookFansView => Gain(31),
            Ranking => Gain(32),
            FacebookBind => Gain(34),
            PuzzlePass => Gain(35, 21),
            MonthCard => Gain(36, 22),
            PuzzlePass2 => Gain(39, 25),
            PrivacyTrack => Gain(40),
            ChallengeAd => Gain(41),
            ChallengeCoin => Gain(42),
            ChallengeNatural => Gain(43),
            Takeaway => Gain(37, 23),
            StarGift_Video => Gain(44),
            StarGift_IAP => Gain(45),
            RichMan => Gain(38, 24),
            TaskUse => Use(2),
            CosplayUse => Use(3),
            QuickBuild => Use(4),
            SceneEventUse => Use(6),
            UseMoneyGetEnergy => Use(7),
            UINpcEmploy => Use(8),
            SceneSubEventUse => Use(9),
            MoneyForSkin => Use(10),
            BuyChallengeTicket => Use(11),
            EnterChallenge => Use(12),
            _ => Use(1),
        };
    }

    /// <summary>
    /// The arguments run opposite to the record's order: Gain(7, 3, 1) gives PropScene "1",
    /// PropSource "3", CoinSource "7". UseType is "1" here and in the fallback Use(1), but only a
    /// gain has a CoinSource.
    /// </summary>
    static ItemSourceCodes Gain(int coin, int? prop = null, int? scene = null) => new(Code(scene), Code(prop), Code(coin), "1");
    static ItemSourceCodes Use(int type) => new(null, null, null, Code(type));
    /// <summary>
    /// A missing number stays null, while 0 becomes "0".
    /// </summary>
    static string Code(int? number) => number?.ToString(CultureInfo.InvariantCulture);
}
