/*
 * Works the debug console and the developer options by name and text, as a tester does, and checks
 * what the screen and the save show afterwards. Options that refuse a value report it in Faults,
 * so a test that provokes a refusal checks the list and then clears it.
 */
using QTK;

namespace Tests;

/// <summary>The console and its options.</summary>
public sealed class DeveloperMenuTests : HomeWorld
{
    static bool Set(string option, string value) => DeveloperOption.Find(option).Write(value);

    [Fact]
    public void Only_a_debug_package_has_the_console()
    {
        Assert.Null(DebugConsole.Current);
        Frame.Reset();
        PackConfigVO.ToolMode = "debug";
        Start();
        Frame.Run(2);
        Assert.Equal(("FPS:60", true), (DebugConsole.Current.Fps.Value, DebugConsole.Current.Fps.GameObject.ActiveInTree));
        DebugConsole.Current.OnClickOpen();
        Frame.Run(1);
        // With the console open, the back key closes its panel and goes no further: the question
        // about quitting doesn't come up.
        ViewManager.Instance.OnBackPressed();
        Assert.Equal((false, null), (DebugConsole.Current.Panel.ActiveSelf, Find<QuitGameAlertViewLogic>()));
    }

    [Fact]
    public void Every_option_has_a_name_of_its_own_and_can_be_read()
    {
        Assert.Empty(DeveloperOption.All.GroupBy(option => option.Name.ToLowerInvariant()).Where(same => same.Count() > 1).Select(same => same.Key));
        Assert.Empty(DeveloperOption.All.Where(option => option.Type is not null && option.Read().EndsWith("Exception")).Select(option => option.Name));
        Assert.All(DeveloperOption.All.GroupBy(option => option.Category.Name), group => Assert.Contains(group, option => option.Category.English != ""));
    }

    [Theory]
    [InlineData("730", "120", "730", "Level 120")]
    [InlineData("730", "487", "730", "Level 487")]
    [InlineData("-5", "0", "500", "Level 1")]
    [InlineData("many", "99999", "500", "Level 1")]
    public void Coins_and_level_show_at_once_or_stay(string coins, string level, string counter, string button)
    {
        // A refused value leaves the screen as it was: -5 and "many" keep 500 coins, 0 and 99999
        // keep level 1.
        Set("SetCoin", coins);
        Set("SetStage", level);
        Assert.Equal((counter, button), (Bar.Counters.GoldText.Value, MainScreen.PlayBtnText.Value));
        Assert.All(Faults, line => Assert.StartsWith("命令设置", line));
        Faults.Clear();
    }

    [Fact]
    public void The_robot_starts_from_the_menu()
    {
        // Level 1 is refused as a start, with a single fault. The range is then set to 3 and 4
        // before the robot is switched on.
        Set("AutoPassStartLevel", "1");
        Assert.StartsWith("第一关需要手动过关", Assert.Single(Faults));
        Set("AutoPassStartLevel", "3");
        Set("AutoPassEndLevel", "4");
        Set("IsAutoPassLevel", "true");
        Faults.Clear();
        WaitFor(() => Record.level_id == 4);
    }
}
