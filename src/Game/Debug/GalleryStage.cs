using QTK;

/// <summary>A stage for looking at single views, with all that they need to live.</summary>
public sealed class GalleryStage : Component
{
    const int SampleLevel = 11;

    /// <summary>Clears the stage and opens a view on it by its name. Null when there is no such view.</summary>
    /// <param name="connect">Runs on the new stage before the view asks for prices or videos.</param>
    public static GameObject Open(string view, Action connect = null)
    {
        if (OpenLevel(view) is { } level)
        {
            connect?.Invoke();
            return level;
        }
        LevelStage.Prepare();
        CrossTools.InitMainColor();
        CrossTools.InitCurStageStyle(new() { level_id = SampleLevel });
        // The picture is taken before any store could say its prices.
        ProductModel.Instance.shopList.ForEach(static product => product.localPrice = "$" + product.price);
        Clear();
        connect?.Invoke();
        var layer = view is "TownView" ? ViewManager.ViewLayer.GAME : ViewManager.ViewLayer.NORMAL;
        return Views.Template(view)?.GetComponent<BaseViewLogic>() is null
            ? Views.Create(view, ViewManager.Instance.normal.Transform)
            : ViewManager.Instance.ShowView(view, ViewSampleAttribute.Of(view)?.Invoke(null, null), layer, true);
    }

    /// <summary>Some views can't be without a whole level around them. Null for all others.</summary>
    static GameObject OpenLevel(string view)
    {
        if (view is "ChallengeUI")
            return ChallengeSamples.PlayLevel();
        if (view is not ("GameView" or "GameUIView"))
            return null;
        LevelStage.Prepare();
        LevelStage.Play(SampleLevel);
        return GuideManager.Instance.mGameViewLogic.GameObject;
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
