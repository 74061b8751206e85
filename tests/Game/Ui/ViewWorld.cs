/*
 * Builds the stage on which the interface tests play: it adds the tests' own templates to the
 * built assets, opens the interface root and gives it the components that drive timers, sound and
 * the back key. Derived classes pass their templates to the constructor and then work with
 * Manager, Open, PressEscape, Tap and Told. Story belongs to TalkativeView and is static, so the
 * constructor empties it before anything else.
 */
using QTK;

namespace Tests;

/// <summary>A stage with all layers, the game's pulse, and templates that only tests need.</summary>
public abstract class ViewWorld : World
{
    protected readonly InterfaceRoot Root;

    protected static ViewManager Manager => ViewManager.Instance;
    protected static List<string> Story => TalkativeView.Story;

    sealed class Pulse : Component
    {
        /// <summary>
        /// Passes on the length of each frame, so timers and sound follow the same clock as the
        /// frames that a test runs.
        /// </summary>
        protected override void OnFrame()
        {
            TimeManager.Instance.Update(Clock.Delta);
            AudioManager.Instance.Update(Clock.Delta);
        }
    }

    protected ViewWorld(params (string Name, string Xml)[] templates)
    {
        Story.Clear();
        Content.Ready();
        // The templates must be in the index before the root opens and a test asks for a view by
        // name.
        Add([("TalkativeView", TalkativeView.Xml), .. templates]);
        Root = InterfaceRoot.Open();
        Root.GameObject.AddComponent<Pulse>();
        Root.GameObject.AddComponent<BackPressedTrigger>();
        Frame.Tick();
    }

    protected static TalkativeView Open(object data, ViewManager.ViewLayer layer = ViewManager.ViewLayer.POP, bool animate = true, Action onComplete = null)
        => Manager.ShowView<TalkativeView>(data, layer, animate, onComplete).GetComponent<TalkativeView>();

    /// <summary>What was told since the last time, but for the ticks of its timer.</summary>
    protected static string Told()
    {
        string all = string.Join(", ", Story.Where(line => line != "tick"));
        Story.Clear();
        return all;
    }

    protected static void PressEscape()
    {
        Input.PressKey(Key.Escape);
        Input.ReleaseKey(Key.Escape);
        Frame.Tick();
    }

    /// <summary>A tap in stage pixels from the upper left.</summary>
    protected static void Tap(float x, float y)
    {
        // Input counts y from the bottom. On a stage 1136 high, a tap at y 100 is pressed at 1036.
        Input.Press(new(x, Screen.Height - y));
        Input.Release(new(x, Screen.Height - y));
        Frame.Tick();
        Frame.Tick();
    }

    /// <summary>The built assets stay where they are; the templates join them.</summary>
    void Add((string Name, string Xml)[] templates)
    {
        var group = new AssetDataGroup("tests");
        // The index moves to another folder below, so an entry whose file exists gets its full
        // path and is still found from there. Other entries stay as they are.
        var index = Assets.Entries.Select(entry => File.Exists(Assets.PathOf(entry)) ? entry with { Path = Assets.PathOf(entry) } : entry).ToList();
        foreach (var (name, xml) in templates)
        {
            // A template is needed in three places under one name: as a file, as a line of the
            // index and as asset data. The index has to be written before Assets.Open.
            File.WriteAllText(DataFolder.File(name + ".xml"), xml);
            index.Add(new(name, "view", name + ".xml"));
            group.AddAssetData(name, ResType.Internal, [], "view/" + name);
        }
        File.WriteAllLines(DataFolder.File(Assets.Index), index.Select(entry => entry.ToString()));
        Assets.Open(Home);
        ResMgr.Instance.Init();
        AssetDatas.Instance.AddAssetDataGroup(group);
    }
}
