/*
 * Clears the stage before the story manager sets itself up on it, then offers the ids, a way to
 * make actors and a timed wait.
 */
namespace Tests;

/// <summary>An empty town with its camera, in which actors can be made.</summary>
public abstract class ActorWorld : PlayerWorld
{
    protected const int Dog = 1, Orvia = 2, Otto = 3, Luke = 5, Plate = 43;

    protected static CharacterViewLogic Actors => QZStoryManager.Instance.Character;
    protected static Camera Eye => QZStoryManager.Instance.mCamera;

    protected ActorWorld()
    {
        GalleryStage.Clear();
        QZStoryManager.Instance.Init();
    }

    protected static Character Make(int chaId = Orvia, float angle = 0) => Actors.CreateCharacter<Character>(chaId, new(2, 3, 9), angle);

    /// <returns>The seconds that it took.</returns>
    protected static double Until(Func<bool> isSo)
    {
        // The condition is tested before the first tick, so 0 means that it was already true.
        int ticks = 0;
        for (; !isSo(); ticks++)
        {
            Assert.True(ticks < 30 * Clock.TicksPerSecond, "That has taken too long.");
            Frame.Tick();
        }
        return (double)ticks / Clock.TicksPerSecond;
    }
}
