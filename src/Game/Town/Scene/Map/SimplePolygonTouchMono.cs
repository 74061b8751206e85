using QTK;

/// <summary>A thing of a feature, or a closed area: it tells everybody when it has been tapped.</summary>
public class SimplePolygonTouchMono : PolygonTouchMono
{
    public SimplePolygonTouchMonoType MonoType;
    /// <summary>For a closed area: which one.</summary>
    public MapPartName areaID;
    /// <summary>A closed area's tap effect and its lock.</summary>
    [NotCopied] public TKV<GameObject, GameObject> saveTKV;
    public bool isChangeScalByScreen = true;

    /// <summary>While it is pressed, <see cref="target"/> or the part called <see cref="targetName"/> is scaled by <see cref="scalProp"/>.</summary>
    public bool isScalPressDown;
    [Optional] public Transform target;
    public string targetName = "";
    public float scalProp = 1;

    Transform scalTarget;
    Vector3 originalScal;

    public static Transform DeepFind(Transform self, string name) => self.Name == name ? self : self.FindChildRecursion(name);

    public override void initData()
    {
        if (isChangeScalByScreen)
            base.initData();
        if (isScalPressDown)
            scalTarget = target ?? (targetName.Length > 0 ? DeepFind(Transform, targetName) : null);
    }

    public override void OnTouchDown()
    {
        isSelected = true;
        if (!scalTarget.Exists())
            return;
        originalScal = scalTarget.LocalScale;
        scalTarget.LocalScale *= scalProp == 0 ? 1 : scalProp;
    }

    public override void OnTouchUp()
    {
        if (!isSelected)
            return;
        OnTouchCancel();
        DispatchEvent(UserEventType.SCENE_CLICK_EVENT, this);
    }

    public override void OnTouchCancel()
    {
        if (isSelected && scalTarget.Exists())
            scalTarget.LocalScale = originalScal;
        isSelected = false;
    }
}
