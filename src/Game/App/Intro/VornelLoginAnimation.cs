using QTK;

/// <summary>How it all began: the picture story that a new player sees once. It tells itself; this sees to its texts, its music and its end.</summary>
public sealed class VornelLoginAnimation : EventTarget
{
    const string Scene = "LoginAnimation";
    const string Story = "VIDEO_Enter";
    const float SkipFromSecond = 2, SkipToSecond = 18, Seconds = 19.53f;
    /// <summary>The last picture stays until the curtain has covered it.</summary>
    const float CurtainSeconds = 0.65f;

    public AniButton skipBtn;
    public Text skipText;
    public RectTransform viewRect;
    public RectTransform textRect;
    public List<Text> textArray;

    bool isOver;

    public void OnClickSkipBtn() => CloseCG(1);

    protected override void OnStart()
    {
        // Over all views, but below the curtain.
        GetComponent<Canvas>().Camera = ViewManager.Instance.canvas.Camera;
        if (RectTransform.Rect.Height < Display.DesignHeight)
            foreach (var part in new[] { viewRect, textRect })
                part.SizeDelta = new(part.SizeDelta.X, Display.DesignHeight);
        for (int i = 0; i < textArray.Count && i < 6; i++)
            textArray[i].Value = LocalizedLang.GetUIValueByKey($"CG_1_{i + 1}");
        skipText.Value = LocalizedLang.GetUIValueByKey("Skip");
        skipBtn.SetSelfActive(false);
        AudioManager.Instance.PlayMusic("music_CG_1", false, true);
        this.After(SkipFromSecond, () => skipBtn.SetSelfActive(true));
        this.After(SkipToSecond, () => skipBtn.SetSelfActive(false));
        this.After(Seconds, () => CloseCG(0));
        CGAnalytics.Start(Story);
        ViewManager.Instance.HoldBackKey(this);
    }

    /// <param name="from">1 when the player had seen enough.</param>
    void CloseCG(int from)
    {
        if (isOver)
            return;
        isOver = true;
        Clear();
        AudioManager.Instance.StopMusic();
        skipBtn.SetSelfActive(false);
        CGAnalytics.Finish(Story, from);
        this.After(CurtainSeconds, static () => Scenes.Unload(Scene));
        ViewManager.Instance.ReleaseBackKey(this);
        DispatchEvent(UserEventType.LOGIN_CG_END, null);
    }
}
