/*
 * Keeps a round of figures going, each with a bubble that shows a dish. LoadNextWaiterPuppet puts
 * one up, and a second later ShowCookBookAnim opens the bubble. PlayPuppetAndCookAim closes it,
 * sends the figure off and loads the next while the board is not won. They share curWaiter and
 * isThumbsUp; the flag is up from the reaction to the exit and holds back both a second reaction
 * and a late bubble.
 */
using QTK;

/// <summary>Somebody waits at the counter for the dish that lies on the board, cheers when it comes, and makes room for the next.</summary>
public sealed class ChallengeWaiters : ScreenPart
{
    const float ComplimentLength = 1.5f;

    static readonly string[] puppets = ["challenge_orvia", "challenge_luna", "challenge_grace", "challenge_luke", "challenge_daniel"];

    public Transform ChallengeWaiterParent;
    public Animation ChallengeCookBubble;
    public Image ChallengeCookImg;
    public Text BubbleScoreText;

    int curWaiterIndex = -1;
    GameObject curWaiter;
    bool isThumbsUp;

    /// <summary>Never the one who is leaving.</summary>
    public void LoadNextWaiterPuppet()
    {
        // Once somebody has been shown the step is 1 to 4, which can't lead back to the same
        // index: from 3, a draw of 2 gives (3 + 1 + 2) % 5 = 1. At the start, -1 + 1 leaves the
        // draw of 0 to 4 as the index.
        curWaiterIndex = (curWaiterIndex + 1 + Rng.Shared.Next(puppets.Length - (curWaiterIndex < 0 ? 0 : 1))) % puppets.Length;
        if (Load<GameObject>(puppets[curWaiterIndex]) is not { } template)
            return;
        curWaiter = ComponentUtil.CreateGameObject(template, ChallengeWaiterParent);
        Screen.After(1, ShowCookBookAnim);
    }

    /// <param name="isPlayScore">False when the dish has got away.</param>
    public void PlayPuppetAndCookAim(bool isPlayScore)
    {
        if (isThumbsUp || curWaiter is null)
            return;
        isThumbsUp = true;
        var leaving = curWaiter.GetComponentInChildren<Animation>();
        BubbleScoreText.Value = isPlayScore ? "+" + Stage.CookbookScoreConfig : "";
        PlayBubble("GameUIView_CookBubble_over_ani");
        if (isPlayScore)
        {
            leaving.Play("compliment");
            PlaySound("sound_level_caipushouji");
        }
        Screen.After(isPlayScore ? ComplimentLength : 0, () =>
        {
            isThumbsUp = false;
            // LoadNextWaiterPuppet overwrites curWaiter, so the one to destroy half a second later
            // is held here.
            var gone = curWaiter;
            curWaiter = null;
            if (Board is { IsWin: false })
                LoadNextWaiterPuppet();
            leaving.Play("ani_over");
            Screen.After(0.5f, () => Destroy(gone));
        });
    }

    void ShowCookBookAnim()
    {
        var level = Stage.m_mainStage;
        var dish = (level.challengeGamePlayCookbookConfig?.GetCollectItems() ?? []).Concat(level.challengeJumpCookbookConfig?.GetCollectItems() ?? [])
            .FirstOrDefault();
        if (dish is null || isThumbsUp)
            return;
        // The dish carries its recipe's id in Count; an id without a recipe gets a random one.
        if ((StaticDataManager.instance.GetICookBookVOByCookBookId(dish.Count) ?? CookBookManager.Instance.GetCookbookVoByRandom(0)) is { } recipe)
            ChallengeCookImg.Sprite = Load<Sprite>(recipe.PicName);
        else
            Log.E("GetCookbookVoByRandom null");
        ChallengeCookBubble.SetSelfActive(true);
        PlayBubble("GameUIView_CookBubble_begin_ani");
    }

    void PlayBubble(string clip)
    {
        ChallengeCookBubble.Stop();
        ChallengeCookBubble.Play(clip);
    }
}
