using System.Text.RegularExpressions;
using Look;

namespace Tests;

/// <summary>What a player does at home besides the tasks: once a day he opens each icon, and does there whatever is ready.</summary>
sealed class Errands
{
    /// <summary>He rolls, spins, delivers, cooks, hires, cleans up, places what he has won, and goes up the challenge's trail.</summary>
    const string Chores = "(Roll|Spin|Stop|UseIt|Use|Rabbit|Ui)Btn|BtnDeliver|subItem_btnDone|addNpcNode_.*|npcShopItemBtnReplace_.*|btn_shop|ChallengeConfirmBtn";
    const int ChoresInOneGo = 10;
    /// <summary>The columns at both sides, the challenge, the party and the staff.</summary>
    const string Icons = "MainUIView/(LeftLayou|RightLayou|ChallengeIcon|BigEventIcon|NpcEmploy)";
    const string Offers = "MonthCard|PiggyBank|Gift|NoAds|RemoveA[dD]s";

    readonly HashSet<string> seen = [];
    DateTime day;
    int left;

    /// <returns>Whether there was an icon that he has not opened today.</returns>
    public bool Begin()
    {
        if (day != WallClock.Today)
            seen.Clear();
        (day, left) = (WallClock.Today, ChoresInOneGo);
        foreach (var (button, place) in TouchMap.Reachable())
            if (Nodes.PathOf(button.GameObject) is var path && Regex.IsMatch(path, Icons) && !Regex.IsMatch(path, Offers) && seen.Add(path))
            {
                Hand.Tap(place);
                return true;
            }
        return false;
    }

    /// <returns>Whether something was ready on the open screen.</returns>
    public bool DoChore() => left > 0 && (ClimbOn() || Hand.Press(Chores)) && left-- > 0;

    /// <summary>The challenge's next level has a colour of its own.</summary>
    static bool ClimbOn()
    {
        if (TouchMap.Reachable().Find(static found => found.Button.GetComponentInParent<ChallengeIconLogic>() is { } stone
            && stone.LevelItemBg.Sprite.Name.Contains("_doing")) is not { Button: not null } next)
            return false;
        Hand.Tap(next.Place);
        return true;
    }
}
