namespace QTK;

/// <summary>The layers that views lie on, the mask that keeps touches away, and the way of the back key.</summary>
public sealed partial class ViewManager
{
    /// <summary>On the canvas a later one of the first five lies over an earlier one.</summary>
    public enum ViewLayer { BACKGROUND, NORMAL, DIALOG, POP, MESSAGE, GAME, Guide }

    /// <summary>What the camera of the guides sees.</summary>
    const int GuideObjectLayer = 13;

    public Canvas canvas;
    public GameObject backGround;
    public GameObject normal;
    public GameObject pop;
    public GameObject dialog;
    public GameObject message;
    public GameObject touchMask;
    public GameObject gameLayer;
    /// <summary>Hides the town while the first story is still to come.</summary>
    public GameObject MaskTownBackImage;

    /// <summary>Who needs touches kept away at the moment.</summary>
    readonly Holds maskHolders = new();
    readonly Holds backHolders = new();
    readonly Holds pointerHolders = new();

    /// <summary>Whether <see cref="SetTouchMaskVisible"/> may hide the mask. While it may not, a mask that is there stays.</summary>
    public bool canTouchMaskOff
    {
        get;
        set
        {
            if (!value && touchMaskActive)
                maskHolders.Hold(this);
            field = value;
        }
    } = true;

    public bool touchMaskActive => maskHolders.IsHeld;
    public bool backPressedActive => !backHolders.IsHeld;

    public void InitViewManager(Canvas canvas, GameObject gameLayer)
    {
        (this.canvas, this.gameLayer) = (canvas, gameLayer);
        if (GameConst.GAME_TYPE == GameConstType.SUB)
            AddToCanvas("BackImage", "Back");
        backGround = AddLayer("BackGroundLayer", true);
        normal = AddLayer("NormalLayer", true);
        dialog = AddLayer("DialogLayer", false);
        pop = AddLayer("PopLayer", true);
        message = AddLayer("MessageLayer", false);
        touchMask = AddToCanvas("TouchMaskPanel", "TouchMaskLayer");
        canvas.GameObject.GetOrAdd<TouchKeeper>();
        ApplyHolds();
    }

    /// <summary>Places an object on a layer. It stays where it is when that layer does not exist.</summary>
    public void AddViewToLayer(GameObject view, ViewLayer layer)
    {
        if (!Enum.IsDefined(layer))
            LogHelper.LogWarning("Invalid ViewLayer");
        if (RootOf(layer) is not { } root)
            return;
        view.Transform.SetParent(root.Transform, false);
        if (layer == ViewLayer.Guide)
            view.Layer(GuideObjectLayer, true);
    }

    /// <summary>Keeps touches away or stops doing so, for whoever has no name. What others hold stays held.</summary>
    public void SetTouchMaskVisible(bool isVisible)
    {
        if (isVisible || canTouchMaskOff)
            maskHolders.Set(this, isVisible);
        ApplyHolds();
    }

    public bool GetTouchMaskVisible() => touchMask.Exists() && touchMask.ActiveSelf;
    public void SetCanTouchMaskOff(bool canTouchMaskOff) => this.canTouchMaskOff = canTouchMaskOff;
    public void SetBackPressedActive(bool active) => backHolders.Set(this, !active);

    /// <summary>The back key does nothing until the same one lets go.</summary>
    internal void HoldBackKey(object holder) => backHolders.Hold(holder);

    internal void ReleaseBackKey(object holder) => backHolders.Release(holder);

    /// <summary>Keeps touches away until the same one lets go: one dialog may come while another leaves.</summary>
    /// <inheritdoc cref="Holds.Hold"/>
    internal void HoldTouchMask(object holder, EngineObject life = null)
    {
        maskHolders.Hold(holder, life);
        ApplyHolds();
    }

    internal void ReleaseTouchMask(object holder)
    {
        maskHolders.Release(holder);
        ApplyHolds();
    }

    /// <summary>For whatever covers all: presses that are under way end, and neither the back key nor the town answers.</summary>
    internal void HoldInput(object holder) => SetInputHeld(holder, true);

    internal void ReleaseInput(object holder) => SetInputHeld(holder, false);

    internal void HoldPointers(object holder, bool isHeld)
    {
        pointerHolders.Set(holder, isHeld);
        ApplyHolds();
    }

    /// <summary>Shows what is held by now: a holder may have gone without a word.</summary>
    internal void ApplyHolds()
    {
        touchMask.SetSelfActive(touchMaskActive);
        Pointers.Enabled = !pointerHolders.IsHeld;
    }

    /// <summary>Offers the back key to the views, from the top down. Nobody else hears of the same press.</summary>
    public void OnBackPressed()
    {
        Input.Swallow(Key.Escape);
        if (touchMaskActive || !backPressedActive)
            return;
        _ = SendKeyEvent(canvas.Exists() ? canvas.GameObject : null) || SendKeyEvent(message) || SendKeyEvent(dialog)
            || SendKeyEvent(pop) || SendKeyEvent(normal) || SendKeyEvent(backGround);
    }

    /// <summary>Offers the back key to the views right under an object.</summary>
    /// <returns>Whether one of them took it.</returns>
    public bool SendKeyEvent(GameObject parent)
    {
        if (!parent.Exists())
            return false;
        for (int i = parent.Transform.ChildCount - 1; i >= 0; i--)
            if (i < parent.Transform.ChildCount && parent.Transform.GetChild(i).GameObject is { ActiveSelf: true } child && child.Exists()
                && child.GetComponent<BaseViewLogic>() is { } view && view.OnBackPressed())
                return true;
        return false;
    }

    public void CreateMaskTownBackImage()
    {
        if (FeatureHooks.IsFirstStoryDue())
            MaskTownBackImage = AddToCanvas("BackImage", "MaskTownBackImage");
    }

    public void DeleteMaskTownBackImage() => MaskTownBackImage.DestroySelfGracefully();

    void SetInputHeld(object holder, bool isHeld)
    {
        HoldPointers(holder, isHeld);
        backHolders.Set(holder, isHeld);
        EventManager.Instance.DispatchEvent(UserEventType.POLYGONTOUCH_IGNORE_CLICK, new HoldChange(holder, isHeld));
    }

    GameObject RootOf(ViewLayer layer)
    {
        var root = layer switch
        {
            ViewLayer.BACKGROUND => backGround,
            ViewLayer.NORMAL => normal,
            ViewLayer.DIALOG => dialog,
            ViewLayer.POP => pop,
            ViewLayer.MESSAGE => message,
            ViewLayer.GAME => gameLayer,
            ViewLayer.Guide => FeatureHooks.GuideLayer(),
            _ => null,
        };
        return root.Exists() ? root : null;
    }

    GameObject AddLayer(string name, bool isFitted)
    {
        var layer = AddToCanvas("PanelStretchStretch", name);
        if (!isFitted)
            return layer;
        var fit = layer.AddComponent<FitScreen>();
        (fit.DoUp, fit.DoBottom, fit.BannerHeight) = (true, true, FitScreen.LayerBannerHeight);
        return layer;
    }

    GameObject AddToCanvas(string piece, string name) => Views.Create(piece, canvas.Transform).Name(name);
}
