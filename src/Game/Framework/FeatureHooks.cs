/// <summary>
/// All that Framework, Content and Ui need to know of the features above them, which they may not name. The app's FeatureWiring fills it in once.
/// </summary>
static class FeatureHooks
{
    /// <summary>The package's mode and language are known.</summary>
    public static Action PackageRead;
    /// <summary>Reports an event by its name, with its details as JSON.</summary>
    public static Action<string, string> Report;
    public static Func<(string Tag, string Univalence)?> TagOfPlayer;
    /// <summary>Asked with the name of the view's template.</summary>
    public static Func<string, bool> MayOpenView;
    public static Func<bool> IsGuideOpen;
    public static Func<GameObject> GuideLayer;
    public static Func<bool> IsFirstStoryDue;
    public static Func<Camera> StoryCamera;
    /// <summary>The four margins of the display, in design units.</summary>
    public static Func<List<float>> SafeArea;
}
