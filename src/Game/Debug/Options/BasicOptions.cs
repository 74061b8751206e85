/*
 * Shows and sets the player's items, level and a few switches. Most item options follow one
 * pattern: the getter asks CountOf, and the setter gives the typed number to SetCount with a text
 * for the message. The level and the difficulty go to the game data instead. For items without an
 * option of their own, ItemId and AddItemCount are filled in first and UpdateItemCount then
 * applies them.
 */
using static EItemID;

/// <summary>What the player owns, and the level.</summary>
[OptionCategory(OptionCategoryAttribute.Basic, "Basic data")]
public sealed class BasicOptions : DeveloperOptions
{
    /// <summary>
    /// Getter and setter must name the same item, here and in the options below, or the panel would
    /// show one count and change another.
    /// </summary>
    [Option("设置金币数", "Coins")] public int SetCoin { get => CountOf(Coin); set => SetCount(Coin, value, "命令设置添加金币成功:"); }
    [Option("设置充值币数", "Diamonds")] public int SetMoney { get => CountOf(Money); set => SetCount(Money, value, "命令设置添加充值币成功:"); }
    [Option("设置闪电数", "Lightning")] public int SetLightning { get => CountOf(Lightning); set => SetCount(Lightning, value, "命令设置添加闪电成功:"); }
    [Option("设置手指数", "Rockets")] public int SetFinger { get => CountOf(Finger); set => SetCount(Finger, value, "命令设置添加手指成功:"); }
    [Option("设置提示数", "Hints")] public int SetHint { get => CountOf(Hint); set => SetCount(Hint, value, "命令设置添加提示成功:"); }
    [Option("设置星星数", "Stars")] public int SetStar { get => CountOf(Star); set => SetCount(Star, value, "命令设置添加星星成功:"); }
    [Option("设置ADStar数", "Stars from videos")] public int SetADStar { get => CountOf(AD_Star); set => SetCount(AD_Star, value, "命令设置ADStar成功:"); }

    [Option("设置挑战券", "Challenge tickets")]
    public int SetChallengeTicket { get => CountOf(ChallengeTicket); set => SetCount(ChallengeTicket, value, "命令设置添加挑战券成功:"); }

    [Option("设置FPS", "Show the frame rate")] public bool EnableFPS { get => FPSSetOrGet.ShowFPS; set => FPSSetOrGet.ShowFPS = value; }
    /// <summary>
    /// Has no setter, so the language is shown but can't be switched from here.
    /// </summary>
    [Option("设置主线关卡语言", "Language of the levels")] public LANGUAGE_ENUM LevelLanguage => GameConst.GAME_LANGUAGE;
    /// <summary>
    /// The number isn't written into level_id directly but goes through JumpTo. What is read back
    /// is thus the level in the game data, not simply what was typed.
    /// </summary>
    [Option("设置主线关卡数", "Level")] public int SetStage { get => Player.gameDataModel.gameDataVO.level_id; set => LevelOptions.JumpTo(value); }
    /// <summary>
    /// Passes null where most other items pass the text of a message.
    /// </summary>
    [Option("复活节蛋蛋数量", "Easter eggs")] public int EasterEggs { get => CountOf(EasterEgg); set => SetCount(EasterEgg, value, null); }

    [Option("开启动态难度", "Difficulty follows the player")]
    public bool IsOpenDynamicLevel
    {
        get => Player.gameDataModel.IsOpenDynamicLevel;
        set
        {
            Player.gameDataModel.IsOpenDynamicLevel = value;
            // The Chinese text speaks of switching on in both cases, so the value after it tells
            // whether it was switched on or off.
            Log.W("命令设置开启动态难度:" + value + " (difficulty follows the player)");
        }
    }

    [Option("精力值数量", "Energy")] public int EnergyItemNum { get => CountOf(Energy); set => SetCount(Energy, value, "命令设置精力值数量成功:"); }

    /// <summary>
    /// Typing here changes nothing yet, as both numbers are only held until UpdateItemCount reads
    /// them.
    /// </summary>
    [OptionCategory("道具", "Items"), Option("道具Id", "Item")] public int ItemId { get; set; }
    [OptionCategory("道具"), Option("道具个数", "How many; below 0 takes")] public int AddItemCount { get; set; }
    /// <summary>
    /// Changes the count by an amount and doesn't set a total: 5 adds five and -5 takes five. The
    /// fields aren't cleared, so a second press applies the same change again.
    /// </summary>
    [OptionCategory("道具"), Option("添加", "Add")] public void UpdateItemCount() => Player.itemDataModel.ChangeItemNum(ItemId, AddItemCount);
}
