/*
 * Keeps, per repeating hook, a list of the components that override it, and a queue of those still
 * due for their start hook. Register fills both and notes each list position in Slots; Unregister
 * uses that position to blank an entry. RunAll walks a list and lets Close squeeze out the blanks
 * afterwards, while RunStarts empties the queue.
 */
using System.Reflection;

namespace Engine;

/// <summary>
/// The first five values index calls, names and Slots, so they must stay first and in the order of
/// names.
/// </summary>
enum Hook { Frame, Motion, Late, Fixed, Pause, Create, Enable, Start, Disable, Destroy }

/// <summary>Who wants to be called every tick. Only components whose class overrides a hook are listed for it.</summary>
static class Hooks
{
    const int Repeating = 5;

    sealed class Calls
    {
        public readonly List<Component> List = new(256);
        public int Holes;
    }

    static readonly Calls[] calls = [.. Enumerable.Range(0, Repeating).Select(_ => new Calls())];
    static readonly Dictionary<Type, bool[]> overridden = [];
    static readonly List<Component> unstarted = new(64);
    static readonly string[] names = ["OnFrame", "OnMotion", "OnLateFrame", "OnFixedStep", "OnPause"];

    internal static void Register(Component c)
    {
        if (!c.IsStarted)
            unstarted.Add(c);
        var wants = Wanted(c.GetType());
        for (int i = 0; i < Repeating; i++)
        {
            if (!wants[i])
                continue;
            c.Slots ??= [-1, -1, -1, -1, -1];
            c.Slots[i] = calls[i].List.Count;
            calls[i].List.Add(c);
        }
    }

    internal static void Unregister(Component c)
    {
        // Slots stays null for a component that overrides none of the repeating hooks.
        if (c.Slots is null)
            return;
        for (int i = 0; i < Repeating; i++)
        {
            if (c.Slots[i] < 0)
                continue;
            // Blanking instead of removing keeps the other components' Slots, and the index of a
            // RunAll in progress, valid.
            calls[i].List[c.Slots[i]] = null;
            calls[i].Holes++;
            c.Slots[i] = -1;
        }
    }

    internal static void RunAll(Hook hook, bool flag = false)
    {
        var on = calls[(int)hook];
        // Components registered during the run lie beyond this count and wait for the next one.
        int count = on.List.Count;
        for (int i = 0; i < count; i++)
        {
            var c = on.List[i];
            if (c is null || hook == Hook.Frame && c.OnSince == Clock.Tick)
                continue;
            c.Run(hook, flag);
        }
        // Of 100 entries 33 must be holes before the list is closed up, of 200 entries 51.
        if (on.Holes > 32 && on.Holes > on.List.Count / 4)
            Close(on, (int)hook);
    }

    /// <summary>Start hooks of all that woke up since the last call; those that they wake up start too.</summary>
    internal static void RunStarts()
    {
        for (int i = 0; i < unstarted.Count; i++)
        {
            var c = unstarted[i];
            // One that is off drops out of the queue; Register queues it again because IsStarted
            // is still false.
            if (c.IsStarted || !c.IsOn)
                continue;
            c.IsStarted = true;
            c.Run(Hook.Start);
        }
        unstarted.Clear();
    }

    internal static void Reset()
    {
        unstarted.Clear();
        foreach (var on in calls)
        {
            on.List.Clear();
            on.Holes = 0;
        }
    }

    static void Close(Calls on, int hook)
    {
        int to = 0;
        for (int i = 0; i < on.List.Count; i++)
        {
            if (on.List[i] is not { } c)
                continue;
            // The slot must follow the move, or Unregister would blank another component's entry.
            c.Slots[hook] = to;
            on.List[to++] = c;
        }
        on.List.RemoveRange(to, on.List.Count - to);
        on.Holes = 0;
    }

    static bool[] Wanted(Type type)
    {
        if (overridden.TryGetValue(type, out var wants))
            return wants;
        const BindingFlags any = BindingFlags.Instance | BindingFlags.NonPublic | BindingFlags.Public;
        // Reflection finds the most derived version, so a declaring type other than Component
        // means an override.
        wants = [.. names.Select(name => type.GetMethod(name, any, name == "OnPause" ? [typeof(bool)] : []).DeclaringType != typeof(Component))];
        return overridden[type] = wants;
    }
}
