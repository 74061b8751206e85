/*
 * Gives tests short ways to the parts of the play screen and turns letters or components into
 * pointer input. PlaceOf finds the spot on the screen, and Press, Move and Release each queue one
 * input and run one tick, which is when the game sees it. Swipe and Tap are made of the same
 * steps. A level has to be running before any of this is used.
 */
using QTK;

namespace Tests;

/// <summary>A level with its play screen, and a finger to play it with.</summary>
public abstract class ScreenWorld : LevelWorld
{
    /// <summary>
    /// Looked up anew at each use, as are the properties below, so a test that restarts the game
    /// doesn't hold on to an old screen.
    /// </summary>
    protected static GameUIViewLogic Screen => GuideManager.Instance.mGameUIViewLogic;
    protected static PlaneLogicData Board => GameViewLogicData.Instance.StageData.m_NowPlaneData;
    protected static LetterWheel Wheel => Part<LetterWheel>();
    protected static WordAnswers Answers => Part<WordAnswers>();
    protected static PropControls Props => Part<PropControls>();
    protected static ComboRecovery Recovery => Part<ComboRecovery>();
    protected static BoardLabels Labels => Part<BoardLabels>();
    protected static CollectCounters Counters => Part<CollectCounters>();
    protected static string Chosen => Part<WheelStroke>().GetWord();

    /// <summary>
    /// Sets the stock rather than adding to it: with 5 in hand, Give(item, 1) changes the number by
    /// 1 - 5 = -4.
    /// </summary>
    protected static void Give(EItemID item, int count) => Items.ChangeItemNum((int)item, count - Count(item));

    protected static T Part<T>() where T : ScreenPart => Screen.GetComponent<T>();

    protected static Vector2 PlaceOf(Transform thing)
    {
        var at = Screen.GetLocalCamera().WorldToScreen(thing.Position);
        return new(at.X, at.Y);
    }

    /// <summary>Where a wheel letter is; of several alike the one that comes next.</summary>
    protected static Vector2 PlaceOf(char letter, int which = 0)
        => PlaceOf(Screen.LetterObjects.FindAll(l => l.Name == letter.ToString())[which].m_Obj.Transform);

    protected static void Press(char letter)
    {
        Input.Press(PlaceOf(letter));
        Frame.Tick();
    }

    protected static void Move(char letter)
    {
        Input.MoveTo(PlaceOf(letter));
        Frame.Tick();
    }

    protected static void Release()
    {
        // Lifts the finger where it is, so the release adds no way of its own to the stroke.
        Input.Release(Input.PointerPosition);
        Frame.Tick();
    }

    /// <summary>Draws over the letters of a word, a tick for each.</summary>
    protected static void Swipe(string word)
    {
        var used = new Dictionary<char, int>();
        for (int i = 0; i < word.Length; i++)
        {
            // Counts how often a letter came before, so the second o of "noon" gets the second o
            // of the wheel. A word that needs more of a letter than the wheel has fails in
            // PlaceOf.
            int which = used.GetValueOrDefault(word[i]);
            used[word[i]] = which + 1;
            var at = PlaceOf(word[i], which);
            if (i == 0)
                Input.Press(at);
            else
                Input.MoveTo(at);
            Frame.Tick();
        }
        Release();
    }

    protected static void Tap(Component thing)
    {
        // Taken once for both inputs, so press and release share a spot even if the thing moves in
        // between.
        var at = PlaceOf(thing.Transform);
        Input.Press(at);
        Frame.Tick();
        Input.Release(at);
        Frame.Tick();
    }
}
