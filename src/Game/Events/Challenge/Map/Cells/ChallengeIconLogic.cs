/*
 * Draws one level on a map and plays what the last win has changed. Init can run again on the same
 * cell: it clears what the level before left behind, sets the resting look, then starts the medal
 * and unlock effects. These are triggered by ids in the shared challenge model, which are set to
 * -1 once used. The won icon leaves the length of its medal show in the map's unlockDuration, and
 * the next level's icon adds that to its wait, so the won one has to be initialised first.
 */
using System.Globalization;
using QTK;

/// <summary>A level on a map: locked, next to play, or won with its medals. It shows what the last win has changed, once.</summary>
public abstract class ChallengeIconLogic : ChallengeCellLogic
{
    const string Locked = "ui_challenge_lock";

    static readonly (float X, float Y, float Turn)[] threeMedals = [(-27, 47, 30), (0, 56, 0), (27, 47, -30)];
    static readonly (float X, float Y, float Turn)[] fourMedals = [(-39, 40, 42), (-16, 55, 12), (16, 55, -16)];

    public AniButton LevelButton;
    public Image LevelItemBg;
    public GameObject LockImage, StarNode;
    public List<Image> StarIcon = [];
    public Text LevelNDoingText, LevelNCompleteText, LevelHCompleteText;
    public CanvasGroup ItemNode;
    public Transform LockEffectParent, CurrentEffectParent;
    /// <summary>The templates of the light around the next level and of the lock that springs open, and that one's clip.</summary>
    public string currentEffect = "", lockEffect = "", lockClip = "";

    [NotCopied] public GameCsvData data;

    protected ChallengeMapLogic parentLogic;

    readonly List<GameObject> effects = [];
    bool isUnlocking;

    bool IsHard => data.GetMedalScoreConfig().Count == 4;
    bool IsPassed => LastWon >= data.level_id;

    /// <param name="level">Null hides the icon.</param>
    public void Init(GameCsvData level, ChallengeMapLogic map)
    {
        (data, parentLogic, isUnlocking) = (level, map, false);
        // Delayed steps of the level shown before would otherwise go off on this one.
        TimeManager.Instance.ClearSchedule(this);
        ItemNode.KillTweens();
        ItemNode.Alpha = 1;
        effects.ForEach(static effect => effect.DestroySelfGracefully());
        effects.Clear();
        GameObject.SetActive(level is not null);
        if (level is null)
            return;
        LevelNDoingText.Value = LevelNCompleteText.Value = LevelHCompleteText.Value = level.level_id.ToString(CultureInfo.InvariantCulture);
        if (level.level_id == 1 && map.IsGuided)
            (Name, LevelButton.Name) = ("ChallengeItemGuide", "LevelButtonGuide");
        // The level after the last won is open too: with LastWon at 7, levels 1 to 8 are open, and
        // 8, not yet passed, gets the light and becomes the map's current icon.
        bool isOpen = LastWon >= level.level_id - 1;
        LockImage.SetActive(!isOpen);
        ShowOpen(isOpen);
        if (!isOpen)
            return;
        if (!IsPassed)
        {
            AddEffect(currentEffect, CurrentEffectParent);
            map.CurrentStageIcon = this;
        }
        UpdateStarPositon(IsHard);
        ShowMedals(Challenge.GetStageStar(level.level_id));
        if (level.level_id == Challenge.StarChangeStageId)
            PlayStarEffect();
        // UnlockStageId names the level before the one that opens: 7 plays the lock on level 8.
        if (level.level_id == Challenge.UnlockStageId + 1)
            PlayUnlockEffect();
    }

    /// <summary>
    /// The light stays off while the lock is still to spring, even when the map asks for it.
    /// </summary>
    public void ShowEffect(bool show) => CurrentEffectParent.SetSelfActive(show && !isUnlocking);
    public void OnItemClick() => parentLogic?.OnItemClickCallBack(data);

    protected abstract string MedalPicture(int index, bool isWon);
    protected abstract string MedalEffect(int index);

    /// <summary>The way to this level opens after so many seconds.</summary>
    /// <returns>When its lock may follow.</returns>
    protected virtual float OpenPath(float seconds) => seconds;

    void ShowOpen(bool isOpen)
    {
        LevelItemBg.Sprite = parentLogic.Load<Sprite>(!isOpen ? Locked : $"ui_challenge_{(IsHard ? "hard_" : "")}{(IsPassed ? "complete" : "doing")}");
        StarNode.SetActive(isOpen);
        LevelNDoingText.SetSelfActive(isOpen && !IsPassed && !IsHard);
        LevelNCompleteText.SetSelfActive(isOpen && IsPassed && !IsHard);
        LevelHCompleteText.SetSelfActive(isOpen && IsPassed && IsHard);
        ShowEffect(isOpen);
    }

    void UpdateStarPositon(bool isHard)
    {
        // Both tables have three places, and Zip stops there. The fourth medal is not moved, just
        // shown or hidden, so StarIcon needs at least four entries.
        foreach (var (medal, (x, y, turn)) in StarIcon.Zip(isHard ? fourMedals : threeMedals))
            (medal.Transform.LocalPosition, medal.Transform.LocalEulerAngles) = (new(x, y, 0), new(0, 0, turn));
        StarIcon[3].SetSelfActive(isHard);
    }

    void ShowMedals(int count)
    {
        for (int i = 0; i < StarIcon.Count; i++)
            StarIcon[i].Sprite = parentLogic.Load<Sprite>(MedalPicture(i, i < count));
    }

    void PlayStarEffect()
    {
        // Both counts are read before the reset below wipes the old one. Going from 1 medal to 3,
        // the icon drops back to 1, two effects follow at FirstMedal and one NextMedal later, and
        // unlockDuration becomes two NextMedal.
        int before = Challenge.OldStarValue, now = Math.Min(StarIcon.Count, Challenge.GetStageStar(data.level_id));
        Challenge.StarChangeStageId = Challenge.OldStarValue = -1;
        parentLogic.unlockDuration = (now - before) * ChallengeMapLogic.NextMedal;
        ShowMedals(before);
        for (int i = before; i < now; i++)
        {
            // The callbacks would share the loop's variable and see its last value; a copy gives
            // each its own medal.
            int index = i;
            this.After(ChallengeMapLogic.FirstMedal + (i - before) * ChallengeMapLogic.NextMedal, () =>
            {
                AddEffect(MedalEffect(index), StarIcon[index].Transform);
                AudioManager.Instance.PlayEffect("sound_main_xingxinghuafei_2");
            });
        }
    }

    void PlayUnlockEffect()
    {
        // Taken before unlockDuration is zeroed on the next line. A subclass can return a later
        // time from OpenPath to have its path laid before the lock springs.
        float wait = OpenPath(parentLogic.unlockDuration + ChallengeMapLogic.FirstMedal);
        (parentLogic.unlockDuration, Challenge.UnlockStageId, isUnlocking) = (0, -1, true);
        // The model already counts this level as open, and Init has drawn it so; it is put back to
        // the locked look until the timers below open it.
        ShowOpen(false);
        var padlock = AddEffect(lockEffect, LockEffectParent);
        this.After(wait, () =>
        {
            padlock?.GetComponent<Animation>()?.Play(lockClip);
            AudioManager.Instance.PlayEffect("sound_level_teshu1_kaisuo");
        });
        this.After(wait + 0.3f, () =>
        {
            // Has to come before ShowOpen, which leaves the light off while this is set.
            isUnlocking = false;
            ShowOpen(true);
            ItemNode.Alpha = 0;
            ItemNode.FadeTo(1, 0.3).OnComplete(() => padlock.DestroySelfGracefully());
        });
    }

    GameObject AddEffect(string template, Transform parent)
    {
        // Listed so that the next Init can remove it, even if its show was cut short.
        effects.Add(parentLogic.CreateGameobject(template, parent));
        return effects[^1];
    }
}
