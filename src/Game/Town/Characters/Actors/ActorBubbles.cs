/// <summary>The bubble over one actor's head. There are four kinds, and each new one sends the others away.</summary>
sealed class ActorBubbles
{
    SceneEventBubbleLogic sceneEvent;

    internal BubbleItemLogic Speech { get; private set; }
    internal BubbleAIItemLogic Chatter { get; private set; }
    internal BubbleEmojiItemLogic Emoji { get; private set; }

    /// <summary>
    /// Goes by the references, so each way of ending a bubble has to empty its field; otherwise
    /// Follow keeps being called for nothing.
    /// </summary>
    internal bool IsAnyShown => Speech is not null || Chatter is not null || Emoji is not null || sceneEvent is not null;

    /// <summary>
    /// Turns a destroyed view into null, so that the callers' ?. covers both cases. Without a view
    /// the old bubble is still cleared, but no new one comes.
    /// </summary>
    static BubbleViewLogic View => QZStoryManager.Instance.Bubble is { } view && view.Exists() ? view : null;

    internal void Say(string text, bool isLeft, float time, bool isKey)
    {
        Clear();
        Speech = View?.CreateBubble();
        Speech?.SetString(text, isLeft, isKey);
        // The callback empties the property when the bubble reports its end, which also stops the
        // figure from talking.
        Speech?.ShowBubble(true, time, null, () => Speech = null);
    }

    /// <summary>
    /// Works as Say does, but keeps its bubble apart, so that HideSpeech leaves it alone.
    /// </summary>
    internal void Chat(string text, bool isLeft, float time, bool isKey)
    {
        Clear();
        Chatter = View?.CreateAIBubble();
        Chatter?.SetString(text, isLeft, isKey);
        Chatter?.ShowBubble(true, time, null, () => Chatter = null);
    }

    /// <returns>The bubble, still without its picture; null when there is none to be had.</returns>
    internal BubbleEmojiItemLogic ShowEmoji(bool isGuest, float time)
    {
        Clear();
        Emoji = View?.CreateEmojiBubble();
        Emoji?.IsGuest = isGuest;
        Emoji?.ShowBubble(true, time, null, () => Emoji = null);
        return Emoji;
    }

    internal SceneEventBubbleLogic ShowEvent(SceneEventBubbleData data, CharacterBase owner)
    {
        Clear();
        sceneEvent = View?.CreateSceneBubble();
        sceneEvent?.SetData(data);
        sceneEvent?.Character = owner;
        // A hidden guest can't move it; it appears with the guest.
        if (!owner.GameObject.ActiveSelf)
            SetEventActive(false);
        return sceneEvent;
    }

    internal void Follow(Vector3 head, Vector2 offset)
    {
        if (View is not { } view)
            return;
        // The offset is added after the head has been converted, so it counts in the view's units
        // and not in those of the town.
        var place = new Vector3(view.PlaceOf(head) + offset, 0);
        Move(Speech, place);
        Move(Chatter, place);
        Move(Emoji, place);
        Move(sceneEvent, place);
    }

    internal void SetEventActive(bool isShown)
    {
        if (!sceneEvent.Exists())
            return;
        sceneEvent.GameObject.SetActive(isShown);
        sceneEvent.Transform.LocalScale = Vector3.One;
    }

    internal void Clear()
    {
        HideSpeech();
        HideEmoji();
        HideChatter();
        HideEvent();
    }

    /// <summary>
    /// Hide returns null, so one assignment both hides the bubble and empties the property.
    /// </summary>
    internal void HideSpeech() => Speech = Hide(Speech);
    internal void HideChatter() => Chatter = Hide(Chatter);
    internal void HideEmoji() => Emoji = Hide(Emoji);
    /// <summary>
    /// Lets go of the reference only: the bubble is not hidden, and from then on neither Follow nor
    /// Clear reaches it.
    /// </summary>
    internal void ForgetEvent() => sceneEvent = null;

    internal void HideEvent()
    {
        if (sceneEvent.Exists())
            sceneEvent.HideBubble(false, null);
        ForgetEvent();
    }

    static T Hide<T>(T bubble) where T : BubbleBase
    {
        if (bubble.Exists())
            bubble.HideBubble(false, null);
        return null;
    }

    /// <summary>
    /// Empty fields are passed in as well, and Exists sorts them out. The position is written only
    /// when it differs, so a bubble at rest is not touched each frame.
    /// </summary>
    static void Move(Component bubble, Vector3 place)
    {
        if (bubble.Exists() && bubble.Transform.LocalPosition != place)
            bubble.Transform.LocalPosition = place;
    }
}
