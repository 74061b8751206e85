/*
 * Runs the rule for words that wait out of place on one board. GAMEUIVIEW_UPDATE puts out locks
 * and keys once, and OnAddWordToPlane then looks for words that a newly found trigger sets free.
 * Such a word goes through Release, CheckRotateAndMove and Send, and each of its letters ends in
 * Arrive, where the last one starts the glare. The dictionaries, keyed by the displaced word, link
 * these steps, which run over many frames through timers and callbacks.
 */
using QTK;
using Level = CustomEvent.EventTypeVal;

/// <summary>
/// Some words begin out of place, and their cells are locked. Each has a trigger word that carries keys: once that is found, the letters walk or
/// swing to where they belong.
/// </summary>
public sealed class RotateAndMoveGamePlay(GamePlayCsvData gamePlayConfig, GameCsvData stageConfig, Plane plane) : BaseGamePlay(gamePlayConfig, stageConfig)
{
    /// <summary>The keys take so long to open the locks.</summary>
    const float UnlockSeconds = 1.9f;
    /// <summary>
    /// WalkSeconds covers a letter's whole path, however many hops it has. ForGood effects stay
    /// until they are recycled.
    /// </summary>
    const float WalkSeconds = 0.7f, GlareStep = 0.15f, ForGood = float.MaxValue;
    const string LitFrame = "lock_frame";

    /// <summary>By displaced word: the locks on the cells that it is to take, and their frames.</summary>
    readonly Dictionary<string, List<GameObject>> lockFxList = [], lockFrameList = [];
    /// <summary>By displaced word: how many of its letters are on their way.</summary>
    readonly Dictionary<string, int> underWay = [];
    bool m_initFx;

    static StageLogicData Stage => GameViewLogicData.Instance.StageData;

    /// <summary>
    /// This is the board's live list, not a copy, so a word counts as found as soon as AddFillWord
    /// has put it in.
    /// </summary>
    List<string> Found => plane.GetPlaneLogicData().GetFillWords();
    /// <summary>
    /// The events go to the listeners of all boards, so each handler asks this first to leave other
    /// boards' events alone.
    /// </summary>
    bool IsCurrent => Stage.NowPlaneData == plane.GetPlaneLogicData();

    /// <summary>
    /// A word that has a trigger can't open the box, even after it was released.
    /// </summary>
    public override bool CanOpenBox(string word) => !m_gamePlayConfig.Words2Triggers.ContainsKey(word);

    /// <summary>A word that is found before its trigger keeps back until then.</summary>
    public override bool ResetWordAlpha(GeneralLetter letter)
    {
        foreach (string word in letter.ConfigData.WordIndexTab.Keys)
            if (m_gamePlayConfig.Words2Triggers.TryGetValue(word, out string trigger) && Found.Contains(word) && !Found.Contains(trigger))
            {
                // A cell that another found word also crosses stays fully visible; only a cell
                // with no other found word is dimmed.
                letter.SetHalfAlpha(!letter.ConfigData.WordIndexTab.Keys.Any(other => other != word && Found.Contains(other)));
                // True tells the caller that the letter's alpha is settled here. The first waiting
                // word decides.
                return true;
            }
        return false;
    }

    public override void AddListeners()
    {
        EventManager.Instance.AddEventListener(Level.GAMEUIVIEW_UPDATE, SwitchPlane);
        EventManager.Instance.AddEventListener(Level.OnAddWordToPlane, OnAddWordToPlane);
    }

    public override void RemoveListeners()
    {
        EventManager.Instance.RemoveEventListener(Level.GAMEUIVIEW_UPDATE, SwitchPlane);
        EventManager.Instance.RemoveEventListener(Level.OnAddWordToPlane, OnAddWordToPlane);
    }

    public override void CleanUp()
    {
        base.CleanUp();
        TimeManager.Instance.ClearSchedule(this);
        // Works on a copy of the keys, because RemoveLocks takes entries out of the same
        // dictionary.
        foreach (string word in lockFxList.Keys.ToArray())
            RemoveLocks(word);
    }

    /// <summary>Puts out locks and keys, the first time that the board is shown.</summary>
    void SwitchPlane(int tag, object data)
    {
        // The flag is set only once this board is the current one, so updates sent for earlier
        // boards don't use up the single chance.
        if (m_initFx || !IsCurrent)
            return;
        m_initFx = true;
        foreach (var (word, trigger) in m_gamePlayConfig.Words2Triggers)
        {
            // A word whose trigger is already found, or with no letter out of place, gets no
            // entry. OnAddWordToPlane later passes over it for that reason.
            if (Found.Contains(trigger) || Displaced(word) is not [_, ..] cells)
                continue;
            lockFrameList[word] = cells.ConvertAll(cell => Mark(Play("lock_frame_dark", plane.Marks), cell));
            lockFxList[word] = cells.ConvertAll(cell => Mark(Play("Effect_ui_lock", plane.Marks), cell));
            // These frames sit on the letters themselves, while those above mark the cells they
            // will take. A cell shared by two displaced words keeps its first frame, and a key is
            // likewise given once.
            foreach (var cell in cells)
                cell.LockFx ??= Play("lock_frame_dark", cell.Content.Transform);
            foreach (var cell in plane.FindWordLetters(trigger))
                cell.LitterKey ??= Key(cell);
        }
    }

    void OnAddWordToPlane(int tag, object data)
    {
        if (!IsCurrent)
            return;
        // One trigger may free several words. Both lock tables are filled and emptied together, so
        // a hit in the first means that the second has the word too.
        foreach (string trigger in (List<string>)data)
            foreach (string word in m_gamePlayConfig.GetMoveWord(trigger))
                if (lockFxList.TryGetValue(word, out var locks))
                    Release(word, new() { lockFxList = locks, lockFrameList = lockFrameList[word], letters = plane.FindWordLetters(trigger) });
    }

    void Release(string word, PlayKeyFxData keys)
    {
        EventManager.Instance.DispatchEvent(Level.PlayKeyFx, keys);
        // Asks for 2 seconds, a little more than the unlocking takes, so the stay still holds when
        // the callback sends the letters off and asks for more.
        Stage.StayFor(UnlockSeconds + 0.1f);
        this.After(UnlockSeconds, () =>
        {
            keys.lockFrameList.ForEach(Light);
            CheckRotateAndMove(word);
        });
    }

    /// <summary>The letters belong to their own cells at once, and are then seen to go there.</summary>
    void CheckRotateAndMove(string word)
    {
        // Has to be read before PutInPlace, since a letter counts as displaced only while its
        // index differs from its solution.
        var cells = Displaced(word);
        // Letters that are out of place but have no path in the config are only logged and stay
        // where they are.
        foreach (var cell in plane.FindWordLetters(word).Except(cells))
            if (cell.Index != plane.SolutionOf(cell))
                Log.W($"Letter filled animation null word: {cell.ConfigData.Letter} words:{string.Join(',', cell.ConfigData.WordIndexTab.Keys)}");
        // FindAll returns a new list, so cells can shrink inside the loop. Indexes outside the
        // grid must go before PutInPlace uses them.
        foreach (var cell in cells.FindAll(cell => plane.SolutionOf(cell) < 0 || plane.SolutionOf(cell) >= plane.GridObject.Count))
        {
            Log.W("Animation Error!! Index:" + plane.SolutionOf(cell));
            cells.Remove(cell);
        }
        // Set before any letter is sent, because Send can reach Arrive within the same call and
        // count down at once.
        underWay[word] = cells.Count;
        // All old cells are emptied before any is filled. If letters in cells 3 and 4 swap, a
        // single pass would put the first into 4 and then wipe it while clearing the second's old
        // cell.
        foreach (var cell in cells)
            plane.GridObject[cell.Index] = null;
        foreach (var cell in cells)
            plane.PutInPlace(cell);
        // With nothing to move, Arrive is never called, so the locks have to go here.
        if (cells.Count == 0)
            RemoveLocks(word);
        else
            AudioManager.Instance.PlayEffect(m_gamePlayConfig.RotateWords.ContainsKey(word) ? "sound_level_teshu1_xuanzhuan" : "sound_level_teshu1_weiyi");
        foreach (var cell in cells)
            Send(cell, word);
    }

    void Send(GeneralLetter cell, string word)
    {
        // Never null here, as Displaced keeps only letters that have such data.
        var way = m_gamePlayConfig.FindFilledAnimationData(word, cell.ConfigData.GetLetterInex(word));
        Light(cell.LockFx);
        cell.Transform.SetAsLastSibling();
        if (way is not RotateLetterConfigData turn)
        {
            // That is 1.4 seconds for a walk of 0.7, which leaves room for the extra frame that
            // MovingItem spends at the end of each hop.
            Stage.StayFor(2 * WalkSeconds);
            // The last point is where the letter already stands, so the walk begins at the one
            // before. Four points give steps 2, 1 and 0, each taking a third of WalkSeconds; a
            // single point gives -1 and arrives at once.
            Walk(cell, word, way.MoveTrace, way.MoveTrace.Count - 2);
        }
        else if (plane.GridObject.ElementAtOrDefault(turn.CenterColumn + turn.CenterRow * m_stageConfig.width) is { } centre)
        {
            Log.I("旋转新的位置 letter:{0} index:{1}c*r :{2}*{3} (a letter's new place)", cell.GameObject.Name, cell.Index, turn.Column, turn.Row);
            cell.FilledRotateAnimation(turn, centre.GameObject, _ => Arrive(cell, word, GamePlayType.GPT_ROTATE));
            // A quarter turn at 100 degrees a second asks for 0.9 + 0.7 = 1.6 seconds.
            Stage.StayFor(turn.Angle / cell.GetComponent<RotatingItem>().mSpeed + WalkSeconds);
        }
        else
        {
            Log.W($"旋转中心失效：row:{turn.CenterRow} column:{turn.CenterColumn} (nothing turns around this cell)");
            // The letter still has to arrive, or underWay would not come down to zero and the word
            // would not be finished.
            Arrive(cell, word, GamePlayType.GPT_ROTATE);
        }
    }

    /// <param name="trace">From where the letter belongs to where it waits, so it is walked backwards.</param>
    void Walk(GeneralLetter cell, string word, List<LetterPoint> trace, int step)
    {
        if (step < 0)
        {
            Arrive(cell, word, GamePlayType.GPT_MOVE);
            return;
        }
        var place = plane.GetGridPosition(trace[step].Column + trace[step].Row * m_stageConfig.width);
        // The callback starts the next hop on the same MovingItem, which has switched itself off
        // by then.
        cell.GameObject.GetOrAdd<MovingItem>().Move2Target(place, true, _ => Walk(cell, word, trace, step - 1), WalkSeconds / (trace.Count - 1));
    }

    void Arrive(GeneralLetter cell, string word, GamePlayType kind)
    {
        // The first letter to arrive clears the locks of the whole word; for the others this finds
        // nothing.
        RemoveLocks(word);
        cell.RemoveLockFx();
        cell.Transform.LocalIdentity();
        // Sets the exact place from the new index, because a turn ends slightly past its angle.
        cell.Transform.LocalPosition = plane.GetGridPosition(cell.Index);
        AudioManager.Instance.PlayEffect("sound_word_hint", ignoreOther: true);
        Play("Effect_ui_huancifangkuan_lizi", cell.Transform, 0.5f);
        // Only the last letter goes on to the glare and the record, so the word is noted once,
        // with the kind of that letter's move.
        if (--underWay[word] > 0)
            return;
        GlareAndAlphasLetter(word);
        Stage.Record.AddGamePlayFinishTime(m_stageConfig.stage, (int)kind);
    }

    void GlareAndAlphasLetter(string word)
    {
        for (int i = 0; i < word.Length; i++)
        {
            if (plane.FindLetter(word[i].ToString(), i, word) is not { } cell)
            {
                Log.W($"GlareAndAlphasLetter not find: letter:{word[i]} word:{word}");
                continue;
            }
            // The alpha changes at once for all letters, while the flashes follow one another: the
            // fifth letter's comes after 0.6 seconds.
            plane.SetLetterAlpha(cell);
            this.After(i * GlareStep, () => Play("Effect_ui_huancifangkuan_hao", cell.Transform, 0.3f));
        }
    }

    void RemoveLocks(string word)
    {
        // Taking the entries out makes a second call harmless. Effects that no longer exist are
        // skipped.
        if (lockFxList.Remove(word, out var locks) && lockFrameList.Remove(word, out var frames))
            foreach (var effect in locks.Concat(frames).Where(static effect => effect.Exists()))
                effect.GetComponent<ParticlePlayHelper>().RecycleFx();
    }

    /// <summary>The letters of a word that this rule has put elsewhere.</summary>
    List<GeneralLetter> Displaced(string word) => plane.FindWordLetters(word)
        .FindAll(cell => cell.Index != plane.SolutionOf(cell)
            && m_gamePlayConfig.FindFilledAnimationData(word, cell.ConfigData.GetLetterInex(word)) is not null);

    GameObject Mark(GameObject effect, GeneralLetter cell)
    {
        // The mark goes where the letter belongs, not where it waits.
        effect.Transform.LocalPosition = plane.GetGridPosition(plane.SolutionOf(cell));
        return effect;
    }

    static GameObject Key(GeneralLetter cell)
    {
        var key = Play("Effect_ui_key_min", cell.Transform);
        // In the corner, beside the letter.
        key.RectTransform.AnchoredPosition = new(37, -35);
        return key;
    }

    static void Light(GameObject frame) => frame?.Transform.Find(LitFrame).SetSelfActive(true);

    static GameObject Play(string effect, Transform target, float seconds = ForGood)
        => FxEffectManager.Instance.PlayFxAtTarget(effect, target, seconds, FxEffectType.InGame);
}
