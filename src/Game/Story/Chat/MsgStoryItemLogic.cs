/*
 * Draws one chat message as text, as a picture or as typing dots. After init has chosen the kind,
 * it shows the one matching shape, sizes it through Write or ShowPicture, and then derives
 * itemHeight from it. The chat view stacks bubbles by that height, so GetItemHeight is of use only
 * after init.
 */
using QTK;

/// <summary>A bubble of the chat: the other one's on the left, the player's on the right.</summary>
[PrefabPath("MsgStoryItem")]
public sealed class MsgStoryItemLogic : BaseViewLogic
{
    public const int ImageMessage = 4;

    public Image Img;
    public RectTransform ImgLeft, ImgRight, TaklDot;
    public Text lbLeft, lbRight;
    public int minWidth = 125, minHeight = 100, maxWidth = 524;
    /// <summary>What a bubble is wider and higher than its text.</summary>
    public int margin = 50;
    /// <summary>Room below a bubble.</summary>
    public int gap;

    [NotCopied] public MsgStoryType nowType;
    [NotCopied] public int talkPlayer;
    [NotCopied] public float itemHeight;

    public float GetItemHeight() => itemHeight;
    public string GetContentInfoString(string key) => StoryTools.ParseDialogText(key);

    public void init(MsgStoryItemData data)
    {
        if (data?.msgData is not { } row)
            return;
        // WAIT comes from the caller; otherwise the row decides, and a DialogType other than 4 is
        // text.
        nowType = data.msgType == MsgStoryType.WAIT ? MsgStoryType.WAIT : row.DialogType == ImageMessage ? MsgStoryType.IMAGE : MsgStoryType.TEXT;
        talkPlayer = row.DialogPlayer;
        // Player 0 is the phone's owner, but dots stay on the left whatever the row says.
        bool isMine = talkPlayer == 0 && nowType != MsgStoryType.WAIT;
        var bubble = nowType switch { MsgStoryType.WAIT => TaklDot, MsgStoryType.IMAGE => Img.RectTransform, _ => isMine ? ImgRight : ImgLeft };
        foreach (var kind in new[] { Img.RectTransform, ImgLeft, ImgRight, TaklDot })
            kind.SetSelfActive(kind == bubble);
        if (nowType == MsgStoryType.TEXT)
            Write(isMine ? lbRight : lbLeft, bubble, GetContentInfoString(row.ContentKey));
        else if (nowType == MsgStoryType.IMAGE)
            ShowPicture(row.ContentKey);
        // Anchors and pivot share one top corner, so the bubble grows downwards and away from its
        // edge.
        bubble.AnchorMin = bubble.AnchorMax = bubble.Pivot = new(isMine ? 1 : 0, 1);
        bubble.AnchoredPosition = Vector2.Zero;
        // Must follow the sizing above, or the height would be that of the previous content.
        itemHeight = bubble.Height + gap;
        RectTransform.AnchorMin = RectTransform.AnchorMax = RectTransform.Pivot = new(0.5f, 1);
        RectTransform.AnchoredPosition = Vector2.Zero;
        // Takes the parent's width, so the item needs its parent before init.
        RectTransform.SizeDelta = new(((RectTransform)Transform.Parent).Width, itemHeight);
    }

    void Write(Text label, RectTransform bubble, string text)
    {
        label.Value = text;
        var size = label.Measure(text, maxWidth) + Vector2.One;
        label.RectTransform.SizeDelta = size;
        // A text measured as 300 by 40 becomes 301 by 41, and its bubble 351 wide; the height of
        // 71 is raised to 100.
        bubble.SizeDelta = new(Math.Max(minWidth, (int)size.X + margin), Math.Max(minHeight, (int)size.Y + margin * 0.6f));
    }

    /// <summary>In its own size, unless that is too wide for the phone.</summary>
    void ShowPicture(string name)
    {
        Img.Sprite = resLoader.LoadSprite(name);
        var size = Img.PreferredSize;
        // Shrinks but never enlarges: 1048 wide is halved to 524. The inner Max keeps a width of 0
        // from dividing by zero.
        Img.RectTransform.SizeDelta = size * MathF.Min(1, maxWidth / MathF.Max(1, size.X));
    }
}
