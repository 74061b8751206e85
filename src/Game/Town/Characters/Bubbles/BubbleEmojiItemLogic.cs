using QTK;

/// <summary>A picture over somebody's head, such as the dish that a guest longs for. Some can be tapped.</summary>
[PrefabPath("BubbleEmojiItem")]
public sealed class BubbleEmojiItemLogic : BubbleBase
{
    const string Lesson = "Guide_2_003";
    const string Pointer = "effect_xinshouyindao_jiantou_wu";

    public Button Bubble_bg;
    public Image Bubble_image;

    GameObject ArrowGo;
    Action CallBack;
    bool isKeep;

    public bool IsGuest { get; set; }

    protected override bool ShrinksAway => false;

    /// <param name="isKeep">The callback is kept for further taps.</param>
    public void SetBubbleInfo(string name, bool canClick, Action callback, bool isKeep, Vector3 iconScale)
    {
        (CallBack, this.isKeep) = (callback, isKeep);
        ChangeEmojiImage(name, iconScale);
        Bubble_bg.Interactable = canClick;
        if (canClick && IsGuest && NpcManager.Instance.IsShowArrow && !GuideManager.Instance.mGuideModel.IsFinish(Lesson))
            ShowPointer();
    }

    public void ChangeEmojiImage(string imageName, Vector3 scale)
    {
        Bubble_image.Sprite = Load<Sprite>(imageName);
        Bubble_image.SetNativeSize();
        Bubble_image.Transform.LocalScale = scale;
    }

    public void OnEmojiClick()
    {
        if (IsGuest)
            GuideManager.Instance.FinishGuide(Lesson);
        var call = CallBack;
        if (!isKeep)
            CallBack = null;
        HideBubble(true, _autoHideCall);
        call?.Invoke();
    }

    public override void HideBubble(bool isAction, Action endCall = null)
    {
        ArrowGo.DestroySelfGracefully();
        ArrowGo = null;
        base.HideBubble(isAction, endCall);
    }

    public void BubbleReset() => (CallBack, isKeep, IsGuest, _autoHideCall) = (null, false, false, null);

    protected override void HandBack(BubbleViewLogic view) => view.CollectEmojiBubble(this);

    /// <summary>Once in a run of the game, until the player has learnt to tap a guest's wish.</summary>
    void ShowPointer()
    {
        NpcManager.Instance.IsShowArrow = false;
        if (ArrowGo.Exists() || Load<GameObject>(Pointer) is not { } pointer)
            return;
        ArrowGo = CloneGamemObject(pointer, Transform, new(0, 125, 0));
        ArrowGo.Transform.LocalScale = new(0.7f, 0.7f, 1);
    }
}
