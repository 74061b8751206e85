using QTK;

/// <summary>The bar towards the next level of the pass. Touches wait while it runs.</summary>
public sealed class PuzzlePassProgress : Component
{
    const float Seconds = 0.5f;

    public Slider Bar;
    public Text progressText, nextLevelText;
    public Animation progressNodeAnim;

    /// <summary>The bar has filled, and the new level should be shown.</summary>
    public event Action Climbed;

    Action releaseTouches;
    /// <summary>The pieces of a full bar.</summary>
    int goal;
    Tween running;

    static PuzzlePassModel Pass => Player.puzzlePassModel;

    public void ShowLastSeen() => ShowNext(Pass.userPuzzlePassDataVO.lastTimeCollectItemNum);

    /// <summary>Takes the levels that the pieces pay for, and runs on to what is left.</summary>
    public void Run(bool wasBought, Action release = null)
    {
        bool hasClimbed = wasBought || Pass.PuzzlePassUpgradeLogic();
        Pass.SetSurplusCollectItemNum();
        running?.Kill();
        releaseTouches += release;
        this.PlayClip(progressNodeAnim, "puzzlePassProgressNode2_ani");
        running = Tween.Between(Bar.Value * goal, hasClimbed ? goal : Pass.GetPuzzlePassCollectItemNum(), Seconds, Show).SetTarget(this)
            .OnComplete(hasClimbed ? Climb : Rest);
    }

    protected override void OnDestroy() => Rest();

    void Climb()
    {
        running = null;
        ShowNext(0);
        AudioManager.Instance.PlayEffect("sound_main_renwuwancheng");
        Climbed?.Invoke();
        if (Pass.JudgeIsMaxLevel())
            Rest();
        else
            Run(false);
        this.PlayClip(progressNodeAnim, "puzzlePassProgressNode1_ani");
    }

    void Rest()
    {
        releaseTouches?.Invoke();
        releaseTouches = null;
    }

    void ShowNext(int pieces)
    {
        var next = Pass.GetNextPuzzlePassVO();
        nextLevelText.Value = $"{(next ?? Pass.GetMaxPazzlePassLevelVO())?.level}";
        goal = Math.Max(1, next?.exp ?? 1);
        Show(next is null ? goal : pieces);
        if (next is null)
            progressText.Value = LocalizedLang.GetUIValueByKey(LangTypeKey.PuzzlePass_FullLevel);
    }

    void Show(float pieces) => (Bar.Value, progressText.Value) = (pieces / goal, $"{MathF.Round(pieces)}/{goal}");
}
