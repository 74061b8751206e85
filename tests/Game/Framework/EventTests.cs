/*
 * Checks the event bus, the EventTarget component that cleans up after itself, and the
 * documentation of event payloads. The first tests register A, B and C under one tag and read the
 * shared heard list, where "B2" means that B received payload 2. The last test reads the program's
 * source text with the three patterns below and complains about events that are sent with a
 * payload their comment does not describe.
 */
using System.Text.RegularExpressions;
using QTK;

namespace Tests;

public sealed partial class EventTests : World
{
    const int Tag = (int)UserEventType.UPDATE_TIMER;
    readonly List<string> heard = [];

    void A(int tag, object data) => heard.Add("A" + data);
    void B(int tag, object data) => heard.Add("B" + data);
    void C(int tag, object data) => heard.Add("C" + data);

    [Fact]
    public void The_newest_hears_first_and_each_only_once()
    {
        var bus = EventManager.Instance;
        bus.AddEventListener(Tag, A);
        bus.AddEventListener(UserEventType.UPDATE_TIMER, B);
        bus.AddEventListener(Tag, C);
        // Adding A again neither doubles it nor moves it to the front, so it is still heard last.
        // The enum and the int overloads reach the same listeners, since Tag is the enum's number.
        bus.AddEventListener(Tag, A);
        bus.DispatchEvent(Tag, 1);
        bus.RemoveEventListener(UserEventType.UPDATE_TIMER, A);
        bus.DispatchEvent(UserEventType.UPDATE_TIMER, 2);
        bus.RemoveAllListener();
        bus.DispatchEvent(Tag, 3);
        Assert.Equal(["C1", "B1", "A1", "C2", "B2"], heard);
    }

    [Fact]
    public void Listeners_may_come_go_and_send_while_they_are_called()
    {
        var bus = EventManager.Instance;
        bus.AddEventListener(Tag, A);
        bus.AddEventListener(Tag, B);
        bus.AddEventListener(Tag, Busy);
        bus.AddEventListener(Tag, C);
        // C hears 1, then Busy removes itself and B and sends 2, which reaches C and A. B is then
        // added again, but the outer round goes on with A alone; B is heard from the next dispatch
        // on, as the newest.
        bus.DispatchEvent(Tag, 1);
        Assert.Equal(["C1", "C2", "A2", "A1"], heard);
        heard.Clear();
        bus.DispatchEvent(Tag, 3);
        Assert.Equal(["B3", "C3", "A3"], heard);

        void Busy(int tag, object data)
        {
            bus.RemoveEventListener(Tag, Busy);
            bus.RemoveEventListener(Tag, B);
            bus.DispatchEvent(Tag, 2);
            bus.AddEventListener(Tag, B);
        }
    }

    [Fact]
    public void A_target_takes_everything_along_when_it_clears_or_goes()
    {
        var target = new GameObject("Target").AddComponent<EventTarget>();
        target.AddEventListener(Tag, A);
        target.AddEventListener(UserEventType.UPDATE_TIMER, B);
        target.Schedule(_ => heard.Add("scheduled"), 0, -1, -1);
        target.DispatchEvent(Tag, 1);
        target.Clear();
        target.DispatchEvent(Tag, 2);
        // C is added after Clear so that only the destruction of the object can remove it. The
        // dispatch below goes straight to the bus, as the target is gone.
        target.AddEventListener(Tag, C);
        EngineObject.DestroyNow(target.GameObject);
        EventManager.Instance.DispatchEvent(Tag, 3);
        // Time moves on twice to give the scheduled callback its chance; it must have been
        // cancelled by Clear.
        TimeManager.Instance.Update(1);
        TimeManager.Instance.Update(1);
        Assert.Equal(["A1"], heard);
    }

    [Fact]
    public void The_numbers_are_fixed()
        => Assert.Equal((1001, 1021, 1060, 1114, 1137, 90000019), (
            (int)UserEventType.ENTER_TOWN, (int)UserEventType.UPDATE_TIMER, (int)UserEventType.FROM_MAINUI_TO_STAGE,
            (int)UserEventType.DiningCar_UpdateProgress, (int)UserEventType.CHALLENGE_CLOSE_VIEW, EventManager.EVENT_FACEBOOK_LOGIN_CALLBACK));

    /// <summary>The payload is an object, so only a comment can tell a listener what comes.</summary>
    [Fact]
    public void Every_event_that_carries_something_says_what()
    {
        var files = Directory.EnumerateFiles(Path.Combine(AssetBuilder.Builder.Root, "src"), "*.cs", SearchOption.AllDirectories);
        string[] code = [.. files.Select(File.ReadAllText)];
        // Collects the names whose comment lacks "With ". The pattern may also catch other short
        // lines of those files, which matters only if such a word is used as an event in a sending
        // call.
        var silent =
            from text in code
            where text.Contains("enum UserEventType") || text.Contains("enum EventTypeVal") || text.Contains("class EventManager")
            from member in Member().Matches(text)
            where !member.Groups[1].Value.Contains("With ")
            select member.Groups[2].Value;
        var names = silent.ToHashSet();
        // Splits the first argument into words, so "(int)UserEventType.X" gives int, UserEventType
        // and X, and just X can match a silent name.
        var sent =
            from text in code
            from call in Sending().Matches(text)
            from word in Word().Matches(call.Groups[1].Value)
            select word.Value;
        Complaints.None(sent.Where(names.Contains).Select(static name => $"{name}: say in a comment over it what it comes with (\"With …\")."));
    }

    /// <summary>A member of an enum, or a number, after the lines of its comment.</summary>
    [GeneratedRegex(@"^((?:[ ]*///.*\r?\n)*)[ ]*(?:public const int )?(\w+)(?: = \d+)?[,;]", RegexOptions.Multiline)]
    private static partial Regex Member();

    /// <summary>What is sent, if something goes along with it.</summary>
    [GeneratedRegex(@"\b(?:Dispatch(?:Event)?|Send)\(((?:[^,;()]|\([^()]*\))+),(?!\s*null\))")]
    private static partial Regex Sending();

    [GeneratedRegex(@"\w+")]
    private static partial Regex Word();
}
