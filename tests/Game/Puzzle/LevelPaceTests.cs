/*
 * Measures the game's own clock from the last swipe of a level until the next one can be played.
 * Three words fill a combo bar of 2 but not one of 9, so the first case has time for the gift as
 * well.
 */
using QTK;

namespace Tests;

/// <summary>Whoever presses Next at once is soon playing again.</summary>
public sealed class LevelPaceTests : ScreenWorld
{
    [Theory]
    [InlineData("2", 6.3)]
    [InlineData("9", 5.4)]
    public void From_the_last_stroke_to_the_next_wheel(string combo, double seconds)
    {
        ConditionCtrl.Use([]);
        BoardWorld.Write(2, "latse", 5, 4, "0;0;H;steal|0;0;V;seal|4;0;V;last", "", (GamePlayType.GPT_COMBO_NORMAL, "1001;15", combo));
        Play(2);
        foreach (string word in (string[])["seal", "last", "steal"])
        {
            Frame.Run(3);
            Swipe(word);
        }
        float start = Clock.SinceScene;
        // The button has to be visible before it is pressed, as a player could do no sooner.
        GameWorld.WaitFor(() => GameObject.FindComponent<SuccessViewLogic>()?.CommonButton.GameObject.ActiveInTree is true);
        GameObject.FindComponent<SuccessViewLogic>().OnClickCollect();
        GameWorld.WaitFor(() => GameWorld.IsPlaying && !ViewManager.Instance.touchMaskActive);
        Assert.InRange(Clock.SinceScene - start, 0, seconds);
    }
}
