using QTK;

/// <summary>
/// Plays a picture story with music, and then goes on. A story is a view called like the last part of its path, with an <see cref="Animation"/>
/// whose first clip tells it.
/// </summary>
[PrefabPath("LoginVideo")]
public sealed class LoginVideoLogic : BaseViewLogic
{
    /// <summary>Where the story is shown.</summary>
    public GameObject RawImage;
    public AniButton skipBtn;
    public Text skipText;

    [NotCopied] public LoginVideoData Data;
    [NotCopied] public Animation videoPlayer;
    [NotCopied] public bool isOver;

    string Story => "VIDEO_" + Data.videoFilePath;

    public override bool HasPlayer => true;
    public override bool ClosesWithPlace => false;

    public override void OnEnter()
    {
        Data = DataOrNew<LoginVideoData>();
        if (Load<GameObject>(Path.GetFileName(Data.videoFilePath)) is { } film)
            videoPlayer = ComponentUtil.CreateGameObject(film, RawImage.Transform).GetComponent<Animation>();
        if (videoPlayer?.Clip is not { } story)
        {
            Log.W($"[Story] there is no '{Data.videoFilePath}'");
            ScheduleOnce(_ => CloseCG(0));
            return;
        }
        CGAnalytics.Start(Story);
        if (Data.audioFilePath.IsNotNullAndEmpty())
            AudioManager.Instance.PlayMusic(Data.audioFilePath, false, true);
        this.After(story.Length, () => CloseCG(0));
    }

    public override void SetLocalization(int tag, object data) => skipText.Value = LocalizedLang.GetUIValueByKey("Skip");

    public void OnClickSkipBtn() => CloseCG(1);

    void CloseCG(int from)
    {
        if (isOver)
            return;
        isOver = true;
        Data.endCallback?.Invoke();
        AudioManager.Instance.StopMusic();
        skipBtn.SetSelfActive(false);
        TimeManager.Instance.ClearSchedule(this);
        CGAnalytics.Finish(Story, from);
        CloseView(false);
    }
}
