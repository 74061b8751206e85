using QTK;

/// <summary>A stage for looking at single views, with all that they need to live.</summary>
public sealed class GalleryStage : Component
{
    const int SampleLevel = 11;

    /// <summary>Clears the stage and opens a view on it by its name. Null when there is no such view.</summary>
    public static GameObject Open(string view)
    {
        if (view is "GameView" or "GameUIView")
        {
            // Neither can be without the other.
            LevelStage.Prepare();
            LevelStage.Play(SampleLevel);
            return GuideManager.Instance.mGameViewLogic.GameObject;
        }
        if (view is "ChallengeUI")
            return ChallengeSamples.PlayLevel();
        var sample = ViewSampleAttribute.Of(view);
        LevelStage.Prepare();
        CrossTools.InitMainColor();
        CrossTools.InitCurStageStyle(new() { level_id = SampleLevel });
        // The picture is taken before any store could say its prices.
        ProductModel.Instance.shopList.ForEach(static product => product.localPrice = "$" + product.price);
        Clear();
        return Views.Template(view)?.GetComponent<BaseViewLogic>() is null
            ? Views.Create(view, ViewManager.Instance.normal.Transform)
            : ViewManager.Instance.ShowView(view, sample?.Invoke(null, null), ViewManager.ViewLayer.NORMAL, true);
    }

    /// <summary>An empty stage, with the pulse that views need.</summary>
    public static void Clear()
    {
        ViewManager.Reset();
        Scenes.Load("Gallery");
        ResMgr.Instance.Init();
        var stage = InterfaceRoot.Open().GameObject;
        stage.AddComponent<GalleryStage>();
        stage.AddComponent<BackPressedTrigger>();
        GuideManager.Instance.mGuideLayer = UserUGUILoader.loadPanelStrechStrech().Name("GuideLayer");
        GuideManager.Instance.mGuideLayer.Transform.SetParent(ViewManager.Instance.canvas.Transform, false);
        ViewManager.Instance.touchMask.Transform.SetAsLastSibling();
    }

    protected override void OnFrame()
    {
        TimeManager.Instance.Update(Clock.Delta);
        AudioManager.Instance.Update(Clock.Delta);
    }
}
