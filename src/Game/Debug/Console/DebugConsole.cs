/*
 * Gathers log entries from any thread in a queue and turns them into lines only on the game's own
 * tick, while the log page is visible. The options page is rebuilt whenever a category opens or
 * closes, and its rows are read again four times a second while they can be seen. Open creates the
 * view; from OnCreate to OnDestroy it listens to the logger, so entries are kept even while the
 * panel is shut.
 */
using System.Collections.Concurrent;
using QTK;

/// <summary>The developers' overlay: options by category, and the log. It exists only in packages that are not for release; its tab or F1 opens it.</summary>
public sealed class DebugConsole : BaseViewLogic
{
    /// <summary>
    /// Limits the waiting queue and the finished page alike.
    /// </summary>
    const int MostLines = 150;
    const int LongestLine = 700;
    const float RefreshSeconds = 0.25f;

    [SurvivesReset] static bool hasLetters;

    public GameObject Tab, Panel;
    public ScrollView Options, LogPage;
    public GameObject DebugCategory, OptionRow, DebugLogLine;
    public Text FaultCount;
    public Text Fps;

    /// <summary>
    /// Holds the rows of the open category only; ShowOptions empties it before it discards their
    /// objects.
    /// </summary>
    readonly List<DebugOptionRow> rows = [];
    /// <summary>Any thread may write to the log.</summary>
    readonly ConcurrentQueue<(string Text, LogKind Kind)> unseen = [];
    string openCategory;
    /// <summary>
    /// Errors since the log was last shown. Note raises it from any thread, hence the Interlocked
    /// call there.
    /// </summary>
    int faults;
    float sinceRefresh;

    /// <summary>Null in a release package. Screens that need the whole stage may switch its object off.</summary>
    public static DebugConsole Current => GameObject.FindComponent<DebugConsole>();

    public static DebugConsole Open()
    {
        // Comes before the view is created, so that its labels find their typeface.
        LoadLetters();
        return Views.Create(nameof(DebugConsole), ViewManager.Instance.canvas.Transform).Name(nameof(DebugConsole)).GetComponent<DebugConsole>();
    }

    public static void HidePanel() => Current?.OnClickClose();

    protected override void OnCreate() => Logger.Written += Note;

    protected override void OnDestroy()
    {
        // The static event would otherwise hold on to the destroyed console and go on filling its
        // queue.
        Logger.Written -= Note;
        base.OnDestroy();
    }

    protected override void OnFrame()
    {
        // Stands before the time check, since a key press lasts one tick and would be missed by a
        // refresh every quarter of a second.
        if (Input.KeyDown(Key.F1))
            ShowPanel(!Panel.ActiveSelf);
        // The game's speed may be set to 0.
        sinceRefresh += (float)Clock.Step;
        if (sinceRefresh < RefreshSeconds)
            return;
        sinceRefresh = 0;
        FaultCount.Transform.Parent.SetSelfActive(faults > 0);
        if (faults > 0)
            FaultCount.Value = $"{Math.Min(faults, 99)}";
        if (Options.GameObject.ActiveInTree)
            rows.ForEach(static row => row.Refresh());
        if (LogPage.GameObject.ActiveInTree)
            ShowLog();
    }

    public override bool OnBackPressed()
    {
        // Read before closing, which makes it false; the result tells whether there was a panel to
        // close.
        bool wasOpen = Panel.ActiveSelf;
        OnClickClose();
        return wasOpen;
    }

    public void OnClickOpen() => ShowPanel(true);
    public void OnClickClose() => ShowPanel(false);

    public void OnClickPage(bool isLog)
    {
        Options.SetSelfActive(!isLog);
        LogPage.SetSelfActive(isLog);
        // Shown at once, without waiting for the next refresh.
        if (isLog)
            ShowLog();
    }

    /// <summary>The labels' characters are in none of the game's own typefaces.</summary>
    static void LoadLetters()
    {
        if (hasLetters)
            return;
        hasLetters = true;
        foreach (var entry in Assets.Entries.Where(entry => entry.Kind == "debug-font"))
            Fonts.Add("debug", 500, FontFile.Read(Assets.PathOf(entry)));
    }

    void ShowPanel(bool isShown)
    {
        Panel.SetActive(isShown);
        Tab.SetActive(!isShown);
        // The options are built at the first opening, with all categories shut, and are kept from
        // then on.
        if (isShown && Options.Content.ChildCount == 0)
            ShowOptions(null);
    }

    /// <summary>One category is open at a time.</summary>
    void ShowOptions(string category)
    {
        openCategory = category;
        rows.Clear();
        for (int i = Options.Content.ChildCount - 1; i >= 0; i--)
            Discard(Options.Content.GetChild(i));
        // Max picks the English title from whichever option has one, as the empty string sorts
        // lowest. False sorts before true, so the Basic group leads and the others follow by
        // title.
        foreach (var (english, group) in from option in DeveloperOption.All
                                         group option by option.Category.Name into same
                                         let title = same.Max(option => option.Category.English)
                                         orderby same.Key != OptionCategoryAttribute.Basic, title
                                         select (title, same))
        {
            var heading = Instantiate(DebugCategory, Options.Content).Name(english);
            heading.GetComponentInChildren<Text>().Value = $"{english}   {group.Key}";
            // openCategory is read at the click, so pressing the open heading again passes null
            // and shuts it.
            heading.GetComponent<AniButton>().Click.Add(() => ShowOptions(openCategory == group.Key ? null : group.Key));
            if (group.Key != category)
                continue;
            foreach (var option in group)
            {
                rows.Add(Instantiate(OptionRow, Options.Content).GetComponent<DebugOptionRow>());
                rows[^1].Show(option);
            }
        }
    }

    void Note(string text, string trace, LogKind kind)
    {
        string line = trace.Length > 0 ? $"{text}\n{trace}" : text ?? "";
        // Cut here, so that a long trace neither fills the queue nor makes a huge line to measure.
        unseen.Enqueue((line[..Math.Min(line.Length, LongestLine)], kind));
        if (kind >= LogKind.Error)
            Interlocked.Increment(ref faults);
        // Drops the oldest entry but not its count: 200 unseen errors leave about 150 lines, while
        // the badge, which stops at 99, still counts 200.
        if (unseen.Count > MostLines)
            unseen.TryDequeue(out _);
    }

    /// <summary>The newest line stands on top.</summary>
    void ShowLog()
    {
        // Whoever sees the log has seen the faults, so the badge goes out at the next refresh.
        faults = 0;
        while (unseen.TryDequeue(out var entry))
        {
            var line = Instantiate(DebugLogLine, LogPage.Content).GetComponent<Text>();
            line.Value = entry.Text;
            if (entry.Kind != LogKind.Log)
                line.Color = Color.Parse(entry.Kind == LogKind.Warning ? "#C46A00" : "#D42A14");
            line.RectTransform.SetSize(1, line.Measure(entry.Text, line.RectTransform.Width).Y);
            line.Transform.SetAsFirstSibling();
            // Index 150 is the last of 151 lines and thus the oldest, as new ones are put first.
            if (LogPage.Content.ChildCount > MostLines)
                Discard(LogPage.Content.GetChild(MostLines));
        }
    }

    /// <summary>Out of its list at once, not only at the end of the tick.</summary>
    void Discard(Transform row)
    {
        // Hidden first, because its parent for the rest of the tick is the console itself. Leaving
        // the list at once keeps the child counts right for the loops that call this.
        row.SetSelfActive(false);
        row.SetParent(Transform, false);
        Destroy(row.GameObject);
    }
}
