/// <summary>Turns a scroll view that goes sideways into a pager: let go, it glides to the nearest page, and toggles show which one that is.</summary>
public sealed class SliderControl : Component, IBeginDrag, IEndDrag, IWheel
{
    const float SMOOTH_TIME = 0.1f;
    const float Near = 0.005f;

    /// <summary>The scroll view's own bar, which knows how far it has gone.</summary>
    public ScrollBar scrollbar;
    public ScrollView scrollRect;
    public ToggleGroup toggleGroup;
    public Toggle togglePrefab;

    readonly List<Toggle> toggles = [];
    readonly List<Toggle> tempToggles = [];
    float mTargetValue;
    bool mNeedMove;
    float mMoveSpeed;
    /// <summary>There are pages to turn.</summary>
    bool isCheck;
    /// <summary>Half the way from one page to the next.</summary>
    float basicNum;

    public void Init(int toggleCount)
    {
        isCheck = toggleCount > 1;
        toggleGroup.SetSelfActive(isCheck);
        if (!isCheck)
            return;
        CreateToggle(toggleCount);
        toggles[0].Value = true;
        basicNum = 0.5f / (toggles.Count - 1);
        Log.I($"basicNum...{basicNum}");
    }

    /// <summary>Shows so many toggles. Those that are too many wait.</summary>
    public void CreateToggle(int toggleCount)
    {
        if (!togglePrefab.Exists())
            return;
        var group = toggleGroup.Transform;
        if (toggles.Count == 0 && group.ChildCount > 0)
            toggles.Add(group.GetChild(0).GetComponent<Toggle>());
        while (group.ChildCount < toggleCount)
        {
            var made = Instantiate(togglePrefab, group);
            made.Transform.LocalPosition = Vector3.Zero;
            made.Group = toggleGroup;
            toggles.Add(made);
        }
        while (toggles.Count < toggleCount)
        {
            tempToggles[0].SetSelfActive(true);
            toggles.Add(tempToggles[0]);
            tempToggles.RemoveAt(0);
        }
        for (int i = toggles.Count - 1; i >= toggleCount; i--)
        {
            toggles[i].SetSelfActive(false);
            tempToggles.Add(toggles[i]);
            toggles.RemoveAt(i);
        }
    }

    public void OnBeginDrag(PointerEvent e) => mNeedMove = false;
    public void OnEndDrag(PointerEvent e) => OnPointerUp();

    /// <summary>A notch turns a page.</summary>
    public void OnWheel(PointerEvent e)
    {
        float on = e.Wheel.X != 0 ? e.Wheel.X : -e.Wheel.Y;
        if (isCheck && on != 0)
            GoTo(Math.Clamp(toggles.FindIndex(static t => t.Value) + MathF.Sign(on), 0, toggles.Count - 1));
    }

    /// <summary>Goes to the page that is nearest.</summary>
    public void OnPointerUp()
    {
        if (isCheck)
            GoTo(Math.Clamp((int)MathF.Ceiling(scrollbar.Value / (2 * basicNum) - 0.5f), 0, toggles.Count - 1));
    }

    protected override void OnFrame()
    {
        if (!mNeedMove)
            return;
        mNeedMove = MathF.Abs(scrollbar.Value - mTargetValue) >= Near;
        scrollbar.Value = mNeedMove ? Smooth.Damp(scrollbar.Value, mTargetValue, ref mMoveSpeed, SMOOTH_TIME, Clock.Delta) : mTargetValue;
    }

    void GoTo(int page)
    {
        toggles[page].Value = true;
        (mTargetValue, mNeedMove, mMoveSpeed) = (page / (toggles.Count - 1f), true, 0);
    }
}
