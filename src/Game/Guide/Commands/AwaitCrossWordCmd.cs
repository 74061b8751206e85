/// <summary>Waits for a word, and refuses all others meanwhile. Afterwards the wheel is locked.</summary>
public sealed class AwaitCrossWordCmd : GuideDataCmd<AwaitCrossWordData>
{
    /// <summary>The word may have been found before the guide came to it, or be of another line of levels.</summary>
    public override bool IsNeedless => !CanBeSwiped(data.Crossword ?? "");

    protected override bool Waits => true;

    public bool Takes(string word) => string.IsNullOrEmpty(data.Crossword) || word == data.Crossword;

    public override void Upate() => WatchFinger();

    protected override void Run()
    {
        if (IsNeedless)
        {
            Done();
            return;
        }
        Guides.SetCrossWordCmd(this);
        Guides.LockWheel(false);
        Hear(UserEventType.GUIDE_CROSS_WORD_END, _ =>
        {
            Done();
            Guides.LockWheel(true);
        });
    }

    protected override void Leave() => Guides.SetCrossWordCmd(null);

    static bool CanBeSwiped(string word) => Guides.mGameUIViewLogic is { } screen && FingerViewLogic.LettersOf(word, screen).Count == word.Length
        && GameViewLogicData.Instance.StageData.NowPlaneData?.GetFillWords().Contains(word) is false;
}
