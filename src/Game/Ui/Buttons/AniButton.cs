namespace QTK;

/// <summary>
/// The game's button: it gives way under the finger, darkens, clicks, and tells everyone. It can also breathe slowly to be noticed.
/// </summary>
public class AniButton : Button
{
    const float PressedSize = 0.9f;
    const float PressSeconds = 0.2f;
    const float BreathSize = 1.1f;
    const float BreathSeconds = 1.5f;
    const float UnusableAlpha = 0.45f;
    const string NoPicture = "ui_none";

    /// <summary>For buttons without a sound of their own.</summary>
    public static string DefaultSound = "";
    /// <summary>How pictures are drawn while they are pressed.</summary>
    public static Material DefaultMaterial;

    /// <summary>Shows its state by other sprites instead of a tint.</summary>
    public bool m_IsButtonSprite = true;
    /// <summary>How many of its pictures darken: 0 is all, less is none.</summary>
    public int m_HeightLightNum;
    public bool mPlayIdleAnim;
    public bool EnableClickSound = true;
    public string SoundEffect = "";
    public bool EnableClickScal = true;
    /// <summary>Tells everyone when it is touched, not only when it is clicked.</summary>
    public bool isTouchUpEvent = true;
    public bool CanChangeMaterial = true;
    /// <summary>Seconds from one breath to the next.</summary>
    public float IdleRunTime = 3;

    [NotCopied] public bool IsPointerDown, IsPointerUp, IsPointerInside;
    [NotCopied] public bool isScaling, isIdlePlaying;
    [NotCopied] public float runTime;

    /// <summary>What the pictures looked like before the press, in the order of the tree.</summary>
    readonly List<Material> materialList = [];
    int lightNum;
    int lightIndex;
    int materialIndex;
    bool isLit;
    /// <summary>The finger that holds it has been elsewhere since.</summary>
    bool hasSlipped;
    Vector3 ownScale = Vector3.One;

    static AniButton() => Frame.Resetting += static () => (DefaultSound, DefaultMaterial) = ("", null);

    public static void SetDefaultSound(string name) => DefaultSound = name;
    public static void SetDefaultMaterial(Material material) => DefaultMaterial = material;

    /// <summary>Breathing; switched on it begins at once.</summary>
    public bool PlayIdleAnim
    {
        get => mPlayIdleAnim;
        set
        {
            mPlayIdleAnim = value;
            if (value)
                IdleAnim();
        }
    }

    public SelectionState CurrentSelectionState
        => !IsInteractable() ? SelectionState.Disabled
        : IsPointerDown && (IsPointerInside || !hasSlipped) ? SelectionState.Pressed
        : IsPointerUp ? SelectionState.Selected
        : IsPointerInside ? SelectionState.Highlighted
        : SelectionState.Normal;

    protected override SelectionState CurrentState => CurrentSelectionState;

    protected override void OnCreate()
    {
        lightNum = m_HeightLightNum;
        if (Transform.LocalScale is { X: not 0, Y: not 0 } scale)
            ownScale = scale;
    }

    protected override void OnStart()
    {
        // The button scales itself when it is pressed, so the base class must not.
        if (m_IsButtonSprite || Transition == Transition.Scale)
            Transition = Transition.SpriteSwap;
        IdleAnim();
    }

    protected override void OnFrame()
    {
        if (!mPlayIdleAnim || !isIdlePlaying)
            return;
        runTime += Clock.Delta;
        if (runTime < IdleRunTime)
            return;
        IdleAnim();
        runTime = 0;
    }

    /// <summary>A button that is switched off while it is pressed must not look pressed when it returns.</summary>
    protected override void OnDisable()
    {
        base.OnDisable();
        Unlight();
        if (isScaling || IsPointerDown)
        {
            Transform.KillTweens();
            Transform.LocalScale = ownScale;
        }
        (IsPointerDown, IsPointerInside, isScaling) = (false, false, false);
    }

    /// <summary>Switches it and shows it. Those that only rest for a moment keep their look and use <see cref="Selectable.Interactable"/>.</summary>
    public void SetUsable(bool isUsable)
        => (Interactable, GameObject.GetOrAdd<CanvasGroup>().Alpha) = (isUsable, isUsable ? 1 : UnusableAlpha);

    public override void OnPointerDown(PointerEvent e)
    {
        if (IsInteractable())
        {
            Light();
            if (TakesSelection)
                Pointers.Selected = GameObject;
        }
        (IsPointerDown, hasSlipped) = (true, false);
        ApplyState();
        if (isTouchUpEvent)
            EventManager.Instance.DispatchEvent(EventManager.EVENT_BTN_TOUCH_BEGIN, null);
    }

    public override void OnPointerUp(PointerEvent e)
    {
        Unlight();
        (IsPointerDown, IsPointerUp) = (false, true);
        ApplyState();
        IsPointerUp = false;
        if (EnableClickScal)
            ScaleTo(1, IdleAnim);
    }

    /// <summary>A finger that comes back darkens it again. Its size stays: at its edge it would slip away once more.</summary>
    public override void OnPointerEnter(PointerEvent e)
    {
        if (IsPointerDown && IsInteractable())
            Light();
        SetInside(true);
    }

    /// <summary>Let go here, it would do nothing, and it looks so.</summary>
    public override void OnPointerExit(PointerEvent e)
    {
        if (IsPointerDown && !hasSlipped && EnableClickScal)
            ScaleTo(1, null);
        hasSlipped = IsPointerDown;
        Unlight();
        SetInside(false);
    }

    public override void OnSelect() { }
    public override void OnDeselect() { }

    public override void OnPointerClick(PointerEvent e)
    {
        // Whoever holds the world with the first finger doesn't mean buttons.
        if (Input.TouchCount > 0 && !Pointers.IsOverInterface(Input.Touches[0].FingerId))
            return;
        if (EnableClickSound && IsInteractable())
            PlaySound();
        SendEvent();
        base.OnPointerClick(e);
    }

    public override void OnSubmit()
    {
        SendEvent();
        base.OnSubmit();
    }

    public void PlaySound() => AudioManager.Instance.PlayEffect(SoundEffect.IsNotNullAndEmpty() ? SoundEffect : DefaultSound);

    public void SendEvent()
    {
        if (IsActiveAndEnabled && IsInteractable())
            EventManager.Instance.DispatchEvent(EventManager.EVENT_CLICK_BUTTON, Name);
    }

    public void SetLightNum(int num) => lightNum = m_HeightLightNum = num;

    /// <summary>One cycle of the breathing.</summary>
    public void IdleAnim()
    {
        if (!mPlayIdleAnim || isScaling || !IsActiveAndEnabled)
            return;
        isIdlePlaying = true;
        new Sequence().Append(Transform.ScaleTo(ownScale * BreathSize, BreathSeconds)).Append(Transform.ScaleTo(ownScale, BreathSeconds));
    }

    /// <summary>Draws the button's pictures in another way.</summary>
    /// <param name="isTouch">Remembers how they were drawn; otherwise they get that back.</param>
    public void SetChildImgMaterial(Material material, bool isTouch)
    {
        if (!CanChangeMaterial || lightNum < 0)
            return;
        (materialIndex, lightIndex) = (0, 0);
        ChangeMaterials(Transform, material, isTouch);
    }

    /// <returns>Whether there are more pictures to change.</returns>
    bool ChangeMaterials(Transform at, Material material, bool isTouch)
    {
        if (PictureOf(at) is { } picture)
        {
            ChangeMaterial(picture, material, isTouch);
            if (lightNum > 0 && ++lightIndex == lightNum)
                return false;
        }
        foreach (var child in at)
            if (!ChangeMaterials(child, material, isTouch))
                return false;
        return true;
    }

    void ChangeMaterial(Graphic picture, Material material, bool isTouch)
    {
        if (isTouch && materialIndex >= materialList.Count)
            materialList.Add(picture.Material);
        bool hadOwn = !isTouch && materialIndex < materialList.Count && materialList[materialIndex] != Material.Default;
        picture.Material = hadOwn ? materialList[materialIndex] : material;
        materialIndex++;
    }

    static Graphic PictureOf(Transform at) => at.GetComponent<Graphic>() switch
    {
        Image { Sprite: { } sprite } image when sprite.Name != NoPicture => image,
        Box { Look: not null } box => box,
        _ => null,
    };

    void Light()
    {
        if (isLit)
            return;
        isLit = true;
        SetChildImgMaterial(DefaultMaterial, true);
    }

    void Unlight()
    {
        if (!isLit)
            return;
        isLit = false;
        SetChildImgMaterial(null, false);
        // Its pictures may be others by the next press.
        materialList.Clear();
    }

    void SetInside(bool isInside)
    {
        if (Transition is not (Transition.ColorTint or Transition.SpriteSwap))
            return;
        IsPointerInside = isInside;
        ApplyState();
    }

    void ApplyState()
    {
        if (!IsActiveAndEnabled || !IsInteractable())
            return;
        ShowState(CurrentSelectionState, false);
        if (EnableClickScal && !isScaling && IsPointerDown && !hasSlipped)
            ScaleTo(PressedSize, null);
    }

    void ScaleTo(float size, Action done)
    {
        (isIdlePlaying, isScaling, runTime) = (false, true, 0);
        Transform.KillTweens();
        Transform.ScaleTo(ownScale * size, PressSeconds).OnComplete(() =>
        {
            isScaling = false;
            done?.Invoke();
        });
    }
}
