/*
 * Fills the static FeatureHooks with lambdas that ask the game's own managers and models. Each
 * lambda looks up its instance only when the hook is called, so connecting them creates none of
 * these objects.
 */
using System.Diagnostics.CodeAnalysis;
using System.Runtime.CompilerServices;
using QTK;

/// <summary>Joins the features to the folders that they stand on.</summary>
static class FeatureWiring
{
    /// <summary>
    /// The runtime calls this by itself before other code of the module is used.
    /// </summary>
    [ModuleInitializer]
    [SuppressMessage("Usage", "CA2255", Justification = "Tools and tests enter the game anywhere, not only through its start.")]
    internal static void Connect()
    {
        TownLayers.Name();
        FeatureHooks.PackageRead = static () => CrossTools.InitLetterNumberTap();
        FeatureHooks.Report = static (name, details) => AnalyticInit.OnEvent(name, details);
        // Gives null while there is no tag model or it holds no record.
        FeatureHooks.TagOfPlayer = static ()
            => Player.userTagModel is { userTagVO: { } record } tags ? (tags.GetUserTag(), record.univalenceTag) : null;
        FeatureHooks.MayOpenView = static name => QZStoryAutoRun.Instance.IsOpenAllowView(name);
        FeatureHooks.IsGuideOpen = static () => GuideManager.Instance.mIsOpenGuide;
        FeatureHooks.GuideLayer = static () => GuideManager.Instance.mGuideLayer;
        // The pattern gives false while no user data is there.
        FeatureHooks.IsFirstStoryDue = static () => Player.userDataModel.userDataVo is { isPlayFirstStory: true };
        FeatureHooks.SafeArea = static () => SDKManager.Instance.nativeManager.getSafeArea();
        FeatureHooks.StoryCamera = static () => QZStoryManager.Instance.mCamera;
    }
}
