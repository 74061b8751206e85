/*
 * Loops a finger animation over the letters of one word until OnFillOneWord arrives. Show collects
 * the letters' transforms and schedules the first round; Draw plays one round and calls itself
 * again when the sequence completes. BEGIN_CROSS_WORD stops the loop through Rest, END_CROSS_WORD
 * schedules it anew, and End removes the finger and this component.
 */
using QTK;

/// <summary>In the very first level a finger shows how a word is drawn, until the player has found one.</summary>
public sealed class FirstWord : EventTarget
{
    const string FingerName = "effect_xinshouyindao_shouzhi";
    const float FirstAfter = 1.2f;
    const double PressSeconds = 0.667, StepSeconds = 0.9, LiftSeconds = 0.333, PauseSeconds = 0.7;

    readonly List<Transform> letters = [];
    Transform finger;
    Puppet hand;
    Sequence stroke;

    /// <summary>Shows the word on the wheel that this lies on.</summary>
    public void Show(GameUIViewLogic screen, string word)
    {
        foreach (char letter in word)
            if (screen.LetterObjects.Find(known => known.Name[0] == letter) is { } known)
                letters.Add(known.m_Obj.Transform);
        // Without a wheel letter for each character, or without the finger's model, nothing is
        // subscribed, so Rest and End don't meet a missing finger.
        if (letters.Count < word.Length || screen.Load<GameObject>(FingerName) is not { } template)
            return;
        finger = Instantiate(template, Transform).Transform;
        hand = finger.GetComponent<Puppet>();
        finger.SetSelfActive(false);
        AddEventListener(UserEventType.BEGIN_CROSS_WORD, (_, _) => Rest());
        AddEventListener(UserEventType.END_CROSS_WORD, (_, _) => Schedule(Draw, 0, 1, FirstAfter));
        AddEventListener(CustomEvent.EventTypeVal.OnFillOneWord, (_, _) => End());
        Schedule(Draw, 0, 1, FirstAfter);
    }

    void Draw(float passed)
    {
        Rest();
        finger.SetSelfActive(true);
        // The letters' places are read anew in each round, so the finger follows a shuffled wheel
        // from the next round on. A round for three letters takes 0.667 + 2 × 0.9 + 0.333 + 0.7 =
        // 3.5 seconds.
        finger.LocalPosition = letters[0].LocalPosition;
        hand.SetAnimation(0, "bigen", false);
        hand.AddAnimation(0, "idle", true);
        stroke = new Sequence();
        stroke.AppendInterval(PressSeconds);
        for (int i = 1; i < letters.Count; i++)
            stroke.Append(finger.LocalMoveTo(letters[i].LocalPosition, StepSeconds).SetEase(Ease.InOutSine));
        stroke.AppendCallback(() => hand.SetAnimation(0, "over", false));
        stroke.AppendInterval(LiftSeconds + PauseSeconds);
        stroke.OnComplete(() => Draw(0));
    }

    /// <summary>The player draws: the finger is out of the way.</summary>
    void Rest()
    {
        UnSchedule(Draw);
        stroke?.Kill();
        finger.SetSelfActive(false);
    }

    void End()
    {
        Rest();
        Destroy(finger.GameObject);
        Destroy(this);
    }
}
