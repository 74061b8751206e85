/*
 * Runs the game's models against a GameServer in the same process, by putting a handler in
 * WebRequest.Inside that notes each call's path, asks Cut for its fate and hands it through Meddle
 * to Keeper. The constructor starts the server before the game; tests then queue changes, let time
 * pass with Run and compare both sides with AssertSameGame. A broken line is played by throwing an
 * IOException.
 */
using Backend;
using Newtonsoft.Json.Linq;
using QTK;

namespace Tests;

/// <summary>The game's models and a server, without screens, over a line that the test can cut.</summary>
public abstract class SyncWorld : PlayerWorld
{
    /// <summary>
    /// CutAfter loses only the reply: the server has done the work, yet the game sees the same
    /// IOException as with CutBefore.
    /// </summary>
    protected enum Line { Whole, CutBefore, CutAfter }

    protected readonly List<string> Paths = [];
    protected GameServer Keeper;
    protected Func<WebCall, Line> Cut = _ => Line.Whole;
    protected Func<WebCall, WebCall> Meddle = call => call;

    protected SyncWorld()
    {
        RestartServer();
        RestartGame();
        Profile.InitUserData();
    }

    public override void Dispose()
    {
        Keeper.Dispose();
        Faults.RemoveAll(fault => fault.StartsWith("[ServerManager] Server Error:") || fault.StartsWith("服务器通信失败"));
        base.Dispose();
    }

    protected void RestartServer(Tables tables = null)
    {
        Keeper?.Dispose();
        Keeper = new(new() { File = DataFolder.File("server.db"), Tables = tables, TrustsPlayers = true });
    }

    protected void RestartGame(Action between = null)
    {
        Restart(between);
        GalleryStage.Clear();
        Server.InitModelOver();
        // Keeper, Cut and Meddle are read at each call, so a restarted server or a new Cut counts
        // at once.
        WebRequest.Inside = call =>
        {
            Paths.Add(call.Path);
            var line = Cut(call);
            var reply = line == Line.CutBefore ? null : Keeper.Answer(Meddle(call));
            return line == Line.Whole ? reply : throw new IOException("cut");
        };
    }

    protected static void Run(double seconds)
    {
        for (int i = 0; i < seconds * Clock.TicksPerSecond; i++)
        {
            Server.Update((float)Clock.Step);
            Frame.Tick();
        }
    }

    protected static void Login()
    {
        Server.BringUpToDate();
        Run(2);
    }

    /// <summary>The archive as it stands in the server's file.</summary>
    internal static JObject Stored()
    {
        using var file = new Database(DataFolder.File("server.db"), false);
        return (JObject)Json.Parse((string)file.Change(() => file.Find("SELECT state FROM player WHERE id = $1", long.Parse(Profile.UserId))))["Archive"];
    }

    internal static void AssertSameGame()
    {
        var archive = Stored();
        // Counts of zero or less are left out, so an item that one side doesn't list equals a zero
        // on the other.
        Assert.Equal(((Dictionary<int, int>)Items.GetItemDataToServer()).Where(item => item.Value > 0).OrderBy(item => item.Key),
            archive["items"].ToObject<Dictionary<int, int>>().Where(item => item.Value > 0).OrderBy(item => item.Key));
        Assert.Equal(Progress.gameDataVO.stage, (int)archive["stage"]);
        // Equal games aren't enough: nothing may still wait to be sent.
        Assert.Empty(Server.UpdataMsg.mPayload);
    }
}
