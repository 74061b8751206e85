/// <summary>Lets a bar run to its new value, with a marker riding on its tip if wanted.</summary>
public sealed class SliderAnimation : Component
{
    [Optional] public Slider mSlider;
    /// <summary>Rides on the tip of the filling.</summary>
    [Optional] public GameObject ExtensionGo;
    public bool isVertical;
    [NotCopied] public bool mIsPlayAnim;

    public Slider SliderSelf => mSlider.Exists() ? mSlider : mSlider = GetComponent<Slider>();

    public float GetSliderValue() => SliderSelf?.Value ?? 0;

    public void SetSliderValue(float value)
    {
        if (SliderSelf is not null)
            SliderSelf.Value = value;
    }

    public void SetExtensionGo(GameObject extension, bool vertical) => (ExtensionGo, isVertical) = (extension, vertical);

    /// <summary>While it runs, another call does nothing, and nobody is called back for it.</summary>
    public void PlayAnim(float endValue, float duration, Action onComplete = null)
    {
        if (mIsPlayAnim)
            return;
        if (SliderSelf is null)
        {
            onComplete?.Invoke();
            return;
        }
        mIsPlayAnim = true;
        PlaceMarker();
        Tween.Between(GetSliderValue(), endValue, duration, Show).SetTarget(this).OnComplete(() =>
        {
            mIsPlayAnim = false;
            onComplete?.Invoke();
        });
    }

    void Show(float value)
    {
        SetSliderValue(value);
        PlaceMarker();
    }

    void PlaceMarker()
    {
        if (!ExtensionGo.Exists())
            return;
        var tip = mSlider.RectTransform.Size * (mSlider.NormalizedValue - 0.5f);
        var at = ExtensionGo.Transform.LocalPosition;
        ExtensionGo.Transform.LocalPosition = isVertical ? at with { Y = tip.Y } : at with { X = tip.X };
    }
}
