/*
 * Checks how a limit table, written as text, is read for a system version and a task number.
 */
namespace Tests;

public sealed class GuestLimitTests
{
    [Theory]
    [InlineData("8.1.0", 49, 3, 1), InlineData("9", 50, 4, 1), InlineData("10.0.0", 0, 5, 2), InlineData("6.0", 50, 8, 3), InlineData("7.5", -1, 4, 1)]
    public void The_limits_go_by_system_and_task(string version, int task, int normal, int special)
    {
        // For 8.1.0 and task 49 the 7.5.0 section counts; its row 20 is unreadable, so row 0 gives
        // 3 and 1. Version 6.0 is below both sections and gets the last one; task -1 gets the last
        // row.
        var limit = new NpcLimitCtrl("7.5.0|0,3,1;20,x,1;50,4,1#junk#10.0.0|0,5,2;1,2;50,8,3").GetLimitData(version, task);
        Assert.Equal((normal, special), (limit.NormalLimit, limit.SpecialLimit));
    }
}
