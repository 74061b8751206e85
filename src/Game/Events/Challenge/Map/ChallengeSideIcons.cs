/*
 * Builds a column of icons for the map, from the hosted rules that are open at that moment, and
 * keeps each icon with its rule. PlayAll asks the rules again whenever the map's parts step aside
 * or return, but adds no icon for a rule that has opened since.
 */
using QTK;
using static MainUIButtonType;

/// <summary>The icons of the main screen that stay at hand on the challenge's maps.</summary>
public sealed class ChallengeSideIcons
{
    static readonly MainUIButtonType[] hosted =
    [
        MonthCardViewIcon_Right, PiggyBankIconUIView_Right, FurnitureGiftIconUIView_Right, EasterGiftIconUIView_Right, MailBtn_position_Right,
        CommonGiftIconUIView2_Right, ChristmasGiftIconView_Right, GiftIntegrationIconUIView_Right, NoAdsLimitedGiftIcon_Right,
    ];

    readonly List<(MainIconRule Rule, MainUIButtonLogic Icon)> icons = [];

    public ChallengeSideIcons(ChallengeMapLogic map, Transform column)
    {
        foreach (var rule in MainIconRule.FindAll().Where(static rule => hosted.Contains(rule.Type) && IsMainButtonOpen(rule)))
        {
            // Templates are named without the suffix: MonthCardViewIcon_Right loads
            // MonthCardViewIcon.
            string name = rule.Type.ToString().Replace("_Right", "");
            // A missing template and a missing component both end here; the error is logged and
            // the other icons still come.
            if (map.CreateGameobject(name, column)?.Name(name).GetComponent<MainUIButtonLogic>() is not { } icon)
            {
                Log.E($"挑战关界面按钮[{rule.Type}]没有MainUIButtonLogic控件 (this button of the challenge has no MainUIButtonLogic)");
                continue;
            }
            icon.loader = map.resLoader;
            icon.init();
            rule.Shown(icon.GameObject);
            icons.Add((rule, icon));
        }
    }

    /// <summary>An offer that was taken meanwhile doesn't come back.</summary>
    public void PlayAll(bool show)
    {
        foreach (var (rule, icon) in icons)
            if (IsMainButtonOpen(rule))
                icon.PlayAim(show);
            else
                icon.SetSelfActive(false);
    }

    /// <summary>
    /// While a story runs only the month card can stay, and only if its rule is open.
    /// </summary>
    static bool IsMainButtonOpen(MainIconRule rule) => rule.IsOpen && (rule.Type == MonthCardViewIcon_Right || !QZStoryManager.Instance.isStorying);
}
