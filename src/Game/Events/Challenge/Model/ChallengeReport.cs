/*
 * Each reported action becomes one "g_challenge" event: a flat map of names to whole numbers,
 * logged and sent as JSON. ChallengeAnalytic does this for direct callers and for Follow, which
 * reports a screen's opening at once and hooks its closing. Counts are read from the live model
 * during the call, so a caller must change the model first if the event is to show the new totals.
 */
using QTK;

/// <summary>Reports what the player does in the challenge.</summary>
public static class ChallengeReport
{
    public const int Open = 0, Close = 1, BuyPressed = 2, Bought = 3, Claimed = 4, Go = 5;

    static ChallengeLevelModel Challenge => Player.challengeLevelModel;

    /// <summary>Reports that a screen has opened and, when it comes to that, that it has closed.</summary>
    public static void Follow(BaseViewLogic view, ChallengeScreen screen, int score = 0, int rank = 0)
    {
        ChallengeAnalytic(Open, (int)screen, score, rank);
        // Each call adds a handler, so call this once per view.
        view.Closing += () => ChallengeAnalytic(Close, (int)screen);
    }

    /// <param name="_eventType">The screen, the way to buy (1 video, 2 coins) or the chest.</param>
    public static void ChallengeAnalytic(int _type, int _eventType, int value1 = 0, int value2 = 0)
    {
        var values = new Dictionary<string, int>();
        if (_type is >= Open and <= Go)
            values[_type switch
            {
                Open => "g_challenge_open", Close => "g_challenge_close", BuyPressed => "g_trick_buy_type", Bought => "g_trick_buy_success",
                Claimed => "g_reward_level", _ => "g_click_go",
            }] = _type == Go ? 1 : _eventType;
        // Stays 0, which is no screen, for other actions; otherwise claiming chest 1 would pass
        // for opening Map.
        var opened = _type == Open ? (ChallengeScreen)_eventType : 0;
        if (opened is ChallengeScreen.Map or ChallengeScreen.Tickets)
            (values["g_trick_buy_ADtime"], values["g_trick_buy_CoinTime"]) = (Challenge.GetADtimes(), Challenge.GetCointimes());
        if (opened == ChallengeScreen.Map)
            values["g_trick_num"] = Challenge.Tickets;
        if (opened == ChallengeScreen.Entry)
            (values["g_challenge_score"], values["g_challenge_rank"]) = (value1, value2);
        (values["g_medal_num"], values["g_challenge_level"]) = (Challenge.CollectStarNum, Challenge.challengeLevelVo.challengeVersion);
        string json = Json.Write(values);
        Log.I("[g_challenge]:" + json);
        AnalyticInit.OnEvent("g_challenge", json);
    }
}
