/*
 * Runs a command script from text to finish and checks order, timing and clean-up. SayCmd notes
 * its start and its destruction in the static list Said; the test plays the script, advances it by
 * ticks and empties the list at each look through the helper Said().
 */
using QTK;

namespace Tests;

/// <summary>Writes down what it is told and ends after that many frames.</summary>
public sealed class SayCmd : Command
{
    internal static readonly List<string> Said = [];
    string text;
    int frames;

    public override void Init(object data)
    {
        text = (string)data;
        // The number after the last comma is the count of frames; without one it falls back to 0,
        // and the command finishes within Execute.
        frames = text.Split(',')[^1].ToInt(0);
    }

    public override void Execute()
    {
        Said.Add(text);
        base.Execute();
        if (frames == 0)
            Finish();
    }

    public override void Upate()
    {
        // Compares with exactly 0, so a command that began at 0 goes to -1 and does not finish a
        // second time here.
        if (--frames == 0)
            Finish();
    }

    public override void OnDestroy() => Said.Add("-" + text);
}

public sealed class CommandTests : World
{
    static string Said()
    {
        string all = string.Join(" ", SayCmd.Said);
        SayCmd.Said.Clear();
        return all;
    }

    [Fact]
    public void A_script_runs_its_lines_in_order_and_together()
    {
        SayCmd.Said.Clear();
        // Square brackets run their lines one after another, braces together: b, then c:d with e,
        // then the command without text. The surplus brackets leave that order alone, and only the
        // first colon separates name from argument.
        var script = CmdFactory.Instance.CreateCommands("""
            Tests.SayCmd: a
            [
              Tests.SayCmd: b, 1
              Misspelt: x
              { {
                Tests.SayCmd: c:d, 2
                Tests.SayCmd: e, 1
              }
              Tests.SayCmd
            ]
            } ]
            QTK.CmdDelay: 0
            Tests.SayCmd: end
            """);
        Assert.Equal("CmdFactory Not Find Class:Misspelt\n", Assert.Single(Faults));
        Faults.Clear();
        int finished = 0;
        script.RegisteListener(_ => finished++);

        CmdSystem.Instance.PlayCmd(script);
        Assert.Equal("a b,1", Said());
        Frame.Tick();
        Frame.Tick();
        Assert.Equal("c:d,2 e,1", Said());
        Frame.Tick();
        // The command without text runs in this tick. It adds an empty string, so the joined
        // result looks as if nothing was said.
        Assert.Equal("", Said());
        Frame.Tick();
        Assert.Equal("end -a -b,1 -c:d,2 -e,1 - -end", Said());
        Assert.Equal(1, finished);
        // A listener that registers after the end is called at once.
        script.RegisteListener(_ => finished++);
        Assert.Equal(2, finished);
    }
}
