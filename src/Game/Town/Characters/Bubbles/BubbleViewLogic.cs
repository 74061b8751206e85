using QTK;

/// <summary>Hands out the bubbles that hang over heads, and takes them back. Whoever asked for one moves it.</summary>
[PrefabPath("BubbleView")]
public sealed class BubbleViewLogic : BaseViewLogic
{
    public GameObject poolGo;
    public GameObject EmojiParent;
    public GameObject TextParent;

    /// <summary>The icons at each side of the screen may hide a bubble's rim, but no word. At its foot are the Play button and the icons over it.</summary>
    public const float SideIcons = 84, PlayRow = 260;
    /// <summary>A bubble reaches so far behind its tail.</summary>
    const float BehindTail = 36;
    /// <summary>The top bar, and room for three lines below it.</summary>
    const float TopBarAndWords = 210;

    readonly Stack<BubbleItemLogic> BubbleItemPool = [];
    readonly Stack<BubbleEmojiItemLogic> EmojiImagePool = [];
    readonly Stack<BubbleAIItemLogic> BubbleAIItemPool = [];
    readonly Stack<SceneEventBubbleLogic> SceneBubblePool = [];

    public override void OnExit()
    {
        BubbleItemPool.Clear();
        EmojiImagePool.Clear();
        BubbleAIItemPool.Clear();
        SceneBubblePool.Clear();
    }

    public BubbleItemLogic CreateBubble() => Take(BubbleItemPool, TextParent);
    public BubbleAIItemLogic CreateAIBubble() => Take(BubbleAIItemPool, TextParent);
    public BubbleEmojiItemLogic CreateEmojiBubble() => Take(EmojiImagePool, EmojiParent);
    public SceneEventBubbleLogic CreateSceneBubble() => Take(SceneBubblePool, EmojiParent);

    public void CollectBubble(BubbleItemLogic bubble) => Collect(BubbleItemPool, bubble);
    public void CollectAIBubble(BubbleAIItemLogic bubble) => Collect(BubbleAIItemPool, bubble);
    public void CollectSceneBubble(SceneEventBubbleLogic bubble) => Collect(SceneBubblePool, bubble);

    public void CollectEmojiBubble(BubbleEmojiItemLogic bubble)
    {
        bubble?.BubbleReset();
        Collect(EmojiImagePool, bubble);
    }

    /// <summary>Where a bubble must stand to point at a place in the town.</summary>
    public Vector2 PlaceOf(Vector3 world)
    {
        var town = QZStoryManager.Instance.mCamera;
        if (!town.Exists())
            return Vector2.Zero;
        var seen = town.WorldToScreen(world).AsVector2();
        return ViewManager.Instance.canvas.Camera.ScreenToLocal(TextParent.RectTransform, seen, out var place) ? place : Vector2.Zero;
    }

    /// <summary>Whether words over this place of the town can be read: it lies neither beside the screen nor where buttons and icons cover it.</summary>
    public bool IsLegibleAt(Vector3 world) => IsLegible(PlaceOf(world));

    /// <inheritdoc cref="IsLegibleAt"/>
    public bool IsLegible(Vector2 place)
    {
        var half = TextParent.RectTransform.Rect.Size / 2;
        return MathF.Abs(place.X) < half.X - SideIcons - BehindTail && place.Y > PlayRow - half.Y && place.Y < half.Y - TopBarAndWords;
    }

    T Take<T>(Stack<T> pool, GameObject holder) where T : BaseViewLogic
    {
        if (!pool.TryPop(out var bubble))
            return ViewManager.Instance.ShowItem<T>(null, holder, this)?.GetComponent<T>();
        bubble.Transform.SetParent(holder.Transform, false);
        bubble.Transform.ResetLocal();
        bubble.GameObject.SetActive(true);
        return bubble;
    }

    void Collect<T>(Stack<T> pool, T bubble) where T : BaseViewLogic
    {
        if (!bubble.Exists() || pool.Contains(bubble))
            return;
        bubble.GameObject.SetActive(false);
        bubble.Transform.SetParent(poolGo.Transform, false);
        bubble.Transform.LocalScale = Vector3.UnitZ;
        pool.Push(bubble);
    }
}
